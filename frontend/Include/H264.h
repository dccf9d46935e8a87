// Reads what a H.264 stream says about its pictures (ITU-T H.264, clauses 7.3 and 9.1).
#pragma once

#include <cstdint>

namespace QX_QORLIX {

// Most significant bit first, without the bytes that only keep start codes out of the data. Beyond the end it reads 0.
class H264BitReader
{
public:
    H264BitReader() = default;
    H264BitReader(const uint8_t* data, int length) { Init(data, length); }
    void Init(const uint8_t* data, int length);

    uint32_t ReadBits(int n);  // 1 to 32
    uint32_t ReadBit();
    void SkipBits(int n);
    uint32_t ReadUE();
    int32_t ReadSE();
    bool Failed() const { return m_failed; }  // an invalid code was read

private:
    const uint8_t* m_data = nullptr;
    int m_length = 0;
    int m_pos = 0;
    int m_bit = 0;    // of the byte at m_pos
    int m_zeros = 0;  // zero bytes before it
    bool m_failed = false;
};

// `nal` begins with its header byte. Returns log2_max_frame_num, which ReadFieldPicFlag needs, or -1. unused and
// frameMbsOnly may be null.
int ParseSps(const uint8_t* nal, int length, int* width, int* height, void* unused, int* frameMbsOnly);
int FindAndParseSps(const uint8_t* data, int length, int* width, int* height, int* frameMbsOnly);

char GetFrameTypeFromNal(const uint8_t* data, int length);  // 'I' or 'P'

// `slice` begins after the NAL header byte.
int ReadSliceType(const uint8_t* slice, int length);  // or -1
int ReadFieldPicFlag(const uint8_t* slice, int length, int frameNumBits);

}  // namespace QX_QORLIX
