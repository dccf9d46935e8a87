// What a picture shows: an output's display, texts and states on screen, the marks of an analysis channel.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

// A mode from 0 to 2. Another one is read as -1, and refused for writing.
bool PackModeValue(const int32_t* mode, Value& params);
bool ParseModeValue(const Value& params, int32_t* mode);

struct CameraSerialInfo
{
    char Serial[64];
    char Mode[64];
    char Resolution[16];
    char CameraID[16];
};
void Fields(Io& io, CameraSerialInfo& camera);
inline constexpr auto ParseCameraSerialInfo = &ParseRecord<CameraSerialInfo>;

struct ChannelParam
{
    uint32_t dwSize = sizeof(ChannelParam);
    int32_t channel;
};
void Fields(Io& io, ChannelParam& param);
inline constexpr auto PackTargetDisplayChannel = &PackRecord<ChannelParam>;
inline constexpr auto PackChannelModeChannel = &PackRecord<ChannelParam>;

using DisplayChannelParam = ChannelParam;
inline constexpr auto PackDisplayChannel = &PackRecord<DisplayChannelParam>;

struct DisplayControlSet
{
    uint32_t dwSize = sizeof(DisplayControlSet);
    int32_t nReserved;
    int32_t CmdType;
    int32_t DisplayEnable;  // this and the next two: only 1 is sent as true
    int32_t DisplayBlack;
    int32_t DisplayLock;
    int32_t ImageControl;
};
void Fields(Io& io, DisplayControlSet& control);
inline constexpr auto PackDisplayControl = &PackRecord<DisplayControlSet>;

struct DisplayControlInfo
{
    uint32_t dwSize = sizeof(DisplayControlInfo);
    BOOL DisplayEnable;
    BOOL DisplayBlack;
    BOOL DisplayLock;
    int32_t ImageControl;
};
void Fields(Io& io, DisplayControlInfo& control);
inline constexpr auto ParseDisplayControl = &ParseRecord<DisplayControlInfo>;

struct OsdBlendInfo
{
    SizedColor BackColor;  // colours and rectangle are sent only with their size in dwSize
    int32_t EncodeBlend;
    SizedColor FrontColor;
    int32_t PreviewBlend;
    SizedRect Rect;
    int32_t DisplayTime;
    int32_t NetAbort;
    int32_t IPConflict;
    int32_t VoltageStatus;
    int32_t OutputCurrentStatus;
    int32_t SDHotPlug;
    int32_t SDLowSpace;
    int32_t SDFailure;
    int32_t Destroy;
    Original original;
};
void Fields(Io& io, OsdBlendInfo& osd);
inline constexpr auto PackOsdBlendInfo = &PackRecord<OsdBlendInfo>;
inline constexpr auto ParseOsdBlendInfo = &ParseRecord<OsdBlendInfo>;

struct TargetDisplayInfo
{
    uint32_t dwSize = sizeof(TargetDisplayInfo);
    int32_t channel;
    int32_t displayTargetBox;
    int32_t displayTrackBox;
    int32_t displayTargetNumber;
    Original original;
};
void Fields(Io& io, TargetDisplayInfo& display);
inline constexpr auto PackTargetDisplayInfo = &PackRecord<TargetDisplayInfo>;
inline constexpr auto ParseTargetDisplayInfo = &ParseRecord<TargetDisplayInfo>;

struct ChannelModeInfo
{
    uint32_t dwSize = sizeof(ChannelModeInfo);
    int32_t channel;
    int32_t mode;  // 0 to 3, -1: another
    Original original;
};
void Fields(Io& io, ChannelModeInfo& info);
inline constexpr auto PackChannelMode = &PackRecord<ChannelModeInfo>;
inline constexpr auto ParseChannelMode = &ParseRecord<ChannelModeInfo>;

struct BallCameraLink
{
    uint32_t dwSize = sizeof(BallCameraLink);
    int32_t channel;
    char ballip[64];
    uint16_t x;
    uint16_t y;
    float zoom;
};
void Fields(Io& io, BallCameraLink& link);
inline constexpr auto PackBallCameraLink = &PackRecord<BallCameraLink>;

}  // namespace kt::settings
