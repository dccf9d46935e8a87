#include "ktprotocolstack/traffic/VehiclesDistribution.h"

namespace kt::traffic {

void Fields(Io& io, VehiclesInfoParam& r)
{
    io("Channel", r.channel)("Region", List{r.regionPointCount, r.region});
}

void Fields(Io& io, VehiclesInfoResult& r)
{
    io.At("VehiclesInfo")("VehicleQuantity", r.vehicleQuantity);
}

void Fields(Io& io, VehiclesRuleData& r)
{
    io("PtzPresetId", r.ptzPresetId)("RuleId", r.ruleId)("RuleType", r.ruleType)("VehiclesNum", r.vehiclesNum);
    io("QueueLen", r.queueLen)("Region", List{r.regionPointCount, r.region})("VehiclesLimit", r.vehiclesLimit);
    io("RuleName", r.ruleName);
}

void Fields(Io& io, VehiclesDistributionData& r)
{
    io("SID", r.SID)("Channel", r.channel)("VehiclesData", List{r.ruleCount, r.rules});
}

void Fields(Io& io, VehiclesDistributionDetachParam& r)
{
    io("SID", r.SID)("Channel", r.channel);
}

void Fields(Io& io, VehiclesDistributionAttachParam& r)
{
    io("Channel", r.channel);
}

}  // namespace kt::traffic
