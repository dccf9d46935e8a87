#include "ktprotocolstack/smartevents/OccupationEvents.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_BREAK_RULE_BUILDING_DETECTION_INFO& r)
{
    io("Class", r.emClass)("SceneImage", r.stuSceneImage);
    io.At("CameraPtz")("Position", r.stuPosition);
    io.At("CameraPtz")("AngelH", r.dwAngelH)("AngelV", r.dwAngelV);
    io("BoundingBox", r.stuBoundingBox)("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, ForeignMatterObject& r)
{
    io("ObjectID", r.dwObjectID)("Action", r.emAction)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, DEV_EVENT_POWER_LINE_FOREIGN_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.nRuleID)("Count", r.nCount)("PresetID", r.nPresetID);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("ForeignMatterObjects",
       OwnedList<ForeignMatterObject>{r.nForeignMatterObjectsNum, r.pstuForeignMatterObjects, kMostOnHeap});
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_FLOW_OVER_INFO& r)
{
    io("Class", r.emClass)("Sequence", r.dwSequence)("Lane", r.nLane);
    io("VehicleNums", r.nVehicleNums);
}

void Fields(Io& io, DEV_EVENT_TRUCK_NOT_CLEAN_FOR_VOTL_INFO& r)
{
    io("Class", r.emClass)("Sequence", r.dwSequence).IfPresent("Object", r.stuObject);
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
}

void Fields(Io& io, DEV_EVENT_ROAD_OCCUPATION_BY_FOREIGN_OBJECT_INFO& r)
{
    io("Class", r.emClass)("Sequence", r.dwSequence);
}

void Fields(Io& io, DEV_EVENT_DO_TALK_ACTION_INFO& r)
{
    io("CallID", r.szCallID)("Action", r.emCallAction);
    io("HangupReason", r.emHangupReason);
}

// The lowest bit says who called.
static void TakeCallSource(const SmartItem& item, DEV_EVENT_DO_TALK_ACTION_INFO& r)
{
    const uint32_t mask = item.data["CallSrcMask"].asUInt();
    r.nCallSrc = mask & 1 ? 1 : mask & 2 ? 2 : mask & 4 ? 3 : 0;
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_BREAK_RULE_BUILDING_DETECTION_INFO>("BreakRuleBuildingDetection"),
    EventOf<DEV_EVENT_POWER_LINE_FOREIGN_DETECTION_INFO>("PowerLineForeignDetection"),
    EventOf<DEV_EVENT_TRAFFIC_FLOW_OVER_INFO>("TrafficFlowOver"),
    EventOf<DEV_EVENT_TRUCK_NOT_CLEAN_FOR_VOTL_INFO>("TruckNotCleanForNVOQ"),
    EventOf<DEV_EVENT_ROAD_OCCUPATION_BY_FOREIGN_OBJECT_INFO>("RoadOccupationByForeignObject"),
    EventOf<DEV_EVENT_DO_TALK_ACTION_INFO, &TakeCallSource>("_DoTalkAction_"),
};
const std::span<const EventRow> kOccupationEvents = kRows;

}  // namespace kt::smartevents
