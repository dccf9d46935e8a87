#include "ktprotocolstack/system/UserManager.h"

namespace kt::system {

void Fields(Io& io, ActiveUserStateChange& r)
{
    io("ChangeType", r.emChangeType)("Id", r.nId)("Name", r.szName)("Group", r.szGroup);
    io("ClientType", r.szClientType)("ClientAddress", r.szClientAddress)("LoginTime", r.szLoginTime);
    io("TimeSinceLogin", r.nTimeSinceLogin)("ClientMac", r.szClientMac)("LinkType", r.emLinkType);
    io("Memo", r.szMemo);
}

void Fields(Io& io, TemporaryTokenIn& r)
{
    io("keepAliveTime", r.nKeepAliveTime);
    if (!io.reads) io.Out()["clientIP"] = "";
}

void Fields(Io& io, RemoteTemporaryTokenIn& r)
{
    io("KeepAliveTime", r.nKeepAliveTime)("Channel", r.nChannel);
}

void Fields(Io& io, TemporaryTokenOut& r)
{
    io.At("TempUserInfo")("Username", r.szUserName)("Token", r.szToken);
}

void Fields(Io& io, RemoteTemporaryTokenOut& r)
{
    io.At("TempUserInfo")("UserName", r.szUserName)("Token", r.szToken);
}

void Fields(Io& io, UserManagerCaps& r)
{
    io.At("caps").IfBool("SupportTokenLoginType", r.bSupportTokenLoginType);
}

void Fields(Io& io, PwdValidPeriodOut& r)
{
    io("RemainDays", r.nRemainDays)("TotalDays", r.nTotalDays);
}

void Fields(Io& io, UserPwdValidPeriodInfo& r)
{
    io("name", r.szName);
    io.At("user")("Name", r.szUserName)("Group", r.szGroup)("PwdValidPeriod", r.nPwdValidPeriod);
}

void Fields(Io& io, PwdValidPeriodIn& r)
{
    io("name", r.szName);
}

}  // namespace kt::system
