// Air conditioners behind a device. The later requests go to the instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

inline constexpr const char* kAirConditionSetModes[] = {"", "Auto", "Hot", "Cold", "Wet", "Wind"};
using AirConditionSetMode = Named<kAirConditionSetModes>;

struct AirConditionSetModeParam
{
    uint32_t dwSize = sizeof(AirConditionSetModeParam);
    char deviceId[48];
    AirConditionSetMode mode;
    int32_t temperature;
};
static_assert(sizeof(AirConditionSetModeParam) == 60);
void Fields(Io& io, AirConditionSetModeParam& r);

inline constexpr const char* kWindModes[] = {"", "Stop", "Auto", "High", "Middle", "Low"};
using WindMode = Named<kWindModes>;

struct AirConditionSetWindModeParam
{
    uint32_t dwSize = sizeof(AirConditionSetWindModeParam);
    char deviceId[48];
    WindMode windMode;
};
static_assert(sizeof(AirConditionSetWindModeParam) == 56);
void Fields(Io& io, AirConditionSetWindModeParam& r);

struct AirConditionState
{
    uint32_t dwSize = sizeof(AirConditionState);
    BOOL online;
    BOOL on;
    int32_t temperature;  // as set
    AirConditionSetMode mode;
    WindMode windMode;
    float actualTemperature;
};
static_assert(sizeof(AirConditionState) == 28);
void Fields(Io& io, AirConditionState& r);

struct AirConditionStateInfo
{
    uint32_t dwSize = sizeof(AirConditionStateInfo);
    char deviceId[48];
    AirConditionState state;
};
static_assert(sizeof(AirConditionStateInfo) == 80);
void Fields(Io& io, AirConditionStateInfo& r);

using CReqAirConditionInstance = Instance<"AirCondition.factory.instance", Member<"DeviceID", char[49]>>;
using CReqAirConditionDestroy = Request<"AirCondition.destroy">;
using CReqAirConditionOpen = Request<"AirCondition.open">;
using CReqAirConditionClose = Request<"AirCondition.close">;
using CReqAirConditionsSetTemperature = Request<"AirCondition.setTemperature", Member<"temperature", int32_t>>;
using CReqAirConditionsAdjustTemperature = Request<"AirCondition.adjustTemperature", Member<"Scale", int32_t>>;
using CReqAirConditionsSetMode = Request<"AirCondition.setMode", AirConditionSetModeParam>;
using CReqAirConditionsSetWindMode = Request<"AirCondition.setWindMode", AirConditionSetWindModeParam>;
using CReqAirConditionsGetState = Request<"AirCondition.getState", None, AirConditionStateInfo>;

}  // namespace kt::site
