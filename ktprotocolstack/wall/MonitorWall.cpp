#include "ktprotocolstack/wall/MonitorWall.h"

#include <bit>
#include <span>

#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {
namespace {

std::span<const char* const> AttributesOf(MonitorWallSignalType type)
{
    if (type.Is("Video") || type.Is("YPbPr")) return kMonitorWallVideoAttributes;
    if (type.Is("VGA") || type.Is("DVI")) return kMonitorWallVgaAttributes;
    if (type.Is("MENU")) return kMonitorWallMenuAttributes;
    return {};
}

template <size_t N>
void ListSignalCaps(Io& io, const char* type, BOOL& supported, uint32_t& attributes, const char* const (&names)[N])
{
    if (io.reads) supported = io.In().isMember(type);
    if (supported) io.IfArray(type, NameBits{attributes, names});
}

template <class Param>
void ListOutput(Io& io, Param& r)
{
    io("compositeID", r.compositeID)("output", r.nOutput);
}

struct OnOff
{
    BOOL& on;
};
void Convert(Io& at, const OnOff& flag)
{
    if (at.reads)
        Convert(at, Names{flag.on, kOffOrOn});
    else
        at.Out() = kOffOrOn[flag.on != 0];
}

void ConvertResolution(Io& at, int32_t& type)
{
    if (at.reads)
        type = GetResolutionType(at.In().asString().c_str());
    else
        at.Out() = GetResolutionName(type);
}

}  // namespace

void CopyMonitorWallChannelParam(const MonitorWallChannelParam* from, MonitorWallChannelParam* to)
{
    CopyFields(from, to, &MonitorWallChannelParam::nChannel);
}

void Fields(Io& io, MonitorWallInstanceParam& r)
{
    io("channel", Unsigned{r.nChannel});
}

void Fields(Io& io, MonitorWallTourInfo& r)
{
    io("interval", r.nInterval)("name", r.szName)("group", List{r.nGroupCount, r.szGroups});
}

void CopyMonitorWallTourInfo(const MonitorWallTourInfo* from, MonitorWallTourInfo* to)
{
    using T = MonitorWallTourInfo;
    CopyFields(from, to, &T::nInterval, &T::nGroupCount, &T::szGroups, &T::szName);
}

void Fields(Io& io, MonitorWallStatusInfo& r)
{
    io("status", r.emStatus)("info", r.stuTour);
}

void CopyMonitorWallStatusInfo(const MonitorWallStatusInfo* from, MonitorWallStatusInfo* to)
{
    using T = MonitorWallStatusInfo;
    CopyFields(from, to, &T::emStatus, Nested(&T::stuTour, CopyMonitorWallTourInfo));
}

void Fields(Io& io, MonitorWallLockParam& r)
{
    io("lock", r.bLock);
}

void CopyMonitorWallLockParam(const MonitorWallLockParam* from, MonitorWallLockParam* to)
{
    using T = MonitorWallLockParam;
    CopyFields(from, to, &T::nChannel, &T::bLock, &T::nReserved);
}

void Fields(Io& io, MonitorWallLockStatusInfo& r)
{
    io("lock", r.bLock);
}

void CopyMonitorWallLockStatusInfo(const MonitorWallLockStatusInfo* from, MonitorWallLockStatusInfo* to)
{
    CopyFields(from, to, &MonitorWallLockStatusInfo::bLock);
}

bool Fields(Io& io, MonitorWallGetWindowInfoParam& r)
{
    io("compositeID", r.pszCompositeID);
    return r.pszCompositeID != nullptr;
}

void Fields(Io& io, MonitorWallWindowInfo& r)
{
    io("Enable", r.bEnable)("State", r.emState)("Netflow", r.nNetFlow)("Bitrate", r.nBitRate);
    io("Frame", r.nFrameRate)("RealTimeFrame", r.nRealTimeFrameRate)("Compression", r.emCompression);
    if (!io.reads) return;
    const std::string resolution = io.In()["Resolution"].asString();
    r.nResolutionClass = GetResolutionClass(resolution.c_str());
    r.nResolutionFormat = GetResolutionFormat(resolution.c_str());
}

void Fields(Io& io, MonitorWallUrlReplace& r)
{
    io("OldUrl", r.szOldUrl)("NewUrl", r.szNewUrl);
}

bool Fields(Io& io, MonitorWallUrlReplaceParam& r)
{
    io("Urls", r.urls);
    return io.reads || !r.urls.empty();
}

bool MonitorWallUrlReplaceParam::Pack(Value& params) const
{
    return PackRecord(this, params);
}

int GetSingleBitIndex(uint32_t mask)
{
    return std::has_single_bit(mask) ? std::countr_zero(mask) : -1;
}

const char* GetMonitorWallAttributeName(MonitorWallSignalType type, uint32_t mask)
{
    const auto names = AttributesOf(type);
    const int index = GetSingleBitIndex(mask);
    return index >= 0 && size_t(index) < names.size() ? names[size_t(index)] : "";
}

bool Fields(Io& io, MonitorWallGetAttributeCapsParam& r)
{
    ListOutput(io, r);
    return !r.compositeID.empty();
}

void CopyMonitorWallGetAttributeCapsParam(const MonitorWallGetAttributeCapsParam* from,
                                          MonitorWallGetAttributeCapsParam* to)
{
    using T = MonitorWallGetAttributeCapsParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::nOutput);
}

void Fields(Io& io, MonitorWallAttributeCaps& r)
{
    ListSignalCaps(io, "Video", r.bVideo, r.dwVideoAttributes, kMonitorWallVideoAttributes);
    ListSignalCaps(io, "YPbPr", r.bYPbPr, r.dwYPbPrAttributes, kMonitorWallVideoAttributes);
    ListSignalCaps(io, "VGA", r.bVGA, r.dwVGAAttributes, kMonitorWallVgaAttributes);
    ListSignalCaps(io, "DVI", r.bDVI, r.dwDVIAttributes, kMonitorWallVgaAttributes);
    ListSignalCaps(io, "MENU", r.bMenu, r.dwMenuAttributes, kMonitorWallMenuAttributes);
}

void CopyMonitorWallAttributeCaps(const MonitorWallAttributeCaps* from, MonitorWallAttributeCaps* to)
{
    using T = MonitorWallAttributeCaps;
    CopyFields(from, to, &T::bVideo, &T::dwVideoAttributes, &T::bYPbPr, &T::dwYPbPrAttributes, &T::bVGA,
               &T::dwVGAAttributes, &T::bDVI, &T::dwDVIAttributes, &T::bMenu, &T::dwMenuAttributes);
}

void Fields(Io& io, MonitorWallAttributeCapsInfo& r)
{
    io("attributeCaps", r.stuCaps);
}

void CopyMonitorWallAttributeCapsInfo(const MonitorWallAttributeCapsInfo* from, MonitorWallAttributeCapsInfo* to)
{
    CopyFields(from, to, Nested(&MonitorWallAttributeCapsInfo::stuCaps, CopyMonitorWallAttributeCaps));
}

bool Fields(Io& io, MonitorWallAttributeParam& r)
{
    ListOutput(io, r);
    io("type", r.emType);
    Io attributes = io.At("attribute");  // null without any
    for (MonitorWallAttributeValue& slot : r.stuAttributes) {
        const char* const name = GetMonitorWallAttributeName(r.emType, slot.dwAttribute);
        if (*name) attributes(name, slot.nValue);
    }
    return !r.compositeID.empty();
}

void CopyMonitorWallAttributeParam(const MonitorWallAttributeParam* from, MonitorWallAttributeParam* to)
{
    using T = MonitorWallAttributeParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::nOutput, &T::emType, &T::stuAttributes);
}

bool Fields(Io& io, MonitorWallBackLightParam& r)
{
    ListOutput(io, r);
    io("mode", r.nMode);
    return !r.compositeID.empty();
}

void CopyMonitorWallBackLightParam(const MonitorWallBackLightParam* from, MonitorWallBackLightParam* to)
{
    using T = MonitorWallBackLightParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::nOutput, &T::nMode);
}

void Fields(Io& io, MonitorWallBackgroundColorInfo& r)
{
    io("screen", r.stuScreen)("window", r.stuWindow);
}

void CopyMonitorWallBackgroundColorInfo(const MonitorWallBackgroundColorInfo* from, MonitorWallBackgroundColorInfo* to)
{
    using T = MonitorWallBackgroundColorInfo;
    CopyFields(from, to, &T::stuScreen, &T::stuWindow);
}

void Fields(Io& io, MonitorWallBackgroundColorParam& r)
{
    io("screen", r.stuScreen)("window", r.stuWindow);
}

void CopyMonitorWallBackgroundColorParam(const MonitorWallBackgroundColorParam* from,
                                         MonitorWallBackgroundColorParam* to)
{
    using T = MonitorWallBackgroundColorParam;
    CopyFields(from, to, &T::nChannel, &T::stuScreen, &T::stuWindow);
}

void Fields(Io& io, MonitorWallVsyncParam& r)
{
    io("CompositeID", r.szCompositeID);
}

bool Fields(Io& io, MonitorWallAutoAdjustParam& r)
{
    io("compositeID", r.compositeID)("outputs", r.outputs);
    return !r.compositeID.empty() && !r.outputs.empty();
}

void CopyMonitorWallAutoAdjustParam(const MonitorWallAutoAdjustParam* from, MonitorWallAutoAdjustParam* to)
{
    using T = MonitorWallAutoAdjustParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::outputs);
}

void Fields(Io& io, MonitorWallTvInfo& r)
{
    Io info = io.At("info");
    info("decodeChannel", OnOff{r.bDecodeChannel})("controlID", OnOff{r.bControlID})("cameraID", OnOff{r.bCameraID});
}

void CopyMonitorWallTvInfo(const MonitorWallTvInfo* from, MonitorWallTvInfo* to)
{
    using T = MonitorWallTvInfo;
    CopyFields(from, to, &T::nChannel, &T::bDecodeChannel, &T::bControlID, &T::bCameraID);
}

void Fields(Io& io, MonitorWallDisplaySignalParam& r)
{
    ListOutput(io, r);
    io("signal", r.emSignal)("index", r.nIndex);
}

void CopyMonitorWallDisplaySignalParam(const MonitorWallDisplaySignalParam* from, MonitorWallDisplaySignalParam* to)
{
    using T = MonitorWallDisplaySignalParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::nOutput, &T::emSignal, &T::nIndex);
}

void Fields(Io& io, MonitorWallGetDisplayModeParam& r)
{
    ListOutput(io, r);
}

void CopyMonitorWallGetDisplayModeParam(const MonitorWallGetDisplayModeParam* from, MonitorWallGetDisplayModeParam* to)
{
    using T = MonitorWallGetDisplayModeParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::nOutput);
}

void Fields(Io& io, MonitorWallSetDisplayModeParam& r)
{
    ListOutput(io, r);
    io("Mode", r.emMode);
}

void CopyMonitorWallSetDisplayModeParam(const MonitorWallSetDisplayModeParam* from, MonitorWallSetDisplayModeParam* to)
{
    using T = MonitorWallSetDisplayModeParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::nOutput, &T::emMode);
}

void Fields(Io& io, MonitorWallDisplayModeRow& r)
{
    Convert(io, r.modes);
}

void CopyMonitorWallDisplayModeRow(const MonitorWallDisplayModeRow* from, MonitorWallDisplayModeRow* to)
{
    CopyFields(from, to, &MonitorWallDisplayModeRow::modes);
}

void Fields(Io& io, MonitorWallDisplayModeInfo& r)
{
    io("Mode", r.rows);
}

void CopyMonitorWallDisplayModeInfo(const MonitorWallDisplayModeInfo* from, MonitorWallDisplayModeInfo* to)
{
    CopyFields(from, to, &MonitorWallDisplayModeInfo::rows);
}

void Fields(Io& io, MonitorWallScreenConnection& r)
{
    io("Type", r.szType)("Address", r.szAddress);
    io.At("Connection")("Device", r.szDevice)("OutputChannel", r.nOutputChannel);
}

void CopyMonitorWallScreenConnection(const MonitorWallScreenConnection* from, MonitorWallScreenConnection* to)
{
    using T = MonitorWallScreenConnection;
    CopyFields(from, to, &T::szType, &T::szAddress, &T::szDevice, &T::nOutputChannel);
}

void Fields(Io& io, MonitorWallScreenInPort& r)
{
    Convert(io, AtMost{r.connections, kMostScreenConnections});
}

void CopyMonitorWallScreenInPort(const MonitorWallScreenInPort* from, MonitorWallScreenInPort* to)
{
    CopyFields(from, to, &MonitorWallScreenInPort::connections);
}

void Fields(Io& io, MonitorWallScreenParams& r)
{
    Io port = io.At("CommPort");
    port("PortIndex", r.nPortIndex)("Attribute", r.stuAttribute)("Protocol", r.szProtocol);
    port("ScreenCode", List{r.nScreenCodeCount, r.szScreenCodes, NullWhenEmpty});
    io("VideoOutputResolution", Each(r.nResolutionCount, r.nResolutions, ConvertResolution, NullWhenEmpty));
    io.At("ScreenInPorts");  // null without any
    io("ScreenInPorts", AtMost{r.inPorts, kMostScreenInPorts, OnlyWritten});
}

void CopyMonitorWallScreenParams(const MonitorWallScreenParams* from, MonitorWallScreenParams* to)
{
    using T = MonitorWallScreenParams;
    CopyFields(from, to, &T::nPortIndex, &T::stuAttribute, &T::szProtocol, &T::nResolutionCount, &T::nResolutions,
               &T::nScreenCodeCount, &T::szScreenCodes, &T::inPorts);
}

void Fields(Io& io, MonitorWallGetScreenControlParam& r)
{
    io("compositeID", r.compositeID);
}

void CopyMonitorWallGetScreenControlParam(const MonitorWallGetScreenControlParam* from,
                                          MonitorWallGetScreenControlParam* to)
{
    using T = MonitorWallGetScreenControlParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID);
}

void Fields(Io& io, MonitorWallScreenControlInfo& r)
{
    io("screenParams", r.stuScreen);
}

void CopyMonitorWallScreenControlInfo(const MonitorWallScreenControlInfo* from, MonitorWallScreenControlInfo* to)
{
    CopyFields(from, to, Nested(&MonitorWallScreenControlInfo::stuScreen, CopyMonitorWallScreenParams));
}

void Fields(Io& io, MonitorWallScreenControlParam& r)
{
    io("compositeID", r.compositeID)("screenParams", r.stuScreen);
}

void CopyMonitorWallScreenControlParam(const MonitorWallScreenControlParam* from, MonitorWallScreenControlParam* to)
{
    using T = MonitorWallScreenControlParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, Nested(&T::stuScreen, CopyMonitorWallScreenParams));
}

void Fields(Io& io, MonitorWallPowerParam& r)
{
    ListOutput(io, r);
}

void CopyMonitorWallPowerParam(const MonitorWallPowerParam* from, MonitorWallPowerParam* to)
{
    using T = MonitorWallPowerParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::nOutput, &T::nReserved);
}

void Fields(Io& io, MonitorWallGetPowerScheduleParam& r)
{
    io("compositeID", r.compositeID);
}

void CopyMonitorWallGetPowerScheduleParam(const MonitorWallGetPowerScheduleParam* from,
                                          MonitorWallGetPowerScheduleParam* to)
{
    using T = MonitorWallGetPowerScheduleParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID);
}

void Fields(Io& io, MonitorWallPowerScheduleInfo& r)
{
    io("powerSchedule", Schedule{r.stuSchedule});
}

void CopyMonitorWallPowerScheduleInfo(const MonitorWallPowerScheduleInfo* from, MonitorWallPowerScheduleInfo* to)
{
    CopyFields(from, to, &MonitorWallPowerScheduleInfo::stuSchedule);
}

void Fields(Io& io, MonitorWallPowerScheduleParam& r)
{
    io("compositeID", r.compositeID)("powerSchedule", Schedule{r.stuSchedule});
}

void CopyMonitorWallPowerScheduleParam(const MonitorWallPowerScheduleParam* from, MonitorWallPowerScheduleParam* to)
{
    using T = MonitorWallPowerScheduleParam;
    CopyFields(from, to, &T::nChannel, &T::compositeID, &T::stuSchedule);
}

}  // namespace kt::wall
