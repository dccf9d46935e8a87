// Vehicles and people that turn, cross, stop or carry what they must not.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct TrafficRestrictedPlateEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nTriggerType;
};
void Fields(Io& io, TrafficRestrictedPlateEventInfo& r);

struct TrafficOverStopLineEventInfo : NonMotorTrafficEvent, WithGroup, WithCommPaths
{
    int32_t nTriggerType;
};
void Fields(Io& io, TrafficOverStopLineEventInfo& r);

struct DriverHabitEvent : TrafficEvent, WithGroup, WithRelatedVideos, WithCommPaths
{
    int32_t nTriggerType;
    char szDriverID[32];
};
void Fields(Io& io, DriverHabitEvent& r);

struct TrafficDriverSmokingEventInfo : DriverHabitEvent
{
};
void Fields(Io& io, TrafficDriverSmokingEventInfo& r);

struct TrafficDriverCallingEventInfo : DriverHabitEvent
{
};
void Fields(Io& io, TrafficDriverCallingEventInfo& r);

struct TrafficJamForbidIntoEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
};

struct TrafficPedestrainEventInfo : SmartEvent, WithUnsignedGroup, WithCommPaths
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    SceneClass emClass;
    char szMachineName[128];
    char szRoadwayNo[32];
    char szCategory[64];
    Owned<KT_MSG_OBJECT> pstuVehicle;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficPedestrainEventInfo& r);
using DEV_EVENT_TRAFFIC_PEDESTRAIN_INFO = TrafficPedestrainEventInfo;  // as the result of an analysis

struct TrafficThrowEventInfo : SmartEvent, WithUnsignedGroup, WithCommPaths
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    SceneClass emClass;
    char szMachineName[128];
    char szRoadwayNo[32];
    char szPlateNumber[32];
    char szCategory[32];
    GpsPosition stuGPS;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficThrowEventInfo& r);
using DEV_EVENT_TRAFFIC_THROW_INFO = TrafficThrowEventInfo;  // as the result of an analysis

struct TrafficIdleEventInfo : SmartEvent, WithGroup, WithCommPaths
{
    int32_t nLane;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficIdleEventInfo& r);

struct TrafficTurnLeftAfterStraightEventInfo : TrafficEvent, WithGroup
{
};

struct TrafficBigBendSmallTurnEventInfo : TrafficEvent, WithGroup
{
};

struct TrafficQueueJumpEventInfo : TrafficEvent, WithGroup
{
    uint32_t dwEventType;
};
void Fields(Io& io, TrafficQueueJumpEventInfo& r);

struct VehicleSuspiciousCarEventInfo : SmartEvent, WithGroupOrZero
{
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nSequence;
    GpsPosition stuGPS;
};
void Fields(Io& io, VehicleSuspiciousCarEventInfo& r);

struct TrafficTurnRightAfterStraightEventInfo : TrafficEvent, WithGroupOrZero
{
};

struct TrafficTurnRightAfterPeopleEventInfo : TrafficEvent, WithGroupOrZero
{
};

struct TrafficHighBeamEventInfo : TrafficEvent, WithGroupOrZero
{
};

struct TrafficTruckforbidEventInfo : TrafficEvent, WithIntegerGroup, WithCommPaths
{
};
void Fields(Io& io, TrafficTruckforbidEventInfo& r);

struct PedestrianJunctionEventInfo : NonMotorTrafficEvent, WithGroup
{
};
void Fields(Io& io, PedestrianJunctionEventInfo& r);

struct TrafficCarDistanceShortEventInfo : TrafficEvent, WithGroupOrZero
{
    BOOL bEventType[2];
};
void Fields(Io& io, TrafficCarDistanceShortEventInfo& r);

struct TrafficWaitingAreaEventInfo : TrafficEvent, WithGroupOrZero
{
};
void Fields(Io& io, TrafficWaitingAreaEventInfo& r);

struct TrafficBanEventInfo : TrafficEvent, WithGroupOrZero
{
    int32_t nTriggerType;
    DateTime stuStartParking;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    double dbLongitude;
    double dbLatitude;
    double dbAltitude;
    double dbSpeed;
    double dbBearing;
    int32_t nPreAlarm;
};
void Fields(Io& io, TrafficBanEventInfo& r);

struct TrafficVehicleInEmergencyLaneEventInfo : NonMotorTrafficEvent, WithGroupOrZero, WithCommPaths
{
};

struct TrafficOverGuideLineEventInfo : TrafficEvent, WithGroupOrZero, WithCommPaths
{
    int32_t nTriggerType;
};
void Fields(Io& io, TrafficOverGuideLineEventInfo& r);

struct TrafficPlateAbnormalEventInfo : TrafficEvent
{
};

struct RadarSpeedLimitAlarmEventInfo : GroupedEvent
{
    char szAddress[32];
    int32_t nSpeed;
};
void Fields(Io& io, RadarSpeedLimitAlarmEventInfo& r);

inline constexpr const char* kPassChangePicTypes[] = {"", "Pass", "Real"};
using PassChangePicType = Named<kPassChangePicTypes>;

struct PassChangeEventInfo : GroupedEvent
{
    int32_t nPresetID;
    PassChangePicType emPicType;
};
void Fields(Io& io, PassChangeEventInfo& r);

}  // namespace kt::smartevents
