#include "ktprotocolstack/devices/ThermoRefrigerate.h"

namespace kt::devices {

void Fields(Io& io, ThermoSensorControlParam& r)
{
    io("Channel", r.nChannel)("State", r.nState);
}

void Fields(Io& io, ThermoDelayShutDownParam& r)
{
    io("Channel", r.nChannel);
}

}  // namespace kt::devices
