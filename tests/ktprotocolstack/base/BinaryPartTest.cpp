#include "ktprotocolstack/base/BinaryPart.h"

#include <gtest/gtest.h>

#include <string>

namespace {

using namespace std::string_literals;

TEST(BinaryPart, LiesBehindTheText)
{
    const std::string text = R"({"note":"}\"{","params":{"length":4}})";
    struct Case
    {
        std::string packet;
        int64_t size;
        std::string part;
        bool isFound = true;
    };
    const Case cases[] = {
        {text + "data", 4, "data"},
        {text + "data\0"s, 4, "data"},
        {text + "\ndata", 4, "data"},
        {text + "\r\ndata\0"s, 4, "data"},
        {text + "\0data\0"s, 4, "data"},
        {text + "\n\n\0\0\0"s, 4, "\n\0\0\0"s},
        {text + "\0\1\2\0"s, 4, "\0\1\2\0"s},
        {text + "\n", 0, ""},
        {text, 0, ""},
        {text, 4, "", false},
        {text + "dat", 4, "", false},
        {text + "data", -1, "", false},
        {text + "data", INT64_MAX, "", false},
    };
    for (const Case& at : cases) {
        kt::ByteList part{1};
        EXPECT_EQ(kt::TakeBinaryPart(at.packet.data(), int(at.packet.size()), at.size, &part), at.isFound) << at.packet;
        EXPECT_EQ(std::string(part.begin(), part.end()), at.part) << at.packet;
    }
}

}  // namespace
