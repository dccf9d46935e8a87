#include "Utils/Des.h"

#include <algorithm>
#include <cstring>
#include <string>

namespace Qorlix::Utils {
namespace {

// Positions count from 1, as in FIPS 46-3.
constexpr unsigned char kInitial[] = {
    58, 50, 42, 34, 26, 18, 10, 2,  60, 52, 44, 36, 28, 20, 12, 4,  62, 54, 46, 38, 30, 22,
    14, 6,  64, 56, 48, 40, 32, 24, 16, 8,  57, 49, 41, 33, 25, 17, 9,  1,  59, 51, 43, 35,
    27, 19, 11, 3,  61, 53, 45, 37, 29, 21, 13, 5,  63, 55, 47, 39, 31, 23, 15, 7,
};
constexpr unsigned char kFinal[] = {
    40, 8,  48, 16, 56, 24, 64, 32, 39, 7,  47, 15, 55, 23, 63, 31, 38, 6,  46, 14, 54, 22,
    62, 30, 37, 5,  45, 13, 53, 21, 61, 29, 36, 4,  44, 12, 52, 20, 60, 28, 35, 3,  43, 11,
    51, 19, 59, 27, 34, 2,  42, 10, 50, 18, 58, 26, 33, 1,  41, 9,  49, 17, 57, 25,
};
constexpr unsigned char kExpand[] = {
    32, 1,  2,  3,  4,  5,  4,  5,  6,  7,  8,  9,  8,  9,  10, 11, 12, 13, 12, 13, 14, 15, 16, 17,
    16, 17, 18, 19, 20, 21, 20, 21, 22, 23, 24, 25, 24, 25, 26, 27, 28, 29, 28, 29, 30, 31, 32, 1,
};
constexpr unsigned char kSpread[] = {
    16, 7, 20, 21, 29, 12, 28, 17, 1,  15, 23, 26, 5,  18, 31, 10,
    2,  8, 24, 14, 32, 27, 3,  9,  19, 13, 30, 6,  22, 11, 4,  25,
};
constexpr unsigned char kKeyChoice1[] = {
    57, 49, 41, 33, 25, 17, 9,  1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
    63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4,
};
constexpr unsigned char kKeyChoice2[] = {
    14, 17, 11, 24, 1,  5,  3,  28, 15, 6,  21, 10, 23, 19, 12, 4,  26, 8,  16, 7,  27, 20, 13, 2,
    41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
};
constexpr unsigned char kShifts[] = {
    1, 1, 2, 2, 2, 2, 2, 2, 1, 2, 2, 2, 2, 2, 2, 1,
};
constexpr unsigned char kBoxes[8][64] = {
    {14, 4,  13, 1, 2,  15, 11, 8, 3, 10, 6, 12, 5,  9,  0,  7,  0,  15, 7,  4,  14, 2,
     13, 1,  10, 6, 12, 11, 9,  5, 3, 8,  4, 1,  14, 8,  13, 6,  2,  11, 15, 12, 9,  7,
     3,  10, 5,  0, 15, 12, 8,  2, 4, 9,  1, 7,  5,  11, 3,  14, 10, 0,  6,  13},
    {15, 1,  8, 14, 6,  11, 3,  4, 9, 7, 2,  13, 12, 0, 5, 10, 3,  13, 4,  7, 15, 2,  8, 14, 12, 0, 1, 10, 6, 9, 11, 5,
     0,  14, 7, 11, 10, 4,  13, 1, 5, 8, 12, 6,  9,  3, 2, 15, 13, 8,  10, 1, 3,  15, 4, 2,  11, 6, 7, 12, 0, 5, 14, 9},
    {10, 0,  9,  14, 6, 3,  15, 5,  1,  13, 12, 7, 11, 4,  2,  8,  13, 7, 0,  9, 3, 4,
     6,  10, 2,  8,  5, 14, 12, 11, 15, 1,  13, 6, 4,  9,  8,  15, 3,  0, 11, 1, 2, 12,
     5,  10, 14, 7,  1, 10, 13, 0,  6,  9,  8,  7, 4,  15, 14, 3,  11, 5, 2,  12},
    {7, 13, 14, 3, 0, 6,  9, 10, 1,  2, 8,  5, 11, 12, 4,  15, 13, 8,  11, 5, 6, 15,
     0, 3,  4,  7, 2, 12, 1, 10, 14, 9, 10, 6, 9,  0,  12, 11, 7,  13, 15, 1, 3, 14,
     5, 2,  8,  4, 3, 15, 0, 6,  10, 1, 13, 8, 9,  4,  5,  11, 12, 7,  2,  14},
    {2,  12, 4, 1,  7,  10, 11, 6, 8, 5,  3, 15, 13, 0,  14, 9,  14, 11, 2,  12, 4,  7,
     13, 1,  5, 0,  15, 10, 3,  9, 8, 6,  4, 2,  1,  11, 10, 13, 7,  8,  15, 9,  12, 5,
     6,  3,  0, 14, 11, 8,  12, 7, 1, 14, 2, 13, 6,  15, 0,  9,  10, 4,  5,  3},
    {12, 1,  10, 15, 9,  2,  6, 8,  0, 13, 3,  4,  14, 7,  5, 11, 10, 15, 4, 2, 7, 12,
     9,  5,  6,  1,  13, 14, 0, 11, 3, 8,  9,  14, 15, 5,  2, 8,  12, 3,  7, 0, 4, 10,
     1,  13, 11, 6,  4,  3,  2, 12, 9, 5,  15, 10, 11, 14, 1, 7,  6,  0,  8, 13},
    {4, 11, 2,  14, 15, 0, 8, 13, 3,  12, 9, 7, 5, 10, 6, 1, 13, 0,  11, 7, 4, 9, 1,  10, 14, 3, 5, 12, 2,  15, 8, 6,
     1, 4,  11, 13, 12, 3, 7, 14, 10, 15, 6, 8, 0, 5,  9, 2, 6,  11, 13, 8, 1, 4, 10, 7,  9,  5, 0, 15, 14, 2,  3, 12},
    {13, 2,  8, 4, 6, 15, 11, 1, 10, 9, 3,  14, 5,  0, 12, 7, 1, 15, 13, 8, 10, 3,  7, 4,  12, 5,  6, 11, 0, 14, 9, 2,
     7,  11, 4, 1, 9, 12, 14, 2, 0,  6, 10, 13, 15, 3, 5,  8, 2, 1,  14, 7, 4,  10, 8, 13, 15, 12, 9, 0,  3, 5,  6, 11},
};

template <size_t N>
using Bits = std::array<unsigned char, N>;

template <size_t N, size_t M>
Bits<N> Pick(const Bits<M>& bits, const unsigned char (&table)[N])
{
    Bits<N> picked;
    for (size_t i = 0; i < N; ++i) picked[i] = bits[table[i] - 1];
    return picked;
}

Bits<64> ToBits(const char* bytes)
{
    Bits<64> bits;
    for (int i = 0; i < 64; ++i) bits[i] = bytes[i / 8] >> i % 8 & 1;
    return bits;
}

// half ^= f(other, key)
void Round(unsigned char* half, const unsigned char* other, const Bits<48>& key)
{
    Bits<32> mixed;
    for (int box = 0; box < 8; ++box) {
        unsigned char b[6];
        for (int i = 0; i < 6; ++i) b[i] = other[kExpand[6 * box + i] - 1] ^ key[6 * box + i];
        const int row = 2 * b[0] + b[5], column = 8 * b[1] + 4 * b[2] + 2 * b[3] + b[4];
        for (int i = 0; i < 4; ++i) mixed[4 * box + i] = kBoxes[box][16 * row + column] >> i & 1;
    }
    const Bits<32> spread = Pick(mixed, kSpread);
    for (int i = 0; i < 32; ++i) half[i] ^= spread[i];
}

}  // namespace

CDes::RoundKeys CDes::MakeRoundKeys(const char* key)
{
    RoundKeys keys;
    Bits<56> halves = Pick(ToBits(key), kKeyChoice1);
    for (int i = 0; i < 16; ++i) {
        std::rotate(halves.begin(), halves.begin() + kShifts[i], halves.begin() + 28);
        std::rotate(halves.begin() + 28, halves.begin() + 28 + kShifts[i], halves.end());
        keys[i] = Pick(halves, kKeyChoice2);
    }
    return keys;
}

void CDes::Transform(char* out, const char* in, const RoundKeys& keys, bool decrypt)
{
    Bits<64> bits = Pick(ToBits(in), kInitial);
    unsigned char *left = bits.data(), *right = left + 32;
    for (int i = 0; i < 16; ++i) {
        // In place the halves change roles instead of places; after 16 rounds they are back.
        const bool even = i % 2 == 0;
        if (decrypt) {
            Round(even ? right : left, even ? left : right, keys[15 - i]);
        } else {
            Round(even ? left : right, even ? right : left, keys[i]);
        }
    }
    bits = Pick(bits, kFinal);
    memset(out, 0, 8);
    for (int i = 0; i < 64; ++i) out[i / 8] = static_cast<char>(out[i / 8] | bits[i] << i % 8);
}

void CDes::SetKey(const char* key, int len)
{
    char buffer[16]{};
    memcpy(buffer, key, std::clamp(len, 0, 16));
    m_first = MakeRoundKeys(buffer);
    m_triple = len > 8;
    if (m_triple) m_second = MakeRoundKeys(buffer + 8);
}

int CDes::Run(char* out, const char* in, int len, const char* key, int keyLen, bool decrypt)
{
    if (!out || !in || !key || len <= 0) return 0;
    SetKey(key, keyLen);
    for (int at = 0; at < len; at += 8) {
        Transform(out + at, in + at, m_first, decrypt);
        if (!m_triple) continue;
        Transform(out + at, out + at, m_second, !decrypt);
        Transform(out + at, out + at, m_first, decrypt);
    }
    return 1;
}

int CDes::EncryptBlocks(char* out, const char* in, int len, const char* key, int keyLen, int* outLen)
{
    if (!Run(out, in, len, key, keyLen, false)) return 0;
    if (outLen) *outLen = (len + 7) / 8 * 8;
    return 1;
}

int CDes::DecryptBlocks(char* out, const char* in, int len, const char* key, int keyLen)
{
    return Run(out, in, len, key, keyLen, true);
}

int DesEncrypt(char* out, const void* in, int inLen, const char* key, int keyLen, int* outLen)
{
    if (!out || !in || !key || !outLen || inLen <= 0 || keyLen <= 0) return 0;
    std::string blocks(static_cast<const char*>(in), inLen);
    blocks.resize((blocks.size() + 7) / 8 * 8);
    return CDes().EncryptBlocks(out, blocks.data(), inLen, key, keyLen, outLen);
}

int DesDecrypt(char* out, const char* in, int len, const char* key, int keyLen)
{
    return keyLen > 0 ? CDes().DecryptBlocks(out, in, len, key, keyLen) : 0;
}

}  // namespace Qorlix::Utils
