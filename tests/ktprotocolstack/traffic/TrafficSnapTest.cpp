#include "ktprotocolstack/traffic/TrafficSnap.h"

#include "tests/Copies.h"
#include "tests/ktprotocolstack/Edited.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::traffic;

TEST(TrafficSnap, OpensInstances)
{
    Echo::ExpectAll<TrafficSnapLanesState, TrafficSnapRadarInfo, TrafficSnapStrobeInfo, TrafficSnapParkScreenInfo,
                    ParkingSpaceLightStatus, CarPassInfo, OpenStrobeParam>();

    CReqTrafficSnapInstanceNew instance;
    EXPECT_EQ(TextOf(instance), "");
    instance.in.nChannel = 0;
    EXPECT_EQ(Sent(instance), R"(trafficSnap.factory.instance { "channel" : 0 })");
    EXPECT_EQ(Receive(instance, R"({"result":7})"), 0);
    EXPECT_EQ(instance.GetObject(), 7u);
    EXPECT_NE(Receive(instance, R"({"result":0})"), 0);

    CReqTrafficSnapDestroy destroy;
    EXPECT_EQ(Sent(destroy), "trafficSnap.destroy null");
    EXPECT_EQ(destroy.Deserialize(nullptr, 0), int(0x80000015));
    ExpectRequests({{Try<CReqTrafficSnapInstance>, "trafficSnap.factory.instance", R"({"channel":3})"},
                    {Try<CReqTrafficSnapDestroyNew>, "trafficSnap.destroy"}});
}

TEST(TrafficSnap, TellsWhatIsThere)
{
    const char* const lanes = R"({"state":{"LaneInfo":[{"LaneNumber":1,"Direction":["Left","UTurn"],"JamState":"Jammed",
        "Flow":{"Moto":5}}],"LightInfo":{"Straight":"Green","UTurn":"Red"}}})";
    ExpectRequests({
        {Try<CReqTrafficSnapGetJunctionCarInfo>, "trafficSnap.getJunctionCarInfo",
         R"({"condition":{"Recency":"Newest","Index":3}})", R"({"info":{"TrafficCar":{"PlateNumber":"AB123"}}})"},
        {Try<CReqTrafficSnapQueryLaneInfo>, "trafficSnap.getLanesState", R"({"condition":{"LaneNumber":-1}})", lanes},
        {Try<CReqTrafficSnapRadarInfo>, "trafficSnap.getDeviceInfo", R"({"type":["Radar"]})",
         R"({"info":{"RadarInfo":{"SerialNo":"s","WokingState":3,"FalseAlarmPointInfo":[[1,2]]}}})",
         R"({"info":{"RadarInfo":{"SerialNo":"s","WokingState":null,"FalseAlarmPointInfo":[[1,2]]}}})"},
        {Try<CReqTrafficSnapStrobeInfo>, "trafficSnap.getDeviceInfo", R"({"type":["Strobe"]})",
         R"({"info":{"StrobeInfo":{"RunningState":5,"FalseCode":32,"RailState":255}}})",
         R"({"info":{"StrobeInfo":{"RunningState":null,"FalseCode":0,"RailState":255}}})"},
        {Try<CReqTrafficSnapParkScreenInfo>, "trafficSnap.getDeviceInfo", R"({"type":["ParkScreen"]})",
         R"({"info":{"ParkScreen":[{"Temperature":21.5,"Version":"v"}]}})"},
    });
    EXPECT_EQ(ParseLaneJamState("Jammed"), 2);
    EXPECT_EQ(ParseLaneJamState("jammed"), 0);
    EXPECT_EQ(ParseTrafficLightState("Yellow"), 3);
    EXPECT_EQ(ParseLaneDirection("UTurn"), 4);
    EXPECT_STREQ(ConvertRecencyToString(1), "Newest");
    EXPECT_STREQ(ConvertRecencyToString(3), "");
    ExpectParses(ParseLaneInfo, R"({"LaneNumber":1,"Flow":{"Moto":5}})");

    TrafficSnapLanesState state{};
    EXPECT_TRUE(ParseLanesState(Parse(lanes)["state"], &state));
    EXPECT_TRUE(ParseLanesState(Parse(R"({"LightInfo":{"Left":"Red"}})"), &state));
    EXPECT_EQ(state.laneCount, 0);
    EXPECT_TRUE(state.lights.straight.Is("") && state.lights.left.Is("Red"));

    CReqTrafficSnapQueryLaneInfo query;
    EXPECT_EQ(query.out.state.lanes[31].dwSize, sizeof(TrafficSnapLaneInfo));
    EXPECT_NE(Receive(query, R"({"result":true,"params":{}})"), 0);
}

TEST(TrafficSnap, TellsWhatChanges)
{
    CAttachParkingSpaceData pictures;
    pictures.in.pictureId = 3;
    EXPECT_EQ(Sent(pictures), R"(trafficSnap.attachParkingSpaceData { "pictureId" : 3, "proc" : null })");
    EXPECT_EQ(Receive(pictures, R"({"result":true})"), 0);
    const auto push = [&](const std::string& length) {
        const std::string text = R"({"method":"client.notifySnapData","params":{"length":)" + length + "}}";
        return Receive(pictures, text + std::string("\0\1\2\3\4", 5));
    };
    EXPECT_EQ(push("5"), 0);
    EXPECT_EQ(pictures.out.data, std::string("\0\1\2\3\4", 5));
    EXPECT_EQ(push("1000000"), 0);
    EXPECT_EQ(pictures.out.data, "");
    EXPECT_EQ(pictures.out.length, 0u);

    CAttachLanesState lanes;
    EXPECT_EQ(Sent(lanes), R"(trafficSnap.attachLanesState { "condition" : { "LaneNumber" : -1 }, "proc" : null })");
    EXPECT_EQ(Receive(lanes, R"({"method":"client.notifyLanesState","params":{"state":{
                                 "LaneInfo":[{"JamState":"Jammed"},{}],"LightInfo":{"Left":"Green"}}}})"),
              0);
    EXPECT_EQ(lanes.out.laneCount, 2);
    EXPECT_EQ(lanes.out.lanes[0].jamState, 2);
    EXPECT_EQ(Receive(lanes, R"({"method":"client.notifyLanesState","params":{"state":{"LaneInfo":[{}]}}})"), 0);
    EXPECT_EQ(lanes.out.lanes[0].jamState, 0);
    EXPECT_EQ(lanes.out.lights.left, 0);
    EXPECT_EQ(lanes.GetResultState(), 2);
    EXPECT_EQ(Receive(lanes, R"({"method":"client.notifyLanesState","params":{}})"), 0);
    EXPECT_FALSE(lanes.IsNotified());
    EXPECT_EQ(lanes.out.laneCount, 1);

    CAttachCarPassInfo cars;
    cars.SetRequestInfo(RequestInfo{.session = 9});
    EXPECT_EQ(Sent(cars), R"(trafficSnap.attachCarPassInfo { "condition" : null, "proc" : 9 })");
    EXPECT_EQ(Receive(cars, R"({"method":"client.notifyCarPassInfo","params":{"info":[{"ID":1,"Size":"BIG",
                                "Speed":60.5,"Time":"2024-05-07 08:09:10.500"},{}]}})"),
              0);
    ASSERT_EQ(cars.out.size(), 2u);
    EXPECT_EQ(cars.out[0].size, 2);
    EXPECT_EQ(cars.out[0].speed, 0);
    EXPECT_EQ(cars.out[0].time.nMillisecond, 500);
    EXPECT_NE(Receive(cars, R"({"method":"client.notifyLanesState","params":{}})"), 0);

    EXPECT_EQ(cars.GetResultState(), 2);  // a packet for others changes nothing
    EXPECT_STREQ(cars.GetNotifyMethodName(), "client.notifyCarPassInfo");
    cars.SetRequestInfo(RequestInfo{}, nullptr);
    EXPECT_EQ(Sent(cars), "trafficSnap.attachCarPassInfo");
    LanesStateAttachParam lane{};
    lane.laneNumber = 2;
    lanes.SetRequestInfo(RequestInfo{}, &lane);
    lane.laneNumber = 3;
    EXPECT_EQ(SentParams(lanes)["condition"]["LaneNumber"].asInt(), 2);

    CDetachCarPassInfo detach;
    detach.SetRequestInfo(RequestInfo{.session = 9});
    EXPECT_EQ(Sent(detach), R"(trafficSnap.detachCarPassInfo { "condition" : null, "proc" : 9 })");
    ExpectRequests(
        {{Try<CDetachParkingSpaceData>, "trafficSnap.detachParkingSpaceData", R"({"pictureId":3,"proc":null})"},
         {Try<CDetachLanesState>, "trafficSnap.detachLanesState", R"({"condition":{"LaneNumber":2},"proc":null})"}});
}

TEST(TrafficSnap, Controls)
{
    ExpectRequests({
        {Try<CReqForbidOpenStrobe>, "trafficSnap.forbidOpenStrobe", R"({"info":{"time":3}})"},
        {Try<CReqOpenStrobe>, "trafficSnap.openStrobe",
         R"({"info":{"plateNumber":"AB123","openType":"Test","location":1}})"},
        {Try<CReqCloseStrobe>, "trafficSnap.closeStrobe", R"({"info":{"location":3}})"},
        {Try<CReqForceBreaking>, "trafficSnap.forceBreaking",
         R"({"info":{"laneMask":3,"breakingType":"CrossLineDetection","lastRecognized":true}})"},
        {Try<CReqForceLightState>, "trafficSnap.forceTrafficLightState", R"({"direction":["TurnLeft","U-Turn"]})"},
        {Try<CGetParkingSpaceStatus>, "trafficSnap.getParkingSpaceStatus", R"({"condition":{"Lane":[1,2]}})",
         R"({"status":[{"Lane":1,"PictureId":2,"TrafficCar":{"PlateNumber":"AB123"}}]})"},
        {Try<CReqGetCarPortLightStatus>, "trafficSnap.getParkingSpaceLightStatus", "null",
         R"({"status":{"delayTime":1,"keepTime":2,"lights":[{"color":"RED","state":2},{"color":"green","state":3}]}})"},
        {Try<CReqSetCarPortLightStatus>, "trafficSnap.setParkingSpaceLightStatus",
         R"({"status":{"delayTime":1,"keepTime":2,"lights":[{"color":"green","state":1}]}})"},
    });
    CReqForceLightState lights;
    lights.in.directions = 16;
    EXPECT_EQ(Parse(TextOf(lights)).isMember("params"), false);
    CReqSetCarPortLightStatus ports;
    EXPECT_TRUE(SentParams(ports)["status"]["lights"].isArray());
    ports.in.status.lightCount = 6;
    EXPECT_EQ(Parse(TextOf(ports))["params"]["status"]["lights"].size(), 4u);
    ports.in.status.lightCount = -1;
    EXPECT_TRUE(Parse(TextOf(ports))["params"]["status"]["lights"].isNull());
}

template <class R>
static void ExpectEnvelope(int refusal)
{
    R request;
    request.SetTarget("other");
    const Value text = Parse(TextOf(request));
    EXPECT_TRUE(text.isMember("object") && !text.isMember("target")) << request.GetMethod();
    EXPECT_EQ(Receive(request, R"({"result":0,"error":{"code":285409281}})"), refusal) << request.GetMethod();
    EXPECT_EQ(Receive(request, R"({"result":1})"), 0) << request.GetMethod();
    EXPECT_EQ(request.GetObject(), 0u) << request.GetMethod();
}

TEST(TrafficSnap, HasEnvelopesOfItsOwn)
{
    constexpr int kDevices = int(0x80000007);
    ExpectEnvelope<CReqTrafficSnapDestroy>(kDevices);
    ExpectEnvelope<CReqCloseStrobe>(kDevices);
    ExpectEnvelope<CDetachLanesState>(kDevices);
    ExpectEnvelope<CAttachLanesState>(QX_ERROR_ANSWER);
    ExpectEnvelope<CGetParkingSpaceStatus>(QX_ERROR_ANSWER);
    ExpectEnvelope<CReqGetCarPortLightStatus>(QX_ERROR_ANSWER);
    ExpectEnvelope<CReqSetCarPortLightStatus>(QX_ERROR_ANSWER);
}

TEST(TrafficSnap, KeepsNothingOfAnEarlierAnswer)
{
    CReqGetCarPortLightStatus lights;
    Receive(lights, R"({"result":true,"params":{"status":{"lights":[{"color":"green"}]}}})");
    EXPECT_EQ(lights.out.status.lights[0].color, 1);
    EXPECT_EQ(Receive(lights, R"({"result":true})"), 0);
    EXPECT_EQ(lights.out.status.lights[0].color, 0);
}

TEST(TrafficSnap, CopiesBetweenVersions)
{
    ExpectCopies(CopyTrafficSnapJunctionCarCondition, CopyTrafficSnapJunctionCarInfo, CopyTrafficSnapLaneCondition,
                 CopyTrafficSnapLaneInfo, CopyTrafficSnapLightInfo, CopyTrafficSnapLanesState,
                 CopyParkingSpaceDataAttachParam, CopyParkingSpaceDataDetachParam, CopyLanesStateAttachParam,
                 CopyCarPassInfoAttachParam, CopyOpenStrobeParam, CopyCloseStrobeParam, CopyForbidOpenStrobeParam,
                 CopyForceBreakingParam, CopyParkingSpaceStatusCondition, CopyParkingSpaceStatus,
                 CopyParkingSpaceStatusResult, CopyParkingSpaceLight, CopyParkingSpaceLightStatus,
                 CopyCarPortLightCondition, CopyCarPortLightResult, CopyCarPortLightParam, CopyEmptyRecord);

    TrafficSnapLanesState from{}, to{};
    from.lanes[0].laneNumber = 7;
    to.lanes[0].dwSize = 0x08000000;
    CopyTrafficSnapLanesState(&from, &to);
    EXPECT_EQ(to.lanes[0].laneNumber, 0u);

    // A copied car outlives its source.
    ParkingSpaceStatus space{};
    {
        ParkingSpaceStatus source{};
        source.trafficCar.pstuExtern.Make()->dwContainerNumber = 4;
        CopyParkingSpaceStatus(&source, &space);
    }
    EXPECT_EQ(space.trafficCar.pstuExtern->dwContainerNumber, 4u);
}

TEST(TrafficSnap, LeavesTheLampsAsTheyAre)
{
    ExpectSent<ParkingSpaceLightStatus>(
        R"({"keepTime":1,"lights":[{"color":"red","state":1}]})",
        [](ParkingSpaceLightStatus& r) { r.keepTime = 2, r.lightCount = -1; }, R"({"keepTime":2})");
}
