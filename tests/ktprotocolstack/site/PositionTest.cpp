#include <bit>

#include "ktprotocolstack/site/GpsControl.h"
#include "ktprotocolstack/site/PosRecords.h"
#include "ktprotocolstack/site/PositionManager.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::site;

TEST(Position, ComesBack)
{
    Echo::ExpectAll<GpsChannelTimeLevelParam, GpsModuleInfo, PositionAddressInfo, CityRoadListInfo, PosFindStartResult,
                    PosFindNextParam, PosFindNextResult>();
}

TEST(Position, QueuesWhatHappensOnTheWay)
{
    CReqListenPosition listen;
    listen.SetRequestInfo({5, 6, 0});
    EXPECT_EQ(Sent(listen), "PositionManager.factory.instance null");
    EXPECT_EQ(Receive(listen, R"({"result":77})"), 1);
    EXPECT_EQ(listen.GetResult(), 77);
    listen.requestType = kAttachPositions;
    listen.SetRequestInfo({5, 6, 77});
    listen.excludedCodes = {0x2143, 5, 0x2121};
    EXPECT_EQ(Parse(TextOf(listen))["params"],
              Parse(R"({"object":77,"proc":5,"exceptType":["DriverCheckEvent","GPSStatus"]})"));
    EXPECT_EQ(Receive(listen, R"({"result":true})"), 1);
    EXPECT_EQ(listen.GetResultState(), 0);

    for (const char* nothing : {"", "{}", R"({"method":"client.notifyPositionUniformInfo","params":{"infoList":[]}})",
                                R"({"method":"client.notifyPostionUniformInfo","params":{"infoList":[
                                    {"Type":"GPSStatus"},{"Type":"?","Detail":{}}]}})"}) {
        EXPECT_EQ(Receive(listen, nothing), 0) << nothing;
    }
    EXPECT_EQ(listen.Deserialize(nullptr, 0), 0);
    const std::string notice = R"({"method":"CLIENT.notifyPostionUniformInfo","params":{"infoListID":-2,"infoList":[
        {"Type":"OverspeedEvent","RealTime":false,"Detail":{"Speed":90,"UTC":1672628645,"Longitude":[120,30,0]}},
        {"Type":"DriverCheckEvent","Detail":{"DriverNo":"d"}},
        {"Type":"EnclosureEvent","Detail":{"Type":["limitspeed","UploadGoods","?"],"Action":["DriveOut"]}},
        {"Type":"EnclosureEvent","Detail":{"Type":"DriveAllow"}},
        {"Type":"GPSStatus","RealTime":false,"Detail":{"Speed":3}}]}})";
    EXPECT_EQ(Receive(listen, notice), 1);
    const std::list<ResultItem> results = listen.TakeResults();
    ASSERT_EQ(results.size(), 5u);
    auto item = results.begin();
    const auto next = [&item]<class Record>(const Record&) {
        return static_cast<const Record*>((item++)->record.get());
    };
    EXPECT_EQ(item->infoListId, uint32_t(-2));
    EXPECT_EQ(item->recordSize, 1176u);
    const auto* overspeed = next(OverspeedEventInfo());
    EXPECT_EQ(overspeed->notRealTime, 1);
    EXPECT_EQ(overspeed->longitude, 120500000);
    EXPECT_EQ(std::bit_cast<uint32_t>(overspeed->time),
              5u | 4 << 6 | 3 << 12 | 2 << 17 | 1 << 22 | 23 << 26);  // 2023-01-02 03:04:05
    EXPECT_STREQ(next(DriverCheckEventInfo())->eventName, "DriverCheck");
    const auto* enclosure = next(EnclosureEventInfo());
    EXPECT_EQ(enclosure->typeCount, 3u);
    EXPECT_EQ(std::vector<int>(enclosure->types, enclosure->types + 3), (std::vector{1, 16, 0}));
    EXPECT_EQ(enclosure->actions[0], 1);
    enclosure = next(EnclosureEventInfo());
    EXPECT_EQ(enclosure->typeCount, 1u);
    EXPECT_EQ(enclosure->types[0], 2);
    EXPECT_EQ(next(GpsInfo())->byNotRealTime, 1);
    EXPECT_EQ(Receive(listen, notice), 1);  // what nobody takes goes with the object

    listen.requestType = 0;
    int length = 5;
    EXPECT_EQ(listen.Serialize(&length), nullptr);
    EXPECT_EQ(length, 0);
}

TEST(Position, TellsAndSetsTheReceiver)
{
    CGetGpsStatus status;
    EXPECT_EQ(Sent(status), "GpsControl.getGpsStatus null");
    EXPECT_EQ(Receive(status, R"({"result":true,"params":{"status":{"Speed":4.5}}})"), 0);
    EXPECT_EQ(status.out.status.dbSpeed, 4.5);
    EXPECT_NE(Receive(status, R"({"result":false})"), 0);

    GpsStatusRecord read{};
    Read(Parse(R"({"status":{"WorkStatus":6.0,"PositioningResult":true,"AlarmPoints":[1],"Time":[2023,1,2,3,4,5]}})"),
         read);
    EXPECT_EQ(read.workStatus, 5);
    EXPECT_EQ(read.positioningResult, 1);
    EXPECT_EQ(read.antennasStatus, 2);
    EXPECT_EQ(read.alarmPointCount, 1);
    EXPECT_EQ(read.time.nSecond, 5);

    GpsStatusSetParam set{};
    set.source = 1;
    set.longitude = 120.5;
    set.positioningResult = 2;
    set.alarmPointCount = 200;
    Value sent;
    Write(sent, set);
    EXPECT_EQ(sent["status"]["Source"].asString(), "InertialNavigation");
    EXPECT_EQ(sent["status"]["Longitude"][1].asInt(), 30);
    EXPECT_EQ(sent["status"]["AlarmPoints"].size(), 128u);
    EXPECT_FALSE(sent["status"].isMember("PositioningResult") || sent["status"].isMember("WorkStatus"));
}

TEST(PosRecords, AreSearchedByGoods)
{
    PosFindCondition condition{};
    std::strcpy(condition.goods[1], "tea");
    std::memset(condition.goods[3], 'x', 32);  // without a terminator
    Value sent;
    Write(sent, condition);
    EXPECT_EQ(sent["condition"]["Goods"], Parse(R"(["tea",")" + std::string(32, 'x') + "\"]"));
    EXPECT_TRUE(sent["condition"].isMember("FuzzyPattern") && sent["condition"]["FuzzyPattern"].isNull());
    condition.goodsFuzzy[1] = 1;
    Write(sent, condition);
    EXPECT_EQ(sent["condition"]["FuzzyPattern"], Parse(R"(["Goods"])"));

    const auto found = MakeRecord<PosFindNextResult>();
    const auto page = [&](int count, const std::string& detail) {
        const std::string one = R"({"PosID":3,"Time":"2023-01-02 03:04:05","detail":")" + detail + "\"}";
        const Value params = Parse(R"({"found":)" + std::to_string(count) + R"(,"info":[)" + one + "," + one + "]}");
        EXPECT_TRUE(ParsePosFindNext(params, found.get()));
        return std::string(reinterpret_cast<const char*>(found->records[0].detail));
    };
    EXPECT_EQ(page(1, "QUJDREVG"), "ABCDEF");
    EXPECT_EQ(found->times[0].nSecond, 5);
    EXPECT_EQ(found->records[1].posId, 0);
    found->records[63].posId = 9;
    EXPECT_EQ(page(100, "eHl6"), "xyz");
    EXPECT_EQ(found->records[63].posId, 0);
    EXPECT_EQ(page(1, std::string(683, 'Q') + "="), "");  // 512 bytes
    EXPECT_EQ(found->records[0].detailLength, 0);
}

TEST(Position, HasCodecsOfItsOwn)
{
    ExpectPacks(PackGpsChannel, R"({"channel":1})");
    ExpectPacks(PackGpsChannelTimeLevel, R"({"channel":1,"time":2,"level":3})");
    ExpectCodecs(ParsePositionAddress, PackPositionAddress, R"({"position":{"Address":"a"}})");
    ExpectParses(ParseCityRoadList, R"({"info":{"City":"c","RoadList":["a","b"]}})");
    ExpectParses(ParseGpsModuleInfo, R"({"GPS":{"Signal":"s","SearchNumber":{"GLONASS":4}}})");
    ExpectParses(ParseGpsStatusAnswer, R"({"status":{"Speed":4.5}})");
    ExpectParses(ParseGpsStatusRecord, R"({"status":{"WorkStatus":6,"SatelliteCount":4}})");
    ExpectPacksAmongOthers(PackGpsStatusRecord, R"({"enable":true,"status":{"HDOP":1.5}})");
    ExpectPacksAmongOthers(PackPosFindCondition, R"({"condition":{"Channel":1,"PosID":2}})");
    ExpectParses(ParsePosFindStart, R"({"token":1,"totalCount":2})");
    ExpectPacks(PackPosFindNext, R"({"token":1,"beginNumber":2,"count":3})");
    ExpectPacks(PackPosFindStop, R"({"token":3000000000})");
}
