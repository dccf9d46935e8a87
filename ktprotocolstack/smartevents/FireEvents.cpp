#include "ktprotocolstack/smartevents/FireEvents.h"

namespace kt::smartevents {

void Fields(Io& io, FireDetectionEventInfo& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("Class", r.emClass);
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage})("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r, ZeroOrOne);
}

void Fields(Io& io, SmokeDetectionEventInfo& r)
{
    io("Class", r.emClass)(KeyOf(io, "Position", "Postion"), r.stuPosition)("RuleID", r.nRuleID);
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage})("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    io("CurChannelHFOV", r.dwCurChannelHFOV)("CurChannelVFOV", r.dwCurChannelVFOV)("GPS", r.stuGPSInfo);
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SmokeColor", List{r.nSmokeColorNum, r.emSmokeColor});
    TrafficFields(io, r, ZeroOrOne);
}

static constexpr EventRow kRows[] = {
    EventOf<FireDetectionEventInfo>("FireDetection"),
    EventOf<SmokeDetectionEventInfo>("SmokeDetection"),
};
const std::span<const EventRow> kFireEvents = kRows;

}  // namespace kt::smartevents
