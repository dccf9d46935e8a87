#include "ktprotocolstack/wall/MonitorWall.h"

#include "Utils/NameTables.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::wall {
namespace {

constexpr const char* kVideoAttributes[] = {"Brightness", "Contrast", "Saturation", "Shapeness", "Denoise"};
constexpr const char* kVgaAttributes[] = {"Brightness", "Contrast", "HorPosition", "VerPosition", "Clock"};
constexpr const char* kMenuAttributes[] = {"Menu", "Up", "Down", "Left", "Right", "FactoryMenu"};
constexpr const char* kOffOn[] = {"Off", "On"};

// Calls `use` with the names of the signal's attributes.
template <class Use>
void WithAttributes(int32_t signal, const Use& use)
{
    if (signal == 0 || signal == 1) use(kVideoAttributes);
    if (signal == 2 || signal == 3) use(kVgaAttributes);
    if (signal == 4) use(kMenuAttributes);
}

struct OnOff
{
    BOOL& on;
};
void Convert(Io& at, const OnOff& flag)
{
    if (at.reads)
        Convert(at, Names{flag.on, kOffOn});
    else
        at.Out() = kOffOn[flag.on != 0];
}

}  // namespace

void Fields(Io& io, MonitorWallInstanceParam& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, MonitorWallTourInfo& r)
{
    io("interval", r.nInterval)("name", r.szName)("group", r.group);
}

void Fields(Io& io, MonitorWallStatusInfo& r)
{
    io("status", r.emStatus)("info", r.stuTour);
}

void Fields(Io& io, MonitorWallWindowInfo& r)
{
    io("Enable", r.bEnable)("State", r.emState)("Netflow", r.nNetFlow)("Bitrate", r.nBitRate);
    io("Frame", r.nFrameRate)("RealTimeFrame", r.nRealTimeFrameRate);
    io("Compression", r.emCompression);
    if (!io.reads) return;
    const std::string resolution = io.In()["Resolution"].asString();
    r.nResolutionClass = GetResolutionClass(resolution.c_str());
    r.nResolutionFormat = GetResolutionFormat(resolution.c_str());
}

void Fields(Io& io, MonitorWallUrlReplace& r)
{
    io("OldUrl", r.szOldUrl)("NewUrl", r.szNewUrl);
}

void Fields(Io& io, MonitorWallOutputParam& r)
{
    io("compositeID", r.compositeID)("output", r.nOutput);
}

bool Fields(Io& io, MonitorWallGetAttributeCapsParam& r)
{
    Fields(io, static_cast<MonitorWallOutputParam&>(r));
    return !r.compositeID.empty();
}

void Fields(Io& io, MonitorWallAttributeCaps& r)
{
    for (int32_t signal = 0; signal < 5; ++signal) {
        MonitorWallSignalCaps& caps = r.stuSignals[signal];
        const char* const type = kSignalTypes[signal];
        if (io.reads) caps = {io.In().isMember(type), 0};
        if (!io.reads && !caps.bSupported) continue;
        WithAttributes(signal, [&](const auto& names) { io.IfArray(type, NameBits{caps.dwAttributes, names}); });
    }
}

bool Fields(Io& io, MonitorWallAttributeParam& r)
{
    Fields(io, static_cast<MonitorWallOutputParam&>(r));
    io("type", r.emType);
    Io attributes = io.At("attribute");  // null without any
    WithAttributes(r.emType, [&](const auto& names) {
        for (uint32_t i = 0; i < std::size(names); ++i) {
            if (io.reads && attributes.In().isMember(names[i])) r.dwAttributes |= 1u << i;
            if (r.dwAttributes >> i & 1) attributes(names[i], r.nValues[i]);
        }
    });
    return !r.compositeID.empty();
}

bool Fields(Io& io, MonitorWallBackLightParam& r)
{
    Fields(io, static_cast<MonitorWallOutputParam&>(r));
    io("mode", r.nMode);
    return !r.compositeID.empty();
}

void Fields(Io& io, MonitorWallBackgroundColorInfo& r)
{
    io("screen", r.stuScreen)("window", r.stuWindow);
}

bool Fields(Io& io, MonitorWallAutoAdjustParam& r)
{
    io("compositeID", r.compositeID)("outputs", r.outputs);
    return !r.compositeID.empty() && !r.outputs.empty();
}

void Fields(Io& io, MonitorWallTvInfo& r)
{
    io("decodeChannel", OnOff{r.bDecodeChannel})("controlID", OnOff{r.bControlID})("cameraID", OnOff{r.bCameraID});
}

void Fields(Io& io, MonitorWallDisplaySignalParam& r)
{
    Fields(io, static_cast<MonitorWallOutputParam&>(r));
    io("signal", r.emSignal)("index", r.nIndex);
}

void Convert(Io& at, MonitorWallDisplayMode& mode)
{
    Convert(at, mode.emMode);
}

void Fields(Io& io, MonitorWallSetDisplayModeParam& r)
{
    Fields(io, static_cast<MonitorWallOutputParam&>(r));
    io("Mode", r.stuMode);
}

void Convert(Io& at, MonitorWallResolution& resolution)
{
    if (at.reads)
        resolution.emType = GetResolutionType(at.In().asString().c_str());
    else
        at.Out() = GetResolutionName(resolution.emType);
}

void Fields(Io& io, MonitorWallScreenConnection& r)
{
    io("Type", r.szType)("Address", r.szAddress);
    io.At("Connection")("Device", r.szDevice)("OutputChannel", r.nOutputChannel);
}

void Fields(Io& io, MonitorWallScreenParams& r)
{
    Io port = io.At("CommPort");
    port("PortIndex", r.nPortIndex)("Attribute", r.stuAttribute)("Protocol", r.szProtocol);
    for (const char* list : {"VideoOutputResolution", "ScreenInPorts"}) io.At(list);  // null without any
    port.At("ScreenCode");
    port("ScreenCode", r.screenCodes);
    io("VideoOutputResolution", r.resolutions)("ScreenInPorts", r.inPorts);
}

void Fields(Io& io, MonitorWallScreenControlParam& r)
{
    io("compositeID", r.compositeID)("screenParams", r.stuScreen);
}

void Fields(Io& io, MonitorWallPowerSchedule& r)
{
    io("powerSchedule", r.stuSchedule);
}

void Fields(Io& io, MonitorWallPowerScheduleParam& r)
{
    io("compositeID", r.compositeID);
    Fields(io, r.stuPower);
}

}  // namespace kt::wall
