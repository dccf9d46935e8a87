#include "ktprotocolstack/face/FaceBoard.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;

namespace {

TEST(FaceBoard, Requests)
{
    Echo::ExpectAll<BatteryInfo, PowerStateList, FaceBoardCaps, InfoValueTable, FaceBoardWeatherInfo, EncodeBlendConfig,
                    LocationIntLists, InfoCommandList>();
    ExpectRequests({
        {Try<CReqSetLedMode>, "faceBoard.setLedMode", R"({"LedType":"Alarm","Mode":2})"},
        {Try<CReqFaceBoardGetInkScreenCaps>, "faceBoard.getInkScreenCaps", "null",
         R"({"Modes":[{"name":"a","types":1}]})"},
        {Try<CReqGetFaceBoardInkScreenConfig>, "faceBoard.getInkScreenConfig", "null", R"({"name":"a","type":1})"},
        {Try<CReqSetFaceBoardInkScreenConfig>, "faceBoard.setInkScreenConfig", R"({"name":"a","type":1})"},
        {Try<CReqFaceBoradInstance>, "faceBoard.factory.instance"},
        {Try<CReqFaceBoardDestroy>, "faceBoard.destroy"},
        {Try<CReqGetPowerState>, "faceBoard.getPowerState", "null",
         R"({"state":{"Power":[{"Switch":"OnFault","CurrentState":"Normal","VoltageState":"UnderVoltage"}],
             "Battery":[{"Percent":50,"Voltage":12.5,"TemperState":"OverTemper"}]}})"},
    });
    CReqGetFaceBoardInkScreenConfig screen;
    EXPECT_EQ(Receive(screen, R"({"params":{"type":1}})"), 0);
    EXPECT_EQ(screen.out.nType, 0);
    CReqSetLedMode led;
    led.in.emLedType = 7;
    led.in.nMode = -1;
    EXPECT_EQ(Sent(led), R"(faceBoard.setLedMode { "LedType" : "" })");
    CReqFaceBoradInstance instance;
    EXPECT_TRUE(Parse(TextOf(instance)).isMember("object"));
    EXPECT_EQ(Receive(instance, R"({"result":12345})"), 0);
    EXPECT_EQ(instance.GetObject(), 12345u);
}

TEST(FaceBoard, NamedValues)
{
    CReqGetFanSpeed fans;
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(fans, R"({"result":true,"params":{"speed":{"cpu":1,"Box":2}}})"), 0);
        ASSERT_EQ(fans.out.fans.size(), 2u);
        EXPECT_STREQ(fans.out.fans[0].szName, "Box");
        EXPECT_EQ(fans.out.fans[0].nSpeed, 2);
    }
    EXPECT_EQ(Receive(fans, R"({"result":0,"error":{"code":285409281}})"), QX_ERROR_PARAMETER);
    EXPECT_TRUE(fans.out.fans.empty());
    CReqGetTemperature temperatures;
    EXPECT_EQ(Receive(temperatures, R"({"result":true,"params":{"temperature":{"cpu":41.5}}})"), 0);
    EXPECT_EQ(temperatures.out.temperatures.at(0).fTemperature, 41.5f);
}

TEST(FaceBoard, Locations)
{
    LocationValueSeries series{};
    EXPECT_TRUE(ParseLocationValueSeries(Parse(R"({"info":{"CPU":[1],"Power":[2.5,3]}})"), &series));
    ASSERT_EQ(series.nEntryNum, 2);
    EXPECT_EQ(series.stuEntries[0].emType, BoardLocation("Power"));
    EXPECT_EQ(series.stuEntries[0].nValueNum, 2);
    EXPECT_EQ(series.stuEntries[0].afValue[0], 2.5f);
    EXPECT_EQ(series.stuEntries[1].emType, BoardLocation("CPU"));

    LocationIntLists lists{};
    EXPECT_TRUE(ParseLocationIntLists(Parse(R"({"info":{"Cabinet":[5,null,7]}})"), &lists));
    EXPECT_EQ(lists.stuCabinet.nValueNum, 3);
    EXPECT_EQ(lists.stuCabinet.nValues[1], -1);

    Value all, cpu, board;
    const BoardLocationParam first{};
    EXPECT_TRUE(PackBoardLocationBasicType(&first, all) && PackCpuType(&first, cpu) &&
                PackBoardLocationType(&first, board));
    EXPECT_EQ(all["type"].asString() + cpu["type"].asString() + board["type"].asString(), "AllCPU");
}

TEST(FaceBoard, Codecs)
{
    ExpectParses(ParseFaceBoardCaps, R"({"caps":{"HasBattery":true,"OSDTemperatureUnit":["Kelvin"]}})");
    ExpectParses(ParseInfoValueTable, R"({"info":{"Value":[[1.5],[2.5,3.5]]}})");
    ExpectParses(ParseWeatherInfo, R"({"info":{"Temperture":21.5}})");
    ExpectParses(ParseEncodeBlend, R"({"EncodeBlend":1,"Mask":5})");
    ExpectPacksAmongOthers(PackEncodeBlend, R"({"EncodeBlend":1,"Mask":5})");
    ExpectPacksAmongOthers(PackInfoCommands, R"({"Info":[{"Cmd":2,"TypeId":1}]})");
}

TEST(FaceBoard, Copies)
{
    ExpectCopies(CopyFanSpeedInfo, CopyPowerSupplyInfo, CopyBatteryInfo, CopyTemperatureInfo, CopyFanSpeedResult,
                 CopyPowerStateResult, CopyTemperatureResult);
    PowerStateResult from{}, to{};
    from.nBatteryNum = 16;
    from.stuBatteries[15].nPercent = 50;
    CopyPowerStateResult(&from, &to);
    EXPECT_EQ(to.nBatteryNum, 16u);
    EXPECT_EQ(to.stuBatteries[15].nPercent, 50);
}

}  // namespace
