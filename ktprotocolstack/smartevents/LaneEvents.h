// Violations on a road: speed, lanes, jams.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct TrafficOverSpeedEventInfo : NonMotorTrafficEvent, WithGroup, WithCommPaths
{
    SpeedLimit stuSpeedLimit;
    SceneClass emClass;
    int32_t nSpeedingPercentage;
    DateTime stuDriveInTime;
    DateTime stuDriveOutTime;
};
void Fields(Io& io, TrafficOverSpeedEventInfo& r);
using DEV_EVENT_TRAFFIC_OVER_SPEED_INFO = TrafficOverSpeedEventInfo;  // as the result of an analysis

struct TrafficUnderSpeedEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    SpeedLimit stuSpeedLimit;
    int32_t nUnderSpeedingPercentage;
    SceneClass emClass;
};
void Fields(Io& io, TrafficUnderSpeedEventInfo& r);
using DEV_EVENT_TRAFFIC_UNDER_SPEED_INFO = TrafficUnderSpeedEventInfo;  // as the result of an analysis

struct TrafficJamEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    uint8_t byJamLenght;
    QX_DateTimeEx stuStartJaming;
    int32_t nAlarmInterval;
    int32_t nJamRealLength;
    char szEventLongID[52];
    BOOL bHasJamRegionFlag;
    uint32_t dwJamRegionFlag;
};
void Fields(Io& io, TrafficJamEventInfo& r);
using DEV_EVENT_TRAFFIC_JAM_INFO = TrafficJamEventInfo;  // as the result of an analysis

struct TrafficWrongRouteEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
};
void Fields(Io& io, TrafficWrongRouteEventInfo& r);

struct TrafficCrossLaneEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    SceneClass emClass;
};
void Fields(Io& io, TrafficCrossLaneEventInfo& r);
using DEV_EVENT_TRAFFIC_CROSS_LANE_INFO = TrafficCrossLaneEventInfo;  // as the result of an analysis

struct TrafficOverYellowLineEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, TrafficOverYellowLineEventInfo& r);
using DEV_EVENT_TRAFFIC_OVER_YELLOW_LINE_INFO = TrafficOverYellowLineEventInfo;  // as the result of an analysis

struct TrafficDrivingOnShoulderEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
};
void Fields(Io& io, TrafficDrivingOnShoulderEventInfo& r);

struct TrafficYellowPlateInLaneEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
};
void Fields(Io& io, TrafficYellowPlateInLaneEventInfo& r);

}  // namespace kt::smartevents
