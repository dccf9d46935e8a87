#include "ktprotocolstack/smartevents/ConveyorEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
void Fields(Io& io, DEV_EVENT_CONVEYORBLOCK_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("UTCMS", r.dwUTCMS)("Sequence", r.dwSequence);
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
}

void Fields(Io& io, DEV_EVENT_CONVEYER_BELT_BULK_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass);
    io("DetectLine", List{r.nDetectLineNum, r.stuDetectLine});
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("SizeFilterThreshold", r.dwSizeFilterThreshold);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
    io("ConveyorBeltWidth", r.dwConveyorBeltWidth)("BulkEventCount", r.dwBulkEventCount);
}

void Fields(Io& io, DEV_EVENT_CONVEYER_BELT_NONLOAD_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("SceneImage", r.stuSceneImage);
    io("AlarmLevel", r.nAlarmLevel)("EventDataType", r.emEventDataType);
    io("LoadingRate", r.fLoadingRate);
}

void Fields(Io& io, DEV_EVENT_CONVEYER_BELT_RUNOFF_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("WarningThreshold", r.dwWarningThreshold);
    io("DowntimeThreshold", r.dwDowntimeThreshold)("AlarmType", r.dwAlarmType);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
    io("RunOffEventCount", r.nRunOffEventCount)("RunoffRate", r.fRunoffRate)("RunoffDirection", r.nRunoffDirection);
    io("AlarmLevel", r.nAlarmLevel);
}

void Fields(Io& io, DEV_EVENT_CONVEYOR_BELT_COAL_RATIO_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("UTCMS", r.dwUTCMS);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("CoalData", r.fCoalData)("AlarmOutMode", r.dwAlarmOutMode)("SceneImage", r.stuSceneImage);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_CONVEYORBLOCK_DETECTION_INFO>("ConveyorBlockDetection"),
    EventOf<DEV_EVENT_CONVEYER_BELT_BULK_INFO>("ConveyorBeltBulk"),
    EventOf<DEV_EVENT_CONVEYER_BELT_NONLOAD_INFO>("ConveyorBeltNonLoad"),
    EventOf<DEV_EVENT_CONVEYER_BELT_RUNOFF_INFO>("ConveyorBeltRunOff"),
    EventOf<DEV_EVENT_CONVEYOR_BELT_COAL_RATIO_INFO>("ConveyorBeltCoalRatio"),
};
const std::span<const EventRow> kConveyorEvents = kRows;

}  // namespace kt::smartevents
