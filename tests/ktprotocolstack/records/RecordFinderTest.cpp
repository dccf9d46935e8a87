#include "ktprotocolstack/records/RecordFinder.h"

#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/RecordConditions.h"
#include "ktprotocolstack/records/TalkRecords.h"
#include "ktprotocolstack/records/TrafficRecords.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::records;

namespace {

std::string Condition(int type, const void* condition)
{
    CReqFindDBRecord find;
    find.in = {RecordSetType(type), condition};
    const std::string text = TextOf(find);
    std::string sent = text.empty() ? "refused" : Parse(text)["params"]["condition"].toCompactString();
    if (sent.ends_with('\n')) sent.pop_back();
    return sent;
}

}  // namespace

TEST(RecordFinder, WritesConditions)
{
    EXPECT_EQ(Condition(17, nullptr), "null");
    AccessCardCondition card{};
    EXPECT_EQ(Condition(17, &card), "refused");
    EXPECT_EQ(Condition(30, &card), "refused");
    EXPECT_EQ(Condition(12, &card), "null");
    card.bCardNoEnable = 1;
    card.bUserIDEnable = 2;
    EXPECT_EQ(Condition(4, &card), R"({ "CardNo" : "" })");
    card.dwSize = 0;
    EXPECT_EQ(Condition(4, &card), "refused");

    TrafficListCondition vehicle{};
    strcpy(vehicle.szPlateNumber, "A1");
    vehicle.bRapidQuery = 2;
    EXPECT_EQ(Condition(1, &vehicle), R"({ "PlateNumber" : "A1", "QueryResultBegin" : 0, "RapidQuery" : false })");
    vehicle.dwSize = 10;  // a piece of a plate is not sought
    EXPECT_EQ(Condition(1, &vehicle), R"({ "QueryResultBegin" : 0, "RapidQuery" : false })");

    TrafficFlowCondition flow{};
    flow.bStartTimeEnable = flow.bEndTimeEnable = 1;
    flow.stuStartTime = {1970, 1, 1, 0, 1, 0};
    flow.stuEndTime = {1970, 1, 1, 0, 2, 0};
    EXPECT_EQ(Condition(8, &flow), R"({ "EndTime" : "1970-01-01 00:02:00", "StartTime" : "1970-01-01 00:01:00" })");
    flow.bStatisticsTime = 1;
    EXPECT_EQ(Condition(8, &flow), R"({ "StatisticsTime" : [ "<>", 60, 120 ] })");
    flow.bStartTimeEnable = 0;
    EXPECT_EQ(Condition(8, &flow), R"({ "StatisticsTime" : [ "<>", 0, 120 ] })");

    VideoTalkLogCondition calls{};
    calls.bCallTypeEnable = 1;
    calls.nCallTypeNum = 40;
    const int32_t types[] = {2, 2, 7, 1};
    std::copy_n(types, 4, calls.emCallType);
    EXPECT_EQ(Condition(9, &calls), R"({ "CallType" : [ "Outgoing", "Incoming", "" ] })");

    RegisterUserStateCondition user{};
    user.bVideoTalkStateEnable = 1;
    EXPECT_EQ(Condition(10, &user), R"({ "VideoTalkState" : -1 })");
    user.emVideoTalkState = 8;
    EXPECT_EQ(Condition(10, &user), "null");

    AccessCardEventCondition event{};
    event.bTimeEnable = event.bRealUTCEnable = 1;
    event.nRealUTCEnd = 5;
    event.nOrderNum = 1;
    event.stuOrders[0] = {2, 1, {}};
    EXPECT_EQ(Condition(16, &event),
              R"({ "CreateTimeRealUTC" : [ 0, 5 ], "Orders" : [ { "Field" : "CreateTime", "Type" : "Ascent" } ] })");

    SensorStateCondition sensor{};
    sensor.bIDEnable = sensor.bStatusEnable = 1;
    sensor.nID = UINT32_MAX;
    sensor.byStatus = 3;
    EXPECT_EQ(Condition(19, &sensor), R"({ "Status" : [ "==", 3 ] })");
    sensor.stuStartTime = {1970, 1, 1, 0, 1, 0};
    EXPECT_EQ(Condition(19, &sensor), R"({ "Status" : [ "==", 3 ], "time" : [ "<>", 60, 2147483647 ] })");

    MobilePushCondition push{};
    push.emCodeFilter = OnlyOtherPushCodes;
    EXPECT_EQ(Condition(26, &push), R"({ "Code" : [ "!=", 319356928 ] })");
    AccessDoorStatusCondition door{};
    door.emStatus = 9;
    EXPECT_EQ(Condition(24, &door), R"({ "Status" : "" })");

    const DateTime start{1970, 1, 1, 0, 1, 0}, end{1970, 1, 1, 0, 2, 0};
    const BurnCaseCondition burnt{.stuStartTime = start, .stuEndTime = end};
    const AccessPasswordCondition password{.szUserID = "u"};
    const AccessHolidayCondition holiday{.szHolidayNo = "7"}, anyHoliday{};
    const VideoTalkContactCondition contact{.bShortNumberEnable = 1, .szShortNumber = "1", .szLongNumber = "2"},
        otherContact{.bShortNumberEnable = 2, .bLongNumberEnable = 1, .szLongNumber = "2"};
    const NoticeCondition notice{.bIDEnable = 1, .szID = "n"};
    const ResidentInfoCondition resident{.szIC = "i"};
    const TrafficTagCondition tag{.stuStartTime = start,
                                  .stuEndTime = end,
                                  .bDevIDEnable = 1,
                                  .nDevID = 3000000000,
                                  .bMatchEnable = 1,
                                  .bMatch = 2,
                                  .bPlateNumberEnable = 1,
                                  .szPlateNumber = "p"},
        anyTag{.nDevID = 3, .bMatch = 1, .szPlateNumber = "p"};
    const AccessBluetoothCondition bluetooth{.szUserName = "b"};
    const AccessAlarmCondition alarm{.szUserID = "a", .stuStartTime = start, .stuEndTime = end},
        alarmUTC{.stuStartTime = start, .nRealUTCStart = 5, .nRealUTCEnd = 4000000000, .bRealUTCEnable = 2};
    const AccessCommonPasswordCondition common{.szZRQNumber = "z", .szUserID = "u"};
    const HospitalUserCondition patient{.szID = "h"};
    const HospitalDeviceCondition device{.szDeviceCode = "d"};
    const ConsumptionCondition consumption{.bUserIDEnable = 1,
                                           .szUserID = "u",
                                           .bCardNoEnable = 1,
                                           .szCardNo = "c",
                                           .bTimeEnable = 1,
                                           .stuStartTime = start,
                                           .stuEndTime = end},
        anyConsumption{.bUserIDEnable = 2, .szUserID = "u", .szCardNo = "c", .stuStartTime = start};
    const struct
    {
        int type;
        const void* condition;
        const char* sent;
    } rows[] = {
        {3, &burnt, R"({"StartTime":"1970-01-01 00:01:00","EndTime":"1970-01-01 00:02:00"})"},
        {5, &password, R"({"UserID":"u"})"},
        {7, &holiday, R"({"HolidayNo":"7"})"},
        {7, &anyHoliday, "null"},
        {11, &contact, R"({"VTShortNumber":"1"})"},
        {11, &otherContact, R"({"VTLongNumber":"2"})"},
        {14, &notice, R"({"ID":"n"})"},
        {15, &notice, R"({"ID":"n"})"},
        {18, &resident, R"({"IC":"i"})"},
        {21, &tag, R"({"ThroughTime":["<>",60,120],"DevID":3000000000,"Match":1,"PlateNumber":"p"})"},
        {21, &anyTag, "null"},
        {22, &bluetooth, R"({"UserName":"b"})"},
        {23, &alarm, R"({"UserID":"a","StartTime":"1970-01-01 00:01:00","EndTime":"1970-01-01 00:02:00"})"},
        {23, &alarmUTC, R"({"CreateTimeRealUTC":[5,4000000000]})"},
        {25, &common, R"({"ZRQNumber":"z","UserID":"u"})"},
        {27, &patient, R"({"ID":"h"})"},
        {28, &device, R"({"DeviceCode":"d"})"},
        {29, &consumption,
         R"({"UserID":"u","CardNo":"c","StartTime":"1970-01-01 00:01:00","EndTime":"1970-01-01 00:02:00"})"},
        {29, &anyConsumption, "null"},
    };
    for (const auto& row : rows)
        EXPECT_EQ(Parse(Condition(row.type, row.condition)).toCompactString(), Parse(row.sent).toCompactString())
            << row.type;
}

TEST(RecordFinder, Finds)
{
    ExpectRequests({{Try<CReqFindDBRecordCounts>, "RecordFinder.getQuerySize", "null", R"({"count":5})"},
                    {Try<CReqFindRecordStop>, "RecordFinder.stopFind"},
                    {Try<CReqRecordFinderDestroy>, "RecordFinder.destroy"}});
    CReqRecordFinderCreate create;
    create.in.emType = RecordSetRegistarUserState;
    EXPECT_EQ(Sent(create), R"(RecordFinder.factory.create { "name" : "RegistarUserState" })");

    const std::string three = R"({"result":true,"params":{"found":3,"records":[{"UserID":"a"},{"UserID":"b"}]}})";
    const struct
    {
        int type;
        size_t count;
    } rows[] = {{5, 2}, {25, 2}, {20, 0}, {17, 0}, {6, 0}, {99, 0}};
    for (const auto& row : rows) {
        CReqFindNextDBRecord next(row.type);
        EXPECT_EQ(Receive(next, three), 0);
        EXPECT_EQ(next.GetCount(), row.count) << row.type;
    }
    CReqFindNextDBRecord flows(8);
    EXPECT_EQ(Receive(flows, R"({"result":true,"params":{"found":-1,"records":[{}]}})"), 0);
    EXPECT_EQ(flows.GetCount(), 1u);
    EXPECT_NE(Receive(flows, R"({"result":true,"params":{"found":2}})"), 0);
    EXPECT_EQ(flows.GetCount(), 1u);
    EXPECT_EQ(Receive(flows, R"({"result":true,"params":{"found":0}})"), 0);
    EXPECT_EQ(flows.GetCount(), 0u);

    CReqFindNextDBRecord cards(RecordSetAccessControlCard);
    std::string hostile = R"({"result":true,"params":{"found":20000,"records":[{})";
    for (int i = 1; i < 20000; ++i) hostile += ",{}";
    EXPECT_EQ(Receive(cards, hostile + "]}}"), QX_ERROR_ANSWER);
    EXPECT_EQ(cards.GetCount(), 0u);
}

// A value of any kind in place of a member does no harm, neither when it is read nor when it is sent back.
TEST(RecordFinder, StandsDistortedRecords)
{
    for (int32_t type = 1; type <= 29; ++type) {
        const RecordSet* set = GetRecordSet(type);
        if (!set || !(set->uses & Found)) continue;
        const SetRecords record(*set, 1);
        Value answer = Parse(R"({"result":true,"params":{"found":1}})");
        Value& element = answer["params"]["records"][0];
        Io io = Io::Writer(element);
        set->list(io, record[0], type, 0);
        Distort(answer, element, [&](const Value& distorted) {
            CReqFindNextDBRecord next(type);
            Receive(next, distorted.toCompactString());
            FoundRecordArray found{sizeof found, record[0], 1, 0};
            next.GetRecords(&found);
            Value again;
            Io back = Io::Writer(again);
            set->list(back, record[0], type, 0);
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
    FoundRecordArray full{.pRecords = room.data() + room.size()};  // nothing may be read behind it
    for (const int32_t left : {0, -1}) {
        full.nMaxCount = left;
        next.GetRecords(&full);
        EXPECT_EQ(full.nRetCount, 0);
    }
    next.GetRecords(&found);
    EXPECT_EQ(found.nRetCount, 2);
    EXPECT_STREQ(&room[kOld + offsetof(AccessPasswordRecord, szUserID)], "b");
    for (const int32_t rest : {1, 0}) {
        next.GetRecords(&found);
        EXPECT_EQ(found.nRetCount, rest);
    }
}

TEST(RecordFinder, CopiesBetweenVersions)
{
    ExpectCopies(CopyTrafficListCondition, CopyBurnCaseCondition, CopyAccessCardCondition, CopyAccessPasswordCondition,
                 CopyTrafficFlowCondition, CopyVideoTalkLogCondition, CopyRegisterUserStateCondition,
                 CopyVideoTalkContactCondition, CopyNoticeCondition);
}

TEST(RecordFinder, HandsOverWholeMembersOnly)
{
    const std::string page = R"({"result":true,"params":{"found":1,"records":[{"RecNo":3,"UserID":"abc",)"
                             R"("ControlledRouteID":7,"AuthorityList":{"OpenGate":true}}]}})";
    const auto fetch = [&](int32_t type, void* record) {
        CReqFindNextDBRecord next(type);
        EXPECT_EQ(Receive(next, page), 0);
        FoundRecordArray found{.pRecords = record, .nMaxCount = 1};
        next.GetRecords(&found);
        EXPECT_EQ(found.nRetCount, 1);
    };
    AccessPasswordRecord password{offsetof(AccessPasswordRecord, szUserID) + 2};
    fetch(RecordSetAccessControlCustomPassword, &password);
    EXPECT_EQ(password.nRecNo, 3);
    EXPECT_STREQ(password.szUserID, "");

    TrafficListRecord vehicle{};
    fetch(RecordSetTrafficRedList, &vehicle);
    EXPECT_EQ(vehicle.stuAuthorityList[0].bAuthority, 1);
    fetch(RecordSetTrafficBlackList, &vehicle);  // which has no such entries, and leaves the application's
    EXPECT_EQ(vehicle.nControlledRouteID, 7u);
    EXPECT_EQ(vehicle.stuAuthorityList[0].bAuthority, 1);
    EXPECT_EQ(vehicle.stuAuthorityList[15].dwSize, sizeof(TrafficAuthorityEntry));
}
