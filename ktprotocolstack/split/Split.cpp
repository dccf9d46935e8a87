#include "ktprotocolstack/split/Split.h"

#include "Utils/TextFields.h"

namespace kt::split {
namespace {

constexpr const char* kDisplayTypeBits[] = {"General", "PIP"};
constexpr const char* kOSDTypes[] = {"Text",     "Icon",     "Time",     "Week",        "Date",
                                     "DateWeek", "DateTime", "WeekTime", "DateWeekTime"};
constexpr int32_t kForceOne = 2;

}  // namespace

void WriteAddress(Value& params, const SplitAddress& address, bool isSigned)
{
    if (address.szCompositeID[0])
        params["compositeID"] = std::string(FieldText(address.szCompositeID));
    else
        params["channel"] = isSigned ? Value(address.nChannel) : Value(uint32_t(address.nChannel));
}

void Fields(Io& io, SplitModeInfo& r)
{
    io("mode", SplitMode{r.emSplitMode})("group", r.nGroupID);
    if (io.reads || r.emDisplayType != 1) io("displayType", r.emDisplayType);
}

void Fields(Io& io, SplitCapsInfo& r)
{
    io("Modes", ListOf<SplitMode>(r.nModeCount, r.emModes))("DisplaySources", r.nDisplaySources);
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
    io("rect", r.rcRect)("directable", r.bDirectable);
}

void Fields(Io& io, SplitOpenWindowInfo& r)
{
    io("window", r.nWindow)("zorder", r.nZOrder);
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

void Fields(Io& io, SplitWindowParam& r)
{
    io("window", r.nWindow);
}

void Fields(Io& io, SplitGetRectParam& r)
{
    io("window", r.nWindow);
}

void Fields(Io& io, SplitSetRectParam& r)
{
    io("window", r.nWindow)("rect", r.rcRect)("directable", r.bDirectable);
}

void Fields(Io& io, SplitWindowZOrder& r)
{
    io("window", r.nWindow)("zorder", r.nZOrder);
}

void Fields(Io& io, SplitWindowInfo& r)
{
    io("WindowID", r.nWindowID)("Enable", r.bEnable);
    Io position = io.At("FreePosition");
    position("Zorder", r.nZOrder)("Directable", r.bDirectable)("Rect", Leading{r.rcRect});
    Io source = io.At("Source");
    source("Enable", r.bSourceEnable)("Device", r.szDevice)("VideoChannel", r.nVideoChannel);
    source("VideoStream", r.nVideoStream)("AudioChannel", r.nAudioChannel)("AudioStream", r.nAudioStream);
    source("UniqueChannel", r.nUniqueChannel)("Interval", r.nInterval);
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
    ListOSD(io, r);
    io("Type", Names{r.byType, kOSDTypes, 0, ElseFirst})("Pattern", r.szPattern);
}

void ListOSD(Io& io, SplitOSDInfo& r)
{
    io("Enable", r.bEnable)("FrontColor", r.stuFrontColor)("BackColor", r.stuBackColor);
    io("ForegroundRect", r.stuFrontRect)("BackgroundRect", r.stuBackRect)("IsRoll", r.bRoll);
    io("TextAlign", r.byTextAlign)("Font", Signed{r.byFont});
    io("RollMode", r.byRollMode)("RollSpeed", Signed{r.byRollSpeed});
    io("Pitch", r.fPitch)("FontType", r.szFontType)("Content", r.szContent);
}

void Fields(Io& io, SplitGetOSDInfo& r)
{
    io("OSD", List{r.nOSDCount, r.stuOSD});
}

void Fields(Io& io, SplitSetOSDParam& r)
{
    io("window", r.nWindow)("OSD", List{r.nOSDCount, r.stuOSD, NullWhenEmpty | NegativeIsNone});
}

void Fields(Io& io, SplitAudioOutputInfo& r)
{
    io("mode", r.emMode)("window", r.nWindow);
}

void Fields(Io& io, SplitAudioOutputInfoEx& r)
{
    io("mode", r.emMode)("window", r.windows);
    if (io.reads && r.emMode == kForceOne && !r.windows.empty()) r.nWindow = r.windows[0];
}

void Fields(Io& io, SplitBackground& r)
{
    io("enable", r.bEnable)("name", r.szName);
}

void Fields(Io& io, SplitHighLightParam& r)
{
    io("window", r.nWindow)("enable", FlagOne{r.bEnable})("color", r.stuColor);
    io("blinkTimes", r.nBlinkTimes)("blinkInterval", r.nBlinkInterval);
}

void Fields(Io& io, SplitWaterMarkParam& r)
{
    io("window", r.nWindow);
    Io info = io.At("info");
    info("content", r.szContent)("enable", r.bEnable)("frontColor", r.stuFrontColor);
    info("font", r.nFont)("rotationAngle", r.nRotationAngle);
}

void Fields(Io& io, SplitPushInfo& r)
{
    io.At("info")("port", r.nPort);
}

void Fields(Io& io, SplitDeleteCollectionParam& r)
{
    io.At("names");  // null for none
    io("names", r.names);
}

void Fields(Io& io, SplitSetCollectionNameParam& r)
{
    io("oldName", r.oldName)("newName", r.newName);
}

}  // namespace kt::split
