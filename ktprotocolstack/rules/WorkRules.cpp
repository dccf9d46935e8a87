#include "ktprotocolstack/rules/WorkRules.h"

namespace kt::rules {

constexpr const char* kClothesRules[] = {"",          "Helmet",          "WorkClothes", "WorkPants", "ProtectiveSuit",
                                         "Prohelmet", "FireProofClothes"};
constexpr const char* kTriggerModes[] = {"", "TypeDetect", "CompareDetect"};
constexpr const char* kSleeves[] = {"", "LongSleeve", "ShortSleeve"};
constexpr const char* kPants[] = {"", "LongPants", "ShortPants"};
constexpr const char* kTextures[] = {"", "Checked", "Floral", "Pure", "Stripe", "Design", "Joint"};
constexpr const char* kStatRules[] = {"", "NoWorker", "SingleWorker", "NoWorkLeader"};
constexpr const char* kKitchenColors[] = {"", "Black", "White", "Red"};
constexpr const char* kComparisons[] = {"!=", "=="};
constexpr const char* kFences[] = {"Unknown", "General", "Columnar", "Grid"};
constexpr const char* kSignboards[] = {"Unknown", "General", "Warning", "Nameplate"};
constexpr const char* kBelts[] = {"", "Normal", "MissMain", "MissBackup", "LowHanging"};

void Fields(Io& io, WorkClothesItem& r)
{
    io("Enable", r.bEnable)("Weared", r.bWeared)("DetectColor", r.bDetectColor)("Color", Names{r.emColor, kColors});
}

void Fields(Io& io, WorkMultiColor& r)
{
    io("DetectMultiColor", r.bDetectMultiColor)("MultiColor", ListOf<Names>(r.nColorNum, r.emColors, kColors));
}

void Fields(Io& io, WorkClothesExtension& r)
{
    Fields(io, r.stuMultiColor);
    io("ColorLegal", r.nColorLegal)("TypeLegal", r.nTypeLegal)("TextureLegal", r.nTextureLegal);
    io("MultiType", ListOf<Names>(r.nSleeveTypeNum, r.emSleeveTypes, kSleeves));
    io("Texture", ListOf<Names>(r.nTextureNum, r.emTextures, kTextures));
}

void Fields(Io& io, WorkPants& r)
{
    io("Enable", r.bEnable)("Weared", r.bWeared)("MultiType", ListOf<Names>(r.nTypeNum, r.emTypes, kPants));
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
    io("RuleType", ListOf<Names>(r.nRuleTypeNum, r.emRuleTypes, kClothesRules));
    io("TriggerMode", Names{r.emTriggerMode, kTriggerModes});
}

static void BasicItem(Io& io, WorkClothesItem& r)
{
    io("Enable", r.bEnable)("Weared", r.bWeared)("DetectColor", r.bDetectColor)("Color", BasicColor(r.emColor));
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
    io("RuleType", ListOf<Names>(r.nRuleTypeNum, r.emRuleTypes, kStatRules));
}

void Fields(Io& io, SmartKitchenClothesDetectionRuleConfig& r)
{
    io("MaskEnable", r.nMaskEnable)("ChefHatEnable", r.nChefHatEnable)("ChefClothesEnable", r.nChefClothesEnable);
    io("ChefClothesColors", ListOf<Names>(r.nColorNum, r.emColors, kKitchenColors));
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
    if (io.reads || r.emComparison >= 0) Convert(first, Names{r.emComparison, kComparisons});
    Convert(second, BasicColor(r.emColor));
}

void Fields(Io& io, ElectricFence& r)
{
    io("Shape", Names{r.emShape, kFences});
}

void Fields(Io& io, ElectricSignboard& r)
{
    io("Type", Names{r.emType, kSignboards});
}

void Fields(Io& io, ElectricBelt& r)
{
    io("WearType", Names{r.emWearType, kBelts});
}

}  // namespace kt::rules
