// Fire and smoke.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct FireDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    int32_t nSequence;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, FireDetectionEventInfo& r);

struct SmokeDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    uint32_t dwEventCount;
    int32_t emClass;
    PtzPosition stuPosition;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nSequence;
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    GpsPositionInt stuGPS;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[16];
    int32_t emSmokeColor[16];
    int32_t nSmokeColorNum;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, SmokeDetectionEventInfo& r);

}  // namespace kt::smartevents
