// Configurations of the rules that watch work clothes and the protection of work on electrical installations.
#pragma once

#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

struct WorkClothesItem
{
    BOOL bEnable;
    BOOL bWeared;
    BOOL bDetectColor;
    DetailedColor emColor;
};
void Fields(Io& io, WorkClothesItem& r);

struct WorkMultiColor
{
    BOOL bDetectMultiColor;
    int32_t nColorNum;
    DetailedColor emColors[32];
};
void Fields(Io& io, WorkMultiColor& r);

inline constexpr const char* kWorkClothesExtensionSleeves[] = {"", "LongSleeve", "ShortSleeve"};
using WorkClothesExtensionSleeve = Named<kWorkClothesExtensionSleeves>;

inline constexpr const char* kWorkClothesExtensionTextures[] = {"",       "Checked", "Floral", "Pure",
                                                                "Stripe", "Design",  "Joint"};
using WorkClothesExtensionTexture = Named<kWorkClothesExtensionTextures>;

struct WorkClothesExtension
{
    WorkMultiColor stuMultiColor;
    uint32_t nColorLegal;
    uint32_t nTypeLegal;
    int32_t nSleeveTypeNum;
    WorkClothesExtensionSleeve emSleeveTypes[32];
    uint32_t nTextureLegal;
    int32_t nTextureNum;
    WorkClothesExtensionTexture emTextures[32];
};
void Fields(Io& io, WorkClothesExtension& r);

inline constexpr const char* kWorkPantsPants[] = {"", "LongPants", "ShortPants"};
using WorkPantsPant = Named<kWorkPantsPants>;

struct WorkPants
{
    BOOL bEnable;
    BOOL bWeared;
    int32_t nTypeNum;
    WorkPantsPant emTypes[32];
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
    const WorkMultiColor* pstuHelmetColors;  // the caller's, or null
    WorkClothesItem stuWorkClothes;
    const WorkClothesExtension* pstuWorkClothesExtension;  // the caller's, or null
    WorkClothesItem stuWorkVest;
    WorkPants stuWorkPants;
    uint32_t nSensitivity;
    uint32_t nAlarmTime;
    uint32_t nAlarmRepeatTime;
    WorkProhelmet stuProhelmet;
};
void Fields(Io& io, WorkClothesDescription& r);

inline constexpr const char* kClothesRules[] = {
    "", "Helmet", "WorkClothes", "WorkPants", "ProtectiveSuit", "Prohelmet", "FireProofClothes"};
using ClothesRule = Named<kClothesRules>;

inline constexpr const char* kWorkClothesDetectionRuleConfigTriggerModes[] = {"", "TypeDetect", "CompareDetect"};
using WorkClothesDetectionRuleConfigTriggerMode = Named<kWorkClothesDetectionRuleConfigTriggerModes>;

struct WorkClothesDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nDescriptionNum;
    WorkClothesDescription stuDescriptions[64];
    ClothesRule emRuleTypes[32];
    int32_t nRuleTypeNum;
    WorkClothesDetectionRuleConfigTriggerMode emTriggerMode;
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

inline constexpr const char* kStatRules[] = {"", "NoWorker", "SingleWorker", "NoWorkLeader"};
using StatRule = Named<kStatRules>;

struct WorkStatDetectionRuleConfig
{
    int32_t nDescriptionNum;
    WorkStatDescription stuDescriptions[64];
    RulePointList stuDetectRegion;
    int32_t nRuleTypeNum;
    StatRule emRuleTypes[32];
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
    int32_t emColor;
};
void Fields(Io& io, ElectricCurtain& r);

inline constexpr const char* kWorkRulesFences[] = {"Unknown", "General", "Columnar", "Grid"};
using WorkRulesFence = Named<kWorkRulesFences>;

struct ElectricFence
{
    WorkRulesFence emShape;
};
void Fields(Io& io, ElectricFence& r);

inline constexpr const char* kWorkRulesSignboards[] = {"Unknown", "General", "Warning", "Nameplate"};
using WorkRulesSignboard = Named<kWorkRulesSignboards>;

struct ElectricSignboard
{
    WorkRulesSignboard emType;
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

}  // namespace kt::rules
