// Bicycles and the like where and how they must not be, and vehicles among them.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_RUN_YELLOW_LIGHT_INFO : EventInfoHeader
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nLightState;
    int32_t nSpeed;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    QX_DateTimeEx stuRedLightUTC;
    int32_t nYellowLightPeriod;
    Resolution stuResolution;
    uint8_t byRedLightMargin;
    char szSourceDevice[260];
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_RUN_YELLOW_LIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_IN_MOTOR_ROUTE_INFO
{
    int32_t nChannelID;
    char szName[128];
    uint8_t nAction;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    EventGroupInfo stuGroup;
    TrafficCarInfo stuTrafficCar;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    uint32_t dwFlags;
    Resolution stuResolution;
    char szRecordFile[128];
    int32_t nLane;
    int32_t nSequence;
    EventCommInfo stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_IN_MOTOR_ROUTE_INFO& r);

struct DEV_EVENT_TRAFFIC_VIDEO_ANALYSE_PRE_SNAP_INFO : EventInfoHeader
{
    uint32_t dwGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    int32_t nParkingSpaceStatus;
    EventCommInfo stuCommInfo;
    int32_t nCurrentParkingSpaceStatus;
    int32_t nFeaturePicAreaNum;
    ShortPoint stuFeaturePicArea[10];
    Resolution stuResolution;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_VIDEO_ANALYSE_PRE_SNAP_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO
{
    int32_t nChannelID;
    char szName[128];
    int32_t nAction;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupOrZeroUnsigned stuGroup;
    int32_t emClass;
    uint32_t dwPresetID;
    uint32_t dwFlags;
    Resolution stuResolution;
    NonMotorObject stuNonMotor;
    int32_t nLane;
    int32_t nSequence;
    CommInfoWithPaths stuCommInfo;
    TrafficCarInfo stuTrafficCar;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_HOLD_UMBRELLA_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupOrZeroUnsigned stuGroup;
    int32_t emClass;
    uint32_t dwPresetID;
    uint32_t dwFlags;
    Resolution stuResolution;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
    int32_t nLane;
    int32_t nSequence;
    CommInfoWithPaths stuCommInfo;
    TrafficCarInfo stuTrafficCar;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_HOLD_UMBRELLA_INFO& r);

struct DEV_EVENT_TRAFFIC_JAM_STOP_ON_ZEBRA_CROSSING_INFO
{
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupOrZero stuGroup;
    int32_t nSequence;
    int32_t nLane;
    uint8_t nRepeat;
    KT_MSG_OBJECT stuObject;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    KT_MSG_OBJECT stuVehicle;
    Resolution stuResolution;
    uint32_t dwFlags;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_JAM_STOP_ON_ZEBRA_CROSSING_INFO& r);

struct DEV_EVENT_NON_MOTOR_ENTRYING_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nRuleID;
    int32_t nSequence;
    int32_t emClass;
    int32_t nObjectsNum;
    NonMotorObject stuObjects[8];
    SCENE_IMAGE_INFO_EX stuSceneImage;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_NON_MOTOR_ENTRYING_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_RUN_RED_LIGHT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nSequence;
    int32_t nLane;
    NonMotorObject stuNonMotor;
    EventCommInfo stuCommInfo;
    GroupOrZeroUnsigned stuGroup;
    Resolution stuResolution;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_RUN_RED_LIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    GroupOrZero stuGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwRuleID;
    int32_t nTriggerType;  // one above the device's number
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSpeed;
    int32_t nSequence;
    CommInfoWithPaths stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    uint32_t dwFlags;
    Resolution stuResolution;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO& r);

struct DEV_EVENT_TRAFFIC_NON_MOTOR_OVER_STOP_LINE_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    GroupOrZero stuGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nLane;
    int32_t nSequence;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    CommInfoWithPaths stuCommInfo;
    uint32_t dwFlags;
    Resolution stuResolution;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_OVER_STOP_LINE_INFO& r);

struct DEV_EVENT_FIRE_LANE_DETECTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nSequence;
    int32_t nRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    GroupOrZero stuGroup;
    BOOL bSceneImage;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    int32_t emMoveState;
    int32_t emOilCapState;
    KT_MSG_OBJECT stuVehicle;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_FIRE_LANE_DETECTION_INFO& r);

}  // namespace kt::smartevents
