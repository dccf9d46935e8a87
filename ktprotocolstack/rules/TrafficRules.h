// Configurations of the rules that watch traffic.
#pragma once

#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

struct ReversedPair  // 60 and 120 travel as [120, 60]
{
    int32_t nFirst, nSecond;
};
void Fields(Io& io, ReversedPair& r);

struct TrafficRoadBlockRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nMinDuration;
    uint32_t nSensitivity;
    int32_t nLaneNumber;
    int32_t bZoomEnable;
    uint32_t nRepeatAlarmTime;
};
void Fields(Io& io, TrafficRoadBlockRuleConfig& r);

struct TrafficRoadConstructionRuleConfig : TrafficRoadBlockRuleConfig
{
};

struct TrafficFlowStatRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nDetectLineNum;
    ShortPoint stuDetectLine[20];
    int32_t nLaneNumber;
    uint32_t nPeriod;
};
void Fields(Io& io, TrafficFlowStatRuleConfig& r);

struct TrafficOverSpeedRuleConfig
{
    ReversedPair stuSpeedLimit;
    int32_t nMinDuration;
    int32_t bSnapMotorcycle;
    ReversedPair stuYellowSpeedLimit;
    int32_t nLaneNumber;
    int32_t bSpeedLimitForSize;
    ReversedPair stuSmallCarSpeedLimit;
    ReversedPair stuBigCarSpeedLimit;
    ReversedPair stuOverSpeedMargin;
    ReversedPair stuBigCarOverSpeedMargin;
    ReversedPair stuUnderSpeedMargin;
    ReversedPair stuBigCarUnderSpeedMargin;
    int32_t bVoiceBroadcastEnable;
};
void Fields(Io& io, TrafficOverSpeedRuleConfig& r);

struct TrafficUnderSpeedRuleConfig : TrafficOverSpeedRuleConfig
{
};

struct TrafficOverYellowLineRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nLaneNumber;
    int32_t bAreaTrigEnable;
    uint32_t nSensitivity;
    int32_t bSnapMotorcycle;
    uint32_t nDelayTime;
};
void Fields(Io& io, TrafficOverYellowLineRuleConfig& r);

struct TrafficCrossLaneRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nLaneNumber;
    ShortPoint stuDirection[2];
    uint32_t nSensitivity;
    int32_t bAreaTrigEnable;
    int32_t bContinueCrossLaneEnable;
    int32_t bZoomEnable;
    int32_t bSnapMotorcycle;
    uint32_t nDelayTime;
    SwitchedSizeFilter stuSizeFilter;
    int32_t bSnapNoPlateMotor;
};
void Fields(Io& io, TrafficCrossLaneRuleConfig& r);

struct TrafficBackingRuleConfig  // its switches travel as numbers
{
    RulePointList stuDetectRegion;
    int32_t nLaneNumber;
    ShortPoint stuDirection[2];
    uint32_t nSensitivity;
    int32_t nAreaTrigEnable;
    int32_t nContinueCrossLaneEnable;
    int32_t nZoomEnable;
    int32_t nSnapMotorcycle;
    uint32_t nDelayTime;
    RuleSizeFilter stuSizeFilter;
    int32_t nSnapNoPlateMotor;
    int32_t nSizeFilterEnable;  // the filter is sent whatever this says
};
void Fields(Io& io, TrafficBackingRuleConfig& r);

struct TrafficJamRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nJamLineMargin;
    uint32_t nJamLineMarginEnd;
    int32_t nLaneNumber;
    uint32_t nDelay;
    uint32_t nInterval;
    uint32_t nSensitivity;
    uint32_t nReportTimes;
    uint32_t nVehicleNumberThreshold;
    int32_t bZoomEnable;
    SwitchedSizeFilter stuSizeFilter;
    uint32_t nDiscontinuousTimeThreshold;
};
void Fields(Io& io, TrafficJamRuleConfig& r);

struct TrafficPedestrainRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nLaneNumber;
    int32_t nMinDuration;
    int32_t nInterval;
    int32_t bSnapMotorcycle;
    int32_t bZoomEnable;
    uint32_t nRepeatAlarmTime;
    uint32_t nSnapObjectType;
    uint32_t nDelayTime;
    uint32_t nSensitivity;
};
void Fields(Io& io, TrafficPedestrainRuleConfig& r);

struct TrafficThrowRuleConfig : TrafficPedestrainRuleConfig
{
};

struct TrafficRetrogradeRuleConfig
{
    RulePointList stuDetectRegion;
    ShortPoint stuDirection[2];
    int32_t nMinDuration;
    uint32_t nLaneNumber;
    int32_t bLegal;
    uint32_t nPositionDistinctness;
    uint32_t nSensitivity;
    int32_t bZoomEnable;
    int32_t bSnapMotorcycle;
    uint32_t nSnapNonMotor;
    uint32_t nSnapNoPlateMotor;
    int32_t nSnapPlateMotor;
    uint32_t nSnapBicycle;
    uint32_t nDurationTime;
    SwitchedSizeFilter stuSizeFilter;
    uint32_t nReverseDisplacement;
    int32_t nReserved;
};
void Fields(Io& io, TrafficRetrogradeRuleConfig& r);

struct TrafficParkingRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nLaneNumber;
    uint32_t nDelay;
    uint32_t nReportTimes;
    uint32_t nParkingAllowedTime;
    uint32_t nSensitivity;
    uint32_t nParkingNumThreshold;
    int32_t bZoomEnable;
    int32_t bSnapMotorcycle;
    uint32_t nDectRegionNumber;
    uint32_t nShadeSnap;
    uint32_t nControlMoreAlerts;
    uint32_t nReduceUnderreporting;
};
void Fields(Io& io, TrafficParkingRuleConfig& r);

struct TrafficAccidentRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nLaneNumber;
    int32_t nMinDuration;
    int32_t nZoomEnable;
    uint32_t nZoomStayTime;
    uint32_t nVehicleDelayTime;
    uint32_t nPersonDelayTime;
    uint32_t nMaxDelayTime;
    uint32_t nVehicleNumberThreshold;
    uint32_t nWanderTime;
    uint32_t nRepeatTime;
    int32_t nRelateHuman;
};
void Fields(Io& io, TrafficAccidentRuleConfig& r);

using FogAlarmLevel = FogLevel;

struct FogDetectionRuleConfig
{
    FogAlarmLevel emAlarmFogLevel;
    uint32_t nAlarmInterval;
    int32_t nRealDataUpload;
    uint32_t nRealUpdateInterval;
};
void Fields(Io& io, FogDetectionRuleConfig& r);

inline constexpr auto WriteTrafficRoadBlockRuleConfig = &WriteRule<TrafficRoadBlockRuleConfig>;
inline constexpr auto WriteTrafficRoadConstructionRuleConfig = &WriteRule<TrafficRoadConstructionRuleConfig>;
inline constexpr auto WriteTrafficFlowStatRuleConfig = &WriteRule<TrafficFlowStatRuleConfig>;
inline constexpr auto WriteTrafficOverSpeedRuleConfig = &WriteRule<TrafficOverSpeedRuleConfig>;
inline constexpr auto WriteTrafficUnderSpeedRuleConfig = &WriteRule<TrafficUnderSpeedRuleConfig>;
inline constexpr auto WriteTrafficOverYellowLineRuleConfig = &WriteRule<TrafficOverYellowLineRuleConfig>;
inline constexpr auto WriteTrafficCrossLaneRuleConfig = &WriteRule<TrafficCrossLaneRuleConfig>;
inline constexpr auto WriteTrafficBackingRuleConfig = &WriteRule<TrafficBackingRuleConfig>;
inline constexpr auto WriteTrafficJamRuleConfig = &WriteRule<TrafficJamRuleConfig>;
inline constexpr auto WriteTrafficPedestrainRuleConfig = &WriteRule<TrafficPedestrainRuleConfig>;
inline constexpr auto WriteTrafficThrowRuleConfig = &WriteRule<TrafficThrowRuleConfig>;
inline constexpr auto WriteTrafficRetrogradeRuleConfig = &WriteRule<TrafficRetrogradeRuleConfig>;
inline constexpr auto WriteTrafficParkingRuleConfig = &WriteRule<TrafficParkingRuleConfig>;
inline constexpr auto WriteTrafficAccidentRuleConfig = &WriteRule<TrafficAccidentRuleConfig>;
inline constexpr auto WriteFogDetectionRuleConfig = &WriteRule<FogDetectionRuleConfig>;

}  // namespace kt::rules
