// Violations at junctions.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct JunctionEvent : EventInfoHeader
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    EventGroupInfo stuGroup;
    int32_t nSequence;
    int32_t nSpeed;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
};
void Fields(Io& io, JunctionEvent& r);

struct TrafficRunRedLightEventInfo : JunctionEvent
{
    int32_t nLightState;
    QX_DateTimeEx stuRedLightUTC;
    uint8_t byRedLightMargin;
    int32_t nRedLightPeriod;
    GpsPosition stuGPS;
    int32_t nDirectionNum;
    int32_t emDirection[8];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, TrafficRunRedLightEventInfo& r);

struct TrafficOverLineEventInfo : JunctionEvent
{
    GpsPosition stuGPS;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, TrafficOverLineEventInfo& r);

struct TrafficRetrogradeEventInfo : JunctionEvent
{
    BOOL bExistAlarmRecord;
    uint32_t dwAlarmRecordSize;
    char szAlarmRecordPath[256];
    int32_t emClass;
    GpsPosition stuGPS;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    TrafficCarInfo stuTrafficCar;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    CommInfoWithPaths stuCommInfo;
    BOOL bNonMotor;
    NonMotorObject stuNonMotor;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, TrafficRetrogradeEventInfo& r);

struct TrafficTurnLeftEventInfo : JunctionEvent
{
    GpsPosition stuGPS;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    NonMotorObject stuNonMotor;
    BOOL bNonMotor;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, TrafficTurnLeftEventInfo& r);

struct TrafficTurnRightEventInfo : JunctionEvent
{
    GpsPosition stuGPS;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    NonMotorObject stuNonMotor;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, TrafficTurnRightEventInfo& r);

struct TrafficPedestrianRunRedLightEventInfo : EventInfoHeader
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    GroupOrZero stuGroup;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    Owned<KT_MSG_OBJECT> pstuVehicle;
    CommInfoWithPaths stuCommInfo;
};
void Fields(Io& io, TrafficPedestrianRunRedLightEventInfo& r);

struct TrafficPassNotInOrderEventInfo : EventInfoHeader
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    GroupOrZero stuGroup;
    int32_t nSequence;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    TrafficCarInfo stuTrafficCar;
    CommInfoWithPaths stuCommInfo;
    GpsPosition stuGPS;
};
void Fields(Io& io, TrafficPassNotInOrderEventInfo& r);

}  // namespace kt::smartevents
