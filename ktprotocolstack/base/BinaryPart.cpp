#include "ktprotocolstack/base/BinaryPart.h"

#include "ktprotocolstack/base/Packet.h"

namespace kt {

// The length of the JSON document at the beginning of `text`.
static size_t GetDocumentLength(std::string_view text)
{
    int depth = 0;
    bool quoted = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char c = text[i];
        if (quoted && c == '\\') {
            ++i;
        } else if (c == '"') {
            quoted = !quoted;
        } else if (!quoted && (c == '{' || c == '[')) {
            ++depth;
        } else if (!quoted && (c == '}' || c == ']') && --depth == 0) {
            return i + 1;
        }
    }
    return text.size();
}

bool FindBinaryPart(const char* buf, int len, int64_t size, std::string_view* out)
{
    *out = {};
    if (!buf || len <= 0) return false;
    std::string_view rest(buf, size_t(len));
    rest.remove_prefix(GetDocumentLength(rest.substr(0, TextSize(buf, len))));
    if (size < 0 || uint64_t(size) > rest.size()) return false;
    for (const char end : {'\r', '\n'}) {  // of the text's line
        if (rest.size() > size_t(size) && rest.front() == end) rest.remove_prefix(1);
    }
    if (rest.size() > size_t(size) && rest.back() == 0) rest.remove_suffix(1);
    *out = rest.substr(rest.size() - size_t(size));
    return true;
}

bool TakeBinaryPart(const char* buf, int len, int64_t size, ByteList* out)
{
    std::string_view part;
    const bool found = FindBinaryPart(buf, len, size, &part);
    out->assign(part.begin(), part.end());
    return found;
}

}  // namespace kt
