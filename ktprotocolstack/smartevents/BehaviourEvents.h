// People who do what a rule watches for.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kSpecialRegions[] = {"", "Highlight", "RegularBlink", "IrregularBlink"};
using SpecialRegion = Named<kSpecialRegions>;

struct PasteDetectionEventInfo : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SpecialRegion emSpecialRegion;
    SceneClass emClass;
};
void Fields(Io& io, PasteDetectionEventInfo& r);

struct StayDetectionEventInfo : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    uint32_t dwAreaID;
    BOOL bIsCompliant;
    int32_t nPosition[3];
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    ImageBlock stuSceneImage;
    LinkInfo stuLinkInfo;
    Owned<BoatObject> pstuBoatObjects;
    int32_t nBoatObjectsNum;
};
void Fields(Io& io, StayDetectionEventInfo& r);
using DEV_EVENT_STAY_INFO = StayDetectionEventInfo;  // as the result of an analysis

struct PreservationEventInfo : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    int32_t nIndexInData;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[128];
};
void Fields(Io& io, PreservationEventInfo& r);

struct TailDetectionEventInfo : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
};
void Fields(Io& io, TailDetectionEventInfo& r);

struct FightDetectionEventInfo : SmartEvent, WithGroupUnread
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    char szEventLongID[52];
    char szSourceID[32];
    ActionType emActionType;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, FightDetectionEventInfo& r);
using DEV_EVENT_FIGHT_INFO = FightDetectionEventInfo;  // as the result of an analysis

struct ElectroSparkDetectionEventInfo : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
};
void Fields(Io& io, ElectroSparkDetectionEventInfo& r);

struct ObjectDetectionEventInfo : SmartEvent, WithGroupUnread
{
    int32_t nObjectsNum;
    Owned<EventObjectWithPerson> pstuObjects;
    SceneClass emClass;
};
void Fields(Io& io, ObjectDetectionEventInfo& r);

struct GetOutBedDetectionEventInfo : SmartEvent, WithGroup
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, GetOutBedDetectionEventInfo& r);
using OnDutyDetectionEventInfo = GetOutBedDetectionEventInfo;
using PatrolDetectionEventInfo = GetOutBedDetectionEventInfo;

}  // namespace kt::smartevents
