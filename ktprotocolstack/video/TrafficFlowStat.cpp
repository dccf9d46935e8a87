#include "ktprotocolstack/video/TrafficFlowStat.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::video {

constexpr const char* kCarTypes[] = {"", "car", "van", "truck", "bus", "lorry", "cart", "nonMotor", "human", "-1"};
constexpr const char* kApproaches[] = {"", "Approach", "Leave"};
constexpr const char* kTurns[] = {"", "Straight", "TurnLeft", "TurnRight", "U-Turn"};

void Fields(Io& io, VehicleInOutObjectInfo& r)
{
    io("ObjectID", r.dwObjectID)("Speed", r.dwSpeed)("ObjectType", r.szObjectType);
    io("Category", Names{r.emCategory, kRoadUserTypes})("Lane", r.dwLane)("RoadwayNumber", r.dwRoadwayNumber);
    io("SensorType", Range{r.nSensorType, 1, 5, 0})("ObjectRVID", r.dwObjectRVID)("ObjectRID", r.dwObjectRID);
    io("DrivingDirection", r.szDrivingDirection)("PlateNumber", r.szPlateNumber)("PlateColor", r.szPlateColor);
    io("Longitude", r.dbLongitude)("Latitude", r.dbLatitude)("CarColor", r.szCarColor);
    io("CarType", Names{r.emCarType, kCarTypes})("DistanceToStop", r.dbDistanceToStop)("CarX", r.dbCarX);
    io("CarY", r.dbCarY)("CarAngle", r.dbCarAngle).IfPresent("ObjectInVideoLane", PlusOne{r.nObjectInVideoLane});
    io("SpeedX", r.fSpeedX)("SpeedY", r.fSpeedY)("HeadingAngle", r.dbHeadingAngle);
    io.At("Extra")("DrivingDirection", Names{r.emApproach, kApproaches})("Direction", Names{r.emTurn, kTurns});
}

void Fields(Io& io, LaneFlowInfo& r)
{
    io("Lane", r.dwLane)("RoadwayNumber", r.dwRoadwayNumber)("State", Range{r.nState, 1, 2, 0});
    io("OccupyHeadCoil", Range{r.nOccupyHeadCoil, 0, 1, -1})("OccupyTailCoil", Range{r.nOccupyTailCoil, 0, 1, -1});
    io("Speed", r.dwSpeed)("QueueLen", r.dwQueueLen)("CarsInQueue", r.dwCarsInQueue);
    io("SensorType", Range{r.nSensorType, 1, 5, 0})("SpaceHeadway", r.dbSpaceHeadway);
    io("TimeHeadWay", r.dbTimeHeadway)("SpaceOccRatio", r.dbSpaceOccRatio)("CarVehicles", r.dwCarVehicles);
}

void Fields(Io& io, VehicleInOutInfo& r)
{
    io("Name", r.szName)("PTS", r.dbPTS)("UTC", Utc{r.stuUTC})("UTCMS", r.stuUTC.nMillisecond);
    io("Sequence", r.dwSequence)("FrameSequence", r.nFrameSequence)("RadarInstallAngle", r.dbRadarInstallAngle);
    const auto sent = [&](const char* key) { return !io.reads || io.Probing() || io.In()[key].size() > 0; };
    if (sent("ObjectList"))
        io.IfArray("ObjectList", OwnedList<VehicleInOutObjectInfo>{r.nObjectNum, r.pstuObjects, 1024});
    if (sent("FlowPackets")) io.IfArray("FlowPackets", List{r.nLaneFlowNum, r.stuLaneFlows});
}

void Fields(Io& io, TrafficFlowPeriodStat& stat)
{
    if (!io.reads) return;
    stat.record = smartevents::DecodeEventData(GetRuleTypeByName("TrafficFlowStat"), io.In()["TrafficFlowStatData"]);
}

bool CAttachVehicleInOutAnalyseProc::ParseResult(const Value& packet)
{
    if (packet["result"].isNull() && !packet["method"].isNull()) {
        Value notice;
        notice["params"] = packet;  // where the base looks for the members
        notice["params"]["SID"] = packet["params"]["SID"];
        return Attach::ParseResult(notice);
    }
    return Attach::ParseResult(packet);
}

}  // namespace kt::video
