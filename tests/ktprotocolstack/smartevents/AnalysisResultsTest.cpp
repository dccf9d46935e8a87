/*
 * Checks how an analysis result in JSON becomes an event record: its "Code" selects a type number
 * and a record, and "Data" fills that record. The fixture builds the message, decodes it and hands
 * out the record under its proper type. The tests go from the numbering of the codes to cases
 * where one code leads to two records, and then to members that different events read in different
 * ways.
 */
#include "ktprotocolstack/smartevents/AnalysisResults.h"

#include <gtest/gtest.h>

#include <sstream>

#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/ConflictEvents.h"
#include "ktprotocolstack/smartevents/GateEvents.h"
#include "ktprotocolstack/smartevents/GoodsEvents.h"
#include "ktprotocolstack/smartevents/LaneEvents.h"
#include "ktprotocolstack/smartevents/PeopleEvents.h"
#include "ktprotocolstack/smartevents/RuleEvents.h"
#include "ktprotocolstack/smartevents/XRayEvents.h"
#include "tests/Json/Parse.h"

namespace kt::smartevents {
namespace {

// In the order in which results number them, from 2 on.
constexpr char kNames[] =
    "FaceDetection FaceRecognition TrafficJunction HumanTrait XRayDetection WorkClothesDetection "
    "WorkStatDetection CrossLineDetection CrossRegionDetection FeatureAbstract ElectricGloveDetection "
    "ElectricLadderDetection ElectricCurtainDetection ElectricFenceDetection ElectricSignboardDetection "
    "ElectricBeltDetection BannerDetection SmartKitchenClothesDetection WaterStageMonitor "
    "FloatingObjectDetection RioterDetection LeftDetection ParkingDetection WanderDetection "
    "VideoAbnormalDetection MoveDetection VideoNormalDetection ConveyorBeltBulk ConveyorBeltNonLoad "
    "ConveyorBeltRunOff ConveyorBlockDetection NumberStat FightDetection SmokeDetection FireDetection "
    "PhoneCallDetect SmokingDetect TumbleDetection WaterLevelDetection ClimbDetection ManNumDetection "
    "DialRecognition ElectricFaultDetect TrafficRoadBlock TrafficRoadConstruction TrafficFlowStat "
    "TrafficOverSpeed TrafficUnderSpeed TrafficOverYellowLine TrafficCrossLane TrafficJam "
    "TrafficPedestrain TrafficThrow TrafficRetrograde TrafficAccident TrafficBacking FogDetection "
    "CrossRegionDetection TrafficParking FinanceCashTransaction LeaveDetection LadleNoDetection "
    "StayDetection NearObjectDetect CraneLoadStayDetection PicCompareDetection ConveyorArticleType "
    "ConveyorBeltStatus SignalLightOffDetection SingleColorLightAlwaysOnDetection SignalLightOnDetection "
    "SignalLightNotBrightEnoughDetection SignalLightBlockingDetection SignalLightFlashYellowDetection "
    "LEDScreenNotLightUpDetection ObjectPlacementDetection OpenIntelli FireExtinguisherDetection";

class AnalysisResults : public testing::Test
{
protected:
    template <class Record>
    const Record& Take(const std::string& code, const std::string& data)
    {
        // The 99 is passed on as the length of the data; the X-ray test below meets it again in
        // its first image. The decoder also sets `type`, which tests may read after the call.
        m_record = DecodeAnalyseResultEvent(
            Parse(R"({"Code":")" + code + R"(","Action":"start","Data":{)" + data + "}}"), type, 99);
        static const Record none{};
        // The record comes without its type, so the size kept in its deleter is compared before
        // the cast. A mismatch fails the test and returns an empty record, so that the caller's
        // next checks have something valid to read.
        if (!m_record || m_record.get_deleter().nSize != sizeof(Record)) {
            ADD_FAILURE() << code << " brings another record";
            return none;
        }
        // The reference points into m_record and ends with the next Take, which replaces it.
        return *static_cast<const Record*>(m_record.get());
    }

    uint32_t type = 0;

private:
    AnyRecord m_record;
};

TEST_F(AnalysisResults, HaveARecordEach)
{
    std::istringstream names(kNames);
    uint32_t expected = 2;
    for (std::string name; names >> name; ++expected) {
        EXPECT_TRUE(DecodeAnalyseResultEvent(Parse(R"({"Code":")" + name + "\"}"), type)) << name;
        // "CrossRegionDetection" stands in the list twice, at 10 and at 59. A lookup by name finds
        // the first, so both give 10, yet the second still uses up its number and those after it
        // count on from 60.
        EXPECT_EQ(type, name == "CrossRegionDetection" ? 10 : expected) << name;
    }
    // 78 names counted from 2 leave the counter at 80; a name dropped from or added to the list
    // shows here.
    EXPECT_EQ(expected, 80u);
    // "All" is known and has the number 1, but brings no record. Unknown, empty and missing codes
    // also bring none, and give 0.
    EXPECT_FALSE(DecodeAnalyseResultEvent(Parse(R"({"Code":"All"})"), type));
    EXPECT_EQ(type, 1u);
    for (const char* unknown : {R"({"Code":"TrafficGate"})", R"({"Code":""})", "{}"}) {
        EXPECT_FALSE(DecodeAnalyseResultEvent(Parse(unknown), type)) << unknown;
        EXPECT_EQ(type, 0u) << unknown;
    }
}

TEST_F(AnalysisResults, TellCrossedLinesWithPersons)
{
    // Either a Person object or a list of Objects selects the larger record. A Person that is null
    // does not, and the event keeps its plain number 9.
    for (const char* persons : {R"("Object":{"Person":{}})", R"("Objects":[{"ObjectID":2}])"}) {
        Take<DEV_EVENT_CROSSLINE_EX_INFO>("CrossLineDetection", persons);
        EXPECT_EQ(type, kCrossLineWithPersons) << persons;
    }
    for (const char* plain : {R"("Object":{"Person":null})", R"("Object":{"ObjectID":1})"}) {
        Take<DEV_EVENT_CROSSLINE_INFO>("CrossLineDetection", plain);
        EXPECT_EQ(type, 9u) << plain;
    }
}

TEST_F(AnalysisResults, ReadWhatEventsSayOtherwise)
{
    // The second point has one coordinate only. The yellow line event counts 2 points but leaves
    // the gap in place, so 5 stands at index 2; the banner event counts all 3; the stay event
    // closes the gap, so 5 moves to index 1. UTC 60 with UTCMS 7 gives minute 1 and millisecond 7.
    const std::string region = R"("DetectRegion":[[1,2],[3],[5,6]],"EventID":4,"PTS":42949485818.0,"UTC":60,"UTCMS":7)";
    const auto& line = Take<TrafficOverYellowLineEventInfo>("TrafficOverYellowLine", region);
    EXPECT_EQ(line.nDetectRegionNum, 2);
    EXPECT_EQ(line.stuDetectRegion[1].nX, 0);
    EXPECT_EQ(line.stuDetectRegion[2].nX, 5);
    EXPECT_EQ(line.nAction, 1);
    EXPECT_EQ(line.dwEventID, 4u);
    EXPECT_EQ(line.stuUTC.nMinute, 1);
    EXPECT_EQ(line.stuUTC.nMillisecond, 7);
    EXPECT_EQ(Take<FightDetectionEventInfo>("FightDetection", region).stuDetectRegion[2].nX, 5);
    const auto& banner = Take<BannerDetectionEventInfo>("BannerDetection", region);
    EXPECT_EQ(banner.nDetectRegionNum, 3);
    // The data says nothing of a group or a source index; 1 here and -1 below are what these
    // records hold then.
    EXPECT_EQ(banner.stuGroup.byCountInGroup, 1);
    const auto& stay = Take<StayDetectionEventInfo>("StayDetection", region);
    EXPECT_EQ(stay.stuDetectRegion[1].nX, 5);
    EXPECT_EQ(stay.nSourceIndex, -1);

    // The PTS above does not fit into 32 bits, and this event leaves it at 0.
    EXPECT_EQ(Take<DEV_EVENT_TRAFFIC_FLOW_STAT_INFO>("TrafficFlowStat", region).nPTS, 0u);
    const auto& smoking =
        Take<SmokingDetectEventInfo>("SmokingDetect", R"("Image":[{"Type":"FaceImage","Length":7},{"Type":"?"}])");
    // An image of unknown type is still counted, so two are listed although only the first has a
    // known type.
    EXPECT_EQ(smoking.nImageNum, 2);
    EXPECT_EQ(smoking.pstuImages[0].emType, 5);
    const auto& accident = Take<TrafficAccidentEventInfo>(
        "TrafficAccident", R"("Objects":[{"Image":{"FilePath":"/a"}}],"TrafficCar":{"PlateNumber":"A1"})");
    EXPECT_EQ(accident.nObjectsNum, 1);
    EXPECT_STREQ(accident.szPlateNumber, "A1");
    // An absent status is read as 2, not as 0.
    EXPECT_EQ(Take<ConveyorBeltStatusEventInfo>("ConveyorBeltStatus", "").nStatusType, 2);
    EXPECT_EQ(Take<DEV_EVENT_X_RAY_DETECTION_INFO>("XRayDetection", "").stuImageInfo[0].dwLength, 99u);
}

TEST_F(AnalysisResults, ReadNegativeNumbersOtherwiseThanEvents)
{
    const char* groups = R"("GroupID":5,"TrafficCar":{"GroupID":-1})";
    // The group in TrafficCar goes before the outer one. Its -1 becomes 0 and does not fall back
    // on the 5; the next line shows that fallback when TrafficCar has no group.
    EXPECT_EQ(Take<TrafficOverSpeedEventInfo>("TrafficOverSpeed", groups).stuGroup.dwGroupID, 0u);
    EXPECT_EQ(Take<TrafficJamEventInfo>("TrafficJam", R"("GroupID":5,"TrafficCar":{})").stuGroup.dwGroupID, 5u);
    // A lane of -1 is kept instead: the unsigned field holds its bits, and the cast gives -1 back.
    EXPECT_EQ(int32_t(Take<TrafficAccidentEventInfo>("TrafficAccident", R"("Lane":-1)").dwLane), -1);
}

}  // namespace
}  // namespace kt::smartevents
