#include "ktprotocolstack/video/AudioFormat.h"

namespace kt::video {

void Fields(Io& io, AudioStreamParam& param)
{
    if (io.reads) return;
    int32_t channel = param.nChannel;
    if (param.emStream.Is("Talkback") && channel < INT32_MAX) ++channel;  // talk channels count from 1
    io("stream", param.emStream)("channel", channel);
}

void Fields(Io& io, AudioFormatInfo& format)
{
    const auto integer = [](int32_t& field) { return Range{field, INT32_MIN, INT32_MAX, 0}; };
    io("Compression", format.emCompression)("Depth", integer(format.nDepth));
    io("Frequency", integer(format.nFrequency))("PacketPeriod", integer(format.nPacketPeriod));
}

void Fields(Io& io, AudioFormatList& list)
{
    io("formats", List{list.nFormatNum, list.stuFormats});
}

void Fields(Io& io, AudioSourceCaps& r)
{
    Io caps = io.At("caps");
    caps.IfPresent("SupportSourceSelect", r.bSupportSourceSelect);
    caps.IfPresent("SourceType", List{r.nSourceTypeNum, r.szSourceTypes});
}

}  // namespace kt::video
