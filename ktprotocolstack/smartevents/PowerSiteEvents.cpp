#include "ktprotocolstack/smartevents/PowerSiteEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kWearTypes[] = {"", "Normal", "MissMain", "MissBackup", "LowHanging"};

constexpr NamedNumber kCategories[] = {{"", 0},     {"General", 1}, {"Insulated", 2}, {"Columnar", 2},
                                       {"Grid", 3}, {"Warning", 2}, {"Nameplate", 3}};

}  // namespace

void Fields(Io& io, SiteObject& r)
{
    io("ObjectID", r.dwObjectID)("Category", Names{r.emCategory, kCategories});
    io("Color", Names{r.emColor, kClothesColors})("WearType", Names{r.emWearType, kWearTypes});
    io("BoundingBox", r.stuBoundingBox);
    io(KeyOf(io, "ImageData", "BeltImage"), r.stuImageData);
}

void Fields(Io& io, DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("Class", Names{r.emClass, kSceneClasses});
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO>("ElectricGloveDetection"),
    EventOf<DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO>("ElectricLadderDetection"),
    EventOf<DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO>("ElectricCurtainDetection"),
    EventOf<DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO>("ElectricFenceDetection"),
    EventOf<DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO>("ElectricSignboardDetection"),
    EventOf<DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO>("ElectricBeltDetection"),
};
const std::span<const EventRow> kPowerSiteEvents = kRows;

}  // namespace kt::smartevents
