#include "ktprotocolstack/system/LogOnlineBackup.h"

#include "Utils/Log.h"

namespace kt::system {

void Fields(Io& io, LogOnlineBackupFilter& r)
{
    Io filter = io.At("Filter");
    filter("Type", r.emType);
    filter("Level", Default{r.nLevel, -1});
}

void Fields(Io& io, LogOnlineBackupEnd& r)
{
    Fields(io, r.stuFilter);
    io("SID", r.nSID);
}

void Fields(Io& io, LogOnlineBackupItem& r)
{
    io("User", r.szUser)("Type", r.emType)("Level", r.nLevel)("Time", Utc{r.stuTime, AnyYear});
    io("Detail", StyledText{r.szDetail, sizeof r.szDetail});
}

bool CReqLogOnlineBackUpNotify::ParseResult(const Value& packet)
{
    const std::string method = packet["method"].asString();
    if (method != GetMethod())
        return LOG_FAIL(false, "Method not compare, received:%s, expected:%s", method.c_str(), GetMethod());
    return Attach::ParseResult(packet);
}

bool CReqLogOnlineBackUpNotify::ReadNotice(const Value& params)
{
    if (params["Info"].type() != arrayValue) return false;
    out.value.clear();  // if memory runs out, earlier entries must not be taken for these
    return Attach::ReadNotice(params);
}

void Fields(Io& io, LogOnlineBackupCaps& r)
{
    io("SupportLogOnlineBackup", r.bSupportLogOnlineBackup);
}

}  // namespace kt::system
