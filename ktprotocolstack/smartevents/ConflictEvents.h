// Vehicles that may collide, and how traffic flows.
#pragma once

#include "ktprotocolstack/base/NonMotor.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/TrafficFlow.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct CollisionConflictObject
{
    uint32_t dwObjectID;
    DetectedObject emObjectType;
    float fSpeed;
    double dbGPSPosition[3];
    KT_MSG_OBJECT stuPlate;
    KT_MSG_OBJECT stuVehicle;
    NonMotorObject stuNonMotor;
    int32_t nLaneID;
    float fAcceleration;
    float fPosition[3];
    float fSize[3];
    float fYaw;
    float fPitch;
    float fRoll;
    float fVelocity[3];
    char szBrandYearText[64];
};
void Fields(Io& io, CollisionConflictObject& r);

struct NET_DEV_EVENT_COLLISION_CONFLICT_INFO : SmartEvent
{
    float fPosition[3];
    double dbGPSPosition[3];
    CollisionConflictObject stuObjects[4];
    int32_t nObjectsNum;
    uint32_t dwLeftTime;
    uint32_t dwType;
    float fConflictLevel;
    float fConfidence;
};
void Fields(Io& io, NET_DEV_EVENT_COLLISION_CONFLICT_INFO& r);

struct FlowDetail : VehicleTypeFlow
{
    int32_t nVehicles;
    float fAverageSpeed;
    float fAverageLength;
    float fTimeOccupyRatio;
    float fSpaceOccupyRatio;
    float fSpaceHeadway;
    float fTimeHeadway;
    float fDensity;
    int32_t nOverSpeedVehicles;
    int32_t nUnderSpeedVehicles;
    int32_t nLargeVehicles;
    int32_t nMediumVehicles;
    int32_t nSmallVehicles;
    int32_t nMotoVehicles;
    int32_t nLongVehicles;
    int32_t nVolume;
    int32_t nFlowRate;
    double dbBackOfQueue;
    int32_t nBackOfQueue;  // its whole part
    int32_t nTravelTime;
    int32_t nDelay;
    uint8_t byDirectionNum;
    uint8_t byDirection[16];
    int32_t nLeftVehicles;
    int32_t nRightVehicles;
    int32_t nStraightVehicles;
    int32_t nUTurnVehicles;
    int32_t nQueueVehicleNum;
};
void Fields(Io& io, FlowDetail& r);

struct FlowTotals
{
    RoadRank emRank;
    int32_t nState;
    BOOL bOccupyheadcoil;
    BOOL bOccupyTailcoil;
    BOOL bStatistics;
    ShortPoint stuQueueEnd;
    uint32_t dwTotalStopNum;
    uint32_t dwTotalDelayTime;
    uint32_t dwTotalNum;
    float fAverageStopNum;
    float fAverageDelayTime;
    float fFlowSaturationRatio;
    float fMaxQueueLen;
    float fQueueStartingPoint;
    float fQueueFinishingPoint;
    char szSpaceOccupyNum[64];
};
void Fields(Io& io, FlowTotals& r);

struct TrafficFlowLaneState
{
    int32_t nLane;
    int32_t nState;
    int32_t nFlow;
    int32_t nPeriod;
    Jam emJamState;
    int32_t nPeriodByMili;
    int32_t nCustomFlowAttribute;
    int32_t nRoadFreeLength;
    int32_t nOverflowState;
    Approach emDrivingDirection;
    char szDrivingDirection[2][16];
    FlowDetail stuDetailInfo;
    FlowTotals stuTotals;  // not read when the lane's direction is incomplete
};
void Fields(Io& io, TrafficFlowLaneState& r);

struct DEV_EVENT_TRAFFIC_FLOW_STAT_INFO : SmartEvent
{
    uint32_t dwRuleID;
    int32_t nSequence;
    int32_t nFlowStatesNum;
    TrafficFlowLaneState stuFlowStates[8];
    SceneClass emClass;
    int32_t nStopVehiclenum;
    int32_t nDetectionAreaVehicleNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_FLOW_STAT_INFO& r);

}  // namespace kt::smartevents
