// Opening, holding and closing a session. These requests are whole packets, written straight onto the connection.
#pragma once

#include <string>

#include "QXProtocolStack/Packet.h"
#include "api/QorlixSession.h"

namespace QX_QORLIX {

// What the device announces in the first stage. Requests that send passwords need it again.
struct LoginChallenge
{
    char szRealm[128];
    char szRandom[128];
    char szEncryption[32];  // the authority type: "Default" or empty, "OldDigest", "Basic"
};
static_assert(sizeof(LoginChallenge) == 288);

// The forms in which devices take passwords.
enum class PasswordForm
{
    Unknown,
    Md5,  // of the name, the realm and the password
    OldDigest,
    Basic  // Base64
};
PasswordForm MakePasswordForm(const LoginChallenge& challenge, const std::string& userName, const std::string& password,
                              std::string& form);

enum LoginStage
{
    LoginRedirect = 0,  // asks an old device for the port to log in at
    LoginFirst = 1,
    LoginSecond = 2
};

// The request keeps pointers to the texts: they must outlive it.
struct LoginRequestInfo
{
    const char* pszLocalAddress;
    const char* pszUserName;
    const char* pszPassword;
    int32_t emStage;
    LoginChallenge stuChallenge;  // second stage
    int32_t nSession;             // second stage
    int32_t nRequestId;           // not sent: each stage has its own number
    int32_t nLoginTime;           // seconds since 1970
};

constexpr int kLoginUnknownUser = 2;
constexpr int kLoginChallenged = 12;  // the first stage's reason: go on with the second one

struct LoginAnswer
{
    int32_t bResult;
    int32_t emReason;  // QX_LOGIN_... or a reason of the device's; -1: unknown
    LoginChallenge stuChallenge;
    int32_t nSession;
    char szAuthorization[64];
    char szMac[13];
    int32_t nRedirectPort;
};

// Serves every stage of one login.
class CReqLogin : public IPDU
{
public:
    CReqLogin() : IPDU("") {}
    void SetLoginInfo(const LoginRequestInfo* info) { m_login = *info; }
    const LoginAnswer* GetAnswer() const { return &m_answer; }

    char* Serialize(int* outLen) override;
    int Deserialize(const char* data, int len) override;

private:
    bool MakePasswordAnswer(std::string& answer) const;

    LoginRequestInfo m_login{};
    LoginAnswer m_answer{};
};

class PacketRequest : public IPDU
{
public:
    using IPDU::IPDU;
    char* Serialize(int* outLen) override;
};

class CReqKeepLive : public PacketRequest
{
public:
    CReqKeepLive() : PacketRequest("global.keepAlive") {}
    void SetKeepAliveInfo(int session, int id, int timeoutSec);
    int GetTimeout() const { return m_timeoutSec; }
    bool IsRefused() const { return m_refused; }

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

private:
    int m_timeoutSec = 60;
    bool m_refused = false;
};

class CReqLogout : public PacketRequest
{
public:
    CReqLogout() : PacketRequest("global.logout") {}
    int Deserialize(const char*, int) override { return 0; }
};

void CopyLoginParam(const QX_LoginParam* from, QX_LoginParam* to);
void CopyStartLoginParam(const QX_StartLoginParam* from, QX_StartLoginParam* to);
void CopyLoginResult(const QX_LoginResult* from, QX_LoginResult* to);

}  // namespace QX_QORLIX
