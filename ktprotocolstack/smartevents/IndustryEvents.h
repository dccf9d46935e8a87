// Furnaces, ladles, valves, cranes and whoever comes too near.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_SILICON_FIRE_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    int32_t nObjectNum;
    EventObjectEx stuObject[128];
    uint32_t dwSequence;
    ImageInfo stuSceneImage;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_SILICON_FIRE_DETECTION_INFO& r);

struct DEV_EVENT_LADLE_NO_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    uint32_t dwPresetID;
    ImageInfo stuSceneImage;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[128];
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
};
void Fields(Io& io, DEV_EVENT_LADLE_NO_DETECTION_INFO& r);

struct DEV_EVENT_DRAINING_DETECTION_INFO : GroupedEvent
{
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[100];
    int32_t nPresetID;
};
void Fields(Io& io, DEV_EVENT_DRAINING_DETECTION_INFO& r);

struct AbnormalPartEvent : SmartEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwUTCMS;
    uint32_t dwSequence;
};
void Fields(Io& io, AbnormalPartEvent& r);

struct DEV_EVENT_VALVE_ABNORMAL_INFO : AbnormalPartEvent
{
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_VALVE_ABNORMAL_INFO& r);

struct DEV_EVENT_DISCHARGE_PORT_ABNORMAL_INFO : AbnormalPartEvent
{
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_DISCHARGE_PORT_ABNORMAL_INFO& r);

struct DEV_EVENT_CRANE_LOAD_STAY_DETECTION_INFO : GroupedEvent
{
    EventObjectEx stuObject;
    int32_t nObjectsNum;
    EventObjectEx stuObjects[32];
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    StayingObject emDetectObject;
    char szType[16];
    int32_t nIndexInData;
    uint32_t dwLength;
};
void Fields(Io& io, DEV_EVENT_CRANE_LOAD_STAY_DETECTION_INFO& r);

struct DEV_EVENT_CONVEYOR_ARTICLE_TYPE_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    BeltArticle emArticleType;
    ImageInfo stuSceneImage;
    Owned<EventObjectEx> pstuObjects;
    int32_t nObjectsNum;
    uint32_t dwArticleEventCount;
};
void Fields(Io& io, DEV_EVENT_CONVEYOR_ARTICLE_TYPE_INFO& r);

struct DEV_EVENT_NEAR_OBJECT_DETECT_INFO : GroupedEvent
{
    int32_t nRuleID;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    PersonOrAnimal emDetectObject;
    NearObjectType emNearObjectType;
    uint32_t dwSequence;
    ImageInfo stuSceneImage;
    Owned<EventObjectEx> pstuObjects;
    int32_t nObjectsNum;
};
void Fields(Io& io, DEV_EVENT_NEAR_OBJECT_DETECT_INFO& r);

struct DEV_EVENT_LEAKAGE_DETECTION_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    EventObjectEx stuObjects[128];
    float fRatio;
    ImageInfo stuSceneImage;
    NET_IMAGE_INFO_EX3 stuImage[32];
    int32_t nOwnImageNum;
};
void Fields(Io& io, DEV_EVENT_LEAKAGE_DETECTION_INFO& r);

}  // namespace kt::smartevents
