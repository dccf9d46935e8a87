#include "ktprotocolstack/devices/Light.h"

namespace kt::devices {

void Fields(Io& io, LightBrightness& r)
{
    io("Level", r.nLevel);
}

}  // namespace kt::devices
