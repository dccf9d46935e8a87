#include "frontend/Include/H264.h"

#include <gtest/gtest.h>

#include <fstream>
#include <iterator>
#include <string>
#include <vector>

using namespace QX_QORLIX;

using Bytes = std::vector<uint8_t>;

static Bytes ReadStream(const std::string& name)
{
    std::ifstream file(TEST_DATA "/" + name, std::ios::binary);
    return Bytes(std::istreambuf_iterator<char>(file), {});
}

// Written by x264.
TEST(H264, SizesOfEncodedStreams)
{
    const struct
    {
        const char* name;
        int width, height, frameMbsOnly;
    } cases[] = {
        {"1920x1080.h264", 1920, 1080, 1},        {"1920x1080_interlaced.h264", 1920, 1080, 0},
        {"720x576_interlaced.h264", 720, 576, 0}, {"1366x768_baseline.h264", 1366, 768, 1},
        {"640x360_matrices.h264", 640, 360, 1},   {"352x290_422.h264", 352, 290, 1},
        {"178x146_444.h264", 178, 146, 1},
    };
    for (const auto& c : cases) {
        const Bytes stream = ReadStream(c.name);
        int width = 0, height = 0, frameMbsOnly = -1;
        EXPECT_GE(FindAndParseSps(stream.data(), int(stream.size()), &width, &height, &frameMbsOnly), 4) << c.name;
        EXPECT_EQ(width, c.width) << c.name;
        EXPECT_EQ(height, c.height) << c.name;
        EXPECT_EQ(frameMbsOnly, c.frameMbsOnly) << c.name;
        EXPECT_EQ(GetFrameTypeFromNal(stream.data(), int(stream.size())), 'I') << c.name;
    }
}

// Bits as text, for parameter sets that no encoder here writes.
class Bits
{
public:
    Bits& Put(uint32_t value, int n)
    {
        while (n-- > 0) m_text += value >> n & 1 ? '1' : '0';
        return *this;
    }
    Bits& UE(uint32_t value)
    {
        int length = 0;
        while ((value + 1) >> length > 1) ++length;
        return Put(0, length).Put(value + 1, length + 1);
    }
    Bytes Get() const
    {
        Bytes bytes((m_text.size() + 7) / 8);
        for (size_t i = 0; i < m_text.size(); ++i) bytes[i / 8] |= uint8_t((m_text[i] == '1') << (7 - i % 8));
        return bytes;
    }

private:
    std::string m_text;
};

static Bits Sps(uint32_t orderType = 2)
{
    return Bits().Put(0x67, 8).Put(66, 8).Put(0, 16).UE(0).UE(5).UE(orderType);
}

TEST(H264, CroppingAndFields)
{
    int width = 0, height = 0, frameMbsOnly = -1;
    Bytes sps = Sps().UE(1).Put(0, 1).UE(79).UE(44).Put(1, 1).Put(0, 1).Put(1, 1).UE(0).UE(0).UE(0).UE(4).Get();
    EXPECT_EQ(ParseSps(sps.data(), int(sps.size()), &width, &height, nullptr, nullptr), 9);
    EXPECT_EQ(width, 1280);
    EXPECT_EQ(height, 712);

    sps = Sps().UE(1).Put(0, 1).UE(119).UE(33).Put(0, 1).Put(0, 2).Put(0, 1).Put(1, 1).Get();
    EXPECT_EQ(ParseSps(sps.data(), int(sps.size()), &width, &height, nullptr, &frameMbsOnly), 9);
    EXPECT_EQ(height, 1088);
    EXPECT_EQ(frameMbsOnly, 0);
}

TEST(H264, BrokenParameterSets)
{
    int width = 7, height = 7;
    Bytes zeros = {0, 0, 1, 0x67};
    zeros.resize(84);
    EXPECT_EQ(FindAndParseSps(zeros.data(), int(zeros.size()), &width, &height, nullptr), -1);

    const Bytes cases[] = {
        Sps(3).Put(~0u, 32).Get(),                                                            // no such order type
        Sps(1).Put(0, 1).UE(0).UE(0).UE(256).Put(~0u, 32).Get(),                              // too many offsets
        Sps().UE(1).Put(0, 1).UE(0xFFFFFFFE).UE(44).Put(3, 2).Put(0, 2).Get(),                // too wide
        Sps().UE(1).Put(0, 1).UE(0).UE(0).Put(7, 3).UE(9).UE(0).UE(0).UE(0).Put(1, 1).Get(),  // all cut away
        Bits().Put(0x67640000, 32).Put(0x15B, 9).UE(~2u).Get(),  // a scaling list of huge steps
        Sps().Get(),                                             // ends early
    };
    for (const Bytes& sps : cases)
        EXPECT_EQ(ParseSps(sps.data(), int(sps.size()), &width, &height, nullptr, nullptr), -1) << &sps - cases;
    EXPECT_EQ(width, 7);
    EXPECT_EQ(height, 7);
}

TEST(H264, CodesAndSlices)
{
    const Bytes codes = Bits().UE(0xFFFFFFFE).UE(0).UE(1).UE(6).UE(1).UE(2).Put(0x5A5, 12).Get();
    H264BitReader bits(codes.data(), int(codes.size()));
    EXPECT_EQ(bits.ReadUE(), 0xFFFFFFFE);
    EXPECT_EQ(bits.ReadUE(), 0u);
    EXPECT_EQ(bits.ReadUE(), 1u);
    EXPECT_EQ(bits.ReadUE(), 6u);
    EXPECT_EQ(bits.ReadSE(), 1);
    EXPECT_EQ(bits.ReadSE(), -1);
    EXPECT_EQ(bits.ReadBits(12), 0x5A5u);
    EXPECT_FALSE(bits.Failed());

    const Bytes slice = Bits().UE(0).UE(7).UE(0).Put(0x1F, 9).Put(1, 1).Get();
    EXPECT_EQ(ReadSliceType(slice.data(), int(slice.size())), 7);
    EXPECT_EQ(ReadFieldPicFlag(slice.data(), int(slice.size()), 9), 1);

    const Bytes frame = {0, 0, 0, 1, 0x68, 1, 0, 0, 0, 1, 0x41, 9, 0, 0, 0, 1, 0x65};
    EXPECT_EQ(GetFrameTypeFromNal(frame.data(), int(frame.size())), 'P');
}
