// Cipher objects: they encrypt requests to a device and decrypt its answers.
#pragma once

#include <memory>
#include <string>

#include "Utils/EncryptInfo.h"
#include "Utils/SM.h"

namespace Qorlix::Utils {

// The IV of AES in CBC mode and of SM4, sixteen characters. It must be that of the devices, and the usual sixteen "0"
// are a placeholder: give it to CMake as QORLIX_IV, or, in a program that links the catalogue, set it before the first
// session.
extern char g_szFixedIV[17];

struct EncryptResult
{
    std::string strSalt;     // the session key, encrypted with the device's public key
    std::string strCipher;   // name of the algorithm
    std::string strContent;  // ciphertext in Base64
};

// Belongs to one caller, for one exchange.
class CCryptoUtil
{
public:
    explicit CCryptoUtil(int flags) : m_nFlags(flags) {}
    virtual ~CCryptoUtil() = default;

    // keyN and keyE: the device's public key. The session key is encrypted once; later calls give the same strSalt.
    bool Encrypt(const std::string& plain, const std::string& keyN, const std::string& keyE, EncryptResult* result);
    bool Decrypt(const std::string& in, std::string* out);  // of a strContent
    bool EncryptBinary(const std::string& in, std::string* out);
    bool DecryptBinary(const std::string& in, std::string* out);

    void SetFlags(int flags) { m_nFlags = flags; }
    void SetEncryptedKey(const std::string& key)
    {
        m_strEncryptedKey = key;
    }  // a strSalt made earlier for the same key
    virtual void SetKey(const std::string& key) = 0;
    virtual void SetIV(const std::string& iv) = 0;
    virtual void SetPadding(int) {}
    virtual void SetMode(int) {}
    virtual std::string GetAlgorithmName() const = 0;

protected:
    int m_nFlags;

private:
    virtual const std::string& GetKey() const = 0;
    virtual bool Seal(const std::string& in, std::string* out) const = 0;
    virtual bool Open(const std::string& in, std::string* out) const = 0;
    virtual bool SealKey(const std::string& keyN, const std::string& keyE, std::string* out) const = 0;

    std::string m_strEncryptedKey;
};

// Null for an unknown type.
std::unique_ptr<CCryptoUtil> CreateCryptoUtil(int type, int flags = 0);

struct AesKeyParam
{
    enum Mode
    {
        Ecb = 0,
        Cbc = 1,
        Ofb = 2
    };
    enum Padding
    {
        None = 0,
        Zeros = 1,
        Pkcs7 = 2
    };

    std::string strKey;  // 16, 24 or 32 bytes
    int nMode = Ecb;
    int nPadding = Zeros;  // zeros stay at the end of what is decrypted
    std::string strIV;     // for OFB
};

bool AesEncrypt(const AesKeyParam& param, const std::string& in, std::string* out);
bool AesDecrypt(const AesKeyParam& param, const std::string& in, std::string* out);
bool AesDecryptWithKey(const std::string& base64Cipher, std::string* plain, const std::string& key, int flags);

struct RsaPublicKeyParam
{
    std::string strModulus;  // both in hexadecimal digits, as a device sends them
    std::string strExponent;
    int nPadding = 0;  // CRsaCipher::Padding
};

// The encrypted text in upper-case hexadecimal digits. For an invalid key: false, and `out` is unchanged.
bool RsaEncryptKey(const RsaPublicKeyParam& key, const std::string& plain, std::string* out);

class CCryptoUtilAES : public CCryptoUtil
{
public:
    explicit CCryptoUtilAES(int flags = 0) : CCryptoUtil(flags) {}

    void SetKey(const std::string& key) override { m_param.strKey = key; }
    void SetIV(const std::string& iv) override { m_param.strIV = iv; }
    void SetPadding(int padding) override { m_param.nPadding = padding; }
    void SetMode(int mode) override { m_param.nMode = mode; }  // Encrypt sets the one that its flags ask for
    std::string GetAlgorithmName() const override;

private:
    const std::string& GetKey() const override { return m_param.strKey; }
    bool Seal(const std::string& in, std::string* out) const override { return AesEncrypt(m_param, in, out); }
    bool Open(const std::string& in, std::string* out) const override { return AesDecrypt(m_param, in, out); }
    bool SealKey(const std::string& keyN, const std::string& keyE, std::string* out) const override;

    AesKeyParam m_param;
};

class CCryptoUtilSM : public CCryptoUtil
{
public:
    explicit CCryptoUtilSM(int flags = 0) : CCryptoUtil(flags) {}

    void SetKey(const std::string& key) override { m_param.strKey = key; }
    void SetIV(const std::string& iv) override { m_param.strIV = iv; }
    std::string GetAlgorithmName() const override { return "SM4_OFB_NOPADDING"; }

private:
    const std::string& GetKey() const override { return m_param.strKey; }
    bool Seal(const std::string& in, std::string* out) const override { return sm4Encrypt(m_param, in, *out); }
    bool Open(const std::string& in, std::string* out) const override { return sm4Decrypt(m_param, in, *out); }
    bool SealKey(const std::string& keyN, const std::string& keyE, std::string* out) const override;

    SmKeyParam m_param;
};

// Base64 of texts with any bytes; false only when memory is short.
struct CCryptoCodec
{
    static bool EncodeBase64(const std::string& in, std::string* out);
    static bool DecodeBase64(const std::string& in, std::string* out);
};

}  // namespace Qorlix::Utils
