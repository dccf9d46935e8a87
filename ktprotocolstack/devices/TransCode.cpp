#include "ktprotocolstack/devices/TransCode.h"

#include <algorithm>

#include "Utils/Log.h"
#include "Utils/NameTables.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::devices {
namespace {

struct Resolution
{
    int32_t& type;
};
void Convert(Io& at, const Resolution& resolution)
{
    if (at.Probing()) return;
    if (at.reads)
        resolution.type = GetResolutionType(at.In().asCString());
    else
        at.Out() = GetResolutionName(resolution.type);
}

struct RealSeconds  // a whole number that travels as a real one
{
    int64_t& seconds;
};
void Convert(Io& at, const RealSeconds& time)
{
    constexpr double kMost = 9e18;
    if (at.Sample(time.seconds, 0, INT32_MAX)) return;
    if (at.reads)
        time.seconds = int64_t(std::clamp(at.In().asDouble(), -kMost, kMost));
    else
        at.Out() = double(time.seconds);
}

bool IsPair(const Io& io, const char* key)
{
    return io.HasElements(key, 2, 2);
}

}  // namespace

void Fields(Io& io, TransCodeCaps& r)
{
    io("VirtualChannel", r.nVirtualChannel)("SupportErrorCode", r.bSupportErrorCode);
    io("SupportContinuous", r.bSupportContinuous)("SupportDelChannelByCaller", r.bSupportDelChannelByCaller);
    io("SupportSpecifyVirtualChannel", r.bSupportSpecifyVirtualChannel)("MaxDownLoadSpeed", r.fMaxDownLoadSpeed);
    io("SupportCompressMaxChannel", r.nSupportCompressMaxChannel);
    if (IsPair(io, "SupportCompressResolutionRange")) io("SupportCompressResolutionRange", r.szResolutionRange);
    if (IsPair(io, "SupportCompressFpsRange")) io("SupportCompressFpsRange", r.nFpsRange);
    io("SupportCompressAudioTypes", List{r.nAudioTypeCount, r.szAudioTypes});
    io("SupportCompressCompressionTypes", List{r.nCompressionTypeCount, r.szCompressionTypes});
}

void Fields(Io& io, TransCodeChannelStatus& r)
{
    io("Channel", r.nChannel)("Status", Range{r.nStatus, 0, 255, -1});
}

void Fields(Io& io, TransCodeVideoSource& r)
{
    io("ProtocolType", r.emProtocolType)("Address", r.szAddress)("UserName", r.szUserName);
    io("Password", r.szPassword)("Port", r.nPort)("Channel", r.nChannel);
    if (io.reads || r.emProtocolType.Is("General")) io("URL", r.szURL);
}

void Fields(Io& io, TransCodeVideoFormat& r)
{
    io("Compression", r.emCompression)("Width", r.nWidth)("Height", r.nHeight);
    io("BitRateControl", r.emBitRateControl)("BitRate", r.nBitRate)("FPS", r.fFPS);
    io("GOP", r.nGOP)("Quality", r.nQuality);
}

void Fields(Io& io, TransCodeAudioFormat& r)
{
    io("Compression", r.emCompression)("Frequency", r.nFrequency);
}

void Fields(Io& io, TransCodePolicy& r)
{
    io("DeleteByCaller", r.bDeleteByCaller)("Continuous", r.bContinuous)("VirtualChannel", r.nVirtualChannel);
}

void Fields(Io& io, TransCodeSnapFormat& r)
{
    io("Width", r.nWidth)("Height", r.nHeight);
}

void Fields(Io& io, TransCodeWatermark& r)
{
    io("Text", r.szText);
}

void Fields(Io& io, TransCodeChannelParams& r)
{
    Io params = io.At("TranscodeParams"), format = params.At("EncodeFormat");
    io("VideoSource", r.stuVideoSource)("Policy", r.stuPolicy);
    format("Video", r.stuVideo)("Audio", r.stuAudio)("Snap", r.stuSnap)("Watermark", r.stuWatermarks);
}

void Fields(Io& io, TransCodeEncodeSize& r)
{
    io.At("Encode")("Width", r.nWidth)("Height", r.nHeight)("FPS", r.nFPS);
}

void Fields(Io& io, RemoteCompressStatus& r)
{
    constexpr int32_t kUnknown = 255;  // what devices send for it
    io("Channel", r.nChannel)("RemoteChannel", r.nRemoteChannel)("IPAddr", r.szIPAddr)("Port", r.nPort);
    io("Protocol", r.emProtocol)("TradeType", Range{r.nTradeType, 0, 8, -1});
    io("RemoteCompressStatus", Range{r.nRemoteCompressStatus, 0, 5, -1});
    if (io.reads && io.In()["RemoteCompressStatus"].asInt() == kUnknown) r.nRemoteCompressStatus = kUnknown;
    io("OriginResolution", Resolution{r.nOriginResolution})("CompressResolution", Resolution{r.nCompressResolution});
    io("OriginBitrate", r.nOriginBitrate)("CompressBitrate", r.nCompressBitrate);
    io("StartStreamTime", RealSeconds{r.nStartStreamTime})("OriginCompressionType", r.szOriginCompressionType);
    io("CompressCompressionType", r.szCompressCompressionType);
}

bool Fields(Io& io, RemoteCompressStatusList& r)
{
    if (!io.Has("Table", arrayValue)) return LOG_FAIL(false, "[GetRemoteCompressStatus] Table is not array!");
    io("Table", r.rows);
    return true;
}

void Fields(Io& io, TransCodeVirtualChannel& r)
{
    if (io.reads)
        io("virtualChannel", r.nVirtualChannel);
    else
        io("virtualChannel", Signed{r.nVirtualChannel});
}

void Fields(Io& io, TransCodeChannelNum& r)
{
    io("channelNum", r.nChannelNum);
}

}  // namespace kt::devices
