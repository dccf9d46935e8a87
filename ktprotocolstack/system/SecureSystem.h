// Envelopes that carry another request, and bring back its answer, encrypted whole.
#pragma once

#include <memory>
#include <string>

#include "Utils/Crypto.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::system {

class SecureEnvelope : public IREQ
{
public:
    enum Type
    {
        MultiSec = 1,
        BinarySec = 2,
        AttachSec = 3,
        DetachSec = 4
    };

    // n and e are the device's public key, which encrypts the session key; `salt` is an earlier GetSalt, or empty.
    // `inner` must outlive the exchange. The SM cipher needs OpenSSL to be loaded (Utils/OpensslLoader.h).
    void SetSecureInfo(const RequestInfo& info, IREQ* inner, const std::string& n, const std::string& e, int flags,
                       int cipherType, const std::string& key, const std::string& salt);
    void SetSecureType(int type) { m_type = type; }
    std::string GetSalt() const { return m_salt; }  // for later envelopes to the same device

    char* Serialize(int* outLen) override;

protected:
    explicit SecureEnvelope(Type type) : IREQ(""), m_type(type) {}
    SecureEnvelope(const SecureEnvelope& other, Type type);
    virtual void PackMore(Value& params) const = 0;
    bool IsReady() const;  // for an answer
    int Parse(const char* buf, int len, Value* packet) const;
    int Decrypt(const Value& packet, std::string* plain);

    IREQ* m_inner = nullptr;
    int m_type;

private:
    void PrepareCipher();
    char* Seal(int* outLen);

    std::string m_n, m_e, m_key, m_salt;
    int m_flags = 0;
    int m_cipherType = 0;
    std::unique_ptr<CCryptoUtil> m_cipher;
};

// Types 1 "system.multiSec" and 2 "system.binarySec": single calls.
class CMultiAndBinarySecREQ : public SecureEnvelope
{
public:
    CMultiAndBinarySecREQ() : SecureEnvelope(MultiSec) {}

    void SetBinFlag(int value) { m_binFlag = value; }

protected:
    int OnPacket(const char* buf, int len) override;

private:
    void PackMore(Value& params) const override;

    int m_binFlag = 0;
};

// Types 3 "system.attachSec" and 4 "system.detachSec": a subscription, from its request to its end.
class CAttachAndDetachSecureREQ : public SecureEnvelope
{
public:
    CAttachAndDetachSecureREQ() : SecureEnvelope(AttachSec) {}
    CAttachAndDetachSecureREQ(const CAttachAndDetachSecureREQ& other) : SecureEnvelope(other, AttachSec) {}

    // The plain text of a notification, for the inner request; the cipher may leave zeros behind it.
    int DecryptContent(const char* buf, int len, std::string* out);

protected:
    int OnPacket(const char* buf, int len) override;

private:
    void PackMore(Value& params) const override;

    uint32_t m_sid = 0;
};

}  // namespace kt::system
