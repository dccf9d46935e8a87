// Configurations of the rules that watch work clothes and the protection of work on electrical installations.
#pragma once

#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

struct WorkClothesItem
{
    BOOL bEnable;
    BOOL bWeared;
    BOOL bDetectColor;
    int32_t emColor;
};
void Fields(Io& io, WorkClothesItem& r);

struct WorkMultiColor
{
    BOOL bDetectMultiColor;
    int32_t nColorNum;
    int32_t emColors[32];
};
void Fields(Io& io, WorkMultiColor& r);

struct WorkClothesExtension
{
    WorkMultiColor stuMultiColor;
    uint32_t nColorLegal;
    uint32_t nTypeLegal;
    int32_t nSleeveTypeNum;
    int32_t emSleeveTypes[32];
    uint32_t nTextureLegal;
    int32_t nTextureNum;
    int32_t emTextures[32];
};
void Fields(Io& io, WorkClothesExtension& r);

struct WorkPants
{
    BOOL bEnable;
    BOOL bWeared;
    int32_t nTypeNum;
    int32_t emTypes[32];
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

struct WorkClothesDetectionRuleConfig
{
    RulePointList stuDetectRegion;
    int32_t nDescriptionNum;
    WorkClothesDescription stuDescriptions[64];
    int32_t emRuleTypes[32];
    int32_t nRuleTypeNum;
    int32_t emTriggerMode;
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

struct WorkStatDetectionRuleConfig
{
    int32_t nDescriptionNum;
    WorkStatDescription stuDescriptions[64];
    RulePointList stuDetectRegion;
    int32_t nRuleTypeNum;
    int32_t emRuleTypes[32];
};
void Fields(Io& io, WorkStatDetectionRuleConfig& r);

struct SmartKitchenClothesDetectionRuleConfig  // its switches travel as numbers
{
    int32_t nMaskEnable;
    int32_t nChefHatEnable;
    int32_t nChefClothesEnable;
    int32_t nColorNum;
    int32_t emColors[8];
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

struct ElectricCurtain
{
    int32_t emComparison;  // 0 "!=", 1 "=="; negative: none
    int32_t emColor;
};
void Fields(Io& io, ElectricCurtain& r);

struct ElectricFence
{
    int32_t emShape;
};
void Fields(Io& io, ElectricFence& r);

struct ElectricSignboard
{
    int32_t emType;
};
void Fields(Io& io, ElectricSignboard& r);

struct ElectricBelt
{
    int32_t emWearType;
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
