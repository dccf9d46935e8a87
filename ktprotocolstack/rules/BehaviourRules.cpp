#include "ktprotocolstack/rules/BehaviourRules.h"

namespace kt::rules {

void Fields(Io& io, RuleObjectFilter& r)
{
    if (io.reads) r.bPresent = 1;
    if (r.bPresent) io("Type", List{r.nTypeNum, r.emTypes});
}

template <class Rule>
static void LineFields(Io& io, Rule& r)
{
    io("Direction", r.emDirection)("DetectLine", IfAny(r.stuDetectLine));
    io("SizeFilter", r.stuSizeFilter)("TriggerPosition", r.stuTriggerPosition)("TrackDuration", r.nTrackDuration);
    io("VehicleType", List{r.nVehicleTypeNum, r.emVehicleTypes});
    io("ObjectFilter", r.stuObjectFilter);
}

void Fields(Io& io, CrossLineDetectionRuleConfig& r)
{
    LineFields(io, r);
    io("Sensitivity", r.nSensitivity);
}

void Fields(Io& io, CrossLineDetectionFullRuleConfig& r)
{
    LineFields(io, r);
}

template <class Rule>
static void RegionFields(Io& io, Rule& r)
{
    io("Direction", r.emDirection)("DetectRegion", IfAny(r.stuDetectRegion));
    io("SizeFilter", r.stuSizeFilter)("Action", List{r.nActionNum, r.byActions, OnlyWritten});
    io("MinTargets", r.nMinTargets)("MaxTargets", r.nMaxTargets)("MinDuration", r.nMinDuration);
    io("ReportInterval", r.nReportInterval)("TrackDuration", r.nTrackDuration);
    io("VehicleType", List{r.nVehicleTypeNum, r.emVehicleTypes});
    io("ObjectFilter", r.stuObjectFilter);
}

void Fields(Io& io, CrossRegionDetectionRuleConfig& r)
{
    RegionFields(io, r);
    io("Sensitivity", r.nSensitivity);
}

void Fields(Io& io, CrossRegionDetectionFullRuleConfig& r)
{
    if (!io.reads) io.At("Action").Out() = Value(arrayValue);
    RegionFields(io, r);
}

void Fields(Io& io, LeftDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("TriggerPosition", r.stuTriggerPosition)("MinDuration", r.nMinDuration);
    io("TrackDuration", r.nTrackDuration)("SizeFilter", WhenOne{r.stuSizeFilter})("Sensitivity", r.nSensitivity);
}

void Fields(Io& io, StayDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("TriggerPosition", r.stuTriggerPosition);
    io("TriggerTargetsNumber", r.nTriggerTargetsNumber)("MinDuration", r.nMinDuration);
    io("ReportInterval", r.nReportInterval)("TrackDuration", r.nTrackDuration);
    io("SizeFilter", WhenOne{r.stuSizeFilter})("RuleType", r.szRuleType);
    io("DetectObject", r.emDetectObject)("Sensitivity", r.nSensitivity);
}

void Fields(Io& io, MoveDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("TriggerPosition", r.stuTriggerPosition)("TriggerSpeed", r.nTriggerSpeed);
    io("Sensitivity", r.nSensitivity)("MinDuration", r.nMinDuration)("TrackDuration", r.nTrackDuration);
    io("SizeFilter", WhenOne{r.stuSizeFilter});
    io("DetectType", List{r.nDetectTypeNum, r.emDetectTypes});
}

void Fields(Io& io, RioterDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("DetectModes", List{r.nDetectModeNum, r.byDetectModes});
    io("MinDetectRect", r.stuMinDetectRect)("RioterThreshold", r.nRioterThreshold)("MinDuration", r.nMinDuration);
    io("Sensitivity", r.nSensitivity)("TrackDuration", r.nTrackDuration);
}

void Fields(Io& io, VideoAbnormalDetectionRuleConfig& r)
{
    io("MinDuration", r.nMinDuration)("Sensitivity", r.nSensitivity);
    io("DetectType", List{r.nDetectNum, r.byDetectTypes, OnlyWritten});
    io("Threshold", List{r.nDetectNum, r.nThresholds});
}

}  // namespace kt::rules
