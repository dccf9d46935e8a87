#include "ktprotocolstack/smartevents/JunctionEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kDirections[] = {"",       "Straight",    "TurnLeft",    "TurnRight",
                                       "U-Turn", "ForwardLeft", "ForwardRight"};
}  // namespace

void Fields(Io& io, TrafficRunRedLightEventInfo& r)
{
    io("Lane", r.nLane)("LightState", r.nLightState)("Speed", r.nSpeed)("Sequence", r.nSequence);
    io.IfPresent("RedLightUTC", Utc{r.stuRedLightUTC}).IfPresent("RedLightUTCMS", r.stuRedLightUTC.nMillisecond);
    io("RedLightMargin", Signed{r.byRedLightMargin})("RedLightPeriod", r.nRedLightPeriod);
    io("Direction", ListOf<Names>(r.nDirectionNum, r.emDirection, kDirections));
    PlateFields(io, r);
}

void Fields(Io& io, TrafficOverLineEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed);
    PlateFields(io, r);
}

void Fields(Io& io, TrafficRetrogradeEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed)("Class", Names{r.emClass, kSceneClasses});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("RuleID", r.nSlot);
    PlateFields(io, r);
}

void Fields(Io& io, TrafficTurnLeftEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed);
    PlateFields(io, r);
}

void Fields(Io& io, TrafficTurnRightEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed);
    PlateFields(io, r);
}

void Fields(Io& io, TrafficPedestrianRunRedLightEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    io.IfPresent("Vehicle", OnHeap{r.pstuVehicle});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficPassNotInOrderEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    PlateFields(io, r);
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficRunRedLightEventInfo>("TrafficRunRedLight"),
    EventOf<TrafficOverLineEventInfo>("TrafficOverLine"),
    EventOf<TrafficRetrogradeEventInfo>("TrafficRetrograde"),
    EventOf<TrafficTurnLeftEventInfo>("TrafficTurnLeft"),
    EventOf<TrafficTurnRightEventInfo>("TrafficTurnRight"),
    EventOf<TrafficTurnRightEventInfo>("TrafficU-Turn"),
    EventOf<TrafficPedestrianRunRedLightEventInfo>("TrafficPedestrianRunRedLight"),
    EventOf<TrafficPassNotInOrderEventInfo>("TrafficPassNotInOrder"),
};
const std::span<const EventRow> kJunctionEvents = kRows;

}  // namespace kt::smartevents
