#include "ktprotocolstack/settings/Display.h"

#include "ktprotocolstack/settings/Single.h"

namespace kt::settings {
namespace {

struct Switch  // sent as a number, read from a number or a boolean
{
    int32_t& on;
};
void Convert(Io& at, const Switch& field)
{
    if (at.reads)
        Convert(at, Flag{field.on});
    else
        ConvertInt(at, field.on);
}

// A record of another version is written as null, and not read.
template <class T>
void Versioned(Io& io, const char* key, T& part)
{
    if (part.dwSize == sizeof(part) || io.IsWhole())
        io(key, part);
    else
        io.At(key);
}

}  // namespace

constexpr uint32_t kLastMode = 2;

bool PackModeValue(const int32_t* mode, Value& params)
{
    return mode && uint32_t(*mode) <= kLastMode && PackMember<"Mode">(mode, params);
}

bool ParseModeValue(const Value& params, int32_t* mode)
{
    if (!mode) return false;
    const uint32_t sent = params["Mode"].asUInt();
    *mode = params.isMember("Mode") && sent <= kLastMode ? int32_t(sent) : -1;
    return true;
}

void Fields(Io& io, CameraSerialInfo& camera)
{
    io("Serial", camera.Serial)("Mode", camera.Mode)("Resolution", camera.Resolution)("CameraID", camera.CameraID);
}

void Fields(Io& io, ChannelParam& param)
{
    io("channel", param.channel);
}

void Fields(Io& io, DisplayControlSet& control)
{
    Io info = io.At("info");
    info("CmdType", control.CmdType)("DisplayEnable", FlagOne{control.DisplayEnable});
    info("DisplayBlack", FlagOne{control.DisplayBlack})("DisplayLock", FlagOne{control.DisplayLock});
    info("ImageControl", control.ImageControl);
}

void Fields(Io& io, DisplayControlInfo& control)
{
    Io info = io.At("info");
    info("DisplayEnable", control.DisplayEnable)("DisplayBlack", control.DisplayBlack);
    info("DisplayLock", control.DisplayLock)("ImageControl", control.ImageControl);
}

void Fields(Io& io, OsdBlendInfo& osd)
{
    Versioned(io, "BackColor", osd.BackColor);
    Versioned(io, "FrontColor", osd.FrontColor);
    Versioned(io, "Rect", osd.Rect);
    io("DisplayTime", osd.DisplayTime);
    io("EncodeBlend", Switch{osd.EncodeBlend})("PreviewBlend", Switch{osd.PreviewBlend});
    io("NetAbort", Switch{osd.NetAbort})("IPConflict", Switch{osd.IPConflict});
    io("VoltageStatus", Switch{osd.VoltageStatus})("OutputCurrentStatus", Switch{osd.OutputCurrentStatus});
    io("SDHotPlug", Switch{osd.SDHotPlug})("SDLowSpace", Switch{osd.SDLowSpace})("SDFailure", Switch{osd.SDFailure});
    io("Destroy", Switch{osd.Destroy});
}

void Fields(Io& io, TargetDisplayInfo& display)
{
    io("channel", Default{display.channel, -1})("displayTargetBox", OnlyOne{display.displayTargetBox});
    io("displayTrackBox", OnlyOne{display.displayTrackBox})("displayTargetNumber",
                                                            OnlyOne{display.displayTargetNumber});
}

void Fields(Io& io, ChannelModeInfo& info)
{
    io("channel", Default{info.channel, -1});
    if (io.reads || info.mode != -1) io("mode", info.mode);
    if (io.reads && (info.mode < 0 || info.mode > 3)) info.mode = -1;
}

void Fields(Io& io, BallCameraLink& link)
{
    io("channel", link.channel)("ballip", link.ballip)("x", link.x)("y", link.y)("zoom", link.zoom);
}

}  // namespace kt::settings
