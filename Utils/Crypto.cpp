#include "Utils/Crypto.h"

#include <cryptopp/aes.h>
#include <cryptopp/base64.h>
#include <cryptopp/filters.h>
#include <cryptopp/modes.h>

#include "Utils/Attempt.h"
#include "Utils/Base64.h"
#include "Utils/CryptoFilter.h"
#include "Utils/Log.h"
#include "Utils/Rsa.h"

namespace Qorlix::Utils {

char g_szFixedIV[17] = {QORLIX_IV};  // from CMakeLists.txt

namespace {

using CryptoPP::AES;

std::unique_ptr<CryptoPP::SymmetricCipher> MakeAes(int mode, bool encrypt)
{
    if (mode == AesKeyParam::Cbc) {
        if (encrypt) return std::make_unique<CryptoPP::CBC_Mode<AES>::Encryption>();
        return std::make_unique<CryptoPP::CBC_Mode<AES>::Decryption>();
    }
    if (mode == AesKeyParam::Ofb) return std::make_unique<CryptoPP::OFB_Mode<AES>::Encryption>();
    if (encrypt) return std::make_unique<CryptoPP::ECB_Mode<AES>::Encryption>();
    return std::make_unique<CryptoPP::ECB_Mode<AES>::Decryption>();
}

// Wrong key lengths, broken blocks and broken padding end as exceptions.
bool RunAes(const AesKeyParam& param, const std::string& in, std::string* out, bool encrypt)
{
    if (param.strKey.empty()) return false;
    const auto cipher = MakeAes(param.nMode, encrypt);
    if (cipher->IsResynchronizable()) {
        const std::string iv = param.nMode == AesKeyParam::Ofb ? param.strIV : g_szFixedIV;
        if (iv.size() < AES::BLOCKSIZE) return false;
        cipher->SetKeyWithIV(Bytes(param.strKey), param.strKey.size(), Bytes(iv), AES::BLOCKSIZE);
    } else {
        cipher->SetKey(Bytes(param.strKey), param.strKey.size());
    }

    const auto padding = static_cast<CryptoPP::BlockPaddingSchemeDef::BlockPaddingScheme>(param.nPadding);
    *out = RunFilter(CryptoPP::StreamTransformationFilter(*cipher, nullptr, padding), in);
    return true;
}

}  // namespace

bool CCryptoUtil::Encrypt(const std::string& plain, const std::string& keyN, const std::string& keyE,
                          EncryptResult* result)
{
    if (keyN.empty() || keyE.empty()) return false;
    SetMode(GetAesModeForFlags(m_nFlags));
    std::string sealed, content;
    if (!plain.empty()) {
        if (!Seal(plain, &sealed)) return LOG_FAIL(false, "Encrypt fail");
        if (!CCryptoCodec::EncodeBase64(sealed, &content)) return LOG_FAIL(false, "Encode fail");
    }
    if (m_strEncryptedKey.empty() && !GetKey().empty() && !SealKey(keyN, keyE, &m_strEncryptedKey))
        return LOG_FAIL(false, "Encrypt fail");
    return Attempt([&] {
        *result = {m_strEncryptedKey, GetAlgorithmName(), std::move(content)};
        return true;
    });
}

bool CCryptoUtil::Decrypt(const std::string& in, std::string* out)
{
    if (in.empty()) return LOG_FAIL(false, "Data to decrypt is empty");
    std::string sealed;
    if (!CCryptoCodec::DecodeBase64(in, &sealed)) return LOG_FAIL(false, "Decode fail");
    return Open(sealed, out) || LOG_FAIL(false, "Decrypt fail");
}

bool CCryptoUtil::EncryptBinary(const std::string& in, std::string* out)
{
    if (in.empty()) return false;
    return Seal(in, out) || LOG_FAIL(false, "Encrypt fail");
}

bool CCryptoUtil::DecryptBinary(const std::string& in, std::string* out)
{
    if (in.empty()) return LOG_FAIL(false, "Data to decrypt is empty");
    return Open(in, out) || LOG_FAIL(false, "Decrypt fail");
}

std::unique_ptr<CCryptoUtil> CreateCryptoUtil(int type, int flags)
{
    if (type == CipherTypeAes) return std::make_unique<CCryptoUtilAES>(flags);
    if (type == CipherTypeSm) return std::make_unique<CCryptoUtilSM>(flags);
    return nullptr;
}

bool AesEncrypt(const AesKeyParam& param, const std::string& in, std::string* out)
{
    return Attempt([&] { return RunAes(param, in, out, true); });
}

bool AesDecrypt(const AesKeyParam& param, const std::string& in, std::string* out)
{
    return Attempt([&] { return RunAes(param, in, out, false); });
}

bool AesDecryptWithKey(const std::string& base64Cipher, std::string* plain, const std::string& key, int flags)
{
    CCryptoUtilAES cipher(flags);
    cipher.SetKey(key);
    cipher.SetMode(GetAesModeForFlags(flags));
    return cipher.Decrypt(base64Cipher, plain);
}

std::string CCryptoUtilAES::GetAlgorithmName() const
{
    const char* const family = m_nFlags & CipherFlagRoae ? "ROAE-" : m_nFlags & CipherFlagRpac ? "RPAC-" : "AES-";
    return family + std::to_string(8 * m_param.strKey.size());
}

bool RsaEncryptKey(const RsaPublicKeyParam& key, const std::string& plain, std::string* out)
{
    return Attempt([&] {
        CRsaCipher rsa(key.nPadding);
        rsa.SetPublicKey(key.strModulus, key.strExponent);
        std::string sealed = rsa.Encrypt(plain);
        if (sealed.empty()) return false;
        *out = std::move(sealed);
        return true;
    });
}

bool CCryptoUtilAES::SealKey(const std::string& keyN, const std::string& keyE, std::string* out) const
{
    return Attempt([&] { return RsaEncryptKey({keyN, keyE, GetRsaPaddingForFlags(m_nFlags)}, m_param.strKey, out); });
}

bool CCryptoUtilSM::SealKey(const std::string& keyN, const std::string& keyE, std::string* out) const
{
    return sm2Encrypt(keyN, keyE, m_param.strKey, *out);
}

bool CCryptoCodec::EncodeBase64(const std::string& in, std::string* out)
{
    return Attempt([&] {  // a Base64Encoder loses a part of itself when memory runs out
        std::string text(Base64EncodedSize(int(in.size())), '\0');
        text.resize(Base64Encode(text.data(), in.data(), int(in.size())) - 1);
        *out += text;
        return true;
    });
}

bool CCryptoCodec::DecodeBase64(const std::string& in, std::string* out)
{
    return Attempt([&] {
        *out += RunFilter(CryptoPP::Base64Decoder(), in);
        return true;
    });
}

}  // namespace Qorlix::Utils
