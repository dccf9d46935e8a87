#include "ktprotocolstack/rules/TrafficRules.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::rules {

void Fields(Io& io, ReversedPair& r)
{
    Io first = io.Element(1), second = io.Element(0);
    Convert(first, r.nFirst);
    Convert(second, r.nSecond);
}

void Fields(Io& io, TrafficRoadBlockRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("MinDuration", r.nMinDuration)("Sensitivity", r.nSensitivity);
    io("LaneNumber", r.nLaneNumber)("ZoomEnable", FlagOne{r.bZoomEnable})("RepeatAlarmTime", r.nRepeatAlarmTime);
}

void Fields(Io& io, TrafficFlowStatRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("DetectLine", List{r.nDetectLineNum, r.stuDetectLine});
    io("LaneNumber", r.nLaneNumber)("Period", r.nPeriod);
}

void Fields(Io& io, TrafficOverSpeedRuleConfig& r)
{
    io("SpeedLimit", r.stuSpeedLimit)("MinDuration", r.nMinDuration)("SnapMotorcycle", FlagOne{r.bSnapMotorcycle});
    io("YellowSpeedLimit", r.stuYellowSpeedLimit)("LaneNumber", r.nLaneNumber);
    io("SpeedLimitForSize", FlagOne{r.bSpeedLimitForSize});
    io("SmallCarSpeedLimit", r.stuSmallCarSpeedLimit)("BigCarSpeedLimit", r.stuBigCarSpeedLimit);
    io("OverSpeedMargin", r.stuOverSpeedMargin)("BigCarOverSpeedMargin", r.stuBigCarOverSpeedMargin);
    io("UnderSpeedMargin", r.stuUnderSpeedMargin)("BigCarUnderSpeedMargin", r.stuBigCarUnderSpeedMargin);
    io("VoiceBroadcastEnable", FlagOne{r.bVoiceBroadcastEnable});
}

void Fields(Io& io, TrafficOverYellowLineRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("LaneNumber", r.nLaneNumber)("AreaTrigEnable", FlagOne{r.bAreaTrigEnable});
    io("Sensitivity", r.nSensitivity)("SnapMotorcycle", FlagOne{r.bSnapMotorcycle})("DelayTime", r.nDelayTime);
}

void Fields(Io& io, TrafficCrossLaneRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("LaneNumber", r.nLaneNumber)("Direction", r.stuDirection);
    io("Sensitivity", r.nSensitivity)("AreaTrigEnable", FlagOne{r.bAreaTrigEnable});
    io("ContinueCrossLaneEnable", FlagOne{r.bContinueCrossLaneEnable})("ZoomEnable", FlagOne{r.bZoomEnable});
    io("SnapMotorcycle", FlagOne{r.bSnapMotorcycle})("DelayTime", r.nDelayTime)("SizeFilter", r.stuSizeFilter);
    io("SnapNoPlateMotor", FlagOne{r.bSnapNoPlateMotor});
}

void Fields(Io& io, TrafficBackingRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("LaneNumber", r.nLaneNumber)("Direction", r.stuDirection);
    io("Sensitivity", r.nSensitivity)("AreaTrigEnable", r.nAreaTrigEnable);
    io("ContinueCrossLaneEnable", r.nContinueCrossLaneEnable)("ZoomEnable", r.nZoomEnable);
    io("SnapMotorcycle", r.nSnapMotorcycle)("DelayTime", r.nDelayTime)("SizeFilter", r.stuSizeFilter);
    io("SnapNoPlateMotor", r.nSnapNoPlateMotor);
}

void Fields(Io& io, TrafficJamRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("JamLineMargin", r.nJamLineMargin)("JamLineMarginEnd", r.nJamLineMarginEnd);
    io("LaneNumber", r.nLaneNumber)("Delay", r.nDelay)("Interval", r.nInterval)("Sensitivity", r.nSensitivity);
    io("ReportTimes", r.nReportTimes)("VehicleNumberThreshold", r.nVehicleNumberThreshold);
    io("ZoomEnable", FlagOne{r.bZoomEnable})("SizeFilter", r.stuSizeFilter);
    io("DiscontinuousTimeThreshold", r.nDiscontinuousTimeThreshold);
}

void Fields(Io& io, TrafficPedestrainRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("LaneNumber", r.nLaneNumber)("MinDuration", r.nMinDuration);
    io("Interval", r.nInterval)("SnapMotorcycle", FlagOne{r.bSnapMotorcycle})("ZoomEnable", FlagOne{r.bZoomEnable});
    io("RepeatAlarmTime", r.nRepeatAlarmTime)("SnapObjectType", r.nSnapObjectType)("DelayTime", r.nDelayTime);
    io("Sensitivity", r.nSensitivity);
}

void Fields(Io& io, TrafficRetrogradeRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("Direction", r.stuDirection)("MinDuration", r.nMinDuration);
    io("LaneNumber", r.nLaneNumber)("Legal", FlagOne{r.bLegal})("PositionDistinctness", r.nPositionDistinctness);
    io("Sensitivity", r.nSensitivity)("ZoomEnable", FlagOne{r.bZoomEnable});
    io("SnapMotorcycle", FlagOne{r.bSnapMotorcycle})("SnapNonMotor", r.nSnapNonMotor);
    io("SnapNoPlateMotor", r.nSnapNoPlateMotor)("SnapPlateMotor", r.nSnapPlateMotor)("SnapBicycle", r.nSnapBicycle);
    io("DurationTime", r.nDurationTime)("SizeFilter", r.stuSizeFilter)("ReverseDisplacement", r.nReverseDisplacement);
}

void Fields(Io& io, TrafficParkingRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("LaneNumber", r.nLaneNumber)("Delay", r.nDelay);
    io("ReportTimes", r.nReportTimes)("ParkingAllowedTime", r.nParkingAllowedTime)("Sensitivity", r.nSensitivity);
    io("ParkingNumThreshold", r.nParkingNumThreshold)("ZoomEnable", FlagOne{r.bZoomEnable});
    io("SnapMotorcycle", FlagOne{r.bSnapMotorcycle})("DectRegionNumber", r.nDectRegionNumber);
    io("ShadeSnap", r.nShadeSnap)("ControlMoreAlerts", r.nControlMoreAlerts);
    io("ReduceUnderreporting", r.nReduceUnderreporting);
}

void Fields(Io& io, TrafficAccidentRuleConfig& r)
{
    io("DetectRegion", r.stuDetectRegion)("LaneNumber", r.nLaneNumber)("MinDuration", r.nMinDuration);
    io("ZoomEnable", r.nZoomEnable)("ZoomStayTime", r.nZoomStayTime)("VehicleDelayTime", r.nVehicleDelayTime);
    io("PersonDelayTime", r.nPersonDelayTime)("MaxDelayTime", r.nMaxDelayTime);
    io("VehicleNumberThreshold", r.nVehicleNumberThreshold)("WanderTime", r.nWanderTime);
    io("RepeatTime", r.nRepeatTime)("RelateHuman", r.nRelateHuman);
}

void Fields(Io& io, FogDetectionRuleConfig& r)
{
    io("AlarmFogLevel", r.emAlarmFogLevel)("AlarmInterval", r.nAlarmInterval);
    io("RealDataUpload", r.nRealDataUpload)("RealUpdateInterval", r.nRealUpdateInterval);
}

}  // namespace kt::rules
