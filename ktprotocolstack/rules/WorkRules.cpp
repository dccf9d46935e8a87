#include "ktprotocolstack/rules/WorkRules.h"

namespace kt::rules {

constexpr size_t kBasicColors = WorkClothesColor("Brown") + 1;

void Fields(Io& io, WorkClothesItem& r)
{
    io("Enable", r.bEnable)("Weared", r.bWeared)("DetectColor", r.bDetectColor)("Color", r.emColor);
}

void Fields(Io& io, WorkMultiColor& r)
{
    io("DetectMultiColor", r.bDetectMultiColor)("MultiColor", List{r.nColorNum, r.emColors});
}

void Fields(Io& io, WorkClothesExtension& r)
{
    Fields(io, r.stuMultiColor);
    io("ColorLegal", r.nColorLegal)("TypeLegal", r.nTypeLegal)("TextureLegal", r.nTextureLegal);
    io("MultiType", List{r.nSleeveTypeNum, r.emSleeveTypes});
    io("Texture", List{r.nTextureNum, r.emTextures});
}

void Fields(Io& io, WorkPants& r)
{
    io("Enable", r.bEnable)("Weared", r.bWeared)("MultiType", List{r.nTypeNum, r.emTypes});
}

void Fields(Io& io, WorkProhelmet& r)
{
    io("Enable", r.bEnable)("Weared", r.bWeared);
}

void Fields(Io& io, WorkClothesDescription& r)
{
    io("Helmet", r.stuHelmet)("WorkClothes", r.stuWorkClothes)("WorkVest", r.stuWorkVest)("WorkPants", r.stuWorkPants);
    io("Sensitivity", r.nSensitivity)("AlarmTime", r.nAlarmTime)("AlarmRepeatTime", r.nAlarmRepeatTime);
    io("Prohelmet", r.stuProhelmet);
    if (io.reads) return;
    if (r.pstuHelmetColors) Write(io.Out()["Helmet"], *r.pstuHelmetColors);
    if (r.pstuWorkClothesExtension) Write(io.Out()["WorkClothes"], *r.pstuWorkClothesExtension);
}

void Fields(Io& io, WorkClothesDetectionRuleConfig& r)
{
    io("DetectRegion", IfAny(r.stuDetectRegion));
    io("WorkClothesDescription", List{r.nDescriptionNum, r.stuDescriptions});
    io("RuleType", List{r.nRuleTypeNum, r.emRuleTypes});
    io("TriggerMode", r.emTriggerMode);
}

static void BasicItem(Io& io, WorkClothesItem& r)
{
    io("Enable", r.bEnable)("Weared", r.bWeared)("DetectColor", r.bDetectColor);
    io("Color", FirstNames(r.emColor, kBasicColors));
}

void Fields(Io& io, WorkStatClothes& r)
{
    io("Helmet", As<&BasicItem>(r.stuHelmet))("WorkClothes", As<&BasicItem>(r.stuWorkClothes));
    io("WorkVest", As<&BasicItem>(r.stuWorkVest));
}

void Fields(Io& io, WorkStatDescription& r)
{
    io("WorkClothesDescription", r.stuClothes)("TriggerNum", r.nTriggerNum)("ConditionExpr", r.nConditionExpr);
    io("StatInterval", r.nStatInterval)("Sensitivity", r.nSensitivity)("AlarmTime", r.nAlarmTime);
    io("AlarmRepeatTime", r.nAlarmRepeatTime);
}

void Fields(Io& io, WorkStatDetectionRuleConfig& r)
{
    io("WorkStatDescription", List{r.nDescriptionNum, r.stuDescriptions})("DetectRegion", IfAny(r.stuDetectRegion));
    io("RuleType", List{r.nRuleTypeNum, r.emRuleTypes});
}

void Fields(Io& io, SmartKitchenClothesDetectionRuleConfig& r)
{
    io("MaskEnable", r.nMaskEnable)("ChefHatEnable", r.nChefHatEnable)("ChefClothesEnable", r.nChefClothesEnable);
    io("ChefClothesColors", List{r.nColorNum, r.emColors});
    io("ReportInterval", r.nReportInterval);
}

void Fields(Io& io, ElectricInsulation& r)
{
    io("Insulate", r.bInsulate);
}

void Fields(Io& io, ElectricCurtain& r)
{
    Io color = io.At("Color");
    Io first = color.Element(0), second = color.Element(1);
    if (io.reads || r.emComparison >= 0) Convert(first, r.emComparison);
    Convert(second, FirstNames(r.emColor, kBasicColors));
}

void Fields(Io& io, ElectricFence& r)
{
    io("Shape", r.emShape);
}

void Fields(Io& io, ElectricSignboard& r)
{
    io("Type", r.emType);
}

void Fields(Io& io, ElectricBelt& r)
{
    io("WearType", r.emWearType);
}

}  // namespace kt::rules
