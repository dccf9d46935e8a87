#include "ktprotocolstack/smartevents/ManoeuvreEvents.h"

namespace kt::smartevents {
namespace {

void FieldsWithLane(Io& io, NonMotorTrafficEvent& r)
{
    PlateFields(io, r, nullptr);
    if (io.reads) TakeLaneType(io.In()["TrafficCar"], r.stuTrafficCar);
}

}  // namespace

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO& r)
{
    io("RuleID", r.dwRuleID).IfPresent("StartParking", Utc{r.stuStartParking})("TriggerType", r.nTriggerType);
    io("AlarmInterval", r.nAlarmInterval)("ParkingAllowedTime", r.nParkingAllowedTime);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Class", r.emClass)("ParkingDuration", r.dwParkingDuration)("PreAlarm", r.byPreAlarm);
    FieldsWithLane(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO& r)
{
    io("TriggerType", Default{r.nTriggerType, -1})("EventType", r.dwEventType);
    FieldsWithLane(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO& r)
{
    io("EventType", r.dwEventType);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO& r)
{
    io("EventType", r.dwEventType);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO& r)
{
    io("TriggerType", Default{r.nTriggerType, -1});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO& r)
{
    io("TriggerType", r.nTriggerType).IfPresent("ViolationType", TwoFlags{r.bViolationType[0], r.bViolationType[1]});
    io("GPS", r.stuGPSInfo)("StartTime", Utc{r.stuStartTime})("StopTime", Utc{r.stuStopTime});
    io("MaximumSpeed", r.nMaximumSpeed)("AverageSpeed", r.nAverageSpeed);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO& r)
{
    io("TriggerType", r.nTriggerType);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Vehicle", r.stuVehicle)("Object", r.stuObject)("NonMotor", r.stuNonMotor);
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1})("Mark", r.nMark)("Source", r.nSource);
    io("FrameSequence", r.nFrameSequence)("Speed", r.nSpeed)("Lane", r.nLane);
    io("Sequence", Range{r.nSequence, 0, 1, -1})("TrafficCar", r.stuTrafficCar)("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO& r)
{
    io("EventType", r.dwEventType)("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO>("TrafficParkingOnRightTurnRoute"),
    EventOf<DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO>("TrafficAccelerationRapid"),
    EventOf<DEV_EVENT_TRAFFIC_TURN_SHARP_INFO>("TrafficTurnSharp"),
    EventOf<DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO>("TrafficVehicleInArea"),
    PlainEventOf<DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO>("TrafficAssistantDriverSmoking"),
    PlainEventOf<DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_CALLING_INFO>("TrafficAssistantDriverCalling"),
    PlainEventOf<DEV_EVENT_TRAFFIC_NOT_AFTER_HORIZONTAL_PEOPLE_INFO>("TrafficNotAfterHorizontalPeople"),
    EventOf<DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO>("TrafficDriverSunVisor"),
    EventOf<DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO>("TrafficGoStraight"),
    EventOf<DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO>("TrafficTurnRightNoStop"),
    EventOf<DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO>("TrafficCrossingGuardrail"),
    EventOf<DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO>("TrafficTurnRightOverLine"),
    PlainEventOf<DEV_EVENT_TRAFFIC_VEHICLE_DRIVE_ON_LINE_INFO>("TrafficVehicleDriveOnLine"),
    EventOf<DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO>("TrafficChangeLaneContinues"),
    EventOf<DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO>("TrafficParkingBacking"),
};
const std::span<const EventRow> kManoeuvreEvents = kRows;

}  // namespace kt::smartevents
