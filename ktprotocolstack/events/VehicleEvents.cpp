/*
 * Maps vehicle, driver and roadside radar messages onto their structs. A row of the table at the
 * end leads from an event name to a struct, and the matching Fields overload lists the keys it
 * exchanges with the message. Wrappers around a field state how its value is converted or bounded,
 * and IfPresent marks a single key as optional. Several events share a struct, so a change to one
 * overload can reach more than one event. Two overloads depart from plain members: one creates its
 * position object while reading, the other fills a list held through a pointer.
 */
#include "ktprotocolstack/events/VehicleEvents.h"

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, RadarObject& r)
{
    io("ObjectID", r.nObjectID)("Speed", r.nSpeed)("ObjectType", r.szObjectType);
    io("Category", r.emCategory)("Lane", r.nLane)("RoadwayNumber", r.nRoadwayNumber);
    // The bounds are 1 and 5, and the substitute 0 lies outside them, so a number such as 7 ends
    // up as 0 and cannot be mistaken for a sensor type in range.
    io("SensorType", Range{r.nSensorType, 1, 5, 0})("ObjectRVID", r.nObjectRVID)("ObjectRID", r.nObjectRID);
    io("DrivingDirection", r.szDrivingDirection)("PlateNumber", r.szPlateNumber)("PlateColor", r.szPlateColor);
    io("Longitude", r.dbLongitude)("Latitude", r.dbLatitude)("CarColor", r.szCarColor);
    io("CarType", r.emCarType)("DistanceToStop", r.dbDistanceToStop)("CarX", r.dbCarX);
    io("CarY", r.dbCarY)("CarAngle", r.dbCarAngle).IfPresent("ObjectInVideoLane", PlusOne{r.nObjectInVideoLane});
    io("SpeedX", r.flSpeedX)("SpeedY", r.flSpeedY)("HeadingAngle", r.dbHeadingAngle);
    io("CarBoundingBox", r.stuCarBoundingBox);
    Io extra = io.At("Extra");
    // DrivingDirection occurs twice: the one at the top of the object is kept as text in
    // szDrivingDirection, the one inside Extra goes to emApproach. They are separate values, and
    // neither is derived from the other.
    extra("DrivingDirection", r.emApproach);
    extra("Direction", r.emDirection);
}

void Fields(Io& io, RadarFlowPacket& r)
{
    io("Lane", r.nLane)("RoadwayNumber", r.nRoadwayNumber)("State", Range{r.nState, 1, 2, 0});
    // For the two coils 0 is within the bounds, so the substitute is -1; with 0 an unusable value
    // would look like a real one. State above starts at 1 and can use 0.
    io("OccupyHeadCoil", Range{r.nOccupyHeadCoil, 0, 1, -1});
    io("OccupyTailCoil", Range{r.nOccupyTailCoil, 0, 1, -1})("Speed", r.nSpeed)("QueueLen", r.nQueueLen);
    io("CarsInQueue", r.nCarsInQueue)("SensorType", Range{r.nSensorType, 1, 5, 0});
    io("SpaceHeadway", r.dbSpaceHeadway)("TimeHeadWay", r.dbTimeHeadWay)("SpaceOccRatio", r.dbSpaceOccRatio);
    io("CarVehicles", r.nCarVehicles);
}

void Fields(Io& io, VehicleOilLevelEventInfo& r)
{
    io("OilLevel", r.flOilLevel);
}

void Fields(Io& io, VehicleLoadEventInfo& r)
{
    io("ADValue", r.nADValue)("Load", r.flLoad);
}

void Fields(Io& io, VehicleStateEventInfo& r)
{
    io("Status", r.emStatus)("OilTankage", r.nOilTankage)("CurrentFuel", r.nCurrentFuel);
    io("ConsumptionOil", r.nConsumptionOil)("TotalUsedFuel", r.nTotalUsedFuel)("TotalDistance", r.nTotalDistance);
    // 0xFFFFFFFF stands in for a gear that was not given, which keeps it apart from a gear of 0.
    // Code that does arithmetic on nCurrentGear has to check for it first.
    io("ServiceDistance", r.nServiceDistance)("CurrentGear", Default{r.nCurrentGear, 0xFFFFFFFF});
    io("Speed", r.nSpeed)("TaskID", r.szTaskID)("GPS", r.stuGPS)("AlarmFlag", r.nAlarmFlag);
    io("CoverStatus", Range{r.nCoverStatus, 1, 2, 0})("LiftStatus", Range{r.nLiftStatus, 1, 2, 0});
    io("LoadStatus", Range{r.nLoadStatus, 1, 2, 0});
}

void Fields(Io& io, BlindAlarmEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, EngineFailureStatusEventInfo& r)
{
    io("Status", Range{r.nStatus, 0, 4, 0})("GPS", r.stuGPS);
}

void Fields(Io& io, VehicleMaintainceEventInfo& r)
{
    io("Maintainer", r.szMaintainer)("MaintainerID", r.szMaintainerID)("Info", r.szInfo);
}

void Fields(Io& io, LowSpeedEventInfo& r)
{
    // Reading creates the position whether or not the message has one, unlike the enclosure event,
    // which looks for the key first. A reader therefore cannot tell from the pointer that GPS was
    // sent. On writing, an empty pointer skips the key.
    if (io.reads) r.pstuGPS.Make();
    if (r.pstuGPS) io.IfPresent("GPS", *r.pstuGPS);
}

void Fields(Io& io, VehiclePeripheralAlarmEventInfo& r)
{
    io.IfPresent("GPS", r.stuGPS);
    io("PeripheralType", r.emPeripheralType);
    io("AlarmType", r.nAlarmType)("Speed", r.dbSpeed)("Distance", r.dbDistance);
}

void Fields(Io& io, OverLoadEventInfo& r)
{
    io("EnteredTotal", r.nEnteredTotal)("ExitedTotal", r.nExitedTotal)("InsideTotal", r.nInsideTotal);
}

void Fields(Io& io, TimeToPowerOffEventInfo& r)
{
    io("Countdown", r.nCountdown);
}

void Fields(Io& io, PreventFreeRideEventInfo& r)
{
    io("DeviceID", r.szDeviceID)("ExceptionType", Range{r.nExceptionType, 0, 2, -1});
    io("GetOnBusPeople", r.nGetOnBusPeople)("GetOffBusPeople", r.nGetOffBusPeople)("InputNumber", r.nInputNumber);
    io("OutputNumber", r.nOutputNumber);
}

void Fields(Io& io, TicketInfoReportEventInfo& r)
{
    // The second argument of TimeText picks the layout of the text. Departure times use Slashed,
    // while the start times further down use Milliseconds, so the two are not interchangeable.
    io("Flag", r.nFlag)("CitizenID", r.szCitizenID)("DepartureTime", TimeText{r.stuDepartureTime, Slashed});
    io("Destination", r.szDestination)("ScheduleID", r.szScheduleID);
}

void Fields(Io& io, AlarmZodGPSEventInfo& r)
{
    io("GPS", r.stuGPS)("ControlledType", r.emControlledType);
    io("PlateNumber", r.szPlateNumber);
}

void Fields(Io& io, LawEnforcementInfoEventInfo& r)
{
    io("GPS", r.stuGPS)("UserID", r.szUserID)("UserName", r.szUserName);
}

void Fields(Io& io, VehicleInOutEventInfo& r)
{
    // ObjectList is held through a pointer and a count, not in an array inside the struct, and
    // UINT32_MAX as its limit sets no practical cap. The number of objects, and the memory for
    // them, thus follows the message, whereas FlowPackets is bound to its array.
    io("ObjectList", OwnedList<RadarObject>{r.nObjectListNum, r.pstuObjectList, UINT32_MAX});
    io("FlowPackets", List{r.nFlowPacketsNum, r.stuFlowPackets})("RadarInstallAngle", r.dbRadarInstallAngle);
}

void Fields(Io& io, TiredPhysiologicalEventInfo& r)
{
    // Seven names in the table share this overload, from TiredPhysiological to TrafficDriverYawn.
    // A key added here would apply to the calling and smoking events as well.
    io("GPS", r.stuGPS);
}

void Fields(Io& io, FaceInfoCollectEventInfo& r)
{
    io("UserID", r.szUserID);
}

void Fields(Io& io, Oil4GOverFlowEventInfo& r)
{
    io("FlowRateCur", r.nFlowRateCur)("FlowRateMax", r.nFlowRateMax);
}

void Fields(Io& io, TirePressureAlarmEventInfo& r)
{
    io("AlarmType", r.nAlarmType)("HighLimit", r.flHighLimit)("LowLimit", r.flLowLimit)("CurValue", r.flCurValue);
}

void Fields(Io& io, BatteryTemperatureEventInfo& r)
{
    io("Temperature", r.flTemperature);
}

void Fields(Io& io, GpsNotAlignedEventInfo& r)
{
    io("StartTime", TimeText{r.stuStartTime, Milliseconds});
}

void Fields(Io& io, VideoBlindEventInfo& r)
{
    io("StartTime", TimeText{r.stuStartTime, Milliseconds})("GPS", r.stuGPS);
}

void Fields(Io& io, VideoLossEventInfo& r)
{
    io("StartTime", TimeText{r.stuStartTime, Milliseconds})("GPS", r.stuGPS);
    io("ViFormat", Range{r.nViFormat, 0, 2, -1});
}

void Fields(Io& io, PassengerCardCheckEventInfo& r)
{
    io("EventConfirm", Flag{r.bEventConfirm})("CardNum", r.szCardNum).IfPresent("GPS", r.stuGPS);
    // One UTC key feeds two members: through Utc it becomes a date in stuDataUTC, and as it stands
    // it goes to nUTC. The first mapping is optional, the second uses the ordinary call.
    io.IfPresent("UTC", Utc{r.stuDataUTC})("UTC", r.nUTC);
}

void Fields(Io& io, PoliceCheckEventInfo& r)
{
    io("ID", r.szID)("Type", r.emType).IfPresent("GPS", r.stuGPS)("Comment", r.szComment);
}

void Fields(Io& io, PoliceRecordProgressEventInfo& r)
{
    io("TotalSize", r.nTotalSize)("Transfer", r.nTransfer);
}

void Fields(Io& io, PolicePluginEventInfo& r)
{
    io("State", r.nState)("SN", r.szSN);
}

void Fields(Io& io, GPSStatusEventInfo& r)
{
    // The position's keys stand directly in the event's own object, so the GpsInfo overload gets
    // io itself. Using a GPS key here, as the other events do, would look one level too deep.
    Fields(io, r.stuGPS);
}

void Fields(Io& io, RemoteDeviceGPSEventInfo& r)
{
    Fields(io, r.stuGPS);
}

void Fields(Io& io, VehicleTurnoverEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, VehicleConfirmInfoEventInfo& r)
{
    io("GPS", r.stuGPS)("Info", r.szInfo);
}

void Fields(Io& io, VehicleLargeAngleEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, RegisterOffEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, AlarmFallingEventInfo& r)
{
    io("UserID", r.szUserID)("UserName", r.szUserName).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, BusSharpTurnEventInfo& r)
{
    // Also serves BusSharpAccelerate and BusSharpDecelerate, which differ from a sharp turn just
    // by the name in the table.
    io.IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, BusScramEventInfo& r)
{
    io.IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, VehicleACCEventInfo& r)
{
    // Status is optional, GPS in the same chain is not: IfPresent has to be repeated for a further
    // optional key, as with ConstantElectricStatus and StartGPS below.
    io.IfPresent("Status", r.emStatus)("GPS", r.stuGPS);
    io.IfPresent("ConstantElectricStatus", r.emConstantElectricStatus);
    io("TotalMileage", r.nTotalMileage)("StartTime", TimeText{r.stuStartTime, Milliseconds});
    io.IfPresent("StartGPS", r.stuStartGPS);
}

void Fields(Io& io, VehicleStandingOverTimeEventInfo& r)
{
    // The chain switches back and forth: GPS is optional, Time is not, and UTC is taken first as
    // an optional date and then as a plain number.
    io.IfPresent("GPS", r.stuGPS)("Time", r.stuTime).IfPresent("UTC", Utc{r.stuDataUTC})("UTC", r.nUTC);
    io("EventConfirm", Flag{r.bEventConfirm})("ParkingTime", r.nParkingTime)("DeviceID", r.szDeviceID);
    // Here 0 lies outside the bounds 1 and 2, so it can mark a status that was out of range.
    io.IfPresent("EnclosureStatus", Range{r.nEnclosureStatus, 1, 2, 0});
}

void Fields(Io& io, SOSAlertEventInfo& r)
{
    io("PlateNumber", r.szPlateNumber).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, EmergencyEventInfo& r)
{
    io("ID", r.nID)("GPS", r.stuGPS)("IMEI", r.szIMEI)("Distance", r.nDistance)("PlateNumber", r.szPlateNumber);
    io("ReplyNumber", r.szReplyNumber)("Line", r.szLine);
}

// Names repeat no entry, but structs do: VehicleTurnoverEventInfo also stands for
// VehicleCollision, and SwipeOverTimeEventInfo for DrivingWithoutCard. The handler of a shared
// struct needs the event name to tell them apart. Plain rows are for the structs without a Fields
// overload here, such as ClearCarEventInfo.
static constexpr EventRow kRows[] = {
    EventOf<VehicleOilLevelEventInfo>("VehicleOilLevel"),
    EventOf<VehicleLoadEventInfo>("VehicleLoad"),
    EventOf<VehicleStateEventInfo>("VehicleState"),
    EventOf<BlindAlarmEventInfo>("BlindAlarm"),
    EventOf<EngineFailureStatusEventInfo>("EngineFailureStatus"),
    EventOf<VehicleMaintainceEventInfo>("VehicleMaintaince"),
    EventOf<LowSpeedEventInfo>("LowSpeed"),
    EventOf<VehiclePeripheralAlarmEventInfo>("VehiclePeripheralAlarm"),
    EventOf<OverLoadEventInfo>("OverLoad"),
    EventOf<TimeToPowerOffEventInfo>("TimeToPowerOff"),
    PlainEventOf<ClearCarEventInfo>("ClearCar"),
    EventOf<PreventFreeRideEventInfo>("PreventFreeRide"),
    EventOf<TicketInfoReportEventInfo>("TicketInfoReport"),
    EventOf<AlarmZodGPSEventInfo>("AlarmZodGPS"),
    EventOf<LawEnforcementInfoEventInfo>("LawEnforcementInfo"),
    EventOf<VehicleInOutEventInfo>("VehicleInOut"),
    EventOf<TiredPhysiologicalEventInfo>("TiredPhysiological"),
    EventOf<TiredPhysiologicalEventInfo>("TrafficDriverCalling"),
    EventOf<TiredPhysiologicalEventInfo>("TrafficDriverSmoking"),
    EventOf<TiredPhysiologicalEventInfo>("TrafficDriverLowerHead"),
    EventOf<TiredPhysiologicalEventInfo>("TrafficDriverLookAround"),
    EventOf<TiredPhysiologicalEventInfo>("TrafficDriverLeavePost"),
    EventOf<TiredPhysiologicalEventInfo>("TrafficDriverYawn"),
    PlainEventOf<DriverNotConfirmEventInfo>("DriverNotConfirm"),
    EventOf<FaceInfoCollectEventInfo>("FaceInfoCollect"),
    PlainEventOf<SwipeOverTimeEventInfo>("SwipeOverTime"),
    PlainEventOf<SwipeOverTimeEventInfo>("DrivingWithoutCard"),
    EventOf<Oil4GOverFlowEventInfo>("Oil4GOverFlow"),
    EventOf<TirePressureAlarmEventInfo>("TirePressureAlarm"),
    EventOf<BatteryTemperatureEventInfo>("BatteryTemperature"),
    EventOf<GpsNotAlignedEventInfo>("GpsNotAligned"),
    EventOf<VideoBlindEventInfo>("VideoBlind"),
    EventOf<VideoLossEventInfo>("VideoLoss"),
    EventOf<PassengerCardCheckEventInfo>("PassengerCardCheck"),
    EventOf<PoliceCheckEventInfo>("PoliceCheck"),
    EventOf<PoliceRecordProgressEventInfo>("PoliceRecordProgress"),
    EventOf<PolicePluginEventInfo>("PolicePlugin"),
    EventOf<GPSStatusEventInfo>("GPSStatus"),
    EventOf<RemoteDeviceGPSEventInfo>("RemoteDeviceGPS"),
    EventOf<VehicleTurnoverEventInfo>("VehicleTurnover"),
    EventOf<VehicleTurnoverEventInfo>("VehicleCollision"),
    EventOf<VehicleConfirmInfoEventInfo>("VehicleConfirmInfo"),
    EventOf<VehicleLargeAngleEventInfo>("VehicleLargeAngle"),
    EventOf<RegisterOffEventInfo>("RegisterOff"),
    EventOf<AlarmFallingEventInfo>("AlarmFalling"),
    EventOf<BusSharpTurnEventInfo>("BusSharpTurn"),
    EventOf<BusSharpTurnEventInfo>("BusSharpAccelerate"),
    EventOf<BusSharpTurnEventInfo>("BusSharpDecelerate"),
    EventOf<BusScramEventInfo>("BusScram"),
    EventOf<VehicleACCEventInfo>("VehicleACC"),
    EventOf<VehicleStandingOverTimeEventInfo>("VehicleStandingOverTime"),
    EventOf<SOSAlertEventInfo>("SOSAlert"),
    EventOf<EmergencyEventInfo>("Emergency"),
};
// Points into the static array above, which outlives its users, and is set up at compile time, so
// other static initializers can read it without depending on the order of source files.
const std::span<const EventRow> kVehicleEvents = kRows;

}  // namespace kt::events
