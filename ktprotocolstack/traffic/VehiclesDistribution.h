// How many vehicles stand in a region.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::traffic {

struct VehiclesInfoParam
{
    uint32_t dwSize = sizeof(VehiclesInfoParam);
    uint32_t channel;
    int32_t regionPointCount;
    ShortPoint region[32];
};
void Fields(Io& io, VehiclesInfoParam& r);

struct VehiclesInfoResult
{
    uint32_t dwSize = sizeof(VehiclesInfoResult);
    uint32_t vehicleQuantity;
    uint8_t byReserved[1024];
};
void Fields(Io& io, VehiclesInfoResult& r);

struct VehiclesRuleData
{
    uint32_t ptzPresetId;
    uint32_t ruleId;
    uint32_t ruleType;
    uint32_t vehiclesNum;
    uint32_t queueLen;
    UIntPair region[32];
    uint32_t regionPointCount;
    uint32_t vehiclesLimit;
    char ruleName[32];
};
void Fields(Io& io, VehiclesRuleData& r);

struct VehiclesDistributionData
{
    uint32_t SID;
    uint32_t channel;
    uint32_t ruleCount;
    VehiclesRuleData rules[16];
};
void Fields(Io& io, VehiclesDistributionData& r);

struct VehiclesDistributionDetachParam
{
    uint32_t SID;
    uint32_t channel;
};
void Fields(Io& io, VehiclesDistributionDetachParam& r);

struct VehiclesDistributionAttachParam
{
    uint32_t dwSize = sizeof(VehiclesDistributionAttachParam);
    uint32_t channel;
};
void Fields(Io& io, VehiclesDistributionAttachParam& r);

using CReqGetVehiclesInfo =
    Request<"vehiclesDistribution.getRealTimeVehiclesInfoByRegion", VehiclesInfoParam, VehiclesInfoResult>;
using CReqAttachVehiclesDistributionData =
    Attach<"vehiclesDistribution.attach", "client.notifyVehiclesData", VehiclesDistributionData,
           VehiclesDistributionAttachParam, Proc::None, TakesSid>;
using CReqDetachVehiclesDistributionData = Request<"vehiclesDistribution.detach", VehiclesDistributionDetachParam>;

}  // namespace kt::traffic
