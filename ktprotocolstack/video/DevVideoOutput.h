// The displays that a device drives: their modes, colours, margins and sizes.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::video {

struct VideoOutputMode
{
    uint32_t dwSize;
    int32_t nWidth;
    int32_t nHeight;
    int32_t nBPP;
    int32_t emFormat;  // 0: automatic, TV, VGA, DVI
    int32_t nRefreshRate;
    int32_t nPhysicalPort;
    int32_t emScanFormat;  // 1: interlaced
};
static_assert(sizeof(VideoOutputMode) == 32);
void Fields(Io& io, VideoOutputMode& mode);

struct VideoOutputCapsInfo
{
    uint32_t dwSize;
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

struct VideoOutputAdapter
{
    int32_t emType = -1;  // 0: automatic, VGA, TV, DVI; -1: not known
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

struct VideoOutputHotPlug
{
    int32_t emMode;  // 0: as plugged, 1: always on
};
void Fields(Io& io, VideoOutputHotPlug& r);

class CReqVideoOutputInstance
    : public Request<"devVideoOutput.factory.instance", Member<"channel", int32_t>, None, Answer::Result, ObjectNever>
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
