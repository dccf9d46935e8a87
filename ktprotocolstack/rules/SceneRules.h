// Configurations of the rules that watch scenes, conveyor belts and X-ray pictures.
#pragma once

#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

struct CoalRatioLevel
{
    float fCoalLevelMin;
    float fCoalLevelMax;
    int32_t nAlarmOutMode;
};
void Fields(Io& io, CoalRatioLevel& r);

inline constexpr const char* kBeltAlarms[] = {"", "NonLoad", "RunOff", "Block", "Bulk"};
using BeltAlarm = Named<kBeltAlarms>;

struct AlarmLevelThreshold
{
    int32_t nMinThreshold;
    int32_t nMaxThreshold;
    int32_t nMinCmpType;
    int32_t nMaxCmpType;
    int32_t nAlarmLevel;
    BeltAlarm emAlarmRuleType;
};
void Fields(Io& io, AlarmLevelThreshold& r);

inline constexpr const char* kBeltRules[] = {"",     "FullLoad",  "NonLoad", "RunOff",   "Block",
                                             "Bulk", "CoalRatio", "Article", "SthToNth", "NthToSth"};
using BeltRule = Named<kBeltRules>;

struct ConveyerBeltDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    BeltRule emRuleType;
    uint32_t nMinDuration;
    uint32_t nReportInterval;
    uint32_t nSensitivity;
    Point stuComparetLine[2];
    uint32_t nSizeFilterThreshold;
    uint32_t nWarningThreshold;
    uint32_t nDowntimeThreshold;
    CoalRatioLevel stuCoalRatioLevels[3];
    int32_t nCoalRatioLevelNum;
    uint32_t nClogThreshold;
    uint32_t nIsMoveAlarm;
    uint32_t nRunOffFlag;
    BeltArticle emArticleType;
    uint32_t nConveyorBeltWidth;
    AlarmLevelThreshold stuAlarmLevelThresholds[20];
    int32_t nAlarmLevelThresholdNum;
    uint32_t nLoadingRateReportInterval;
    uint32_t nLoadingThreshold;
};
void Fields(Io& io, ConveyerBeltDetectionRuleConfig& r);

using XRayObjectType = Named<kXRayObjectTypes, 0, ZeroIsEmpty>;

struct XRayObjectRule
{
    XRayObjectType emName;
    BOOL bEnable;
    int32_t nGrade;
    BOOL bUploadEnable;
    uint32_t nUploadSimilarity;
};
void Fields(Io& io, XRayObjectRule& r);

struct XRayDetectionByObjectRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nSensitivity;
    int32_t nDirection;  // 1 and 2: one above the device's number, else it is not sent
    int32_t nScheme;     // 1 to 13: one above the device's number, else 0 is sent
    int32_t nObjectNum;
    XRayObjectRule stuObjects[128];
    int32_t nViewType;  // sent when 0 or 1
};
void Fields(Io& io, XRayDetectionByObjectRuleConfig& r);

struct BannerDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nMinDuration;
    int32_t nReportInterval;
    int32_t nSensitivity;
    int32_t nBannerPercent;
};
void Fields(Io& io, BannerDetectionRuleConfig& r);

struct FloatingObjectDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    float fAlarmThreshold;
    uint32_t nAlarmInterval;
    BOOL bDataUpload;
    uint32_t nUpdateInterval;
};
void Fields(Io& io, FloatingObjectDetectionRuleConfig& r);

struct WaterStageMonitorRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nSceneTypes;
    ShortPoint stuCalibrateLine[2];
};
void Fields(Io& io, WaterStageMonitorRuleConfig& r);

struct SiliconFirePutterDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nMinDuration;
    uint32_t nRepeatAlarmTime;
    int32_t nSensibility;
};
void Fields(Io& io, SiliconFirePutterDetectionRuleConfig& r);

inline constexpr auto WriteConveyerBeltDetectionRuleConfig = &WriteRule<ConveyerBeltDetectionRuleConfig>;
inline constexpr auto WriteXRayDetectionByObjectRuleConfig = &WriteRule<XRayDetectionByObjectRuleConfig>;
inline constexpr auto WriteBannerDetectionRuleConfig = &WriteRule<BannerDetectionRuleConfig>;
inline constexpr auto WriteFloatingObjectDetectionRuleConfig = &WriteRule<FloatingObjectDetectionRuleConfig>;
inline constexpr auto WriteWaterStageMonitorRuleConfig = &WriteRule<WaterStageMonitorRuleConfig>;
inline constexpr auto WriteSiliconFirePutterDetectionRuleConfig = &WriteRule<SiliconFirePutterDetectionRuleConfig>;

}  // namespace kt::rules
