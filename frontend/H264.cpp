#include "frontend/Include/H264.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace QX_QORLIX {

namespace {

enum NalType
{
    NAL_SLICE = 1,
    NAL_IDR_SLICE = 5,
    NAL_SPS = 7
};

void SkipScalingList(H264BitReader& bits, int size)
{
    unsigned last = 8;
    for (int i = 0; i < size; ++i) {
        const unsigned next = (last + unsigned(bits.ReadSE())) & 0xFF;
        if (next == 0) return;  // the rest repeats the last value
        last = next;
    }
}

// The header byte after the next start code, or null.
const uint8_t* FindNal(const uint8_t* from, const uint8_t* end)
{
    static constexpr uint8_t kStart[] = {0, 0, 1};
    const uint8_t* const start = std::search(from, end, std::begin(kStart), std::end(kStart));
    return end - start > 3 ? start + 3 : nullptr;
}

}  // namespace

void H264BitReader::Init(const uint8_t* data, int length)
{
    *this = {};
    m_data = data;
    m_length = length;
}

uint32_t H264BitReader::ReadBit()
{
    if (m_pos >= m_length) return 0;
    if (m_bit == 0 && m_zeros >= 2 && m_data[m_pos] == 3) {
        m_zeros = 0;
        if (++m_pos >= m_length) return 0;
    }
    const uint32_t bit = m_data[m_pos] >> (7 - m_bit) & 1;
    if (++m_bit == 8) {
        m_zeros = m_data[m_pos] == 0 ? m_zeros + 1 : 0;
        m_bit = 0;
        ++m_pos;
    }
    return bit;
}

uint32_t H264BitReader::ReadBits(int n)
{
    uint32_t value = 0;
    while (n-- > 0) value = value << 1 | ReadBit();
    return value;
}

void H264BitReader::SkipBits(int n)
{
    while (n-- > 0 && m_pos < m_length) ReadBit();
}

uint32_t H264BitReader::ReadUE()
{
    int zeros = 0;
    while (ReadBit() == 0) {
        if (++zeros > 32) {
            m_failed = true;
            return 0;
        }
    }
    return uint32_t((uint64_t{1} << zeros) - 1 + ReadBits(zeros));
}

int32_t H264BitReader::ReadSE()
{
    const uint32_t code = ReadUE();
    const int64_t half = (int64_t{code} + 1) / 2;
    return int32_t(code & 1 ? half : -half);
}

int ParseSps(const uint8_t* nal, int length, int* width, int* height, void*, int* frameMbsOnly)
{
    if (!nal || length < 1 || !width || !height) return -1;
    H264BitReader bits(nal + 1, length - 1);
    const uint32_t profile = bits.ReadBits(8);
    bits.SkipBits(16);
    bits.ReadUE();
    if (frameMbsOnly) *frameMbsOnly = 1;

    uint32_t chroma = 1;
    if (profile >= 100 || profile == 44) {
        chroma = bits.ReadUE();
        if (chroma == 3) bits.SkipBits(1);
        bits.ReadUE();
        bits.ReadUE();
        bits.SkipBits(1);
        if (bits.ReadBit()) {
            for (int i = 0; i < (chroma == 3 ? 12 : 8); ++i) {
                if (bits.ReadBit()) SkipScalingList(bits, i < 6 ? 16 : 64);
            }
        }
    }

    const int64_t frameNumBits = int64_t{bits.ReadUE()} + 4;
    const uint32_t orderType = bits.ReadUE();
    if (orderType > 2) return -1;
    if (orderType == 0) bits.ReadUE();
    if (orderType == 1) {
        bits.SkipBits(1);
        bits.ReadSE();
        bits.ReadSE();
        const uint32_t count = bits.ReadUE();
        if (count > 255) return -1;
        for (uint32_t i = 0; i < count; ++i) bits.ReadSE();
    }
    bits.ReadUE();
    bits.SkipBits(1);

    int64_t codedWidth = (int64_t{bits.ReadUE()} + 1) * 16;
    int64_t codedHeight = (int64_t{bits.ReadUE()} + 1) * 16;
    const int fields = bits.ReadBit() ? 1 : 2;  // a field has half the lines
    if (fields == 2) bits.SkipBits(1);
    bits.SkipBits(1);
    if (bits.ReadBit()) {
        // Cut in whole samples of colour.
        const int unitX = chroma == 1 || chroma == 2 ? 2 : 1;
        const int unitY = chroma == 1 ? 2 : 1;
        for (auto [size, unit] : {std::pair{&codedWidth, unitX}, {&codedHeight, unitY}}) {
            *size -= int64_t{bits.ReadUE()} * unit;
            *size -= int64_t{bits.ReadUE()} * unit;
        }
    }
    codedHeight *= fields;

    constexpr int64_t kLargest = 0xFFFF;
    if (bits.Failed() || frameNumBits > 32 || std::min(codedWidth, codedHeight) < 1 ||
        std::max(codedWidth, codedHeight) > kLargest)
        return -1;
    *width = int(codedWidth);
    *height = int(codedHeight);
    if (frameMbsOnly) *frameMbsOnly = fields == 1;
    return int(frameNumBits);
}

int FindAndParseSps(const uint8_t* data, int length, int* width, int* height, int* frameMbsOnly)
{
    if (!data || length <= 64 || !width || !height) return -1;
    const uint8_t* const end = data + length;
    for (const uint8_t* nal = data; (nal = FindNal(nal, end));) {
        if ((*nal & 0x1F) == NAL_SPS) return ParseSps(nal, int(end - nal), width, height, nullptr, frameMbsOnly);
    }
    return -1;
}

char GetFrameTypeFromNal(const uint8_t* data, int length)
{
    const uint8_t* const end = data + std::max(0, length);
    for (const uint8_t* nal = data; (nal = FindNal(nal, end));) {
        const int type = *nal & 0x1F;
        if (type == NAL_IDR_SLICE) return 'I';
        if (type == NAL_SLICE) return 'P';
    }
    return 'P';
}

int ReadSliceType(const uint8_t* slice, int length)
{
    H264BitReader bits(slice, length);
    bits.ReadUE();
    const int type = int(bits.ReadUE());
    return bits.Failed() ? -1 : type;
}

int ReadFieldPicFlag(const uint8_t* slice, int length, int frameNumBits)
{
    H264BitReader bits(slice, length);
    for (int i = 0; i < 3; ++i) bits.ReadUE();
    bits.SkipBits(frameNumBits);
    return int(bits.ReadBit());
}

}  // namespace QX_QORLIX
