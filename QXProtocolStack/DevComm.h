// Communication modules.
#pragma once

#include "QXProtocolStack/Request.h"

namespace QX_QORLIX {

struct DevCommChannel
{
    uint32_t nChannel = UINT32_MAX;
};
void Fields(Io& io, DevCommChannel& channel);
using CReqDevCommInstance = Instance<"devComm.factory.instance", DevCommChannel>;
using CReqDevCommDestroy = Request<"devComm.destroy">;

struct DevCommCapsInfo
{
    char szMode[32];
    int32_t bInternal;
    char szBus[16];
};
void Fields(Io& io, DevCommCapsInfo& caps);
using CReqDevCommCaps = Request<"devComm.getCaps", None, Member<"caps", DevCommCapsInfo>>;

}  // namespace QX_QORLIX
