#include "ktprotocolstack/rules/PeopleRules.h"

namespace kt::rules {

void Fields(Io& io, NumberStatRuleConfig& r)
{
    io("UpperLimit", r.nUpperLimit)("ReportInterval", r.nReportInterval)("DetectRegion", IfAny(r.stuDetectRegion));
    io("Type", r.emType)("Direction", r.stuDirection)("EnterThreshold", r.nEnterThreshold);
    io("ExitThreshold", r.nExitThreshold)("InsideThreshold", r.nInsideThreshold)("AreaID", r.nAreaID);
    io("DetectLine", IfAny(r.stuDetectLine));
    if (io.reads || (r.nStayMinDuration >= 1 && r.nStayMinDuration <= 1800)) io("StayMinDuration", r.nStayMinDuration);
}

void Fields(Io& io, StereoFightDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("Sensitivity", r.nSensitivity)("MaxHeight", r.nMaxHeight);
    io("MinHeight", r.nMinHeight).IfSet("ActionType", r.emActionType);
}

void Fields(Io& io, ClimbDetectionRuleConfig& r)
{
    io("DetectLine", r.stuDetectLine);
}

void Fields(Io& io, SmokeDetectionRuleConfig& r)
{
    io("MinDuration", r.nMinDuration)("DetectRegion", r.stuDetectRegion)("Sensitivity", r.nSensitivity);
    io("RepeatAlarmTime", r.nRepeatAlarmTime).IfSet("SceneType", r.emSceneType);
}

void Fields(Io& io, PhoneCallDetectRuleConfig& r)
{
    io("MinDuration", r.nMinDuration)("DetectRegion", r.stuDetectRegion)("Sensitivity", r.nSensitivity);
    io("ReportInterval", r.nReportInterval);
}

void Fields(Io& io, ManNumDetectionRuleConfig& r)
{
    io("Threshold", r.nThreshold)("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration);
    io("ReportInterval", r.nReportInterval)("DetectType", r.nDetectType)("Sensitivity", r.nSensitivity);
    io("MaxHeight", r.nMaxHeight)("MinHeight", r.nMinHeight)("AreaID", r.nAreaID)("PlanId", r.nPlanId);
    io("StayDetectEnable", r.bStayDetectEnable)("StayMinDuration", r.nStayMinDuration);
    io("ManNumAlarmEnable", r.bManNumAlarmEnable)("PersonNum", r.nPersonNum);
}

void Fields(Io& io, FinanceCashTransactionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("HumanDetectRegion", r.stuHumanDetectRegion)("Sensitivity", r.nSensitivity);
    io("MinDuration", r.nMinDuration)("ReportInterval", r.nReportInterval)("SizeFilter", WhenOne{r.stuSizeFilter});
}

void Fields(Io& io, LeaveDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("Sensitivity", r.nSensitivity)("MinDuration", r.nMinDuration);
    io("ReportInterval", r.nReportInterval)("SizeFilter", WhenOne{r.stuSizeFilter})("PersonLimit", r.nPersonLimit);
}

void Fields(Io& io, NearObjectDetectRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("ReportInterval", r.nReportInterval);
    io("Sensitivity", r.nSensitivity)("DetectObject", r.emDetectObject);
    io("NearObjectType", r.emNearObjectType);
}

void Fields(Io& io, RegionNumStatRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("snapObjRectEnable", r.nSnapObjRectEnable);
    io("Sensitivity", r.nSensitivity)("SizeFilter", WhenOne{r.stuSizeFilter});
    io("StatMode", r.emStatMode)("AreaID", r.nAreaID);
}

void Fields(Io& io, BreakRuleBuildingDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("ExcludeRegion", r.stuExcludeRegion)("MinDuration", r.nMinDuration);
    io("Sensitivity", r.nSensitivity)("SizeFilter", WhenOne{r.stuSizeFilter})("ReportInterval", r.nReportInterval);
}

}  // namespace kt::rules
