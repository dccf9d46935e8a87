#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "frontend/Net/RtspTcpClient.h"

using QX_QORLIX::CRtspBlockReader;
using std::string;

static string Block(size_t length, char fill = 'x')
{
    string block = {'$', 0};
    for (int shift = 24; shift >= 0; shift -= 8) block += char(length >> shift);
    return block + string(length, fill);
}

// Feeds the bytes in pieces, as the socket delivers them.
static std::vector<string> Cut(CRtspBlockReader& reader, const string& bytes, size_t piece = 51200)
{
    std::vector<string> units;
    for (size_t at = 0; at < bytes.size(); at += piece) {
        const string part = bytes.substr(at, piece);
        if (!reader.AppendData(part.data(), int(part.size()))) continue;
        char* unit;
        while (const int length = reader.CutMessage(&unit)) units.emplace_back(unit, length);
    }
    return units;
}

TEST(RtspBlockReader, CutsTextsAndBlocks)
{
    const std::vector<string> units = {
        "RTSP/1.0 200 OK\r\nCSeq: 1\r\nContent-Length: 9\r\n\r\nv=0\r\n$ab\n",
        Block(300000, 'a'),
        Block(0),
        "rtsp/1.0 200 OK\r\n\r\n",
        Block(250000, 'b'),
        "GET_PARAMETER * RTSP/1.0\r\n\r\n",
        Block(8),
    };
    string bytes = "\r\n";
    for (const string& unit : units) bytes += unit;
    for (const size_t piece : {size_t(51200), size_t(4999), bytes.size()}) {
        CRtspBlockReader reader;
        EXPECT_EQ(Cut(reader, bytes, piece), units) << piece;
    }
    // What is left may still be too short to tell what it is.
    CRtspBlockReader reader;
    EXPECT_EQ(Cut(reader, Block(7)).size(), 0u);
    EXPECT_EQ(Cut(reader, "$").size(), 1u);
}

TEST(RtspBlockReader, RefusesWhatIsTooLarge)
{
    CRtspBlockReader reader;
    string largest = Block(CRtspBlockReader::kLargestUnit - 6);
    EXPECT_EQ(Cut(reader, largest).size(), 1u);
    for (const string& start :
         {Block(CRtspBlockReader::kLargestUnit - 5).substr(0, 100),
          string("RTSP/1.0 200 OK\r\nContent-Length: 4294967290\r\n\r\n"), string("$\0\xFF\xFF\xFF\xFF________", 14)}) {
        EXPECT_EQ(Cut(reader, start), std::vector<string>());
        EXPECT_EQ(Cut(reader, Block(8)).size(), 1u);  // dropped: the next one is read
    }
}

TEST(RtspBlockReader, DropsWhatItDoesNotKnow)
{
    CRtspBlockReader reader;
    EXPECT_EQ(Cut(reader, "unknown" + Block(100)).size(), 0u);
    EXPECT_EQ(Cut(reader, string(0x40000, '?')).size(), 0u);
    EXPECT_EQ(Cut(reader, Block(100)).size(), 1u);
}
