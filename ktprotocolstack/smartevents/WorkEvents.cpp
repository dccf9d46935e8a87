#include "ktprotocolstack/smartevents/WorkEvents.h"

namespace kt::smartevents {
namespace {

// A missing state is 0 when the device sends the piece, and 2 when it does not.
int32_t Untold(const Io& piece)
{
    return piece.In().isNull() ? 2 : 0;
}

}  // namespace

void Fields(Io& io, DEV_EVENT_HELMET_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("ObjectID", r.nObjectID);
    io("HumanImage", r.stuHumanImage)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_WORK_STAT_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("ObjectID", r.dwObjectID);
    io("Action", List{r.nActionNum, r.emAction})("SceneImage", r.stuSceneImage);
    io("Type", r.emWorkState);
    io("Objects", OwnedList<EventObjectEx>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, WeighedFruit& r)
{
    io("Similarity", r.dwSimilarity)("Type", Lenient{Range{r.nType, 0, 27, 0}});
}

void Fields(Io& io, DEV_EVENT_WEIGHING_PLATFORM_DETECTION_INFO& r)
{
    io("Class", r.emClass)("PresetID", r.nPresetID);
    io("Candidates", List{r.nCandidatesNum, r.stuCandidates})("ImageInfo", r.stuImageInfo);
    io("FruitImage", r.stuFruitImage);
}

void Fields(Io& io, DEV_EVENT_DEPOSIT_DETECTION_INFO& r)
{
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("RegionName", r.szRegionName);
    io("StackThreshold", r.dwStackThreshold)("GridState", r.dwGridState)("ImageInfo", r.stuImageInfo);
    io("DepositImageInfo", r.stuDepositImageInfo);
    io.At("MaskInfo")("Offset", r.dwOffset)("Length", r.dwLength);
    io("SceneType", Range{r.nSceneType, 0, 1, -1});
}

void Fields(Io& io, DEV_EVENT_DISTRESS_DETECTION_INFO& r)
{
    io("Class", r.emClass)("Sequence", r.dwSequence)("RuleID", r.dwRuleID);
    io("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("PresetID", r.dwPresetID);
}

void Fields(Io& io, LinkGroupEntry& r)
{
    io("GroupID", r.szGroupID)("FeatureName", r.szFeatureName)("Similarity", r.dwSimilarity);
    io("SampleAttributes", r.nSampleAttributes)("GroupName", r.szGroupName);
}

void Fields(Io& io, WornHelmet& r)
{
    io("HasHelmet", Lenient{Range{r.nHasHelmet, 0, 3, 0}})("HelmetColor", r.emHelmetColor);
    io("HelmetFlag", r.dwHelmetFlag)("ReportFlag", Default{r.nReportFlag, -1});
    io("HasLegalHat", Default{r.nHasLegalHat, 2});
}

void Fields(Io& io, WornClothes& r)
{
    io("HasClothes", Lenient{Range{r.nHasClothes, 0, 2, 0}})("ClothesColor", r.emClothesColor);
    io("HasLegalClothes", Lenient{Range{r.nHasLegalClothes, 0, 2, 0}});
    io("LinkGroupInfo", OwnedList<LinkGroupEntry>{r.nLinkGroupInfoNum, r.pstuLinkGroupInfo, kMostOnHeap});
    io("TrousersColor", r.emTrousersColor).IfPresent("CutoutPolicy", UnsignedPlusOne{r.nCutoutPolicy});
}

void Fields(Io& io, WornPants& r)
{
    io("HasPants", Lenient{Range{r.nHasPants, 0, 2, 0}})("PantsColor", r.emPantsColor);
}

void Fields(Io& io, WornHat& r)
{
    io("HasHat", Range{r.nHasHat, 1, 2, 0})("HasLegalHat", Range{r.nHasLegalHat, 0, 1, 2});
}

void Fields(Io& io, WornMask& r)
{
    io("HasMask", Range{r.nHasMask, 1, 2, 0})("HasLegalMask", Range{r.nHasLegalMask, 0, 1, 2});
}

void Fields(Io& io, WornApron& r)
{
    io("HasApron", Range{r.nHasApron, 1, 2, 0})("HasLegalApron", Range{r.nHasLegalApron, 0, 1, 2});
}

void Fields(Io& io, WornGlove& r)
{
    io("HasGlove", Range{r.nHasGlove, 1, 2, 0})("HasLegalGlove", Range{r.nHasLegalGlove, 0, 1, 2});
}

void Fields(Io& io, WornBoot& r)
{
    io("HasBoot", Range{r.nHasBoot, 1, 2, 0})("HasLegalBoot", Range{r.nHasLegalBoot, 0, 1, 2});
}

void Fields(Io& io, WornCover& r)
{
    io("HasCover", Range{r.nHasCover, 1, 2, 0})("HasLegalCover", Range{r.nHasLegalCover, 0, 1, 2});
}

void Fields(Io& io, WornProhelmet& r)
{
    io("HasHat", Range{r.nHasHat, 1, 3, 0})("HatColor", r.emHatColor);
}

void Fields(Io& io, FireProofClothes& r)
{
    io("HasFireProofClothes", Range{r.nHasFireProofClothes, 1, 3, 0});
    io("FireProofClothesColor", r.emFireProofClothesColor);
}

void Fields(Io& io, WornGlasses& r)
{
    io("GlassesType", Range{r.nGlassesType, 0, 6, -1})("GlassesLegalMask", r.nGlassesLegalMask);
}

void Fields(Io& io, DEV_EVENT_WORK_CLOTHES_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io.Also("GroupID", Unsigned{r.nGroupID}).Also("CountInGroup", Unsigned{r.nCountInGroup});
    io.Also("IndexInGroup", Unsigned{r.nIndexInGroup});
    io("Class", r.emClass)("RuleID", r.dwRuleID)("ObjectID", r.dwObjectID);
    io("SceneImage", r.stuSceneImage)("HumanImage", r.stuHumanImage);
    io.IfPresent("Helmet", Flagged{r.bHelmet, r.stuHelmet}).IfPresent("Clothes", Flagged{r.bClothes, r.stuClothes});
    io.IfPresent("WorkPants", Flagged{r.bWorkPants, r.stuWorkPants}).IfPresent("Mask", Flagged{r.bMask, r.stuMask});
    io.IfPresent("NormalHat", Flagged{r.bNormalHat, r.stuNormalHat}).IfPresent("Apron", Flagged{r.bApron, r.stuApron});
    io.IfPresent("Glove", Flagged{r.bGlove, r.stuGlove}).IfPresent("Boot", Flagged{r.bBoot, r.stuBoot});
    io.IfPresent("ShoesCover", Flagged{r.bShoesCover, r.stuShoesCover})
        .IfPresent("NoHat", Flagged{r.bNoHat, r.stuNoHat});
    io.IfPresent("Prohelmet", Flagged{r.bProhelmet, r.stuProhelmet});
    io.IfPresent("FireProofClothes", Flagged{r.bFireProofClothes, r.stuFireProofClothes});
    io.IfPresent("Glasses", Flagged{r.bGlasses, r.stuGlasses});
    io("AlarmType", r.nAlarmType)("SourceID", r.szSourceID)("Type", r.emEquipment);
    io("Objects", OwnedList<EventObjectEx>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
    Io breathingMask = io.At("BreathingMask");
    breathingMask("HasLegalBreathingMask", r.nHasLegalBreathingMask)("HasBreathingMask", r.nHasBreathingMask);
    Io protectiveSuit = io.At("ProtectiveSuit");
    protectiveSuit("HasProtectiveSuit", r.nHasProtectiveSuit);
    protectiveSuit("ProtectiveSuitColor", r.emProtectiveSuitColor);
    io.At("Uniform")("HasUniform", r.nHasUniform)("UniformColor", r.emUniformColor);
    Io rope = io.At("SafetyRope"), vest = io.At("Vest"), shoes = io.At("SafetyShoes"), guard = io.At("WristGuard");
    rope("CompliantType", Default{r.nCompliantType, Untold(rope)});
    io.At("SafeBelt")("HasSafeBelt", r.nHasSafeBelt)("HasLegalSafeBelt", r.nHasLegalSafeBelt);
    vest("HasVest", r.nHasVest)("HasLegalVest", Default{r.nHasLegalVest, Untold(vest)});
    shoes("HasSafetyShoes", r.nHasSafetyShoes);
    shoes("HasLegalSafetyShoes", Default{r.nHasLegalSafetyShoes, Untold(shoes)});
    guard("HasWristGuard", r.nHasWristGuard)("HasLegalWristGuard", Default{r.nHasLegalWristGuard, Untold(guard)});
    io.IfPresent("LegalAlarmType", UnsignedPlusOne{r.nLegalAlarmType});
    if (!io.reads) return;
    const std::pair<const char*, BOOL*> told[] = {{"BreathingMask", &r.bBreathingMask},
                                                  {"ProtectiveSuit", &r.bProtectiveSuit},
                                                  {"Uniform", &r.bUniform},
                                                  {"SafetyRope", &r.bSafetyRope},
                                                  {"SafeBelt", &r.bSafeBelt},
                                                  {"Vest", &r.bVest},
                                                  {"SafetyShoes", &r.bSafetyShoes},
                                                  {"WristGuard", &r.bWristGuard}};
    for (const auto& [key, flag] : told) *flag = io.Has(key);
}

void Fields(Io& io, DEV_EVENT_FIRE_LINE_DETECTION_INFO& r)
{
    io("Class", r.emClass)("Sequence", r.dwSequence)("RuleID", r.dwRuleID);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, LaneImage& r)
{
    io("Offset", r.dwOffset)("Length", r.dwLength)("Type", Range{r.nType, 0, 1, -1});
}

void Fields(Io& io, DEV_EVENT_OCCUPY_BUS_LANE_INFO& r)
{
    io.At("Custom")("GPS", r.stuGPS);
    io("Image", List{r.nOwnImageNum, r.stuImage}).IfPresent("TrafficCar", r.stuTrafficCar);
}

static void TakeHelmet(const SmartItem& item, DEV_EVENT_HELMET_DETECTION_INFO& r)
{
    r.nHelmetState = item.data["HelmetEventType "].asInt() == 0;  // devices end the key with a blank
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_HELMET_DETECTION_INFO, &TakeHelmet>("HelmetDetection"),
    EventOf<DEV_EVENT_WORK_STAT_DETECTION_INFO>("WorkStatDetection"),
    EventOf<DEV_EVENT_WEIGHING_PLATFORM_DETECTION_INFO>("WeighingPlatformDetection"),
    EventOf<DEV_EVENT_DEPOSIT_DETECTION_INFO>("DepositDetection"),
    EventOf<DEV_EVENT_DISTRESS_DETECTION_INFO>("DistressDetection"),
    EventOf<DEV_EVENT_WORK_CLOTHES_DETECTION_INFO>("WorkClothesDetection"),
    EventOf<DEV_EVENT_FIRE_LINE_DETECTION_INFO>("FireLineDetection"),
    EventOf<DEV_EVENT_OCCUPY_BUS_LANE_INFO>("OccupyBusLane"),
};
const std::span<const EventRow> kWorkEvents = kRows;

}  // namespace kt::smartevents
