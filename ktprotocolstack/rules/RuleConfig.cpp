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
static constexpr RuleRow Rule(uint32_t type)
{
    return {type, [](Value& config, const void* record) { Write(config, *static_cast<const Record*>(record)); }};
}

constexpr RuleRow kRules[] = {
    Rule<CrossLineDetectionRuleConfig>(2),
    Rule<CrossRegionDetectionRuleConfig>(3),
    Rule<LeftDetectionRuleConfig>(5),
    Rule<StayDetectionRuleConfig>(6),
    Rule<StayDetectionRuleConfig>(7),
    Rule<MoveDetectionRuleConfig>(9),
    Rule<RioterDetectionRuleConfig>(11),
    Rule<FireDetectionRuleConfig>(12),
    Rule<SmokeDetectionRuleConfig>(13),
    Rule<NumberStatRuleConfig>(16),
    Rule<VideoAbnormalDetectionRuleConfig>(19),
    Rule<TrafficAccidentRuleConfig>(22),
    Rule<TrafficJamRuleConfig>(27),
    Rule<TrafficRetrogradeRuleConfig>(258),
    Rule<TrafficOverSpeedRuleConfig>(262),
    Rule<TrafficUnderSpeedRuleConfig>(263),
    Rule<TrafficParkingRuleConfig>(264),
    Rule<TrafficCrossLaneRuleConfig>(266),
    Rule<TrafficOverYellowLineRuleConfig>(267),
    Rule<LeftDetectionRuleConfig>(278),
    Rule<TrafficFlowStatRuleConfig>(281),
    Rule<TrafficBackingRuleConfig>(293),
    Rule<ClimbDetectionRuleConfig>(296),
    Rule<LeaveDetectionRuleConfig>(297),
    Rule<TrafficPedestrainRuleConfig>(301),
    Rule<TrafficThrowRuleConfig>(302),
    Rule<ManNumDetectionRuleConfig>(526),
    Rule<HumanTraitRuleConfig>(533),
    Rule<FaceAnalysisRuleConfig>(535),
    Rule<StereoFightDetectionRuleConfig>(567),
    Rule<StereoFallDetectionRuleConfig>(569),
    Rule<BannerDetectionRuleConfig>(571),
    Rule<NonMotorDetectRuleConfig>(574),
    Rule<VehicleDetectRuleConfig>(575),
    Rule<FaceAttributeRuleConfig>(579),
    Rule<FaceCompareRuleConfig>(580),
    Rule<FloatingObjectDetectionRuleConfig>(599),
    Rule<PhoneCallDetectRuleConfig>(602),
    Rule<SmokingDetectRuleConfig>(603),
    Rule<WaterLevelDetectionRuleConfig>(605),
    Rule<WorkClothesDetectionRuleConfig>(622),
    Rule<TrafficRoadBlockRuleConfig>(625),
    Rule<TrafficRoadConstructionRuleConfig>(626),
    Rule<XRayDetectionByObjectRuleConfig>(627),
    Rule<WorkStatDetectionRuleConfig>(628),
    Rule<FeatureAbstractRuleConfig>(630),
    Rule<ElectricGloveDetectionRuleConfig>(654),
    Rule<ElectricLadderDetectionRuleConfig>(655),
    Rule<ElectricCurtainDetectionRuleConfig>(656),
    Rule<ElectricFenceDetectionRuleConfig>(657),
    Rule<ElectricSignboardDetectionRuleConfig>(658),
    Rule<ElectricBeltDetectionRuleConfig>(659),
    Rule<SmartKitchenClothesDetectionRuleConfig>(669),
    Rule<FinanceCashTransactionRuleConfig>(770),
    Rule<FogDetectionRuleConfig>(776),
    Rule<WaterStageMonitorRuleConfig>(781),
    Rule<BreakRuleBuildingDetectionRuleConfig>(783),
    Rule<ArticleDetectionRuleConfig>(837),
    Rule<ConveyerBeltDetectionRuleConfig>(848),
    Rule<ObjectPlacementRuleConfig>(873),
    Rule<FireExtinguisherDetectionRuleConfig>(876),
    Rule<IntelliDialRuleConfig>(881),
    Rule<DefectDetectionRuleConfig>(882),
    Rule<IntelliDialRuleConfig>(920),
    Rule<NearObjectDetectRuleConfig>(923),
    Rule<SignalLightOnDetectionRuleConfig>(1048),
    Rule<SignalLightFlashYellowDetectionRuleConfig>(1049),
    Rule<SignalLightNotBrightEnoughDetectionRuleConfig>(1050),
    Rule<SignalLightBlockingDetectionRuleConfig>(1051),
    Rule<SingleColorLightAlwaysOnDetectionRuleConfig>(1052),
    Rule<LEDScreenNotLightUpDetectionRuleConfig>(1053),
    Rule<SignalLightOffDetectionRuleConfig>(1054),
    Rule<PicCompareDetectionRuleConfig>(1055),
    Rule<SiliconFirePutterDetectionRuleConfig>(1072),
    Rule<RegionNumStatRuleConfig>(1092),
};

void WriteRuleConfig(Value& config, uint32_t ruleType, const void* record)
{
    if (!record) return;
    for (const RuleRow& rule : kRules)
        if (rule.type == ruleType) return rule.write(config, record);
}

}  // namespace kt::rules
