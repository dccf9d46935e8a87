#include "ktprotocolstack/site/AirCondition.h"

#include "Utils/ParamConvert.h"

namespace kt::site {

void Fields(Io& io, AirConditionSetModeParam& r)
{
    io("Mode", r.mode)("Temperature", r.temperature);
}

void Fields(Io& io, AirConditionSetWindModeParam& r)
{
    io("Mode", r.windMode);
}

void Fields(Io& io, AirConditionState& r)
{
    io("Online", r.online)("On", r.on)("Temperature", r.temperature)("ActualTemperature", r.actualTemperature);
    io("Mode", Names{r.mode, 0, NoCase})("WindMode", Names{r.windMode, 0, NoCase});
}

void Fields(Io& io, AirConditionStateInfo& r)
{
    io("State", r.state);
}

void CopyAirConditionOpenParam(const AirConditionOpenParam* from, AirConditionOpenParam* to)
{
    using T = AirConditionOpenParam;
    CopyFields(from, to, &T::deviceId);
}

void CopyAirConditionCloseParam(const AirConditionCloseParam* from, AirConditionCloseParam* to)
{
    using T = AirConditionCloseParam;
    CopyFields(from, to, &T::deviceId);
}

void CopyAirConditionSetTemperatureParam(const AirConditionSetTemperatureParam* from,
                                         AirConditionSetTemperatureParam* to)
{
    using T = AirConditionSetTemperatureParam;
    CopyFields(from, to, &T::deviceId, &T::temperature);
}

void CopyAirConditionAdjustTemperatureParam(const AirConditionAdjustTemperatureParam* from,
                                            AirConditionAdjustTemperatureParam* to)
{
    using T = AirConditionAdjustTemperatureParam;
    CopyFields(from, to, &T::deviceId, &T::scale);
}

void CopyAirConditionSetModeParam(const AirConditionSetModeParam* from, AirConditionSetModeParam* to)
{
    using T = AirConditionSetModeParam;
    CopyFields(from, to, &T::deviceId, &T::mode, &T::temperature);
}

void CopyAirConditionSetWindModeParam(const AirConditionSetWindModeParam* from, AirConditionSetWindModeParam* to)
{
    using T = AirConditionSetWindModeParam;
    CopyFields(from, to, &T::deviceId, &T::windMode);
}

void CopyAirConditionState(const AirConditionState* from, AirConditionState* to)
{
    using T = AirConditionState;
    CopyFields(from, to, &T::online, &T::on, &T::temperature, &T::mode, &T::windMode, &T::actualTemperature);
}

void CopyAirConditionStateInfo(const AirConditionStateInfo* from, AirConditionStateInfo* to)
{
    using T = AirConditionStateInfo;
    CopyFields(from, to, &T::deviceId, Nested(&T::state, CopyAirConditionState));
}

}  // namespace kt::site
