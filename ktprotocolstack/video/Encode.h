// The encoder of a device: what it can encode, and which resolution and bit rate fill a disk in a given time.
#pragma once

#include <memory>
#include <string>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/video/AudioFormat.h"

namespace kt::video {

inline constexpr const char* kEncodeStreamTypes[] = {"Main", "Extra1", "Extra2", "Extra3", "Snapshot"};
using EncodeStreamType = Named<kEncodeStreamTypes, 0, ElseNothing>;

// Holds a std::string, so it must not be cleared or copied as raw memory; use
// CopyEncodeConfigCapsParam.
struct EncodeConfigCapsParam
{
    uint32_t dwSize = sizeof(EncodeConfigCapsParam);
    int32_t nChannel;
    EncodeStreamType emStream;
    std::string strConfig;  // a configuration to judge, as JSON
};
void Fields(Io& io, EncodeConfigCapsParam& param);  // only sent
void CopyEncodeConfigCapsParam(const EncodeConfigCapsParam* from, EncodeConfigCapsParam* to);

enum VideoStandard : int32_t  // decides about sizes like "D1"; other values mean Lines625
{
    Lines625,
    Lines525,
};

using VideoCompressionType = VideoCompression;

// The Byte form takes one byte, so the four profiles of EncodeFormatCapsInfo fill 4 bytes
// together.
inline constexpr const char* kH264ProfileTypes[] = {"", "Baseline", "Main", "Extended", "High"};
using H264ProfileType = Named<kH264ProfileTypes, 0, NoCase>::Byte;

struct ResolutionSize
{
    uint16_t wWidth;
    uint16_t wHeight;
};

struct EncodeFormatCapsInfo
{
    uint32_t dwSize = sizeof(EncodeFormatCapsInfo);
    AudioCompressionType emAudioCompressions[64];
    int32_t nAudioCompressionNum;
    uint32_t dwVideoCompressionMask;  // a bit for each VideoCompressionType
    // Filled from the list common to all compressions. When bIndividualResolution is set it stays
    // empty although nResolutionNum may not be 0; use stuIndividualResolutions with
    // nIndividualResolutionNum then.
    ResolutionSize stuResolutions[64];
    int32_t nResolutionFpsMax[64];
    int32_t nResolutionNum;  // with individual resolutions that of the last compression
    int32_t nMaxBitRate;
    int32_t nMinBitRate;
    H264ProfileType byH264Profiles[4];
    int32_t nH264ProfileNum;
    int32_t nMaxCifPFrameSize;
    int32_t nMinCifPFrameSize;
    // 0 when the device gave limits for each resolution; look in nResolutionFpsMax in that case.
    int32_t nFpsMax;
    ResolutionSize stuIndividualResolutions[16][64];  // for each bit of the mask
    BOOL bIndividualResolution;
    int32_t nIndividualResolutionNum[16];
};
// The individual lists make up most of it: 16 rows of 64 sizes at 4 bytes are 4096 of the 4976
// bytes.
static_assert(sizeof(EncodeFormatCapsInfo) == 4976);
void CopyEncodeFormatCapsInfo(const EncodeFormatCapsInfo* from, EncodeFormatCapsInfo* to);

struct EncodeConfigCapsInfo
{
    uint32_t dwSize = sizeof(EncodeConfigCapsInfo);
    EncodeFormatCapsInfo stuMainFormats[3];
    EncodeFormatCapsInfo stuExtraFormats[3];
    EncodeFormatCapsInfo stuSnapFormats[2];
    int32_t nMainFormatNum;
    int32_t nExtraFormatNum;
    int32_t nSnapFormatNum;
};
// Eight formats of 4976 bytes are 39808; dwSize and the three counts add 16.
static_assert(sizeof(EncodeConfigCapsInfo) == 39824);
void CopyEncodeConfigCapsInfo(const EncodeConfigCapsInfo* from, EncodeConfigCapsInfo* to);

void ParseEncodeConfigCaps(const Value& caps, VideoStandard standard, EncodeConfigCapsInfo* out);

// Set emVideoStandard before the answer is parsed, because names such as "D1" are turned into
// sizes at that moment and the names themselves are not kept.
class CReqEncodeGetCfgCaps : public Request<"encode.getConfigCaps", EncodeConfigCapsParam, None, Answer::Result>
{
public:
    VideoStandard emVideoStandard = Lines625;
    // Kept on the heap because it takes almost 40 KB. The request owns it and the pointer cannot
    // be replaced, so copy the contents if they are needed after the request is gone.
    const std::unique_ptr<EncodeConfigCapsInfo> caps = std::make_unique<EncodeConfigCapsInfo>();

protected:
    bool ParseResult(const Value& answer) override;
};
using CReqEncodeInstance = Instance<"encode.factory.instance">;
using CReqEncodeDestroy = Request<"encode.destroy">;
using CReqEncodeGetWholeState = Request<"encode.getWholeState", None, Member<"state", int32_t>, Answer::Always>;

// ---- plans ----

using ResolutionType = int32_t;  // see GetResolutionType and GetResolutionName of Utils/NameTables.h

// Asks which resolution and bit rate suit a given time and capacity; EncodePlanByResolutionParam
// asks the other way round, for the time that a given resolution and bit rate last.
struct EncodePlanParam
{
    uint32_t dwSize = sizeof(EncodePlanParam);
    uint32_t dwChannel;
    uint32_t dwExpectTime;
    uint32_t dwCapacity;
};
void Fields(Io& io, EncodePlanParam& param);

struct EncodePlanResult
{
    uint32_t dwSize = sizeof(EncodePlanResult);
    // Counts the valid entries of emResolutionTypes. An answer without that list does not reset
    // it, so start from a zeroed record.
    int32_t nResolutionTypeNum;
    ResolutionType emResolutionTypes[64];
    ResolutionType emResolution;
    uint32_t dwBitRate;
};
void Fields(Io& io, EncodePlanResult& result);

struct EncodePlanByResolutionParam
{
    uint32_t dwSize = sizeof(EncodePlanByResolutionParam);
    uint32_t dwChannel;
    ResolutionType emResolution;
    uint32_t dwBitRate;
    uint32_t dwCapacity;
};
void Fields(Io& io, EncodePlanByResolutionParam& param);

struct EncodePlanByResolutionResult
{
    uint32_t dwSize = sizeof(EncodePlanByResolutionResult);
    uint32_t dwExpectTime;
};
void Fields(Io& io, EncodePlanByResolutionResult& r);

using CReqEncodePlan = Request<"encode.getEncodePlan", EncodePlanParam, EncodePlanResult, Answer::Result, ObjectNever>;
using CReqEncodePlanByResolution = Request<"encode.getEncodePlanByResolution", EncodePlanByResolutionParam,
                                           EncodePlanByResolutionResult, Answer::Result, ObjectNever>;

// ---- settings ----

struct EncodeSmoothPair
{
    int32_t nIPSmooth;
    int32_t nAdaptEnable;  // sent as 1 or 0
    Original original;
};
void Fields(Io& io, EncodeSmoothPair& pair);

// Fields treats the two halves differently: stuExtra goes through whole, while reading leaves the
// other entries of stuMain, and the nAdaptEnable of its first, as they were.
struct EncodeSmoothInfo
{
    EncodeSmoothPair stuMain[4];  // only the nIPSmooth of the first travels
    EncodeSmoothPair stuExtra[4];
    Original original;
};
void Fields(Io& io, EncodeSmoothInfo& info);
inline constexpr auto PackEncodeSmoothInfo = &PackRecord<EncodeSmoothInfo>;
inline constexpr auto ParseEncodeSmoothInfo = &ParseRecord<EncodeSmoothInfo>;

struct EncodeStreamConfigItem
{
    int32_t nReserved;  // not sent
    // Room for 7 characters and the closing zero.
    char szCompression[8];
    int32_t nPolicy;
    BOOL bEnable;
    int32_t nWidth;
    int32_t nHeight;
    float fFPS;
};
void Fields(Io& io, EncodeStreamConfigItem& item);

// An item takes 32 bytes, so the record comes to 32780; mind that before placing one on a small
// stack.
struct EncodeStreamConfigList
{
    uint32_t dwSize = sizeof(EncodeStreamConfigList);
    int32_t nChannel;
    int32_t nCount;
    EncodeStreamConfigItem stuItems[1024];
};
void Fields(Io& io, EncodeStreamConfigList& list);
inline constexpr auto PackEncodeStreamConfigList = &PackRecord<EncodeStreamConfigList>;

// Parsed from an answer, while EncodeStreamConfigList is only packed, which is why each has just
// one of the two helpers.
struct EncodeCapsList
{
    uint32_t dwSize = sizeof(EncodeCapsList);
    int32_t nCount;
    int32_t nCaps[1024];
};
bool Fields(Io& io, EncodeCapsList& list);  // false: no list
inline constexpr auto ParseEncodeCapsList = &ParseRecord<EncodeCapsList>;

struct EncodeChannelList
{
    uint32_t dwSize = sizeof(EncodeChannelList);
    // Unsigned here, unlike the counts of the neighbouring lists, so a negative number put into it
    // turns into a huge one.
    uint32_t dwCount;
    int32_t nChannels[1024];
};
void Fields(Io& io, EncodeChannelList& list);
inline constexpr auto PackEncodeChannelList = &PackRecord<EncodeChannelList>;

// Receives bit rates from an answer; nCount tells how many of the 1024 places are in use.
struct EncodeBitrateList
{
    uint32_t dwSize = sizeof(EncodeBitrateList);
    int32_t nCount;
    int32_t nBitRates[1024];
};
void Fields(Io& io, EncodeBitrateList& list);
inline constexpr auto ParseEncodeBitrateList = &ParseRecord<EncodeBitrateList>;

}  // namespace kt::video
