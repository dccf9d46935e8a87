// The peripherals of a security gate: its traffic light, and their power.
#pragma once

#include "ktprotocolstack/base/Versioned.h"
#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGatePeripheralPowerParam
{
    uint32_t dwSize = sizeof(SecurityGatePeripheralPowerParam);
    int32_t peripheralType;
    uint32_t switchPower;
};
static_assert(sizeof(SecurityGatePeripheralPowerParam) == 12);
void Fields(Io& io, SecurityGatePeripheralPowerParam& r);

struct SecurityGatePeripheralInfo
{
    uint32_t dwSize = sizeof(SecurityGatePeripheralInfo);
    int32_t trafficLightState;  // 0 to 3
};
static_assert(sizeof(SecurityGatePeripheralInfo) == 8);
void Fields(Io& io, SecurityGatePeripheralInfo& r);

struct SecurityGatePeripheralNotifyInfo : Sized<SecurityGatePeripheralNotifyInfo, SecurityGatePeripheralInfo>
{
    uint8_t byReserved[256];
};
static_assert(sizeof(SecurityGatePeripheralNotifyInfo) == 264);

using CReqSecurityGateSwitchPeripheralPower =
    Request<"SecurityGateManager.switchPeripheralPower", SecurityGatePeripheralPowerParam, None, Answer::Result>;
using CAttachSecurityGateManager =
    SecurityGateAttach<"SecurityGateManager.attachPeripheralInfo", "client.notifySecurityGateManagerPeripheralInfo",
                       SecurityGatePeripheralNotifyInfo, "PeripheralInfo">;
using CDetachSecurityGateManager = Detach<"SecurityGateManager.detachPeripheralInfo">;
using CGetSecurityGateManagerInfo =
    Request<"SecurityGateManager.getPeripheralInfo", SecurityGateTimeoutParam, SecurityGatePeripheralInfo>;

}  // namespace kt::traffic
