#include "ktprotocolstack/storage/DoubleRecordTask.h"

#include <algorithm>

namespace kt::storage {

void Fields(Io& io, DoubleRecordTaskParam& r)
{
    Io task = io.At("task");
    task("taskName", r.szTaskName)("channels", List{r.nChannelNum, r.nChannels});
    task("startTime", r.stuStartTime)("endTime", r.stuEndTime);
}

void Fields(Io& io, DoubleRecordLocalTaskParam& r)
{
    Io task = io.At("task");
    task("taskName", r.szTaskName)("type", r.emType)("path", List{r.nPathNum, r.szPaths});
    task("startTime", r.stuStartTime)("endTime", r.stuEndTime);
}

void Fields(Io& io, DoubleRecordTaskAddResult& r)
{
    io("taskID", r.nTaskID);
    const int32_t code = io.In()["errorCode"].asInt();
    if (io.reads && code >= 0 && code <= 3) r.emResult = code < 2 ? 1 - code : code;
}

void Fields(Io& io, DoubleRecordTaskInfoParam& r)
{
    io("taskID", r.nTaskID);
}

template <class Task>
static void ListTask(Io& io, Task& r)
{
    io("type", r.emType)("taskName", r.szTaskName)("progress", r.nProgress)("fileSize", r.nFileSize);
    io("progressStartTime", r.stuProgressStartTime)("progressEndTime", r.stuProgressEndTime);
    io("startTime", r.stuStartTime)("endTime", r.stuEndTime);
}

void Fields(Io& io, DoubleRecordTaskInfo& r)
{
    ListTask(io, r);
    io("taskID", r.nTaskID)("progressFilenum", r.nProgressFileNum);
}

void Fields(Io& io, DoubleRecordTaskItem& r)
{
    ListTask(io, r);
    io("taskID", r.nTaskID)("progressFilenum", r.nProgressFileNum);
}

void Fields(Io& io, DoubleRecordTaskStateItem& r)
{
    ListTask(io, r);
}

bool Fields(Io& io, DoubleRecordTaskIdList& r)
{
    return io.Targets("taskID", List{r.nTaskNum, r.nTaskIDs}) && int32_t(r.nTaskNum) >= 0;
}

void Fields(Io& io, DoubleRecordFindParam& r)
{
    io.At("condition")("name", r.szName);
}

void Fields(Io& io, DoubleRecordFindResult& r)
{
    io("token", r.nToken)("totalCount", r.nTotalCount);
}

void Fields(Io& io, DoubleRecordDoFindParam& r)
{
    io("token", r.nToken)("beginNumber", r.nBeginNumber)("count", r.nCount);
}

void Fields(Io& io, DoubleRecordDoFindResult& r)
{
    io("found", r.nFound)("list", List{r.nRetCount, r.pstuTasks, r.nMaxCount, 0});
    if (io.reads && r.pstuTasks) r.nFound = std::min(r.nFound, uint32_t(r.nRetCount));
}

void Fields(Io& io, DoubleRecordTaskStateInfo& r)
{
    io("list", r.stuTaskList);
}

}  // namespace kt::storage
