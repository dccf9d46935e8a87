#include "ktprotocolstack/records/RecordBackupRestore.h"

#include <algorithm>

#include "Utils/ParamConvert.h"

namespace kt::records {
namespace {

template <class T>
void ListTask(Io& io, T& r)
{
    io("Id", r.nId)("Device", r.szDevice)("Channel", r.nChannel)("RemoteChannel", r.nRemoteChannel);
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("Progress", r.stuProgress);
    io("FailReason", r.emFailReason);
}

}  // namespace

void Fields(Io& io, BackupTaskParam& r)
{
    io("Device", r.device)("Channels", r.channels)("Url", r.szUrl);
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

bool Fields(Io& io, BackupTaskAddParam& r)
{
    io("task", r.stuTask);
    return !r.stuTask.device.empty() && !r.stuTask.channels.empty();
}

void Fields(Io& io, BackupRemoteTask& r)
{
    io("Channels", List{r.nChannelNum, r.nChannels});
    if (!io.reads) io("RemoteChannels", List{r.nChannelNum, r.nRemoteChannels});
    io("DeviceIP", r.szDeviceIP)("Port", r.nPort)("UserName", r.szUserName)("Password", r.szPassword);
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("FileType", r.emFileType);
    io.IfSet("StreamType", r.emStreamType);
}

void Fields(Io& io, BackupTaskIDInfo& r)
{
    io("TaskID", List{r.nTaskIDNum, r.nTaskIDs});
}

bool Fields(Io& io, BackupTaskFindCondition& r)
{
    const int32_t type = r.emConditionType;
    if (io.reads) return true;
    if (type < BackupFindByTask || type > BackupFindByDevice)
        return r.nTaskID == 0 && r.nLocalChannelID == 0 && r.deviceID.empty() && r.stuStartTime == DateTime{} &&
               r.stuEndTime == DateTime{};
    io.Out()["FindType"] = type - 1;
    if (type == BackupFindByTask) io("TaskID", r.nTaskID);
    if (type == BackupFindByChannel) io("LocalChannelID", r.nLocalChannelID);
    if (type == BackupFindByDevice) io("DeviceID", r.deviceID);
    if (type != BackupFindByTask) io.IfSet("StartTime", r.stuStartTime).IfSet("EndTime", r.stuEndTime);
    return true;
}

bool Fields(Io& io, BackupTaskRemoveParam& r)
{
    io("tasks", r.tasks);
    return !r.tasks.empty();
}

void Fields(Io& io, BackupTaskProgress& r)
{
    io("FilePath", r.szFilePath)("Type", Range{r.emType, 1, 4, 0})("Position", r.nPosition);
    io("Percent", r.nPercent)("RemainingTime", r.nRemainingTime);
}

void Fields(Io& io, BackupTaskInfo& r)
{
    ListTask(io, r);
    io("State", r.emState)("ExecuteTaskStartTime", r.stuExecuteTaskStartTime);
    io("ExecuteTaskEndTime", r.stuExecuteTaskEndTime);
}

void Fields(Io& io, BackupTaskInfoOffline& r)
{
    ListTask(io, r);
    io("State", r.emState);
    io("StreamType", List{r.nStreamTypeCount, r.emStreamTypes})("Length", r.dbLength);
}

bool CReqRecBakRestoreAdddRemoteTask::PackParams(Value& root)
{
    const auto hasChannels = [](const BackupRemoteTask& task) { return task.nChannelNum > 0; };
    return !in.value.empty() && std::ranges::all_of(in.value, hasChannels) && Request::PackParams(root);
}

bool CReqRecBakRestoreAdddRemoteTask::ParseResult(const Value& answer)
{
    out.value.clear();
    const bool good = Request::ParseResult(answer);
    out.value.resize(in.value.size());
    return good;
}

void Fields(Io& io, BackupOfflineTasks& r)
{
    io("tasks", AtMost{r.tasks, 2048});
}

void Fields(Io& io, BackupAccessPointParam& r)
{
    io.At("info")("DeviceIP", r.szDeviceIP)("APMac", r.szAPMac);
}

void CopyBackupTaskParam(const BackupTaskParam* from, BackupTaskParam* to)
{
    using T = BackupTaskParam;
    CopyFields(from, to, &T::device, &T::channels, &T::stuStartTime, &T::stuEndTime, &T::szUrl);
}

void CopyBackupTaskRemoveParam(const BackupTaskRemoveParam* from, BackupTaskRemoveParam* to)
{
    using T = BackupTaskRemoveParam;
    CopyFields(from, to, &T::tasks);
}

}  // namespace kt::records
