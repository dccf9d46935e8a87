// Motion, and cameras that are covered, moved or out of focus.
#pragma once

#include "ktprotocolstack/base/Channel.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

inline constexpr const char* kVideoDetectCapsVersions[] = {"", "V1.0", "V3.0"};
using VideoDetectCapsVersion = Named<kVideoDetectCapsVersions>;

inline constexpr const char* kBlindVersions[] = {"", "FullScreenDetect", "MultiWindowDetect"};
using BlindVersion = Named<kBlindVersions>;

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
    VideoDetectCapsVersion emDetectVersions[64];
    uint32_t nBlindDetectVersionNum;
    BlindVersion emBlindDetectVersions[64];
    BOOL bMotionLinkPtzPreset;
    int32_t nMotionLinkPtzTour;
    int32_t nMotionLinkPtzPattern;
    uint32_t nUnFocusDetect;
    uint32_t nAlarmDetect;
    int32_t nSupportMovedDetect;
    BOOL bSmartMotion;
    uint32_t nSmartTypeNum;
    RadarObjectType emSmartTypes[8];
};
void Fields(Io& io, VideoDetectCaps& r);

struct MotionWindow
{
    int32_t nId;
    int32_t nThreshold;
};
void Fields(Io& io, MotionWindow& r);

struct MotionDataInfo
{
    int32_t nWindowNum;
    MotionWindow stuWindows[4];
    int32_t nRowNum;
    int32_t nColumnNum;
    uint8_t byCells[32][32];  // 1: something moves there
};
void Fields(Io& io, MotionDataInfo& r);

using CReqDevVideoDetectInstance = Instance<"devVideoDetect.factory.instance", ServiceChannel>;
using CReqDevVideoDetectDestroy = Request<"devVideoDetect.destroy">;
using CReqDevVideoDetect = Request<"devVideoDetect.getCaps", None, VideoDetectCaps>;
using CReqDevVideoDetectAttachMotionData =
    Attach<"devVideoDetect.attachMotionData", "devVideoDetect.notifyMotionData", MotionDataInfo, None, Proc::Session>;
using CReqDevVideoDetectDetachMotionData =
    Attach<"devVideoDetect.detachMotionData", "", None, None, Proc::Session, AnyAnswer>;

}  // namespace kt::devices
