// The sound that a device can decode, and where it comes out.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct AudioDecodeCapsParam
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t nSourceType;
};
void Fields(Io& io, AudioDecodeCapsParam& r);

struct AudioDecodeFormat
{
    int32_t emCompression;
    uint32_t nFrequency;
    int32_t nDepth;
    uint32_t nPacketPeriod;
};
void Fields(Io& io, AudioDecodeFormat& r);

struct AudioDecodeCaps
{
    uint32_t dwSize;
    AudioDecodeFormat stuFormats[64];
    int32_t nFormatNum;
};
bool Fields(Io& io, AudioDecodeCaps& r);  // false: no list

struct AudioOutputCaps
{
    uint32_t dwSize;
    uint32_t nLineOut;
    uint32_t nSpeaker;
};
bool Fields(Io& io, AudioOutputCaps& r);  // false: the device tells nothing

struct AudioMatrixOutputItem
{
    int32_t nMatrix;
    int32_t nOutputNum;
    int32_t nOutputs[8];
};
void Fields(Io& io, AudioMatrixOutputItem& r);

struct AudioMatrixOutputConfig
{
    uint32_t dwSize;
    BOOL bEnable;
    int32_t nItemNum;
    AudioMatrixOutputItem stuItems[4];
};
void Fields(Io& io, AudioMatrixOutputConfig& r);

using CReqAudioDecodeCaps = Request<"devAudioDecode.getCaps", AudioDecodeCapsParam, AudioDecodeCaps>;

namespace devAudioOutput {
using CReqGetCaps = Request<"devAudioOutput.getCaps", Member<"channel", int32_t>, AudioOutputCaps>;
}

}  // namespace kt::devices
