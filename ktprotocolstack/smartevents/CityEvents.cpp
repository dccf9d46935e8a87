#include "ktprotocolstack/smartevents/CityEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_CROWD_LEVEL_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("PresetID", r.dwPresetID);
    io("TriggerMode", r.emTriggerMode)("CrowdDetectNum", r.dwCrowdDetectNum);
    io("CrowdRankResult", r.dwCrowdRankResult)("CrowdGroupName", r.szCrowdGroupName);
}

void Fields(Io& io, DEV_EVENT_DUSTBIN_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("PresetID", r.dwPresetID)("PresetName", r.szPresetName)("ViolationDuration", r.dwViolationDuration);
    io("SourceID", r.szSourceID);
}

void Fields(Io& io, DEV_EVENT_GREEN_BELT_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Ratio", r.dwRatio);
}

void Fields(Io& io, DEV_EVENT_RIDING_MOTOR_CYCLE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1});
}

void Fields(Io& io, DEV_EVENT_FISHING_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("PresetID", r.dwPresetID)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_BARELAND_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Ratio", r.dwRatio);
    io.At("SceneImage")("Offset", r.dwOffset)("Length", r.dwLength);
}

void Fields(Io& io, DEV_EVENT_GESTURE_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io.At("GestureInfo")("Type", r.szType)("Count", r.dwCount);
}

void Fields(Io& io, DEV_EVENT_HEAD_LIFT_DETECTION_INFO& r)
{
    io("Class", r.emClass);
    io("UTCMS", r.dwUTCMS)("PresetID", r.dwPresetID)("FaceCount", r.dwFaceCount)("HumanCount", r.dwHumanCount);
}

void Fields(Io& io, DEV_EVENT_HUMAN_ANIMAL_COEXISTENCE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Class", r.emClass)("RuleId", r.dwRuleId)("PresetID", r.dwPresetID);
    io("AlarmType", Range{r.nAlarmType, 0, 2, 0});
    io("DetectionSceneType", r.emDetectionSceneType);
}

void Fields(Io& io, DEV_EVENT_OCR_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleId", r.dwRuleId)("PresetID", r.dwPresetID)("Content", r.szContent);
    io.At("Alarm")("DetectType", Range{r.nDetectType, 0, 2, 0})("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1});
    io("Objects", OwnedList<EventObjectEx>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, DEV_EVENT_CASH_BOX_STATE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("State", r.dwState)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", r.stuSceneImage);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_CROWD_LEVEL_DETECTION_INFO>("CrowdLevelDetection"),
    EventOf<DEV_EVENT_REGION_DEFENSE_DETECTION_INFO>("RegionDefenseDetection"),
    EventOf<DEV_EVENT_DUSTBIN_DETECTION_INFO>("DustbinDetection"),
    EventOf<DEV_EVENT_GREEN_BELT_INFO>("GreenBelt"),
    PlainEventOf<DEV_EVENT_ROAD_DAMAGE_INFO>("RoadDamage"),
    EventOf<DEV_EVENT_RIDING_MOTOR_CYCLE_INFO>("RidingMotorCycle"),
    EventOf<DEV_EVENT_FISHING_DETECTION_INFO>("FishingDetection"),
    EventOf<DEV_EVENT_BARELAND_DETECTION_INFO>("BarelandDetection"),
    EventOf<DEV_EVENT_GESTURE_DETECTION_INFO>("GestureDetection"),
    EventOf<DEV_EVENT_HEAD_LIFT_DETECTION_INFO>("HeadLiftDetection"),
    EventOf<DEV_EVENT_HUMAN_ANIMAL_COEXISTENCE_INFO>("HumanAnimalCoexistence"),
    EventOf<DEV_EVENT_OCR_DETECTION_INFO>("OCRDetection"),
    EventOf<DEV_EVENT_CASH_BOX_STATE_INFO>("CashBoxState"),
};
const std::span<const EventRow> kCityEvents = kRows;

}  // namespace kt::smartevents
