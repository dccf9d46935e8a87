#include "ktprotocolstack/traffic/XRayKeyManager.h"

namespace kt::traffic {

void Fields(Io& io, XRayKeyMessage& r)
{
    io.At("KeyMessage")("ClientType", r.clientType)("Key", r.key)("Action", r.action);
}

void Fields(Io& io, XRayKeyFuncState& r)
{
    io("Key", r.key)("State", r.state)("Value", r.value);
}

void Fields(Io& io, XRayKeyFuncStateList& r)
{
    io("States", List{r.count, r.states});
}

void Fields(Io& io, XRayKeyFuncStateNotify& r)
{
    io("StateInfo", List{r.count, r.states});
}

void Fields(Io& io, XRayKeyDetachParam& r)
{
    io("SID", r.SID)("ScreenID", r.screenID);
}

void Fields(Io& io, XRayKeyScreenParam& r)
{
    io("ScreenID", r.screenID);
}

}  // namespace kt::traffic
