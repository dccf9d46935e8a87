// The audio of streams: how a device can encode it, and where it comes from.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

struct AudioStreamParam
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t emStream;  // 0: main, three extra streams, 4: talk
};
void Fields(Io& io, AudioStreamParam& param);  // only sent

struct AudioFormatInfo
{
    int32_t emCompression;  // 1: PCM, G.711A, AMR …
    int32_t nDepth;
    int32_t nFrequency;
    int32_t nPacketPeriod;
};
void Fields(Io& io, AudioFormatInfo& format);

struct AudioFormatList
{
    uint32_t dwSize;
    int32_t nFormatNum;
    AudioFormatInfo stuFormats[64];
};
void Fields(Io& io, AudioFormatList& list);

struct AudioSourceCaps
{
    uint32_t dwSize;
    BOOL bSupportSourceSelect;
    int32_t nSourceTypeNum;
    char szSourceTypes[16][32];
};
void Fields(Io& io, AudioSourceCaps& caps);

}  // namespace kt::video
