#include "ktprotocolstack/devices/WaterRadar.h"

namespace kt::devices {

void Fields(Io& io, WaterRadarObjectInfo& r)
{
    io("WaterLevel", r.fWaterLevel);
}

void Fields(Io& io, WaterRadarCaps& r)
{
    io("Support", r.bSupport);
}

}  // namespace kt::devices
