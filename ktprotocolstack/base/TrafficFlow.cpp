#include "ktprotocolstack/base/TrafficFlow.h"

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

void Fields(Io& io, VehicleTypeFlow& r)
{
    io("PassengerCarVehicles", r.nPassengerCarVehicles)("LargeTruckVehicles", r.nLargeTruckVehicles);
    io("MidTruckVehicles", r.nMidTruckVehicles)("SaloonCarVehicles", r.nSaloonCarVehicles);
    io("MicrobusVehicles", r.nMicrobusVehicles)("MicroTruckVehicles", r.nMicroTruckVehicles);
    io("TricycleVehicles", r.nTricycleVehicles)("MotorcycleVehicles", r.nMotorcycleVehicles);
    io("PasserbyVehicles", r.nPasserbyVehicles)("BusVehicles", r.nBusVehicles);
    io("MPVVehicles", r.nMPVVehicles)("MidPassengerCarVehicles", r.nMidPassengerCarVehicles);
    io("MiniCarriageVehicles", r.nMiniCarriageVehicles);
    io("OilTankTruckVehicles", r.nOilTankTruckVehicles)("PickupVehicles", r.nPickupVehicles);
    io("SUVVehicles", r.nSUVVehicles)("SuvMpvVehicles", r.nSuvMpvVehicles);
    io("TankCarVehicles", r.nTankCarVehicles)("UnknownVehicles", r.nUnknownVehicles);
}

void Fields(Io& io, TrafficFlowInfoEx& flow)
{
    Fields(io, flow.stuFlow);
    io.IfPresent("BackOfQueue", flow.dbBackOfQueue)("Rank", flow.emRank).IfPresent("State", flow.nState);
}

int ParseTrafficFlowStat(const Value& value, TrafficFlowInfo* flow)
{
    return ParseRecord(value, flow) ? 0 : -1;
}

int ParseTrafficFlowStatEx(const Value& value, TrafficFlowInfoEx* flow)
{
    return ParseRecord(value, flow) ? 0 : -1;
}

}  // namespace kt
