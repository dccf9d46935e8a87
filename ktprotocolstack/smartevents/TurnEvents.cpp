#include "ktprotocolstack/smartevents/TurnEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kPicTypes[] = {"", "Pass", "Real"};

}  // namespace

void Fields(Io& io, PlateEvent& r)
{
    io("TriggerType", r.nTriggerType)("Sequence", r.nSequence)("Lane", r.nLane)("Mark", r.nMark);
    io("FrameSequence", r.nFrameSequence)("Source", r.nSource);
}

void Fields(Io& io, TrafficRestrictedPlateEventInfo& r)
{
    Fields(io, static_cast<PlateEvent&>(r));
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficOverStopLineEventInfo& r)
{
    Fields(io, static_cast<PlateEvent&>(r));
    io("Speed", r.nSpeed);
    TrafficFields(io, r);
}

void Fields(Io& io, DriverHabitEvent& r)
{
    io("TriggerType", r.nTriggerType)("Sequence", r.nSequence)("Lane", r.nLane)("Mark", r.nMark);
    io("FrameSequence", r.nFrameSequence)("Source", r.nSource)("Speed", r.nSpeed)("DriverID", r.szDriverID);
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

void Fields(Io& io, TrafficJamForbidIntoEventInfo& r)
{
    io("Mark", r.nMark)("Source", r.nSource)("Sequence", r.nSequence)("FrameSequence", r.nFrameSequence);
    io("Lane", r.nLane);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficPedestrainEventInfo& r)
{
    io("Lane", r.nLane)("Class", Names{r.emClass, kSceneClasses});
    io.At("TrafficCar")("MachineName", r.szMachineName)("RoadwayNo", r.szRoadwayNo);
    io.At("Vehicle")("Category", r.szCategory);
    io.IfPresent("Vehicle", OnHeap{r.pstuVehicle});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficThrowEventInfo& r)
{
    io("Lane", r.nLane)("Class", Names{r.emClass, kSceneClasses});
    Io trafficCar = io.At("TrafficCar");
    trafficCar("MachineName", r.szMachineName)("RoadwayNo", r.szRoadwayNo)("PlateNumber", r.szPlateNumber);
    trafficCar("Category", r.szCategory);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficIdleEventInfo& r)
{
    io("Lane", r.nLane).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, TrafficTurnLeftAfterStraightEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficBigBendSmallTurnEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficQueueJumpEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("EventType", Default{r.nEventType, 1});
    TrafficFields(io, r);
}

void Fields(Io& io, VehicleSuspiciousCarEventInfo& r)
{
    io("Object", r.stuObject)("Vehicle", r.stuVehicle)("Sequence", r.nSequence);
    io.At("Custom")("GPS", r.stuGPS);
}

void Fields(Io& io, TrafficTurnRightAfterStraightEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficTurnRightAfterPeopleEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficHighBeamEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficTruckforbidEventInfo& r)
{
    io.IfInt("GroupID", r.nGroupID).IfInt("CountInGroup", r.nCountInGroup).IfInt("IndexInGroup", r.nIndexInGroup);
    io("UTCMS", r.dwUTCMS).IfInt("Lane", r.nLane).IfInt("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, PedestrianJunctionEventInfo& r)
{
    io.IfInt("UTCMS", r.nUTCMS).IfInt("Lane", r.nLane).IfInt("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, WaitingEvent& r)
{
    io.IfInt("Lane", r.nLane).IfInt("Sequence", r.nSequence);
}

void Fields(Io& io, TrafficCarDistanceShortEventInfo& r)
{
    Fields(io, static_cast<WaitingEvent&>(r));
    io.IfPresent("EventType", TwoFlags{r.bEventType[0], r.bEventType[1]});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficWaitingAreaEventInfo& r)
{
    Fields(io, static_cast<WaitingEvent&>(r));
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficBanEventInfo& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1})("Mark", r.nMark)("Source", r.nSource);
    io("FrameSequence", r.nFrameSequence)("Lane", r.nLane)("StartParking", Utc{r.stuStartParking});
    io("AlarmInterval", r.nAlarmInterval)("ParkingAllowedTime", r.nParkingAllowedTime);
    io.At("Custom").At("GPS")("Longitude", Dms{r.dbLongitude})("Latitude", Dms{r.dbLatitude});
    io.At("Custom").At("GPS")("Altitude", r.dbAltitude)("Speed", r.dbSpeed)("Bearing", r.dbBearing);
    io("PreAlarm", Range{r.nPreAlarm, 0, 1, -1})("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficVehicleInEmergencyLaneEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficOverGuideLineEventInfo& r)
{
    io("Lane", r.nLane).IfPresent("TriggerType", PlusOne{r.nTriggerType})("Mark", r.dwMark)("Source", r.dwSource);
    io("FrameSequence", r.dwFrameSequence)("Sequence", r.dwSequence)("Speed", r.dwSpeed);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficPlateAbnormalEventInfo& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("UTCMS", r.dwUTCMS);
    io("Lane", r.nLane)("Sequence", r.nSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, RadarSpeedLimitAlarmEventInfo& r)
{
    io("Address", r.szAddress)("Speed", r.nSpeed)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup);
}

void Fields(Io& io, PassChangeEventInfo& r)
{
    io("PresetID", r.nPresetID)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup)("PicType", Names{r.emPicType, kPicTypes});
}

static void TakeGroupNumbers(const SmartItem&, PedestrianJunctionEventInfo& r)
{
    r.nGroupID = int32_t(r.stuGroup.dwGroupID);
    r.nCountInGroup = r.stuGroup.byCountInGroup;
    r.nIndexInGroup = r.stuGroup.byIndexInGroup;
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficRestrictedPlateEventInfo>("TrafficRestrictedPlate"),
    EventOf<TrafficOverStopLineEventInfo>("TrafficOverStopLine"),
    EventOf<TrafficDriverSmokingEventInfo>("TrafficDriverSmoking"),
    EventOf<TrafficDriverCallingEventInfo>("TrafficDriverCalling"),
    EventOf<TrafficJamForbidIntoEventInfo>("TrafficJamForbidInto"),
    EventOf<TrafficPedestrainEventInfo>("TrafficPedestrain"),
    EventOf<TrafficThrowEventInfo>("TrafficThrow"),
    EventOf<TrafficIdleEventInfo>("TrafficIdle"),
    EventOf<TrafficTurnLeftAfterStraightEventInfo>("TrafficTurnLeftAfterStraight"),
    EventOf<TrafficBigBendSmallTurnEventInfo>("TrafficBigBendSmallTurn"),
    EventOf<TrafficQueueJumpEventInfo>("TrafficQueueJump"),
    EventOf<VehicleSuspiciousCarEventInfo>("VehicleSuspiciousCar"),
    EventOf<TrafficTurnRightAfterStraightEventInfo>("TrafficTurnRightAfterStraight"),
    EventOf<TrafficTurnRightAfterPeopleEventInfo>("TrafficTurnRightAfterPeople"),
    EventOf<TrafficHighBeamEventInfo>("TrafficHighBeam"),
    EventOf<TrafficTruckforbidEventInfo>("TrafficTruckforbid"),
    EventOf<PedestrianJunctionEventInfo, &TakeGroupNumbers>("PedestrianJunction"),
    EventOf<TrafficCarDistanceShortEventInfo>("TrafficCarDistanceShort"),
    EventOf<TrafficWaitingAreaEventInfo>("TrafficWaitingArea"),
    EventOf<TrafficBanEventInfo>("TrafficBan"),
    EventOf<TrafficVehicleInEmergencyLaneEventInfo>("TrafficVehicleInEmergencyLane"),
    EventOf<TrafficOverGuideLineEventInfo>("TrafficOverGuideLine"),
    EventOf<TrafficPlateAbnormalEventInfo>("TrafficPlateAbnormal"),
    EventOf<RadarSpeedLimitAlarmEventInfo>("RadarSpeedLimitAlarm"),
    EventOf<PassChangeEventInfo>("PassChange"),
};
const std::span<const EventRow> kTurnEvents = kRows;

}  // namespace kt::smartevents
