// Violations on a road: speed, lanes, jams.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct TrafficOverSpeedEventInfo : EventInfoHeader
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nSpeed;
    SpeedLimit stuSpeedLimit;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[260];
    int32_t emClass;
    uint8_t byReserved3[128];
    GpsPosition stuGPS;
    int32_t nSpeedingPercentage;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved4[564];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    DateTime stuDriveInTime;
    DateTime stuDriveOutTime;
    uint8_t byReserved5[1024];
    BOOL bRealUTC;
    uint32_t dwReserved6;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved7[1020];
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
};
void Fields(Io& io, TrafficOverSpeedEventInfo& r);

struct TrafficUnderSpeedEventInfo : EventInfoHeader
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nSpeed;
    SpeedLimit stuSpeedLimit;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    int32_t nUnderSpeedingPercentage;
    uint32_t dwFlags;
    Resolution stuResolution;
    int32_t emClass;
    uint8_t byReserved2[128];
    GpsPosition stuGPS;
    uint32_t dwReserved3;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved4[820];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    BOOL bRealUTC;
    uint32_t dwReserved5;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved6[1020];
};
void Fields(Io& io, TrafficUnderSpeedEventInfo& r);

struct TrafficJamEventInfo : EventInfoHeader
{
    int32_t nLane;
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byJamLenght;
    uint8_t byReserved[1];
    uint8_t nRepeat;
    QX_DateTimeEx stuStartJaming;
    int32_t nSequence;
    int32_t nAlarmInterval;
    uint32_t dwFlags;
    Resolution stuResolution;
    int32_t nJamRealLength;
    char szEventLongID[52];
    uint8_t byReserved2[80];
    BOOL bHasJamRegionFlag;
    uint32_t dwJamRegionFlag;
    uint8_t byReserved3[872];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficJamEventInfo& r);

struct LaneEvent : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    int32_t nSpeed;
    uint32_t dwFlags;
    Resolution stuResolution;
};
void Fields(Io& io, LaneEvent& r);

struct TrafficWrongRouteEventInfo : LaneEvent
{
    GpsPosition stuGPS;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved[964];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    BOOL bRealUTC;
    uint32_t dwReserved2;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved3[1020];
};
void Fields(Io& io, TrafficWrongRouteEventInfo& r);

struct TrafficCrossLaneEventInfo : LaneEvent
{
    int32_t emClass;
    uint8_t byReserved[128];
    GpsPosition stuGPS;
    uint8_t byReserved2[836];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    BOOL bRealUTC;
    uint32_t dwReserved3;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved4[1020];
};
void Fields(Io& io, TrafficCrossLaneEventInfo& r);

struct TrafficOverYellowLineEventInfo : LaneEvent
{
    BOOL bExistAlarmRecord;
    uint32_t dwAlarmRecordSize;
    char szAlarmRecordPath[256];
    int32_t emClass;
    uint8_t byReserved[132];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved2[524];
    TrafficCarInfo stuTrafficCar;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwReserved3;
    CommInfoWithPaths stuCommInfo;
    BOOL bRealUTC;
    uint32_t dwReserved4;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved5[1020];
};
void Fields(Io& io, TrafficOverYellowLineEventInfo& r);

struct TrafficDrivingOnShoulderEventInfo : LaneEvent
{
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficDrivingOnShoulderEventInfo& r);

struct TrafficYellowPlateInLaneEventInfo : LaneEvent
{
    uint8_t byReserved[1016];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficYellowPlateInLaneEventInfo& r);

}  // namespace kt::smartevents
