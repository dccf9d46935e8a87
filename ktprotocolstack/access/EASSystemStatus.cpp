#include "ktprotocolstack/access/EASSystemStatus.h"

namespace kt::access {

void Fields(Io& io, EASSystemStatus& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PowerFrequency", r.nPowerFrequency)("PowerVoltage", r.nPowerVoltage);
}

void Fields(Io& io, EASSystemStatusInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuStatus});
}

}  // namespace kt::access
