#include "ktprotocolstack/records/RecordFinder.h"

#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/RecordConditions.h"
#include "ktprotocolstack/records/TalkRecords.h"
#include "ktprotocolstack/records/TrafficRecords.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::records;

namespace {

std::string Condition(int type, const void* condition)
{
    CReqFindDBRecord find;
    find.in = {type, condition};
    const std::string text = TextOf(find);
    std::string sent = text.empty() ? "refused" : Parse(text)["params"]["condition"].toCompactString();
    if (sent.ends_with('\n')) sent.pop_back();
    return sent;
}

template <class T>
T New()
{
    T record{};
    record.dwSize = sizeof(T);
    return record;
}

}  // namespace

TEST(RecordFinder, WritesConditions)
{
    EXPECT_EQ(Condition(17, nullptr), "null");
    auto card = New<AccessCardCondition>();
    EXPECT_EQ(Condition(17, &card), "refused");
    EXPECT_EQ(Condition(30, &card), "refused");
    EXPECT_EQ(Condition(12, &card), "null");
    card.bCardNoEnable = 1;
    card.bUserIDEnable = 2;
    EXPECT_EQ(Condition(4, &card), R"({ "CardNo" : "" })");
    card.dwSize = 0;
    EXPECT_EQ(Condition(4, &card), "refused");

    auto vehicle = New<TrafficListCondition>();
    strcpy(vehicle.szPlateNumber, "A1");
    vehicle.bRapidQuery = 2;
    EXPECT_EQ(Condition(1, &vehicle), R"({ "PlateNumber" : "A1", "QueryResultBegin" : 0, "RapidQuery" : false })");

    auto flow = New<TrafficFlowCondition>();
    flow.bStartTimeEnable = flow.bEndTimeEnable = 1;
    flow.stuStartTime = {1970, 1, 1, 0, 1, 0};
    flow.stuEndTime = {1970, 1, 1, 0, 2, 0};
    EXPECT_EQ(Condition(8, &flow), R"({ "EndTime" : "1970-01-01 00:02:00", "StartTime" : "1970-01-01 00:01:00" })");
    flow.bStatisticsTime = 1;
    EXPECT_EQ(Condition(8, &flow), R"({ "StatisticsTime" : [ "<>", 60, 120 ] })");

    auto calls = New<VideoTalkLogCondition>();
    calls.bCallTypeEnable = 1;
    calls.nCallTypeNum = 40;
    const int32_t types[] = {2, 2, 7, 1};
    std::copy_n(types, 4, calls.emCallType);
    EXPECT_EQ(Condition(9, &calls), R"({ "CallType" : [ "Outgoing", "Incoming", "" ] })");

    auto user = New<RegisterUserStateCondition>();
    user.bVideoTalkStateEnable = 1;
    EXPECT_EQ(Condition(10, &user), R"({ "VideoTalkState" : -1 })");
    user.emVideoTalkState = 8;
    EXPECT_EQ(Condition(10, &user), "null");

    auto event = New<AccessCardEventCondition>();
    event.bTimeEnable = event.bRealUTCEnable = 1;
    event.nRealUTCEnd = 5;
    event.nOrderNum = 1;
    event.stuOrders[0] = {2, 1, {}};
    EXPECT_EQ(Condition(16, &event),
              R"({ "CreateTimeRealUTC" : [ 0, 5 ], "Orders" : [ { "Field" : "CreateTime", "Type" : "Ascent" } ] })");

    auto sensor = New<SensorStateCondition>();
    sensor.bIDEnable = sensor.bStatusEnable = 1;
    sensor.nID = UINT32_MAX;
    sensor.byStatus = 3;
    EXPECT_EQ(Condition(19, &sensor), R"({ "Status" : [ "==", 3 ], "time" : [ "<>", 0, 0 ] })");

    auto push = New<MobilePushCondition>();
    push.emCodeFilter = 3;
    EXPECT_EQ(Condition(26, &push), R"({ "Code" : [ "!=", 319356928 ] })");
    auto door = New<AccessDoorStatusCondition>();
    door.emStatus = 9;
    EXPECT_EQ(Condition(24, &door), R"({ "Status" : "" })");
}

TEST(RecordFinder, Finds)
{
    ExpectRequests({{Try<CReqFindDBRecordCounts>, "RecordFinder.getQuerySize", "null", R"({"count":5})"},
                    {Try<CReqFindRecordStop>, "RecordFinder.stopFind"},
                    {Try<CReqRecordFinderDestroy>, "RecordFinder.destroy"}});
    CReqRecordFinderCreate create;
    create.in.emType = 10;
    EXPECT_EQ(Sent(create), R"(RecordFinder.factory.create { "name" : "RegistarUserState" })");

    const std::string three = R"({"result":true,"params":{"found":3,"records":[{"UserID":"a"},{"UserID":"b"}]}})";
    const struct
    {
        int type;
        size_t count;
    } rows[] = {{5, 2}, {25, 3}, {20, 0}, {17, 0}, {6, 0}, {99, 0}};
    for (const auto& row : rows) {
        CReqFindNextDBRecord next(row.type);
        EXPECT_EQ(Receive(next, three), 0);
        EXPECT_EQ(next.GetCount(), row.count) << row.type;
    }
    CReqFindNextDBRecord flows(8);
    EXPECT_EQ(Receive(flows, R"({"result":true,"params":{"found":-1,"records":[{}]}})"), 0);
    EXPECT_EQ(flows.GetCount(), 1024u);
    EXPECT_EQ(Receive(flows, R"({"result":true,"params":{"found":0}})"), 0);
    EXPECT_NE(Receive(flows, R"({"result":true,"params":{"found":2}})"), 0);
    EXPECT_EQ(flows.GetCount(), 1024u);
}

// Whatever stands in the place of a member, it does no harm, nor does what was made of it when it is sent back.
TEST(RecordFinder, StandsDistortedRecords)
{
    for (int32_t type = 1; type <= 29; ++type) {
        const RecordSet* set = GetRecordSet(type);
        if (!set || !(set->uses & Found)) continue;
        std::vector<std::byte> record(set->nRecordSize);
        Value answer = Parse(R"({"result":true,"params":{"found":1}})");
        Value& element = answer["params"]["records"][0];
        Io io = Io::Writer(element);
        set->list(io, record.data(), type, 0);
        Distort(answer, element, [&](const Value& distorted) {
            CReqFindNextDBRecord next(type);
            Receive(next, distorted.toCompactString());
            FoundRecordArray found{sizeof found, record.data(), 1, 0};
            std::memcpy(record.data(), &set->nRecordSize, sizeof set->nRecordSize);
            next.GetRecords(&found);
            Value again;
            Io back = Io::Writer(again);
            set->list(back, record.data(), type, 0);
        });
    }
}

TEST(RecordFinder, HandsRecordsOver)
{
    CReqFindNextDBRecord next(5);
    next.in.value = 3;
    EXPECT_EQ(Sent(next), R"(RecordFinder.doFind { "count" : 3 })");
    EXPECT_EQ(Receive(next, R"({"result":true,"params":{"found":3,"records":[{"UserID":"a"},{"UserID":"b"},{}]}})"), 0);

    constexpr uint32_t kOld = offsetof(AccessPasswordRecord, szOpenDoorPassword);
    std::vector<char> room(2 * kOld, 0);
    FoundRecordArray found{sizeof found, room.data(), 2, 9};
    next.GetRecords(&found);  // without a size nothing can be given
    EXPECT_EQ(found.nRetCount, 0);
    for (const size_t at : {size_t(0), size_t(kOld)}) std::memcpy(&room[at], &kOld, sizeof kOld);
    next.GetRecords(&found);
    EXPECT_EQ(found.nRetCount, 2);
    EXPECT_STREQ(&room[kOld + offsetof(AccessPasswordRecord, szUserID)], "b");
    next.GetRecords(&found);
    EXPECT_EQ(found.nRetCount, 0);
}
