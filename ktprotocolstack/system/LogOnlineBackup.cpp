#include "ktprotocolstack/system/LogOnlineBackup.h"

#include "Utils/Log.h"
#include "ktprotocolstack/system/Log.h"

namespace kt::system {

void Fields(Io& io, LogOnlineBackupFilter& r)
{
    if (io.reads) return;
    Io filter = io.At("Filter");
    filter.Out()["Type"] = ConvertLogTypeToString(r.emType);
    if (r.nLevel != -1) filter("Level", r.nLevel);
}

void Fields(Io& io, LogOnlineBackupEnd& r)
{
    Fields(io, r.stuFilter);
    io("SID", r.nSID);
}

void Fields(Io& io, LogOnlineBackupItem& r)
{
    io("User", r.szUser)("Type", r.emType)("Level", r.nLevel)("Time", Utc{r.stuTime});
    if (io.reads) r.detail = io.In()["Detail"].toStyledString();
}

bool CReqLogOnlineBackUpNotify::ParseResult(const Value& packet)
{
    const std::string method = packet["method"].asString();
    if (method != GetMethod())
        return LOG_FAIL(false, "Method not compare, received:%s, expected:%s", method.c_str(), GetMethod());
    const Value& info = packet["params"]["Info"];
    if (info.type() != arrayValue) return false;
    Read(info, items);
    return true;
}

}  // namespace kt::system
