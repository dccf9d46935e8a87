// How sensitive a security gate is. The device spells the service so.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGateSensitivityConfig
{
    uint32_t dwSize = sizeof(SecurityGateSensitivityConfig);
    int32_t scene;  // 0 to 101, -1: another; the codes below likewise
    uint32_t securityLevel;
    uint32_t sensitivities[32];
    int32_t sensitivityCount;
    int32_t rateType;           // 0 or 1
    int32_t excludeSmallMetal;  // 0 to 2
    uint8_t byReserved[256];
    Original original;
};
void Fields(Io& io, SecurityGateSensitivityConfig& r);

struct SecurityGateSensitivityCaps
{
    uint32_t dwSize = sizeof(SecurityGateSensitivityCaps);
    uint32_t sensitivityMinValue;
    uint32_t sensitivityMaxValue;
    BOOL supportRateType;
    BOOL supportSecurityLevel;
    int32_t sensitivityModeCount;
    uint32_t sensitivityModes[128];
};
static_assert(sizeof(SecurityGateSensitivityCaps) == 536);
void Fields(Io& io, SecurityGateSensitivityCaps& r);

using CAttachSecurityGateSenvitityManager =
    SecurityGateAttach<"SecurityGateSenvitityManager.attachConfig", "client.notifySecurityGateSenvitityManager",
                       SecurityGateSensitivityConfig, "Config">;
using CDetachSecurityGateSenvitityManager = Detach<"SecurityGateSenvitityManager.detachConfig">;
using CGetSecurityGateSenvitityManagerConfig =
    Request<"SecurityGateSenvitityManager.getConfig", SecurityGateTimeoutParam, SecurityGateSensitivityConfig>;
using CSetSecurityGateSenvitityManagerConfig =
    Request<"SecurityGateSenvitityManager.setConfig", SecurityGateSensitivityConfig, None, Answer::Result>;
using CSecurityGateSenvitityManagerGetSensitivityCaps =
    Request<"SecurityGateSenvitityManager.getSensitivityCaps", None, SecurityGateSensitivityCaps>;

}  // namespace kt::traffic
