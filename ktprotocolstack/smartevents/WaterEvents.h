// Water, ships and aircraft.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kWaterSurfaces[] = {"", "Nomal", "Bubble"};
using WaterSurface = Named<kWaterSurfaces>;

struct DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[200];
    SceneClass emClass;
    int32_t nPresetID;
    char szPresetName[64];
    BOOL bExistFloatingObject;
    RealOrAlarm emEventType;
    float fCurrentRatio;
    float fAlarmThreshold;
    ImageBlock stuOriginalImage;
    ImageBlock stuSceneImage;
    uint32_t dwColNum;
    uint32_t dwOffset;
    uint32_t dwLength;
    WaterSurface emDetectSenceType;
};
void Fields(Io& io, DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO& r);

struct ShipTrack
{
    int32_t nPointNum;
    ShortPoint stuPoints[20];
};
void Convert(Io& at, ShipTrack& track);

struct DEV_EVENT_SHIP_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    RegionCrossing emDirection;
    RegionAction emShipAction;
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuObjects[200];
    int32_t nObjectsNum;
    int32_t nTracksNum;
    ShipTrack stuTracks[200];
    SceneClass emClass;
    int32_t nPresetID;
    char szPresetName[64];
    BOOL bExistShip;
};
void Fields(Io& io, DEV_EVENT_SHIP_DETECTION_INFO& r);

inline constexpr const char* kAirPlaneStates[] = {"",           "Enter",       "Leave",    "ChockOn",   "ChockOff",
                                                  "NearBridge", "LeaveBridge", "OpenDoor", "CloseDoor", "FuelStart",
                                                  "FuelEnd",    "FoodStart",   "FoodEnd",  "BeltStart", "BeltEnd",
                                                  "TractorIn",  "TractorOut",  "GuideIn",  "GuideOut"};
using AirPlaneState = Named<kAirPlaneStates>;

struct DEV_EVENT_AIRPLANE_DETECT_INFO : SmartEvent, WithUnsignedGroup
{
    SceneClass emClass;
    uint32_t dwPresetID;
    ShortPoint stuGuideLine[2];
    ShortPoint stuStopLine[10][2];
    int32_t nStopLineNum;
    int32_t nAirPlaneID;
    ShortPoint stuAirPlaneStopLine[2];
    Rect stuRect;
    AirPlaneState emAirPlaneState;
};
void Fields(Io& io, DEV_EVENT_AIRPLANE_DETECT_INFO& r);

struct DEV_EVENT_WATER_LEVEL_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    SceneClass emClass;
    uint32_t dwPresetID;
    char szPresetName[64];
    char szObjectUUID[48];
    RealOrAlarm emEventType;
    int32_t nStatus;
    RulerColor emRulerColor;
    char szRulerNum[128];
    float fWaterLevel;
    ImageBlock stuOriginalImage;
    ImageBlock stuSceneImage;
    BOOL bManual;
};
void Fields(Io& io, DEV_EVENT_WATER_LEVEL_DETECTION_INFO& r);

}  // namespace kt::smartevents
