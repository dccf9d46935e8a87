// What a traffic device counts: vehicles that come and go, and the flow on each lane.
#pragma once

#include "Utils/EventRow.h"
#include "ktprotocolstack/events/VehicleEvents.h"

namespace kt::video {

struct VehicleInOutInfo
{
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwSequence;
    int32_t nFrameSequence;
    int32_t nObjectNum;
    Owned<events::RadarObject> pstuObjects;  // those of the last notification that had any, like the flows
    int32_t nLaneFlowNum;
    events::RadarFlowPacket stuLaneFlows[8];
    double dbRadarInstallAngle;
};
void Fields(Io& io, VehicleInOutInfo& info);

// Its notifications carry their members beside "params".
class CAttachVehicleInOutAnalyseProc
    : public Attach<"trafficFlowStat.attachRealFlow", "", VehicleInOutInfo, None, Proc::None>
{
protected:
    bool ParseResult(const Value& packet) override;
};
using CDetachVehicleInOutAnalyseProc = Detach<"trafficFlowStat.detachRealFlow">;

struct TrafficFlowPeriodStat
{
    AnyRecord record;  // smartevents::DEV_EVENT_TRAFFIC_FLOW_STAT_INFO
};
void Fields(Io& io, TrafficFlowPeriodStat& stat);

using CAttachTrafficFlowPeriodStat = Attach<"trafficFlowStat.attachPeriodStat", "client.notifyFlowStatInfoEx",
                                            TrafficFlowPeriodStat, None, Proc::None, From<"info">>;
using CDttachTrafficFlowPeriodStat = Detach<"trafficFlowStat.detachPeriodStat">;

}  // namespace kt::video
