// Traffic on lanes and at junctions, as cameras and radars measure it.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/TrafficFlow.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// Convert fills the members from top to bottom, so after a false result the upper ones can be new
// and the lower ones old.
struct LaneDirection
{
    Approach emDirection;
    char szFrom[16];
    char szTo[16];
};
// Unlike the Fields overloads this one returns a result, which lets the FlowState overload stop at
// an incomplete list.
bool Convert(Io& at, LaneDirection& direction);

struct CoilCar
{
    uint32_t nCarId;
    char szPlateNum[64];
    int32_t nCarType;
    int32_t nDirection;
    uint8_t byReserved[1020];
};
// The size is pinned: 4 + 64 + 4 + 4 + 1020 = 1096. A new four-byte field has to come out of
// byReserved, which would drop to 1016, or the build stops here. The structs below are guarded in
// the same way.
static_assert(sizeof(CoilCar) == 1096);
void Fields(Io& io, CoilCar& r);

struct CoilLane
{
    uint32_t nLane;
    int32_t nLaneType;
    double dbLaneOcc;
    uint32_t nRoadwayNumber;
    int32_t nCurrentVehicleNum;
    int32_t nVehicleNum;
    uint32_t nCarId;
    double dbCarEnterTime;
    double dbCarLeaveTime;
    uint32_t nCarDistance;
    int32_t nQueueLen;
    // The doubles lie on multiples of eight, this one at offset 56, because the four-byte members
    // before them come in pairs. Moving a single one would open a padding gap.
    double dbCarSpeed;
    int32_t nCoilsNum;
    // By far the largest part: 70 rows of 2 cars at 1096 bytes take 153440 of the 154824 bytes.
    // Four more bytes in CoilCar would add 560 here.
    CoilCar stuCoils[70][2];
    int32_t nSolidLaneNumNum;
    int32_t nSolidLaneNum[6];
    int32_t nVehicleNumByTypeNum;
    uint32_t nVehicleNumByType[64];
    int32_t nEndLen;
    uint8_t byReserved[1024];
};
static_assert(sizeof(CoilLane) == 154824);
void Fields(Io& io, CoilLane& r);

struct RadarTarget
{
    uint32_t nObjectID;
    RadarObjectType emObjectType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RadarTarget) == 1032);
void Fields(Io& io, RadarTarget& r);

struct VehicleQueue
{
    uint32_t nLane;
    uint32_t nQueueLen;
    uint32_t nQueueStartPos;
    uint32_t nQueueVehNum;
    uint32_t nQueueVehSpeed;
    uint32_t nOccTime;
    // The conversion is part of the type, so the Fields overload passes this member without a
    // wrapper; FlowState holds a plain int32_t for the same key and wraps it at the call.
    PlusOneUpTo<1> emOverflowState;
    uint8_t byReserved[252];
};
static_assert(sizeof(VehicleQueue) == 280);
void Fields(Io& io, VehicleQueue& r);

// The checks on the derived structs cover this one too: TrafficFlowJunctionEventInfo has 1492
// bytes, less 24 for its six fields and 1276 reserved, which leaves 192 for this base. Growing it
// shifts the fields of the four structs derived from it.
struct JunctionFlowEvent : StreamEvent, WithName<>  // of one way into a junction
{
    uint32_t nUTCMS;
    int32_t nSequence;
    uint32_t nAreaNo;
    uint32_t nJunNo;
    uint32_t nDirNo;
};
void Fields(Io& io, JunctionFlowEvent& r);

struct TrafficFlowQueueInfoEventInfo : JunctionFlowEvent
{
    uint32_t nDecStatus;
    uint32_t nLaneDirType;
    int32_t nQueueInfoNum;
    VehicleQueue stuQueueInfo[32];
    uint8_t byReserved[1280];
};
static_assert(sizeof(TrafficFlowQueueInfoEventInfo) == 10444);
void Fields(Io& io, TrafficFlowQueueInfoEventInfo& r);

struct TrafficFlowJunctionEventInfo : JunctionFlowEvent
{
    uint32_t nLaneDirType;
    uint32_t nSecNo;
    uint32_t nLaneNo;
    uint32_t nVehType;
    uint32_t nVehSpeed;
    uint32_t nOccTime;
    uint8_t byReserved[1276];
};
static_assert(sizeof(TrafficFlowJunctionEventInfo) == 1492);
void Fields(Io& io, TrafficFlowJunctionEventInfo& r);

struct TrafficFlowVehicleStopEventInfo : JunctionFlowEvent
{
    uint32_t nLaneDirType;
    uint32_t nLaneNo;
    uint32_t nStopPos;
    uint32_t nStopTimes;
    uint32_t nStopOccTime;
    uint8_t byReserved[1280];
};
static_assert(sizeof(TrafficFlowVehicleStopEventInfo) == 1492);
void Fields(Io& io, TrafficFlowVehicleStopEventInfo& r);

struct LaneFlow
{
    uint32_t nFlow;
    uint32_t nAveSpeed;
    uint32_t nOccupancy;
    uint8_t byReserved[252];
};
static_assert(sizeof(LaneFlow) == 264);
void Fields(Io& io, LaneFlow& r);

struct TrafficFlowStatExEventInfo : JunctionFlowEvent
{
    uint32_t nSecNo;
    LaneFlow stuLaneInfo[32];
    // The count follows its array here, whereas TrafficFlowQueueInfoEventInfo puts it in front, so
    // the two layouts cannot be handled alike by offset.
    int32_t nLaneInfoNum;
    uint8_t byReserved[1276];
};
static_assert(sizeof(TrafficFlowStatExEventInfo) == 9924);
void Fields(Io& io, TrafficFlowStatExEventInfo& r);

struct SpaceOccupation
{
    uint32_t nID;
    float flSpaceOccupyRatio;
    uint8_t byReserved[8];
};
static_assert(sizeof(SpaceOccupation) == 16);
void Fields(Io& io, SpaceOccupation& r);

struct FlowState : VehicleTypeFlow
{
    int32_t nLane;
    int32_t nState;
    int32_t nFlow;
    int32_t nPeriod;
    LaneDirection stuDrivingDirection;
    uint8_t byReserved[32];
    int32_t nVehicles;
    float flAverageSpeed;
    float flAverageLength;
    float flTimeOccupyRatio;
    float flSpaceOccupyRatio;
    float flSpaceHeadway;
    float flTimeHeadway;
    float flDensity;
    int32_t nOverSpeedVehicles;
    int32_t nUnderSpeedVehicles;
    int32_t nLargeVehicles;
    int32_t nMediumVehicles;
    int32_t nSmallVehicles;
    int32_t nMotoVehicles;
    int32_t nLongVehicles;
    int32_t nVolume;
    int32_t nFlowRate;
    int32_t nBackOfQueue;
    int32_t nTravelTime;
    int32_t nDelay;
    LaneTurn::Byte byDirection[16];
    // A one-byte count plus seven reserved bytes make eight, which keeps emRank on a four-byte
    // boundary without hidden padding.
    uint8_t byDirectionNum;
    uint8_t byReserved2[7];
    RoadRank emRank;
    // Holds State from DetailInfo; the State of the lane object itself goes to nState.
    int32_t nDetailState;
    int32_t bOccupyheadcoil;
    int32_t bOccupyTailcoil;
    int32_t bStatistics;
    int32_t nLeftVehicles;
    int32_t nRightVehicles;
    int32_t nStraightVehicles;
    int32_t nUTurnVehicles;
    ShortPoint stuQueueEnd;
    // Shares the BackOfQueue key with nBackOfQueue, which holds it as an integer.
    double dbBackOfQueue;
    int32_t nPeriodByMili;
    int32_t nCustomFlowAttribute;
    int32_t nRoadFreeLength;
    int32_t nOverflowState;
    int32_t nQueueVehicleNum;
    int32_t nSpaceOccupyRatioMultiNum;
    SpaceOccupation stuSpaceOccupyRatioMulti[32];
    uint32_t nTotalStopNum;
    uint32_t nTotalDelayTime;
    uint32_t nTotalNum;
    uint8_t byReserved3[180];
};
static_assert(sizeof(FlowState) == 1040);
void Fields(Io& io, FlowState& r);

struct TrafficFlowStatEventInfo : StreamEvent, WithEventID, WithName<>
{
    int32_t nPTS;
    int32_t nSequence;
    int32_t nFlowStatesNum;
    FlowState stuFlowStates[8];
    int32_t nStopVehiclenum;
    int32_t nDetectionAreaVehicleNum;
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficFlowStatEventInfo) == 9544);
void Fields(Io& io, TrafficFlowStatEventInfo& r);

struct TrafficXinKongEventInfo : NamedEvent
{
    int32_t nLaneInfoNum;
    // CoilLane contains doubles, so the array starts on a multiple of eight: NamedEvent takes 184
    // bytes, the count ends at 188, and 4 bytes of padding follow. Then 192 + 928944 + 24 + 1000 =
    // 930160. At nearly a megabyte, a local variable of this type can exhaust a small thread
    // stack.
    CoilLane stuLaneInfo[6];
    uint32_t nVirtualCoilHeight;
    uint32_t nVirtualCoilNumber;
    int32_t nRangeTime;
    int32_t nCurrentAllVehicleNum;
    int32_t nPedestrationNum;
    int32_t nNonMotorNum;
    uint8_t byReserved[1000];
};
static_assert(sizeof(TrafficXinKongEventInfo) == 930160);
void Fields(Io& io, TrafficXinKongEventInfo& r);

struct RadarCard
{
    char szCardId[24];
    uint8_t byReserved[256];
};
static_assert(sizeof(RadarCard) == 280);
void Fields(Io& io, RadarCard& r);

// Order matters: Warning has index 1 and Alarm index 2, and a name inserted before them would
// shift both. Without inline, source files would each get their own table, and with it their own
// distinct AlarmLevel type.
inline constexpr const char* kAlarmLevels[] = {"", "Warning", "Alarm"};
using AlarmLevel = Named<kAlarmLevels>;

struct RadarEvent : StreamEvent, WithName<>, RealTime
{
    int32_t nObjectsNum;
    RadarTarget stuObjects[100];
    int32_t nPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    RadarAlarmType emAlarmType;
    int32_t nLongitude;
    int32_t nLatitude;
    AlarmLevel emAlarmLevel;
    int32_t nAlarmFlag;
};
void Fields(Io& io, RadarEvent& r);

struct RadarRegionDetectionEventInfo : RadarEvent, WithEventID
{
    uint32_t nRuleID;
    int32_t nRFIDCardInfoNum;
    RadarCard stuRFIDCardInfo[256];
    int32_t nAlarmChannel;
    int32_t nSpeed;
    int32_t nTrackID;
    int32_t nObjectType;
    int32_t nUpDownGoing;
    int32_t nDistance;
    int32_t nAngle;
    char szTargetUUID[32];
    uint8_t byReserved[1984];
};
static_assert(sizeof(RadarRegionDetectionEventInfo) == 177260);
void Fields(Io& io, RadarRegionDetectionEventInfo& r);

struct RadarLineDetectionEventInfo : RadarEvent
{
    uint8_t byReserved[2036];
};
static_assert(sizeof(RadarLineDetectionEventInfo) == 105560);

}  // namespace kt::events
