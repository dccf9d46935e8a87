// The encoder of one stream of a channel.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct VideoEncodeStream
{
    int32_t nChannel;
    uint32_t emStream;  // of GetStreamTypeName
};
void Fields(Io& io, VideoEncodeStream& r);

using CReqDevVideoEncodeInstance = Instance<"devVideoEncode.factory.instance", VideoEncodeStream>;
using CReqDevVideoEncodeDestroy = Request<"devVideoEncode.destroy">;
using CReqDevVideoEncodeSetEncodeDelay = Request<"devVideoEncode.setEncodeDelay", Member<"delay", int32_t>>;
using CReqDevVideoEncodeGetEncodeBitrate = Request<"devVideoEncode.getBitrate", None, Member<"bitrate", uint32_t>>;

}  // namespace kt::devices
