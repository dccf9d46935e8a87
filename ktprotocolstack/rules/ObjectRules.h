// Configurations of the rules that find faces, people and vehicles and describe them.
#pragma once

#include "ktprotocolstack/rules/Compliance.h"
#include "ktprotocolstack/rules/EventHandler.h"

namespace kt::rules {

struct FaceLinkGroup
{
    BOOL bEnable;
    char szGroupID[64];
    uint8_t bySimilarity;
    char szColor[32];
    BOOL bShowTitle;
    BOOL bShowPlate;
    RuleEventHandler stuEventHandler;
};
void Fields(Io& io, FaceLinkGroup& r);

struct FaceStrangerMode
{
    BOOL bEnable;
    char szColor[8];
    BOOL bShowTitle;
    BOOL bShowPlate;
    RuleEventHandler stuEventHandler;
};
void Fields(Io& io, FaceStrangerMode& r);

inline constexpr const char* kFaceFeatureTypes[] = {"",    "Sex",   "Age",  "Emotion", "Glasses",
                                                    "Eye", "Mouth", "Mask", "Beard",   "Attractive"};
using FaceFeatureType = Named<kFaceFeatureTypes>;

struct FaceAnalysisRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nSensitivity;
    int32_t nGroupNum;
    FaceLinkGroup stuGroups[20];
    FaceStrangerMode stuStrangerMode;
    SwitchedSizeFilter stuSizeFilter;
    BOOL bFeatureEnable;
    int32_t nFeatureNum;
    FaceFeatureType emFeatures[32];
    int32_t nFeatureFilter;  // used only with features enabled
    int32_t nMinQuality;
};
void Fields(Io& io, FaceAnalysisRuleConfig& r);

struct FaceCompareRuleConfig
{
    uint32_t nRemoveRepeatInterval;
    uint32_t nStayInterval;
    uint32_t nWanderInterval;
    int32_t nGroupNum;
    FaceLinkGroup stuGroups[20];
    FaceStrangerMode stuStrangerMode;
};
void Fields(Io& io, FaceCompareRuleConfig& r);

struct FaceAttributeRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nMinDuration;
    int32_t nTriggerTargets;
    int32_t nSensitivity;
    int32_t nReportInterval;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nFeatureNum;
    FaceFeatureType emFeatures[32];
};
void Fields(Io& io, FaceAttributeRuleConfig& r);

struct FeatureAbstractRuleConfig
{
    int32_t nVersionNum;
    char szVersions[10][32];
    int32_t nAbstractType;  // 0 to 3, else it is not sent
};
void Fields(Io& io, FeatureAbstractRuleConfig& r);

inline constexpr const char* kHumanFaceTypes[] = {"",          "Normal",       "HideEye",      "HideNose",
                                                  "HideMouth", "AdjacentFace", "AbnormalFace", "HelmetFace"};
using HumanFaceType = Named<kHumanFaceTypes>;

struct HumanTraitRuleConfig
{
    int32_t nFaceTypeNum;
    HumanFaceType emFaceTypes[8];
    int32_t nMinDuration;
    int32_t nTriggerTargets;
    int32_t nSensitivity;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nFeatureEnable;
    int32_t nFeatureFilter;  // used only with features enabled
    int32_t nMinQuality;
    int32_t nFeatureNum;
    FaceFeatureType emFeatures[32];
    RulePointList stuDetectRegion;
    RuleExcludeRegions stuExcludeRegion;
    BOOL bFaceSnapEnable;
    BOOL bFeatureExtractEnable;
    RuleCompliance stuCompliant;
    int32_t nHumanFeatureEnable;  // the list is sent only for 1
    int32_t nHumanFeatureNum;
    char szHumanFeatures[32][16];
    BOOL bFaceFeatureExtractEnable;
};
void Fields(Io& io, HumanTraitRuleConfig& r);

inline constexpr const char* kNonMotorFeatureTypes[] = {
    "Helmet",   "NumOfCycling",   "NonMotorColor",  "Sex",       "Age",         "Hat",     "Bag", "CarrierBag",
    "Umbrella", "UpperBodyColor", "LowerBodyColor", "UpClothes", "DownClothes", "Category"};
using NonMotorFeatureType = Named<kNonMotorFeatureTypes, 0, ElseNothing>;

struct NonMotorDetectRuleConfig
{
    int32_t nFeatureNum;
    NonMotorFeatureType emFeatures[32];
    RulePointList stuDetectRegion;
    RuleExcludeRegions stuExcludeRegion;
    RuleCompliance stuCompliant;
    SwitchedSizeFilter stuSizeFilter;
    BOOL bFeatureExtractEnable;
    BOOL bFaceFeatureExtractEnable;
    BOOL bFaceFeatureEnable;
    BOOL bFaceSnapEnable;
};
void Fields(Io& io, NonMotorDetectRuleConfig& r);

struct VehicleDetectRuleConfig
{
    int32_t nSnapThreshold;
    RulePointList stuDetectRegion;
    RuleExcludeRegions stuExcludeRegion;
    RuleCompliance stuCompliant;
    BOOL bFeatureExtractEnable;
    SwitchedSizeFilter stuSizeFilter;
};
void Fields(Io& io, VehicleDetectRuleConfig& r);

struct HumanTraitFullRuleConfig
{
    int32_t nFaceTypeNum;
    HumanFaceType emFaceTypes[8];
    int32_t nMinDuration;
    int32_t nTriggerTargets;
    int32_t nSensitivity;
    SwitchedFullSizeFilter stuSizeFilter;
    int32_t nFeatureEnable;
    int32_t nFeatureFilter;  // used only with features enabled
    int32_t nMinQuality;
    int32_t nFeatureNum;
    FaceFeatureType emFeatures[32];
};
void Fields(Io& io, HumanTraitFullRuleConfig& r);

struct VehicleDetectFullRuleConfig
{
    int32_t nSnapThreshold;
};
void Fields(Io& io, VehicleDetectFullRuleConfig& r);

struct NonMotorDetectFullRuleConfig
{
    int32_t nFeatureNum;
    NonMotorFeatureType emFeatures[32];
};
void Fields(Io& io, NonMotorDetectFullRuleConfig& r);

inline constexpr auto WriteFaceAnalysisRuleConfig = &WriteRule<FaceAnalysisRuleConfig>;
inline constexpr auto WriteFaceCompareRuleConfig = &WriteRule<FaceCompareRuleConfig>;
inline constexpr auto WriteFaceAttributeRuleConfig = &WriteRule<FaceAttributeRuleConfig>;
inline constexpr auto WriteFeatureAbstractRuleConfig = &WriteRule<FeatureAbstractRuleConfig>;
inline constexpr auto WriteHumanTraitRuleConfig = &WriteRule<HumanTraitRuleConfig>;
inline constexpr auto WriteNonMotorDetectRuleConfig = &WriteRule<NonMotorDetectRuleConfig>;
inline constexpr auto WriteVehicleDetectRuleConfig = &WriteRule<VehicleDetectRuleConfig>;
inline constexpr auto WriteHumanTraitFullRuleConfig = &WriteRule<HumanTraitFullRuleConfig>;
inline constexpr auto WriteVehicleDetectFullRuleConfig = &WriteRule<VehicleDetectFullRuleConfig>;
inline constexpr auto WriteNonMotorDetectFullRuleConfig = &WriteRule<NonMotorDetectFullRuleConfig>;

}  // namespace kt::rules
