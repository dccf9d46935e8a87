// Things and people that appear, vanish, break, wait or stand where they should not.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kValuables[] = {"", "RMB", "Key", "Seal", "Card"};
using Valuable = Named<kValuables>;

struct DEV_EVENT_GOODS_DETECTION_INFO : SmartEvent, WithGroupOrZero
{
    uint32_t dwRuleID;
    uint32_t dwPresetID;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    BOOL bSceneImage;
    Valuable emObjectType;
};
void Fields(Io& io, DEV_EVENT_GOODS_DETECTION_INFO& r);

struct DEV_EVENT_PACK_BROKEN_DETECTION_INFO : SmartEvent, WithGroup
{
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nObjectsNum;
    TypedObject stuObjects[128];
    int32_t nPresetID;
};
void Fields(Io& io, DEV_EVENT_PACK_BROKEN_DETECTION_INFO& r);
using DEV_EVENT_PACK_LAND_DETECTION_INFO = DEV_EVENT_PACK_BROKEN_DETECTION_INFO;
using DEV_EVENT_PACK_OPEN_DETECTION_INFO = DEV_EVENT_PACK_BROKEN_DETECTION_INFO;

struct DEV_EVENT_ANYTHING_DETECT_INFO : SmartEvent, WithGroupOrZero
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwPresetID;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    int32_t nObjectsNum;
    Owned<GeObject> pstuObjects;
};
void Fields(Io& io, DEV_EVENT_ANYTHING_DETECT_INFO& r);

struct AbnormalObjectBox
{
    Rect stuBoundingBox;
    uint8_t byReserved[512];
};
void Fields(Io& io, AbnormalObjectBox& r);

inline constexpr const char* kAbnormalMoves[] = {"", "Retrograde"};
using AbnormalMove = Named<kAbnormalMoves>;

struct DEV_EVENT_OBJECT_ABNORMAL_INFO : SmartEvent
{
    ImageInfo stuSceneImage;
    SceneClass emClass;
    uint16_t wAreaID;
    uint16_t wPresetID;
    AbnormalObjectBox stuObjects[64];
    int32_t nObjectsNum;
    Livestock emObjectType;
    AbnormalMove emAbnormalType;
};
void Fields(Io& io, DEV_EVENT_OBJECT_ABNORMAL_INFO& r);

struct RailingPassObject
{
    char szObjectType[16];
    ShortRect stuBoundingBox;
    uint32_t dwObjectID;
};
void Fields(Io& io, RailingPassObject& r);

struct DEV_EVENT_RAILING_PASS_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    int32_t nCount;
    UShortPoint stuDetectLine[2];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    RailingPassObject stuObjects[100];
};
void Fields(Io& io, DEV_EVENT_RAILING_PASS_DETECTION_INFO& r);

struct DEV_EVENT_PHOTOGRAPH_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    uint32_t dwPresetID;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    int32_t nObjectsNum;
    Owned<KT_MSG_OBJECT> pstuObjects;
    ImageInfo stuSceneImage;
    char szDriverID[32];
    GpsPosition stuGPS;
};
void Fields(Io& io, DEV_EVENT_PHOTOGRAPH_DETECTION_INFO& r);

struct DEV_EVENT_REFUELING_GUN_PERSON_INFO : SmartEvent
{
    char szClass[16];
    int64_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    ImageInfo stuSceneImage;
    BreedAnimalObject stuObjects[8];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    char szUserName[32];
    uint32_t dwPresetID;
    int32_t nType;
    int32_t nSex;
    int32_t nAgeSeg;
};
void Fields(Io& io, DEV_EVENT_REFUELING_GUN_PERSON_INFO& r);

struct DEV_EVENT_OBJECT_APPEAR_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    int32_t nFrameSequence;
    int32_t nObjectsNum;
    Owned<KT_MSG_OBJECT> pstuObjects;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_OBJECT_APPEAR_DETECTION_INFO& r);

struct DEV_EVENT_OBJECT_DISAPPEAR_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    Owned<KT_MSG_OBJECT> pstuObjects;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_OBJECT_DISAPPEAR_DETECTION_INFO& r);

struct DEV_EVENT_OBJECT_STATE_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    int32_t nFrameSequence;
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    Owned<KT_MSG_OBJECT> pstuObjects;
    ImageBlock stuSceneImage;
    uint32_t dwObjectStatus;
};
void Fields(Io& io, DEV_EVENT_OBJECT_STATE_DETECTION_INFO& r);

struct DEV_EVENT_TRAPPED_IN_LIFT_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleId;
    uint32_t dwPresetID;
    uint32_t dwTrappedTime;
    uint32_t dwCurrentNumber;
    uint32_t dwElevatorWorkState;  // one above the device's number, 0: not given
    char szElevatorFloor[32];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    Owned<KT_MSG_OBJECT> pstuObjects;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_TRAPPED_IN_LIFT_DETECTION_INFO& r);

struct DEV_EVENT_LIGHT_DETECTION_INFO : GroupedEvent
{
    char szType[64];
    int32_t nCount;
    int32_t nPresetID;
    ImageInfoWithId stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_LIGHT_DETECTION_INFO& r);

struct DEV_EVENT_COVERING_DETECTION_INFO : GroupedEvent
{
    RealOrAlarm emEventType;
    char szObjectType[32];
};
void Fields(Io& io, DEV_EVENT_COVERING_DETECTION_INFO& r);

struct DEV_EVENT_ATM_SMASH_DETECTION_INFO : GroupedEvent
{
    uint32_t dwPresetID;
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    ImageInfoWithId stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_ATM_SMASH_DETECTION_INFO& r);

struct DEV_EVENT_WATERLOGGED_DETECTION_INFO : GroupedEvent
{
    KT_MSG_OBJECT stuObjects[100];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    uint32_t dwPresetID;
};
void Fields(Io& io, DEV_EVENT_WATERLOGGED_DETECTION_INFO& r);

struct DEV_EVENT_ACTION_COUNT_INFO : SmartEvent
{
    char szClass[16];
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[100];
    ImageInfoWithId stuSceneImage;
    char szAlgorithmName[64];
    char szAlarmID[32];
    char szActionName[64];
    uint32_t dwActionCount;
};
void Fields(Io& io, DEV_EVENT_ACTION_COUNT_INFO& r);

struct DEV_EVENT_WADING_DETECTION_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
};
void Fields(Io& io, DEV_EVENT_WADING_DETECTION_INFO& r);

}  // namespace kt::smartevents
