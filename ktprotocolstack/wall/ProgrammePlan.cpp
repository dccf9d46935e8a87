#include "ktprotocolstack/wall/ProgrammePlan.h"

#include <cstdio>

namespace kt::wall {
namespace {

constexpr uint32_t kMostDates = 32, kMostProgrammes = 32;

}  // namespace

void Fields(Io& io, ImmediatePlanInfo& r)
{
    io("Enable", r.bEnable)("PlayTime", r.nPlayTime).IfPresent("ProgrammeName", r.szProgrammeName);
    io.IfPresent("ProgrammeID", r.szProgrammeID).IfPresent("TemplateType", r.szTemplateType);
}

void Convert(Io& at, PlanDate& date)
{
    if (at.reads) {
        std::sscanf(at.In().asString().c_str(), "%4d:%2d:%2d", &date.nYear, &date.nMonth, &date.nDay);
        return;
    }
    char text[40];
    FormatToBuffer(text, sizeof text, "%04d:%02d:%02d", date.nYear, date.nMonth, date.nDay);
    at.Out() = text;
}

void Fields(Io& io, TimerPlanProgrammeInfo& r)
{
    io.IfPresent("ProgrammeName", r.szProgrammeName).IfPresent("ProgrammeID", r.szProgrammeID);
    io("IsBgProgramme", r.bIsBgProgramme)("StartTime", r.stuStart)("EndTime", r.stuEnd);
}

void Fields(Io& io, TimerPlanInfo& r)
{
    for (const char* list : {"PlayDates", "Programmes"}) io.At(list);  // null without any
    io("PeriodType", FromOne{r.emPeriodType, 3})("PlayDates", AtMost{r.playDates, kMostDates});
    io.At("CustomPlayDate")("PlayStartDate", r.stuPlayStart)("PlayEndDate", r.stuPlayEnd);
    io("ReviewState", FromOne{r.emReviewState, 1})("Overdue", r.bOverdue);
    io("Programmes", AtMost{r.programmes, kMostProgrammes});
}

void Fields(Io& io, ProgrammePlanInfo& r)
{
    io.IfPresent("PlanName", r.szPlanName).IfPresent("PlanID", r.szPlanID);
    io.IfPresent("SplitScreenID", r.szSplitScreenID)("PlanType", FromOne{r.emKind, 1});
    if (r.emKind == 1) io.IfPresent("Immediately", r.stuImmediate);
    if (r.emKind != 2) return;
    if (io.reads) io.At("Timer").IfPresent("ReviewOpinion", r.szReviewOpinion);  // some devices keep it there
    io.IfPresent("Timer", r.stuTimer).IfPresent("ReviewOpinion", r.szReviewOpinion);
}

void Fields(Io& io, ProgrammePlanList& r)
{
    io("infos", ByName{r.plans, &ProgrammePlanInfo::szPlanID});
}

void Fields(Io& io, ProgrammePlanChange& r)
{
    io("ProgrammePlan", r.stuPlan);
    if (!io.reads) io("ProgrammePlanID", r.stuPlan.szPlanID);
}

}  // namespace kt::wall
