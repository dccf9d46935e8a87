#include "ktprotocolstack/smartevents/PresenceEvents.h"

#include "ktprotocolstack/base/Vehicle.h"

namespace kt::smartevents {
namespace {

constexpr const char* kTriggerModes[] = {"", "NoPerson", "Leave", "Static", "OutPersonLimit", "NoMoving", "OnTable"};
constexpr const char* kMasks[] = {"", "Unwear", "Wear"};
constexpr const char* kCategories[] = {"", "Tricycle", "Motorcycle"};
constexpr const char* kDirections[] = {"", "LeftToRight", "RightToLeft", "Any"};

}  // namespace

void Fields(Io& io, DEV_EVENT_IVS_CLIMB_INFO& r)
{
    io.IfPresent("Object", r.stuObject)("DetectLine", Points{r.nDetectLineNum, r.stuDetectLine, InPlace});
    io("Class", Names{r.emClass, kSceneClasses});
}

void Fields(Io& io, DEV_EVENT_LEAVE_DETECTION_INFO& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.dwPresetID);
    io("TriggerMode", Names{r.emTriggerMode, kTriggerModes}).IfPresent("State", PlusOne{r.nState});
    io("SceneImage", Given{r.bSceneImage, r.stuSceneImage})("UserName", r.szUserName);
}

void Fields(Io& io, DEV_EVENT_NON_MOTOR_DETECT_INFO& r)
{
    io("Class", Names{r.emClass, kSceneClasses});
    io.At("Image")("Offset", r.nOffset)("Length", r.nLength);
    io("NumOfCycling", r.nNumOfCycling)("NonMotorColor", Names{r.emNonMotorColor, kVehicleColorCodes});
    io("Sex", Names{r.emSex, kSexes})("Age", r.nAge)("Helmet", r.nHelmet)("Call", r.nCall)("Hat", r.nHat);
    io("Bag", r.nBag)("CarrierBag", r.nCarrierBag)("Umbrella", r.nUmbrella)("Glasses", r.nGlasses);
    io("Mask", Names{r.emMask, kMasks})("Emotion", Names{r.emEmotion, kEmotions})("UpClothes", r.nUpClothes);
    io("DownClothes", r.nDownClothes)("UpperBodyColor", Names{r.emUpperBodyColor, kVehicleColorCodes});
    io("LowerBodyColor", Names{r.emLowerBodyColor, kVehicleColorCodes});
    io("Category", Names{r.emCategory, kCategories});
}

void Fields(Io& io, ShopEvent& r)
{
    io("DetectRegion", PairPoints{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("Level", r.nLevel);
}

void Fields(Io& io, DEV_EVENT_SHOP_PRESENCE_INFO& r)
{
    Fields(io, static_cast<ShopEvent&>(r));
    io("ShopAddress", r.szShopAddress)("ViolationDuration", r.dwViolationDuration);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SourceID", r.szSourceID).IfPresent("Object", r.stuObject);
}

void Fields(Io& io, DEV_EVENT_WASTE_DUMPED_INFO& r)
{
    Fields(io, static_cast<ShopEvent&>(r));
    io.IfPresent("Object", r.stuObject);
}

void Fields(Io& io, DEV_EVENT_SPILLED_MATERIAL_DETECTION_INFO& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectLine", Points{r.nDetectLineNum, r.stuDetectLine});
    io("Track", Points{r.nTrackNum, r.stuTrack})("Direction", Names{r.emDirection, kDirections});
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.dwPresetID);
    io.At("Extension")("EventLongID", r.szEventLongID);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_IVS_CLIMB_INFO>("ClimbDetection"),
    EventOf<DEV_EVENT_LEAVE_DETECTION_INFO>("LeaveDetection"),
    EventOf<DEV_EVENT_NON_MOTOR_DETECT_INFO>("NonMotorDetect"),
    EventOf<DEV_EVENT_SHOP_PRESENCE_INFO, &TakeObjects<DEV_EVENT_SHOP_PRESENCE_INFO>>("ShopPresence"),
    EventOf<DEV_EVENT_WASTE_DUMPED_INFO>("WasteDumped"),
    EventOf<DEV_EVENT_SPILLED_MATERIAL_DETECTION_INFO>("SpilledMaterialDetection"),
};
const std::span<const EventRow> kPresenceEvents = kRows;

}  // namespace kt::smartevents
