#include "ktprotocolstack/wall/MonitorWall.h"

#include "tests/Copies.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

TEST(MonitorWall, SendsAndReads)
{
    Echo::ExpectAll<MonitorWallStatusInfo, MonitorWallWindowInfo, MonitorWallUrlReplaceParam, MonitorWallBackLightParam,
                    MonitorWallBackgroundColorInfo, MonitorWallAutoAdjustParam, MonitorWallTvInfo,
                    MonitorWallDisplaySignalParam, MonitorWallSetDisplayModeParam, MonitorWallScreenConnection,
                    MonitorWallPowerScheduleParam>();
    const char* screen = R"({"channel":0,"compositeID":"c"})";
    const char* output = R"({"channel":0,"compositeID":"c","output":2})";
    const char* channel = R"({"channel":0})";
    const char* colors = R"({"channel":0,"screen":[1,2,3,4],"window":[5,6,7,8]})";
    const char* tv = R"({"channel":0,"info":{"cameraID":"On","controlID":"Off","decodeChannel":"On"}})";
    ExpectRequests({
        {Try<CReqMonitorWallGetStatus>, "monitorWall.getStatus", channel,
         R"({"status":"tour","info":{"interval":5,"name":"n","group":["a","b"]}})"},
        {Try<CReqMonitorWallGetLockStatus>, "monitorWall.getLockStatus", channel, R"({"lock":true})"},
        {Try<CReqMonitorWallLock>, "monitorWall.lock", R"({"channel":0,"lock":true})"},
        {Try<CReqMonitorWallGetAttrCaps>, "monitorWall.getAttributeCaps", output,
         R"({"attributeCaps":{"MENU":["Menu","FactoryMenu","Zoom"],"VGA":"Clock"}})",
         R"({"attributeCaps":{"MENU":["Menu","FactoryMenu"]}})"},
        {Try<CReqMonitorWallSetAttribute>, "monitorWall.setAttribute",
         R"({"attribute":null,"channel":0,"compositeID":"c","output":2,"type":"Video"})"},
        {Try<CReqMonitorWallSetBackLight>, "monitorWall.setBackLight",
         R"({"channel":0,"compositeID":"c","mode":1,"output":2})"},
        {Try<CReqMonitorWallGetBackgroundColor>, "monitorWall.getBackgroundColor", channel,
         R"({"screen":[1,2,3,4],"window":[5,6,7,8]})"},
        {Try<CReqMonitorWallSetBackgroundColor>, "monitorWall.setBackgroundColor", colors},
        {Try<CReqMonitorWallSetVsync>, "monitorWall.setVsync", R"({"CompositeID":"","channel":0})"},
        {Try<CReqMonitorWallAutoAdjust>, "monitorWall.autoAdjust",
         R"({"channel":0,"compositeID":"c","outputs":[3,5]})"},
        {Try<CReqMonitorWallSetTVInfo>, "monitorWall.setTvInfo", tv},
        {Try<CReqMonitorWallGetTVInfo>, "monitorWall.getTvInfo", channel,
         R"({"info":{"cameraID":"on","controlID":"On"}})"},
        {Try<CReqMonitorWallSwitchDisplaySignal>, "monitorWall.switchDisplaySignalType",
         R"({"channel":0,"compositeID":"c","index":1,"output":2,"signal":"CVBS"})"},
        {Try<CReqMonitorWallGetDispMode>, "monitorWall.getDisplayMode", output,
         R"({"Mode":[["Standard","Saving"],["highlight"]]})", R"({"Mode":[["Standard","Saving"],["Standard"]]})"},
        {Try<CReqMonitorWallSetDispMode>, "monitorWall.setDisplayMode",
         R"({"Mode":"Saving","channel":0,"compositeID":"","output":2})"},
        {Try<CReqMonitorWallGetScreenControlParams>, "monitorWall.getScreenControlParams", screen,
         R"({"screenParams":{"CommPort":{"PortIndex":1,"Protocol":"p","ScreenCode":["a","b"]},)"
         R"("VideoOutputResolution":["1080P"],)"
         R"("ScreenInPorts":[[{"Type":"t","Connection":{"Device":"d","OutputChannel":3}}]]}})"},
        {Try<CReqMonitorWallPowerOn>, "monitorWall.powerOn", output},
        {Try<CReqMonitorWallPowerOff>, "monitorWall.powerOff", output},
        {Try<CReqMonitorWallGetPowerSchedule>, "monitorWall.getPowerSchedule", screen,
         R"({"powerSchedule":[["1 08:00:00-18:30:00"]]})", "null"},
    });
    CReqMonitorWallSetPowerSchedule power;
    power.in.stuSchedule[7][5].nEndHour = 9;
    EXPECT_EQ(Parse(TextOf(power))["params"]["powerSchedule"][7][5].asString(), "0 00:00:00-09:00:00");
}

TEST(MonitorWall, NamesItsWall)
{
    CReqMonitorWallIntance open;
    EXPECT_EQ(Sent(open), R"(monitorWall.factory.instance { "channel" : 4294967295 })");
    EXPECT_NE(Receive(open, R"({"result":0})"), 0);
    EXPECT_EQ(Receive(open, R"({"result":12})"), 0);
    EXPECT_EQ(open.GetObject(), 12u);
    CReqMonitorWallPowerOff off;
    off.in.nChannel = 2;
    EXPECT_EQ(Sent(off), R"(monitorWall.powerOff { "channel" : 2, "compositeID" : "", "output" : -1 })");
    off.SetRequestInfo({1, 2, 12});
    EXPECT_EQ(Sent(off), R"(monitorWall.powerOff { "compositeID" : "", "output" : -1 })");
    EXPECT_EQ(Parse(TextOf(off))["object"].asUInt(), 12u);
    EXPECT_EQ(off.Deserialize(nullptr, 0), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(off, R"({"result":1})"), 0);
    EXPECT_EQ(off.GetObject(), 12u);
    EXPECT_EQ(Receive(off, R"({"result":0,"error":{"code":285409281}})"), int(0x80000007));
    CReqMonitorWallGetDispMode mode;
    EXPECT_EQ(SentParams(mode)["output"].asInt(), 0);
    CReqMonitorWallDestroy close;
    EXPECT_EQ(Sent(close), "monitorWall.destroy null");
}

TEST(MonitorWall, RefusesWhatIsIncomplete)
{
    EXPECT_EQ(Sent(*std::make_unique<CReqMonitorWallGetAttrCaps>()), "");
    EXPECT_EQ(Sent(*std::make_unique<CReqMonitorWallSetAttribute>()), "");
    EXPECT_EQ(Sent(*std::make_unique<CReqMonitorWallSetBackLight>()), "");
    CReqMonitorWallAutoAdjust adjust;
    adjust.in.compositeID = "c";
    EXPECT_EQ(Sent(adjust), "");
    CReqMonitorWallSetScreenControlParams control;
    const Value screen = Parse(TextOf(control))["params"]["screenParams"];
    EXPECT_TRUE(screen.isMember("ScreenInPorts") && screen["CommPort"].isMember("ScreenCode"));
    CReqMonitorWallSetTVInfo tv;
    tv.in.bCameraID = 2;
    EXPECT_EQ(Parse(TextOf(tv))["params"]["info"]["cameraID"].asString(), "On");
}

TEST(MonitorWall, IsCopied)
{
    ExpectCopies(CopyMonitorWallTourInfo, CopyMonitorWallStatusInfo, CopyMonitorWallLockParam,
                 CopyMonitorWallLockStatusInfo, CopyMonitorWallGetAttributeCapsParam, CopyMonitorWallAttributeCaps,
                 CopyMonitorWallAttributeCapsInfo, CopyMonitorWallAttributeParam, CopyMonitorWallBackLightParam,
                 CopyMonitorWallBackgroundColorInfo, CopyMonitorWallBackgroundColorParam,
                 CopyMonitorWallAutoAdjustParam, CopyMonitorWallTvInfo, CopyMonitorWallDisplaySignalParam,
                 CopyMonitorWallGetDisplayModeParam, CopyMonitorWallSetDisplayModeParam, CopyMonitorWallDisplayModeRow,
                 CopyMonitorWallDisplayModeInfo, CopyMonitorWallScreenConnection, CopyMonitorWallScreenInPort,
                 CopyMonitorWallScreenParams, CopyMonitorWallGetScreenControlParam, CopyMonitorWallScreenControlInfo,
                 CopyMonitorWallScreenControlParam, CopyMonitorWallPowerParam, CopyMonitorWallGetPowerScheduleParam,
                 CopyMonitorWallPowerScheduleInfo, CopyMonitorWallPowerScheduleParam);
}

TEST(MonitorWall, ReplacesUrls)
{
    MonitorWallUrlReplaceParam param{};
    Value params;
    EXPECT_FALSE(param.Pack(params));
    EXPECT_TRUE(params.isNull());
    param.urls = {{"a", "b"}};
    EXPECT_TRUE(param.Pack(params));
    EXPECT_EQ(params, Parse(R"({"Urls":[{"OldUrl":"a","NewUrl":"b"}]})"));
    EXPECT_TRUE(param.Parse(Value()));
}

TEST(MonitorWall, TellsOfWindows)
{
    CReqMonitorWallGetWindowInfo get;
    EXPECT_EQ(Sent(get), "");
    get.in.pszCompositeID = "";
    EXPECT_EQ(Sent(get), R"(monitorWall.getWindowInfo { "channel" : 0, "compositeID" : "" })");
    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"info":[{"State":"Play","Compression":"H.265"}]}})"), 0);
    EXPECT_NE(Receive(get, R"({"result":true})"), 0);
    EXPECT_EQ(get.out.value.at(0).emState, 2);
    EXPECT_EQ(get.out.value[0].emCompression, 6);
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{}})"), 0);
    EXPECT_TRUE(get.out.value.empty());
}

TEST(MonitorWall, SetsAttributesByTheirSignal)
{
    CReqMonitorWallSetAttribute set;
    set.in.compositeID = "c";
    set.in.stuAttributes[0] = {4, 1};
    set.in.stuAttributes[1] = {6, 2};
    set.in.stuAttributes[2] = {32, 3};
    set.in.stuAttributes[31] = {4, 30};
    const std::pair<int32_t, const char*> rows[] = {{0, R"({"Saturation":30})"},
                                                    {GetMonitorWallSignalType("DVI"), R"({"HorPosition":30})"},
                                                    {4, R"({"Down":30,"FactoryMenu":3})"},
                                                    {9, "null"}};
    for (const auto& [type, sent] : rows) {
        set.in.emType = type;
        EXPECT_EQ(SentParams(set)["attribute"], Parse(sent)) << type;
    }
    EXPECT_STREQ(GetMonitorWallSignalTypeName(9), "Video");
    EXPECT_EQ(GetSingleBitIndex(0x80000000), 31);
    EXPECT_EQ(ConvertDisplayModeToString(ConvertStringToDisplayMode("Saving")), "Saving");
    EXPECT_EQ(ConvertDisplayModeToString(-1), "Standard");
}

TEST(MonitorWall, KeepsScreenControlToItsLimits)
{
    Value given;
    given["CommPort"]["ScreenCode"][299] = given["VideoOutputResolution"][69] = given["ScreenInPorts"][299] = "x";
    given["ScreenInPorts"][0][19]["Type"] = "t";
    CReqMonitorWallSetScreenControlParams set;
    MonitorWallScreenParams& screen = set.in.stuScreen;
    Read(given, screen);
    EXPECT_EQ(screen.nResolutionCount, 64u);
    EXPECT_EQ(screen.nResolutions[0], 255);
    ASSERT_EQ(screen.inPorts.size(), 300u);
    ASSERT_EQ(screen.inPorts[0].connections.size(), 20u);
    screen.nScreenCodeCount = 300;
    screen.original = nullptr;  // as an application's
    for (MonitorWallScreenInPort& port : screen.inPorts) port.original = nullptr;
    const Value sent = SentParams(set)["screenParams"];
    EXPECT_EQ(sent["CommPort"]["ScreenCode"].size(), 256u);
    EXPECT_EQ(sent["ScreenInPorts"].size(), 1u);
    EXPECT_EQ(sent["ScreenInPorts"][0].size(), 16u);
}
