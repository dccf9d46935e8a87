#include "ktprotocolstack/traffic/SecurityGateStatistics.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateStatisticsFindParam& r)
{
    io.At("Condition")("StartTime", r.startTime)("EndTime", r.endTime)("Granularity", r.granularity);
}

void Fields(Io& io, SecurityGateStatisticsFindResult& r)
{
    io("Token", r.token)("Total", r.total);
}

void Fields(Io& io, SecurityGateStatisticsNextParam& r)
{
    io("Token", r.token)("Count", r.count);
}

void Fields(Io& io, SecurityGateStatisticsPeriod& r)
{
    io("StartTime", r.startTime)("EndTime", r.endTime);
    Fields(io, r.counts);
    io("ClassifyResultStatistics", List{r.classCount, r.classes});
}

void Fields(Io& io, SecurityGateStatisticsNextResult& r)
{
    io("Found", r.found)("StatisticsList", List{r.periodCount, r.periods});
}

void Fields(Io& io, SecurityGateStatisticsAck& r)
{
    io("UUID", r.uuid)("StatisticsInfoID", r.statisticsInfoID)("SID", r.SID);
}

void Fields(Io& io, SecurityGateStatisticsSubscription& r)
{
    io("SID", r.SID)("UUID", r.uuid);
}

void Fields(Io& io, SecurityGateAlarmStatisticsInfo& r)
{
    io("UUID", r.uuid)("StatisticsInfoID", r.statisticsInfoID)("StartTime", r.startTime)("EndTime", r.endTime);
    Fields(io, r.counts);
    io("ClassifyResultStatistics", List{r.classCount, r.classes})("NeedAck", IsOne{r.needAck});
}

void Fields(Io& io, SecurityGateMassStatisticsItem& r)
{
    io("StartTime", r.startTime)("EndTime", r.endTime);
    Fields(io, r.counts);
    io("ClassifyResultStatistics", List{r.classCount, r.classes});
}

void Fields(Io& io, SecurityGateAlarmMassStatisticsInfo& r)
{
    io("UUID", r.uuid)("StatisticsInfoID", r.statisticsInfoID)("NeedAck", IsOne{r.needAck});
    io.IfPresent("StatiticsType", PlusOne{r.statisticsType});  // the device spells it so
    io.IfPresent("StatisticsInfos", OwnedList{r.count, r.items, 4096});
}

void Fields(Io& io, SecurityGateMassStatisticsAck& r)
{
    io("UUID", r.uuid)("StatisticsInfoID", r.statisticsInfoID);
}

void Fields(Io& io, SecurityGatePopulationInfo& r)
{
    io("PassPopulation", r.passPopulation)("MetalAlarmPopulation", r.metalAlarmPopulation);
    io("ReversePassPopulation", r.reversePassPopulation)("ReverseMetalAlarmPopulation", r.reverseMetalAlarmPopulation);
    io("TempNormalPopulation", r.tempNormalPopulation)("TempAlarmPopulation", r.tempAlarmPopulation);
}

}  // namespace kt::traffic
