// Vehicles and people that turn, cross, stop or carry what they must not.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct TrafficRestrictedPlateEventInfo : TrafficEvent
{
    int32_t nTriggerType;
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficRestrictedPlateEventInfo& r);

struct TrafficOverStopLineEventInfo : NonMotorTrafficEvent
{
    int32_t nTriggerType;
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficOverStopLineEventInfo& r);

struct DriverHabitEvent : TrafficEvent
{
    int32_t nTriggerType;
    EventGroupInfo stuGroup;
    char szDriverID[32];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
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

struct TrafficJamForbidIntoEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};

struct TrafficPedestrainEventInfo : SmartEvent
{
    GroupOrZeroUnsigned stuGroup;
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

struct TrafficThrowEventInfo : SmartEvent
{
    GroupOrZeroUnsigned stuGroup;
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

struct TrafficIdleEventInfo : SmartEvent
{
    EventGroupInfo stuGroup;
    int32_t nLane;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficIdleEventInfo& r);

struct TrafficTurnLeftAfterStraightEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};

struct TrafficBigBendSmallTurnEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};

struct TrafficQueueJumpEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    int32_t nEventType;
};
void Fields(Io& io, TrafficQueueJumpEventInfo& r);

struct VehicleSuspiciousCarEventInfo : SmartEvent
{
    GroupOrZero stuGroup;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nSequence;
    GpsPosition stuGPS;
};
void Fields(Io& io, VehicleSuspiciousCarEventInfo& r);

struct TrafficTurnRightAfterStraightEventInfo : TrafficEvent
{
    GroupOrZero stuGroup;
};

struct TrafficTurnRightAfterPeopleEventInfo : TrafficEvent
{
    GroupOrZero stuGroup;
};

struct TrafficHighBeamEventInfo : TrafficEvent
{
    GroupOrZero stuGroup;
};

struct TrafficTruckforbidEventInfo : TrafficEvent
{
    GroupOrZero stuGroup;
};
void Fields(Io& io, TrafficTruckforbidEventInfo& r);

struct PedestrianJunctionEventInfo : NonMotorTrafficEvent
{
    EventGroupInfo stuGroup;
};
void Fields(Io& io, PedestrianJunctionEventInfo& r);

struct TrafficCarDistanceShortEventInfo : TrafficEvent
{
    GroupOrZero stuGroup;
    BOOL bEventType[2];
};
void Fields(Io& io, TrafficCarDistanceShortEventInfo& r);

struct TrafficWaitingAreaEventInfo : TrafficEvent
{
    GroupOrZero stuGroup;
};
void Fields(Io& io, TrafficWaitingAreaEventInfo& r);

struct TrafficBanEventInfo : TrafficEvent
{
    int32_t nTriggerType;
    DateTime stuStartParking;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    GroupOrZero stuGroup;
    double dbLongitude;
    double dbLatitude;
    double dbAltitude;
    double dbSpeed;
    double dbBearing;
    int32_t nPreAlarm;
};
void Fields(Io& io, TrafficBanEventInfo& r);

struct TrafficVehicleInEmergencyLaneEventInfo : NonMotorTrafficEvent
{
    GroupOrZero stuGroup;
};

struct TrafficOverGuideLineEventInfo : TrafficEvent
{
    int32_t nTriggerType;
    GroupOrZero stuGroup;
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
