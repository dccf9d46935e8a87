#include "ktprotocolstack/smartevents/ThingEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_GOODS_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("PresetID", r.dwPresetID);
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
    io("ObjectType", r.emObjectType);
}

void Fields(Io& io, DEV_EVENT_PACK_BROKEN_DETECTION_INFO& r)
{
    io("Class", r.emClass);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Objects", List{r.nObjectsNum, r.stuObjects})("PresetID", r.nPresetID);
}

void Fields(Io& io, DEV_EVENT_ANYTHING_DETECT_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("PresetID", r.dwPresetID);
    io("SceneImage", r.stuSceneImage)("Objects", OwnedList<GeObject>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, AbnormalObjectBox& r)
{
    io("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, DEV_EVENT_OBJECT_ABNORMAL_INFO& r)
{
    io("SceneImage", r.stuSceneImage)("Class", r.emClass)("AreaID", r.wAreaID);
    io("PresetID", r.wPresetID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("ObjectType", r.emObjectType)("AbnormalType", r.emAbnormalType);
}

void Fields(Io& io, RailingPassObject& r)
{
    io("ObjectType", r.szObjectType);
    io("BoundingBox", r.stuBoundingBox);
    io("ObjectID", r.dwObjectID);
}

void Fields(Io& io, DEV_EVENT_RAILING_PASS_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Count", r.nCount)("DetectLine", UncheckedPoints{r.stuDetectLine});
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, DEV_EVENT_PHOTOGRAPH_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("PresetID", r.dwPresetID)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, kMostOnHeap})("SceneImage", r.stuSceneImage);
    io("DriverID", r.szDriverID);
    io.At("Custom")("GPS", r.stuGPS);
}

void Fields(Io& io, DEV_EVENT_REFUELING_GUN_PERSON_INFO& r)
{
    io("Class", r.szClass)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("SceneImage", r.stuSceneImage)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("UserName", r.szUserName);
    io("PresetID", r.dwPresetID)("Type", r.nType)("Sex", r.nSex)("AgeSeg", r.nAgeSeg);
}

void Fields(Io& io, DEV_EVENT_OBJECT_APPEAR_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("FrameSequence", r.nFrameSequence);
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, kMostOnHeap})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_OBJECT_DISAPPEAR_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, kMostOnHeap})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_OBJECT_STATE_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("FrameSequence", r.nFrameSequence);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, kMostOnHeap})("SceneImage", r.stuSceneImage);
    io("ObjectStatus", r.dwObjectStatus);
}

void Fields(Io& io, DEV_EVENT_TRAPPED_IN_LIFT_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleId", r.dwRuleId)("PresetID", r.dwPresetID)("TrappedTime", r.dwTrappedTime);
    io("CurrentNumber", r.dwCurrentNumber).IfPresent("ElevatorWorkState", UnsignedPlusOne{r.dwElevatorWorkState});
    io("ElevatorFloor", r.szElevatorFloor)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, kMostOnHeap})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_LIGHT_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Type", r.szType)("Count", r.nCount)("PresetID", r.nPresetID)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_COVERING_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("EventType", r.emEventType)("ObjectType", r.szObjectType);
}

void Fields(Io& io, DEV_EVENT_ATM_SMASH_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("PresetID", r.dwPresetID)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_WATERLOGGED_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("PresetID", r.dwPresetID);
}

void Fields(Io& io, DEV_EVENT_ACTION_COUNT_INFO& r)
{
    io("Class", r.szClass)("RuleID", r.dwRuleID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", r.stuSceneImage)("AlgorithmName", r.szAlgorithmName)("AlarmID", r.szAlarmID);
    io("ActionName", r.szActionName)("ActionCount", r.dwActionCount);
}

void Fields(Io& io, DEV_EVENT_WADING_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

// A missing "GroupID" stays that of the event before, but missing counts are 0.
static void TakeCounts(const SmartItem& item, DEV_EVENT_PACK_BROKEN_DETECTION_INFO& r)
{
    if (item.data["CountInGroup"].isNull()) item.group.byCountInGroup = 0;
    if (item.data["IndexInGroup"].isNull()) item.group.byIndexInGroup = 0;
    r.stuGroup = item.group;
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_GOODS_DETECTION_INFO>("GoodsDetection"),
    EventOf<DEV_EVENT_PACK_BROKEN_DETECTION_INFO, &TakeCounts>("PackBrokenDetection"),
    EventOf<DEV_EVENT_PACK_LAND_DETECTION_INFO, &TakeCounts>("PackLandDetection"),
    EventOf<DEV_EVENT_PACK_OPEN_DETECTION_INFO, &TakeCounts>("PackOpenDetection"),
    EventOf<DEV_EVENT_ANYTHING_DETECT_INFO>("AnythingDetect"),
    EventOf<DEV_EVENT_OBJECT_ABNORMAL_INFO>("ObjectAbnormal"),
    EventOf<DEV_EVENT_RAILING_PASS_DETECTION_INFO>("RailingPassDetection"),
    EventOf<DEV_EVENT_PHOTOGRAPH_DETECTION_INFO>("PhotographDetection"),
    EventOf<DEV_EVENT_REFUELING_GUN_PERSON_INFO>("RefuelingGunPerson"),
    EventOf<DEV_EVENT_OBJECT_APPEAR_DETECTION_INFO>("ObjectAppearDetection"),
    EventOf<DEV_EVENT_OBJECT_DISAPPEAR_DETECTION_INFO>("ObjectDisappearDetection"),
    EventOf<DEV_EVENT_OBJECT_STATE_DETECTION_INFO>("ObjectStateDetection"),
    EventOf<DEV_EVENT_TRAPPED_IN_LIFT_DETECTION_INFO>("TrappedInLiftDetection"),
    EventOf<DEV_EVENT_LIGHT_DETECTION_INFO>("LightDetection"),
    EventOf<DEV_EVENT_COVERING_DETECTION_INFO>("CoveringDetection"),
    EventOf<DEV_EVENT_ATM_SMASH_DETECTION_INFO>("ATMSmashDetection"),
    EventOf<DEV_EVENT_WATERLOGGED_DETECTION_INFO>("WaterloggedDetection"),
    EventOf<DEV_EVENT_ACTION_COUNT_INFO>("ActionCount"),
    EventOf<DEV_EVENT_WADING_DETECTION_INFO>("WadingDetection"),
};
const std::span<const EventRow> kThingEvents = kRows;

}  // namespace kt::smartevents
