// Vehicles that break rules, are wanted or stand out, and alarms raised by hand.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nLane;
    int32_t nSequence;
    EventCommInfo stuCommInfo;
    GroupOrZero stuGroup;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO& r);

struct DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    GroupOrZeroUnsigned stuGroup;
    int32_t nLane;
    int32_t nSequence;
    EventCommInfo stuCommInfo;
    char szCategory[32];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO& r);

struct DEV_EVENT_TRAFFIC_PLATE_OCCLUSION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    GroupOrZeroUnsigned stuGroup;
    int32_t nLane;
    int32_t nSequence;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PLATE_OCCLUSION_INFO& r);

struct DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nLane;
    EventCommInfo stuCommInfo;
    GroupOrZero stuGroup;
    int32_t nSequence;
    int32_t nImageNum;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO& r);

struct DEV_EVENT_TRAFFIC_WRONG_TURN_LIGHT_INFO
{
    int32_t nAction;
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSpeed;
    char szDriverID[32];
    int32_t nTriggerType;
    CommInfoWithPaths stuCommInfo;
    int32_t nSequence;
    GroupOrZero stuGroup;
    TrafficCarInfo stuTrafficCar;
    GpsInfo stuGPS;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_WRONG_TURN_LIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO
{
    int32_t nAction;
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    uint32_t dwLane;
    EventCommInfo stuCommInfo;
    int32_t nSequence;
    GroupOrZero stuGroup;
    TrafficCarInfo stuTrafficCar;
    KT_MSG_OBJECT stuObjects[50];
    int32_t nObjectsNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO& r);

struct DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO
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
    EventGroupInfo stuGroup;
    int32_t nLane;
    int32_t nMark;
    int32_t nFrameSequence;
    int32_t nSource;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    int32_t nSpeed;
    int32_t emMainSeat;
    int32_t emSlaveSeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    GpsPosition stuGPS;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    CommInfoWithPaths stuCommInfo;
    char szVideoPath[256];
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO& r);

struct DEV_EVENT_TRAFFIC_ASSISTANT_WITHOUT_SAFE_BELT_INFO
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
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ASSISTANT_WITHOUT_SAFE_BELT_INFO& r);

struct DEV_EVENT_CAR_DRIVING_IN_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSpeed;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nSequence;
};
void Fields(Io& io, DEV_EVENT_CAR_DRIVING_IN_INFO& r);

struct DEV_EVENT_TRAFFIC_HEAD_LAMP_OFF_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nSequence;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_HEAD_LAMP_OFF_INFO& r);

struct DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwRuleID;
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    EventCommInfo stuCommInfo;
    int32_t nImageNum;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO& r);

struct DEV_EVENT_TRAFFIC_VEHICLE_CLEANLINESS_DETECT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwRuleID;
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    EventCommInfo stuCommInfo;
    int32_t nCleanValue;
    int32_t nImageNum;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_CLEANLINESS_DETECT_INFO& r);

struct DEV_EVENT_TRAFFIC_NONMOTOR_DETECT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwRuleID;
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    int32_t nTriggerType;
    EventCommInfo stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NONMOTOR_DETECT_INFO& r);

struct DEV_EVENT_TRAFFIC_VISIBILITY_DETECT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwRuleID;
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    int32_t nTriggerType;
    EventCommInfo stuCommInfo;
    int32_t nVisibility;
    int32_t nImageNum;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VISIBILITY_DETECT_INFO& r);

struct DEV_EVENT_TRAFFIC_SPEED_CHANGE_DETECTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwRuleID;
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    int32_t nLane;
    int32_t nSpeedNew;
    int32_t nSpeedOld;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_SPEED_CHANGE_DETECTION_INFO& r);

struct DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwEventID;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
    GroupUnread stuGroup;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nSpeed;
    uint32_t dwFlags;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO& r);

struct DEV_EVENT_TRAFFIC_MOTORCYCLE_FORBID_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwEventID;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    GroupUnread stuGroup;
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_MOTORCYCLE_FORBID_INFO& r);

struct DEV_EVENT_TRAFFIC_MOTOR_STRICTLY_PROHIBIT_MANNED_INFO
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
    int32_t nLane;
    int32_t nSequence;
    int32_t nHumanNum;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nSpeed;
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

struct DEV_EVENT_MANUAL_ALARM_INFO
{
    int32_t nAction;
    int32_t nChannelID;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nImageNum;
    ManualAlarmImage stuImage[3];
    GpsInfo stuGPS;
    char szName[128];
    uint32_t dwACK;
    int32_t nGroupID;
    double dbPTS;
    uint32_t dwUTCMS;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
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
