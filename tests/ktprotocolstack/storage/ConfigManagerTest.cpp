#include "ktprotocolstack/storage/ConfigManager.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(ConfigManager, ComesBack)
{
    Echo::ExpectAll<RemoteChannelInfo, MediaEncryptConfig>();
}

TEST(ConfigManager, NamesItsTables)
{
    CReqConfigInstance instance;
    EXPECT_EQ(Sent(instance), "configManager.factory.instance");
    EXPECT_EQ(Receive(instance, R"({"result":12})"), 0);
    EXPECT_EQ(instance.GetObject(), 12u);
    CReqConfigDestroy destroy;
    EXPECT_TRUE(Parse(TextOf(destroy)).isMember("object"));
    CReqConfigInstanceNew instanceNew;
    EXPECT_EQ(Sent(instanceNew), "configManager.factory.instance null");
    CReqConfigDestroyNew destroyNew;
    EXPECT_EQ(Sent(destroyNew), "configManager.destroy null");

    CReqConfigRestore restore;
    EXPECT_EQ(TextOf(restore), "");
    restore.in.strNames = " a &&b&&";
    EXPECT_EQ(Parse(TextOf(restore))["params"]["names"], Parse(R"(["a","b",""])"));
    CReqConfigRestoreExcept except;
    EXPECT_EQ(TextOf(except), "");
    const std::string name(200, 'n');  // a table that did not fit would be restored
    except.in.strNames = "a&&" + name;
    EXPECT_EQ(Parse(TextOf(except))["params"]["names"], Parse(R"(["a",")" + name + "\"]"));
    CReqConfigGetMemberNames names;
    names.in.value = "t";
    EXPECT_EQ(Sent(names), R"(configManager.getMemberNames { "name" : "t" })");
    EXPECT_EQ(Receive(names, R"({"result":true,"params":{"names":["a",5]}})"), 0);
    EXPECT_EQ(names.out.value, (std::vector<std::string>{"a", ""}));
}

TEST(ConfigManager, TellsOfChanges)
{
    ReqAttachConfigChange attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(SentParams(attach), Parse(R"({"name":null,"proc":6})"));
    attach.in.strName = "t";
    EXPECT_EQ(Parse(TextOf(attach))["params"], Parse(R"({"name":"t","proc":6})"));
    const char* change = R"({"method":"client.notifyConfigChange","params":{"name":"t"}})";
    EXPECT_EQ(Receive(attach, change), 0);
    EXPECT_EQ(attach.out["name"].asString(), "t");
    ReqConfigChangeNotify notice;
    EXPECT_EQ(Receive(notice, change), 0);
    EXPECT_EQ(Receive(notice, "{}"), QX_ERROR_ANSWER);
    ReqDetachConfigChange detach;
    detach.in = {{"t"}, 6};
    EXPECT_EQ(Parse(TextOf(detach))["params"], Parse(R"({"name":"t","proc":6})"));
}

TEST(ConfigManager, TakesPackages)
{
    CReqConfigPackExport request;
    EXPECT_EQ(Sent(request), "configManager.exportPackConfig null");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"length":2}})" + std::string("\1\2\0", 3)), 0);
    EXPECT_EQ(request.package, (ByteList{1, 2}));
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"length":2000}})"), QX_ERROR_ANSWER);
    CReqConfigPackImport import;
    import.in = {7, 1};
    EXPECT_EQ(Parse(TextOf(import))["params"], Parse(R"({"length":7,"Type":1})"));
}

TEST(ConfigManager, ReadsAndWritesTables)
{
    CReqConfigRemoteChannel set(false);
    EXPECT_STREQ(set.GetMethod(), "configManager.setConfig");
    EXPECT_EQ(Parse(TextOf(set))["params"], Parse(R"({"name":"RemoteChannel","table":null})"));
    set.in.stuChannels = {{1, "a", 2}, {1, "", 3}, {0, "b", 4}, {1, "", 5}};
    EXPECT_EQ(Parse(TextOf(set))["params"]["table"],
              Parse(R"([{"Enable":true,"Device":"a","Channel":2},null,{"Enable":false,"Device":"b","Channel":4}])"));
    set.in.nChannel = 0;
    EXPECT_EQ(Parse(TextOf(set))["params"]["table"]["Device"].asString(), "a");
    set.in.stuChannels[0].szDevice[0] = 0;
    EXPECT_EQ(Parse(TextOf(set))["params"]["table"], Parse(R"({"Enable":true,"Device":"","Channel":2})"));
    CReqConfigRemoteChannel get;
    get.in.nChannel = 2;
    EXPECT_EQ(Parse(TextOf(get))["params"], Parse(R"({"name":"RemoteChannel","channel":2})"));
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"table":{"Device":"a"}}})"), 0);
    ASSERT_EQ(get.out.size(), 1u);
    EXPECT_STREQ(get.out[0].szDevice, "a");
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"table":[null,{"Device":"b"}]}})"), 0);
    EXPECT_TRUE(get.out.empty());
    get.in.nChannel = -1;
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"table":[null,{"Device":"b"}]}})"), 0);
    ASSERT_EQ(get.out.size(), 2u);
    EXPECT_STREQ(get.out[1].szDevice, "b");
    set.in = {-1, get.out};
    set.in.stuChannels[1].szDevice[0] = 0;
    EXPECT_EQ(Parse(TextOf(set))["params"]["table"], Parse(R"([null,{"Device":""}])"));

    CReqConfigRemoteDevice devices;
    EXPECT_EQ(Parse(TextOf(devices))["params"]["name"].asString(), "RemoteDevice");
    devices.in.strDeviceID = "x";
    EXPECT_EQ(Parse(TextOf(devices))["params"]["name"].asString(), "RemoteDevice.x");
    EXPECT_EQ(Receive(devices, R"({"result":true,"params":{"table":{"b":{"Port":5},"a":{"Port":6},"c":null}}})"), 0);
    ASSERT_EQ(devices.out.stuDevices.size(), 2u);
    EXPECT_STREQ(devices.out.stuDevices[0].szID, "a");
    EXPECT_EQ(devices.out.stuDevices[0].nPort, 6);
    Value huge = Parse(R"({"result":true})");
    huge["params"]["table"]["a"]["VideoInputs"][59999] = 0;
    EXPECT_EQ(Receive(devices, huge.toCompactString()), QX_ERROR_ANSWER);
    EXPECT_NE(Receive(devices, R"({"result":false})"), 0);
    EXPECT_TRUE(devices.out.stuDevices.empty());

    CReqConfigMonitorWall walls;
    EXPECT_EQ(Parse(TextOf(walls))["params"], Parse(R"({"name":"MonitorWall"})"));
    EXPECT_EQ(Receive(walls, R"({"result":true,"params":{"table":[{"Enable":false,"Blocks":[{}]},)"
                             R"({"Name":"w","Blocks":[{"CompositeID":"1"},{"CompositeID":"2"}]}]}})"),
              0);
    ASSERT_EQ(walls.out.stuBlocks.size(), 2u);
    EXPECT_EQ(walls.out.stuBlocks[1].strWallName + walls.out.stuBlocks[1].strCompositeID, "w2");
    CReqGetMediaEncryptConfig media;
    EXPECT_EQ(Parse(TextOf(media))["params"], Parse(R"({"name":"MediaEncrypt"})"));
    EXPECT_EQ(Receive(media, R"({"result":true,"params":{"table":{"PrivateMediaEncrypt":{"KeyFrameEncrypt":)"
                             R"({"Algorithm":"SM4-OFB"}}}}})"),
              0);
    EXPECT_EQ(Receive(media, R"({"result":true,"params":{"table":[5]}})"), 0);
    EXPECT_EQ(media.out.value.emAlgorithm, 2);
    ExpectSturdy<CReqConfigRemoteChannel>(R"({"result":true,"params":{"table":[null,{"Device":"b","Channel":1}]}})");
    ExpectSturdy<CReqConfigRemoteDevice>(R"({"result":true,"params":{"table":{"b":{"Port":5}}}})");
    ExpectSturdy<CReqConfigMonitorWall>(
        R"({"result":true,"params":{"table":[{"Enable":true,"Name":"w","Blocks":[{"CompositeID":"1"}]}]}})");
}

TEST(ConfigManager, CopiesBetweenVersions)
{
    ExpectCopies(CopyConfigRestoreParam, CopyConfigRestoreExceptParam, CopyMonitorWallBlockInfo);
}
