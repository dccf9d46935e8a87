#include "ktprotocolstack/video/RadiometryManager.h"

#include "Utils/EnumText.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(RadiometryManager, ComesBack)
{
    Echo::ExpectAll<HeatMapDataInfo, ThermalYImageInfo, PointTemperAnswer, TemperAnswer, TemperConditionQuery,
                    RadiometryPointQuery, RadiometryRegionQuery, RegionTemperInfo, RadiometryFindCondition,
                    RadiometryFindStartResult, RadiometryFindNextParam, RadiometryFindResult, RadiometryInfoList,
                    RadiometryCaps, ThermometryRuleTable, TemperStatisticsTable, ThermometryOptions>();
}

TEST(RadiometryManager, TakesTheHeatMapBehindTheAnswer)
{
    const std::string answer = R"({"result":true,"params":{"dataInfo":{"Length":3,"Width":1,"Unzip":{"ParamO":4}}}})";
    CReqGetHeatMapsDirectly request;
    request.in.nChannel = 2;
    EXPECT_EQ(Sent(request), R"(RadiometryManager.getHeatMapsDirectly { "channel" : 2 })");
    EXPECT_EQ(Receive(request, answer + std::string("\1\2\3\0", 4)), 0);
    EXPECT_EQ(request.map, (std::vector<uint8_t>{1, 2, 3}));
    EXPECT_EQ(request.out.value.nParamO, 4);
    for (const char* length : {"1000", "2147483647", "-1"}) {
        const std::string text = R"({"result":true,"params":{"dataInfo":{"Length":)" + std::string(length) + "}}}";
        EXPECT_EQ(Receive(request, text), QX_ERROR_ANSWER) << length;
        EXPECT_TRUE(request.map.empty());
    }
    EXPECT_EQ(Receive(request, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);

    ReqGetRadiometryYImage image;
    image.in.value.value = 1;
    EXPECT_EQ(Sent(image), R"(RadiometryManager.getThermalYImage { "info" : { "Channel" : 1 } })");
    EXPECT_EQ(Receive(image, R"({"result":true,"params":{"metadata":{"Width":640,"PTS":0.5}}})"), 0);
    EXPECT_EQ(image.out.value.dwWidth, 640u);
    EXPECT_NE(Receive(image, R"({"result":1})"), 0);
}

TEST(RadiometryManager, ReadsTables)
{
    const auto rules = MakeRecord<ThermometryRuleTable>();
    Value table;
    for (int i = 0; i < 600; ++i) table[i]["RuleId"] = i;
    for (int i = 0; i < 70; ++i) table[0]["MeterRegion"]["Coordinates"][i] = Parse("[1,2,3]");
    table[0]["AreaSubType"] = "Circle";
    EXPECT_TRUE(ParseThermometryRules(table, rules.get()));
    EXPECT_EQ(rules->nCount, 512);
    EXPECT_EQ(rules->stuRules[511].nRuleId, 511);
    EXPECT_EQ(rules->stuRules[0].nPointNum, 64);
    EXPECT_EQ(rules->stuRules[0].stuPoints[63].nSecond, 2u);
    EXPECT_EQ(rules->stuRules[0].emAreaSubType, 0);
    Value written;
    EXPECT_TRUE(PackThermometryRules(rules.get(), written));
    EXPECT_EQ(written, table);  // also those for which there was no room, and the shape
    for (const bool wasRead : {true, false}) {
        rules->nCount = 0;
        if (!wasRead) rules->original = nullptr;
        Value none;
        EXPECT_TRUE(PackThermometryRules(rules.get(), none));
        EXPECT_EQ(none, Value(arrayValue)) << wasRead;
    }
    EXPECT_FALSE(ParseThermometryRules("no table", rules.get()));
    const auto statistics = MakeRecord<TemperStatisticsTable>();
    EXPECT_TRUE(ParseTemperStatistics(table, statistics.get()));
    EXPECT_EQ(statistics->nCount, 512);

    for (const auto& [types, mask] :
         {std::pair{R"(["Spot","Area"])", 10u}, {R"(["x"])", 1u}, {"[]", 0u}, {R"("Spot")", 0u}}) {
        RadiometryCaps caps{};
        Read(Parse(std::string(R"({"MeterInfo":{"Type":)") + types + "}}"), caps);
        EXPECT_EQ(caps.dwMeterTypeMask, mask) << types;
    }

    EXPECT_EQ(GetJsonEnumMask(Parse(R"(["Spot","x","Area"])"), kRadiometryMeterTypes, true, false), 5);
    EXPECT_EQ(GetJsonEnumMask(Parse(R"(["Spot","x"])"), kRadiometryMeterTypes, false, false), 2);

    LaneLockStateList locks{};
    ParseLaneLockStates(
        Parse(R"({"StateList":[{"Lane":1,"State":"LockDown","VoltageState":3}],"ControlType":"Manual"})"), &locks);
    EXPECT_EQ(locks.stuItems[0].nVoltageState, 3);
    EXPECT_EQ(locks.emControlType, 0);
    locks.emControlType = 2;
    Value sent;
    PackLaneLockStates(&locks, sent);
    EXPECT_EQ(sent, Parse(R"({"StateList":[{"Lane":1,"State":"LockDown","VoltageState":3}],"ControlType":"Manual"})"));
}

TEST(RadiometryManager, HasNamedReadersAndWriters)
{
    ExpectParses(ParsePointTemperAnswer, R"({"pointTempInfo":{"Type":"Line","TemperMax":1.5}})");
    ExpectParses(ParseTemperAnswer, R"({"TempInfo":{"TemperatureUnit":"Fahrenheit"}})");
    ExpectPacks(PackTemperConditionQuery,
                R"({"condition":{"channel":1,"Type":"Area","PresetId":2,"RuleId":3,"Name":"n"}})");
    ExpectPacks(PackRadiometryPointQuery, R"({"coordinate":[1,2]})");
    ExpectPacks(PackRadiometryRegionQuery, R"({"Channel":1,"Polygon":[[1,2],[3,4]]})");
    ExpectParses(ParseRegionTemperInfo, R"({"RegionTempInfo":{"TemperMax":7,"TemperMinPoint":[1,2]}})");
    ExpectPacks(PackRadiometryCapsQuery, R"({"name":"All"})");
    ExpectParses(ParseRadiometryCaps, R"({"TotalNum":{"Spots":3},"MeterInfo":{"Type":["Line"]}})");
    ExpectPacks(PackRadiometryFindCondition, R"({"condition":{"StartTime":"2024-01-02 03:04:05","Type":"Spot",)"
                                             R"("EndTime":"2024-01-03 03:04:05","channel":1,"Period":5}})");
    ExpectParses(ParseRadiometryFindStart, R"({"token":1,"totalCount":2})");
    ExpectPacks(PackRadiometryFindNext, R"({"token":1,"beginNumber":2,"count":3})");
    ExpectPacks(PackRadiometryFindStop, R"({"token":1})");
    ExpectParses(ParseRadiometryInfoList, R"({"info":[{"Type":"Area","Coordinate":[[1,2]]}]})");
    ExpectPacks(PackTemperStatistics, R"([{"Enable":true,"Name":"n","Type":"Line","Period":5}])");

    ThermometryOptions options{};
    Value written;
    EXPECT_TRUE(ParseThermometryOptions(Parse(R"({"Isotherm":{"MediumTemp":4}})"), &options));
    EXPECT_TRUE(PackThermometryOptions(&options, written));
    EXPECT_EQ(written["Isotherm"]["MediumTemp"].asInt(), 4);

    const auto found = MakeRecord<RadiometryFindResult>();
    ParseRadiometryFindResult(Parse(R"({"found":1,"info":[{"Coordinate":[[5,6],[7,8]]},{"RuleId":2}]})"), found.get());
    EXPECT_EQ(found->stuItems[0].stuCoordinate.nY, 6);
    EXPECT_EQ(found->stuItems[1].nRuleId, 0);

    HeatImagingTemperInfo heat{};
    EXPECT_TRUE(ParseHeatImagingTemperInfo(Parse(R"({"Name":"n","Coordinate":[100,200]})"), &heat));
    EXPECT_STREQ(heat.szName, "n");
    EXPECT_EQ(heat.stuCoordinate.nY, 200);
    ExpectParses(ParseFireWarningInfo, R"({"PresetId":2,"GPS":{"Latitude":3}})");
}
