// Tasks that fetch recordings from other devices.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::records {

struct BackupTaskParam
{
    uint32_t dwSize = sizeof(BackupTaskParam);
    std::string device;
    std::vector<int32_t> channels;
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szUrl[256];
};
void Fields(Io& io, BackupTaskParam& task);
void CopyBackupTaskParam(const BackupTaskParam* from, BackupTaskParam* to);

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
    uint8_t byReserved[512];
};
void Fields(Io& io, BackupRemoteTask& task);

struct BackupTaskIDInfo
{
    uint32_t nTaskIDNum;
    uint32_t nTaskIDs[512];
    uint8_t byReserved[1024];
};
void Fields(Io& io, BackupTaskIDInfo& info);

enum BackupFindType : int32_t
{
    BackupFindAll,
    BackupFindByTask,
    BackupFindByChannel,
    BackupFindByDevice,
};

struct BackupTaskFindCondition
{
    uint32_t dwSize = sizeof(BackupTaskFindCondition);
    BackupFindType emConditionType;
    int32_t nTaskID;
    int32_t nLocalChannelID;
    DateTime stuStartTime;
    DateTime stuEndTime;
    std::string deviceID;
};
bool Fields(Io& io, BackupTaskFindCondition& condition);  // false: it names something, but no type

struct BackupTaskRemoveParam
{
    uint32_t dwSize = sizeof(BackupTaskRemoveParam);
    std::vector<uint32_t> tasks;
};
bool Fields(Io& io, BackupTaskRemoveParam& param);  // false: there are none to remove
void CopyBackupTaskRemoveParam(const BackupTaskRemoveParam* from, BackupTaskRemoveParam* to);

using BackupProgressType = int32_t;  // 1 to 4; 0: another

struct BackupTaskProgress
{
    char szFilePath[256];
    BackupProgressType emType;
    int32_t nPosition;
    uint32_t nPercent;
    int32_t nRemainingTime;
    uint8_t byReserved[512];
};
void Fields(Io& io, BackupTaskProgress& progress);

inline constexpr const char* kBackupFailReasons[] = {"",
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
using BackupFailReason = Named<kBackupFailReasons>;

inline constexpr const char* kBackupTaskStates[] = {"Normal", "Running", "Finished", "Failed", "Pause"};
using BackupTaskState = Named<kBackupTaskStates, 0, ElseSize>;

struct BackupTaskInfo
{
    uint32_t dwSize = sizeof(BackupTaskInfo);
    uint32_t nId;
    char szDevice[128];
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    BackupTaskProgress stuProgress;
    BackupFailReason emFailReason;
    int32_t nRemoteChannel;
    BackupTaskState emState;
    DateTime stuExecuteTaskStartTime;
    DateTime stuExecuteTaskEndTime;
};
void Fields(Io& io, BackupTaskInfo& info);
inline constexpr auto ParseBackupTaskInfo = &ParseFreshRecord<BackupTaskInfo>;

inline constexpr const char* kBackupOfflineStates[] = {"", "Normal", "Running", "Finished", "Failed", "Pause"};
using BackupOfflineState = Named<kBackupOfflineStates>;

inline constexpr const char* kBackupOfflineStreamTypes[] = {"", "Jpg", "Main"};
using BackupOfflineStreamType = Named<kBackupOfflineStreamTypes>;

struct BackupTaskInfoOffline
{
    uint32_t nId;
    int32_t nReserved;
    char szDevice[128];
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    BackupTaskProgress stuProgress;
    BackupFailReason emFailReason;
    int32_t nRemoteChannel;
    BackupOfflineState emState;
    double dbLength;
    int32_t nStreamTypeCount;
    BackupOfflineStreamType emStreamTypes[32];
    uint8_t byReserved[252];
};
void Fields(Io& io, BackupTaskInfoOffline& info);

struct BackupOfflineTasks
{
    std::vector<BackupTaskInfoOffline> tasks;
};
void Fields(Io& io, BackupOfflineTasks& record);

struct BackupAccessPointParam  // for a request of the application's own
{
    uint32_t dwSize = sizeof(BackupAccessPointParam);
    char szDeviceIP[64];
    char szAPMac[32];
};
void Fields(Io& io, BackupAccessPointParam& record);
inline constexpr auto PackBackupAccessPoint = &PackRecord<BackupAccessPointParam>;

using CReqRecBakRestoreInstance = Instance<"recordBackupRestore.factory.instance", None, ObjectNever>;
using CReqRecBakRestoreDestroy = Request<"recordBackupRestore.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreStart = Request<"recordBackupRestore.start", None, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreStop = Request<"recordBackupRestore.stop", None, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreAddTask =
    Request<"recordBackupRestore.addTask", BackupTaskAddParam, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreRemoveTask =
    Request<"recordBackupRestore.removeTask", BackupTaskRemoveParam, None, Answer::Result, ObjectAlways>;
using CReqRecBakRestoreGetTask =
    Request<"recordBackupRestore.getTaskInfoAll", None, Member<"tasks", std::vector<BackupTaskInfo>>, Answer::Result,
            ObjectAlways | ClearsOut | MemoryError>;
using CReqRecBakRestoreFindTaskInfos =
    Request<"recordBackupRestore.findTaskInfos", BackupTaskFindCondition, Member<"tasks", std::vector<BackupTaskInfo>>,
            Answer::Result, ObjectNever | ParamsOptional | ClearsOut | MemoryError>;
using CGetRecordBackupRestoreTaskInfoOffline =
    Request<"recordBackupRestore.getTaskInfoOffline", None, BackupOfflineTasks>;

// `out` has an element for each task, also for those that the device gave no numbers.
class CReqRecBakRestoreAdddRemoteTask
    : public Request<"recordBackupRestore.addRemoteTask", Member<"task", std::vector<BackupRemoteTask>>,
                     Member<"TaskIDInfo", std::vector<BackupTaskIDInfo>>, Answer::Always>
{
protected:
    bool PackParams(Value& root) override;  // false: a task has no channels, which would mean all of them
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::records
