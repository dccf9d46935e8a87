#include "QXProtocolStack/Security.h"

#include "Utils/EncryptInfo.h"

namespace QX_QORLIX {

void CReqPublicKey::GetKeyInfo(std::string* modulus, std::string* exponent, int* flags, int* type) const
{
    *modulus = m_modulus;
    *exponent = m_exponent;
    *flags = m_flags;
    *type = m_type;
}

bool CReqPublicKey::PackParams(Value& root)
{
    root["params"] = Value();
    return true;
}

int CReqPublicKey::ParseResult(Value& root)
{
    const auto caps = MakeRecord<PublicKeyInfo>();
    Io params = Io::Reader(std::as_const(root)["params"]);
    params("asymmetric", caps->szAsymmetric)("pub", caps->szPub)("cipher", caps->szCipher);
    return CEncryptCaps::ParsePublicKeyInfo(*caps, &m_modulus, &m_exponent, &m_flags, &m_type);
}

}  // namespace QX_QORLIX
