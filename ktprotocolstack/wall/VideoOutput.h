// What a display device accepts as advertisements.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::wall {

inline constexpr const char* kAdvertisementVideoCapsStreamTypes[] = {
    "", "H264", "H264Private", "H265", "H265Private", "MPEG4", "MPEG4Private"};
using AdvertisementVideoCapsStreamType = Named<kAdvertisementVideoCapsStreamTypes>;

struct AdvertisementVideoCaps
{
    BOOL bSupport;
    int32_t nStreamTypeNum;
    AdvertisementVideoCapsStreamType emStreamTypes[32];
    uint32_t nMinWidth, nMaxWidth, nMinHeight, nMaxHeight;
};
void Fields(Io& io, AdvertisementVideoCaps& caps);

inline constexpr const char* kAdvertisementAudioFormatCompressions[] = {"",      "PCM",   "ADPCM", "G.711A", "G.711Mu",
                                                                        "G.726", "G.729", "MPEG2", "AMR",    "AAC"};
using AdvertisementAudioFormatCompression = Named<kAdvertisementAudioFormatCompressions>;

struct AdvertisementAudioFormat
{
    AdvertisementAudioFormatCompression emCompression;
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

inline constexpr const char* kAdvertisementCapsPictureTypes[] = {"", "PNG", "JPG", "BMP"};
using AdvertisementCapsPictureType = Named<kAdvertisementCapsPictureTypes>;

struct AdvertisementPictureCaps
{
    BOOL bSupport;
    int32_t nTypeNum;
    AdvertisementCapsPictureType emTypes[32];
    uint32_t nMinWidth, nMaxWidth, nMinHeight, nMaxHeight;
    uint32_t nOnePicMaxSize;
    uint32_t nMaxPicNums;
};
void Fields(Io& io, AdvertisementPictureCaps& caps);

inline constexpr const char* kStorageTypes[] = {"", "Local", "FTP", "HTTP"};
using StorageType = Named<kStorageTypes>;

struct AdvertisementCapsInfo
{
    BOOL bSupport;
    int32_t nFileStorageTypeNum;
    StorageType emFileStorageTypes[32];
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
