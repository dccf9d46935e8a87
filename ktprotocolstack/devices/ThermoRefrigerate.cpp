#include "ktprotocolstack/devices/ThermoRefrigerate.h"

namespace kt::devices {

void Fields(Io& io, ThermoSensorControlParam& r)
{
    io("Channel", r.nChannel)("State", r.nState);
}

}  // namespace kt::devices
