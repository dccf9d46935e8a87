#include "ktprotocolstack/devices/MobileModule.h"

namespace kt::devices {

constexpr const char* kModules[] = {"", "3G", "3G1", "3G2", "3G3"};
constexpr const char* kSimStates[] = {"Unknown", "Unexist", "Exist", "Unmatch", "Pinlock", "Puklock"};

void Fields(Io& io, MobileModuleName& r)
{
    io("name", Names{r.emModule, kModules});
}

void Fields(Io& io, SimIdentity& r)
{
    io("IMSI", r.szIMSI)("ICCID", r.szICCID);
}

void Fields(Io& io, SimState& r)
{
    io("State", Names{r.emState, kSimStates});
}

void Fields(Io& io, MobileModuleState& r)
{
    io.IfPresent("state", Range{r.nState, 0, 3, -1});
}

}  // namespace kt::devices
