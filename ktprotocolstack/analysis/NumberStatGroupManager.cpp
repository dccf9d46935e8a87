#include "ktprotocolstack/analysis/NumberStatGroupManager.h"

#include <cmath>
#include <cstdio>
#include <ctime>

namespace kt::analysis {

bool GetJsonUtcDateTime(const Value& seconds, QX_DateTimeEx* time)
{
    const double exact = seconds.asDouble();
    const bool fits = std::fabs(exact) < 9e18;
    const time_t whole = fits ? time_t(exact) : 0;
    tm split{};
    const bool known = fits && gmtime_r(&whole, &split);
    if (!known) split = tm{};
    time->nYear = split.tm_year + 1900;
    time->nMonth = split.tm_mon + 1;
    time->nDay = split.tm_mday;
    time->nHour = split.tm_hour;
    time->nMinute = split.tm_min;
    time->nSecond = split.tm_sec;
    time->nMillisecond = known ? int((exact - double(whole)) * 1000.0) : 0;
    return true;
}

void Fields(Io& io, NumberStatGroupInfo& group)
{
    io("groupID", group.szGroupID)("name", group.szName)("channel", List{group.nChannelNum, group.nChannels});
}

void Fields(Io& io, NumberStatSubtotal& subtotal)
{
    io("Total", subtotal.nTotal)("Hour", subtotal.nHour)("Today", subtotal.nToday);
    io("TotalInTimeSection", subtotal.nTotalInTimeSection);
}

void Fields(Io& io, NumberStatGroupSummary& summary)
{
    io("groupID", summary.szGroupID)("name", summary.szName)("channel", List{summary.nChannelNum, summary.nChannels});
    if (io.reads) GetJsonUtcDateTime(io.In()["UTC"], &summary.stuUTC);
    io("TimeZone", summary.nTimeZone)("EnteredSubtotal", summary.stuEnteredSubtotal);
    io("ExitedSubtotal", summary.stuExitedSubtotal).At("InsideSubtotal")("Total", summary.nInsideTotal);
}

void Fields(Io& io, NumberStatGroupFindItem& item)
{
    io("groupID", item.szGroupID)("groupName", item.szGroupName)("channels", List{item.nChannelNum, item.nChannels});
    io("RuleName", item.emRuleName);
    io("StartTime", TimeText{item.stuStartTime, Milliseconds})("EndTime", TimeText{item.stuEndTime, Milliseconds});
    io("EnteredSubtotal", item.nEnteredSubtotal)("ExitedSubtotal", item.nExitedSubtotal);
    io("InsideSubtotal", item.nInsideSubtotal);
}

void Fields(Io& io, NumberStatGroupAddParam& param)
{
    io("name", param.szName)("channel", List{param.nChannelNum, param.nChannels});
}

void Fields(Io& io, NumberStatGroupAddResult& result)
{
    io("groupID", result.szGroupID);
}

void Fields(Io& io, NumberStatGroupIdParam& param)
{
    io("groupID", param.szGroupID);
}

bool Fields(Io& io, NumberStatGroupDeleteParam& param)
{
    return io.Targets("groupID", param.szGroupID);
}

void Fields(Io& io, NumberStatGroupModifyParam& param)
{
    Convert(io, param.stuGroup);
    if (!io.reads && !param.stuGroup.original && param.stuGroup.nChannelNum == 0)
        io.Out()["channel"] = Value(arrayValue);
}

void Fields(Io& io, NumberStatGroupList& list)
{
    Convert(io, List{list.nRetNum, list.pstuGroups, list.nMaxNum, 0});  // the parameters are the list
}

void Fields(Io& io, NumberStatGroupSummaryResult& result)
{
    io("Summary", result.stuSummary);
}

// Unlike other times, these are written unsigned.
static void SearchTime(Io& at, QX_NetTime& time)
{
    if (at.reads) return void(Convert(at, time));
    char text[72];
    std::snprintf(text, sizeof text, "%04u-%02u-%02u %02u:%02u:%02u", time.nYear, time.nMonth, time.nDay, time.nHour,
                  time.nMinute, time.nSecond);
    Convert(at, text);
}

template <class Name>
static void FirstUnlessNamed(Io& at, Name& name)
{
    Name first = 1;
    Convert(at, at.reads || name != 0 ? name : first);
}

void Fields(Io& io, NumberStatGroupFindParam& param)
{
    Io condition = io.At("condition");
    condition("groupID", param.szGroupID)("PlanID", param.nPlanID);
    if (io.reads || param.stuStartTime.nYear) condition("StartTime", As<&SearchTime>(param.stuStartTime));
    if (io.reads || param.stuEndTime.nYear) condition("EndTime", As<&SearchTime>(param.stuEndTime));
    condition("RuleType", As<&FirstUnlessNamed<NumberStatRuleType>>(param.emRuleType));
    condition("Granularity", As<&FirstUnlessNamed<NumberStatGranularity>>(param.emGranularity));
}

void Fields(Io& io, NumberStatGroupFindResult& result)
{
    io("totalCount", result.nTotalCount)("token", result.nToken);
}

void Fields(Io& io, NumberStatGroupDoFindParam& param)
{
    io("token", param.nToken)("beginNumber", param.nBeginNumber)("count", param.nCount);
}

void Fields(Io& io, NumberStatGroupFindPage& page)
{
    io("info", List{page.nRetNum, page.pstuItems, page.nMaxNum, 0});
}

bool Fields(Io& io, NumberStatGroupNotice& notice)
{
    return io.Needs("Summary", notice.stuSummary);
}

}  // namespace kt::analysis
