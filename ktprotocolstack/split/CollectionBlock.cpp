#include "ktprotocolstack/split/CollectionBlock.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/SplitMode.h"

namespace kt::split {
namespace {

// Unlike the texts of a scene, titles keep the numbers that the device gives for their flags.
void ListTitle(Io& io, void* title, const void*)
{
    WindowOsdInfo& r = *static_cast<WindowOsdInfo*>(title);
    Convert(io, r);
    io.Also("Enable", r.bEnable.value).Also("IsRoll", r.bRoll.value);
}

}  // namespace

void Fields(Io& io, MonitorWallCollectionDeviceInfo& r)
{
    io("Name", r.szName)("Password", r.szPassword)("UserName", r.szUserName)("Port", r.nPort);
}

void Fields(Io& io, MonitorWallCollectionWindowInfo& r)
{
    io("Enable", NumberFlag{r.nEnable})("WindowID", r.nWindowID);
    io.At("FreePosition")("Rect", Leading{r.rcRect})("Directable", NumberFlag{r.nDirectable})("Zorder", r.nZOrder);
    Io source = io.At("Source");
    source("Enable", NumberFlag{r.nSourceEnable})("Device", r.szDevice)("VideoChannel", r.nVideoChannel);
    source("VideoStream", r.emVideoStream)("AudioChannel", r.nAudioChannel)("AudioStream", r.emAudioStream);
    source("UniqueChannel", r.nUniqueChannel)("DeviceInfo", r.stuDeviceInfo)("Interval", r.nInterval);
}

void CopyMonitorWallCollectionWindow(const MonitorWallCollectionWindowInfo* from, MonitorWallCollectionWindowInfo* to)
{
    using T = MonitorWallCollectionWindowInfo;
    CopyFields(from, to, &T::nWindowID, &T::nEnable, &T::rcRect, &T::nDirectable, &T::nZOrder, &T::nSourceEnable,
               &T::szDevice, &T::nVideoChannel, &T::emVideoStream, &T::nAudioChannel, &T::emAudioStream,
               &T::nUniqueChannel, &T::stuDeviceInfo, &T::nInterval);
}

void Fields(Io& io, MonitorWallScreenBackgroundInfo& r)
{
    io("Enable", r.bEnable)("Name", Buffer{r.szName, 130});
}

void Fields(Io& io, MonitorWallCollectionBlockInfo& r)
{
    Io scene = io.At("CompositeScene");
    scene("Mode", SplitMode{r.emSplitMode})("Screen", r.nScreen)("Windows", r.windows)("Windows", r.allWindows);
    io("ScreenBackground", r.stuBackground);
    Io titles = io.At("DisplayTitle");
    ConvertVector(titles, AtMost{r.titles, UINT32_MAX}, ListTitle, nullptr);
}

void CopyMonitorWallCollectionBlock(const MonitorWallCollectionBlockInfo* from, MonitorWallCollectionBlockInfo* to)
{
    using T = MonitorWallCollectionBlockInfo;
    CopyFields(from, to, &T::emSplitMode, &T::windows, &T::szText, &T::nScreen, &T::szBlockID, &T::allWindows,
               &T::titles, &T::stuBackground);
}

}  // namespace kt::split
