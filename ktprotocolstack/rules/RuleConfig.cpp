#include "ktprotocolstack/rules/RuleConfig.h"

#include "ktprotocolstack/rules/BehaviourRules.h"
#include "ktprotocolstack/rules/EquipmentRules.h"
#include "ktprotocolstack/rules/ObjectRules.h"
#include "ktprotocolstack/rules/PeopleRules.h"
#include "ktprotocolstack/rules/SceneRules.h"
#include "ktprotocolstack/rules/TrafficRules.h"
#include "ktprotocolstack/rules/WorkRules.h"

namespace kt::rules {

struct RuleRow
{
    uint32_t type;
    void (*write)(Value& config, const void* record);
};

template <class Record>
static void Call(void (*builder)(Value&, const Record*), Value& config, const void* record)
{
    builder(config, static_cast<const Record*>(record));
}

template <auto builder>
static constexpr RuleRow Rule(uint32_t type)
{
    return {type, [](Value& config, const void* record) { Call(builder, config, record); }};
}

constexpr RuleRow kRules[] = {
    Rule<WriteCrossLineDetectionRuleConfig>(2),
    Rule<WriteCrossRegionDetectionRuleConfig>(3),
    Rule<WriteLeftDetectionRuleConfig>(5),
    Rule<WriteStayDetectionRuleConfig>(6),
    Rule<WriteStayDetectionRuleConfig>(7),
    Rule<WriteMoveDetectionRuleConfig>(9),
    Rule<WriteRioterDetectionRuleConfig>(11),
    Rule<WriteFireDetectionRuleConfig>(12),
    Rule<WriteSmokeDetectionRuleConfig>(13),
    Rule<WriteNumberStatRuleConfig>(16),
    Rule<WriteVideoAbnormalDetectionRuleConfig>(19),
    Rule<WriteTrafficAccidentRuleConfig>(22),
    Rule<WriteTrafficJamRuleConfig>(27),
    Rule<WriteTrafficRetrogradeRuleConfig>(258),
    Rule<WriteTrafficOverSpeedRuleConfig>(262),
    Rule<WriteTrafficUnderSpeedRuleConfig>(263),
    Rule<WriteTrafficParkingRuleConfig>(264),
    Rule<WriteTrafficCrossLaneRuleConfig>(266),
    Rule<WriteTrafficOverYellowLineRuleConfig>(267),
    Rule<WriteLeftDetectionRuleConfig>(278),
    Rule<WriteTrafficFlowStatRuleConfig>(281),
    Rule<WriteTrafficBackingRuleConfig>(293),
    Rule<WriteClimbDetectionRuleConfig>(296),
    Rule<WriteLeaveDetectionRuleConfig>(297),
    Rule<WriteTrafficPedestrainRuleConfig>(301),
    Rule<WriteTrafficThrowRuleConfig>(302),
    Rule<WriteManNumDetectionRuleConfig>(526),
    Rule<WriteHumanTraitRuleConfig>(533),
    Rule<WriteFaceAnalysisRuleConfig>(535),
    Rule<WriteStereoFightDetectionRuleConfig>(567),
    Rule<WriteStereoFallDetectionRuleConfig>(569),
    Rule<WriteBannerDetectionRuleConfig>(571),
    Rule<WriteNonMotorDetectRuleConfig>(574),
    Rule<WriteVehicleDetectRuleConfig>(575),
    Rule<WriteFaceAttributeRuleConfig>(579),
    Rule<WriteFaceCompareRuleConfig>(580),
    Rule<WriteFloatingObjectDetectionRuleConfig>(599),
    Rule<WritePhoneCallDetectRuleConfig>(602),
    Rule<WriteSmokingDetectRuleConfig>(603),
    Rule<WriteWaterLevelDetectionRuleConfig>(605),
    Rule<WriteWorkClothesDetectionRuleConfig>(622),
    Rule<WriteTrafficRoadBlockRuleConfig>(625),
    Rule<WriteTrafficRoadConstructionRuleConfig>(626),
    Rule<WriteXRayDetectionByObjectRuleConfig>(627),
    Rule<WriteWorkStatDetectionRuleConfig>(628),
    Rule<WriteFeatureAbstractRuleConfig>(630),
    Rule<WriteElectricGloveDetectionRuleConfig>(654),
    Rule<WriteElectricLadderDetectionRuleConfig>(655),
    Rule<WriteElectricCurtainDetectionRuleConfig>(656),
    Rule<WriteElectricFenceDetectionRuleConfig>(657),
    Rule<WriteElectricSignboardDetectionRuleConfig>(658),
    Rule<WriteElectricBeltDetectionRuleConfig>(659),
    Rule<WriteSmartKitchenClothesDetectionRuleConfig>(669),
    Rule<WriteFinanceCashTransactionRuleConfig>(770),
    Rule<WriteFogDetectionRuleConfig>(776),
    Rule<WriteWaterStageMonitorRuleConfig>(781),
    Rule<WriteBreakRuleBuildingDetectionRuleConfig>(783),
    Rule<WriteArticleDetectionRuleConfig>(837),
    Rule<WriteConveyerBeltDetectionRuleConfig>(848),
    Rule<WriteObjectPlacementRuleConfig>(873),
    Rule<WriteFireExtinguisherDetectionRuleConfig>(876),
    Rule<WriteIntelliDialRuleConfig>(881),
    Rule<WriteDefectDetectionRuleConfig>(882),
    Rule<WriteIntelliDialRuleConfig>(920),
    Rule<WriteNearObjectDetectRuleConfig>(923),
    Rule<WriteSignalLightOnDetectionRuleConfig>(1048),
    Rule<WriteSignalLightFlashYellowDetectionRuleConfig>(1049),
    Rule<WriteSignalLightNotBrightEnoughDetectionRuleConfig>(1050),
    Rule<WriteSignalLightBlockingDetectionRuleConfig>(1051),
    Rule<WriteSingleColorLightAlwaysOnDetectionRuleConfig>(1052),
    Rule<WriteLEDScreenNotLightUpDetectionRuleConfig>(1053),
    Rule<WriteSignalLightOffDetectionRuleConfig>(1054),
    Rule<WritePicCompareDetectionRuleConfig>(1055),
    Rule<WriteSiliconFirePutterDetectionRuleConfig>(1072),
    Rule<WriteRegionNumStatRuleConfig>(1092),
};

void WriteRuleConfig(Value& config, uint32_t ruleType, const void* record)
{
    if (!record) return;
    for (const RuleRow& rule : kRules)
        if (rule.type == ruleType) return rule.write(config, record);
}

}  // namespace kt::rules
