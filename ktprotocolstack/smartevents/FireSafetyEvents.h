// Fire passages, doors and extinguishers, heat, and what may start a fire.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct SmokeOrFireEvent : TrafficEvent
{
    uint32_t dwPresetID;
    SceneClass emClass;
    int32_t nTriggerType;
    uint32_t dwCount;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, SmokeOrFireEvent& r);

struct DEV_EVENT_QV_FIRE_DETECTION_INFO : SmokeOrFireEvent
{
    PtzPosition stuPtzPosition;
    float fDistance[2];
};
void Fields(Io& io, DEV_EVENT_QV_FIRE_DETECTION_INFO& r);

struct DEV_EVENT_QV_SMOG_DETECTION_INFO : SmokeOrFireEvent
{
    int32_t nRuleID;
};
void Fields(Io& io, DEV_EVENT_QV_SMOG_DETECTION_INFO& r);

struct FirePassageEvent : GroupedEvent
{
    uint32_t dwPresetID;
    char szPresetName[64];  // only with a preset
    SceneClass emClass;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nCount;
};
void Fields(Io& io, FirePassageEvent& r);

struct DEV_EVENT_IN_FIRE_PASSAGE_DETECTION_INFO : FirePassageEvent
{
    int32_t nRuleID;
    int32_t nLevel;
    GpsInfo stuGPS;
};
void Fields(Io& io, DEV_EVENT_IN_FIRE_PASSAGE_DETECTION_INFO& r);

struct DEV_EVENT_OUT_FIRE_PASSAGE_DETECTION_INFO : FirePassageEvent
{
    int32_t nAlarmNum;
    int32_t nPreAlarm;
    uint32_t dwParkingDuration;
    char szSourceID[32];
    PtzPosition stuPosition;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_OUT_FIRE_PASSAGE_DETECTION_INFO& r);

struct DEV_EVENT_FIRE_DOOR_DETECTION_INFO : SmartEvent
{
    SceneClassEx emClass;
    int32_t nFireDoorStatus;
    KT_MSG_OBJECT stuObject;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_FIRE_DOOR_DETECTION_INFO& r);

inline constexpr const char* kExtinguisherKinds[] = {"",
                                                     "ExtinguisherGeneral",
                                                     "ExtinguisherHandpush",
                                                     "SignboardGeneral",
                                                     "SignboardStaticEletricity ",
                                                     "SignboardOilCap",
                                                     "RoadCone",
                                                     "CoverPlate",
                                                     "OilCapOpen",
                                                     "OilCapClose"};
using ExtinguisherKind = Named<kExtinguisherKinds>;

struct ExtinguisherCategory
{
    ExtinguisherKind emCategory;
    int32_t nNum;
};
void Fields(Io& io, ExtinguisherCategory& r);

struct DEV_EVENT_FIRE_EXTINGUISHER_DETECTION_INFO : SmartEvent
{
    SceneClassEx emClass;
    KT_MSG_OBJECT stuObject;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    uint32_t dwAlertNum;
    int32_t nCategoryInfoNum;
    ExtinguisherCategory stuCategoryInfo[16];
};
void Fields(Io& io, DEV_EVENT_FIRE_EXTINGUISHER_DETECTION_INFO& r);

struct DEV_EVENT_HEAT_IMAGING_TEMPER_INFO : SmartEvent
{
    char szShortName[64];  // szName, as far as it fits
    int32_t nAlarmId;
    HeatResult emResult;
    HeatCondition emAlarmCondition;
    float fValue;
    TemperatureScale emTemperatureUnit;
    uint32_t dwPresetID;
    uint32_t dwChannel;
    ShortPoint stuCoordinate;  // when there is just one
    int32_t nCoordinateNum;
    ShortPoint stuCoordinates[20];
    int32_t bFilled;  // always 1
    float fThreshold;
    int32_t nSlopePeriod;
    float fSlopeMutation;
};
void Fields(Io& io, DEV_EVENT_HEAT_IMAGING_TEMPER_INFO& r);

struct TouchEvent : SmartEvent
{
    KT_MSG_OBJECT stuObject;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, TouchEvent& r);

struct DEV_EVENT_TOUCH_ELECTROSTATIC_BALL_INFO : TouchEvent
{
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    ShortPoint stuUpstairsLine[20];
    int32_t nUpstairsLineNum;
    ShortPoint stuDownstairsLine[20];
    int32_t nDownstairsLineNum;
};
void Fields(Io& io, DEV_EVENT_TOUCH_ELECTROSTATIC_BALL_INFO& r);

struct DEV_EVENT_OXYGEN_CYLINDER_DETECTION_INFO : TouchEvent
{
};
void Fields(Io& io, DEV_EVENT_OXYGEN_CYLINDER_DETECTION_INFO& r);

}  // namespace kt::smartevents
