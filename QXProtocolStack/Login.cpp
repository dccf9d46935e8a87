#include "QXProtocolStack/Login.h"

#include <cstring>

#include "Json/Reader.h"
#include "Utils/Base64.h"
#include "Utils/Digest.h"
#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"

namespace QX_QORLIX {
namespace {

constexpr int kLegacyLength = 32;

constexpr struct
{
    uint32_t nCode;
    int32_t emReason;
} kLoginReasons[] = {{0x10030000, 13}, {0x10030001, 14}, {0x10030002, 15}, {0x10030003, 16}, {0x10030004, 17},
                     {0x10030005, 18}, {0x10030006, 2},  {0x10030007, 1},  {0x10030008, 37}, {0x10030009, 6},
                     {0x1003000a, 4},  {0x1003000b, 10}, {0x1003000c, 19}, {0x1003000d, 20}, {0x1003000e, 21},
                     {0x1003000f, 12}, {0x10030011, 5},  {0x10030015, 33}, {0x10030016, 32}, {0x10030017, 34},
                     {0x10030018, 35}, {0x10030019, 36}};

int LoginReason(uint32_t code)
{
    for (const auto& row : kLoginReasons) {
        if (row.nCode == code) return row.emReason;
    }
    return QX_LOGIN_UNKNOWN_REASON;
}

}  // namespace

PasswordForm MakePasswordForm(const LoginChallenge& challenge, const std::string& userName, const std::string& password,
                              std::string& form)
{
    const std::string type(FieldText(challenge.szEncryption));
    if (type.empty() || CompareStringNoCase(type.c_str(), "Default") == 0) {
        form = Md5HexUpper(userName + ":" + std::string(FieldText(challenge.szRealm)) + ":" + password);
        return PasswordForm::Md5;
    }
    if (CompareStringNoCase(type.c_str(), "OldDigest") == 0) {
        char digest[9];
        MakeOldDigest(digest, password.c_str());
        form = digest;
        return PasswordForm::OldDigest;
    }
    if (CompareStringNoCase(type.c_str(), "Basic") == 0) {
        const std::string text = userName + ":" + password;
        std::string encoded(size_t(Base64EncodedSize(int(text.size()))), 0);
        Base64Encode(encoded.data(), text.data(), int(text.size()));
        form = encoded.c_str();
        return PasswordForm::Basic;
    }
    return LOG_FAIL(PasswordForm::Unknown, "The device takes passwords in an unknown form: %s", type.c_str());
}

bool CReqLogin::MakePasswordAnswer(std::string& answer) const
{
    const std::string user = m_login.pszUserName;
    const PasswordForm form = MakePasswordForm(m_login.stuChallenge, user, m_login.pszPassword, answer);
    if (form == PasswordForm::Md5) {
        answer = Md5HexUpper(user + ":" + std::string(FieldText(m_login.stuChallenge.szRandom)) + ":" + answer);
    }
    return form != PasswordForm::Unknown;
}

char* CReqLogin::Serialize(int* outLen)
{
    *outLen = 0;
    if (m_login.emStage == LoginRedirect) {
        std::string query(kLegacyLength, 0);
        query[0] = char(0xA0);
        query[24] = 0x05;
        return NewText(query, outLen);
    }
    if (!m_login.pszUserName || !m_login.pszPassword) return nullptr;

    const bool second = m_login.emStage == LoginSecond;
    Value root;
    Value& params = root["params"];
    std::string answer;
    if (second) {
        if (!MakePasswordAnswer(answer)) return nullptr;
        params["authorityType"] = std::string(FieldText(m_login.stuChallenge.szEncryption));
        root["session"] = uint32_t(m_login.nSession);
    } else {
        params["stochasticId"] = m_login.nLoginTime;
    }
    params["userName"] = m_login.pszUserName;
    params["password"] = answer;
    params["clientType"] = "Kelto3.0-RPC";
    params["ipAddr"] = m_login.pszLocalAddress ? m_login.pszLocalAddress : "";
    root["method"] = "global.login";
    root["id"] = m_login.emStage;
    return BuildPacket(second ? uint32_t(m_login.nSession) : 0, uint32_t(m_login.emStage), root.toCompactString(),
                       outLen);
}

int CReqLogin::Deserialize(const char* data, int len)
{
    if (m_login.emStage == LoginRedirect) {
        const auto* bytes = reinterpret_cast<const unsigned char*>(data);
        if (len < kLegacyLength || bytes[0] != 0xB0) return -1;
        m_answer.bResult = bytes[8] != 0 && bytes[9] == 0x0A;
        if (m_answer.bResult) m_answer.nRedirectPort = bytes[21] | bytes[22] << 8;
        return 0;
    }
    Value root;
    if (len <= 0 || !Reader().parse(data, data + strnlen(data, size_t(len)), root, false)) return -1;
    const Value& answer = root;
    m_answer.bResult = answer["result"].asBool();
    m_answer.nSession = int32_t(answer["session"].asUInt());
    if (m_login.emStage == LoginFirst && !m_answer.bResult) {
        Io params = Io::Reader(answer["params"]);
        params.IfPresent("random", m_answer.stuChallenge.szRandom);
        params.IfPresent("encryption", m_answer.stuChallenge.szEncryption);
        params.IfPresent("realm", m_answer.stuChallenge.szRealm);
        params.IfPresent("authorization", m_answer.szAuthorization);
        params("mac", m_answer.szMac);
    }
    m_answer.emReason = LoginReason(answer["error"]["code"].asUInt());
    return 0;
}

void CReqKeepLive::SetKeepAliveInfo(int session, int id, int timeoutSec)
{
    m_info = {uint32_t(session), uint32_t(id), 0};
    m_timeoutSec = timeoutSec;
}

char* PacketRequest::Serialize(int* outLen)
{
    const std::unique_ptr<char[]> text(IPDU::Serialize(outLen));
    return text ? BuildPacket(GetSession(), GetId(), {text.get(), size_t(*outLen)}, outLen) : nullptr;
}

bool CReqKeepLive::PackParams(Value& root)
{
    root["params"]["timeout"] = m_timeoutSec;
    return true;
}

int CReqKeepLive::ParseResult(Value& root)
{
    const Value& answer = root;
    m_refused = !answer["result"].asBool();
    if (m_refused) return QX_ERROR_ANSWER;
    m_timeoutSec = int(answer["params"]["timeout"].asUInt());
    return 0;
}

void CopyLoginParam(const QX_LoginParam* from, QX_LoginParam* to)
{
    using T = QX_LoginParam;
    CopyFields(from, to, &T::pszAddress, &T::nPort, &T::pszUserName, &T::pszPassword, &T::bAutoReconnect,
               &T::cbDisconnect, &T::dwUser, &T::bSkipRedirect);
}

void CopyStartLoginParam(const QX_StartLoginParam* from, QX_StartLoginParam* to)
{
    using T = QX_StartLoginParam;
    CopyFields(from, to, &T::pszAddress, &T::nPort, &T::pszUserName, &T::pszPassword, &T::bAutoReconnect,
               &T::cbDisconnect, &T::dwUser, &T::cbLoginResult, &T::dwLoginResultUser, &T::nReserved, &T::nTaskID);
}

void CopyLoginResult(const QX_LoginResult* from, QX_LoginResult* to)
{
    using T = QX_LoginResult;
    CopyFields(from, to, &T::emReason, &T::emDeviceClass, &T::nClassWord, &T::szDeviceType, &T::bVideoInputNum,
               &T::nVideoInputNum, &T::nFurtherNums, &T::nAlarmInputNum, &T::nAlarmOutputNum, &T::szLocalAddress);
}

}  // namespace QX_QORLIX
