// The displays that a device drives: their modes, colours, margins and sizes.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::video {

inline constexpr const char* kVideoOutputModeFormats[] = {"Auto", "TV", "VGA", "DVI"};
using VideoOutputModeFormat = Named<kVideoOutputModeFormats>;

inline constexpr const char* kScanFormats[] = {"PROGRESSIVE", "INTERLACE"};
using ScanFormat = Named<kScanFormats>;

struct VideoOutputMode
{
    uint32_t dwSize = sizeof(VideoOutputMode);
    int32_t nWidth;
    int32_t nHeight;
    int32_t nBPP;
    VideoOutputModeFormat emFormat;
    int32_t nRefreshRate;
    int32_t nPhysicalPort;
    ScanFormat emScanFormat;
};
static_assert(sizeof(VideoOutputMode) == 32);
void Fields(Io& io, VideoOutputMode& mode);

struct VideoOutputCapsInfo
{
    uint32_t dwSize = sizeof(VideoOutputCapsInfo);
    BOOL bSetColor;
    BOOL bSetMargin;
    int32_t nLayers;
    BOOL bPowerMode;
    BOOL bSplitMode;
    uint32_t dwSetBackMask;  // bit 0: a colour, bit 1: a picture
    int32_t nBindOutput;
    BOOL bVideoOutAudio;
    uint32_t dwVideoOutAudioModeMask;  // bit 0: the main card, bit 1: the second one
};
static_assert(sizeof(VideoOutputCapsInfo) == 40);
void Fields(Io& io, VideoOutputCapsInfo& r);

inline constexpr const char* kDevVideoAdapters[] = {"AUTO", "VGA", "TV", "DVI"};
using DevVideoAdapter = Named<kDevVideoAdapters, 0, NoCase | ElseFirst>;

struct VideoOutputAdapter
{
    DevVideoAdapter emType = -1;
};
void Fields(Io& io, VideoOutputAdapter& adapter);

struct VideoOutputColorInfo
{
    int32_t nBrightness;
    int32_t nContrast;
    int32_t nSaturation;
    int32_t nHue;
};
void Fields(Io& io, VideoOutputColorInfo& color);

inline constexpr const char* kHotPlugModes[] = {"HotPlug", "Force"};
using HotPlugMode = Named<kHotPlugModes>;

struct VideoOutputHotPlug
{
    HotPlugMode emMode;
};
void Fields(Io& io, VideoOutputHotPlug& r);

class CReqVideoOutputInstance
    : public Instance<"devVideoOutput.factory.instance", Member<"channel", int32_t>, ObjectNever>
{
protected:
    bool ParseResult(const Value& answer) override;
};
using CReqVideoOutputDestroy = Request<"devVideoOutput.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputGetCollect = Request<"devVideoOutput.factory.getCollect", None, Member<"channels", int32_t>,
                                          Answer::Result, ObjectNever | ParamsOptional>;
using CReqVideoOutputGetCaps =
    Request<"devVideoOutput.getCaps", None, Member<"caps", VideoOutputCapsInfo>, Answer::Result, ObjectAlways>;
using CReqVideoOutputEnumModes =
    Request<"devVideoOutput.enumModes", None, Member<"modeTable", std::vector<VideoOutputMode>>, Answer::Always>;
using CReqVideoOutputAdapter =
    Request<"devVideoOutput.getAdapter", None, VideoOutputAdapter, Answer::Result, ObjectAlways | ParamsOptional>;
using CReqVideoOutputSetAdapter =
    Request<"devVideoOutput.setAdapter", VideoOutputAdapter, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputBGColor =
    Request<"devVideoOutput.setBackgroundColor", Member<"color", Color>, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetColor =
    Request<"devVideoOutput.setColor", VideoOutputColorInfo, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetMargin =
    Request<"devVideoOutput.setMargin", Member<"Rect", Rect>, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetSize =
    Request<"devVideoOutput.setSize", Member<"size", Point>, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetHotPlugMode = Request<"devVideoOutput.setHotPlugMode", VideoOutputHotPlug>;

}  // namespace kt::video
