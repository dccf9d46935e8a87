// Vehicles and people that turn, cross, stop or carry what they must not.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct PlateEvent
{
    int32_t nChannelID;
    char szName[128];
    int32_t nTriggerType;
    uint32_t nPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nSource;
    uint32_t dwFlags;
    Resolution stuResolution;
    TrafficCarInfo stuTrafficCar;
};
void Fields(Io& io, PlateEvent& r);

struct TrafficRestrictedPlateEventInfo : PlateEvent
{
    GpsPosition stuGPS;
    uint8_t byReserved[984];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficRestrictedPlateEventInfo& r);

struct TrafficOverStopLineEventInfo : PlateEvent
{
    int32_t nSpeed;
    GpsPosition stuGPS;
    uint8_t byReserved[984];
    CommInfoWithPaths stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[1020];
};
void Fields(Io& io, TrafficOverStopLineEventInfo& r);

struct DriverHabitEvent
{
    int32_t nChannelID;
    char szName[128];
    int32_t nTriggerType;
    uint32_t nPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    EventGroupInfo stuGroup;
    int32_t nLane;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nSource;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nSpeed;
    uint32_t dwFlags;
    Resolution stuResolution;
    CommInfoWithPaths stuCommInfo;
    GpsPosition stuGPS;
    char szDriverID[32];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
};
void Fields(Io& io, DriverHabitEvent& r);

struct TrafficDriverSmokingEventInfo : DriverHabitEvent
{
    uint8_t byReserved[1068];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved2[940];
};
void Fields(Io& io, TrafficDriverSmokingEventInfo& r);

struct TrafficDriverCallingEventInfo : DriverHabitEvent
{
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[1024];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved2[940];
};
void Fields(Io& io, TrafficDriverCallingEventInfo& r);

struct TrafficJamForbidIntoEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    uint32_t nPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    EventGroupInfo stuGroup;
    int32_t nMark;
    int32_t nSource;
    int32_t nSequence;
    int32_t nFrameSequence;
    int32_t nLane;
    uint8_t nRepeat;
    KT_MSG_OBJECT stuObject;
    GpsPosition stuGPS;
    uint8_t byReserved2[984];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    KT_MSG_OBJECT stuVehicle;
    Resolution stuResolution;
};
void Fields(Io& io, TrafficJamForbidIntoEventInfo& r);

struct TrafficPedestrainEventInfo : EventInfoHeader
{
    GroupOrZeroUnsigned stuGroup;
    Resolution stuResolution;
    uint32_t dwFlags;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    int32_t emClass;
    uint8_t byReserved2[128];
    char szMachineName[128];
    char szRoadwayNo[32];
    uint8_t byReserved3[352];
    char szCategory[64];
    uint8_t byReserved4[64];
    Owned<KT_MSG_OBJECT> pstuVehicle;
    uint8_t byReserved5[248];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficPedestrainEventInfo& r);

struct TrafficThrowEventInfo : EventInfoHeader
{
    GroupOrZeroUnsigned stuGroup;
    Resolution stuResolution;
    uint32_t dwFlags;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    int32_t emClass;
    uint8_t byReserved2[128];
    char szMachineName[128];
    char szRoadwayNo[32];
    char szPlateNumber[32];
    char szCategory[32];
    uint8_t byReserved3[288];
    GpsPosition stuGPS;
    uint8_t byReserved4[340];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficThrowEventInfo& r);

struct TrafficIdleEventInfo : EventInfoHeader
{
    EventGroupInfo stuGroup;
    Resolution stuResolution;
    uint32_t dwFlags;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    int32_t nLane;
    uint8_t byReserved2[1024];
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficIdleEventInfo& r);

struct TrafficTurnLeftAfterStraightEventInfo : EventInfoHeader
{
    EventGroupInfo stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nLane;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    uint32_t dwFlags;
    Resolution stuResolution;
    GpsPosition stuGPS;
    uint8_t byReserved2[984];
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficTurnLeftAfterStraightEventInfo& r);

struct TrafficBigBendSmallTurnEventInfo : EventInfoHeader
{
    EventGroupInfo stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nLane;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[1024];
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficBigBendSmallTurnEventInfo& r);

struct TrafficQueueJumpEventInfo : EventInfoHeader
{
    EventGroupInfo stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nLane;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    uint32_t dwFlags;
    Resolution stuResolution;
    EventCommInfo stuCommInfo;
    int32_t nEventType;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[2040];
};
void Fields(Io& io, TrafficQueueJumpEventInfo& r);

struct VehicleSuspiciousCarEventInfo : EventInfoHeader
{
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    uint32_t dwFlags;
    Resolution stuResolution;
    GpsPosition stuGPS;
    uint8_t byReserved2[4100];
};
void Fields(Io& io, VehicleSuspiciousCarEventInfo& r);

struct TrafficTurnRightAfterStraightEventInfo : EventInfoHeader
{
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nLane;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[1012];
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficTurnRightAfterStraightEventInfo& r);

struct TrafficTurnRightAfterPeopleEventInfo : EventInfoHeader
{
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nLane;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint8_t byReserved[2];
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[1012];
    EventCommInfo stuCommInfo;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved3[1020];
};
void Fields(Io& io, TrafficTurnRightAfterPeopleEventInfo& r);

struct TrafficHighBeamEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    GroupOrZero stuGroup;
    uint8_t nRepeat;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    uint32_t dwFlags;
    Resolution stuResolution;
    EventCommInfo stuCommInfo;
    uint8_t byReserved2[1024];
};
void Fields(Io& io, TrafficHighBeamEventInfo& r);

struct TrafficTruckforbidEventInfo
{
    int32_t nChannelID;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    GroupOrZero stuGroup;
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved[1020];
};
void Fields(Io& io, TrafficTruckforbidEventInfo& r);

struct PedestrianJunctionEventInfo
{
    int32_t nChannelID;
    char szName[128];
    int32_t nGroupID;  // those of stuGroup
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nUTCMS;
    uint32_t dwEventID;
    EventGroupInfo stuGroup;
    KT_MSG_OBJECT stuObject;
    int32_t nLane;
    int32_t nSequence;
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
    KT_MSG_OBJECT stuVehicle;
    uint8_t byReserved[336];
};
void Fields(Io& io, PedestrianJunctionEventInfo& r);

struct WaitingEvent
{
    int32_t nChannelID;
    uint32_t dwReserved;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    GroupOrZero stuGroup;
};
void Fields(Io& io, WaitingEvent& r);

struct TrafficCarDistanceShortEventInfo : WaitingEvent
{
    uint8_t byReserved[996];
    EventCommInfo stuCommInfo;
    BOOL bEventType[2];
    uint8_t byReserved2[24];
};
void Fields(Io& io, TrafficCarDistanceShortEventInfo& r);

struct TrafficWaitingAreaEventInfo : WaitingEvent
{
    uint8_t byReserved[1028];
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficWaitingAreaEventInfo& r);

struct TrafficBanEventInfo
{
    int32_t nChannelID;
    int32_t nTriggerType;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    DateTime stuStartParking;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    TrafficCarInfo stuTrafficCar;
    GroupOrZero stuGroup;
    double dbLongitude;
    double dbLatitude;
    double dbAltitude;
    double dbSpeed;
    double dbBearing;
    uint8_t byReserved[1024];
    int32_t nPreAlarm;
    int32_t nSequence;
    uint8_t byReserved2[1024];
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficBanEventInfo& r);

struct TrafficVehicleInEmergencyLaneEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    uint32_t nPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    uint32_t dwReserved;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    uint8_t byReserved2[8];
    NonMotorObject stuNonMotor;
    int32_t nSequence;
    GroupOrZero stuGroup;
    CommInfoWithPaths stuCommInfo;
    uint8_t byReserved3[1024];
};
void Fields(Io& io, TrafficVehicleInEmergencyLaneEventInfo& r);

struct TrafficOverGuideLineEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nLane;
    uint32_t dwReserved;
    KT_MSG_OBJECT stuObject;
    uint32_t dwReserved2;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nTriggerType;
    uint32_t dwMark;
    uint32_t dwSource;
    uint32_t dwFrameSequence;
    uint32_t dwSequence;
    uint32_t dwSpeed;
    GroupOrZero stuGroup;
    CommInfoWithPaths stuCommInfo;
    uint8_t byReserved3[1024];
};
void Fields(Io& io, TrafficOverGuideLineEventInfo& r);

struct TrafficPlateAbnormalEventInfo : ActionHeaderUTC
{
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    double dbPTS;
    uint32_t dwUTCMS;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    uint32_t dwFlags;
    uint8_t byReserved[1020];
};
void Fields(Io& io, TrafficPlateAbnormalEventInfo& r);

struct RadarSpeedLimitAlarmEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szAddress[32];
    int32_t nSpeed;
    QX_DateTimeEx stuUTC;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint8_t byReserved[1156];
};
void Fields(Io& io, RadarSpeedLimitAlarmEventInfo& r);

struct PassChangeEventInfo
{
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwReserved;
    int32_t nPresetID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t emPicType;
    uint8_t byReserved2[1020];
};
void Fields(Io& io, PassChangeEventInfo& r);

}  // namespace kt::smartevents
