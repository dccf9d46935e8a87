/*
 * Checks how analysis task results, searched events, restored events and logged events are asked
 * for and read. An event arrives as a Code with a Data object, and a known code gets a typed
 * record while an unknown one gets none. An attach request lives through several messages: the
 * answer brings the SID, then notices replace or add results. GetResultState follows this, with -1
 * before an answer, 0 once subscribed and 1 after a notice.
 */
#include "ktprotocolstack/analysis/AnalyseTaskResult.h"
#include "ktprotocolstack/analysis/EventLog.h"
#include "ktprotocolstack/analysis/EventRestore.h"
#include "ktprotocolstack/analysis/IVSEventFind.h"
#include "ktprotocolstack/smartevents/GateEvents.h"
#include "ktprotocolstack/smartevents/RuleEvents.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::analysis;

// An event with two objects, repeated many times over in both the task result test and the event
// detail test.
static const std::string kOpenIntelli = R"({"Code":"OpenIntelli","Data":{"Objects":[{},{}]}})";

TEST(AnalysisResultServices, ComeBack)
{
    Echo::ExpectAll<AnalyseResultAttachParam, AnalyseActiveMqInfo, AnalyseTaskResultInfo, AnalyseResultNotifyInfo>();
    Echo::ExpectAll<IvsEventFindCondition, IvsEventInfo, IvsEventDetailInput, NET_IVSEVENT_DETAIL_INFO>();
    Echo::ExpectAll<EventLogQueryKey, EventLogList>();
}

TEST(AnalysisResultServices, SendAndRead)
{
    ExpectRequests({
        {Try<CReqDetachAnalyseTaskResult>, "analyseTaskManager.detachResult", R"({"SID":7})"},
        {Try<CReqIVSEventFind>, "IVSEventFind.find",
         R"({"condition":{"channels":["7","-1"],"endTime":"2023-06-02 00:00:00","eventCode":["All","TumbleDetection"],)"
         R"("startTime":"2023-06-01 00:00:00","vaild":1}})",
         R"({"token":5,"size":6})"},
        {Try<CReqIVSEventNextFind>, "IVSEventFind.findNext", R"({"condition":{"limit":10,"startIndex":20},"token":5})",
         R"({"data":[{"id":3,"channel":"7","eventCode":"TumbleDetection","time":60},{"channel":"-1"}]})"},
        {Try<CReqIVSEventFindClose>, "IVSEventFind.close", R"({"token":5})"},
        {Try<CReqGetIVSEventDetail>, "IVSEventFind.getDetail", R"({"id":[3,4]})",
         R"({"data":[{"image":[{"Type":"FaceImage","Path":"/p"}],"videoInfo":{"iotDownload":"i"}},{}]})"},
        {Try<CReqEventRestoreAck>, "EventRestore.ackEvent", R"({"ACK":9,"UUID":"u"})"},
    });
    CReqIVSEventNextFind page;
    // Neither a channel nor a known code is told. The answer still succeeds, and the event gets
    // channel -1 and type 0.
    EXPECT_EQ(Receive(page, R"({"result":true,"params":{"data":[{"eventCode":"NoSuchEvent"}]}})"), 0);
    EXPECT_EQ(page.out.events.at(0).nChannel, -1);
    EXPECT_EQ(page.out.events[0].emEventType, 0);
    // An empty page clears the events of the page before it.
    EXPECT_EQ(Receive(page, R"({"result":true,"params":{"data":[]}})"), 0);
    EXPECT_TRUE(page.out.events.empty());
    CReqIVSEventFindClose close;
    // An unset token has all its bits set in both requests. It goes out as -1 where it is signed
    // and as 4294967295 where it is unsigned.
    EXPECT_EQ(SentParams(close)["token"].asInt(), -1);
    EXPECT_EQ(SentParams(page)["token"].asUInt(), UINT32_MAX);
}

TEST(AnalysisResultServices, ReportWhatTasksFind)
{
    CReqAttachAnalyseTaskResult attach;
    EXPECT_EQ(Parse(TextOf(attach))["params"], Parse(R"({"Filters":{"ImageDataFlag":0}})"));
    // The count says 70, but 64 task IDs are sent.
    attach.in.nTaskIDNum = 70;
    attach.in.nEventTypeNum = 1;
    attach.in.emEventTypes[0] = 2;
    // Neither 5 nor 0 has a name to send, so both become empty text. They keep their places, and
    // the list still has three entries.
    attach.in.imageDataTypes = {"SceneImage", 5, 0};
    EXPECT_EQ(attach.GetResultState(), -1);
    const Value params = Parse(TextOf(attach))["params"];
    EXPECT_EQ(params["TaskID"].size(), 64u);
    EXPECT_EQ(params["Filters"],
              Parse(R"({"Events":["CrossLineDetection"],"ImageDataFlag":0,"ImageDataType":["SceneImage","",""]})"));
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.GetSID(), 7u);
    EXPECT_EQ(attach.GetResultState(), 0);

    // Puts an Infos value into a whole notice with the method and SID that attach expects, so the
    // cases below differ in Infos alone.
    const auto notify = [&](const std::string& infos) {
        return Receive(attach, R"({"method":"client.notifyTaskResult","params":{"SID":7,"Infos":)" + infos + "}}");
    };
    const std::string accident =
        R"({"Code":"TrafficAccident","Data":{"Name":"n","Objects":[{"Image":{"FilePath":"/p"}}]}})";
    // One event plus nine more makes ten, to show that the list of a result grows with what is
    // told.
    std::string events = accident;
    for (int i = 0; i < 9; ++i) events += "," + accident;
    EXPECT_EQ(
        notify(R"([{"TaskID":3,"FileState":"2","TaskCustomData":{"ActiveMqInfo":{"info":{"port":4}}},"Events":[)" +
               events + R"(]},{"FileState":2,"Events":[{"Code":"Other"}]}])"),
        0);
    ASSERT_EQ(attach.out.taskResults.size(), 2u);
    const AnalyseTaskResultInfo& first = attach.out.taskResults[0];
    // The state came as the text "2" and not as a number, so it stays at -1. The second result
    // tells a plain 2, which is taken.
    EXPECT_EQ(first.nFileState, -1);
    EXPECT_EQ(first.stuActiveMqInfo.nPort, 4);
    EXPECT_EQ(first.stuActiveMqInfo.nChannelSeq, -1);
    ASSERT_EQ(first.events.size(), 10u);
    EXPECT_STREQ(first.events[9].emType.Name(), "TrafficAccident");
    // The type behind record follows from the event's code, which is why the name is checked
    // before the cast. Casting by another code's type would read the wrong layout.
    EXPECT_STREQ(static_cast<smartevents::TrafficAccidentEventInfo*>(first.events[9].record.get())->szName, "n");
    EXPECT_EQ(attach.out.taskResults[1].nFileState, 2);
    // The event with an unknown code keeps its place in the list but has no record, so record must
    // be tested before use.
    EXPECT_FALSE(attach.out.taskResults[1].events.at(0).record);

    EXPECT_EQ(notify("[{}]"), 0);
    // A result that tells nothing still has a begin time, in 1970 and not in year 0.
    EXPECT_EQ(attach.out.taskResults.at(0).stuActiveMqInfo.stuBeginTime.nYear, 1970);
    // These hundred replace the single result before them; if notices were added up, the size
    // checked below would be 101.
    EXPECT_EQ(notify(Repeated(R"({"Events":[)" + kOpenIntelli + "]}", 100)), 0);
    EXPECT_EQ(attach.GetResultState(), 1);
    EXPECT_NE(notify(R"([{"Events":{}}])"), 0);  // and leaves the results as they are
    ASSERT_EQ(attach.out.taskResults.size(), 100u);
    EXPECT_TRUE(attach.out.taskResults[99].events.at(0).record);
    // Infos of null counts as an empty list and clears the hundred results, while an object in its
    // place is refused.
    EXPECT_EQ(notify("null"), 0);
    EXPECT_TRUE(attach.out.taskResults.empty());
    EXPECT_NE(notify("{}"), 0);
    EXPECT_NE(Receive(attach, R"({"method":"client.other","params":{"SID":7}})"), 0);
}

TEST(AnalysisResultServices, DetailFoundEvents)
{
    CReqGetIVSEventDetail get;
    const std::string event = R"({"Code":"TrafficAccident","Data":{"Objects":[{"Image":{"FilePath":"/p"}}]}})";
    // The unknown code comes first and is left out of the list, so of 41 events told 40 remain,
    // and the front one is already a TrafficAccident.
    std::string events = R"({"Code":"NoSuchEvent","Data":{}})";
    for (int i = 0; i < 40; ++i) events += "," + event;
    const std::string answer = R"({"result":true,"params":{"data":[{"eventInfo":[)" + events + "]},{}]}}";
    // The same answer is received twice, and the sizes below hold just if the second replaces the
    // first.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(Receive(get, answer), 0);
    ASSERT_EQ(get.out.details.size(), 2u);
    EXPECT_EQ(get.out.details[0].events.size(), 40u);
    EXPECT_EQ(get.out.details[0].events.front().code, 22u);
    EXPECT_TRUE(get.out.details[1].events.empty());

    const std::string details = Repeated(R"({"eventInfo":[{"Code":"NoSuchEvent"},)" + kOpenIntelli + "]}", 128);
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"data":)" + details + "}}"), 0);
    // nEventNum counts both events told, while the list holds just the known one. The two numbers
    // may differ, so the list must be walked by its own size.
    EXPECT_EQ(get.out.details.at(127).nEventNum, 2);
    EXPECT_EQ(get.out.details[127].events.size(), 1u);
}

TEST(AnalysisResultServices, RestoreEvents)
{
    const RequestInfo info{.session = 6, .id = 3, .object = 4};
    CReqEventRestoreAttach attach;
    attach.SetRequestInfo(info);
    // Fills the whole buffer and leaves no terminator. The text sent must be exactly as long as
    // the buffer, so the writer has to stop at its size and not search for a zero.
    std::fill_n(attach.in.szUUID, sizeof attach.in.szUUID, 'u');
    const std::string uuid(sizeof attach.in.szUUID, 'u');
    // The proc sent is the session, 6, and the object number of the request info does not appear.
    EXPECT_EQ(Parse(TextOf(attach)), Parse(R"({"id":3,"method":"EventRestore.attach","session":6,"params":{"proc":6,)"
                                           R"("UUID":")" +
                                           uuid + "\"}}"));
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.GetSID(), 7u);
    EXPECT_EQ(attach.GetResultState(), 0);

    const auto notify = [&](const std::string& params) {
        return Receive(attach, R"({"method":"client.notifyEventRestore","params":)" + params + "}");
    };
    EXPECT_EQ(notify(R"({"event":{"Code":"CancelCall","Data":{"CallID":"c"}}})"), 0);
    EXPECT_EQ(attach.GetResultState(), 1);
    // An unknown event is accepted but not stored, so TakeResults gives the CancelCall event
    // alone.
    EXPECT_EQ(notify(R"({"event":{"Code":"NoSuchEvent","Data":{}}})"), 0);
    EXPECT_EQ(attach.TakeResults().size(), 1u);
    EXPECT_EQ(notify("{}"), QX_ERROR_ANSWER);
    for (const char* wrong : {R"({"method":"client.other","params":{"event":{}}})", R"({"result":false})", "{"})
        EXPECT_EQ(Receive(attach, wrong), QX_ERROR_ANSWER) << wrong;
    // No data at all gets the same error as broken text.
    EXPECT_EQ(attach.Deserialize(nullptr, 0), QX_ERROR_ANSWER);

    CReqEventRestoreDetach detach;
    detach.SetRequestInfo(info);
    EXPECT_EQ(Parse(TextOf(detach)),
              Parse(R"({"id":3,"method":"EventRestore.detach","session":6,"params":{"proc":6,"UUID":""}})"));
    // A detach needs no params in its answer, but it does need result.
    EXPECT_EQ(Receive(detach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(detach, "{}"), QX_ERROR_ANSWER);
}

TEST(AnalysisResultServices, ListLoggedEvents)
{
    // The key starts with its own size. The two packers below read the same key, one writing the
    // uuid alone and the other adding QueryID.
    EventLogQueryKey key{sizeof key, "u", 5};
    Value uuid, query;
    EXPECT_TRUE(PackEventLogUuid(&key, uuid) && PackEventLogQuery(&key, query));
    EXPECT_EQ(uuid, Parse(R"({"uuid":"u"})"));
    EXPECT_EQ(query, Parse(R"({"uuid":"u","QueryID":5})"));
    const auto list = std::make_unique<EventLogList>();
    ParseEventLogList(Parse(R"({"LogList":[{"EventType":"Disk full","Channel":2}],"DeviceName":"d"})"), list.get());
    // No count is told; it comes from the length of LogList. The event type arrives as words and
    // is stored as its number, 6.
    EXPECT_EQ(list->nItemNum, 1);
    EXPECT_EQ(list->stuItems[0].emEventType, 6);
}
