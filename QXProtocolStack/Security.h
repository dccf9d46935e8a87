// The device's public key and ciphers, for requests that have to be encrypted.
#pragma once

#include <string>

#include "QXProtocolStack/Request.h"

namespace QX_QORLIX {

class CReqPublicKey : public IPDU
{
public:
    CReqPublicKey() : IPDU("Security.getEncryptInfo") {}
    void GetKeyInfo(std::string* modulus, std::string* exponent, int* flags, int* type) const;

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

private:
    std::string m_modulus;
    std::string m_exponent;
    int m_flags = 0;  // the ciphers that the device lists
    int m_type = 0;   // CipherType
};

}  // namespace QX_QORLIX
