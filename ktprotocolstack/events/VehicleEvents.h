// Vehicles, their drivers and what radars see of them.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

inline constexpr const char* kRadarObjectCarTypes[] = {"",      "car",  "van",      "truck", "bus",
                                                       "lorry", "cart", "nonMotor", "human", "-1"};
using RadarObjectCarType = Named<kRadarObjectCarTypes>;

inline constexpr const char* kTurnDirections[] = {"", "Straight", "TurnLeft", "TurnRight", "U-Turn"};
using TurnDirection = Named<kTurnDirections>;

struct RadarObject
{
    uint32_t nObjectID;
    uint32_t nSpeed;
    char szObjectType[16];
    RoadUserType emCategory;
    uint32_t nLane;
    uint32_t nRoadwayNumber;
    int32_t nSensorType;
    uint32_t nObjectRVID;
    uint32_t nObjectRID;
    char szDrivingDirection[3][32];
    char szPlateNumber[32];
    char szPlateColor[16];
    double dbLongitude;
    double dbLatitude;
    char szCarColor[16];
    RadarObjectCarType emCarType;
    Approach emApproach;
    double dbDistanceToStop;
    double dbCarX;
    double dbCarY;
    double dbCarAngle;
    int32_t nObjectInVideoLane;
    TurnDirection emDirection;
    float flSpeedX;
    float flSpeedY;
    double dbHeadingAngle;
    Rect stuCarBoundingBox;
    uint8_t byReserved[216];
};
static_assert(sizeof(RadarObject) == 520);
void Fields(Io& io, RadarObject& r);

struct RadarFlowPacket
{
    uint32_t nLane;
    uint32_t nRoadwayNumber;
    int32_t nState;
    int32_t nOccupyHeadCoil;
    int32_t nOccupyTailCoil;
    uint32_t nSpeed;
    uint32_t nQueueLen;
    uint32_t nCarsInQueue;
    int32_t nSensorType;
    double dbSpaceHeadway;
    double dbTimeHeadWay;
    double dbSpaceOccRatio;
    uint32_t nCarVehicles;
    uint8_t byReserved[228];
};
static_assert(sizeof(RadarFlowPacket) == 296);
void Fields(Io& io, RadarFlowPacket& r);

struct VehicleOilLevelEventInfo : StreamEvent
{
    float flOilLevel;
    uint8_t byReserved[1024];
};
static_assert(sizeof(VehicleOilLevelEventInfo) == 1072);
void Fields(Io& io, VehicleOilLevelEventInfo& r);

struct VehicleLoadEventInfo : StreamEvent
{
    uint32_t nADValue;
    float flLoad;
    uint8_t byReserved[1024];
};
static_assert(sizeof(VehicleLoadEventInfo) == 1076);
void Fields(Io& io, VehicleLoadEventInfo& r);

inline constexpr const char* kVehicleMotions[] = {"", "VehiclePark", "VehicleMotion", "VehicleSport"};
using VehicleMotion = Named<kVehicleMotions>;

struct VehicleStateEventInfo : StreamEvent
{
    VehicleMotion emStatus;
    uint32_t nOilTankage;
    uint32_t nCurrentFuel;
    uint32_t nConsumptionOil;
    uint32_t nTotalUsedFuel;
    uint32_t nTotalDistance;
    int32_t nServiceDistance;
    uint32_t nCurrentGear;
    uint32_t nSpeed;
    char szTaskID[64];
    GpsInfo stuGPS;
    uint32_t nAlarmFlag;
    int32_t nCoverStatus;
    int32_t nLiftStatus;
    int32_t nLoadStatus;
    uint8_t byReserved[1008];
};
static_assert(sizeof(VehicleStateEventInfo) == 1944);
void Fields(Io& io, VehicleStateEventInfo& r);

struct BlindAlarmEventInfo : StreamEvent
{
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(BlindAlarmEventInfo) == 1848);
void Fields(Io& io, BlindAlarmEventInfo& r);

struct EngineFailureStatusEventInfo : StreamEvent
{
    int32_t nStatus;
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(EngineFailureStatusEventInfo) == 1848);
void Fields(Io& io, EngineFailureStatusEventInfo& r);

struct VehicleMaintainceEventInfo : StreamEvent
{
    char szMaintainer[32];
    char szMaintainerID[32];
    char szInfo[256];
    uint8_t byReserved[1024];
};
static_assert(sizeof(VehicleMaintainceEventInfo) == 1388);
void Fields(Io& io, VehicleMaintainceEventInfo& r);

struct LowSpeedEventInfo : NamedEvent
{
    Owned<GpsInfo> pstuGPS;
    uint8_t byReserved[248];
};
static_assert(sizeof(LowSpeedEventInfo) == 440);
void Fields(Io& io, LowSpeedEventInfo& r);

struct VehiclePeripheralAlarmEventInfo : ActionEvent, WithName<>, WithPts
{
    GpsInfo stuGPS;
    VehicleBus emPeripheralType;
    int32_t nAlarmType;
    double dbSpeed;
    double dbDistance;
    uint8_t byReserved[1032];
};
static_assert(sizeof(VehiclePeripheralAlarmEventInfo) == 2008);
void Fields(Io& io, VehiclePeripheralAlarmEventInfo& r);

struct OverLoadEventInfo : StreamEvent
{
    uint32_t nEnteredTotal;
    uint32_t nExitedTotal;
    uint32_t nInsideTotal;
    uint8_t byReserved[1024];
};
static_assert(sizeof(OverLoadEventInfo) == 1080);
void Fields(Io& io, OverLoadEventInfo& r);

struct TimeToPowerOffEventInfo : StreamEvent
{
    uint32_t nCountdown;
};
static_assert(sizeof(TimeToPowerOffEventInfo) == 48);
void Fields(Io& io, TimeToPowerOffEventInfo& r);

struct ClearCarEventInfo : StreamEvent
{
    uint8_t byReserved[1020];
};
static_assert(sizeof(ClearCarEventInfo) == 1064);

struct PreventFreeRideEventInfo : WithIndex, WithTime, WithName<>
{
    char szDeviceID[20];
    int32_t nExceptionType;
    int32_t nGetOnBusPeople;
    int32_t nGetOffBusPeople;
    int32_t nInputNumber;
    int32_t nOutputNumber;
    uint8_t byReserved[512];
};
static_assert(sizeof(PreventFreeRideEventInfo) == 720);
void Fields(Io& io, PreventFreeRideEventInfo& r);

struct TicketInfoReportEventInfo : NumberedEvent, WithName<256>
{
    uint32_t nFlag;
    char szCitizenID[32];
    DateTime stuDepartureTime;
    char szDestination[256];
    char szScheduleID[64];
};
static_assert(sizeof(TicketInfoReportEventInfo) == 696);
void Fields(Io& io, TicketInfoReportEventInfo& r);

inline constexpr const char* kControlledTypes[] = {"", "FocalCar", "GuaranteeCar", "FollowCar", "Other"};
using ControlledType = Named<kControlledTypes>;

struct AlarmZodGPSEventInfo : NumberedEvent
{
    GpsInfo stuGPS;
    ControlledType emControlledType;
    char szPlateNumber[64];
    uint8_t byReserved[1028];
};
static_assert(sizeof(AlarmZodGPSEventInfo) == 1928);
void Fields(Io& io, AlarmZodGPSEventInfo& r);

struct LawEnforcementInfoEventInfo : WithAction
{
    GpsInfo stuGPS;
    char szUserID[32];
    char szUserName[128];
    uint8_t byReserved[8];
};
static_assert(sizeof(LawEnforcementInfoEventInfo) == 952);
void Fields(Io& io, LawEnforcementInfoEventInfo& r);

struct VehicleInOutEventInfo : StreamEvent, WithEventID, WithName<>
{
    Owned<RadarObject> pstuObjectList;
    int32_t nObjectListNum;
    int32_t nFlowPacketsNum;
    RadarFlowPacket stuFlowPackets[8];
    double dbRadarInstallAngle;
    uint8_t byReserved[1016];
};
static_assert(sizeof(VehicleInOutEventInfo) == 3584);
void Fields(Io& io, VehicleInOutEventInfo& r);

// TiredPhysiological, TrafficDriverCalling, TrafficDriverSmoking, TrafficDriverLowerHead, TrafficDriverLookAround,
// TrafficDriverLeavePost, TrafficDriverYawn
struct TiredPhysiologicalEventInfo : NumberedEvent
{
    GpsInfo stuGPS;
    uint8_t byReserved[512];
};
static_assert(sizeof(TiredPhysiologicalEventInfo) == 1344);
void Fields(Io& io, TiredPhysiologicalEventInfo& r);

struct DriverNotConfirmEventInfo : ActionEvent, WithPts
{
    uint8_t byReserved[512];
};
static_assert(sizeof(DriverNotConfirmEventInfo) == 560);

struct FaceInfoCollectEventInfo : ActionEvent, WithPts
{
    char szUserID[32];
    uint8_t byReserved[512];
};
static_assert(sizeof(FaceInfoCollectEventInfo) == 592);
void Fields(Io& io, FaceInfoCollectEventInfo& r);

// SwipeOverTime, DrivingWithoutCard
struct SwipeOverTimeEventInfo : WithTime
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(SwipeOverTimeEventInfo) == 1060);

struct Oil4GOverFlowEventInfo : WithPts, WithIndex, WithTime
{
    int32_t nFlowRateCur;
    int32_t nFlowRateMax;
    uint8_t byReserved[1028];
};
static_assert(sizeof(Oil4GOverFlowEventInfo) == 1088);
void Fields(Io& io, Oil4GOverFlowEventInfo& r);

struct TirePressureAlarmEventInfo : NumberedEvent
{
    uint32_t nAlarmType;
    float flHighLimit;
    float flLowLimit;
    float flCurValue;
    uint8_t byReserved[512];
};
static_assert(sizeof(TirePressureAlarmEventInfo) == 584);
void Fields(Io& io, TirePressureAlarmEventInfo& r);

struct BatteryTemperatureEventInfo : WithIndex, WithTime
{
    float flTemperature;
    uint8_t byReserved[1024];
};
static_assert(sizeof(BatteryTemperatureEventInfo) == 1068);
void Fields(Io& io, BatteryTemperatureEventInfo& r);

struct GpsNotAlignedEventInfo : ActionEvent
{
    QX_DateTimeEx stuStartTime;
    uint8_t byReserved[988];
};
static_assert(sizeof(GpsNotAlignedEventInfo) == 1064);
void Fields(Io& io, GpsNotAlignedEventInfo& r);

struct VideoBlindEventInfo : NumberedEvent, RealTime
{
    QX_DateTimeEx stuStartTime;
    GpsInfo stuGPS;
    uint8_t byReserved[2048];
};
static_assert(sizeof(VideoBlindEventInfo) == 2960);
void Fields(Io& io, VideoBlindEventInfo& r);

struct VideoLossEventInfo : StreamEvent, WithPts, RealTime
{
    QX_DateTimeEx stuStartTime;
    GpsInfo stuGPS;
    int32_t nViFormat;
    uint8_t byReserved[2044];
};
static_assert(sizeof(VideoLossEventInfo) == 2960);
void Fields(Io& io, VideoLossEventInfo& r);

struct PassengerCardCheckEventInfo
{
    int32_t bEventConfirm;
    char szCardNum[64];
    GpsInfo stuGPS;
    QX_DateTimeEx stuDataUTC;
    int32_t nUTC;
    uint8_t byReserved[1024];
};
static_assert(sizeof(PassengerCardCheckEventInfo) == 1912);
void Fields(Io& io, PassengerCardCheckEventInfo& r);

struct PoliceCheckEventInfo : WithSize<PoliceCheckEventInfo>, StreamEvent, WithPts, WithSignedEventID, WithName<32>
{
    char szID[32];
    DriverSigning emType;
    GpsInfo stuGPS;
    char szComment[1024];
};
static_assert(sizeof(PoliceCheckEventInfo) == 1928);
void Fields(Io& io, PoliceCheckEventInfo& r);

struct PoliceRecordProgressEventInfo : WithAction, WithIndex
{
    uint32_t nTotalSize;
    uint32_t nTransfer;
    uint8_t byReserved[1024];
};
static_assert(sizeof(PoliceRecordProgressEventInfo) == 1040);
void Fields(Io& io, PoliceRecordProgressEventInfo& r);

struct PolicePluginEventInfo : WithAction, WithIndex
{
    uint32_t nState;
    char szSN[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(PolicePluginEventInfo) == 1068);
void Fields(Io& io, PolicePluginEventInfo& r);

struct GPSStatusEventInfo
{
    GpsInfo stuGPS;
};
static_assert(sizeof(GPSStatusEventInfo) == 776);
void Fields(Io& io, GPSStatusEventInfo& r);

struct RemoteDeviceGPSEventInfo : WithAction, WithIndex
{
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RemoteDeviceGPSEventInfo) == 1808);
void Fields(Io& io, RemoteDeviceGPSEventInfo& r);

// VehicleTurnover, VehicleCollision
struct VehicleTurnoverEventInfo : WithTime, WithActionByte
{
    GpsInfo stuGPS;
    uint8_t byReserved[984];
};
static_assert(sizeof(VehicleTurnoverEventInfo) == 1800);
void Fields(Io& io, VehicleTurnoverEventInfo& r);

struct VehicleConfirmInfoEventInfo : WithSize<VehicleConfirmInfoEventInfo>, WithActionByte
{
    GpsInfo stuGPS;
    char szInfo[128];
    uint8_t byReserved[8];
};
static_assert(sizeof(VehicleConfirmInfoEventInfo) == 920);
void Fields(Io& io, VehicleConfirmInfoEventInfo& r);

struct VehicleLargeAngleEventInfo : WithSize<VehicleLargeAngleEventInfo>, WithIndex, WithActionByte
{
    GpsInfo stuGPS;
};
static_assert(sizeof(VehicleLargeAngleEventInfo) == 792);
void Fields(Io& io, VehicleLargeAngleEventInfo& r);

struct RegisterOffEventInfo : WithSize<RegisterOffEventInfo>, WithActionByte
{
    GpsInfo stuGPS;
    uint8_t byReserved[8];
};
static_assert(sizeof(RegisterOffEventInfo) == 792);
void Fields(Io& io, RegisterOffEventInfo& r);

struct AlarmFallingEventInfo : WithSize<AlarmFallingEventInfo>, RealTime, WithActionByte
{
    char szUserID[32];
    char szUserName[128];
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(AlarmFallingEventInfo) == 2008);
void Fields(Io& io, AlarmFallingEventInfo& r);

// BusSharpTurn, BusSharpAccelerate, BusSharpDecelerate
struct BusSharpTurnEventInfo : WithSize<BusSharpTurnEventInfo>, WithTime
{
    GpsInfo stuGPS;
    uint8_t byReserved[8];
};
static_assert(sizeof(BusSharpTurnEventInfo) == 824);
void Fields(Io& io, BusSharpTurnEventInfo& r);

struct BusScramEventInfo
{
    uint32_t dwSize = sizeof(BusScramEventInfo);
    uint8_t byReserved[4];
    GpsInfo stuGPS;
};
static_assert(sizeof(BusScramEventInfo) == 784);
void Fields(Io& io, BusScramEventInfo& r);

inline constexpr NamedNumber kOnOrOff[] = {{"On", 1}, {"Off", 2}};
using OnOrOff = Named<kOnOrOff, 2>;

struct VehicleACCEventInfo : WithSize<VehicleACCEventInfo>, WithNotStarted, WithTime
{
    OnOrOff emStatus;
    GpsInfo stuGPS;
    OnOrOff emConstantElectricStatus;
    uint32_t nTotalMileage;
    QX_DateTimeEx stuStartTime;
    GpsInfo stuStartGPS;
};
static_assert(sizeof(VehicleACCEventInfo) == 1648);
void Fields(Io& io, VehicleACCEventInfo& r);

struct VehicleStandingOverTimeEventInfo
{
    uint32_t dwSize = sizeof(VehicleStandingOverTimeEventInfo);
    GpsInfo stuGPS;
    DateTime stuTime;
    QX_DateTimeEx stuDataUTC;
    uint32_t nUTC;
    int32_t bEventConfirm;
    uint32_t nParkingTime;
    char szDeviceID[32];
    int32_t nEnclosureStatus;
    uint8_t byReserved[12];
};
static_assert(sizeof(VehicleStandingOverTimeEventInfo) == 904);
void Fields(Io& io, VehicleStandingOverTimeEventInfo& r);

struct SOSAlertEventInfo : WithPts, WithIndex, WithTime, WithEventID
{
    char szPlateNumber[128];
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SOSAlertEventInfo) == 1984);
void Fields(Io& io, SOSAlertEventInfo& r);

struct EmergencyEventInfo : WithSize<EmergencyEventInfo>, WithAction, WithDateTime
{
    uint32_t nID;
    GpsInfo stuGPS;
    char szIMEI[16];
    uint32_t nDistance;
    char szPlateNumber[64];
    char szReplyNumber[16];
    char szLine[64];
};
static_assert(sizeof(EmergencyEventInfo) == 984);
void Fields(Io& io, EmergencyEventInfo& r);

}  // namespace kt::events
