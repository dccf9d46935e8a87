#include "ktprotocolstack/video/Ptz.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(Ptz, ComesBack)
{
    Echo::ExpectAll<PtzChannelModeParam, PtzDirectionParam, PtzTourInfo, PtzWeatherInfo, PtzTrackMoveStatus>();
}

TEST(Ptz, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqPtzControlDestroy>, "ptz.destroy"},
        {Try<CReqPtzControlContinuously>, "ptz.moveContinuously", R"({"timeout":5,"speed":[0.5,0.0,-1.0]})"},
        {Try<CReqPtzMoveDirectly>, "ptz.moveDirectly", R"({"screen":[0.5,0.0,-1.0],"speed":[0.5,0.0,1.0]})"},
        {Try<CReqPtzStopMove>, "ptz.stopMove"},
        {Try<CReqPtzStart>, "ptz.start", R"({"code":"Up","arg1":1,"arg2":2,"arg3":3,"arg4":4})"},
        {Try<CReqPtzStop>, "ptz.stop", R"({"code":"Up","arg1":1,"arg2":2,"arg3":3,"arg4":4})"},
        {Try<CReqPtzControlZoomInfo_Get>, "ptz.getZoomValue", "null", R"({"value":7})"},
        {Try<CReqPtzControlAuxiliary>, "ptz.auxControl", R"({"open":true,"function":"Wiper"})"},
        {Try<CReqPtzGetPreset>, "ptz.getPresets", "null",
         R"({"presets":[{"Index":2,"Name":"gate","Position":[1,2,3]}]})"},
        {Try<CReqPtzSetPreset>, "ptz.setPreset", R"({"index":2,"name":"gate"})"},
        {Try<CReqPtzGotoPreset>, "ptz.gotoPreset", R"({"index":2,"speed":[0.5,0.5,0.5]})"},
        {Try<CReqPtzRemovePreset>, "ptz.removePreset", R"({"index":2})"},
        {Try<CReqPtzGetTours>, "ptz.getTours", "null", R"({"tours":[{"Index":1,"Name":"n","Presets":[[5,10,15]]}]})"},
        {Try<CReqGetTourPoints>, "ptz.getTourPoints", R"({"index":-1})", R"({"points":[[1,2,3],[4,5,6]]})"},
        {Try<CPTZStartTour>, "ptz.startTour", R"({"index":1})"},
        {Try<CPTZStopTour>, "ptz.stopTour", R"({"index":1})"},
        {Try<CPTZSetTour>, "ptz.setTour", R"({"index":4294967295,"name":"n"})"},
        {Try<CReqPtzStartPatternRecord>, "ptz.startPatternRecord", R"({"index":1,"name":"n"})"},
        {Try<CReqPtzStopPatternRecord>, "ptz.stopPatternRecord", R"({"index":1})"},
        {Try<CReqPtzStartPatternReplay>, "ptz.startPatternReplay", R"({"index":1})"},
        {Try<CReqPtzStopPatternReplay>, "ptz.stopPatternReplay", R"({"index":1})"},
        {Try<CReqPtzControlGetTrackMoveInfo>, "PtzIntelli.getTrackMoveStatus", R"({"Channel":1})",
         R"({"TrackStatus":2,"ControlSource":"s"})"},
        {Try<CReqPtzControlIntelliTrackMove>, "PtzIntelli.trackMove",
         R"({"channel":1,"flag":2,"position":[1,2,3],"speed":[4,5]})"},
        {Try<CReqPtzControlIntelliSetLensWisdomState>, "PtzIntelli.setLensWisdomState", R"({"Channel":1,"Mode":2})"},
        {Try<CReqPtzControlIntelliSetFocusArea>, "PtzIntelli.setFocusArea",
         R"({"Channel":1,"State":2,"Rect":[10,20,300,400]})"},
        {Try<CPTZIntelliSetTrackObjectInfo>, "PtzIntelli.setTrackObjectInfo", R"({"Latitude":4294967295})"},
        {Try<CPTZSetZoomValue>, "ptz.setZoomValue", R"({"value":7})"},
        {Try<CPTZSetFocusValue>, "ptzBase.setFocusValue", R"({"channel":1,"value":7})"},
        {Try<CPTZAdjustIris>, "ptz.adjustIris", R"({"change":-0.5})"},
        {Try<CPTZLensInit>, "ptz.lensInit"},
    });
    static_assert(IsFloatInRange(-1, 1, -1) && IsFloatInRange(-1, 1, 1) && !IsFloatInRange(-1, 1, 1.5));
    CReqPtzReset reset;
    EXPECT_EQ(Sent(reset), "ptz.reset null");
    CReqPtzControlInstance instance;
    instance.in.value = 2;
    EXPECT_EQ(Sent(instance), R"(ptz.factory.instance { "channel" : 2 })");
    EXPECT_EQ(Receive(instance, R"({"result":7})"), 0);
    EXPECT_EQ(instance.GetObject(), 7u);
}

TEST(Ptz, MovesWithinBounds)
{
    const struct
    {
        int32_t pan, tilt, zoom;
        double position[3];
    } moves[] = {{1800, 1800, 128, {-1, -1, 1}},
                 {3600, -1800, 0, {0, 1, 0}},
                 {-1, 1801, 129, {0, 0, 0}},
                 {900, 900, 64, {0.5, -0.5, 0.5}},
                 {3601, 0, 1, {0, 0, 1 / 128.0}}};
    for (const auto& move : moves) {
        CReqPtzControlAbsolutely request;
        request.in = {move.pan, move.tilt, move.zoom, {}};
        const Value root = Parse(TextOf(request));
        EXPECT_TRUE(root.isMember("object"));
        for (int i = 0; i < 3; ++i) EXPECT_EQ(root["params"]["position"][i].asDouble(), move.position[i]) << move.pan;
    }
    CReqPtzFocusAbsolutely focus;
    focus.in = {8192, 7};
    const Value sent = Parse(TextOf(focus))["params"];
    EXPECT_EQ(sent["value"].asDouble(), 0);
    EXPECT_NEAR(sent["speed"].asDouble(), 1, 1e-6);

    Value relative;
    const PtzRelativeMoveParam step{0, {0.5f, 1.5f, -1}, {0.5f, 1, 1.5f}};
    EXPECT_TRUE(PackPtzRelativeMove(&step, relative));
    EXPECT_EQ(relative["translation"][2].asDouble(), -1);
    EXPECT_TRUE(relative["translation"][1].isNull());
    EXPECT_EQ(relative["speed"].size(), 2u);

    for (const auto& [azimuth, expected] : {std::pair{1800, 1.0}, {2700, -0.5}, {-5, 0.0}}) {
        CReqPtzSetViewRange range;
        range.in.nAzimuthH = azimuth;
        EXPECT_EQ(Parse(TextOf(range))["params"]["viewRange"]["AzimuthH"].asDouble(), expected);
    }
}

TEST(Ptz, TellsWhereItPoints)
{
    const auto notify = [](const char* status) {
        return std::string(R"({"method":"client.notifyPtzStream","params":{"status":)") + status + "}}";
    };
    CReqPtzStatusProcAttach attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Parse(TextOf(attach))["params"]["proc"].asInt(), 6);
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, notify(R"({"Postion":[-0.5,0.5,1.0],"MoveStatus":"Idle","PanTiltStatus":"Idle",)"
                                     R"("ZoomStatus":"Zooming in","PresetStatus":"Reach it","Action":"Restart",)"
                                     R"("Focus":{"Status":"Idle","FocusPosition":0.5},"AbsPosition":[1,2,3]})")),
              0);
    EXPECT_EQ(attach.GetResultState(), 2);
    const PtzStatusInfo& status = attach.out;
    EXPECT_EQ(status.dwSize, 1888u);
    EXPECT_EQ(status.nPan, 2700);
    EXPECT_EQ(status.nTilt, -900);
    EXPECT_EQ(status.nZoom, 128);
    EXPECT_EQ(status.byMoveStatus, 2);
    EXPECT_EQ(status.emPanTiltStatus, 1);
    EXPECT_EQ(status.byZoomStatus, 1);
    EXPECT_EQ(status.emPresetStatus, 0);
    EXPECT_EQ(status.byAction, 12);
    EXPECT_EQ(status.byFocusStatus, 2);
    EXPECT_EQ(status.fFocusPosition, 0.5f);
    EXPECT_EQ(status.stuAbsPosition.nZoom, 3);

    EXPECT_EQ(Receive(attach, notify(R"({"Postion":[1.5,2.0,1e300],"Action":"Unknown"})")), 0);
    EXPECT_EQ(status.nPan + status.nTilt + status.nZoom + status.byMoveStatus, 0);
    EXPECT_EQ(status.byAction, 255);
    EXPECT_NE(Receive(attach, notify("null")), 0);
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyWeatherInfo","params":{"status":{}}})"), 0);

    CReqPtzStatus query;
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{}})"), -1);
    EXPECT_EQ(query.Deserialize(nullptr, 0), -1);
    EXPECT_EQ(Receive(query, R"({"result":false,"params":{"status":{"Postion":[-0.0625,-1.0,0.0]}}})"), 0);
    EXPECT_EQ(query.out.nPan, 3487);
    EXPECT_EQ(query.out.nTilt, 1800);

    CReqPtzViewRangeAttach range;
    EXPECT_EQ(Receive(range, R"({"method":"client.notifyViewRangeStream","params":{"status":{"AngelH":1e300,)"
                             R"("AngelV":2.5,"AzimuthH":-0.25,"AzimuthV":1.2,"InclinationH":-1,"Distance":3.5}}})"),
              0);
    EXPECT_EQ(range.out.dwSize, 40u);
    EXPECT_EQ(range.out.nAngelH, 0);
    EXPECT_EQ(range.out.nAngelV, 25);
    EXPECT_EQ(range.out.nAzimuthH, 3150);
    EXPECT_EQ(range.out.nAzimuthV, 0);
    EXPECT_EQ(range.out.nInclinationH, -900);
    CReqGetPtzViewRangeState state;
    EXPECT_EQ(Receive(state, R"({"result":true})"), 0);
    EXPECT_EQ(state.out.value.dwSize, 0u);
    EXPECT_NE(Receive(state, R"({"result":false,"params":{"status":{"AzimuthH":0.5}}})"), 0);
    EXPECT_EQ(state.out.value.dwSize, 40u);
    EXPECT_EQ(state.out.value.nAzimuthH, 900);

    CReqPtzWeatherInfoAttach weather;
    EXPECT_EQ(Receive(weather, R"({"method":"client.notifyWeatherInfo","params":{"info":{"Rainfall":4}}})"), 0);
    EXPECT_EQ(weather.out.nRainfall, 4);
    CReqPtzStatusProcDetach detach;
    detach.in.value = 6;
    EXPECT_EQ(Sent(detach), R"(ptz.detachStatusProc { "proc" : 6 })");
    CReqPtzViewRangeDetach rangeDetach;
    rangeDetach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Sent(rangeDetach), R"(ptz.detachViewRangeStatus { "proc" : 6 })");
    CReqPtzWeatherInfoDetach weatherDetach;
    EXPECT_EQ(Sent(weatherDetach), R"(ptz.detachWeatherInfo { "proc" : 0 })");
    ExpectSturdy<CReqPtzStatus>(R"({"result":true,"params":{"status":{"Postion":[1.0,0.5,0.0],"AbsPosition":[1,2,3],)"
                                R"("MoveStatus":"Idle","Focus":{"Status":"Idle","FocusPosition":0.5}}}})");
}

TEST(Ptz, NamesPresetsInShortAndLong)
{
    CReqPtzGetPreset list;
    const std::string name(100, 'n');
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"presets":[{"Name":")" + name + R"("}]}})"), 0);
    ASSERT_EQ(list.out.value.size(), 1u);
    EXPECT_EQ(list.out.value[0].szName, name.substr(0, 63));
    EXPECT_EQ(list.out.value[0].szLongName, name);

    CReqPtzSetPreset set;
    set.in.stuPreset = list.out.value[0];
    EXPECT_EQ(SentParams(set)["name"].asString(), name);
    set.in.stuPreset.szName[5] = 0;
    EXPECT_EQ(SentParams(set)["name"].asString(), "nnnnn");
    set.in.stuPreset.bLongName = 1;
    EXPECT_EQ(SentParams(set)["name"].asString(), name);
}

TEST(Ptz, HasEnvelopesOfItsOwn)
{
    CReqPtzGotoPreset move;
    move.SetRequestInfo(RequestInfo{UINT32_MAX, 3, UINT32_MAX});
    EXPECT_EQ(Receive(move, R"({"result":1})"), 0);
    const Value sent = Parse(TextOf(move));
    EXPECT_EQ(sent["session"].asInt64(), -1);
    EXPECT_EQ(sent["object"].asInt64(), UINT32_MAX);
    EXPECT_EQ(Receive(move, R"({"result":0,"error":{"code":285409281}})"), QX_ERROR_PARAMETER);

    CReqPtzWeatherInfoAttach weather;
    weather.SetRequestInfo(RequestInfo{UINT32_MAX, 1, 0});
    EXPECT_EQ(SentParams(weather)["proc"].asInt64(), -2);
    EXPECT_TRUE(Parse(TextOf(weather)).isMember("object"));
    EXPECT_EQ(Receive(weather, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(weather, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(Receive(weather, R"({"method":"client.notifyWeatherInfo","params":{"SID":9}})"), 0);

    ExpectPacks(PackPtzControlChannel, R"({"channel":-1})");
    ExpectPacks(PackPtzChannelMode, R"({"channel":1,"mode":2})");
    ExpectPacks(PackPtzDirection, R"({"direction":"West"})");
}

TEST(Ptz, CopiesBetweenVersions)
{
    ExpectCopies(CopyPtzZoomValueInfo, CopyPtzAuxControlParam, CopyPtzTrackMoveParam, CopyPtzViewRangeStatus);
}
