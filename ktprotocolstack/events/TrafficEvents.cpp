#include "ktprotocolstack/events/TrafficEvents.h"

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, TrafficLaneEventInfo& r)
{
    io("Lane", r.nLane);
}

void Fields(Io& io, TrafficBlockedLaneEventInfo& r)
{
    io("Lane", r.nLane);
}

void Fields(Io& io, HighSpeedEventInfo& r)
{
    io("StartTime", TimeText{r.stuStartTime, Milliseconds});
    io.IfPresent("GPS", r.stuGPS).IfInt("SpeedLimit", r.nSpeedLimit).IfInt("CurSpeed", r.nCurSpeed);
    io("MaxSpeed", r.nMaxSpeed)("DriverID", Buffer{r.szDriverID, 31})("OverSpeedMileage", r.flOverSpeedMileage);
}

void Fields(Io& io, FireLaneDetectionEventInfo& r)
{
    io.IfString("Class", r.emClass)("RuleID", r.nRuleID);
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, BlindSpotObject& r)
{
    io("LateralDistance", r.flLateralDistance)("Object", r.stuObject);
}

void Fields(Io& io, BlindSpotDetectionEventInfo& r)
{
    io("AlarmLevel", r.nAlarmLevel)("ObjectInfo", List{r.nObjectInfoNum, r.stuObjectInfo});
}

void Fields(Io& io, PassingCar& r)
{
    io("CarId", r.nCarId)("Lane", r.nLane)("PlateNumber", r.szPlateNumber)("PlateColor", r.szPlateColor);
    io("Speed", r.nSpeed)("CarSize", r.nCarSize)("strMoveState", r.emMoveState);
    io("Time", TimeText{r.stuTime, Milliseconds})("RoadwayNumber", r.nRoadwayNumber)("CoilID", r.nCoilID);
    io("CarX", r.dbCarX)("CarY", r.dbCarY)("CarAngle", r.dbCarAngle);
}

void Fields(Io& io, TrafficCarPassingEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("TimeZone", r.nTimeZone)("FrameSequence", r.nFrameSequence);
    io("CarPassing", List{r.nCarPassingNum, r.stuCarPassing});
}

void Fields(Io& io, ParkingSpaceDetectorStateEventInfo& r)
{
    io("Lane", r.nLane)("DetectionEquipmentID", r.szDetectionEquipmentID)("CustomParkNo", r.szCustomParkNo);
    io("ParkingState", r.nParkingState).IfPresent("TriggerSource", PlusOne{r.nTriggerSource});
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficLaneEventInfo>("TrafficRoadAlert"),
    EventOf<TrafficLaneEventInfo>("TrafficCrossLane"),
    EventOf<TrafficLaneEventInfo>("TrafficOverYellowLine"),
    EventOf<TrafficLaneEventInfo>("TrafficCarDistanceShort"),
    EventOf<TrafficLaneEventInfo>("TrafficVehicleRacing"),
    EventOf<TrafficBlockedLaneEventInfo>("TrafficAccident"),
    EventOf<TrafficBlockedLaneEventInfo>("TrafficRoadBlock"),
    EventOf<TrafficBlockedLaneEventInfo>("TrafficRoadConstruction"),
    EventOf<HighSpeedEventInfo>("HighSpeed"),
    EventOf<FireLaneDetectionEventInfo>("FireLaneDetection"),
    EventOf<BlindSpotDetectionEventInfo>("BlindSpotDetection"),
    EventOf<TrafficCarPassingEventInfo>("TrafficCarPassing"),
    EventOf<ParkingSpaceDetectorStateEventInfo>("ParkingSpaceDetectorState"),
    PlainEventOf<NoPassageEventInfo>("NoPassage"),
    PlainEventOf<PersonPeccancyEventInfo>("PersonPeccancy"),
};
const std::span<const EventRow> kTrafficEvents = kRows;

}  // namespace kt::events
