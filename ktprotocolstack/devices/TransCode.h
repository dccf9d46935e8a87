// Takes a stream from another device, encodes it anew and offers it as a virtual channel.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct TransCodeCaps
{
    uint32_t dwSize;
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
    int32_t emProtocolType;  // 4 "General": the URL counts
    char szAddress[64];
    int32_t nPort;
    char szUserName[128];
    char szPassword[128];
    int32_t nChannel;
    char szURL[512];
};
void Fields(Io& io, TransCodeVideoSource& source);

struct TransCodeVideoFormat
{
    int32_t emCompression;  // 0 "Auto", 1 "MPEG4" ... 6 "H.264", 7 "H.265"
    uint32_t nWidth;
    uint32_t nHeight;
    int32_t emBitRateControl;  // 0 "CBR", 1 "VBR"
    uint32_t nBitRate;
    float fFPS;
    uint32_t nGOP;
    int32_t nQuality;
};
void Fields(Io& io, TransCodeVideoFormat& format);

struct TransCodeAudioFormat
{
    int32_t emCompression;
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
    uint32_t dwSize;
    TransCodeVideoSource stuVideoSource;
    TransCodeVideoFormat stuVideo;
    TransCodeAudioFormat stuAudio;
    TransCodePolicy stuPolicy;
    TransCodeSnapFormat stuSnap;
    TransCodeWatermark stuWatermarks[4];
};
void Fields(Io& io, TransCodeChannelParams& params);

using TransCodeVirtualChannel = Member<"virtualChannel", uint32_t>;
using TransCodeChannelNum = Member<"channelNum", uint32_t>;

struct TransCodeEncodeSize
{
    uint32_t dwSize;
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
    int32_t emProtocol;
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
    std::vector<RemoteCompressStatus> rows;
};
bool Fields(Io& io, RemoteCompressStatusList& list);

using CReqGetTransCodeCaps = Request<"TransCode.getCaps", None, Member<"Caps", TransCodeCaps>>;
using CReqAttachVirtualChannelStatus = Attach<"TransCode.attachChannelStatus", "client.notifyTransCodeChannelStatus",
                                              TransCodeChannelStatus, "", None, Proc::None>;
using CReqDetachVirtualChannelStatus = Request<"TransCode.detachChannelStatus", Member<"SID", uint32_t>>;

}  // namespace kt::devices
