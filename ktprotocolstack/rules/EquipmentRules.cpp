#include "ktprotocolstack/rules/EquipmentRules.h"

namespace kt::rules {

void Fields(Io& io, WaterLevelDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("HighLevel", r.fHighLevel)("LowLevel", r.fLowLevel);
}

void Fields(Io& io, ArticleDetectionRuleConfig& r)
{
    io("MinDuration", r.nMinDuration)("DetectRegion", r.stuDetectRegion)("Sensitivity", r.nSensitivity);
    io("Action", List{r.nActionNum, r.emActions});
}

void Fields(Io& io, IntelliDialRuleConfig& r)
{
    io.IfSet("Type", r.emType)("SizeFilter", WhenOne{r.stuSizeFilter});
    io("DetectRegion", r.stuDetectRegion)("KinfeOpenAngleThreshold", r.nKinfeOpenAngleThreshold);
    io("KinfeClossAngleThreshold", r.nKinfeClossAngleThreshold);
}

void Fields(Io& io, DefectDetectionRuleConfig& r)
{
    io("AirborneDetectEnable", r.bAirborneDetectEnable)("NestDetectEnable", r.bNestDetectEnable);
    io("DialDetectEnable", r.bDialDetectEnable)("LeakageDetectEnable", r.bLeakageDetectEnable);
    io("DoorDetectEnable", r.bDoorDetectEnable)("RespiratorDetectEnable", r.bRespiratorDetectEnable);
    io("SmokingDetectEnable", r.bSmokingDetectEnable)("InsulatorDetectEnable", r.bInsulatorDetectEnable);
    io("CoverPlateDetectEnable", r.bCoverPlateDetectEnable)("PressingPlateDetectEnable", r.bPressingPlateDetectEnable);
    io("MetalCorrosion", r.bMetalCorrosion)("SizeFilter", WhenOne{r.stuSizeFilter})("DetectRegion", r.stuDetectRegion);
}

void Fields(Io& io, PicCompareDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("ReportInterval", r.nReportInterval);
    io("Sensitivity", r.nSensitivity)("SizeFilter", WhenOne{r.stuSizeFilter});
}

void Fields(Io& io, SignalLightBlockingDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("AlarmInterval", r.nAlarmInterval);
    io("Sensitivity", r.nSensitivity)("SizeFilter", WhenOne{r.stuSizeFilter});
}

void Fields(Io& io, SignalLightOnDetectionRuleConfig& r)
{
    Fields(io, static_cast<SignalLightBlockingDetectionRuleConfig&>(r));
    io("AnomalySecond", r.nAnomalySecond);
}

void Fields(Io& io, ObjectPlacementRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("RepeatAlarmTime", r.nRepeatAlarmTime);
    io("Sensitivity", r.nSensitivity)("SizeFilter", WhenOne{r.stuSizeFilter});
    io("ObjTypes", List{r.nObjTypeNum, r.szObjTypes});
}

void Fields(Io& io, FireExtinguisherDetectionRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("RepeatAlarmTime", r.nRepeatAlarmTime);
    io("MinlegalNum", r.nMinlegalNum)("MaxlegalNum", r.nMaxlegalNum)("Sensitivity", r.nSensitivity);
    io("SizeFilter", WhenOne{r.stuSizeFilter});
}

}  // namespace kt::rules
