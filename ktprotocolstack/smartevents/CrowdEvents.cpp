#include "ktprotocolstack/smartevents/CrowdEvents.h"

namespace kt::smartevents {

void Fields(Io& io, FlowStatEventInfo& r)
{
    io("Left", r.nLeft)("Right", r.nRight)("UpperLimit", r.nUpperLimit);
}

void Fields(Io& io, NumberStatEventInfo& r)
{
    io("Number", r.nNumber)("UpperLimit", r.nUpperLimit)("EnteredNumber", r.nEnteredNumber);
    io("ExitedNumber", r.nExitedNumber)("Class", r.emClass)("AreaID", r.dwAreaID);
    io("IsCompliant", r.bIsCompliant)("Type", r.emOverLimit)("PassedNumber", r.nPassedNumber);
}

void Fields(Io& io, Crowd& r)
{
    io("Center", r.stuCenter)("Radius", r.dwRadius);
}

void Fields(Io& io, CrowdRegion& r)
{
    io("RegionID", r.dwRegionID)("PeopleNum", r.dwPeopleNum)("Name", r.szRegionName);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, CrowdRect& r)
{
    io("Rect", r.stuRect);
}

void Fields(Io& io, CrowdDetectionEventInfo& r)
{
    io("AlarmMask", r.dwAlarmMask)("CrowdList", List{r.nCrowdListNum, r.stuCrowdList});
    io("RegionList", List{r.nRegionListNum, r.stuRegionList});
    if (io.reads && !io.Probing()) r.dwAlarmMask &= 3;
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("CrowdRectList", List{r.nCrowdRectListNum, r.stuCrowdRectList})("GlobalPeopleNum", r.dwGlobalPeopleNum);
}

void Fields(Io& io, QueueStayDetectionEventInfo& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io.IfPresent("Object", r.stuObject)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion))("AreaID", r.dwAreaID);
    io("Count", r.nCount)("Class", r.emClass)("PresetID", r.dwPresetID);
}

void Fields(Io& io, QueuedPerson& r)
{
    io("BoudingBox", r.stuBoudingBox)("Stature", r.nStature);
}

void Fields(Io& io, QueueNumDetectionEventInfo& r)
{
    io("AreaID", r.dwAreaID)("ManList", List{r.nManListNum, r.stuManList})("Class", r.emClass);
}

void Fields(Io& io, GenerateGraphDetectionEventInfo& r)
{
    io("Class", r.emClass);
}

void Fields(Io& io, MotionWindow& r)
{
    io("WindowId", r.dwWindowId)("RegionName", r.szRegionName);
}

void Fields(Io& io, MotionObject& r)
{
    io(KeyOf(io, "HumanID", "VehicleID"), r.dwObjectID);
    io("Rect", r.stuRect);
}

void Fields(Io& io, SmartMotionHumanEventInfo& r)
{
    int32_t names = r.nWindowNum;
    io("WindowId", List{r.nWindowNum, r.dwWindowId})("RegionName", List{names, r.szRegionName});
    if (io.reads && !io.Probing()) r.nWindowNum = std::min(r.nWindowNum, names);
    io("object", List{r.nObjectNum, r.stuObject});
}

void Fields(Io& io, DistanceDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass)("PresetID", r.nPresetID)("SourceID", r.szSourceID);
}

void Fields(Io& io, ElevatorAbnormalEventInfo& r)
{
    io("Class", r.emClass)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Direction", r.stuDirection);
}

static constexpr EventRow kRows[] = {
    EventOf<FlowStatEventInfo>("FlowStat"),
    EventOf<NumberStatEventInfo>("NumberStat"),
    EventOf<CrowdDetectionEventInfo>("CrowdDetection"),
    EventOf<QueueStayDetectionEventInfo>("QueueStayDetection"),
    EventOf<QueueNumDetectionEventInfo>("QueueNumDetection"),
    EventOf<GenerateGraphDetectionEventInfo>("GenerateGraphDetection"),
    EventOf<SmartMotionHumanEventInfo>("SmartMotionHuman"),
    EventOf<SmartMotionHumanEventInfo>("SmartMotionVehicle"),
    EventOf<DistanceDetectionEventInfo>("DistanceDetection"),
    EventOf<ElevatorAbnormalEventInfo>("ElevatorAbnormal"),
};
const std::span<const EventRow> kCrowdEvents = kRows;

}  // namespace kt::smartevents
