// What a device says about its encryption, and what follows from it for the ciphers.
#pragma once

#include <string>

namespace Qorlix::Utils {

enum CipherType
{
    CipherTypeAes = 0,
    CipherTypeSm = 1
};

// Each cipher that a device names adds its value. There are two sets, one per encryption type.
enum CipherFlags
{
    CipherFlagAes = 1,   // "AES": ECB, the key encrypted with PKCS #1
    CipherFlagRpac = 2,  // "RPAC": CBC; longer keys are allowed
    CipherFlagRoae = 4,  // "ROAE": ECB, the key encrypted with OAEP; longer keys; preferred to the others

    CipherFlagSm4Cbc = 1,  // "SM4_CBC_PKCS7_PADDING"
    CipherFlagSm4Ofb = 2   // "SM4_OFB_NOPADDING"; longer keys are allowed
};

struct PublicKeyInfo
{
    char szAsymmetric[32];  // "RSA" or "SM"
    char szPub[1024];       // "label:number,label:number"
    char szCipher[10][32];
    char szPadding[5][32];
    char szKeyName[16][32];   // further keys; each name is also that key's algorithm
    char szSelectedName[32];  // the one to use among them
    char szKey[16][1024];
    int nKeyCount;
};

struct CEncryptCaps
{
    static int ParsePublicKeyInfo(const PublicKeyInfo& info, std::string* keyN, std::string* keyE, int* flags,
                                  int* type);
    static int ParsePublicKeyAndPadding(const PublicKeyInfo& info, std::string* keyN, std::string* keyE, int* flags,
                                        int* padding, int* type);

    // Each name that the device lists adds its value to the flags.
    static void ParseAesAlgorithms(const char (&names)[10][32], int* flags);
    static void ParseSm4Algorithms(const char (&names)[10][32], int* flags);
    static void ParsePaddings(const char (&names)[5][32], int* padding);

    // Without a flag that decides, the value stays unchanged.
    static void GetAesMode(unsigned flags, int* mode);        // 0: ECB, 1: CBC
    static void GetRsaPadding(unsigned flags, int* padding);  // 0: PKCS #1 version 1.5, 1: OAEP

    static void GetPaddingForFlags(int flags, int* padding);
    static void GetPaddingForType(int flags, int* padding, int type);
};

int GetAesModeForFlags(int flags);
int GetRsaPaddingForFlags(int flags);

}  // namespace Qorlix::Utils
