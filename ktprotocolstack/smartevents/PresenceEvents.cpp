#include "ktprotocolstack/smartevents/PresenceEvents.h"

#include "ktprotocolstack/base/Vehicle.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_IVS_CLIMB_INFO& r)
{
    io.IfPresent("Object", r.stuObject)("DetectLine", Points{r.nDetectLineNum, r.stuDetectLine, InPlace});
    io("Class", r.emClass);
}

void Fields(Io& io, DEV_EVENT_LEAVE_DETECTION_INFO& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Class", r.emClass)("PresetID", r.dwPresetID);
    io("TriggerMode", r.emTriggerMode).IfPresent("State", UnsignedPlusOne{r.nState});
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage})("UserName", r.szUserName);
}

void Fields(Io& io, DEV_EVENT_NON_MOTOR_DETECT_INFO& r)
{
    io("Class", r.emClass);
    io.At("Image")("Offset", r.nOffset)("Length", r.nLength);
    io("NumOfCycling", r.nNumOfCycling)("NonMotorColor", r.emNonMotorColor);
    io("Sex", r.emSex)("Age", r.nAge)("Helmet", r.nHelmet)("Call", r.nCall)("Hat", r.nHat);
    io("Bag", r.nBag)("CarrierBag", r.nCarrierBag)("Umbrella", r.nUmbrella)("Glasses", r.nGlasses);
    io("Mask", r.emMask)("Emotion", r.emEmotion)("UpClothes", r.nUpClothes);
    io("DownClothes", r.nDownClothes)("UpperBodyColor", r.emUpperBodyColor);
    io("LowerBodyColor", r.emLowerBodyColor);
    io("Category", r.emCategory);
}

void Fields(Io& io, ShopEvent& r)
{
    io("DetectRegion", PairPoints{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass)("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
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
    io("Track", Points{r.nTrackNum, r.stuTrack})("Direction", r.emDirection);
    io("Class", r.emClass)("PresetID", r.dwPresetID);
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
