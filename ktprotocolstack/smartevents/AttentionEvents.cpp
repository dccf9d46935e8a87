#include "ktprotocolstack/smartevents/AttentionEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
void Fields(Io& io, StandingMan& r)
{
    io("Center", Unchecked{r.stuCenter});
    io("SerialUUID", r.szSerialUUID)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, DEV_EVENT_MANSTAND_DETECTION_INFO& r)
{
    io("ManList", List{r.nManListNum, r.stuManList})("Class", r.emClass);
}

void Fields(Io& io, CountedMan& r)
{
    io(KeyOf(io, "BoundingBox", "BoudingBox"), r.stuBoundingBox);
    io("Stature", r.nStature);
}

void Fields(Io& io, DEV_EVENT_MANNUM_DETECTION_INFO& r)
{
    io("ManList", List{r.nManListNum, r.stuManList})("Class", r.emClass)("AreaID", r.dwAreaID);
    io("PrevNumber", r.dwPrevNumber)("CurrentNumber", r.dwCurrentNumber)("SourceID", r.szSourceID);
    io("RuleName", r.szRuleName)("DetectType", Range{r.nDetectType, 0, 8, -1})("AlertNum", r.dwAlertNum);
    io("AlarmType", r.nAlarmType);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, DEV_EVENT_WRITE_ON_THE_BOARD_DETECTION_INFO& r)
{
    io("Class", r.emClass)("PresetID", r.nPresetID);
}

void Fields(Io& io, IdleEvent& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass)("PresetID", r.dwPresetID);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
}

void Fields(Io& io, DEV_EVENT_SLEEP_DETECT_INFO& r)
{
    Fields(io, static_cast<IdleEvent&>(r));
    io("RuleType", List{r.nRuleTypeNum, r.szRuleType});
}

void Fields(Io& io, DEV_EVENT_PLAY_MOBILEPHONE_INFO& r)
{
    Fields(io, static_cast<IdleEvent&>(r));
    io.At("Custom")("GPS", r.stuGPS);
}

void Fields(Io& io, DEV_EVENT_VIOLENT_THROW_DETECTION_INFO& r)
{
    io("FrameSequence", r.nFrameSequence)("RegionName", r.szRegionName)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, TossedObject& r)
{
    io("ObjectID", r.dwObjectID)("Action", r.emAction)("BoundingBox", r.stuBoundingBox);
    io("Confidence", r.dwConfidence)("ObjectType", r.emObjectType);
    io("Center", Leading{r.stuCenter});
    io("Image", r.stuImage)("StartPoint", r.stuStartPoint);
}

void Fields(Io& io, DEV_EVENT_HIGH_TOSS_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Class", r.emClass)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("FrameSequence", r.nFrameSequence);
    io("ImageInfo", r.stuImageInfo)("IsGlobalScene", r.bIsGlobalScene)("Mark", r.nMark);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_MANSTAND_DETECTION_INFO>("ManStandDetection"),
    EventOf<DEV_EVENT_MANNUM_DETECTION_INFO>("ManNumDetection"),
    EventOf<DEV_EVENT_WRITE_ON_THE_BOARD_DETECTION_INFO>("WriteOnTheBoardDetection"),
    EventOf<DEV_EVENT_SLEEP_DETECT_INFO>("SleepDetect"),
    PlainEventOf<DEV_EVENT_WALK_AROUND_DETECT_INFO>("WalkAroundDetect"),
    EventOf<DEV_EVENT_PLAY_MOBILEPHONE_INFO>("PlayMobilephone"),
    EventOf<DEV_EVENT_VIOLENT_THROW_DETECTION_INFO>("ViolentThrowDetection"),
    EventOf<DEV_EVENT_HIGH_TOSS_DETECTION_INFO>("HighTossDetection"),
};
const std::span<const EventRow> kAttentionEvents = kRows;

}  // namespace kt::smartevents
