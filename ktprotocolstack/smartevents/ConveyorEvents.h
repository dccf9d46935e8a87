// Conveyor belts that are blocked, empty, overloaded or out of line.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_CONVEYORBLOCK_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwUTCMS;
    uint32_t dwSequence;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    BOOL bSceneImage;
};
void Fields(Io& io, DEV_EVENT_CONVEYORBLOCK_DETECTION_INFO& r);

struct DEV_EVENT_CONVEYER_BELT_BULK_INFO : SmartEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    int32_t nDetectLineNum;
    ShortPoint stuDetectLine[20];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwSizeFilterThreshold;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[20];
    SCENE_IMAGE_INFO_EX stuSceneImage;
    uint32_t dwConveyorBeltWidth;
    uint32_t dwBulkEventCount;
};
void Fields(Io& io, DEV_EVENT_CONVEYER_BELT_BULK_INFO& r);

struct DEV_EVENT_CONVEYER_BELT_NONLOAD_INFO : SmartEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    int32_t nAlarmLevel;
    RealOrAlarm emEventDataType;
    float fLoadingRate;
};
void Fields(Io& io, DEV_EVENT_CONVEYER_BELT_NONLOAD_INFO& r);

struct DEV_EVENT_CONVEYER_BELT_RUNOFF_INFO : SmartEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwWarningThreshold;
    uint32_t dwDowntimeThreshold;
    uint32_t dwAlarmType;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[20];
    SCENE_IMAGE_INFO_EX stuSceneImage;
    int32_t nRunOffEventCount;
    float fRunoffRate;
    int32_t nRunoffDirection;
    int32_t nAlarmLevel;
};
void Fields(Io& io, DEV_EVENT_CONVEYER_BELT_RUNOFF_INFO& r);

struct DEV_EVENT_CONVEYOR_BELT_COAL_RATIO_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwUTCMS;
    int32_t nDetectRegionNum;
    UIntPair stuDetectRegion[20];
    float fCoalData;
    uint32_t dwAlarmOutMode;
    SCENE_IMAGE_INFO_EX stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_CONVEYOR_BELT_COAL_RATIO_INFO& r);

}  // namespace kt::smartevents
