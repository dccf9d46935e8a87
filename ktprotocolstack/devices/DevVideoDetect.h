// Motion, and cameras that are covered, moved or out of focus.
#pragma once

#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

struct VideoDetectParam
{
    uint32_t dwSize = sizeof(VideoDetectParam);
    int32_t nChannel = -1;
};
void Fields(Io& io, VideoDetectParam& r);
void CopyVideoDetectParam(const VideoDetectParam* from, VideoDetectParam* to);

inline constexpr const char* kMotionDetectVersions[] = {"", "V1.0", "V3.0"};
using MotionDetectVersion = Named<kMotionDetectVersions>;

inline constexpr const char* kBlindDetectModes[] = {"", "FullScreenDetect", "MultiWindowDetect"};
using BlindDetectMode = Named<kBlindDetectModes>;

using SmartMotionType = kt::RadarObjectType;  // that of RadarAdaptor.h is another

struct SmartMotionCaps
{
    BOOL bSupport;
    uint32_t nTypeNum;
    SmartMotionType emTypes[8];
};
void Fields(Io& io, SmartMotionCaps& r);

struct VideoDetectCaps
{
    uint32_t dwSize = sizeof(VideoDetectCaps);
    int32_t nSupportBlind;
    int32_t nSupportLoss;
    int32_t nSupportMotion;
    int32_t nMotionResult;
    uint32_t nMotionColumns;
    uint32_t nMotionRows;
    uint32_t nMotionDetectWindow;
    uint32_t nBlindColumns;
    uint32_t nBlindRows;
    uint32_t nBlindDetectWindow;
    int32_t nPositionDetect;
    uint32_t nDetectVersionNum;
    MotionDetectVersion emDetectVersions[64];
    uint32_t nBlindDetectVersionNum;
    BlindDetectMode emBlindDetectVersions[64];
    BOOL bMotionLinkPtzPreset;
    int32_t nMotionLinkPtzTour;
    int32_t nMotionLinkPtzPattern;
    uint32_t nUnFocusDetect;
    uint32_t nAlarmDetect;
    int32_t nSupportMovedDetect;
    SmartMotionCaps stuSmartMotion;
};
void Fields(Io& io, VideoDetectCaps& r);
void CopyVideoDetectCaps(const VideoDetectCaps* from, VideoDetectCaps* to);

struct MotionWindow
{
    int32_t nId;
    int32_t nThreshold;
};
void Fields(Io& io, MotionWindow& r);

struct MotionDataInfo
{
    uint32_t dwSize = sizeof(MotionDataInfo);
    int32_t nWindowNum;
    MotionWindow stuWindows[4];
    int32_t nRowNum;
    int32_t nColumnNum;
    uint8_t byCells[32][32];  // 1: something moves there
};
void Fields(Io& io, MotionDataInfo& r);

using CReqDevVideoDetectInstance = Instance<"devVideoDetect.factory.instance", VideoDetectParam>;
using CReqDevVideoDetectDestroy = Request<"devVideoDetect.destroy">;
using CReqDevVideoDetect = Request<"devVideoDetect.getCaps", None, VideoDetectCaps, Answer::Result>;
using CReqDevVideoDetectAttachMotionData =
    Attach<"devVideoDetect.attachMotionData", "devVideoDetect.notifyMotionData", MotionDataInfo, None, Proc::Session>;
using CReqDevVideoDetectDetachMotionData = DetachProc<"devVideoDetect.detachMotionData", Proc::Session>;

}  // namespace kt::devices
