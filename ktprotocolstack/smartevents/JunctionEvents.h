// Violations at junctions.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

inline constexpr const char* kTrafficRunRedLightDirections[] = {"",       "Straight",    "TurnLeft",    "TurnRight",
                                                                "U-Turn", "ForwardLeft", "ForwardRight"};
using TrafficRunRedLightDirection = Named<kTrafficRunRedLightDirections>;

struct TrafficRunRedLightEventInfo : NonMotorTrafficEvent
{
    EventGroupInfo stuGroup;
    int32_t nLightState;
    QX_DateTimeEx stuRedLightUTC;
    uint8_t byRedLightMargin;
    int32_t nRedLightPeriod;
    int32_t nDirectionNum;
    TrafficRunRedLightDirection emDirection[8];
};
void Fields(Io& io, TrafficRunRedLightEventInfo& r);

struct TrafficOverLineEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficOverLineEventInfo& r);

struct TrafficRetrogradeEventInfo : NonMotorTrafficEvent
{
    EventGroupInfo stuGroup;
    int32_t nRuleID;
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, TrafficRetrogradeEventInfo& r);

struct TrafficTurnLeftEventInfo : NonMotorTrafficEvent
{
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficTurnLeftEventInfo& r);

struct TrafficTurnRightEventInfo : NonMotorTrafficEvent
{
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficTurnRightEventInfo& r);

struct TrafficPedestrianRunRedLightEventInfo : SmartEvent
{
    int32_t nLane;
    KT_MSG_OBJECT stuObject;
    GroupOrZero stuGroup;
    int32_t nSequence;
    Owned<KT_MSG_OBJECT> pstuVehicle;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficPedestrianRunRedLightEventInfo& r);

struct TrafficPassNotInOrderEventInfo : TrafficEvent
{
    GroupOrZero stuGroup;
};
void Fields(Io& io, TrafficPassNotInOrderEventInfo& r);

}  // namespace kt::smartevents
