// DES in the form that devices expect: bits are counted from the lowest, so its output differs from standard DES.
#pragma once

#include <array>

namespace Qorlix::Utils {

// A key of up to 8 bytes: single DES; longer (16 bytes are used): triple DES with two keys. Short keys are filled with
// 0. Lengths are rounded up to whole blocks of 8 bytes; the buffers must be that long. All return 1, or 0 with `out`
// unchanged.
int DesEncrypt(char* out, const void* in, int inLen, const char* key, int keyLen, int* outLen);  // in may be shorter
int DesDecrypt(char* out, const char* in, int len, const char* key, int keyLen);

class CDes
{
public:
    int EncryptBlocks(char* out, const char* in, int len, const char* key, int keyLen, int* outLen);
    int DecryptBlocks(char* out, const char* in, int len, const char* key, int keyLen);
    void SetKey(const char* key, int len);

private:
    using RoundKeys = std::array<std::array<unsigned char, 48>, 16>;  // a bit in each byte
    static RoundKeys MakeRoundKeys(const char* key);
    static void Transform(char* out, const char* in, const RoundKeys& keys, bool decrypt);
    int Run(char* out, const char* in, int len, const char* key, int keyLen, bool decrypt);

    RoundKeys m_first{}, m_second{};
    bool m_triple = true;
};

}  // namespace Qorlix::Utils
