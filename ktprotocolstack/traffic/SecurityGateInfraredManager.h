// The infrared sensors of a security gate.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGateSensorDataInfo
{
    uint32_t dwSize = sizeof(SecurityGateSensorDataInfo);
    uint32_t channel;
    int32_t electricalLevel;  // 0 or 1
};
static_assert(sizeof(SecurityGateSensorDataInfo) == 12);
void Fields(Io& io, SecurityGateSensorDataInfo& r);

struct SecurityGateSensorLevelResult
{
    uint32_t dwSize = sizeof(SecurityGateSensorLevelResult);
    int32_t electricalLevel;
};
static_assert(sizeof(SecurityGateSensorLevelResult) == 8);
void Fields(Io& io, SecurityGateSensorLevelResult& r);

struct SecurityGateSensorChannelParam
{
    uint32_t dwSize = sizeof(SecurityGateSensorChannelParam);
    uint32_t channel;
};
void Fields(Io& io, SecurityGateSensorChannelParam& r);

using CAttachSecurityGateSensorData =
    SecurityGateAttach<"SecurityGateInfraredManager.attachSensorData", "client.notifySecurityGateInfraredManager",
                       SecurityGateSensorDataInfo, "Data">;
using CDetachSecurityGateSensorData = Detach<"SecurityGateInfraredManager.detachSensorData">;
using CGetSecurityGateSensorData =
    Request<"SecurityGateInfraredManager.getSensorData", SecurityGateSensorChannelParam, SecurityGateSensorLevelResult>;

}  // namespace kt::traffic
