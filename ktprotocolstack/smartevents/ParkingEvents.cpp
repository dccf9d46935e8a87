/*
 * Ties the keys of events about parked, waiting and wrongly driven vehicles to their records, and
 * lists the records by event name in kRows. An event's Fields function handles its own keys and
 * then passes the record to PlateFields or TrafficFields for the part that traffic events share.
 * Events without keys of their own go through PlainEventOf and have no Fields function here.
 */
#include "ktprotocolstack/smartevents/ParkingEvents.h"

namespace kt::smartevents {

void Fields(Io& io, TrafficParkingEventInfo& r)
{
    io("RuleID", r.nRuleID).IfPresent("StartParking", Utc{r.stuStartParking})("AlarmInterval", r.nAlarmInterval);
    io("ParkingAllowedTime", r.nParkingAllowedTime)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass)("PreAlarm", Signed{r.byPreAlarm})("SN", r.szSN);
    io("ParkingDuration", r.dwParkingDuration).IfPresent("PresetID", Signed{r.dwPtzPresetId});
    // Here the group is passed explicitly and with SignedGroupID, whereas the other Fields
    // functions for events below end in TrafficFields, which takes just the record.
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, ParkingInfo& r)
{
    // dwChannel is unsigned, so the -1 becomes 0xFFFFFFFF. That keeps channel 0 apart from a
    // channel that the device did not give.
    io("Channel", Default{r.dwChannel, -1});
    io("Status", r.dwStatus)("PlateNumber", r.szPlateNumber)("ParkingNo", r.szParkingNo);
}

void Fields(Io& io, TrafficManualSnapEventInfo& r)
{
    io("SerialNo", r.szSerialNo)("OpenStrobeState", r.emOpenStrobeState);
    io.At("Custom").At("WeighInfo")("Rough", r.dwRough)("Tare", r.dwTare)("Net", r.dwNet);
    io("ParkingInfo", List{r.nParkingInfoNum, r.stuParkingInfo});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficNoPassingEventInfo& r)
{
    io("TriggerType", r.nTriggerType);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficVehicleInRouteEventInfo& r)
{
    io("Class", r.emClass);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficBackingEventInfo& r)
{
    io("Class", r.emClass);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficParkingOnYellowBoxEventInfo& r)
{
    io("Interval1", r.nInterval1)("Interval2", r.nInterval2)("FollowTime", r.nFollowTime);
    TrafficFields(io, r);
}

static void TakeLane(const SmartItem& item, TrafficParkingEventInfo& r)
{
    // The lane type is nested under TrafficCar, so the hook hands over that node together with the
    // car part of the record.
    TakeLaneType(item.data["TrafficCar"], r.stuTrafficCar);
}

// The record type does not reveal which of the five parking names arrived; code that cares has to
// look at the event's name or number.
static constexpr EventRow kRows[] = {
    EventOf<TrafficParkingEventInfo, &TakeLane>("TrafficParking"),
    EventOf<TrafficParkingEventInfo, &TakeLane>("TrafficParkingB"),
    EventOf<TrafficParkingEventInfo, &TakeLane>("TrafficParkingC"),
    EventOf<TrafficParkingEventInfo, &TakeLane>("TrafficParkingD"),
    EventOf<TrafficParkingEventInfo, &TakeLane>("TrafficParkingManual"),
    EventOf<TrafficManualSnapEventInfo>("TrafficManualSnap"),
    EventOf<TrafficNoPassingEventInfo>("TrafficNoPassing"),
    PlainEventOf<TrafficStayEventInfo>("TrafficStay"),
    EventOf<TrafficVehicleInRouteEventInfo>("TrafficVehicleInRoute"),
    PlainEventOf<TrafficPedestrainPriorityEventInfo>("TrafficPedestrainPriority"),
    PlainEventOf<TrafficVehicleInBusRouteEventInfo>("TrafficVehicleInBusRoute"),
    EventOf<TrafficBackingEventInfo>("TrafficBacking"),
    EventOf<TrafficParkingOnYellowBoxEventInfo>("TrafficParkingOnYellowBox"),
};
const std::span<const EventRow> kParkingEvents = kRows;

}  // namespace kt::smartevents
