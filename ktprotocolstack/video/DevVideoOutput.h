// The displays that a device drives: their modes, colours, margins and sizes.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::video {

// The order of the words matters, because a value stands for a place in its table. TV comes second
// here but third in kVideoOutputAdapterTypes, so a number of one type must not be passed on as the
// other.
inline constexpr const char* kVideoOutputFormats[] = {"Auto", "TV", "VGA", "DVI"};
using VideoOutputFormat = Named<kVideoOutputFormats>;
VideoOutputFormat ConvertStringToVideoOutputFormat(const char* text);

inline constexpr const char* kVideoOutputScanFormats[] = {"PROGRESSIVE", "INTERLACE"};
using VideoOutputScanFormat = Named<kVideoOutputScanFormats>;

// Only dwSize has a default. A plain local variable leaves nWidth and the other plain numbers
// unset, while VideoOutputMode{} sets them to zero and still fills in dwSize.
struct VideoOutputMode
{
    uint32_t dwSize = sizeof(VideoOutputMode);
    int32_t nWidth;
    int32_t nHeight;
    int32_t nBPP;
    VideoOutputFormat emFormat;
    int32_t nRefreshRate;
    int32_t nPhysicalPort;
    VideoOutputScanFormat emScanFormat;
};
// Eight fields of 4 bytes make 32, so both Named types have to stay 4 bytes wide. A field added or
// widened stops the build here instead of quietly changing what dwSize reports.
static_assert(sizeof(VideoOutputMode) == 32);
void Fields(Io& io, VideoOutputMode& mode);
void CopyVideoOutputMode(const VideoOutputMode* from, VideoOutputMode* to);

inline constexpr const char* kVideoOutputBackgrounds[] = {"Color", "Pic"};
inline constexpr const char* kVideoOutputAudioCards[] = {"MainCard", "SubCard"};

struct VideoOutputCapsInfo
{
    uint32_t dwSize = sizeof(VideoOutputCapsInfo);
    BOOL bSetColor;
    BOOL bSetMargin;
    int32_t nLayers;
    BOOL bPowerMode;
    BOOL bSplitMode;
    uint32_t dwSetBackMask;  // a bit for each of kVideoOutputBackgrounds
    int32_t nBindOutput;
    BOOL bVideoOutAudio;
    uint32_t dwVideoOutAudioModeMask;  // a bit for each of kVideoOutputAudioCards
};
// Ten fields of 4 bytes each; a BOOL takes as much room as a number.
static_assert(sizeof(VideoOutputCapsInfo) == 40);
void Fields(Io& io, VideoOutputCapsInfo& r);
void CopyVideoOutputCapsInfo(const VideoOutputCapsInfo* from, VideoOutputCapsInfo* to);

inline constexpr const char* kVideoOutputAdapterTypes[] = {"AUTO", "VGA", "TV", "DVI"};
using VideoOutputAdapterType = Named<kVideoOutputAdapterTypes, 0, NoCase | ElseFirst>;
VideoOutputAdapterType ConvertStringToVideoOutputAdapter(const char* text);
bool ConvertVideoOutputAdapterToString(VideoOutputAdapterType type, char* buffer, int size);  // false: no buffer

struct VideoOutputAdapter
{
    // -1 is no place in the table, so a record that nobody has filled can be told from one that
    // says AUTO.
    VideoOutputAdapterType emType = -1;
};
void Fields(Io& io, VideoOutputAdapter& adapter);

// Serves directly as the parameters of setColor, so its four numbers stand among them without a
// wrapper, whereas the margin and the size go under a key of their own.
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
const char* ConvertHotPlugModeToString(HotPlugMode mode);

struct VideoOutputHotPlug
{
    HotPlugMode emMode;
};
void Fields(Io& io, VideoOutputHotPlug& r);

using VideoOutputBackgroundColor = Color;

struct VideoOutputMarginRect  // the low 32 bits of each are sent
{
    // Values have to fit in 32 bits to arrive unchanged: 4294967301, which is 2^32 + 5, goes out
    // as 5.
    int64_t nLeft, nTop, nRight, nBottom;
};
void Convert(Io& at, VideoOutputMarginRect& margin);

struct VideoOutputSize
{
    using Number = int32_t;
    Number nWidth, nHeight;
};
inline bool Convert(Io& at, VideoOutputSize& size)
{
    // Width and height travel as one tuple instead of as two named members, and the result of that
    // conversion is handed on to the caller.
    return ConvertTuple(at, TupleOf(size));
}

// Records in which applications keep values of their own about an output; no request holds them.
struct VideoOutputValueRecord
{
    uint32_t dwSize = sizeof(VideoOutputValueRecord);
    int32_t nValue;
};
void CopyVideoOutputValueRecord(const VideoOutputValueRecord* from, VideoOutputValueRecord* to);

// The size depends on the build. With 8-byte pointers, 4 bytes of padding follow dwSize and the
// record takes 24 bytes; with 4-byte pointers it takes 16. A dwSize stored by one build therefore
// does not suit the other.
struct VideoOutputPointerRecord
{
    uint32_t dwSize = sizeof(VideoOutputPointerRecord);
    void* pData;
    int32_t nFirst;
    int32_t nSecond;
};
void CopyVideoOutputPointerRecord(const VideoOutputPointerRecord* from, VideoOutputPointerRecord* to);

struct VideoOutputLongRecord
{
    uint32_t dwSize = sizeof(VideoOutputLongRecord);
    int64_t nFirst;
    int64_t nSecond;
    int64_t nThird;
    int64_t nFourth;
    int64_t nFifth;
};
void CopyVideoOutputLongRecord(const VideoOutputLongRecord* from, VideoOutputLongRecord* to);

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
    Request<"devVideoOutput.getCaps", None, Member<"caps", VideoOutputCapsInfo, SizedWhenSent>, Answer::Result,
            ObjectAlways>;
using CReqVideoOutputEnumModes =
    Request<"devVideoOutput.enumModes", None, Member<"modeTable", std::vector<VideoOutputMode>>, Answer::Always>;
class CReqVideoOutputAdapter : public RecordRequest  // reads the settings into `out`, or sends those in `in`
{
public:
    // Reads by default; pass false to send settings.
    explicit CReqVideoOutputAdapter(bool get = true);

    // Both references give a typed view of records that the base class owns, so whatever is put
    // into `in` is what the base packs, without a copy in between.
    VideoOutputAdapter& in = m_inRecord.As<VideoOutputAdapter>();
    VideoOutputAdapter& out = m_outRecord.As<VideoOutputAdapter>();

protected:
    // When reading, the test stops at m_get: the call succeeds, root stays untouched and `in` is
    // ignored. Only when sending does the base class pack the record.
    bool PackParams(Value& root) override { return m_get || RecordRequest::PackParams(root); }

private:
    const bool m_get;
};
using CReqVideoOutputBGColor = Request<"devVideoOutput.setBackgroundColor", Member<"color", VideoOutputBackgroundColor>,
                                       None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetColor =
    Request<"devVideoOutput.setColor", VideoOutputColorInfo, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetMargin =
    Request<"devVideoOutput.setMargin", Member<"Rect", VideoOutputMarginRect>, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetSize =
    Request<"devVideoOutput.setSize", Member<"size", VideoOutputSize>, None, Answer::Result, ObjectAlways>;
using CReqVideoOutputSetHotPlugMode = Request<"devVideoOutput.setHotPlugMode", VideoOutputHotPlug>;

}  // namespace kt::video
