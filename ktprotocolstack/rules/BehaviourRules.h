// Configurations of the rules that watch how objects move, and whether the picture is sound.
#pragma once

#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

struct RuleObjectFilter  // sent only when present
{
    int32_t bPresent;
    int32_t nTypeNum;
    RadarObjectType emTypes[32];
};
void Fields(Io& io, RuleObjectFilter& r);

struct CrossLineDetectionRuleConfig
{
    int32_t emDirection;
    RulePointList stuDetectLine;
    SwitchedSizeFilter stuSizeFilter;
    TriggerPositions stuTriggerPosition;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    int32_t emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
    int32_t nSensitivity;
};
void Fields(Io& io, CrossLineDetectionRuleConfig& r);

struct CrossRegionDetectionRuleConfig
{
    int32_t emDirection;
    RulePointList stuDetectRegion;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nActionNum;
    uint8_t byActions[4];
    int32_t nMinTargets;
    int32_t nMaxTargets;
    int32_t nMinDuration;
    int32_t nReportInterval;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    int32_t emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
    int32_t nSensitivity;
};
void Fields(Io& io, CrossRegionDetectionRuleConfig& r);

struct CrossLineDetectionFullRuleConfig
{
    int32_t emDirection;
    RulePointList stuDetectLine;
    SwitchedFullSizeFilter stuSizeFilter;
    TriggerPositions stuTriggerPosition;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    int32_t emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
};
void Fields(Io& io, CrossLineDetectionFullRuleConfig& r);
inline constexpr auto WriteCrossLineDetectionFullRuleConfig = &WriteFullRule<CrossLineDetectionFullRuleConfig>;

struct CrossRegionDetectionFullRuleConfig
{
    int32_t emDirection;
    RulePointList stuDetectRegion;
    SwitchedFullSizeFilter stuSizeFilter;
    int32_t nActionNum;
    uint8_t byActions[4];
    int32_t nMinTargets;
    int32_t nMaxTargets;
    int32_t nMinDuration;
    int32_t nReportInterval;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    int32_t emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
};
void Fields(Io& io, CrossRegionDetectionFullRuleConfig& r);
inline constexpr auto WriteCrossRegionDetectionFullRuleConfig = &WriteFullRule<CrossRegionDetectionFullRuleConfig>;

struct LeftDetectionRuleConfig  // also of "ParkingDetection"
{
    RulePointList stuDetectRegion;
    TriggerPositions stuTriggerPosition;
    int32_t nMinDuration;
    int32_t nTrackDuration;
    SwitchedSizeFilter stuSizeFilter;
    uint32_t nSensitivity;
};
void Fields(Io& io, LeftDetectionRuleConfig& r);

struct StayDetectionRuleConfig  // also of "WanderDetection"
{
    RulePointList stuDetectRegion;
    TriggerPositions stuTriggerPosition;
    int32_t nTriggerTargetsNumber;
    int32_t nMinDuration;
    int32_t nReportInterval;
    int32_t nTrackDuration;
    SwitchedSizeFilter stuSizeFilter;
    char szRuleType[32];
    StayingObject emDetectObject;
    uint32_t nSensitivity;
};
void Fields(Io& io, StayDetectionRuleConfig& r);

inline constexpr const char* kDetectionRuleConfigMoves[] = {"", "FastMove", "AbruptSpeedup", "AbruptSlowdown"};
using DetectionRuleConfigMove = Named<kDetectionRuleConfigMoves>;

struct MoveDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    TriggerPositions stuTriggerPosition;
    int32_t nTriggerSpeed;
    int32_t nSensitivity;
    int32_t nMinDuration;
    int32_t nTrackDuration;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nDetectTypeNum;
    DetectionRuleConfigMove emDetectTypes[8];
};
void Fields(Io& io, MoveDetectionRuleConfig& r);

struct RioterDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nDetectModeNum;
    uint8_t byDetectModes[64];
    Point stuMinDetectRect[2];
    int32_t nRioterThreshold;
    int32_t nMinDuration;
    int32_t nSensitivity;
    int32_t nTrackDuration;
};
void Fields(Io& io, RioterDetectionRuleConfig& r);

struct VideoAbnormalDetectionRuleConfig
{
    int32_t nMinDuration;
    int32_t nSensitivity;
    int32_t nDetectNum;
    int32_t nThresholds[32];
    uint8_t byDetectTypes[32];
};
void Fields(Io& io, VideoAbnormalDetectionRuleConfig& r);

}  // namespace kt::rules
