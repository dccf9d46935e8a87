/*
 * Tests the smaller site services together: air conditioning, power, fire control, flow
 * statistics, heat maps, climate sensors, sound pick-up, distance measuring, lenses and screen
 * settings. Requests are packed to JSON and given answers or notices, and the free Pack and Parse
 * functions are run on records directly. Much of it pins down what happens with members that are
 * absent, unknown or out of range, since the services differ in this: some keep the old value,
 * some reset it, and some leave the member out. Several tests use one record for a series of
 * steps, so the order of their lines matters.
 */
#include "ktprotocolstack/site/AiPickUp.h"
#include "ktprotocolstack/site/AirCondition.h"
#include "ktprotocolstack/site/FireControlManager.h"
#include "ktprotocolstack/site/FlowStat.h"
#include "ktprotocolstack/site/HeatMap.h"
#include "ktprotocolstack/site/Hygrothermograph.h"
#include "ktprotocolstack/site/LaserDistMeasure.h"
#include "ktprotocolstack/site/LensFunc.h"
#include "ktprotocolstack/site/PowerSwitcher.h"
#include "ktprotocolstack/site/ScreenSettings.h"
#include "ktprotocolstack/site/SequencePower.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::site;

TEST(SiteServices, ComeBack)
{
    Echo::ExpectAll<ChannelFilterParam, AirConditionSetModeParam, AirConditionSetWindModeParam, AirConditionStateInfo,
                    SequencePowerCapsInfo, PowerSwitcherNotifyInfo, PowerSwitcherConfigParam,
                    SmartPowerSwitchQueryParam, SmartPowerSwitchInfo, FireControlCapsParam, FireControlCapsInfo,
                    FlowStatCapsParam, FlowStatClearOSDParam, FlowStatCapsInfo, HeatMapPicParam, HeatMapPicInfo,
                    HeatMapCapsInfo, HygrothermographInfo, HygrothermographConfigParam, AiPickUpChannelParam,
                    AiPickUpWorkStateInfo, AiPickUpDeviceInfo, LaserDistParam, LaserDistResultInfo,
                    LaserDistBlendConfig, LensFocusRelParam, LensTypeParam, LensTypeInfo, LensAngleAdjustParam,
                    LensDepthFieldParam, LensDepthFieldSpeedParam, LensStepParam, LensCapsInfo,
                    LensDepthFieldStatusInfo, ColorModeSwitchItem, FlowCountOSDConfig>();
}

TEST(SiteServices, SendAndRead)
{
    // Rows with a last string are those where the record does not write back what it read. "cOLD"
    // and "HIGH" are matched without regard to case and written as "Cold" and "High"; a heat map
    // without a Type counts as "Graydata"; a laser Status of 9 has no meaning and becomes null.
    // The SID of 3000000000 exceeds a signed 32-bit number, so it must stay unsigned all the way.
    // The services also spell their members differently, "channel" in one and "Channel" in
    // another, and a device may not accept the other form.
    ExpectRequests({
        {Try<CReqAirConditionInstance>, "AirCondition.factory.instance", R"({"DeviceID":"d"})"},
        {Try<CReqAirConditionDestroy>, "AirCondition.destroy"},
        {Try<CReqAirConditionOpen>, "AirCondition.open"},
        {Try<CReqAirConditionClose>, "AirCondition.close"},
        {Try<CReqAirConditionsSetTemperature>, "AirCondition.setTemperature", R"({"temperature":21})"},
        {Try<CReqAirConditionsAdjustTemperature>, "AirCondition.adjustTemperature", R"({"Scale":-1})"},
        {Try<CReqAirConditionsSetMode>, "AirCondition.setMode", R"({"Mode":"Wet","Temperature":3})"},
        {Try<CReqAirConditionsSetWindMode>, "AirCondition.setWindMode", R"({"Mode":"Low"})"},
        {Try<CReqAirConditionsGetState>, "AirCondition.getState", "null",
         R"({"State":{"Online":true,"Mode":"cOLD","WindMode":"HIGH","ActualTemperature":20.5}})",
         R"({"State":{"Online":true,"Mode":"Cold","WindMode":"High","ActualTemperature":20.5}})"},
        {Try<CReqSequencePowerInstance>, "SequencePower.factory.instance", R"({"DeviceID":"d"})"},
        {Try<CReqSequencePowerDestroy>, "SequencePower.destroy"},
        {Try<CReqSequencePowerOpen>, "SequencePower.open", R"({"channel":2})"},
        {Try<CReqSequencePowerClose>, "SequencePower.close", R"({"channel":2})"},
        {Try<CReqSequencePowerOpenAll>, "SequencePower.openAll"},
        {Try<CReqSequencePowerCloseAll>, "SequencePower.closeAll"},
        {Try<CReqSequencePowerGetCaps>, "SequencePower.getCaps", "null", R"({"caps":{"channelNum":8}})"},
        {Try<CDetachPowerSwitcher>, "PowerSwitcher.detach", R"({"SID":3000000000})"},
        {Try<CReqSetPowerSwitcherConfig>, "PowerSwitcher.setConfig",
         R"({"CurrentRange":[1,2],"VoltageRange":[3,4],"CommChannel":5})"},
        {Try<CFireControlManager>, "FireControlManager.getCaps", R"({"SN":"s"})",
         R"({"caps":{"Erasure":true,"ConfigDistribute":{"TempCfg":true}}})"},
        {Try<CReqFlowStatGetCaps>, "FlowStat.getCaps", R"({"channel":1,"class":"IntelliParking"})",
         R"({"Caps":{"Support":1}})"},
        {Try<CReqFlowStatClearOSD>, "FlowStat.clearOSD", R"({"Channel":1,"class":""})"},
        {Try<CReqQueryHeatMapInstance>, "HeatMap.factory.instance", R"({"channel":1})"},
        {Try<CReqQueryHeatMapDestroy>, "HeatMap.destroy"},
        {Try<CReqQueryHeatMap>, "HeatMap.getPicByTime",
         R"({"info":{"StartTime":"2023-01-02 03:04:05","EndTime":"2023-01-02 04:04:05","PtzPresetId":7}})",
         R"({"width":9,"dataInfo":{"Max":3}})", R"({"width":9,"dataInfo":{"Max":3,"Type":"Graydata"}})"},
        {Try<CDetachHygrothermograph>, "Hygrothermograph.detach", R"({"SID":3})"},
        {Try<CReqSetHygrothermographConfig>, "Hygrothermograph.setConfig",
         R"({"TemperatureRange":[-5,40],"HumidityRange":[3,4],"CommChannel":5})"},
        {Try<CReqGetAiPickUpWorkState>, "AiPickUp.getWorkState", R"({"channel":1})", R"({"State":2})"},
        {Try<CReqGetAiPickUpDeviceInfo>, "AiPickUp.getDeviceInfo", R"({"channel":1})", R"({"CPUAiVer":2})"},
        {Try<CReqGetDistanceRes>, "LaserDistMeasure.getDistanceRes", R"({"Channel":1})", R"({"Distance":5,"Status":9})",
         R"({"Distance":5,"Status":null})"},
        {Try<CReqLensFuncAdjustFocusRel>, "LensFunc.adjustFocusRel",
         R"({"Channel":1,"CmdInfo":{"Zoom":2,"Focus":3,"Action":4}})"},
        {Try<CReqLensFuncGetLensInfo>, "LensFunc.getLensInfo", R"({"Channel":1})", R"({"Info":{"Type":2}})"},
    });
    // Without a device ID there is nothing to ask an instance for, and packing gives an empty text
    // instead of a request with an empty ID.
    CReqSequencePowerInstance nameless;
    EXPECT_EQ(TextOf(nameless), "");
    CReqAirConditionsSetMode mode;
    // A mode without a name is sent as an empty string; the member itself stays in the message.
    mode.in.mode = 7;
    EXPECT_EQ(Sent(mode), R"(AirCondition.setMode { "Mode" : "", "Temperature" : 0 })");
}

TEST(SiteServices, ReportReadings)
{
    CAttachPowerSwitcher power;
    // With no filters set the params are null, not an object with an empty list.
    EXPECT_EQ(Sent(power), "PowerSwitcher.attach null");
    // A count of -1 does not mean none: 256 filters are packed. The negative capacity of the SCADA
    // attributes, by contrast, counts as 0.
    power.in.filterCount = -1;
    EXPECT_EQ(Parse(TextOf(power))["params"]["Filter"].size(), 256u);
    EXPECT_EQ(Receive(power, R"({"result":true,"params":{"SID":7}})"), 0);
    // The notice carries another SID than the answer to the attach, and the later one is kept.
    // Five interfaces are sent but the count ends at 3. Type "C" is read as 3, while "D" is
    // unknown and gives 0.
    EXPECT_EQ(Receive(power, R"({"method":"client.notifyPowerInfo","params":{"SID":8,"Channel":4,"Info":[
                      {"InterfaceType":"C","PowerValue":3},{"InterfaceType":"D"},{},{},{}]}})"),
              0);
    EXPECT_EQ(power.GetSID(), 8u);
    EXPECT_EQ(power.out.count, 3);
    EXPECT_EQ(power.out.interfaces[0].interfaceType, 3);
    EXPECT_EQ(power.out.interfaces[1].interfaceType, 0);
    EXPECT_EQ(power.out.channel, 4);
    CAttachHygrothermograph climate;
    const std::string notice = R"({"method":"client.notifyHygrothermographInfo","params":{"Channel":2,
                                   "Info":{"Temperature":21.5,"Humidity":40}}})";
    EXPECT_EQ(Receive(climate, notice), 0);
    EXPECT_EQ(climate.out.temperature, 21.5f);
    // A notice of another service has a different method name, so the power request must turn it
    // down.
    EXPECT_NE(Receive(power, notice), 0);
}

TEST(SiteServices, ReadWhatDevicesLeaveOut)
{
    LensCapsInfo lens{};
    // Support is 1 here although the object itself says false: the presence of "AngleAdjust" is
    // what counts.
    Read(Parse(R"({"Caps":{"AngleAdjust":{"Support":false,"MaxVelocity":3}}})"), lens);
    EXPECT_EQ(lens.angleAdjustSupport, 1u);
    // The next answer says nothing of modes, so this 5 must survive it. Reading lens capabilities
    // overlays the record and does not clear it first.
    lens.modeCount = 5;
    Read(Parse(R"({"Caps":{"AngleAdjust":{}}})"), lens);
    EXPECT_EQ(lens.angleAdjustSupport, 1u);
    EXPECT_EQ(lens.modeCount, 5);

    SmartPowerSwitchInfo power{};
    // The switch's data belongs under "info" within the params; params without it are not
    // accepted.
    EXPECT_FALSE(Io::Reader(Parse(R"({"params":{}})")).Accepts("params", power));
    Value control;
    // The command is a number in the record and a word in the message: 5 is sent as "On".
    Write(control, SmartPowerSwitchControlParam{sizeof(SmartPowerSwitchControlParam), "s", 5, 2});
    EXPECT_EQ(control, Parse(R"({"SN":"s","Cmd":"On","Delay":2})"));

    ColorModeSwitchItem items[3]{};
    // The list has to match the array: two entries for three items fail, while three succeed even
    // if one has an unknown Type and others are nearly empty.
    EXPECT_FALSE(ParseColorModeSwitch(Parse("[{},{}]"), items));
    EXPECT_TRUE(ParseColorModeSwitch(Parse(R"([{"Mode":"BlackWhite"},{"Type":"?"},{"Delay":4}])"), items));
    // "BlackWhite" is mode 3, and packing the same items must turn that 3 back into the name.
    EXPECT_EQ(items[0].mode, 3);
    Value switches;
    PackColorModeSwitch(items, switches);
    EXPECT_EQ(switches[0]["Mode"].asString(), "BlackWhite");

    FlowCountOSDConfig osd{};
    // Set beforehand because the JSON below has no TextAlign: the 3 must still be there after
    // reading.
    osd.textAlign = 3;
    // A colour needs all four components. The front colour has them, its last being alpha 4; the
    // back colour has three and is left untouched, so its red stays 0 and not 1.
    Read(Parse(R"({"FrontColor":[1,2,3,4],"BackColor":[1,2,3]})"), osd);
    EXPECT_EQ(osd.frontColor.stuColor.nAlpha, 4);
    EXPECT_EQ(osd.backColor.stuColor.nRed, 0);
    EXPECT_EQ(osd.textAlign, 3);
    osd.original = nullptr;
    // A size of 0 marks the colour as not filled in, and it is then not written. The alignment of
    // 10 has no number in the message and is left out as well.
    osd.frontColor.dwSize = 0;
    osd.textAlign = 10;
    Value written;
    Write(written, osd);
    EXPECT_FALSE(written.isMember("FrontColor") || written.isMember("TextAlign"));
    // Numbers in the message differ from those in the record: 17 there is 4 here. PackTextAlign
    // below goes the opposite way, from 4 to 17.
    Read(Parse(R"({"TextAlign":17})"), osd);
    EXPECT_EQ(osd.textAlign, 4);
}

TEST(SiteServices, ChangeOnlyTheLimitsThatAreSet)
{
    CReqSetHygrothermographConfig climate;
    // The humidity range is left as it was made and must not be sent, or the device would get
    // limits nobody chose. CommChannel has no such unset state and goes out even as 0.
    climate.in.temperatureRange = {-5, 30};
    EXPECT_EQ(SentParams(climate), Parse(R"({"TemperatureRange":[-5,30],"CommChannel":0})"));
    CReqSetPowerSwitcherConfig power;
    // A lower limit of 0 does not make a range unset; the pair {0, 240} is sent whole.
    power.in.voltageRange = {0, 240};
    EXPECT_EQ(SentParams(power), Parse(R"({"VoltageRange":[0,240],"CommChannel":0})"));
}

TEST(SiteServices, CopyTheirRecords)
{
    ExpectCopies(CopyAirConditionOpenParam, CopyAirConditionCloseParam, CopyAirConditionSetTemperatureParam,
                 CopyAirConditionAdjustTemperatureParam, CopyAirConditionSetModeParam, CopyAirConditionSetWindModeParam,
                 CopyAirConditionState, CopyAirConditionStateInfo, CopySequencePowerOpenParam,
                 CopySequencePowerCapsParam, CopySequencePowerCapsInfo);
}

TEST(SiteServices, ReadOnlyWhatCounts)
{
    // Here the size tells whether the record holds an answer. It is 0 at first, 8 once "caps" has
    // come, even if empty, and 0 again after a successful answer without it. Callers cannot go by
    // Receive alone, which returns 0 in both cases.
    CReqSequencePowerGetCaps caps;
    EXPECT_EQ(caps.out.dwSize, 0u);
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{}}})"), 0);
    EXPECT_EQ(caps.out.dwSize, 8u);
    EXPECT_EQ(Receive(caps, R"({"result":true})"), 0);
    EXPECT_EQ(caps.out.dwSize, 0u);

    // The request names no class, so the Support of 1 in the answer is not read, though the answer
    // is accepted.
    CReqFlowStatGetCaps classless;
    EXPECT_EQ(Receive(classless, R"({"result":true,"params":{"Caps":{"Support":1}}})"), 0);
    EXPECT_EQ(classless.out.support, 0u);

    // An answer without "result" counts as a success, but an explicit false is refused. The
    // refusal also clears the Type of 2 read just before, so no old result is left to be taken for
    // a new one.
    CReqLensFuncGetLensInfo lens;
    EXPECT_EQ(Receive(lens, R"({"params":{"Info":{"Type":2}}})"), 0);
    EXPECT_NE(Receive(lens, R"({"result":false,"params":{"Info":{"Type":2}}})"), 0);
    EXPECT_EQ(lens.out.type, 0);

    CReqAirConditionsGetState air;
    // Unlike the power capabilities, the state has its size from the start, before any answer.
    EXPECT_EQ(air.out.state.dwSize, 28u);
    EXPECT_EQ(Receive(air, R"({"result":true,"params":{"State":{"Mode":"Hot"}}})"), 0);
    EXPECT_TRUE(air.out.state.mode.Is("Hot"));
}

TEST(SiteServices, HaveCodecsOfTheirOwn)
{
    // Where a line below has two texts, the record is made from the first and must be packed as
    // the second.
    ExpectPacks(PackSmartPowerSwitchQuery, R"({"SN":"s"})");
    ExpectPacks(PackSmartPowerSwitchControl, R"({"SN":"s","Cmd":"Off","Delay":2})");
    ExpectParses(ParseSmartPowerSwitchInfo, R"({"info":{"OnOrOff":true,"EQTotal":1.5}})");
    ExpectPacks(PackHeatMapChannel, R"({"channel":-1})");
    ExpectParses(ParseHeatMapCaps, R"({"caps":{"SupportSourcedata":true}})");
    // The query is written with a small "channel", although its record is read from "Channel".
    ExpectPacks(PackLaserDistQuery, R"({"Channel":3})", R"({"channel":3})");
    ExpectParses(ParseLaserDist, R"({"distance":3})");
    ExpectCodecs(ParseLaserDistBlend, PackLaserDistBlend, R"({"Enable":true,"EncodeBlend":false})");
    // These two write the channel as a signed number, so -1 stays -1.
    for (const auto pack : {PackLensChannelInt, PackLensCapsQuery}) ExpectPacks(pack, R"({"Channel":-1})");
    // This one writes it unsigned: the same -1 goes out as 4294967295, which is 2^32 - 1.
    ExpectPacks(PackLensDepthFieldStatusQuery, R"({"Channel":-1})", R"({"Channel":4294967295})");
    ExpectPacks(PackLensAngleAdjust, R"({"Channel":1,"Direction":0,"Velocity":3})");
    ExpectPacks(PackLensDepthField, R"({"Channel":1,"DepthField":2.5})");
    ExpectPacks(PackLensDepthFieldSpeed, R"({"Channel":1,"DepthFieldSpeed":2.5})");
    ExpectPacks(PackLensStep, R"({"Channel":1,"Type":2,"Direction":1,"Step":4,"Mode":5})");
    ExpectParses(ParseLensCaps, R"({"Caps":{"SceneCorrection":{"Support":true,"Modes":["Auto"]}}})");
    ExpectParses(ParseLensDepthFieldStatus, R"({"status":{"Status":"AutoDepthField","DepthField":1.5}})");
    ExpectParses(ParseFlowCountOSD, R"({"Rect":[1,2,3,4],"TextAlign":256})");
    ExpectPacksAmongOthers(PackFlowCountOSD, R"({"BackColor":[1,2,3,4],"ShowExitNum":true})");

    Value screen;
    int number = 7;
    // An alignment without a number in the message writes nothing, so the value stays null and
    // does not even become an object.
    PackTextAlign(screen, 10);
    EXPECT_TRUE(screen.isNull());
    PackTextAlign(screen, 4);
    // The spacing joins the alignment already in the same object; packing adds members and does
    // not replace what is there.
    EXPECT_TRUE(PackOSDLineSpacing(&number, screen));
    EXPECT_EQ(screen, Parse(R"({"TextAlign":17,"OSDLineSpacing":7})"));
    // A whole number written as 16.0 is accepted and becomes 3. The old 7 shows that the variable
    // was really written.
    ParseTextAlign(Parse(R"({"TextAlign":16.0})"), &number);
    EXPECT_EQ(number, 3);
    // Missing line spacing is no failure: it returns true and sets 0 over the 3, whereas a missing
    // TextAlign in the OSD record above keeps the old value.
    EXPECT_TRUE(ParseOSDLineSpacing(Parse("{}"), &number));
    EXPECT_EQ(number, 0);
}
