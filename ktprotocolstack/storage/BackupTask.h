// Tasks that copy recordings from sources to targets.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/storage/Names.h"

namespace kt::storage {

struct BackupTaskItem
{
    int32_t nReserved;  // not sent
    char szPath[256];
    char szRename[1280];
};

inline constexpr const char* kBackupSourceTypes[] = {"RealTime", "Local", "Network"};
using BackupSourceType = Named<kBackupSourceTypes>;

struct BackupTaskSource : BackupTaskItem
{
    BackupSourceType emType;
};
void Fields(Io& io, BackupTaskSource& source);

inline constexpr const char* kBackupTargetTypes[] = {"Local", "Network"};
using BackupTargetType = Named<kBackupTargetTypes>;

struct BackupTaskTarget : BackupTaskItem
{
    BackupTargetType emType;
};
void Fields(Io& io, BackupTaskTarget& target);

inline constexpr const char* kBackupSourceModes[] = {"Single", "Combin"};
using BackupSourceMode = Named<kBackupSourceModes>;
using BackupTargetMode = TargetMode;

inline constexpr const char* kBackupFileFormats[] = {"asf", "kmf", "mp4"};
using BackupFileFormat = Named<kBackupFileFormats>;

struct BackupTaskStartParam
{
    uint32_t dwSize = sizeof(BackupTaskStartParam);
    BackupSourceMode emSourceMode;
    BackupTargetMode emTargetMode;
    std::vector<BackupTaskSource> stuSources;
    std::vector<BackupTaskTarget> stuTargets;
    BackupFileFormat emFormat;
    int32_t nReserved;  // not sent
    BOOL bTakePlayer;
};
void Fields(Io& io, BackupTaskStartParam& param);

inline constexpr const char* kBackupTaskStateCodes[] = {"Unknown",  "Created", "Ready",   "Running",
                                                        "Finished", "Error",   "Aborted", "Pause"};
using BackupTaskStateCode = Named<kBackupTaskStateCodes>;

struct BackupTaskState
{
    uint32_t dwProgress;
    BackupTaskStateCode emState;
    char szDeviceName[64];
};
void Fields(Io& io, BackupTaskState& state);

struct BackupTaskStateList
{
    uint32_t dwCount;
    BackupTaskState stuStates[1024];
};
void Fields(Io& io, BackupTaskStateList& list);

using CStartBackupTaskSessionInstance = Instance<"BackupTask.factory.create", Member<"group", uint32_t>>;
using CStopBackupTaskSessionDestroy = Request<"BackupTask.destroy">;
using CStartBackupTask = Request<"BackupTask.start", Member<"info", BackupTaskStartParam>, None, Answer::Result>;
using CAttachBackupTaskState =
    Attach<"BackupTask.attachState", "client.notifyBackupState", BackupTaskStateList, None, Proc::None, ComparesSid>;
using CDetachBackupTaskState = Detach<"BackupTask.detachState", Answer::Any, ObjectAlways>;

}  // namespace kt::storage
