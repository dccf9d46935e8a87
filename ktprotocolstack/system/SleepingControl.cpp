#include "ktprotocolstack/system/SleepingControl.h"

namespace kt::system {

void Fields(Io& io, SleepingControlCaps& r)
{
    io.At("caps").IfBool("Support", r.bSupport).IfInt("SleepingControlStrategy", r.nSleepingControlStrategy);
}

void Fields(Io& io, SleepingControlCapsInput& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::system
