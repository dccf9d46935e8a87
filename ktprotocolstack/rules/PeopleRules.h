// Configurations of the rules that count people and watch what they do and where.
#pragma once

#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

inline constexpr const char* kNumberStatRegionTypes[] = {"Region", "Entrance"};
using NumberStatRegionType = Named<kNumberStatRegionTypes>;

struct NumberStatRuleConfig
{
    int32_t nUpperLimit;
    int32_t nReportInterval;
    RulePointList stuDetectRegion;
    NumberStatRegionType emType;
    Point stuDirection[2];
    int32_t nEnterThreshold;
    int32_t nExitThreshold;
    int32_t nInsideThreshold;
    uint32_t nAreaID;
    RulePointList stuDetectLine;
    uint32_t nStayMinDuration;  // 1 to 1800, else it is not sent
    int32_t nReserved;
};
void Fields(Io& io, NumberStatRuleConfig& r);

using FightActionType = ActionType;

struct StereoFightDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nSensitivity;
    int32_t nMaxHeight;
    int32_t nMinHeight;
    FightActionType emActionType;
};
void Fields(Io& io, StereoFightDetectionRuleConfig& r);

struct ClimbDetectionRuleConfig
{
    RulePointList stuDetectLine;
};
void Fields(Io& io, ClimbDetectionRuleConfig& r);

inline constexpr const char* kFireSceneTypes[] = {"", "IndoorScene", "OutdoorScene", "Tunnel", "Forest"};
using FireSceneType = Named<kFireSceneTypes>;

struct SmokeDetectionRuleConfig
{
    uint32_t nMinDuration;
    RulePointList stuDetectRegion;
    uint32_t nSensitivity;
    uint32_t nRepeatAlarmTime;
    FireSceneType emSceneType;
};
void Fields(Io& io, SmokeDetectionRuleConfig& r);

struct FireDetectionRuleConfig : SmokeDetectionRuleConfig
{
};

struct PhoneCallDetectRuleConfig
{
    uint32_t nMinDuration;
    RulePointList stuDetectRegion;
    uint32_t nSensitivity;
    uint32_t nReportInterval;
};
void Fields(Io& io, PhoneCallDetectRuleConfig& r);

struct SmokingDetectRuleConfig : PhoneCallDetectRuleConfig
{
};
struct StereoFallDetectionRuleConfig : PhoneCallDetectRuleConfig
{
};

struct ManNumDetectionRuleConfig
{
    uint32_t nThreshold;
    RulePointList stuDetectRegion;
    uint32_t nMinDuration;
    uint32_t nReportInterval;
    int32_t nDetectType;
    int32_t nSensitivity;
    int32_t nMaxHeight;
    int32_t nMinHeight;
    uint32_t nAreaID;
    uint32_t nPlanId;
    BOOL bStayDetectEnable;
    int32_t nStayMinDuration;
    BOOL bManNumAlarmEnable;
    uint32_t nPersonNum[2];
};
void Fields(Io& io, ManNumDetectionRuleConfig& r);

struct FinanceCashTransactionRuleConfig
{
    RulePointList stuDetectRegion;
    RulePointList stuHumanDetectRegion;
    uint32_t nSensitivity;
    uint32_t nMinDuration;
    uint32_t nReportInterval;
    SwitchedSizeFilter stuSizeFilter;
};
void Fields(Io& io, FinanceCashTransactionRuleConfig& r);

struct LeaveDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nSensitivity;
    uint32_t nMinDuration;
    uint32_t nReportInterval;
    SwitchedSizeFilter stuSizeFilter;
    uint32_t nPersonLimit[2];
};
void Fields(Io& io, LeaveDetectionRuleConfig& r);

using NearDetectObject = PersonOrAnimal;

struct NearObjectDetectRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nMinDuration;
    uint32_t nReportInterval;
    uint32_t nSensitivity;
    NearDetectObject emDetectObject;
    NearObjectType emNearObjectType;
};
void Fields(Io& io, NearObjectDetectRuleConfig& r);

inline constexpr const char* kRegionStatModes[] = {"interval", "change"};
using RegionStatMode = Named<kRegionStatModes>;

struct RegionNumStatRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nMinDuration;
    int32_t nSnapObjRectEnable;
    int32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
    RegionStatMode emStatMode;
    uint32_t nAreaID;
    int32_t nReserved;
};
void Fields(Io& io, RegionNumStatRuleConfig& r);

struct BreakRuleBuildingDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    RuleExcludeRegions stuExcludeRegion;
    uint32_t nMinDuration;
    uint32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
    uint64_t nReportInterval;
    int32_t nReserved;
};
void Fields(Io& io, BreakRuleBuildingDetectionRuleConfig& r);

inline constexpr auto WriteNumberStatRuleConfig = &WriteRule<NumberStatRuleConfig>;
inline constexpr auto WriteStereoFightDetectionRuleConfig = &WriteRule<StereoFightDetectionRuleConfig>;
inline constexpr auto WriteClimbDetectionRuleConfig = &WriteRule<ClimbDetectionRuleConfig>;
inline constexpr auto WriteSmokeDetectionRuleConfig = &WriteRule<SmokeDetectionRuleConfig>;
inline constexpr auto WriteFireDetectionRuleConfig = &WriteRule<FireDetectionRuleConfig>;
inline constexpr auto WritePhoneCallDetectRuleConfig = &WriteRule<PhoneCallDetectRuleConfig>;
inline constexpr auto WriteSmokingDetectRuleConfig = &WriteRule<SmokingDetectRuleConfig>;
inline constexpr auto WriteStereoFallDetectionRuleConfig = &WriteRule<StereoFallDetectionRuleConfig>;
inline constexpr auto WriteManNumDetectionRuleConfig = &WriteRule<ManNumDetectionRuleConfig>;
inline constexpr auto WriteFinanceCashTransactionRuleConfig = &WriteRule<FinanceCashTransactionRuleConfig>;
inline constexpr auto WriteLeaveDetectionRuleConfig = &WriteRule<LeaveDetectionRuleConfig>;
inline constexpr auto WriteNearObjectDetectRuleConfig = &WriteRule<NearObjectDetectRuleConfig>;
inline constexpr auto WriteRegionNumStatRuleConfig = &WriteRule<RegionNumStatRuleConfig>;
inline constexpr auto WriteBreakRuleBuildingDetectionRuleConfig = &WriteRule<BreakRuleBuildingDetectionRuleConfig>;

}  // namespace kt::rules
