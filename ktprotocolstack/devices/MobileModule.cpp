#include "ktprotocolstack/devices/MobileModule.h"

namespace kt::devices {

void Fields(Io& io, MobileModuleName& r)
{
    io("name", r.emModule);
}

void Fields(Io& io, SimIdentity& r)
{
    io("IMSI", r.szIMSI)("ICCID", r.szICCID);
}

void Fields(Io& io, SimState& r)
{
    io("State", r.emState);
}

void Fields(Io& io, MobileModuleState& r)
{
    io.IfPresent("state", Range{r.nState, 0, 3, -1});
}

}  // namespace kt::devices
