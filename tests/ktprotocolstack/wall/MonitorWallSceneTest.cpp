#include "ktprotocolstack/wall/MonitorWallScene.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

namespace {

const std::string kScene =
    R"({"MonitorWall":{"Name":"w","Enable":true,"Blocks":[{"Name":"b","VideoOutputs":[{"Name":"o","Mode":{"Width":5}}]},)"
    R"({}]},"Blocks":{"B":{"CompositeScene":{"Mode":"Split4","Windows":[{"WindowID":3},{}]}},"A":{},"10":{}}})";

}  // namespace

TEST(MonitorWallScene, TravelsBothWays)
{
    Echo::ExpectAll<MonitorWallInfo, MonitorWallBlockInfo, MonitorWallOutputInfo>();
    CReqMonitorWallGetScene get;
    EXPECT_EQ(Sent(get), R"(monitorWall.getScene { "channel" : 0 })");
    get.SetRequestInfo({1, 2, 7});
    EXPECT_EQ(Sent(get), "monitorWall.getScene null");
    const std::string answer = R"({"result":true,"params":{"currentCollectionName":"c","infos":)" + kScene + "}}";
    ASSERT_EQ(Receive(get, answer), 0);
    ASSERT_EQ(Receive(get, answer), 0);
    const MonitorWallSceneInfo& scene = get.out.stuScene;
    ASSERT_EQ(scene.screens.size(), 3u);
    EXPECT_STREQ(scene.screens[0].szCompositeID, "10");
    EXPECT_STREQ(scene.screens[2].szCompositeID, "B");
    EXPECT_EQ(scene.screens[0].emSplitMode, 1);
    EXPECT_EQ(scene.screens[2].windows.at(0).nWindowID, 3);
    EXPECT_EQ(scene.stuWall.blocks.at(0).outputs.at(0).nWidth, 5);

    CReqMonitorWallSetScene set;
    Value infos;
    Write(infos, scene);
    Read(infos, set.in.value);
    const Value sent = Parse(TextOf(set))["params"]["infos"];
    EXPECT_EQ(sent["Blocks"]["B"]["CompositeScene"]["Mode"].asString(), "Split4");
    EXPECT_TRUE(sent["MonitorWall"]["Blocks"][1].isMember("VideoOutputs"));
    EXPECT_TRUE(sent["MonitorWall"]["Blocks"][1]["VideoOutputs"].isNull());
    CReqMonitorWallSetScene none;
    const Value empty = Parse(TextOf(none))["params"]["infos"];
    EXPECT_TRUE(empty.isMember("Blocks") && empty["Blocks"].isNull() && !empty["MonitorWall"].isMember("Blocks"));

    CReqMonitorWallGetWindowCount count;
    ASSERT_EQ(Receive(count, answer), 0);
    EXPECT_EQ(count.out.counts, (std::vector<int32_t>{0, 0, 2}));
}

TEST(MonitorWallScene, ReportsChanges)
{
    CReqAttachMonitorWallScene attach;
    attach.SetRequestInfo({0x10, 3, 0});
    EXPECT_EQ(Sent(attach), R"(monitorWall.attachScene { "channel" : 0, "proc" : 19 })");
    CReqDetachMonitorWallScene detach;
    detach.in.value = attach.GetProc();
    EXPECT_EQ(Sent(detach), R"(monitorWall.detachScene { "channel" : 0, "proc" : 19 })");
    CReqNotifyMonitorWallScene notify;
    const std::string method = R"({"method":"client.notifyMonitorWallScene","params":{"currentCollectionName":"c")";
    EXPECT_EQ(Receive(notify, method + R"(,"info":)" + kScene + "}}"), 0);
    EXPECT_EQ(notify.out.stuScene.screens.size(), 3u);
    EXPECT_NE(Receive(notify, method + "}}"), 0);
    EXPECT_NE(Receive(notify, R"({"method":"client.other","params":{"info":{}}})"), 0);
}
