#include "ktprotocolstack/base/EncryptedRequest.h"

#include <cstring>
#include <new>

#include "Json/Reader.h"
#include "Utils/Log.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt {
namespace {

char* Copy(const std::string& text, size_t zeros, int* outLen)
{
    char* copy = new (std::nothrow) char[text.size() + zeros]();
    if (copy) std::memcpy(copy, text.data(), text.size());
    *outLen = int(text.size());
    return copy;
}

const Value& ContentOf(const Value& answer)
{
    const Value& params = answer["params"];
    return params.type() == objectValue ? params["content"] : Value::null;
}

}  // namespace

void CJsonParamsEncryptREQ::SetEncryptInfo(const RequestInfo* info, IREQ* inner, const std::string& publicKeyN,
                                           const std::string& publicKeyE, int flags, int cipherType,
                                           const std::string& sessionKey, const std::string& encryptedKey)
{
    SetRequestInfo(info);
    m_inner = inner;
    m_publicKeyN = publicKeyN;
    m_publicKeyE = publicKeyE;
    m_flags = flags;
    m_sessionKey = sessionKey;
    m_encryptedKey = encryptedKey;
    m_cipher = CreateCryptoUtil(cipherType);
}

void CJsonParamsEncryptREQ::PrepareCipher()
{
    m_cipher->SetKey(m_sessionKey);
    m_cipher->SetEncryptedKey(m_encryptedKey);
    m_cipher->SetFlags(m_flags);
    m_cipher->SetMode(GetAesModeForFlags(m_flags));
}

bool CJsonParamsEncryptREQ::EncryptParams(Value& root)
{
    PrepareCipher();
    EncryptResult sealed;
    if (!m_cipher->Encrypt(root["params"].toCompactString(), m_publicKeyN, m_publicKeyE, &sealed))
        return LOG_FAIL(false, "Encrypt data fail");
    if (m_encryptedKey.empty()) m_encryptedKey = sealed.strSalt;
    Value params(objectValue);
    params["salt"] = m_encryptedKey;
    params["cipher"] = sealed.strCipher;
    params["content"] = sealed.strContent;
    root["params"] = std::move(params);
    return true;
}

char* CJsonParamsEncryptREQ::Serialize(int* outLen)
{
    *outLen = 0;
    if (m_publicKeyN.empty() || m_publicKeyE.empty()) return LOG_FAIL(nullptr, "Public key is null");
    if (!m_cipher || !m_inner) return LOG_FAIL(nullptr, "Operator or JsonReq NULL");
    std::unique_ptr<char[]> plain(m_inner->Serialize(outLen));
    if (!plain) return LOG_FAIL(nullptr, "Json serialize fail");
    Value root;
    if (!Reader().parse(plain.get(), plain.get() + *outLen, root)) {
        LOG_ERROR("Json parse fail");
        return plain.release();
    }
    if (root["params"].isNull()) return plain.release();
    *outLen = 0;
    return EncryptParams(root) ? Copy(root.toCompactString(), 1, outLen) : nullptr;
}

char* CJsonParamsEncryptREQ::SerializeEncrypted(int* outLen, Value& root)
{
    constexpr int kZeros = 33;
    *outLen = 0;
    if (m_publicKeyN.empty() || m_publicKeyE.empty()) return LOG_FAIL(nullptr, "Public key is null");
    if (!m_cipher) return LOG_FAIL(nullptr, "CryptoUtil is NULL");
    if (!EncryptParams(root)) return nullptr;
    char* const text = Copy(root.toCompactString(), kZeros, outLen);
    *outLen += kZeros;
    return text;
}

bool CJsonParamsEncryptREQ::Decrypt(const Value& content, std::string* out)
{
    PrepareCipher();
    return m_cipher->Decrypt(content.asString(), out) || LOG_FAIL(false, "Decrypt data fail");
}

int CJsonParamsEncryptREQ::OnPacket(const char* buf, int len)
{
    if (!m_inner || !m_cipher) return LOG_FAIL(-1, "Operator or JsonReq NULL");
    Value answer;
    if (!ReadPacket(buf, len, answer)) return LOG_FAIL(QX_ERROR_PARSE, "Json deserialize fail");
    if (!answer["result"].isBool()) return LOG_FAIL(QX_ERROR_PARSE, "Json result not bool");
    const Value& content = ContentOf(answer);
    if (content.isNull()) return m_inner->Deserialize(buf, len);
    std::string plain;
    Value params;
    if (!Decrypt(content, &plain)) return QX_ERROR_DECRYPT;
    // Another key gives no JSON.
    if (!ReadPacket(plain.c_str(), 0, params)) return LOG_FAIL(QX_ERROR_DECRYPT, "Decrypt data fail");
    answer["params"] = std::move(params);
    const std::string text = answer.toCompactString();
    return m_inner->Deserialize(text.c_str(), int(text.size()));
}

int CJsonParamsEncryptREQ::DecryptContent(const char* buf, int len, std::string* out)
{
    if (!m_cipher) return LOG_FAIL(-1, "Operator is NULL");
    const std::string whole(buf, buf ? size_t(std::max(len, 0)) : 0);
    Value answer;
    if (!Reader().parse(whole.c_str(), whole.c_str() + strlen(whole.c_str()), answer))
        return LOG_FAIL(QX_ERROR_PARSE, "Json deserialize fail");
    const Value& content = ContentOf(answer);
    if (!content.isNull()) return Decrypt(content, out) ? 0 : QX_ERROR_DECRYPT;
    *out = whole;
    return 0;
}

}  // namespace kt
