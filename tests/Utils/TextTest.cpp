/*
 * Checks the free text functions: comparing, formatting, copying into fixed buffers, cutting,
 * searching, and turning addresses and integers into text or bytes and back. Most tests stand
 * alone and run a table of inputs through one function. Where a buffer is written, it is filled
 * beforehand with a known pattern, so that a byte too many shows up. The test of the request ids
 * depends on a counter that outlives its calls, so it starts from whatever value it is given.
 */
#include "Utils/Text.h"

#include <gtest/gtest.h>

#include <climits>
#include <cstring>
#include <memory>

#include "Utils/TextFields.h"
#include "tests/Locale.h"

using namespace Qorlix::Utils;

TEST(Text, ComparesWithoutCase)
{
    const TurkishLocale turkish;
    EXPECT_EQ(CompareStringNoCase("VideoMotion", "videoMOTION"), 0);
    // Null counts as an empty text: it sorts before "Pulse" and equals "".
    EXPECT_LT(CompareStringNoCase(nullptr, "Pulse"), 0);
    EXPECT_EQ(CompareStringNoCase(nullptr, ""), 0);
    EXPECT_EQ(CompareStringNoCaseN("Extra1", "eXTRA2", 5), 0);
    EXPECT_NE(CompareStringNoCaseN(nullptr, "eXTRA2", 5), 0);
    char text[] = "aZ9-\xe4";
    EXPECT_STREQ(ToUpperText(text), "AZ9-\xe4");
    EXPECT_STREQ(ToLowerText(text), "az9-\xe4");
}

TEST(Text, Formats)
{
    char buffer[9] = "########";
    // As with snprintf, the result is the length the full text would have, 20, although only 7
    // characters and the terminator fit. A result not below the size therefore means that the text
    // was cut.
    EXPECT_EQ(FormatToBuffer(buffer, 8, "%s", "twenty characters ok"), 20);
    EXPECT_STREQ(buffer, "twenty ");
    const struct
    {
        int value, base;
        const char* text;
    } numbers[] = {{0, 10, "0"}, {1234, 10, "1234"}, {171, 16, "ab"}, {-1, 10, "-1"}, {INT_MIN, 10, "-2147483648"}};
    for (const auto& number : numbers) {
        // Just enough for "-2147483648", 11 characters and the terminator. INT_MIN has no positive
        // counterpart in an int, so plain negation would not do for it.
        char out[12];
        IntToText(number.value, out, number.base);
        EXPECT_STREQ(out, number.text);
    }
    char odd[] = "abc", even[] = "abcd";
    EXPECT_STREQ(ReverseText(odd), "cba");
    EXPECT_STREQ(ReverseText(even), "dcba");
    EXPECT_STREQ(ReverseText(nullptr), "");
    const std::string line = FormatDebugLine("Start %s.\n", "Decode");
    // What stands before the closing parenthesis varies from run to run, so only the part from
    // there on is compared.
    EXPECT_EQ(line.substr(line.find(')')), ") Start Decode.\n");
    EXPECT_EQ(line[4], '-');
}

TEST(Text, RequestIdsStartAgainAtOne)
{
    // Runs through the ids up to the last one, 0x7ffff0, from wherever the counter stands, to
    // reach the step back to 1.
    for (int id = NextKeyRequestId(), next; id != 0x7ffff0; id = next) {
        next = NextKeyRequestId();
        ASSERT_EQ(next, id + 1);
    }
    EXPECT_EQ(NextKeyRequestId(), 1);
    const auto unique = NextUniqueId();
    EXPECT_GT(unique, 0u);
    EXPECT_EQ(NextUniqueId(), unique + 1);
}

TEST(Text, CopiesStayInTheirBuffer)
{
    // Each copy leaves the bytes behind its own alone.
    const auto copy = [](auto&& function) {
        char buffer[9] = "########";
        function(buffer);
        // Takes 8 bytes by count, so zeros inside are kept and compared too. The expected texts
        // with zeros need the s suffix for the same reason, as a plain literal would end at the
        // first one.
        return std::string(buffer, 8);
    };
    using namespace std::string_literals;
    // The rest of the given size is filled with zeros, but nothing beyond it.
    EXPECT_EQ(copy([](char* b) { CopyTextToBuffer("ab", b, 4); }), "ab\0\0####"s);
    EXPECT_EQ(copy([](char* b) { CopyTextToBuffer("abcdef", b, 4); }), "abc\0####"s);
    EXPECT_EQ(copy([](char* b) { CopyTextToBuffer("abcdef", b, 1); }), "\0#######"s);
    EXPECT_EQ(copy([](char* b) { CopyTextToBuffer(nullptr, b, 4); }), "########");
    EXPECT_EQ(copy([](char* b) { CopyBytesBounded("abcdef", 6, b, 4); }), "abcd####");
    // One byte of the size is held back, yet no terminator is written into it: the "#" behind
    // "abc" survives. Callers have to end the text themselves, using the returned 3.
    EXPECT_EQ(copy([](char* b) { EXPECT_EQ(CopyTextBounded("abcdefghij", 10, b, 4), 3); }), "abc#####");
    EXPECT_EQ(copy([](char* b) { EXPECT_EQ(CopyTextBounded("a\0cdefghij", 10, b, 4), 3); }), "a\0\0#####"s);
    EXPECT_EQ(copy([](char* b) { EXPECT_EQ(CopyTextBounded("abc", 0, b, 4), 0); }), "########");
    // Unlike the text variant above, this one copies on past a zero byte.
    EXPECT_EQ(copy([](char* b) { EXPECT_EQ(CopyBytesLimited("a\0cdefghij", 10, b, 4), 3); }), "a\0c#####"s);
    EXPECT_EQ(copy([](char* b) { CopyStringToBuffer("abcdef", b, 4); }), "abc#####");
    EXPECT_EQ(copy([](char* b) { CopyStringToBuffer("abc", b, 8); }), "abc#####");
    // The two bytes of é must stay together. Size 5 leaves room for 4 bytes, which would split it,
    // so a zero takes the place of its first byte; size 6 takes it whole.
    EXPECT_EQ(copy([](char* b) { CopyStringToBuffer("abc\xc3\xa9", b, 5); }), "abc\0####"s);
    EXPECT_EQ(copy([](char* b) { CopyStringToBuffer("abc\xc3\xa9", b, 6); }), "abc\xc3\xa9###");
    EXPECT_EQ(copy([](char* b) { CopyStringToBuffer("\xc3\xa9", b, 1); }), "########");
    EXPECT_EQ(copy([](char* b) { CopyTextToBuffer("abc\xc3\xa9", b, 5); }), "abc\0\0###"s);
    // Source and target overlap by three bytes: "#abcd###" becomes "abcdd###" only if the bytes
    // are moved as memmove does it.
    EXPECT_EQ(copy([](char* b) { CopyBytesTo(b, memcpy(b + 1, "abcd", 4), 4); }), "abcdd###");
}

TEST(Text, KnowsTheCutTwinOfALongOne)
{
    // The whole text has five bytes, so this array cannot hold it together with a terminator.
    char cut[5], whole[8] = "abc\xc3\xa9";
    StoreText(whole, cut);
    EXPECT_TRUE(IsCut(cut, whole));
    EXPECT_FALSE(IsCut("abd", whole));
    EXPECT_FALSE(IsCut("abc", "abc\0xy"));
}

TEST(Text, CutsAtSeparator)
{
    char text[] = "a:b:c", token[8] = "";
    // The text is its own target for the rest, so the remainder has to be moved to the front while
    // the source is still being read.
    EXPECT_EQ(CutAtSeparator(text, token, text, ":", 0, sizeof token), 0);
    EXPECT_STREQ(token, "a");
    EXPECT_STREQ(text, "b:c");
    char rest[16];
    EXPECT_EQ(CutAtSeparator("abc", token, rest, ":", 0, sizeof token), 0);
    EXPECT_STREQ(token, "abc");
    EXPECT_STREQ(rest, "");
    // The last argument bounds the token, three characters and the terminator here. The one before
    // it bounds the rest, and 0 sets no bound. The cut still happens at the separator, so the
    // dropped "def" does not turn up in the rest.
    EXPECT_EQ(CutAtSeparator("abcdef:x", token, rest, ":", 0, 4), 0);
    EXPECT_STREQ(token, "abc");
    EXPECT_STREQ(rest, "x");
    EXPECT_EQ(CutAtSeparator("a:bcdef", token, rest, ":", 4, 8), 0);
    EXPECT_STREQ(rest, "bc");
    EXPECT_EQ(CutAtSeparator("", token, rest, ":", 0, 8), -1000);
}

TEST(Text, TrimsWhiteSpace)
{
    const struct
    {
        const char *text, *trimmed;
        size_t removed;
    } cases[] = {{" \tx\r", "x", 3}, {"   ", "", 3}, {"a b", "a b", 0}, {"", "", 0}};
    for (const auto& c : cases) {
        char text[8];
        strcpy(text, c.text);
        // The result counts both ends: two characters before the x and one behind it make 3.
        EXPECT_EQ(TrimWhiteSpace(text, 0), c.removed);
        EXPECT_STREQ(text, c.trimmed);
    }
}

TEST(Text, TrimsIncompleteUtf8Tail)
{
    // The byte e4 opens a sequence of three, so with b8 alone behind it both have to go, while c3
    // a9 is complete and stays. One literal is written in two pieces because "\xe4a" would be read
    // as a single escape.
    const struct
    {
        const char* text;
        int len;
        const char* left;
        // Not a count of removed bytes: "ab\xc3\xa9" gives 1 though nothing is taken away.
        int result;
    } cases[] = {
        {"ab\xe4\xb8", 0, "ab", 1},
        {"ab\xc3\xa9", 0, "ab\xc3\xa9", 1},
        {"ab\xc3", 3, "ab", 0},
        {"abcdefghij", 0, "abcdefghij", 8},
        {"\xc3\xa9xyz", 0, "\xc3\xa9xyz", 4},
        {"x\xe4"
         "a",
         0, "x", 1},
        {"abc", 5, "abc", 0},
        {"", 0, "", 8},
        {"abc", -1, "abc", -1},
    };
    for (const auto& c : cases) {
        // The function writes into its text, so it needs a copy and not the literal. The copy is
        // released with free.
        const std::unique_ptr<char, void (*)(void*)> text(DuplicateText(c.text), free);
        EXPECT_EQ(TrimIncompleteUtf8Tail(text.get(), c.len), c.result) << c.text;
        EXPECT_STREQ(text.get(), c.left);
    }
}

TEST(Text, Searches)
{
    char value[4];
    const char* next = ExtractBetween("id:12;name:abcd;", "id:", ";", value, sizeof value);
    ASSERT_TRUE(next);
    EXPECT_STREQ(value, "12");
    // The search goes on behind the first match. "abcd" needs five bytes with its terminator, so
    // the call fails and empties the value instead of cutting it.
    EXPECT_FALSE(ExtractBetween(next, "name:", ";", value, sizeof value));
    EXPECT_STREQ(value, "");
    EXPECT_TRUE(ExtractBetween("id:;", "id:", ";", value, sizeof value));
    const char* text = "aaa";
    // Matches do not overlap: after the one at index 0 the search goes on at index 2, so index 1
    // is not found.
    EXPECT_EQ(FindLastSubstring(text, "aa"), text);
    EXPECT_EQ(FindLastSubstring(text, "a"), text + 2);
    EXPECT_EQ(FindLastSubstring(text, ""), nullptr);
    EXPECT_EQ(FindModuleName("ktqorlix.dll"), -1);
    EXPECT_EQ(FindModuleName("/opt/ktqorlix.dll"), 5);
    EXPECT_FALSE(StartsWithText("text", "", true));
    EXPECT_FALSE(StartsWithText("text", "Te", true));
    EXPECT_TRUE(StartsWithText("text", "Te", false));
    EXPECT_TRUE(IsKnownMacPrefix("00:1F:55:12:34:56", 0));
    EXPECT_FALSE(IsKnownMacPrefix("00:1f:5", 0));
    EXPECT_TRUE(IsKnownMacPrefix(nullptr, '_'));
    EXPECT_TRUE(IsSuccessText("successed"));
    EXPECT_FALSE(IsSuccessText("Success"));
}

TEST(Text, NamesStreamTypes)
{
    EXPECT_EQ(GetStreamTypeIndex("extra2"), 3);
    EXPECT_EQ(GetStreamTypeIndex("other"), 0);
    EXPECT_EQ(GetStreamTypeIndex(nullptr), 0);
    EXPECT_EQ(GetStreamTypeName(9), "None");
    EXPECT_EQ(GetStreamTypeName(10), "");
}

TEST(Text, WritesHexadecimal)
{
    const unsigned char bytes[] = {0x0a, 0xff};
    std::string out;
    EXPECT_TRUE(BytesToHexString(bytes, 2, true, out));
    EXPECT_EQ(out, "0AFF");
    // A length of zero fails and leaves the earlier text in place, which the append below then
    // extends.
    EXPECT_FALSE(BytesToHexString(bytes, 0, true, out));
    AppendHexLower("\xfe", 1, out);
    EXPECT_EQ(out, "0AFFfe");
}

TEST(Text, ConvertsIPv4)
{
    char text[16];
    // The first number of the address is the lowest byte: c0 is 192, a8 is 168, 64 is 100 and c8
    // is 200. The text fills the 16 bytes exactly.
    EXPECT_STREQ(FormatIPv4Text(0xc864a8c0, text, sizeof text), "192.168.100.200");
    EXPECT_EQ(ParseIPv4Text(text), 0xc864a8c0);
    EXPECT_EQ(ParseIPv4Text("x"), 0u);
}

TEST(Text, ConvertsIPv6)
{
    const struct
    {
        const char *text, *formatted;
    } cases[] = {
        // formatted null: not an address
        {"::", "::/128"},
        {"::1", "::0001/128"},
        {"FE80::1/64", "fe80::0001/64"},
        {"2001:db8:0:1234::/68", "2001:0db8::1234:0000:0000:0000:0000/68"},
        {"1:2:3:4:5:6:7:0/0", "0001:0002:0003:0004:0005:0006:0007:0000/0"},
        {"1:2:3:4:5:6::", "0001:0002:0003:0004:0005:0006::/128"},
        {"1::2::3", nullptr},
        {"1:2:3:4:5:6:7:8:9", nullptr},
        {"1:2:3", nullptr},
        {"12345::1", nullptr},
        {"g::1", nullptr},
        {"::1/129", nullptr},
        {"", nullptr},
    };
    for (const auto& c : cases) {
        unsigned char address[16], mask[16];
        // Filled with ones, so that a short prefix such as /0 only passes if the parser clears the
        // bits it does not cover.
        memset(mask, 0xff, sizeof mask);
        ASSERT_EQ(ParseIPv6Text(c.text, address, mask), c.formatted != nullptr) << c.text;
        if (!c.formatted) continue;
        char out[64];
        EXPECT_TRUE(FormatIPv6Text(address, mask, out, sizeof out));
        // Groups are written with four digits. The first run of zeros becomes "::", even a single
        // group in the middle; later zeros are written out, as in 2001:0db8::1234:0000.
        EXPECT_STREQ(out, c.formatted);
        // One byte short, as the terminator has no room. The output must then be empty, not half
        // an address.
        EXPECT_FALSE(FormatIPv6Text(address, mask, out, static_cast<int>(strlen(c.formatted))));
        EXPECT_STREQ(out, "");
    }
}

TEST(Text, OrdersBytes)
{
    unsigned char bytes[4];
    PutUInt32(0x01020304, bytes, 0);
    EXPECT_EQ(bytes[0], 1);
    EXPECT_EQ(GetUInt32(bytes, 0), 0x01020304u);
    // Order 0 puts the highest byte first and order 1 the lowest, so the bytes 1 2 3 4 read as
    // 0x04030201 here.
    EXPECT_EQ(GetUInt32(bytes, 1), 0x04030201u);
    PutUInt16(0x0102, bytes, 1);
    EXPECT_EQ(bytes[0], 2);
    EXPECT_EQ(GetUInt16(bytes, 0), 0x0201);
}
