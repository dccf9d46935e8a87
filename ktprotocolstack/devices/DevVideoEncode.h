// The encoder of one stream of a channel.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

using EncodeStreamType = uint32_t;  // of GetStreamTypeIndex (Utils/Text.h): 1 "Main", 2 "Extra1" … 9 "None"

struct VideoEncodeStream
{
    int32_t nChannel;
    EncodeStreamType emStream;
};
void Fields(Io& io, VideoEncodeStream& r);

struct SetEncodeDelayParam
{
    uint32_t dwSize = sizeof(SetEncodeDelayParam);
    int32_t nDelay;
};
void Fields(Io& io, SetEncodeDelayParam& r);

struct EncodeBitrateResult
{
    uint32_t dwSize = sizeof(EncodeBitrateResult);
    uint32_t nBitrate;
};
void Fields(Io& io, EncodeBitrateResult& r);

using CReqDevVideoEncodeInstance = Instance<"devVideoEncode.factory.instance", VideoEncodeStream>;
using CReqDevVideoEncodeDestroy = Request<"devVideoEncode.destroy">;
using CReqDevVideoEncodeSetEncodeDelay = Request<"devVideoEncode.setEncodeDelay", SetEncodeDelayParam>;
using CReqDevVideoEncodeGetEncodeBitrate = Request<"devVideoEncode.getBitrate", None, EncodeBitrateResult>;

}  // namespace kt::devices
