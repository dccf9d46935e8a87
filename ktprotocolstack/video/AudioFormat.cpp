#include "ktprotocolstack/video/AudioFormat.h"

namespace kt::video {

constexpr const char* kStreams[] = {"Main", "Extra1", "Extra2", "Extra3", "Talkback"};
constexpr NamedNumber kAudioCompressions[] = {
    {"PCM", 1},    {"G.711A", 2}, {"AMR", 3},           {"G.711Mu", 4},  {"G.726", 5},  {"AAC", 8}, {"OGG", 9},
    {"G.729", 10}, {"MPEG2", 11}, {"MPEG2-Layer2", 12}, {"G.722.1", 13}, {"ADPCM", 21}, {"MP3", 22}};

void Fields(Io& io, AudioStreamParam& param)
{
    if (io.reads) return;
    int32_t channel = param.nChannel;
    if (param.emStream == 4 && channel < INT32_MAX) ++channel;  // talk channels count from 1
    io("stream", Names{param.emStream, kStreams})("channel", channel);
}

void Fields(Io& io, AudioFormatInfo& format)
{
    io("Compression", Names{format.emCompression, kAudioCompressions}).IfInt("Depth", format.nDepth);
    io.IfInt("Frequency", format.nFrequency).IfInt("PacketPeriod", format.nPacketPeriod);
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
