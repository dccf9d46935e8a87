// What gates, scales and checkpoints measure of vehicles and their passengers.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt {

struct VehicleDimensions
{
    uint32_t dwVehId;
    uint32_t dwVehLength;
    uint32_t dwVehWidth;
    uint32_t dwVehHeight;
    uint32_t dwVehVolume;
    uint32_t dwLane;
    int32_t nDir;  // 2: the device's -1
    char szTime[32];
    uint32_t dwRailingHigh;
    uint32_t dwVehSpeed;
    int32_t nVehType;
    uint32_t dwAxisNum;
    uint32_t dwAxisType;
};
void Fields(Io& io, VehicleDimensions& vehicle);

struct PassengerInfo
{
    uint8_t byReserved[56];
    uint32_t dwFlag;
    char szName[256];
    char szCitizenID[32];
    DateTime stuDepartureTime;
    char szDestination[256];
    char szScheduleID[64];
};
void Fields(Io& io, PassengerInfo& passenger);

struct AxleInfo
{
    uint32_t dwAxleNum;
    uint32_t dwMaxDistance;
    uint32_t dwAxleWeightInfo[8];
    uint32_t dwAxleLengthInfo[7];
    uint32_t dwOverWeight;
    uint32_t dwTotalWeight;
    uint32_t dwAxisType;
    uint32_t dwSpeed;
};
void Fields(Io& io, AxleInfo& axles);

struct WeighInfo
{
    uint32_t dwRough;
    uint32_t dwTare;
    uint32_t dwNet;
    uint8_t byReserved[40];
    uint32_t dwAvailableSpaceNum;
    uint64_t nABSTime;
    uint32_t dwVehicleID;
    uint32_t dwOBUMAC;
    float fLeftTemperature;
    float fRightTemperature;
    float fHeadTemperature;
    MeasuredScale emTemperatureUnit;
    uint32_t dwReserved;
    uint32_t dwRadarTriggerLineNo;
};
void Fields(Io& io, WeighInfo& weigh);

inline constexpr auto ParseVehicleDimensions = &ParseRecord<VehicleDimensions>;
inline constexpr auto ParsePassengerInfo = &ParseRecord<PassengerInfo>;
inline constexpr auto ParseAxleInfo = &ParseRecord<AxleInfo>;
inline constexpr auto ParseWeighInfo = &ParseRecord<WeighInfo>;

}  // namespace kt
