/*
 * Checks the JSON messages of video statistics, heat maps, people counting and the secondary
 * analysis of recordings in both directions. A request is filled and turned into text to compare
 * what is sent, or it is fed an answer or notification and its output fields are compared. Many
 * tests feed one object several messages in a row, because the id, the result state and the lists
 * it keeps must be carried over, replaced or extended correctly. The order of the calls inside
 * such a test therefore matters.
 */
#include "Utils/EventNames.h"
#include "ktprotocolstack/servers/DevVideoAnalyse.h"
#include "ktprotocolstack/servers/RecordSecondaryAnalyse.h"
#include "ktprotocolstack/servers/VideoStatServer.h"
#include "ktprotocolstack/servers/VideoStatisticsService.h"
#include "ktprotocolstack/smartevents/FaceEvents.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::servers;

TEST(Statistics, ComesBack)
{
    Echo::ExpectAll<HeatMapNotifyInfo, HeatMapMetaDataAttachParam, HeatMapMetaDataNotifyInfo, VideoStatAreaInfoResult,
                    VideoStatisticsAttachParam, VideoStatisticsStreamInfo, VideoStatSummaryInfo,
                    VideoStatPositionSummary, VideoStatRegionCount, VideoStatParkingId, VideoStatFaceHumanSummary,
                    VideoStatTankSummary, VideoStatStreamAttachParam, VideoStatDataQueryParam, HeadLiftQueryParam,
                    HeadLiftResult, SecondaryAnalyseTaskStateInfo, SecondaryAnalyseFindToken,
                    SecondaryAnalyseDoFindParam, SecondaryAnalyseTaskInfo, SecondaryAnalyseNewTask,
                    SecondaryAnalyseAddedTask>();
}

TEST(Statistics, SendsAndReads)
{
    using namespace ReqVideoStatServer;
    namespace Service = ReqVideoStatistics;
    // A row holds the method name, then the parameters expected in the request, then the
    // parameters of an answer where one is read.
    ExpectRequests({
        {Try<CInstance>, "videoStatServer.factory.instance", R"({"channel":1})"},
        {Try<ReqVideoStatServer::CDestroy>, "videoStatServer.destroy"},
        {Try<CDetachHeatMapProc>, "videoStatServer.detachHeatMapProc", R"({"SID":4})"},
        {Try<CGetHeatMap>, "videoStatServer.getHeatMap",
         R"({"SID":0,"condition":{"PlanID":1,"StartTime":"2023-06-01 12:30:00","EndTime":"2023-06-02 12:30:00",
            "HeatMapType":"HumanStatistics"}})",
         R"({"Token":5})"},
        {Try<CReqGetAreaInfo>, "videoStatServer.getAreaInfo", "null",
         R"({"Channel":1,"info":[{"AreaID":2,"AreaName":"a","Type":"NumberStat","DetectRegion":[[1,2],[3,4]]}]})"},
        {Try<CDetachStreamProc>, "videoStatServer.detachStatistics", R"({"SID":4})"},
        {Try<CReqDetachHeatMapMetaData>, "videoStatServer.detachHeatMapMetaData", R"({"SID":-4})"},
        {Try<CReqClearSectionStat>, "videoStatServer.clearSectionStat"},
        {Try<Service::CDetach>, "videoStatisticsService.detach", R"({"SID":4,"proc":0})"},
        {Try<Service::CGetStatData>, "videoStatisticsService.getStatData",
         R"({"condition":{"Channel":1,"PtzPresetId":2,"StartTime":"2023-06-01 12:30:00",
            "EndTime":"2023-06-02 12:30:00","VideoStatDataInfo":{"Type":3,"PartitionNum":4}}})"},
        {Try<Service::CGetHeadLiftData>, "videoStatisticsService.getHeadLiftData",
         R"({"condition":{"Channel":1,"PtzPresetId":2}})", R"({"FaceCount":3,"HumanCount":4})"},
        {Try<CDetachSecondaryAnalyseTaskState>, "RecordSecondaryAnalyse.detachTaskState", R"({"proc":4})"},
        {Try<CReqRecordSecondaryAnalyseFindTask>, "RecordSecondaryAnalyse.startFind",
         R"({"condition":{"taskID":[1,2]}})", R"({"token":3,"totalCount":4})"},
        {Try<CReqRecordSecondaryAnalyseDoFindTask>, "RecordSecondaryAnalyse.doFind",
         R"({"token":3,"beginNumber":0,"count":10})", "{}"},
        {Try<CReqRecordSecondaryAnalyseStopFindTask>, "RecordSecondaryAnalyse.stopFind", R"({"token":3})"},
    });
    CGetHeatMap map;
    EXPECT_EQ(TextOf(map), "");
    map.in.nSID = 3;
    // The answer must repeat the SID that was sent: 4 against the 3 set above is refused, while
    // the same answer with 3 is accepted and its token read.
    EXPECT_EQ(Receive(map, R"({"result":true,"params":{"SID":4,"Token":5}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(map, R"({"result":true,"params":{"SID":3,"Token":5}})"), 0);
    EXPECT_EQ(map.out.nToken, 5u);
    CReqRecordSecondaryAnalyseFindTask find;
    // A search without any task ids still sends one id, 0, instead of an empty array.
    EXPECT_EQ(Sent(find), R"(RecordSecondaryAnalyse.startFind { "condition" : { "taskID" : [ 0 ] } })");
    CReqAttachHeatMapMetaData meta;
    EXPECT_TRUE(Parse(TextOf(meta))["params"].isNull());
}

TEST(Statistics, Streams)
{
    CReqAttachHeatMapMetaData meta;
    // The answer to the attach call leaves result state 0, and the SID keeps its sign.
    EXPECT_EQ(Receive(meta, R"({"result":true,"params":{"SID":-5}})"), 0);
    EXPECT_TRUE(meta.GetSID() == -5 && meta.GetResultState() == 0);
    // A notification of another method is refused, yet it already moves the result state to 1, so
    // that state alone does not prove that data was read.
    EXPECT_EQ(Receive(meta, R"({"method":"client.other"})"), QX_ERROR_ANSWER);
    EXPECT_EQ(meta.GetResultState(), 1);
    // The same notification arrives twice. Its two items must replace the earlier ones, since
    // appending would leave four.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(meta, R"({"method":"client.notifyHeatMapMetaData","params":{"SID":1,"Info":{"Channel":2,
            "MetaData":[{"ObjectID":3},{"PersonX":-4,"StartTime":"2023-06-01 12:30:00"}]}}})"),
                  0);
    }
    // The SID of the notification, 1, has taken the place of the -5 from the attach answer.
    EXPECT_TRUE(meta.GetSID() == 1 && meta.GetResultState() == 1);
    ASSERT_EQ(meta.out.stuItems.size(), 2u);
    EXPECT_TRUE(meta.out.stuItems[1].nPersonX == -4 && meta.out.stuItems[1].stuStartTime.nHour == 12);

    ReqVideoStatServer::CAttachStatistics counts;
    counts.in.emGranularity = 1;
    // Even with a count of -1 the condition carries a full array of eight stay times.
    counts.in.nMinStayTimeNum = -1;
    const Value condition = Parse(TextOf(counts))["params"]["condition"];
    EXPECT_EQ(condition["MinStayTime"].size(), 8u);
    EXPECT_EQ(condition["Granularity"].asString(), "Minute");
    // The text holds ten stay summaries but the record takes eight, so the count must come out as
    // 8 and not 10.
    const char* const stream = R"({"method":"client.notifyVideoStatisticsStream","params":{"info":{"EnteredSubtotal":3,
        "InsideSubtotal":{"ManStaySummary":[1,2,3,4,5,6,7,8,9,10]}}}})";
    EXPECT_EQ(Receive(counts, stream), 0);
    EXPECT_TRUE(counts.out.nEnteredSubtotal == 3 && counts.out.nManStayNum == 8);
    // The separate notification type must read the same text just as the attached request does.
    ReqVideoStatServer::CNotifyStream notify;
    EXPECT_EQ(Receive(notify, stream), 0);
    EXPECT_EQ(notify.out.nManStayNum, 8);
    ReqVideoStatServer::CNotifyHeatMap map;
    // An unknown heat map type does not fail the message, and the token beside it is still read.
    EXPECT_EQ(Receive(map, R"({"method":"client.notifyHeatMap","result":true,"params":{"Token":5,"HeatMapType":"?"}})"),
              0);
    EXPECT_EQ(map.out.nToken, 5u);
    ReqVideoStatServer::CAttachHeatMapProc process;
    EXPECT_EQ(Receive(process, R"({"result":true,"params":{"SID":9}})"), 0);
    EXPECT_EQ(process.GetSID(), 9u);
}

TEST(Statistics, Summaries)
{
    ReqVideoStatistics::CAttach attach;
    // The proc sent is 5, which is none of the numbers set here; it equals 3 xor 6.
    attach.SetRequestInfo({3, 6, 0});
    attach.in = {1, VideoStatKind::Region};
    EXPECT_EQ(Sent(attach), R"(videoStatisticsService.attach { "Channel" : 1, "Type" : 1, "proc" : 5 })");
    // The kind passed to the constructor decides which summary type the record holds, as the
    // message itself does not have to name it.
    ReqVideoStatistics::CNotifyVideoStatStream regions(VideoStatKind::Region);
    // Fetches the summary anew at each use, so the checks see the record as the latest message
    // left it. std::get throws if the record holds another kind.
    const auto region = [&]() -> auto& { return std::get<VideoStatRegionSummary>(regions.GetRecord()); };
    // RegionNum is cut to 16 although the message claims 20 and lists one region. The UTC value
    // 1685622600 is 2023-06-01 12:30:00.
    EXPECT_EQ(Receive(regions, R"({"method":"client.notifyVideoStatStream","params":{"VideoStatSummary":{
        "UTC":1685622600,"RegionNum":20,"RegionList":[{"RegionName":"a","RegionPeopleNum":2}]}}})"),
              0);
    EXPECT_TRUE(region().nRegionNum == 16 && region().stuTime.nYear == 2023);
    // Nothing of the previous message may survive: without UTC the time goes back to zero, and the
    // empty list clears the name "a".
    EXPECT_EQ(Receive(regions, R"({"method":"client.notifyVideoStatStream","params":{"VideoStatSummary":{
        "RegionNum":1,"RegionList":[]}}})"),
              0);
    EXPECT_TRUE(region().nRegionNum == 1 && !region().stuRegions[0].szRegionName[0]);
    EXPECT_EQ(region().stuTime.nYear, 0);
    ReqVideoStatistics::CNotifyVideoStatStream parking(VideoStatKind::Parking);
    // With Type 1 the open area is read, while the ids listed under PlanArea leave the id count at
    // 0.
    EXPECT_EQ(Receive(parking, R"({"method":"client.notifyVideoStatStream","params":{"VideoStatSummary":{"Type":1,
        "OpenArea":{"Id":7,"ParkingNum":8},"PlanArea":{"IDInfoArray":[{"Id":1}]}}}})"),
              0);
    const auto& area = std::get<VideoStatParkingSummary>(parking.GetRecord());
    EXPECT_TRUE(area.nOpenAreaId == 7 && area.nIdNum == 0);
}

TEST(Statistics, UnknownKindHasNoSummary)
{
    // Kind 2 has no summary type. The message is still accepted, and the record stays at its first
    // alternative.
    ReqVideoStatistics::CNotifyVideoStatStream unknown(VideoStatKind(2));
    EXPECT_TRUE(Receive(unknown, R"({"params":{}})") == 0 && unknown.GetRecord().index() == 0);
}

TEST(Statistics, TasksOfRecordings)
{
    CReqRecordSecondaryAnalyseAttachTaskState tasks;
    EXPECT_EQ(Receive(tasks, R"({"method":"client.notifyRecordSecondaryAnalyseState","params":{"list":[
        {"taskID":1,"state":"PauseAnalyse"}]}})"),
              0);
    EXPECT_TRUE(tasks.out.nTaskNum == 1 && tasks.out.stuTasks[0].emState == 11);

    CReqRecordSecondaryAnalyseDoFindTask find;
    find.in.nCount = 3;
    // Pages of one search are collected in the same list: three tasks from position 0 and three
    // from 3 make six, so index 4 is the second task of the second page.
    for (const uint32_t begin : {0u, 3u}) {
        find.in.nBeginNumber = begin;
        EXPECT_EQ(Receive(find, R"({"result":true,"params":{"list":[{"taskID":1,"rule":[
            {"Type":"FaceAttribute","config":{"similarity":1}},{"Type":"FaceAnalysis","config":{"similarity":2}}]},
            {"taskID":2},{"taskID":3}]}})"),
                  0);
    }
    ASSERT_EQ(find.found.size(), 6u);
    EXPECT_EQ(find.found[4].nTaskID, 2u);
    const auto& rules = find.found[0].stuRules;
    // The similarity of the FaceAttribute rule stays 0 although its config says 1; the
    // FaceAnalysis rule takes its 2.
    EXPECT_TRUE(rules[0].emType == 0 && rules[0].stuConfig.nSimilarity == 0 && rules[1].stuConfig.nSimilarity == 2);

    const auto added = MakeRecord<SecondaryAnalyseTaskAddParam>();
    // Counts out of range are corrected while packing: 40 tasks shrink to 32, and a rule count of
    // -1 leaves the "rule" member out.
    added->nTaskNum = 40;
    added->stuTasks[0].nRuleNum = -1;
    const SecondaryAnalyseTaskIdList none{};
    Value list, all, nothing;
    EXPECT_TRUE(PackSecondaryAnalyseTaskList(list, added.get()) && list["list"].size() == 32 &&
                !list["list"][0].isMember("rule"));
    // An empty id list is packed as the single id 0. The variant without a default also succeeds
    // but leaves the value null.
    EXPECT_TRUE(PackSecondaryAnalyseTaskIds(all, &none) && all == Parse(R"({"taskID":[0]})"));
    EXPECT_TRUE(PackSecondaryAnalyseTaskIdsNoDefault(nothing, &none) && nothing.isNull());
    ExpectParses(ParseSecondaryAnalyseTaskAddResult, R"({"list":[{"taskID":1,"localPath":"p"}]})");
}

TEST(Statistics, TakeEventsOfRecordings)
{
    CAttachRecordSecondaryAnalyseResultStateCallinfo attach;
    attach.SetRequestInfo({1, 2, 3});
    const char* const all = R"({"proc":2,"filter":{"taskID":[0],"NeedData":false}})";
    EXPECT_EQ(Parse(TextOf(attach))["params"], Parse(all));
    // Unlike the pages of a task search, a repeated notification replaces the events, so nine
    // remain and not eighteen.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(attach, R"({"method":"client.notifyRecordSecondaryAnalyseResult","params":{"info":{"taskID":4,
            "Events":[{"Code":"FaceDetection","Action":"START","Index":6,"Data":{"EventID":5}},{"Code":"OpenIntelli"},
            {"Code":"FaceRecognition"},{},{},{},{},{},{}]}}})"),
                  0);
    }
    ASSERT_EQ(attach.out.stuEvents.size(), 9u);
    // The cast is unchecked and fits only because the first event's code is FaceDetection; the
    // assertion after it catches nothing but a null record.
    const auto* face = static_cast<smartevents::FaceDetectionEventInfo*>(attach.out.stuEvents[0].record.get());
    ASSERT_TRUE(face);
    const EventHeader& header = *face;
    // The event id comes from Data and START becomes action 1, whereas the Index of 6 does not end
    // up as the channel.
    EXPECT_TRUE(header.dwEventID == 5 && header.nChannelID == 0 && face->nAction == 1);
    // An event without a record type, here OpenIntelli, keeps its place in the list with an empty
    // record. FaceRecognition gets a record even without Data.
    EXPECT_TRUE(!attach.out.stuEvents[1].record && attach.out.stuEvents[2].record);
    CDetachRecordSecondaryAnalyseResultState detach;
    // Detaching must send the same proc and filter as attaching did, though the proc is set
    // directly here.
    detach.in.nProc = 2;
    EXPECT_EQ(Parse(TextOf(detach))["params"], Parse(all));

    CReqVideoAnalyseGetLastEventInfo last;
    last.in.emEventType = LastManNum;
    last.in.emSceneClass = 11;
    EXPECT_EQ(Parse(TextOf(last))["params"],
              Parse(R"({"ClassName":"FaceDetection","EventName":"ManNumDetection","OnlySendFrame":false})"));
    const char* const answer = R"({"result":true,"params":{"State":1,"EventInfo":{"Code":"ManNumDetection","Index":6,
        "Data":{"EventID":7}}}})";
    EXPECT_EQ(Receive(last, answer), 0);
    EXPECT_TRUE(last.out.record && last.out.nState == 1);
    // The answer's event is checked against the type asked for. CrossLineDetection is refused even
    // when it was asked for, and ManNumDetection is refused now that another type is set.
    last.in.emEventType = LastEventType(GetRuleTypeByName("CrossLineDetection"));
    EXPECT_EQ(Receive(last, R"({"result":true,"params":{"EventInfo":{"Code":"CrossLineDetection","Data":{}}}})"),
              QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(last, answer), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(last, R"({"result":true,"params":{"State":2}})"), QX_ERROR_ANSWER);
    EXPECT_TRUE(!last.out.record && last.out.nState == 2);  // the state is read also without an event
}

TEST(Statistics, SumsUp)
{
    const auto summary = std::make_unique<VideoStatSummaryInfo>();
    // The rule type is absent from the message and becomes 1. The half second in UTC must arrive
    // as 500 milliseconds.
    ParseVideoStatSummary(Parse(R"({"summary":{"UTC":1685622600.5,"EnteredSubtotal":{"TotalPig":4},
        "InsideSubtotal":{"Total":5,"ManStayStat":[{"ExitTime":"2023-06-01 12:30:00"}]}}})"),
                          summary.get());
    EXPECT_TRUE(summary->emRuleType == 1 && summary->stuEntered.nTotalPig == 4 && summary->stuInside.nTotal == 5);
    EXPECT_TRUE(summary->stuTime.nMinute == 30 && summary->stuTime.nMillisecond == 500);
    EXPECT_EQ(summary->stuInside.stuManStays[0].stuExitTime.nDay, 1);
    // A plan id set beforehand shows that parsing clears the whole summary first: the empty item
    // resets it together with the totals.
    summary->nPlanID = 6;
    EXPECT_TRUE(ParseVideoStatSummaryItem(Parse(R"({"other":{}})"), "other", summary.get()));
    EXPECT_TRUE(summary->stuInside.nTotal == 0 && summary->stuInside.nManStayNum == 0 && summary->nPlanID == 0);

    // Two leading words and the values after them. Sixteen bytes leave room for two values, so the
    // count becomes 2 and not 300.
    const uint32_t block[] = {7, 300, 1, 2};
    VideoStatDataResult data{};
    EXPECT_TRUE(CopyVideoStatData(block, sizeof block, &data));
    EXPECT_TRUE(data.nFirst == 7 && data.nValueNum == 2 && data.nValues[1] == 2);
    // Seven bytes are less than the two leading words need, and a null block is refused too; both
    // calls must return false.
    EXPECT_FALSE(CopyVideoStatData(block, 7, &data) || CopyVideoStatData(nullptr, 16, &data));
}
