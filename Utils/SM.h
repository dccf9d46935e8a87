// SM2 and SM4 through the OpenSSL that is loaded at run time; without it every operation fails.
#pragma once

#include <string>

namespace Qorlix::Utils {

struct SmKeyParam
{
    SmKeyParam();  // with the fixed IV

    std::string strKey;  // the first 16 bytes are used
    std::string strIV;   // likewise
};

// Encrypts `plain` with a public key, given by its two coordinates of 64 hexadecimal digits. `out` is the ciphertext in
// DER form, as upper-case hexadecimal digits.
bool sm2Encrypt(const std::string& xHex, const std::string& yHex, const std::string& plain, std::string& out);

// OFB: the output is as long as the input.
bool sm4Encrypt(const SmKeyParam& param, const std::string& in, std::string& out);
bool sm4Decrypt(const SmKeyParam& param, const std::string& in, std::string& out);

// Pairs of hexadecimal digits to bytes; an odd last character is ignored, any other character is read as 0.
std::string baseStringDecode(const std::string& text);

}  // namespace Qorlix::Utils
