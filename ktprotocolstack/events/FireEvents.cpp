#include "ktprotocolstack/events/FireEvents.h"

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, HYFireEvent& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("PresetID", r.nPresetID)("TriggerType", Range{r.nTriggerType, 0, 2, -1}).IfPresent("Vehicle", r.stuVehicle);
    io.IfPresent("Object", r.stuObject)("Mark", r.nMark)("Source", r.nSource)("FrameSequence", r.nFrameSequence);
    io("Sequence", r.nSequence)("Count", r.nCount)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io.IfPresent("TrafficCar", r.stuTrafficCar).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, HYFireDetectionEventInfo& r)
{
    Fields(io, static_cast<HYFireEvent&>(r));
    io("PtzPosition", r.stuPtzPosition);
    if (io.HasElements("Distance", 2, 2)) io("Distance", r.flDistance);
}

void Fields(Io& io, HYSmogDetectionEventInfo& r)
{
    Fields(io, static_cast<HYFireEvent&>(r));
    io("RuleID", r.nRuleID);
}

void Fields(Io& io, FirePassageEvent& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("PresetID", r.nPresetID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("Count", r.nCount);
}

void Fields(Io& io, InFirePassageDetectionEventInfo& r)
{
    Fields(io, static_cast<FirePassageEvent&>(r));
    if (!io.reads || r.nPresetID != 0) io("PresetName", r.szPresetName);
    io("RuleID", r.nRuleID)("Level", Range{r.nLevel, 0, 2, -1}).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, OutFirePassageDetectionEventInfo& r)
{
    Fields(io, static_cast<FirePassageEvent&>(r));
    if (!io.reads || r.nPresetID != 0) io("PresetName", r.szPresetName);
    io("AlarmNum", r.nAlarmNum)("PreAlarm", Range{r.nPreAlarm, 0, 1, -1})("ParkingDuration", r.nParkingDuration);
    io("SourceID", r.szSourceID)("Position", r.stuPosition);
}

void Fields(Io& io, LeavingMan& r)
{
    io("BoundingBox", r.stuBoundingBox)("Stature", r.nStature);
}

void Fields(Io& io, ManLeavingDetectionEventInfo& r)
{
    io("PresetID", r.nPresetID)("AreaID", r.nAreaID)("DetectType", r.nDetectType)("PrevNumber", r.nPrevNumber);
    io("CurrentNumber", r.nCurrentNumber)("ManList", List{r.nManListNum, r.stuManList})("SourceID", r.szSourceID);
}

void Fields(Io& io, FireControlOfflineFaultEventInfo& r)
{
    io("Address", r.szAddress)("Name", r.szDeviceName)("SN", r.szSN)("DeviceType", r.emDeviceType);
    io("Time", TimeText{r.stuTime, Milliseconds});
}

void Fields(Io& io, FireControlSensorFaultEventInfo& r)
{
    io("Address", r.szAddress)("Name", r.szDeviceName)("SN", r.szSN)("DeviceType", r.emDeviceType);
    io("Time", TimeText{r.stuTime, Milliseconds});
}

void Fields(Io& io, FireControlDismantleFaultEventInfo& r)
{
    io("Address", r.szAddress)("SN", r.szSN)("DeviceType", r.emDeviceType);
    io("Time", TimeText{r.stuTime, Milliseconds});
}

static constexpr EventRow kRows[] = {
    EventOf<HYFireDetectionEventInfo>("HYFireDetection"),
    EventOf<HYSmogDetectionEventInfo>("HYSmogDetection"),
    EventOf<InFirePassageDetectionEventInfo>("InFirePassageDetection"),
    EventOf<OutFirePassageDetectionEventInfo>("OutFirePassageDetection"),
    EventOf<ManLeavingDetectionEventInfo>("ManLeavingDetection"),
    EventOf<FireControlOfflineFaultEventInfo>("FireControlOfflineFault"),
    EventOf<FireControlSensorFaultEventInfo>("FireControlSensorFault"),
    EventOf<FireControlDismantleFaultEventInfo>("FireControlDismantleFault"),
};
const std::span<const EventRow> kFireEvents = kRows;

}  // namespace kt::events
