// Violations at junctions.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

inline constexpr const char* kRedLightDirections[] = {"",       "Straight",    "TurnLeft",    "TurnRight",
                                                      "U-Turn", "ForwardLeft", "ForwardRight"};
using RedLightDirection = Named<kRedLightDirections>;

struct TrafficRunRedLightEventInfo : NonMotorTrafficEvent, WithGroup, WithCommPaths
{
    int32_t nLightState;
    QX_DateTimeEx stuRedLightUTC;
    uint8_t byRedLightMargin;
    int32_t nRedLightPeriod;
    int32_t nDirectionNum;
    RedLightDirection emDirection[8];
};
void Fields(Io& io, TrafficRunRedLightEventInfo& r);

struct TrafficOverLineEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
};
void Fields(Io& io, TrafficOverLineEventInfo& r);

struct TrafficRetrogradeEventInfo : NonMotorTrafficEvent, WithGroup, WithCommPaths
{
    int32_t nRuleID;
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, TrafficRetrogradeEventInfo& r);
using DEV_EVENT_TRAFFIC_RETROGRADE_INFO = TrafficRetrogradeEventInfo;  // as the result of an analysis

struct TrafficTurnLeftEventInfo : NonMotorTrafficEvent, WithGroup, WithCommPaths
{
};
void Fields(Io& io, TrafficTurnLeftEventInfo& r);

struct TrafficTurnRightEventInfo : NonMotorTrafficEvent, WithGroup, WithCommPaths
{
};
void Fields(Io& io, TrafficTurnRightEventInfo& r);
using TrafficUTurnEventInfo = TrafficTurnRightEventInfo;

struct TrafficPedestrianRunRedLightEventInfo : SmartEvent, WithGroupOrZero, WithCommPaths
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    int32_t nSequence;
    Owned<KT_MSG_OBJECT> pstuVehicle;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficPedestrianRunRedLightEventInfo& r);

struct TrafficPassNotInOrderEventInfo : TrafficEvent, WithGroupOrZero, WithCommPaths
{
};
void Fields(Io& io, TrafficPassNotInOrderEventInfo& r);

}  // namespace kt::smartevents
