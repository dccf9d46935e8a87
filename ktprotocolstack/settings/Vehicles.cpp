#include "ktprotocolstack/settings/Vehicles.h"

namespace kt::settings {

void Fields(Io& io, SpeedMeasureLimit& limit)
{
    io("SpeedMeasureLimit", limit.SpeedLimit)("SpeedUpperLimit", limit.SpeedUpperLimit);
}

void Fields(Io& io, IdlingThreshold& threshold)
{
    io("IdlingTimeThreshold", threshold.IdlingTimeThreshold)("SpeedThreshold", threshold.SpeedThreshold);
}

void Fields(Io& io, AccelerationThresholdInfo& threshold)
{
    io("AccelerationThreshold", threshold.AccelerationThreshold);
    io("DecelerationThreshold", threshold.DecelerationThreshold);
}

static void Element(Io& io, const char* key, int32_t (&speeds)[2], uint32_t i)
{
    Io list = io.At(key), speed = list.Element(i);
    Convert(speed, speeds[i]);
}

void Fields(Io& io, RadarSpeedConfig& radar)
{
    io("Angle", radar.Angle)("DetectMode", Default{radar.DetectMode, -1})("Sensitivity", radar.Sensitivity);
    io("Name", radar.Name)("LowSpeedTrigger", radar.LowSpeedTrigger)("SpeedLimitForSize", radar.SpeedLimitForSize);
    const bool all = io.IsWhole();  // what is switched off stays as it was
    for (uint32_t i = radar.LowSpeedTrigger || all ? 0 : 1; i < 2; ++i) {
        Element(io, "SmallCarTriggerSpeed", radar.SmallCar.TriggerSpeed, i);
        Element(io, "SmallCarSpeedLimit", radar.SmallCar.SpeedLimit, i);
        if (!radar.SpeedLimitForSize && !all) continue;
        Element(io, "MediumCarSpeedLimit", radar.MediumCar.SpeedLimit, i);
        Element(io, "BigCarSpeedLimit", radar.BigCar.SpeedLimit, i);
        if (i == 0) continue;  // larger cars have no lower trigger
        Element(io, "MediumCarTriggerSpeed", radar.MediumCar.TriggerSpeed, i);
        Element(io, "BigCarTriggerSpeed", radar.BigCar.TriggerSpeed, i);
    }
}

void Fields(Io& io, PlateNumberText& plate)
{
    io("PlateNumber", plate.PlateNumber);
}

void Fields(Io& io, ParkingSpaceState& space)
{
    io("ParkingNum", space.ParkingNum)("PresetNum", space.PresetNum)("HaveCar", FlagOne{space.HaveCar});
    io("ParkingFault", FlagOne{space.ParkingFault})("channel", space.channel);
    io("SnapTimes", space.SnapTimes)("SnapInterval", space.SnapInterval);
}

void Fields(Io& io, FlightInfo& flight)
{
    Io info = io.At("info");
    info("Altitude", flight.Altitude)("Distance", flight.Distance)("HorizontalSpeed", flight.HorizontalSpeed);
    info("VerticalSpeed", flight.VerticalSpeed)("RCLinkQuality", flight.RCLinkQuality);
}

}  // namespace kt::settings
