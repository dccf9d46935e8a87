// What a display device accepts as advertisements.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::wall {

struct AdvertisementVideoCaps
{
    BOOL bSupport;
    int32_t nStreamTypeNum;
    int32_t emStreamTypes[32];  // 1 "H264", 2 "H264Private", 3 "H265", 4 "H265Private", 5 "MPEG4", 6 "MPEG4Private"
    uint32_t nMinWidth, nMaxWidth, nMinHeight, nMaxHeight;
};
void Fields(Io& io, AdvertisementVideoCaps& caps);

struct AdvertisementAudioFormat
{
    int32_t emCompression;  // 1 "PCM", 2 "ADPCM", 3 "G.711A", 4 "G.711Mu", 5 "G.726", 6 "G.729", 7 "MPEG2", 8 "AMR",
                            // 9 "AAC"
    uint32_t nFrequency;
    int32_t nDepth;  // 8 to 24
    int32_t nPacketPeriod;
};
void Fields(Io& io, AdvertisementAudioFormat& format);

struct AdvertisementAudioCaps
{
    BOOL bSupport;
    int32_t nFormatNum;
    AdvertisementAudioFormat stuFormats[64];
};
void Fields(Io& io, AdvertisementAudioCaps& caps);

struct AdvertisementPictureCaps
{
    BOOL bSupport;
    int32_t nTypeNum;
    int32_t emTypes[32];  // 1 "PNG", 2 "JPG", 3 "BMP"
    uint32_t nMinWidth, nMaxWidth, nMinHeight, nMaxHeight;
    uint32_t nOnePicMaxSize;
    uint32_t nMaxPicNums;
};
void Fields(Io& io, AdvertisementPictureCaps& caps);

struct AdvertisementCapsInfo
{
    BOOL bSupport;
    int32_t nFileStorageTypeNum;
    int32_t emFileStorageTypes[32];  // 1 "Local", 2 "FTP", 3 "HTTP"
    char szLocalPath[256];
    AdvertisementVideoCaps stuVideo;
    AdvertisementAudioCaps stuAudio;
    uint32_t nOneAVFileMaxSize;
    uint32_t nMaxAVFileNums;
    AdvertisementPictureCaps stuPicture;
};
void Fields(Io& io, AdvertisementCapsInfo& caps);

using AdvertisementSustainParam = Member<"Sustain", int32_t>;

using CReqAdvertiseMentCaps = Request<"VideoOutput.getAdvertisementCaps", None, AdvertisementCapsInfo, Answer::Params>;

}  // namespace kt::wall
