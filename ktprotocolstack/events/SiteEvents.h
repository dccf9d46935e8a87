// Sites and their services.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// Declares fixed-layout records for events reported from sites, such as water quality, gas tanks,
// doors, lifts and sound. Common parts like the name, event ID and real time come in as base
// classes, and a struct adds what is peculiar to its event. The structs are plain storage; a
// Fields function takes an Io and a struct by reference and moves the data between them. Most
// structs are followed by a static_assert on their total size, and byReserved fills the rest, so a
// new field has to take its bytes out of the reserve. Structs that add nothing but a reserve have
// no Fields.
struct WaterQualityDetectionEventInfo : StreamEvent, WithName<>
{
    char szClass[16];
    float flPH;
    float flNTU;
    float flNH3N;
    float flTN;
    float flSD;
    float flCOD;
    float flNN;
    float flDO;
    float flChlA;
    float flTP;
    float flCODMn;
    float flSS;
    float flBOD5;
    float flNO3N;
    float flTSI;
    WaterSmell emBlackSmellyLevel;
    // Room for 32 entries, of which nAlarmTypeNum are in use; stop at the count instead of running
    // through the whole array.
    WaterMeasure emAlarmType[32];
    int32_t nAlarmTypeNum;
    uint8_t byReserved[1536];
};
// The assert sees only the total. Swapping two of the floats would pass it and still move both, so
// order needs as much care as size. The members declared here take 1748 bytes, which leaves 172
// for the two bases.
static_assert(sizeof(WaterQualityDetectionEventInfo) == 1920);
void Fields(Io& io, WaterQualityDetectionEventInfo& r);

struct SorvikAlarmEventInfo : WithAction, WithIndex, WithEventID, WithName<>
{
    QX_DateTimeEx stuDataRealUTC;
    char szDeviceID[64];
    uint32_t nFileType;
    char szFileUrl[2][256];
    QX_DateTimeEx stuAlarmTime;
    uint32_t nSignalStrength;
    uint32_t nPower;
    uint32_t nSDTotal;
    uint32_t nSDFree;
    // The doubles begin at offset 808, which is 1856 less 1024 of reserve and 24 of their own.
    // That is a multiple of 8; one more 4-byte field before them would end at 812 and bring in
    // padding.
    double dbTemperature;
    double dbLongitude;
    double dbLatitude;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SorvikAlarmEventInfo) == 1856);
void Fields(Io& io, SorvikAlarmEventInfo& r);

// Named is given just this table, so its place is all that can number a name: working stands at 1,
// offline at 2. Add new states at the end to leave the others where they are.
inline constexpr const char* kAIPickUpWorkStates[] = {"", "working", "offline", "error"};
using AIPickUpWorkState = Named<kAIPickUpWorkStates>;

struct AIPickUpWorkStateEventInfo : StreamEvent, WithEventID, WithName<>
{
    AIPickUpWorkState emState;
    uint8_t byReserved[1020];
};
static_assert(sizeof(AIPickUpWorkStateEventInfo) == 1200);
void Fields(Io& io, AIPickUpWorkStateEventInfo& r);

struct IntelliTypeChangeEventInfo : WithAction, WithIndex, WithName<>
{
    // Each list has its own count because a change can make it longer or shorter. Both counts run
    // from 0 to 16, the size of the arrays.
    int32_t nTypeListAfterChangeNum;
    int32_t nTypeListBeforeChangeNum;
    SceneClassEx emTypeListAfterChange[16];
    SceneClassEx emTypeListBeforeChange[16];
    QX_DateTimeEx stuDataUTC;
    QX_DateTimeEx stuLocaleTime;
    uint8_t byReserved[1024];
};
static_assert(sizeof(IntelliTypeChangeEventInfo) == 1368);
void Fields(Io& io, IntelliTypeChangeEventInfo& r);

struct HumanAnimalCoexistenceEventInfo : NamedEvent
{
    uint32_t nUTCMS;
    SceneClassEx emClass;
    uint32_t nRuleId;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t nPresetID;
    int32_t nAlarmType;
    AnimalScene emDetectionSceneType;
    uint8_t byReserved[1020];
};
static_assert(sizeof(HumanAnimalCoexistenceEventInfo) == 1240);
void Fields(Io& io, HumanAnimalCoexistenceEventInfo& r);

struct MiniIndoorRadarAlarmEventInfo : NamedEvent
{
    char szClass[128];
    uint32_t nUTCMS;
    // These flags are int32_t and not bool, so each takes four bytes and the layout doesn't depend
    // on the size of bool.
    int32_t bBreatheAbnormal;
    int32_t bHeartBeatAbnormal;
    int32_t bAFBStatusAbnormal;
    int32_t bFallAlarm;
    int32_t bNumAbnormal;
    uint8_t byReserved[1024];
};
static_assert(sizeof(MiniIndoorRadarAlarmEventInfo) == 1360);
void Fields(Io& io, MiniIndoorRadarAlarmEventInfo& r);

struct GasTankDetectionEventInfo : ActionEvent, WithChannel, WithEventID, WithName<>, WithPts
{
    char szClass[128];
    int32_t nRuleID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t nUTCMS;
    EventObjectEx stuObject;
    // The objects are stored in place, so copying the struct copies 100 of them, whatever
    // nObjectsNum says.
    EventObjectEx stuObjects[100];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    // At most 20 points, with nDetectRegionNum telling how many count. If it is 4, entries 4 to 19
    // are to be ignored.
    ShortPoint stuDetectRegion[20];
    int32_t nCount;
    int32_t nLevel;
    uint32_t nPresetID;
    char szPresetName[64];
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
void Fields(Io& io, GasTankDetectionEventInfo& r);

struct IntelliTrackEventInfo : StreamEvent, WithEventID
{
    uint32_t nUTCMS;
    uint32_t nTrackStatus;
    int32_t nPosition[3];
    char szObjectType[32];
    uint8_t byReserved[1076];
};
static_assert(sizeof(IntelliTrackEventInfo) == 1176);
void Fields(Io& io, IntelliTrackEventInfo& r);

struct SensitiveWordsEventInfo : StreamEvent, RealTime
{
    uint32_t nAlarmType;
    uint8_t byReserved[2048];
};
static_assert(sizeof(SensitiveWordsEventInfo) == 2136);
void Fields(Io& io, SensitiveWordsEventInfo& r);

struct SmokingDetectEventInfo : NamedEvent, RealTime
{
    char szClass[16];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    // One object held by value; the door state and trapped in lift events keep a counted set
    // behind Owned instead.
    KT_MSG_OBJECT stuObject;
    ImageBlock stuSceneImage;
    char szUserName[32];
    uint32_t nPresetID;
    uint8_t byReserved[2100];
};
void Fields(Io& io, SmokingDetectEventInfo& r);

struct SiteOverTimeAlarmEventInfo : WithAction, WithIndex, RealTime
{
    int32_t nDepartureID;
    int32_t nTerminusID;
    DateTime stuStartTimeUTC;
    DateTime stuEndTimeUTC;
    // Both this and nDriveTime are unsigned, so compare them before subtracting: 50 less 60 would
    // wrap to 4294967286.
    uint32_t nTimeLimit;
    uint32_t nDriveTime;
    uint8_t byReserved[2048];
};
static_assert(sizeof(SiteOverTimeAlarmEventInfo) == 2160);
void Fields(Io& io, SiteOverTimeAlarmEventInfo& r);

struct SmartSoundDetectEventInfo : NumberedEvent, WithName<32>, RealTime
{
    uint32_t nACK;
    int32_t nGroupID;
    DateTime stuStartTime;
    Sound emType;
    int32_t nAlarmChannel;
    uint8_t byReserved[2048];
};
static_assert(sizeof(SmartSoundDetectEventInfo) == 2216);
void Fields(Io& io, SmartSoundDetectEventInfo& r);

struct ReqWorkTimeCalcEventInfo : StreamEvent, RealTime
{
    char szUserID[32];
    char szUserName[128];
    int32_t nType;
    float flOverTime;
    DateTime stuCurrentTime;
    DateTime stuWorkStartTime;
    uint8_t byReserved[2000];
};
static_assert(sizeof(ReqWorkTimeCalcEventInfo) == 2300);
void Fields(Io& io, ReqWorkTimeCalcEventInfo& r);

struct DoorStateDetectionEventInfo : NamedEvent
{
    char szClass[16];
    int32_t nRuleId;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t nPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    ImageBlock stuSceneImage;
    char szAlarmType[32];
    QX_WeekSchedule stuDSTimeSection;
    uint32_t nDoorState;
    QX_WeekSchedule stuODTimeSection;
    uint32_t nLongTime;
    // These objects live outside the struct, and nObjectsNum is their number. Set the two
    // together, and look at the count before going through the pointer.
    Owned<KT_MSG_OBJECT> pstuObjects;
    int32_t nObjectsNum;
    uint8_t byReserved[1308];
};
void Fields(Io& io, DoorStateDetectionEventInfo& r);

struct WorkCheckEventInfo : StreamEvent, RealTime
{
    // StreamEvent and RealTime take 84 bytes, and 2128 less 84 gives this 2044.
    uint8_t byReserved[2044];
};
static_assert(sizeof(WorkCheckEventInfo) == 2128);

struct TrappedInLiftDetectionEventInfo : NamedEvent, RealTime
{
    uint32_t nRuleId;
    char szClass[16];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t nPresetID;
    uint32_t nTrappedTime;
    uint32_t nCurrentNumber;
    int32_t nElevatorWorkState;
    char szElevatorFloor[32];
    // The points are UShortPoint here but ShortPoint in the gas tank, smoking and door events, so
    // code written for one array doesn't fit the other.
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    int32_t nObjectsNum;
    Owned<KT_MSG_OBJECT> pstuObjects;
    ImageBlock stuSceneImage;
    uint8_t byReserved[2100];
};
void Fields(Io& io, TrappedInLiftDetectionEventInfo& r);

// There is no reserve to draw on: the members fill the 528 bytes exactly, and an added field trips
// the assert.
struct SCADADevAlarmEventInfo : WithSize<SCADADevAlarmEventInfo>, WithIndex, WithDateTime
{
    char szDevName[64];
    char szDesc[256];
    int32_t nKnownAction;
    char szID[32];
    char szDeviceId[32];
    char szFSUID[32];
    char szPointName[64];
    int32_t nAlarmFlag;
    SiteDevice emDevType;
    uint32_t nDevStatus;
};
static_assert(sizeof(SCADADevAlarmEventInfo) == 528);
void Fields(Io& io, SCADADevAlarmEventInfo& r);

struct ElevatorWorkInfoEventInfo : StreamEvent, WithPts, RealTime
{
    uint32_t nCurrentNumber;
    char szElevatorFloor[32];
    uint32_t nElevatorWorkState;
    uint32_t nElevatorWorkSpeed;
    int32_t bIsCheckFloor;
    uint32_t nDoorState;
    uint8_t byReserved[2040];
};
static_assert(sizeof(ElevatorWorkInfoEventInfo) == 2192);
void Fields(Io& io, ElevatorWorkInfoEventInfo& r);

struct REIDClusterStateEventInfo : StreamEvent, RealTime
{
    int32_t nClusterState;
    int32_t nClusterDate;
    int32_t nClusterType;
    DateTimeMs stuDealTime;
    uint8_t byReserved[2052];
};
static_assert(sizeof(REIDClusterStateEventInfo) == 2176);
void Fields(Io& io, REIDClusterStateEventInfo& r);

struct UserParameter
{
    char szName[128];
    float flValue;
    uint8_t byReserved[512];
};
static_assert(sizeof(UserParameter) == 644);
void Fields(Io& io, UserParameter& r);

struct DravoUserInformationEventInfo : StreamEvent, RealTime
{
    // Six parameters at 644 bytes take 3864 of the 5996, so a change to the size of UserParameter
    // counts six times here and both asserts must be worked out again.
    UserParameter stuParameters[6];
    int32_t nParametersNum;
    uint8_t byReserved[2044];
};
static_assert(sizeof(DravoUserInformationEventInfo) == 5996);
void Fields(Io& io, DravoUserInformationEventInfo& r);

struct DravoServiceAlarmEventInfo : StreamEvent, RealTime
{
    char szServiceAlarm[128];
    uint8_t byReserved[2048];
};
static_assert(sizeof(DravoServiceAlarmEventInfo) == 2260);
void Fields(Io& io, DravoServiceAlarmEventInfo& r);

// The seven texts make 512 bytes, the type 4, the five dates 120 and the two bases 8. That is the
// whole 644, with no reserve.
struct FinaceSchemeEventInfo : WithSize<FinaceSchemeEventInfo>, WithIndex
{
    char szBusinessSeverID[64];
    int32_t nBusinessSeverType;
    DateTime stuFinaceSchemeTime;
    DateTime stuSchemeStartTime;
    DateTime stuSchemeEndTime;
    char szProductName[128];
    char szCardNo[64];
    char szPersonID[64];
    char szPersonName[64];
    char szOrgNo[64];
    char szStuffID[64];
    DateTime stuRecStartTime;
    DateTime stuRecEndTime;
};
static_assert(sizeof(FinaceSchemeEventInfo) == 644);
void Fields(Io& io, FinaceSchemeEventInfo& r);

struct ReqRecordEventInfo : StreamEvent, WithEventID
{
    // The bound is 3 here and 2 in ReqSnapEventInfo, so the two emCollectMode fields are different
    // types and their values shouldn't be mixed.
    PlusOneUpTo<3> emCollectMode;
    uint32_t nInterval;
    uint32_t nDuration;
    uint8_t byReserved[1020];
};
static_assert(sizeof(ReqRecordEventInfo) == 1080);
void Fields(Io& io, ReqRecordEventInfo& r);

struct ReqSnapEventInfo : StreamEvent, WithEventID
{
    PlusOneUpTo<2> emCollectMode;
    uint32_t nInterval;
    // Four bytes more than in ReqRecordEventInfo, because there is no nDuration here; both structs
    // come to 1080.
    uint8_t byReserved[1024];
};
static_assert(sizeof(ReqSnapEventInfo) == 1080);
void Fields(Io& io, ReqSnapEventInfo& r);

struct MotionRecordAlarmEventInfo : WithAction, WithIndex
{
    int32_t bMotionIsOpen;
    int32_t bRecordIsOpen;
    uint8_t byReserved[512];
};
static_assert(sizeof(MotionRecordAlarmEventInfo) == 528);
void Fields(Io& io, MotionRecordAlarmEventInfo& r);

struct ViolatingNoFlyTimeEventInfo : ActionEvent, WithPts
{
    // The 560 bytes leave 48 for ActionEvent and WithPts together, including whatever padding lies
    // between them.
    uint8_t byReserved[512];
};
static_assert(sizeof(ViolatingNoFlyTimeEventInfo) == 560);

}  // namespace kt::events
