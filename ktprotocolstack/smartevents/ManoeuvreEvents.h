// Vehicles that turn, change lanes, speed up or stop where and how they must not.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO : NonMotorTrafficEvent, WithUnsignedGroup
{
    uint32_t dwRuleID;
    QX_DateTimeEx stuStartParking;
    int32_t nTriggerType;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    uint32_t dwParkingDuration;
    uint8_t byPreAlarm;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO& r);

struct DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO : NonMotorTrafficEvent
{
    int32_t nTriggerType;
    uint32_t dwEventType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO& r);
using DEV_EVENT_TRAFFIC_TURN_SHARP_INFO = DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO;

struct DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO : NonMotorTrafficEvent
{
    uint32_t dwEventType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO& r);

struct DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO : TrafficEvent
{
};
using DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_CALLING_INFO = DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO;

struct DEV_EVENT_TRAFFIC_NOT_AFTER_HORIZONTAL_PEOPLE_INFO : TrafficEvent
{
};

struct DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO : TrafficEvent
{
    uint32_t dwEventType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO& r);

struct DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO : NonMotorTrafficEvent
{
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nTriggerType;
    BOOL bViolationType[2];
    GpsInfo stuGPSInfo;
    DateTime stuStartTime;
    DateTime stuStopTime;
    int32_t nMaximumSpeed;
    int32_t nAverageSpeed;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO& r);

struct DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO& r);

struct DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO : GroupedEvent
{
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nSpeed;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO& r);

struct DEV_EVENT_TRAFFIC_VEHICLE_DRIVE_ON_LINE_INFO : NonMotorTrafficEvent
{
};

struct DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO : TrafficEvent, WithGroupUnread
{
    uint32_t dwEventType;
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO& r);

struct DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO : TrafficEvent
{
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO& r);

}  // namespace kt::smartevents
