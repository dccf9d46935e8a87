#include "ktprotocolstack/analysis/AnalyseTaskManager.h"
#include "ktprotocolstack/analysis/Intelli.h"
#include "ktprotocolstack/rules/EquipmentRules.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::analysis;

// Places that were left out travel as null.
static void ExpectText(const Value& value, const std::string& text)
{
    EXPECT_EQ(value.toCompactString(), Parse("[" + text + "]")[0].toCompactString());
}

TEST(AnalyseTasks, ComeBack)
{
    Echo::ExpectAll<AnalyseTaskGlobal, AnalyseTaskModule, AnalyseRemoteStreamSource, AnalyseRemoteVideoFileSource,
                    AnalyseRemotePictureFileSource, AnalyseOfflineVideoFileSource>();
    Echo::ExpectAll<AnalyseRemoteStreamTask, AnalysePushPictureTask, AnalyseRemoteVideoFileTask,
                    AnalyseRemotePictureFileTask, AnalyseOfflineVideoFileTask, AnalysePushPictureByRuleTask,
                    AnalyseLocalStreamTask>();
    Echo::ExpectAll<AnalyseTaskInfoListById, AnalyseTaskChannel, AnalyseTaskClientData, AnalyseFeatureGroups,
                    AnalyseTaskEnable>();
    Echo::ExpectAll<MultiAnalyseTaskOutput, UpdateAnalyseTaskRulesInput, AnalysePushPictureFileInput,
                    AnalysePushPictureFileByRuleInput, AnalyseTaskStates, AnalyseTaskList, AnalyseTaskManagerCaps>();
    Echo::ExpectAll<AnalyseCaps, AnalyseCapsQuery, AnalyseRemainResourceInfo, IntelliStateInfo, AlgMatchInfo>();
    Echo::ExpectAll<IntelliPollingConfig, IntelliChannelStateResult, IntelliEnableInfoList, IntelliEnableErrorList>();
}

TEST(AnalyseTasks, SendAndRead)
{
    ExpectRequests({
        {Try<CRemoveMultiAnalyseTask>, "analyseTaskManager.removeMulti", R"({"TaskID":[1,2]})",
         R"({"TaskResult":[{"Result":true,"TaskID":1},{"Result":false,"TaskID":2,"VirtualChannel":0}]})",
         R"({"TaskResult":[{"Result":true,"TaskID":1},{"Result":false,"TaskID":2}]})"},
        {Try<CReqUpdateAnalyseTaskRules>, "analyseTaskManager.updateRules",
         R"({"TaskID":1,"Rules":[{"Class":"Normal","Config":null,"ObjectTypes":["Human"],"Type":"LeftDetection"},)"
         R"({"Class":"","Config":null,"Type":"All"}]})"},
        {Try<CReqPushAnalysePictureFile>, "analyseTaskManager.analysePushPictureFile",
         R"({"TaskID":1,"Files":[{"FileID":"a","Length":2,"Offset":3,"Url":"u","XRayCustomInfo":{"SerialNumber":"s"}},)"
         R"({"FileID":"","Length":0,"Offset":0,"Url":"","XRayCustomInfo":{"SerialNumber":"","ViewType":0}}]})"},
        {Try<CReqPushAnalysePictureFileByRule>, "analyseTaskManager.analysePushPictureFileByRule",
         R"({"TaskID":1,"Files":[{"DetectType":2,"FileID":"a","Length":3,"ModelUrl":"m","Offset":4,"PicUrl":["p","q"],)"
         R"("RemoteStream":{"Channel":-1,"IP":"i","Password":"w","Path":"h","Port":554,"Protocol":"RTSP","Subtype":1,)"
         R"("UserName":"n"},"Rules":null,"UserDefineData":"d"}]})"},
        {Try<CReqDetachAnalyseTaskState>, "analyseTaskManager.detachTaskState", R"({"SID":7})"},
        {Try<CReqAnalyseTaskManagerCaps>, "analyseTaskManager.getCaps", "null",
         R"({"caps":{"SourceTypes":["PushPictureFile","LocalStream"],"RemoteStream":{"Protocols":["RTSP"]},)"
         R"("RemotePictureFile":{"Protocols":["RabbitMQ"]},"Rules":[{"Class":"Traffic","Types":)"
         R"(["SignalLightNotBrightEnoughDetection","Nothing"]}],"CompressionTypes":["H.265","H.266"]}})",
         R"({"caps":{"SourceTypes":["PushPictureFile",""],"RemotePictureFile":{"Protocols":["RabbitMQ"]},"Rules":)"
         R"([{"Class":"Traffic","Types":["SignalLightNotBrightEnoughDetection","All"]}],)"
         R"("CompressionTypes":["H.265","MPEG4"]}})"},

        {Try<CReqAnalyseGetCaps>, "intelli.getCaps", R"({"capsName":null})",
         R"({"caps":{"SupportedScene":["Normal"],"TotalCapacity":[{"Class":"Traffic","Type":["LeftDetection"],)"
         R"("Number":2,"NeedResources":3}]}})"},
        {Try<CReqAnalyseGetCaps>, "intelli.getCaps", R"({"capsName":"SupportUpgradeAIType"})",
         R"({"caps":{"SupportUpgradeAIType":[{"SdkInfo":[{"Name":"a","ApiVersion":1}],"ModelInfo":[{"Version":"b"}]},)"
         R"({}]}})",
         R"({"caps":{"SupportUpgradeAIType":[{"SdkInfo":[{"Name":"a","ApiVersion":1}],"ModelInfo":[{"Version":"b"}]},)"
         R"(null]}})"},
        {Try<CReqAnalyseGetCaps>, "intelli.getCaps", R"({"capsName":"SupportOnlyAlgorithmUpgrade"})",
         R"({"caps":{"SupportOnlyAlgorithmUpgrade":true,"Storage":[{"Type":"KTOP","Addr":1,"Size":2,"Fstype":"ext4",)"
         R"("Block":3}],"BuildInfo":{"Svn":{"Revision":4,"Addr":"s"},"PackName":"p"}}})"},
        {Try<CReqAnalyseGetCaps>, "intelli.getCaps", R"({"capsName":"AISolutionList"})",
         R"({"caps":{"AISolutionList":[{"AMCC":"a","SolutionType":"BDSolution"}]}})"},
        {Try<CGetAlgMatchInfo>, "intelli.getAlgMatchInfo", "null", R"({"MatchType":"AlgorithmShelf","Info":"i"})"},
        {Try<CSetPollingConfig>, "intelli.setPollingConfig",
         R"({"Config":[{"Channel":1,"Enable":true,"GlobalType":"g","GlobalTypeList":["h"],"RulelType":["r","s"]},)"
         R"({"Channel":2,"Enable":false,"GlobalType":""}]})"},
        {Try<CSetPollingConfig>, "intelli.setPollingConfig", R"({"Config":null})"},
        {Try<CReqGetChannelState>, "intelli.getChannelState", "{}",
         R"({"State":[{"Channel":1,"IntelliInfo":[{"Class":"c","Type":["t","u"]}],"IntelliClosedInfo":[{"Class":"d"}]},)"
         R"({"Channel":2}]})"},
        {Try<CReqGetChannelState>, "intelli.getChannelState", R"({"Channel":[0,3]})"},
        {Try<CReqDetachIntelliState>, "intelli.detachState", R"({"SID":7})"},
        {Try<CDetachIntelliEnableInfo>, "intelli.detachEnableInfo", R"({"SID":-5})"},
        {Try<CReqDetachAISolutionList>, "intelli.detachAISolutionList", R"({"SID":7})"},
        {Try<CReqDetachRemainAnalyseResource>, "intelli.detachResource", R"({"SID":7})"},
    });
    CRemoveMultiAnalyseTask remove;
    remove.in.nTaskIDNum = -1;
    EXPECT_EQ(TextOf(remove), "");
    CReqAnalyseGetCaps caps;
    EXPECT_EQ(Parse(TextOf(caps))["params"]["capsName"].asString(), "Algorithm");
    caps.in.emCapsName = 13;
    EXPECT_EQ(TextOf(caps), "");
}

TEST(AnalyseTasks, AddSeveral)
{
    CAddMultiAnalyseTask add;
    add.in.nTaskNum = 3;
    EXPECT_EQ(TextOf(add), "");
    const auto tasks = std::make_unique<AnalyseTaskInfo[]>(3);
    add.in.pstuTaskInfo = tasks.get();
    tasks[0].emSourceType = tasks[2].emSourceType = "RemoteStream";
    tasks[1].emSourceType = "LocalStream";

    const auto dial = std::make_unique<rules::IntelliDialRuleConfig>();
    dial->nKinfeOpenAngleThreshold = 30;
    AnalyseRuleList& rules = tasks[2].stuRules;
    rules.nRuleNum = -1;
    rules.stuRules[0].emType = 881;
    rules.stuRules[0].pConfig = dial.get();
    rules.stuRules[0].nObjectTypeNum = 20;
    rules.stuRules[0].emObjectTypes[1] = 14;
    rules.stuRules[0].bEnable = {1, 0};
    rules.stuRules[1].emClass = 90;
    rules.stuRules[1].emType = 0x7777;

    const Value sent = Parse(TextOf(add))["params"]["Task"];
    ASSERT_EQ(sent.size(), 3u);
    EXPECT_TRUE(sent[1].isNull());
    EXPECT_TRUE(sent[0].isMember("Rules") && sent[0]["Rules"].isNull());
    EXPECT_TRUE(sent[0].isMember("Global") && sent[0]["Global"].isNull());
    EXPECT_TRUE(Holds(sent[0], Parse(R"({"SourceType":"RemoteStream","IsStart":false,"IsRepeat":0,"TaskName":""})")));
    EXPECT_EQ(sent[2]["Rules"].size(), 32u);
    const Value &first = sent[2]["Rules"][0], &second = sent[2]["Rules"][1];
    EXPECT_EQ(first["Type"].asString(), "IntelliDial");
    EXPECT_EQ(first["Config"]["KinfeOpenAngleThreshold"].asInt(), 30);
    EXPECT_EQ(first["ObjectTypes"].size(), 16u);
    EXPECT_EQ(first["ObjectTypes"][0].asString(), "Unknown");
    EXPECT_EQ(first["ObjectTypes"][1].asString(), "");
    EXPECT_TRUE(first["Enable"].isBool());
    ExpectText(second, R"({"Class":"","Config":null,"Name":"","Type":"All"})");

    ExpectRefused<CRemoveMultiAnalyseTask>();
    EXPECT_EQ(Receive(add, R"({"result":true,"params":{"TaskResult":[{"Path":"p","Result":true,"TaskID":5},)"
                           R"({"VirtualChannel":0}]}})"),
              0);
    EXPECT_EQ(add.out.nResultNum, 2);
    EXPECT_EQ(add.out.stuResults[0].nTaskID, 5u);
    EXPECT_FALSE(add.out.stuResults[0].nVirtualChannel.bPresent);
    EXPECT_TRUE(add.out.stuResults[1].nVirtualChannel.bPresent);
}

TEST(AnalyseTasks, DescribeScenes)
{
    const auto scene = std::make_unique<AnalyseTaskGlobal>();
    scene->nLaneNum = 12;
    scene->stuLanes[0].nEnable = 1;
    scene->stuLanes[0].stuRightLine = {1, {{2, -3}}, 3};
    scene->nCalibrateAreaNum = 3;
    scene->stuCalibrateAreas[1].nStaffNum = 1;
    scene->stuCalibrateAreas[1].stuStaffs[0] = {{1, 2}, {3, 4}, 2.5f, 4};
    scene->objectAreas.resize(2);
    scene->objectAreas[1] = {1, {{5, 6}}, 2};
    Value global;
    EXPECT_TRUE(WriteAnalyseTaskGlobal(scene.get(), global));
    EXPECT_EQ(global["Lanes"].size(), 8u);
    EXPECT_EQ(global["Lanes"][0], Parse(R"({"Enable":1,"Number":0,"LeftLineType":"","RightLine":[[2,-3]],)"
                                        R"("RightLineType":"Yellow"})"));
    ExpectText(global["CalibrateArea"],
               R"([null,{"Staffs":[{"Type":"Cross","Start":[1,2],"End":[3,4],"Length":2.5}]}])");
    ExpectText(global["ObjectArea"], R"([null,{"Area":[[5,6]],"Type":"LEDScreen"}])");

    const auto module = std::make_unique<AnalyseTaskModule>();
    Value sent;
    EXPECT_TRUE(WriteAnalyseTaskModule(module.get(), sent));
    EXPECT_TRUE(sent.isMember("SizeFilter") && !sent.isMember("ExcludeRegion"));
    module->stuExcludeRegions.nNum = 15;
    module->stuExcludeRegions.stuRegions[1] = {1, {{7, 8}}};
    EXPECT_TRUE(WriteAnalyseTaskModule(module.get(), sent));
    ExpectText(sent["ExcludeRegion"], "[null,[[7,8]]]");
}

TEST(AnalyseTasks, TakePicturesFromSources)
{
    const auto video = std::make_unique<AnalyseRemoteVideoFileTask>();
    const auto pictures = std::make_unique<AnalyseRemotePictureFileTask>();
    const auto offline = std::make_unique<AnalyseOfflineVideoFileTask>();
    const struct
    {
        int32_t protocol;
        const char *video, *pictures, *offline;
        bool videoQueue, pictureQueue;
    } cases[] = {{1, "RTSP", "", "RTSP", false, false},
                 {2, "RabbitMq", "RabbitMq", "", true, true},
                 {3, "HTTP", "HTTP", "", false, false},
                 {8, "BSCP", "", "", false, false},
                 {9, "", "ActiveMq", "", false, true}};
    for (const auto& row : cases) {
        video->stuSource.emProtocol = row.protocol;
        pictures->stuSource.emProtocol = row.protocol;
        offline->stuSource.emProtocol = row.protocol;
        Value one, two, three;
        EXPECT_TRUE(WriteRemoteVideoFileTask(video.get(), one) && WriteRemotePictureFileTask(pictures.get(), two) &&
                    WriteOfflineVideoFileTask(offline.get(), three));
        EXPECT_EQ(one["Task"]["RemoteVideoFile"]["Protocol"].asString(), row.video);
        EXPECT_EQ(two["Task"]["RemotePictureFile"]["Protocol"].asString(), row.pictures);
        EXPECT_EQ(three["Task"]["OffLineVideoFile"]["Protocol"].asString(), row.offline);
        EXPECT_EQ(one["Task"].isMember("MQConfig"), row.videoQueue) << row.protocol;
        EXPECT_EQ(two["Task"].isMember("MQConfig"), row.pictureQueue) << row.protocol;
    }
    std::strcpy(pictures->stuSource.stuFiles[2].szFileID, "f");
    Value source;
    EXPECT_TRUE(WriteRemotePictureFileSource(&pictures->stuSource, source));
    ExpectText(source["Files"], R"([null,null,{"FileID":"f","Path":""}])");

    const auto local = std::make_unique<AnalyseLocalStreamTask>();
    local->nStartRule = 1;
    local->stuSource = {3, 1};
    Value task;
    EXPECT_TRUE(WriteLocalStreamTask(local.get(), task));
    EXPECT_EQ(task["Task"].getMemberNames(),
              (std::vector<std::string>{"Global", "IsRepeat", "IsStart", "LocalStream", "Module", "Rules", "SourceType",
                                        "TaskUserData"}));
    EXPECT_FALSE(task["Task"]["IsStart"].asBool());

    Value byId;
    EXPECT_FALSE(WriteAnalyseTaskById({5, "LocalStream", nullptr}, byId));
    EXPECT_TRUE(byId.isNull());
    EXPECT_TRUE(WriteAnalyseTaskById({5, "LocalStream", local.get()}, byId));
    EXPECT_EQ(byId, Parse(R"({"Task":{"TaskID":5,"SourceType":"LocalStream","IsStart":false,"TaskUserData":"",)"
                          R"("LocalStream":{"Channel":3,"Subtype":1},"Rules":null}})"));
    EXPECT_FALSE(WriteAnalyseTaskById({5, 4, local.get()}, byId));

    AnalyseTaskInfoListById list{};
    list.nTaskID = 6;
    list.items = {{"LocalStream", local.get(), "u", ""}, {"RemoteStream", nullptr, "", ""}, {2, local.get(), "", "t"}};
    Value items;
    EXPECT_TRUE(WriteAnalyseTaskInfoListById(&list, items));
    EXPECT_EQ(items, Parse(R"({"TaskID":6,"Task":{"Interval":0,"LoopCount":0,"InfoList":[{"UserData":"u",)"
                           R"("TaskUserData":"","SourceType":"LocalStream","LocalStream":{"Channel":3,"Subtype":1},)"
                           R"("Rules":null},{"UserData":"","TaskUserData":""},{"UserData":"","TaskUserData":"t"}]}})"));

    const auto groups = std::make_unique<AnalyseFeatureGroups>();
    groups->nGroupNum = 200;
    Value features;
    EXPECT_FALSE(WriteAnalyseFeatureGroups(groups.get(), features));
    EXPECT_TRUE(features.isNull());
    groups->nSimilarityNum = 3;
    groups->bySimilarities[0] = 200;
    EXPECT_TRUE(WriteAnalyseFeatureGroups(groups.get(), features));
    EXPECT_EQ(features["groupID"].size(), 128u);
    EXPECT_EQ(features["similary"], Parse("[200,0,0]"));
    EXPECT_TRUE(WriteAnalyseTaskSourceType("LocalStream", features));
    EXPECT_EQ(features["TaskInfo"]["SourceType"].asString(), "LocalStream");
}

template <class R>
static void Subscribe(R& request, const std::string& params, const std::string& method, const std::string& notice)
{
    EXPECT_EQ(Sent(request), params);
    EXPECT_NE(Receive(request, R"({"result":false,"params":{"SID":6}})"), 0) << method;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"SID":7}})"), 0) << method;
    EXPECT_EQ(int(request.GetSID()), 7);
    EXPECT_NE(Receive(request, R"({"method":"client.other","params":{"SID":7}})"), 0) << method;
    EXPECT_EQ(Receive(request, R"({"method":")" + method + R"(","params":)" + notice + "}"), 0) << method;
}

TEST(AnalyseTasks, TellTheirState)
{
    const std::string tasks = R"([{"State":"Removed","Code":8,"SourceType":"OffLineVideoFile","Class":"Normal"},)"
                              R"({"State":"Finish","Code":"3","SourceType":"LocalStream"},{"Code":9}])";
    CReqAttachAnalyseTaskState attach;
    attach.in.nTaskIDNum = 1;
    attach.in.nTaskIDs[0] = 4;
    Subscribe(attach, R"(analyseTaskManager.attachTaskState { "TaskID" : [ 4 ] })", "client.notifyTaskState",
              R"({"SID":7,"States":)" + tasks + "}");
    const auto list = std::make_unique<AnalyseTaskList>();
    EXPECT_TRUE(ReadAnalyseTaskList(Parse(R"({"Tasks":)" + tasks + "}"), list.get()));
    ASSERT_EQ(attach.out.nStateNum, 3);
    ASSERT_EQ(list->nTaskNum, 3);
    const struct
    {
        int32_t state, code, listedState, listedCode, source;
    } expected[] = {{6, 8, 0, 1, 5}, {4, 1, 4, 1, 0}, {0, 1, 0, 1, 0}};
    for (int i = 0; i < 3; ++i) {
        EXPECT_EQ(attach.out.stuStates[i].emState, expected[i].state) << i;
        EXPECT_EQ(attach.out.stuStates[i].nCode, expected[i].code) << i;
        EXPECT_EQ(attach.out.stuStates[i].emSourceType, expected[i].source) << i;
        EXPECT_EQ(list->stuTasks[i].emState, expected[i].listedState) << i;
        EXPECT_EQ(list->stuTasks[i].nCode, expected[i].listedCode) << i;
    }
}

TEST(AnalyseTasks, FollowTheEngine)
{
    CReqAttachIntelliState state;
    Subscribe(state, "intelli.attachState null", "client.notifyState",
              R"({"Algorithm":[{"Class":"Traffic","AlgorithmVendor":"Kelto"},{"AlgorithmVendor":"other"}]})");
    EXPECT_EQ(state.out.nAlgorithmNum, 2);
    EXPECT_EQ(state.out.stuAlgorithms[0].emAlgorithmVendor, 1);
    EXPECT_EQ(state.out.stuAlgorithms[1].emAlgorithmVendor, 0);

    CAttachIntelliEnableInfo enable;
    Subscribe(enable, "intelli.attachEnableInfo null", "client.notifyEnableInfo",
              R"({"Info":[{"Channel":1,"AlgorithmClass":"Normal","State":0,"EnableRuleNum":2},{}]})");
    EXPECT_EQ(enable.out.stuInfos[0].nState, 1);
    EXPECT_EQ(enable.out.stuInfos[1].nState, 0);
    EXPECT_EQ(enable.GetResultState(), 1);
    EXPECT_EQ(Receive(enable, R"({"result":true,"params":{"SID":-5}})"), 0);
    EXPECT_EQ(enable.GetResultState(), 0);
    EXPECT_EQ(enable.GetSID(), -5);
    Value sent;
    for (IntelliEnableInfo& info : enable.out.stuInfos) info.original = nullptr;
    enable.out.original = nullptr;
    EXPECT_TRUE(PackIntelliEnableInfoList(&enable.out, sent));
    EXPECT_EQ(sent["Info"], Parse(R"([{"Channel":1,"AlgorithmClass":"Normal","Enable":false},)"
                                  R"({"Channel":0,"AlgorithmClass":"","Enable":false}])"));
    const auto errors = std::make_unique<IntelliEnableErrorList>();
    EXPECT_TRUE(ParseIntelliEnableErrorList(Parse(R"({"Info":[{},{"ErrorCode":4},{"ErrorCode":-1}]})"), errors.get()));
    EXPECT_EQ(errors->nErrorNum, 3);
    EXPECT_EQ(errors->nErrorCodes[2], 1);
    EXPECT_EQ(errors->nErrorCodes[0], 0);
    EXPECT_EQ(errors->nErrorCodes[1], 5);

    CReqAttachAISolutionList solutions;
    Subscribe(solutions, "intelli.attachAISolutionList null", "client.notifyAISolutionList",
              R"({"AISolutionList":[{"SolutionType":"ODSolution"},{"SolutionType":"odsolution"}]})");
    EXPECT_EQ(solutions.out.stuSolutions[0].emSolutionType, 1);
    EXPECT_EQ(solutions.out.stuSolutions[1].emSolutionType, 0);

    const std::string room = R"({"RemainCapacity":[{"Class":"Normal","Number":1}],"RemainPictureCapacity":[{},{}],)"
                             R"("TotalPictureCapacity":[{},{},{"Number":5}],"RemainDecodeCaps":9,"FeatureMatch":)"
                             R"([{"RepositoryType":[3,4,"1"],"FeatureCapacity":6}]})";
    CReqAttachRemainAnalyseResource resources;
    Subscribe(resources, "intelli.attachResource null", "client.notifyIntelliResource", room);
    EXPECT_EQ(resources.out.nRemainDecodeCaps, 9u);
    const auto capacity = std::make_unique<AnalyseCapacityInfo>();
    EXPECT_TRUE(ReadAnalyseCapacity(Parse(room), capacity.get()));
    EXPECT_EQ(resources.out.stuRemainCapacity[0].nNumber, 1u);
    const AnalyseCapacities* const both[] = {&resources.out, capacity.get()};
    for (const AnalyseCapacities* read : both) {
        EXPECT_EQ(read->nRemainPictureCapacityNum, 2);
        EXPECT_EQ(read->nTotalPictureCapacityNum, 3);
        EXPECT_EQ(read->stuFeatureMatch[0].nFeatureCapacity, 6u);
        const int32_t types[] = {3, -1, -1};
        for (int i = 0; i < 3; ++i) EXPECT_EQ(read->stuFeatureMatch[0].nRepositoryTypes[i], types[i]) << i;
    }
    EXPECT_FALSE(ReadAnalyseCapacity(Parse(R"({"RemainCapacity":5})"), capacity.get()));
    EXPECT_TRUE(ReadAnalyseCapacity(Parse(R"({"RemainCapacity":[{"Number":-1}]})"), capacity.get()));
    EXPECT_EQ(capacity->stuRemainCapacity[0].nNumber, -1);
    EXPECT_EQ(
        Receive(
            resources,
            R"({"method":"client.notifyIntelliResource","params":{"SID":8,"RemainCapacity":0,"FeatureMatch":[{},{}]}})"),
        0);
    EXPECT_EQ(resources.GetSID(), 8u);
    EXPECT_EQ(resources.out.nRemainCapacityNum, 0);
    EXPECT_EQ(resources.out.nFeatureMatchNum, 2);
    EXPECT_EQ(resources.out.stuFeatureMatch[0].nFeatureCapacity, 0u);
}

TEST(AnalyseTasks, TakeWholeLists)
{
    CReqAnalyseGetCaps caps;
    const std::string many = Repeated("{}", 70);
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"SupportUpgradeAIType":[{"SdkInfo":)" + many +
                                R"(,"ModelInfo":)" + many + "}]}}}"),
              0);
    EXPECT_EQ(caps.out.aiTypes.at(0).sdks.size(), 70u);
    EXPECT_EQ(caps.out.aiTypes[0].models.size(), 70u);
    CReqGetChannelState get;
    EXPECT_EQ(
        Receive(get, R"({"params":{"State":[{"IntelliInfo":)" + many + R"(,"IntelliClosedInfo":)" + many + "}]}}"), 0);
    EXPECT_EQ(get.out.states.at(0).infos.size(), 70u);
    EXPECT_EQ(get.out.states[0].closedInfos.size(), 70u);
}

TEST(AnalyseTasks, HaveNamedReadersAndWriters)
{
    ExpectPacks(WriteAnalyseRuleList, R"([{"Class":"Normal","Config":null,"Name":"n","Type":"LeftDetection"}])");
    ExpectPacksAmongOthers(WriteAnalyseRemoteStream, R"({"Protocol":"Onvif","ChannelId":"c"})");
    ExpectPacksAmongOthers(WriteRemoteVideoFileSource, R"({"Protocol":"BSCP","FileID":"f"})");
    ExpectPacksAmongOthers(WriteOfflineVideoFileSource, R"({"Protocol":"RTSP","isReportPTS":true})");
    ExpectPacks(WriteLocalStreamSource, R"({"Channel":-1,"Subtype":2})");
    ExpectPacksAmongOthers(WriteRemoteStreamTask, R"({"Task":{"SourceType":"RemoteStream","IsStart":true}})");
    ExpectPacksAmongOthers(WritePushPictureTask, R"({"Task":{"SourceType":"PushPictureFile"}})");
    ExpectPacks(WritePushPictureByRuleTask,
                R"({"Task":{"SourceType":"PushPictureFileByRule","IsStart":false,"TaskUserData":"u"}})");
    ExpectPacks(WriteAnalyseTaskInfoItem, R"({"UserData":"u","TaskUserData":"t"})");
    ExpectPacks(WriteAnalyseTaskInfoList, R"({"Task":{"Interval":1,"LoopCount":-1}})");
    ExpectPacks(WriteAnalyseTaskClientData, R"({"TaskID":1,"Data":{"ClientIP":"i","DeviceID":"d"}})");
    ExpectPacks(WriteAnalyseTaskEnable, R"({"Enable":true,"TaskId":-1})");
    ExpectPacks(WriteAnalyseTaskId, R"({"TaskID":5})");
    AnalyseTaskId id{};
    EXPECT_TRUE(ReadAnalyseTaskId(Parse(R"({"TaskID":-1})"), &id));
    EXPECT_EQ(id.nTaskID, UINT32_MAX);
    const char* const channel = R"({"TaskID":1,"VirtualChannel":2,"Path":"p"})";
    ExpectParses(ReadAnalyseTaskChannelPath, channel);
    ExpectParses(ReadAnalyseTaskChannel, channel, R"({"TaskID":1,"VirtualChannel":2,"Path":""})");
    ExpectPacks(PackIntelliChannelList, R"({"Channels":[1,2]})");
    ExpectParses(ParseIntelliEnableInfoList, R"({"Info":[{"Channel":1,"AlgorithmClass":"Normal","Enable":true}]})");
}
