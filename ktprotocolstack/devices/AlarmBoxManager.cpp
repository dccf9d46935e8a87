#include "ktprotocolstack/devices/AlarmBoxManager.h"

namespace kt::devices {

bool Fields(Io& io, AlarmBoxCaps& r)
{
    Io caps = io.At("Caps");
    if (!caps.Has()) return false;
    caps("maxBoxNumber", r.nMaxBoxNumber)("maxInputPerBox", r.nMaxInputPerBox)("maxOutputPerBox", r.nMaxOutputPerBox);
    return true;
}

void Fields(Io& io, AlarmBoxVideoConnectionStatus& r)
{
    io("state", List{r.nCount, r.nStates});
}

}  // namespace kt::devices
