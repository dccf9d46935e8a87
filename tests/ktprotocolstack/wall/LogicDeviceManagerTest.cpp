#include "ktprotocolstack/wall/LogicDeviceManager.h"

#include "tests/Copies.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

TEST(LogicDeviceManager, SendsAndReads)
{
    Echo::ExpectAll<AddCameraResult, AddCameraByDeviceInfo, CameraStateNotifyInfo, GroupUniqueChannels>();
    ExpectCopies(CopyAddCameraEntry, CopyAddCameraList, CopyAddCameraResult, CopyAddCameraResultList,
                 CopyDeviceCameraEntry, CopyDeviceCameraResult, CopyAddCameraByDeviceParam, CopyAddCameraByDeviceInfo,
                 CopyCameraUsersParam, CopyCameraUsersList, CopyCameraStateParam, CopyCameraStateList,
                 CopyAttachCameraStateParam, CopyMatrixCameraInfo, CopyMatrixCameraList, CopyMatrixCameraSetParam,
                 CopyChannelCountInfo, CopyChannelCountPair);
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
    open.SetRequestInfo({1, 2, 9});
    EXPECT_FALSE(Parse(TextOf(open)).isMember("object"));
    EXPECT_NE(Receive(open, R"({"result":0})"), 0);
    CReqLogicDeviceGetVideoInputInfo untyped;
    EXPECT_EQ(Receive(untyped, R"({"result":true,"params":{"VideoInputBandWidthInfo":{"BandWidthLeft":1}}})"), 0);
    EXPECT_EQ(untyped.out.dbLeft, 0);
    EXPECT_EQ(Sent(*std::make_unique<CReqLogicDeviceManagerAdd>()), "");
    EXPECT_EQ(Sent(*std::make_unique<CReqMatrixSetCamera>()), "");
}

TEST(LogicDeviceManager, AddsCamerasOfDevices)
{
    ReqLogicByDeviceManagerAdd add;
    EXPECT_EQ(Sent(add), "");
    add.in.cameras = {{.nUniqueChannel = 7, .nChannel = 1}};
    strcpy(add.in.stuDeviceInfo.szIP, "10.0.0.1");
    const Value sent = Parse(TextOf(add))["params"];
    EXPECT_EQ(sent["DeviceInfo"]["Address"].asString(), "10.0.0.1");
    EXPECT_EQ(sent["cameras"][0]["uniqueChannel"].asInt(), 7);

    ReqLogicByGroupManagerAdd groups;
    EXPECT_EQ(Sent(groups), "");
    groups.in.groups.resize(2);
    groups.in.groups[1].cameras.resize(1);
    const Value group = Parse(TextOf(groups))["params"]["group"];
    EXPECT_TRUE(group[0].isMember("cameras") && group[0]["cameras"].isNull());
    EXPECT_TRUE(group[1]["DeviceInfo"].isMember("VendorAbbr"));
    EXPECT_EQ(Receive(groups, R"({"result":true,"params":{"group":[{},{"cameras":[{"failedCode":4}]}]}})"), 0);
    EXPECT_EQ(groups.out.value[1].cameras[0].nFailedCode, 4u);
    EXPECT_NE(Receive(groups, R"({"result":true,"params":{"group":[{},{}]}})"), 0);
    EXPECT_NE(Receive(groups, R"({"result":true,"params":{"group":[{}]}})"), 0);

    EXPECT_EQ(groups.out.value.size(), 2u);

    CameraGroupList read;
    storage::RemoteDeviceVideoInputParam input{};
    storage::RemoteDeviceParam& device = read.groups.emplace_back().stuDeviceInfo;
    device.pstuVideoInputs = &input;
    device.nMaxVideoInputs = 1;
    EXPECT_TRUE(ParseCameraGroups(Parse(R"({"group":[{"Cameras":[{"Type":"Cascade"}],)"
                                        R"("DeviceInfo":{"VideoInputs":[{"Name":"i"}]}},{"DeviceInfo":{"Port":5}}]})"),
                                  &read));
    EXPECT_EQ(read.groups.at(0).cameras.at(0).emType, 7);
    EXPECT_EQ(read.groups.at(1).stuDeviceInfo.nPort, 5);
    EXPECT_STREQ(input.szName, "i");
    EXPECT_TRUE(ParseCameraGroups(Value(), &read));
    EXPECT_TRUE(read.groups.empty());

    GroupUniqueChannelsList channels;
    channels.groups.emplace_back().uniqueChannels.resize(2000);
    Value written;
    EXPECT_TRUE(PackGroupUniqueChannels(&channels, written));
    EXPECT_EQ(written["group"][0]["uniqueChannels"].size(), 1024u);
}

TEST(LogicDeviceManager, CopiesADeviceWithAllThatWasTold)
{
    const Value told = Parse(R"({"Address":"10.0.0.5","Mac":"aa:bb","HttpsPort":443,"New":1})");
    AddCameraByDeviceParam read{}, copy{};
    read.dwSize = copy.dwSize = sizeof read;
    read.stuDeviceInfo.dwSize = copy.stuDeviceInfo.dwSize = sizeof read.stuDeviceInfo;
    storage::ParseDeviceInfo(told, read.stuDeviceInfo);
    CopyAddCameraByDeviceParam(&read, &copy);
    Value sent;
    storage::PackDeviceInfo(sent, copy.stuDeviceInfo);
    EXPECT_EQ(sent, told);
}

TEST(LogicDeviceManager, BeginsWithAnEmptyCamera)
{
    alignas(MatrixCameraEntry) char memory[sizeof(MatrixCameraEntry)];
    std::memset(memory, 'x', sizeof memory);
    MatrixCameraEntry* const camera = new (memory) MatrixCameraEntry;
    Value found, expected;
    Write(found, *camera);
    Write(expected, MatrixCameraEntry{});
    EXPECT_EQ(found, expected);
    EXPECT_TRUE(camera->bHasDevice == 0 && camera->nStreamType == 0);
    std::destroy_at(camera);
}

TEST(LogicDeviceManager, GivesCamerasToTheApplication)
{
    MatrixCameraEntry entry{}, back{};
    Read(Parse(R"({"Name":"n","Channel":2,"Type":"Matrix","VideoStream":"Extra2","Enable":true,)"
               R"("DeviceInfo":{"Address":"a","VideoInputs":[{"Name":"i"}]}})"),
         entry);
    MatrixCameraInfo info{};
    storage::RemoteDeviceVideoInputParam input{};
    info.stuDeviceInfo.pstuVideoInputs = &input;
    info.stuDeviceInfo.nMaxVideoInputs = 1;
    ConvertCameraEntryToInfo(entry, info);
    EXPECT_EQ(info.nStreamType, 3);
    EXPECT_EQ(info.emType, ConvertStringToMatrixCameraType("Matrix"));
    EXPECT_STREQ(input.szName, "i");
    ConvertCameraInfoToEntry(info, back);
    EXPECT_STREQ(back.szName, "n");
    EXPECT_EQ(ConvertMatrixCameraTypeToString(back.emType), "Matrix");
    EXPECT_STREQ(back.stuDevice.szAddress, "a");
    EXPECT_STREQ(back.stuDevice.stuVideoInputs.at(0).szName, "i");

    Value had, sent;
    Write(had, entry);
    info.stuDeviceInfo.pstuVideoInputs = nullptr;
    ConvertCameraInfoToEntry(info, back);
    Write(sent, back);
    EXPECT_EQ(sent.toCompactString(), had.toCompactString());
}

TEST(LogicDeviceManager, TellsWhatIsLeftAfterAWrongPassword)
{
    CReqLogicDeviceManagerModifyPassword modify;
    EXPECT_NE(Receive(modify, R"({"result":false,"error":{"code":285409281,"detail":{"remainModifyTimes":2}}})"), 0);
    EXPECT_EQ(modify.out.nErrorCode, 0x80000007);
    EXPECT_EQ(modify.out.nRemainModifyTimes, 2u);
    EXPECT_EQ(modify.out.nRemainLockSeconds, uint32_t(-1));
}

TEST(LogicDeviceManager, ReportsCameraStates)
{
    CReqLogicDevAttach attach;
    EXPECT_TRUE(Parse(TextOf(attach)).isMember("object"));
    EXPECT_EQ(Receive(attach, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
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
    CReqLogicGetCameraState get;
    EXPECT_EQ(Sent(get), "LogicDeviceManager.getCameraState null");
    get.in.nCount = 2000;
    EXPECT_EQ(SentParams(get)["uniqueChannels"].size(), 1024u);
    get.in.bAll = 1;
    EXPECT_EQ(SentParams(get)["uniqueChannels"], Parse("[-1]"));
    EXPECT_NE(Receive(get, R"({"result":false,"params":{"states":[{}]}})"), 0);
    EXPECT_EQ(get.out.states.size(), 1u);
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
    EXPECT_EQ(Receive(users, R"({"result":true,"params":{"Users":"b"}})"), 0);
    EXPECT_TRUE(users.out.users.empty());
    EXPECT_EQ(Receive(users, R"({"result":true})"), 0);
    EXPECT_EQ(users.out.users.size(), 1u);

    Value given = Parse(R"({"info":{"Output":{"TV":[4]}},"channelCountInfo":{"MaxLocal":8}})");
    given["info"]["Input"]["PTZ"][69] = 0x10005;
    ChannelKindInfo kinds{};
    EXPECT_TRUE(ParseChannelKindInfo(given, &kinds));
    EXPECT_EQ(kinds.nPTZCount, 64);
    EXPECT_EQ(kinds.nPTZCountEx, 70);
    EXPECT_EQ(kinds.nPTZEx[69], 5);
    EXPECT_EQ(kinds.nTV[0], 4);
    EXPECT_TRUE(kinds.bHasPTZ && kinds.bHasPTZEx);
    LocalChannelLimitInfo limit{};
    EXPECT_TRUE(ParseMaxLocalChannels(given, &limit));
    EXPECT_EQ(limit.nMaxLocal, 8);
    Value written;
    const ChannelKindParam kind{.emKind = 2};
    const CameraConditionParam condition{.emType = 6};
    EXPECT_TRUE(PackChannelKindType(&kind, written) && PackCameraConditionType(&condition, written));
    EXPECT_EQ(written, Parse(R"({"type":"Output","condition":{"Type":"Compose"}})"));
}
