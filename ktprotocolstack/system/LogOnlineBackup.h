// New entries of the device's log, as they are written.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/system/Log.h"

namespace kt::system {

struct LogOnlineBackupFilter
{
    uint32_t dwSize = sizeof(LogOnlineBackupFilter);
    LogType emType;
    int32_t nLevel;  // -1: any
};
void Fields(Io& io, LogOnlineBackupFilter& filter);

struct LogOnlineBackupEnd
{
    LogOnlineBackupFilter stuFilter;
    int32_t nSID;
};
void Fields(Io& io, LogOnlineBackupEnd& end);

inline constexpr const char* kLogOnlineBackupTypes[] = {"",     "System",  "Config",   "Storage", "Event",
                                                        "File", "Account", "ClearLog", "Data",    "RemoteDevice"};
using LogOnlineBackupType = Named<kLogOnlineBackupTypes>;

struct LogOnlineBackupItem
{
    char szUser[64];
    DateTime stuTime;  // UTC
    LogOnlineBackupType emType;
    uint32_t nLevel;
    char szDetail[4096];  // JSON
};
void Fields(Io& io, LogOnlineBackupItem& item);

using LogOnlineBackupItems = Member<"Info", std::vector<LogOnlineBackupItem>>;

struct LogOnlineBackupCaps
{
    uint32_t dwSize = sizeof(LogOnlineBackupCaps);
    BOOL bSupportLogOnlineBackup;
};
void Fields(Io& io, LogOnlineBackupCaps& r);

using CReqLogOnlineBackUpCaps = Request<"LogOnlineBackup.getCaps", None, LogOnlineBackupCaps>;
using CReqAttachLogOnlineBackUp = Request<"LogOnlineBackup.attach", LogOnlineBackupFilter, Member<"SID", uint32_t>>;
using CReqDetachOnlineBackUp = Request<"LogOnlineBackup.detach", LogOnlineBackupEnd>;

// Takes the notifications.
class CReqLogOnlineBackUpNotify : public Notification<"client.notifyLogOnlineBackup", LogOnlineBackupItems>
{
protected:
    bool ParseResult(const Value& packet) override;
    bool ReadNotice(const Value& params) override;
};

}  // namespace kt::system
