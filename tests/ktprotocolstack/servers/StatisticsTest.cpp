#include "Utils/EventNames.h"
#include "ktprotocolstack/servers/DevVideoAnalyse.h"
#include "ktprotocolstack/servers/RecordSecondaryAnalyse.h"
#include "ktprotocolstack/servers/VideoStatServer.h"
#include "ktprotocolstack/servers/VideoStatisticsService.h"
#include "ktprotocolstack/smartevents/SensorEvents.h"
#include "tests/Echo.h"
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
        {Try<CReqDetachHeatMapMetaData>, "videoStatServer.detachHeatMapMetaData", R"({"SID":4})"},
        {Try<CReqClearSectionStat>, "videoStatServer.clearSectionStat"},
        {Try<Service::CDetach>, "videoStatisticsService.detach", R"({"SID":4,"proc":5})"},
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
    EXPECT_EQ(Receive(map, R"({"result":true,"params":{"SID":4,"Token":5}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(map, R"({"result":true,"params":{"SID":3,"Token":5}})"), 0);
    EXPECT_EQ(map.out.value, 5u);
    CReqRecordSecondaryAnalyseFindTask find;
    EXPECT_EQ(Sent(find), R"(RecordSecondaryAnalyse.startFind { "condition" : { "taskID" : [ 0 ] } })");
    CReqAttachHeatMapMetaData meta;
    EXPECT_TRUE(Parse(TextOf(meta))["params"].isNull());
}

TEST(Statistics, Streams)
{
    CReqAttachHeatMapMetaData meta;
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(meta, R"({"method":"client.notifyHeatMapMetaData","params":{"SID":1,"Info":{"Channel":2,
            "MetaData":[{"ObjectID":3},{"PersonX":-4,"StartTime":"2023-06-01 12:30:00"}]}}})"),
                  0);
    }
    ASSERT_EQ(meta.out.stuItems.size(), 2u);
    EXPECT_TRUE(meta.out.stuItems[1].nPersonX == -4 && meta.out.stuItems[1].stuStartTime.nHour == 12);

    ReqVideoStatServer::CAttachStatistics counts;
    counts.in.emGranularity = 1;
    counts.in.nMinStayTimeNum = -1;
    const Value condition = Parse(TextOf(counts))["params"]["condition"];
    EXPECT_EQ(condition["MinStayTime"].size(), 8u);
    EXPECT_EQ(condition["Granularity"].asString(), "Minute");
    const char* const stream = R"({"method":"client.notifyVideoStatisticsStream","params":{"info":{"EnteredSubtotal":3,
        "InsideSubtotal":{"ManStaySummary":[1,2,3,4,5,6,7,8,9,10]}}}})";
    EXPECT_EQ(Receive(counts, stream), 0);
    EXPECT_TRUE(counts.out.nEnteredSubtotal == 3 && counts.out.nManStayNum == 8);
    ReqVideoStatServer::CNotifyStream notify;
    EXPECT_EQ(Receive(notify, stream), 0);
    EXPECT_EQ(notify.out.value.nManStayNum, 8);
    ReqVideoStatServer::CNotifyHeatMap map;
    EXPECT_EQ(Receive(map, R"({"method":"client.notifyHeatMap","params":{"Token":5,"HeatMapType":"?"}})"), 0);
    EXPECT_EQ(map.out.nToken, 5u);
    ReqVideoStatServer::CAttachHeatMapProc process;
    EXPECT_EQ(Receive(process, R"({"result":true,"params":{"SID":9}})"), 0);
    EXPECT_EQ(process.GetSID(), 9u);

    ReqVideoStatistics::CAttach<VideoStatRegionSummary> regions;
    regions.SetRequestInfo({3, 6, 0});
    regions.in.nChannel = 1;
    EXPECT_EQ(Sent(regions), R"(videoStatisticsService.attach { "Channel" : 1, "Type" : 1, "proc" : 5 })");
    EXPECT_EQ(Receive(regions, R"({"method":"client.notifyVideoStatStream","params":{"VideoStatSummary":{
        "UTC":1685622600,"RegionNum":20,"RegionList":[{"RegionName":"a","RegionPeopleNum":2}]}}})"),
              0);
    EXPECT_TRUE(regions.out.nRegionNum == 16 && regions.out.stuTime.nYear == 2023);
    EXPECT_EQ(Receive(regions, R"({"method":"client.notifyVideoStatStream","params":{"VideoStatSummary":{
        "RegionNum":1,"RegionList":[]}}})"),
              0);
    EXPECT_TRUE(regions.out.nRegionNum == 1 && !regions.out.stuRegions[0].szRegionName[0]);
    EXPECT_EQ(regions.out.stuTime.nYear, 0);
    ReqVideoStatistics::CNotifyVideoStatStream<VideoStatParkingSummary> parking;
    EXPECT_EQ(Receive(parking, R"({"method":"client.notifyVideoStatStream","params":{"VideoStatSummary":{"Type":1,
        "OpenArea":{"Id":7,"ParkingNum":8},"PlanArea":{"IDInfoArray":[{"Id":1}]}}}})"),
              0);
    EXPECT_TRUE(parking.out.value.nOpenAreaId == 7 && parking.out.value.nIdNum == 0);

    CReqRecordSecondaryAnalyseAttachTaskState tasks;
    EXPECT_EQ(Receive(tasks, R"({"method":"client.notifyRecordSecondaryAnalyseState","params":{"list":[
        {"taskID":1,"state":"PauseAnalyse"}]}})"),
              0);
    EXPECT_TRUE(tasks.out.nTaskNum == 1 && tasks.out.stuTasks[0].emState == 11);

    CReqRecordSecondaryAnalyseDoFindTask find;
    find.in.nCount = 2;
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(find, R"({"result":true,"params":{"list":[{"taskID":1},{"taskID":2},{"taskID":3}]}})"), 0);
    }
    ASSERT_EQ(find.found.size(), 4u);
    EXPECT_EQ(find.found[3].nTaskID, 2u);
}

TEST(Statistics, TakeEventsOfRecordings)
{
    CAttachRecordSecondaryAnalyseResultStateCallinfo attach;
    attach.SetRequestInfo({1, 2, 3});
    const char* const all = R"({"proc":2,"filter":{"taskID":[0],"NeedData":false}})";
    EXPECT_EQ(Parse(TextOf(attach))["params"], Parse(all));
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(attach, R"({"method":"client.notifyRecordSecondaryAnalyseResult","params":{"info":{"taskID":4,
            "Events":[{"Code":"FireWarning","Action":"START","Data":{"FSID":5}},{"Code":"?"}]}}})"),
                  0);
    }
    ASSERT_EQ(attach.out.stuEvents.size(), 2u);
    const auto* fire = static_cast<smartevents::FireWarningEventInfo*>(attach.out.stuEvents[0].record.get());
    ASSERT_TRUE(fire);
    EXPECT_TRUE(fire->dwFSID == 5 && fire->nAction == 1);
    EXPECT_FALSE(attach.out.stuEvents[1].record);
    CDetachRecordSecondaryAnalyseResultState detach;
    detach.in.nProc = 2;
    EXPECT_EQ(Parse(TextOf(detach))["params"], Parse(all));

    CReqVideoAnalyseGetLastEventInfo last;
    last.in.emEventType = GetRuleTypeByName("FireWarning");
    last.in.emSceneClass = 11;
    EXPECT_EQ(Parse(TextOf(last))["params"],
              Parse(R"({"ClassName":"FaceDetection","EventName":"FireWarning","OnlySendFrame":false})"));
    const char* const answer = R"({"result":true,"params":{"State":1,"EventInfo":{"Code":"FireWarning","Index":6,
        "Data":{"FSID":7}}}})";
    EXPECT_EQ(Receive(last, answer), 0);
    EXPECT_EQ(static_cast<smartevents::FireWarningEventInfo*>(last.out.record.get())->nChannelID, 6);
    last.in.emEventType = 526;
    EXPECT_EQ(Receive(last, answer), QX_ERROR_ANSWER);
}

TEST(Statistics, SumsUp)
{
    const auto summary = std::make_unique<VideoStatSummaryInfo>();
    ParseVideoStatSummary(Parse(R"({"summary":{"UTC":1685622600.5,"EnteredSubtotal":{"TotalPig":4},
        "InsideSubtotal":{"Total":5,"ManStayStat":[{"ExitTime":"2023-06-01 12:30:00"}]}}})"),
                          summary.get());
    EXPECT_TRUE(summary->emRuleType == 1 && summary->stuEntered.nTotalPig == 4 && summary->stuInside.nTotal == 5);
    EXPECT_TRUE(summary->stuTime.nMinute == 30 && summary->stuTime.nMillisecond == 500);
    EXPECT_EQ(summary->stuInside.stuManStays[0].stuExitTime.nDay, 1);

    const uint32_t block[] = {7, 300, 1, 2};
    VideoStatDataResult data{};
    EXPECT_TRUE(CopyVideoStatData(block, sizeof block, &data));
    EXPECT_TRUE(data.nFirst == 7 && data.nValueNum == 2 && data.nValues[1] == 2);
    EXPECT_FALSE(CopyVideoStatData(block, 7, &data) || CopyVideoStatData(nullptr, 16, &data));
}
