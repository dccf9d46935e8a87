// The audio of streams: how a device can encode it, and where it comes from.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

inline constexpr const char* kAudioStreams[] = {"Main", "Extra1", "Extra2", "Extra3", "Talkback"};
using AudioStream = Named<kAudioStreams>;

struct AudioStreamParam
{
    uint32_t dwSize = sizeof(AudioStreamParam);
    int32_t nChannel;
    AudioStream emStream;
};
void Fields(Io& io, AudioStreamParam& param);  // only sent
inline constexpr auto PackAudioStreamParams = &PackRecord<AudioStreamParam>;

inline constexpr NamedNumber kAudioCompressionTypes[] = {
    {"PCM", 1},    {"G.711A", 2}, {"AMR", 3},           {"G.711Mu", 4},  {"G.726", 5},  {"AAC", 8}, {"OGG", 9},
    {"G.729", 10}, {"MPEG2", 11}, {"MPEG2-Layer2", 12}, {"G.722.1", 13}, {"ADPCM", 21}, {"MP3", 22}};
using AudioCompressionType = Named<kAudioCompressionTypes>;

struct AudioFormatInfo
{
    AudioCompressionType emCompression;
    int32_t nDepth;
    int32_t nFrequency;
    int32_t nPacketPeriod;
};
void Fields(Io& io, AudioFormatInfo& format);

struct AudioFormatList
{
    uint32_t dwSize = sizeof(AudioFormatList);
    int32_t nFormatNum;
    AudioFormatInfo stuFormats[64];
};
void Fields(Io& io, AudioFormatList& list);
inline constexpr auto ParseAudioFormatList = &ParseRecord<AudioFormatList>;

struct AudioSourceCaps
{
    uint32_t dwSize = sizeof(AudioSourceCaps);
    BOOL bSupportSourceSelect;
    int32_t nSourceTypeNum;
    char szSourceTypes[16][32];
};
void Fields(Io& io, AudioSourceCaps& caps);
inline constexpr auto ParseAudioSourceCaps = &ParseRecord<AudioSourceCaps>;

}  // namespace kt::video
