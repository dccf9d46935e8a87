#include "ktprotocolstack/smartevents/PollutionEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, SewageEvent& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Class", r.emClass);
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion))("PresetID", r.dwPresetID);
    io("OriginalImage", r.stuOriginalImage)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_WATER_COLOR_DETECTION_INFO& r)
{
    Fields(io, static_cast<SewageEvent&>(r));
    io("WaterColor", r.emWaterColor);
}

void Fields(Io& io, WaterSpeed& r)
{
    io("Speed", r.fSpeed)("Distance", r.fDistance);
}

void Fields(Io& io, DEV_EVENT_WATER_SPEED_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("EventType", r.emEventType)("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("WaterSpeed", List{r.nWaterSpeedNum, r.stuWaterSpeed})("Status", Range{r.nStatus, 1, 3, 0});
    io("OriginalImage", r.stuOriginalImage)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, PlacementEvent& r)
{
    io("UTCMS", r.dwUTCMS)("RuleID", r.dwRuleID)("PreRecord", r.dwPreRecord);
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1});
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, DEV_EVENT_OBJECT_PLACEMENT_DETECTION_INFO& r)
{
    Fields(io, static_cast<PlacementEvent&>(r));
    io("Class", r.emClass).IfPresent("Object", r.stuObject);
}

void Fields(Io& io, DEV_EVENT_OBJECT_REMOVAL_DETECTION_INFO& r)
{
    Fields(io, static_cast<PlacementEvent&>(r));
    io("Class", r.emClass);
    io.IfPresent("Object", r.stuObject);
}

void Fields(Io& io, DEV_EVENT_TRASH_WITHOUT_COVER_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Class", r.emClass)("RuleID", r.dwRuleID)("PresetID", r.nPresetID);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
}

void Fields(Io& io, DEV_EVENT_SPRAY_DETECT_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleId", r.dwRuleId)("EventType", r.nEventType)("FluidType", r.nFluidType)("PresetID", r.dwPresetID);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_SEWAGE_DETECTION_INFO>("SewageDetection"),
    EventOf<DEV_EVENT_WATER_COLOR_DETECTION_INFO>("WaterColorDetection"),
    EventOf<DEV_EVENT_WATER_SPEED_DETECTION_INFO>("WaterSpeedDetection"),
    EventOf<DEV_EVENT_OBJECT_PLACEMENT_DETECTION_INFO>("ObjectPlacementDetection"),
    EventOf<DEV_EVENT_OBJECT_REMOVAL_DETECTION_INFO>("ObjectRemovalDetection"),
    EventOf<DEV_EVENT_TRASH_WITHOUT_COVER_DETECTION_INFO>("TrashWithoutCoverDetection"),
    EventOf<DEV_EVENT_SPRAY_DETECT_INFO>("SprayDetect"),
};
const std::span<const EventRow> kPollutionEvents = kRows;

}  // namespace kt::smartevents
