// When a display screen plays which programmes: one at once, or several at their times.
//
// The Pack… functions fill the "params" of a request, the Parse… functions read those of an answer.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::wall {

struct ImmediatePlanInfo
{
    char szPlanName[64];
    char szPlanID[64];
    char szSplitScreenID[64];
    BOOL bEnable;
    int32_t nPlayTime;
    char szProgrammeName[64];
    char szProgrammeID[64];
    char szTemplateType[64];
    Original original;
};
void Fields(Io& io, ImmediatePlanInfo& info);
inline constexpr auto PackImmediatePlan = &PackRecord<ImmediatePlanInfo>;
inline constexpr auto ParseImmediatePlan = &ParseRecord<ImmediatePlanInfo>;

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
    Original original;
};
void Fields(Io& io, TimerPlanProgrammeInfo& info);

// These are one above the device's number; 0: not set, and not sent.
using PlanPeriodType = int32_t;   // 1 to 4
using PlanReviewState = int32_t;  // 1 or 2

struct TimerPlanInfo
{
    char szPlanName[64];
    char szPlanID[64];
    char szSplitScreenID[64];
    PlanPeriodType emPeriodType;
    uint32_t nPlayDateCount;
    int32_t nPlayDates[32];
    PlanDate stuPlayStart;
    PlanDate stuPlayEnd;
    PlanReviewState emReviewState;
    char szReviewOpinion[64];
    BOOL bOverdue;
    uint32_t nProgrammeCount;
    TimerPlanProgrammeInfo stuProgrammes[32];
    Original original;
};
void Fields(Io& io, TimerPlanInfo& info);
inline constexpr auto PackTimerPlan = &PackRecord<TimerPlanInfo>;
inline constexpr auto ParseTimerPlan = &ParseRecord<TimerPlanInfo>;

// ---- what devices are asked, and answer ----

struct ProgrammePlanIdInfo  // asks for one; answers one that was added
{
    uint32_t dwSize = sizeof(ProgrammePlanIdInfo);
    char szProgrammePlanID[64];
    Original original;
};
void Fields(Io& io, ProgrammePlanIdInfo& info);
inline constexpr auto PackProgrammePlanId = &PackRecord<ProgrammePlanIdInfo>;
inline constexpr auto ParseProgrammePlanId = &ParseRecord<ProgrammePlanIdInfo>;

struct ProgrammePlanIdListParam  // those to remove
{
    uint32_t dwSize = sizeof(ProgrammePlanIdListParam);
    uint32_t nCount;
    char szIDs[32][64];
};
bool Fields(Io& io, ProgrammePlanIdListParam& param);  // false: it names none
inline constexpr auto PackProgrammePlanIdList = &PackRecord<ProgrammePlanIdListParam>;

struct ImmediatePlanRecordInfo
{
    uint32_t dwSize = sizeof(ImmediatePlanRecordInfo);
    ImmediatePlanInfo stuPlan;
};
bool PackImmediatePlanAdd(const ImmediatePlanRecordInfo* record, Value& params);
bool PackImmediatePlanModify(const ImmediatePlanRecordInfo* record, Value& params);

struct TimerPlanRecordInfo
{
    uint32_t dwSize = sizeof(TimerPlanRecordInfo);
    TimerPlanInfo stuPlan;
};
bool PackTimerPlanAdd(const TimerPlanRecordInfo* record, Value& params);
bool PackTimerPlanModify(const TimerPlanRecordInfo* record, Value& params);

enum ProgrammePlanKind : int32_t
{
    NoPlan,
    ImmediatePlan,
    TimerPlan,
};

struct ProgrammePlanInfo
{
    uint32_t dwSize = sizeof(ProgrammePlanInfo);
    ProgrammePlanKind emKind;  // which of the two the answer has filled
    ImmediatePlanInfo stuImmediate;
    TimerPlanInfo stuTimer;
};
void Fields(Io& io, ProgrammePlanInfo& info);
inline constexpr auto ParseProgrammePlanAnswer = &ParseRecord<ProgrammePlanInfo>;

struct ProgrammePlanListInfo
{
    uint32_t dwSize = sizeof(ProgrammePlanListInfo);
    std::vector<ImmediatePlanInfo> immediatePlans;
    std::vector<TimerPlanInfo> timerPlans;
};
void Fields(Io& io, ProgrammePlanListInfo& info);  // only reads
inline constexpr auto ParseProgrammePlanList = &ParseRecord<ProgrammePlanListInfo>;

}  // namespace kt::wall
