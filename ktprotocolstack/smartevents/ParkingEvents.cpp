#include "ktprotocolstack/smartevents/ParkingEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kLaneTypes[] = {"Unknown", "Normal",    "NonMotor",  "Light-duty",
                                      "Bus",     "Emergency", "Dangerous", "TidalLane"};

}  // namespace

void Fields(Io& io, TrafficParkingEventInfo& r)
{
    io("RuleID", r.nSlot)("Lane", r.nLane).IfPresent("StartParking", Utc{r.stuStartParking});
    io("Sequence", r.nSequence)("AlarmInterval", r.nAlarmInterval)("ParkingAllowedTime", r.nParkingAllowedTime);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("Class", Names{r.emClass, kSceneClasses});
    io("PreAlarm", Signed{r.byPreAlarm})("SN", r.szSN)("ParkingDuration", r.dwParkingDuration);
    io.IfPresent("PresetID", Signed{r.dwPtzPresetId});
    PlateFields(io, r);
}

void Fields(Io& io, ParkingInfo& r)
{
    io("Channel", Default{r.dwChannel, -1});
    io("Status", r.dwStatus)("PlateNumber", r.szPlateNumber)("ParkingNo", r.szParkingNo);
}

void Fields(Io& io, TrafficManualSnapEventInfo& r)
{
    io("Lane", r.nLane)("SerialNo", r.szSerialNo);
    io("OpenStrobeState", Names{r.emOpenStrobeState, kOpenStrobeStates, 0, NoCase});
    io.At("Custom").At("WeighInfo")("Rough", r.dwRough)("Tare", r.dwTare)("Net", r.dwNet);
    io("ParkingInfo", List{r.nParkingInfoNum, r.stuParkingInfo});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficNoPassingEventInfo& r)
{
    io("TriggerType", r.nTriggerType)("UTCMS", r.nUTCMS)("Mark", r.nMark)("Sequence", r.nSequence)("Lane", r.nLane);
    io("FrameSequence", r.nFrameSequence)("Source", r.nSource);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficStayEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficVehicleInRouteEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed)("Class", Names{r.emClass, kSceneClasses});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficPedestrainPriorityEventInfo& r)
{
    io("Lane", r.nLane);
    TrafficFields(io, r);
}

void Fields(Io& io, RouteEvent& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed);
}

void Fields(Io& io, TrafficVehicleInBusRouteEventInfo& r)
{
    Fields(io, static_cast<RouteEvent&>(r));
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficBackingEventInfo& r)
{
    Fields(io, static_cast<RouteEvent&>(r));
    io("Class", Names{r.emClass, kSceneClasses});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficParkingOnYellowBoxEventInfo& r)
{
    io("Lane", r.nLane)("Interval1", r.nInterval1)("Interval2", r.nInterval2)("FollowTime", r.nFollowTime);
    TrafficFields(io, r);
}

// The car's own list knows fewer lanes.
static void TakeLaneType(const SmartItem& item, TrafficParkingEventInfo& r)
{
    const Value& car = item.data["TrafficCar"];
    if (!car.isNull()) Read(car["LaneType"], Names{r.stuTrafficCar.emLaneType, kLaneTypes});
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficParkingEventInfo, &TakeLaneType>("TrafficParking"),
    EventOf<TrafficParkingEventInfo, &TakeLaneType>("TrafficParkingB"),
    EventOf<TrafficParkingEventInfo, &TakeLaneType>("TrafficParkingC"),
    EventOf<TrafficParkingEventInfo, &TakeLaneType>("TrafficParkingD"),
    EventOf<TrafficParkingEventInfo, &TakeLaneType>("TrafficParkingManual"),
    EventOf<TrafficManualSnapEventInfo>("TrafficManualSnap"),
    EventOf<TrafficNoPassingEventInfo>("TrafficNoPassing"),
    EventOf<TrafficStayEventInfo>("TrafficStay"),
    EventOf<TrafficVehicleInRouteEventInfo>("TrafficVehicleInRoute"),
    EventOf<TrafficPedestrainPriorityEventInfo>("TrafficPedestrainPriority"),
    EventOf<TrafficVehicleInBusRouteEventInfo>("TrafficVehicleInBusRoute"),
    EventOf<TrafficBackingEventInfo>("TrafficBacking"),
    EventOf<TrafficParkingOnYellowBoxEventInfo>("TrafficParkingOnYellowBox"),
};
const std::span<const EventRow> kParkingEvents = kRows;

}  // namespace kt::smartevents
