/*
 * Checks how camera settings records for movement, privacy areas, calibration and speed limits
 * turn into JSON and back. Read fills a record and Write or Written produces the JSON, while
 * Fields is called directly where the success flag matters. A record that was read keeps hold of
 * the JSON it came from, and writing it can bring back values that its own fields have no room
 * for. What a test expects therefore depends on whether the record was read first or built by
 * hand.
 */
#include "ktprotocolstack/settings/Calibration.h"
#include "ktprotocolstack/settings/Ptz.h"
#include "ktprotocolstack/settings/Vehicles.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/base/Through.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(CameraSettings, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<PtzFunctionInfo>());
    EXPECT_TRUE(Echo::Of<PrivacyShape>());
    EXPECT_TRUE(Echo::Of<PrivacyShapeList>());
    EXPECT_TRUE(Echo::Of<PtzCommand>());
    EXPECT_TRUE(Echo::Of<RegionModeInfo>());
    EXPECT_TRUE(Echo::Of<SerialPortInfo>());
    EXPECT_TRUE(Echo::Of<InstallPosition>());
    EXPECT_TRUE(Echo::Of<ThermoSnapOption>());
    EXPECT_TRUE(Echo::Of<CalibrationTable>());
    EXPECT_TRUE(Echo::Of<SpeedMeasureLimit>());
    EXPECT_TRUE(Echo::Of<IdlingThreshold>());
    EXPECT_TRUE(Echo::Of<AccelerationThresholdInfo>());
    EXPECT_TRUE(Echo::Of<RadarSpeedConfig>());
    EXPECT_TRUE(Echo::Of<PlateNumberText>());
    EXPECT_TRUE(Echo::Of<ParkingSpaceState>());
    EXPECT_TRUE(Echo::Of<FlightInfo>());
}

TEST(CameraSettings, NamesTheFunctionOfAnIdleCamera)
{
    const struct
    {
        const char* text;
        int function;
        const char* written;
    } cases[] = {{"Tour", 4, "Tour"}, {"Auto", -1, "Auto"}, {"Zoom", 0, ""}};
    // "Tour" is 4 and "Auto" is -1, and both keep their names when written. "Zoom" is read as 0,
    // which is written as empty text.
    for (const auto& row : cases) {
        PtzFunctionInfo info{};
        Value value;
        value["Function"] = row.text;
        Read(value, info);
        EXPECT_EQ(info.Function, row.function);
        // Clearing original before Write keeps the result from leaning on what the record
        // remembered from Read.
        info.original = nullptr;
        Write(value, info);
        EXPECT_EQ(value["Function"].asString(), row.written);
    }
    EXPECT_EQ(Written(PtzCommand{0, 1, 6, 2, 3, 4}),
              Json(R"({"channel":1,"command":{"code":"GotoPreset","arg1":2,"arg2":3,"arg3":4}})"));
    // Code 7 has no name here, so null is sent while the channel and arguments still go out.
    EXPECT_EQ(Written(PtzCommand{0, 1, 7, 2, 3, 4}),
              Json(R"({"channel":1,"command":{"code":null,"arg1":2,"arg2":3,"arg3":4}})"));
}

TEST(CameraSettings, HidesPrivatePlaces)
{
    PrivacyShape shape{};
    shape.Enable = 2;
    // A negative point count must not reach the loop over the points; it is written as null.
    shape.PointCount = -1;
    shape.Mosaic = 3;
    EXPECT_EQ(Written(shape), Json(R"({"Enable":true,"Postion":[0.0,0.0,0.0],"Rect":[0,0,0,0],"Polygon":null,)"
                                   R"("Color":[0,0,0,0],"Mosaic":16})"));
    shape = {};
    // Enable has to be a real boolean here, so 1 is read as 0. A position with one number is not
    // taken at all. Polygon entries that are not pairs are skipped and the rest close up, which
    // puts [7,8] at index 1.
    Read(Parse(R"({"Enable":1,"Postion":[1],"Polygon":[[1,2],5,[3],[7,8]],"Mosaic":12})"), shape);
    EXPECT_EQ(shape.Enable, 0);
    EXPECT_EQ(shape.Position[0], 0);
    ASSERT_EQ(shape.PointCount, 2);
    EXPECT_EQ(shape.Points[1].nY, 8);
    EXPECT_EQ(shape.Mosaic, 0);

    const auto list = MakeRecord<PrivacyShapeList>();
    const auto read = [&](const Value& value) {
        Io io = Io::Reader(value);
        return Fields(io, *list);
    };
    Value shapes;
    for (int i = 0; i < 64; ++i) shapes[i]["Enable"] = true;
    EXPECT_TRUE(read(shapes));
    EXPECT_EQ(list->count, 64u);
    // Sixty-four shapes fill the list. A further entry, here a bare number, makes the read fail,
    // as does an object in place of the array, and the count stays at 64.
    shapes[64] = 1;
    EXPECT_FALSE(read(shapes));
    EXPECT_FALSE(read(Parse(R"({"Enable":true})")));
    EXPECT_EQ(list->count, 64u);
}

TEST(CameraSettings, CalibratesSensors)
{
    const auto table = MakeRecord<CalibrationTable>();
    Value answer;
    // Setting index 69 makes 70 entries, of which 64 are stored; index 6 makes seven calibrations,
    // of which five are. The 9 sits in the last one kept.
    answer["Info"][69]["ID"] = 1;
    answer["Info"][0]["CalibrateInfo"][6][1]["Width"] = 1;
    answer["Info"][0]["CalibrateInfo"][4][1]["Width"] = 9;
    Read(answer, *table);
    EXPECT_EQ(table->InfoCount, 64);
    EXPECT_EQ(table->Info[0].CalibrateCount, 5);
    EXPECT_EQ(table->Info[0].CalibrateInfo[4][1].Width, 9u);
    Value written;
    // The count now exceeds the array, and writing must not follow it: the result has the 70
    // entries that were read, not 100.
    table->InfoCount = 100;
    Write(written, *table);
    EXPECT_EQ(written["Info"].size(), 70u) << "with those for which there was no room";

    EXPECT_EQ(Written(RegionModeInfo{0, 4, {1, 2, 3, 4}}), Json(R"({"mode":"","rect":[1,2,3,4]})"));
    SerialPortInfo port{};
    Write(written, port);
    EXPECT_EQ(written["CurrentMode"].asString(), "");
    ThermoSnapOption snap{};
    // Any nonzero number counts as true for these flags, unlike Enable of a privacy shape; text
    // counts as false.
    Read(Parse(R"({"VisualOverviewEnable":5,"VisualDetailEnable":"yes"})"), snap);
    EXPECT_TRUE(snap.VisualOverviewEnable && !snap.VisualDetailEnable);
}

TEST(CameraSettings, MeasuresSpeeds)
{
    RadarSpeedConfig radar{};
    radar.DetectMode = -1;
    // The pairs are trigger speed, then speed limit. With both flags off the lower values 30 and
    // 40 are sent as null, and only 60 and 80 go out. The mode of -1 and the unset big car are
    // left out.
    radar.SmallCar = {{30, 60}, {40, 80}};
    EXPECT_EQ(Written(radar), Json(R"({"Angle":0,"Sensitivity":0,"Name":"","LowSpeedTrigger":false,)"
                                   R"("SpeedLimitForSize":false,"SmallCarTriggerSpeed":[null,60],)"
                                   R"("SmallCarSpeedLimit":[null,80]})"));
    radar.LowSpeedTrigger = radar.SpeedLimitForSize = 1;
    radar.BigCar = {{1, 2}, {3, 4}};
    Value value;
    Write(value, radar);
    EXPECT_EQ(value["SmallCarTriggerSpeed"], Parse("[30,60]"));
    // The lower trigger speed of the big car stays null even with the flag on, whereas its speed
    // limit is sent complete.
    EXPECT_EQ(value["BigCarTriggerSpeed"].toCompactString(), Json("[null,2]"));
    EXPECT_EQ(value["BigCarSpeedLimit"], Parse("[3,4]"));
    RadarSpeedConfig read{};
    Read(Parse(R"({"SmallCarSpeedLimit":[1,2]})"), read);
    // A missing mode is read as -1, not 0, so that writing leaves it out again.
    EXPECT_EQ(read.DetectMode, -1);
    EXPECT_EQ(read.SmallCar.SpeedLimit[0], 0);
    EXPECT_EQ(read.SmallCar.SpeedLimit[1], 2);
    Read(Parse(R"({"LowSpeedTrigger":true,"SpeedLimitForSize":true,"BigCarSpeedLimit":[10,80]})"), read);
    // The flags are cleared after reading, yet the lower limit 10 is still written, because the
    // record was read with it. A record built by hand sends null there.
    read.LowSpeedTrigger = read.SpeedLimitForSize = 0;
    EXPECT_EQ(Written(read), Json(R"({"LowSpeedTrigger":false,"SpeedLimitForSize":false,"BigCarSpeedLimit":[10,80]})"));

    Write(value, ParkingSpaceState{0, 1, "A1", 2, 2, 1, 0, 0});
    EXPECT_FALSE(value["HaveCar"].asBool());
    EXPECT_TRUE(value["ParkingFault"].asBool());
}
