#include "ktprotocolstack/video/DevVideoOutput.h"
#include <cstdio>
#include "Utils/ParamConvert.h"

namespace kt::video {

VideoOutputFormat ConvertStringToVideoOutputFormat(const char* text)
{
    return VideoOutputFormat::FromName(text);
}

VideoOutputAdapterType ConvertStringToVideoOutputAdapter(const char* text)
{
    return VideoOutputAdapterType::FromName(text);
}

bool ConvertVideoOutputAdapterToString(VideoOutputAdapterType type, char* buffer, int size)
{
    if (buffer && size > 0) std::snprintf(buffer, size_t(size), "%s", type.Name());
    return buffer != nullptr;
}

const char* ConvertHotPlugModeToString(HotPlugMode mode)
{
    return mode.Name();
}

CReqVideoOutputAdapter::CReqVideoOutputAdapter(bool get)
    : RecordRequest(get ? "devVideoOutput.getAdapter" : "devVideoOutput.setAdapter", kRecordKind<VideoOutputAdapter>,
                    kRecordKind<VideoOutputAdapter>, Answer::Result, ObjectAlways | ParamsOptional),
      m_get(get)
{
}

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
    io.IfArray("SetBack", NameBits{r.dwSetBackMask, kVideoOutputBackgrounds});
    Io videoOutAudio = io.At("VideoOutAudio");
    videoOutAudio("Support", r.bVideoOutAudio)("Mode", NameBits{r.dwVideoOutAudioModeMask, kVideoOutputAudioCards});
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

void Convert(Io& at, VideoOutputMarginRect& margin)
{
    Rect low{int32_t(margin.nLeft), int32_t(margin.nTop), int32_t(margin.nRight), int32_t(margin.nBottom)};
    Convert(at, low);
    if (at.reads) margin = {low.nLeft, low.nTop, low.nRight, low.nBottom};
}

void CopyVideoOutputMode(const VideoOutputMode* from, VideoOutputMode* to)
{
    using T = VideoOutputMode;
    CopyFields(from, to, &T::nWidth, &T::nHeight, &T::nBPP, &T::emFormat, &T::nRefreshRate, &T::nPhysicalPort,
               &T::emScanFormat);
}

void CopyVideoOutputCapsInfo(const VideoOutputCapsInfo* from, VideoOutputCapsInfo* to)
{
    using T = VideoOutputCapsInfo;
    CopyFields(from, to, &T::bSetColor, &T::bSetMargin, &T::nLayers, &T::bPowerMode, &T::bSplitMode, &T::dwSetBackMask,
               &T::nBindOutput, &T::bVideoOutAudio, &T::dwVideoOutAudioModeMask);
}

void CopyVideoOutputValueRecord(const VideoOutputValueRecord* from, VideoOutputValueRecord* to)
{
    CopyFields(from, to, &VideoOutputValueRecord::nValue);
}

void CopyVideoOutputPointerRecord(const VideoOutputPointerRecord* from, VideoOutputPointerRecord* to)
{
    using T = VideoOutputPointerRecord;
    CopyFields(from, to, &T::pData, &T::nFirst, &T::nSecond);
}

void CopyVideoOutputLongRecord(const VideoOutputLongRecord* from, VideoOutputLongRecord* to)
{
    using T = VideoOutputLongRecord;
    CopyFields(from, to, &T::nFirst, &T::nSecond, &T::nThird, &T::nFourth, &T::nFifth);
}

}  // namespace kt::video
