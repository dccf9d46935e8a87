#include "ktprotocolstack/smartevents/AccessoryEvents.h"
#include "ktprotocolstack/smartevents/AnimalEvents.h"
#include "ktprotocolstack/smartevents/AttentionEvents.h"
#include "ktprotocolstack/smartevents/BodyEvents.h"
#include "ktprotocolstack/smartevents/CabinEvents.h"
#include "ktprotocolstack/smartevents/CityEvents.h"
#include "ktprotocolstack/smartevents/ClassroomEvents.h"
#include "ktprotocolstack/smartevents/ConflictEvents.h"
#include "ktprotocolstack/smartevents/ConveyorEvents.h"
#include "ktprotocolstack/smartevents/DialEvents.h"
#include "ktprotocolstack/smartevents/FireSafetyEvents.h"
#include "ktprotocolstack/smartevents/IndustryEvents.h"
#include "ktprotocolstack/smartevents/NoticeEvents.h"
#include "ktprotocolstack/smartevents/OccupationEvents.h"
#include "ktprotocolstack/smartevents/PollutionEvents.h"
#include "ktprotocolstack/smartevents/PowerSiteEvents.h"
#include "ktprotocolstack/smartevents/PresenceEvents.h"
#include "ktprotocolstack/smartevents/ShopEvents.h"
#include "ktprotocolstack/smartevents/SteelEvents.h"
#include "ktprotocolstack/smartevents/StreetEvents.h"
#include "ktprotocolstack/smartevents/TaskEvents.h"
#include "ktprotocolstack/smartevents/WasteEvents.h"
#include "ktprotocolstack/smartevents/WaterEvents.h"
#include "ktprotocolstack/smartevents/WorkEvents.h"
#include "ktprotocolstack/smartevents/XRayEvents.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/smartevents/Decode.h"

namespace kt::smartevents {
namespace {

TEST(SiteEventLists, ReadWhatTheyWrite)
{
    Echo::ExpectAll<GroupedEvent>();
    Echo::ExpectAll<AccessoryEvent, DEV_EVENT_ALARM_ACCESSORY_INFO, DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO,
                    DEV_EVENT_SENSOR_ABNORMAL_INFO, DEV_EVENT_MODULE_LOST_INFO>();
    Echo::ExpectAll<ListedObject, DEV_EVENT_ANIMAL_DETECTION_INFO, DEV_EVENT_BREED_DETECTION_INFO,
                    DEV_EVENT_DREGS_UNCOVERED_DETECTION_INFO, DEV_EVENT_SMART_KITCHEN_CLOTHES_DETECTION_INFO,
                    DEV_EVENT_KTOP_CUSTOM_INFO>();
    Echo::ExpectAll<StandingMan, DEV_EVENT_MANSTAND_DETECTION_INFO, CountedMan, DEV_EVENT_MANNUM_DETECTION_INFO,
                    DEV_EVENT_WRITE_ON_THE_BOARD_DETECTION_INFO, IdleEvent, DEV_EVENT_SLEEP_DETECT_INFO,
                    DEV_EVENT_WALK_AROUND_DETECT_INFO, DEV_EVENT_PLAY_MOBILEPHONE_INFO,
                    DEV_EVENT_VIOLENT_THROW_DETECTION_INFO, TossedObject, DEV_EVENT_HIGH_TOSS_DETECTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_FACE_BODY_DETECT_INFO, DEV_EVENT_FACE_BODY_ANALYSE_INFO>();
    Echo::ExpectAll<DEV_EVENT_TRAFFIC_DRIVER_NOBELT_INFO, DEV_EVENT_BLIND_ALARM_INFO,
                    DEV_EVENT_ROAD_CONDITIONS_DETECTION_INFO, DEV_EVENT_TRAFFIC_DRIVER_IDENTIFIED_INFO,
                    DEV_EVENT_TRAFFIC_SERPENTINE_CHANGE_LANE_INFO, DEV_EVENT_HANDS_OFF_STEERING_WHEEL_DETECTION_INFO,
                    DEV_EVENT_LINK_AGE_RADAR_ALARM_INFO, DEV_EVENT_ILLEGAL_CARRIAGE_INFO,
                    DEV_EVENT_UNATTENDED_DETENTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_CROWD_LEVEL_DETECTION_INFO, DEV_EVENT_DUSTBIN_DETECTION_INFO, DEV_EVENT_GREEN_BELT_INFO,
                    DEV_EVENT_ROAD_DAMAGE_INFO, DEV_EVENT_RIDING_MOTOR_CYCLE_INFO, DEV_EVENT_FISHING_DETECTION_INFO,
                    DEV_EVENT_BARELAND_DETECTION_INFO, DEV_EVENT_GESTURE_DETECTION_INFO,
                    DEV_EVENT_HEAD_LIFT_DETECTION_INFO, DEV_EVENT_HUMAN_ANIMAL_COEXISTENCE_INFO,
                    DEV_EVENT_OCR_DETECTION_INFO, DEV_EVENT_CASH_BOX_STATE_INFO>();
    Echo::ExpectAll<DEV_EVENT_CLASSROOM_BEHAVIOR_INFO, GatePersonCandidate, GateFace, GateAlarm, GateImage,
                    DEV_EVENT_SECURITY_GATE_PERSON_ALARM_INFO, DEV_EVENT_STAY_ALONE_DETECTION_INFO, FeatureVectorEntry,
                    DEV_EVENT_FEATURE_ABSTRACT_INFO>();
    Echo::ExpectAll<CollisionConflictObject, FlowDetail, FlowTotals, TrafficFlowLaneState,
                    DEV_EVENT_TRAFFIC_FLOW_STAT_INFO>();
    Echo::ExpectAll<DEV_EVENT_CONVEYORBLOCK_DETECTION_INFO, DEV_EVENT_CONVEYER_BELT_BULK_INFO,
                    DEV_EVENT_CONVEYER_BELT_NONLOAD_INFO, DEV_EVENT_CONVEYER_BELT_RUNOFF_INFO,
                    DEV_EVENT_CONVEYOR_BELT_COAL_RATIO_INFO>();
    Echo::ExpectAll<DialPicture, DEV_EVENT_DIALRECOGNITION_INFO, FaultBox, AirborneFault, DialFault, DoorFault,
                    RespiratorFault, PartFault, PressingPlateFault, DEV_EVENT_ELECTRICFAULTDETECT_INFO>();
    Echo::ExpectAll<SmokeOrFireEvent, DEV_EVENT_QV_FIRE_DETECTION_INFO, DEV_EVENT_QV_SMOG_DETECTION_INFO,
                    FirePassageEvent, DEV_EVENT_IN_FIRE_PASSAGE_DETECTION_INFO,
                    DEV_EVENT_OUT_FIRE_PASSAGE_DETECTION_INFO, DEV_EVENT_FIRE_DOOR_DETECTION_INFO, ExtinguisherCategory,
                    DEV_EVENT_FIRE_EXTINGUISHER_DETECTION_INFO, DEV_EVENT_HEAT_IMAGING_TEMPER_INFO, TouchEvent,
                    DEV_EVENT_TOUCH_ELECTROSTATIC_BALL_INFO, DEV_EVENT_OXYGEN_CYLINDER_DETECTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_SILICON_FIRE_DETECTION_INFO, DEV_EVENT_LADLE_NO_DETECTION_INFO,
                    DEV_EVENT_DRAINING_DETECTION_INFO, AbnormalPartEvent, DEV_EVENT_VALVE_ABNORMAL_INFO,
                    DEV_EVENT_DISCHARGE_PORT_ABNORMAL_INFO, DEV_EVENT_CRANE_LOAD_STAY_DETECTION_INFO,
                    DEV_EVENT_CONVEYOR_ARTICLE_TYPE_INFO, DEV_EVENT_NEAR_OBJECT_DETECT_INFO,
                    DEV_EVENT_LEAKAGE_DETECTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_ANALOG_ALARM_INFO, DEV_EVENT_PIC_INFO_INFO, DEV_EVENT_NET_PLAY_CHECK_INFO, LevelReading,
                    DEV_EVENT_SNAP_BY_TIME_INFO, DEV_EVENT_PTZ_PRESET_INFO, DEV_EVENT_RFID_INFO_INFO>();
    Echo::ExpectAll<DEV_EVENT_BREAK_RULE_BUILDING_DETECTION_INFO, ForeignMatterObject,
                    DEV_EVENT_POWER_LINE_FOREIGN_DETECTION_INFO, DEV_EVENT_TRAFFIC_FLOW_OVER_INFO,
                    DEV_EVENT_TRUCK_NOT_CLEAN_FOR_VOTL_INFO, DEV_EVENT_ROAD_OCCUPATION_BY_FOREIGN_OBJECT_INFO,
                    DEV_EVENT_DO_TALK_ACTION_INFO>();
    Echo::ExpectAll<SewageEvent, DEV_EVENT_WATER_COLOR_DETECTION_INFO, WaterSpeed, DEV_EVENT_WATER_SPEED_DETECTION_INFO,
                    PlacementEvent, DEV_EVENT_OBJECT_PLACEMENT_DETECTION_INFO, DEV_EVENT_OBJECT_REMOVAL_DETECTION_INFO,
                    DEV_EVENT_TRASH_WITHOUT_COVER_DETECTION_INFO, DEV_EVENT_SPRAY_DETECT_INFO>();
    Echo::ExpectAll<DEV_EVENT_ELECTRIC_FENCE_DETECTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_IVS_CLIMB_INFO, DEV_EVENT_LEAVE_DETECTION_INFO, DEV_EVENT_NON_MOTOR_DETECT_INFO,
                    ShopEvent, DEV_EVENT_SHOP_PRESENCE_INFO, DEV_EVENT_WASTE_DUMPED_INFO,
                    DEV_EVENT_SPILLED_MATERIAL_DETECTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_INTELLI_SHELF_INFO, ShopFrontEvent, DEV_EVENT_SHOP_WINDOW_POST_INFO,
                    DEV_EVENT_SHOP_SIGN_ABNORMAL_INFO, CounterEvent, DEV_EVENT_FINANCE_CONTRABAND_DETECT_INFO,
                    DEV_EVENT_FINANCE_CASH_TRANSACTION_INFO, DEV_EVENT_FINANCIAL_CABINET_ALARM_EVENT_INFO>();
    Echo::ExpectAll<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO, ScrapImage, SteelStatistics, ScrapEvent,
                    DEV_EVENT_SCRAPSTEEL_DETECT_INFO, DEV_EVENT_SCRAPSTEEL_DANGER_DETECT_INFO,
                    DEV_EVENT_TORPEDO_DETECT_INFO, DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO, TankEvent,
                    DEV_EVENT_TANK_CAPACITY_DETECTION_INFO, DEV_EVENT_GAS_TANK_DETECTION_INFO,
                    DEV_EVENT_VEHICLE_STATE_INFO>();
    Echo::ExpectAll<StreetEvent, DEV_EVENT_HOLD_UMBRELLA_INFO, DEV_EVENT_GARBAGE_EXPOSURE_INFO,
                    DEV_EVENT_DUSTBIN_OVERFLOW_INFO, DEV_EVENT_DOOR_FRONT_DIRTY_INFO, DEV_EVENT_STREET_SUNCURE_INFO,
                    DEV_EVENT_OUTDOOR_AD_INFO, DEV_EVENT_FLOW_BUSINESS_INFO, DEV_EVENT_MATERIALS_STAY_INFO>();
    Echo::ExpectAll<DEV_EVENT_DOOR_NOT_CLOSED_INFO, ConsumptionPicture, DEV_EVENT_CONSUMPTION_EVENT_INFO,
                    DEV_EVENT_SNAP_TASK_INFO, DEV_EVENT_AI_PICK_DETECT_INFO>();
    Echo::ExpectAll<DEV_EVENT_DUSTBIN_RETREAT_INFO, DEV_EVENT_WASTE_MIXED_INVEST_INFO,
                    DEV_EVENT_PASS_WINDOW_DELIVERY_INFO, DEV_EVENT_DOOR_STATE_DETECTION_INFO,
                    DEV_EVENT_CHANGE_DETECTION_INFO, DEV_EVENT_DROP_DETECTION_INFO, CountingRegion,
                    DEV_EVENT_MULTI_MAN_NUM_DETECTION_INFO, DEV_EVENT_OBJECT_QUANTITY_DETECTION_INFO,
                    DEV_EVENT_PERSON_TRANS_DETECTION_INFO, ComparePicture, DEV_EVENT_PIC_COMPARE_DETECTION_INFO,
                    UserPicture, DEV_EVENT_USER_MANAGER_FOR_PN_SDK_INFO>();
    Echo::ExpectAll<DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO, DEV_EVENT_SHIP_DETECTION_INFO,
                    DEV_EVENT_AIRPLANE_DETECT_INFO, DEV_EVENT_WATER_LEVEL_DETECTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_HELMET_DETECTION_INFO, DEV_EVENT_WORK_STAT_DETECTION_INFO, WeighedFruit,
                    DEV_EVENT_WEIGHING_PLATFORM_DETECTION_INFO, DEV_EVENT_DEPOSIT_DETECTION_INFO,
                    DEV_EVENT_DISTRESS_DETECTION_INFO, LinkGroupEntry, WornHelmet, WornClothes, WornPants, WornHat,
                    WornMask, WornApron, WornGlove, WornBoot, WornCover, WornProhelmet, FireProofClothes, WornGlasses,
                    DEV_EVENT_WORK_CLOTHES_DETECTION_INFO, DEV_EVENT_FIRE_LINE_DETECTION_INFO, LaneImage,
                    DEV_EVENT_OCCUPY_BUS_LANE_INFO>();
    Echo::ExpectAll<XRayObject, XRayImage, XRayView, BarCode, DEV_EVENT_X_RAY_DETECTION_INFO, PackagePicture,
                    PackageObject, XRayChannel, DEV_EVENT_X_RAY_DETECT_PACKAGE_INFO>();
}

class SiteEventCases : public ::testing::Test, public Notified
{
};

TEST_F(SiteEventCases, TakeWhatTheirListsCannotSee)
{
    auto& shop =
        Take<DEV_EVENT_SHOP_PRESENCE_INFO>("ShopPresence", R"("Object":{"Text":"a"},"DetectRegion":[[1,2,3],[4,5]])");
    EXPECT_EQ(shop.nObjectsNum, 1);
    EXPECT_STREQ(shop.stuObjects[0].szText, "a");
    EXPECT_EQ(shop.nDetectRegionNum, 1);
    EXPECT_STREQ(Take<DEV_EVENT_SHOP_PRESENCE_INFO>("ShopPresence", R"("Objects":[{"Text":"b"}])").stuObject.szText,
                 "b");
    auto& leave = Take<DEV_EVENT_LEAVE_DETECTION_INFO>("LeaveDetection", R"("State":0,"TriggerMode":"Static")");
    EXPECT_EQ(leave.nState, 1);
    EXPECT_EQ(leave.emTriggerMode, 3);
    EXPECT_EQ(Take<DEV_EVENT_LEAVE_DETECTION_INFO>("LeaveDetection", "").nState, 0);
    EXPECT_EQ(Take<DEV_EVENT_ANALOG_ALARM_INFO>("AnalogAlarm", R"("status":"Upper3")").emStatus, 4);
    EXPECT_EQ(Take<DEV_EVENT_ANALOG_ALARM_INFO>("AnalogAlarm", "").emStatus, -1);
    EXPECT_EQ(Take<DEV_EVENT_PIC_INFO_INFO>("PicInfo", R"("Type":"CrossLineDetection")").emType, 2);
    EXPECT_EQ(Take<DEV_EVENT_HELMET_DETECTION_INFO>("HelmetDetection", R"("HelmetEventType ":1)").nHelmetState, 0);
    auto& clothes = Take<DEV_EVENT_WORK_CLOTHES_DETECTION_INFO>("WorkClothesDetection", R"("Helmet":{},"Vest":{})");
    EXPECT_TRUE(clothes.bHelmet && clothes.bVest && !clothes.bMask);
    EXPECT_EQ(clothes.stuHelmet.nHasLegalHat, 2);
    EXPECT_EQ(clothes.nCompliantType, 2);
    EXPECT_EQ(clothes.nHasLegalVest, 0);
    EXPECT_EQ(clothes.nHasLegalWristGuard, 2);
    const char* package = R"("Inside":[{"Grade":3,"Type":"Spoon"}],"SlaveViewInside":[{"Grade":3},{"Grade":2}])";
    auto& xray = Take<DEV_EVENT_X_RAY_DETECTION_INFO>("XRayDetection", package);
    EXPECT_EQ(xray.nImageInfoNum, 1);
    EXPECT_EQ(xray.stuInside[0].nGrade, -1);
    EXPECT_STREQ(xray.stuInside[0].szType, "Spoon");
    EXPECT_EQ(xray.stuSlaveViewInside[0].nGrade, 0);
    EXPECT_EQ(xray.stuSlaveViewInside[1].nGrade, 2);
    EXPECT_EQ(Take<DEV_EVENT_DO_TALK_ACTION_INFO>("_DoTalkAction_", R"("CallSrcMask":6)").nCallSrc, 2);
    auto& heat = Take<DEV_EVENT_HEAT_IMAGING_TEMPER_INFO>("HeatImagingTemper", R"("Coordinate":[1,2,3])");
    EXPECT_EQ(heat.nCoordinateNum, 1);
    EXPECT_EQ(heat.stuCoordinates[0].nY, 2);
    const std::string name(100, 'n');
    auto& named = Take<DEV_EVENT_HEAT_IMAGING_TEMPER_INFO>("HeatImagingTemper", R"("Name":")" + name + '"');
    EXPECT_EQ(named.szShortName, name.substr(0, 63));
    EXPECT_EQ(named.szName, name);
    const char* passage = R"("PresetName":"p")";
    EXPECT_STREQ(Take<DEV_EVENT_IN_FIRE_PASSAGE_DETECTION_INFO>("InFirePassageDetection", passage).szPresetName, "");
}

TEST_F(SiteEventCases, KnowThePeopleAtGates)
{
    const std::string candidates = R"("Candidates":[{"Person":{"Sex":"Female"}}])";
    const auto take = [&](const std::string& data) -> auto& {
        return Take<DEV_EVENT_SECURITY_GATE_PERSON_ALARM_INFO>("SecurityGatePersonAlarm", data);
    };
    EXPECT_EQ(take(candidates).nCandidatesNum, 0);
    EXPECT_EQ(take(candidates + R"(,"FaceInfo":{"Sex":"Woman"})").stuCandidates[0].emSex, 2);
    EXPECT_EQ(take(R"("FaceInfo":{"Sex":"Woman"})").stuFaceInfo.emSex, 1);
}

TEST_F(SiteEventCases, TakeNoHalfLists)
{
    EXPECT_EQ(Take<DEV_EVENT_PTZ_PRESET_INFO>("PtzPreset", R"("Position":[1.5,2.5])").fPosition[0], 0);
    EXPECT_EQ(Take<DEV_EVENT_PTZ_PRESET_INFO>("PtzPreset", R"("Position":[1.5,2.5,3])").fPosition[1], 2.5);
    const char* fire = "HYFireDetection";
    EXPECT_EQ(Take<DEV_EVENT_QV_FIRE_DETECTION_INFO>(fire, R"("Distance":[1.5])").fDistance[0], 0);
    EXPECT_EQ(Take<DEV_EVENT_QV_FIRE_DETECTION_INFO>(fire, R"("Distance":[1.5,2])").fDistance[1], 2);
    const char* crowd = R"("Objects":[null,{}],"Info":[{},null])";
    auto& counted = Take<DEV_EVENT_MULTI_MAN_NUM_DETECTION_INFO>("MultiManNumDetection", crowd);
    EXPECT_EQ(counted.nObjectsNum, 0);
    EXPECT_EQ(counted.nInfoNum, 2);
}

TEST_F(SiteEventCases, NameThingsOnElectricSites)
{
    const char* data = R"("Objects":[{"Category":"Insulated"},{"Category":"Grid"}])";
    EXPECT_EQ(Take<DEV_EVENT_ELECTRIC_GLOVE_DETECTION_INFO>("ElectricGloveDetection", data).stuObjects[0].emCategory,
              2);
    const auto& fence = Take<DEV_EVENT_ELECTRIC_FENCE_DETECTION_INFO>("ElectricFenceDetection", data);
    EXPECT_EQ(fence.stuObjects[0].emCategory, 0);
    EXPECT_EQ(fence.stuObjects[1].emCategory, 3);
}

TEST_F(SiteEventCases, FollowTheFlowOfTraffic)
{
    const char* lanes = R"("PTS":1234.9,"FlowStates":[null,{"DrivingDirection":["Approach",null],"OverflowState":0,
        "DetailInfo":{"Delay":42,"Rank":"Trunk","Direction":["turnleft","?"]}},{"DetailInfo":{"Rank":"Trunk"}}])";
    auto& flow = Take<DEV_EVENT_TRAFFIC_FLOW_STAT_INFO>("TrafficFlowStat", lanes);
    EXPECT_EQ(flow.nPTS, 1234u);
    ASSERT_EQ(flow.nFlowStatesNum, 3);
    EXPECT_EQ(flow.stuFlowStates[1].nOverflowState, 1);
    EXPECT_EQ(flow.stuFlowStates[1].emDrivingDirection, 1);
    EXPECT_EQ(flow.stuFlowStates[1].stuDetailInfo.nDelay, 42);
    EXPECT_EQ(flow.stuFlowStates[1].stuDetailInfo.byDirection[0], 1);
    EXPECT_EQ(flow.stuFlowStates[1].stuTotals.emRank, 0);
    EXPECT_EQ(flow.stuFlowStates[2].stuTotals.emRank, 2);
}

}  // namespace
}  // namespace kt::smartevents
