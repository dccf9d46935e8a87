#include "ktprotocolstack/smartevents/DriverEvents.h"

namespace kt::smartevents {

void Fields(Io& io, NotClearCarEventInfo& r)
{
    io.IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, DriverEvent& r)
{
    io("GPS", r.stuGPS)("DriverID", r.szDriverID);
}

void Fields(Io& io, BusSharpTurnEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, HighSpeedEventInfo& r)
{
    io.IfPresent("GPS", r.stuGPS)("SpeedLimit", r.nSpeedLimit)("CurSpeed", r.nCurSpeed)("MaxSpeed", r.nMaxSpeed);
    io("StartTime", TimeText{r.stuStartTime, Milliseconds})("DriverID", Buffer{r.szDriverID, 31});
    io("OverSpeedMileage", r.fOverSpeedMileage);
}

void Fields(Io& io, ForwardCollisionWarnningEventInfo& r)
{
    io.IfPresent("GPS", r.stuGPS)("DriverID", r.szDriverID);
    Io mediResult = io.At("MediResult");
    mediResult("ObjectType", r.nObjectType)("HorizontalDistance", r.fHorizontalDistance);
    mediResult("ParallelDistance", r.fParallelDistance)("TargetCoordsX", r.nTargetCoordsX);
    mediResult("TargetCoordsY", r.nTargetCoordsY)("TargetCoordsHeight", r.nTargetCoordsHeight);
    mediResult("TargetCoordsWidth", r.nTargetCoordsWidth);
}

void Fields(Io& io, LaneDeparture& r)
{
    io("DepartureStatus", Default{r.nDepartureStatus, -1})("DepartureDistance", r.fDepartureDistance);
    io("DepartureAngle", r.fDepartureAngle);
}

void Fields(Io& io, LaneDepartureWarnningEventInfo& r)
{
    io.IfPresent("GPS", r.stuGPS)("DriverID", r.szDriverID).IfPresent("MediResult", r.stuMediResult);
}

void Fields(Io& io, VehicleDistanceNearEventInfo& r)
{
    io("GPS", r.stuGPS)("DriverID", r.szDriverID);
    Io mediResult = io.At("MediResult");
    mediResult("HorizontalDistance", r.fHorizontalDistance)("ParallelDistance", r.fParallelDistance);
    mediResult("TargetCoordsX", r.nTargetCoordsX)("TargetCoordsY", r.nTargetCoordsY);
    mediResult("TargetCoordsHeight", r.nTargetCoordsHeight)("TargetCoordsWidth", r.nTargetCoordsWidth);
}

void Fields(Io& io, TrafficDriverChangeEventInfo& r)
{
    io("GPS", r.stuGPS)("PrevDriverID", r.szPrevDriverID)("CurDriverID", r.szCurDriverID);
}

void Fields(Io& io, DriveAssistantAlarmEventInfo& r)
{
    io("Class", r.szClass)("ForwardCollideFlag", r.dwForwardCollideFlag);
    io("ForwardCollideReportFlag", r.dwForwardCollideReportFlag)("ForwardCollideTime", r.fForwardCollideTime);
    io("TooCloseFlag", r.dwTooCloseFlag)("TooCloseReportFlag", r.dwTooCloseReportFlag);
    io("DepartureState", r.dwDepartureState)("DepartureReportState", r.dwDepartureReportState);
    io("DepartureLaneType", r.dwDepartureLaneType)("SolidLaneChangeFlag", r.dwSolidLaneChangeFlag);
    io("SolidLaneChangeReportFlag", r.dwSolidLaneChangeReportFlag)("ImageInfo", r.stuImageInfo);
    io("FrontCarGoFlag", r.dwFrontCarGoFlag)("PedestrianOnZebraFlag", r.dwPedestrianOnZebraFlag);
    io("PedestrianOnZebraDiscourtesyFlag", r.dwPedestrianOnZebraDiscourtesyFlag);
    io("TrafficLightStateFlag", r.dwTrafficLightStateFlag)("TrafficSignsHighSpeed", r.dwTrafficSignsHighSpeed);
    io("TrafficSignsLowSpeed", r.dwTrafficSignsLowSpeed)("ForwardCollideObjectType", r.szForwardCollideObjectType);
}

void Fields(Io& io, DriverMismatchCertificateEventInfo& r)
{
    io("GPS", r.stuGPS);
    io.At("DriverInfo")("FaceID", r.szFaceID)("Organization", r.szDriverOrganization);
    io.At("CardInfo")("CardID", r.szCardID)("Organization", r.szCardOrganization);
}

void Fields(Io& io, DriverMismatchVehicleEventInfo& r)
{
    io("GPS", r.stuGPS);
    io.At("DriverInfo")("FaceID", r.szFaceID)("Organization", r.szDriverOrganization);
    io.At("VehicleInfo")("Organization", r.szVehicleOrganization);
}

void Fields(Io& io, CertificateMismatchVehicleEventInfo& r)
{
    io("GPS", r.stuGPS);
    io.At("CardInfo")("CardID", r.szCardID)("Organization", r.szCardOrganization);
    io.At("VehicleInfo")("Organization", r.szVehicleOrganization);
}

void Fields(Io& io, PositionSnapEventInfo& r)
{
    io("Type", r.szType);
    io.At("Preset")("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io("GPS", r.stuGPS)("Absposition", r.nAbsposition);
}

void Fields(Io& io, SchoolBusSwipeCardEventInfo& r)
{
    io.At("CardInfo")("CardID", r.szCardID)("SwipeTime", TimeText{r.stuSwipeTime, Milliseconds});
    io.At("StationInfo")("SiteName", r.szSiteName)("SiteType", r.emSiteType);
    Io tripInfo = io.At("TripInfo");
    tripInfo("StartTime", TimeText{r.stuStartTime, Milliseconds})("EndTime", TimeText{r.stuEndTime, Milliseconds});
    io.IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, PassengerFlowAlarmEventInfo& r)
{
    io("UTC", Utc{r.stuUTC})("AlarmType", r.nAlarmType)("Time", r.stuTime)("GPS", r.stuGPS)("CarNo", r.szCarNo);
    io("PassengerNum", r.dwPassengerNum);
}

static constexpr EventRow kRows[] = {
    EventOf<NotClearCarEventInfo>("NotClearCar"),
    EventOf<SOSAlertEventInfo>("SOSAlert"),
    EventOf<OverLoadEventInfo>("OverLoad"),
    EventOf<NonWorkingTimeEventInfo>("NonWorkingTime"),
    PlainEventOf<TiredPhysiologicalEventInfo>("TiredPhysiological"),
    PlainEventOf<TrafficDriverLowerHeadEventInfo>("TrafficDriverLowerHead"),
    PlainEventOf<TrafficDriverLookAroundEventInfo>("TrafficDriverLookAround"),
    PlainEventOf<TrafficDriverLeavePostEventInfo>("TrafficDriverLeavePost"),
    PlainEventOf<TrafficDriverYawnEventInfo>("TrafficDriverYawn"),
    PlainEventOf<InfraredBlockEventInfo>("InfraredBlock"),
    EventOf<BusSharpTurnEventInfo>("BusSharpTurn"),
    EventOf<HighSpeedEventInfo>("HighSpeed"),
    EventOf<ForwardCollisionWarnningEventInfo>("ForwardCollisionWarnning"),
    EventOf<LaneDepartureWarnningEventInfo>("LaneDepartureWarnning"),
    EventOf<VehicleDistanceNearEventInfo>("VehicleDistanceNear"),
    PlainEventOf<TrafficDriverAbnormalEventInfo>("TrafficDriverAbnormal"),
    EventOf<TrafficDriverChangeEventInfo>("TrafficDriverChange"),
    EventOf<DriveAssistantAlarmEventInfo>("DriveAssistantAlarm"),
    EventOf<DriverMismatchCertificateEventInfo>("DriverMismatchCertificate"),
    EventOf<DriverMismatchVehicleEventInfo>("DriverMismatchVehicle"),
    EventOf<CertificateMismatchVehicleEventInfo>("CertificateMismatchVehicle"),
    EventOf<PositionSnapEventInfo>("PositionSnap"),
    EventOf<SchoolBusSwipeCardEventInfo>("SchoolBusSwipeCard"),
    EventOf<PassengerFlowAlarmEventInfo>("PassengerFlowAlarm"),
};
const std::span<const EventRow> kDriverEvents = kRows;

}  // namespace kt::smartevents
