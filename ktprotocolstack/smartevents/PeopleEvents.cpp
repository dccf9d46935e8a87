#include "ktprotocolstack/smartevents/PeopleEvents.h"

namespace kt::smartevents {

void Fields(Io& io, HabitEvent& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("Class", r.emClass);
    io("PresetID", r.dwPresetID);
}

void Fields(Io& io, PhoneCallDetectEventInfo& r)
{
    Fields(io, static_cast<HabitEvent&>(r));
    io("RuleID", r.dwRuleID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage})("UserName", r.szUserName);
    io.IfPresent("Object", r.stuObject);
}

void Fields(Io& io, SmokingDetectEventInfo& r)
{
    Fields(io, static_cast<HabitEvent&>(r));
    io.At("Object")("SerialUUID", r.szSerialUUID);
    io("SceneImage", r.stuSceneImage)("UserName", r.szUserName).IfPresent("Object", r.stuObject);
}

void Fields(Io& io, WalkEvent& r)
{
    io("Class", r.emClass)("PresetID", r.nPresetID);
}

void Fields(Io& io, PramDetectionEventInfo& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Class", r.emClass)("RuleID", r.dwRuleID)("PresetID", r.dwPresetID);
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", ListOf<Leading<ShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
}

static void TakeSerials(const SmartItem& item, PhoneCallDetectEventInfo& r)
{
    const Value &one = item.data["Object"], &all = item.data["Objects"];
    r.nSerialNum = all.isNull() ? !one.isNull() : r.nObjectsNum;
    Read(one["SerialUUID"], r.szSerialUUID[0]);
    for (int32_t i = 0; i < r.nObjectsNum; ++i) Read(all[i]["SerialUUID"], r.szSerialUUID[i]);
}

static constexpr EventRow kRows[] = {
    EventOf<PhoneCallDetectEventInfo, &TakeSerials>("PhoneCallDetect"),
    EventOf<SmokingDetectEventInfo>("SmokingDetect"),
    PlainEventOf<WalkDetectionEventInfo>("WalkDetection"),
    PlainEventOf<BackToDetectionEventInfo>("BackToDetection"),
    PlainEventOf<LeHeadDetectionEventInfo>("LeHeadDetection"),
    EventOf<PramDetectionEventInfo>("PramDetection"),
    EventOf<BigBaggageDetectionEventInfo>("BigBaggageDetection"),
    EventOf<TicketEvadeDetectionEventInfo>("TicketEvadeDetection"),
};
const std::span<const EventRow> kPeopleEvents = kRows;

}  // namespace kt::smartevents
