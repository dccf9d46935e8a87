#include "ktprotocolstack/smartevents/TurnEvents.h"

namespace kt::smartevents {

void Fields(Io& io, TrafficRestrictedPlateEventInfo& r)
{
    io("TriggerType", r.nTriggerType);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficOverStopLineEventInfo& r)
{
    io("TriggerType", r.nTriggerType);
    TrafficFields(io, r);
}

void Fields(Io& io, DriverHabitEvent& r)
{
    io("TriggerType", r.nTriggerType)("DriverID", r.szDriverID);
}

void Fields(Io& io, TrafficDriverSmokingEventInfo& r)
{
    Fields(io, static_cast<DriverHabitEvent&>(r));
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficDriverCallingEventInfo& r)
{
    Fields(io, static_cast<DriverHabitEvent&>(r));
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficPedestrainEventInfo& r)
{
    io("Lane", r.nLane)("Class", r.emClass);
    io.At("TrafficCar")("MachineName", r.szMachineName)("RoadwayNo", r.szRoadwayNo);
    io.At("Vehicle")("Category", r.szCategory);
    io.IfPresent("Vehicle", OnHeap{r.pstuVehicle});
    io.IfPresent("Object", r.stuObject).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, TrafficThrowEventInfo& r)
{
    io("Lane", r.nLane)("Class", r.emClass);
    Io trafficCar = io.At("TrafficCar");
    trafficCar("MachineName", r.szMachineName)("RoadwayNo", r.szRoadwayNo)("PlateNumber", r.szPlateNumber);
    trafficCar("Category", r.szCategory);
    io.IfPresent("Object", r.stuObject).IfPresent("CommInfo", r.stuCommInfo).At("Custom")("GPS", r.stuGPS);
}

void Fields(Io& io, TrafficIdleEventInfo& r)
{
    io("Lane", r.nLane).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, TrafficQueueJumpEventInfo& r)
{
    io("EventType", Default{r.dwEventType, 1});
    TrafficFields(io, r);
}

void Fields(Io& io, VehicleSuspiciousCarEventInfo& r)
{
    io("Object", r.stuObject)("Vehicle", r.stuVehicle)("Sequence", r.nSequence);
    io.At("Custom")("GPS", r.stuGPS);
}

void Fields(Io& io, TrafficCarDistanceShortEventInfo& r)
{
    io.IfPresent("EventType", TwoFlags{r.bEventType[0], r.bEventType[1]});
    TrafficFields(io, r, WholeNumbers);
}

void Fields(Io& io, TrafficTruckforbidEventInfo& r)
{
    TrafficFields(io, r, WholeNumbers);
}

void Fields(Io& io, PedestrianJunctionEventInfo& r)
{
    TrafficFields(io, r, WholeNumbers);
}

void Fields(Io& io, TrafficWaitingAreaEventInfo& r)
{
    TrafficFields(io, r, WholeNumbers);
}

void Fields(Io& io, TrafficBanEventInfo& r)
{
    io("TriggerType", LenientUnsigned{Range{r.nTriggerType, 0, 2, -1}})("StartParking", Utc{r.stuStartParking});
    io("AlarmInterval", r.nAlarmInterval)("ParkingAllowedTime", r.nParkingAllowedTime);
    io.At("Custom").At("GPS")("Longitude", Dms{r.dbLongitude})("Latitude", Dms{r.dbLatitude});
    io.At("Custom").At("GPS")("Altitude", r.dbAltitude)("Speed", r.dbSpeed)("Bearing", r.dbBearing);
    io("PreAlarm", LenientUnsigned{Range{r.nPreAlarm, 0, 1, -1}});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficOverGuideLineEventInfo& r)
{
    io.IfPresent("TriggerType", UnsignedPlusOne{r.nTriggerType});
    TrafficFields(io, r);
    io.Also("Mark", Unsigned{r.nMark}).Also("Source", Unsigned{r.nSource}).Also("Speed", Unsigned{r.nSpeed});
    io.Also("FrameSequence", Unsigned{r.nFrameSequence}).Also("Sequence", Unsigned{r.nSequence});
}

void Fields(Io& io, RadarSpeedLimitAlarmEventInfo& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Address", r.szAddress)("Speed", r.nSpeed);
}

void Fields(Io& io, PassChangeEventInfo& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("PresetID", r.nPresetID)("PicType", r.emPicType);
}

static void TakeGroupNumbers(const SmartItem& item, PedestrianJunctionEventInfo& r)
{
    if (!item.data["UTCMS"].isInt()) r.dwUTCMS = 0;
    r.nGroupID = int32_t(r.stuGroup.dwGroupID);
    r.nCountInGroup = r.stuGroup.byCountInGroup;
    r.nIndexInGroup = r.stuGroup.byIndexInGroup;
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficRestrictedPlateEventInfo>("TrafficRestrictedPlate"),
    EventOf<TrafficOverStopLineEventInfo>("TrafficOverStopLine"),
    EventOf<TrafficDriverSmokingEventInfo>("TrafficDriverSmoking"),
    EventOf<TrafficDriverCallingEventInfo>("TrafficDriverCalling"),
    PlainEventOf<TrafficJamForbidIntoEventInfo>("TrafficJamForbidInto"),
    EventOf<TrafficPedestrainEventInfo>("TrafficPedestrain"),
    EventOf<TrafficThrowEventInfo>("TrafficThrow"),
    EventOf<TrafficIdleEventInfo>("TrafficIdle"),
    PlainEventOf<TrafficTurnLeftAfterStraightEventInfo>("TrafficTurnLeftAfterStraight"),
    PlainEventOf<TrafficBigBendSmallTurnEventInfo>("TrafficBigBendSmallTurn"),
    EventOf<TrafficQueueJumpEventInfo>("TrafficQueueJump"),
    EventOf<VehicleSuspiciousCarEventInfo>("VehicleSuspiciousCar"),
    PlainEventOf<TrafficTurnRightAfterStraightEventInfo>("TrafficTurnRightAfterStraight"),
    PlainEventOf<TrafficTurnRightAfterPeopleEventInfo>("TrafficTurnRightAfterPeople"),
    PlainEventOf<TrafficHighBeamEventInfo>("TrafficHighBeam"),
    EventOf<TrafficTruckforbidEventInfo>("TrafficTruckforbid"),
    EventOf<PedestrianJunctionEventInfo, &TakeGroupNumbers>("PedestrianJunction"),
    EventOf<TrafficCarDistanceShortEventInfo>("TrafficCarDistanceShort"),
    EventOf<TrafficWaitingAreaEventInfo>("TrafficWaitingArea"),
    EventOf<TrafficBanEventInfo>("TrafficBan"),
    PlainEventOf<TrafficVehicleInEmergencyLaneEventInfo>("TrafficVehicleInEmergencyLane"),
    EventOf<TrafficOverGuideLineEventInfo>("TrafficOverGuideLine"),
    PlainEventOf<TrafficPlateAbnormalEventInfo>("TrafficPlateAbnormal"),
    EventOf<RadarSpeedLimitAlarmEventInfo>("RadarSpeedLimitAlarm"),
    EventOf<PassChangeEventInfo>("PassChange"),
};
const std::span<const EventRow> kTurnEvents = kRows;

}  // namespace kt::smartevents
