#include "ktprotocolstack/traffic/TrafficDeviceFunc.h"
#include "ktprotocolstack/traffic/TrafficFluxStat.h"
#include "ktprotocolstack/traffic/TrafficLightDetect.h"
#include "ktprotocolstack/traffic/TrafficRadar.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::traffic;

TEST(TrafficDevices, ComeBack)
{
    Echo::ExpectAll<TrafficLightCameraStateInfo, TrafficLightChannelCfgInfo, TrafficLightDetectModeInfo,
                    NET_TRAFFICLIGHT_INFO, TrafficCameraStateInfo, TrafficRadarObjectInfo, TrafficRadarObjectExInfo,
                    TrafficFluxNotifyInfo, TrafficFluxStatCapsInfo>();
    ExpectParses(ParseTrafficFluxStatCaps, R"({"caps":{"SupportRealFlowStatCaps":1,"SupportPeriodFlowStatCaps":2}})");
}

TEST(TrafficDevices, SendAndRead)
{
    ExpectRequests({
        {Try<CReqSetCameraCfg>, "TrafficLightDetect.setCameraCfg",
         R"({"CameraNo":1,"CameraInfo":{"IP":"i","UserName":"u","Port":80,"Password":"p"}})"},
        {Try<CReqGetCameraCfg>, "TrafficLightDetect.getCameraCfg", R"({"CameraNo":1})",
         R"({"CameraNo":1,"CameraInfo":{"IP":"i","Password":"p"}})"},
        {Try<CReqSetChannelCfg>, "TrafficLightDetect.setChannelCfg",
         R"({"ChannelNo":1,"ChannelInfo":{"CameraNo":5,"ExpandCameraNo":[7,9],"EntryDirection":8,"EntryType":[1,2],
             "LaneNo":3}})"},
        {Try<CReqGetChannelCfg>, "TrafficLightDetect.getChannelCfg", R"({"ChannelNo":1})",
         R"({"ChannelNo":1,"ChannelInfo":{"CameraNo":5,"ExpandCameraNo":[7,9]}})"},
        {Try<CReqSetDetectMode>, "TrafficLightDetect.setDetectMode", R"({"DetectTimeout":9,"Mode":1})"},
        {Try<CReqGetDetectMode>, "TrafficLightDetect.getDetectMode", "null", R"({"DetectTimeout":9,"Mode":2})"},
        {Try<CReqGetCameraInfo>, "TrafficLightDetect.getCameraInfo", R"({"CameraNo":1})",
         R"({"ConnectState":5,"LightInfo":[{"LightNo":1,"LightState":true},{"LightNo":2}]})",
         R"({"ConnectState":-1,"LightInfo":[{"LightNo":1,"LightState":1},{"LightNo":2,"LightState":0}]})"},
        {Try<CReqTrafficLightStateDetach>, "TrafficLightDetect.detachTrafficLight", R"({"SID":3})"},
        {Try<CReqRemoteCameraDetach>, "TrafficDeviceFunc.detachCameraState", R"({"SID":3})"},
        {Try<CReqTrafficRadarFactoryInstance>, "trafficRadar.factory.instance", R"({"channel":3})"},
        {Try<CReqTrafficRadarDestory>, "trafficRadar.destroy"},
    });
    CReqSetCameraCfg camera;
    std::strcpy(camera.in.cameraInfo.password, "short");
    camera.in.cameraInfo.useLongPassword = 1;
    EXPECT_FALSE(Parse(TextOf(camera))["params"]["CameraInfo"].isMember("Password"));
    CReqGetCameraCfg known;
    const std::string password(40, 'p');
    EXPECT_EQ(Receive(known, R"({"result":true,"params":{"CameraInfo":{"Password":")" + password + R"("}}})"), 0);
    camera.in = known.out;
    EXPECT_EQ(SentParams(camera)["CameraInfo"]["Password"].asString(), password);
    camera.in.cameraInfo.password[9] = 0;
    EXPECT_EQ(SentParams(camera)["CameraInfo"]["Password"].asString(), password.substr(0, 9));
    CReqSetChannelCfg channel;
    channel.in.channelInfo.entryTypeCount = 4;
    channel.in.channelInfo.entryTypes[1] = channel.in.channelInfo.entryTypes[3] = 9;
    EXPECT_EQ(Parse(TextOf(channel))["params"]["ChannelInfo"]["EntryType"], Parse("[0,null,0]"));
}

TEST(TrafficDevices, ReportLampsAndCameras)
{
    CReqGetChannelCfg get;
    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"ChannelNo":1,"ChannelInfo":{"CameraNo":4,"LaneNo":2}}})"), 0);
    CReqSetChannelCfg set;
    set.in = std::move(get.out);
    set.in.channelInfo.cameraNo = 9;
    EXPECT_EQ(SentParams(set)["ChannelInfo"], Parse(R"({"CameraNo":9,"LaneNo":2})"));
    set.in.channelInfo.cameraNo = 4;
    set.in.channelInfo.cameraNos[0] = 7;
    EXPECT_EQ(SentParams(set)["ChannelInfo"]["CameraNo"].asInt(), 7);

    CReqTrafficLightStateAttach attach;
    EXPECT_EQ(Sent(attach), "TrafficLightDetect.attachTrafficLight null");
    EXPECT_EQ(Receive(attach, R"({"params":{"SID":4}})"), 0);
    EXPECT_EQ(attach.GetSID(), 4u);
    CReqTrafficLightStateNotity lamps;
    EXPECT_NE(Receive(lamps, R"({"method":"other"})"), 0);
    EXPECT_EQ(Receive(lamps, R"({"method":"client.notifyTrafficLightState","params":{"EventTime":1672628645,
                      "ChannelInfo":[{"EntryDirection":5,"EntryType":[1,9]}],"ChangeChannelGrp":[4]}})"),
              0);
    EXPECT_EQ(lamps.out.eventTime.nYear, 2023);
    EXPECT_EQ(lamps.out.channels[0].entryDirection, 5);
    EXPECT_EQ(lamps.out.channels[0].entryTypes[1], 0);
    EXPECT_EQ(lamps.out.channels[0].lightState, -1);
    EXPECT_EQ(lamps.out.changedChannels[0], 4u);

    CReqRemoteCameraAttach subscription;
    EXPECT_EQ(Receive(subscription, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(subscription.GetSID(), 7);
    CReqRemoteCameraStateNotityObject cameras;
    const auto notify = [&](const std::string& params) {
        return Receive(cameras, R"({"method":"any","params":)" + params + "}");
    };
    EXPECT_EQ(notify(R"({"Channel":1,"Camera":{"WorkState":{"StorageInfo":[{"State":"Success","Detail":[{}]}],
                         "UpTime":{"Last":1,"Total":2},
                         "NetResourceStat":{"NetRemain":"2048kbps"}},"Peripheral":{"DetectorInfo":[{"WokingState":2,
                         "Usage":[1,2]}],"KtrsFlashLampInfo":[{"Power":1.5,"Vendor":"v"}]}}})"),
              0);
    EXPECT_EQ(notify(R"({"Channel":2,"Camera":{"WorkState":{"NetResourceStat":{"NetRemain":"kbps"},
                         "UpTime":{"Last":3},"StorageInfo":[null]},
                         "Peripheral":{"DetectorInfo":[null],"KtrsFlashLampInfo":{}}}})"),
              0);
    const TrafficCameraStateInfo& state = cameras.out;
    EXPECT_EQ(state.channel, 2);
    EXPECT_EQ(state.workState.netResources.netRemain, 0u);
    EXPECT_EQ(state.ktrsFlashLamps.count, 0);
    EXPECT_EQ(state.workState.upTimeTotal, 0);
    EXPECT_TRUE(ParseTrafficDeviceLocalState(Parse(R"({"Local":{"CPUUsage":9}})"), &cameras.out));
    EXPECT_EQ(state.workState.cpuUsage, 9);
}

TEST(TrafficDevices, FillTheCallersRadarObjects)
{
    CReqTrafficRadarGetObject request;
    CReqTrafficRadarGetObjectEx extended;
    TrafficRadarObjectInfo objects[4]{};
    TrafficRadarObjectExInfo more[4]{};
    request.out.objects = objects;
    extended.out.objects = more;
    const std::string answer = R"({"result":true,"params":{"objectNum":5,"objects":[{"ID":1,"ObjectType":63},{"ID":2},
                                   {"ID":3},{"ID":4},{"ID":5}]}})";
    for (const int room : {-1, 3}) {
        request.out.maxCount = extended.out.maxCount = room;
        EXPECT_EQ(Receive(request, answer), 0);
        EXPECT_EQ(Receive(extended, answer), 0);
        EXPECT_EQ(request.out.retCount, room < 0 ? 0 : 3);
        EXPECT_EQ(extended.out.retCount, room < 0 ? 0 : 3);
        EXPECT_EQ(objects[2].id, room < 0 ? 0u : 3u);
        EXPECT_EQ(objects[3].id, 0u);
    }
    EXPECT_EQ(more[0].objectType, -1);
    EXPECT_EQ(extended.out.objectNum, 5);
}

TEST(TrafficDevices, CountTraffic)
{
    using Flux = CReqTrafficFluxStat;
    Flux flux;
    EXPECT_EQ(Receive(flux, R"({"result":true})"), 0);  // no operation
    flux.requestType = Flux::Subscribe;
    EXPECT_EQ(Receive(flux, R"({"result":true})"), 1);
    EXPECT_EQ(flux.GetResultState(), 0);
    EXPECT_EQ(Receive(flux, R"({"params":{"info":[{"Lane":1},{"Lane":2}]}})"), 1);
    EXPECT_EQ(flux.GetResultState(), 1);
    const std::list<ResultItem> results = flux.TakeResults();
    ASSERT_EQ(results.size(), 1u);
    EXPECT_EQ(results.front().recordSize, 14584u);
    EXPECT_EQ(static_cast<const TrafficFluxNotifyInfo*>(results.front().record.get())->flows[1].nLane, 2);
    flux.requestType = Flux::StartFind;
    EXPECT_EQ(Receive(flux, R"({"result":true,"params":{"token":3,"totalCount":9}})"), 1);
    EXPECT_EQ(Receive(flux, R"({"result":true,"params":{"totalCount":1}})"), 1);
    EXPECT_EQ(flux.token, 3u);
    EXPECT_EQ(flux.totalCount, 9u);
    flux.requestType = Flux::DoFind;
    EXPECT_EQ(Receive(flux, R"({"result":true,"params":{"found":2,"info":[{"Lane":1},{"Lane":2}]}})"), 1);
    EXPECT_EQ(flux.found.size(), 2u);
    EXPECT_EQ(TextOf(flux), "");
    EXPECT_EQ(ConvertRoadConditionState("Slowed"), 3);
    EXPECT_EQ(ConvertRoadConditionState("slowed"), 0);
}

TEST(TrafficDevices, StandDistortedAnswers)
{
    ExpectSturdy<CReqGetChannelCfg>(R"({"result":true,"params":{"ChannelNo":1,"ChannelInfo":{"CameraNo":5,
        "ExpandCameraNo":[7,9],"EntryDirection":5,"EntryType":[1,2]}}})");
    ExpectSturdy<CReqRemoteCameraStateNotityObject>(
        R"({"method":"client.notifyTrafficCameraState","params":{"Camera":{"WorkState":{
        "StorageInfo":[{"Detail":[{}]}],"NetResourceStat":{"NetRemain":"2048kbps"}},
        "Peripheral":{"DetectorInfo":[{"Usage":[1,2]}]}}}})");
}
