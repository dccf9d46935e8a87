#include "ktprotocolstack/video/DevVideoAnalyse.h"

#include "ktprotocolstack/smartevents/ConflictEvents.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(VideoAnalysis, ComesBack)
{
    Echo::ExpectAll<VideoAnalyseStateInfo, SetTemplateImageParam, AnalyseObjectRegionParam, AnalyseResultParam,
                    VideoTrackInfo, LocatedArea>();
}

TEST(VideoAnalysis, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqVideoAnalyseStart>, "devVideoAnalyse.start"},
        {Try<CReqVideoAnalyseStop>, "devVideoAnalyse.stop"},
        {Try<CReqGetWaterLevelInfobyEvent>, "devVideoAnalyse.getWaterLevelInfobyEvent",
         R"({"channel":1,"PresetId":-2})"},
    });
    ExpectPacks(PackAnalyseResults, R"({"channel":1,"analyseResult":[],"frameSequence":2,"PhysicalLane":3})");
    ExpectPacks(PackAnalyseObjectRegions, R"({"channel":1,"object":[{"boundingBox":[1,2,3,4]}]})");
    CReqVideoAnalyseSetTemplateImage upload;
    EXPECT_EQ(Parse(TextOf(upload))["params"]["image"], Value(arrayValue));
    upload.in.dwImageNum = 40;
    EXPECT_EQ(Parse(TextOf(upload))["params"]["image"].size(), 32u);
}

TEST(VideoAnalysis, TakesTemplateImages)
{
    CReqVideoAnalyseGetTemplateImage request;
    request.in.szRule[0] = 'r';
    EXPECT_EQ(Sent(request), R"(devVideoAnalyse.getTemplateImage { "rule" : "r" })");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"image":[{"Length":1},{"Length":2,"Width":3}]}})" +
                                   std::string("\1\2\3\0", 4)),
              0);
    EXPECT_EQ(request.out.data, (ByteList{1, 2, 3}));
    EXPECT_EQ(request.out.stuImages[1].wWidth, 3);
    EXPECT_EQ(request.out.stuImages[1].dwSize, sizeof(TemplateImageInfo));
    Value many = Parse(R"({"result":true})");
    std::string bytes;
    for (int i = 0; i < 40; ++i) {
        many["params"]["image"][i]["Length"] = 1;
        bytes += char('A' + i);
    }
    EXPECT_EQ(Receive(request, many.toCompactString() + bytes + std::string(1, 0)), 0);
    EXPECT_EQ(request.out.dwImageNum, 40u);
    EXPECT_EQ(std::string(request.out.data.begin(), request.out.data.end()), bytes);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"image":[{"Length":2147483647},{"Length":2147483647},)"
                               R"({"Length":2}]}})"),
              QX_ERROR_ANSWER);
    EXPECT_TRUE(request.out.data.empty());
}

TEST(VideoAnalysis, FollowsItsOwnSubscription)
{
    const auto notify = [](const char* rest) {
        return std::string(R"({"method":"client.notifyVideoTrackInfo","params":{)") + rest + "}}";
    };
    CAttachVideoAnalyseTrackProc tracks;
    tracks.in.value = 3;
    EXPECT_EQ(Sent(tracks), R"(devVideoAnalyse.attachTrackProc { "channel" : 3 })");
    EXPECT_EQ(Receive(tracks, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(tracks.GetResultState(), 0);
    EXPECT_EQ(Receive(tracks, notify(R"("TrackInfo":[{"BoundingBox":[1,2,3,4],"ObjectTypes":[0,3,4,"1"]}])")), 0);
    EXPECT_EQ(tracks.out.stuTracks[0].stuBoundingBox.nBottom, 4);
    EXPECT_EQ(tracks.out.stuTracks[0].nObjectTypes[1], 3);
    EXPECT_EQ(tracks.out.stuTracks[0].nObjectTypes[2], -1);
    EXPECT_NE(Receive(tracks, notify(R"("SID":9,"TrackInfo":[])")), 0);
    EXPECT_EQ(tracks.out.nTrackNum, 1);
    EXPECT_EQ(Receive(tracks, notify(R"("SID":7,"TrackInfo":[{"Angle":[1,2,3,4,5]}])")), 0);
    EXPECT_EQ(tracks.out.stuTracks[0].stuBoundingBox.nBottom, 0);
    EXPECT_EQ(tracks.out.stuTracks[0].nAngle[2], 3);
    EXPECT_EQ(tracks.GetSID(), 7);
    EXPECT_EQ(tracks.GetResultState(), 1);
    CDetachVideoAnalyseTrackProc detach;
    EXPECT_TRUE(Parse(TextOf(detach)).isMember("object"));
    detach.in.SID = -5;
    EXPECT_EQ(Sent(detach), R"(devVideoAnalyse.detachTrackProc { "SID" : -5 })");

    CReqAttachVideoAnalyseState state;
    EXPECT_EQ(Receive(state, R"({"method":"client.NotifyVideoChannelState","params":{"progress":5,"State":"s"}})"), 0);
    EXPECT_EQ(state.out.nProgress, 5);
}

TEST(VideoAnalysis, ReadsObjects)
{
    CAttachVideoAnalyseAnalyseProc request;
    Value notice = Parse(
        R"({"method":"client.notifyVideoAnalyse","params":{"channel":2,"packet":{"UTC":86400,"UTCMS":5,)"
        R"("EventList":[{"Code":"Else"},{"Code":"CollisionConflict","Action":"start","Channel":4,"Data":{"UTC":86400,)"
        R"("Objects":[{"ObjectType":"Vehicle"}]}}],"ObjectList":[{"ObjectType":"Smoke","Vehicle":{"BrandYearText":"b","ObjectID":4}}]}}})");
    EXPECT_EQ(Receive(request, notice.toCompactString()), 0);
    ASSERT_EQ(request.out.nObjectNum, 1);
    EXPECT_EQ(request.out.pstuObjects[0].emObjectType, 4);
    EXPECT_EQ(request.out.pstuObjects[0].stuVehicle.nObjectID, 4);
    EXPECT_STREQ(request.out.pstuObjects[0].szBrandYearText, "b");
    EXPECT_EQ(request.out.stuUTC.nDay, 2);
    ASSERT_EQ(request.out.conflicts.size(), 1u);
    const auto& conflict =
        *static_cast<const smartevents::NET_DEV_EVENT_COLLISION_CONFLICT_INFO*>(request.out.conflicts[0].get());
    EXPECT_EQ(conflict.nChannelID, 4);
    EXPECT_EQ(conflict.nAction, 1);
    EXPECT_EQ(conflict.stuUTC.nDay, 2);
    EXPECT_EQ(conflict.stuObjects[0].emObjectType, 2);
    EXPECT_EQ(request.out.stuUTC.nMillisecond, 5);
    for (int i = 0; i < 2000; ++i) notice["params"]["packet"]["ObjectList"][i] = 0;
    EXPECT_EQ(Receive(request, notice.toCompactString()), 0);
    EXPECT_EQ(request.out.nObjectNum, 2000);
    EXPECT_EQ(request.out.conflicts.size(), 1u);
    EXPECT_EQ(Receive(request, R"({"method":"client.notifyVideoAnalyse","params":{}})"), 0);
    EXPECT_EQ(request.out.nObjectNum, 0);
    EXPECT_EQ(request.out.stuUTC.nDay, 0);
    EXPECT_TRUE(request.out.conflicts.empty());
    CDetachVideoAnalyseAnalyseProc detach;
    EXPECT_EQ(Sent(detach), R"(devVideoAnalyse.detachAnalyseProc { "SID" : 0 })");
    ExpectSturdy<CAttachVideoAnalyseAnalyseProc>(
        R"({"method":"client.notifyVideoAnalyse","params":{"packet":{"PTS":1.5,"ObjectList":[{"Position":[1.5],)"
        R"("Plate":{"Text":"p"},"NonMotor":{"ObjectID":1},"LocatedAreas":[{"Type":1}]}]}}})");
}

TEST(VideoAnalysis, CopiesBetweenVersions)
{
    ExpectCopies(CopyTemplateImageInfo, CopyTemplateImageParam, CopyTemplateImageResult, CopySetTemplateImageParam,
                 CopyVideoAnalyseWideRecord);
}
