// What a traffic device counted on one lane during a period.
#pragma once

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Time.h"

namespace kt {

struct TrafficFlowInfo
{
    char szMachineAddress[256];
    char szMachineName[256];
    char szDrivingDirection[3][32];  // the direction, and where the road comes from and goes to
    int32_t nLane;
    QX_DateTimeEx stuUTC;
    int32_t nPeriod;
    int32_t nVehicles;
    float fAverageSpeed;
    float fAverageLength;
    float fTimeOccupyRatio;
    float fSpaceOccupyRatio;
    float fSpaceHeadway;
    float fTimeHeadway;
    float fDensity;
    int32_t nOverSpeedVehicles;
    int32_t nUnderSpeedVehicles;
    int32_t nLargeVehicles;
    int32_t nMediumVehicles;
    int32_t nSmallVehicles;
    int32_t nMotoVehicles;
    int32_t nLongVehicles;
    char szChannel[64];
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficFlowInfo) == 1800);
void Fields(Io& io, TrafficFlowInfo& flow);

struct VehicleTypeFlow  // how many of each type
{
    int32_t nPassengerCarVehicles;
    int32_t nLargeTruckVehicles;
    int32_t nMidTruckVehicles;
    int32_t nSaloonCarVehicles;
    int32_t nMicrobusVehicles;
    int32_t nMicroTruckVehicles;
    int32_t nTricycleVehicles;
    int32_t nMotorcycleVehicles;
    int32_t nPasserbyVehicles;
    int32_t nBusVehicles;
    int32_t nMPVVehicles;
    int32_t nMidPassengerCarVehicles;
    int32_t nMiniCarriageVehicles;
    int32_t nOilTankTruckVehicles;
    int32_t nPickupVehicles;
    int32_t nSUVVehicles;
    int32_t nSuvMpvVehicles;
    int32_t nTankCarVehicles;
    int32_t nUnknownVehicles;
};
void Fields(Io& io, VehicleTypeFlow& flow);

struct TrafficFlowInfoEx
{
    TrafficFlowInfo stuFlow;
    double dbBackOfQueue;
    RoadRank emRank;
    int32_t nState;
};
void Fields(Io& io, TrafficFlowInfoEx& flow);

int ParseTrafficFlowStat(const Value& value, TrafficFlowInfo* flow);  // 0, or -1 without a record
int ParseTrafficFlowStatEx(const Value& value, TrafficFlowInfoEx* flow);

}  // namespace kt
