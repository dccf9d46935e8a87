#include "ktprotocolstack/base/Traffic.h"

#include <algorithm>
#include <iterator>

namespace kt {
namespace {

void TemperatureFields(Io& io, WeighInfo& weigh)
{
    io("LeftTemperature", weigh.fLeftTemperature)("RightTemperature", weigh.fRightTemperature);
    io("HeadTemperature", weigh.fHeadTemperature);
    io("TemperatureUnit", weigh.emTemperatureUnit);
}

}  // namespace

void Fields(Io& io, VehicleDimensions& vehicle)
{
    io("VehId", vehicle.dwVehId)("VehLength", vehicle.dwVehLength)("VehWidth", vehicle.dwVehWidth);
    io("VehHeight", vehicle.dwVehHeight)("VehVolume", vehicle.dwVehVolume)("Lane", vehicle.dwLane);
    io("Time", vehicle.szTime)("RailingHigh", vehicle.dwRailingHigh)("VehSpeed", vehicle.dwVehSpeed);
    io("VehType", Range{vehicle.nVehType, 0, 9, 0})("AxisNum", vehicle.dwAxisNum)("AxisType", vehicle.dwAxisType);
    int32_t direction = vehicle.nDir == 2 ? -1 : vehicle.nDir;
    io("Dir", direction);
    if (io.reads && direction >= -1 && direction <= 1) vehicle.nDir = direction == -1 ? 2 : direction;
}

void Fields(Io& io, PassengerInfo& passenger)
{
    io("Flag", passenger.dwFlag)("Name", passenger.szName)("CitizenID", passenger.szCitizenID);
    io("DepartureTime", TimeText{passenger.stuDepartureTime, Slashed})("Destination", passenger.szDestination);
    io("ScheduleID", passenger.szScheduleID);
}

void Fields(Io& io, AxleInfo& axles)
{
    io("AxleNum", axles.dwAxleNum)("MaxDistance", axles.dwMaxDistance)("OverWeight", axles.dwOverWeight);
    io("TotalWeight", axles.dwTotalWeight)("AxisType", axles.dwAxisType)("Speed", axles.dwSpeed);
    if (io.reads) axles.dwAxleNum = std::min<uint32_t>(axles.dwAxleNum, uint32_t(std::size(axles.dwAxleWeightInfo)));
    // The device may list more weights and distances than it has axles.
    uint32_t weights = axles.dwAxleNum, distances = weights ? weights - 1 : 0;
    io("AxleWeightInfo", List(weights, axles.dwAxleWeightInfo, io.reads ? weights : 8, 0));
    io("AxleLengthInfo", List(distances, axles.dwAxleLengthInfo, io.reads ? distances : 7, 0));
}

void Fields(Io& io, WeighInfo& weigh)
{
    Io scale = io.At("WeighInfo");
    scale("Rough", weigh.dwRough)("Tare", weigh.dwTare)("Net", weigh.dwNet);
    Io radar = io.At("RadarFreeStream");
    radar("ABSTime", weigh.nABSTime)("VehicleID", weigh.dwVehicleID)("OBUMAC", weigh.dwOBUMAC);
    io.IfPresent("MeasureTemper", As<&TemperatureFields>(weigh));
    io("AvailableSpaceNum", weigh.dwAvailableSpaceNum)("RadarTriggerLineNo", weigh.dwRadarTriggerLineNo);
}

}  // namespace kt
