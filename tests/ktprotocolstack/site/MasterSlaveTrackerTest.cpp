#include "ktprotocolstack/site/MasterSlaveTracker.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::site;

TEST(MasterSlaveTracker, ComesBack)
{
    Echo::ExpectAll<AddCalibratePointParam, CalibratePointsResult, MasterSlaveGroupInfo, MasterSlaveLinkParam,
                    MasterSlavePointTrackParam, MasterSlaveObjectTrackParam, MasterSlaveRectTrackParam,
                    MasterSlaveRectPtzParam, MasterSlaveTokenInfo, MasterSlaveShortPtzInfo, MasterSlavePtzInfo,
                    MasterSlaveRectInfo, MasterSlaveChannelParam, MasterSlaveTrackerCapsInfo>();
}

TEST(MasterSlaveTracker, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqMainSubStart>, "masterSlaveTracker.start"},
        {Try<CReqMainSubStop>, "masterSlaveTracker.stop"},
        {Try<CReqMainSubSelectPointTrack>, "masterSlaveTracker.selectPointTrack", R"({"point":[-5,6]})"},
        {Try<CReqMainSubManualSelectObjectTrack>, "masterSlaveTracker.manualSelectObjectTrack",
         R"({"object":{"ObjectID":7,"BoundingBox":[0,0,0,0]}})"},
        {Try<CReqMainSubGetCalibratePoints>, "masterSlaveTracker.getCalibratePoints", "null",
         R"({"pointGroups":[{"masterPoint":[1,2],"slavePoint":[3,4]}]})"},
        {Try<CReqMainSubCalibrate>, "masterSlaveTracker.calibrate"},
        {Try<CReqMainSubAddCalibratePoint>, "masterSlaveTracker.addCalibratePoint",
         R"({"slavePointEnable":true,"masterPoint":[1,2],"slavePoint":[3,4]})", R"({"slavePoint":[5,6]})"},
        {Try<CReqMainSubRemoveCalibratePoint>, "masterSlaveTracker.removeCalibratePoint", R"({"masterPoint":[1,2]})"},
        {Try<CReqMainSubMarkSceneMaxZoom>, "masterSlaveTracker.markSceneMaxZoom"},
        {Try<CReqMainSubGroupAttach>, "masterSlaveGroup.attach", R"({"group":1,"Channel":2})", R"({"SID":7})"},
        {Try<CReqMainSubGroupDetach>, "masterSlaveGroup.detach", R"({"SID":7})"},
    });
    CReqMainSubManualSelectObjectTrack track;
    track.in.objectId = -7;
    EXPECT_EQ(Parse(TextOf(track))["params"]["object"]["ObjectID"].asInt(), -1);
    EXPECT_TRUE(Parse(TextOf(track)).isMember("object"));
    Value many;
    many["result"] = true;
    for (int i = 0; i < 300; ++i) many["params"]["pointGroups"][i]["masterPoint"][0] = i;
    CReqMainSubGetCalibratePoints points;
    EXPECT_EQ(Receive(points, many.toCompactString()), 0);
    EXPECT_EQ(points.out.count, 256);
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
