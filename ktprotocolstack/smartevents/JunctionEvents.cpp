#include "ktprotocolstack/smartevents/JunctionEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kDirections[] = {"",       "Straight",    "TurnLeft",    "TurnRight",
                                       "U-Turn", "ForwardLeft", "ForwardRight"};

}  // namespace

void Fields(Io& io, JunctionEvent& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence)("Speed", r.nSpeed);
}

void Fields(Io& io, TrafficRunRedLightEventInfo& r)
{
    Fields(io, static_cast<JunctionEvent&>(r));
    io("LightState", r.nLightState).IfPresent("RedLightUTC", Utc{r.stuRedLightUTC});
    io.IfPresent("RedLightUTCMS", r.stuRedLightUTC.nMillisecond)("RedLightMargin", Signed{r.byRedLightMargin});
    io("RedLightPeriod", r.nRedLightPeriod)("Direction", ListOf<Names>(r.nDirectionNum, r.emDirection, kDirections));
    PlateFields(io, r);
}

void Fields(Io& io, TrafficOverLineEventInfo& r)
{
    Fields(io, static_cast<JunctionEvent&>(r));
    PlateFields(io, r);
}

void Fields(Io& io, TrafficRetrogradeEventInfo& r)
{
    Fields(io, static_cast<JunctionEvent&>(r));
    io("Class", Names{r.emClass, kSceneClasses})("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("RuleID", r.nSlot);
    PlateFields(io, r);
}

void Fields(Io& io, TrafficTurnLeftEventInfo& r)
{
    Fields(io, static_cast<JunctionEvent&>(r));
    PlateFields(io, r);
}

void Fields(Io& io, TrafficTurnRightEventInfo& r)
{
    Fields(io, static_cast<JunctionEvent&>(r));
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
