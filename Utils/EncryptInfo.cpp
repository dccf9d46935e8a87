#include "Utils/EncryptInfo.h"

#include <algorithm>
#include <cstring>

#include "Utils/StrParse.h"
#include "Utils/TextFields.h"

namespace Qorlix::Utils {
namespace {

constexpr unsigned kAnyAesCipher = CipherFlagAes | CipherFlagRpac | CipherFlagRoae;

// The two parts of a text; false when there are more or fewer.
bool SplitInTwo(const std::string& text, const char* separator, std::string* first, std::string* second)
{
    CStrParse parts(text, separator);
    if (parts.Size() != 2) return false;
    *first = parts.GetWord(0);
    *second = parts.GetWord(1);
    return true;
}

}  // namespace

int CEncryptCaps::ParsePublicKeyInfo(const PublicKeyInfo& info, std::string* keyN, std::string* keyE, int* flags,
                                     int* type)
{
    std::string key(FieldText(info.szPub)), algorithm(FieldText(info.szAsymmetric));
    const std::string selected(FieldText(info.szSelectedName));
    if (!selected.empty() && info.nKeyCount != 0 && algorithm != selected) {
        key.clear();
        for (int i = 0; i < std::min(info.nKeyCount, 16); ++i) {
            algorithm = FieldText(info.szKeyName[i]);
            if (algorithm != selected) continue;
            key = FieldText(info.szKey[i]);
            break;
        }
    }

    std::string first, second, label;
    if (!SplitInTwo(key, ",", &first, &second) || !SplitInTwo(first, ":", &label, keyN) ||
        !SplitInTwo(second, ":", &label, keyE))
        return -1;
    if (algorithm == "RSA") {
        *type = CipherTypeAes;
        ParseAesAlgorithms(info.szCipher, flags);
    } else if (algorithm == "SM") {
        *type = CipherTypeSm;
        ParseSm4Algorithms(info.szCipher, flags);
    } else {
        return -1;
    }
    return 0;
}

int CEncryptCaps::ParsePublicKeyAndPadding(const PublicKeyInfo& info, std::string* keyN, std::string* keyE, int* flags,
                                           int* padding, int* type)
{
    if (ParsePublicKeyInfo(info, keyN, keyE, flags, type) != 0) return -1;
    ParsePaddings(info.szPadding, padding);
    return 0;
}

void CEncryptCaps::ParseAesAlgorithms(const char (&names)[10][32], int* flags)
{
    *flags = 0;
    for (const auto& field : names) {
        const std::string name(FieldText(field));
        if (CompareStringNoCase(name.c_str(), "ROAE") == 0)
            *flags += CipherFlagRoae;
        else if (CompareStringNoCase(name.c_str(), "RPAC") == 0)
            *flags += CipherFlagRpac;
        else if (CompareStringNoCase(name.c_str(), "AES") == 0)
            *flags += CipherFlagAes;
    }
}

void CEncryptCaps::ParseSm4Algorithms(const char (&names)[10][32], int* flags)
{
    *flags = 0;
    for (const auto& field : names) {
        const std::string name(FieldText(field));
        if (CompareStringNoCase(name.c_str(), "SM4_OFB_NOPADDING") == 0)
            *flags += CipherFlagSm4Ofb;
        else if (CompareStringNoCase(name.c_str(), "SM4_CBC_PKCS7_PADDING") == 0)
            *flags += CipherFlagSm4Cbc;
    }
}

void CEncryptCaps::ParsePaddings(const char (&names)[5][32], int* padding)
{
    *padding = 0;
    for (const auto& name : names) {
        if (FieldText(name) == "PKCS7")
            *padding |= 2;
        else if (FieldText(name) == "ZERO")
            *padding |= 1;
    }
}

void CEncryptCaps::GetAesMode(unsigned flags, int* mode)
{
    if (flags & kAnyAesCipher) *mode = flags & CipherFlagRpac && !(flags & CipherFlagRoae);
}

void CEncryptCaps::GetRsaPadding(unsigned flags, int* padding)
{
    if (flags & kAnyAesCipher) *padding = (flags & CipherFlagRoae) != 0;
}

void CEncryptCaps::GetPaddingForFlags(int flags, int* padding)
{
    if (padding) *padding = flags & 2 ? 2 : 1;
}

void CEncryptCaps::GetPaddingForType(int flags, int* padding, int type)
{
    const bool zeros = type == 11 || type == 13 || type == 14 || type == 247;
    GetPaddingForFlags(zeros ? 0 : flags, padding);
}

int GetAesModeForFlags(int flags)
{
    int mode = 0;
    CEncryptCaps::GetAesMode(flags, &mode);
    return mode;
}

int GetRsaPaddingForFlags(int flags)
{
    int padding = 0;
    CEncryptCaps::GetRsaPadding(flags, &padding);
    return padding;
}

}  // namespace Qorlix::Utils
