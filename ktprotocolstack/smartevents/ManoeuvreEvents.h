// Vehicles that turn, change lanes, speed up or stop where and how they must not.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    double dbPTS;
    char szName[128];
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwRuleID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    GroupOrZeroUnsigned stuGroup;
    QX_DateTimeEx stuStartParking;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nSequence;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwFlags;
    Resolution stuResolution;
    int32_t emClass;
    GpsPosition stuGPS;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    uint32_t dwParkingDuration;
    uint8_t byPreAlarm;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO& r);

struct DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nLane;
    double dbPTS;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
    int32_t nSequence;
    int32_t nSpeed;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    uint32_t dwEventType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO& r);

struct DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nLane;
    double dbPTS;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
    int32_t nSequence;
    int32_t nSpeed;
    uint32_t dwEventType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO& r);

struct DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    QX_DateTimeEx stuUTC;
    int32_t nLane;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwEventID;
    double dbPTS;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nSequence;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO& r);

struct DEV_EVENT_TRAFFIC_NOT_AFTER_HORIZONTAL_PEOPLE_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nLane;
    double dbPTS;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nSequence;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NOT_AFTER_HORIZONTAL_PEOPLE_INFO& r);

struct DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    QX_DateTimeEx stuUTC;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    char szName[128];
    double dbPTS;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    uint32_t dwEventID;
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    uint32_t dwEventType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO& r);

struct DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    NonMotorObject stuNonMotor;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO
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
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nSource;
    int32_t nSpeed;
    uint32_t dwFlags;
    Resolution stuResolution;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    BOOL bViolationType[2];
    GpsInfo stuGPS;
    DateTime stuStartTime;
    DateTime stuStopTime;
    int32_t nMaximumSpeed;
    int32_t nAverageSpeed;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO& r);

struct DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO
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
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nSource;
    int32_t nSpeed;
    uint32_t dwFlags;
    Resolution stuResolution;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO& r);

struct DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO
{
    char szName[128];
    int32_t nChannelID;
    int32_t nAction;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
    uint32_t dwEventID;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nSpeed;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    uint32_t dwFlags;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO& r);

struct DEV_EVENT_TRAFFIC_VEHICLE_DRIVE_ON_LINE_INFO
{
    char szName[128];
    int32_t nChannelID;
    int32_t nAction;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
    uint32_t dwEventID;
    int32_t nLane;
    int32_t nSequence;
    uint32_t dwFlags;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_DRIVE_ON_LINE_INFO& r);

struct DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwEventType;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    GpsPosition stuGPS;
    GroupUnread stuGroup;
    uint32_t dwFlags;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO& r);

struct DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO& r);

}  // namespace kt::smartevents
