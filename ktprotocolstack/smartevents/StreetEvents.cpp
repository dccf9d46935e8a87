#include "ktprotocolstack/smartevents/StreetEvents.h"

namespace kt::smartevents {

void Fields(Io& io, StreetEvent& r)
{
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("Objects", List{r.nObjectsNum, r.stuObjects});
    io("Class", r.emClass)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io("ViolationDuration", r.dwViolationDuration)("SourceID", r.szSourceID)("ShopAddress", r.szShopAddress);
}

void Fields(Io& io, DEV_EVENT_DUSTBIN_OVERFLOW_INFO& r)
{
    Fields(io, static_cast<StreetEvent&>(r));
    io("RuleId", r.dwRuleId)("RuleName", r.szRuleName);
}

void Fields(Io& io, DEV_EVENT_FLOW_BUSINESS_INFO& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("PresetName", r.szPresetName);
    io("Class", r.emClass)("PresetID", r.dwPresetID);
    io("ViolationDuration", r.dwViolationDuration)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SourceID", r.szSourceID);
}

void Fields(Io& io, DEV_EVENT_MATERIALS_STAY_INFO& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("PresetName", r.szPresetName);
    io("Class", r.emClass)("PresetID", r.dwPresetID);
}

static constexpr EventRow kRows[] = {
    PlainEventOf<DEV_EVENT_HOLD_UMBRELLA_INFO>("HoldUmbrella"),
    PlainEventOf<DEV_EVENT_GARBAGE_EXPOSURE_INFO>("GarbageExposure"),
    EventOf<DEV_EVENT_DUSTBIN_OVERFLOW_INFO>("DustbinOverflow"),
    PlainEventOf<DEV_EVENT_DOOR_FRONT_DIRTY_INFO>("DoorFrontDirty"),
    PlainEventOf<DEV_EVENT_STREET_SUNCURE_INFO>("StreetSuncure"),
    PlainEventOf<DEV_EVENT_OUTDOOR_AD_INFO>("OutdoorAD"),
    EventOf<DEV_EVENT_HUDDLE_MATERIAL_INFO>("HuddleMaterial"),
    EventOf<DEV_EVENT_FLOW_BUSINESS_INFO>("FlowBusiness"),
    EventOf<DEV_EVENT_MATERIALS_STAY_INFO>("MaterialsStay"),
};
const std::span<const EventRow> kStreetEvents = kRows;

}  // namespace kt::smartevents
