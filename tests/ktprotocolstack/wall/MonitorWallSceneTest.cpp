#include "ktprotocolstack/wall/MonitorWallScene.h"

#include "tests/Copies.h"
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
    ASSERT_TRUE(ReadMonitorWallScene(infos, &set.in.stuScene));
    const Value sent = Parse(TextOf(set))["params"]["infos"];
    EXPECT_EQ(sent["Blocks"]["B"]["CompositeScene"]["Mode"].asString(), "Split4");
    EXPECT_EQ(sent, Parse(kScene));
    set.in.stuScene.screens.clear();
    EXPECT_EQ(SentParams(set)["infos"]["Blocks"], Value(objectValue));
    CReqMonitorWallSetScene none;
    const Value empty = Parse(TextOf(none))["params"]["infos"];
    EXPECT_TRUE(empty.isMember("Blocks") && empty["Blocks"].isNull() && !empty["MonitorWall"].isMember("Blocks"));

    CReqMonitorWallGetWindowCount count;
    ASSERT_EQ(Receive(count, answer), 0);
    EXPECT_EQ(count.out.nCount, 3);
    EXPECT_EQ(count.out.nWindows[2], 2);
    Value many = Parse(answer);
    for (int i = 0; i < 305; ++i) many["params"]["infos"]["Blocks"][std::to_string(i)];
    ASSERT_EQ(Receive(count, many.toCompactString()), 0);
    EXPECT_EQ(count.out.nCount, 300);
}

TEST(MonitorWallScene, IsSentBackAsItWas)
{
    const std::string camera =
        R"({"Enable":true,"Address":"camera-17.building-4.example.org","Password":"a password of more than 31 letters",)"
        R"("Vendor":"Onvif","Hint":"Fast","ProtocolType":"Newer","HttpsPort":443,"Future":{"a":[1]},"VideoInputs":)"
        R"([{"Name":"n","ServiceType":"UDP","Caption":"c","Encrypt":{"level":"IFrame256","PSK":"p"}},{"Name":"m"}]})";
    const std::string screens = R"({"B":{"CompositeScene":{"Windows":[{"Source":{"DeviceInfo":)" + camera + "}}]}}}";
    CReqMonitorWallGetScene get;
    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"infos":{"MonitorWall":{"Enable":false,"Desc":"d"},"Blocks":)" +
                               screens + "}}}"),
              0);
    CReqMonitorWallSetScene set;
    CopyMonitorWallScene(&get.out.stuScene, &set.in.stuScene);
    const auto sent = [&] { return SentParams(set)["infos"]; };
    const auto sentCamera = [&] {
        return sent()["Blocks"]["B"]["CompositeScene"]["Windows"][0]["Source"]["DeviceInfo"];
    };
    EXPECT_EQ(sent()["MonitorWall"]["Desc"].asString(), "d");
    EXPECT_FALSE(sent()["MonitorWall"]["Enable"].asBool());
    EXPECT_EQ(sentCamera().toCompactString(), Parse(camera).toCompactString());

    auto& window = set.in.stuScene.screens.at(0).windows.at(0);
    split::SceneWindowInfo copy;
    CopySceneWindow(&window, &copy);
    window = copy;
    EXPECT_EQ(sentCamera().toCompactString(), Parse(camera).toCompactString());
    strcpy(window.stuSource.stuDeviceInfo.szIP, "10.0.0.1");
    window.stuSource.stuDeviceInfo.pstuVideoInputs[1].emServiceType = "UDP";
    Value changed = Parse(camera);
    changed["Address"] = "10.0.0.1";
    changed["VideoInputs"][1]["ServiceType"] = "UDP";
    EXPECT_EQ(sentCamera().toCompactString(), changed.toCompactString());
}

TEST(MonitorWallScene, ReportsChanges)
{
    CReqAttachMonitorWallScene attach;
    attach.SetRequestInfo({0x10, 3, 0});
    EXPECT_EQ(Sent(attach), R"(monitorWall.attachScene { "channel" : 0, "proc" : 19 })");
    CReqDetachMonitorWallScene detach;
    detach.SetProc(attach.GetProc());
    EXPECT_EQ(Sent(detach), R"(monitorWall.detachScene { "channel" : 0, "proc" : 19 })");
    CReqNotifyMonitorWallScene notify;
    const std::string method = R"({"method":"client.notifyMonitorWallScene","params":{"currentCollectionName":"c")";
    EXPECT_EQ(Receive(notify, method + R"(,"info":)" + kScene + "}}"), 0);
    EXPECT_EQ(notify.out.stuScene.screens.size(), 3u);
    EXPECT_EQ(notify.GetResultState(), 0);
    EXPECT_NE(Receive(notify, method + "}}"), 0);
    EXPECT_STREQ(notify.out.szCurrentCollection, "c");
    EXPECT_TRUE(notify.out.stuScene.screens.empty());
    EXPECT_NE(Receive(notify, R"({"method":"client.other","params":{"info":{}}})"), 0);
}

TEST(MonitorWallScene, IsCopied)
{
    ExpectCopies(CopyMonitorWallOutput, CopyMonitorWallBlock, CopyMonitorWallBlockShallow, CopyMonitorWall,
                 CopyMonitorWallScene, CopyMonitorWallGetSceneParam, CopyMonitorWallSetSceneParam);
    MonitorWallGetSceneInfo from{}, to{};
    ASSERT_TRUE(ReadMonitorWallScene(Parse(kScene), &from.stuScene));
    from.stuScene.stuWall.bDisabled = 1;
    CopyMonitorWallGetSceneInfo(&from, &to);
    EXPECT_EQ(to.stuScene.screens.size(), 3u);
    EXPECT_EQ(to.stuScene.stuWall.blocks.size(), 2u);
    EXPECT_TRUE(to.stuScene.stuWall.bDisabled);
}

TEST(MonitorWallScene, ReadsAndWritesWalls)
{
    MonitorWallInfo wall{};
    ASSERT_TRUE(ReadMonitorWall(Parse(R"({"Blocks":[{"Name":"b","Delay":3,"PowerSchedule":)"
                                      R"([["1 01:00:00-02:00:00","x","1 03:00:00-04:00:00"]]}]})"),
                                &wall));
    EXPECT_TRUE(wall.bDisabled);
    EXPECT_EQ(wall.blocks.at(0).stuPowerSchedule[0][0].nEndHour, 2);
    EXPECT_EQ(wall.blocks[0].stuPowerSchedule[0][2].nEndHour, 0);
    Value same;
    ASSERT_TRUE(WriteMonitorWall(same, &wall));
    EXPECT_FALSE(same.isMember("Enable"));
    EXPECT_EQ(same["Blocks"][0]["Delay"].asInt(), 3);
    wall.original = nullptr;
    const auto place = [](const void* member) { return reinterpret_cast<uintptr_t>(member); };
    wall.blocks[0].dwSize = uint32_t(place(&wall.blocks[0].nDelay) - place(&wall.blocks[0]));  // an older version
    Value written;
    ASSERT_TRUE(WriteMonitorWall(written, &wall));
    EXPECT_EQ(written["Enable"], Value(false));
    EXPECT_EQ(written["Blocks"][0]["Name"].asString(), "b");
    EXPECT_EQ(written["Blocks"][0]["Delay"].asInt(), 0);
}

TEST(MonitorWallScene, IsReadWholeOrNotAtAll)
{
    Value answer = Parse(R"({"result":true,"params":{"infos":)" + kScene + "}}");
    Value& infos = answer["params"]["infos"];
    infos["Blocks"]["B"]["CompositeScene"]["Windows"][0]["Source"]["DeviceInfo"]["VideoInputs"][40000] = 0;
    CReqMonitorWallGetScene get;
    EXPECT_EQ(Receive(get, answer.toCompactString()), QX_ERROR_ANSWER);
    EXPECT_TRUE(get.out.stuScene.stuWall.blocks.empty());
    MonitorWallSceneInfo scene{};
    EXPECT_FALSE(ReadMonitorWallScene(infos, &scene));
    EXPECT_TRUE(scene.screens.empty() && scene.stuWall.blocks.empty());
}
