// Tasks that copy recordings from sources to targets.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/storage/Names.h"

namespace kt::storage {

struct BackupTaskItem
{
    int32_t emType;
    char szPath[256];
    char szRename[1280];
};
struct BackupTaskSource : BackupTaskItem  // emType is 0: real time, local, network
{
};
void Fields(Io& io, BackupTaskSource& source);
struct BackupTaskTarget : BackupTaskItem  // emType is 0: local, network
{
};
void Fields(Io& io, BackupTaskTarget& target);

inline constexpr const char* kBackupTaskStartSourceModes[] = {"Single", "Combin"};
using BackupTaskStartSourceMode = Named<kBackupTaskStartSourceModes>;

inline constexpr const char* kBackupTaskStartFormats[] = {"asf", "kmf", "mp4"};
using BackupTaskStartFormat = Named<kBackupTaskStartFormats>;

struct BackupTaskStartParam
{
    BackupTaskStartSourceMode emSourceMode;
    TargetMode emTargetMode;
    std::vector<BackupTaskSource> stuSources;
    std::vector<BackupTaskTarget> stuTargets;
    BackupTaskStartFormat emFormat;
    BOOL bTakePlayer;
};
void Fields(Io& io, BackupTaskStartParam& param);

inline constexpr const char* kBackupTaskStateKinds[] = {"Unknown",  "Created", "Ready",   "Running",
                                                        "Finished", "Error",   "Aborted", "Pause"};
using BackupTaskStateKind = Named<kBackupTaskStateKinds>;

struct BackupTaskState
{
    uint32_t dwProgress;
    BackupTaskStateKind emState;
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
    Attach<"BackupTask.attachState", "client.notifyBackupState", BackupTaskStateList, None, Proc::None>;
using CDetachBackupTaskState = Detach<"BackupTask.detachState">;

}  // namespace kt::storage
