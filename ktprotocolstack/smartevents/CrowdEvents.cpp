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
    if (io.reads) r.dwAlarmMask &= 3;
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("CrowdRectList", List{r.nCrowdRectListNum, r.stuCrowdRectList})("GlobalPeopleNum", r.dwGlobalPeopleNum);
}

void Fields(Io& io, QueueStayDetectionEventInfo& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io.IfPresent("Object", r.stuObject)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion))("AreaID", r.dwAreaID);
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

// The ids and the names of windows travel in two lists; a window has both.
static void WindowFields(Io& io, SmartMotionEvent& r)
{
    io("WindowId", Each(r.nWindowNum, r.stuWindows, [](Io& at, MotionWindow& one) { Convert(at, one.dwWindowId); }));
    while (r.nWindowNum > 0 && !io.HasElements("RegionName", uint32_t(r.nWindowNum))) r.stuWindows[--r.nWindowNum] = {};
    Io names = io.At("RegionName");
    for (int32_t i = 0; i < r.nWindowNum && i < std::ssize(r.stuWindows); ++i) {
        Io name = names.Element(uint32_t(i));
        Convert(name, r.stuWindows[i].szRegionName);
    }
}

void Fields(Io& io, SmartMotionHumanEventInfo& r)
{
    WindowFields(io, r);
    io("object", Each(r.nObjectNum, r.stuObject,
                      [](Io& at, MotionObject& one) { at("HumanID", one.dwObjectID)("Rect", one.stuRect); }));
}

void Fields(Io& io, SmartMotionVehicleEventInfo& r)
{
    WindowFields(io, r);
    io("object", Each(r.nObjectNum, r.stuObject,
                      [](Io& at, MotionObject& one) { at("VehicleID", one.dwObjectID)("Rect", one.stuRect); }));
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
    EventOf<SmartMotionVehicleEventInfo>("SmartMotionVehicle"),
    EventOf<DistanceDetectionEventInfo>("DistanceDetection"),
    EventOf<ElevatorAbnormalEventInfo>("ElevatorAbnormal"),
};
const std::span<const EventRow> kCrowdEvents = kRows;

}  // namespace kt::smartevents
