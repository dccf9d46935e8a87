// Who is logged in to a device, temporary tokens and how long passwords last.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kChangeTypes[] = {"", "Login", "Logout", "KickOut", "Block"};
using ChangeType = Named<kChangeTypes>;

inline constexpr const char* kLinkTypes[] = {"", "TCP", "UDP", "HTTP", "HTTPS", "others"};
using LinkType = Named<kLinkTypes>;

struct ActiveUserStateChange
{
    uint32_t dwSize = sizeof(ActiveUserStateChange);
    ChangeType emChangeType;
    uint32_t nId;
    char szName[128];
    char szGroup[128];
    char szClientType[16];
    char szClientAddress[40];
    char szLoginTime[20];
    uint32_t nTimeSinceLogin;
    char szClientMac[20];
    LinkType emLinkType;
    char szMemo[256];
};
void Fields(Io& io, ActiveUserStateChange& change);

struct TemporaryTokenIn
{
    uint32_t dwSize = sizeof(TemporaryTokenIn);
    int32_t nKeepAliveTime;
};
void Fields(Io& io, TemporaryTokenIn& param);

struct RemoteTemporaryTokenIn
{
    uint32_t dwSize = sizeof(RemoteTemporaryTokenIn);
    int32_t nKeepAliveTime;
    int32_t nChannel;
};
void Fields(Io& io, RemoteTemporaryTokenIn& param);

struct TemporaryTokenOut
{
    uint32_t dwSize = sizeof(TemporaryTokenOut);
    char szUserName[128];
    char szToken[128];
};
void Fields(Io& io, TemporaryTokenOut& token);

struct RemoteTemporaryTokenOut
{
    uint32_t dwSize = sizeof(RemoteTemporaryTokenOut);
    char szUserName[128];
    char szToken[128];
};
void Fields(Io& io, RemoteTemporaryTokenOut& token);

struct UserManagerCaps
{
    uint32_t dwSize = sizeof(UserManagerCaps);
    BOOL bSupportTokenLoginType;
};
void Fields(Io& io, UserManagerCaps& caps);

struct PwdValidPeriodOut
{
    uint32_t dwSize = sizeof(PwdValidPeriodOut);
    int32_t nRemainDays;
    uint32_t nTotalDays;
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
    Request<"userManager.getPwdValidPeriod", Member<"name", char[128]>, PwdValidPeriodOut, Answer::Always>;

}  // namespace kt::system
