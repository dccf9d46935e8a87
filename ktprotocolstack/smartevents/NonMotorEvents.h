// Bicycles and the like where and how they must not be, and vehicles among them.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_RUN_YELLOW_LIGHT_INFO : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nLightState;
    QX_DateTimeEx stuRedLightUTC;
    int32_t nYellowLightPeriod;
    uint8_t byRedLightMargin;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_RUN_YELLOW_LIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_IN_MOTOR_ROUTE_INFO : NonMotorTrafficEvent, WithGroup, WithRecordFile
{
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_IN_MOTOR_ROUTE_INFO& r);

struct DEV_EVENT_TRAFFIC_VIDEO_ANALYSE_PRE_SNAP_INFO : TrafficEvent
{
    int32_t nParkingSpaceStatus;
    int32_t nCurrentParkingSpaceStatus;
    int32_t nFeaturePicAreaNum;
    ShortPoint stuFeaturePicArea[10];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VIDEO_ANALYSE_PRE_SNAP_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO : NonMotorTrafficEvent, WithUnsignedGroup, WithCommPaths
{
    SceneClass emClass;
    uint32_t dwPresetID;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO& r);
using DEV_EVENT_TRAFFIC_NON_MOTOR_WITHOUT_SAFEHAT_INFO = DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO;

struct DEV_EVENT_TRAFFIC_NON_MOTOR_HOLD_UMBRELLA_INFO : SmartEvent, WithUnsignedGroup, WithCommPaths
{
    SceneClass emClass;
    uint32_t dwPresetID;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
    int32_t nLane;
    int32_t nSequence;
    EventCommInfo stuCommInfo;
    TrafficCarInfo stuTrafficCar;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_HOLD_UMBRELLA_INFO& r);

struct DEV_EVENT_TRAFFIC_JAM_STOP_ON_ZEBRA_CROSSING_INFO : SmartEvent, WithGroupOrZero, WithCommPaths
{
    int32_t nSequence;
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    KT_MSG_OBJECT stuVehicle;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_JAM_STOP_ON_ZEBRA_CROSSING_INFO& r);

struct DEV_EVENT_NON_MOTOR_ENTRYING_INFO : SmartEvent
{
    int32_t nRuleID;
    int32_t nSequence;
    SceneClass emClass;
    int32_t nObjectsNum;
    NonMotorObject stuObjects[8];
    SCENE_IMAGE_INFO_EX stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_NON_MOTOR_ENTRYING_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_RUN_RED_LIGHT_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nSequence;
    int32_t nLane;
    NonMotorObject stuNonMotor;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_RUN_RED_LIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO : NonMotorTrafficEvent, WithGroupOrZero, WithCommPaths
{
    uint32_t dwRuleID;
    int32_t nTriggerType;  // one above the device's number
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_OVER_STOP_LINE_INFO : NonMotorTrafficEvent, WithGroupOrZero, WithCommPaths
{
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_OVER_STOP_LINE_INFO& r);

struct DEV_EVENT_FIRE_LANE_DETECTION_INFO : NonMotorTrafficEvent, WithGroupOrZero
{
    int32_t nRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    BOOL bSceneImage;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    MoveState emMoveState;
    OpenOrClose emOilCapState;
};
void Fields(Io& io, DEV_EVENT_FIRE_LANE_DETECTION_INFO& r);

}  // namespace kt::smartevents
