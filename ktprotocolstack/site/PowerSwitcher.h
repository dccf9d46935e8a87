// Power switchers that measure what flows through them, and smart power switches.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/site/ChannelReadings.h"

namespace kt::site {

using PowerInterfaceType = InterfaceType;

struct PowerSwitcherInterfaceInfo
{
    int32_t voltage;
    int32_t current;
    int32_t powerValue;
    PowerInterfaceType interfaceType;
    uint8_t byReserved[256];
};
void Fields(Io& io, PowerSwitcherInterfaceInfo& r);

struct PowerSwitcherNotifyInfo
{
    int32_t count;
    PowerSwitcherInterfaceInfo interfaces[3];
    int32_t electricity;
    int32_t activePower;
    int32_t powerFactor;
    int32_t channel;
    uint8_t byReserved[1008];
};
void Fields(Io& io, PowerSwitcherNotifyInfo& r);

struct PowerSwitcherConfigParam
{
    uint32_t dwSize = sizeof(PowerSwitcherConfigParam);
    Limits currentRange;  // this and the next: two zeros change nothing
    Limits voltageRange;
    int32_t commChannel;
};
static_assert(sizeof(PowerSwitcherConfigParam) == 24);
void Fields(Io& io, PowerSwitcherConfigParam& r);

using PowerSwitcherAttachParam = ChannelFilterParam;
using CAttachPowerSwitcher = Attach<"PowerSwitcher.attach", "client.notifyPowerInfo", PowerSwitcherNotifyInfo,
                                    PowerSwitcherAttachParam, Proc::None, TakesSid>;
using CDetachPowerSwitcher = Detach<"PowerSwitcher.detach">;
using CReqSetPowerSwitcherConfig = Request<"PowerSwitcher.setConfig", PowerSwitcherConfigParam>;

// ---- smart power switches ----

struct SmartPowerSwitchQueryParam
{
    uint32_t dwSize = sizeof(SmartPowerSwitchQueryParam);
    char serialNumber[32];
};
void Fields(Io& io, SmartPowerSwitchQueryParam& r);

struct SmartPowerSwitchControlParam
{
    uint32_t dwSize = sizeof(SmartPowerSwitchControlParam);
    char serialNumber[32];
    int32_t on;
    int32_t delay;
};
static_assert(sizeof(SmartPowerSwitchControlParam) == 44);
void Fields(Io& io, SmartPowerSwitchControlParam& r);

struct SmartPowerSwitchInfo
{
    uint32_t dwSize = sizeof(SmartPowerSwitchInfo);
    BOOL on;
    double power;
    double totalEnergy;
    double todayEnergy;
    double monthEnergy[31];  // of each day
};
bool Fields(Io& io, SmartPowerSwitchInfo& r);  // false for an answer without such a switch

inline constexpr auto PackSmartPowerSwitchQuery = &PackRecord<SmartPowerSwitchQueryParam>;
inline constexpr auto PackSmartPowerSwitchControl = &PackRecord<SmartPowerSwitchControlParam>;
inline constexpr auto ParseSmartPowerSwitchInfo = &ParseRecord<SmartPowerSwitchInfo>;

}  // namespace kt::site
