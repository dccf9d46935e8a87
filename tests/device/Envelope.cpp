#include "tests/device/Envelope.h"

#include "Utils/Crypto.h"
#include "Utils/Rsa.h"

namespace StandIn {
namespace {

using namespace Qorlix::Utils;

// Made for this device; it protects nothing.
constexpr char kModulus[] =
    "D74F5DFA8C43ACC2A0E0F6EB7070BF1BF7C34EE8C9B3870CDD1A03C6C3E7C519AE731BCD019AD752C527DEE024A3557AAB40"
    "28FE3DD33E629A87FFD72212131AB71A3F5BB8991B91C30BB208209C066BEFFE8B756CD839A79DF0AF54F07E0E303F676C61"
    "1F8A320389CEAFEAD0D42403B40379E9D48A072FC2C9E1A86CAFEAAB";
constexpr char kPrivate[] =
    "840CD7348CC60CB4A97A8FB5C21643FF612B55C00BC4A175503D5E478F6B1C452DEAC7082A8DCEB5A2D95B25D9129BA04A5B"
    "6548D89E304AC53FD7B717DC41FE26346ACB45897D4C3D5CB0DE668325A223BFCCFB380C41BD32687BEA992F52FAEDC10AF0"
    "0618C7B336532342F2F9A1DA9480D9073C9F64BDF8C38DBB4FC535C1";
constexpr char kExponent[] = "10001";

std::string OpenKey(const std::string& sealed, int padding)
try {
    return CRsaCipher(kModulus, kPrivate, kExponent, padding).Decrypt(sealed);
} catch (const std::exception&) {
    return {};
}

}  // namespace

Qorlix::Json::Value DescribeEncryption(const std::vector<std::string>& ciphers)
{
    Qorlix::Json::Value params;
    params["asymmetric"] = "RSA";
    params["pub"] = std::string("N:") + kModulus + ",E:" + kExponent;
    for (const std::string& cipher : ciphers) params["cipher"].append(cipher);
    return params;
}

int Envelope::Mode() const
{
    return m_cipher.starts_with("RPAC") ? AesKeyParam::Cbc : AesKeyParam::Ecb;
}

bool Envelope::Open(const Qorlix::Json::Value& params, std::string* plain)
{
    m_cipher = params["cipher"].asString();
    if (const std::string salt = params["salt"].asString(); salt != m_salt) {
        m_key = OpenKey(salt, m_cipher.starts_with("ROAE") ? CRsaCipher::Oaep : CRsaCipher::Pkcs1);
        m_salt = salt;
    }
    const size_t dash = m_cipher.find('-');
    if (dash == std::string::npos || m_cipher.substr(dash + 1) != std::to_string(8 * m_key.size())) return false;
    std::string sealed;
    return CCryptoCodec::DecodeBase64(params["content"].asString(), &sealed) &&
           AesDecrypt({m_key, Mode(), AesKeyParam::Zeros, {}}, sealed, plain);
}

std::string Envelope::Seal(const std::string& plain) const
{
    std::string sealed, text;
    AesEncrypt({m_key, Mode(), AesKeyParam::Zeros, {}}, plain, &sealed);
    CCryptoCodec::EncodeBase64(sealed, &text);
    return text;
}

}  // namespace StandIn
