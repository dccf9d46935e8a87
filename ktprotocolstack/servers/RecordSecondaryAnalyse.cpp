#include "ktprotocolstack/servers/RecordSecondaryAnalyse.h"

#include "Utils/Log.h"
#include "ktprotocolstack/smartevents/EventRows.h"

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

bool PackSecondaryAnalyseTaskIdsNoDefault(Value& params, const SecondaryAnalyseTaskIdList* ids)
{
    return ids && (ids->nTaskNum == 0 || PackSecondaryAnalyseTaskIds(params, ids));
}

void Fields(Io& io, SecondaryAnalyseFindParam& r)
{
    io("condition", r.stuTasks);
}

void Fields(Io& io, SecondaryAnalyseFindToken& r)
{
    io.IfPresent("token", r.nToken).IfPresent("totalCount", r.nTotalCount);
}

void Fields(Io& io, SecondaryAnalyseDoFindParam& r)
{
    io("token", r.nToken)("beginNumber", r.nBeginNumber)("count", r.nCount);
}

void Fields(Io& io, SecondaryAnalyseFaceConfig& r)
{
    io("similarity", r.nSimilarity)("groupID", List{r.nGroupNum, r.szGroupIDs});
}

void Fields(Io& io, SecondaryAnalyseRuleInfo& r)
{
    io("Type", r.emType);
    if (r.emType.Is("FaceAnalysis")) {
        io("config", r.stuConfig);
    } else if (io.reads) {
        r.emType = 0;
        LOG_ERROR("The rule type(%d) is invalid.", r.emType.value);
    }
}

void Fields(Io& io, SecondaryAnalyseTaskInfo& r)
{
    io("taskID", r.nTaskID)("name", r.szName)("path", r.szPath)("localPath", r.szLocalPath)("needSave", r.bNeedSave);
    io("state", r.emState)("startTime", r.stuStartTime)("finishTime", r.stuFinishTime);
    io("progress", r.nProgress)("rule", List{r.nRuleNum, r.stuRules});
}

void Fields(Io& io, SecondaryAnalyseNewTask& r)
{
    io("path", r.szPath)("name", r.szName)("needSave", r.bNeedSave);
    io("rule", List{r.nRuleNum, r.stuRules, NegativeIsNone});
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
    const bool detects = r.emType.Is("FaceDetection");
    if (!io.reads || !(detects || r.emType.Is("FaceRecognition"))) return;
    uint8_t action = 0;
    if (detects) Read(io.In()["Action"], Names{action, smartevents::kEventActions, 0, NoCase});
    r.record = smartevents::DecodeEventData(GetRuleTypeByName(r.emType.Name()), io.In()["Data"], action);
}

void Fields(Io& io, SecondaryAnalyseResultInfo& r)
{
    io("taskID", r.nTaskID)("Time", r.stuTime)("Events", r.stuEvents);
}

void Fields(Io& io, SecondaryAnalyseTaskAddParam& r)
{
    io("list", List{r.nTaskNum, r.stuTasks});
}

void Fields(Io& io, SecondaryAnalyseTaskAddResult& r)
{
    io("list", List{r.nTaskNum, r.stuTasks});
}

}  // namespace kt::servers
