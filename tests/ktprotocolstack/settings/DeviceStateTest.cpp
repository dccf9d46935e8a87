/*
 * Checks the records for device states and abilities, and those for evidence such as crime tags
 * and text lists. Read and Written go through a record's usual JSON form, while named functions
 * such as PackVideoMosaicCapsName give the same record another one. Several records are read twice
 * on purpose, to see that counts from the first answer do not survive the second.
 */
#include "ktprotocolstack/settings/DeviceState.h"

#include "ktprotocolstack/settings/Evidence.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(DeviceStates, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<BoardStateList>());
    EXPECT_TRUE(Echo::Of<KeyValidity>());
    EXPECT_TRUE(Echo::Of<NetworkCardParam>());
    EXPECT_TRUE(Echo::Of<NetworkFluxInfo>());
    EXPECT_TRUE(Echo::Of<LiftSignalInfo>());
    EXPECT_TRUE(Echo::Of<SensorInfoCaps>());
    EXPECT_TRUE(Echo::Of<AudioInputCapsInfo>());
    EXPECT_TRUE(Echo::Of<VideoMosaicCaps>());
    EXPECT_TRUE(Echo::Of<ActionCode>());
    EXPECT_TRUE(Echo::Of<SwitchStateInfo>());
}

TEST(DeviceStates, ReadsTheNetworksTraffic)
{
    const auto flux = MakeRecord<NetworkFluxInfo>();
    const auto read = [&](const Value& value) {
        Io io = Io::Reader(value);
        return Fields(io, *flux);
    };
    // The time lacks its time of day, which makes the read fail. Members are filled in order up to
    // that point: the total is already stored, the records are not. After a failure the record is
    // thus partly filled.
    Value answer = Parse(R"({"info":{"TotalFlux":9,"Time":"2024-01-02"}})");
    for (int i = 0; i < 10; ++i) answer["info"]["Record"][i]["Date"] = "2024-01-0" + std::to_string(i);
    EXPECT_FALSE(read(answer));
    EXPECT_EQ(flux->TotalFlux, 9u);
    EXPECT_EQ(flux->RecordCount, 0);
    answer["info"]["Time"] = "2024-01-02 03:04:05";
    EXPECT_TRUE(read(answer));
    EXPECT_EQ(flux->RecordCount, 10);
    // Unlike Time, a record's date may come without a time of day, which is then zero. Entry i was
    // given day i, so index 6 holds 6 January.
    EXPECT_EQ(flux->Days[6].Date, (DateTime{2024, 1, 6, 0, 0, 0}));
}

TEST(DeviceStates, ReadsAbilities)
{
    const auto sensors = MakeRecord<SensorInfoCaps>();
    Read(Parse(R"({"caps":{"SensorInfo":{"Support":false,"Detail":[{"Type":"Tau"}]}}})"), *sensors);
    // When Support is false the details are ignored, even though the answer lists one.
    EXPECT_EQ(sensors->DetailCount, 0);
    Read(Parse(R"({"caps":{"SensorInfo":{"Support":true,"Detail":[{"Type":"Other","Channels":[4]}]}}})"), *sensors);
    EXPECT_EQ(sensors->DetailCount, 1);
    EXPECT_EQ(sensors->Detail[0].Type, 3);
    EXPECT_EQ(sensors->Detail[0].Channels[0], 4);

    VideoMosaicCaps mosaic{};
    Read(Parse(R"({"caps":{"VideoMosaic":{"Support":[300,5],"Mosaic":[300],"RectMax":[8,9]}}})"), mosaic);
    EXPECT_EQ(mosaic.SupportCount, 2);
    EXPECT_EQ(mosaic.Support[0], 300);
    // Mosaic values are kept in a byte, so 300 becomes 300 - 256 = 44, while Support holds the
    // full 300.
    EXPECT_EQ(mosaic.Mosaic[0], 44);
    EXPECT_EQ(mosaic.RectMax[1], 9);
    // Neither a plain true nor an object is a list; both counts must drop to 0 from the 2 and 1
    // read before.
    ParseVideoMosaicCaps(Parse(R"({"caps":{"VideoMosaic":{"Support":true,"Mosaic":{"a":1}}}})"), &mosaic);
    EXPECT_EQ(std::pair(mosaic.SupportCount, mosaic.MosaicCount), std::pair(0, 0));

    SensorMode mode = "TwoState";
    EXPECT_EQ(Written(PackSensorMode, mode), Json(R"({"SensorMode":"TwoState"})"));
    EXPECT_TRUE(ParseSensorMode(Parse(R"({"SensorMode":"FourState"})"), &mode) && mode.Is("FourState"));
    // A missing mode resets the value instead of keeping "FourState".
    EXPECT_TRUE(ParseSensorMode(Parse("{}"), &mode) && mode == 0);

    CapsNameParam name{};
    EXPECT_EQ(Written(name), Json(R"({"name":["SensorInfo"]})"));
    // The record is empty both times; the ability asked for comes from the function that packs it.
    EXPECT_EQ(Written(PackVideoMosaicCapsName, name), Json(R"({"name":["VideoMosaic"]})"));
    EXPECT_EQ(Written(NetworkCardParam{0, 3}), Json(R"({"card":"3G3"})"));
    // Card 3 is the last with a name in this check; 4 gives empty text.
    EXPECT_EQ(Written(NetworkCardParam{0, 4}), Json(R"({"card":""})"));
}

TEST(DeviceStates, TurnsSwitches)
{
    // A missing state gives 1, a 1 gives 0, and 5 ends up as 2, so the number received is not the
    // number stored.
    const struct
    {
        const char* answer;
        int state;
    } cases[] = {{"{}", 1}, {R"({"state":1})", 0}, {R"({"state":5})", 2}};
    for (const auto& row : cases) {
        SwitchStateInfo info{};
        Read(Parse(row.answer), info);
        EXPECT_EQ(info.state, row.state) << row.answer;
    }
}

TEST(Evidence, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<TextList>());
    EXPECT_TRUE(Echo::Of<ListRange>());
    EXPECT_TRUE(Echo::Of<DeviceStateList>());
    EXPECT_TRUE(Echo::Of<SlotPoliceIdList>());
    EXPECT_TRUE(Echo::Of<SwitchList>());
}

TEST(Evidence, TagsCrimes)
{
    CrimeTagInfo tag{};
    // Types without a name keep their place only if a named one follows: 7 becomes null before
    // "kav", while the -1 at the end is dropped and three entries remain of four.
    tag.TypeCount = 4;
    tag.Types[0] = 1;
    tag.Types[1] = 7;
    tag.Types[2] = 2;
    tag.Types[3] = -1;
    tag.CrimeTag = 6;
    tag.StartTime = tag.EndTime = {2024, 1, 2, 3, 4, 5};
    EXPECT_EQ(Written(tag), Json(R"({"Channel":0,"StartTime":"2024-01-02 03:04:05","EndTime":"2024-01-02 03:04:05",)"
                                 R"("Types":["jpg",null,"kav"],"Comment":"","Custom":{"CrimeType":0,"CrimeTag":6}})"));
}

TEST(Evidence, ReadsTextLists)
{
    TextList list{};
    Value many;
    // Setting index 99 makes 100 entries, of which 64 are kept. An object in place of the list
    // then empties it.
    many[99] = "last";
    Read(many, list);
    EXPECT_EQ(list.count, 64);
    Read(Parse(R"({"a":1})"), list);
    EXPECT_EQ(list.count, 0);
}
