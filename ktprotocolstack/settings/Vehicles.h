// Speed cameras, vehicles, parking spaces and drones.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct SpeedMeasureLimit
{
    float SpeedLimit;
    float SpeedUpperLimit;
    Original original;
};
void Fields(Io& io, SpeedMeasureLimit& limit);
inline constexpr auto PackSpeedMeasureLimit = &PackRecord<SpeedMeasureLimit>;
inline constexpr auto ParseSpeedMeasureLimit = &ParseRecord<SpeedMeasureLimit>;

struct IdlingThreshold
{
    int32_t IdlingTimeThreshold;
    int32_t SpeedThreshold;
    Original original;
};
void Fields(Io& io, IdlingThreshold& threshold);
inline constexpr auto PackIdlingThreshold = &PackRecord<IdlingThreshold>;
inline constexpr auto ParseIdlingThreshold = &ParseRecord<IdlingThreshold>;

struct AccelerationThresholdInfo
{
    int32_t AccelerationThreshold;
    int32_t DecelerationThreshold;
    Original original;
};
void Fields(Io& io, AccelerationThresholdInfo& threshold);
inline constexpr auto PackAccelerationThreshold = &PackRecord<AccelerationThresholdInfo>;
inline constexpr auto ParseAccelerationThreshold = &ParseRecord<AccelerationThresholdInfo>;

struct RadarSpeedBand  // lower and upper
{
    int32_t TriggerSpeed[2];
    int32_t SpeedLimit[2];
};

struct RadarSpeedConfig
{
    int32_t Angle;
    BOOL LowSpeedTrigger;    // lower values are used
    BOOL SpeedLimitForSize;  // medium and big cars have values of their own
    RadarSpeedBand SmallCar;
    RadarSpeedBand MediumCar;
    RadarSpeedBand BigCar;
    char Name[256];
    int32_t Sensitivity;
    int32_t DetectMode;  // -1: not given
    Original original;
};
void Fields(Io& io, RadarSpeedConfig& radar);
inline constexpr auto PackRadarSpeedConfig = &PackRecord<RadarSpeedConfig>;
inline constexpr auto ParseRadarSpeedConfig = &ParseRecord<RadarSpeedConfig>;

struct PlateNumberText
{
    char PlateNumber[32];
    Original original;
};
void Fields(Io& io, PlateNumberText& plate);
inline constexpr auto PackPlateNumber = &PackRecord<PlateNumberText>;
inline constexpr auto ParsePlateNumber = &ParseRecord<PlateNumberText>;

struct ParkingSpaceState
{
    uint32_t dwSize = sizeof(ParkingSpaceState);
    int32_t channel;
    char ParkingNum[32];
    uint32_t PresetNum;
    int32_t HaveCar;  // this and the next: only 1 is sent as true
    int32_t ParkingFault;
    int32_t SnapTimes;
    int32_t SnapInterval;
};
void Fields(Io& io, ParkingSpaceState& space);
inline constexpr auto PackParkingSpaceState = &PackRecord<ParkingSpaceState>;

struct FlightInfo
{
    float Altitude;
    float Distance;
    float HorizontalSpeed;
    float VerticalSpeed;
    uint32_t RCLinkQuality;
};
void Fields(Io& io, FlightInfo& flight);
inline constexpr auto ParseFlightInfo = &ParseRecord<FlightInfo>;

}  // namespace kt::settings
