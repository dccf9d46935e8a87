// New entries of the device's log, as they are written.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct LogOnlineBackupFilter
{
    uint32_t dwSize = sizeof(LogOnlineBackupFilter);
    int32_t emType;  // of ConvertLogTypeToString
    int32_t nLevel;  // -1: any
};
void Fields(Io& io, LogOnlineBackupFilter& filter);  // only writes

struct LogOnlineBackupEnd
{
    LogOnlineBackupFilter stuFilter;
    int32_t nSID;
};
void Fields(Io& io, LogOnlineBackupEnd& end);  // only writes

inline constexpr const char* kLogOnlineBackupTypes[] = {"",     "System",  "Config",   "Storage", "Event",
                                                        "File", "Account", "ClearLog", "Data",    "RemoteDevice"};
using LogOnlineBackupType = Named<kLogOnlineBackupTypes>;

struct LogOnlineBackupItem
{
    char szUser[64];
    DateTime stuTime;  // UTC
    LogOnlineBackupType emType;
    // 9 "RemoteDevice"
    uint32_t nLevel;
    std::string detail;  // JSON
};
void Fields(Io& io, LogOnlineBackupItem& item);

using CReqLogOnlineBackUpCaps = Request<"LogOnlineBackup.getCaps", None, Member<"SupportLogOnlineBackup", BOOL>>;
using CReqAttachLogOnlineBackUp = Request<"LogOnlineBackup.attach", LogOnlineBackupFilter, Member<"SID", uint32_t>>;
using CReqDetachOnlineBackUp = Request<"LogOnlineBackup.detach", LogOnlineBackupEnd>;

// Takes the notifications.
class CReqLogOnlineBackUpNotify : public IREQ
{
public:
    CReqLogOnlineBackUpNotify() : IREQ("client.notifyLogOnlineBackup") {}

    std::vector<LogOnlineBackupItem> items;  // of the last one

protected:
    bool ParseResult(const Value& packet) override;
};

}  // namespace kt::system
