/*
 * Checks a synopsis request class, and the pack, parse and copy functions around it, against
 * literal JSON. SentFor and ExpectSends give the request an operation code and a record and look
 * at the message that results; Answered hands it an answer's code, a record to fill and JSON, and
 * yields 1 or 0; Receive feeds it a notification. A test reuses one request and often the same
 * records, so counts, buffers and result state left by one check are the starting point of the
 * next, and moving a step can change what a later one sees.
 */
#include "ktprotocolstack/servers/VideoSynopsisServer.h"

#include "ktprotocolstack/servers/StorageBuckets.h"
#include "ktprotocolstack/servers/VideoSynopsisCopies.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"
#include "tests/ktprotocolstack/servers/Operations.h"

using namespace kt;
using namespace kt::servers;

TEST(VideoSynopsisServer, ComesBack)
{
    Echo::ExpectAll<SynopsisStaff, SynopsisGlobalConfig, SynopsisAnalyseModule, SynopsisConditionFilter,
                    SynopsisAnalyseRule, SynopsisInfoAddParam, SynopsisInfoAddResult, SynopsisChannelPreTaskParam,
                    SynopsisTaskStateInfo, SynopsisTaskFindCondition, SynopsisObjectFindCondition,
                    SynopsisHistoryFindResult, SynopsisHistoryDoFindParam, SynopsisSourceState, BucketListParam,
                    BucketListResult, FileNameListParam, FileNameListResult>();
}

using S = CReqVideoSynopsis;

TEST(VideoSynopsisServer, SendsItsOperations)
{
    const auto held = std::make_unique<S>();
    S& request = *held;
    const std::string server = "videoSynopsisServer.";
    // The ids 4 and 5 are not in tasks, which has no values yet: the helper has to write them
    // through the record's pointers before the message is built. The counts given below must
    // therefore stay within the arrays declared here.
    const char* const ids = R"({"taskID":[4,5]})";
    uint32_t tasks[2];
    int32_t channel;
    SynopsisFileInfo file{};
    SynopsisFilePath paths[2]{};
    SynopsisTaskFindCondition condition{.nTaskID = 3};
    // The answer to an operation is read under the following code: pause goes out as 0xF008, and
    // ReadsItsAnswers takes its answer as 0xF009.
    ExpectSends(request, 0xF008, server + "pause", ids, SynopsisTaskIdList{.pnTaskIDs = tasks, .nTaskNum = 2});
    ExpectSends(request, 0xF00A, server + "resume", ids, SynopsisTaskIdList{.pnTaskIDs = tasks, .nTaskNum = 2});
    ExpectSends(request, 0xF00C, server + "remove", R"({"taskID":[4],"type":"Syno"})",
                SynopsisTaskRemoveParam{.pnTaskIDs = tasks, .nTaskNum = 1});
    ExpectSends(request, 0xF00E, server + "doFindTaskInfo", R"({"beginNumber":0,"count":5,"condition":{"taskID":3}})",
                SynopsisFindParam{.nCount = 5, .pstuTaskCondition = &condition});
    // This operation alone among those listed goes to "storage" instead of the synopsis server, so
    // the shared prefix is not used.
    ExpectSends(request, 0xF020, "storage.addFileInfo", R"({"Paths":["a","b"]})",
                SynopsisFileInfoAddParam{.nPathNum = 2, .pstuPaths = paths});
    ExpectSends(request, 0xF022, server + "addPreTask",
                R"({"fileList":[{"Type":"Local","LocalFilePath":"a"}],"Name":"n"})",
                SynopsisPreTaskAddParam{.pstuFiles = &file, .nFileNum = 1});
    // A record without pointers to caller memory needs no argument; the helper makes one from the
    // type alone.
    ExpectSends<SynopsisChannelPreTaskParam>(
        request, 0xF026, server + "addPreTaskByChannel",
        R"({"channel":[1,2],"startTime":"2023-06-01 12:30:00","endTime":"2023-06-02 12:30:00"})");
    ExpectSends<SynopsisTaskStateParam>(request, 0xF028, server + "getState", R"({"taskID":3})");
    ExpectSends(request, 0xF02A, server + "startFindHistory",
                R"({"channel":[1],"startTime":"2023-06-01 12:30:00","endTime":"2023-06-02 12:30:00"})",
                SynopsisHistoryFindParam{.nChannelNum = 1, .pnChannels = &channel});
    ExpectSends<SynopsisHistoryDoFindParam>(request, 0xF02C, server + "doFindHistory",
                                            R"({"token":1,"beginNumber":0,"count":5})");
    ExpectSends<SynopsisHistoryStopParam>(request, 0xF02E, server + "stopFindHistory", R"({"token":1})");
    const auto info = MakeRecord<SynopsisInfoAddParam>();
    // Just the method name is compared for this large record, so a change in its params would not
    // show up here.
    EXPECT_EQ(SentFor(request, 0xF024, *info)["method"].asString(), server + "addSynoInfo");

    // The first value comes back as "session" and the second as "id" in the 0x1234 message below.
    request.SetRequestInfo({1, 2, 3});
    // The count says two tasks but the pointer is null. Packing has to notice the pointer, not
    // trust the count, and then produces no message at all.
    SynopsisTaskIdList none{.nTaskNum = 2};
    SynopsisTaskRemoveParam nothing{.emType = 2};
    EXPECT_TRUE(SentFor(request, S::Pause, none).isNull() && SentFor(request, S::Resume, none).isNull() &&
                SentFor(request, S::Remove, nothing).isNull());
    // A code with no operation behind it still yields a message, with null params and no method,
    // unlike a known operation with an unusable record, which yields nothing.
    EXPECT_EQ(SentFor(request, 0x1234, none), Parse(R"({"id":2,"params":null,"session":1})"));
    EXPECT_TRUE(SentFor(request, S::GetState, none).isNull());  // another operation's record
    // An empty path list and a search without a condition are refused too, so callers cannot use
    // them to mean "everything".
    SynopsisFileInfoAddParam noPaths{};
    SynopsisFindParam noCondition{};
    EXPECT_TRUE(SentFor(request, S::AddFileInfo, noPaths).isNull() &&
                SentFor(request, S::FindObjects, noCondition).isNull());
    // On failure Serialize returns null and leaves the caller's length as it was; the 9 would
    // change if it stored a length first.
    int length = 9;
    EXPECT_TRUE(!request.Serialize(&length) && length == 9);
}

TEST(VideoSynopsisServer, ReadsItsAnswers)
{
    const auto held = std::make_unique<S>();
    S& request = *held;
    // Until an answer has been handled the result state is -1, which keeps "nothing yet" apart
    // from the 0 seen after the first answer.
    EXPECT_EQ(request.GetResultState(), -1);
    const char* const three = R"({"taskID":[4,5,6]})";
    // nTaskNum works in both directions: on entry it is the room in tasks, on return the number of
    // ids read. It must be set again before a reuse that needs more room.
    uint32_t tasks[2]{};
    SynopsisTaskIdList list{.pnTaskIDs = tasks, .nTaskNum = 2};
    // For 0xF007 all ids must fit. Three ids for two places fail, and nothing is written, not even
    // the first two.
    EXPECT_EQ(Answered(request, 0xF007, list, three), 0);
    EXPECT_TRUE(tasks[0] == 0 && request.GetResultState() == 0);
    // The same answer under 0xF023 is cut to the room instead: 4 and 5 are stored, 6 is dropped,
    // and the call succeeds.
    EXPECT_EQ(Answered(request, 0xF023, list, three), 1);
    EXPECT_TRUE(list.nTaskNum == 2 && tasks[1] == 5);
    EXPECT_EQ(Answered(request, 0xF007, list, R"({"taskID":[9]})"), 1);
    EXPECT_TRUE(list.nTaskNum == 1 && tasks[0] == 9);
    SynopsisTaskIdArray array{.nMaxCount = 2, .pnTaskIDs = tasks};
    // Here nCount reports all three ids although only nMaxCount, two, were stored. A loop over the
    // array has to stop at the smaller of the two.
    EXPECT_EQ(Answered(request, 0xF027, array, three), 1);
    EXPECT_TRUE(array.nCount == 3 && tasks[0] == 4);

    SynopsisInfoAddResult added{};
    SynopsisTaskStateInfo state{};
    SynopsisHistoryFindResult search{};
    EXPECT_EQ(Answered(request, 0xF025, added, R"({"filtID":7})"), 1);
    EXPECT_EQ(Answered(request, 0xF029, state, R"({"progress":50,"state":"Syno"})"), 1);
    // A failed answer returns 0 and must not wipe the state read just before, which is still
    // expected to be "Syno" below.
    EXPECT_EQ(Answered(request, 0xF029, state, "{}", "false"), 0);
    EXPECT_EQ(Answered(request, 0xF02B, search, R"({"token":8})"), 1);
    EXPECT_TRUE(added.nFiltID == 7 && state.emState.Is("Syno") && search.nToken == 8);

    SynopsisHistoryFile files[2]{};
    SynopsisHistoryFileList page{.nMaxCount = 2, .pstuFiles = files};
    // Disk holds two numbers in one, split by eight: 17 is 2 * 8 + 1, giving disk 2 and part 1.
    // The split rounds down, so -1 becomes disk -1 and part 7, where plain C++ division would give
    // 0 and -1. As with the ids, nCount is 3 with room for two.
    EXPECT_EQ(Answered(request, 0xF02D, page, R"({"info":[{"Disk":17},{"Disk":-1},{}]})"), 1);
    EXPECT_TRUE(page.nCount == 3 && files[0].nDisk == 2 && files[0].nDiskPart == 1);
    EXPECT_TRUE(files[1].nDisk == -1 && files[1].nDiskPart == 7);
    // These answers have nothing to read, so null params are enough and the record passed along
    // does not matter. 0xF02F below is not one of them and fails with null params.
    for (const uint32_t plain : {0xF009, 0xF00B, 0xF00D, 0xF021, 0xF030})
        EXPECT_EQ(Answered(request, plain, page, "null"), 1);
    EXPECT_EQ(Answered(request, 0xF02F, page, "null"), 0);
}

TEST(VideoSynopsisServer, AddsTasks)
{
    const auto held = std::make_unique<S>();
    S& request = *held;
    // Two remote files and a local one; the flag is tested for being nonzero, so 2 counts as
    // local.
    SynopsisFileInfo files[3]{{}, {}, {.bIsLocal = 2}};
    SynopsisTaskAddParam add{.pstuFiles = files, .nFileNum = 3};
    SynopsisRemoteFile& remote = files[0].stuRemote;
    remote.byProtocolType = 2;
    remote.nChannel = 1;
    remote.emStreamType = 1;
    // The protocol decides the layout: 2 puts the source under "RemoteFile", while 3 is expected
    // to give the entry a "FilePath" member.
    files[1].stuRemote.byProtocolType = 3;
    SynopsisGlobalConfig& scene = add.stuGlobal;
    // Twelve areas are claimed but ten are sent, so the count is held to a limit before the areas
    // are read.
    scene.nCalibrateAreaNum = 12;
    scene.stuCalibrateAreas[0] = {1, {{3, 4}}, 1, {{{1, 2}, {3, 4}, 1.5f, 7}}, 0};
    // Of three regions only the middle one has points. Region 0 becomes null so that region 1
    // keeps its index, and the empty region 2 at the end is left out, which gives [null,[[5,6]]].
    add.stuModule.nExcludeRegionNum = 3;
    add.stuModule.stuExcludeRegions[1] = {1, {{5, 6}}};
    SynopsisAnalyseRule& rule = add.stuRule;
    rule.emOutputType = SynopsisOutputType::Both;
    rule.nDirectionSet = 2;
    rule.emOutputSubType = 2;
    rule.nExtractFrameRate = 4;
    rule.nFilterNum = 1;
    rule.stuFilters[0].nMainColorNum = 1;
    // Colors are sent as four numbers, highest byte first: 0x11, 0x22, 0x33 and 0x44 become 17,
    // 34, 51 and 68.
    rule.stuFilters[0].dwMainColors[0] = 0x11223344;
    scene.szSceneType[0] = 's';

    const Value params = SentFor(request, S::Add, add)["params"];
    const Value& file = params["fileList"][0u];
    // The protocol is spelled "KelTo2" in the outer device but "Kelto2" inside "RemoteFile". The
    // two spellings are separate and must not be merged into one constant.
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
    // No resolution was set in the rule; "Original" is what goes out in that case.
    EXPECT_EQ(sent["Resolution"].asString(), "Original");
    EXPECT_EQ(sent["ConditionFilter"][0u]["MainColor"], Parse("[[17,34,51,68]]"));
    // With a null pszDetailRule the member is still sent, whereas text that is no JSON, as set
    // below, removes it. nDirectionSet was 2, yet no "Direction" appears.
    EXPECT_TRUE(sent.isMember("DetailRule") && !sent.isMember("Direction"));
    EXPECT_EQ(params["fileList"][2u]["Type"].asString(), "Local");
    EXPECT_EQ(params["videoSynopsisGlobal"]["Scene"]["Type"].asString(), "s");

    // The second pass changes the same records: an unfinished JSON text, an output type without a
    // name, a custom scene with an empty name and no region with points.
    char detail[] = "{";
    rule.pszDetailRule = detail;
    rule.emOutputType = SynopsisOutputType(5);
    scene.bCustomSceneType = 1;
    add.stuModule.stuExcludeRegions[1].nPointNum = 0;
    Value global, module, other, list;
    EXPECT_TRUE(PackSynopsisGlobal(global, &scene) && PackSynopsisModule(module, &add.stuModule) &&
                PackSynopsisRule(other, &rule));
    PackSynopsisFileList(list, files, 3);
    // Packing the list alone must give what the complete add message contained.
    EXPECT_EQ(list, params["fileList"]);
    // With the custom flag set the type comes from the custom name, which is empty, and no longer
    // from szSceneType with its "s".
    EXPECT_EQ(global["Scene"]["Type"].asString(), "");
    // Once no region has points the whole member is missing, not an array of nulls.
    EXPECT_FALSE(module.isMember("ExcludeRegion") || other.isMember("DetailRule"));
    EXPECT_TRUE(other.isMember("OutputType") && other["OutputType"].isNull());
}

TEST(VideoSynopsisServer, ReadsRulesBack)
{
    char detail[64];
    SynopsisAnalyseRule rule{.pszDetailRule = detail, .nDetailRuleLength = sizeof detail};
    // The two colors treat 256 differently: in MainColor it spills into the next byte and gives
    // 0x100, in LowerBodyColor it is cut to a byte, so [1,0,0,256] gives 0x1000000. A negative
    // speed is read as 0.
    EXPECT_TRUE(ParseSynopsisRule(Parse(R"({"OutputType":["a","b"],"DetailRule":[1],"ConditionFilter":[{"MinSpeed":-1,
        "MainColor":[[0,0,0,256]],"PartitionLowerUpperBodyColor":true,"LowerBodyColor":[[1,0,0,256]]}]})"),
                                  &rule));
    // The rule reaches the caller's buffer as text, wrapped in "params" and "table", not as the
    // bare array received.
    EXPECT_EQ(Parse(detail), Parse(R"({"params":{"table":[1]}})"));
    const SynopsisConditionFilter& filter = rule.stuFilters[0];
    EXPECT_TRUE(filter.dwMainColors[0] == 0x100 && filter.dwLowerBodyColors[0] == 0x1000000 && filter.nMinSpeed == 0);
    // With room for 8 the text is cut to 7 characters and a terminator. The buffer is rewritten
    // even though this answer has no DetailRule.
    rule.nDetailRuleLength = 8;
    EXPECT_TRUE(ParseSynopsisRule(Parse(R"({"OutputType":["VideoSummary","a","b"]})"), &rule));
    // Three output types match no single value, so the type falls back to its default, and the
    // filter count from the previous read is reset.
    EXPECT_TRUE(rule.emOutputType == SynopsisOutputType{} && rule.nFilterNum == 0 && strlen(detail) == 7);
}

TEST(VideoSynopsisServer, FindsTasksAndObjects)
{
    const auto held = std::make_unique<S>();
    S& request = *held;
    // The old name must be gone after reading, since the answer has none: a task is cleared before
    // it is filled.
    SynopsisTaskInfo task{.szName = "old"};
    SynopsisFindResult found{.nMaxCount = 1, .pstuTasks = &task};
    EXPECT_EQ(Answered(request, S::FindTasksAnswer, found,
                       R"({"totalCount":9,"found":1,"results":[{
        "RecNo":3,"CurrentState":")" +
                           std::string(60, 's') +
                           R"(","CreateTime":1685622600,"VideoSourceFilePath":{"Type":"Local","LocalFilePath":"a"},
        "SynopsisVideoFilePath":{"Type":"Remote","RemoteFile":{"Device":{"Address":"h","ProtocolType":"KelTo3"}}},
        "VideoSynopsisGlobal":{"Scene":{"Type":"A street with houses"}},
        "VideoSynopsisAnalyseModule":{"DetectRegion":[[1,2,3],[-5,4]]},
        "VideoSynopsisAnalyseRule":{"Resolution":"1080P","ConditionFilter":[{"BeginTime":"x - 08:05:00"}]}},{}]})"),
              1);
    EXPECT_TRUE(found.nTotalCount == 9 && found.nRetCount == 1 && !task.szName[0]);
    // A third coordinate is ignored and a negative one becomes 0.
    EXPECT_TRUE(task.stuModule.stuDetectRegion[0].nY == 2 && task.stuModule.stuDetectRegion[1].nX == 0);
    EXPECT_EQ(strlen(task.szCurrentState), 48u);
    // 1685622600 seconds since 1970 is 12:30 on 1 June 2023 in UTC; no local offset is applied.
    EXPECT_EQ(task.stuCreateTime, (DateTime{2023, 6, 1, 12, 30, 0}));
    EXPECT_TRUE(task.stuVideoSource.bIsLocal && task.stuVideoSource.stuLocal.szPath[0] == 'a');
    EXPECT_EQ(task.stuSynopsisVideo.stuRemote.byProtocolType, 3);
    // The scene text has 20 characters. szSceneType keeps the first 15, while the custom name
    // holds all of it and the flag tells that it is in use.
    EXPECT_STREQ(task.stuGlobal.szSceneType, "A street with h");
    EXPECT_TRUE(task.stuGlobal.bCustomSceneType && strlen(task.stuGlobal.szCustomSceneType) == 20);
    EXPECT_TRUE(task.stuRule.bResolution && task.stuRule.emResolution == 18);
    // Only the time of day is taken from this text; whatever stands before the dash is skipped and
    // the date stays zero.
    EXPECT_EQ(task.stuRule.stuFilters[0].stuBeginTime, (DateTime{0, 0, 0, 8, 5, 0}));

    // The start lies 400 ms after the end within the same second, and the start time must still be
    // sent.
    SynopsisObjectFindCondition condition{.stuStartTime = {2023, 6, 2, 0, 0, 0, 500},
                                          .stuEndTime = {2023, 6, 2, 0, 0, 0, 100}};
    SynopsisFindParam search{.pstuObjectCondition = &condition};
    EXPECT_TRUE(SentFor(request, S::FindObjects, search)["params"]["condition"].isMember("StartTime"));
    // An all-zero end time means an open search: the member is left out, not sent as zeros.
    condition.stuEndTime = {};
    const Value since = SentFor(request, S::FindObjects, search)["params"]["condition"];
    EXPECT_TRUE(since.isMember("StartTime") && !since.isMember("EndTime"));

    SynopsisObjectInfo objects[2]{};
    found.pstuObjects = objects;
    for (const uint32_t room : {1, 2}) {  // first the room is the limit, then "found"
        found.nMaxCount = room;
        EXPECT_EQ(Answered(request, S::FindObjectsAnswer, found,
                           R"({"found":)" + std::to_string(3 - room) +
                               R"(,"results":[{"object":{"ObjectID":5,"Image":{"FilePath":"p"},
            "SnapShotFilePath":{"Type":"Remote","LocalFilePath":"s"}}},{"taskID":4}]})"),
                  1);
        // One object is stored in both rounds, so the second entry stays untouched. This answer
        // has no totalCount, and the 9 from the task search remains.
        EXPECT_TRUE(found.nRetCount == 1 && objects[1].nTaskID == 0 && found.nTotalCount == 9);
    }
    // The local path is read even though the type says "Remote".
    EXPECT_STREQ(objects[0].stuSnapshot.stuLocal.szPath, "s");
    // Copying twice covers a target that already owns strings. The source is then cleared, so the
    // "p" found in the copy shows that it holds its own text and not a pointer into the source.
    for (int i = 0; i < 2; ++i) CopySynopsisObjectInfo(&objects[0], &objects[1]);
    objects[0] = {};
    EXPECT_EQ(objects[1].stuObjectEx.nObjectID, 5);
    EXPECT_STREQ(objects[1].stuObject.stuImage.szFilePath.get(), "p");
}

TEST(VideoSynopsisServer, TakesNotifications)
{
    const auto held = std::make_unique<S>();
    S& request = *held;
    request.requestType = 0xF004;
    Value many;
    // Of 70 sources 64 are kept, and the rest are dropped without failing the message.
    for (int i = 0; i < 70; ++i)
        many["params"]["synopsisSource"][i] = Parse(R"({"taskID":1,"progress":2,"MaxTime":3})");
    EXPECT_EQ(Receive(request, many.toCompactString()), 1);
    EXPECT_TRUE(request.sourceCount == 64 && request.GetResultState() == 1);
    // The null entry is not counted but keeps its place, so the filled source is at index 1 while
    // sourceCount is 1. Progress and time left from the first message are back at 0.
    EXPECT_EQ(Receive(request, R"({"params":{"synopsisSource":[null,{"taskID":5}]}})"), 1);
    const SynopsisSourceState& source = request.sources[1];
    EXPECT_TRUE(request.sourceCount == 1 && source.nTaskID == 5 && source.nProgress == 0 && source.nMaxTime == 0);

    request.requestType = 0xF002;
    EXPECT_EQ(Receive(request, R"({"params":{"taskID":5,"object":{"Image":{"FilePath":"p"}}}})"), 1);
    // Without a taskID the earlier 5 must not linger: each object notification replaces the
    // previous one whole. The message after it has no params and leaves object 7 in place.
    EXPECT_EQ(Receive(request, R"({"params":{"object":{"ObjectID":7,"Image":{"FilePath":"q"}}}})"), 1);
    EXPECT_EQ(Receive(request, R"({"result":true})"), 1);
    EXPECT_TRUE(request.GetResultState() == 0 && request.GetResult() == 1);
    EXPECT_TRUE(request.objectNotify.nTaskID == 0 && request.objectNotify.stuObject.nObjectID == 7);
}

TEST(VideoSynopsisServer, CopiesBetweenVersions)
{
    using CopyBuckets = void (*)(const BucketListResult*, BucketListResult*);
    using CopyFiles = void (*)(const FileNameListResult*, FileNameListResult*);
    // CopyBucketListResult serves two record types, so its bare name does not say which function
    // is meant; the casts choose one for each type.
    ExpectCopies(CopySynopsisLocalFile, CopySynopsisRemoteFile, CopySynopsisFileInfo, CopySynopsisGlobalConfig,
                 CopySynopsisAnalyseModule, CopySynopsisConditionFilter, CopySynopsisAnalyseRule,
                 CopySynopsisTaskAddParam, CopySynopsisPreTaskAddParam, CopySynopsisInfoAddParam,
                 CopySynopsisTaskRemoveParam, CopySynopsisTaskIdList, CopySynopsisFileInfoAddParam,
                 CopySynopsisFindParam, CopySynopsisObjectFindCondition, CopySynopsisFindResult, CopySynopsisObjectInfo,
                 CopySynopsisPointer, CopySynopsisArray, CopySynopsisPage, CopySynopsisPageWithPointers,
                 CopySynopsisArrayWithPointers, CopySynopsisPointers, CopySynopsisSpan, CopySynopsisFigures,
                 &CopySynopsisOneValue<SynopsisTaskStateParam>, &CopySynopsisTwoValues<SynopsisTaskStateInfo>,
                 CopyBuckets(CopyBucketListResult), CopyFiles(CopyBucketListResult), CopyFileNameListParam);

    const SynopsisTaskInfo task{.stuRule = {.stuFilters = {{.nMaxSpeed = 4}}}, .szCreateUserID = "u", .szName = "n"};
    SynopsisTaskInfo copy{};
    CopySynopsisTaskInfo(&task, &copy);
    // The name and the nested filter are carried over, while szCreateUserID is not.
    EXPECT_TRUE(copy.stuRule.stuFilters[0].nMaxSpeed == 4 && copy.szName[0] && !copy.szCreateUserID[0]);

    uint32_t id;
    // The 16 is the size the older caller states. With 8-byte pointers it ends right behind
    // pnTaskIDs, so the pointer is copied and nTaskNum, lying beyond it, stays 0 in the new
    // record.
    const SynopsisTaskIdList older{16, &id, 1};
    SynopsisTaskIdList list{};
    CopySynopsisTaskIdList(&older, &list);
    EXPECT_TRUE(list.pnTaskIDs == &id && list.nTaskNum == 0);
}

TEST(StorageBuckets, AreListed)
{
    ExpectPacks(PackBucketListParams, R"({"offset":1,"count":2})");
    ExpectPacks(PackFileNameListParams, R"({"offset":1,"count":2,"bucketName":"b"})");
    ExpectParses(ParseFileNameListResult, R"({"total":3,"fileName":["a"]})", R"({"total":3})");

    BucketNameEntry name;
    BucketListResult buckets{.pstuItems = &name, .nMaxCount = 1};
    EXPECT_TRUE(ParseBucketListResult(Parse(R"({"bucketName":[")" + std::string(100, 'b') + R"(","c"]})"), &buckets));
    // Here nCount is the number stored, not the number received: "c" finds no room and is not
    // counted. A name is cut to 63 characters.
    EXPECT_TRUE(buckets.nCount == 1 && strlen(name.szName) == 63);
    // A member of the wrong kind is no error; it gives an empty list and resets the earlier count.
    EXPECT_TRUE(ParseBucketListResult(Parse(R"({"bucketName":"text"})"), &buckets) && buckets.nCount == 0);
}
