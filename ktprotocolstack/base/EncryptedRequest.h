// Sends the parameters of another request encrypted, and hands it the answer in the clear.
#pragma once

#include <memory>
#include <string>

#include "Utils/Crypto.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

class CJsonParamsEncryptREQ : public IREQ
{
public:
    using IREQ::IREQ;

    // The device's public key encrypts the session key; `encryptedKey` is GetEncryptedKey of an earlier request, or
    // empty. `inner` must outlive the exchange.
    void SetEncryptInfo(const RequestInfo* info, IREQ* inner, const std::string& publicKeyN,
                        const std::string& publicKeyE, int flags, int cipherType, const std::string& sessionKey,
                        const std::string& encryptedKey);
    std::string GetEncryptedKey() const { return m_encryptedKey; }  // for later requests of the session

    char* Serialize(int* outLen) override;

    // For requests that were built by hand. The text is followed by 33 zero bytes, which *outLen includes.
    char* SerializeEncrypted(int* outLen, Value& root);
    // The decrypted parameters of a whole answer; the answer itself when it is not encrypted.
    int DecryptContent(const char* buf, int len, std::string* out);

protected:
    int OnPacket(const char* buf, int len) override;

private:
    bool EncryptParams(Value& root);
    void PrepareCipher();
    bool Decrypt(const Value& content, std::string* out);

    std::string m_publicKeyN, m_publicKeyE, m_sessionKey, m_encryptedKey;
    int m_flags = 0;
    IREQ* m_inner = nullptr;
    std::unique_ptr<CCryptoUtil> m_cipher;
};

}  // namespace kt
