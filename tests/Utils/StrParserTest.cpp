/*
 * Drives a parser that walks over a text with one position, which its searches, skips and reads
 * share. The first test follows an RTSP answer from call to call, so the order of its lines
 * matters: a read starts where the last successful one stopped. The others use short texts for
 * numbers, hosts, bounded copies, the end of the text and character classes. They check the
 * position beside the result, since a failed call has to leave it alone.
 */
#include "Utils/StrParser.h"

#include <gtest/gtest.h>

#include <cstring>

using namespace Qorlix::Utils;

TEST(StrParser, ReadsAnAnswer)
{
    CStrParser parser(
        "RTSP/1.0 200 OK\r\n"
        "CSeq: 2\r\n"
        "Session: 12345678;timeout=60\r\n"
        "Content-length:  12\r\n\r\n"
        "v=0\r\n");
    char text[32] = "";
    // The result is the distance moved: "RTSP/1.0 " has 9 characters, and the number behind it
    // ends at 12. The two failures that follow leave the position at that 12, and the search for
    // "RTSP" fails because it only looks forward.
    EXPECT_EQ(parser.LocateString("200"), 9);
    EXPECT_EQ(parser.ConsumeInt(), 200);
    EXPECT_EQ(parser.ConsumeChar('x'), -1);
    EXPECT_EQ(parser.LocateString("RTSP"), -1);
    EXPECT_EQ(parser.GetPos(), 12);
    EXPECT_EQ(parser.LocateStringInLine("CSeq"), -1);
    EXPECT_GT(parser.LocateStringInLine("OK\r\n"), 0);
    parser.Reset();
    ASSERT_GT(parser.LocateStringNoCase("session:"), 0);
    EXPECT_EQ(parser.ConsumeBytes(8, nullptr, 0), 8);
    EXPECT_EQ(parser.SkipSpaces(), 1);
    EXPECT_EQ(parser.ConsumeUntilAny(";\r\n", text, sizeof text), 8);
    EXPECT_STREQ(text, "12345678");
    // The delimiter is consumed too but not counted in the 8, so the position is already behind
    // the semicolon.
    EXPECT_EQ(parser.GetCurChar(), 't');
    EXPECT_EQ(parser.GetPrevChar(), ';');
    EXPECT_EQ(parser.SkipToCharInLine(':'), -1);
    EXPECT_EQ(parser.SkipToDigit(), 8);
    EXPECT_EQ(parser.ConsumeUInt(), 60u);
    EXPECT_EQ(parser.SkipSpacesInLine(), 0);
    EXPECT_EQ(parser.SkipLine(), 2);
    EXPECT_EQ(parser.CompareAtPosNoCase("content-LENGTH"), 0);
    EXPECT_NE(parser.CompareAtPos("content-LENGTH"), 0);
    // Counts the whole text, not what is left of it: the position is in the fourth line by now,
    // and the blank line is one of the 6.
    EXPECT_EQ(parser.CountLines(), 6);
}

TEST(StrParser, Numbers)
{
    const struct
    {
        const char* text;
        int status, number, pos;
    } cases[] = {
        {"42", 0, 42, 2},   {"-7;", 0, -7, 2}, {"5. ", 0, 5, 1},  {"12.5x", 0, 12, 4},
        {"1.2.3", 0, 1, 3}, {"-x", -1, -1, 0}, {".5", -1, -1, 0}, {"+5", -1, -1, 0},
        {"", -1, -1, 0},    {"-", -1, -1, 0},  {"007", 0, 7, 3},  {"2147483648", -1, -1, 0},
    };
    // A failed read gives -1, which a text could also hold, so only the status tells them apart. A
    // fraction is consumed but dropped: "12.5x" gives 12 and position 4, while "5. " stops before
    // its dot because no digit follows.
    for (const auto& c : cases) {
        CStrParser parser(c.text);
        EXPECT_EQ(parser.ConsumeInt(), c.number) << c.text;
        EXPECT_EQ(parser.GetStatus(), c.status) << c.text;
        EXPECT_EQ(parser.GetPos(), c.pos) << c.text;
    }
    EXPECT_EQ(CStrParser("4294967295").ConsumeUInt(), 4294967295u);
    EXPECT_EQ(CStrParser("-1").ConsumeUInt(), 4294967295u);
    EXPECT_EQ(CStrParser("x").ConsumeUInt(), 0u);
    EXPECT_EQ(CStrParser("12.75s").ConsumeDouble(), 12.75);
    EXPECT_EQ(CStrParser("s").ConsumeDouble(), -1.0);
    // Nine digits are read into 32 bits, so the leading 9 is shifted out at the top.
    EXPECT_EQ(CStrParser("91a2B3c4Dx").ConsumeHex(), 0x1a2b3c4du);
    CStrParser none("xyz"), empty("");
    EXPECT_EQ(none.ConsumeHex(), 0u);
    EXPECT_EQ(none.GetStatus(), 0);
    EXPECT_EQ(empty.ConsumeHex(), 0u);
    EXPECT_EQ(empty.GetStatus(), -1);
}

TEST(StrParser, Hosts)
{
    const struct
    {
        const char* text;
        const char* host;
        int pos;
    } cases[] = {
        // pos -1: no host
        {"192.168.1.108:554", "192.168.1.108", 13},
        {"010.001.1.1/", "10.1.1.1", 11},
        {"[fe80::1]:554", "fe80::1", 9},
        {"fe80::1", "fe80::1", 7},
        {"cam-01:8554", "cam-01", 6},
        {"a-very-long-name-of-a-camera/x y", "a-very-long-nam", 30},
        {"[::1", "", -1},
        {"[", "", -1},
        {" x", "", -1},
    };
    for (const auto& c : cases) {
        CStrParser parser(c.text);
        char host[16];
        // The result is the length of the stored host, not of what was consumed: the long name
        // gives 15, all that fits with its terminator, while the position moves on to 30. The
        // array starts uninitialized, so a failure has to write the empty string itself.
        EXPECT_EQ(parser.ConsumeHost(host, sizeof host), c.pos < 0 ? -1 : static_cast<int>(strlen(c.host))) << c.text;
        EXPECT_STREQ(host, c.host);
        EXPECT_EQ(parser.GetPos(), std::max(c.pos, 0));
    }
    char small[6] = "#####";
    EXPECT_EQ(CStrParser("1.1.1.1").ConsumeHost(small, 6), -1);
    EXPECT_STREQ(small, "#####");
}

TEST(StrParser, CopiesStayInTheirBuffer)
{
    char dst[4] = "###";
    CStrParser parser("token\x7f;;rest");
    EXPECT_EQ(parser.ConsumeToken(dst, 1), 5);
    EXPECT_EQ(dst[0], 0);
    EXPECT_EQ(dst[1], '#');
    EXPECT_EQ(parser.ConsumeToken(dst, sizeof dst), 0);
    parser.SkipPastChar(';');
    strcpy(dst, "old");
    // An empty stretch leaves the buffer as it was, yet the semicolon is consumed; otherwise the
    // last read would give ";rest" and 5.
    EXPECT_EQ(parser.ConsumeUntilAny(";", dst, sizeof dst), 0);
    EXPECT_STREQ(dst, "old");
    EXPECT_EQ(parser.ConsumeBytes(-1, dst, sizeof dst), 0);
    EXPECT_STREQ(dst, "");
    EXPECT_EQ(parser.ConsumeBytes(1000, dst, sizeof dst), 4);
    EXPECT_STREQ(dst, "res");
    EXPECT_EQ(parser.GetPos(), parser.GetLength());
}

TEST(StrParser, KeepsToTheLastByte)
{
    CStrParser parser("ab\n");
    EXPECT_EQ(parser.SkipLine(), 2);
    EXPECT_EQ(parser.SkipLine(), 2);
    parser.Reset();
    EXPECT_EQ(parser.SkipPastLine(), 2);
    EXPECT_EQ(parser.SkipPastLine(), 0);
    // A position set from outside is held to the last byte, index 2 of 3, whereas reading may run
    // on to the length itself.
    EXPECT_EQ(parser.SetPos(9), 2);
    EXPECT_EQ(parser.SetPos(-9), 0);
    EXPECT_EQ(parser.SkipToChar('x'), -1);
    EXPECT_EQ(parser.GetPos(), 0);

    CStrParser empty;
    EXPECT_EQ(empty.SetPos(5), 0);
    EXPECT_EQ(empty.GetCurChar(), 0);
    EXPECT_EQ(empty.GetPrevChar(), 0);
    EXPECT_EQ(empty.SkipSpaces(), 0);
    EXPECT_EQ(empty.SkipSpacesInLine(), 0);
    EXPECT_EQ(empty.LocateString("x"), -1);
    EXPECT_EQ(empty.LocateStringInLine(""), -1);
}

TEST(StrParser, SkipsToClasses)
{
    int table[256]{};
    table[int('=')] = 1;
    CStrParser parser("ab\nc=d");
    // The class sought is on the next line, so this stops at the line break, index 2. The next
    // call goes on from there to the "=" at index 4.
    EXPECT_EQ(parser.SkipToClassInLine(table), 2);
    EXPECT_EQ(parser.SkipToClass(table), 2);
    EXPECT_EQ(parser.SkipToClass(nullptr), -1);
    EXPECT_EQ(parser.SkipToHexDigit(), 1);
}
