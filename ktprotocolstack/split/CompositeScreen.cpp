#include "ktprotocolstack/split/CompositeScreen.h"

#include "ktprotocolstack/base/SourceNames.h"

namespace kt::split {
namespace {

constexpr const char* kOsdTypes[] = {"Text", "Icon", "Time"};

}  // namespace

void Fields(Io& io, WindowSourceInfo& r)
{
    io("Enable", r.bEnable).IfSet("Device", r.szDevice)("ControlID", r.szControlID)("VideoChannel", r.nVideoChannel);
    io("VideoStream", SplitStream{r.nVideoStream})("AudioChannel", r.nAudioChannel);
    io("AudioStream", SplitStream{r.nAudioStream})("Interval", r.nInterval).IfSet("SRect", r.rcSourceRect);
    if (io.reads) {
        io("UniqueChannel", r.nUniqueChannel);
        r.bHasDeviceInfo = !io.In()["DeviceInfo"].isNull();
    }
    if (r.bHasDeviceInfo) io("DeviceInfo", r.stuDeviceInfo);
}

void Fields(Io& io, WindowOsdInfo& r)
{
    ListOSD(io, r);
    io("Type", Names{r.byType, kOsdTypes, 0, ElseFirst});
}

void Fields(Io& io, SceneWindowInfo& r)
{
    io("Enable", r.bEnable)("WindowID", r.nWindowID)("ControlID", r.szControlID)("Source", r.stuSource);
    io.At("FreePosition")("Rect", r.rcRect)("Directable", r.bDirectable)("Zorder", r.nZOrder);
    io("Lock", r.bLock)("Dock", r.bDock)("MeetingMode", r.bMeetingMode)("AudioEnable", r.bAudioEnable);
    io("TourEnable", r.bTourEnable);
    io.At("OSD");  // null without any
    io("OSD", r.osd);
}

void Fields(Io& io, CompositeScreenInfo& r)
{
    io("ControlID", r.szControlID)("Mode", SplitMode{r.emSplitMode})("Windows", r.windows);
}

}  // namespace kt::split
