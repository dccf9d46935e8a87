#include "ktprotocolstack/video/PtzFunc.h"

#include "ktprotocolstack/video/PtzViewRange.h"
#include "ktprotocolstack/video/RainBrush.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(PtzFunc, ComesBack)
{
    Echo::ExpectAll<AreaScanList, PanGroupList, PresetQueryResult, WashInfo, LightModeSetting>();
}

TEST(PtzFunc, SendsAndReads)
{
    const char* presets =
        R"({"channel":1,"index":2,"preset":[{"Enable":true,"Name":"n","PositionNew":[0.5,1.5,2.5],"TiltBoundary":3}]})";
    ExpectRequests({
        {Try<CReqPtzControlAreaScan_Set>, "PtzFunc.setAreaScanLimit",
         R"({"channel":1,"index":2,"limitMode":"Left","zoom":3})"},
        {Try<CReqPtzControlAreaScan_Del>, "PtzFunc.deleteAreaScan", R"({"channel":1,"index":2})"},
        {Try<CReqPtzControlAreaScan_Get>, "PtzFunc.getAreaScan", R"({"channel":1,"size":2})",
         R"({"info":[{"valid":false},{"valid":true}]})"},
        {Try<CReqPtzControlAreaScan_Start>, "PtzFunc.startAreaScan",
         R"({"channel":1,"index":2,"speed":3,"titleAngle":4})"},
        {Try<CReqPtzControlAreaScan_Stop>, "PtzFunc.stopAreaScan", R"({"channel":1,"index":2})"},
        {Try<CReqSetPanGroup>, "PtzFunc.setPanGroup",
         R"({"channel":1,"index":2,"info":{"Name":"n","Speed":3,"Enable":true,"Interval":4}})"},
        {Try<CReqGetPanGroup>, "PtzFunc.getPanGroup", R"({"channel":1})",
         R"({"panGroupInfo":[{"Name":"n","Speed":3,"Enable":true,"Interval":4}]})"},
        {Try<CReqGotoPosition>, "PtzFunc.gotoPanPosition", R"({"channel":1,"index":2})"},
        {Try<CReqPausePtzAction>, "PtzFunc.pausePtzAction", R"({"channel":1})"},
        {Try<CReqResumeLastTask>, "PtzFunc.resumeLastTask", R"({"channel":1})"},
        {Try<CReqSetPanGroupLimit>, "PtzFunc.setPanGroupLimit", R"({"channel":1,"index":2,"limitMode":"Down"})"},
        {Try<CReqPtzFuncGotoPresetSnap>, "PtzFunc.gotoPresetSnap", R"({"channel":1,"index":2,"speed":[0.5,0.5,0.5]})"},
        {Try<CPTZSetPreset>, "PtzFunc.setPreset", presets},
        {Try<CPTZGetPreset>, "PtzFunc.getPreset", R"({"channel":1,"index":2})", presets},
        {Try<CPtzSetWashPosistion>, "PtzFunc.setWashPosistion", R"({"index":1,"height":0.5,"channel":2})"},
        {Try<CPtzGetWashInfo>, "PtzFunc.getWashInfo", R"({"channel":1})", R"({"info":{"Anagle":0.5,"Distance":2.5}})"},
        {Try<CReqSetViewRangeByGPS>, "PtzViewRange.setViewRangeByGPS",
         R"({"Channel":1,"Longtitude":0.5,"Latitude":1.5})"},
        {Try<CReqSetViewRangeByObject>, "PtzViewRange.setViewRangeByObject",
         R"({"channel":1,"distance":2,"width":3,"screenRatio":4})"},
    });
    CReqPtzControlAreaScan_Get scans;
    EXPECT_NE(Receive(scans, R"({"result":true,"params":{"info":5}})"), 0);
    EXPECT_NE(Receive(scans, R"({"result":true})"), 0);
    CReqGetPanGroup groups;
    EXPECT_NE(Receive(groups, R"({"result":true,"params":{}})"), 0);
    CPTZSetPreset set;
    EXPECT_FALSE(SentParams(set).isMember("preset"));
    set.in.presets.resize(600);
    Value answer = Parse(R"({"result":true})");
    answer["params"] = SentParams(set);
    EXPECT_EQ(answer["params"]["preset"].size(), 512u);
    answer["params"]["preset"][599]["Name"] = "last";
    CPTZGetPreset get;
    EXPECT_EQ(Receive(get, answer.toCompactString()), 0);
    EXPECT_EQ(get.out.presets.size(), 600u);
    ExpectPacks(PackPtzChannel, R"({"channel":-1})", R"({"channel":4294967295})");
    ExpectCodecs(ParseLightMode, PackLightMode, R"({"Mode":"Auto","Light":"Low"})");

    CReqRainBrushMoveContinuously wipe;
    EXPECT_EQ(TextOf(wipe), "");
    wipe.in = RainBrushMoveParam{.nChannel = 1, .dwInterval = 2};
    EXPECT_EQ(Sent(wipe), R"(rainBrush.moveContinuously { "channel" : 1, "interval" : 2 })");
    CReqRainBrushMoveOnce once;
    CReqRainBrushStopMove stop;
    EXPECT_EQ(Sent(once), "rainBrush.moveOnce null");
    once.in = stop.in = RainBrushChannelParam{.nChannel = 3};
    EXPECT_EQ(Sent(once), R"(rainBrush.moveOnce { "channel" : 3 })");
    EXPECT_EQ(Sent(stop), R"(rainBrush.stopMove { "channel" : 3 })");
}

TEST(PtzFunc, CopiesBetweenVersions)
{
    ExpectCopies(CopyAreaScanLimitParam, CopyAreaScanParam, CopyAreaScanQueryParam, CopyAreaScanList,
                 CopyAreaScanStartParam, CopyRainBrushMoveParam, CopyRainBrushChannelParam);
}
