// People who stand, sleep, wander, write or throw, and how many there are.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct StandingMan
{
    ShortPoint stuCenter;
    char szSerialUUID[22];
    LongRect stuBoundingBox;
};
void Fields(Io& io, StandingMan& r);

struct DEV_EVENT_MANSTAND_DETECTION_INFO : SmartEvent
{
    int32_t nManListNum;
    StandingMan stuManList[64];
    SceneClass emClass;
};
void Fields(Io& io, DEV_EVENT_MANSTAND_DETECTION_INFO& r);

struct CountedMan
{
    LongRect stuBoundingBox;
    int32_t nStature;
};
void Fields(Io& io, CountedMan& r);

struct DEV_EVENT_MANNUM_DETECTION_INFO : SmartEvent
{
    int32_t nManListNum;
    CountedMan stuManList[64];
    SceneClass emClass;
    uint32_t dwAreaID;
    uint32_t dwPrevNumber;
    uint32_t dwCurrentNumber;
    char szSourceID[32];
    char szRuleName[128];
    int32_t nDetectType;
    uint32_t dwAlertNum;
    int32_t nAlarmType;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_MANNUM_DETECTION_INFO& r);

struct DEV_EVENT_WRITE_ON_THE_BOARD_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    int32_t nPresetID;
};
void Fields(Io& io, DEV_EVENT_WRITE_ON_THE_BOARD_DETECTION_INFO& r);

struct IdleEvent : SmartEvent, WithGroupUnread
{
    uint32_t dwRuleID;
    SceneClass emClass;
    uint32_t dwPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, IdleEvent& r);

struct DEV_EVENT_SLEEP_DETECT_INFO : IdleEvent
{
    int32_t nRuleTypeNum;
    char szRuleType[16][32];
};
void Fields(Io& io, DEV_EVENT_SLEEP_DETECT_INFO& r);

struct DEV_EVENT_WALK_AROUND_DETECT_INFO : IdleEvent
{
};

struct DEV_EVENT_PLAY_MOBILEPHONE_INFO : IdleEvent, WithVideoPath, WithRelatedVideos
{
    GpsPosition stuGPS;
};
void Fields(Io& io, DEV_EVENT_PLAY_MOBILEPHONE_INFO& r);

struct DEV_EVENT_VIOLENT_THROW_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nFrameSequence;
    char szRegionName[64];
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_VIOLENT_THROW_DETECTION_INFO& r);

struct TossedObject
{
    uint32_t dwObjectID;
    ObjectAction emAction;
    Rect stuBoundingBox;
    uint32_t dwConfidence;
    DetectedObject emObjectType;
    ShortPoint stuCenter;
    ImageInfo stuImage;
    BelongBox stuStartPoint;
};
void Fields(Io& io, TossedObject& r);

struct DEV_EVENT_HIGH_TOSS_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    TossedObject stuObjects[50];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nFrameSequence;
    ImageInfo stuImageInfo;
    BOOL bIsGlobalScene;
    int32_t nMark;
};
void Fields(Io& io, DEV_EVENT_HIGH_TOSS_DETECTION_INFO& r);

}  // namespace kt::smartevents
