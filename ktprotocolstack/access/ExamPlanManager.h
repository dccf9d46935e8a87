// The exams that take place behind a door, and who watches over them.
#pragma once

#include "ktprotocolstack/base/AddsRecords.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::access {

struct ExamPlan
{
    char szSchool[512];
    char szExamroomName[512];
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szCourse[512];
    int32_t nInvigilatorNum;
    char szInvigilator[256][256];
    uint32_t nCandidatesNum;
    uint8_t byReserved[1024];
};
void Fields(Io& io, ExamPlan& r);

struct ExamPlanInfo
{
    uint32_t nExamPlanID;
    ExamPlan stuPlan;
    Original original;
};
void Fields(Io& io, ExamPlanInfo& r);

struct ExamPlanAddParam
{
    uint32_t dwSize = sizeof(ExamPlanAddParam);
    int32_t nPlanNum;
    ExamPlan* pstuPlan;  // allocated by the caller
};
bool Fields(Io& io, ExamPlanAddParam& r);  // false: a null pointer with a count above 0

struct ExamPlanIdList
{
    uint32_t dwSize = sizeof(ExamPlanIdList);
    int32_t nIDNum;
    uint32_t nExamPlanID[1024];
};
void Fields(Io& io, ExamPlanIdList& r);

struct ExamPlanRemoveParam : ExamPlanIdList
{
};
bool Fields(Io& io, ExamPlanRemoveParam& r);  // false: there are none to remove

struct ExamPlanUpdateParam
{
    uint32_t dwSize = sizeof(ExamPlanUpdateParam);
    ExamPlanInfo stuPlan;
};
void Fields(Io& io, ExamPlanUpdateParam& r);

struct ExamPlanFindCondition
{
    uint32_t dwSize = sizeof(ExamPlanFindCondition);
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szCourse[512];
    char szExamroomName[512];
};
void Fields(Io& io, ExamPlanFindCondition& r);

struct ExamPlanFindResult
{
    uint32_t nToken;  // for the pages and the stop
    uint32_t nTotalCount;
};
void Fields(Io& io, ExamPlanFindResult& r);

struct ExamPlanDoFindParam
{
    uint32_t dwSize = sizeof(ExamPlanDoFindParam);
    uint32_t nBeginNumber;
    uint32_t nCount;
    uint32_t nToken;  // of the search
};
void Fields(Io& io, ExamPlanDoFindParam& r);

struct DoFindResultInfo
{
    uint32_t dwSize = sizeof(DoFindResultInfo);
    int32_t nFound;  // as the device gives it
    uint8_t byReserved[16];
};
void Fields(Io& io, DoFindResultInfo& r);

using COperateExamPlanService_Add =
    Request<"ExamPlanManager.addExamPlan", ExamPlanAddParam, ExamPlanIdList, Answer::Always>;
using COperateExamPlanService_Update = Request<"ExamPlanManager.updateExamPlan", ExamPlanUpdateParam>;
using COperateExamPlanService_Remove = Request<"ExamPlanManager.removeExamPlan", ExamPlanRemoveParam>;
using CReqExamPlanStartFind =
    Request<"ExamPlanManager.startFind", ExamPlanFindCondition, ExamPlanFindResult, Answer::Always>;
using CReqExamPlanDoFind =
    AddsRecords<"list", ExamPlanInfo, Request<"ExamPlanManager.doFind", ExamPlanDoFindParam, DoFindResultInfo>,
                PageList::Optional>;
using CReqExamPlanStopFind = Request<"ExamPlanManager.stopFind", Member<"token", uint32_t>>;

}  // namespace kt::access
