#include "ktprotocolstack/smartevents/LaneEvents.h"

namespace kt::smartevents {

void Fields(Io& io, TrafficOverSpeedEventInfo& r)
{
    io("SpeedLimit", r.stuSpeedLimit)("Class", r.emClass);
    io("SpeedingPercentage", r.nSpeedingPercentage);
    io.At("Custom").At("RegionInfo")("DriveInTime", r.stuDriveInTime)("DriveOutTime", r.stuDriveOutTime);
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficUnderSpeedEventInfo& r)
{
    io("SpeedLimit", r.stuSpeedLimit)("UnderSpeedingPercentage", r.nUnderSpeedingPercentage);
    io("Class", r.emClass);
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficJamEventInfo& r)
{
    io("JamLenght", Signed{r.byJamLenght}).IfPresent("StartJaming", Utc{r.stuStartJaming});
    io("AlarmInterval", r.nAlarmInterval)("JamRealLength", r.nJamRealLength);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("JamRegionFlag", Flagged{r.bHasJamRegionFlag, r.dwJamRegionFlag});
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficWrongRouteEventInfo& r)
{
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficCrossLaneEventInfo& r)
{
    io("Class", r.emClass);
    TrafficFields(io, r);
}

void Fields(Io& io, TrafficOverYellowLineEventInfo& r)
{
    io("Class", r.emClass)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficDrivingOnShoulderEventInfo& r)
{
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
}

void Fields(Io& io, TrafficYellowPlateInLaneEventInfo& r)
{
    PlateFields(io, r, &r.stuGroup, SignedGroupID);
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
