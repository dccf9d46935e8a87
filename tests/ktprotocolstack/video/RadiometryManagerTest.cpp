#include "ktprotocolstack/video/RadiometryManager.h"

#include "tests/Echo.h"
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
    request.in.value = 2;
    EXPECT_EQ(Sent(request), R"(RadiometryManager.getHeatMapsDirectly { "channel" : 2 })");
    EXPECT_EQ(Receive(request, answer + std::string("\1\2\3\0", 4)), 0);
    EXPECT_EQ(request.map, (std::vector<uint8_t>{1, 2, 3}));
    EXPECT_EQ(request.out.value.nParamO, 4);
    for (const char* length : {"1000", "2147483647", "-1"}) {
        const std::string text = R"({"result":true,"params":{"dataInfo":{"Length":)" + std::string(length) + "}}}";
        EXPECT_EQ(Receive(request, text), QX_ERROR_ANSWER) << length;
        EXPECT_TRUE(request.map.empty());
    }
    EXPECT_NE(Receive(request, R"({"result":false})"), 0);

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
    for (int i = 0; i < 70; ++i) table[0]["MeterRegion"]["Coordinates"][i] = Parse("[1,2]");
    table[0]["AreaSubType"] = "Circle";
    Io io = Io::Reader(table);
    EXPECT_TRUE(Fields(io, *rules));
    EXPECT_EQ(rules->nCount, 512);
    EXPECT_EQ(rules->stuRules[511].nRuleId, 511);
    EXPECT_EQ(rules->stuRules[0].nPointNum, 64);
    EXPECT_EQ(rules->stuRules[0].stuPoints[63].nSecond, 2u);
    EXPECT_EQ(rules->stuRules[0].emAreaSubType, 0);
    const Value text = "no table";
    Io wrong = Io::Reader(text);
    EXPECT_FALSE(Fields(wrong, *rules));
    EXPECT_EQ(rules->nCount, 512);

    for (const auto& [types, mask] : {std::pair{R"(["Spot","Area"])", 10u}, {R"(["x"])", 1u}, {"[]", 0u}}) {
        RadiometryCaps caps{};
        Read(Parse(std::string(R"({"MeterInfo":{"Type":)") + types + "}}"), caps);
        EXPECT_EQ(caps.dwMeterTypeMask, mask) << types;
    }

    Value query;
    Write(query, RadiometryCapsQuery{});
    EXPECT_EQ(query, Parse(R"({"name":"All"})"));

    LaneLockStateList locks{};
    Read(Parse(R"({"StateList":[{"Lane":1,"State":"LockDown","VoltageState":3}],"ControlType":"Manual"})"), locks);
    EXPECT_EQ(locks.stuItems[0].nVoltageState, 3);
    EXPECT_EQ(locks.emControlType, 0);
    locks.emControlType = 2;
    Value sent;
    Write(sent, locks);
    EXPECT_EQ(sent, Parse(R"({"StateList":[{"Lane":1,"State":"LockDown"}],"ControlType":"Manual"})"));
}
