#include "ktprotocolstack/rules/SceneRules.h"

namespace kt::rules {

void Fields(Io& io, CoalRatioLevel& r)
{
    io("CoalLevelMin", r.fCoalLevelMin)("CoalLevelMax", r.fCoalLevelMax)("AlarmOutMode", r.nAlarmOutMode);
}

void Fields(Io& io, AlarmLevelThreshold& r)
{
    io("MinThreshold", r.nMinThreshold)("MaxThreshold", r.nMaxThreshold)("MinCmpType", r.nMinCmpType);
    io("MaxCmpType", r.nMaxCmpType)("AlarmLevel", r.nAlarmLevel)("AlarmRuleType", r.emAlarmRuleType);
}

void Fields(Io& io, ConveyerBeltDetectionRuleConfig& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion))("RuleType", r.emRuleType);
    io("MinDuration", r.nMinDuration)("ReportInterval", r.nReportInterval)("Sensitivity", r.nSensitivity);
    io("ComparetLine", r.stuComparetLine)("SizeFilterThreshold", r.nSizeFilterThreshold);
    io("WarningThreshold", r.nWarningThreshold)("DowntimeThreshold", r.nDowntimeThreshold);
    io("CoalRatioLevel", List{r.nCoalRatioLevelNum, r.stuCoalRatioLevels})("ClogThreshold", r.nClogThreshold);
    io("IsMoveAlarm", r.nIsMoveAlarm)("RunOffFlag", r.nRunOffFlag)("ArticleType", r.emArticleType);
    io("ConveyorBeltWidth", r.nConveyorBeltWidth);
    io("AlarmLevelThreshold", List{r.nAlarmLevelThresholdNum, r.stuAlarmLevelThresholds});
    io("LoadingRateReportInterval", r.nLoadingRateReportInterval)("LoadingThreshold", r.nLoadingThreshold);
}

void Fields(Io& io, XRayObjectRule& r)
{
    io("Name", r.emName)("Enable", r.bEnable)("Grade", r.nGrade);
    io.At("Upload")("Enable", r.bUploadEnable)("Similarity", r.nUploadSimilarity);
}

void Fields(Io& io, XRayDetectionByObjectRuleConfig& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion))("Sensitivity", r.nSensitivity);
    if (io.reads || r.nDirection == 1 || r.nDirection == 2) io("Direction", PlusOne{r.nDirection});
    int32_t none = 1;
    io("Scheme", PlusOne{io.reads || (r.nScheme >= 1 && r.nScheme <= 13) ? r.nScheme : none});
    io("Objects", List{r.nObjectNum, r.stuObjects});
    if (io.reads || r.nViewType == 0 || r.nViewType == 1) io("ViewType", r.nViewType);
}

void Fields(Io& io, BannerDetectionRuleConfig& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion))("MinDuration", r.nMinDuration)("ReportInterval", r.nReportInterval);
    io("Sensitivity", r.nSensitivity)("BannerPercent", r.nBannerPercent);
}

void Fields(Io& io, FloatingObjectDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("AlarmThreshold", r.fAlarmThreshold)("AlarmInterval", r.nAlarmInterval);
    io("DataUpload", r.bDataUpload)("UpdateInterval", r.nUpdateInterval);
}

void Fields(Io& io, WaterStageMonitorRuleConfig& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion))("SceneTypes", r.nSceneTypes)("CalibrateLine", r.stuCalibrateLine);
}

void Fields(Io& io, SiliconFirePutterDetectionRuleConfig& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion))("MinDuration", r.nMinDuration);
    io("RepeatAlarmTime", r.nRepeatAlarmTime)("Sensibility", r.nSensibility);
}

}  // namespace kt::rules
