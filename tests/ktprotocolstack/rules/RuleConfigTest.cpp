#include "ktprotocolstack/rules/RuleConfig.h"

#include "ktprotocolstack/rules/BehaviourRules.h"
#include "ktprotocolstack/rules/EquipmentRules.h"
#include "ktprotocolstack/rules/ObjectRules.h"
#include "ktprotocolstack/rules/PeopleRules.h"
#include "ktprotocolstack/rules/SceneRules.h"
#include "ktprotocolstack/rules/TrafficRules.h"
#include "ktprotocolstack/rules/WorkRules.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/rules/Text.h"

namespace kt::rules {

// What a rule's record becomes. Records are large: they live on the heap.
template <class Record, class Fill>
static Value Config(uint32_t type, Fill fill)
{
    const auto record = std::make_unique<Record>();
    fill(*record);
    Value config;
    WriteRuleConfig(config, type, record.get());
    return config;
}

template <class T, size_t N>
static void Set(int32_t& count, T (&array)[N], std::initializer_list<int> values)
{
    count = int32_t(values.size());
    std::copy(values.begin(), values.end(), array);
}

TEST(RuleConfig, SendsEveryMember)
{
    Echo::ExpectAll<RuleSizeFilter, CrossLineDetectionRuleConfig, CrossRegionDetectionRuleConfig,
                    LeftDetectionRuleConfig, StayDetectionRuleConfig, MoveDetectionRuleConfig,
                    RioterDetectionRuleConfig>();
    Echo::ExpectAll<TrafficRoadBlockRuleConfig, TrafficFlowStatRuleConfig, TrafficOverSpeedRuleConfig,
                    TrafficOverYellowLineRuleConfig, TrafficCrossLaneRuleConfig, TrafficBackingRuleConfig,
                    TrafficJamRuleConfig, TrafficPedestrainRuleConfig, TrafficRetrogradeRuleConfig,
                    TrafficParkingRuleConfig, TrafficAccidentRuleConfig, FogDetectionRuleConfig>();
    Echo::ExpectAll<NumberStatRuleConfig, StereoFightDetectionRuleConfig, ClimbDetectionRuleConfig,
                    SmokeDetectionRuleConfig, PhoneCallDetectRuleConfig, ManNumDetectionRuleConfig,
                    FinanceCashTransactionRuleConfig, LeaveDetectionRuleConfig, NearObjectDetectRuleConfig,
                    RegionNumStatRuleConfig, BreakRuleBuildingDetectionRuleConfig>();
    Echo::ExpectAll<WaterLevelDetectionRuleConfig, ArticleDetectionRuleConfig, IntelliDialRuleConfig,
                    DefectDetectionRuleConfig, PicCompareDetectionRuleConfig, SignalLightOnDetectionRuleConfig,
                    ObjectPlacementRuleConfig, FireExtinguisherDetectionRuleConfig>();
    Echo::ExpectAll<WorkClothesExtension, WorkClothesDetectionRuleConfig, WorkStatDetectionRuleConfig,
                    SmartKitchenClothesDetectionRuleConfig, ElectricGloveDetectionRuleConfig,
                    ElectricCurtainDetectionRuleConfig, ElectricFenceDetectionRuleConfig,
                    ElectricSignboardDetectionRuleConfig, ElectricBeltDetectionRuleConfig>();
    Echo::ExpectAll<ConveyerBeltDetectionRuleConfig, BannerDetectionRuleConfig, FloatingObjectDetectionRuleConfig,
                    WaterStageMonitorRuleConfig, SiliconFirePutterDetectionRuleConfig, FaceAttributeRuleConfig>();
}

TEST(RuleConfig, FollowsTheRuleType)
{
    const auto left = std::make_unique<LeftDetectionRuleConfig>();
    left->nMinDuration = 7;
    Value of5, of278, none;
    WriteRuleConfig(of5, 5, left.get());
    WriteRuleConfig(of278, 278, left.get());
    EXPECT_EQ(of5, of278);
    EXPECT_EQ(Text(of5), R"({"DetectRegion":null,"MinDuration":7,"Sensitivity":0,"TrackDuration":0,)"
                         R"("TriggerPosition":null})");
    WriteRuleConfig(none, 4, left.get());
    WriteRuleConfig(none, 5, nullptr);
    EXPECT_TRUE(none.isNull());
}

template <class Record>
static void ExpectBuilds(uint32_t type, void (*builder)(Value&, const Record*))
{
    const auto record = std::make_unique<Record>();
    Value named, byType;
    builder(named, nullptr);
    EXPECT_TRUE(named.isNull()) << type;
    builder(named, record.get());
    WriteRuleConfig(byType, type, record.get());
    EXPECT_TRUE(named == byType) << type;
    EXPECT_EQ(named.isNull(), type == 628) << type;  // that one holds nothing but lists
}

TEST(RuleConfig, HasABuilderForEachType)
{
    ExpectBuilds(2, WriteCrossLineDetectionRuleConfig);
    ExpectBuilds(3, WriteCrossRegionDetectionRuleConfig);
    ExpectBuilds(5, WriteLeftDetectionRuleConfig);
    ExpectBuilds(6, WriteStayDetectionRuleConfig);
    ExpectBuilds(7, WriteStayDetectionRuleConfig);
    ExpectBuilds(9, WriteMoveDetectionRuleConfig);
    ExpectBuilds(11, WriteRioterDetectionRuleConfig);
    ExpectBuilds(12, WriteFireDetectionRuleConfig);
    ExpectBuilds(13, WriteSmokeDetectionRuleConfig);
    ExpectBuilds(16, WriteNumberStatRuleConfig);
    ExpectBuilds(19, WriteVideoAbnormalDetectionRuleConfig);
    ExpectBuilds(22, WriteTrafficAccidentRuleConfig);
    ExpectBuilds(27, WriteTrafficJamRuleConfig);
    ExpectBuilds(258, WriteTrafficRetrogradeRuleConfig);
    ExpectBuilds(262, WriteTrafficOverSpeedRuleConfig);
    ExpectBuilds(263, WriteTrafficUnderSpeedRuleConfig);
    ExpectBuilds(264, WriteTrafficParkingRuleConfig);
    ExpectBuilds(266, WriteTrafficCrossLaneRuleConfig);
    ExpectBuilds(267, WriteTrafficOverYellowLineRuleConfig);
    ExpectBuilds(278, WriteLeftDetectionRuleConfig);
    ExpectBuilds(281, WriteTrafficFlowStatRuleConfig);
    ExpectBuilds(293, WriteTrafficBackingRuleConfig);
    ExpectBuilds(296, WriteClimbDetectionRuleConfig);
    ExpectBuilds(297, WriteLeaveDetectionRuleConfig);
    ExpectBuilds(301, WriteTrafficPedestrainRuleConfig);
    ExpectBuilds(302, WriteTrafficThrowRuleConfig);
    ExpectBuilds(526, WriteManNumDetectionRuleConfig);
    ExpectBuilds(533, WriteHumanTraitRuleConfig);
    ExpectBuilds(535, WriteFaceAnalysisRuleConfig);
    ExpectBuilds(567, WriteStereoFightDetectionRuleConfig);
    ExpectBuilds(569, WriteStereoFallDetectionRuleConfig);
    ExpectBuilds(571, WriteBannerDetectionRuleConfig);
    ExpectBuilds(574, WriteNonMotorDetectRuleConfig);
    ExpectBuilds(575, WriteVehicleDetectRuleConfig);
    ExpectBuilds(579, WriteFaceAttributeRuleConfig);
    ExpectBuilds(580, WriteFaceCompareRuleConfig);
    ExpectBuilds(599, WriteFloatingObjectDetectionRuleConfig);
    ExpectBuilds(602, WritePhoneCallDetectRuleConfig);
    ExpectBuilds(603, WriteSmokingDetectRuleConfig);
    ExpectBuilds(605, WriteWaterLevelDetectionRuleConfig);
    ExpectBuilds(622, WriteWorkClothesDetectionRuleConfig);
    ExpectBuilds(625, WriteTrafficRoadBlockRuleConfig);
    ExpectBuilds(626, WriteTrafficRoadConstructionRuleConfig);
    ExpectBuilds(627, WriteXRayDetectionByObjectRuleConfig);
    ExpectBuilds(628, WriteWorkStatDetectionRuleConfig);
    ExpectBuilds(630, WriteFeatureAbstractRuleConfig);
    ExpectBuilds(654, WriteElectricGloveDetectionRuleConfig);
    ExpectBuilds(655, WriteElectricLadderDetectionRuleConfig);
    ExpectBuilds(656, WriteElectricCurtainDetectionRuleConfig);
    ExpectBuilds(657, WriteElectricFenceDetectionRuleConfig);
    ExpectBuilds(658, WriteElectricSignboardDetectionRuleConfig);
    ExpectBuilds(659, WriteElectricBeltDetectionRuleConfig);
    ExpectBuilds(669, WriteSmartKitchenClothesDetectionRuleConfig);
    ExpectBuilds(770, WriteFinanceCashTransactionRuleConfig);
    ExpectBuilds(776, WriteFogDetectionRuleConfig);
    ExpectBuilds(781, WriteWaterStageMonitorRuleConfig);
    ExpectBuilds(783, WriteBreakRuleBuildingDetectionRuleConfig);
    ExpectBuilds(837, WriteArticleDetectionRuleConfig);
    ExpectBuilds(848, WriteConveyerBeltDetectionRuleConfig);
    ExpectBuilds(873, WriteObjectPlacementRuleConfig);
    ExpectBuilds(876, WriteFireExtinguisherDetectionRuleConfig);
    ExpectBuilds(881, WriteIntelliDialRuleConfig);
    ExpectBuilds(882, WriteDefectDetectionRuleConfig);
    ExpectBuilds(920, WriteIntelliDialRuleConfig);
    ExpectBuilds(923, WriteNearObjectDetectRuleConfig);
    ExpectBuilds(1048, WriteSignalLightOnDetectionRuleConfig);
    ExpectBuilds(1049, WriteSignalLightFlashYellowDetectionRuleConfig);
    ExpectBuilds(1050, WriteSignalLightNotBrightEnoughDetectionRuleConfig);
    ExpectBuilds(1051, WriteSignalLightBlockingDetectionRuleConfig);
    ExpectBuilds(1052, WriteSingleColorLightAlwaysOnDetectionRuleConfig);
    ExpectBuilds(1053, WriteLEDScreenNotLightUpDetectionRuleConfig);
    ExpectBuilds(1054, WriteSignalLightOffDetectionRuleConfig);
    ExpectBuilds(1055, WritePicCompareDetectionRuleConfig);
    ExpectBuilds(1072, WriteSiliconFirePutterDetectionRuleConfig);
    ExpectBuilds(1092, WriteRegionNumStatRuleConfig);
}

TEST(RuleConfig, WritesPointsAndPositionsOfACaller)
{
    const Point points[] = {{1, -2}, {3, 4}};
    const uint8_t codes[] = {0, 7, 4, 7};
    Value line, positions;
    EXPECT_FALSE(WriteRulePointList(nullptr, 2, line) || PackTriggerPositions(nullptr, 4, positions));
    EXPECT_TRUE(WriteRulePointList(points, 2, line) && PackTriggerPositions(codes, 4, positions));
    EXPECT_EQ(Text(line), "[[1,-2],[3,4]]");
    EXPECT_EQ(Text(positions), R"(["Center",null,"BottomCenter"])");
}

TEST(RuleConfig, SizeFilterSendsWhatIsPresent)
{
    RuleSizeFilter filter{};
    Value value;
    EXPECT_FALSE(WriteRuleSizeFilter(&filter, value, 0));
    EXPECT_FALSE(WriteRuleSizeFilter(nullptr, value, 1));
    EXPECT_TRUE(value.isNull());
    filter.byMeasureMode = {1, 3};
    EXPECT_TRUE(WriteRuleSizeFilter(&filter, value, 1));
    EXPECT_EQ(Text(value), R"({"AreaCalibrateBoxs":null,"CalibrateBoxs":null,"RatioCalibrateBoxs":null})");
    filter.byType = {1, 1};
    filter.fMinSize = {1, {1.5f, 2}};
    filter.stuBoxes.nNum = 12;
    WriteRuleSizeFilter(&filter, value, 1);
    EXPECT_EQ(value["Type"].asString(), "ByArea");
    EXPECT_FALSE(value.isMember("ByArea"));
    EXPECT_EQ(value["MinSize"][0].asDouble(), 1.5);
    EXPECT_EQ(value["CalibrateBoxs"].size(), 10u);
}

TEST(RuleConfig, KeepsTheFormsOfBehaviourRules)
{
    const Value region = Config<CrossRegionDetectionRuleConfig>(3, [](auto& r) {
        r.emDirection = 3;
        Set(r.nActionNum, r.byActions, {1, 7, 3});
        Set(r.nVehicleTypeNum, r.emVehicleTypes, {3, 56, 57});
        r.stuObjectFilter.bPresent = 1;
        Set(r.stuObjectFilter.nTypeNum, r.stuObjectFilter.emTypes, {2, 0});
    });
    EXPECT_EQ(Text(region), R"({"Action":["Disappear",null,"Cross"],"MaxTargets":0,"MinDuration":0,"MinTargets":0,)"
                            R"("ObjectFilter":{"Type":["Vehicle",""]},"ReportInterval":0,"Sensitivity":0,)"
                            R"("SizeFilter":null,"TrackDuration":0,"VehicleType":["Bus","Non-Motor",""]})");
    const Value line = Config<CrossLineDetectionRuleConfig>(2, [](auto& r) {
        r.emDirection = 1;
        r.stuTriggerPosition = {3, {0, 7, 4}};
        r.stuObjectFilter.nTypeNum = 2;
    });
    EXPECT_EQ(line["Direction"].asString(), "RightToLeft");
    EXPECT_EQ(Text(line["TriggerPosition"]), R"(["Center",null,"BottomCenter"])");
    EXPECT_FALSE(line.isMember("ObjectFilter"));
    const Value abnormal = Config<VideoAbnormalDetectionRuleConfig>(19, [](auto& r) {
        Set(r.nDetectNum, r.byDetectTypes, {9, 40});
        Set(r.nDetectNum, r.nThresholds, {5, 6});
    });
    EXPECT_EQ(Text(abnormal), R"({"DetectType":["Blur"],"MinDuration":0,"Sensitivity":0,"Threshold":[5,6]})");
}

TEST(RuleConfig, KeepsTheFormsOfTrafficRules)
{
    const Value speed = Config<TrafficUnderSpeedRuleConfig>(263, [](auto& r) { r.stuSpeedLimit = {60, 120}; });
    EXPECT_EQ(Text(speed["SpeedLimit"]), "[120,60]");
    const Value lane = Config<TrafficCrossLaneRuleConfig>(266, [](auto& r) {
        r.bZoomEnable = 2;
        r.stuDetectRegion.nNum = -1;
    });
    EXPECT_EQ(Text(lane["ZoomEnable"]), "false");
    EXPECT_EQ(lane["DetectRegion"].size(), 20u);
    EXPECT_TRUE(lane.isMember("SizeFilter") && lane["SizeFilter"].isNull());
    const Value backing = Config<TrafficBackingRuleConfig>(293, [](auto& r) { r.nZoomEnable = 2; });
    EXPECT_EQ(Text(backing["ZoomEnable"]), "2");
    EXPECT_EQ(backing["SizeFilter"].size(), 3u);
}

TEST(RuleConfig, KeepsTheFormsOfPeopleRules)
{
    struct Case
    {
        int type;
        uint32_t stay;
        const char* text;
    };
    for (const Case& one : {Case{0, 1800, "Region"}, {3, 1801, ""}, {-1, 0, ""}}) {
        const Value count = Config<NumberStatRuleConfig>(16, [&](auto& r) {
            r.emType = one.type;
            r.nStayMinDuration = one.stay;
        });
        EXPECT_EQ(count["Type"].asString(), one.text);
        EXPECT_EQ(count.isMember("StayMinDuration"), one.stay == 1800);
        EXPECT_FALSE(count.isMember("DetectRegion"));
    }
    const Value regions = Config<RegionNumStatRuleConfig>(1092, [](auto& r) { r.stuSizeFilter.nEnable = 2; });
    EXPECT_EQ(regions["StatMode"].asString(), "interval");
    EXPECT_FALSE(regions.isMember("SizeFilter"));
    const Value building = Config<BreakRuleBuildingDetectionRuleConfig>(783, [](auto& r) {
        r.stuExcludeRegion.nNum = 4;
        r.stuExcludeRegion.stuRegions[1].nNum = 2;
    });
    EXPECT_EQ(Text(building["ExcludeRegion"]), "[null,[[0,0],[0,0]]]");
    EXPECT_FALSE(Config<FireDetectionRuleConfig>(12, [](auto&) {}).isMember("SceneType"));
}

TEST(RuleConfig, KeepsTheFormsOfWorkAndSceneRules)
{
    WorkMultiColor colors{1, 2, {5, 30}};
    const Value clothes = Config<WorkClothesDetectionRuleConfig>(622, [&](auto& r) {
        r.nDescriptionNum = 2;
        r.stuDescriptions[0].pstuHelmetColors = &colors;
    });
    EXPECT_EQ(Text(clothes["WorkClothesDescription"][0]["Helmet"]["MultiColor"]), R"(["Red","Lightgreen"])");
    EXPECT_EQ(clothes["WorkClothesDescription"][1]["Helmet"].size(), 4u);
    struct Case
    {
        int comparison;
        const char* text;
    };
    for (const Case& one : {Case{1, R"(["==","Red"])"}, {-1, R"([null,"Red"])"}, {2, R"(["","Red"])"}}) {
        const Value curtain = Config<ElectricCurtainDetectionRuleConfig>(656, [&](auto& r) {
            r.nConditionNum = 1;
            r.stuConditions[0] = {0, 1, {one.comparison, 5}};
        });
        EXPECT_EQ(Text(curtain["DetectCond"][0]["Description"]["Color"]), one.text);
    }
    const auto xray = [](int direction, int scheme, int view) {
        return Text(Config<XRayDetectionByObjectRuleConfig>(627, [&](auto& r) {
            r.nDirection = direction;
            r.nScheme = scheme;
            r.nViewType = view;
        }));
    };
    EXPECT_EQ(xray(2, 13, 1), R"({"Direction":1,"Scheme":12,"Sensitivity":0,"ViewType":1})");
    EXPECT_EQ(xray(0, 14, 2), R"({"Scheme":0,"Sensitivity":0})");
}

TEST(RuleConfig, KeepsTheFormsOfObjectRules)
{
    const Value human = Config<HumanTraitRuleConfig>(533, [](auto& r) {
        r.nFeatureEnable = r.nHumanFeatureEnable = 2;
        r.nFeatureFilter = r.nHumanFeatureNum = 1;
        Set(r.nFaceTypeNum, r.emFaceTypes, {0, 7, 9});
        r.stuExcludeRegion.nNum = -1;
    });
    EXPECT_EQ(Text(human),
              R"({"Compliant":{"CompliantEnable":false,"CompliantType":0},"FaceFeatureExtractEnable":false,)"
              R"("FaceSnapEnable":false,"FeatureEnable":false,"FeatureExtractEnable":false,)"
              R"("FeatureFilter":false,"HumanFaceTypes":["","HelmetFace",""],"HumanFeatureEnable":true,)"
              R"("MinDuration":0,"MinQuality":0,"Sensitivity":0,"SizeFilter":null,"TriggerTargets":0})");
    const Value bike =
        Config<NonMotorDetectRuleConfig>(574, [](auto& r) { Set(r.nFeatureNum, r.emFeatures, {0, 20, 13, -1}); });
    EXPECT_EQ(Text(bike["FeatureList"]), R"(["Helmet",null,"Category"])");
    const Value face = Config<FaceAnalysisRuleConfig>(535, [](auto& r) {
        r.bFeatureEnable = 2;
        r.nFeatureFilter = 1;
        r.nFeatureNum = -1;
        r.nGroupNum = 1;
        r.stuGroups[0].bySimilarity = 200;
    });
    EXPECT_EQ(Text(face["FeatureEnable"]) + Text(face["FeatureFilter"]), "truefalse");
    EXPECT_FALSE(face.isMember("FeatureList"));
    EXPECT_EQ(face["LinkGroup"][0]["Similarity"].asInt(), 200);
    EXPECT_TRUE(face["StrangerMode"]["EventHandler"].isMember("TimeSection"));
}

TEST(RuleConfig, WritesRulesThatOthersHoldWhole)
{
    Echo::ExpectAll<FullRuleSizeFilter, HumanTraitFullRuleConfig, CrossLineDetectionFullRuleConfig,
                    CrossRegionDetectionFullRuleConfig>();
    Value value;
    VehicleDetectFullRuleConfig vehicle{5};
    WriteVehicleDetectFullRuleConfig(value, nullptr);
    EXPECT_TRUE(value.isNull());
    WriteVehicleDetectFullRuleConfig(value, &vehicle);
    EXPECT_EQ(Text(value), R"({"SnapThreshold":5})");

    NonMotorDetectFullRuleConfig bike{};
    value = Value();
    WriteNonMotorDetectFullRuleConfig(value, &bike);
    EXPECT_EQ(Text(value), R"({"FeatureList":null})");
    Set(bike.nFeatureNum, bike.emFeatures, {0, 20, 3});
    WriteNonMotorDetectFullRuleConfig(value, &bike);
    EXPECT_EQ(Text(value), R"({"FeatureList":["Helmet",null,"Sex"]})");

    HumanTraitFullRuleConfig human{};
    value = Value();
    WriteHumanTraitFullRuleConfig(value, &human);
    EXPECT_EQ(Text(value), R"({"FeatureEnable":false,"FeatureFilter":false,"MinDuration":0,"MinQuality":0,)"
                           R"("Sensitivity":0,"SizeFilter":null,"TriggerTargets":0})");

    CrossLineDetectionFullRuleConfig line{};
    value = Value();
    WriteCrossLineDetectionFullRuleConfig(value, &line);
    EXPECT_EQ(Text(value), R"({"Direction":"LeftToRight","SizeFilter":null,"TrackDuration":0,"TriggerPosition":null})");

    value = Value();
    EXPECT_FALSE(WriteFullRuleSizeFilter(&line.stuSizeFilter.stuFilter, value, 0));
    EXPECT_TRUE(value.isNull());
    EXPECT_TRUE(WriteFullRuleSizeFilter(&line.stuSizeFilter.stuFilter, value, 1));
    EXPECT_EQ(Text(value), R"({"AreaCalibrateBoxs":null,"CalibrateBoxs":null,"RatioCalibrateBoxs":null})");

    CrossRegionDetectionFullRuleConfig region{};
    region.emDirection = 3;
    value = Value();
    WriteCrossRegionDetectionFullRuleConfig(value, &region);
    EXPECT_EQ(Text(value), R"({"Action":[],"MaxTargets":0,"MinDuration":0,"MinTargets":0,"ReportInterval":0,)"
                           R"("SizeFilter":null,"TrackDuration":0})");
    region.nActionNum = 100;  // of four
    region.stuSizeFilter.nEnable = 1;
    region.stuSizeFilter.stuFilter.bMeasureMode = region.stuSizeFilter.stuFilter.bByArea = 1;
    region.stuSizeFilter.stuFilter.byMeasureMode = 3;
    WriteCrossRegionDetectionFullRuleConfig(value, &region);
    EXPECT_EQ(value["Action"].size(), 4u);
    EXPECT_EQ(Text(value["SizeFilter"]),
              R"({"AreaCalibrateBoxs":null,"ByArea":false,"CalibrateBoxs":null,"RatioCalibrateBoxs":null})");

    const RuleCalibrateBox boxes[12] = {};
    const int32_t count = 12;
    EXPECT_FALSE(WriteFullRuleCalibrateBoxes(nullptr, &count, value));
    EXPECT_TRUE(WriteFullRuleCalibrateBoxes(boxes, &count, value["boxes"]));
    EXPECT_EQ(value["boxes"].size(), 10u);
}

TEST(RuleConfig, ComplianceShowsTheListedLooks)
{
    const auto r = std::make_unique<RuleCompliance>();
    Value value;
    r->nCompliantEnable = 1;
    PackRuleCompliance(value, r.get());
    EXPECT_EQ(Text(value["CompliantFormat"]), R"({"Boat":{"BoatType":{"Enable":false}}})");

    const AgeRangeDesc ages[16] = {{1, 0, 12}};
    HumanFeatureFilter& human = r->stuFormat.stuHuman;
    r->stuFormat.nHumanEnable = r->stuFormat.nVehicleEnable = r->stuFormat.nNonMotorEnable = 1;
    human.stuAge = {1, 20, {1, 0, 3}};
    human.pstuAgeRanges = ages;
    human.stuSex = {2, 1, {1}};
    human.stuCoatColor = {1, 2, {0, 5}};
    human.stuVest = {1, 2, {-1, 0}};
    r->stuFormat.stuVehicle.stuVehicleColor = {1, 2, {0, 5}};
    r->stuFormat.stuVehicle.stuPlateColor = {1, 3, {0, 10, 9}};
    r->stuFormat.stuNonMotor.nNumOfCyclingEnable = 1;
    r->stuFormat.stuNonMotor.nNumOfCycling = 2;
    PackRuleCompliance(value, r.get());
    const Value& format = value["CompliantFormat"];
    EXPECT_EQ(Text(format["Human"]["Age"]["ShowList"]), R"(["Child",null,"Elderly"])");
    EXPECT_EQ(format["Human"]["Age"]["Desc"].size(), 16u);
    EXPECT_EQ(Text(format["Human"]["Age"]["Desc"][0]), R"({"Name":"Child","Range":[0,12]})");
    EXPECT_EQ(Text(format["Human"]["Sex"]), R"({"Enable":true})");
    EXPECT_EQ(Text(format["Human"]["CoatColor"]["ShowList"]), R"(["","Red"])");
    EXPECT_EQ(Text(format["Human"]["Vest"]["ShowList"]), "[null,0]");
    EXPECT_EQ(Text(format["Vehicle"]["VehicleColor"]["ShowList"]), R"([null,"Red"])");
    EXPECT_EQ(Text(format["Vehicle"]["PlateColor"]["ShowList"]), R"(["","","YellowGreen"])");
    EXPECT_EQ(Text(format["NonMotor"]["NumOfCycling"]), R"({"Enable":true,"ShowList":2})");

    Value whole, parts;
    PackObjectFeatureFilter(whole, &r->stuFormat);
    PackHumanFeatureFilter(parts["Human"], &human);
    PackVehicleFeatureFilter(parts["Vehicle"], &r->stuFormat.stuVehicle);
    PackNonMotorFeatureFilter(parts["NonMotor"], &r->stuFormat.stuNonMotor);
    PackBoatFeatureFilter(parts["Boat"], &r->stuFormat.stuBoat);
    EXPECT_TRUE(whole == format && parts == format);
}

}  // namespace kt::rules
