// Signal lamps that a traffic device watches through cameras.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::traffic {

// ---- cameras ----

struct TrafficLightCameraInfo
{
    char ip[32];
    int32_t port;
    char userName[32];
    char password[32];
    // Send longPassword. It is also sent when password is only its truncated beginning, and in a record that was read
    // the one that was changed.
    BOOL useLongPassword;
    char longPassword[64];
};
void Fields(Io& io, TrafficLightCameraInfo& r);

struct TrafficLightCameraCfgInfo
{
    uint32_t dwSize = sizeof(TrafficLightCameraCfgInfo);
    int32_t cameraNo;
    TrafficLightCameraInfo cameraInfo;
    uint8_t byReserved[956];
    Original original;
};
void Fields(Io& io, TrafficLightCameraCfgInfo& r);

struct TrafficLightCameraNoParam
{
    uint32_t dwSize = sizeof(TrafficLightCameraNoParam);
    int32_t cameraNo;
};
static_assert(sizeof(TrafficLightCameraNoParam) == 8);
void Fields(Io& io, TrafficLightCameraNoParam& r);

struct TrafficLightLampInfo
{
    int32_t lightNo;
    int32_t lightState;  // -1 to 1
    uint8_t byReserved[504];
};
void Fields(Io& io, TrafficLightLampInfo& r);

struct TrafficLightCameraStateInfo
{
    uint32_t dwSize = sizeof(TrafficLightCameraStateInfo);
    int32_t cameraNo;
    int32_t connectState;  // -1 to 1
    int32_t lampCount;
    TrafficLightLampInfo lamps[16];
};
static_assert(sizeof(TrafficLightCameraStateInfo) == 8208);
void Fields(Io& io, TrafficLightCameraStateInfo& r);

// ---- channels ----

struct TrafficLightChannelInfo
{
    int32_t cameraNo;
    int32_t entryDirection;  // 1 to 8, 0: none
    int32_t entryTypes[16];  // 0 to 4
    int32_t entryTypeCount;
    int32_t laneNo;
    // All cameras, the first one included; may be left out when there is one. It is sent in place of cameraNo, unless
    // that was changed since the record was read.
    Owned<int32_t> cameraNos;
    int32_t cameraNoCount;
    int32_t reserved;
};
void Fields(Io& io, TrafficLightChannelInfo& r);

struct TrafficLightChannelCfgInfo
{
    uint32_t dwSize = sizeof(TrafficLightChannelCfgInfo);
    int32_t channelNo;
    TrafficLightChannelInfo channelInfo;
    uint8_t byReserved[944];
    Original original;
};
void Fields(Io& io, TrafficLightChannelCfgInfo& r);

struct TrafficLightChannelNoParam
{
    uint32_t dwSize = sizeof(TrafficLightChannelNoParam);
    int32_t channelNo;
};
static_assert(sizeof(TrafficLightChannelNoParam) == 8);
void Fields(Io& io, TrafficLightChannelNoParam& r);

struct TrafficLightDetectModeInfo
{
    uint32_t dwSize = sizeof(TrafficLightDetectModeInfo);
    int32_t detectTimeout;
    int32_t mode;  // 0 or 1
    Original original;
};
void Fields(Io& io, TrafficLightDetectModeInfo& r);

using CReqSetCameraCfg = Request<"TrafficLightDetect.setCameraCfg", TrafficLightCameraCfgInfo, None, Answer::Result>;
using CReqGetCameraCfg =
    Request<"TrafficLightDetect.getCameraCfg", TrafficLightCameraNoParam, TrafficLightCameraCfgInfo>;
using CReqSetChannelCfg = Request<"TrafficLightDetect.setChannelCfg", TrafficLightChannelCfgInfo, None, Answer::Result>;
using CReqGetChannelCfg =
    Request<"TrafficLightDetect.getChannelCfg", TrafficLightChannelNoParam, TrafficLightChannelCfgInfo>;
using CReqSetDetectMode = Request<"TrafficLightDetect.setDetectMode", TrafficLightDetectModeInfo, None, Answer::Result>;
using CReqGetDetectMode = Request<"TrafficLightDetect.getDetectMode", None, TrafficLightDetectModeInfo>;
using CReqGetCameraInfo =
    Request<"TrafficLightDetect.getCameraInfo", TrafficLightCameraNoParam, TrafficLightCameraStateInfo>;

// ---- changes of the lamps ----

struct TrafficLightChannelState
{
    uint32_t channelNo;
    int32_t entryDirection;  // 1 to 8, 0: another
    int32_t entryTypes[32];  // 0 to 4
    int32_t entryTypeCount;
    int32_t lightState;  // 0 or 1, -1: another
    uint8_t byReserved[368];
};
void Fields(Io& io, TrafficLightChannelState& r);

struct NET_TRAFFICLIGHT_INFO
{
    DateTime eventTime;
    int32_t channelCount;
    TrafficLightChannelState channels[32];
    int32_t changedChannelCount;
    uint32_t changedChannels[32];
    uint8_t byReserved[512];
};
void Fields(Io& io, NET_TRAFFICLIGHT_INFO& r);

using CReqTrafficLightStateAttach =
    Attach<"TrafficLightDetect.attachTrafficLight", "", None, None, Proc::None, AnyAnswer, SidOfRefusal>;
using CReqTrafficLightStateNotity = Notification<"client.notifyTrafficLightState", NET_TRAFFICLIGHT_INFO>;
using CReqTrafficLightStateDetach = Detach<"TrafficLightDetect.detachTrafficLight">;

}  // namespace kt::traffic
