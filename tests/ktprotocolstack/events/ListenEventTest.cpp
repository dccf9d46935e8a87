#include "ktprotocolstack/events/ListenEvent.h"

#include <set>
#include <thread>

#include "ktprotocolstack/events/AccessEvents.h"
#include "ktprotocolstack/events/DeviceStateEvents.h"
#include "ktprotocolstack/events/DoorEvents.h"
#include "ktprotocolstack/events/EventRows.h"
#include "ktprotocolstack/events/RobotEvents.h"
#include "ktprotocolstack/events/SiteEvents.h"
#include "ktprotocolstack/events/StorageEvents.h"
#include "ktprotocolstack/events/TrafficEvents.h"
#include "tests/Exchange.h"
#include "tests/ktprotocolstack/events/Decode.h"

using namespace kt;
using namespace kt::events;

namespace {

std::string EventsPacket(const std::string& events)
{
    return R"({"method":"Client.notifyEventStream","params":{"eventList":[)" + events + "]}}";
}

}  // namespace

TEST(ListenEvent, OpensThenAttaches)
{
    const RequestInfo info{1, 2, 3};
    CReqListenEvent listen;
    const int codes[] = {0x2119, 5, 0x2120};
    listen.SetListenInfo(&info, 1, codes, 3);
    EXPECT_EQ(TextOf(listen),
              "{ \"id\" : 2, \"method\" : \"eventManager.factory.instance\", \"params\" : null, \"session\" : 1 }\n");
    EXPECT_EQ(Receive(listen, R"({"result":77})"), 1);
    EXPECT_EQ(listen.GetResult(), 77);

    listen.requestType = kAttachEvents;
    EXPECT_EQ(TextOf(listen),
              "{ \"id\" : 2, \"method\" : \"eventManager.attach\", \"object\" : 3, \"params\" : "
              "{ \"codes\" : [ \"CoilFault\", \"OverspeedEvent\" ] }, \"session\" : 1 }\n");
    listen.SetListenInfo(&info, 0, nullptr, 0);
    EXPECT_EQ(Sent(listen), R"(eventManager.attach { "codes" : [ "All" ] })");
    listen.SetListenInfo(&info, 1, codes + 1, 1);
    EXPECT_EQ(Sent(listen), "eventManager.attach");
    listen.SetListenInfo(&info, 1, std::vector<int>(100, 0x2119).data(), 100);
    EXPECT_EQ(Parse(TextOf(listen))["params"]["codes"].size(), 64u);
    listen.requestType = 5;
    EXPECT_EQ(TextOf(listen), "");
    EXPECT_EQ(Receive(listen, "{}"), 0);
}

TEST(ListenEvent, DecodesNotifications)
{
    CReqListenEvent listen;
    listen.requestType = kAttachEvents;
    EXPECT_EQ(listen.GetResultState(), -1);
    EXPECT_EQ(Receive(listen, R"({"result":true})"), 1);
    EXPECT_EQ(listen.GetResultState(), 0);
    const std::string text = EventsPacket(R"({"Code":"HighSpeed"},{"Code":"none"},{"Code":"NTPChange"})");
    EXPECT_EQ(Receive(listen, text), 1);
    EXPECT_EQ(listen.GetResultState(), 1);
    EXPECT_EQ(listen.DeserializeWithBinary((text + "binary").data(), int(text.size()), 6), 1);
    const auto results = listen.TakeResults();
    ASSERT_EQ(results.size(), 4u);
    EXPECT_EQ(results.front().code, 0x3241u);
    EXPECT_EQ(results.front().recordSize, 1344u);
    Receive(listen, text);  // what is left goes with the listener

    for (const std::string& bad :
         {std::string("no JSON"), EventsPacket(""), EventsPacket(R"({"Code":"none"})"),
          std::string(R"({"method":"x"})"), std::string(R"({"method":"client.notifyEventStream","params":{}})")})
        EXPECT_EQ(Receive(listen, bad), 0) << bad;
}

TEST(ListenEvent, TakesAPacketWholeOrNotAtAll)
{
    CReqListenEvent listen;
    listen.requestType = kAttachEvents;
    std::string events = R"({"Code":"HighSpeed"})";
    for (int i = 0; i < 300; ++i) events += R"(,{"Code":"TrafficXinKong"})";  // nearly a megabyte each
    const std::string text = EventsPacket(events);
    EXPECT_EQ(Receive(listen, text), 0);
    EXPECT_EQ(listen.DeserializeWithBinary(text.c_str(), 0, 0), 0);
    EXPECT_TRUE(listen.TakeResults().empty());
    EXPECT_EQ(Receive(listen, EventsPacket(R"({"Code":"HighSpeed"})") + std::string(3, 0)), 1);
}

TEST(ListenEvent, ReadsNumbersAsEachRecordWantsThem)
{
    EXPECT_EQ(Got<RobotUpgraderFailEventInfo>("RobotUpgraderFail", "").nType, 0);
    EXPECT_EQ(Got<RobotUpgraderFailEventInfo>("RobotUpgraderFail", R"("Type":3)").nType, -1);
    EXPECT_EQ(Got<RobotFaultEventInfo>("RobotFault", R"("Dev":"MCU","Module":-3)").stuFault.nMCUModule, -3);
    EXPECT_EQ(Got<AccessControlEventInfo>("AccessControl", R"("Status":"failed")").bStatus, 0);
    EXPECT_EQ(Got<HighSpeedEventInfo>("HighSpeed", R"("SpeedLimit":true)").nSpeedLimit, 0);
    EXPECT_EQ(Got<UPSInfoReportEventInfo>("UPSInfoReport", "").stuUPSInfo.dwSize, 0u);
    for (const auto& [sent, stored] : {std::pair{"null", 0}, {"0", 1}, {"1.0", 2}, {"2", 0}, {"-1", 0}})
        EXPECT_EQ(Got<NASFileStatusEventInfo>("NASFileStatus", std::string(R"("status":)") + sent).emStatus, stored);

    std::string objects = R"("Objects":[{})";
    for (int i = 1; i < 5000; ++i) objects += ",{}";
    EXPECT_EQ(Got<DoorStateDetectionEventInfo>("DoorStateDetection", objects + "]").nObjectsNum, 5000);
}

TEST(ListenEvent, FillsWhatAllEventsBring)
{
    constexpr QX_DateTimeEx kTime{2024, 7, 1, 10, 0, 0, 5, 1719828000}, kReal{2024, 7, 1, 10, 0, 1, 5, 1719828001};
    const auto same = [](const QX_DateTimeEx& a, const QX_DateTimeEx& b) { return memcmp(&a, &b, sizeof a) == 0; };
    ResultItem item;
    const auto& lane = Decode<FireLaneDetectionEventInfo>(
        item, "FireLaneDetection",
        R"("UTC":1719828000,"UTCMS":5,"RealUTC":1719828001,"EventID":4294967295,"ACK":9,"Name":")" +
            std::string(200, 'n') + R"(","PTS":1.5)",
        "stop");
    EXPECT_EQ(lane.nIndex, 3);
    EXPECT_EQ(lane.nAction, Stop);
    EXPECT_TRUE(same(lane.stuUTC, kTime));
    EXPECT_EQ(lane.bRealUTC, 1);
    EXPECT_TRUE(same(lane.stuRealUTC, kReal));
    EXPECT_EQ(lane.dwEventID, 0xFFFFFFFF);
    EXPECT_EQ(strlen(lane.szName), 127u);
    EXPECT_EQ(lane.dbPTS, 1.5);
    EXPECT_EQ(item.eventId, 0xFFFFFFFF);
    EXPECT_EQ(item.ack, 9u);

    const auto& bare = Decode<FireLaneDetectionEventInfo>(item, "FireLaneDetection", R"("UTCMS":7)", "?");
    EXPECT_EQ(bare.nAction, Pulse);
    EXPECT_TRUE(same(bare.stuUTC, {0, 0, 0, 0, 0, 0, 7}));
    EXPECT_TRUE(same(bare.stuRealUTC, {}));
    EXPECT_FALSE(item.eventId.has_value());

    const struct
    {
        const char* index;
        int32_t expected;
    } indexes[] = {{"3.7", 0}, {"-5", -5}, {"\"3\"", 0}, {"4294967295", -1}};
    for (const auto& row : indexes) {
        CReqListenEvent::ParseEventItemText(std::string(R"({"Code":"DoorControl","Index":)") + row.index + "}", &item,
                                            nullptr, 0);
        EXPECT_EQ(static_cast<DoorControlEventInfo*>(item.record.get())->nIndex, row.expected) << row.index;
    }
    EXPECT_FALSE(CReqListenEvent::ParseEventItemText(R"({"Code":"none","Data":{"EventID":7}})", &item, nullptr, 0));
    EXPECT_EQ(item.eventId, 7u);
    EXPECT_FALSE(item.record);
}

// Every event of the tables: known by its name, decoded from any data, released.
TEST(ListenEvent, KnowsEachEventOnce)
{
    std::set<uint32_t> codes;
    const Value odd = Parse(R"([null, -5, 1e300, true, "text", {}, [], [[1, 2], "x", {"Name": 5}, null]])");
    for (const auto& file : AllEvents()) {
        for (const EventRow& row : file) {
            EXPECT_TRUE(codes.insert(row.nNumber).second) << row.szName;
            ResultItem item;
            Value event;
            event["Code"] = row.szName;
            EXPECT_TRUE(CReqListenEvent::ParseEventItem(event, &item, nullptr, 0)) << row.szName;
            EXPECT_EQ(item.recordSize, row.nRecordSize) << row.szName;
            for (const Value& data : odd) {
                event["Data"] = data;
                CReqListenEvent::ParseEventItem(event, &item, nullptr, 0);
            }
        }
    }
    std::vector<std::string> without;  // known by name and number alone
    for (const auto& row : EventNameTables::kAlarmRows) {
        if (!codes.contains(row.nNumber)) without.push_back(row.szName);
    }
    EXPECT_EQ(without.size(), 10u) << "Is a file missing in AllEvents? " << ::testing::PrintToString(without);
}

TEST(ListenEvent, KeepsFormatsOfRecords)
{
    std::thread other([] { SetEventRecordFormat({12, 0x5003, 1}); });
    for (int code = 0; code < 100; ++code) EXPECT_EQ(GetEventRecordFormat(code), 0);
    other.join();
    EXPECT_EQ(GetEventRecordFormat(0x5003), 1);
    SetEventRecordFormat({12, 0x5003, 0});
}
