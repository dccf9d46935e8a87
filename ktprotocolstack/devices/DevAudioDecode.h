// The sound that a device can decode, and where it comes out.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct AudioDecodeCapsParam
{
    uint32_t dwSize = sizeof(AudioDecodeCapsParam);
    int32_t nChannel;
    int32_t nSourceType;
};
void Fields(Io& io, AudioDecodeCapsParam& r);

inline constexpr NamedNumber kAudioCompressions[] = {{"", 0},        {"G.711A", 1}, {"PCM", 2},
                                                     {"G.711Mu", 3}, {"AMR", 4},    {"AAC", 5},
                                                     {"G.726", 6},   {"G711A", 1},  {"G711U", 3}};
using AudioCompression = Named<kAudioCompressions>;

struct AudioDecodeFormat
{
    AudioCompression emCompression;
    uint32_t nFrequency;
    int32_t nDepth;
    uint32_t nPacketPeriod;
};
void Fields(Io& io, AudioDecodeFormat& r);

struct AudioDecodeCaps
{
    uint32_t dwSize = sizeof(AudioDecodeCaps);
    AudioDecodeFormat stuFormats[64];
    int32_t nFormatNum;
};
bool Fields(Io& io, AudioDecodeCaps& r);  // false: no list

struct AudioMatrixOutputItem
{
    int32_t nMatrix;
    int32_t nOutputNum;
    int32_t nOutputs[8];
};
void Fields(Io& io, AudioMatrixOutputItem& r);

struct AudioMatrixOutputConfig
{
    uint32_t dwSize = sizeof(AudioMatrixOutputConfig);
    BOOL bEnable;
    int32_t nItemNum;
    AudioMatrixOutputItem stuItems[4];
};
void Fields(Io& io, AudioMatrixOutputConfig& r);

using CReqAudioDecodeCaps = Request<"devAudioDecode.getCaps", AudioDecodeCapsParam, AudioDecodeCaps>;

inline constexpr auto PackAudioMatrixOutput = &PackRecord<AudioMatrixOutputConfig>;

}  // namespace kt::devices
