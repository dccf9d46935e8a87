// The video inputs of a device: what they see now, how their signal comes, and the views of a fish-eye lens.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::video {

struct VideoInChannelQuery
{
    uint32_t dwSize = sizeof(VideoInChannelQuery);
    int32_t nChannel;
};
void Fields(Io& io, VideoInChannelQuery& r);
inline constexpr auto PackVideoInChannel = &PackRecord<VideoInChannelQuery>;
void CopyVideoInChannelQuery(const VideoInChannelQuery* from, VideoInChannelQuery* to);

struct VideoInCollectInfo
{
    uint32_t dwSize = sizeof(VideoInCollectInfo);
    uint32_t dwChannels;
};
void Fields(Io& io, VideoInCollectInfo& r);

struct VideoInStatusInfo
{
    uint32_t dwSize = sizeof(VideoInStatusInfo);
    int32_t nGain[2];
    int32_t nBrightness[2];
    double dbExposureValue[2];
};
void Fields(Io& io, VideoInStatusInfo& status);
void CopyVideoInStatusInfo(const VideoInStatusInfo* from, VideoInStatusInfo* to);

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

inline constexpr const char* kLightOptionLightTypes[] = {"", "WhiteLight"};
using LightOptionLightType = Named<kLightOptionLightTypes>;

inline constexpr const char* kLightOptionTypes[] = {"", "On", "Off", "Flick"};
using LightOptionType = Named<kLightOptionTypes>;

struct VideoInLightOption
{
    uint32_t dwSize = sizeof(VideoInLightOption);
    int32_t nReserved;  // not sent
    LightOptionLightType emLightType;
    LightOptionType emType;
};
void Fields(Io& io, VideoInLightOption& option);
inline constexpr auto PackVideoInLightOption = &PackRecord<VideoInLightOption>;

inline constexpr const char* kVideoInSignalTypes[] = {"CVBS",  "SDI", "VGA",   "DVI",      "HDMI",
                                                      "YPBPR", "SFP", "ZORPA", "Dual-Link"};
using VideoInSignalType = Named<kVideoInSignalTypes, -1>;

struct DevVideoInCaps
{
    uint32_t dwSize = sizeof(DevVideoInCaps);
    uint32_t dwSignalTypeMask;  // a bit for each VideoInSignalType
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
void CopyDevVideoInCaps(const DevVideoInCaps* from, DevVideoInCaps* to);

struct DevVideoInCapsAnswer
{
    uint32_t dwSize = sizeof(DevVideoInCapsAnswer);
    DevVideoInCaps stuCaps;
};
void CopyDevVideoInCapsAnswer(const DevVideoInCapsAnswer* from, DevVideoInCapsAnswer* to);

inline constexpr const char* kVideoInConflictKinds[] = {"VideoInConflict"};
using VideoInConflictKind = Named<kVideoInConflictKinds, 0, ElseNothing>;

struct VideoInConflictQuery
{
    uint32_t dwSize = sizeof(VideoInConflictQuery);
    int32_t nReserved;  // not sent
    VideoInConflictKind emKind;
};
void Fields(Io& io, VideoInConflictQuery& r);
inline constexpr auto PackVideoInConflictName = &PackRecord<VideoInConflictQuery>;

inline constexpr const char* kVideoInConflictItems[] = {"unknown", "Main",     "Extra1",   "Extra2", "TVOut",
                                                        "DSP",     "SmartEnc", "SetGOP",   "ROI",    "CBR",
                                                        "SVC",     "MJPEG",    "Rotate_90"};
using VideoInConflictItem = Named<kVideoInConflictItems>;

struct VideoInConflictPair
{
    VideoInConflictItem emFirst;
    VideoInConflictItem emSecond;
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
inline constexpr auto ParseVideoInConflictCaps = &ParseRecord<VideoInConflictCaps>;

using CReqDevVideoInInstance = Instance<"devVideoInput.factory.instance", Member<"channel", int32_t>>;
using CReqDevVideoInDestroy = Request<"devVideoInput.destroy">;
using CReqGetDevVideoInputCollect =
    Request<"devVideoInput.factory.getCollect", None, VideoInCollectInfo, Answer::Always>;
using CReqDevVideoIngetVideoInStatus =
    Request<"devVideoInput.getVideoInStatus", None, Member<"status", VideoInStatusInfo>, Answer::Boolean>;
using CReqGetRawFrameData = Request<"devVideoInput.getRawFrameData", RawFrameQuery, RawFrameInfo, Answer::Boolean>;
class CReqDevVideoInGetCaps : public Request<"devVideoInput.getCaps", None, DevVideoInCaps>
{
public:
    CReqDevVideoInGetCaps() { out.dwSize = 0; }  // until the device has sent them
};

// ---- fish-eye lenses ----

inline constexpr const char* kFishEyeEptzCommands[] = {
    "",      "ZoomIn",      "ZoomOut",         "Up",   "Down",    "Left",
    "Right", "RotateClock", "RotateAntiClock", "Stop", "TapView", "ShowRegion"};
using FishEyeEptzCommand = Named<kFishEyeEptzCommands, 0, ElseNothing | ElseKeep>;
void PackFishEyeEptzCommand(FishEyeEptzCommand command, Value& value);  // does nothing for a command without a name

struct FishEyeEptzParam
{
    uint32_t dwSize = sizeof(FishEyeEptzParam);
    uint32_t dwWinID;
    FishEyeEptzCommand emCmd;
    uint32_t dwArg1;
    uint32_t dwArg2;
    uint32_t dwArg3;
    uint32_t dwArg4;
};
void Fields(Io& io, FishEyeEptzParam& param);
void CopyFishEyeEptzParam(const FishEyeEptzParam* from, FishEyeEptzParam* to);

struct FishEyeWinQuery
{
    uint32_t dwSize = sizeof(FishEyeWinQuery);
    int32_t nReserved;  // not sent
    uint32_t dwWinIdNum;
    int32_t nWinIds[8];
};
void Fields(Io& io, FishEyeWinQuery& query);
void CopyFishEyeWinQuery(const FishEyeWinQuery* from, FishEyeWinQuery* to);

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
void CopyFishEyeWinInfo(const FishEyeWinInfo* from, FishEyeWinInfo* to);

struct FishEyeWinInfoList
{
    uint32_t dwSize = sizeof(FishEyeWinInfoList);
    int32_t nCount;
    FishEyeWinInfo stuWindows[8];
};
void Fields(Io& io, FishEyeWinInfoList& list);
void CopyFishEyeWinInfoList(const FishEyeWinInfoList* from, FishEyeWinInfoList* to);

using CReqDevVideoInFishEyeEptz = Request<"devVideoInput.setFishEyeEPtz", FishEyeEptzParam, None, Answer::Result>;
using CReqDevVideoIngetFishEyeWinInfo = Request<"devVideoInput.getFishEyeWinInfo", FishEyeWinQuery, FishEyeWinInfoList>;

}  // namespace kt::video
