#include "Utils/Base64.h"

#include <array>

namespace Qorlix::Utils {
namespace {

constexpr char kAlphabet[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

constexpr auto kValues = [] {
    std::array<unsigned char, 256> values{};
    values.fill(64);
    for (unsigned char i = 0; i < 64; ++i) values[static_cast<unsigned char>(kAlphabet[i])] = i;
    return values;
}();

int ValueOf(char c)
{
    return kValues[static_cast<unsigned char>(c)];
}

}  // namespace

int Base64EncodedSize(int len)
{
    return (len + 2) / 3 * 4 + 1;
}

int Base64Encode(char* out, const char* in, int len)
{
    char* p = out;
    for (int i = 0; i < len; i += 3) {
        const auto byte = [&](int at) { return at < len ? static_cast<unsigned char>(in[at]) : 0u; };
        const unsigned int group = byte(i) << 16 | byte(i + 1) << 8 | byte(i + 2);
        *p++ = kAlphabet[group >> 18];
        *p++ = kAlphabet[group >> 12 & 63];
        *p++ = i + 1 < len ? kAlphabet[group >> 6 & 63] : '=';
        *p++ = i + 2 < len ? kAlphabet[group & 63] : '=';
    }
    *p++ = 0;
    return static_cast<int>(p - out);
}

int Base64DecodedSize(const char* text)
{
    int n = 0;
    while (text && ValueOf(text[n]) < 64) ++n;
    return (n + 3) / 4 * 3 + 1;
}

int Base64Decode(char* out, const char* text)
{
    char* p = out;
    unsigned int bits = 0;
    for (int n = 0; text && ValueOf(text[n]) < 64; ++n) {
        bits = bits << 6 | ValueOf(text[n]);
        // The characters 2, 3 and 4 of a group complete a byte each.
        if (n % 4) *p++ = static_cast<char>(bits >> (6 - 2 * (n % 4)));
    }
    *p = 0;
    return static_cast<int>(p - out);
}

}  // namespace Qorlix::Utils
