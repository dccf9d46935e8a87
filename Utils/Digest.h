// The digests that logins and password-protected requests send.
#pragma once

#include <cstddef>
#include <string>

namespace Qorlix::Utils {

// 32 digits, no terminating 0.
void Md5HexUpper(const char* data, size_t len, char* out);
std::string Md5HexUpper(const std::string& text);
void Md5HexLower(const char* data, size_t len, char* out);
int Md5FileHexUpper(const char* path, char* out);  // 1, or 0 when the file cannot be read

// For devices of the authority type "OldDigest": 8 letters and digits and a terminating 0.
void MakeOldDigest(char* out, const char* password);

}  // namespace Qorlix::Utils
