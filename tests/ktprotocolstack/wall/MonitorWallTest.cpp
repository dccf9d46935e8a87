#include "ktprotocolstack/wall/MonitorWall.h"

#include "tests/Echo.h"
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
        {Try<CReqMonitorWallGetWindowInfo>, "monitorWall.getWindowInfo", screen,
         R"({"info":[{"Enable":true,"State":"Play","Netflow":1,"Compression":"H.265"}]})"},
        {Try<CReqMonitorWallGetAttrCaps>, "monitorWall.getAttributeCaps", output,
         R"({"attributeCaps":{"MENU":["Menu","FactoryMenu","Zoom"],"VGA":"Clock"}})",
         R"({"attributeCaps":{"MENU":["Menu","FactoryMenu"]}})"},
        {Try<CReqMonitorWallSetAttribute>, "monitorWall.setAttribute",
         R"({"attribute":{"Clock":1,"HorPosition":30},"channel":0,"compositeID":"c","output":2,"type":"VGA"})"},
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
         R"({"info":{"cameraID":"on","controlID":"On"}})", R"({"info":{"cameraID":"Off","controlID":"On"}})"},
        {Try<CReqMonitorWallSwitchDisplaySignal>, "monitorWall.switchDisplaySignalType",
         R"({"channel":0,"compositeID":"c","index":1,"output":2,"signal":"CVBS"})"},
        {Try<CReqMonitorWallGetDispMode>, "monitorWall.getDisplayMode", output,
         R"({"Mode":[["Standard","Saving"],["highlight"]]})", R"({"Mode":[["Standard","Saving"],["Standard"]]})"},
        {Try<CReqMonitorWallSetDispMode>, "monitorWall.setDisplayMode",
         R"({"Mode":"Saving","channel":0,"compositeID":"","output":2})"},
        {Try<CReqMonitorWallGetScreenControlParams>, "monitorWall.getScreenControlParams", screen,
         R"({"screenParams":{"CommPort":{"PortIndex":1,"Protocol":"p","ScreenCode":["a","b"]},)"
         R"("VideoOutputResolution":["1080P"],)"
         R"("ScreenInPorts":[[{"Type":"t","Connection":{"Device":"d","OutputChannel":3}}],[]]}})",
         R"({"screenParams":{"CommPort":{"PortIndex":1,"Protocol":"p","ScreenCode":["a","b"]},)"
         R"("VideoOutputResolution":["1080"]}})"},
        {Try<CReqMonitorWallPowerOn>, "monitorWall.powerOn", output},
        {Try<CReqMonitorWallPowerOff>, "monitorWall.powerOff", output},
        {Try<CReqMonitorWallGetPowerSchedule>, "monitorWall.getPowerSchedule", screen,
         R"({"powerSchedule":[["1 08:00:00-18:30:00"]]})", "null"},
    });
    CReqMonitorWallSetPowerSchedule power;
    power.in.stuPower.stuSchedule[7][5].nEndHour = 9;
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
    off.nChannel = 2;
    EXPECT_EQ(Sent(off), R"(monitorWall.powerOff { "channel" : 2, "compositeID" : "", "output" : -1 })");
    off.SetRequestInfo({1, 2, 12});
    EXPECT_EQ(Sent(off), R"(monitorWall.powerOff { "compositeID" : "", "output" : -1 })");
    EXPECT_EQ(Parse(TextOf(off))["object"].asUInt(), 12u);
    EXPECT_NE(off.Deserialize(nullptr, 0), 0);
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
    tv.in.value = {1, 0, 2};
    EXPECT_EQ(Parse(TextOf(tv))["params"]["info"]["cameraID"].asString(), "On");
}
