// Tasks that copy recordings from sources to targets.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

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

struct BackupTaskStartParam
{
    int32_t emSourceMode;  // 0: single, 1: combined
    int32_t emTargetMode;  // 0: all at once, in turn, round and round
    std::vector<BackupTaskSource> stuSources;
    std::vector<BackupTaskTarget> stuTargets;
    int32_t emFormat;  // 0: asf, kmf, mp4
    BOOL bTakePlayer;
};
void Fields(Io& io, BackupTaskStartParam& param);

struct BackupTaskState
{
    uint32_t dwProgress;
    int32_t emState;  // 0: unknown, created, ready, running, finished, failed, aborted, paused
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
    Attach<"BackupTask.attachState", "client.notifyBackupState", BackupTaskStateList, "", None, Proc::None>;
using CDetachBackupTaskState = Detach<"BackupTask.detachState">;

}  // namespace kt::storage
