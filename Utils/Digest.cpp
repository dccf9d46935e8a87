#include "Utils/Digest.h"

#include <cstdio>
#include <cstring>
#include <memory>

#include "Utils/Md5.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {
namespace {

void HexUpper(CMd5& md5, char* out)
{
    char digits[33]{};
    md5.hex(digits);
    memcpy(out, ToUpperText(digits), 32);
}

}  // namespace

void Md5HexUpper(const char* data, size_t len, char* out)
{
    CMd5 md5;
    md5.update(data, len);
    HexUpper(md5, out);
}

std::string Md5HexUpper(const std::string& text)
{
    std::string digits(32, '0');
    Md5HexUpper(text.data(), text.size(), digits.data());
    return digits;
}

void Md5HexLower(const char* data, size_t len, char* out)
{
    CMd5 md5;
    md5.update(data, len);
    md5.hex(out);
}

int Md5FileHexUpper(const char* path, char* out)
{
    const std::unique_ptr<FILE, int (*)(FILE*)> file(fopen(path, "rbe"), fclose);
    if (!file) return 0;
    CMd5 md5;
    char buffer[4096];
    while (const size_t n = fread(buffer, 1, sizeof buffer, file.get())) md5.update(buffer, n);
    if (ferror(file.get())) return 0;
    HexUpper(md5, out);
    return 1;
}

void MakeOldDigest(char* out, const char* password)
{
    if (!out || !password) return;
    CMd5 md5;
    md5.update(password, strlen(password));
    unsigned char digest[16];
    md5.final(digest);
    for (int i = 0; i < 8; ++i) {
        out[i] =
            "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz"[(digest[2 * i] + digest[2 * i + 1]) % 62];
    }
    out[8] = 0;
}

}  // namespace Qorlix::Utils
