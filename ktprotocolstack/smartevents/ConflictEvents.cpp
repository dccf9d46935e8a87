#include "ktprotocolstack/smartevents/ConflictEvents.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RoadUserTypes.h"

namespace kt::smartevents {
void Fields(Io& io, CollisionConflictObject& r)
{
    io("ObjectID", r.dwObjectID)("ObjectType", r.emObjectType)("Speed", r.fSpeed);
    io("GPSPosition", r.dbGPSPosition).IfPresent("Plate", r.stuPlate);
    io("LaneID", r.nLaneID)("Acceleration", r.fAcceleration);
    io("Position", r.fPosition)("Size", r.fSize)("Velocity", r.fVelocity);
    io.At("Posture")("Yaw", r.fYaw)("Pitch", r.fPitch)("Roll", r.fRoll);
    io.At("Vehicle")("BrandYearText", r.szBrandYearText);
    io.IfPresent("Vehicle", r.stuVehicle).IfPresent("NonMotor", r.stuNonMotor);
}

void Fields(Io& io, NET_DEV_EVENT_COLLISION_CONFLICT_INFO& r)
{
    io("Position", r.fPosition)("GPSPosition", r.dbGPSPosition);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("LeftTime", r.dwLeftTime)("Type", r.dwType);
    io("ConflictLevel", r.fConflictLevel)("Confidence", r.fConfidence);
}

void Fields(Io& io, FlowDetail& r)
{
    io("Vehicles", r.nVehicles)("AverageSpeed", r.fAverageSpeed)("AverageLength", r.fAverageLength);
    io("TimeOccupyRatio", r.fTimeOccupyRatio)("SpaceOccupyRatio", r.fSpaceOccupyRatio);
    io("SpaceHeadway", r.fSpaceHeadway)("TimeHeadway", r.fTimeHeadway)("Density", r.fDensity);
    io("OverSpeedVehicles", r.nOverSpeedVehicles)("UnderSpeedVehicles", r.nUnderSpeedVehicles);
    io("LargeVehicles", r.nLargeVehicles)("MediumVehicles", r.nMediumVehicles)("SmallVehicles", r.nSmallVehicles);
    io("MotoVehicles", r.nMotoVehicles)("LongVehicles", r.nLongVehicles)("Volume", r.nVolume);
    io("FlowRate", r.nFlowRate)("BackOfQueue", r.dbBackOfQueue)("TravelTime", r.nTravelTime)("Delay", r.nDelay);
    io.Also("BackOfQueue", r.nBackOfQueue);
    io("Direction", ListOf<Names>(r.byDirectionNum, r.byDirection, kTurns, 0, unsigned(NoCase)));
    io("LeftVehicles", r.nLeftVehicles)("RightVehicles", r.nRightVehicles)("StraightVehicles", r.nStraightVehicles);
    io("UTurnVehicles", r.nUTurnVehicles)("QueueVehicleNum", r.nQueueVehicleNum);
    io("VehicleTypeFlow", static_cast<VehicleTypeFlow&>(r));
}

void Fields(Io& io, FlowTotals& r)
{
    io("Rank", r.emRank)("State", r.nState)("Occupyheadcoil", Lenient{Flag{r.bOccupyheadcoil}});
    io("OccupyTailcoil", Lenient{Flag{r.bOccupyTailcoil}})("Statistics", Lenient{Flag{r.bStatistics}});
    io("QueueEnd", Leading{r.stuQueueEnd});
    io("TotalStopNum", r.dwTotalStopNum)("TotalDelayTime", r.dwTotalDelayTime)("TotalNum", r.dwTotalNum);
    io("AverageStopNum", r.fAverageStopNum)("AverageDelayTime", r.fAverageDelayTime);
    io("FlowSaturationRatio", r.fFlowSaturationRatio)("MaxQueueLen", r.fMaxQueueLen);
    io("QueueStartingPoint", r.fQueueStartingPoint)("QueueFinishingPoint", r.fQueueFinishingPoint);
    io("SpaceOccupyNum", r.szSpaceOccupyNum);
}

void Fields(Io& io, TrafficFlowLaneState& r)
{
    io("Lane", r.nLane)("State", r.nState)("Flow", r.nFlow)("Period", r.nPeriod);
    io("JamState", r.emJamState)("PeriodByMili", r.nPeriodByMili);
    io("CustomFlowAttribute", Range{r.nCustomFlowAttribute, 0, 2, 0})("RoadFreeLength", r.nRoadFreeLength);
    io.IfPresent("OverflowState", PlusOne{r.nOverflowState});
    io("DetailInfo", r.stuDetailInfo);
    const Value& direction = io.In()["DrivingDirection"];
    Io driving = io.At("DrivingDirection"), first = driving.Element(0), from = driving.Element(1),
       to = driving.Element(2);
    Convert(first, r.emDrivingDirection);
    if (!direction.isNull() && direction[0].isNull()) return;
    ConvertText(from, r.szDrivingDirection[0], 16);
    if (!direction.isNull() && direction[1].isNull()) return;
    ConvertText(to, r.szDrivingDirection[1], 16);
    if (direction.isNull() || !direction[2].isNull()) io("DetailInfo", r.stuTotals);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_FLOW_STAT_INFO& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.nSequence)("FlowStates", List{r.nFlowStatesNum, r.stuFlowStates});
    io("Class", r.emClass)("StopVehiclenum", r.nStopVehiclenum);
    io("DetectionAreaVehicleNum", r.nDetectionAreaVehicleNum);
}

static constexpr EventRow kRows[] = {
    EventOf<NET_DEV_EVENT_COLLISION_CONFLICT_INFO>("CollisionConflict"),
    EventOf<DEV_EVENT_TRAFFIC_FLOW_STAT_INFO>("TrafficFlowStat"),
};
const std::span<const EventRow> kConflictEvents = kRows;

}  // namespace kt::smartevents
