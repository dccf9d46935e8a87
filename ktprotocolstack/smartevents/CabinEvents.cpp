#include "ktprotocolstack/smartevents/CabinEvents.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_BLIND_ALARM_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io.IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, DEV_EVENT_ROAD_CONDITIONS_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RoadLevel", Range{r.nRoadLevel, 0, 6, -1})("GPS", r.stuGPS)("DamageArea", r.fDamageArea);
    io("DamageLength", r.fDamageLength)("PileID", r.nPileID)("PileDistance", r.nPileDistance)("PileName", r.szPileName);
    io("LineName", r.szLineName)("RoadAttribute", r.szRoadAttribute);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_IDENTIFIED_INFO& r)
{
    io("UTCMS", r.dwUTCMS).IfPresent("GPS", r.stuGPS)("DriverID", r.szDriverID);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_SERPENTINE_CHANGE_LANE_INFO& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_HANDS_OFF_STEERING_WHEEL_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("HandsOffState", r.dwHandsOffState)("AlarmFlag", r.dwAlarmFlag)("ReportFlag", r.dwReportFlag);
    io("PhoneAlarmFlag", r.dwPhoneAlarmFlag)("PhoneReportFlag", r.dwPhoneReportFlag)("NobeltFlag", r.dwNobeltFlag);
    io("NobeltReportFlag", r.dwNobeltReportFlag)("PhoneLocalFlag", r.dwPhoneLocalFlag)("Image", r.stuImage);
    io("ImageOther", List{r.nImageOtherNum, r.stuImageOther});
}

void Fields(Io& io, DEV_EVENT_LINK_AGE_RADAR_ALARM_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("AlarmFlag", r.nAlarmFlag)("UpDownGoing", Default{r.nUpDownGoing, -1});
    Io trackObject = io.At("TrackObject");
    trackObject("TrackID", r.nTrackID)("Speed", r.nSpeed)("Longitude", r.nLongitude)("Latitude", r.nLatitude);
    trackObject("TargetUUID", r.szTargetUUID);
}

void Fields(Io& io, DEV_EVENT_ILLEGAL_CARRIAGE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Vehicle", List{r.nVehicleNum, r.stuVehicle})("Object", List{r.nObjectNum, r.stuObject});
    io("SceneImage", r.stuSceneImage)("BusDoorStatus", r.dwBusDoorStatus)("IsTrunk", r.dwIsTrunk);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, DEV_EVENT_UNATTENDED_DETENTION_INFO& r)
{
    io("Class", r.szClass)("PlateNumber", r.szPlateNumber)("SN", r.szSN);
}

static constexpr EventRow kRows[] = {
    PlainEventOf<DEV_EVENT_TRAFFIC_DRIVER_NOBELT_INFO>("TrafficDriverNobelt"),
    EventOf<DEV_EVENT_BLIND_ALARM_INFO>("BlindAlarm"),
    EventOf<DEV_EVENT_ROAD_CONDITIONS_DETECTION_INFO>("RoadConditionsDetection"),
    EventOf<DEV_EVENT_TRAFFIC_DRIVER_IDENTIFIED_INFO>("TrafficDriverIdentified"),
    EventOf<DEV_EVENT_TRAFFIC_SERPENTINE_CHANGE_LANE_INFO>("TrafficSerpentineChangeLane"),
    EventOf<DEV_EVENT_HANDS_OFF_STEERING_WHEEL_DETECTION_INFO>("HandsOffSteeringWheelDetection"),
    EventOf<DEV_EVENT_LINK_AGE_RADAR_ALARM_INFO>("LinkAgeRadarAlarm"),
    EventOf<DEV_EVENT_ILLEGAL_CARRIAGE_INFO>("IllegalCarriage"),
    EventOf<DEV_EVENT_UNATTENDED_DETENTION_INFO>("UnattendedDetention"),
};
const std::span<const EventRow> kCabinEvents = kRows;

}  // namespace kt::smartevents
