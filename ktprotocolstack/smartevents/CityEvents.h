// Crowds, rubbish, green belts, damaged roads, fishing; gestures, texts and cash boxes.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kCrowdTriggerModes[] = {"", "Adaptive", "Custom"};
using CrowdTriggerMode = Named<kCrowdTriggerModes>;

struct DEV_EVENT_CROWD_LEVEL_DETECTION_INFO : GroupedEvent
{
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint32_t dwPresetID;
    CrowdTriggerMode emTriggerMode;
    uint32_t dwCrowdDetectNum;
    uint32_t dwCrowdRankResult;
    char szCrowdGroupName[128];
};
void Fields(Io& io, DEV_EVENT_CROWD_LEVEL_DETECTION_INFO& r);
using DEV_EVENT_REGION_DEFENSE_DETECTION_INFO = GroupedEvent;

struct DEV_EVENT_DUSTBIN_DETECTION_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    EventObjectEx stuObjects[64];
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint32_t dwPresetID;
    char szPresetName[64];
    uint32_t dwViolationDuration;
    char szSourceID[32];
};
void Fields(Io& io, DEV_EVENT_DUSTBIN_DETECTION_INFO& r);

struct DEV_EVENT_GREEN_BELT_INFO : GroupedEvent
{
    uint32_t dwRatio;
};
void Fields(Io& io, DEV_EVENT_GREEN_BELT_INFO& r);

struct DEV_EVENT_ROAD_DAMAGE_INFO : GroupedEvent
{
};

struct DEV_EVENT_RIDING_MOTOR_CYCLE_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    EventObjectEx stuObjects[64];
    int32_t nIndexInData;
};
void Fields(Io& io, DEV_EVENT_RIDING_MOTOR_CYCLE_INFO& r);

struct DEV_EVENT_FISHING_DETECTION_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    EventObjectEx stuObjects[100];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwPresetID;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_FISHING_DETECTION_INFO& r);

struct DEV_EVENT_BARELAND_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRatio;
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, DEV_EVENT_BARELAND_DETECTION_INFO& r);

struct DEV_EVENT_GESTURE_DETECTION_INFO : GroupedEvent
{
    char szType[32];
    uint32_t dwCount;
};
void Fields(Io& io, DEV_EVENT_GESTURE_DETECTION_INFO& r);

struct DEV_EVENT_HEAD_LIFT_DETECTION_INFO : SmartEvent
{
    SceneClassEx emClass;
    uint32_t dwUTCMS;
    uint32_t dwPresetID;
    uint32_t dwFaceCount;
    uint32_t dwHumanCount;
};
void Fields(Io& io, DEV_EVENT_HEAD_LIFT_DETECTION_INFO& r);

struct DEV_EVENT_HUMAN_ANIMAL_COEXISTENCE_INFO : GroupedEvent
{
    SceneClassEx emClass;
    uint32_t dwRuleId;
    uint32_t dwPresetID;
    int32_t nAlarmType;
    AnimalScene emDetectionSceneType;
};
void Fields(Io& io, DEV_EVENT_HUMAN_ANIMAL_COEXISTENCE_INFO& r);

struct DEV_EVENT_OCR_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleId;
    uint32_t dwPresetID;
    char szContent[256];
    int32_t nDetectType;
    int32_t nTriggerType;
    int32_t nIndexInData;
    int32_t nObjectsNum;
    Owned<EventObjectEx> pstuObjects;
};
void Fields(Io& io, DEV_EVENT_OCR_DETECTION_INFO& r);

struct DEV_EVENT_CASH_BOX_STATE_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    uint32_t dwState;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_CASH_BOX_STATE_INFO& r);

}  // namespace kt::smartevents
