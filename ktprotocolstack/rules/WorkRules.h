// Configurations of the rules that watch work clothes and the protection of work on electrical installations.
#pragma once

#include "ktprotocolstack/rules/Compliance.h"
#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

using WorkClothesColor = DetailedColor;

struct WorkClothesItem
{
    BOOL bEnable;
    BOOL bWeared;
    BOOL bDetectColor;
    WorkClothesColor emColor;
};
void Fields(Io& io, WorkClothesItem& r);

struct WorkMultiColor
{
    BOOL bDetectMultiColor;
    int32_t nColorNum;
    WorkClothesColor emColors[32];
};
void Fields(Io& io, WorkMultiColor& r);

inline constexpr const char* kClothesTextures[] = {"", "Checked", "Floral", "Pure", "Stripe", "Design", "Joint"};
using ClothesTexture = Named<kClothesTextures>;

struct WorkClothesExtension
{
    WorkMultiColor stuMultiColor;
    uint32_t nColorLegal;
    uint32_t nTypeLegal;
    int32_t nSleeveTypeNum;
    SleeveType emSleeveTypes[32];
    uint32_t nTextureLegal;
    int32_t nTextureNum;
    ClothesTexture emTextures[32];
};
void Fields(Io& io, WorkClothesExtension& r);

inline constexpr const char* kWorkPantsTypes[] = {"", "LongPants", "ShortPants"};
using WorkPantsType = Named<kWorkPantsTypes>;

struct WorkPants
{
    BOOL bEnable;
    BOOL bWeared;
    int32_t nTypeNum;
    WorkPantsType emTypes[32];
};
void Fields(Io& io, WorkPants& r);

struct WorkProhelmet
{
    BOOL bEnable;
    BOOL bWeared;
};
void Fields(Io& io, WorkProhelmet& r);

struct WorkClothesDescription
{
    WorkClothesItem stuHelmet;
    const WorkMultiColor* pstuHelmetColors;  // allocated by the caller, or null
    WorkClothesItem stuWorkClothes;
    const WorkClothesExtension* pstuWorkClothesExtension;  // allocated by the caller, or null
    WorkClothesItem stuWorkVest;
    WorkPants stuWorkPants;
    uint32_t nSensitivity;
    uint32_t nAlarmTime;
    uint32_t nAlarmRepeatTime;
    WorkProhelmet stuProhelmet;
};
void Fields(Io& io, WorkClothesDescription& r);

inline constexpr const char* kWorkClothesRules[] = {
    "", "Helmet", "WorkClothes", "WorkPants", "ProtectiveSuit", "Prohelmet", "FireProofClothes"};
using WorkClothesRule = Named<kWorkClothesRules>;

inline constexpr const char* kWorkClothesTriggers[] = {"", "TypeDetect", "CompareDetect"};
using WorkClothesTrigger = Named<kWorkClothesTriggers>;

struct WorkClothesDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nDescriptionNum;
    WorkClothesDescription stuDescriptions[64];
    WorkClothesRule emRuleTypes[32];
    int32_t nRuleTypeNum;
    WorkClothesTrigger emTriggerMode;
};
void Fields(Io& io, WorkClothesDetectionRuleConfig& r);

struct WorkStatClothes  // knows the basic colours only
{
    WorkClothesItem stuHelmet;
    WorkClothesItem stuWorkClothes;
    WorkClothesItem stuWorkVest;
};
void Fields(Io& io, WorkStatClothes& r);

struct WorkStatDescription
{
    WorkStatClothes stuClothes;
    uint32_t nTriggerNum;
    int32_t nConditionExpr;
    uint32_t nStatInterval;
    uint32_t nSensitivity;
    uint32_t nAlarmTime;
    uint32_t nAlarmRepeatTime;
};
void Fields(Io& io, WorkStatDescription& r);

inline constexpr const char* kWorkStatRules[] = {"", "NoWorker", "SingleWorker", "NoWorkLeader"};
using WorkStatRule = Named<kWorkStatRules>;

struct WorkStatDetectionRuleConfig
{
    int32_t nDescriptionNum;
    WorkStatDescription stuDescriptions[64];
    RulePointList stuDetectRegion;
    int32_t nRuleTypeNum;
    WorkStatRule emRuleTypes[32];
};
void Fields(Io& io, WorkStatDetectionRuleConfig& r);

inline constexpr const char* kKitchenColors[] = {"", "Black", "White", "Red"};
using KitchenColor = Named<kKitchenColors>;

struct SmartKitchenClothesDetectionRuleConfig  // its switches travel as numbers
{
    int32_t nMaskEnable;
    int32_t nChefHatEnable;
    int32_t nChefClothesEnable;
    int32_t nColorNum;
    KitchenColor emColors[8];
    int32_t nReportInterval;
};
void Fields(Io& io, SmartKitchenClothesDetectionRuleConfig& r);

// ---- work on electrical installations ----

template <class Description>
struct ElectricCondition
{
    BOOL bExist;
    int32_t bDescribed;  // without it the description is not sent
    Description stuDescription;
};

template <class Description>
struct ElectricRuleConfig
{
    RulePointList stuDetectRegion;
    SwitchedSizeFilter stuSizeFilter;
    int32_t nConditionNum;
    ElectricCondition<Description> stuConditions[32];
};

template <class Description>
void Fields(Io& io, ElectricCondition<Description>& r)
{
    io("Exist", r.bExist);
    if (io.reads) r.bDescribed = 1;
    if (r.bDescribed) io("Description", r.stuDescription);
}

template <class Description>
void Fields(Io& io, ElectricRuleConfig<Description>& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion))("SizeFilter", r.stuSizeFilter);
    io("DetectCond", List{r.nConditionNum, r.stuConditions});
}

struct ElectricInsulation
{
    BOOL bInsulate;
};
void Fields(Io& io, ElectricInsulation& r);

inline constexpr const char* kElectricCurtainComparisons[] = {"!=", "=="};
using ElectricCurtainComparison = Named<kElectricCurtainComparisons>;

struct ElectricCurtain
{
    ElectricCurtainComparison emComparison;
    WorkClothesColor emColor;  // up to "Brown"
};
void Fields(Io& io, ElectricCurtain& r);

inline constexpr const char* kFenceShapes[] = {"Unknown", "General", "Columnar", "Grid"};
using FenceShape = Named<kFenceShapes>;

struct ElectricFence
{
    FenceShape emShape;
};
void Fields(Io& io, ElectricFence& r);

inline constexpr const char* kSignboardTypes[] = {"Unknown", "General", "Warning", "Nameplate"};
using SignboardType = Named<kSignboardTypes>;

struct ElectricSignboard
{
    SignboardType emType;
};
void Fields(Io& io, ElectricSignboard& r);

struct ElectricBelt
{
    WearType emWearType;
};
void Fields(Io& io, ElectricBelt& r);

struct ElectricGloveDetectionRuleConfig : ElectricRuleConfig<ElectricInsulation>
{
};
struct ElectricLadderDetectionRuleConfig : ElectricRuleConfig<ElectricInsulation>
{
};
struct ElectricCurtainDetectionRuleConfig : ElectricRuleConfig<ElectricCurtain>
{
};
struct ElectricFenceDetectionRuleConfig : ElectricRuleConfig<ElectricFence>
{
};
struct ElectricSignboardDetectionRuleConfig : ElectricRuleConfig<ElectricSignboard>
{
};
struct ElectricBeltDetectionRuleConfig : ElectricRuleConfig<ElectricBelt>
{
};

inline constexpr auto WriteWorkClothesDetectionRuleConfig = &WriteRule<WorkClothesDetectionRuleConfig>;
inline constexpr auto WriteWorkStatDetectionRuleConfig = &WriteRule<WorkStatDetectionRuleConfig>;
inline constexpr auto WriteSmartKitchenClothesDetectionRuleConfig = &WriteRule<SmartKitchenClothesDetectionRuleConfig>;
inline constexpr auto WriteElectricGloveDetectionRuleConfig = &WriteRule<ElectricGloveDetectionRuleConfig>;
inline constexpr auto WriteElectricLadderDetectionRuleConfig = &WriteRule<ElectricLadderDetectionRuleConfig>;
inline constexpr auto WriteElectricCurtainDetectionRuleConfig = &WriteRule<ElectricCurtainDetectionRuleConfig>;
inline constexpr auto WriteElectricFenceDetectionRuleConfig = &WriteRule<ElectricFenceDetectionRuleConfig>;
inline constexpr auto WriteElectricSignboardDetectionRuleConfig = &WriteRule<ElectricSignboardDetectionRuleConfig>;
inline constexpr auto WriteElectricBeltDetectionRuleConfig = &WriteRule<ElectricBeltDetectionRuleConfig>;

}  // namespace kt::rules
