// What a picture shows: an output's display, texts and states on screen, the marks of an analysis channel.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct ModeValue
{
    int32_t Mode;  // 0 to 2, -1: none
};
bool Fields(Io& io, ModeValue& value);  // false: another value is not written

struct CameraSerialInfo
{
    char Serial[64];
    char Mode[64];
    char Resolution[16];
    char CameraID[16];
};
void Fields(Io& io, CameraSerialInfo& camera);

struct ChannelParam
{
    uint32_t dwSize = sizeof(ChannelParam);
    int32_t channel;
};
void Fields(Io& io, ChannelParam& param);

struct DisplayControlSet
{
    uint32_t dwSize = sizeof(DisplayControlSet);
    int32_t nReserved;
    int32_t CmdType;
    int32_t DisplayEnable;  // this and the next two count only as 1
    int32_t DisplayBlack;
    int32_t DisplayLock;
    int32_t ImageControl;
};
void Fields(Io& io, DisplayControlSet& control);

struct DisplayControlInfo
{
    uint32_t dwSize = sizeof(DisplayControlInfo);
    BOOL DisplayEnable;
    BOOL DisplayBlack;
    BOOL DisplayLock;
    int32_t ImageControl;
};
void Fields(Io& io, DisplayControlInfo& control);

struct OsdBlendInfo
{
    SizedColor BackColor;  // colours and rectangle are written only with their size in dwSize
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
};
void Fields(Io& io, OsdBlendInfo& osd);

struct TargetDisplayInfo
{
    uint32_t dwSize = sizeof(TargetDisplayInfo);
    int32_t channel;
    int32_t displayTargetBox;
    int32_t displayTrackBox;
    int32_t displayTargetNumber;
};
void Fields(Io& io, TargetDisplayInfo& display);

struct ChannelModeInfo
{
    uint32_t dwSize = sizeof(ChannelModeInfo);
    int32_t channel;
    int32_t mode;  // 0 to 3, -1: another
};
void Fields(Io& io, ChannelModeInfo& info);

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

}  // namespace kt::settings
