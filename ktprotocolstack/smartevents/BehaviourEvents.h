// People who do what a rule watches for.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct PasteDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    uint32_t dwEventCount;
    int32_t emSpecialRegion;
    int32_t emClass;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, PasteDetectionEventInfo& r);

struct StayDetectionEventInfo : EventInfoHeader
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
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    uint32_t dwAreaID;
    BOOL bIsCompliant;
    int32_t nPosition[3];
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    ImageBlock stuSceneImage;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    LinkInfo stuLinkInfo;
    uint8_t byReserved[8];
    Owned<BoatObject> pstuBoatObjects;
    int32_t nBoatObjectsNum;
};
void Fields(Io& io, StayDetectionEventInfo& r);

struct PreservationEventInfo : EventInfoHeader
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
    int32_t nIndexInData;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[128];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, PreservationEventInfo& r);

struct TailDetectionEventInfo : EventInfoHeader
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
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, TailDetectionEventInfo& r);

struct FightDetectionEventInfo : EventInfoHeader
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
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
    char szEventLongID[52];
    char szSourceID[32];
    int32_t emActionType;
    ImageBlock stuSceneImage;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, FightDetectionEventInfo& r);

struct ElectroSparkDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
};
void Fields(Io& io, ElectroSparkDetectionEventInfo& r);

struct ObjectDetectionEventInfo : EventInfoHeader
{
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t nObjectsNum;
    Owned<EventObjectWithPerson> pstuObjects;
    int32_t emClass;
};
void Fields(Io& io, ObjectDetectionEventInfo& r);

struct GetOutBedDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
};
void Fields(Io& io, GetOutBedDetectionEventInfo& r);

}  // namespace kt::smartevents
