#include "ktprotocolstack/servers/VideoStatServer.h"

#include "Utils/Log.h"

namespace kt::servers {

bool Fields(Io& io, HeatMapQueryParam& r)
{
    io("SID", r.nSID);
    Io condition = io.At("condition");
    condition("PlanID", r.nPlanID)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    condition("HeatMapType", r.emHeatMapType);
    if (r.emHeatMapType < 1 || r.emHeatMapType > 3)
        return LOG_FAIL(false, "m_pstuIn->emHeatMapType is Unknown or value is out of range");
    return true;
}

void Fields(Io& io, HeatMapNotifyInfo& r)
{
    io("HeatMapType", r.emHeatMapType)("Token", r.nToken);
}

void Fields(Io& io, HeatMapMetaDataAttachParam& r)
{
    if (io.reads) r.bCondition = io.Has("condition");
    if (r.bCondition != 1) return;
    Io condition = io.At("condition");
    condition("OverX", r.nOverX)("OverY", r.nOverY)("OverTimeUpload", r.nOverTimeUpload);
    condition("OverPieceUpload", r.nOverPieceUpload);
}

void Fields(Io& io, HeatMapMetaDataItem& r)
{
    io("ObjectID", r.nObjectID)("PersonX", r.nPersonX)("PersonY", r.nPersonY)("Duration", r.nDuration);
    io("StartTime", r.stuStartTime);
}

void Fields(Io& io, HeatMapMetaDataNotifyInfo& r)
{
    io("Channel", r.nChannel)("MetaData", r.stuItems);
}

void Fields(Io& io, VideoStatAreaInfo& r)
{
    io("AreaID", r.nAreaID)("AreaName", r.szAreaName)("Type", r.emType);
    io("DetectRegion", List{r.nPointNum, r.stuDetectRegion});
}

void Fields(Io& io, VideoStatAreaInfoResult& r)
{
    io("Channel", r.nChannel)("info", List{r.nAreaNum, r.stuAreas});
}

void Fields(Io& io, VideoStatisticsAttachParam& r)
{
    Io condition = io.At("condition");
    condition("RuleType", r.szRuleType)("Granularity", r.emGranularity)("Cycle", r.nCycle);
    condition("StartTime", r.szStartTime)("MinStayTime", List{r.nMinStayTimeNum, r.nMinStayTimes});
}

void Fields(Io& io, VideoStatisticsStreamInfo& r)
{
    Io info = io.At("info");
    info("Channel", r.nChannel)("PtzPresetId", r.nPtzPresetId)("RuleName", r.szRuleName)("StartTime", r.szStartTime);
    info("RuleType", r.szRuleType)("Granularity", r.emGranularity)("Cycle", r.nCycle);
    info("AreaID", r.nAreaID)("EnteredSubtotal", r.nEnteredSubtotal)("ExitedSubtotal", r.nExitedSubtotal);
    Io inside = info("PassedSubtotal", r.nPassedSubtotal).At("InsideSubtotal");
    inside("Total", r.nInsideTotal)("TotalStayTime", r.nInsideTotalStayTime);
    inside("ManStaySummary", List{r.nManStayNum, r.nManStaySummary});
    inside("TotalStayTimeSummary", List{r.nStayTimeNum, r.nTotalStayTimeSummary});
}

void Fields(Io& io, VideoStatSubtotal& r)
{
    io("Total", r.nTotal)("Hour", r.nHour)("Today", r.nToday)("TotalInTimeSection", r.nTotalInTimeSection);
    io("TotalNonMotor", r.nTotalNonMotor)("HourNonMotor", r.nHourNonMotor)("TodayNonMotor", r.nTodayNonMotor);
    io("TotalPig", r.nTotalPig)("HourPig", r.nHourPig)("TodayPig", r.nTodayPig);
    io("TotalPigInTimeSection", r.nTotalPigInTimeSection);
}

void Fields(Io& io, VideoStatStayEntry& r)
{
    io("EnterTime", r.stuEnterTime)("ExitTime", r.stuExitTime);
}

void Fields(Io& io, VideoStatInside& r)
{
    io("Total", r.nTotal)("Today", r.nToday)("TotalNonMotor", r.nTotalNonMotor)("TodayNonMotor", r.nTodayNonMotor);
    io("NonMotorStayStat", List{r.nNonMotorStayNum, r.stuNonMotorStays});
    if (!io.Has()) return;
    io("TotalPig", r.nTotalPig)("TodayPig", r.nTodayPig).IfArray("ManStayStat", List{r.nManStayNum, r.stuManStays});
    io.IfArray("PigStayStat", List{r.nPigStayNum, r.stuPigStays});
}

void Fields(Io& io, VideoStatSummaryInfo& r)
{
    if (io.reads) r.emRuleType = "NumberStat";
    io("Channel", r.nChannel)("RuleName", r.szRuleName)("UTC", Utc{r.stuTime})("EnteredSubtotal", r.stuEntered);
    io("ExitedSubtotal", r.stuExited)("InsideSubtotal", r.stuInside).IfPresent("PassedSubtotal", r.stuPassed);
    io.IfPresent("RuleType", r.emRuleType).IfPresent("PlanID", r.nPlanID).IfPresent("AreaID", r.nAreaID);
}

bool ParseVideoStatSummaryItem(const Value& holder, const std::string& name, VideoStatSummaryInfo* out)
{
    return ParseRecord(holder[name], out);
}

bool ParseVideoStatSummary(const Value& holder, VideoStatSummaryInfo* out)
{
    return ParseVideoStatSummaryItem(holder, holder["VideoStatSummary"].isNull() ? "summary" : "VideoStatSummary", out);
}

void Fields(Io& io, HeatMapQueryResult& r)
{
    io("Token", r.nToken);
}

}  // namespace kt::servers
