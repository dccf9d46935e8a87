#include "ktprotocolstack/settings/RedundantPower.h"

using Qorlix::Json::Io;

bool Fields(Io& io, QX_RedundantPowerState& power)
{
    static constexpr const char* kStates[] = {"", "On", "Off", "OnFault"};
    if (!io.Has("state", Qorlix::Json::arrayValue)) return false;
    io("state", Qorlix::Json::Each(power.nPowerNum, power.emStates, [](Io& supply, int32_t& state) {
           supply("Switch", Qorlix::Json::Names{state, kStates});
       }));
    return true;
}
