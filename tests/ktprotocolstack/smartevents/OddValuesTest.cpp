// Values of an unusual kind or length: which of them are accepted differs from event to event.
#include "ktprotocolstack/smartevents/AccessEvents.h"
#include "ktprotocolstack/smartevents/AnimalEvents.h"
#include "ktprotocolstack/smartevents/ClassroomEvents.h"
#include "ktprotocolstack/smartevents/ConflictEvents.h"
#include "ktprotocolstack/smartevents/CrowdEvents.h"
#include "ktprotocolstack/smartevents/DeviceEvents.h"
#include "ktprotocolstack/smartevents/DriverEvents.h"
#include "ktprotocolstack/smartevents/FaceEvents.h"
#include "ktprotocolstack/smartevents/FireSafetyEvents.h"
#include "ktprotocolstack/smartevents/GateEvents.h"
#include "ktprotocolstack/smartevents/JunctionEvents.h"
#include "ktprotocolstack/smartevents/NoticeEvents.h"
#include "ktprotocolstack/smartevents/ParkingSpaceEvents.h"
#include "ktprotocolstack/smartevents/PassageEvents.h"
#include "ktprotocolstack/smartevents/PollutionEvents.h"
#include "ktprotocolstack/smartevents/RadarEvents.h"
#include "ktprotocolstack/smartevents/RegionEvents.h"
#include "ktprotocolstack/smartevents/SensorEvents.h"
#include "ktprotocolstack/smartevents/SteelEvents.h"
#include "ktprotocolstack/smartevents/TurnEvents.h"
#include "ktprotocolstack/smartevents/ViolationEvents.h"
#include "ktprotocolstack/smartevents/WasteEvents.h"
#include "ktprotocolstack/smartevents/WaterEvents.h"
#include "ktprotocolstack/smartevents/XRayEvents.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/smartevents/Decode.h"

namespace kt::smartevents {
namespace {

// A row holds the name of an event, the members sent, the members expected and the function that
// takes the record. Rows for different events deliberately disagree on the same kind of value, so
// a common rule for numbers or lists would break some of them.
TEST(OddValues, CountAsEachEventSays)
{
    // A whole number written as 2.0 or 3.0 counts for UserType and SceneType, but gives 0 for a
    // GroupID or CountInGroup. A fraction is cut off in Attractive (87.5 gives 87) and refused in
    // UTCMS (500.5 gives 0). In points, a third number is dropped and a lacking one is filled with
    // 0, so [5] becomes [5,0]. DustbinRetreat tells an explicit null, which gives 0, from a member
    // that was not sent, which stays null.
    ExpectAll({
        {"AccessControl", R"("UserType":2.0)", R"("UserType":2)", Take<AccessControlEventInfo>},
        {"CitizenIDCard", R"("GroupID":7,"CountInGroup":2.0)", R"("GroupID":7,"CountInGroup":0)",
         Take<CitizenIDCardEventInfo>},
        {"CitizenPictureCompare", R"("Mask":1.0)", R"("Mask":1)", Take<CitizenPictureCompareEventInfo>},
        {"FaceDetection", R"("Eye":1.0,"Attractive":87.5,"DetectStatus":-1)",
         R"("Eye":1,"Attractive":87,"DetectStatus":0)", Take<FaceDetectionEventInfo>},
        {"TrafficBan", R"("PreAlarm":true,"TriggerType":3)", R"("PreAlarm":1,"TriggerType":null)",
         Take<TrafficBanEventInfo>},
        {"ColdSpotWarning", R"("Point":[7])", R"("Point":[7,0])", Take<ColdSpotWarningEventInfo>},
        {"QueueDetection", R"("DetectLine":[[1,2,3],[5]])", R"("DetectLine":[[1,2],[5,0]])",
         Take<QueueDetectionEventInfo>},
        {"SmartMotionVehicle", R"("WindowId":[1,2],"RegionName":["a"],"object":[{"HumanID":3,"VehicleID":4}])",
         R"("WindowId":[1],"RegionName":["a"],"object":[{"VehicleID":4,"Rect":[0,0,0,0]}])",
         Take<SmartMotionVehicleEventInfo>},
        {"SewageDetection", R"("DetectRegion":[[7],null])", R"("DetectRegion":[[7,0],[0,0]])",
         Take<DEV_EVENT_SEWAGE_DETECTION_INFO>},
        {"CityMotorParking", R"("Status":-1)", R"("Status":0)", Take<DEV_EVENT_CITY_MOTOR_PARKING_INFO>},
        {"WaterStageMonitor", R"("SceneType":3.0)", R"("SceneType":3)", Take<DEV_EVENT_WATER_STAGE_MONITOR_INFO>},
        {"TrafficRoadAlert", R"("Lane":true,"GroupID":5.0)", R"("Lane":0,"GroupID":0)",
         Take<DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO>},
        {"TrafficRearendAccident", R"("Lane":-1)", R"("Lane":0)", Take<DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO>},
        {"TorpedoDetect", R"("UTCMS":500.5,"PresetID":true)", R"("UTCMS":0,"PresetID":0)",
         Take<DEV_EVENT_TORPEDO_DETECT_INFO>},
        {"TrafficCarMeasurement", R"("Speed":-1,"Mark":2)", R"("Speed":0,"Mark":2)",
         Take<DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO>},
        {"FloatingObjectDetection", R"("DetectSenceType":"Bubble")", R"("DetectSenceType":"Bubble")",
         Take<DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO>},
        {"DustbinRetreat", R"("AlarmType":null)", R"("AlarmType":0)", Take<DEV_EVENT_DUSTBIN_RETREAT_INFO>},
        {"DustbinRetreat", R"()", R"("AlarmType":null)", Take<DEV_EVENT_DUSTBIN_RETREAT_INFO>},
    });
}

TEST(OddValues, InGroups)
{
    Notified notification;
    // The two members are judged apart: the 7 is kept although the 2.0 beside it is refused and
    // gives 0.
    notification.Take<TrafficTruckforbidEventInfo>("TrafficTruckforbid", R"("GroupID":7,"CountInGroup":2.0)");
    EXPECT_EQ(notification.group.dwGroupID, 7u);
    EXPECT_EQ(notification.group.byCountInGroup, 0);

    // The same -1 in the car gives 0 for TrafficJunction and 0xFFFFFFFF for TrafficU-Turn. Neither
    // is the 7 of the event before, so the value from the car has been used in both cases.
    const char* car = R"("TrafficCar":{"GroupID":-1})";
    EXPECT_EQ(notification.Take<DEV_EVENT_TRAFFIC_JUNCTION_INFO>("TrafficJunction", car).stuGroup.dwGroupID, 0u);
    EXPECT_EQ(notification.Take<TrafficUTurnEventInfo>("TrafficU-Turn", car).stuGroup.dwGroupID, 0xFFFFFFFF);
}

TEST(OddValues, InLists)
{
    Notified notification;
    // Twenty positions are sent and counted in nPositionNum, while the short list ends at 18. The
    // first value, 18, becomes -1 in the short list instead of being copied; the alarm position 4
    // passes unchanged.
    const auto& gate = notification.Take<DEV_EVENT_SECURITY_GATE_PERSON_ALARM_INFO>(
        "SecurityGatePersonAlarm", R"("Position":[18,1,2,3,4,5,6,7,8,9,0,1,2,3,4,5,6,7,8,9],"AlarmPosition":[4])");
    EXPECT_EQ(gate.nPositionNum, 20);
    EXPECT_EQ(gate.nShortPositionNum, 18);
    EXPECT_EQ(gate.nShortPosition[0], -1);
    EXPECT_EQ(gate.dwShortAlarmPosition[0], 4u);

    // One key is read by two rules: an ImageType of 2 is refused in "ImageInfo", which gives -1,
    // and accepted in "RelatedImageInfo". The place at index 31 was not sent and still holds -1,
    // so a grade of 0 cannot be mistaken for an absent one.
    const auto& scan = notification.Take<DEV_EVENT_X_RAY_DETECTION_INFO>(
        "XRayDetection",
        R"("Inside":[{"Grade":1.0}],"ImageInfo":[{"ImageType":2}],"RelatedImageInfo":[{"ImageType":2}])");
    EXPECT_EQ(scan.stuInside[0].nGrade, 1);
    EXPECT_EQ(scan.stuInside[31].nGrade, -1);
    EXPECT_EQ(scan.stuImageInfo[0].nImageType, -1);
    EXPECT_EQ(scan.stuRelatedImageInfo[0].nImageType, 2);

    // AnimalsAmount limits how many entries are taken. With an amount of 1 the second animal,
    // ObjectID 5, is left out although it was sent.
    const auto& herd = notification.Take<DEV_EVENT_ANIMAL_DETECTION_INFO>(
        "AnimalDetection", R"("ObjectsStatistics":{"AnimalsAmount":1,"AnimalTypes":[{"ObjectID":4},{"ObjectID":5}]})");
    const AnimalObject none{};
    // Comparing the bytes covers the whole entry at once, so a single member filled by mistake is
    // noticed.
    EXPECT_EQ(std::memcmp(&herd.stuAnimalTypes[1], &none, sizeof none), 0);

    // The members of one "DetailInfo" are spread over stuDetailInfo and stuTotals. A count of 2.5
    // is cut to 2. The flags come out as 0 or 1: 0.5 gives 0 and 2 gives 1.
    const auto& lane =
        notification
            .Take<DEV_EVENT_TRAFFIC_FLOW_STAT_INFO>(
                "TrafficFlowStat",
                R"("FlowStates":[{"DetailInfo":{"BackOfQueue":2.5,"Statistics":0.5,"OccupyTailcoil":2}}])")
            .stuFlowStates[0];
    EXPECT_EQ(lane.stuDetailInfo.nBackOfQueue, 2);
    EXPECT_EQ(lane.stuTotals.bStatistics, 0);
    EXPECT_EQ(lane.stuTotals.bOccupyTailcoil, 1);
}

TEST(OddValues, InSingleMembers)
{
    Notified notification;
    // Seconds before 1970 are accepted: -86400 is one day earlier, the last day of 1969.
    EXPECT_EQ(notification.Take<DEV_EVENT_ANALOG_ALARM_INFO>("AnalogAlarm", R"("time":-86400)").stuTime.nYear, 1969);
    EXPECT_EQ(notification.Take<DEV_EVENT_HEAT_IMAGING_TEMPER_INFO>("HeatImagingTemper", R"("Coordinate":[10,20])")
                  .stuCoordinate.nY,
              20);
    // A negative number gives 0 both in the unsigned PresetID and inside the box. A box of three
    // numbers is not refused as a whole; the third one still arrives as nRight.
    const auto& torpedo = notification.Take<DEV_EVENT_TORPEDO_DETECT_INFO>(
        "TorpedoDetect", R"("PresetID":-1,"TorpedoInfo":{"BoundingBox":[-1,2,3]})");
    EXPECT_EQ(torpedo.dwPresetID, 0u);
    EXPECT_EQ(torpedo.stuBoundingBox.nLeft, 0);
    EXPECT_EQ(torpedo.stuBoundingBox.nRight, 3);
    // The colour names are matched one by one: the front one gives 0 here, while the back one of
    // the same plate gives 9.
    const auto& passage = notification.Take<DEV_EVENT_TRAFFIC_JUNCTION_INFO>(
        "TrafficJunction", R"("PlateInfo":{"FrontPlateColor":"YellowbottomBlackText","BackPlateColor":"YellowGreen"})");
    EXPECT_EQ(passage.stuPlateInfo.emFrontPlateColor, 0);
    EXPECT_EQ(passage.stuPlateInfo.emBackPlateColor, 9);
}

TEST(EventReaders, CopyPathsOnlyForThoseThatAsk)
{
    // Both records come from one notification with a file path. SOSAlert leaves its own path unset
    // and TrafficIdle copies it, so the difference lies in the events and not in what they were
    // given.
    Notified notification;
    strcpy(notification.notice.szFilePath, "/file");
    EXPECT_FALSE(notification.Take<SOSAlertEventInfo>("SOSAlert", "").stuCommInfo.szFilePath);
    EXPECT_STREQ(notification.Take<TrafficIdleEventInfo>("TrafficIdle", "").stuCommInfo.szFilePath.get(), "/file");
}

TEST(EventReaders, ReadSingleRecords)
{
    // These functions read a single object, without the notification or the group that whole
    // events depend on.
    ExpectParses(ParseEventPictureInfo, R"({"Offset":4,"FilePath":"/p"})");
    ExpectParses(ParsePosItem, R"({"Name":"tea","Price":2.5})");
    ExpectParses(ParseCarCandidate, R"({"Vehicle":{"UID":3}})");
    ExpectParses(ParsePlateInfo, R"({"BackPlateNumber":"A1"})");
    ExpectParses(ParseBreedAnimalObject, R"({"Category":"Pig"})");
    ExpectParses(ParseRfidEleTagInfo, R"({"CardID":"c"})");
    ExpectParses(ParseFaceDetectAttributes, R"({"Age":30})");

    const Value list = Parse(R"([{"Type":"FaceImage"},{"Path":"/b"},{}])");
    EventImageInfo images[2]{};
    // The 9 is a mark that no call would produce from this list. A capacity of -1 must leave it as
    // it is, which shows that the call returned without touching the count.
    int count = 9;
    ParseEventImageList(list, images, -1, &count);
    EXPECT_EQ(count, 9);
    // The list has three entries and the array two places, so the count is cut to 2 and nothing is
    // written behind the array.
    ParseEventImageList(list, images, 2, &count);
    EXPECT_EQ(count, 2);
    EXPECT_TRUE(images[0].emType.Is("FaceImage"));
    EXPECT_STREQ(images[1].szPath, "/b");
}

TEST(Notice, GivesItsPathsAndPictures)
{
    Notified notification;
    RealPictureNotifyInfo& notice = notification.notice;
    StoreText("/a.jpg", notice.szFilePath);
    // Just the second picture gets a length, so the check at the end also proves that the pictures
    // keep their order.
    notice.nImageNum = 2;
    notice.stuImages[1].dwLength = 9;
    EventCommInfo info{};
    ASSERT_TRUE(CopyEventFilePaths(&info, &notice));
    EXPECT_STREQ(info.szFilePath.get(), "/a.jpg");
    // A path the notice does not have stays a null pointer rather than becoming an empty text.
    EXPECT_EQ(info.szFTPPath.get(), nullptr);
    int32_t count = 0;
    Owned<NET_IMAGE_INFO_EX3> pictures;
    // The array is made by the call and owned by the pointer passed in; count tells how many
    // entries may be read from it.
    ASSERT_TRUE(BuildImageInfoEx3(&count, &pictures, &notice));
    ASSERT_EQ(count, 2);
    EXPECT_EQ(pictures[1].dwLength, 9u);
}

}  // namespace
}  // namespace kt::smartevents
