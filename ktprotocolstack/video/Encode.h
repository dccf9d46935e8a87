// The encoder of a device: what it can encode, and which resolution and bit rate fill a disk in a given time.
#pragma once

#include <memory>
#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

inline constexpr const char* kEncodeConfigCapsStreams[] = {"Main", "Extra1", "Extra2", "Extra3", "Snapshot"};
using EncodeConfigCapsStream = Named<kEncodeConfigCapsStreams, 0, ElseNothing>;

struct EncodeConfigCapsParam
{
    uint32_t dwSize = sizeof(EncodeConfigCapsParam);
    int32_t nChannel;
    EncodeConfigCapsStream emStream;
    std::string strConfig;  // a configuration to judge, as JSON
};
void Fields(Io& io, EncodeConfigCapsParam& param);  // only sent

struct ResolutionSize
{
    uint16_t wWidth;
    uint16_t wHeight;
};

struct EncodeFormatCapsInfo
{
    uint32_t dwSize = sizeof(EncodeFormatCapsInfo);
    int32_t emAudioCompressions[64];  // those of AudioFormatInfo
    int32_t nAudioCompressionNum;
    uint32_t
        dwVideoCompressionMask;  // bit 0: MPEG4, MS-MPEG4, MPEG2, MPEG1, H.263, MJPG, FCC-MPEG4, H.264, H.265, SVAC
    ResolutionSize stuResolutions[64];
    int32_t nResolutionFpsMax[64];
    int32_t nResolutionNum;  // with individual resolutions that of the last compression
    int32_t nMaxBitRate;
    int32_t nMinBitRate;
    uint8_t byH264Profiles[4];  // 1: baseline, main, extended, high
    int32_t nH264ProfileNum;
    int32_t nMaxCifPFrameSize;
    int32_t nMinCifPFrameSize;
    int32_t nFpsMax;
    ResolutionSize stuIndividualResolutions[16][64];  // for each bit of the mask
    BOOL bIndividualResolution;
    int32_t nIndividualResolutionNum[16];
};
static_assert(sizeof(EncodeFormatCapsInfo) == 4976);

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
static_assert(sizeof(EncodeConfigCapsInfo) == 39824);

// `standard`, 0: 625 lines, 1: 525 lines, decides about sizes like "D1".
void ParseEncodeConfigCaps(const Value& caps, int standard, EncodeConfigCapsInfo* out);

class CReqEncodeGetCfgCaps : public Request<"encode.getConfigCaps", EncodeConfigCapsParam, None, Answer::Result>
{
public:
    int32_t emVideoStandard = 0;
    const std::unique_ptr<EncodeConfigCapsInfo> caps = std::make_unique<EncodeConfigCapsInfo>();

protected:
    bool ParseResult(const Value& answer) override;
};
using CReqEncodeInstance = Instance<"encode.factory.instance">;
using CReqEncodeDestroy = Request<"encode.destroy">;
using CReqEncodeGetWholeState = Request<"encode.getWholeState", None, Member<"state", int32_t>, Answer::Always>;

// ---- plans; resolutions are those of Utils/NameTables.h ----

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
    int32_t nResolutionTypeNum;
    int32_t emResolutionTypes[64];
    int32_t emResolution;
    uint32_t dwBitRate;
};
void Fields(Io& io, EncodePlanResult& result);

struct EncodePlanByResolutionParam
{
    uint32_t dwSize = sizeof(EncodePlanByResolutionParam);
    uint32_t dwChannel;
    int32_t emResolution;
    uint32_t dwBitRate;
    uint32_t dwCapacity;
};
void Fields(Io& io, EncodePlanByResolutionParam& param);

using CReqEncodePlan = Request<"encode.getEncodePlan", EncodePlanParam, EncodePlanResult, Answer::Result, ObjectNever>;
using CReqEncodePlanByResolution = Request<"encode.getEncodePlanByResolution", EncodePlanByResolutionParam,
                                           Member<"ExpectTime", uint32_t>, Answer::Result, ObjectNever>;

// ---- settings ----

struct EncodeSmoothPair
{
    int32_t nIPSmooth;
    BOOL bAdaptEnable;
};
void Fields(Io& io, EncodeSmoothPair& pair);

struct EncodeSmoothInfo
{
    int32_t nMainIPSmooth;
    EncodeSmoothPair stuExtra[4];
};
void Fields(Io& io, EncodeSmoothInfo& info);

struct EncodeStreamConfigItem
{
    char szCompression[8];
    int32_t nPolicy;
    BOOL bEnable;
    int32_t nWidth;
    int32_t nHeight;
    float fFPS;
};
void Fields(Io& io, EncodeStreamConfigItem& item);

struct EncodeStreamConfigList
{
    uint32_t dwSize = sizeof(EncodeStreamConfigList);
    int32_t nChannel;
    int32_t nCount;
    EncodeStreamConfigItem stuItems[1024];
};
void Fields(Io& io, EncodeStreamConfigList& list);

struct EncodeCapsList
{
    uint32_t dwSize = sizeof(EncodeCapsList);
    int32_t nCount;
    int32_t nCaps[1024];
};
bool Fields(Io& io, EncodeCapsList& list);  // false: no list

struct EncodeChannelList
{
    uint32_t dwSize = sizeof(EncodeChannelList);
    uint32_t dwCount;
    int32_t nChannels[1024];
};
void Fields(Io& io, EncodeChannelList& list);

struct EncodeBitrateList
{
    uint32_t dwSize = sizeof(EncodeBitrateList);
    int32_t nCount;
    int32_t nBitRates[1024];
};
void Fields(Io& io, EncodeBitrateList& list);

}  // namespace kt::video
