#include "ktprotocolstack/servers/RecordSecondaryAnalyse.h"

#include "ktprotocolstack/servers/SingleEvent.h"

namespace kt::servers {

void Fields(Io& io, SecondaryAnalyseTaskProgress& r)
{
    io("taskID", r.nTaskID)("progress", r.nProgress)("name", r.szName)("state", r.emState);
}

void Fields(Io& io, SecondaryAnalyseTaskStateInfo& r)
{
    io("list", List{r.nTaskNum, r.stuTasks});
}

void Fields(Io& io, SecondaryAnalyseTaskIdList& r)
{
    io("taskID", List{r.nTaskNum, r.nTaskIDs});
    if (!io.reads && r.nTaskNum == 0) io.Out()["taskID"][0] = 0;
}

void Fields(Io& io, SecondaryAnalyseFindParam& r)
{
    io("condition", r.stuTasks);
}

void Fields(Io& io, SecondaryAnalyseFindToken& r)
{
    io("token", r.nToken)("totalCount", r.nTotalCount);
}

void Fields(Io& io, SecondaryAnalyseDoFindParam& r)
{
    io("token", r.nToken)("beginNumber", r.nBeginNumber)("count", r.nCount);
}

void Fields(Io& io, SecondaryAnalyseRuleInfo& r)
{
    io("Type", r.emType);
    if (io.reads || r.emType == 1)
        io.At("config")("similarity", r.nSimilarity)("groupID", List{r.nGroupNum, r.szGroupIDs});
}

void Fields(Io& io, SecondaryAnalyseTaskInfo& r)
{
    io("taskID", r.nTaskID)("name", r.szName)("path", r.szPath)("localPath", r.szLocalPath)("needSave", r.bNeedSave);
    io("state", r.emState)("startTime", r.stuStartTime)("finishTime", r.stuFinishTime);
    io("progress", r.nProgress)("rule", List{r.nRuleNum, r.stuRules});
}

bool CReqRecordSecondaryAnalyseDoFindTask::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    const Value& tasks = answer["params"]["list"];
    const uint32_t count = ListSize<SecondaryAnalyseTaskInfo>(tasks, in.nCount);
    for (uint32_t i = 0; i < count; ++i) Read(tasks[i], found.emplace_back());
    return true;
}

void Fields(Io& io, SecondaryAnalyseNewTask& r)
{
    io("path", r.szPath)("name", r.szName)("needSave", r.bNeedSave)("rule", List{r.nRuleNum, r.stuRules});
}

void Fields(Io& io, SecondaryAnalyseAddedTask& r)
{
    io("taskID", r.nTaskID)("localPath", r.szLocalPath);
}

void Fields(Io& io, SecondaryAnalyseResultFilter& r)
{
    Io filter = io.At("filter");
    Fields(filter, r.stuTasks);
    filter("Events", List{r.nEventNum, r.emEvents})("NeedData", r.bNeedData);
}

void Fields(Io& io, SecondaryAnalyseDetachParam& r)
{
    io("proc", r.nProc);
    Fields(io, r.stuFilter);
}

void Fields(Io& io, SecondaryAnalyseResultEvent& r)
{
    io("Code", r.emType);
    if (io.reads) r.record = DecodeSingleEvent(io.In());
}

void Fields(Io& io, SecondaryAnalyseResultInfo& r)
{
    io("taskID", r.nTaskID)("Time", r.stuTime)("Events", r.stuEvents);
}

}  // namespace kt::servers
