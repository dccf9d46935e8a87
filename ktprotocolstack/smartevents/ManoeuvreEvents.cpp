#include "ktprotocolstack/smartevents/ManoeuvreEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kLaneTypes[] = {"Unknown", "Normal",    "NonMotor",  "Light-duty",
                                      "Bus",     "Emergency", "Dangerous", "TidalLane"};

// The car tells of its plate, but not of the group; its own list knows fewer lanes.
template <class Record>
void CarOnLane(Io& io, Record& r)
{
    CarWithPlate car{r};
    car.group = nullptr;
    io.IfPresent("TrafficCar", car);
    if (io.reads && !io.Probing() && !io.In()["TrafficCar"].isNull())
        io.At("TrafficCar")("LaneType", Names{r.stuTrafficCar.emLaneType, kLaneTypes});
}

}  // namespace

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO& r)
{
    io("RuleID", r.dwRuleID)("Lane", r.nLane).IfPresent("StartParking", Utc{r.stuStartParking});
    io("TriggerType", r.nTriggerType)("Mark", r.nMark)("Source", r.nSource)("FrameSequence", r.nFrameSequence);
    io("Sequence", r.nSequence)("AlarmInterval", r.nAlarmInterval)("ParkingAllowedTime", r.nParkingAllowedTime);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Class", Names{r.emClass, kSceneClasses})("ParkingDuration", r.dwParkingDuration)("PreAlarm", r.byPreAlarm);
    SceneFields(io, r);
    CarOnLane(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("Lane", r.nLane);
    io("Sequence", r.nSequence)("Speed", r.nSpeed)("TriggerType", Default{r.nTriggerType, -1})("Mark", r.nMark);
    io("Source", r.nSource)("FrameSequence", r.nFrameSequence)("EventType", r.dwEventType);
    SceneFields(io, r);
    CarOnLane(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("Lane", r.nLane);
    io("Sequence", r.nSequence)("Speed", r.nSpeed)("EventType", r.dwEventType);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO& r)
{
    io("Lane", r.nLane)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NOT_AFTER_HORIZONTAL_PEOPLE_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("Lane", r.nLane);
    io("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("Lane", r.nLane);
    io("Sequence", r.nSequence)("Speed", r.nSpeed)("EventType", r.dwEventType);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("TriggerType", Default{r.nTriggerType, -1})("Mark", r.nMark)("FrameSequence", r.nFrameSequence);
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO& r)
{
    io("TriggerType", r.nTriggerType)("Sequence", r.nSequence)("Lane", r.nLane)("Mark", r.nMark);
    io("FrameSequence", r.nFrameSequence)("Source", r.nSource)("Speed", r.nSpeed);
    io.IfPresent("ViolationType", TwoFlags{r.bViolationType[0], r.bViolationType[1]});
    io("GPS", r.stuGPS)("StartTime", Utc{r.stuStartTime})("StopTime", Utc{r.stuStopTime});
    io("MaximumSpeed", r.nMaximumSpeed)("AverageSpeed", r.nAverageSpeed);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO& r)
{
    io("TriggerType", r.nTriggerType)("Sequence", r.nSequence)("Lane", r.nLane)("Mark", r.nMark);
    io("FrameSequence", r.nFrameSequence)("Source", r.nSource)("Speed", r.nSpeed);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("Vehicle", r.stuVehicle)("Object", r.stuObject)("NonMotor", r.stuNonMotor);
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1})("Mark", r.nMark)("Source", r.nSource);
    io("FrameSequence", r.nFrameSequence)("Speed", r.nSpeed)("Lane", r.nLane);
    io("Sequence", Range{r.nSequence, 0, 1, -1})("TrafficCar", r.stuTrafficCar)("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_DRIVE_ON_LINE_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("Lane", r.nLane);
    io("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("EventType", r.dwEventType)("TriggerType", Range{r.nTriggerType, 0, 2, -1})("Mark", r.nMark);
    io("Source", r.nSource)("FrameSequence", r.nFrameSequence)("Lane", r.nLane)("Sequence", r.nSequence);
    io("Speed", r.nSpeed);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1})("Mark", r.nMark)("FrameSequence", r.nFrameSequence);
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed);
    TrafficFields(io, r);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO>("TrafficParkingOnRightTurnRoute"),
    EventOf<DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO>("TrafficAccelerationRapid"),
    EventOf<DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO>("TrafficTurnSharp"),
    EventOf<DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO>("TrafficVehicleInArea"),
    EventOf<DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO>("TrafficAssistantDriverSmoking"),
    EventOf<DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO>("TrafficAssistantDriverCalling"),
    EventOf<DEV_EVENT_TRAFFIC_NOT_AFTER_HORIZONTAL_PEOPLE_INFO>("TrafficNotAfterHorizontalPeople"),
    EventOf<DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO>("TrafficDriverSunVisor"),
    EventOf<DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO>("TrafficGoStraight"),
    EventOf<DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO>("TrafficTurnRightNoStop"),
    EventOf<DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO>("TrafficCrossingGuardrail"),
    EventOf<DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO>("TrafficTurnRightOverLine"),
    EventOf<DEV_EVENT_TRAFFIC_VEHICLE_DRIVE_ON_LINE_INFO>("TrafficVehicleDriveOnLine"),
    EventOf<DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO>("TrafficChangeLaneContinues"),
    EventOf<DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO>("TrafficParkingBacking"),
};
const std::span<const EventRow> kManoeuvreEvents = kRows;

}  // namespace kt::smartevents
