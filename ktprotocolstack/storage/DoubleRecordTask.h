// Tasks that record a second time: channels over a span of time, or files to a disk or server.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::storage {

struct DoubleRecordTaskParam
{
    uint32_t dwSize = sizeof(DoubleRecordTaskParam);
    char szTaskName[256];
    int32_t nChannels[512];
    uint32_t nChannelNum;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, DoubleRecordTaskParam& param);

inline constexpr const char* kDoubleRecordTaskTypes[] = {"", "usb", "sftp", "backupDisk"};
using DoubleRecordTaskType = Named<kDoubleRecordTaskTypes>;

struct DoubleRecordLocalTaskParam
{
    uint32_t dwSize = sizeof(DoubleRecordLocalTaskParam);
    char szTaskName[256];
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szPaths[256][256];
    uint32_t nPathNum;
    DoubleRecordTaskType emType;
    uint8_t byReserved[256];
};
void Fields(Io& io, DoubleRecordLocalTaskParam& param);

using DoubleRecordAddOutcome = int32_t;  // 1: added; 0, 2 and 3: not

struct DoubleRecordTaskAddResult
{
    uint32_t dwSize = sizeof(DoubleRecordTaskAddResult);
    uint32_t nTaskID;
    DoubleRecordAddOutcome emResult;
};
void Fields(Io& io, DoubleRecordTaskAddResult& result);

struct DoubleRecordTaskInfoParam
{
    uint32_t dwSize = sizeof(DoubleRecordTaskInfoParam);
    uint32_t nTaskID;
};
void Fields(Io& io, DoubleRecordTaskInfoParam& param);

struct DoubleRecordTaskInfo
{
    uint32_t dwSize = sizeof(DoubleRecordTaskInfo);
    DoubleRecordTaskType emType;
    uint32_t nTaskID;
    uint32_t nProgress;
    char szTaskName[256];
    DateTime stuProgressStartTime;
    DateTime stuProgressEndTime;
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nProgressFileNum;
    uint32_t nFileSize;
};
void Fields(Io& io, DoubleRecordTaskInfo& info);

struct DoubleRecordTaskIdList
{
    uint32_t dwSize = sizeof(DoubleRecordTaskIdList);
    uint32_t nTaskNum;
    uint32_t nTaskIDs[1024];
};
bool Fields(Io& io,
            DoubleRecordTaskIdList& list);  // false: it names none, or the count is negative, as after a failed call

struct DoubleRecordFindParam
{
    uint32_t dwSize = sizeof(DoubleRecordFindParam);
    char szName[288];
};
void Fields(Io& io, DoubleRecordFindParam& param);

struct DoubleRecordFindResult
{
    uint32_t nToken;
    uint32_t nTotalCount;
};
void Fields(Io& io, DoubleRecordFindResult& result);

struct DoubleRecordDoFindParam
{
    uint32_t dwSize = sizeof(DoubleRecordDoFindParam);
    uint32_t nToken;
    uint32_t nBeginNumber;
    uint32_t nCount;
};
void Fields(Io& io, DoubleRecordDoFindParam& param);

struct DoubleRecordTaskItem
{
    DoubleRecordTaskType emType;
    uint32_t nTaskID;
    char szTaskName[32];
    DateTime stuProgressStartTime;
    DateTime stuProgressEndTime;
    uint32_t nProgress;
    uint32_t nProgressFileNum;
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nFileSize;
    uint8_t byReserved[252];
};
void Fields(Io& io, DoubleRecordTaskItem& item);

struct DoubleRecordDoFindResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(DoubleRecordDoFindResult);
    int32_t nMaxCount;  // room in the caller's array
    int32_t nRetCount;
    DoubleRecordTaskItem* pstuTasks;
    uint32_t nFound;  // in this page, by which the next one begins; never more than were taken
};
void Fields(Io& io, DoubleRecordDoFindResult& result);

struct DoubleRecordTaskStateItem
{
    char szTaskName[256];
    DateTime stuProgressStartTime;
    DateTime stuProgressEndTime;
    DoubleRecordTaskType emType;
    uint32_t nProgress;
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nFileSize;
    uint8_t byReserved[252];
};
void Fields(Io& io, DoubleRecordTaskStateItem& item);

struct DoubleRecordTaskStateInfo
{
    std::vector<DoubleRecordTaskStateItem> stuTaskList;
};
void Fields(Io& io, DoubleRecordTaskStateInfo& info);

using CReqAddDoubleRecordTask = Request<"DoubleRecordTask.add", DoubleRecordTaskParam, DoubleRecordTaskAddResult>;
using CReqAddDoubleRecordLocalTask =
    Request<"DoubleRecordTask.addLocalTask", DoubleRecordLocalTaskParam, DoubleRecordTaskAddResult>;
using CReqGetDoubleRecordTaskInfo =
    Request<"DoubleRecordTask.getTaskInfo", DoubleRecordTaskInfoParam, DoubleRecordTaskInfo>;
using CReqStartDoubleRecordTask = Request<"DoubleRecordTask.start", DoubleRecordTaskIdList>;
using CReqRemoveDoubleRecordTask = Request<"DoubleRecordTask.remove", DoubleRecordTaskIdList>;
using CReqStartFindDoubleRecordTask =
    Request<"DoubleRecordTask.startFindTaskInfo", DoubleRecordFindParam, DoubleRecordFindResult>;
using CReqDoFindDoubleRecordTask =
    Request<"DoubleRecordTask.doFindTaskInfo", DoubleRecordDoFindParam, DoubleRecordDoFindResult>;
using CReqStopFindDoubleRecordTask =
    Request<"DoubleRecordTask.stopFindTaskInfo", Member<"token", uint32_t>, None, Answer::Result>;
using CReqAttachDoubleRecordTaskState = Attach<"DoubleRecordTask.attachTaskState", "client.notifyDoubleRecordTaskState",
                                               DoubleRecordTaskStateInfo, None, Proc::None, SidOfRefusal>;
using CReqDetachDoubleRecordTaskState = Detach<"DoubleRecordTask.detachTaskState">;

}  // namespace kt::storage
