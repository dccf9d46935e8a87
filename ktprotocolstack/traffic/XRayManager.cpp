#include "ktprotocolstack/traffic/XRayManager.h"

#include <algorithm>

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::traffic {

void Fields(Io& io, XRayMassStatisticsAttachParam& r)
{
    io.At("Condition")("UUID", r.UUID);
}

void Fields(Io& io, XRayStatisticsAckParam& r)
{
    io("SID", r.SID)("StatisticsInfoID", r.statisticsInfoID)("UUID", r.UUID);
}

void Fields(Io& io, XRayMassStatisticsAckParam& r)
{
    io.At("AckInfo")("StatisticsInfoID", r.statisticsInfoID)("UUID", r.UUID);
}

void Fields(Io& io, XRayStatisticsDetachParam& r)
{
    io("SID", r.SID)("UUID", r.UUID);
}

void Fields(Io& io, XRayMassStatisticsDetachParam& r)
{
    io("SID", r.SID).At("Condition")("UUID", r.UUID);
}

void Fields(Io& io, XRayPackageStatisticsNotify& r)
{
    io("UUID", r.UUID)("NeedAck", IsOne{r.needAck})("StatisticsInfoID", r.statisticsInfoID);
    io("TotalCount", r.totalCount)("StartTime", TimeText{r.startTime, Milliseconds});
    io("EndTime", TimeText{r.endTime, Milliseconds});
    io("StatisticsByGrade", List{r.gradeCount, r.grades})("StatisticsByType", List{r.typeCount, r.types});
}

void Fields(Io& io, XRayMassStatisticsNotify& r)
{
    Io info = io.At("Info");
    info.IfPresent("StatisticsInfos", r.infos);  // first: without memory for them nothing is there to acknowledge
    info("UUID", r.UUID)("NeedAck", IsOne{r.needAck})("StatisticsInfoID", r.statisticsInfoID);
    info.IfPresent("StatiticsType", UnsignedPlusOne{r.statisticsType});
}

void Fields(Io& io, XRayStatisticsCondition& r)
{
    io("channels", List{r.channelCount, r.channels});
    io.At("condition")("StartTime", TimeText{r.startTime, Standard})("EndTime", TimeText{r.endTime, Standard});
}

void Fields(Io& io, XRayPackInfo& r)
{
    if (!io.Has()) return;
    if (io.reads) std::ranges::fill(r.gradePack, 0);
    io("TotalNum", r.totalNum)("GradePack", r.gradePack)("Channel", r.channel);
    if (!io.Has("TypeNum")) return;
    Io types = io.At("TypeNum");
    for (size_t i = 0; i < std::size(r.typeNum); ++i) types(kXRayObjectTypes[i], r.typeNum[i]);
}

void Fields(Io& io, XRayPackInfoList& r)
{
    io("packinfo", List{r.count, r.infos});
}

void Fields(Io& io, XRayStatisticsAttachParam& r)
{
    io("UUID", r.UUID);
}

}  // namespace kt::traffic
