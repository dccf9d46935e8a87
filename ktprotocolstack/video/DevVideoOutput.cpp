#include "ktprotocolstack/video/DevVideoOutput.h"

namespace kt::video {

constexpr const char* kBackgrounds[] = {"Color", "Pic"};
constexpr const char* kAudioCards[] = {"MainCard", "SubCard"};

// Some devices write large numbers of instances as negative ones.
bool CReqVideoOutputInstance::ParseResult(const Value& answer)
{
    if (Request::ParseResult(answer)) return true;
    SetRequestInfo({GetSession(), GetId(), uint32_t(answer["result"].asInt())});
    return GetObject() != 0;
}

void Fields(Io& io, VideoOutputMode& mode)
{
    io("Width", mode.nWidth)("Height", mode.nHeight)("BPP", mode.nBPP)("Format", mode.emFormat);
    io("RefreshRate", mode.nRefreshRate)("PhysicalPort", mode.nPhysicalPort);
    io("ScanFormat", mode.emScanFormat);
}

void Fields(Io& io, VideoOutputCapsInfo& r)
{
    io("SetColor", r.bSetColor)("SetMargin", r.bSetMargin)("Layers", r.nLayers)("PowerMode", r.bPowerMode);
    io("SplitMode", r.bSplitMode)("BindOutput", r.nBindOutput);
    io.IfArray("SetBack", NameBits{r.dwSetBackMask, kBackgrounds});
    io.At("VideoOutAudio")("Support", r.bVideoOutAudio)("Mode", NameBits{r.dwVideoOutAudioModeMask, kAudioCards});
}

void Fields(Io& io, VideoOutputAdapter& adapter)
{
    io.IfPresent("adapter", adapter.emType);
}

void Fields(Io& io, VideoOutputColorInfo& color)
{
    io("brightness", color.nBrightness)("contrast", color.nContrast)("saturation", color.nSaturation);
    io("hue", color.nHue);
}

void Fields(Io& io, VideoOutputHotPlug& r)
{
    io("mode", r.emMode);
}

}  // namespace kt::video
