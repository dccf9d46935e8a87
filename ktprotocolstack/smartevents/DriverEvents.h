// Drivers, and the vehicles they drive, as the recorder on board sees them.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DriverEvent : SmartEvent, WithVideoPath, WithRelatedVideos  // of one driver, with videos
{
    GpsInfo stuGPS;
    char szDriverID[32];
};
void Fields(Io& io, DriverEvent& r);

struct NotClearCarEventInfo : SmartEvent
{
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, NotClearCarEventInfo& r);
using NonWorkingTimeEventInfo = NotClearCarEventInfo;
using OverLoadEventInfo = NotClearCarEventInfo;
using SOSAlertEventInfo = NotClearCarEventInfo;

struct TiredPhysiologicalEventInfo : DriverEvent
{
};

struct TrafficDriverLowerHeadEventInfo : DriverEvent
{
};
using InfraredBlockEventInfo = TrafficDriverLowerHeadEventInfo;
using TrafficDriverLeavePostEventInfo = TrafficDriverLowerHeadEventInfo;
using TrafficDriverLookAroundEventInfo = TrafficDriverLowerHeadEventInfo;
using TrafficDriverYawnEventInfo = TrafficDriverLowerHeadEventInfo;

struct BusSharpTurnEventInfo : SmartEvent
{
    GpsInfo stuGPS;
};
void Fields(Io& io, BusSharpTurnEventInfo& r);

struct HighSpeedEventInfo : SmartEvent
{
    GpsInfo stuGPS;
    int32_t nSpeedLimit;
    int32_t nCurSpeed;
    int32_t nMaxSpeed;
    QX_DateTimeEx stuStartTime;
    char szDriverID[32];
    float fOverSpeedMileage;
};
void Fields(Io& io, HighSpeedEventInfo& r);

struct ForwardCollisionWarnningEventInfo : DriverEvent
{
    int32_t nObjectType;
    float fHorizontalDistance;
    float fParallelDistance;
    int32_t nTargetCoordsX;
    int32_t nTargetCoordsY;
    int32_t nTargetCoordsHeight;
    int32_t nTargetCoordsWidth;
};
void Fields(Io& io, ForwardCollisionWarnningEventInfo& r);

struct LaneDeparture
{
    int32_t nDepartureStatus;
    float fDepartureDistance;
    float fDepartureAngle;
};
void Fields(Io& io, LaneDeparture& r);

struct LaneDepartureWarnningEventInfo : DriverEvent
{
    LaneDeparture stuMediResult;
};
void Fields(Io& io, LaneDepartureWarnningEventInfo& r);

struct VehicleDistanceNearEventInfo : DriverEvent
{
    float fHorizontalDistance;
    float fParallelDistance;
    int32_t nTargetCoordsX;
    int32_t nTargetCoordsY;
    int32_t nTargetCoordsHeight;
    int32_t nTargetCoordsWidth;
};
void Fields(Io& io, VehicleDistanceNearEventInfo& r);

struct TrafficDriverAbnormalEventInfo : DriverEvent
{
};

struct TrafficDriverChangeEventInfo : SmartEvent, WithVideoPath
{
    GpsInfo stuGPS;
    char szPrevDriverID[32];
    char szCurDriverID[32];
};
void Fields(Io& io, TrafficDriverChangeEventInfo& r);

struct DriveAssistantAlarmEventInfo : SmartEvent
{
    char szClass[16];
    uint32_t dwForwardCollideFlag;
    uint32_t dwForwardCollideReportFlag;
    float fForwardCollideTime;
    uint32_t dwTooCloseFlag;
    uint32_t dwTooCloseReportFlag;
    uint32_t dwDepartureState;
    uint32_t dwDepartureReportState;
    uint32_t dwDepartureLaneType;
    uint32_t dwSolidLaneChangeFlag;
    uint32_t dwSolidLaneChangeReportFlag;
    ImageInfo stuImageInfo;
    uint32_t dwFrontCarGoFlag;
    uint32_t dwPedestrianOnZebraFlag;
    uint32_t dwPedestrianOnZebraDiscourtesyFlag;
    uint32_t dwTrafficLightStateFlag;
    uint32_t dwTrafficSignsHighSpeed;
    uint32_t dwTrafficSignsLowSpeed;
    char szForwardCollideObjectType[16];
};
void Fields(Io& io, DriveAssistantAlarmEventInfo& r);

struct DriverMismatchCertificateEventInfo : SmartEvent
{
    GpsInfo stuGPS;
    char szFaceID[32];
    char szDriverOrganization[32];
    char szCardID[32];
    char szCardOrganization[32];
};
void Fields(Io& io, DriverMismatchCertificateEventInfo& r);

struct DriverMismatchVehicleEventInfo : SmartEvent
{
    GpsInfo stuGPS;
    char szFaceID[32];
    char szDriverOrganization[32];
    char szVehicleOrganization[32];
};
void Fields(Io& io, DriverMismatchVehicleEventInfo& r);

struct CertificateMismatchVehicleEventInfo : SmartEvent
{
    GpsInfo stuGPS;
    char szCardID[32];
    char szCardOrganization[32];
    char szVehicleOrganization[32];
};
void Fields(Io& io, CertificateMismatchVehicleEventInfo& r);

struct PositionSnapEventInfo : SmartEvent
{
    char szType[64];
    int32_t nPresetID;
    char szPresetName[64];
    GpsPosition stuGPS;
    int32_t nAbsposition[3];
};
void Fields(Io& io, PositionSnapEventInfo& r);

struct SchoolBusSwipeCardEventInfo : SmartEvent
{
    char szCardID[64];
    QX_DateTimeEx stuSwipeTime;
    char szSiteName[64];
    SiteType emSiteType;
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    GpsInfo stuGPS;
};
void Fields(Io& io, SchoolBusSwipeCardEventInfo& r);

struct PassengerFlowAlarmEventInfo : SmartEvent
{
    int32_t nAlarmType;
    DateTime stuTime;
    GpsInfo stuGPS;
    char szCarNo[12];
    uint32_t dwPassengerNum;
};
void Fields(Io& io, PassengerFlowAlarmEventInfo& r);

}  // namespace kt::smartevents
