// Vehicles at fuel stations, and the cameras that watch them.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct GasStationCarParam
{
    uint32_t dwSize = sizeof(GasStationCarParam);
    uint32_t reserved;
    uint32_t requestTime;
    int32_t operationType;  // one below the device's
    uint32_t oilgunIndex;
    int32_t returnType;
};
static_assert(sizeof(GasStationCarParam) == 24);
void Fields(Io& io, GasStationCarParam& r);

inline constexpr const char* kGasStationCarCategories[] = {
    "",          "Other",        "MPV",        "SUV",      "LargeTruck", "MotorBus",        "Microbus",
    "Pickup",    "MiniCarriage", "MicroTruck", "Carriage", "MidTruck",   "MidPassengerCar", "Tricycle",
    "Motorcycle"};
using GasStationCarCategory = Named<kGasStationCarCategories>;

struct GasStationCarInfo
{
    uint32_t dwSize = sizeof(GasStationCarInfo);
    int32_t respondCode;  // 0 to 8, -1: another
    char plate[64];
    uint32_t carImageOffset;
    uint32_t carImageLength;
    uint8_t byReserved1[512];
    GasStationCarCategory category;
    uint8_t byReserved2[12];
};
static_assert(sizeof(GasStationCarInfo) == 608);
void Fields(Io& io, GasStationCarInfo& r);

struct VehicleFlowCameraInfo
{
    uint32_t channel;
    int32_t location;  // 1 to 3, 0: another
    uint8_t byReserved[512];
};
void Fields(Io& io, VehicleFlowCameraInfo& r);

struct VehicleFlowCameraList
{
    uint32_t dwSize = sizeof(VehicleFlowCameraList);
    int32_t count;
    VehicleFlowCameraInfo cameras[256];
};
static_assert(sizeof(VehicleFlowCameraList) == 133128);
void Fields(Io& io, VehicleFlowCameraList& r);

using CReqVehicleFlowStatGetGasStationCar =
    Request<"VehicleFlowStat.getGasStationCar", GasStationCarParam, GasStationCarInfo>;
using CReqVehicleFlowStatGetCameraList = Request<"VehicleFlowStat.getCameraList", None, VehicleFlowCameraList>;

}  // namespace kt::traffic
