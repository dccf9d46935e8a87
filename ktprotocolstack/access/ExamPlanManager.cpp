#include "ktprotocolstack/access/ExamPlanManager.h"

namespace kt::access {

void Fields(Io& io, ExamPlan& r)
{
    io("school", r.szSchool)("examroomName", r.szExamroomName)("startTime", r.stuStartTime)("endTime", r.stuEndTime);
    io("course", r.szCourse)("invigilator", List{r.nInvigilatorNum, r.szInvigilator});
    io("candidatesNum", r.nCandidatesNum);
}

void Fields(Io& io, ExamPlanInfo& r)
{
    io("examPlanID", r.nExamPlanID);
    Fields(io, r.stuPlan);
}

bool Fields(Io& io, ExamPlanAddParam& r)
{
    io("examplan", List{r.nPlanNum, r.pstuPlan, r.nPlanNum, NegativeIsNone});
    return r.pstuPlan || r.nPlanNum <= 0;
}

void Fields(Io& io, ExamPlanIdList& r)
{
    io("examPlanID", List{r.nIDNum, r.nExamPlanID});
}

bool Fields(Io& io, ExamPlanRemoveParam& r)
{
    const bool names = io.Targets("exmaPlanInfo", static_cast<ExamPlanIdList&>(r));  // the device spells it so
    return names && r.nIDNum >= 0;  // -1, as after a failed call, would name them all
}

void Fields(Io& io, ExamPlanUpdateParam& r)
{
    io("examplan", r.stuPlan);
}

void Fields(Io& io, ExamPlanFindCondition& r)
{
    Io condition = io.At("condition");
    condition.IfSet("startTime", r.stuStartTime).IfSet("endTime", r.stuEndTime).IfSet("course", r.szCourse);
    condition.IfSet("examroomName", r.szExamroomName);
}

void Fields(Io& io, ExamPlanFindResult& r)
{
    io("token", r.nToken)("totalCount", r.nTotalCount);
}

void Fields(Io& io, ExamPlanDoFindParam& r)
{
    io("token", r.nToken)("beginNumber", r.nBeginNumber)("count", r.nCount);
}

void Fields(Io& io, DoFindResultInfo& r)
{
    io("found", Unsigned{r.nFound});
}

}  // namespace kt::access
