/*
 * Checks conversions that several records share: coordinates, positions, traffic flow, disk health
 * and tables of names. Most tests read JSON into a zeroed record, or call a converter directly,
 * and compare single members. They fix what out-of-range, missing or unknown input turns into,
 * since callers get a plain number and often no error.
 */
#include <gtest/gtest.h>

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/base/Storage.h"
#include "ktprotocolstack/base/TrafficFlow.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/base/Through.h"

using namespace kt;

TEST(SharedRecords, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<TrafficFlowInfoEx>());
    EXPECT_TRUE(Echo::Of<DiskHealthItem>());
}

TEST(SharedRecords, ConvertsCoordinates)
{
    // Degrees, minutes and seconds become millionths of a degree: 120 and 30/60 is 120.5, times
    // 1000000.
    EXPECT_EQ(GetJsonDmsCoordinateDouble(Parse("[120,30,0]")), 120500000.0);
    // All three numbers are needed; two give 0, the same as a true zero.
    EXPECT_EQ(GetJsonDmsCoordinateDouble(Parse("[120,30]")), 0.0);
    EXPECT_EQ(GetJsonDmsCoordinate(Parse("[120,30,0]")), 120500000);
    EXPECT_EQ(GetJsonDmsCoordinate(Parse("[120,30,1e300]")), 0);
    const struct
    {
        double degrees;
        // The writer takes plain degrees, not millionths: 0.000125 of a degree times 3600 is 0.45
        // seconds. A value far out of range is written as zeros.
        const char* written;
    } cases[] = {{30.5, "[30,30,0.0]"}, {30.000125, "[30,0,0.45]"}, {1e300, "[0,0,0.0]"}};
    for (const auto& row : cases) {
        Value value;
        SetJsonDmsCoordinate(value, row.degrees);
        EXPECT_EQ(value, Parse(row.written)) << value.toCompactString();
    }
}

TEST(SharedRecords, ReadsPositions)
{
    GpsInfo gps{};
    Read(Parse(R"({"Time":[2023,6,1,12,30,5],"Longitude":[120,30,0],"AntennasStatus":1,"AlarmPoints":[1,9999],)"
               R"("SNR":300,"Source":"InertialNavigation"})"),
         gps);
    EXPECT_EQ(gps.stuTime, (DateTime{2023, 6, 1, 12, 30, 5}));
    EXPECT_EQ(gps.dbLongitude, 120500000.0);
    EXPECT_EQ(gps.emAntennasStatus, 1);
    // Nothing was sent for this member, yet it reads as 2 and not as 0.
    EXPECT_EQ(gps.emPositioningResult, 2);
    EXPECT_EQ(gps.nAlarmPointNum, 2);
    // An unknown alarm point keeps its place in the list as -1.
    EXPECT_EQ(gps.nAlarmPoints[1], -1);
    // The member is one byte, so 300 wraps to 44.
    EXPECT_EQ(gps.bySNR, 300 & 0xff);
    EXPECT_EQ(gps.emSource, 1);

    TrafficFlowInfo flow{};
    ParseTrafficFlowStat(Parse(R"({"UTC":60,"UTCMS":500,"DrivingDirection":["a","b","c","d"]})"), &flow);
    // 60 seconds are one minute past the hour, and UTCMS adds the milliseconds to the same time.
    EXPECT_EQ(flow.stuUTC.nMinute, 1);
    EXPECT_EQ(flow.stuUTC.nMillisecond, 500);
    EXPECT_STREQ(flow.szDrivingDirection[2], "c");

    DiskHealthItem item{};
    Read(Parse(R"({"Sync":-3})"), item);
    // Negative values are brought to -1.
    EXPECT_EQ(item.nSync, -1);
}

TEST(SharedRecords, KnowsNames)
{
    EXPECT_EQ(GetStorageFailureType("DiskFailed"), 9);
    // Case matters in these names, and an unknown one gives 0.
    EXPECT_EQ(GetStorageFailureType("diskfailed"), 0);
    EXPECT_EQ(GetRaidFailureType("RaidDegraded"), 2);
    EXPECT_EQ(ConvertObjectAction("appear"), 1);
    EXPECT_EQ(ConvertObjectAction("Appeared"), 0);
    EXPECT_EQ(GetResolutionClass("1080p"), 18);
    // Class and format number the same resolutions differently, so the two results can't be
    // exchanged.
    EXPECT_EQ(GetResolutionFormat("1080P"), 28);
    EXPECT_EQ(GetResolutionClass("1600 * 1200"), 255);
    EXPECT_EQ(GetResolutionFormat("1600*1200"), 24);

    int32_t scene = 5;
    // Null leaves the scene as it was.
    GetJsonSceneClass(Value(), &scene);
    EXPECT_EQ(scene, 5);
    GetJsonSceneClass("FaceRecognition", &scene);
    EXPECT_EQ(scene, 12);
    EXPECT_EQ(ConvertStringToXRayObjectType("SquareKnife"), 66);
    uint32_t rgba = 1;
    bool known = false;
    // The return value only tells that some name was given; whether the table has it is told by
    // the flag.
    EXPECT_EQ(ConvertColorNameToRgba(&rgba, "gray", &known), 1);
    EXPECT_FALSE(known);
    EXPECT_EQ(ConvertColorNameToRgba(&rgba, "Gray", &known), 1);
    // Red is the highest byte and the lowest is 0.
    EXPECT_EQ(rgba, 0x80808000u);
    EXPECT_EQ(ConvertColorNameToRgba(&rgba, "", &known), 0);

    int codes[4], count = 0;
    // The 3 is the room for codes, one less than the array has, so five words may give three codes
    // at most.
    ParseCategoryKeywords(Parse(R"(["System Log","EventRecord","Config","Storage","Account"])"), codes, 3, &count);
    EXPECT_EQ(std::vector<int>(codes, codes + count), (std::vector<int>{7, 5, 2}));
}
