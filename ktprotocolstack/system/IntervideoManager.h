// How a device registers with video platforms.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kIntervideoProtocols[] = {"", "Gb28181"};
using IntervideoProtocol = Named<kIntervideoProtocols>;

struct IntervideoProtocolSelect
{
    uint32_t dwSize = sizeof(IntervideoProtocolSelect);
    IntervideoProtocol emProtocol;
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

inline constexpr auto PackIntervideoProtocolSelect = &PackRecord<IntervideoProtocolSelect>;
inline constexpr auto ParseIntervideoProtocolInfo = &ParseRecord<IntervideoProtocolInfo>;

}  // namespace kt::system
