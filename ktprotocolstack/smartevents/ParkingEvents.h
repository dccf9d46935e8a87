// Vehicles that park, wait or drive where they must not, and pictures taken by hand.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct TrafficParkingEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    QX_DateTimeEx stuStartParking;
    int32_t nSequence;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwFlags;
    Resolution stuResolution;
    BOOL bExistAlarmRecord;
    uint32_t dwAlarmRecordSize;
    char szAlarmRecordPath[256];
    char szFTPPath[256];
    int32_t emClass;
    uint8_t byReserved2[128];
    uint8_t byPreAlarm;
    uint8_t byReserved3[3];
    GpsPosition stuGPS;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    uint32_t dwPtzPresetId;
    char szSN[32];
    uint8_t byReserved4[184];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
    uint32_t dwParkingDuration;
    BOOL bRealUTC;
    uint32_t dwReserved5;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved6[1020];
};
void Fields(Io& io, TrafficParkingEventInfo& r);

struct ParkingInfo
{
    uint32_t dwChannel;  // 0xFFFFFFFF: not given
    uint32_t dwStatus;
    char szPlateNumber[64];
    char szParkingNo[32];
    uint8_t byReserved[128];
};
void Fields(Io& io, ParkingInfo& r);

struct TrafficManualSnapEventInfo : EventInfoHeader
{
    int32_t nLane;
    char szSerialNo[64];
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    uint32_t dwReserved;
    TrafficCarInfo stuTrafficCar;
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t emOpenStrobeState;
    uint8_t byReserved2[1];
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    int32_t nParkingInfoNum;
    uint8_t byReserved3[500];
    uint32_t dwRough;
    uint32_t dwTare;
    uint32_t dwNet;
    uint8_t byReserved4[500];
    CommInfoWithPaths stuCommInfo;
    ParkingInfo stuParkingInfo[32];
};
void Fields(Io& io, TrafficManualSnapEventInfo& r);

struct TrafficNoPassingEventInfo
{
    int32_t nChannelID;
    char szName[128];
    int32_t nTriggerType;
    uint32_t nPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nUTCMS;
    int32_t nMark;
    int32_t nSequence;
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[3];
    TrafficCarInfo stuTrafficCar;
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t nRepeat;
    uint8_t byReserved2[3];
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nFrameSequence;
    int32_t nSource;
    GpsPosition stuGPS;
    uint8_t byReserved3[984];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficNoPassingEventInfo& r);

struct TrafficStayEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[1016];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficStayEventInfo& r);

struct TrafficVehicleInRouteEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    uint32_t dwReserved;
    TrafficCarInfo stuTrafficCar;
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved2[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    int32_t emClass;
    uint8_t byReserved3[1012];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficVehicleInRouteEventInfo& r);

struct TrafficPedestrainPriorityEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nLane;
    double dbInitialUTC;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    TrafficCarInfo stuTrafficCar;
    Resolution stuResolution;
    GpsPosition stuGPS;
    uint8_t byReserved2[988];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficPedestrainPriorityEventInfo& r);

struct RouteEvent : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    TrafficCarInfo stuTrafficCar;
    Resolution stuResolution;
};
void Fields(Io& io, RouteEvent& r);

struct TrafficVehicleInBusRouteEventInfo : RouteEvent
{
    GpsPosition stuGPS;
    uint8_t byReserved[980];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficVehicleInBusRouteEventInfo& r);

struct TrafficBackingEventInfo : RouteEvent
{
    int32_t emClass;
    uint8_t byReserved[128];
    GpsPosition stuGPS;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved2[836];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficBackingEventInfo& r);

struct TrafficParkingOnYellowBoxEventInfo : EventInfoHeader
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nInterval1;
    int32_t nInterval2;
    int32_t nFollowTime;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    TrafficCarInfo stuTrafficCar;
    GpsPosition stuGPS;
    uint8_t byReserved2[984];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficParkingOnYellowBoxEventInfo& r);

}  // namespace kt::smartevents
