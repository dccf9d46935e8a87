/*
 * Reads what traffic devices report: passing vehicles with the lane flows, and period statistics,
 * which go to the decoder for smart events.
 */
#include "ktprotocolstack/video/TrafficFlowStat.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::video {

void Fields(Io& io, VehicleInOutInfo& r)
{
    // UTC and UTCMS share stuUTC; the second sets just the milliseconds.
    io("Name", r.szName)("PTS", r.dbPTS)("UTC", Utc{r.stuUTC})("UTCMS", r.stuUTC.nMillisecond);
    io("Sequence", r.dwSequence)("FrameSequence", r.nFrameSequence)("RadarInstallAngle", r.dbRadarInstallAngle);
    // With no elements, the earlier objects and their count stay.
    if (io.HasElements("ObjectList", 1))
        io("ObjectList", OwnedList<VehicleInOutObjectInfo>{r.nObjectNum, r.pstuObjects, INT32_MAX});
    if (io.HasElements("FlowPackets", 1)) io("FlowPackets", List{r.nLaneFlowNum, r.stuLaneFlows});
}

void Fields(Io& io, TrafficFlowPeriodStat& stat)
{
    if (!io.reads) return;
    stat.record = smartevents::DecodeEventData(GetRuleTypeByName("TrafficFlowStat"), io.In()["TrafficFlowStatData"]);
}

}  // namespace kt::video
