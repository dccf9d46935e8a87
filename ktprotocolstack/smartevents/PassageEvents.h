// Vehicles that pass a junction, a scale or a radar.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/JunctionEvents.h"
#include "ktprotocolstack/smartevents/EventRows.h"
#include "ktprotocolstack/smartevents/ReadMore.h"

namespace kt::smartevents {

struct EventPlates
{
    char szFrontPlateNumber[64];
    int32_t emFrontPlateColor;
    char szBackPlateNumber[64];
    int32_t emBackPlateColor;
};
void Fields(Io& io, EventPlates& r);

struct DEV_EVENT_TRAFFIC_JUNCTION_INFO
{
    int32_t nChannelID;
    char szName[128];
    uint8_t emMainSeat;
    uint8_t emSlaveSeat;
    uint8_t emVehicleDirection;
    uint8_t emOpenStrobeState;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    int32_t nLane;
    uint32_t dwBreaking;  // a bit for each rule that was broken
    QX_DateTimeEx stuRedLightUTC;
    EventGroupInfo stuGroup;
    int32_t nSequence;
    int32_t nSpeed;
    uint8_t nAction;
    uint8_t emJunctionDirection;
    uint8_t byLightState;
    uint8_t nRepeat;
    KT_MSG_OBJECT stuVehicle;
    uint32_t dwFlags;
    Resolution stuResolution;
    char szRecordFile[128];
    WeighInfo stuCustom;
    uint32_t dwCbirFeatureOffset;
    uint32_t dwCbirFeatureLength;
    uint32_t dwVehicleHeadDirection;
    BOOL bFeatureEnc;
    uint8_t byTextSource;
    GpsPosition stuGPS;
    events::RiderFeature stuNonMotorFeature;
    char szEventLongID[52];
    int32_t nTriggerType;
    TrafficCarInfo stuTrafficCar;
    int32_t nCardInfoNum;
    events::JunctionCard stuCardInfo[16];
    CommInfoWithPaths stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    int32_t emClass;
    EventPlates stuPlateInfo;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    Owned<KT_MSG_OBJECT> pstObjects;
    int32_t nObjectsNum;
    int32_t nVehiclePosture;
    uint32_t dwVehicleSignConfidence;
    uint32_t dwCategoryConfidence;
    int32_t nCarDrivingDirection;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    char szSerialNo[128];
    uint32_t dwAlarmCompliance;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    int32_t nMuckHide;
    int32_t nCarryType;
    Owned<EventObjectEx> pstuObjectEx;
    Owned<EventObjectEx> pstuVehicleEx;
    Owned<EventObjectEx> pstuObjectsEx2;  // as many as pstObjects
    uint32_t dwPresetID;
    int32_t nTransferMode;
    char szFeatureVersion[32];
    uint32_t dwDetectMode;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_JUNCTION_INFO& r);

struct DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO
{
    AxleInfo stuCarWeightInfo;
    DEV_EVENT_TRAFFIC_JUNCTION_INFO stuJunction;
};
void Fields(Io& io, DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    GroupOrZero stuGroup;
    uint32_t dwEventID;
    uint32_t dwSpeed;
    int32_t nTriggerType;
    int32_t nTriggerOccur;
    uint32_t dwMark;
    uint32_t dwSource;
    uint32_t dwFrameSequence;
    int32_t nLane;
    QX_DateTimeEx stuRedLightUTC;
    int32_t nSequence;
    char szCardNumber[36];
    int32_t emJunctionDirection;
    int32_t nLightState;
    int32_t emOpenStrobeState;
    int32_t emVehicleDirection;
    int32_t emMainSeat;
    int32_t emSlaveSeat;
    EventPlates stuPlateInfo;
    AxleInfo stuCarWeightInfo;
    VehicleDimensions stuRadarInfo;
    CommInfoWithPaths stuCommInfo;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    uint32_t dwFlags;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO& r);

struct ManualSnapParkingInfo
{
    int32_t nStatus;
    char szPlateNumber[64];
    char szParkingNo[32];
};
void Fields(Io& io, ManualSnapParkingInfo& r);

struct DEV_EVENT_TRAFFIC_MANUAL_PARKING_SPACE_SNAP_INFO
{
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupUnread stuGroup;
    TrafficCarInfo stuTrafficCar;
    char szSerialNo[128];
    int32_t nParkingInfoNum;
    ManualSnapParkingInfo stuParkingInfo[32];
    char szSN[32];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_MANUAL_PARKING_SPACE_SNAP_INFO& r);

struct FollowCarImageInfo
{
    uint32_t dwGroupID;
    int32_t nType;
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, FollowCarImageInfo& r);

struct DEV_EVENT_FOLLOW_CAR_ALARM_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    int32_t nImageInfoNum;
    FollowCarImageInfo stuImageInfo[8];
    GpsInfo stuGPS;
    TrafficCarInfo stuTrafficCar;
};
void Fields(Io& io, DEV_EVENT_FOLLOW_CAR_ALARM_INFO& r);

}  // namespace kt::smartevents
