// What video analysis finds.
#pragma once

#include "api/QorlixEvents.h"
#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"
#include "ktprotocolstack/smartevents/EventObjects.h"

namespace kt::events {

struct FaceAngles
{
    int32_t nAngle[3];  // 999: not known
    int32_t nAngleRange[3][2];
    uint8_t byReserved[256];
};
static_assert(sizeof(FaceAngles) == 292);
void Fields(Io& io, FaceAngles& r);

struct NamedRegion
{
    uint32_t nId;
    char szName[64];
    uint8_t byReserved[508];
};
static_assert(sizeof(NamedRegion) == 576);

struct GestureDetectionEventInfo : ActionEvent, WithChannel, WithEventID, WithName<>, WithPts
{
    char szClass[16];
    uint32_t nUTCMS;
    char szType[32];
    uint32_t nCount;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint8_t byReserved[1280];
};
static_assert(sizeof(GestureDetectionEventInfo) == 1536);
void Fields(Io& io, GestureDetectionEventInfo& r);

struct WaterSpeed
{
    float flSpeed;
    float flDistance;
    uint8_t byReserved[128];
};
static_assert(sizeof(WaterSpeed) == 136);
void Fields(Io& io, WaterSpeed& r);

struct WaterSpeedDetectionEventInfo : NamedEvent
{
    RealOrAlarm emEventType;
    uint32_t nPresetID;
    char szPresetName[64];
    WaterSpeed stuWaterSpeed[50];
    int32_t nWaterSpeedNum;
    int32_t nStatus;
    ImageBlock stuOriginalImage;
    ImageBlock stuSceneImage;
    float flValue;
    float flSecSpeedValue;
    uint8_t byReserved[1104];
};
static_assert(sizeof(WaterSpeedDetectionEventInfo) == 8216);
void Fields(Io& io, WaterSpeedDetectionEventInfo& r);

struct BreedDetectionEventInfo : NamedEvent
{
    uint32_t nRuleID;
    uint32_t nSequence;
    SceneClassEx emClass;
    uint32_t nBreedStallNum;
    int32_t nObjectsNum;
    smartevents::BreedAnimalObject stuObjects[64];
    double dbBreedStallTemp;
    uint8_t byReserved[1024];
};
static_assert(sizeof(BreedDetectionEventInfo) == 119000);
void Fields(Io& io, BreedDetectionEventInfo& r);

struct LocatedAnimal
{
    Rect stuBoundingBox;
    ShortPoint stuPoint;
    int32_t nObjectID;
    int32_t nObjectNumber;
    uint8_t byReserved[256];
};
static_assert(sizeof(LocatedAnimal) == 284);
void Fields(Io& io, LocatedAnimal& r);

struct AnimalDetectionEventInfo : NamedEvent
{
    SceneClassEx emClass;
    uint32_t nRuleID;
    uint32_t nSequence;
    uint32_t nOffset;
    uint32_t nLength;
    uint32_t nAnimalsAmount;
    AnimalObject stuAnimalTypes[32];
    AnimalScene emDetectionSceneType;
    int32_t nObjectListNum;
    LocatedAnimal stuObjectList[64];
    uint8_t byReserved[1416];
};
static_assert(sizeof(AnimalDetectionEventInfo) == 78944);
void Fields(Io& io, AnimalDetectionEventInfo& r);

struct RunDetectionEventInfo : NamedEvent, RealTime
{
    uint32_t nUTCMS;
    SceneClass emClass;
    uint32_t nPresetID;
    uint8_t byReserved[2044];
};
static_assert(sizeof(RunDetectionEventInfo) == 2280);
void Fields(Io& io, RunDetectionEventInfo& r);

struct AnatomyTempDetectToPhoneEventInfo : NumberedEvent
{
    char szObjPath[256];
    char szVisSceneImagePath[256];
    float flHighTemp;
    PlusOneUpTo<2> emTempType;
    PlusOneUpTo<2> emTempUnit;
    uint8_t byReserved[1020];
};
static_assert(sizeof(AnatomyTempDetectToPhoneEventInfo) == 1600);
void Fields(Io& io, AnatomyTempDetectToPhoneEventInfo& r);

struct AnatomyTempDetectEventInfo : NamedEvent, RealTime
{
    uint32_t nPresetID;
    uint32_t nObjectID;
    Rect stuBoundingBox;
    double dbHighTemp;
    uint32_t nTempUnit;
    int32_t bIsOverTemp;
    int32_t bIsUnderTemp;
    uint32_t nOffset;
    uint32_t nLength;
    int32_t nIsMask;
    Rect stuTherBoundingBox;
    uint32_t nAge;
    FoundSex emSex;
    int32_t nIndexInData;
    uint32_t nSequence;
    uint32_t nEventRelevanceID;
    int32_t bIsFaceRecognition;
    uint8_t byReserved[2088];
};
static_assert(sizeof(AnatomyTempDetectEventInfo) == 2408);
void Fields(Io& io, AnatomyTempDetectEventInfo& r);

struct FireLineDetectionEventInfo : NamedEvent
{
    SceneClass emClass;
    uint32_t nRuleID;
    KT_MSG_OBJECT stuObjects[32];
    int32_t nObjectsNum;
    uint8_t byReserved[1020];
};
void Fields(Io& io, FireLineDetectionEventInfo& r);

struct FireDetectionEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[2048];
};
static_assert(sizeof(FireDetectionEventInfo) == 2132);

struct PhoneCallDetectEventInfo : NamedEvent, RealTime
{
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint8_t byReserved[1156];
};
static_assert(sizeof(PhoneCallDetectEventInfo) == 1464);
void Fields(Io& io, PhoneCallDetectEventInfo& r);

struct FloatingObjectDetectionEventInfo : StreamEvent, WithSignedEventID, WithName<>, WithPts
{
    uint32_t nPresetID;
    char szPresetName[64];
    int32_t bExistFloatingObject;
    RealOrAlarm emEventType;
    float flCurrentRatio;
    float flAlarmThreshold;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint8_t byReserved[1020];
};
static_assert(sizeof(FloatingObjectDetectionEventInfo) == 1376);
void Fields(Io& io, FloatingObjectDetectionEventInfo& r);

struct WaterLevelDetectionEventInfo : StreamEvent, WithSignedEventID, WithName<>, WithPts
{
    uint32_t nPresetID;
    char szPresetName[64];
    char szObjectUUID[48];
    RealOrAlarm emEventType;
    int32_t nStatus;
    RulerColor emRulerColor;
    char szRulerNum[128];
    float flWaterLevel;
    int32_t bManual;
    uint8_t byReserved[1532];
};
static_assert(sizeof(WaterLevelDetectionEventInfo) == 1984);
void Fields(Io& io, WaterLevelDetectionEventInfo& r);

struct TossedObject
{
    uint32_t nObjectID;
    ObjectAction emAction;
    Rect stuBoundingBox;
    uint32_t nConfidence;
    DetectedObject emObjectType;
    uint8_t byReserved[2048];
};
static_assert(sizeof(TossedObject) == 2080);
void Fields(Io& io, TossedObject& r);

struct HighTossDetectionEventInfo : NumberedEvent
{
    int32_t nObjectsNum;
    TossedObject stuObjects[50];
    uint8_t byReserved[1028];
};
static_assert(sizeof(HighTossDetectionEventInfo) == 105088);
void Fields(Io& io, HighTossDetectionEventInfo& r);

inline constexpr const char* kPtzDiagnosesStatuses[] = {"", "Normal", "PanOCFailed", "TileOCFailed", "OCFailed"};
using PtzDiagnosesStatus = Named<kPtzDiagnosesStatuses>;

struct PtzDiagnosesEventInfo : WithIndex, WithTime
{
    PtzDiagnosesStatus emStatus;
    uint8_t byReserved[512];
};
static_assert(sizeof(PtzDiagnosesEventInfo) == 556);
void Fields(Io& io, PtzDiagnosesEventInfo& r);

struct NumberStatEventInfo : StreamEvent, WithPts, RealTime
{
    int32_t nNumber;
    int32_t nEnteredNumber;
    int32_t nExitedNumber;
    NumberStatType emType;
    int32_t nPassedNumber;
    uint8_t byReserved[1524];
};
static_assert(sizeof(NumberStatEventInfo) == 1640);
void Fields(Io& io, NumberStatEventInfo& r);

struct VideoUnFocusEventInfo : WithAction, WithIndex, RealTime
{
    uint8_t byReserved[1084];
};
static_assert(sizeof(VideoUnFocusEventInfo) == 1132);

struct SmokeDetectionEventInfo : WithPts, WithNotStarted, WithIndex, WithTime, WithEventID, WithName<>, RealTime
{
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t nCurChannelHFOV;
    uint32_t nCurChannelVFOV;
    KT_MSG_OBJECT stuObject;
    int32_t nPosition[3];
    uint8_t byReserved[2080];
};
void Fields(Io& io, SmokeDetectionEventInfo& r);

inline constexpr const char* kPatientDetectionActions[] = {
    "", "CrossRegion", "LightOff", "StopDetection", "StartDetection", "Escape", "EscapeRelease"};
using PatientDetectionAction = Named<kPatientDetectionActions>;

struct PatientDetectionEventInfo : WithDateTime, WithActionByte
{
    PatientDetectionAction emDataAction;
    uint8_t byReserved[256];
};
static_assert(sizeof(PatientDetectionEventInfo) == 288);
void Fields(Io& io, PatientDetectionEventInfo& r);

struct PasteDetectionEventInfo : WithPts, WithIndex, WithTime, WithName<>, WithActionByte
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    QX_EventHandlerInfo stuEventHandler;
    uint8_t byReserved[1023];
};
void Fields(Io& io, PasteDetectionEventInfo& r);

struct ShootingScoreRecognitionEventInfo : WithPts, WithIndex, WithTime, WithEventID, WithName<>
{
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    char szFilePath[260];
    int16_t nDetectRegion[2];
    int32_t nBulletHolesNum;
    ScoredObject stuBulletHoles[11];
    uint8_t byReserved[328];
};
static_assert(sizeof(ShootingScoreRecognitionEventInfo) == 8448);
void Fields(Io& io, ShootingScoreRecognitionEventInfo& r);

struct FightDetectionEventInfo : WithPts, WithNotStarted, WithIndex, WithTime, RealTime
{
    uint8_t byReserved[2052];
};
static_assert(sizeof(FightDetectionEventInfo) == 2144);

struct SceneChangeEventInfo : NumberedEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(SceneChangeEventInfo) == 1080);

struct HighDecibelEventInfo : StreamEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(HighDecibelEventInfo) == 1068);

struct ShakeDetectionEventInfo : ActionEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(ShakeDetectionEventInfo) == 1064);

struct TumbleDetectionEventInfo : StreamEvent, RealTime
{
    int32_t nUTCMS;
    SceneClass emClass;
    uint32_t nObjectID;
    char szObjectType[16];
    Rect stuBoundingBox;
    int32_t nTriggerType;
    int32_t nSubType;
    char szMac[32];
    uint8_t byReserved[2024];
};
static_assert(sizeof(TumbleDetectionEventInfo) == 2192);
void Fields(Io& io, TumbleDetectionEventInfo& r);

struct NearDistanceDetectionEventInfo : NumberedEvent
{
    uint8_t byReserved[1032];
};
static_assert(sizeof(NearDistanceDetectionEventInfo) == 1088);

struct StandingMan
{
    int16_t nCenter[2];
    uint8_t byReserved[156];
};
static_assert(sizeof(StandingMan) == 160);
void Fields(Io& io, StandingMan& r);

struct ManStandDetectionEventInfo : NumberedEvent
{
    int32_t nManListNum;
    StandingMan stuManList[64];
    uint8_t byReserved[1028];
};
static_assert(sizeof(ManStandDetectionEventInfo) == 11328);
void Fields(Io& io, ManStandDetectionEventInfo& r);

struct CountedMan
{
    LongRect stuBoundingBox;
    int32_t nStature;
    uint8_t byReserved[132];
};
static_assert(sizeof(CountedMan) == 168);
void Fields(Io& io, CountedMan& r);

struct ManNumDetectionEventInfo : NamedEvent, RealTime
{
    int32_t nManListNum;
    CountedMan stuManList[64];
    uint32_t nPrevNumber;
    uint32_t nCurrentNumber;
    char szRuleName[128];
    uint32_t nAlertNum;
    int32_t nAlarmType;
    uint8_t byReserved[1776];
};
static_assert(sizeof(ManNumDetectionEventInfo) == 12904);
void Fields(Io& io, ManNumDetectionEventInfo& r);

struct CrossLineDetectionEventInfo : WithSize<CrossLineDetectionEventInfo>, NumberedEvent, RealTime
{
    LineCrossing emDirection;
    int32_t nCount;
    int32_t nLevel;
    int32_t bObject;
    KT_MSG_OBJECT stuObject;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[100];
    uint8_t byReserved[1024];
};
void Fields(Io& io, CrossLineDetectionEventInfo& r);

struct CrossRegionDetectionEventInfo : WithSize<CrossRegionDetectionEventInfo>, NamedEvent, RealTime
{
    RegionCrossing emDirection;
    RegionAction emDataAction;
    int32_t nCount;
    int32_t nLevel;
    int32_t bObject;
    KT_MSG_OBJECT stuObject;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[100];
    char szMac[32];
    uint8_t byReserved[2044];
};
void Fields(Io& io, CrossRegionDetectionEventInfo& r);

struct LeftDetectionEventInfo : WithSize<LeftDetectionEventInfo>, NumberedEvent, RealTime
{
    int32_t nCount;
    int32_t nLevel;
    int16_t nPresetID;
    char szPresetName[64];
    uint8_t byReserved[1022];
};
static_assert(sizeof(LeftDetectionEventInfo) == 1200);
void Fields(Io& io, LeftDetectionEventInfo& r);

struct TakenAwayDetectionEventInfo : WithSize<TakenAwayDetectionEventInfo>,
                                     StreamEvent,
                                     WithPts,
                                     WithSignedEventID,
                                     RealTime
{
    int32_t nCount;
    int32_t nLevel;
    int16_t nPresetID;
    char szPresetName[64];
    uint8_t byReserved[1026];
};
static_assert(sizeof(TakenAwayDetectionEventInfo) == 1200);
void Fields(Io& io, TakenAwayDetectionEventInfo& r);

struct FaceDetectionEventInfo : WithSize<FaceDetectionEventInfo>, NumberedEvent, RealTime
{
    int32_t nFacesNum;
    FaceAngles stuFaces[10];
    uint32_t nPresetID;
    uint8_t byReserved[1024];
};
static_assert(sizeof(FaceDetectionEventInfo) == 4056);
void Fields(Io& io, FaceDetectionEventInfo& r);

struct VideoAbnormalDetectionEventInfo : WithSize<VideoAbnormalDetectionEventInfo>,
                                         StreamEvent,
                                         WithPts,
                                         WithSignedEventID
{
    PictureFault emType;
    int32_t nValue;
    int32_t nCount;
};
static_assert(sizeof(VideoAbnormalDetectionEventInfo) == 72);
void Fields(Io& io, VideoAbnormalDetectionEventInfo& r);

inline constexpr const char* kVideoMotionAlarmTypes[] = {"", "Human", "Vehicle", "HumanAndVehicle"};
using VideoMotionAlarmType = Named<kVideoMotionAlarmTypes>;

struct VideoMotionEventInfo : WithSize<VideoMotionEventInfo>, StreamEvent, WithPts, WithSignedEventID, RealTime
{
    int32_t nRegionNum;
    NamedRegion stuRegions[32];
    int32_t bSmartMotionEnable;
    int32_t nAlarmTypeNum;
    VideoMotionAlarmType emAlarmType[32];
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(VideoMotionEventInfo) == 20472);
void Fields(Io& io, VideoMotionEventInfo& r);

struct MovingHuman
{
    uint32_t nHumanID;
    Rect stuRect;
    uint8_t byReserved[508];
};
static_assert(sizeof(MovingHuman) == 528);
void Fields(Io& io, MovingHuman& r);

struct SmartMotionHumanEventInfo : StreamEvent, WithSignedEventID, WithPts, RealTime
{
    NamedRegion stuRegions[32];
    int32_t nRegionNum;
    int32_t nObjectNum;
    MovingHuman stuObject[64];
    uint8_t byReserved[2044];
};
static_assert(sizeof(SmartMotionHumanEventInfo) == 54376);
void Fields(Io& io, SmartMotionHumanEventInfo& r);

struct MovingVehicle
{
    uint32_t nVehicleID;
    Rect stuRect;
    uint8_t byReserved[508];
};
static_assert(sizeof(MovingVehicle) == 528);
void Fields(Io& io, MovingVehicle& r);

struct SmartMotionVehicleEventInfo : StreamEvent, WithSignedEventID, WithPts, RealTime
{
    NamedRegion stuRegions[32];
    int32_t nRegionNum;
    int32_t nObjectNum;
    MovingVehicle stuObject[64];
    uint8_t byReserved[2044];
};
static_assert(sizeof(SmartMotionVehicleEventInfo) == 54376);
void Fields(Io& io, SmartMotionVehicleEventInfo& r);

// MoveDetection, RioterDetection
struct MoveDetectionEventInfo : NumberedEvent, RealTime
{
    int32_t nCount;
    uint8_t byReserved[2052];
};
static_assert(sizeof(MoveDetectionEventInfo) == 2152);
void Fields(Io& io, MoveDetectionEventInfo& r);

struct WanderDetectionEventInfo : NumberedEvent, RealTime
{
    int32_t nCount;
    int32_t nLevel;
    int16_t nPresetID;
    char szPresetName[64];
    uint8_t byReserved[1990];
};
static_assert(sizeof(WanderDetectionEventInfo) == 2160);
void Fields(Io& io, WanderDetectionEventInfo& r);

struct CrossFenceDetectionEventInfo : NumberedEvent, RealTime
{
    LineCrossing emDirection;
    int32_t nCount;
    uint8_t byReserved[2048];
};
static_assert(sizeof(CrossFenceDetectionEventInfo) == 2152);
void Fields(Io& io, CrossFenceDetectionEventInfo& r);

struct ParkingDetectionEventInfo : NumberedEvent
{
    int32_t nCount;
    char szCustomParkNo[64];
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint8_t byReserved[880];
};
static_assert(sizeof(ParkingDetectionEventInfo) == 1088);
void Fields(Io& io, ParkingDetectionEventInfo& r);

struct AlarmIPCEventInfo : WithSize<AlarmIPCEventInfo>, StreamEvent, WithName<64>
{
    int32_t nAlarmChannel;
};
static_assert(sizeof(AlarmIPCEventInfo) == 116);
void Fields(Io& io, AlarmIPCEventInfo& r);

}  // namespace kt::events
