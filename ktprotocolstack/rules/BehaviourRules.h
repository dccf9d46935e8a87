// Configurations of the rules that watch how objects move, and whether the picture is sound.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

inline constexpr const char* kCrossLineDirections[] = {"LeftToRight", "RightToLeft", "Both"};
using CrossLineDirection = Named<kCrossLineDirections, 0, ElseNothing>;
inline constexpr const char* kCrossRegionDirections[] = {"Enter", "Leave", "Both"};
using CrossRegionDirection = Named<kCrossRegionDirections, 0, ElseNothing>;
using CrossRegionAction = Named<kCrossRegionActions, 0, ElseNothing>;
using RuleVehicleType = RoadUserType;

struct RuleObjectFilter  // sent only when present
{
    int32_t bPresent;
    int32_t nTypeNum;
    RadarObjectType emTypes[32];
};
void Fields(Io& io, RuleObjectFilter& r);

struct CrossLineDetectionRuleConfig
{
    CrossLineDirection emDirection;
    RulePointList stuDetectLine;
    SwitchedSizeFilter stuSizeFilter;
    TriggerPositions stuTriggerPosition;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    RuleVehicleType emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
    int32_t nSensitivity;
};
void Fields(Io& io, CrossLineDetectionRuleConfig& r);

struct CrossRegionDetectionRuleConfig
{
    CrossRegionDirection emDirection;
    RulePointList stuDetectRegion;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nActionNum;
    CrossRegionAction::Byte byActions[4];
    int32_t nMinTargets;
    int32_t nMaxTargets;
    int32_t nMinDuration;
    int32_t nReportInterval;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    RuleVehicleType emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
    int32_t nSensitivity;
};
void Fields(Io& io, CrossRegionDetectionRuleConfig& r);

struct CrossLineDetectionFullRuleConfig
{
    CrossLineDirection emDirection;
    RulePointList stuDetectLine;
    SwitchedFullSizeFilter stuSizeFilter;
    TriggerPositions stuTriggerPosition;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    RuleVehicleType emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
};
void Fields(Io& io, CrossLineDetectionFullRuleConfig& r);

struct CrossRegionDetectionFullRuleConfig
{
    CrossRegionDirection emDirection;
    RulePointList stuDetectRegion;
    SwitchedFullSizeFilter stuSizeFilter;
    int32_t nActionNum;
    CrossRegionAction::Byte byActions[4];
    int32_t nMinTargets;
    int32_t nMaxTargets;
    int32_t nMinDuration;
    int32_t nReportInterval;
    int32_t nTrackDuration;
    int32_t nVehicleTypeNum;
    RuleVehicleType emVehicleTypes[128];
    RuleObjectFilter stuObjectFilter;
};
void Fields(Io& io, CrossRegionDetectionFullRuleConfig& r);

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

inline constexpr const char* kMoveDetectTypes[] = {"", "FastMove", "AbruptSpeedup", "AbruptSlowdown"};
using MoveDetectType = Named<kMoveDetectTypes>;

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
    MoveDetectType emDetectTypes[8];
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

using VideoAbnormalType = Named<kPictureFaults, 0, ElseNothing>;

struct VideoAbnormalDetectionRuleConfig
{
    int32_t nMinDuration;
    int32_t nSensitivity;
    int32_t nDetectNum;
    int32_t nThresholds[32];
    VideoAbnormalType::Byte byDetectTypes[32];
};
void Fields(Io& io, VideoAbnormalDetectionRuleConfig& r);

inline constexpr auto WriteCrossLineDetectionRuleConfig = &WriteRule<CrossLineDetectionRuleConfig>;
inline constexpr auto WriteCrossRegionDetectionRuleConfig = &WriteRule<CrossRegionDetectionRuleConfig>;
inline constexpr auto WriteLeftDetectionRuleConfig = &WriteRule<LeftDetectionRuleConfig>;
inline constexpr auto WriteStayDetectionRuleConfig = &WriteRule<StayDetectionRuleConfig>;
inline constexpr auto WriteMoveDetectionRuleConfig = &WriteRule<MoveDetectionRuleConfig>;
inline constexpr auto WriteRioterDetectionRuleConfig = &WriteRule<RioterDetectionRuleConfig>;
inline constexpr auto WriteVideoAbnormalDetectionRuleConfig = &WriteRule<VideoAbnormalDetectionRuleConfig>;
inline constexpr auto WriteCrossLineDetectionFullRuleConfig = &WriteRule<CrossLineDetectionFullRuleConfig>;
inline constexpr auto WriteCrossRegionDetectionFullRuleConfig = &WriteRule<CrossRegionDetectionFullRuleConfig>;

}  // namespace kt::rules
