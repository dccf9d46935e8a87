#include "ktprotocolstack/traffic/SecurityGateManager.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGatePeripheralPowerParam& r)
{
    io("PeripheralType", r.peripheralType)("SwitchPower", r.switchPower);
}

void Fields(Io& io, SecurityGatePeripheralInfo& r)
{
    io("TrafficLightState", Range{r.trafficLightState, 0, 3, -1});
}

}  // namespace kt::traffic
