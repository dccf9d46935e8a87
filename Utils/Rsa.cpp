#ifdef __SANITIZE_THREAD__
#pragma GCC diagnostic ignored "-Wtsan"  // the fences of Crypto++'s singletons
#endif

#include "Utils/Rsa.h"

#include <cryptopp/hex.h>
#include <cryptopp/randpool.h>
#include <cryptopp/rsa.h>

#include <algorithm>
#include <stdexcept>

#include "Utils/CryptoFilter.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {
namespace {

// As AutoSeededRandomPool, which opens the random device and so fails while the process has no descriptor left.
struct SeededPool : CryptoPP::RandomPool
{
    SeededPool()
    {
        const std::string seed = MakeRandomBytes(32);
        if (seed.empty()) throw std::runtime_error("There is no randomness");
        IncorporateEntropy(Bytes(seed), seed.size());
    }
};

CryptoPP::Integer ReadHex(const std::string& digits)
{
    return CryptoPP::Integer((digits + "h").c_str());
}

std::string WriteHex(const CryptoPP::Integer& number)
{
    return CryptoPP::IntToString(number, 16 | (1u << 31));  // upper case
}

}  // namespace

struct CRsaCipher::Keys
{
    CryptoPP::RSA::PrivateKey priv;
    CryptoPP::RSA::PublicKey pub;
};

CRsaCipher::CRsaCipher(int padding) : m_keys(std::make_unique<Keys>()), m_nPadding(padding) {}

CRsaCipher::CRsaCipher(int keyBits, int padding) : CRsaCipher(padding)
{
    SeededPool random;
    m_keys->priv.GenerateRandomWithKeySize(random, keyBits);
    m_keys->pub.Initialize(m_keys->priv.GetModulus(), m_keys->priv.GetPublicExponent());
}

CRsaCipher::CRsaCipher(const std::string& n, const std::string& d, const std::string& e, int padding)
    : CRsaCipher(padding)
{
    SetPrivateKey(n, e, d);
    SetPublicKey(n, e);
}

CRsaCipher::~CRsaCipher() = default;

void CRsaCipher::SetPrivateKey(const std::string& n, const std::string& e, const std::string& d)
{
    m_keys->priv.Initialize(ReadHex(n), ReadHex(e), ReadHex(d));
}

void CRsaCipher::SetPublicKey(const std::string& n, const std::string& e)
{
    m_keys->pub.Initialize(ReadHex(n), ReadHex(e));
}

std::string CRsaCipher::GetModulus() const
{
    return WriteHex(m_keys->pub.GetModulus());
}
std::string CRsaCipher::GetExponent() const
{
    return WriteHex(m_keys->pub.GetPublicExponent());
}

std::string CRsaCipher::Encrypt(const std::string& plain) const
{
    SeededPool random;
    const CryptoPP::RSAES_PKCS1v15_Encryptor pkcs1(m_keys->pub);
    const CryptoPP::RSAES_OAEP_SHA_Encryptor oaep(m_keys->pub);
    const CryptoPP::PK_Encryptor& encryptor =
        m_nPadding == Pkcs1 ? static_cast<const CryptoPP::PK_Encryptor&>(pkcs1) : oaep;

    const size_t chunk = encryptor.FixedMaxPlaintextLength();
    if (chunk < 1) return {};  // a device's key that is too short to carry anything
    std::string result;
    for (size_t at = 0; at < plain.size(); at += chunk) {
        const size_t length = std::min(chunk, plain.size() - at);
        std::string block(encryptor.CiphertextLength(length), '\0');
        encryptor.Encrypt(random, Bytes(plain) + at, length, Bytes(block));
        result += block;
    }
    std::string digits;
    if (!result.empty()) BytesToHexString(Bytes(result), result.size(), true, digits);
    return digits;
}

std::string CRsaCipher::Decrypt(const std::string& hexCipher) const
{
    SeededPool random;
    const CryptoPP::RSAES_PKCS1v15_Decryptor pkcs1(m_keys->priv);
    const CryptoPP::RSAES_OAEP_SHA_Decryptor oaep(m_keys->priv);
    const CryptoPP::PK_Decryptor& decryptor =
        m_nPadding == Pkcs1 ? static_cast<const CryptoPP::PK_Decryptor&>(pkcs1) : oaep;

    const size_t chunk = 2 * m_keys->priv.GetModulus().ByteCount();
    std::string result;
    for (size_t at = 0; at < hexCipher.size(); at += chunk) {
        const std::string block = RunFilter(CryptoPP::HexDecoder(), hexCipher.substr(at, chunk));
        std::string plain(decryptor.MaxPlaintextLength(block.size()), '\0');
        const CryptoPP::DecodingResult opened = decryptor.Decrypt(random, Bytes(block), block.size(), Bytes(plain));
        if (!opened.isValidCoding) throw CryptoPP::InvalidCiphertext("The text was not sealed for this key");
        result.append(plain, 0, opened.messageLength);
    }
    return result;
}

}  // namespace Qorlix::Utils
