#include "ktprotocolstack/devices/DevVideoEncode.h"

#include "Utils/Text.h"

namespace kt::devices {

void Fields(Io& io, VideoEncodeStream& r)
{
    io("channel", r.nChannel);
    if (io.reads) return;
    io.Out()["group"] = 0;
    io.Out()["stream"] = GetStreamTypeName(r.emStream);
}

void Fields(Io& io, SetEncodeDelayParam& r)
{
    io("delay", r.nDelay);
}

void Fields(Io& io, EncodeBitrateResult& r)
{
    io("bitrate", r.nBitrate);
}

}  // namespace kt::devices
