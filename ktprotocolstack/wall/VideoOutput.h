// What a display device accepts as advertisements.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::wall {

// AdvertisementStreamType is bound to this very table, so a change here affects how StreamType is
// converted wherever that type is used.
inline constexpr const char* kAdvertisementStreamTypes[] = {
    "", "H264", "H264Private", "H265", "H265Private", "MPEG4", "MPEG4Private"};
using AdvertisementStreamType = Named<kAdvertisementStreamTypes>;

struct AdvertisementVideoCaps
{
    BOOL bSupport;
    // Goes to List together with emStreamTypes, which has room for 32.
    int32_t nStreamTypeNum;
    AdvertisementStreamType emStreamTypes[32];
    // ListSizes reaches these by name, here and in AdvertisementPictureCaps, so they have to be
    // called the same in both.
    uint32_t nMinWidth, nMaxWidth, nMinHeight, nMaxHeight;
    // Fields does not list these bytes, so they take no part in the JSON.
    uint8_t byReserved[128];
};
void Fields(Io& io, AdvertisementVideoCaps& caps);

inline constexpr const char* kAdvertisementAudioCompressions[] = {"",      "PCM",   "ADPCM", "G.711A", "G.711Mu",
                                                                  "G.726", "G.729", "MPEG2", "AMR",    "AAC"};
using AdvertisementAudioCompression = Named<kAdvertisementAudioCompressions>;

// Lies 64 times in AdvertisementAudioCaps: 8 bytes more here would move whatever follows that
// array by 512.
struct AdvertisementAudioFormat
{
    AdvertisementAudioCompression emCompression;
    uint32_t nFrequency;
    int32_t nDepth;  // 8 to 24
    int32_t nPacketPeriod;
    uint8_t byReserved[128];
};
void Fields(Io& io, AdvertisementAudioFormat& format);

struct AdvertisementAudioCaps
{
    BOOL bSupport;
    // Counts the entries of stuFormats, each of which is converted by the Fields function above.
    int32_t nFormatNum;
    AdvertisementAudioFormat stuFormats[64];
};
void Fields(Io& io, AdvertisementAudioCaps& caps);

inline constexpr const char* kAdvertisementPictureTypes[] = {"", "PNG", "JPG", "BMP"};
using AdvertisementPictureType = Named<kAdvertisementPictureTypes>;

struct AdvertisementPictureCaps
{
    BOOL bSupport;
    int32_t nTypeNum;
    AdvertisementPictureType emTypes[32];
    uint32_t nMinWidth, nMaxWidth, nMinHeight, nMaxHeight;
    uint32_t nOnePicMaxSize;
    uint32_t nMaxPicNums;
    uint8_t byReserved[128];
};
void Fields(Io& io, AdvertisementPictureCaps& caps);

inline constexpr const char* kAdvertisementFileStorageTypes[] = {"", "Local", "FTP", "HTTP"};
using AdvertisementFileStorageType = Named<kAdvertisementFileStorageTypes>;

struct AdvertisementCapsInfo
{
    // Filled in by default and not listed in Fields, so it describes the record in memory and is
    // not sent.
    uint32_t dwSize = sizeof(AdvertisementCapsInfo);
    BOOL bSupport;
    int32_t nFileStorageTypeNum;
    AdvertisementFileStorageType emFileStorageTypes[32];
    // The Path within LocalStorage.
    char szLocalPath[256];
    uint8_t byReserved[128];
    // The three parts carry no dwSize of their own. If one of them grows, the members behind it
    // move, such as nOneAVFileMaxSize behind stuAudio; new members taken out of byReserved leave
    // the offsets as they are.
    AdvertisementVideoCaps stuVideo;
    AdvertisementAudioCaps stuAudio;
    uint32_t nOneAVFileMaxSize;
    uint32_t nMaxAVFileNums;
    AdvertisementPictureCaps stuPicture;
};
void Fields(Io& io, AdvertisementCapsInfo& caps);

struct AdvertisementSustainParam
{
    uint32_t dwSize = sizeof(AdvertisementSustainParam);
    int32_t nSustain;
};
void Fields(Io& io, AdvertisementSustainParam& param);
inline constexpr auto PackAdvertisementSustain = &PackRecord<AdvertisementSustainParam>;

using CReqAdvertiseMentCaps = Request<"VideoOutput.getAdvertisementCaps", None, AdvertisementCapsInfo, Answer::Params>;

}  // namespace kt::wall
