#include "ktprotocolstack/site/AirCondition.h"

namespace kt::site {
namespace {

constexpr const char* kModes[] = {"", "Auto", "Hot", "Cold", "Wet", "Wind"};
constexpr const char* kWindModes[] = {"", "Stop", "Auto", "High", "Middle", "Low"};

}  // namespace

void Fields(Io& io, AirConditionSetModeParam& r)
{
    io("Mode", Names{r.mode, kModes})("Temperature", r.temperature);
}

void Fields(Io& io, AirConditionSetWindModeParam& r)
{
    io("Mode", Names{r.windMode, kWindModes});
}

void Fields(Io& io, AirConditionState& r)
{
    io("Online", r.online)("On", r.on)("Temperature", r.temperature)("ActualTemperature", r.actualTemperature);
    io("Mode", Names{r.mode, kModes, 0, NoCase})("WindMode", Names{r.windMode, kWindModes, 0, NoCase});
}

void Fields(Io& io, AirConditionStateInfo& r)
{
    io("State", r.state);
}

}  // namespace kt::site
