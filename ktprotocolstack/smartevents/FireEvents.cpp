#include "ktprotocolstack/smartevents/FireEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kSmokeColors[] = {"", "White", "Black", "Red", "Yellow"};

}  // namespace

void Fields(Io& io, FireDetectionEventInfo& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("Class", Names{r.emClass, kSceneClasses});
    io("SceneImage", Given{r.bSceneImage, r.stuSceneImage})("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    io("Sequence", Range{r.nSequence, 0, 1, -1})("Mark", r.nMark)("Source", r.nSource);
    io("FrameSequence", r.nFrameSequence);
    TrafficFields(io, r);
}

void Fields(Io& io, SmokeDetectionEventInfo& r)
{
    io("Class", Names{r.emClass, kSceneClasses});
    io(KeyOf(io, "Position", "Postion"), r.stuPosition)("RuleID", r.nSlot);
    io("SceneImage", Given{r.bSceneImage, r.stuSceneImage})("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    io("Mark", r.nMark)("Source", r.nSource)("FrameSequence", r.nFrameSequence);
    io("Sequence", Range{r.nSequence, 0, 1, -1})("CurChannelHFOV", r.dwCurChannelHFOV);
    io("CurChannelVFOV", r.dwCurChannelVFOV)("GPS", r.stuGPS)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SmokeColor", ListOf<Names>(r.nSmokeColorNum, r.emSmokeColor, kSmokeColors));
    TrafficFields(io, r);
}

static constexpr EventRow kRows[] = {
    EventOf<FireDetectionEventInfo>("FireDetection"),
    EventOf<SmokeDetectionEventInfo>("SmokeDetection"),
};
const std::span<const EventRow> kFireEvents = kRows;

}  // namespace kt::smartevents
