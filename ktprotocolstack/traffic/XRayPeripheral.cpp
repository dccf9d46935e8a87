#include "ktprotocolstack/traffic/XRayPeripheral.h"

namespace kt::traffic {

void Fields(Io& io, XRayPeripheralDevice& r)
{
    io("IP", r.IP)("Type", Range{r.type, 0, 2, 0});
}

void Fields(Io& io, XRayPeripheralDeviceList& r)
{
    io("DeviceList", List{r.count, r.devices});
}

}  // namespace kt::traffic
