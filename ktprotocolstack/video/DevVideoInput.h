// The video inputs of a device: what they see now, how their signal comes, and the views of a fish-eye lens.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Says.h"

namespace kt::video {

struct VideoInStatusInfo
{
    uint32_t dwSize = sizeof(VideoInStatusInfo);
    int32_t nGain[2];
    int32_t nBrightness[2];
    double dbExposureValue[2];
};
void Fields(Io& io, VideoInStatusInfo& status);

struct RawFrameQuery
{
    uint32_t dwSize = sizeof(RawFrameQuery);
    int32_t nChannel;
    int32_t nSensorID;
    char szRawFrameType[8];  // one of VideoInRawFrameTypeCaps
};
void Fields(Io& io, RawFrameQuery& query);

struct RawFrameInfo
{
    uint32_t dwSize = sizeof(RawFrameInfo);
    uint32_t dwHeight;
    uint32_t dwWidth;
    uint32_t dwDataLen;
};
void Fields(Io& io, RawFrameInfo& frame);

inline constexpr const char* kVideoInOptionLightTypes[] = {"", "WhiteLight"};
using VideoInOptionLightType = Named<kVideoInOptionLightTypes>;

inline constexpr const char* kLightStates[] = {"", "On", "Off", "Flick"};
using LightState = Named<kLightStates>;

struct VideoInLightOption
{
    uint32_t dwSize = sizeof(VideoInLightOption);
    VideoInOptionLightType emLightType;
    LightState emType;
};
void Fields(Io& io, VideoInLightOption& option);

struct DevVideoInCaps
{
    uint32_t dwSize = sizeof(DevVideoInCaps);
    uint32_t dwSignalTypeMask;  // bit 0: CVBS, SDI, VGA, DVI, HDMI …
    int32_t nAutofocusPeak;
    int32_t nElectricFocus;
    int32_t nSyncFocus;
    int32_t nSetColor;
    int32_t nGain;
    int32_t nPhase;
    int32_t nSubAreaNum;  // the whole picture when the device names none
    LongRect stuSubAreas[16];
};
void Fields(Io& io, DevVideoInCaps& caps);

using VideoInConflictQuery = Says<"name", "VideoInConflict">;

inline constexpr const char* kConflictItems[] = {"unknown", "Main", "Extra1", "Extra2", "TVOut", "DSP",      "SmartEnc",
                                                 "SetGOP",  "ROI",  "CBR",    "SVC",    "MJPEG", "Rotate_90"};
using ConflictItem = Named<kConflictItems>;

struct VideoInConflictPair  // 1: main stream, extra streams, TV output …
{
    ConflictItem emFirst;
    ConflictItem emSecond;
};
void Fields(Io& io, VideoInConflictPair& pair);

struct VideoInConflictCaps
{
    uint32_t dwSize = sizeof(VideoInConflictCaps);
    BOOL bIsConflict;
    int32_t nPairNum;
    VideoInConflictPair stuPairs[128];
};
void Fields(Io& io, VideoInConflictCaps& caps);

using CReqDevVideoInInstance = Instance<"devVideoInput.factory.instance", Member<"channel", int32_t>>;
using CReqDevVideoInDestroy = Request<"devVideoInput.destroy">;
using CReqGetDevVideoInputCollect =
    Request<"devVideoInput.factory.getCollect", None, Member<"channels", uint32_t>, Answer::Always>;
using CReqDevVideoIngetVideoInStatus =
    Request<"devVideoInput.getVideoInStatus", None, Member<"status", VideoInStatusInfo>, Answer::Boolean>;
using CReqGetRawFrameData = Request<"devVideoInput.getRawFrameData", RawFrameQuery, RawFrameInfo, Answer::Boolean>;
using CReqDevVideoInGetCaps = Request<"devVideoInput.getCaps", None, DevVideoInCaps>;

// ---- fish-eye lenses ----

inline constexpr const char* kFishEyeCommands[] = {
    "",      "ZoomIn",      "ZoomOut",         "Up",   "Down",    "Left",
    "Right", "RotateClock", "RotateAntiClock", "Stop", "TapView", "ShowRegion"};
using FishEyeCommand = Named<kFishEyeCommands, 0, ElseNothing>;

struct FishEyeEptzParam
{
    uint32_t dwSize = sizeof(FishEyeEptzParam);
    uint32_t dwWinID;
    FishEyeCommand emCmd;
    uint32_t dwArg1;
    uint32_t dwArg2;
    uint32_t dwArg3;
    uint32_t dwArg4;
};
void Fields(Io& io, FishEyeEptzParam& param);

struct FishEyeWinQuery
{
    uint32_t dwSize = sizeof(FishEyeWinQuery);
    uint32_t dwWinIdNum;
    int32_t nWinIds[8];
};
void Fields(Io& io, FishEyeWinQuery& query);

struct FishEyeWinInfo
{
    uint32_t dwSize = sizeof(FishEyeWinInfo);
    int32_t nWinID;
    int32_t nFocusX;
    int32_t nFocusY;
    int32_t nHAngle;
    int32_t nVAngle;
};
void Fields(Io& io, FishEyeWinInfo& window);

struct FishEyeWinInfoList
{
    uint32_t dwSize = sizeof(FishEyeWinInfoList);
    int32_t nCount;
    FishEyeWinInfo stuWindows[8];
};
void Fields(Io& io, FishEyeWinInfoList& list);

using CReqDevVideoInFishEyeEptz = Request<"devVideoInput.setFishEyeEPtz", FishEyeEptzParam, None, Answer::Result>;
using CReqDevVideoIngetFishEyeWinInfo = Request<"devVideoInput.getFishEyeWinInfo", FishEyeWinQuery, FishEyeWinInfoList>;

}  // namespace kt::video
