// How a device registers with video platforms.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kIntervideoSelectProtocols[] = {"", "Gb28181"};
using IntervideoSelectProtocol = Named<kIntervideoSelectProtocols>;

struct IntervideoProtocolSelect
{
    uint32_t dwSize = sizeof(IntervideoProtocolSelect);
    IntervideoSelectProtocol emProtocol;
};
void Fields(Io& io, IntervideoProtocolSelect& protocol);

struct IntervideoProtocolInfo
{
    uint32_t dwSize = sizeof(IntervideoProtocolInfo);
    char szGb28181[16];
};
void Fields(Io& io, IntervideoProtocolInfo& info);

using CReqGetNewProtocolCaps =
    Request<"IntervideoManager.getNewProtocolCaps", None, Member<"NewProtocolCaps", int32_t>>;

}  // namespace kt::system
