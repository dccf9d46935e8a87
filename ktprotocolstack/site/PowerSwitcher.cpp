#include "ktprotocolstack/site/PowerSwitcher.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::site {

void Fields(Io& io, PowerSwitcherInterfaceInfo& r)
{
    io("PowerVoltage", r.voltage)("PowerCurrent", r.current)("PowerValue", r.powerValue);
    io("InterfaceType", r.interfaceType);
}

void Fields(Io& io, PowerSwitcherNotifyInfo& r)
{
    io("Info", List{r.count, r.interfaces})("Electricity", r.electricity)("ActivePower", r.activePower);
    io("PowerFactor", r.powerFactor)("Channel", r.channel);
}

void Fields(Io& io, PowerSwitcherConfigParam& r)
{
    io.IfSet("CurrentRange", r.currentRange).IfSet("VoltageRange", r.voltageRange)("CommChannel", r.commChannel);
}

void Fields(Io& io, SmartPowerSwitchQueryParam& r)
{
    io("SN", r.serialNumber);
}

void Fields(Io& io, SmartPowerSwitchControlParam& r)
{
    int32_t on = r.on != 0;
    io("SN", r.serialNumber)("Cmd", Names{on, kOffOrOn})("Delay", r.delay);
    if (io.reads) r.on = on;
}

bool Fields(Io& io, SmartPowerSwitchInfo& r)
{
    if (!io.Has("info")) return false;
    Io info = io.At("info");
    info("OnOrOff", r.on)("Power", r.power)("EQTotal", r.totalEnergy)("EQToday", r.todayEnergy);
    info("EQMonth", r.monthEnergy);
    return true;
}

}  // namespace kt::site
