#include "ktprotocolstack/base/TrafficFlow.h"

#include "ktprotocolstack/base/RoadUserTypes.h"

namespace kt {
void Fields(Io& io, TrafficFlowInfo& flow)
{
    io.IfPresent("MachineAddress", flow.szMachineAddress).IfPresent("MachineName", flow.szMachineName);
    io.IfPresent("DrivingDirection", flow.szDrivingDirection).IfPresent("Lane", flow.nLane);
    io.IfPresent("UTC", Utc{flow.stuUTC}).IfPresent("UTCMS", flow.stuUTC.nMillisecond);
    io.IfPresent("Period", flow.nPeriod).IfPresent("Vehicles", flow.nVehicles);
    io.IfPresent("AverageSpeed", flow.fAverageSpeed)
        .IfPresent("AverageLength", flow.fAverageLength)
        .IfPresent("TimeOccupyRatio", flow.fTimeOccupyRatio)
        .IfPresent("SpaceOccupyRatio", flow.fSpaceOccupyRatio)
        .IfPresent("SpaceHeadway", flow.fSpaceHeadway)
        .IfPresent("TimeHeadway", flow.fTimeHeadway)
        .IfPresent("Density", flow.fDensity);
    io.IfPresent("OverSpeedVehicles", flow.nOverSpeedVehicles)
        .IfPresent("UnderSpeedVehicles", flow.nUnderSpeedVehicles)
        .IfPresent("LargeVehicles", flow.nLargeVehicles)
        .IfPresent("MediumVehicles", flow.nMediumVehicles)
        .IfPresent("SmallVehicles", flow.nSmallVehicles)
        .IfPresent("MotoVehicles", flow.nMotoVehicles)
        .IfPresent("LongVehicles", flow.nLongVehicles);
    io.IfPresent("Channel", flow.szChannel);
}

void Fields(Io& io, TrafficFlowInfoEx& flow)
{
    Fields(io, flow.stuFlow);
    io.IfPresent("BackOfQueue", flow.dbBackOfQueue)("Rank", Names{flow.emRank, kRoadRanks})
        .IfPresent("State", flow.nState);
}

}  // namespace kt
