#include "ktprotocolstack/devices/DevRegServer.h"

namespace kt::devices {

void Fields(Io& io, RegServerNetParam& r)
{
    io("RegID", r.szRegID);
}

bool Fields(Io& io, RegServerNetInfo& r)
{
    if (!io.Has("info")) return false;
    io.At("info")("Celluar", Range{r.nCellular, 0, 1, -1});
    return true;
}

}  // namespace kt::devices
