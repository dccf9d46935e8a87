// Configurations of the rules that count people and watch what they do and where.
#pragma once

#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

inline constexpr const char* kCountedRegions[] = {"Region", "Entrance"};
using CountedRegion = Named<kCountedRegions>;

struct NumberStatRuleConfig
{
    int32_t nUpperLimit;
    int32_t nReportInterval;
    RulePointList stuDetectRegion;
    CountedRegion emType;
    Point stuDirection[2];
    int32_t nEnterThreshold;
    int32_t nExitThreshold;
    int32_t nInsideThreshold;
    uint32_t nAreaID;
    RulePointList stuDetectLine;
    uint32_t nStayMinDuration;  // 1 to 1800, else it is not sent
};
void Fields(Io& io, NumberStatRuleConfig& r);

struct StereoFightDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nSensitivity;
    int32_t nMaxHeight;
    int32_t nMinHeight;
    ActionType emActionType;
};
void Fields(Io& io, StereoFightDetectionRuleConfig& r);

struct ClimbDetectionRuleConfig
{
    RulePointList stuDetectLine;
};
void Fields(Io& io, ClimbDetectionRuleConfig& r);

inline constexpr const char* kFireScenes[] = {"", "IndoorScene", "OutdoorScene", "Tunnel", "Forest"};
using FireScene = Named<kFireScenes>;

struct SmokeDetectionRuleConfig
{
    uint32_t nMinDuration;
    RulePointList stuDetectRegion;
    uint32_t nSensitivity;
    uint32_t nRepeatAlarmTime;
    FireScene emSceneType;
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

struct NearObjectDetectRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nMinDuration;
    uint32_t nReportInterval;
    uint32_t nSensitivity;
    PersonOrAnimal emDetectObject;
    NearObjectType emNearObjectType;
};
void Fields(Io& io, NearObjectDetectRuleConfig& r);

inline constexpr const char* kStatModes[] = {"interval", "change"};
using StatMode = Named<kStatModes>;

struct RegionNumStatRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nMinDuration;
    int32_t nSnapObjRectEnable;
    int32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
    StatMode emStatMode;
    uint32_t nAreaID;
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
};
void Fields(Io& io, BreakRuleBuildingDetectionRuleConfig& r);

}  // namespace kt::rules
