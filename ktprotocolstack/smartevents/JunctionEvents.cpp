#include "ktprotocolstack/smartevents/JunctionEvents.h"

namespace kt::smartevents {

void Fields(Io& io, TrafficRunRedLightEventInfo& r)
{
    io("LightState", r.nLightState).IfPresent("RedLightUTC", Utc{r.stuRedLightUTC});
    io.IfPresent("RedLightUTCMS", r.stuRedLightUTC.nMillisecond)("RedLightMargin", Signed{r.byRedLightMargin});
    io("RedLightPeriod", r.nRedLightPeriod)("Direction", List{r.nDirectionNum, r.emDirection});
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficOverLineEventInfo& r)
{
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficRetrogradeEventInfo& r)
{
    io("Class", r.emClass)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("RuleID", r.nRuleID);
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficTurnLeftEventInfo& r)
{
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficTurnRightEventInfo& r)
{
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficPedestrianRunRedLightEventInfo& r)
{
    io("Lane", r.nLane)("Sequence", r.nSequence);
    io.IfPresent("Vehicle", OnHeap{r.pstuVehicle});
    io.IfPresent("Object", r.stuObject).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, TrafficPassNotInOrderEventInfo& r)
{
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficRunRedLightEventInfo>("TrafficRunRedLight"),
    EventOf<TrafficOverLineEventInfo>("TrafficOverLine"),
    EventOf<TrafficRetrogradeEventInfo>("TrafficRetrograde"),
    EventOf<TrafficTurnLeftEventInfo>("TrafficTurnLeft"),
    EventOf<TrafficTurnRightEventInfo>("TrafficTurnRight"),
    EventOf<TrafficUTurnEventInfo>("TrafficU-Turn"),
    EventOf<TrafficPedestrianRunRedLightEventInfo>("TrafficPedestrianRunRedLight"),
    EventOf<TrafficPassNotInOrderEventInfo>("TrafficPassNotInOrder"),
};
const std::span<const EventRow> kJunctionEvents = kRows;

}  // namespace kt::smartevents
