// Who is logged in to a device, temporary tokens and how long passwords last.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kUserChangeTypes[] = {"", "Login", "Logout", "KickOut", "Block"};
using UserChangeType = Named<kUserChangeTypes>;

inline constexpr const char* kUserLinkTypes[] = {"", "TCP", "UDP", "HTTP", "HTTPS", "others"};
using UserLinkType = Named<kUserLinkTypes>;

struct ActiveUserStateChange
{
    uint32_t dwSize = sizeof(ActiveUserStateChange);
    UserChangeType emChangeType;
    uint32_t nId;
    char szName[128];
    char szGroup[128];
    char szClientType[16];
    char szClientAddress[40];
    char szLoginTime[20];
    uint32_t nTimeSinceLogin;
    char szClientMac[20];
    UserLinkType emLinkType;
    char szMemo[256];
};
void Fields(Io& io, ActiveUserStateChange& change);

struct TemporaryTokenIn
{
    uint32_t dwSize = sizeof(TemporaryTokenIn);
    int32_t nKeepAliveTime;
    int32_t nReserved;
    int32_t nChannel;  // only for the device behind one
};
void Fields(Io& io, TemporaryTokenIn& param);

struct RemoteTemporaryTokenIn : TemporaryTokenIn
{
};
void Fields(Io& io, RemoteTemporaryTokenIn& param);

struct TemporaryTokenOut
{
    uint32_t dwSize = sizeof(TemporaryTokenOut);
    char szUserName[128];
    char szToken[128];
};
void Fields(Io& io, TemporaryTokenOut& token);

struct RemoteTemporaryTokenOut : TemporaryTokenOut
{
};
void Fields(Io& io, RemoteTemporaryTokenOut& token);

struct UserManagerCaps
{
    uint32_t dwSize = sizeof(UserManagerCaps);
    BOOL bSupportTokenLoginType;
};
void Fields(Io& io, UserManagerCaps& caps);

struct PwdValidPeriodIn
{
    uint32_t dwSize = sizeof(PwdValidPeriodIn);
    int32_t nReserved;
    char szName[128];
};
void Fields(Io& io, PwdValidPeriodIn& r);

struct PwdValidPeriodOut
{
    uint32_t dwSize = sizeof(PwdValidPeriodOut);
    int32_t nRemainDays;
    uint32_t nTotalDays;
    int32_t nReserved;
};
void Fields(Io& io, PwdValidPeriodOut& period);

struct UserPwdValidPeriodInfo
{
    uint32_t dwSize = sizeof(UserPwdValidPeriodInfo);
    char szName[128];
    char szUserName[128];
    char szGroup[8];
    int32_t nPwdValidPeriod;
};
void Fields(Io& io, UserPwdValidPeriodInfo& info);

using CUserManagerAttachActiveUserState =
    Attach<"userManager.attachActiveUserState", "client.notifyActiveUserStateChange", ActiveUserStateChange, None,
           Proc::IdXorSession>;
using CUserManagerDetachActiveUserState = Request<"userManager.detachActiveUserState", Member<"proc", uint32_t>>;
using CReqGetTemporaryToken = Request<"userManager.getTemporaryToken", TemporaryTokenIn, TemporaryTokenOut>;
using CReqGetRemoteTemporaryToken =
    Request<"RemoteUserManager.getTemporaryToken", RemoteTemporaryTokenIn, RemoteTemporaryTokenOut>;
using CUserManagerGetCaps = Request<"userManager.getCaps", None, UserManagerCaps, Answer::Always>;
using CUserManagerGetPwdValidPeriod =
    Request<"userManager.getPwdValidPeriod", PwdValidPeriodIn, PwdValidPeriodOut, Answer::Always>;

inline constexpr auto PackUserPwdValidPeriodInfo = &PackRecord<UserPwdValidPeriodInfo>;

}  // namespace kt::system
