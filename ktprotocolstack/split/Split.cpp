#include "ktprotocolstack/split/Split.h"

#include <algorithm>
#include "Utils/ParamConvert.h"

namespace kt::split {
namespace {

// A rectangle of which the low 32 bits travel, unsigned.
struct UnsignedRect
{
    LongRect& rect;
};
void Convert(Io& at, const UnsignedRect& wrapped)
{
    LongRect& r = wrapped.rect;
    if (at.reads) return void(ConvertTuple(at, TupleOf(r)));
    for (const int64_t number : {r.nLeft, r.nTop, r.nRight, r.nBottom}) at.Out().append(uint32_t(number));
}

void ListWindow(Io& io, SplitWindowInfo& r)
{
    io("WindowID", r.nWindowID)("Enable", NumberFlag{r.bEnable.value});
    Io position = io.At("FreePosition");
    position("Zorder", r.nZOrder)("Directable", NumberFlag{r.bDirectable.value})("Rect", Leading{r.rcRect});
    Io source = io.At("Source");
    source("Enable", NumberFlag{r.bSourceEnable.value})("Device", r.szDevice)("VideoChannel", r.nVideoChannel);
    source("VideoStream", r.nVideoStream)("AudioChannel", r.nAudioChannel)("AudioStream", r.nAudioStream);
}

}  // namespace

bool Fields(Io& io, SplitModeInfo& r)
{
    io("mode", SplitMode{r.emSplitMode})("group", r.nGroupID);
    if (io.reads || r.emDisplayType != 1) io("displayType", r.emDisplayType);
    return io.In().isObject();
}

void Fields(Io& io, SplitCapsInfo& r)
{
    io("Modes", ListOf<SplitMode>(r.nModeCount, r.emModes));
    const Value& modes = io.In()["Modes"];
    for (int32_t i = 0; i < r.nModeCount && !modes.isNull(); ++i) {
        if (!modes[i].isNull()) continue;
        std::fill(r.emModes + i, r.emModes + r.nModeCount, 0);  // a null ends the list, though not its count
        break;
    }
    io("DisplaySources", r.nDisplaySources);
    io("FreeWindowCount", r.nFreeWindowCount)("SupportedMonitorCollection", r.nSupportedMonitorCollection);
    io("DisplayTypes", NameBits{r.dwDisplayTypeMask, kDisplayTypeBits});
    io("PIPModes", ListOf<SplitMode>(r.nPIPModeCount, r.emPIPModes));
    io("InputChannels", List{r.nInputChannelCount, r.nInputChannels});
    io("BootModes", ListOf<SplitMode>(r.nBootModeCount, r.emBootModes));
}

void Fields(Io& io, SplitGroupCountParam& r)
{
    io("mode", SplitMode{r.emSplitMode});
}

void Fields(Io& io, SplitConfigParam& r)
{
    io.At("config")("WorkMode", r.emWorkMode);
}

void Fields(Io& io, SplitDecoderPolicyParam& r)
{
    io("window", r.nWindow)("policy", r.nPolicy);
}

void Fields(Io& io, SplitOpenWindowParam& r)
{
    io("rect", UnsignedRect{r.rcRect})("directable", r.bDirectable);
}

void Fields(Io& io, SplitOpenWindowInfo& r)
{
    io("window", Unsigned{r.nWindow})("zorder", Unsigned{r.nZOrder});
}

bool Fields(Io& io, SplitOpenWindowsParam& r)
{
    io("directable", r.bDirectable)("rects", r.rects);
    return !r.rects.empty();
}

void Fields(Io& io, SplitOpenedWindow& r)
{
    io("window", r.nWindow)("zorder", r.nZOrder)("ControlID", r.szControlID);
}

void Fields(Io& io, SplitCloseWindowParam& r)
{
    io("window", r.nWindow);
}

void Fields(Io& io, SplitGetRectParam& r)
{
    io("window", Unsigned{r.nWindow});
}

void Fields(Io& io, SplitSetRectParam& r)
{
    io("window", Unsigned{r.nWindow})("rect", UnsignedRect{r.rcRect})("directable", r.bDirectable);
}

void Fields(Io& io, SplitWindowZOrder& r)
{
    io("window", r.nWindow)("zorder", r.nZOrder);
}

void Fields(Io& io, SplitWindowInfo& r)
{
    ListWindow(io, r);
    Io source = io.At("Source");
    source("Interval", r.nInterval);
    Io device = source.At("DeviceInfo");
    device("Name", r.szDeviceName)("Password", r.szDevicePassword)("UserName", r.szDeviceUserName);
    device("Port", r.nDevicePort);
}

void Fields(Io& io, SplitScene& r)
{
    io("Mode", SplitMode{r.emSplitMode})("Screen", r.nScreen)("Windows", r.windows);
}

void Fields(Io& io, SplitDockParam& r)
{
    io("window", r.nWindow)("dock", FlagOne{r.bDock});
}

void Fields(Io& io, SplitOSDInfo& r)
{
    io("Type", r.byType)("Pattern", r.szPattern);
    io("Enable", NumberFlag{r.bEnable.value})("FrontColor", r.stuFrontColor)("BackColor", r.stuBackColor);
    io("ForegroundRect", r.stuFrontRect)("BackgroundRect", r.stuBackRect)("IsRoll", NumberFlag{r.bRoll.value});
    io("TextAlign", r.byTextAlign)("Font", r.byFont);
    io("RollMode", r.byRollMode)("RollSpeed", Signed{r.byRollSpeed});
    io("Pitch", r.fPitch)("FontType", r.szFontType);
    ListContent(io, r);
}

void Fields(Io& io, SplitGetOSDInfo& r)
{
    io("OSD", List{r.nOSDCount, r.stuOSD});
}

void Fields(Io& io, SplitSetOSDParam& r)
{
    io("window", r.nWindow)("OSD", List{r.nOSDCount, r.stuOSD, ArrayWhenEmpty | NegativeIsNone});
}

void Fields(Io& io, SplitAudioOutputInfo& r)
{
    io("mode", r.emMode)("window", r.nWindow);
}

void Fields(Io& io, SplitAudioOutputInfoEx& r)
{
    io("mode", r.emMode)("window", r.windows);
    if (io.reads && r.emMode.Is("ForceOne") && !r.windows.empty()) r.nWindow = r.windows[0];
}

void Fields(Io& io, SplitBackgroundInfo& r)
{
    io("enable", NumberFlag{r.bEnable.value})("name", r.szName);
}

void Fields(Io& io, SplitSetHighLightParam& r)
{
    io("window", r.nWindow)("enable", FlagOne{r.bEnable})("color", r.stuColor);
    io("blinkTimes", r.nBlinkTimes)("blinkInterval", r.nBlinkInterval);
}

void Fields(Io& io, SplitWaterMarkParam& r)
{
    io("window", Unsigned{r.nWindow});
    Io info = io.At("info");
    info("content", r.szContent)("enable", r.bEnable)("frontColor", r.stuFrontColor);
    info("font", Unsigned{r.nFont})("rotationAngle", Unsigned{r.nRotationAngle});
}

void Fields(Io& io, SplitPushInfo& r)
{
    io.At("info")("port", r.nPort);
}

bool Fields(Io& io, SplitDeleteCollectionParam& r)
{
    return io.Targets("names", r.names);
}

void Fields(Io& io, SplitSetCollectionNameParam& r)
{
    io("oldName", r.oldName)("newName", r.newName);
}

void Fields(Io& io, SplitDecoderPolicyInfo& r)
{
    io("policy", r.nPolicy);
}

void Fields(Io& io, SplitOpenWindowsInfo& r)
{
    io("windows", r.windows);
}

void Fields(Io& io, SplitRectInfo& r)
{
    io("rect", r.rcRect);
}

void Fields(Io& io, SplitTopWindowInfo& r)
{
    io("zorders", r.zorders);
}

void Fields(Io& io, SplitAllWindowInfo& r)
{
    io.At("infos")("Mode", SplitMode{r.emSplitMode})("Windows", r.windows);
}

void Fields(Io& io, SplitSceneWindow& r)
{
    ListWindow(io, r);
    io.At("Source")("UniqueChannel", r.nUniqueChannel);
}

void Fields(Io& io, SplitSetAudioOutputParam& r)
{
    io("mode", r.emMode)("window", r.nWindow);
}

void Fields(Io& io, SplitSetBackgroundParam& r)
{
    io.At("name");  // null without one
    io("enable", r.bEnable)("name", r.pszName);
}

void Fields(Io& io, SplitSaveCollectionParam& r)
{
    io("name", r.name);
}

void Fields(Io& io, SplitGetCollectionNamesInfo& r)
{
    io("names", r.names);
}

void Fields(Io& io, SplitTourStartedInfo& r)
{
    io("started", r.bStarted);
}

void CopySplitModeInfo(const SplitModeInfo* from, SplitModeInfo* to)
{
    using T = SplitModeInfo;
    CopyFields(from, to, &T::emSplitMode, &T::nGroupID, &T::emDisplayType);
}

void CopySplitCapsInfo(const SplitCapsInfo* from, SplitCapsInfo* to)
{
    using T = SplitCapsInfo;
    CopyFields(from, to, &T::nModeCount, &T::emModes, &T::nDisplaySources, &T::nFreeWindowCount,
               &T::nSupportedMonitorCollection, &T::dwDisplayTypeMask, &T::nPIPModeCount, &T::emPIPModes,
               &T::nInputChannels, &T::nInputChannelCount, &T::nBootModeCount, &T::emBootModes);
}

void CopySplitConfigParam(const SplitConfigParam* from, SplitConfigParam* to)
{
    using T = SplitConfigParam;
    CopyFields(from, to, &T::nReserved, &T::lReserved, &T::emWorkMode);
}

void CopySplitDecoderPolicyParam(const SplitDecoderPolicyParam* from, SplitDecoderPolicyParam* to)
{
    using T = SplitDecoderPolicyParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::nPolicy);
}

void CopySplitDecoderPolicyInfo(const SplitDecoderPolicyInfo* from, SplitDecoderPolicyInfo* to)
{
    using T = SplitDecoderPolicyInfo;
    CopyFields(from, to, &T::nPolicy);
}

void CopySplitOpenWindowParam(const SplitOpenWindowParam* from, SplitOpenWindowParam* to)
{
    using T = SplitOpenWindowParam;
    CopyFields(from, to, &T::nChannel, &T::rcRect, &T::bDirectable);
}

void CopySplitOpenWindowInfo(const SplitOpenWindowInfo* from, SplitOpenWindowInfo* to)
{
    using T = SplitOpenWindowInfo;
    CopyFields(from, to, &T::nWindow, &T::nZOrder);
}

void CopySplitOpenWindowsParam(const SplitOpenWindowsParam* from, SplitOpenWindowsParam* to)
{
    using T = SplitOpenWindowsParam;
    CopyFields(from, to, &T::nReserved, &T::lReserved, &T::rects, &T::bDirectable);
}

void CopySplitOpenedWindow(const SplitOpenedWindow* from, SplitOpenedWindow* to)
{
    using T = SplitOpenedWindow;
    CopyFields(from, to, &T::nWindow, &T::nZOrder, &T::szControlID);
}

void CopySplitOpenWindowsInfo(const SplitOpenWindowsInfo* from, SplitOpenWindowsInfo* to)
{
    using T = SplitOpenWindowsInfo;
    CopyFields(from, to, &T::windows);
}

void CopySplitCloseWindowParam(const SplitCloseWindowParam* from, SplitCloseWindowParam* to)
{
    using T = SplitCloseWindowParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::lReserved);
}

void CopySplitCloseWindowsParam(const SplitCloseWindowsParam* from, SplitCloseWindowsParam* to)
{
    using T = SplitCloseWindowsParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID, &T::pnWindows, &T::nWindowCount);
}

void CopySplitCloseWindowsInfo(const SplitCloseWindowsInfo* from, SplitCloseWindowsInfo* to)
{
    using T = SplitCloseWindowsInfo;
    CopyFields(from, to, &T::pbResults, &T::nMaxCount, &T::nRetCount);
}

void CopySplitGetRectParam(const SplitGetRectParam* from, SplitGetRectParam* to)
{
    using T = SplitGetRectParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow);
}

void CopySplitRectInfo(const SplitRectInfo* from, SplitRectInfo* to)
{
    using T = SplitRectInfo;
    CopyFields(from, to, &T::rcRect);
}

void CopySplitSetRectParam(const SplitSetRectParam* from, SplitSetRectParam* to)
{
    using T = SplitSetRectParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::rcRect, &T::bDirectable);
}

void CopySplitWindowZOrder(const SplitWindowZOrder* from, SplitWindowZOrder* to)
{
    using T = SplitWindowZOrder;
    CopyFields(from, to, &T::nWindow, &T::nZOrder);
}

void CopySplitTopWindowInfo(const SplitTopWindowInfo* from, SplitTopWindowInfo* to)
{
    using T = SplitTopWindowInfo;
    CopyFields(from, to, &T::zorders);
}

void CopySplitAllWindowInfo(const SplitAllWindowInfo* from, SplitAllWindowInfo* to)
{
    using T = SplitAllWindowInfo;
    CopyFields(from, to, &T::emSplitMode, &T::windows);
}

void CopySplitOSDInfo(const SplitOSDInfo* from, SplitOSDInfo* to)
{
    using T = SplitOSDInfo;
    CopyFields(from, to, &T::bEnable, &T::stuFrontColor, &T::stuBackColor, &T::stuFrontRect, &T::stuBackRect, &T::bRoll,
               &T::byRollMode, &T::byRollSpeed, &T::byFont, &T::byTextAlign, &T::byType, &T::byReserved, &T::szContent,
               &T::fPitch, &T::szFontType, &T::szPattern, &T::szContentEx);
}

void CopySplitGetOSDInfo(const SplitGetOSDInfo* from, SplitGetOSDInfo* to)
{
    using T = SplitGetOSDInfo;
    CopyFields(from, to, &T::nOSDCount, Entries(&T::stuOSD, CopySplitOSDInfo));
}

void CopySplitSetOSDParam(const SplitSetOSDParam* from, SplitSetOSDParam* to)
{
    using T = SplitSetOSDParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::nOSDCount, Entries(&T::stuOSD, CopySplitOSDInfo));
}

void CopySplitGetOSDInfo8(const SplitGetOSDInfo8* from, SplitGetOSDInfo8* to)
{
    using T = SplitGetOSDInfo8;
    CopyFields(from, to, &T::nOSDCount, Entries(&T::stuOSD, CopySplitOSDInfo));
}

void CopySplitSetOSDParam8(const SplitSetOSDParam8* from, SplitSetOSDParam8* to)
{
    using T = SplitSetOSDParam8;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::nOSDCount, Entries(&T::stuOSD, CopySplitOSDInfo));
}

void CopySplitAudioOutputInfo(const SplitAudioOutputInfo* from, SplitAudioOutputInfo* to)
{
    using T = SplitAudioOutputInfo;
    CopyFields(from, to, &T::emMode, &T::nWindow, &T::windows);
}

void CopySplitSetAudioOutputParam(const SplitSetAudioOutputParam* from, SplitSetAudioOutputParam* to)
{
    using T = SplitSetAudioOutputParam;
    CopyFields(from, to, &T::nChannel, &T::emMode, &T::nWindow);
}

void CopySplitBackgroundInfo(const SplitBackgroundInfo* from, SplitBackgroundInfo* to)
{
    using T = SplitBackgroundInfo;
    CopyFields(from, to, &T::bEnable, &T::szName);
}

void CopySplitSetBackgroundParam(const SplitSetBackgroundParam* from, SplitSetBackgroundParam* to)
{
    using T = SplitSetBackgroundParam;
    CopyFields(from, to, &T::nChannel, &T::bEnable, &T::pszName);
}

void CopySplitSetHighLightParam(const SplitSetHighLightParam* from, SplitSetHighLightParam* to)
{
    using T = SplitSetHighLightParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::bEnable, &T::stuColor, &T::nBlinkTimes, &T::nBlinkInterval);
}

void CopySplitSaveCollectionParam(const SplitSaveCollectionParam* from, SplitSaveCollectionParam* to)
{
    using T = SplitSaveCollectionParam;
    CopyFields(from, to, &T::nChannel, &T::name);
}

void CopySplitDeleteCollectionParam(const SplitDeleteCollectionParam* from, SplitDeleteCollectionParam* to)
{
    using T = SplitDeleteCollectionParam;
    CopyFields(from, to, &T::nChannel, &T::names);
}

void CopySplitGetCollectionNamesInfo(const SplitGetCollectionNamesInfo* from, SplitGetCollectionNamesInfo* to)
{
    using T = SplitGetCollectionNamesInfo;
    CopyFields(from, to, &T::names);
}

void CopySplitSetCollectionNameParam(const SplitSetCollectionNameParam* from, SplitSetCollectionNameParam* to)
{
    using T = SplitSetCollectionNameParam;
    CopyFields(from, to, &T::nChannel, &T::oldName, &T::newName);
}

void CopySplitGetSceneParam(const SplitGetSceneParam* from, SplitGetSceneParam* to)
{
    using T = SplitGetSceneParam;
    CopyFields(from, to, &T::nChannel, &T::lReserved);
}

void CopySplitWindowCollectionInfo(const SplitWindowCollectionInfo* from, SplitWindowCollectionInfo* to)
{
    using T = SplitWindowCollectionInfo;
    CopyFields(from, to, Nested(&T::stuWindows, CopyMonitorWallCollectionBlock));
}

}  // namespace kt::split
