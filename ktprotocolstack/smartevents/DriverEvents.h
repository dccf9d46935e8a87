// Drivers, and the vehicles they drive, as the recorder on board sees them.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct NotClearCarEventInfo
{
    int32_t nChannelID;
    QX_DateTimeEx stuUTC;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[1024];
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, NotClearCarEventInfo& r);

struct TiredPhysiologicalEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nAction;
    GpsInfo stuGPS;
    char szDriverID[32];
    char szVideoPath[256];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
    uint8_t byReserved2[740];
};
void Fields(Io& io, TiredPhysiologicalEventInfo& r);

struct TrafficDriverLowerHeadEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GpsInfo stuGPS;
    char szDriverID[32];
    char szVideoPath[256];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
    uint8_t byReserved2[740];
};
void Fields(Io& io, TrafficDriverLowerHeadEventInfo& r);

struct BusSharpTurnEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nAction;
    GpsInfo stuGPS;
    uint8_t byReserved2[1024];
};
void Fields(Io& io, BusSharpTurnEventInfo& r);

struct HighSpeedEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    GpsInfo stuGPS;
    int32_t nSpeedLimit;
    int32_t nCurSpeed;
    int32_t nMaxSpeed;
    QX_DateTimeEx stuStartTime;
    char szDriverID[32];
    float fOverSpeedMileage;
    uint8_t byReserved[988];
};
void Fields(Io& io, HighSpeedEventInfo& r);

struct ForwardCollisionWarnningEventInfo
{
    int32_t nChannelID;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nAction;
    GpsInfo stuGPS;
    char szDriverID[32];
    char szVideoPath[256];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
    int32_t nObjectType;
    float fHorizontalDistance;
    float fParallelDistance;
    int32_t nTargetCoordsX;
    int32_t nTargetCoordsY;
    int32_t nTargetCoordsHeight;
    int32_t nTargetCoordsWidth;
    uint8_t byReserved[712];
};
void Fields(Io& io, ForwardCollisionWarnningEventInfo& r);

struct LaneDeparture
{
    int32_t nDepartureStatus;
    float fDepartureDistance;
    float fDepartureAngle;
};
void Fields(Io& io, LaneDeparture& r);

struct LaneDepartureWarnningEventInfo
{
    int32_t nChannelID;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nAction;
    GpsInfo stuGPS;
    char szDriverID[32];
    char szVideoPath[256];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
    LaneDeparture stuMediResult;
    uint8_t byReserved[728];
};
void Fields(Io& io, LaneDepartureWarnningEventInfo& r);

struct VehicleDistanceNearEventInfo
{
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    GpsInfo stuGPS;
    char szDriverID[32];
    char szVideoPath[256];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
    float fHorizontalDistance;
    float fParallelDistance;
    int32_t nTargetCoordsX;
    int32_t nTargetCoordsY;
    int32_t nTargetCoordsHeight;
    int32_t nTargetCoordsWidth;
    uint8_t byReserved[716];
};
void Fields(Io& io, VehicleDistanceNearEventInfo& r);

struct TrafficDriverAbnormalEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    GpsInfo stuGPS;
    QX_DateTimeEx stuUTC;
    char szVideoPath[256];
    char szDriverID[32];
    uint8_t byReserved[740];
};
void Fields(Io& io, TrafficDriverAbnormalEventInfo& r);

struct TrafficDriverChangeEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    GpsInfo stuGPS;
    QX_DateTimeEx stuUTC;
    char szPrevDriverID[32];
    char szCurDriverID[32];
    char szVideoPath[256];
    uint8_t byReserved[772];
};
void Fields(Io& io, TrafficDriverChangeEventInfo& r);

struct DriveAssistantAlarmEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szName[128];
    char szClass[16];
    double dbPTS;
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
    uint8_t byReserved[504];
    uint32_t dwFrontCarGoFlag;
    uint32_t dwPedestrianOnZebraFlag;
    uint32_t dwPedestrianOnZebraDiscourtesyFlag;
    uint32_t dwTrafficLightStateFlag;
    uint32_t dwTrafficSignsHighSpeed;
    uint32_t dwTrafficSignsLowSpeed;
    char szForwardCollideObjectType[16];
    uint8_t byReserved2[1024];
};
void Fields(Io& io, DriveAssistantAlarmEventInfo& r);

struct DriverMismatchCertificateEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    GpsInfo stuGPS;
    char szFaceID[32];
    char szDriverOrganization[32];
    uint8_t byReserved[256];
    char szCardID[32];
    char szCardOrganization[32];
    uint8_t byReserved2[1280];
};
void Fields(Io& io, DriverMismatchCertificateEventInfo& r);

struct DriverMismatchVehicleEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    GpsInfo stuGPS;
    char szFaceID[32];
    char szDriverOrganization[32];
    uint8_t byReserved[256];
    char szVehicleOrganization[32];
    uint8_t byReserved2[1280];
};
void Fields(Io& io, DriverMismatchVehicleEventInfo& r);

struct CertificateMismatchVehicleEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    GpsInfo stuGPS;
    char szCardID[32];
    char szCardOrganization[32];
    uint8_t byReserved[256];
    char szVehicleOrganization[32];
    uint8_t byReserved2[1280];
};
void Fields(Io& io, CertificateMismatchVehicleEventInfo& r);

struct PositionSnapEventInfo : ActionHeaderUTC
{
    char szType[64];
    int32_t nPresetID;
    char szPresetName[64];
    GpsPosition stuGPS;
    int32_t nAbsposition[3];
    uint8_t byReserved[1024];
};
void Fields(Io& io, PositionSnapEventInfo& r);

struct SchoolBusSwipeCardEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    char szCardID[64];
    QX_DateTimeEx stuSwipeTime;
    char szSiteName[64];
    int32_t emSiteType;
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
void Fields(Io& io, SchoolBusSwipeCardEventInfo& r);

struct PassengerFlowAlarmEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    int32_t nAlarmType;
    DateTime stuTime;
    GpsInfo stuGPS;
    char szCarNo[12];
    uint32_t dwPassengerNum;
    uint8_t byReserved[1024];
};
void Fields(Io& io, PassengerFlowAlarmEventInfo& r);

}  // namespace kt::smartevents
