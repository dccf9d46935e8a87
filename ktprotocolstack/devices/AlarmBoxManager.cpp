#include "ktprotocolstack/devices/AlarmBoxManager.h"

namespace kt::devices {

bool Fields(Io& io, AlarmBoxCaps& r)
{
    Io caps = io.At("Caps");
    caps("maxBoxNumber", r.nMaxBoxNumber)("maxInputPerBox", r.nMaxInputPerBox);
    caps("maxOutputPerBox", r.nMaxOutputPerBox);
    return !io.reads || !caps.In().isNull();
}

void Fields(Io& io, AlarmBoxVideoConnectionStatus& r)
{
    io("state", List{r.nCount, r.nStates});
}

}  // namespace kt::devices
