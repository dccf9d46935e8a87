#include "ktprotocolstack/site/AiPickUp.h"

namespace kt::site {

void Fields(Io& io, AiPickUpChannelParam& r)
{
    io("channel", r.channel);
}

void Fields(Io& io, AiPickUpWorkStateInfo& r)
{
    io("State", r.state);
}

void Fields(Io& io, AiPickUpDeviceInfo& r)
{
    io("CPUMainVer", r.cpuMainVer)("CPUExtraVer", r.cpuExtraVer)("CPUAiVer", r.cpuAiVer)("MAC", r.mac)("IP", r.ip);
}

}  // namespace kt::site
