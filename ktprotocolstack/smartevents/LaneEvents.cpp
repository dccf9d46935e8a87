#include "ktprotocolstack/smartevents/LaneEvents.h"

namespace kt::smartevents {

void Fields(Io& io, TrafficOverSpeedEventInfo& r)
{
    io("Lane", r.nLane)("Speed", r.nSpeed)("SpeedLimit", r.stuSpeedLimit)("Sequence", r.nSequence);
    io("Class", Names{r.emClass, kSceneClasses})("SpeedingPercentage", r.nSpeedingPercentage);
    io.At("Custom").At("RegionInfo")("DriveInTime", r.stuDriveInTime)("DriveOutTime", r.stuDriveOutTime);
    PlateFields(io, r);
}

void Fields(Io& io, TrafficUnderSpeedEventInfo& r)
{
    io("Lane", r.nLane)("Speed", r.nSpeed)("SpeedLimit", r.stuSpeedLimit)("Sequence", r.nSequence);
    io("UnderSpeedingPercentage", r.nUnderSpeedingPercentage)("Class", Names{r.emClass, kSceneClasses});
    PlateFields(io, r);
}

void Fields(Io& io, TrafficJamEventInfo& r)
{
    io("Lane", r.nLane)("JamLenght", Signed{r.byJamLenght}).IfPresent("StartJaming", Utc{r.stuStartJaming});
    io("Sequence", r.nSequence)("AlarmInterval", r.nAlarmInterval)("JamRealLength", r.nJamRealLength);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("JamRegionFlag", Given{r.bHasJamRegionFlag, r.dwJamRegionFlag});
    PlateFields(io, r);
}

void Fields(Io& io, LaneEvent& r)
{
    io("Lane", r.nLane)("Speed", r.nSpeed);
}

void Fields(Io& io, TrafficWrongRouteEventInfo& r)
{
    Fields(io, static_cast<LaneEvent&>(r));
    PlateFields(io, r);
}

void Fields(Io& io, TrafficCrossLaneEventInfo& r)
{
    Fields(io, static_cast<LaneEvent&>(r));
    io("Class", Names{r.emClass, kSceneClasses});
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficOverYellowLineEventInfo& r)
{
    Fields(io, static_cast<LaneEvent&>(r));
    io("Class", Names{r.emClass, kSceneClasses})("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    PlateFields(io, r);
}

void Fields(Io& io, TrafficDrivingOnShoulderEventInfo& r)
{
    Fields(io, static_cast<LaneEvent&>(r));
    PlateFields(io, r);
}

void Fields(Io& io, TrafficYellowPlateInLaneEventInfo& r)
{
    Fields(io, static_cast<LaneEvent&>(r));
    PlateFields(io, r);
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficOverSpeedEventInfo>("TrafficOverSpeed"),
    EventOf<TrafficUnderSpeedEventInfo>("TrafficUnderSpeed"),
    EventOf<TrafficJamEventInfo>("TrafficJam"),
    EventOf<TrafficWrongRouteEventInfo>("TrafficWrongRoute"),
    EventOf<TrafficCrossLaneEventInfo>("TrafficCrossLane"),
    EventOf<TrafficOverYellowLineEventInfo>("TrafficOverYellowLine"),
    EventOf<TrafficDrivingOnShoulderEventInfo>("TrafficDrivingOnShoulder"),
    EventOf<TrafficYellowPlateInLaneEventInfo>("TrafficYellowPlateInLane"),
    EventOf<TrafficYellowPlateInLaneEventInfo>("TrafficYellowInRoute"),
};
const std::span<const EventRow> kLaneEvents = kRows;

}  // namespace kt::smartevents
