#include "ktprotocolstack/traffic/SecurityGateInfraredManager.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateSensorDataInfo& r)
{
    io("Channel", r.channel)("ElectricalLevel", Range{r.electricalLevel, 0, 1, -1});
}

void Fields(Io& io, SecurityGateSensorLevelResult& r)
{
    io("ElectricalLevel", Range{r.electricalLevel, 0, 1, -1});
}

void Fields(Io& io, SecurityGateSensorChannelParam& r)
{
    io("Channel", r.channel);
}

}  // namespace kt::traffic
