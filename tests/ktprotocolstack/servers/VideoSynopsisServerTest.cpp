#include "ktprotocolstack/servers/VideoSynopsisServer.h"

#include "ktprotocolstack/servers/StorageBuckets.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"
#include "tests/ktprotocolstack/base/Through.h"

using namespace kt;
using namespace kt::servers;

TEST(VideoSynopsisServer, ComesBack)
{
    Echo::ExpectAll<SynopsisStaff, SynopsisGlobalConfig, SynopsisAnalyseModule, SynopsisConditionFilter,
                    SynopsisAnalyseRule, SynopsisInfoAddParam, SynopsisInfoAddResult, SynopsisChannelPreTaskParam,
                    SynopsisTaskStateInfo, SynopsisTaskFindParam, SynopsisObjectFindParam, SynopsisHistoryFindResult,
                    SynopsisHistoryDoFindParam, SynopsisSourceState, BucketListParam, BucketListResult,
                    FileNameListParam, FileNameListResult>();
}

TEST(VideoSynopsisServer, SendsAndReads)
{
    using S = CReqVideoSynopsis;
    const char* const ids = R"({"taskID":[4,5]})";
    ExpectRequests({
        {Try<S::AddPreTask>, "videoSynopsisServer.addPreTask",
         R"({"fileList":[{"Type":"Local","LocalFilePath":"a"}],"Name":"n"})", ids},
        {Try<S::AddPreTaskByChannel>, "videoSynopsisServer.addPreTaskByChannel",
         R"({"channel":[1,2],"startTime":"2023-06-01 12:30:00","endTime":"2023-06-02 12:30:00"})", ids},
        {Try<S::Pause>, "videoSynopsisServer.pause", ids},
        {Try<S::Pause>, "videoSynopsisServer.pause"},
        {Try<S::Resume>, "videoSynopsisServer.resume", ids},
        {Try<S::Remove>, "videoSynopsisServer.remove", R"({"taskID":[4],"type":"Syno"})"},
        {Try<S::Remove>, "videoSynopsisServer.remove", R"({"taskID":[4]})"},
        {Try<S::GetState>, "videoSynopsisServer.getState", R"({"taskID":3})", R"({"progress":50,"state":"Syno"})"},
        {Try<S::AddFileInfo>, "storage.addFileInfo", R"({"Paths":["a","b"]})"},
        {Try<S::FindTasks>, "videoSynopsisServer.doFindTaskInfo",
         R"({"beginNumber":0,"count":5,"condition":{"taskID":3}})", R"({"totalCount":7,"found":0})"},
        {Try<S::StartFindHistory>, "videoSynopsisServer.startFindHistory",
         R"({"channel":[1],"startTime":"2023-06-01 12:30:00","endTime":"2023-06-02 12:30:00"})",
         R"({"token":1,"totalCount":2})"},
        {Try<S::DoFindHistory>, "videoSynopsisServer.doFindHistory", R"({"token":1,"beginNumber":0,"count":5})", "{}"},
        {Try<S::StopFindHistory>, "videoSynopsisServer.stopFindHistory", R"({"token":1})"},
    });
    S::GetState state;
    state.SetRequestInfo({1, 2, 3});
    EXPECT_FALSE(Parse(TextOf(state)).isMember("object"));

    S::DoFindHistory history;
    EXPECT_EQ(Receive(history, R"({"result":true,"params":{"info":[{"Disk":17},{"Disk":-1}]}})"), 0);
    const auto& files = history.out.value;
    EXPECT_TRUE(files.size() == 2 && files[0].nDisk == 2 && files[0].nDiskPart == 1);
    EXPECT_TRUE(files[1].nDisk == -1 && files[1].nDiskPart == 7);
}

TEST(VideoSynopsisServer, AddsTasks)
{
    CReqVideoSynopsis::Add add;
    add.in.stuFiles.resize(2);
    SynopsisRemoteFile& remote = add.in.stuFiles[0].stuRemote;
    remote.byProtocolType = 2;
    remote.nChannel = 1;
    remote.emStreamType = 1;
    add.in.stuFiles[1].stuRemote.byProtocolType = 3;
    SynopsisGlobalConfig& scene = add.in.stuGlobal;
    scene.nCalibrateAreaNum = 12;
    scene.stuCalibrateAreas[0] = {1, {{3, 4}}, 1, {{{1, 2}, {3, 4}, 1.5f, 7}}, 0};
    add.in.stuModule.nExcludeRegionNum = 2;
    add.in.stuModule.stuExcludeRegions[1] = {1, {{5, 6}}};
    SynopsisAnalyseRule& rule = add.in.stuRule;
    rule.byOutputType = 3;
    rule.emOutputSubType = 2;
    rule.nExtractFrameRate = 4;
    rule.nFilterNum = 1;
    rule.stuFilters[0].nMainColorNum = 1;
    rule.stuFilters[0].stuMainColors[0] = {17, 34, 51, 68};

    const Value params = Parse(TextOf(add))["params"];
    const Value& file = params["fileList"][0u];
    EXPECT_EQ(file["Device"], Parse(R"({"ProtocolType":"KelTo2"})"));
    EXPECT_EQ(file["RemoteFile"]["Device"]["ProtocolType"].asString(), "Kelto2");
    EXPECT_EQ(file["RemoteFile"]["Kelto2File"]["StreamType"].asString(), "Main");
    EXPECT_TRUE(params["fileList"][1u].isMember("FilePath"));
    const Value& areas = params["videoSynopsisGlobal"]["Scene"]["CalibrateArea"];
    EXPECT_EQ(areas.size(), 10u);
    EXPECT_EQ(areas[0u], Parse(R"({"Area":[[3,4]],"Staff":[{"Type":7,"Length":1.5,"Start":[1,2],"End":[3,4]}]})"));
    EXPECT_EQ(params["videoSynopsisAnalyseModule"]["ExcludeRegion"], Parse("[null,[[5,6]]]"));
    const Value& sent = params["videoSynopsisAnalyseRule"];
    EXPECT_EQ(sent["OutputType"], Parse(R"(["VideoSummary","SynopsisVideo"])"));
    EXPECT_EQ(sent["ExtractFrameRate"].asInt(), 4);
    EXPECT_EQ(sent["Resolution"].asString(), "Original");
    EXPECT_EQ(sent["ConditionFilter"][0u]["MainColor"], Parse("[[17,34,51,68]]"));
}

TEST(VideoSynopsisServer, FindsTasksAndObjects)
{
    CReqVideoSynopsis::FindTasks tasks;
    EXPECT_EQ(
        Receive(tasks, R"({"result":true,"params":{"totalCount":9,"found":1,"results":[{
        "RecNo":3,"CurrentState":")" +
                           std::string(60, 's') +
                           R"(","CreateTime":1685622600,"VideoSourceFilePath":{"Type":"Local","LocalFilePath":"a"},
        "SynopsisVideoFilePath":{"Type":"Remote","RemoteFile":{"Device":{"Address":"h","ProtocolType":"KelTo3"}}},
        "VideoSynopsisGlobal":{"Scene":{"Type":"Street"}},
        "VideoSynopsisAnalyseRule":{"Resolution":"1080P","ConditionFilter":[{"BeginTime":"x - 08:05:00"}]}}]}})"),
        0);
    ASSERT_EQ(tasks.out.stuResults.size(), 1u);
    const SynopsisTaskInfo& task = tasks.out.stuResults[0];
    EXPECT_EQ(strlen(task.szCurrentState), 48u);
    EXPECT_EQ(task.stuCreateTime, (DateTime{2023, 6, 1, 12, 30, 0}));
    EXPECT_TRUE(task.stuVideoSource.bIsLocal && task.stuVideoSource.stuLocal.szPath[0] == 'a');
    EXPECT_EQ(task.stuSynopsisVideo.stuRemote.byProtocolType, 3);
    EXPECT_STREQ(task.stuGlobal.szSceneType, "Street");
    EXPECT_TRUE(task.stuRule.bResolution && task.stuRule.emResolution == 18);
    EXPECT_EQ(task.stuRule.stuFilters[0].stuBeginTime, (TimeOfDay{8, 5, 0}));

    CReqVideoSynopsis::FindObjects objects;
    objects.in.stuStartTime = {2023, 6, 2, 0, 0, 0, 0};
    objects.in.stuEndTime = {2023, 6, 1, 0, 0, 0, 0};
    objects.in.stuColorSimilar.nCyan = -1;
    const Value condition = Parse(TextOf(objects))["params"]["condition"];
    EXPECT_FALSE(condition.isMember("StartTime"));
    EXPECT_EQ(condition["ColorSimilar"]["Cyan"].asInt(), -1);
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(objects, R"({"result":true,"params":{"found":1,"results":[{"taskID":4,"object":{"ObjectID":5,
            "Image":{"FilePath":"p"},"SnapShotFileSize":6,"SnapShotFilePath":{"Type":"Local","LocalFilePath":"s"}}}]}})"),
                  0);
    }
    ASSERT_EQ(objects.out.stuResults.size(), 1u);
    EXPECT_EQ(objects.out.stuResults[0].stuObjectEx.nObjectID, 5);
    EXPECT_STREQ(objects.out.stuResults[0].stuSnapshot.stuLocal.szPath, "s");
}

TEST(VideoSynopsisServer, TakesNotifications)
{
    CReqVideoSynopsis::SourceStates states;
    EXPECT_EQ(Receive(states, R"({"params":{"synopsisSource":[null,{"taskID":5,"countOfObjet":6}]}})"), 0);
    ASSERT_EQ(states.out.stuSources.size(), 1u);
    EXPECT_EQ(states.out.stuSources[0].nCountOfObject, 6u);
    CReqVideoSynopsis::ObjectFound found;
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(found, R"({"params":{"taskID":5,"object":{"ObjectID":7,"Image":{"FilePath":"p"}}}})"), 0);
    }
    EXPECT_TRUE(found.out.nTaskID == 5 && found.out.stuObject.nObjectID == 7);
}
