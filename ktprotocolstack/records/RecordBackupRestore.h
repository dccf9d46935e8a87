// Tasks that fetch recordings from other devices.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::records {

struct BackupTaskParam
{
    std::string device;
    std::vector<int32_t> channels;
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szUrl[256];
};
void Fields(Io& io, BackupTaskParam& task);

struct BackupTaskAddParam
{
    BackupTaskParam stuTask;  // needs a device and channels
};
bool Fields(Io& io, BackupTaskAddParam& param);

struct BackupRemoteTask
{
    uint32_t nChannelNum;
    uint32_t nChannels[512];
    uint32_t nRemoteChannels[512];  // from which each of them comes
    char szDeviceIP[64];
    uint32_t nPort;
    char szUserName[64];
    char szPassword[64];
    DateTime stuStartTime;
    DateTime stuEndTime;
    BackupFileKind emFileType;
    RecordedStream emStreamType;
};
void Fields(Io& io, BackupRemoteTask& task);

struct BackupTaskIDInfo
{
    uint32_t nTaskIDNum;
    uint32_t nTaskIDs[512];
};
void Fields(Io& io, BackupTaskIDInfo& info);

struct BackupTaskFindCondition
{
    int32_t emConditionType;  // 1 by task, 2 by local channel and time, 3 by device; else all
    int32_t nTaskID;
    int32_t nLocalChannelID;
    DateTime stuStartTime;
    DateTime stuEndTime;
    std::string deviceID;
};
void Fields(Io& io, BackupTaskFindCondition& condition);

struct BackupTaskRemoveParam
{
    std::vector<uint32_t> tasks;
};
bool Fields(Io& io, BackupTaskRemoveParam& param);  // refuses to remove none

struct BackupTaskProgress
{
    char szFilePath[256];
    int32_t emType;
    int32_t nPosition;
    uint32_t nPercent;
    int32_t nRemainingTime;
};
void Fields(Io& io, BackupTaskProgress& progress);

inline constexpr const char* kFailReasons[] = {"",
                                               "loginFail",
                                               "noFiles",
                                               "downLoadNetError",
                                               "unknowError",
                                               "userNameNotValid",
                                               "passwordNotValid",
                                               "peerHasBeenBlocked",
                                               "peerInBlockList",
                                               "tooManyConnections",
                                               "accountHasBeenBlocked",
                                               "loginConnectFailed",
                                               "userOrPwdNotValid",
                                               "loginConnectTimeout"};
using FailReason = Named<kFailReasons>;

struct BackupTask
{
    uint32_t nId;
    char szDevice[128];
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    BackupTaskProgress stuProgress;
    FailReason emFailReason;
    int32_t nRemoteChannel;
};
void Fields(Io& io, BackupTask& r);

inline constexpr const char* kBackupTaskStates[] = {"Normal", "Running", "Finished", "Failed", "Pause"};
using BackupTaskState = Named<kBackupTaskStates, 0, ElseSize>;

struct BackupTaskInfo : BackupTask
{
    BackupTaskState emState;
    DateTime stuExecuteTaskStartTime;
    DateTime stuExecuteTaskEndTime;
};
void Fields(Io& io, BackupTaskInfo& info);

inline constexpr const char* kStatesOffline[] = {"", "Normal", "Running", "Finished", "Failed", "Pause"};
using StatesOffline = Named<kStatesOffline>;

inline constexpr const char* kStreamTypesOffline[] = {"", "Jpg", "Main"};
using StreamTypesOffline = Named<kStreamTypesOffline>;

struct BackupTaskInfoOffline : BackupTask
{
    StatesOffline emState;
    double dbLength;
    int32_t nStreamTypeCount;
    StreamTypesOffline emStreamTypes[32];
};
void Fields(Io& io, BackupTaskInfoOffline& info);

using CReqRecBakRestoreInstance = Instance<"recordBackupRestore.factory.instance", None, ObjectNever>;
using CReqRecBakRestoreDestroy = Request<"recordBackupRestore.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreStart = Request<"recordBackupRestore.start", None, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreStop = Request<"recordBackupRestore.stop", None, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreAddTask =
    Request<"recordBackupRestore.addTask", BackupTaskAddParam, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreRemoveTask =
    Request<"recordBackupRestore.removeTask", BackupTaskRemoveParam, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreGetTask = Request<"recordBackupRestore.getTaskInfoAll", None,
                                         Member<"tasks", std::vector<BackupTaskInfo>>, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreFindTaskInfos =
    Request<"recordBackupRestore.findTaskInfos", BackupTaskFindCondition, Member<"tasks", std::vector<BackupTaskInfo>>,
            Answer::Result, ObjectNever | ParamsOptional>;
using CGetRecordBackupRestoreTaskInfoOffline =
    Request<"recordBackupRestore.getTaskInfoOffline", None, Member<"tasks", std::vector<BackupTaskInfoOffline>>>;

// `out` has an element for each task, also for those that the device gave no numbers.
class CReqRecBakRestoreAdddRemoteTask
    : public Request<"recordBackupRestore.addRemoteTask", Member<"task", std::vector<BackupRemoteTask>>,
                     Member<"TaskIDInfo", std::vector<BackupTaskIDInfo>>, Answer::Always>
{
protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::records
