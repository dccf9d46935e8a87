// Vehicles that break rules, are wanted or stand out, and alarms raised by hand.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO : TrafficEvent, WithIntegerGroup
{
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO& r);

struct DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO : TrafficEvent, WithUnsignedGroup
{
    char szCategory[32];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO& r);

struct DEV_EVENT_TRAFFIC_PLATE_OCCLUSION_INFO : TrafficEvent, WithUnsignedGroup
{
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PLATE_OCCLUSION_INFO& r);

struct DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO : TrafficEvent, WithIntegerGroup
{
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO& r);

struct DEV_EVENT_TRAFFIC_WRONG_TURN_LIGHT_INFO : TrafficEvent, WithGroupOrZero, WithCommPaths
{
    char szDriverID[32];
    int32_t nTriggerType;
    GpsInfo stuGPSInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_WRONG_TURN_LIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO : TrafficEvent, WithGroupOrZero
{
    KT_MSG_OBJECT stuObjects[50];
    int32_t nObjectsNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO& r);

struct DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO : TrafficEvent, WithGroup, WithVideoPath, WithCommPaths
{
    int32_t nTriggerType;
    SafeBeltState emMainSeat;
    SafeBeltState emSlaveSeat;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO& r);

struct DEV_EVENT_TRAFFIC_ASSISTANT_WITHOUT_SAFE_BELT_INFO : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ASSISTANT_WITHOUT_SAFE_BELT_INFO& r);

struct DEV_EVENT_CAR_DRIVING_IN_INFO : TrafficEvent, WithGroupOrZero
{
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_CAR_DRIVING_IN_INFO& r);
using DEV_EVENT_CAR_DRIVING_OUT_INFO = DEV_EVENT_CAR_DRIVING_IN_INFO;

struct DEV_EVENT_TRAFFIC_HEAD_LAMP_OFF_INFO : TrafficEvent, WithGroupOrZero
{
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_HEAD_LAMP_OFF_INFO& r);

struct DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO : TrafficEvent, WithGroupOrZero
{
    uint32_t dwRuleID;
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO& r);
using DEV_EVENT_TRAFFIC_BOARD_DETECT_INFO = DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO;

struct DEV_EVENT_TRAFFIC_VEHICLE_CLEANLINESS_DETECT_INFO : TrafficEvent, WithGroupOrZero
{
    uint32_t dwRuleID;
    int32_t nTriggerType;
    int32_t nCleanValue;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_CLEANLINESS_DETECT_INFO& r);

struct DEV_EVENT_TRAFFIC_NONMOTOR_DETECT_INFO : NonMotorTrafficEvent, WithGroupOrZero
{
    uint32_t dwRuleID;
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NONMOTOR_DETECT_INFO& r);

struct DEV_EVENT_TRAFFIC_VISIBILITY_DETECT_INFO : TrafficEvent, WithGroupOrZero
{
    uint32_t dwRuleID;
    int32_t nTriggerType;
    int32_t nVisibility;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VISIBILITY_DETECT_INFO& r);

struct DEV_EVENT_TRAFFIC_SPEED_CHANGE_DETECTION_INFO : TrafficEvent, WithGroupOrZero
{
    uint32_t dwRuleID;
    int32_t nTriggerType;
    int32_t nSpeedNew;
    int32_t nSpeedOld;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_SPEED_CHANGE_DETECTION_INFO& r);

struct DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO : NonMotorTrafficEvent, WithGroupUnread
{
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO& r);
using DEV_EVENT_TRAFFIC_COUNTERFEIT_PLATE_CAR_INFO = DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO;
using DEV_EVENT_TRAFFIC_FAKE_PLATE_CAR_INFO = DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO;

struct DEV_EVENT_TRAFFIC_MOTORCYCLE_FORBID_INFO : NonMotorTrafficEvent, WithGroupUnread
{
};

struct DEV_EVENT_TRAFFIC_MOTOR_STRICTLY_PROHIBIT_MANNED_INFO : TrafficEvent
{
    int32_t nHumanNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_MOTOR_STRICTLY_PROHIBIT_MANNED_INFO& r);

struct ManualAlarmImage
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
};
void Fields(Io& io, ManualAlarmImage& r);

struct DEV_EVENT_MANUAL_ALARM_INFO : GroupedEvent
{
    int32_t nOwnImageNum;
    ManualAlarmImage stuImage[3];
    GpsInfo stuGPS;
    uint32_t dwACK;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSequence;
    Owned<EventObjectEx> pstuVehicle;
    Owned<EventObjectEx> pstuObject;
    Owned<TrafficCarInfo> pstuTrafficCar;
    Owned<EventCommInfo> pstuCommInfo;
};
void Fields(Io& io, DEV_EVENT_MANUAL_ALARM_INFO& r);

}  // namespace kt::smartevents
