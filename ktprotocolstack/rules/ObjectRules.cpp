#include "ktprotocolstack/rules/ObjectRules.h"

namespace kt::rules {

static void FeatureFilter(Io& io, int32_t& filter, int32_t enable)
{
    int32_t both = filter == 1 && enable == 1;
    io("FeatureFilter", Flag{io.reads ? filter : both});
}

void Fields(Io& io, FaceLinkGroup& r)
{
    io("Enable", r.bEnable)("GroupID", r.szGroupID)("Similarity", r.bySimilarity)("Color", r.szColor);
    io("ShowTitle", r.bShowTitle)("ShowPlate", r.bShowPlate)("EventHandler", r.stuEventHandler);
}

void Fields(Io& io, FaceStrangerMode& r)
{
    io("Enable", r.bEnable)("Color", r.szColor)("ShowTitle", r.bShowTitle)("ShowPlate", r.bShowPlate);
    io("EventHandler", r.stuEventHandler);
}

void Fields(Io& io, FaceAnalysisRuleConfig& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion))("Sensitivity", r.nSensitivity);
    io("LinkGroup", List{r.nGroupNum, r.stuGroups})("StrangerMode", r.stuStrangerMode);
    io("SizeFilter", WhenOne{r.stuSizeFilter})("FeatureEnable", r.bFeatureEnable);
    io("FeatureList", List{r.nFeatureNum, r.emFeatures, NegativeIsNone});
    FeatureFilter(io, r.nFeatureFilter, r.bFeatureEnable);
    io("MinQuality", r.nMinQuality);
}

void Fields(Io& io, FaceCompareRuleConfig& r)
{
    io("RemoveRepeatInterval", r.nRemoveRepeatInterval)("StayInterval", r.nStayInterval);
    io("WanderInterval", r.nWanderInterval)("LinkGroup", List{r.nGroupNum, r.stuGroups});
    io("StrangerMode", r.stuStrangerMode);
}

void Fields(Io& io, FaceAttributeRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("TriggerTargets", r.nTriggerTargets);
    io("Sensitivity", r.nSensitivity)("ReportInterval", r.nReportInterval)("SizeFilter", WhenOne{r.stuSizeFilter});
    io("FeatureList", List{r.nFeatureNum, r.emFeatures, NegativeIsNone});
}

void Fields(Io& io, FeatureAbstractRuleConfig& r)
{
    io("FeatureVersions", List{r.nVersionNum, r.szVersions});
    if (io.reads || (r.nAbstractType >= 0 && r.nAbstractType <= 3)) io("AbstractType", r.nAbstractType);
}

template <class Rule>
static void TraitFields(Io& io, Rule& r)
{
    io("HumanFaceTypes", List{r.nFaceTypeNum, r.emFaceTypes})("MinDuration", r.nMinDuration);
    io("TriggerTargets", r.nTriggerTargets)("Sensitivity", r.nSensitivity)("SizeFilter", r.stuSizeFilter);
    io("FeatureEnable", FlagOne{r.nFeatureEnable});
    FeatureFilter(io, r.nFeatureFilter, r.nFeatureEnable);
    io("MinQuality", r.nMinQuality)("FeatureList", List{r.nFeatureNum, r.emFeatures});
}

void Fields(Io& io, HumanTraitFullRuleConfig& r)
{
    TraitFields(io, r);
}

void Fields(Io& io, HumanTraitRuleConfig& r)
{
    TraitFields(io, r);
    io("DetectRegion", IfAny(r.stuDetectRegion))("ExcludeRegion", r.stuExcludeRegion);
    io("FaceSnapEnable", r.bFaceSnapEnable)("FeatureExtractEnable", r.bFeatureExtractEnable);
    io("Compliant", r.stuCompliant)("HumanFeatureEnable", Flag{r.nHumanFeatureEnable});
    if (io.reads || r.nHumanFeatureEnable == 1) io("HumanFeatureList", List{r.nHumanFeatureNum, r.szHumanFeatures});
    io("FaceFeatureExtractEnable", r.bFaceFeatureExtractEnable);
}

void Fields(Io& io, NonMotorDetectRuleConfig& r)
{
    io("FeatureList", List{r.nFeatureNum, r.emFeatures, OnlyWritten});
    io("DetectRegion", IfAny(r.stuDetectRegion))("ExcludeRegion", r.stuExcludeRegion)("Compliant", r.stuCompliant);
    io("SizeFilter", r.stuSizeFilter)("FeatureExtractEnable", r.bFeatureExtractEnable);
    io("FaceFeatureExtractEnable", r.bFaceFeatureExtractEnable)("FaceFeatureEnable", r.bFaceFeatureEnable);
    io("FaceSnapEnable", r.bFaceSnapEnable);
}

void Fields(Io& io, NonMotorDetectFullRuleConfig& r)
{
    io.At("FeatureList");  // null without features
    io("FeatureList", List{r.nFeatureNum, r.emFeatures, OnlyWritten});
}

void Fields(Io& io, VehicleDetectFullRuleConfig& r)
{
    io("SnapThreshold", r.nSnapThreshold);
}

void Fields(Io& io, VehicleDetectRuleConfig& r)
{
    io("SnapThreshold", r.nSnapThreshold)("DetectRegion", IfAny(r.stuDetectRegion));
    io("ExcludeRegion", r.stuExcludeRegion)("Compliant", r.stuCompliant);
    io("FeatureExtractEnable", r.bFeatureExtractEnable)("SizeFilter", r.stuSizeFilter);
}

}  // namespace kt::rules
