// Water, waste and things put down or taken away.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct SewageEvent : GroupedEvent
{
    SceneClass emClass;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    uint32_t dwPresetID;
    ImageBlock stuOriginalImage;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, SewageEvent& r);
using DEV_EVENT_SEWAGE_DETECTION_INFO = SewageEvent;

struct DEV_EVENT_WATER_COLOR_DETECTION_INFO : SewageEvent
{
    FoundWaterColor emWaterColor;
};
void Fields(Io& io, DEV_EVENT_WATER_COLOR_DETECTION_INFO& r);

struct WaterSpeed
{
    float fSpeed;
    float fDistance;
};
void Fields(Io& io, WaterSpeed& r);

struct DEV_EVENT_WATER_SPEED_DETECTION_INFO : GroupedEvent
{
    RealOrAlarm emEventType;
    uint32_t dwPresetID;
    char szPresetName[64];
    WaterSpeed stuWaterSpeed[50];
    int32_t nWaterSpeedNum;
    int32_t nStatus;
    ImageBlock stuOriginalImage;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_WATER_SPEED_DETECTION_INFO& r);

struct PlacementEvent : SmartEvent
{
    uint32_t dwUTCMS;
    uint32_t dwRuleID;
    uint32_t dwPreRecord;
    KT_MSG_OBJECT stuObject;
    int32_t nIndexInData;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[128];
};
void Fields(Io& io, PlacementEvent& r);

struct DEV_EVENT_OBJECT_PLACEMENT_DETECTION_INFO : PlacementEvent
{
    SceneClass emClass;
};
void Fields(Io& io, DEV_EVENT_OBJECT_PLACEMENT_DETECTION_INFO& r);

struct DEV_EVENT_OBJECT_REMOVAL_DETECTION_INFO : PlacementEvent
{
    SceneClassEx emClass;
};
void Fields(Io& io, DEV_EVENT_OBJECT_REMOVAL_DETECTION_INFO& r);

struct DEV_EVENT_TRASH_WITHOUT_COVER_DETECTION_INFO : GroupedEvent
{
    SceneClassEx emClass;
    uint32_t dwRuleID;
    int32_t nPresetID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_TRASH_WITHOUT_COVER_DETECTION_INFO& r);

struct DEV_EVENT_SPRAY_DETECT_INFO : GroupedEvent
{
    uint32_t dwRuleId;
    int32_t nEventType;
    int32_t nFluidType;
    uint32_t dwPresetID;
};
void Fields(Io& io, DEV_EVENT_SPRAY_DETECT_INFO& r);

}  // namespace kt::smartevents
