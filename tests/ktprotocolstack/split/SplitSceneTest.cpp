#include "ktprotocolstack/split/SplitScene.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::split;

TEST(SplitScene, ReadsAndWritesScreens)
{
    CReqSplitGetSceneEx get;
    EXPECT_EQ(Sent(get), R"(split.getScene { "channel" : 0 })");
    const std::string content(500, 'x');
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"infos":{"Mode":"Split4","Windows":[{"WindowID":1,"Source":{)"
                           R"("VideoStream":"Auto","UniqueChannel":3,"SRect":[0,0,0,1],"DeviceInfo":{"Name":"n"}},)"
                           R"("OSD":[{"Content":")" +
                               content + R"(","Type":"Date"},null]},{}]}}})"),
              0);
    const split::CompositeScreenInfo& screen = get.out.stuScene;
    EXPECT_EQ(screen.emSplitMode, 4);
    ASSERT_EQ(screen.windows.size(), 2u);
    EXPECT_EQ(screen.windows[0].stuSource.emVideoStream, -1);
    EXPECT_STREQ(screen.windows[0].stuSource.stuDeviceInfo.szName, "n");
    ASSERT_EQ(screen.windows[0].osd.size(), 2u);
    EXPECT_EQ(screen.windows[0].osd[0].byType, 0);

    Value written;
    EXPECT_TRUE(split::WriteCompositeScreen(written, &screen));
    const Value& first = written["Windows"][0];
    EXPECT_EQ(first["OSD"][0], Parse(R"({"Content":")" + content + R"(","Type":"Date"})"));
    EXPECT_EQ(first["Source"]["UniqueChannel"].asInt(), 3);
    EXPECT_EQ(written["Windows"][1], Value(objectValue));

    Value fresh;
    Write(fresh, split::SceneWindowInfo{});
    EXPECT_EQ(fresh["Source"], Parse(R"({"AudioChannel":0,"AudioStream":"Main","ControlID":"","Enable":false,)"
                                     R"("Interval":0,"VideoChannel":0,"VideoStream":"Main"})"));
    EXPECT_EQ(fresh["OSD"], Value(arrayValue));
}

TEST(SplitScene, FollowsTours)
{
    CReqSplitAttachTour attach;
    attach.SetRequestInfo({0x10, 3, 0});
    EXPECT_EQ(Sent(attach), R"(split.attachTour { "channel" : 0, "proc" : 19 })");
    EXPECT_EQ(Receive(attach, "{}"), 0);
    EXPECT_EQ(attach.GetProc(), 19u);
    CReqSplitNotifySplitTour notice;
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifySplitTourStatus","params":{"info":{"window":2,)"
                              R"("status":"stop","source":{"Device":"d"}}}})"),
              0);
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifySplitTourStatus","params":{}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(notice.out.emStatus, ConvertStringToTourStatus("stop"));
    EXPECT_STREQ(notice.out.stuSource.szDevice, "d");
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifySplitTourStatus","params":{"info":{"status":"Start"}}})"), 0);
    EXPECT_EQ(notice.out.emStatus, 0);
    EXPECT_STREQ(notice.out.stuSource.szDevice, "");
    CReqSplitDetachTour detach;
    detach.in.value = 19;
    EXPECT_EQ(Sent(detach), R"(split.detachTour { "channel" : 0, "proc" : 19 })");
}

TEST(SplitScene, CopiesBetweenVersions)
{
    ExpectCopies(CopySplitCompositeSceneInfo, CopySplitAttachTourParam);
}

TEST(SplitScene, NamesStreams)
{
    std::string name;
    EXPECT_TRUE(GetSplitStreamTypeName(7, name));
    EXPECT_EQ(name, "Auto");
    int32_t type = 0;
    EXPECT_FALSE(ParseSplitStreamTypeName(nullptr, &type));
    EXPECT_TRUE(ParseSplitStreamTypeName("Multiplay", &type));
    EXPECT_EQ(type, 6);
}
