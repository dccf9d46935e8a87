// Water, waste and things put down or taken away.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct SewageEvent
{
    int32_t nChannelID;
    int32_t nAction;
    int32_t emClass;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwEventID;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    uint32_t dwPresetID;
    ImageBlock stuOriginalImage;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, SewageEvent& r);

struct DEV_EVENT_WATER_COLOR_DETECTION_INFO : SewageEvent
{
    int32_t emWaterColor;
};
void Fields(Io& io, DEV_EVENT_WATER_COLOR_DETECTION_INFO& r);

struct WaterSpeed
{
    float fSpeed;
    float fDistance;
};
void Fields(Io& io, WaterSpeed& r);

struct DEV_EVENT_WATER_SPEED_DETECTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwEventID;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t emEventType;
    uint32_t dwPresetID;
    char szPresetName[64];
    WaterSpeed stuWaterSpeed[50];
    int32_t nWaterSpeedNum;
    int32_t nStatus;
    ImageBlock stuOriginalImage;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_WATER_SPEED_DETECTION_INFO& r);

struct PlacementEvent
{
    char szName[128];
    int32_t nChannelID;
    int32_t nAction;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    uint32_t dwEventID;
    uint32_t dwFlags;
    uint32_t dwRuleID;
    uint32_t dwPreRecord;
    KT_MSG_OBJECT stuObject;
    int32_t nIndexInData;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[128];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, PlacementEvent& r);

struct DEV_EVENT_OBJECT_PLACEMENT_DETECTION_INFO : PlacementEvent
{
    int32_t emClass;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_OBJECT_PLACEMENT_DETECTION_INFO& r);

struct DEV_EVENT_OBJECT_REMOVAL_DETECTION_INFO : PlacementEvent
{
    int32_t emClass;  // kSceneClassesEx
};
void Fields(Io& io, DEV_EVENT_OBJECT_REMOVAL_DETECTION_INFO& r);

struct DEV_EVENT_TRASH_WITHOUT_COVER_DETECTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t emClass;  // kSceneClassesEx
    uint32_t dwRuleID;
    uint32_t dwEventID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nPresetID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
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
