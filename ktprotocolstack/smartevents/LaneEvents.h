// Violations on a road: speed, lanes, jams.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct TrafficOverSpeedEventInfo : NonMotorTrafficEvent
{
    EventGroupInfo stuGroup;
    SpeedLimit stuSpeedLimit;
    SceneClass emClass;
    int32_t nSpeedingPercentage;
    DateTime stuDriveInTime;
    DateTime stuDriveOutTime;
};
void Fields(Io& io, TrafficOverSpeedEventInfo& r);

struct TrafficUnderSpeedEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    SpeedLimit stuSpeedLimit;
    int32_t nUnderSpeedingPercentage;
    SceneClass emClass;
};
void Fields(Io& io, TrafficUnderSpeedEventInfo& r);

struct TrafficJamEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    uint8_t byJamLenght;
    QX_DateTimeEx stuStartJaming;
    int32_t nAlarmInterval;
    int32_t nJamRealLength;
    char szEventLongID[52];
    BOOL bHasJamRegionFlag;
    uint32_t dwJamRegionFlag;
};
void Fields(Io& io, TrafficJamEventInfo& r);

struct TrafficWrongRouteEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficWrongRouteEventInfo& r);

struct TrafficCrossLaneEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    SceneClass emClass;
};
void Fields(Io& io, TrafficCrossLaneEventInfo& r);

struct TrafficOverYellowLineEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, TrafficOverYellowLineEventInfo& r);

struct TrafficDrivingOnShoulderEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficDrivingOnShoulderEventInfo& r);

struct TrafficYellowPlateInLaneEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficYellowPlateInLaneEventInfo& r);

}  // namespace kt::smartevents
