// Configurations of the rules that inspect dials, lights, water levels and what stands where.
#pragma once

#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

struct WaterLevelDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    float fHighLevel;
    float fLowLevel;
};
void Fields(Io& io, WaterLevelDetectionRuleConfig& r);

inline constexpr const char* kArticleActions[] = {"", "Left", "TakenAway"};
using ArticleAction = Named<kArticleActions>;

struct ArticleDetectionRuleConfig
{
    uint32_t nMinDuration;
    RulePointList stuDetectRegion;
    uint32_t nSensitivity;
    int32_t nActionNum;
    ArticleAction emActions[8];
};
void Fields(Io& io, ArticleDetectionRuleConfig& r);

inline constexpr const char* kDialTypes[] = {
    "",      "Platen", "Knife",      "PointerMeter", "OilMeter",        "Led",      "Lcd",
    "Light", "Switch", "Respirator", "CharIndictor", "PointerIndictor", "OilLevel", "DialSwtich"};
using DialType = Named<kDialTypes>;

struct IntelliDialRuleConfig  // also of "DialRecognition"
{
    DialType emType;
    SwitchedSizeFilter stuSizeFilter;
    RulePointList stuDetectRegion;
    int32_t nKinfeOpenAngleThreshold;
    int32_t nKinfeClossAngleThreshold;
};
void Fields(Io& io, IntelliDialRuleConfig& r);

struct DefectDetectionRuleConfig
{
    BOOL bAirborneDetectEnable;
    BOOL bNestDetectEnable;
    BOOL bDialDetectEnable;
    BOOL bLeakageDetectEnable;
    BOOL bDoorDetectEnable;
    BOOL bRespiratorDetectEnable;
    BOOL bSmokingDetectEnable;
    BOOL bInsulatorDetectEnable;
    BOOL bCoverPlateDetectEnable;
    BOOL bPressingPlateDetectEnable;
    BOOL bMetalCorrosion;
    SwitchedSizeFilter stuSizeFilter;
    RulePointList stuDetectRegion;
};
void Fields(Io& io, DefectDetectionRuleConfig& r);

struct PicCompareDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nMinDuration;
    uint32_t nReportInterval;
    uint32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
};
void Fields(Io& io, PicCompareDetectionRuleConfig& r);

struct SignalLightBlockingDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    uint32_t nMinDuration;
    uint32_t nAlarmInterval;
    uint32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nReserved;
};
void Fields(Io& io, SignalLightBlockingDetectionRuleConfig& r);

struct LEDScreenNotLightUpDetectionRuleConfig : SignalLightBlockingDetectionRuleConfig
{
};

struct SignalLightOnDetectionRuleConfig : SignalLightBlockingDetectionRuleConfig
{
    uint32_t nAnomalySecond;
};
void Fields(Io& io, SignalLightOnDetectionRuleConfig& r);

struct SignalLightFlashYellowDetectionRuleConfig : SignalLightOnDetectionRuleConfig
{
};
struct SignalLightNotBrightEnoughDetectionRuleConfig : SignalLightOnDetectionRuleConfig
{
};
struct SingleColorLightAlwaysOnDetectionRuleConfig : SignalLightOnDetectionRuleConfig
{
};
struct SignalLightOffDetectionRuleConfig : SignalLightOnDetectionRuleConfig
{
};

struct ObjectPlacementRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nMinDuration;
    int32_t nRepeatAlarmTime;
    int32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
    char szObjTypes[16][32];
    int32_t nObjTypeNum;
    int32_t nReserved;
};
void Fields(Io& io, ObjectPlacementRuleConfig& r);

struct FireExtinguisherDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nMinDuration;
    int32_t nRepeatAlarmTime;
    int32_t nMinlegalNum;
    int32_t nMaxlegalNum;
    int32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nReserved;
};
void Fields(Io& io, FireExtinguisherDetectionRuleConfig& r);

inline constexpr auto WriteWaterLevelDetectionRuleConfig = &WriteRule<WaterLevelDetectionRuleConfig>;
inline constexpr auto WriteArticleDetectionRuleConfig = &WriteRule<ArticleDetectionRuleConfig>;
inline constexpr auto WriteIntelliDialRuleConfig = &WriteRule<IntelliDialRuleConfig>;
inline constexpr auto WriteDefectDetectionRuleConfig = &WriteRule<DefectDetectionRuleConfig>;
inline constexpr auto WritePicCompareDetectionRuleConfig = &WriteRule<PicCompareDetectionRuleConfig>;
inline constexpr auto WriteSignalLightBlockingDetectionRuleConfig = &WriteRule<SignalLightBlockingDetectionRuleConfig>;
inline constexpr auto WriteLEDScreenNotLightUpDetectionRuleConfig = &WriteRule<LEDScreenNotLightUpDetectionRuleConfig>;
inline constexpr auto WriteSignalLightOnDetectionRuleConfig = &WriteRule<SignalLightOnDetectionRuleConfig>;
inline constexpr auto WriteSignalLightFlashYellowDetectionRuleConfig =
    &WriteRule<SignalLightFlashYellowDetectionRuleConfig>;
inline constexpr auto WriteSignalLightNotBrightEnoughDetectionRuleConfig =
    &WriteRule<SignalLightNotBrightEnoughDetectionRuleConfig>;
inline constexpr auto WriteSingleColorLightAlwaysOnDetectionRuleConfig =
    &WriteRule<SingleColorLightAlwaysOnDetectionRuleConfig>;
inline constexpr auto WriteSignalLightOffDetectionRuleConfig = &WriteRule<SignalLightOffDetectionRuleConfig>;
inline constexpr auto WriteObjectPlacementRuleConfig = &WriteRule<ObjectPlacementRuleConfig>;
inline constexpr auto WriteFireExtinguisherDetectionRuleConfig = &WriteRule<FireExtinguisherDetectionRuleConfig>;

}  // namespace kt::rules
