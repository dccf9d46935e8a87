#include "ktprotocolstack/smartevents/PeopleEvents.h"

namespace kt::smartevents {

void Fields(Io& io, PhoneCallDetectEventInfo& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("UTCMS", r.dwUTCMS);
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.dwPresetID)("RuleID", r.dwRuleID);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", Given{r.bSceneImage, r.stuSceneImage});
    io("UserName", r.szUserName);
}

void Fields(Io& io, SmokingDetectEventInfo& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("UTCMS", r.dwUTCMS);
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.dwPresetID);
    io.At("Object")("SerialUUID", r.szSerialUUID);
    io("SceneImage", r.stuSceneImage)("UserName", r.szUserName);
}

void Fields(Io& io, WalkDetectionEventInfo& r)
{
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.nPresetID);
}

void Fields(Io& io, BackToDetectionEventInfo& r)
{
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.nPresetID);
}

void Fields(Io& io, PramDetectionEventInfo& r)
{
    io("Class", Names{r.emClass, kSceneClasses})("RuleID", r.dwRuleID)("GroupID", r.nGroupID);
    io("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("PresetID", r.dwPresetID);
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
    EventOf<WalkDetectionEventInfo>("WalkDetection"),
    EventOf<BackToDetectionEventInfo>("BackToDetection"),
    EventOf<LeHeadDetectionEventInfo>("LeHeadDetection"),
    EventOf<PramDetectionEventInfo>("PramDetection"),
    EventOf<PramDetectionEventInfo>("BigBaggageDetection"),
    EventOf<PramDetectionEventInfo>("TicketEvadeDetection"),
};
const std::span<const EventRow> kPeopleEvents = kRows;

}  // namespace kt::smartevents
