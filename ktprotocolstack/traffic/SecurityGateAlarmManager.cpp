#include "ktprotocolstack/traffic/SecurityGateAlarmManager.h"

namespace kt::traffic {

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
    Io info = io.At("Info");
    info("UUID", r.uuid)("StatisticsInfoID", r.statisticsInfoID)("NeedAck", IsOne{r.needAck});
    info.IfPresent("StatiticsType", UnsignedPlusOne{r.statisticsType});  // the device spells it so
    info("StatisticsInfos", OwnedList<SecurityGateMassStatisticsItem>{r.count, r.items, UINT32_MAX});
}

void Fields(Io& io, SecurityGateMassStatisticsAck& r)
{
    io("UUID", r.uuid)("StatisticsInfoID", r.statisticsInfoID);
}

void Fields(Io& io, SecurityGateAlarmStatisticsAttachParam& r)
{
    io("UUID", r.uuid);
}

void Fields(Io& io, SecurityGateAlarmMassStatisticsAttachParam& r)
{
    io.At("Condition")("UUID", r.uuid);
}

}  // namespace kt::traffic
