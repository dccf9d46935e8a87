/*
 * Checks how requests for people counting, face flow, crowd maps and heat maps become JSON text
 * and how answers and notices are read back. Beyond the tables, a test fills in, reads the text
 * through TextOf or SentParams, hands a made-up answer to Receive and looks at out. Several output
 * arrays belong to the caller: pointer and room are set before Receive, which reports the number
 * filled. Cluster areas also travel the other way, since what an answer had no room for must
 * reappear when the same array is sent back.
 */
#include "ktprotocolstack/analysis/CrowdDistriMap.h"
#include "ktprotocolstack/analysis/FaceFlowStat.h"
#include "ktprotocolstack/analysis/HeatMapManager.h"
#include "ktprotocolstack/analysis/NumberStatCluster.h"
#include "ktprotocolstack/analysis/NumberStatGroupManager.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::analysis;

TEST(PeopleCounting, ComesBack)
{
    Echo::ExpectAll<ClusterResultInfo, ClusterAreaInfo, ClusterRuleSetResult, ClusterRuleGetResult, ClusterStateParam,
                    ClusterStateInfo, ClusterFindParam, ClusterFindResult, ClusterDoFindParam, ClusterDoFindResult,
                    ClusterDetailFindResult, ClusterDetailDoFindParam, ClusterDetailDoFindResult>();
    Echo::ExpectAll<NumberStatGroupModifyParam, NumberStatGroupSummary, NumberStatGroupFindItem,
                    NumberStatGroupAddParam, NumberStatGroupFindParam, NumberStatGroupFindResult>();
    Echo::ExpectAll<FaceFlowStatFindParam, FaceFlowStatEntry, CrowdDistriStream, CrowdDistriSummary,
                    HeatMapRawStreamInfo, HeatMapGrayData>();
}

TEST(PeopleCounting, SendsAndReads)
{
    // A row gives the call, the method name, the params expected in the request and, for some, the
    // params of an answer. A fifth text is a smaller form of that answer: for FaceFlowStat.doFind
    // the answer has two info entries but says found 1, and the fifth text has just the first
    // entry.
    ExpectRequests({
        {Try<CSetClusterRule>, "NumberStatCluster.setClusterRule", R"({"Local":{"Enable":true},"RuleType":"Local"})",
         R"({"State":3})"},
        {Try<CSetClusterRule>, "NumberStatCluster.setClusterRule",
         R"({"GranularityInfo":{"Cycle":2,"Granularity":"Hour"},"RuleType":"GranularityInfo"})"},
        {Try<CSetClusterRule>, "NumberStatCluster.setClusterRule",
         R"({"DuplicateTime":[],"RuleType":"DuplicateTime"})"},
        {Try<CSetClusterRule>, "NumberStatCluster.setClusterRule", R"({"RuleType":"Other"})"},
        {Try<CReqGetClusterRule>, "NumberStatCluster.getClusterRule", "null",
         R"({"BatchRule":{"AppearTimes":1,"AppearInterval":2},"GranularityInfo":{"Granularity":"Minute"},)"
         R"("Local":{"Enable":true},"DuplicateTime":[{"DuplicateEndHour":4}]})"},
        {Try<CGetClusterState>, "NumberStatCluster.getClusterState", "null", R"({"ClusterState":1,"ClusterType":2})"},
        {Try<CStartFindNumberStatCluster>, "NumberStatCluster.startFind",
         R"({"Condition":{"AreaID":[1,2],"Date":"2023-06-01 00:00:00","RuleType":"r"}})",
         R"({"Token":-5,"TotalCount":2})"},
        {Try<CStopFindNumberStatCluster>, "NumberStatCluster.stopFind", R"({"Token":-5})"},
        {Try<CStartFindDetailNumberStatCluster>, "NumberStatCluster.startFindDetail",
         R"({"Condition":{"AreadID":4,"BatchID":2,"ClusterDate":1,"StaffType":3}})",
         R"({"Token":5,"count":2,"ClusterInfo":{"ClusterBeginTime":"2023-06-01 00:00:00.5"}})", R"({"count":2})"},
        {Try<CDoFindDetailNumberStatCluster>, "NumberStatCluster.doFindDetail",
         R"({"Count":3,"StartIndex":2,"Token":1})", R"({"found":1,"ClusterDetail":[{"RcNo":5000000000,"Age":3}]})"},
        {Try<CStopFindDetailNumberStatCluster>, "NumberStatCluster.stopFindDetail", R"({"Token":5})"},
        {Try<CDetachClusterResult>, "NumberStatCluster.detachClusterResult", R"({"SID":7})"},

        {Try<ReqNumberStatGroupManager::CAddGroup>, "NumberStatGroupManager.addGroup", R"({"channel":[1],"name":"n"})",
         R"({"groupID":"g"})"},
        {Try<ReqNumberStatGroupManager::CDelGroup>, "NumberStatGroupManager.delGroup", R"({"groupID":"g"})"},
        {Try<ReqNumberStatGroupManager::CModifyGroup>, "NumberStatGroupManager.modifyGroup",
         R"({"channel":[1],"groupID":"g","name":"n"})"},
        {Try<ReqNumberStatGroupManager::CGetSummary>, "NumberStatGroupManager.getSummary", R"({"groupID":"g"})",
         R"({"Summary":{"EnteredSubtotal":{"Today":4},"InsideSubtotal":{"Total":6}}})"},
        {Try<ReqNumberStatGroupManager::CStopFind>, "NumberStatGroupManager.stopFind", R"({"token":5})"},
        {Try<ReqNumberStatGroupManager::CDetach>, "NumberStatGroupManager.detach", R"({"SID":7,"proc":0})"},

        {Try<CReqGetFaceFlowStatCaps>, "FaceFlowStat.getCaps", "null", R"({"Caps":{"Support":1}})"},
        {Try<CReqStartFindFaceFlowStat>, "FaceFlowStat.startFind",
         R"({"condition":{"Channel":1,"EndTime":"2023-06-02 00:00:00","Granularity":"Day",)"
         R"("Persion":{"Age":[20,30],"Sex":"Male"},"PresetID":[],"StartTime":"2023-06-01 00:00:00"}})",
         R"({"token":5,"totalCount":6})"},
        {Try<CReqDoFindFaceFlowStat>, "FaceFlowStat.doFind", R"({"beginNumber":1,"count":2,"token":5})",
         R"({"found":1,"info":[{"Channel":3,"PresetID":[4]},{}]})", R"({"info":[{"Channel":3,"PresetID":[4]}]})"},
        {Try<CReqStopFindFaceFlowStat>, "FaceFlowStat.stopFind", R"({"token":5})"},

        {Try<CReqDetachCrowdDistriMap>, "crowdDistriMap.detach", R"({"SID":7,"channel":1})"},
        {Try<CReqGetSummaryCrowdDistriMap>, "crowdDistriMap.getSummary", R"({"channel":1})",
         R"({"CrowdStatData":[{"CrowdList":[{"Center":[1,2],"Radius":3}],"RegionList":[{"PeopleNum":4}],)"
         R"("RegionPeopleList":[{"Region":[[5,6]],"RegionPeopleNum":7}]}]})"},
        {Try<CReqHeatMapRawStreamDetach>, "HeatMapManager.detachRaw", R"({"SID":7,"channel":1})"},
        {Try<CHeatMapGrayInfoDetach>, "HeatMapManager.detachGrayInfo", R"({"SID":7,"proc":0})"},
    });
}

TEST(PeopleCounting, AsksForARule)
{
    CReqGetClusterRule get;
    // The rule type needs its selector as well as its text. The channel count of 200 has no effect
    // yet, because the filter has a selector of its own that is still off, so RuleType stands
    // alone in the params.
    get.in.nRuleTypeSelector = 1;
    get.in.szRuleType[0] = 'r';
    get.in.nChannelNum = 200;
    EXPECT_EQ(Parse(TextOf(get))["params"], Parse(R"({"RuleType":"r"})"));
    // Switching the filter on brings the channels in, and the count of 200 is cut to 128 on the
    // way out.
    get.in.nFilterSelector = 1;
    EXPECT_EQ(Parse(TextOf(get))["params"]["Filter"]["Channels"].size(), 128u);

    // The array stays the caller's, and its room must be told before receiving. Ten areas arrive
    // for four slots: the answer still succeeds, nRetAreaNum is 4, and the other six matter again
    // further down.
    ClusterAreaInfo areas[4]{};
    get.out.pstuAreas = areas;
    get.out.nMaxAreaNum = 4;
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"AreaInfo":)" + Repeated(R"({"AreaID":9})", 10) + "}}"), 0);
    EXPECT_EQ(get.out.nRetAreaNum, 4);
    EXPECT_EQ(areas[3].nAreaID, 9);

    // With no channels set, the key is still sent as an array and not as null.
    ReqNumberStatGroupManager::CModifyGroup modify;
    EXPECT_TRUE(SentParams(modify)["channel"].isArray());
    ExpectRefused<ReqNumberStatGroupManager::CDelGroup>();

    // This request shares nothing with get here but the array. Two areas are counted, and the six
    // that found no room (10 - 4) are added, which makes 8. Slots 2 and 3 were filled but are no
    // longer counted, so they drop out as removed.
    CSetClusterRule set;
    std::strcpy(set.in.szRuleType, "AreaInfo");
    set.in.pstuAreas = areas;
    set.in.nAreaNum = 2;
    EXPECT_EQ(Parse(TextOf(set))["params"]["AreaInfo"].size(), 8u);  // with the six that had no room
    // A null array leaves the AreaInfo key out altogether, although nAreaNum is still 2, and the
    // six kept areas are not sent either.
    set.in.pstuAreas = nullptr;
    EXPECT_EQ(Parse(TextOf(set))["params"], Parse(R"({"RuleType":"AreaInfo"})"));
}

TEST(PeopleCounting, KeepsAreasThatTheCallerHadNoRoomFor)
{
    // The key New is not read through a field in this test, yet it has to return with the area it
    // came with.
    const std::string told = R"([{"AreaID":1,"New":5},{"AreaID":2},{"AreaID":3,"New":7}])";
    ClusterAreaInfo areas[2]{};
    CReqGetClusterRule get;
    // Room for two of the three areas, so area 3 never gets a slot in the array.
    get.out.pstuAreas = areas;
    get.out.nMaxAreaNum = 2;
    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"AreaInfo":)" + told + "}}"), 0);
    CSetClusterRule set;
    std::strcpy(set.in.szRuleType, "AreaInfo");
    set.in.pstuAreas = areas;
    set.in.nAreaNum = get.out.nRetAreaNum;
    // The edit is made in place after receiving. What is sent must join it with what was told:
    // area 1 keeps New 5 and gains AreaName A, while area 3 goes out with its New 7 although the
    // caller never saw it.
    areas[0].szAreaName[0] = 'A';
    EXPECT_EQ(SentParams(set)["AreaInfo"],
              Parse(R"([{"AreaID":1,"New":5,"AreaName":"A"},{"AreaID":2},{"AreaID":3,"New":7}])"));
    set.in.nAreaNum = 1;  // the second was removed
    // One counted area plus the one without room gives 2, so removing area 2 does not remove area
    // 3.
    EXPECT_EQ(SentParams(set)["AreaInfo"].size(), 2u);
    // A fresh answer into the same array replaces whatever was kept for it. If the old leftovers
    // stayed, New 5 or area 3 would be sent to a device that never told them.
    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"AreaInfo":[{"AreaID":9}]}})"), 0);  // of another device
    EXPECT_EQ(SentParams(set)["AreaInfo"], Parse(R"([{"AreaID":9}])"));
}

TEST(PeopleCounting, TakesWholePages)
{
    CDoFindNumberStatCluster find;
    // Sixty records match the largest room in the rows below, so filling stays inside the array.
    const auto details = std::make_unique<ClusterResultDetail[]>(60);
    find.out.pstuInfo = details.get();
    const std::string answer = R"({"result":true,"params":{"Info":)" + Repeated(R"({"AreaID":9})", 70) + "}}";
    // Seventy entries are offered each time. Room 60 takes 60 and room 10 takes 10, while -1 takes
    // none instead of turning into a huge unsigned count. The same request is reused, so nRetNum
    // must be written anew on each answer.
    for (const auto& [room, filled] : {std::pair{60, 60}, {10, 10}, {-1, 0}}) {
        find.out.nMaxNum = room;
        EXPECT_EQ(Receive(find, answer), 0);
        EXPECT_EQ(find.out.nRetNum, filled);
    }

    // No array is handed over here: the entries live in the request's own container, which takes
    // all 1500. The answer has no count, so nTotal comes from the length of ClusterDetail.
    CDoFindDetailNumberStatCluster detail;
    EXPECT_EQ(Receive(detail, R"({"result":true,"params":{"ClusterDetail":)" + Repeated(R"({"Age":9})", 1500) + "}}"),
              0);
    EXPECT_EQ(detail.out.nTotal, 1500);
    EXPECT_EQ(detail.out.stuEntries.at(1499).nAge, 9);

    // Empty objects are entries too; a hundred of them count as a hundred when found says so.
    CReqDoFindFaceFlowStat faces;
    EXPECT_EQ(Receive(faces, R"({"result":true,"params":{"found":100,"info":)" + Repeated("{}", 100) + "}}"), 0);
    EXPECT_EQ(faces.out.nEntryNum, 100u);

    // For this method params is itself the array of groups, with no key around it. Three of the
    // five fit, and the last slot is checked to show that filling went up to the room.
    ReqNumberStatGroupManager::CGetGroups groups;
    const auto found = std::make_unique<NumberStatGroupInfo[]>(3);
    groups.out.pstuGroups = found.get();
    groups.out.nMaxNum = 3;
    EXPECT_EQ(Receive(groups, R"({"result":true,"params":)" + Repeated(R"({"groupID":"g","channel":[5]})", 5) + "}"),
              0);
    EXPECT_EQ(groups.out.nRetNum, 3);
    EXPECT_STREQ(found[2].szGroupID, "g");

    ReqNumberStatGroupManager::CDoFind items;
    const auto item = std::make_unique<NumberStatGroupFindItem>();
    items.out.pstuItems = item.get();
    items.out.nMaxNum = 1;
    // With just the token set, beginNumber and count are still sent, as 0.
    items.in.nToken = 5;
    EXPECT_EQ(Parse(TextOf(items))["params"], Parse(R"({"token":5,"beginNumber":0,"count":0})"));
    // Two items arrive for one slot and the second is dropped without an error. The rule name is
    // stored as its number, 2.
    EXPECT_EQ(Receive(items, R"({"result":true,"params":{"info":[{"RuleName":"ManNumDetection"},{}]}})"), 0);
    EXPECT_EQ(items.out.nRetNum, 1);
    EXPECT_EQ(item->emRuleName, 2);
}

TEST(PeopleCounting, GroupSearchNamesWhatTheCallerLeftOut)
{
    // Nothing is filled in, and the search still names its rule type and granularity.
    ReqNumberStatGroupManager::CStartFind find;
    Value condition = Parse(TextOf(find))["params"]["condition"];
    EXPECT_EQ(condition["RuleType"].asString(), "NumberStat");
    EXPECT_EQ(condition["Granularity"].asString(), "Minute");
    // A number without a name gives empty text. It does not fall back to the Minute of an
    // untouched request.
    find.in.emGranularity = 8;
    condition = Parse(TextOf(find))["params"]["condition"];
    EXPECT_EQ(condition["Granularity"].asString(), "");
    // Each of the six fields prints as 10 digits, so with 5 separators the text is 65 characters
    // long. A buffer sized for the usual 19 would cut it or overflow.
    const uint32_t most = UINT32_MAX;
    find.in.stuEndTime = {most, most, most, most, most, most};
    EXPECT_EQ(SentParams(find)["condition"]["EndTime"].asString(),
              "4294967295-4294967295-4294967295 4294967295:4294967295:4294967295");
}

TEST(PeopleCounting, ReadsSecondsWithTheirFraction)
{
    // 1609459200 seconds after 1970 is the start of 2021 in UTC, and .25 gives 250 milliseconds. A
    // null counts as 0 seconds. 1e18 and 1e300 are too large for a date and give year 1900, month
    // 1, day 0, the same numbers a zeroed std::tm stands for.
    struct
    {
        const char* seconds;
        int year, month, day, millisecond;
    } const cases[] = {
        {"1609459200.25", 2021, 1, 1, 250}, {"null", 1970, 1, 1, 0}, {"1e300", 1900, 1, 0, 0}, {"1e18", 1900, 1, 0, 0}};
    for (const auto& row : cases) {
        QX_DateTimeEx time{};
        // The brackets make the bare value an array element, which is then taken out. The return
        // value is true even for the seconds that are too large, so it does not tell a caller that
        // the date is unusable.
        EXPECT_TRUE(GetJsonUtcDateTime(Parse(std::string("[") + row.seconds + "]")[0], &time));
        EXPECT_EQ(time.nYear, row.year) << row.seconds;
        EXPECT_EQ(time.nMonth, row.month) << row.seconds;
        EXPECT_EQ(time.nDay, row.day) << row.seconds;
        EXPECT_EQ(time.nMillisecond, row.millisecond) << row.seconds;
    }
}

// Subscribes, takes a notice, and refuses that of another service.
template <class R>
static void Subscribe(R& request, const char* params, const std::string& method, const std::string& notice)
{
    request.SetRequestInfo(RequestInfo{.session = 6, .id = 3});
    // Expected params may be a plain null, hence the brackets around the text and the first
    // element taken from the result.
    EXPECT_EQ(Parse(TextOf(request))["params"], Parse(std::string("[") + params + "]")[0]);
    // The refusal carries the same SID as the success after it, so result decides and not the
    // presence of a SID.
    EXPECT_NE(Receive(request, R"({"result":false,"params":{"SID":7}})"), 0);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(int(request.GetSID()), 7);
    // The SID is the right one, but the method belongs to another service. Matching the SID alone
    // must not be enough to accept a notice.
    EXPECT_NE(Receive(request, R"({"method":"client.other","params":{"SID":7}})"), 0);
    EXPECT_EQ(Receive(request, R"({"method":")" + method + R"(","params":)" + notice + "}"), 0);
}

TEST(PeopleCounting, TakesNotices)
{
    CAttachClusterResult cluster;
    // Sixty details are told and 50 are kept. The extensions run in step with the kept details, so
    // index 49 belongs to the last one, and at() would throw if they were fewer.
    Subscribe(cluster, "null", "NumberStatCluster.notifyClusterResult",
              R"({"SID":7,"Info":{"Total":4,"Detail":)" +
                  Repeated(R"({"AreaID":1,"ClusterInfo":[{"TotalNum":2,"TotalBatchNum":3}]})", 60) + "}}");
    EXPECT_EQ(cluster.out.nDetailNum, 50);
    EXPECT_EQ(cluster.out.extensions.at(49).nTotalBatchNum[0], 3);
    EXPECT_EQ(cluster.out.nTotal, 4);

    ReqNumberStatGroupManager::CAttach group;
    const char* const summary = R"({"SID":7,"Summary":{"TimeZone":5}})";
    Subscribe(group, R"({"proc":5})", "client.notifyNumberStatGroupStream", summary);
    EXPECT_EQ(group.out.nTimeZone, 5);
    // Method and SID are right, but without a Summary the notice is refused.
    EXPECT_NE(Receive(group, R"({"method":"client.notifyNumberStatGroupStream","params":{"SID":7}})"), 0);
    // This type reads the same params on its own, without a method name or an attach before it. It
    // too refuses params without a Summary.
    ReqNumberStatGroupManager::CNotify notify;
    EXPECT_EQ(Receive(notify, std::string(R"({"params":)") + summary + "}"), 0);
    EXPECT_EQ(notify.out.stuSummary.nTimeZone, 5);
    EXPECT_NE(Receive(notify, R"({"params":{}})"), 0);
    // An answer that lacks result does not count as success for a detach.
    ReqNumberStatGroupManager::CDetach detach;
    EXPECT_NE(Receive(detach, "{}"), 0);

    // The second point has three numbers where a pair belongs. It still counts, so nPointNum is 2,
    // but its nY stays 0 instead of taking the 2.
    CReqAttachCrowdDistriMap crowd;
    Subscribe(crowd, R"({"channel":0})", "client.notifyCrowdDistriStream",
              R"({"SID":7,"CrowdStatData":[{"RegionPeopleList":[{"Region":[[1,2],[1,2,3]],"RegionPeopleNum":4}]}]})");
    const CrowdRegionPeople& region = crowd.out.stuCrowdStatData[0].stuRegionPeopleList[0];
    EXPECT_EQ(region.nPointNum, 2u);
    EXPECT_EQ(region.stuRegion[0].nY, 2);
    EXPECT_EQ(region.stuRegion[1].nY, 0);

    // An untouched channel is sent as -1 here, where the crowd map request above sends 0.
    CReqHeatMapRawStreamAttach raw;
    Subscribe(raw, R"({"channel":-1})", "client.notifyRawHeatMapStream", R"({"SID":7,"dataInfo":{"width":4}})");
    EXPECT_EQ(raw.out.nWidth, 4);
    // Reads a notice without having subscribed, so no SID is needed; the data lands in out.value.
    CReqHeatMapRawStreamNotityObject notice;
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifyRawHeatMapStream","params":{"dataInfo":{"height":4}}})"), 0);
    EXPECT_EQ(notice.out.value.nHeight, 4);

    CHeatMapGrayInfoAttach gray;
    Subscribe(gray, R"({"Channel":0,"proc":5})", "client.notifyHeatMapGrayData", R"({"SID":7,"Max":4})");
    EXPECT_EQ(gray.GetProc(), 5u);
    EXPECT_EQ(gray.out.nMax, 4u);
    // With neither method nor result this text is still accepted, and its SID 4 replaces the 7
    // from the subscription.
    EXPECT_EQ(Receive(gray, R"({"params":{"SID":4}})"), 0);
    EXPECT_EQ(gray.GetSID(), 4u);
    HeatMapGrayData data{};
    EXPECT_TRUE(ParseHeatMapGrayNotification(&data, R"({"method":"client.notifyHeatMapGrayData","params":{"Min":4}})"));
    EXPECT_EQ(data.nMin, 4u);
    // Empty text, cut-off text, an object without a method and the method of the raw heat map
    // stream must all give false.
    for (const char* text : {"", "{", "{}", R"({"method":"client.notifyRawHeatMapStream","params":{}})"})
        EXPECT_FALSE(ParseHeatMapGrayNotification(&data, text)) << text;
}
