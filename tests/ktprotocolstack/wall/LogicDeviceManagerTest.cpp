#include "ktprotocolstack/wall/LogicDeviceManager.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

TEST(LogicDeviceManager, SendsAndReads)
{
    Echo::ExpectAll<AddCameraResult, AddCameraByDeviceInfo, CameraStateNotifyInfo, GroupUniqueChannels>();
    const char* changed = R"({"oldPassword":"o","password":"p","uniqueChannel":3,"userName":"u"})";
    ExpectRequests({
        {Try<CReqLogicDevDestroy>, "LogicDeviceManager.destroy"},
        {Try<CReqLogicDeviceManagerAdd>, "LogicDeviceManager.addCamera",
         R"({"cameras":[{"channel":1,"deviceID":"d"}]})",
         R"({"cameras":[{"deviceID":"d","channel":1,"uniqueChannel":7,"failedCode":2}]})"},
        {Try<CReqLogicDeviceManagerModifyPassword>, "LogicDeviceManager.modifyPassword", changed},
        {Try<CReqMatrixGetCameraUsers>, "LogicDeviceManager.getCameraUsers", R"({"ChannelOffset":1,"Count":2})"},
        {Try<CReqLogicGetCameraState>, "LogicDeviceManager.getCameraState", R"({"uniqueChannels":[-1]})",
         R"({"states":[{"channel":1,"connectionState":"Disable","capsState":true},{"channel":"x"}]})",
         R"({"states":[{"channel":1,"connectionState":"Disable","capsState":true},{"channel":-1}]})"},
        {Try<CReqMatrixGetCameraAll>, "LogicDeviceManager.getCameraAll", "null",
         R"({"camera":[null,{"Name":"n","Type":"Compose","VideoStream":"Extra2","DeviceInfo":{"Address":"a"}}]})",
         R"({"camera":[{"Name":"n","Type":"Compose","VideoStream":"Extra2","DeviceInfo":{"Address":"a"}}]})"},
        {Try<CReqMatrixSetCamera>, "LogicDeviceManager.setCamera",
         R"({"cameras":[{"Channel":1,"ControlID":"","DeviceID":"d","Enable":true,"Name":"n","UniqueChannel":2,)"
         R"("VideoStream":""}]})"},
        {Try<CReqLogicDevMgrGetVideoInChn>, "LogicDeviceManager.getVideoInputChannels", "null",
         R"({"channelCountInfo":{"MaxLocal":8,"MaxRemote":24}})",
         R"({"channelCountInfo":{"MaxLocal":8,"MaxRemote":24,"MaxTotal":32}})"},
        {Try<CReqLogicDevMgrGetVideoOutChn>, "LogicDeviceManager.getVideoOutputChannels", "null",
         R"({"channelCountInfo":{"MaxTotal":5}})"},
        {Try<CReqLogicDeviceGetVideoInputInfo>, "LogicDeviceManager.getVideoInputInfo",
         R"({"Type":"VideoInputBandWidthInfo"})",
         R"({"VideoInputBandWidthInfo":{"BandWidthLimit":1.5,"BandWidthLeft":0.5}})"},
    });
    CReqLogicDevMngerIns open;
    EXPECT_EQ(Sent(open), "LogicDeviceManager.factory.instance null");
    EXPECT_NE(Receive(open, R"({"result":0})"), 0);
    EXPECT_EQ(Sent(*std::make_unique<CReqLogicDeviceManagerAdd>()), "");
    EXPECT_EQ(Sent(*std::make_unique<CReqMatrixSetCamera>()), "");
}

TEST(LogicDeviceManager, AddsCamerasOfDevices)
{
    ReqLogicByDeviceManagerAdd add;
    EXPECT_EQ(Sent(add), "");
    add.in.cameras = {{7, 1}};
    strcpy(add.in.stuDeviceInfo.szIP, "10.0.0.1");
    const Value sent = Parse(TextOf(add))["params"];
    EXPECT_EQ(sent["DeviceInfo"]["Address"].asString(), "10.0.0.1");
    EXPECT_EQ(sent["cameras"][0]["uniqueChannel"].asInt(), 7);

    ReqLogicByGroupManagerAdd groups;
    EXPECT_EQ(Sent(groups), "");
    groups.in.value.resize(2);
    groups.in.value[1].cameras.resize(1);
    const Value group = Parse(TextOf(groups))["params"]["group"];
    EXPECT_TRUE(group[0].isMember("cameras") && group[0]["cameras"].isNull());
    EXPECT_TRUE(group[1]["DeviceInfo"].isMember("VendorAbbr"));
    EXPECT_EQ(Receive(groups, R"({"result":true,"params":{"group":[{},{"cameras":[{"failedCode":4}]}]}})"), 0);
    EXPECT_EQ(groups.out.value[1].cameras[0].nFailedCode, 4);
    EXPECT_NE(Receive(groups, R"({"result":true,"params":{"group":[{},{}]}})"), 0);
    EXPECT_NE(Receive(groups, R"({"result":true,"params":{"group":[{}]}})"), 0);

    CameraGroupList read;
    Read(Parse(R"({"group":[{"DeviceID":"d","Cameras":[{"Type":"Cascade","VideoStream":"None"}],)"
               R"("DeviceInfo":{"Port":5}}]})"),
         read);
    EXPECT_EQ(read.value.at(0).cameras.at(0).emType, 7);
    EXPECT_EQ(read.value[0].stuDeviceInfo.nPort, 5);
}

TEST(LogicDeviceManager, TellsWhatIsLeftAfterAWrongPassword)
{
    CReqLogicDeviceManagerModifyPassword modify;
    EXPECT_NE(Receive(modify, R"({"result":false,"error":{"code":1,"detail":{"remainModifyTimes":2}}})"), 0);
    EXPECT_EQ(modify.nRemainModifyTimes, 2u);
    EXPECT_EQ(modify.nRemainLockSeconds, uint32_t(-1));
}

TEST(LogicDeviceManager, ReportsCameraStates)
{
    CReqLogicDevAttach attach;
    attach.SetRequestInfo({1, 2, 9});
    EXPECT_EQ(Sent(attach), R"(LogicDeviceManager.attachCameraState { "proc" : 9 })");
    attach.in.channels = {3};
    EXPECT_EQ(Sent(attach), R"(LogicDeviceManager.attachCameraState { "channel" : [ 3 ], "proc" : 9 })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    const auto notify = [&](const char* method, const char* state) {
        return Receive(attach, std::string(R"({"method":")") + method +
                                   R"(","params":{"state":{"channel":3,"connectionState":")" + state + R"("}}})");
    };
    EXPECT_EQ(notify("client.notifyCameraState", "Connected"), 0);
    EXPECT_EQ(attach.GetResultState(), 2);
    EXPECT_EQ(attach.out.emConnectionState, 2);
    EXPECT_EQ(notify("client.notifyCameraState", "Disable"), 0);
    EXPECT_EQ(attach.out.emConnectionState, 255);
    EXPECT_NE(notify("client.other", "Connected"), 0);
    CReqLogicDevDetach detach;
    detach.SetRequestInfo({1, 2, 9});
    EXPECT_EQ(Sent(detach), R"(LogicDeviceManager.detachCameraState { "proc" : 9 })");
}

TEST(LogicDeviceManager, ReadsUsersAndKinds)
{
    CReqMatrixGetCameraUsers users;
    EXPECT_EQ(Receive(users, R"({"result":true,"params":{"Users":[null,{"Name":"a"}]}})"), 0);
    ASSERT_EQ(users.out.users.size(), 1u);
    EXPECT_EQ(users.out.users[0].nIndex, 1);
    EXPECT_EQ(Receive(users, R"({"result":true,"params":{"Users":{"Name":"b"}}})"), 0);
    ASSERT_EQ(users.out.users.size(), 1u);
    EXPECT_STREQ(users.out.users[0].szName, "b");
    ChannelKindInfo kinds{};
    Read(Parse(R"({"info":{"Input":{"PTZ":[1,2],"SD":[3]},"Output":{"TV":[4]}}})"), kinds);
    EXPECT_EQ(kinds.ptz.size(), 2u);
    EXPECT_EQ(kinds.tv.at(0), 4);
    EXPECT_TRUE(kinds.bHasPTZ);
    Value written;
    Write(written, ChannelKindParam{2});
    Write(written, CameraConditionParam{6});
    EXPECT_EQ(written, Parse(R"({"type":"Output","condition":{"Type":"Compose"}})"));
}
