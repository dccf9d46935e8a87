#include "ktprotocolstack/smartevents/PowerSiteEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kGeneral[] = {"", "General"};
constexpr const char* kInsulated[] = {"", "General", "Insulated"};
constexpr const char* kFences[] = {"", "General", "Columnar", "Grid"};
constexpr const char* kSigns[] = {"", "General", "Warning", "Nameplate"};

}  // namespace

void Fields(Io& io, SiteObject& r)
{
    io("ObjectID", r.dwObjectID)("Color", r.emColor);
    io("WearType", r.emWearType)("BoundingBox", r.stuBoundingBox);
    io(KeyOf(io, "ImageData", "BeltImage"), r.stuImageData);
}

void Fields(Io& io, DEV_EVENT_ELECTRIC_SITE_INFO& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("Class", r.emClass);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
}

// What an object may be depends on the event.
template <const auto& categories>
static void TakeCategories(const SmartItem& item, DEV_EVENT_ELECTRIC_SITE_INFO& r)
{
    for (int32_t i = 0; i < r.nObjectsNum; ++i)
        Read(item.data["Objects"][i]["Category"], Names{r.stuObjects[i].emCategory, categories});
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_ELECTRIC_SITE_INFO, &TakeCategories<kInsulated>>("ElectricGloveDetection"),
    EventOf<DEV_EVENT_ELECTRIC_SITE_INFO, &TakeCategories<kInsulated>>("ElectricLadderDetection"),
    EventOf<DEV_EVENT_ELECTRIC_SITE_INFO, &TakeCategories<kGeneral>>("ElectricCurtainDetection"),
    EventOf<DEV_EVENT_ELECTRIC_SITE_INFO, &TakeCategories<kFences>>("ElectricFenceDetection"),
    EventOf<DEV_EVENT_ELECTRIC_SITE_INFO, &TakeCategories<kSigns>>("ElectricSignboardDetection"),
    EventOf<DEV_EVENT_ELECTRIC_SITE_INFO, &TakeCategories<kGeneral>>("ElectricBeltDetection"),
};
const std::span<const EventRow> kPowerSiteEvents = kRows;

}  // namespace kt::smartevents
