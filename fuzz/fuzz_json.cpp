// Any bytes: what parses must come back the same through both writers.
#include <cstdint>
#include <cstdlib>

#include "Json/Reader.h"

using namespace Qorlix::Json;

extern const char* const kSamples[];
const char* const kSamples[] = {
    R"({"id":7,"result":true,"params":{"table":[{"Name":"Door \u00e9","Level":-1.5e3},null]},"session":18446744073709551615})",
    "// first\n{\"a\":[1,/* two */2,[],{}], // same line\n\"b\":{\"c\":\"\\ud83d\\ude00\\n\"}} /* end */",
    R"({"a":[1],"a":[],"":{},"long member name that lies elsewhere":"long text that lies elsewhere as well"})",
    "[[[[[[[[1]]]]]]]]",
    "-15e416479",
    nullptr,
};

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const char* text = reinterpret_cast<const char*>(data);
    for (const bool collectComments : {false, true}) {
        Value root;
        Reader reader;
        const bool parsed = reader.parse(text, text + size, root, collectComments);
        if (parsed != reader.getFormatedErrorMessages().empty()) abort();

        const std::string compact = root.toCompactString();
        Document document;
        if (document.parse(text, text + size) != parsed || document.root().toCompactString() != compact) abort();
        Value again;
        // A reader does not take back infinite numbers, nor each power of ten that lies between two numbers.
        const auto has = [&](const char* number) { return compact.find(number) != std::string::npos; };
        const bool inexact = has("inf") || has("1.000000000000000e");
        if (!reader.parse(compact, again) && !inexact) abort();
        if (again.toCompactString() != compact && !inexact) abort();

        Value other = again;
        other = root;
        other["added"][3] = root;
        if (other["added"][3] != root && compact.find("nan") == std::string::npos) abort();

        const std::string styled = root.toStyledString();
        again = Value();
        if (!collectComments && !inexact && reader.parse(styled, again) && again.toCompactString() != compact) abort();
    }
    return 0;
}
