#include "ktprotocolstack/site/AirCondition.h"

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

}  // namespace kt::site
