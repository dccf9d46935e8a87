// Air conditioners behind a device. The later requests go to the instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct AirConditionOpenParam
{
    uint32_t dwSize = sizeof(AirConditionOpenParam);
    char deviceId[48];
};

struct AirConditionCloseParam
{
    uint32_t dwSize = sizeof(AirConditionCloseParam);
    char deviceId[48];
};

struct AirConditionSetTemperatureParam
{
    uint32_t dwSize = sizeof(AirConditionSetTemperatureParam);
    char deviceId[48];
    int32_t temperature;
};

struct AirConditionAdjustTemperatureParam
{
    uint32_t dwSize = sizeof(AirConditionAdjustTemperatureParam);
    char deviceId[48];
    int32_t scale;  // the step by which the set temperature changes
};

inline constexpr const char* kAirConditionModes[] = {"", "Auto", "Hot", "Cold", "Wet", "Wind"};
using AirConditionMode = Named<kAirConditionModes>;

struct AirConditionSetModeParam
{
    uint32_t dwSize = sizeof(AirConditionSetModeParam);
    char deviceId[48];
    AirConditionMode mode;
    int32_t temperature;
};
static_assert(sizeof(AirConditionSetModeParam) == 60);
void Fields(Io& io, AirConditionSetModeParam& r);

inline constexpr const char* kAirConditionWindModes[] = {"", "Stop", "Auto", "High", "Middle", "Low"};
using AirConditionWindMode = Named<kAirConditionWindModes>;

struct AirConditionSetWindModeParam
{
    uint32_t dwSize = sizeof(AirConditionSetWindModeParam);
    char deviceId[48];
    AirConditionWindMode windMode;
};
static_assert(sizeof(AirConditionSetWindModeParam) == 56);
void Fields(Io& io, AirConditionSetWindModeParam& r);

struct AirConditionState
{
    uint32_t dwSize = sizeof(AirConditionState);
    BOOL online;
    BOOL on;
    int32_t temperature;  // as set
    AirConditionMode mode;
    AirConditionWindMode windMode;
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
using CReqAirConditionsGetState = Request<"AirCondition.getState", None, AirConditionStateInfo, Answer::Result>;

void CopyAirConditionOpenParam(const AirConditionOpenParam* from, AirConditionOpenParam* to);
void CopyAirConditionCloseParam(const AirConditionCloseParam* from, AirConditionCloseParam* to);
void CopyAirConditionSetTemperatureParam(const AirConditionSetTemperatureParam* from,
                                         AirConditionSetTemperatureParam* to);
void CopyAirConditionAdjustTemperatureParam(const AirConditionAdjustTemperatureParam* from,
                                            AirConditionAdjustTemperatureParam* to);
void CopyAirConditionSetModeParam(const AirConditionSetModeParam* from, AirConditionSetModeParam* to);
void CopyAirConditionSetWindModeParam(const AirConditionSetWindModeParam* from, AirConditionSetWindModeParam* to);
void CopyAirConditionState(const AirConditionState* from, AirConditionState* to);
void CopyAirConditionStateInfo(const AirConditionStateInfo* from, AirConditionStateInfo* to);

}  // namespace kt::site
