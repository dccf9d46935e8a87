// Fire and smoke.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct FireDetectionEventInfo : TrafficEvent, WithGroupUnread
{
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    int32_t nTriggerType;
};
void Fields(Io& io, FireDetectionEventInfo& r);
using DEV_EVENT_FIRE_INFO = FireDetectionEventInfo;  // as the result of an analysis

inline constexpr const char* kSmokeColors[] = {"", "White", "Black", "Red", "Yellow"};
using SmokeColor = Named<kSmokeColors>;

struct SmokeDetectionEventInfo : TrafficEvent, WithGroupUnread
{
    int32_t nRuleID;
    SceneClass emClass;
    PtzPosition stuPosition;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    int32_t nTriggerType;
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    GpsPositionInt stuGPSInfo;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[16];
    SmokeColor emSmokeColor[16];
    int32_t nSmokeColorNum;
};
void Fields(Io& io, SmokeDetectionEventInfo& r);
using DEV_EVENT_SMOKE_INFO = SmokeDetectionEventInfo;  // as the result of an analysis

}  // namespace kt::smartevents
