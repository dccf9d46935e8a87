#include "ktprotocolstack/video/DevVideoInput.h"

#include "ktprotocolstack/video/VideoInCaps.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(DevVideoInput, ComesBack)
{
    Echo::ExpectAll<VideoInStatusInfo, RawFrameInfo, DevVideoInCaps, FishEyeWinInfoList, VideoInFishEyeCaps,
                    VideoImageControlCaps, VideoInZoomCaps, VideoInFocusCaps, VideoInRawFrameTypeCaps, VideoInModeCaps,
                    VideoInExposureCaps, VideoInDenoiseCaps, VideoInDefogCaps, LightingMixSolutionCaps,
                    VideoInBacklightCaps, VideoInWhiteBalanceCaps, VideoInDayNightCaps, VideoInSharpnessCaps,
                    VideoInColorCaps, LightingControlCaps>();
}

TEST(DevVideoInput, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqDevVideoIngetFishEyeWinInfo>, "devVideoInput.getFishEyeWinInfo", R"({"winIdSet":[0,1,2]})",
         R"({"winInfo":[{"winID":1,"focusX":100,"focusY":2,"hAngle":3,"vAngle":4}]})"},
        {Try<CReqDevVideoInFishEyeEptz>, "devVideoInput.setFishEyeEPtz",
         R"({"winID":2,"arg1":1,"arg2":2,"arg3":3,"arg4":4,"cmd":"Stop"})"},
        {Try<CReqDevVideoInGetCaps>, "devVideoInput.getCaps", "null",
         R"({"caps":{"SignalType":["CVBS","HDMI"],"Gain":3,"SubAreas":[{"Rect":[0,0,4096,4096]}]}})"},
    });
    CReqDevVideoInInstance instance;
    instance.in.value = 2;
    EXPECT_EQ(Sent(instance), R"(devVideoInput.factory.instance { "channel" : 2 })");
    EXPECT_EQ(Receive(instance, R"({"result":0})"), QX_ERROR_ANSWER);
    CReqDevVideoInDestroy destroy;
    EXPECT_EQ(Sent(destroy), "devVideoInput.destroy null");
    CReqGetDevVideoInputCollect collect;
    EXPECT_EQ(Receive(collect, R"({"params":{"channels":4}})"), 0);
    EXPECT_EQ(collect.out.dwChannels, 4u);

    CReqDevVideoIngetVideoInStatus status;
    const char* values = R"("params":{"status":{"Gain":[10,20],"ExposureValue":[0.5,2],"Brightness":[50,60]}}})";
    EXPECT_EQ(Receive(status, std::string(R"({"result":true,)") + values), 0);
    EXPECT_EQ(status.out.value.nGain[1], 20);
    EXPECT_EQ(status.out.value.dbExposureValue[1], 2.0);
    EXPECT_EQ(Receive(status, std::string(R"({"result":1,)") + values), QX_ERROR_ANSWER);
    CReqGetRawFrameData frame;
    EXPECT_EQ(Parse(TextOf(frame))["params"], Parse(R"({"channel":0,"sensorID":0,"rawFrameType":""})"));
    EXPECT_EQ(Receive(frame, R"({"result":true,"params":{"dataLen":9}})"), 0);
    EXPECT_EQ(frame.out.dwDataLen, 9u);

    CReqDevVideoInFishEyeEptz move;
    EXPECT_EQ(Sent(move), "devVideoInput.setFishEyeEPtz null");
    move.in.emCmd = 12;
    EXPECT_FALSE(Parse(TextOf(move))["params"].isMember("cmd"));
    CReqDevVideoIngetFishEyeWinInfo windows;
    windows.in.dwWinIdNum = UINT32_MAX;
    EXPECT_EQ(Parse(TextOf(windows))["params"]["winIdSet"].size(), 8u);
}

TEST(DevVideoInput, TellsItsCaps)
{
    CReqDevVideoInGetCaps request;
    EXPECT_EQ(request.out.dwSize, 0u);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"caps":{}}})"), 0);
    EXPECT_EQ(request.out.nSubAreaNum, 1);
    EXPECT_EQ(request.out.stuSubAreas[0].nBottom, 8191);
    Value areas;
    for (int i = 0; i < 20; ++i) areas["caps"]["SubAreas"][i]["Rect"] = Parse("[1,2,3,4]");
    Read(areas, request.out);
    EXPECT_EQ(request.out.nSubAreaNum, 16);

    VideoInConflictCaps conflict{};
    ParseVideoInConflictCaps(
        Parse(R"({"caps":{"VideoInConflict":{"IsConflict":true,"ConflictTable":[["Main","MJPEG"],["Extra1","x"]]}}})"),
        &conflict);
    EXPECT_EQ(conflict.nPairNum, 2);
    EXPECT_EQ(conflict.stuPairs[0].emSecond, 11);
    EXPECT_EQ(conflict.stuPairs[1].emFirst, 2);
    conflict = {};
    ParseVideoInConflictCaps(
        Parse(R"({"caps":{"VideoInConflict":{"IsConflict":false,"ConflictTable":[["Main","MJPEG"]]}}})"), &conflict);
    EXPECT_EQ(conflict.bIsConflict + conflict.nPairNum, 0);
}

static auto CapsFrom(const char* kind, const char* caps)
{
    auto request = std::make_unique<CReqDevVideoInGetCapsEx>();
    request->SetRequestInfo(RequestInfo{}, kind);
    EXPECT_EQ(Parse(TextOf(*request))["params"]["Name"].asString(), kind);
    EXPECT_EQ(Receive(*request, std::string(R"({"result":true,"params":{"caps":{")") + kind + "\":" + caps + "}}}"), 0);
    return request;
}

TEST(VideoInCaps, AreReadByKind)
{
    const auto zoom = CapsFrom("VideoInZoom", R"({"SpeedRange":[1,8]})");
    EXPECT_EQ(zoom->caps.stuZoom.nSpeedRange[1], 8);
    const auto focus = CapsFrom("VideoInFocus", R"({"Modes":["Manual","Auto","x"]})");
    const VideoInFocusCaps& f = focus->caps.stuFocus;
    EXPECT_EQ(f.nModeNum, 3);
    EXPECT_EQ(f.emModes[0] * 100 + f.emModes[1] * 10 + f.emModes[2], 420);
    EXPECT_EQ(f.nLimitRangeNum, 5);
    EXPECT_EQ(f.nLimitRange[4], 5000);

    const auto exposure =
        CapsFrom("VideoInExposure", R"({"Modes":["Shutter","x",""],"AntiFlicker":{"SupportList":["50Hz","x"]},)"
                                    R"("Speed":{"Manual":[1,2]},"Value1":[0.5,1.5]})");
    const VideoInExposureCaps& e = exposure->caps.stuExposure;
    EXPECT_EQ(e.emModes[0] * 100 + e.emModes[1] * 10 + e.emModes[2], 893);
    EXPECT_EQ(e.emAntiFlickerModes[1], 3);
    EXPECT_EQ(e.stuSpeed.stuManual.nCount, 2);
    EXPECT_EQ(e.fValue1[1], 1.5f);

    const auto noise =
        CapsFrom("VideoInDenoise", R"({"2D":{"LevelRange":[0,100]},"3D":{"DenoiseGroup":[[1,2,3],[4],[5]]}})");
    const VideoInDenoiseCaps& n = noise->caps.stuDenoise;
    EXPECT_EQ(n.stu2D.nLevelRange[1], 0);
    EXPECT_EQ(n.stu3D.nGroupNum, 2);
    EXPECT_EQ(n.stu3D.stuGroups[0].nValueNum, 3);

    const auto light = CapsFrom(
        "LightingControl",
        R"({"LightType":0,"ConfigVersion":3,"ModesComplex":{"WhiteLight":["Auto","Off","Auto","Off"]},"Power":[10],)"
        R"("LinkingDetail":{"KeepLighting":{"Ability":{"SupportIntelliScence":["Traffic","FishMonitor"]}},)"
        R"("FilckerLighting":{"FilckerTimes":[1,9]}}})");
    const LightingControlCaps& l = light->caps.stuLightingControl;
    EXPECT_EQ(l.nLightType, 1);
    EXPECT_EQ(l.nConfigVersion, 0);
    EXPECT_EQ(l.bModesComplex, 1);
    EXPECT_EQ(l.stuModesComplex.emWhiteModes[1], 5);
    EXPECT_EQ(l.stuModesComplex.nWhiteModeNum, 3);
    EXPECT_EQ(l.stuKeepLighting.stuAbility.emScenes[1], 86);
    EXPECT_EQ(l.nFlickerTimes[1], 9);
    EXPECT_EQ(l.nPower[0], 10);

    const auto back = CapsFrom("VideoInBacklight", R"({"GlareInhibition":"Fpga"})");
    EXPECT_EQ(back->caps.stuBacklight.nGlareNum, 1);
    EXPECT_EQ(back->caps.stuBacklight.emGlareModes[0], 2);
    EXPECT_EQ(back->GetCapsBuf(), &back->caps.stuBacklight);
    EXPECT_EQ(back->caps.stuZoom.dwSize, sizeof(VideoInZoomCaps));
    EXPECT_EQ(CapsFrom("videoInZoom", "{}")->GetCapsBuf(), nullptr);
    EXPECT_EQ(CapsFrom("VideoInFocus", "null")->caps.stuFocus.nLimitRangeNum, 0);
    EXPECT_EQ(CapsFrom("VideoInFishEye", R"({"MountMode":["WallMode"]})")->caps.stuFishEye.emMountModes[0], 2);
    EXPECT_STREQ(CapsFrom("VideoInRawFrameType", R"({"List":["123456789"]})")->caps.stuRawFrameType.szTypes[0],
                 "1234567");
    EXPECT_EQ(CapsFrom("VideoInMode", R"({"SwitchByDayNight":true})")->caps.stuMode.bSwitchByDayNight, 1);
    const char* supported = R"({"Support":true})";
    EXPECT_EQ(CapsFrom("VideoImageControl", supported)->caps.stuImageControl.bSupport, 1);
    EXPECT_EQ(CapsFrom("VideoInWhiteBalance", supported)->caps.stuWhiteBalance.bSupport, 1);
    EXPECT_EQ(CapsFrom("VideoInDayNight", supported)->caps.stuDayNight.bSupport, 1);
    EXPECT_EQ(CapsFrom("VideoInSharpness", supported)->caps.stuSharpness.bSupport, 1);
    EXPECT_EQ(CapsFrom("VideoInDefog", supported)->caps.stuDefog.bSupport, 1);
    EXPECT_EQ(CapsFrom("LightingMixSolution", supported)->caps.stuLightingMixSolution.bSupport, 1);
    const auto color = CapsFrom("VideoInColor", R"({"GrayScale":{"Value":[[0,255],[16,235]]}})");
    EXPECT_EQ(color->caps.stuColor.stuGrayScale.nRanges[1][1], 235);
}

TEST(DevVideoInput, HasNamedReadersAndWriters)
{
    ExpectPacks(PackVideoInChannel, R"({"channel":2})");
    ExpectPacks(PackVideoInLightOption, R"({"lightOpt":{"LightType":"WhiteLight","Type":"Flick"}})");
    ExpectPacks(PackVideoInConflictName, R"({"name":"VideoInConflict"})");
    Value written;
    const VideoInConflictQuery other{.emKind = 1};
    EXPECT_TRUE(PackVideoInConflictName(&other, written));
    PackFishEyeEptzCommand(0, written);
    PackFishEyeEptzCommand(12, written);
    EXPECT_TRUE(written.isNull());
    PackFishEyeEptzCommand(9, written);
    EXPECT_EQ(written.asString(), "Stop");

    ExpectParses(ParseVideoInFishEyeCaps, R"({"Type":"ChipAndPlugin ","EPtzCmd":["Up"]})");
    const char* supported = R"({"Support":true})";
    ExpectParses(ParseVideoImageControlCaps, supported);
    ExpectParses(ParseVideoInExposureCaps, supported);
    ExpectParses(ParseVideoInDenoiseCaps, supported);
    ExpectParses(ParseVideoInBacklightCaps, supported);
    ExpectParses(ParseVideoInWhiteBalanceCaps, supported);
    ExpectParses(ParseVideoInDayNightCaps, supported);
    ExpectParses(ParseVideoInZoomCaps, supported);
    ExpectParses(ParseVideoInFocusCaps, supported);
    ExpectParses(ParseVideoInSharpnessCaps, supported);
    ExpectParses(ParseVideoInColorCaps, supported);
    ExpectParses(ParseLightingControlCaps, supported);
    ExpectParses(ParseVideoInDefogCaps, supported);
    ExpectParses(ParseLightingMixSolutionCaps, supported);
    VideoInZoomCaps zoom{.bSupport = 1};
    EXPECT_TRUE(ParseVideoInZoomCaps(Parse("{}"), &zoom));
    EXPECT_EQ(zoom.bSupport, 0);
}

TEST(DevVideoInput, CopiesBetweenVersions)
{
    ExpectCopies(CopyVideoInChannelQuery, CopyVideoInStatusInfo, CopyDevVideoInCaps, CopyDevVideoInCapsAnswer,
                 CopyFishEyeEptzParam, CopyFishEyeWinQuery, CopyFishEyeWinInfo, CopyFishEyeWinInfoList,
                 CopyVideoInFishEyeCaps, CopyVideoImageControlCaps, CopyVideoInExposureCaps, CopyVideoInDenoiseCaps,
                 CopyVideoInBacklightCaps, CopyVideoInWhiteBalanceCaps, CopyVideoInDayNightCaps, CopyVideoInZoomCaps,
                 CopyVideoInFocusCaps, CopyVideoInSharpnessCaps, CopyVideoInColorCaps, CopyLightingControlCaps,
                 CopyLightingMixSolutionCaps, CopyVideoInModeCaps);
}
