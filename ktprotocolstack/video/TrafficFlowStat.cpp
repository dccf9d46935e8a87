#include "ktprotocolstack/video/TrafficFlowStat.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::video {

void Fields(Io& io, VehicleInOutInfo& r)
{
    io("Name", r.szName)("PTS", r.dbPTS)("UTC", Utc{r.stuUTC})("UTCMS", r.stuUTC.nMillisecond);
    io("Sequence", r.dwSequence)("FrameSequence", r.nFrameSequence)("RadarInstallAngle", r.dbRadarInstallAngle);
    const auto sent = [&](const char* key) { return io.HasElements(key, 1); };
    if (sent("ObjectList")) io.IfArray("ObjectList", OwnedList<events::RadarObject>{r.nObjectNum, r.pstuObjects, 1024});
    if (sent("FlowPackets")) io.IfArray("FlowPackets", List{r.nLaneFlowNum, r.stuLaneFlows});
}

void Fields(Io& io, TrafficFlowPeriodStat& stat)
{
    if (!io.reads) return;
    stat.record = smartevents::DecodeEventData(GetRuleTypeByName("TrafficFlowStat"), io.In()["TrafficFlowStatData"]);
}

bool CAttachVehicleInOutAnalyseProc::ParseResult(const Value& packet)
{
    if (packet["result"].isNull()) {
        Value notice;
        notice["params"] = packet;  // where the base looks for the members
        notice["params"]["SID"] = packet["params"]["SID"];
        return Attach::ParseResult(notice);
    }
    return Attach::ParseResult(packet);
}

}  // namespace kt::video
