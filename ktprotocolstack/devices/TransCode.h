// Takes a stream from another device, encodes it anew and offers it as a virtual channel.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct TransCodeCaps
{
    uint32_t dwSize = sizeof(TransCodeCaps);
    int32_t nVirtualChannel[2];
    BOOL bSupportErrorCode;
    BOOL bSupportContinuous;
    BOOL bSupportDelChannelByCaller;
    BOOL bSupportSpecifyVirtualChannel;
    float fMaxDownLoadSpeed;
    uint32_t nSupportCompressMaxChannel;
    char szResolutionRange[2][32];
    int32_t nFpsRange[2];
    int32_t nAudioTypeCount;
    char szAudioTypes[64][32];
    int32_t nCompressionTypeCount;
    char szCompressionTypes[64][32];
};
void Fields(Io& io, TransCodeCaps& caps);

struct TransCodeChannelStatus
{
    uint32_t nChannel;
    int32_t nStatus;  // 0 to 255, -1: not known
};
void Fields(Io& io, TransCodeChannelStatus& status);

struct TransCodeVideoSource
{
    CameraProtocol emProtocolType;
    char szAddress[64];
    int32_t nPort;
    char szUserName[128];
    char szPassword[128];
    int32_t nChannel;
    char szURL[512];
};
void Fields(Io& io, TransCodeVideoSource& source);

inline constexpr const char* kTransCodeVideoCompressions[] = {"Auto", "MPEG4", "MPEG2", "MPEG1",
                                                              "MJPG", "H.263", "H.264", "H.265"};
using TransCodeVideoCompression = Named<kTransCodeVideoCompressions>;

struct TransCodeVideoFormat
{
    TransCodeVideoCompression emCompression;
    uint32_t nWidth;
    uint32_t nHeight;
    BitRateControl emBitRateControl;
    uint32_t nBitRate;
    float fFPS;
    uint32_t nGOP;
    int32_t nQuality;
};
void Fields(Io& io, TransCodeVideoFormat& format);

inline constexpr const char* kTransCodeAudioCompressions[] = {
    "",      "G.711A", "PCM",   "G.711Mu",      "AMR", "AAC", "G.726",
    "G.729", "ADPCM",  "MPEG2", "MPEG2-Layer2", "OGG", "MP3", "G.722.1"};
using TransCodeAudioCompression = Named<kTransCodeAudioCompressions>;

struct TransCodeAudioFormat
{
    TransCodeAudioCompression emCompression;
    uint32_t nFrequency;
};
void Fields(Io& io, TransCodeAudioFormat& format);

struct TransCodePolicy
{
    BOOL bDeleteByCaller;
    BOOL bContinuous;
    uint32_t nVirtualChannel;
};
void Fields(Io& io, TransCodePolicy& policy);

struct TransCodeSnapFormat
{
    uint32_t nWidth;
    uint32_t nHeight;
};
void Fields(Io& io, TransCodeSnapFormat& format);

struct TransCodeWatermark
{
    char szText[256];
};
void Fields(Io& io, TransCodeWatermark& watermark);

struct TransCodeChannelParams
{
    uint32_t dwSize = sizeof(TransCodeChannelParams);
    TransCodeVideoSource stuVideoSource;
    TransCodeVideoFormat stuVideo;
    TransCodeAudioFormat stuAudio;
    TransCodePolicy stuPolicy;
    TransCodeSnapFormat stuSnap;
    TransCodeWatermark stuWatermarks[4];
};
void Fields(Io& io, TransCodeChannelParams& params);

struct TransCodeVirtualChannel
{
    uint32_t dwSize = sizeof(TransCodeVirtualChannel);
    uint32_t nVirtualChannel;
    Original original;
};
void Fields(Io& io, TransCodeVirtualChannel& channel);

struct TransCodeChannelNum
{
    uint32_t dwSize = sizeof(TransCodeChannelNum);
    uint32_t nChannelNum;
};
void Fields(Io& io, TransCodeChannelNum& r);

struct TransCodeEncodeSize
{
    uint32_t dwSize = sizeof(TransCodeEncodeSize);
    uint32_t nWidth;
    uint32_t nHeight;
    uint32_t nFPS;
};
void Fields(Io& io, TransCodeEncodeSize& size);

struct RemoteCompressStatus
{
    uint32_t nChannel;
    uint32_t nRemoteChannel;
    char szIPAddr[64];
    CameraProtocol emProtocol;
    uint32_t nPort;
    int32_t nTradeType;             // 0 to 8, -1: not known
    int32_t nRemoteCompressStatus;  // 0 to 5 or 255, -1: not known
    int32_t nOriginResolution;      // this and the next: of Utils/NameTables.h
    int32_t nCompressResolution;
    uint32_t nOriginBitrate;
    uint32_t nCompressBitrate;
    int64_t nStartStreamTime;
    char szOriginCompressionType[32];
    char szCompressCompressionType[32];
};
void Fields(Io& io, RemoteCompressStatus& status);

struct RemoteCompressStatusList
{
    uint32_t dwSize = sizeof(RemoteCompressStatusList);
    std::vector<RemoteCompressStatus> rows;
};
bool Fields(Io& io, RemoteCompressStatusList& list);

using CReqGetTransCodeCaps = Request<"TransCode.getCaps", None, Member<"Caps", TransCodeCaps>>;
using CReqAttachVirtualChannelStatus = Attach<"TransCode.attachChannelStatus", "client.notifyTransCodeChannelStatus",
                                              TransCodeChannelStatus, None, Proc::None>;
using CReqDetachVirtualChannelStatus = Request<"TransCode.detachChannelStatus", Member<"SID", uint32_t>>;

inline constexpr auto PackTransCodeChannelParams = &PackRecord<TransCodeChannelParams>;
inline constexpr auto PackVirtualChannel = &PackRecord<TransCodeVirtualChannel>;
inline constexpr auto ParseVirtualChannel = &ParseRecord<TransCodeVirtualChannel>;
inline constexpr auto PackTransCodeEncodeSize = &PackRecord<TransCodeEncodeSize>;
inline constexpr auto ParseChannelNum = &ParseRecord<TransCodeChannelNum>;
inline constexpr auto GetRemoteCompressStatus = &ParseRecord<RemoteCompressStatusList>;

}  // namespace kt::devices
