// RSA encryption of short texts, above all of session keys.
#pragma once

#include <memory>
#include <string>

namespace Qorlix::Utils {

// Numbers are hexadecimal texts, as devices send them. Invalid keys and ciphertexts throw a std::exception.
class CRsaCipher
{
public:
    enum Padding
    {
        Pkcs1 = 0,
        Oaep = 1
    };

    explicit CRsaCipher(int padding);      // without a key
    CRsaCipher(int keyBits, int padding);  // with a new key pair
    CRsaCipher(const std::string& n, const std::string& d, const std::string& e, int padding);
    ~CRsaCipher();

    void SetPrivateKey(const std::string& n, const std::string& e, const std::string& d);
    void SetPublicKey(const std::string& n, const std::string& e);
    std::string GetModulus() const;  // of the public key
    std::string GetExponent() const;

    // Cut into blocks as long as the key allows; each becomes upper-case hexadecimal digits.
    std::string Encrypt(const std::string& plain) const;
    std::string Decrypt(const std::string& hexCipher) const;

private:
    struct Keys;
    std::unique_ptr<Keys> m_keys;
    int m_nPadding;
};

}  // namespace Qorlix::Utils
