#include "ktprotocolstack/smartevents/IndustryEvents.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_SILICON_FIRE_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Object", List{r.nObjectNum, r.stuObject})("Sequence", r.dwSequence);
    io("SceneImage", r.stuSceneImage);
    io("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
}

void Fields(Io& io, DEV_EVENT_LADLE_NO_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("PresetID", r.dwPresetID)("SceneImage", r.stuSceneImage);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, DEV_EVENT_DRAINING_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Objects", List{r.nObjectsNum, r.stuObjects})("PresetID", r.nPresetID);
}

void Fields(Io& io, AbnormalPartEvent& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("UTCMS", r.dwUTCMS)("Sequence", r.dwSequence);
}

void Fields(Io& io, DEV_EVENT_VALVE_ABNORMAL_INFO& r)
{
    Fields(io, static_cast<AbnormalPartEvent&>(r));
    io("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_DISCHARGE_PORT_ABNORMAL_INFO& r)
{
    Fields(io, static_cast<AbnormalPartEvent&>(r));
    io("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_CRANE_LOAD_STAY_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io.IfPresent("Object", r.stuObject);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("DetectObject", r.emDetectObject)("Type", r.szType);
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1})("Length", r.dwLength);
}

void Fields(Io& io, DEV_EVENT_CONVEYOR_ARTICLE_TYPE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("ArticleType", r.emArticleType)("SceneImage", r.stuSceneImage);
    io("Objects", OwnedList<EventObjectEx>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
    io("ArticleEventCount", r.dwArticleEventCount);
}

void Fields(Io& io, DEV_EVENT_NEAR_OBJECT_DETECT_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.nRuleID)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("DetectObject", r.emDetectObject);
    io("NearObjectType", r.emNearObjectType)("Sequence", r.dwSequence);
    io("SceneImage", r.stuSceneImage)("Objects", OwnedList<EventObjectEx>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, DEV_EVENT_LEAKAGE_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("Ratio", r.fRatio)("SceneImage", r.stuSceneImage);
    io("Image", List{r.nOwnImageNum, r.stuImage});
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_SILICON_FIRE_DETECTION_INFO>("SiliconFireDetection"),
    EventOf<DEV_EVENT_LADLE_NO_DETECTION_INFO>("LadleNoDetection"),
    EventOf<DEV_EVENT_DRAINING_DETECTION_INFO>("DrainingDetection"),
    EventOf<DEV_EVENT_VALVE_ABNORMAL_INFO>("ValveAbnormal"),
    EventOf<DEV_EVENT_DISCHARGE_PORT_ABNORMAL_INFO>("DischargePortAbnormal"),
    EventOf<DEV_EVENT_CRANE_LOAD_STAY_DETECTION_INFO>("CraneLoadStayDetection"),
    EventOf<DEV_EVENT_CONVEYOR_ARTICLE_TYPE_INFO>("ConveyorArticleType"),
    EventOf<DEV_EVENT_NEAR_OBJECT_DETECT_INFO>("NearObjectDetect"),
    EventOf<DEV_EVENT_LEAKAGE_DETECTION_INFO>("LeakageDetection"),
};
const std::span<const EventRow> kIndustryEvents = kRows;

}  // namespace kt::smartevents
