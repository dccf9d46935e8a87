/*
 * Ties the keys of lane, junction and radar messages to the members of fixed-layout structs. The
 * table at the end links an event name to its struct; the struct's Fields overload then walks the
 * message, opens nested objects with At and hands arrays to List together with their counts.
 * Structs built on a shared base run the base overload first and then map their own keys. The
 * functions keep no state, so results land in the struct passed in, and the order of calls matters
 * where an incomplete driving direction ends a lane early.
 */
#include "ktprotocolstack/events/TrafficFlowEvents.h"

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

// ["Approach", "East", "West"]; false: the list is incomplete, and the rest of the lane is not read.
bool Convert(Io& at, LaneDirection& direction)
{
    // An absent list counts as success and leaves direction as it was. A list that holds just
    // "Approach" sets emDirection, finds no second element and returns false with szFrom and szTo
    // untouched, so false does not mean that nothing was written.
    const auto missing = [](const Io& part) { return !part.Has(); };
    if (missing(at)) return true;
    Io way = at.Element(0), from = at.Element(1), to = at.Element(2);
    if (missing(way)) return false;
    Convert(way, direction.emDirection);
    if (missing(from)) return false;
    Convert(from, direction.szFrom);
    if (missing(to)) return false;
    Convert(to, direction.szTo);
    return true;
}

void Fields(Io& io, VehicleQueue& r)
{
    io("Lane", r.nLane)("QueueLen", r.nQueueLen)("QueueStartPos", r.nQueueStartPos);
    io("QueueVehNum", r.nQueueVehNum)("QueueVehSpeed", r.nQueueVehSpeed)("OccTime", r.nOccTime);
    io("OverflowState", r.emOverflowState);
}

void Fields(Io& io, JunctionFlowEvent& r)
{
    // AreaNo, JunNo and DirNo belong to the same base struct but are left out here: they sit
    // inside an object whose key differs by event, such as FlowQueueInfo or FlowJunction, so the
    // derived overloads map them.
    io("UTCMS", r.nUTCMS)("Sequence", r.nSequence);
}

void Fields(Io& io, TrafficFlowQueueInfoEventInfo& r)
{
    // The cast picks the base overload. Without it r would match this very function and the call
    // would recurse without end.
    Fields(io, static_cast<JunctionFlowEvent&>(r));
    Io flowQueueInfo = io.At("FlowQueueInfo");
    flowQueueInfo("DecStatus", r.nDecStatus)("AreaNo", r.nAreaNo)("JunNo", r.nJunNo)("DirNo", r.nDirNo);
    flowQueueInfo("LaneDirType", r.nLaneDirType)("QueueInfo", List{r.nQueueInfoNum, r.stuQueueInfo});
}

void Fields(Io& io, TrafficFlowJunctionEventInfo& r)
{
    Fields(io, static_cast<JunctionFlowEvent&>(r));
    Io flowJunction = io.At("FlowJunction");
    flowJunction("AreaNo", r.nAreaNo)("JunNo", r.nJunNo)("DirNo", r.nDirNo)("LaneDirType", r.nLaneDirType);
    flowJunction("SecNo", r.nSecNo)("LaneNo", r.nLaneNo)("VehType", r.nVehType)("VehSpeed", r.nVehSpeed);
    flowJunction("OccTime", r.nOccTime);
}

void Fields(Io& io, TrafficFlowVehicleStopEventInfo& r)
{
    Fields(io, static_cast<JunctionFlowEvent&>(r));
    Io flowVehicleStop = io.At("FlowVehicleStop");
    flowVehicleStop("AreaNo", r.nAreaNo)("JunNo", r.nJunNo)("DirNo", r.nDirNo)("LaneDirType", r.nLaneDirType);
    flowVehicleStop("LaneNo", r.nLaneNo)("StopPos", r.nStopPos)("StopTimes", r.nStopTimes);
    flowVehicleStop("StopOccTime", r.nStopOccTime);
}

void Fields(Io& io, LaneFlow& r)
{
    io("Flow", r.nFlow)("AveSpeed", r.nAveSpeed)("Occupancy", r.nOccupancy);
}

void Fields(Io& io, TrafficFlowStatExEventInfo& r)
{
    Fields(io, static_cast<JunctionFlowEvent&>(r));
    Io flowStatEx = io.At("FlowStatEx");
    flowStatEx("AreaNo", r.nAreaNo)("JunNo", r.nJunNo)("DirNo", r.nDirNo)("SecNo", r.nSecNo);
    flowStatEx("LaneInfo", List{r.nLaneInfoNum, r.stuLaneInfo});
}

void Fields(Io& io, SpaceOccupation& r)
{
    io("ID", r.nID)("SpaceOccupyRatio", r.flSpaceOccupyRatio);
}

void Fields(Io& io, FlowState& r)
{
    io("Lane", r.nLane)("State", r.nState)("Flow", r.nFlow)("Period", r.nPeriod)("PeriodByMili", r.nPeriodByMili);
    io("CustomFlowAttribute", Range{r.nCustomFlowAttribute, 0, 2, 0})("RoadFreeLength", r.nRoadFreeLength);
    // IfPresent covers this one key. The field is a bare int32_t and so needs the PlusOne wrapper
    // here, while VehicleQueue has the conversion in its member type.
    io.IfPresent("OverflowState", PlusOne{r.nOverflowState});
    Io detailInfo = io.At("DetailInfo");
    detailInfo("Vehicles", r.nVehicles)("AverageSpeed", r.flAverageSpeed)("AverageLength", r.flAverageLength);
    detailInfo("TimeOccupyRatio", r.flTimeOccupyRatio)("SpaceOccupyRatio", r.flSpaceOccupyRatio);
    detailInfo("SpaceHeadway", r.flSpaceHeadway)("TimeHeadway", r.flTimeHeadway)("Density", r.flDensity);
    detailInfo("OverSpeedVehicles", r.nOverSpeedVehicles)("UnderSpeedVehicles", r.nUnderSpeedVehicles);
    detailInfo("LargeVehicles", r.nLargeVehicles)("MediumVehicles", r.nMediumVehicles);
    detailInfo("SmallVehicles", r.nSmallVehicles)("MotoVehicles", r.nMotoVehicles);
    detailInfo("LongVehicles", r.nLongVehicles)("Volume", r.nVolume)("FlowRate", r.nFlowRate);
    detailInfo("BackOfQueue", r.nBackOfQueue)("TravelTime", r.nTravelTime)("Delay", r.nDelay);
    detailInfo("Direction", List{r.byDirectionNum, r.byDirection});
    detailInfo("LeftVehicles", r.nLeftVehicles)("RightVehicles", r.nRightVehicles);
    detailInfo("StraightVehicles", r.nStraightVehicles)("UTurnVehicles", r.nUTurnVehicles);
    // BackOfQueue is mapped a second time, now to the double member, after the integer one above;
    // a changed key has to change in both places.
    detailInfo("BackOfQueue", r.dbBackOfQueue)("QueueVehicleNum", r.nQueueVehicleNum);
    detailInfo("SpaceOccupyRatioMulti", List{r.nSpaceOccupyRatioMultiNum, r.stuSpaceOccupyRatioMulti});
    // The cast hands over the VehicleTypeFlow base alone. Passing r itself would select the
    // FlowState overload again and nest a lane inside the lane.
    detailInfo("VehicleTypeFlow", static_cast<VehicleTypeFlow&>(r));
    // DrivingDirection belongs to the lane's own object, not to DetailInfo. With one or two
    // entries in the list the walk stops here: Rank, State, the coil flags, QueueEnd and the
    // totals keep what they held before, while the keys mapped above stay filled. A new key that
    // must not depend on the direction belongs above this line.
    if (!io.Accepts("DrivingDirection", r.stuDrivingDirection)) return;
    detailInfo("Rank", r.emRank)("State", r.nDetailState);
    detailInfo("Occupyheadcoil", Flag{r.bOccupyheadcoil})("OccupyTailcoil", Flag{r.bOccupyTailcoil});
    detailInfo("Statistics", Flag{r.bStatistics})("QueueEnd", Leading{r.stuQueueEnd});
    detailInfo("TotalStopNum", r.nTotalStopNum)("TotalDelayTime", r.nTotalDelayTime)("TotalNum", r.nTotalNum);
}

void Fields(Io& io, TrafficFlowStatEventInfo& r)
{
    io("PTS", r.nPTS)("Sequence", r.nSequence)("FlowStates", List{r.nFlowStatesNum, r.stuFlowStates});
    io("StopVehiclenum", r.nStopVehiclenum)("DetectionAreaVehicleNum", r.nDetectionAreaVehicleNum);
}

void Fields(Io& io, CoilCar& r)
{
    io("CarId", r.nCarId)("PlateNum", r.szPlateNum)("CarType", Range{r.nCarType, 0, 35, 0});
    io.IfPresent("Direction", PlusOne{r.nDirection});
}

void Fields(Io& io, TrafficXinKongEventInfo& r)
{
    io("LaneInfo", List{r.nLaneInfoNum, r.stuLaneInfo})("VirtualCoilHeight", r.nVirtualCoilHeight);
    io("VirtualCoilNumber", r.nVirtualCoilNumber)("RangeTime", r.nRangeTime);
    io("CurrentAllVehicleNum", r.nCurrentAllVehicleNum)("PedestrationNum", r.nPedestrationNum);
    io("NonMotorNum", r.nNonMotorNum);
}

void Fields(Io& io, CoilLane& r)
{
    io("Lane", r.nLane)("LaneType", r.nLaneType)("LaneOcc", r.dbLaneOcc)("RoadwayNumber", r.nRoadwayNumber);
    io("CurrentVEhicleNum", r.nCurrentVehicleNum)("VehicleNum", r.nVehicleNum)("CarId", r.nCarId);
    io("CarEnterTime", r.dbCarEnterTime)("CarLeaveTime", r.dbCarLeaveTime)("CarDistance", r.nCarDistance);
    // Coils has two levels: nCoilsNum goes with the outer 70 rows, and the two CoilCar entries
    // within a row have no count of their own.
    io("QueueLen", r.nQueueLen)("CarSpeed", r.dbCarSpeed)("Coils", List{r.nCoilsNum, r.stuCoils});
    io("SolidLaneNum", List{r.nSolidLaneNumNum, r.nSolidLaneNum});
    io("VehicleNumByType", List{r.nVehicleNumByTypeNum, r.nVehicleNumByType})("EndLen", r.nEndLen);
}

void Fields(Io& io, RadarTarget& r)
{
    io("ObjectID", r.nObjectID)("ObjectType", r.emObjectType);
}

void Fields(Io& io, RadarCard& r)
{
    io("CardId", r.szCardId);
}

void Fields(Io& io, RadarEvent& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects})("PresetID", r.nPresetID);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("AlarmType", r.emAlarmType);
    io("Longitude", r.nLongitude)("Latitude", r.nLatitude)("AlarmLevel", r.emAlarmLevel);
    io("AlarmFlag", r.nAlarmFlag);
}

void Fields(Io& io, RadarRegionDetectionEventInfo& r)
{
    Fields(io, static_cast<RadarEvent&>(r));
    io("RuleID", r.nRuleID)("RFIDCardInfo", List{r.nRFIDCardInfoNum, r.stuRFIDCardInfo});
    io("AlarmChannel", r.nAlarmChannel)("Speed", r.nSpeed)("TrackID", r.nTrackID)("ObjectType", r.nObjectType);
    io("UpDownGoing", r.nUpDownGoing)("Distance", r.nDistance)("Angle", r.nAngle)("TargetUUID", r.szTargetUUID);
}

// RadarLineDetectionEventInfo gets a plain row because it adds just reserved bytes to RadarEvent
// and has no Fields overload of its own.
static constexpr EventRow kRows[] = {
    EventOf<TrafficFlowQueueInfoEventInfo>("TrafficFlowQueueInfo"),
    EventOf<TrafficFlowJunctionEventInfo>("TrafficFlowJunction"),
    EventOf<TrafficFlowVehicleStopEventInfo>("TrafficFlowVehicleStop"),
    EventOf<TrafficFlowStatExEventInfo>("TrafficFlowStatEx"),
    EventOf<TrafficFlowStatEventInfo>("TrafficFlowStat"),
    EventOf<TrafficXinKongEventInfo>("TrafficXinKong"),
    EventOf<RadarRegionDetectionEventInfo>("RadarRegionDetection"),
    PlainEventOf<RadarLineDetectionEventInfo>("RadarLineDetection"),
};
// The span takes its length from the array, so a new row needs no count to be changed. A const at
// namespace scope is local to its source file unless an extern declaration comes first, so other
// files depend on an included header declaring it.
const std::span<const EventRow> kTrafficFlowEvents = kRows;

}  // namespace kt::events
