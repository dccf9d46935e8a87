#include "ktprotocolstack/devices/AsyncDeviceManager.h"
#include "ktprotocolstack/devices/Cascade.h"
#include "ktprotocolstack/devices/RemoteDeviceManager.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(RemoteDevices, ComesBack)
{
    using namespace AsyncDeviceManager;
    Echo::ExpectAll<DeviceStateNotifyInfo, AddDeviceNotifyInfo, AddDeviceParam, AddCustomDeviceParam,
                    AddCustomDeviceResult, GetAddDeviceInfoParam, GetAddDeviceInfoResult, AsyncDeviceInfo,
                    AsyncChannelInfo, AsyncChannelInfoEx, AsyncDeviceInfoEx, SetConnectChannelParam,
                    SetDeviceChannelInfoParam, RemoteDeviceQueryParam, RemoteDeviceManagerCaps>();
}

TEST(RemoteDevices, SendsAndReads)
{
    using namespace AsyncDeviceManager;
    ExpectRequests({
        {Try<CReqAddDevice>, "AsyncDeviceManager.addDevice", R"({"urls":["a","b"]})", R"({"taskID":7})"},
        {Try<CReqAddCustomDevice>, "AsyncDeviceManager.addCustomDevice",
         R"({"Port":80,"Address":"a","UserName":"u","Password":"p","ProtocolType":"Private","RemoteChannels":[1],
            "VideoInputs":{"MainStreamUrl":"m","ExtraStreamUrl":"e","ServiceType":1}})",
         R"({"logicChannel":[3,4],"DeviceID":"d"})"},
        {Try<CReqGetAddDeviceInfo>, "AsyncDeviceManager.getAddDeviceInfo", R"({"taskID":7,"index":[0,1]})",
         R"({"list":[{"deviceID":"d","url":"u","AddState":"Success","code":0}]})"},
        {Try<CReqCancelTask>, "AsyncDeviceManager.cancelTask", R"({"taskID":7})"},
        {Try<CReqConfirmTask>, "AsyncDeviceManager.confirmTask", R"({"taskID":7})"},
        {Try<CReqRemoveDevice>, "AsyncDeviceManager.removeDevice", R"({"deviceIDs":["a"]})"},
        {Try<CReqGetDeviceInfo>, "AsyncDeviceManager.getDeviceInfo", R"({"deviceIDs":["a"]})", R"({"info":[]})", "{}"},
        {Try<CReqGetChannelInfo>, "AsyncDeviceManager.getChannelInfo", R"({"deviceID":"a"})", R"({"info":[]})", "{}"},
        {Try<CReqSetConnectChannel>, "AsyncDeviceManager.setConnectChannel", R"({"deviceID":"a","channels":[1,2]})"},
        {Try<CReqSetDeviceChannelInfo>, "AsyncDeviceManager.setChannelInfo",
         R"({"deviceID":"a","remoteChannel":1,"name":"n","detail":"d","mainStreamUrl":"u","ChannelID":"c",
            "VideoImageChannelID":"v"})"},
        {Try<CReqSetConnectChannel>, "AsyncDeviceManager.setConnectChannel", R"({"deviceID":"a","channels":[]})"},
        {Try<CReqSetDeviceChannelInfo>, "AsyncDeviceManager.setChannelInfo",
         R"({"deviceID":"a","remoteChannel":1,"name":"n"})"},
        {Try<CReqCascadeInstance>, "cascade.factory.instance"},
        {Try<CReqCascadeDestroy>, "cascade.destroy"},
        {Try<CReqCascadeSearch>, "cascade.search", R"({"deviceSerialNo":null,"condition":null})"},
        {Try<CReqCascadeGetMatrixTree>, "cascade.getTree", R"({"level":3})"},
        {Try<CReqCascadeGetSuperiorList>, "cascade.getSuperiorList"},
        {Try<CReqRemoteDeviceManagerDestroy>, "RemoteDeviceManager.destroy"},
        {Try<CReqGetVirtuanChannelRange>, "ChannelManager.getVirtualChannels", "null", R"({"Channels":[1,64]})"},
    });
    CReqAddDevice add;
    EXPECT_EQ(Receive(add, R"({"result":true,"taskID":7})"), 0);
    EXPECT_EQ(add.out.nTaskID, 7u);
    EXPECT_NE(Receive(add, R"({"result":"yes","taskID":8})"), 0);

    CReqAddCustomDevice custom;
    EXPECT_EQ(Receive(custom, R"({"result":"no","params":{}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(custom, R"({"result":true})"), QX_ERROR_ANSWER);
    CReqRemoveDevice remove;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.nDeviceNum = 1100;
    remove.in.szDeviceIDs[0][0] = 'a';
    EXPECT_EQ(SentParams(remove)["deviceIDs"].size(), 1024u);

    CReqGetDeviceInfoEx devices;
    devices.in.nDeviceNum = -1;
    EXPECT_EQ(SentParams(devices)["deviceIDs"].size(), 32u);
    devices.out.nMaxCount = 5;
    EXPECT_EQ(Receive(devices, R"({"result":true,"params":{"info":[{},{},{}]}})"), 0);
    EXPECT_EQ(devices.out.nRetCount, 3);
    AsyncChannelInfoEx channels[2]{};
    AsyncDeviceInfoEx device{};
    device.nMaxChannelCount = 2;
    device.pstuChannels = channels;
    devices.out.nMaxCount = 1;
    devices.out.pstuEntries = &device;
    EXPECT_EQ(Receive(devices, R"({"result":true,"params":{"info":[{"deviceID":"a","online":256,"macs":["m"],
        "DeviceAttribute":"AssistantAttr","channels":[{"netServerType":3,"ProtocolType":"Rtsp"},
        {"netServerType":4,"ProtocolType":"RTSP"},{}]},{}]}})"),
              0);
    EXPECT_EQ(devices.out.nRetCount, 1);
    EXPECT_TRUE(device.nOnline == 256 && device.nMacNum == 1 && device.emDeviceAttribute == 2);
    EXPECT_EQ(device.nRetChannelCount, 2);
    EXPECT_TRUE(channels[0].nNetServerType == 3 && channels[0].emProtocolType == 3);
    EXPECT_TRUE(channels[1].nNetServerType == -1 && channels[1].emProtocolType == 0);

    CReqRemoteDeviceManagerInstance instance;
    EXPECT_FALSE(Parse(TextOf(instance)).isMember("subClassID"));
    instance.pszSubClassID = "";
    EXPECT_TRUE(Parse(TextOf(instance)).isMember("subClassID"));
    Value root;
    EXPECT_TRUE(PackRemoteDeviceSubClassId("", root) && root.isNull());
    EXPECT_TRUE(PackRemoteDeviceSubClassId("s", root) && root["subClassID"].asString() == "s");
    instance.pszSubClassID = "s";
    EXPECT_EQ(Parse(TextOf(instance))["subClassID"].asString(), "s");
    CReqRemoteDeviceManagerGetDeviceInfo query;
    const Value sent = Parse(TextOf(query))["params"];
    EXPECT_TRUE(sent.isMember("device") && sent["device"].isNull() && sent["attribute"].isMember("Port"));
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"info":{"SerialNo":"5"}}})"), 0);
    EXPECT_STREQ(query.out.value.szSerialNo, "5");
    ExpectParses(ParseRemoteDeviceManagerCaps, R"({"caps":{"SupportedProtocolList":[{"Type":"Rtsp"}]}})");

    CReqGetVirtuanChannelRange range;
    for (const char* ends : {"[1,64]", "[5]"})
        EXPECT_EQ(Receive(range, std::string(R"({"result":true,"params":{"Channels":)") + ends + "}}"), 0);
    EXPECT_TRUE(range.out.nRangeStart == 5 && range.out.nRangeEnd == 0);
}

TEST(RemoteDevices, TellsOfTheirStates)
{
    using namespace AsyncDeviceManager;
    CReqDeviceStateAttach attach;
    attach.SetRequestInfo({3, 6, 0});
    EXPECT_EQ(Sent(attach), R"(AsyncDeviceManager.attachState { "proc" : 5 })");
    CReqDeviceStateDetach detach;
    detach.SetRequestInfo({3, 6, 0});
    EXPECT_EQ(Sent(detach), R"(AsyncDeviceManager.detachState { "proc" : 5 })");
    detach.SetProc(0);
    EXPECT_EQ(Sent(detach), R"(AsyncDeviceManager.detachState { "proc" : 0 })");
    CReqAddDeviceDetach other;
    other.SetProc(attach.GetProc());
    EXPECT_EQ(Sent(other), R"(AsyncDeviceManager.detachAddDevice { "proc" : 5 })");
    const char* const moved =
        R"({"method":"client.notifyAsyncDeviceState","params":{"NotifyType":"Remove","deviceID":["a","b"]}})";
    CReqDeviceStateNotify notify;
    EXPECT_EQ(Receive(notify, moved), 0);
    EXPECT_TRUE(notify.out.emNotifyType == 3 && notify.out.nDeviceNum == 2);
    EXPECT_EQ(Receive(attach, moved), 0);
    EXPECT_EQ(attach.out.nDeviceNum, 2);
    CReqAddDeviceNotify progress;
    EXPECT_NE(Receive(progress, moved), 0);
    EXPECT_EQ(Receive(progress, R"({"method":"client.notifyAsyncAddDevice","params":{"taskID":7,"AddState":"Stop"}})"),
              0);
    EXPECT_EQ(progress.out.emAddState, 5);
    CReqAddDeviceAttach watch;
    EXPECT_EQ(Receive(watch, R"({"result":0})"), 0);
}

TEST(RemoteDevices, StandInACascade)
{
    CReqCascadeGetMatrixTree tree;
    EXPECT_EQ(Receive(tree, R"({"result":true,"params":{"device":{"SerialNo":"A"},"children":[
        {"device":{"SerialNo":"B"}},{"children":[{"device":{"SerialNo":"C"}}]}]}})"),
              0);
    const auto& nodes = tree.out.stuNodes;
    ASSERT_EQ(nodes.size(), 3u);
    EXPECT_TRUE(nodes[0].strPath == ".A" && nodes[1].strPath == ".A.B" && nodes[2].strPath == ".A.C");
    EXPECT_EQ(nodes[2].nLevel, 2);

    // An older application knows nothing of the devices.
    struct OldNode
    {
        uint32_t dwSize;
        int32_t nLevel;
        char szPath[260];
    } old[3]{{sizeof(OldNode), 0, ""}, {sizeof(OldNode), 0, ""}, {7, 9, ""}};
    CascadeTreeResult given{.pstuEntries = reinterpret_cast<CascadeTreeNodeInfo*>(old), .nMaxCount = 2};
    tree.GetResult(&given);
    EXPECT_EQ(given.nRetCount, 2);
    EXPECT_TRUE(old[1].nLevel == 1 && std::string(old[1].szPath) == ".A.B" && old[2].nLevel == 9);
    const auto node = MakeRecord<CascadeTreeNodeInfo>();
    given = {.pstuEntries = node.get(), .nMaxCount = 1};
    tree.GetResult(&given);
    EXPECT_STREQ(node->stuDevice.szSerialNo, "A");

    CReqCascadeSearch search;
    search.in.pszDeviceSerialNo = "";
    search.in.stuCondition.pszChannelName = "c";
    EXPECT_EQ(SentParams(search), Parse(R"({"deviceSerialNo":"","condition":{"channelName":"c"}})"));
    const char* const devices = R"({"result":true,"params":{"devices":[{"SerialNo":"1"},null,{"SerialNo":"2"}]}})";
    EXPECT_EQ(Receive(search, devices), 0);
    storage::RemoteDeviceParam found[2]{};
    for (auto& param : found) param.dwSize = sizeof param;
    CascadeDeviceListResult list{.pstuEntries = found, .nMaxCount = 2};
    search.GetResult(&list);
    EXPECT_EQ(list.nRetCount, 2);
    EXPECT_STREQ(found[1].szSerialNo, "2");
    CReqCascadeGetSuperiorList superiors;
    EXPECT_EQ(Receive(superiors, devices), 0);
    superiors.GetResult(&list);
    EXPECT_TRUE(superiors.out.stuDevices.size() == 3 && !found[1].szSerialNo[0]);

    std::string deep = R"({"device":{}})";
    for (int i = 0; i < 200; ++i) deep = R"({"device":{},"children":[)" + deep + "]}";
    EXPECT_EQ(Receive(tree, R"({"result":true,"params":)" + deep + "}"), 0);
    EXPECT_EQ(tree.out.stuNodes.size(), 129u);
}

TEST(RemoteDevices, CopyBetweenVersions)
{
    using CopyDevices = void (*)(const CascadeDeviceListResult*, CascadeDeviceListResult*);
    using CopyNodes = void (*)(const CascadeTreeResult*, CascadeTreeResult*);
    ExpectCopies(CopyCascadeSearchCondition, CopyCascadeSearchParam, CopyCascadeTreeParam, CopyCascadeTreeNodeInfo,
                 CopyDevices(CopyCascadeListResult), CopyNodes(CopyCascadeListResult), CopyRemoteDeviceQueryParam,
                 CopyRemoteDeviceQueryResult);
}
