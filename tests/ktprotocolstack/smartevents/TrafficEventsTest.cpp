
#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/LaneEvents.h"
#include "ktprotocolstack/smartevents/ManoeuvreEvents.h"
#include "ktprotocolstack/smartevents/NonMotorEvents.h"
#include "ktprotocolstack/smartevents/OpenIntelliEvents.h"
#include "ktprotocolstack/smartevents/ParkingSpaceEvents.h"
#include "ktprotocolstack/smartevents/PassageEvents.h"
#include "ktprotocolstack/smartevents/RadarEvents.h"
#include "ktprotocolstack/smartevents/RoadEvents.h"
#include "ktprotocolstack/smartevents/RuleEvents.h"
#include "ktprotocolstack/smartevents/SecurityEvents.h"
#include "ktprotocolstack/smartevents/ThingEvents.h"
#include "ktprotocolstack/smartevents/ViolationEvents.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/smartevents/Decode.h"

namespace kt::smartevents {
namespace {

TEST(TrafficEventLists, ReadWhatTheyWrite)
{
    Echo::ExpectAll<DEV_EVENT_CROSSLINE_INFO, DEV_EVENT_CROSSLINE_EX_INFO, DEV_EVENT_CROSSREGION_INFO,
                    DEV_EVENT_RIOTER_DETECTION_INFO, DEV_EVENT_LEFT_DETECTION_INFO, DEV_EVENT_PARKING_DETECTION_INFO,
                    DEV_EVENT_WANDER_DETECTION_INFO, DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO,
                    DEV_EVENT_MOVE_DETECTION_INFO>();
    Echo::ExpectAll<EventPlates, DEV_EVENT_TRAFFIC_JUNCTION_INFO, DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO,
                    DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO, ManualSnapParkingInfo,
                    DEV_EVENT_TRAFFIC_MANUAL_PARKING_SPACE_SNAP_INFO, FollowCarImageInfo,
                    DEV_EVENT_FOLLOW_CAR_ALARM_INFO>();
    Echo::ExpectAll<OccupiedWarning, ParkingChangeInfo, MatchedParkingInfo,
                    DEV_EVENT_TRAFFIC_PARKING_SPACE_PARKING_INFO, DEV_EVENT_TRAFFIC_PARKING_SPACE_NO_PARKING_INFO,
                    DEV_EVENT_TRAFFIC_PARKING_SPACE_OVER_LINE_INFO, DEV_EVENT_CITY_MOTOR_PARKING_INFO,
                    DEV_EVENT_CITY_NON_MOTOR_PARKING_INFO>();
    Echo::ExpectAll<DEV_EVENT_TRAFFIC_RUN_YELLOW_LIGHT_INFO, DEV_EVENT_TRAFFIC_NON_MOTOR_IN_MOTOR_ROUTE_INFO,
                    DEV_EVENT_TRAFFIC_VIDEO_ANALYSE_PRE_SNAP_INFO, DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO,
                    DEV_EVENT_TRAFFIC_NON_MOTOR_HOLD_UMBRELLA_INFO, DEV_EVENT_TRAFFIC_JAM_STOP_ON_ZEBRA_CROSSING_INFO,
                    DEV_EVENT_TRAFFIC_NON_MOTOR_RUN_RED_LIGHT_INFO, DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO,
                    DEV_EVENT_TRAFFIC_NON_MOTOR_OVER_STOP_LINE_INFO, DEV_EVENT_FIRE_LANE_DETECTION_INFO>();
    Echo::ExpectAll<DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO, DEV_EVENT_TRAFFIC_ACCELERATION_RAPID_INFO,
                    DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO, DEV_EVENT_TRAFFIC_ASSISTANT_DRIVER_SMOKING_INFO,
                    DEV_EVENT_TRAFFIC_NOT_AFTER_HORIZONTAL_PEOPLE_INFO, DEV_EVENT_TRAFFIC_DRIVER_SUN_VISOR_INFO,
                    DEV_EVENT_TRAFFIC_GO_STRAIGHT_INFO, DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO,
                    DEV_EVENT_TRAFFIC_CROSSING_GUARDRAIL_INFO, DEV_EVENT_TRAFFIC_TURN_RIGHT_OVER_LINE_INFO,
                    DEV_EVENT_TRAFFIC_VEHICLE_DRIVE_ON_LINE_INFO, DEV_EVENT_TRAFFIC_CHANGE_LANE_CONTINUES_INFO,
                    DEV_EVENT_TRAFFIC_PARKING_BACKING_INFO>();
    Echo::ExpectAll<DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO, DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO,
                    DEV_EVENT_TRAFFIC_PLATE_OCCLUSION_INFO, DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO,
                    DEV_EVENT_TRAFFIC_WRONG_TURN_LIGHT_INFO, DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO,
                    DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO, DEV_EVENT_TRAFFIC_ASSISTANT_WITHOUT_SAFE_BELT_INFO,
                    DEV_EVENT_CAR_DRIVING_IN_INFO, DEV_EVENT_TRAFFIC_HEAD_LAMP_OFF_INFO,
                    DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO, DEV_EVENT_TRAFFIC_VEHICLE_CLEANLINESS_DETECT_INFO,
                    DEV_EVENT_TRAFFIC_NONMOTOR_DETECT_INFO, DEV_EVENT_TRAFFIC_VISIBILITY_DETECT_INFO,
                    DEV_EVENT_TRAFFIC_SPEED_CHANGE_DETECTION_INFO, DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO,
                    DEV_EVENT_TRAFFIC_MOTORCYCLE_FORBID_INFO, DEV_EVENT_TRAFFIC_MOTOR_STRICTLY_PROHIBIT_MANNED_INFO,
                    ManualAlarmImage, DEV_EVENT_MANUAL_ALARM_INFO>();
    Echo::ExpectAll<
        DEV_EVENT_GOODS_DETECTION_INFO, DEV_EVENT_PACK_BROKEN_DETECTION_INFO, DEV_EVENT_ANYTHING_DETECT_INFO,
        AbnormalObjectBox, DEV_EVENT_OBJECT_ABNORMAL_INFO, RailingPassObject, DEV_EVENT_RAILING_PASS_DETECTION_INFO,
        DEV_EVENT_PHOTOGRAPH_DETECTION_INFO, DEV_EVENT_REFUELING_GUN_PERSON_INFO,
        DEV_EVENT_OBJECT_APPEAR_DETECTION_INFO, DEV_EVENT_OBJECT_DISAPPEAR_DETECTION_INFO,
        DEV_EVENT_OBJECT_STATE_DETECTION_INFO, DEV_EVENT_TRAPPED_IN_LIFT_DETECTION_INFO, DEV_EVENT_LIGHT_DETECTION_INFO,
        DEV_EVENT_COVERING_DETECTION_INFO, DEV_EVENT_ATM_SMASH_DETECTION_INFO, DEV_EVENT_WATERLOGGED_DETECTION_INFO,
        DEV_EVENT_ACTION_COUNT_INFO, DEV_EVENT_WADING_DETECTION_INFO>();
    Echo::ExpectAll<OpenAttribute, OpenObject, DEV_EVENT_OPEN_INTELLI_INFO, DEV_EVENT_OBJECT_NUM_DETECTION_INFO,
                    StatAttributeValue, StatAttribute, StatDetail, NET_DEV_EVENT_CROSSLINE_STAT_INFO,
                    NET_DEV_EVENT_AUDIO_MUTATION_INFO>();
    Echo::ExpectAll<DEV_EVENT_TRAFFIC_ROAD_BLOCK_INFO, DEV_EVENT_CAR_DRIVING_IN_OUT_INFO,
                    DEV_EVENT_TRAM_CAR_SECTIONS_DETECTION_INFO, GasStationVehicle, GasStationPlate, FuelDispenser,
                    DEV_EVENT_GAS_STATION_VEHICLE_DETECTION_INFO, DEV_EVENT_CONGESTION_DETECTION_INFO, SpaceUpdate,
                    DEV_EVENT_VEHICLE_LIMIT_DETECTION_INFO, AirportVehicle, DEV_EVENT_AIRPORT_VEHICLE_DETECT_INFO,
                    DEV_EVENT_MAN_CAR_COEXISTENCE_INFO, DEV_EVENT_PARKING_SPACE_STATUS_INFO, ParkingLotArea,
                    ParkingAreaState, DEV_EVENT_PARKING_LOT_STATUS_DETECTION_INFO,
                    DEV_EVENT_PARKING_LIMIT_DETECTION_INFO, DEV_EVENT_TRAFFIC_LIGHT_FAULT_INFO, LaneIndicator,
                    DEV_EVENT_TRAFFIC_LANE_INDICATOR_FAULT_INFO, DEV_EVENT_ROAD_OBSTACLE_DETECTION_INFO,
                    ParkingAreaMode, ParkingSpaceMode, ParkingModeUpdate, DEV_EVENT_TRAFFIC_PARKING_STATISTICS_INFO,
                    BlindSpotObject, DEV_EVENT_BLIND_SPOT_DETECTION_INFO, DEV_EVENT_VEHICLE_PERIPHERAL_ALARM_INFO,
                    DEV_EVENT_EMERGENCY_INFO, DEV_EVENT_TRAFFIC_ZEBRA_CROSSING_SPEEDY_INFO,
                    DEV_EVENT_TRAFFIC_LARGE_CAR_TURN_RIGHT_NO_STOP_INFO, DEV_EVENT_TRAFFIC_OVERTAKE_ON_THE_RIGHT_INFO,
                    DEV_EVENT_TRAFFIC_SMALL_DISPLACEMENT_INFO, DEV_EVENT_TRAFFIC_OCCUPYING_THE_PATH_INFO,
                    DEV_EVENT_TRAFFIC_RUN_A_STOP_SIGN_INFO, DEV_EVENT_TRAFFIC_VEHICLE_OVER_LOAD_INFO,
                    DEV_EVENT_TRAFFIC_SPEED_DROP_SHARPLY_INFO, DEV_EVENT_TRAFFIC_SPEED_DIFF_PREWARNING_INFO,
                    DEV_EVENT_TRAFFIC_QUEUE_OVERFLOW_INFO, DEV_EVENT_TRAFFIC_QUEUE_TIMEOUT_INFO>();
    Echo::ExpectAll<RadarTarget, RadarCard, DEV_EVENT_RADAR_LINE_DETECTION_INFO, DEV_EVENT_RADAR_REGION_DETECTION_INFO,
                    DEV_EVENT_AUDIO_INTENSITY_INFO, DEV_EVENT_FOG_DETECTION_INFO, DEV_EVENT_WATER_STAGE_MONITOR_INFO>();
    Echo::ExpectAll<InspectorImage, DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO, RelatedImage, UnpackingCheck,
                    DEV_EVENT_X_RAY_UNPACKING_CHECK_INFO, DEV_EVENT_PERSONNEL_COEXISTENCE_INFO,
                    DEV_EVENT_GENEAL_ATTITUDE_INFO, DEV_EVENT_GENERAL_ATTITUDE_DETECTION_INFO, ManInRegion,
                    DEV_EVENT_MAN_LEAVING_DETECTION_INFO, DEV_EVENT_SCALPER_ALARM_INFO>();
}

TEST(RuleEvents, CountWhatCrossesLinesAndRegions)
{
    Notified notification;
    const char* line = R"("Direction":"righttoleft","UpDownGoing":"Sideways","RuleId":4,"Track":[[1,2],[5],[3,4]],
        "Humans":[{"ObjectID":1},null,{"ObjectID":3,"UniformStyle":1}],"Position":[1,2],"SourceIndex":3)";
    const auto& crossed = notification.Take<DEV_EVENT_CROSSLINE_INFO>("CrossLineDetection", line);
    EXPECT_EQ(crossed.emDirection, 1);
    EXPECT_EQ(crossed.emUpDownGoing, 3);
    EXPECT_EQ(crossed.dwRuleID, 4u);
    EXPECT_EQ(crossed.nTrackNum, 2);
    EXPECT_EQ(crossed.stuTrack[2].nY, 4);
    EXPECT_EQ(crossed.nHumansNum, 3);
    EXPECT_EQ(crossed.stuHumans[2].nUniformStyle, 1);
    EXPECT_EQ(crossed.nLevel, -1);
    EXPECT_EQ(crossed.nPosition[1], 2);
    EXPECT_EQ(crossed.nSourceIndex, 3);
    EXPECT_EQ(crossed.stuSceneImage.dwIndexInData, 0u);

    const auto& region = notification.Take<DEV_EVENT_CROSSREGION_INFO>(
        "CrossRegionDetection", R"("Action":"cross","Objects":[{"ObjectID":5},{"ObjectID":6}],"Vehicle":{"ObjectID":7},
        "Tracks":[null,[[1,2],[3,4]]],"BoatObjects":[{"Boat":{"Direction":3,"BoatType":9}}])");
    EXPECT_EQ(region.emAction, 3);
    EXPECT_EQ(region.nObjectsNum, 2);
    EXPECT_EQ(region.pstuObjectsEx[1].nObjectID, 6);
    EXPECT_FALSE(region.pstuObjectEx);
    EXPECT_EQ(region.pstuVehicleEx->nObjectID, 7);
    EXPECT_EQ(region.nTracksNum, 1);
    EXPECT_EQ(region.stuTracks[1].nPointNum, 2);
    EXPECT_EQ(region.stuBoatObjects[0].dwBoatType, 9u);
    EXPECT_EQ(region.stuBoatObjects[0].nDirection, 0);
}

TEST(RuleEvents, KeepPersonsThatCrossLines)
{
    const Value plain = Parse(R"({"Object":{"ObjectID":1}})"), empty = Parse(R"({"Objects":[]})"),
                person = Parse(R"({"Object":{"ObjectID":1,"Person":{}},"Objects":[{"ObjectID":2}]})");
    EXPECT_FALSE(IsCrossLineWithPersons(plain));
    EXPECT_TRUE(IsCrossLineWithPersons(empty));
    EXPECT_TRUE(IsCrossLineWithPersons(person));
    EXPECT_TRUE(DecodeEventData(337, empty));
    const AnyRecord made = DecodeEventData(337, person);
    const auto& r = *static_cast<const DEV_EVENT_CROSSLINE_EX_INFO*>(made.get());
    EXPECT_EQ(r.dwSize, sizeof r);
    ASSERT_EQ(r.nObjectsNum, 1);
    EXPECT_EQ(r.pstuObjects[0].nObjectID, 2);
}

TEST(RuleEvents, HaveGroupsOfTheirOwn)
{
    Notified notification;
    notification.group.dwGroupID = 7;
    const auto& parked =
        notification.Take<DEV_EVENT_PARKING_DETECTION_INFO>("ParkingDetection", R"("GroupID":-1,"Position":[1,2])");
    EXPECT_EQ(parked.stuGroup.dwGroupID, 0xFFFFFFFF);
    EXPECT_EQ(parked.nPosition[1], 2);
    EXPECT_EQ(notification.group.dwGroupID, 7u);

    for (const auto& [data, type] : {std::pair{"", 255}, {R"("Type":"Cover")", 2}, {R"("Type":"Else")", 0}}) {
        const auto& r = notification.Take<DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO>("VideoAbnormalDetection", data);
        EXPECT_EQ(r.emType, type);
        EXPECT_EQ(r.stuGroup.dwGroupID, 7u);
    }
}

TEST(RuleEvents, TakesAllThatMoves)
{
    Notified notification;
    std::string many = "{}";
    for (int i = 1; i < 5000; ++i) many += ",{}";
    const auto& moved = notification.Take<DEV_EVENT_MOVE_DETECTION_INFO>(
        "MoveDetection", R"("Track":[[1,2],5,[3,4]],"Animals":[],"Objects":[)" + many + "]");
    EXPECT_EQ(moved.nTrackNum, 3);
    EXPECT_EQ(moved.stuTrack[2].nX, 3);
    EXPECT_EQ(moved.nAnimalsNum, 0);
    EXPECT_EQ(moved.nObjectsNum, 5000);
    EXPECT_EQ(notification.Take<DEV_EVENT_MOVE_DETECTION_INFO>("MoveDetection", R"("Track":[[1,2]])").nTrackNum, 0);
}

TEST(TrafficEvents, DescribePassages)
{
    Notified notification;
    strcpy(notification.notice.szRecordFile, "/record");
    const char* data = R"("Name":"Gate","Breaking":["runredlight","Overline","?"],"Class":"Unheard","Objects":[{},{}],
        "Vehicle":{"ObjectType":"vehicle","VehicleExtra":{"MuckHide":1,"CarryType":2.0}},"VehiclePosture":4,
        "CardInfo":[{"CardNumber":"12"}],"TrafficCar":{"PlateNumber":"A1","GroupID":9},"GroupID":3)";
    const auto& r = notification.Take<DEV_EVENT_TRAFFIC_JUNCTION_INFO>("TrafficJunction", data);
    EXPECT_EQ(r.dwBreaking, 0x41u);
    EXPECT_EQ(r.emClass, 6);
    EXPECT_EQ(r.nObjectsNum, 2);
    EXPECT_TRUE(r.pstObjects && r.pstuObjectsEx2);
    EXPECT_EQ(r.nMuckHide, 1);
    EXPECT_EQ(r.nCarryType, 0);
    EXPECT_EQ(r.nVehiclePosture, 0);
    EXPECT_STREQ(r.stuCardInfo[0].szCardNumber, "12");
    EXPECT_STREQ(r.stuObject.szText, "A1");
    EXPECT_EQ(r.stuGroup.dwGroupID, 9u);
    EXPECT_STREQ(r.szRecordFile, "/record");

    const auto& weighed = notification.Take<DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO>(
        "ZVKTrafficCarWeight", std::string(data) + R"(,"CarWeightInfo":{"TotalWeight":30})");
    EXPECT_EQ(weighed.stuCarWeightInfo.dwTotalWeight, 30u);
    EXPECT_STREQ(weighed.stuJunction.szName, "Gate");
    EXPECT_EQ(weighed.stuJunction.nChannelID, 7);
    EXPECT_EQ(weighed.stuJunction.dwBreaking, 0x41u);

    const auto& measured = notification.Take<DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO>(
        "TrafficCarMeasurement", R"("LightState":1,"PlateInfo":{"FrontPlateColor":"YellowGreen"})");
    EXPECT_EQ(measured.nLightState, 3);
    EXPECT_EQ(measured.stuPlateInfo.emFrontPlateColor, 9);
    EXPECT_EQ(measured.stuRedLightUTC.nYear, 1970);
}

TEST(TrafficEvents, WatchParkingSpaces)
{
    Notified notification;
    const auto& taken = notification.Take<DEV_EVENT_TRAFFIC_PARKING_SPACE_PARKING_INFO>(
        "TrafficParkingSpaceParking", R"("ParkingFault":1,"Vehicle":{"AcrossParking":3,"ParkingDirection":2},
        "OccupiedWarning":{"PlateNumber":["A","B"]},"ParkingInfo":{"FeaturePicArea":[[1,2],[3],[5,6]]})");
    EXPECT_FALSE(taken.bParkingFault);
    EXPECT_EQ(taken.nAcrossParking, 0);
    EXPECT_EQ(taken.nParkingDirection, 2);
    EXPECT_EQ(taken.nTriggerType, -1);
    EXPECT_EQ(taken.nParkingSpaceType, -1);
    EXPECT_STREQ(taken.stuOccupiedWarning.szPlateNumber[1], "B");
    EXPECT_EQ(taken.nFeaturePicAreaNum, 3);
    EXPECT_EQ(taken.stuFeaturePicArea[2].nX, 5);

    const auto& city =
        notification.Take<DEV_EVENT_CITY_MOTOR_PARKING_INFO>("CityMotorParking", R"("PtzPosition":[1,2])");
    EXPECT_FALSE(city.bPtzPosition);
    EXPECT_EQ(city.dwStatus, 1u);
    EXPECT_EQ(city.nPreAlarm, 0);
}

TEST(TrafficEvents, JudgeManoeuvres)
{
    Notified notification;
    notification.group.dwGroupID = 7;
    const char* car = R"("GroupID":3,"Object":{},"TrafficCar":{"PlateNumber":"A1","GroupID":9,"LaneType":"TidalLane"})";
    const auto& parked =
        notification.Take<DEV_EVENT_TRAFFIC_PARKING_ON_RIGHT_TURN_ROUTE_INFO>("TrafficParkingOnRightTurnRoute", car);
    EXPECT_EQ(parked.stuGroup.dwGroupID, 3u);
    EXPECT_STREQ(parked.stuObject.szText, "A1");
    EXPECT_EQ(parked.stuTrafficCar.emLaneType, 7);
    const auto& inArea = notification.Take<DEV_EVENT_TRAFFIC_VEHICLE_IN_AREA_INFO>("TrafficVehicleInArea", car);
    EXPECT_EQ(inArea.stuTrafficCar.emLaneType, 0);
    EXPECT_STREQ(inArea.stuObject.szText, "");

    const auto& turned = notification.Take<DEV_EVENT_TRAFFIC_TURN_RIGHT_NO_STOP_INFO>(
        "TrafficTurnRightNoStop", R"("ViolationType":2,"PTS":12.9)");
    EXPECT_FALSE(turned.bViolationType[0]);
    EXPECT_TRUE(turned.bViolationType[1]);
    EXPECT_EQ(turned.nPTS, 12u);
    EXPECT_EQ(turned.stuStartTime.nYear, 1970);

    for (const auto& [data, type] : {std::pair{"", 1}, {R"("TriggerType":2)", 3}, {R"("TriggerType":3)", 0}}) {
        const auto& r =
            notification.Take<DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO>("TrafficNonMotorRetrograde", data);
        EXPECT_EQ(r.nTriggerType, type);
    }
}

TEST(TrafficEvents, NameViolations)
{
    Notified notification;
    notification.group.dwGroupID = 7;
    strcpy(notification.notice.szFilePath, "/file");
    const auto& fake =
        notification.Take<DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO>("TrafficFakePlateCar", R"("GroupID":9)");
    EXPECT_EQ(fake.nGroupID, 9);
    EXPECT_EQ(fake.stuGroup.dwGroupID, 7u);
    EXPECT_EQ(fake.nTriggerType, -1);
    const auto& unbelted = notification.Take<DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO>(
        "TrafficWithoutSafeBelt", R"("MainSeat":"WithoutSafeBelt")");
    EXPECT_EQ(unbelted.emMainSeat, 2);
    EXPECT_STREQ(unbelted.stuCommInfo.szFilePath.get(), "/file");
    const auto& loaded = notification.Take<DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO>(
        "TrafficMotorOverload", R"("Lane":2.0,"Object":{"Category":"Truck"})");
    EXPECT_EQ(loaded.nLane, 0);
    EXPECT_STREQ(loaded.szCategory, "Truck");
    const auto& racing = notification.Take<DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO>("TrafficVehicleRacing", "");
    EXPECT_EQ(racing.stuGroup.dwGroupID, 0u);
    const auto& manual = notification.Take<DEV_EVENT_MANUAL_ALARM_INFO>("ManualAlarm", R"("Object":{"ObjectID":4})");
    ASSERT_TRUE(manual.pstuVehicle);
    EXPECT_EQ(manual.pstuVehicle->dwSize, sizeof(EventObjectEx));
    EXPECT_EQ(manual.pstuObject->nObjectID, 4);
}

TEST(TrafficEvents, ListNonMotorVehicles)
{
    Notified notification;
    const auto& r = notification.Take<DEV_EVENT_NON_MOTOR_ENTRYING_INFO>(
        "NonMotorEntrying",
        R"("RuleID":2,"Objects":[{"ObjectID":1},{"ObjectID":2,"NumOfCycling":1,"RiderList":[{}]}])");
    EXPECT_EQ(r.nRuleID, 2);
    EXPECT_EQ(r.nObjectsNum, 2);
    EXPECT_EQ(r.stuObjects[1].nObjectID, 2);
    EXPECT_EQ(r.stuSceneImage.stuImage.dwIndexInData, 0xFFFFFFFF);
}

TEST(ThingEvents, FollowPackagesAndThings)
{
    Notified notification;
    notification.group = {5, 2, 0, 0, {}, 7};
    const auto& pack =
        notification.Take<DEV_EVENT_PACK_BROKEN_DETECTION_INFO>("PackOpenDetection", R"("IndexInGroup":3)");
    EXPECT_EQ(pack.stuGroup.dwGroupID, 7u);
    EXPECT_EQ(pack.stuGroup.byCountInGroup, 0);
    EXPECT_EQ(notification.group.byIndexInGroup, 3);

    const auto& lift = notification.Take<DEV_EVENT_TRAPPED_IN_LIFT_DETECTION_INFO>(
        "TrappedInLiftDetection",
        R"("RuleID":4,"ElevatorWorkState":0,"DetectRegion":[[1,2],[3],[5,6]],"Objects":[{},{}])");
    EXPECT_EQ(lift.dwRuleId, 0u);
    EXPECT_EQ(lift.dwElevatorWorkState, 1u);
    EXPECT_EQ(lift.nDetectRegionNum, 3);
    EXPECT_EQ(lift.stuDetectRegion[2].nX, 5);
    EXPECT_EQ(lift.nObjectsNum, 2);
}

TEST(SecurityEvents, NameContraband)
{
    Notified notification;
    const auto& r = notification.Take<DEV_EVENT_X_RAY_UNPACKING_CHECK_INFO>(
        "XRayUnpackingCheck", R"("CheckInfo":{"ContrabandClass":["Knife","Whale"],"IdentityInfo":{"Sex":"Male"}})");
    EXPECT_EQ(r.stuCheckInfo.nContrabandClassNum, 2);
    EXPECT_EQ(r.stuCheckInfo.emContrabandClass[0], 1);
    EXPECT_STREQ(r.stuCheckInfo.szContrabandName[0], "");
    EXPECT_STREQ(r.stuCheckInfo.szContrabandName[1], "Whale");
    EXPECT_EQ(r.stuCheckInfo.emSex, 1);
    EXPECT_EQ(r.stuCheckInfo.nProcessMode, -1);
    EXPECT_EQ(
        notification.Take<DEV_EVENT_X_RAY_UNPACKING_CHECK_INFO>("XRayUnpackingCheck", "").stuCheckInfo.nProcessMode, 0);
}

TEST(OpenIntelliEvents, HoldTheRecordOfTheirRule)
{
    Notified notification;
    notification.notice.nRepeat = 3;
    const auto take = [&](const std::string& rule, const std::string& data) -> const DEV_EVENT_OPEN_INTELLI_INFO& {
        return notification.Take<DEV_EVENT_OPEN_INTELLI_INFO>(
            "OpenIntelli", R"("RuleType":")" + rule + R"(","UserData":{"AlarmId":9},"OpenData":{)" + data + "}");
    };
    const auto& line = take("CrossLineDetection", R"("GroupID":5,"Object":{"ObjectID":6})");
    ASSERT_EQ(line.pstuOpenData.get_deleter().nSize, sizeof(DEV_EVENT_CROSSLINE_INFO));
    const auto& crossed = *static_cast<const DEV_EVENT_CROSSLINE_INFO*>(line.pstuOpenData.get());
    EXPECT_EQ(crossed.stuGroup.dwGroupID, 5u);
    EXPECT_EQ(crossed.stuObject.nObjectID, 6);
    EXPECT_EQ(crossed.nRepeat, 3);
    EXPECT_EQ(crossed.nChannelID, 0);
    EXPECT_EQ(line.nChannelID, 7);
    EXPECT_EQ(notification.group.dwGroupID, 0u);

    const auto& stat =
        take("RegionNumStat", R"("Name":"Gate","StatDetail":[{"Attribute":[{"AttrMap":[{"ValueID":4}]}]}])");
    const auto& counted = *static_cast<const NET_DEV_EVENT_CROSSLINE_STAT_INFO*>(stat.pstuOpenData.get());
    EXPECT_STREQ(counted.szName, "Gate");
    EXPECT_EQ(counted.details.at(0).attributes.at(0).attrMap.at(0).nValueID, 4);

    const auto& stay = take("StayDetection", R"("DetectRegion":[[1,2],null,[3,4]])");
    EXPECT_EQ(static_cast<const DEV_EVENT_STAY_INFO*>(stay.pstuOpenData.get())->stuDetectRegion[2].nX, 3);

    for (const char* rule : {"TrafficJam", "OpenIntelli", "Whatever", ""}) {
        EXPECT_FALSE(take(rule, "").pstuOpenData) << rule;
        EXPECT_EQ(take(rule, "").nAlarmId, 9);
    }
    EXPECT_TRUE(take("GenealAttitude", R"("Objects":[{"Image":{"FilePath":"/picture"}}])").pstuOpenData);
}

TEST(OpenIntelliEvents, CostWhatTheyBring)
{
    const Value data = Parse(R"({"RuleType":"CrossLineStat","Objects":[{"ObjectAttribute":[{}]}],
        "OpenData":{"StatDetail":[{"Attribute":[{"AttrMap":[{}]}]}]}})");
    EXPECT_TRUE(WithinAllowance([&] {
        for (int i = 0; i < 128 * 128; ++i) ASSERT_TRUE(DecodeEventData(GetRuleTypeByName("OpenIntelli"), data));
    }));
}

TEST(RoadEvents, ReadMasksAndCandidates)
{
    Notified notification;
    const auto& light = notification.Take<DEV_EVENT_TRAFFIC_LIGHT_FAULT_INFO>(
        "TrafficLightFault", R"("FaultStates":{"StraightLightMask":5},"FaultType":{"StraightLightFaultType":24})");
    EXPECT_TRUE(light.bStraightLightMask[0] && !light.bStraightLightMask[1] && light.bStraightLightMask[2]);
    EXPECT_TRUE(light.bStraightLightFaultType[3]);
    EXPECT_FALSE(light.pstuCommInfo);

    const auto& fuel = notification.Take<DEV_EVENT_GAS_STATION_VEHICLE_DETECTION_INFO>(
        "GasStationVehicleDetection", R"("Vehicle":{"Category":"SUV"},"IsGlobalScene":false,"GlobalScene":{"Offset":4},
        "CarCandidate":[{"Vehicle":{"Sex":"Other"},"DifferentAttributres":["Brand"]}])");
    EXPECT_EQ(fuel.stuVehicle.emCategory, 27);
    EXPECT_EQ(fuel.dwGlobalSceneOffset, 0u);
    EXPECT_EQ(fuel.stuCarCandidate[0].emSex, 3);
    EXPECT_EQ(fuel.stuCarCandidate[0].emCertificateType, 4);
    EXPECT_EQ(fuel.stuCarCandidate[0].emDifferentAttributres[0], 2);

    const auto& space = notification.Take<DEV_EVENT_PARKING_SPACE_STATUS_INFO>("ParkingSpaceStatus",
                                                                               R"("BoxcarDetectRegion":[[1,2],[7]])");
    EXPECT_EQ(space.nParkingSpaceStatus, 1);
    EXPECT_EQ(space.nWorkerNum, -1);
    EXPECT_EQ(space.nBoxcarDetectRegionNum, 2);

    const auto& lot = notification.Take<DEV_EVENT_PARKING_LIMIT_DETECTION_INFO>("ParkingStatusChangeDetection",
                                                                                R"("Class":"TrafficPatrol")");
    EXPECT_EQ(lot.emClass, 3);
    const auto& queue =
        notification.Take<DEV_EVENT_TRAFFIC_QUEUE_OVERFLOW_INFO>("TrafficQueueOverflow", R"("Vehicle":{})");
    EXPECT_TRUE(queue.bVehicle && !queue.bObject);
}

TEST(RadarEvents, ListTargetsAndLevels)
{
    Notified notification;
    const auto& region = notification.Take<DEV_EVENT_RADAR_REGION_DETECTION_INFO>(
        "RadarRegionDetection", R"("Objects":[{"ObjectType":"Vehicle"}],"SceneImageEx":[{"Offset":3}],"Speed":4)");
    EXPECT_EQ(region.stuObjects[0].emObjectType, 2);
    EXPECT_EQ(region.stuSceneImageEx[0].stuImage.dwIndexInData, 0xFFFFFFFF);
    EXPECT_EQ(region.nSpeed, 4);
    const auto& fog =
        notification.Take<DEV_EVENT_FOG_DETECTION_INFO>("FogDetection", R"("GroupID":3,"Fog":{"FogLevel":"Orange"})");
    EXPECT_EQ(fog.emFogLevel, 4);
    EXPECT_EQ(fog.stuGroup.dwGroupID, 3u);
}

}  // namespace
}  // namespace kt::smartevents
