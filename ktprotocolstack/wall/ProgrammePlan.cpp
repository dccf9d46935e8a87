/*
 * Carries the plans by which a display screen plays programmes between records and the JSON of
 * requests and answers. One Fields function per record serves both directions, and io.reads tells
 * which one is under way. There are two kinds of plan, told apart in JSON by PlanType: this is
 * written from the kind, and on reading it decides which record or vector a plan goes to. Requests
 * to add or change a plan wrap the same plan records in differently named members.
 */
#include "ktprotocolstack/wall/ProgrammePlan.h"

#include <cstdio>

#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {
namespace {

// A PlanType other than 0 and 1 gives NoPlan, which callers take as a plan to pass over.
ProgrammePlanKind KindOf(const Value& plan)
{
    const int32_t type = plan["PlanType"].asInt();
    return type == 0 ? ImmediatePlan : type == 1 ? TimerPlan : NoPlan;
}

// The two plan records share these members but no base, hence the template. PlanType is only
// written, as the reader has chosen the record by it already: ImmediatePlan (1) goes out as 0 and
// TimerPlan (2) as 1, the reverse of KindOf.
template <class Plan>
void ListPlan(Io& io, Plan& r, ProgrammePlanKind kind)
{
    io.IfPresent("PlanName", r.szPlanName).IfPresent("PlanID", r.szPlanID);
    io.IfPresent("SplitScreenID", r.szSplitScreenID);
    if (!io.reads) io.Out()["PlanType"] = kind - 1;
}

// Picks the plans of one kind out of an object that holds both; the member names serve only to
// reach them. Clearing first keeps a record that is used again from gathering old plans.
template <class Plan>
void ReadPlans(Io infos, ProgrammePlanKind kind, std::vector<Plan>& plans)
{
    plans.clear();
    for (const std::string& name : infos.In().getMemberNames()) {
        if (KindOf(infos.In()[name]) == kind) infos(name.c_str(), Append(plans));
    }
}

// A null record gives false before params is touched.
template <class Record>
bool PackAdd(const Record* record, Value& params)
{
    return record && PackRecord(&record->stuPlan, params["info"]);
}

template <class Record>
bool PackChange(const Record* record, Value& params)
{
    if (!record || !PackRecord(&record->stuPlan, params["ProgrammePlan"])) return false;
    // The ID travels twice, within the plan and beside it. Taking it from the packed plan keeps
    // the two equal, so this has to follow PackRecord.
    params["ProgrammePlanID"] = params["ProgrammePlan"]["PlanID"];
    return true;
}

}  // namespace

void Convert(Io& at, PlanDate& date)
{
    if (at.reads) {
        // Parts that do not match keep their former value: "2024:05" sets year and month and
        // leaves nDay alone.
        std::sscanf(at.In().asString().c_str(), "%4d:%2d:%2d", &date.nYear, &date.nMonth, &date.nDay);
        return;
    }
    // Three int32_t of up to 11 characters, two colons and the final 0 need 36 bytes at most.
    char text[40];
    FormatToBuffer(text, sizeof text, "%04d:%02d:%02d", date.nYear, date.nMonth, date.nDay);
    at.Out() = text;
}

void Fields(Io& io, ImmediatePlanInfo& r)
{
    ListPlan(io, r, ImmediatePlan);
    if (!io.Has("Immediately")) return;
    Io at = io.At("Immediately");
    at("Enable", r.bEnable)("PlayTime", SentUnsigned{r.nPlayTime}).IfPresent("ProgrammeName", r.szProgrammeName);
    at.IfPresent("ProgrammeID", r.szProgrammeID).IfPresent("TemplateType", r.szTemplateType);
}

void Fields(Io& io, TimerPlanProgrammeInfo& r)
{
    io.IfPresent("ProgrammeName", r.szProgrammeName).IfPresent("ProgrammeID", r.szProgrammeID);
    io("IsBgProgramme", r.bIsBgProgramme)("StartTime", r.stuStart)("EndTime", r.stuEnd);
}

void Fields(Io& io, TimerPlanInfo& r)
{
    ListPlan(io, r, TimerPlan);
    if (!io.Has("Timer")) return;
    Io at = io.At("Timer");
    // Both are held one above the device's number: a PeriodType of 2 becomes 3, and a ReviewState
    // of 0 becomes 1.
    at("PeriodType", FromOne{r.emPeriodType, 3})("ReviewState", FromOne{r.emReviewState, 1})("Overdue", r.bOverdue);
    at("PlayDates", ListOf<SentUnsigned, NullWhenEmpty>(r.nPlayDateCount, r.nPlayDates));
    at.At("CustomPlayDate")("PlayStartDate", r.stuPlayStart)("PlayEndDate", r.stuPlayEnd);
    at("Programmes", List{r.nProgrammeCount, r.stuProgrammes, NullWhenEmpty});
    at.Also("ReviewOpinion", r.szReviewOpinion);  // some devices tell it there
    io.IfPresent("ReviewOpinion", r.szReviewOpinion);
    if (MemberOf(at.Told(), "ReviewOpinion")) io.Out()["ReviewOpinion"].setNote(Note::Settled);
}

void Fields(Io& io, ProgrammePlanIdInfo& r)
{
    io("ProgrammePlanID", r.szProgrammePlanID);
}

bool Fields(Io& io, ProgrammePlanIdListParam& r)
{
    return io.Targets("ProgrammePlanIDList", List{r.nCount, r.szIDs});
}

bool PackImmediatePlanAdd(const ImmediatePlanRecordInfo* record, Value& params)
{
    return PackAdd(record, params);
}

bool PackImmediatePlanModify(const ImmediatePlanRecordInfo* record, Value& params)
{
    return PackChange(record, params);
}

bool PackTimerPlanAdd(const TimerPlanRecordInfo* record, Value& params)
{
    return PackAdd(record, params);
}

bool PackTimerPlanModify(const TimerPlanRecordInfo* record, Value& params)
{
    return PackChange(record, params);
}

void Fields(Io& io, ProgrammePlanInfo& r)
{
    // The kind has to be known before the two lines below, which choose the record by it. When
    // writing, the caller has set it; with NoPlan neither record is used.
    if (io.reads) r.emKind = KindOf(io.In()["ProgrammePlan"]);
    if (r.emKind == ImmediatePlan) io("ProgrammePlan", r.stuImmediate);
    if (r.emKind == TimerPlan) io("ProgrammePlan", r.stuTimer);
}

void Fields(Io& io, ProgrammePlanListInfo& r)
{
    if (!io.reads) return;
    // One pass for each kind, so plans with PlanType 0, 1 and 5 leave one in each vector and the
    // third in neither.
    ReadPlans(io.At("infos"), ImmediatePlan, r.immediatePlans);
    ReadPlans(io.At("infos"), TimerPlan, r.timerPlans);
}

}  // namespace kt::wall
