// How a device registers with video platforms.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct IntervideoProtocolSelect
{
    uint32_t dwSize;
    int32_t emProtocol;  // 1 "Gb28181"
};
void Fields(Io& io, IntervideoProtocolSelect& protocol);

struct IntervideoProtocolInfo
{
    uint32_t dwSize;
    char szGb28181[16];
};
void Fields(Io& io, IntervideoProtocolInfo& info);

using CReqGetNewProtocolCaps =
    Request<"IntervideoManager.getNewProtocolCaps", None, Member<"NewProtocolCaps", int32_t>>;

}  // namespace kt::system
