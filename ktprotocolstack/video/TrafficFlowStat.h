// What a traffic device counts: vehicles that come and go, and the flow on each lane.
#pragma once

#include "Utils/EventRow.h"
#include "ktprotocolstack/events/VehicleEvents.h"
#include "ktprotocolstack/video/DevVideoAnalyse.h"

namespace kt::video {

using VehicleInOutObjectInfo = events::RadarObject;
using LaneFlowInfo = events::RadarFlowPacket;

struct VehicleInOutInfo
{
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwSequence;
    int32_t nFrameSequence;
    int32_t nObjectNum;
    Owned<VehicleInOutObjectInfo> pstuObjects;  // those of the last notification that had any, like the flows
    int32_t nLaneFlowNum;
    LaneFlowInfo stuLaneFlows[8];
    double dbRadarInstallAngle;
};
void Fields(Io& io, VehicleInOutInfo& info);

using CAttachVehicleInOutAnalyseProc =
    Attach<"trafficFlowStat.attachRealFlow", "", VehicleInOutInfo, None, Proc::None, kAnalyseWays | BesideParams>;
using CDetachVehicleInOutAnalyseProc = Detach<"trafficFlowStat.detachRealFlow", Answer::Any, SignedSid | ObjectAlways>;

struct TrafficFlowPeriodStat
{
    AnyRecord record;  // smartevents::DEV_EVENT_TRAFFIC_FLOW_STAT_INFO
};
void Fields(Io& io, TrafficFlowPeriodStat& stat);

using CAttachTrafficFlowPeriodStat = Attach<"trafficFlowStat.attachPeriodStat", "client.notifyFlowStatInfoEx",
                                            TrafficFlowPeriodStat, None, Proc::None, From<"info">, kAnalyseWays>;
using CDttachTrafficFlowPeriodStat = Detach<"trafficFlowStat.detachPeriodStat", Answer::Any, SignedSid>;

}  // namespace kt::video
