#include "ktprotocolstack/site/MasterSlaveTracker.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::site;

TEST(MasterSlaveTracker, ComesBack)
{
    Echo::ExpectAll<AddCalibratePointParam, CalibratePointsResult, MasterSlaveGroupInfo, MasterSlaveLinkParam,
                    MasterSlavePointTrackParam, MasterSlaveObjectTrackParam, MasterSlaveRectTrackParam,
                    MasterSlaveRectPtzParam, MasterSlaveTokenInfo, MasterSlaveShortPtzInfo, MasterSlavePtzInfo,
                    MasterSlaveRectInfo, MasterSlaveChannelParam, MasterSlaveTrackerCapsInfo>();
}

static void Choose(MasterSlaveMethodInfo& info, const std::string& method)
{
    info = {};
    ("masterSlaveTracker." + method).copy(info.method, sizeof info.method - 1);
}

TEST(MasterSlaveTracker, SendsByTheMethod)
{
    const std::pair<std::string, const char*> rows[] = {
        {"start", "null"},
        {"stop", "null"},
        {"selectPointTrack", R"({"point":[-5,6]})"},
        {"manualSelectObjectTrack", R"({"object":{"ObjectID":-1,"BoundingBox":[0,0,0,0]}})"},
        {"getCalibratePoints", "null"},
        {"calibrate", "null"},
        {"addCalibratePoint", R"({"slavePointEnable":false,"masterPoint":[0,0],"slavePoint":[3,4]})"},
        {"removeCalibratePoint", R"({"masterPoint":[-5,6]})"},
        {"markSceneMaxZoom", "null"},
    };
    CReqMainSub request;
    request.SetRequestInfo(1, 0, 3);
    EXPECT_EQ(TextOf(request), "");
    for (const auto& [method, params] : rows) {
        MasterSlaveMethodInfo mine;
        Choose(mine, method);
        Choose(request.in, method);
        EXPECT_EQ(TextOf(request), "") << method;
        ASSERT_TRUE(AllocMasterSlaveParams(&mine) && AllocMasterSlaveParams(&request.in));
        if (method == "manualSelectObjectTrack")
            mine.As<MasterSlaveObjectParam>()->objectId = -7;
        else if (auto* point = mine.As<MasterSlavePointInfo>())
            point->point = {-5, 6};
        else if (auto* added = mine.As<AddCalibratePointParam>())
            added->point.slavePoint = {3, 4};
        EXPECT_TRUE(CopyMasterSlaveParams(&mine, &request.in));
        EXPECT_EQ(Parse(TextOf(request)), Parse(R"({"session":1,"object":0,"id":3,"method":"masterSlaveTracker.)" +
                                                method + R"(","params":)" + params + "}"));
        EXPECT_TRUE(FreeMasterSlaveParams(&mine));
        EXPECT_FALSE(FreeMasterSlaveParams(&mine));
    }
    std::strcpy(request.in.method, "masterSlaveTracker.addCalibratePoint");  // with the record of another
    EXPECT_EQ(TextOf(request), "");
    Choose(request.in, "manualSelectObjectTrack");
    ASSERT_TRUE(AllocMasterSlaveParams(&request.in));
    std::strcpy(request.in.method, "masterSlaveTracker.selectPointTrack");  // whose record is as large
    EXPECT_EQ(TextOf(request), "");
    Choose(request.in, "novel");
    EXPECT_TRUE(AllocMasterSlaveParams(&request.in));
    EXPECT_EQ(Sent(request), "masterSlaveTracker.novel null");

    ExpectRequests({
        {Try<CReqMainSubGroupAttach>, "masterSlaveGroup.attach", R"({"group":1,"Channel":2})", R"({"SID":7})"},
        {Try<CReqMainSubGroupDetach>, "masterSlaveGroup.detach", R"({"SID":7})"},
    });
    CReqMainSubGroupAttach refused;
    EXPECT_NE(Receive(refused, R"({"result":false,"params":{"SID":7}})"), 0);
    EXPECT_EQ(refused.GetSID(), 0u);
}

TEST(MasterSlaveTracker, ReadsPointsWhateverTheResult)
{
    CReqMainSub request;
    EXPECT_FALSE(request.SetMethod(nullptr));
    EXPECT_TRUE(request.SetMethod("masterSlaveTracker.addCalibratePoint"));
    EXPECT_EQ(Receive(request, R"({"result":true})"), 1);
    EXPECT_EQ(Receive(request, R"({"params":{"slavePoint":[70000]}})"), 1);
    EXPECT_EQ(request.Deserialize(nullptr, 0), 0);
    EXPECT_EQ(request.GetResult(), 1);
    EXPECT_EQ(request.out.As<MasterSlavePointInfo>()->point.nX, 4464);

    Value many;
    many["result"] = false;
    for (int i = 0; i < 300; ++i) many["params"]["pointGroups"][i]["masterPoint"] = Parse("[1,2,9]");
    request.SetMethod("masterSlaveTracker.getCalibratePoints");
    EXPECT_EQ(Receive(request, many.toCompactString()), 1);
    EXPECT_EQ(request.GetResult(), 0);
    MasterSlaveMethodInfo mine;
    Choose(mine, "getCalibratePoints");
    ASSERT_TRUE(AllocMasterSlaveResult(&mine) && CopyMasterSlaveResult(&request.out, &mine));
    EXPECT_EQ(mine.As<CalibratePointsResult>()->count, 256);
    EXPECT_EQ(mine.As<CalibratePointsResult>()->points[255].masterPoint.nY, 2);
    EXPECT_TRUE(FreeMasterSlaveResult(&mine));

    request.SetMethod("masterSlaveTracker.stop");
    EXPECT_EQ(Receive(request, "{}"), 1);
    EXPECT_STREQ(request.out.method, "masterSlaveTracker.stop");
    EXPECT_FALSE(request.out.record);
}

TEST(MasterSlaveTracker, HasCodecsAndCopies)
{
    ExpectCopies(CopyMasterSlavePointInfo, CopyMasterSlaveObjectParam, CopyCalibratePointInfo,
                 CopyAddCalibratePointParam, CopyCalibratePointsResult);
    ExpectCodecs(ParseMasterSlaveGroupInfo, PackMasterSlaveGroupInfo,
                 R"({"Name":"n","Group":1,"MasterType":"Camera","Type":10,"Master":[{"Channel":1,"Serial":"s"}]})");
    ExpectCodecs(ParseMasterSlaveToken, PackMasterSlaveToken, R"({"token":3})");
    ExpectPacks(PackMasterSlaveLink, R"({"group":1,"slave":2,"master":3,"Channel":4})");
    ExpectPacks(PackMasterSlavePointTrack, R"({"token":1,"point":[2,3],"masterInfo":[4,5,6]})");
    ExpectPacks(PackMasterSlaveObjectTrack, R"({"token":1,"class":"c","objectID":2})");
    ExpectPacks(PackMasterSlaveRectTrack, R"({"token":1,"rect":[2,3,4,5],"Direction":6})");
    ExpectPacks(PackMasterSlaveRectPtz, R"({"Token":1,"Rect":[2,3,4,5],"PTZ":[6,7,8]})");
    ExpectPacks(PackMasterSlaveChannel, R"({"Channel":1})");
    ExpectParses(ParseMasterSlaveRect, R"({"Rect":[1,2,3,4]})");
    ExpectParses(ParseMasterSlaveTrackerCaps, R"({"role":"CloseUp","MasterSlaveTrack":{"Slaver":[{"Channel":2}]}})");
    ExpectParses(ParseMasterSlavePtz, R"({"ptz":[10,20]})", R"({"ptz":[10,20,0]})");
    ExpectParses(ParseMasterSlaveShortPtz, R"({"ptz":[1,2,70000,4]})", R"({"ptz":[1,2,4464]})");
    MasterSlavePtzInfo ptz{};
    EXPECT_FALSE(ParseMasterSlavePtz(Parse(R"({"ptz":{}})"), &ptz));
}

TEST(MasterSlaveTracker, TellsBothCountsOfAGroupInOneNumber)
{
    MasterSlaveGroupInfo group{};
    group.masterCount = 7;
    group.slaveCount = 2;
    group.masterType = 2;
    Value sent;
    Write(sent, group);
    EXPECT_EQ(sent["Type"].asInt(), 52);
    EXPECT_EQ(sent["Master"].size(), 5u);
    Read(Parse(R"({"Type":37,"Slaver":[{"Region":[[1,2],[3,4]]}]})"), group);
    EXPECT_EQ(group.masterCount, 3);
    EXPECT_EQ(group.slaveCount, 5);
    EXPECT_EQ(group.slaves[0].regionPointCount, 2);
    EXPECT_EQ(group.slaves[0].region[1].nY, 4);
    MasterSlaveTrackerCapsInfo caps{};
    Read(Parse(R"({"MasterSlaveTrack":{"Support":true}})"), caps);
    EXPECT_EQ(caps.supportMode, 3);
}
