#include "ktprotocolstack/smartevents/GoodsEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kRuleTypes[] = {"", "SthToNth", "NthToSth", "MoveToStop", "StopToMove"};

}  // namespace

void Fields(Io& io, BannerDetectionEventInfo& r)
{
    io("Class", Names{r.emClass, kSceneClasses})("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion}).IfInt("Count", r.nCount);
    io.IfInt("PresetID", r.nPresetID);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("SceneImage", Given{r.bSceneImage, r.pstuSceneImage});
}

void Fields(Io& io, FishStateDetectionEventInfo& r)
{
    io("Class", r.szClass)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage)("PresetID", r.dwPresetID);
    io("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("UserName", r.szUserName)("CurrentQuantity", r.dwCurrentQuantity);
    io("AssessmentQuantity", r.dwAssessmentQuantity)("Type", r.nType)("ActualQuantity", r.dwActualQuantity);
    io("LowFish", r.nLowFish);
}

void Fields(Io& io, ConveyorNthToSthDetectionEventInfo& r)
{
    io("Class", r.szClass)("RuleID", r.dwRuleID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", r.stuSceneImage);
    io("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
}

void Fields(Io& io, ConveyorSthToNthDetectionEventInfo& r)
{
    io("Class", r.szClass)("RuleID", r.dwRuleID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", r.stuSceneImage);
    io("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
}

void Fields(Io& io, ConveyorBeltStatusEventInfo& r)
{
    io("Class", r.szClass)("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("CoalData", r.fCoalData)("StatusType", Default{r.nStatusType, 2})("ObjectStatusType", r.dwObjectStatusType);
    io("SceneImage", r.stuSceneImage)("RuleType", ListOf<Names>(r.nRuleTypeNum, r.emRuleType, kRuleTypes));
    io("StatusTypeObjRst", r.dwStatusTypeObjRst);
}

void Fields(Io& io, GarbagePlasticbagEventInfo& r)
{
    io("Class", r.szClass)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("PresetID", r.dwPresetID)("PresetName", r.szPresetName)("SourceID", r.szSourceID);
}

void Fields(Io& io, AntiCounterfeitEventInfo& r)
{
    io("Class", r.szClass)("RuleID", r.dwRuleID)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup)("UTCMS", r.nUTCMS)("Sequence", r.dwSequence);
    io("FrameSequence", r.nFrameSequence);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Direction", r.szDirection)("Action", r.szAction)("SceneImage", r.stuSceneImage)("Object", r.stuObject);
    io("Mark", r.nMark)("Source", r.nSource)("EventSeq", r.dwEventSeq);
}

void Fields(Io& io, CigaretteCase& r)
{
    io("CigaretteType", r.szCigaretteType)("CigaretteNum", r.dwCigaretteNum);
}

void Fields(Io& io, CigaretteCaseDetectionEventInfo& r)
{
    io("UTC", Utc{r.stuUTC})("Class", Names{r.emClass, kSceneClasses})("UTCMS", r.nUTCMS)("GroupID", r.nGroupID);
    io("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("CigaretteCase", List{r.nCigaretteCaseNum, r.stuCigaretteCase});
}

static constexpr EventRow kRows[] = {
    EventOf<BannerDetectionEventInfo>("BannerDetection"),
    EventOf<FishStateDetectionEventInfo>("FishStateDetection"),
    EventOf<ConveyorNthToSthDetectionEventInfo>("ConveyorNthToSthDetection"),
    EventOf<ConveyorSthToNthDetectionEventInfo>("ConveyorSthToNthDetection"),
    EventOf<ConveyorBeltStatusEventInfo>("ConveyorBeltStatus"),
    EventOf<GarbagePlasticbagEventInfo>("GarbagePlasticbag"),
    EventOf<AntiCounterfeitEventInfo>("AntiCounterfeit"),
    EventOf<CigaretteCaseDetectionEventInfo>("CigaretteCaseDetection"),
};
const std::span<const EventRow> kGoodsEvents = kRows;

}  // namespace kt::smartevents
