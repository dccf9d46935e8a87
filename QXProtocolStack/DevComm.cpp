#include "QXProtocolStack/DevComm.h"

namespace QX_QORLIX {

void Fields(Io& io, DevCommChannel& channel)
{
    io("channel", channel.nChannel);
}

void Fields(Io& io, DevCommCapsInfo& caps)
{
    io("Mode", caps.szMode);
    io("IsInternal", Flag{caps.bInternal});
    io("Bus", caps.szBus);
}

}  // namespace QX_QORLIX
