// Random bytes, the length of session keys, and keys derived from passwords.
#pragma once

#include <string>

namespace Qorlix::Utils {

class CRandomSource
{
public:
    explicit CRandomSource(const char* path = "/dev/urandom");
    ~CRandomSource();
    CRandomSource(const CRandomSource&) = delete;
    CRandomSource& operator=(const CRandomSource&) = delete;

    bool Read(char* pBuffer, int nSize);  // all of it or false

private:
    int m_fd;
};

std::string MakeRandomBytes(size_t n);  // "" when there is no randomness to be had

// How many bytes of the session key a cipher takes; longer keys need a flag of the device and the application's choice.
enum KeyLengthChoice
{
    KeyLength16 = 0,
    KeyLength24 = 1,
    KeyLength32 = 2
};
int GetCipherKeyLength(unsigned flags, int choice);
std::string CutKeyToCipherLength(const std::string& key, unsigned flags, int choice);

struct PBKDF2Param
{
    unsigned char byPurpose = 10;
    unsigned int nIterations = 500;
    std::string strContent;  // the password
    std::string strSalt;
};

// PBKDF2 with HMAC-SHA256
class CPBKDF2Algorithm
{
public:
    void SetKeyLength(int len) { m_nKeyLength = len; }
    int DeriveKey(const PBKDF2Param& stuIn, std::string* out) const;  // 0 or -1

private:
    int m_nKeyLength = 32;
};

// A key that is stored encrypted with a password. The defaults are the same in every build, and so not secret: a
// product that relies on its key must have settings of its own.
struct SecretKeySettings
{
    std::string strPassword =
        "a857f46ce6f0f77d165506077a17d8e6663703ad55e49e29bc24bf95a6542fe7e3e284daefd6"
        "d66729f903d990bec89d8914385eb7d0be4551f15428b0da2280029a4af5c34f20a77ec9d577";
    std::string strSalt = "0d2e07e1c5dfe7e9";
    std::string strIV = "f3aae47b723dce3b";      // 16 bytes
    std::string strCipher = "48kn4L4Vl3K3QobY";  // the encrypted key in Base64
};

struct CSecretKeyDecrypter
{
    // 0 or -1. The buffer receives the key as a text of at most nLen bytes.
    static int Decrypt(char* pKeyBuffer, int nLen, const SecretKeySettings& settings = {});
};

}  // namespace Qorlix::Utils
