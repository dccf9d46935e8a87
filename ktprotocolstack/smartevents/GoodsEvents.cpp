#include "ktprotocolstack/smartevents/GoodsEvents.h"

namespace kt::smartevents {

void Fields(Io& io, BannerDetectionEventInfo& r)
{
    io("Class", r.emClass)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion}).IfInt("Count", r.nCount);
    io.IfInt("PresetID", r.nPresetID);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("SceneImage", Flagged{r.bSceneImage, r.pstuSceneImage});
}

void Fields(Io& io, FishStateDetectionEventInfo& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage)("PresetID", r.dwPresetID);
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("UserName", r.szUserName)("CurrentQuantity", r.dwCurrentQuantity);
    io("AssessmentQuantity", r.dwAssessmentQuantity)("Type", r.nType)("ActualQuantity", r.dwActualQuantity);
    io("LowFish", r.nLowFish);
}

void Fields(Io& io, ConveyorPassageEvent& r)
{
    io("Class", r.szClass)("RuleID", r.dwRuleID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", r.stuSceneImage);
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
}

void Fields(Io& io, ConveyorBeltStatusEventInfo& r)
{
    io("Class", r.szClass)("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("CoalData", r.fCoalData)("StatusType", Default{r.nStatusType, 2})("ObjectStatusType", r.dwObjectStatusType);
    io("SceneImage", r.stuSceneImage)("RuleType", List{r.nRuleTypeNum, r.emRuleType});
    io("StatusTypeObjRst", r.dwStatusTypeObjRst);
}

void Fields(Io& io, GarbagePlasticbagEventInfo& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("PresetID", r.dwPresetID)("PresetName", r.szPresetName)("SourceID", r.szSourceID);
}

void Fields(Io& io, AntiCounterfeitEventInfo& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("FrameSequence", r.nFrameSequence);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("Direction", r.szDirection)("Action", r.szAction);
    io("SceneImage", r.stuSceneImage)("Object", r.stuObject)("Mark", r.nMark)("Source", r.nSource);
    io("EventSeq", r.dwEventSeq);
}

void Fields(Io& io, CigaretteCase& r)
{
    io("CigaretteType", r.szCigaretteType)("CigaretteNum", r.dwCigaretteNum);
}

void Fields(Io& io, CigaretteCaseDetectionEventInfo& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("UTC", Utc{r.stuUTC})("Class", r.emClass);
    io("CigaretteCase", List{r.nCigaretteCaseNum, r.stuCigaretteCase});
}

static constexpr EventRow kRows[] = {
    EventOf<BannerDetectionEventInfo>("BannerDetection"),
    EventOf<FishStateDetectionEventInfo>("FishStateDetection"),
    PlainEventOf<ConveyorNthToSthDetectionEventInfo>("ConveyorNthToSthDetection"),
    PlainEventOf<ConveyorSthToNthDetectionEventInfo>("ConveyorSthToNthDetection"),
    EventOf<ConveyorBeltStatusEventInfo>("ConveyorBeltStatus"),
    EventOf<GarbagePlasticbagEventInfo>("GarbagePlasticbag"),
    EventOf<AntiCounterfeitEventInfo>("AntiCounterfeit"),
    EventOf<CigaretteCaseDetectionEventInfo>("CigaretteCaseDetection"),
};
const std::span<const EventRow> kGoodsEvents = kRows;

}  // namespace kt::smartevents
