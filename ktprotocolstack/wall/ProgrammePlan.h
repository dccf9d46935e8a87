// When a display screen plays which programmes: one at once, or several at their times.
//
// Devices know plans by their IDs: they are asked for with Member<"ProgrammePlanID", …>, answered as
// Member<"ProgrammePlan", …> or ProgrammePlanList, added as Member<"info", …>, modified with ProgrammePlanChange and
// removed with ProgrammePlanIdList.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

struct ImmediatePlanInfo
{
    BOOL bEnable;
    uint32_t nPlayTime;
    char szProgrammeName[64];
    char szProgrammeID[64];
    char szTemplateType[64];
};
void Fields(Io& io, ImmediatePlanInfo& plan);

struct PlanDate  // 2024:05:31
{
    int32_t nYear, nMonth, nDay;
};
void Convert(Io& at, PlanDate& date);

struct TimerPlanProgrammeInfo
{
    char szProgrammeName[64];
    char szProgrammeID[64];
    BOOL bIsBgProgramme;
    TimeOfDay stuStart;
    TimeOfDay stuEnd;
};
void Fields(Io& io, TimerPlanProgrammeInfo& programme);

struct TimerPlanInfo
{
    int32_t emPeriodType;             // 1 to 4; 0: not set
    std::vector<uint32_t> playDates;  // up to 32
    PlanDate stuPlayStart;
    PlanDate stuPlayEnd;
    int32_t emReviewState;  // 1 or 2; 0: not set
    BOOL bOverdue;
    std::vector<TimerPlanProgrammeInfo> programmes;  // up to 32
};
void Fields(Io& io, TimerPlanInfo& plan);

struct ProgrammePlanInfo
{
    char szPlanName[64];
    char szPlanID[64];
    char szSplitScreenID[64];
    int32_t emKind;  // 1 immediate, 2 timer, 0 unknown
    ImmediatePlanInfo stuImmediate;
    TimerPlanInfo stuTimer;
    char szReviewOpinion[64];  // of a timer plan
};
void Fields(Io& io, ProgrammePlanInfo& plan);

struct ProgrammePlanList
{
    std::vector<ProgrammePlanInfo> plans;
};
void Fields(Io& io, ProgrammePlanList& list);

struct ProgrammePlanChange
{
    ProgrammePlanInfo stuPlan;
};
void Fields(Io& io, ProgrammePlanChange& change);

using ProgrammePlanIdList = Member<"ProgrammePlanIDList", std::vector<std::string>>;

}  // namespace kt::wall
