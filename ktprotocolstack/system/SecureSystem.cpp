#include "ktprotocolstack/system/SecureSystem.h"

#include <utility>

#include "Utils/Log.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::system {

SecureEnvelope::SecureEnvelope(const SecureEnvelope& other, Type type)
    : IREQ(""),
      m_inner(other.m_inner),
      m_type(type),
      m_n(other.m_n),
      m_e(other.m_e),
      m_key(other.m_key),
      m_salt(other.m_salt),
      m_flags(other.m_flags),
      m_cipherType(other.m_cipherType),
      m_cipher(CreateCryptoUtil(other.m_cipherType))
{
}

void SecureEnvelope::SetSecureInfo(const RequestInfo& info, IREQ* inner, const std::string& n, const std::string& e,
                                   int flags, int cipherType, const std::string& key, const std::string& salt)
{
    SetRequestInfo(info);
    m_inner = inner;
    m_n = n;
    m_e = e;
    m_flags = flags;
    m_key = key;
    m_salt = salt;
    if (m_cipher) return;
    m_cipherType = cipherType;
    m_cipher = CreateCryptoUtil(cipherType, flags);
}

void SecureEnvelope::PrepareCipher()
{
    m_cipher->SetKey(m_key);
    m_cipher->SetEncryptedKey(m_salt);
    m_cipher->SetFlags(m_flags);
    m_cipher->SetMode(GetAesModeForFlags(m_flags));
}

char* SecureEnvelope::Serialize(int* outLen)
{
    *outLen = 0;
    char* text = nullptr;
    WithinAllowance([&] { text = Seal(outLen); });
    return text;
}

char* SecureEnvelope::Seal(int* outLen)
{
    static constexpr const char* kMethods[] = {"", "system.multiSec", "system.binarySec", "system.attachSec",
                                               "system.detachSec"};
    constexpr size_t kShortestKey = 16;
    if (m_type < MultiSec || m_type > DetachSec) return nullptr;
    if (m_n.empty() || m_e.empty()) return LOG_FAIL(nullptr, "m_strN is empty or m_strE is empty");
    if (!m_cipher) return LOG_FAIL(nullptr, "m_pCryptoUtil is null");
    if (!m_inner) return LOG_FAIL(nullptr, "m_pJsonReq is null");
    if (m_key.size() < kShortestKey) return LOG_FAIL(nullptr, "The session key has only %zu bytes", m_key.size());
    int length = 0;
    const std::unique_ptr<char[]> text(m_inner->Serialize(&length));
    if (!text) return LOG_FAIL(nullptr, "m_pJsonReq Serialize fail");
    std::string plain(text.get(), size_t(length));
    if (m_type == MultiSec) plain = "[" + plain + "]";

    PrepareCipher();
    EncryptResult sealed;
    if (!m_cipher->Encrypt(plain, m_n, m_e, &sealed)) return LOG_FAIL(nullptr, "m_pCryptoUtil EncryptData fail");
    if (m_salt.empty()) m_salt = sealed.strSalt;
    if (m_salt.empty()) return LOG_FAIL(nullptr, "The device's public key cannot seal the session key");

    Value root;
    Value& params = root["params"];
    params["salt"] = m_salt;
    params["cipher"] = sealed.strCipher;
    params["content"] = sealed.strContent;
    PackMore(params);
    return NewText(root, kMethods[m_type], {GetSession(), GetId(), 0}, 0, outLen);
}

bool SecureEnvelope::IsReady() const
{
    if (m_inner && m_cipher) return true;
    return LOG_FAIL(false, "m_pJsonReq:%p, m_pCryptoUtil:%p", static_cast<void*>(m_inner),
                    static_cast<void*>(m_cipher.get()));
}

int SecureEnvelope::Parse(const char* buf, int len, Value* packet) const
{
    if (!buf) return QX_ERROR_ANSWER;
    return ReadPacket(buf, len, *packet) ? 0 : LOG_FAIL(QX_ERROR_PARSE, "reader.parse fail");
}

int SecureEnvelope::Decrypt(const Value& packet, std::string* plain)
{
    PrepareCipher();
    if (!m_cipher->Decrypt(packet["params"]["content"].asString(), plain))
        return LOG_FAIL(QX_ERROR_DECRYPT, "m_pCryptoUtil->DecryptData fail");
    return 0;  // whole: binary data may follow the text
}

int CMultiAndBinarySecREQ::OnPacket(const char* buf, int len)
{
    if (!IsReady()) return -1;
    Value packet;
    if (const int status = Parse(buf, len, &packet)) return status;
    const Value& answer = packet;
    if (!answer["result"].isBool()) return LOG_FAIL(QX_ERROR_PARSE, "result is not bool");
    if (answer["params"]["content"].isNull()) return m_inner->Deserialize(buf, len);
    std::string plain;
    if (const int status = Decrypt(answer, &plain)) return status;
    if (m_type == MultiSec) {
        Value answers;
        if (const int status = Parse(plain.c_str(), 0, &answers)) return status;
        plain = std::as_const(answers)[0u].toCompactString();
    } else if (m_type != BinarySec) {
        return -1;
    }
    return m_inner->Deserialize(plain.c_str(), int(plain.size()));
}

void CMultiAndBinarySecREQ::PackMore(Value& params) const
{
    if (m_type == BinarySec) params["binFlag"] = m_binFlag;
}

int CAttachAndDetachSecureREQ::OnPacket(const char* buf, int len)
{
    if (!IsReady()) return -1;
    Value packet;
    if (const int status = Parse(buf, len, &packet)) return status;
    const Value& answer = packet;
    if (!answer["result"].isBool()) return LOG_FAIL(QX_ERROR_PARSE, "result is not bool");
    m_sid = answer["params"]["SID"].asUInt();
    if (answer["params"]["content"].isNull()) return m_inner->Deserialize(buf, len);
    std::string plain;
    if (const int status = Decrypt(answer, &plain)) return status;
    return m_inner->Deserialize(plain.c_str(), int(plain.size()));
}

int CAttachAndDetachSecureREQ::DecryptContent(const char* buf, int len, std::string* out)
{
    if (!IsReady()) return -1;
    if (!out) return QX_ERROR_PARAMETER;
    int status = 0;
    const bool sufficed = WithinAllowance([&] {
        Value packet;
        status = Parse(buf, len, &packet);
        if (status != 0) return;
        m_sid = std::as_const(packet)["params"]["SID"].asUInt();
        status = Decrypt(packet, out);
    });
    return sufficed ? status : noMemoryStatus;
}

void CAttachAndDetachSecureREQ::PackMore(Value& params) const
{
    if (m_type == DetachSec) params["SID"] = m_sid;
}

}  // namespace kt::system
