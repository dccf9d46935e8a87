// Roads, traffic lights and parking.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"
#include "ktprotocolstack/records/TrafficRecords.h"
#include "ktprotocolstack/smartevents/CommInfo.h"

namespace kt::events {

struct EventHeaderBlock : WithPts, WithChannel, WithTime, WithEventID, WithName<>
{
};
static_assert(sizeof(EventHeaderBlock) == 184);
void Fields(Io& io, EventHeaderBlock& r);

struct SpeedLimits  // [lower, upper]
{
    int32_t nUpper;
    int32_t nLower;
};
void Convert(Io& at, SpeedLimits& limits);

struct LightFaults  // three bits of one number
{
    int32_t bFaults[3];
};
void Convert(Io& at, LightFaults& light);

struct PictureAnalysis
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    smartevents::EventCommInfo stuCommInfo;
};
void Fields(Io& io, PictureAnalysis& r);

struct LaneQueue
{
    uint32_t nQueueLen;
    uint32_t nLane;
    uint32_t nRoadwayNumber;
    uint8_t byReserved[256];
};
static_assert(sizeof(LaneQueue) == 268);
void Fields(Io& io, LaneQueue& r);

struct ParkingSpace
{
    char szParkingNo[32];
    char szPlateNumber[5][64];
    int32_t nPlateNumberNum;
    uint8_t byReserved[508];
};
static_assert(sizeof(ParkingSpace) == 864);
void Fields(Io& io, ParkingSpace& r);

struct VehicleCrowdEvent : NamedEvent, RealTime
{
    uint8_t nCountInGroup;
    uint8_t nIndexInGroup;
    int32_t nGroupID;
    SceneClass emClass;
    uint32_t nRuleID;
    int32_t nPresetID;
    char szPresetName[64];
    uint32_t nVehicleQuantity;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[32];
};
void Fields(Io& io, VehicleCrowdEvent& r);

struct CongestionDetectionEventInfo : VehicleCrowdEvent
{
    uint32_t nAlarmMask;
    uint32_t nQueueLength;
    uint8_t byReserved[2084];
};
static_assert(sizeof(CongestionDetectionEventInfo) == 2536);
void Fields(Io& io, CongestionDetectionEventInfo& r);

struct ParkingArea
{
    char szName[32];
    uint32_t nCount;
    int32_t nSpaceType;
    int32_t nRemainCnt;
    uint8_t byReserved[252];
};
static_assert(sizeof(ParkingArea) == 296);
void Fields(Io& io, ParkingArea& r);

struct VehicleLimitDetectionEventInfo : VehicleCrowdEvent
{
    int32_t nAreaModeInfoNum;
    ParkingArea stuAreaModeInfo[20];
    uint8_t byReserved[2088];
};
static_assert(sizeof(VehicleLimitDetectionEventInfo) == 8456);
void Fields(Io& io, VehicleLimitDetectionEventInfo& r);

struct TrafficParkingTimeoutEventInfo : StreamEvent
{
    DateTime stuInParkTime;
    DateTime stuOutParkTime;
    uint32_t nParkingTime;
    TrafficCarInfo stuTrafficCar;
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficParkingTimeoutEventInfo) == 3872);
void Fields(Io& io, TrafficParkingTimeoutEventInfo& r);

struct TrafficLinkageAlarmEventInfo : WithTime
{
    char szCode[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficLinkageAlarmEventInfo) == 1092);
void Fields(Io& io, TrafficLinkageAlarmEventInfo& r);

struct TrafficRXWNQueueEventInfo : NumberedEvent
{
    uint32_t nPeriodByMs;
    LaneQueue stuInfo[5];
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficRXWNQueueEventInfo) == 2424);
void Fields(Io& io, TrafficRXWNQueueEventInfo& r);

struct TrafficVehicleInOutEventInfo : NamedEvent
{
    int32_t nLane;
    uint32_t nRoadwayNumber;
    int32_t nVehicleInOut;
    uint8_t byReserved[1028];
};
static_assert(sizeof(TrafficVehicleInOutEventInfo) == 1224);
void Fields(Io& io, TrafficVehicleInOutEventInfo& r);

inline constexpr const char* kLightPeriodTypes[] = {"", "Red", "Yellow", "Green"};
using LightPeriodType = Named<kLightPeriodTypes>;

struct LightPeriod
{
    LightPeriodType emType;
    int32_t nStraight;
    int32_t nTurnLeft;
    int32_t nTurnRight;
    int32_t nUTurn;
    uint8_t byReserved[60];
};
static_assert(sizeof(LightPeriod) == 80);
void Fields(Io& io, LightPeriod& r);

inline constexpr int32_t kLightPhases[] = {0, 2, 1, 3};
using LightPhase = int32_t;  // the position of the device's number in this table

struct LightState
{
    LightPhase emStraight;
    LightPhase emTurnLeft;
    LightPhase emTurnRight;
    LightPhase emUTurn;
    uint8_t byReserved[64];
};
static_assert(sizeof(LightState) == 80);
void Fields(Io& io, LightState& r);

struct TrafficLightStateEventInfo : NamedEvent
{
    int32_t nSource;
    int32_t nFrameSequence;
    PlusOneUpTo<2> emLightSource;
    int32_t nLightPeriodsNum;
    LightPeriod stuLightPeriods[4];
    LightState stuLightStates[8];
    int32_t nLightStatesNum;
    uint8_t byReserved[1020];
};
static_assert(sizeof(TrafficLightStateEventInfo) == 2184);
void Fields(Io& io, TrafficLightStateEventInfo& r);

struct TrafficLightFaultEventInfo : StreamEvent, WithName<>, WithPts
{
    int32_t nDetectSource;
    LightFaults stuStraight;
    LightFaults stuTurnLeft;
    LightFaults stuTurnRight;
    LightFaults stuUTurn;
    smartevents::EventCommInfo stuCommInfo;
    uint8_t byReserved[1016];
};
void Fields(Io& io, TrafficLightFaultEventInfo& r);

struct ParkingLockStateEventInfo : StreamEvent
{
    uint32_t nLane;
    LaneLockState emState;
    uint32_t nTriggerSource;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ParkingLockStateEventInfo) == 1080);
void Fields(Io& io, ParkingLockStateEventInfo& r);

struct RegionParkingTimeoutEventInfo : StreamEvent
{
    QX_DateTimeEx stuInParkTime;
    char szPlateNumber[64];
    char szInParkRegion[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(RegionParkingTimeoutEventInfo) == 1296);
void Fields(Io& io, RegionParkingTimeoutEventInfo& r);

struct RegionParkingNoEntryRecordEventInfo : StreamEvent
{
    QX_DateTimeEx stuOutParkTime;
    char szPlateNumber[64];
    char szInParkRegion[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(RegionParkingNoEntryRecordEventInfo) == 1296);
void Fields(Io& io, RegionParkingNoEntryRecordEventInfo& r);

struct ParkingLotStatus
{
    char szName[32];
    int32_t nID;
    uint32_t nParkedNumber;
    int32_t nChangeStatus;
    uint8_t byReserved[252];
};
static_assert(sizeof(ParkingLotStatus) == 296);
void Fields(Io& io, ParkingLotStatus& r);

struct ParkingLotStatusDetectionEventInfo : NamedEvent
{
    SceneClass emClass;
    uint32_t nRuleID;
    uint32_t nSequence;
    int32_t nParkingStatusNum;
    ParkingLotStatus stuParkingStatus[100];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ParkingLotStatusDetectionEventInfo) == 30824);
void Fields(Io& io, ParkingLotStatusDetectionEventInfo& r);

struct CityMotorParkingEventInfo : NamedEvent, RealTime
{
    SceneClassEx emClass;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    char szPresetName[64];
    uint32_t nPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szSourceID[32];
    uint32_t nParkingDuration;
    int32_t bPtzPosition;
    double dbPtzPosition[3];
    uint32_t nStatus;
    uint8_t byReserved[3084];
};
void Fields(Io& io, CityMotorParkingEventInfo& r);

struct VehicleDetentionEventInfo : NumberedEvent
{
    DateTime stuDetentionStartTime;
    char szPlateNumber[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(VehicleDetentionEventInfo) == 1232);
void Fields(Io& io, VehicleDetentionEventInfo& r);

// TrafficPedestrianRunRedLight, TrafficThrow
struct TrafficPedestrianRunRedLightEventInfo : NumberedEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficPedestrianRunRedLightEventInfo) == 1080);

struct TrafficOverSpeedEventInfo : NumberedEvent, RealTime
{
    int32_t nSpeed;
    SpeedLimits stuSpeedLimit;
    int32_t nLane;
    uint8_t byReserved[2048];
};
static_assert(sizeof(TrafficOverSpeedEventInfo) == 2160);
void Fields(Io& io, TrafficOverSpeedEventInfo& r);

struct TrafficUnderSpeedEventInfo : NumberedEvent
{
    int32_t nSpeed;
    SpeedLimits stuSpeedLimit;
    int32_t nLane;
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficUnderSpeedEventInfo) == 1096);
void Fields(Io& io, TrafficUnderSpeedEventInfo& r);

// TrafficPedestrain, TrafficJam, TrafficRetrograde
struct TrafficPedestrainEventInfo : NumberedEvent
{
    int32_t nLane;
    uint8_t byReserved[1020];
};
static_assert(sizeof(TrafficPedestrainEventInfo) == 1080);
void Fields(Io& io, TrafficPedestrainEventInfo& r);

struct TrafficParkingEventInfo : NumberedEvent, RealTime
{
    int32_t nLane;
    uint8_t byReserved[2044];
};
static_assert(sizeof(TrafficParkingEventInfo) == 2144);
void Fields(Io& io, TrafficParkingEventInfo& r);

struct RetrogradeDetectionEventInfo : NumberedEvent, RealTime
{
    int32_t nCount;
    uint8_t byReserved[2052];
};
static_assert(sizeof(RetrogradeDetectionEventInfo) == 2152);
void Fields(Io& io, RetrogradeDetectionEventInfo& r);

struct TailDetectionEventInfo : NumberedEvent
{
    char szSourceID[32];
    uint8_t byReserved[992];
};
static_assert(sizeof(TailDetectionEventInfo) == 1080);
void Fields(Io& io, TailDetectionEventInfo& r);

struct RadarHighSpeedEventInfo : RealTime
{
    QX_DateTimeEx stuDataUTC;
    float flSpeed;
    char szPlate[16];
    uint8_t byReserved[960];
};
static_assert(sizeof(RadarHighSpeedEventInfo) == 1056);
void Fields(Io& io, RadarHighSpeedEventInfo& r);

inline constexpr const char* kStrobeStates[] = {
    "", "StrobeCloseComplete", "StrobeOpenComplete", "StrobeNotCloseComplete", "StrobeNotOpenComplete", "StrobeStop"};
using StrobeState = Named<kStrobeStates>;

struct TrafficStrobeStateEventInfo : WithIndex, WithDateTime, WithActionByte
{
    StrobeState emState;
    int32_t nStrobeActionReason;
    uint8_t byReserved[1020];
};
static_assert(sizeof(TrafficStrobeStateEventInfo) == 1060);
void Fields(Io& io, TrafficStrobeStateEventInfo& r);

// FlashLightFault, StroboscopicLightFault
struct FlashLightFaultEventInfo : ActionEvent, WithPts
{
    int32_t nDevIDNum;
    int32_t nDevID[8];
    int32_t nLane;
    uint8_t byReserved[512];
};
static_assert(sizeof(FlashLightFaultEventInfo) == 600);
void Fields(Io& io, FlashLightFaultEventInfo& r);

struct TrafficVehiclePositionEventInfo : WithAction, WithName<>
{
    uint32_t nObjectID;
    char szPlateNumber[128];
    int32_t nPosition;
    OpenStrobeState::Byte emOpenStrobeState;
    uint32_t nPlateConfidence;
    char szPlateColor[32];
    char szPlateType[32];
    uint32_t nVehicleConfidence;
    uint32_t nVehicleHeadDirection;
    VehicleDirection emVehicleDirection;
    JunctionDirection emJunctionDirection;
    uint8_t byReserved[428];
};
static_assert(sizeof(TrafficVehiclePositionEventInfo) == 784);
void Fields(Io& io, TrafficVehiclePositionEventInfo& r);

struct RadarConnectStateEventInfo
{
    ConnectState emConnectState;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RadarConnectStateEventInfo) == 1028);
void Fields(Io& io, RadarConnectStateEventInfo& r);

struct TrafficPictureAnalyseEventInfo : WithPts, WithIndex, WithTime, WithEventID, WithName<>
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    char szFilePath[260];
    smartevents::EventCommInfo stuCommInfo;
    PictureAnalysis stuAnalyseInfo;
    uint8_t byReserved[2048];
};
void Fields(Io& io, TrafficPictureAnalyseEventInfo& r);

struct TrafficFlowInfoEventInfo : WithIndex, WithActionByte
{
    EventHeaderBlock stuHeader;
    uint32_t nLane;
    uint32_t nCount;
    uint32_t nSpeed;
    uint32_t nOverPercent;
    uint32_t nMetersUints;
    uint8_t byReserved[1028];
};
static_assert(sizeof(TrafficFlowInfoEventInfo) == 1240);
void Fields(Io& io, TrafficFlowInfoEventInfo& r);

struct NorveskLightingStateEventInfo : WithNotStarted, WithIndex, WithTime
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(NorveskLightingStateEventInfo) == 1068);

struct PLMRInfoEventInfo
{
    uint32_t dwSize = sizeof(PLMRInfoEventInfo);
    uint32_t nGoodsWeight;
    uint32_t nSelfWeight;
    uint32_t nTotalWeight;
    uint32_t nStandardWeight;
    uint32_t nWeightScale;
    char szCardNO[32];
};
static_assert(sizeof(PLMRInfoEventInfo) == 56);
void Fields(Io& io, PLMRInfoEventInfo& r);

inline constexpr const char* kPLMRAlarmTypes[] = {"High", "Low", "Weight"};
using PLMRAlarmType = Named<kPLMRAlarmTypes>;

struct PLMRAlarmEventInfo : WithSize<PLMRAlarmEventInfo>, WithNotStarted
{
    PLMRAlarmType emAlarmType;
    uint32_t nGoodsWeight;
    uint32_t nSelfWeight;
    uint32_t nTotalWeight;
    uint32_t nStandardWeight;
    uint32_t nWeightScale;
    uint32_t nMaxGoodsWeight;
    uint32_t nMinGoodsWeight;
    uint32_t nAlarmWeight;
    int32_t nWeightChange;
    int32_t nCheckTime;
};
static_assert(sizeof(PLMRAlarmEventInfo) == 52);
void Fields(Io& io, PLMRAlarmEventInfo& r);

inline constexpr const char* kParkingCardTypes[] = {"", "Send", "Detect"};
using ParkingCardType = Named<kParkingCardTypes>;

struct ParkingCardEventInfo
{
    uint32_t dwSize = sizeof(ParkingCardEventInfo);
    ParkingCardType emType;
    uint32_t nCardNo;
    char szPlate[16];
};
static_assert(sizeof(ParkingCardEventInfo) == 28);
void Fields(Io& io, ParkingCardEventInfo& r);

struct TrafficSuspiciousCarEventInfo
{
    uint32_t dwSize = sizeof(TrafficSuspiciousCarEventInfo);
    int32_t nPulse;
    KT_MSG_OBJECT stuVehicle;
    records::TrafficListRecord stuCarInfo;
    smartevents::EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficSuspiciousCarEventInfo& r);

inline constexpr const char* kStatDeviceTypes[] = {"", "Radar", "Strobe", "Camera"};
using StatDeviceType = Named<kStatDeviceTypes>;

struct EntranceCarStatInfoEventInfo : WithAction, WithIndex, WithName<>
{
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nCarCount;
    StatDeviceType emStatDeviceType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(EntranceCarStatInfoEventInfo) == 1216);
void Fields(Io& io, EntranceCarStatInfoEventInfo& r);

struct ParkingOverloadEventInfo : StreamEvent, WithEventID, WithName<>
{
    int32_t nParkingCapacity;
    uint32_t nTotalParkingCount;
    ParkingSpace stuParkingInfo[64];
    uint8_t byReserved[2048];
};
static_assert(sizeof(ParkingOverloadEventInfo) == 57528);
void Fields(Io& io, ParkingOverloadEventInfo& r);

struct NotClearCarEventInfo : StreamEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(NotClearCarEventInfo) == 1068);

}  // namespace kt::events
