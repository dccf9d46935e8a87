#include "ktprotocolstack/split/CompositeScreen.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/split/OlderEntries.h"
#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::split {
namespace {

template <class Window>
void ListWindow(Io& io, Window& r, uint32_t mostTexts)
{
    io("Enable", NumberFlag{r.nEnable})("WindowID", r.nWindowID)("ControlID", r.szControlID);
    io.At("FreePosition")("Rect", r.rcRect)("Directable", NumberFlag{r.nDirectable})("Zorder", r.nZOrder);
    io.IfPresent("Source", r.stuSource)("Lock", r.bLock)("Dock", r.bDock)("MeetingMode", r.bMeetingMode);
    io("AudioEnable", r.bAudioEnable)("TourEnable", r.bTourEnable);
    io("OSD", OlderEntries{r.osd, CopyWindowOsd, mostTexts, ArrayWhenEmpty});
}

void ConvertDevice(Io& io, WindowSourceInfo& r)
{
    if (io.reads) {
        storage::ReadRemoteDeviceParam(io.In()["DeviceInfo"], &r.stuDeviceInfo, r.stuDeviceInfo.inputs);
        return;
    }
    storage::RemoteDeviceParam param{};
    storage::CopyRemoteDeviceParam(&r.stuDeviceInfo, &param);
    storage::KTRemoteDevice device;
    storage::ConvertParamToRemoteDevice(&param, &device);
    io("DeviceInfo", device);
}

bool CopySource(const WindowSourceInfo* from, WindowSourceInfo* to,
                void (*copyDevice)(const SourceDeviceInfo*, SourceDeviceInfo*))
{
    using T = WindowSourceInfo;
    return CopyFields(from, to, &T::nEnable, &T::szDevice, &T::szControlID, &T::nVideoChannel, &T::emVideoStream,
                      &T::nAudioChannel, &T::emAudioStream, &T::nUniqueChannel, &T::bHasDeviceInfo,
                      Nested(&T::stuDeviceInfo, copyDevice), &T::rcSourceRect, &T::nInterval);
}

}  // namespace

void Convert(Io& at, const NumberFlag& flag)
{
    if (at.reads)
        Convert(at, flag.number);
    else
        Convert(at, Flag{flag.number});
}

SourceDeviceInfo::SourceDeviceInfo(const SourceDeviceInfo& other) : RemoteDeviceParam(other)
{
    CopyInputs(other);
}

void SourceDeviceInfo::CopyInputs(const storage::RemoteDeviceParam& from)
{
    const int32_t count = storage::CountVideoInputs(from);
    inputs.reset(count > 0 ? new storage::RemoteDeviceVideoInputParam[size_t(count)]() : nullptr);
    for (int32_t i = 0; i < count; ++i) storage::TakeVideoInput(from, i, inputs[i]);
    pstuVideoInputs = inputs.get();
    nMaxVideoInputs = nRetVideoInputs = count;
}

void CopyWindowSourceShallow(const WindowSourceInfo* from, WindowSourceInfo* to)
{
    CopySource(from, to, [](const SourceDeviceInfo* source, SourceDeviceInfo* target) {
        storage::CopyRemoteDeviceParam(source, target);
        if (target->pstuVideoInputs == source->inputs.get()) target->inputs = source->inputs;
    });
}

void Fields(Io& io, WindowSourceInfo& r)
{
    io("Enable", NumberFlag{r.nEnable}).IfSet("Device", r.szDevice)("ControlID", r.szControlID);
    io("VideoChannel", r.nVideoChannel)("VideoStream", r.emVideoStream)("AudioChannel", r.nAudioChannel);
    io("AudioStream", r.emAudioStream)("Interval", r.nInterval);
    if (io.reads) {
        io("UniqueChannel", r.nUniqueChannel)("SRect", Unchecked{r.rcSourceRect});
        r.bHasDeviceInfo = !io.In()["DeviceInfo"].isNull();
    } else {
        io.IfSet("SRect", r.rcSourceRect);
    }
    if (r.bHasDeviceInfo) ConvertDevice(io, r);
    // The number of the old camera must not stay.
    const bool hasDeviceInfo = !io.IsEmptyNow(r.bHasDeviceInfo);
    if (io.IsChanged(r.szDevice, r.nVideoChannel) ||
        (hasDeviceInfo && io.IsChanged(r.stuDeviceInfo.szIP, r.stuDeviceInfo.nPort)))
        io.Expects("VideoChannel", "UniqueChannel");
}

void CopyWindowSource(const WindowSourceInfo* from, WindowSourceInfo* to)
{
    CopySource(from, to, [](const SourceDeviceInfo* source, SourceDeviceInfo* target) {
        storage::CopyRemoteDeviceParamDeep(source, target);
        if (!target->pstuVideoInputs && target->dwSize >= sizeof *target) target->CopyInputs(*source);
    });
}

void Fields(Io& io, WindowOsdInfo& r)
{
    io("Enable", r.bEnable)("FrontColor", r.stuFrontColor)("BackColor", r.stuBackColor);
    io("ForegroundRect", r.stuFrontRect)("BackgroundRect", r.stuBackRect)("Type", r.byType)("Font", r.byFont);
    io("TextAlign", r.byTextAlign)("IsRoll", r.bRoll)("RollMode", r.byRollMode)("RollSpeed", Signed{r.byRollSpeed});
    io("Pitch", r.fPitch)("FontType", r.szFontType);
    ListContent(io, r);
}

void CopyWindowOsd(const WindowOsdInfo* from, WindowOsdInfo* to)
{
    using T = WindowOsdInfo;
    CopyFields(from, to, &T::bEnable, &T::stuFrontColor, &T::stuBackColor, &T::stuFrontRect, &T::stuBackRect, &T::bRoll,
               &T::byRollMode, &T::byRollSpeed, &T::byFont, &T::byTextAlign, &T::byType, &T::byReserved, &T::szContent,
               &T::fPitch, &T::szFontType, &T::szContentEx);
}

void Fields(Io& io, SceneWindowInfo& r)
{
    ListWindow(io, r, kMostWindowTexts);
}

void CopySceneWindow(const SceneWindowInfo* from, SceneWindowInfo* to)
{
    using T = SceneWindowInfo;
    CopyFields(from, to, &T::nEnable, &T::nWindowID, &T::szControlID, &T::rcRect, &T::nDirectable, &T::nZOrder,
               Nested(&T::stuSource, CopyWindowSource), &T::osd, &T::bLock, &T::bDock, &T::bMeetingMode,
               &T::bAudioEnable, &T::bTourEnable);
}

void CopySceneWindowShallow(const SceneWindowInfo* from, SceneWindowInfo* to)
{
    using T = SceneWindowInfo;
    CopyFields(from, to, &T::nEnable, &T::nWindowID, &T::szControlID, &T::rcRect, &T::nDirectable, &T::nZOrder,
               Nested(&T::stuSource, CopyWindowSourceShallow), &T::osd, &T::bLock, &T::bDock, &T::bMeetingMode,
               &T::bAudioEnable, &T::bTourEnable);
}

void Fields(Io& io, SceneWindowInfoEx& r)
{
    ListWindow(io, r, UINT32_MAX);
}

void CopySceneWindowEx(const SceneWindowInfoEx* from, SceneWindowInfoEx* to)
{
    using T = SceneWindowInfoEx;
    CopyFields(from, to, &T::nEnable, &T::nWindowID, &T::szControlID, &T::rcRect, &T::nDirectable, &T::nZOrder,
               Nested(&T::stuSource, CopyWindowSource), &T::bLock, &T::bDock, &T::bMeetingMode, &T::bAudioEnable,
               &T::bTourEnable, &T::osd);
}

void CopySceneWindowExShallow(const SceneWindowInfoEx* from, SceneWindowInfoEx* to)
{
    using T = SceneWindowInfoEx;
    CopyFields(from, to, &T::nEnable, &T::nWindowID, &T::szControlID, &T::rcRect, &T::nDirectable, &T::nZOrder,
               Nested(&T::stuSource, CopyWindowSourceShallow), &T::bLock, &T::bDock, &T::bMeetingMode, &T::bAudioEnable,
               &T::bTourEnable, &T::osd);
}

void Fields(Io& io, CompositeScreenInfo& r)
{
    const bool first = io.Prefers(r.windows, r.windowsEx, !r.windows.empty());
    io("ControlID", r.szControlID)("Mode", SplitMode{r.emSplitMode});
    if (io.reads || first) io("Windows", OlderEntries{r.windows, CopySceneWindowShallow});
    if (io.reads || !first) io("Windows", OlderEntries{r.windowsEx, CopySceneWindowExShallow});
}

void CopyCompositeScreen(const CompositeScreenInfo* from, CompositeScreenInfo* to)
{
    using T = CompositeScreenInfo;
    CopyFields(from, to, &T::szCompositeID, &T::szControlID, &T::emSplitMode, &T::windows, &T::windowsEx);
}

}  // namespace kt::split
