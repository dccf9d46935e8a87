#include "QXProtocolStack/RecordFinder.h"

#include "Utils/Time.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(RecordFinder, OpensAndEnds)
{
    ExpectPlain<CReqRecordFinderDestroy>("RecordFinder.destroy");
    ExpectPlain<CReqRecordFinderStopFind>("RecordFinder.stopFind");
    const std::pair<int, const char*> sets[] = {{QX_RECORD_SET_CARD, "\"AccessControlCard\""},
                                                {QX_RECORD_SET_ALARM_RECORD, "\"AlarmRecord\""},
                                                {0, "null"},
                                                {10, "null"}};
    for (const auto& [type, name] : sets) {
        CReqRecordFinderCreate create;
        create.in.emRecordSetType = type;
        EXPECT_EQ(Sent(create), std::string(R"(RecordFinder.factory.create { "name" : )") + name + " }");
    }
    CReqRecordFinderGetQuerySize size;
    EXPECT_EQ(Receive(size, R"({"result":true,"params":{"count":12}})"), 0);
    EXPECT_EQ(size.out.nCount, 12);
}

TEST(RecordFinder, SendsConditions)
{
    const QX_TimeInfo time{sizeof(time), 2024, 1, 2, 3, 4, 5, 0};
    const std::string seconds = std::to_string(ConvertTimeToUtcSeconds(&time));
    const std::string range = R"("CreateTime" : [ )" + seconds + ", " + seconds + " ]";
    const QX_FindCardCondition card{sizeof(card), "1", "", 5};
    const QX_FindPasswordCondition password{sizeof(password), "anna"};
    const QX_FindCardRecordCondition event{sizeof(event), "1", time, time, 1, 1};
    const QX_FindCardRecordCondition anyEvent{sizeof(event), "1", time, time, 0, 0};
    const QX_FindContactCondition contact{sizeof(contact), 0, "12"};
    const QX_FindTalkLogCondition call{sizeof(call), 1, 40, {2, 2, 1, 7, 0}, 1, -1, {1}, 0, time, time};
    const QX_FindUserStateCondition user{sizeof(user), 1, "", 1, 2, 1, 6};
    const QX_FindUserStateCondition anyUser{sizeof(user), 0, "", 0, 0, 1, 7};
    const QX_FindTimeCondition during{sizeof(during), 1, time, time}, always{sizeof(always), 0, time, time};

    // An older application's record ends with the card number; behind it lies something else.
    QX_FindCardRecordCondition shorter = event;
    shorter.dwSize = 36;

    struct Case
    {
        int type;
        const void* condition;
        std::string sent;
    } const cases[] = {{1, &card, R"({ "CardNo" : "1", "IsValid" : true, "UserID" : "" })"},
                       {1, nullptr, "null"},
                       {2, &password, R"({ "UserID" : "anna" })"},
                       {3, &event, R"({ "CardNo" : "1", )" + range + " }"},
                       {3, &anyEvent, "null"},
                       {3, &shorter, "null"},
                       {4, &card, "null"},
                       {5, &contact, R"({ "VTShortNumber" : "12" })"},
                       {6, &call, R"({ "CallType" : [ "Outgoing", "Incoming", "" ] })"},
                       {7, &user, R"({ "Online" : 2, "VideoTalkState" : 5 })"},
                       {7, &anyUser, "null"},
                       {8, &during, "{ " + range + " }"},
                       {9, &always, ""},
                       {11, &card, "null"}};
    for (const auto& [type, condition, sent] : cases) {
        CReqRecordFinderStartFind start;
        start.in.emRecordSetType = type;
        start.in.pCondition = condition;
        EXPECT_EQ(Sent(start), "RecordFinder.startFind" + (sent.empty() ? "" : R"( { "condition" : )" + sent + " }"));
    }
}

TEST(RecordFinder, HandsRecordsOver)
{
    const std::string good =
        R"({"result":true,"params":{"found":3,"records":[{"RecNo":1,"DateStart":"20240102 030405"},)"
        R"({"RecNo":2},{"RecNo":3,"HolidayNo":"h"}]}})";
    for (int type = 0; type <= 10; ++type) ExpectSturdy<CReqRecordFinderDoFind>(good, type);

    CReqRecordFinderDoFind find(QX_RECORD_SET_HOLIDAY);
    find.in.value = 10;
    EXPECT_EQ(Sent(find), R"(RecordFinder.doFind { "count" : 10 })");
    EXPECT_EQ(Receive(find, good), 0);

    QX_HolidayInfo array[3]{};
    for (QX_HolidayInfo& holiday : array) {
        holiday.dwSize = sizeof(holiday);
        holiday.stuDateStart.dwSize = sizeof(QX_TimeInfo);
    }
    QX_FindNextRecordResult result{sizeof(result), array, 2, 9};
    find.GetRecords(&result);
    EXPECT_EQ(result.nReturnedCount, 2);
    EXPECT_EQ(array[0].stuDateStart.nSecond, 5);
    EXPECT_EQ(array[1].nRecNo, 2);
    EXPECT_EQ(array[2].nRecNo, 0);

    // The first element's size is the distance between elements, and none gets more than that.
    uint32_t narrow[6] = {8, 0, 240, 0, 7, 7};
    result = {sizeof(result), narrow, 2, 0};
    find.GetRecords(&result);
    const uint32_t expected[6] = {8, 1, 240, 2, 7, 7};
    EXPECT_EQ(memcmp(narrow, expected, sizeof(narrow)), 0);
    const std::pair<void*, int> rooms[] = {{nullptr, 2}, {array, -1}};
    for (const auto& [records, room] : rooms) {
        result = {sizeof(result), records, room, 9};
        find.GetRecords(&result);
        EXPECT_EQ(result.nReturnedCount, 0);
    }

    CReqRecordFinderDoFind other(QX_RECORD_SET_HOLIDAY);
    EXPECT_EQ(Receive(other, R"({"result":true,"params":{"found":0}})"), 0);
    for (const char* wrong :
         {R"({"result":true,"params":{"found":2,"records":[{},{},{}]}})", R"({"result":true,"params":{"records":[]}})",
          R"({"result":true,"params":{"found":1,"records":{"a":1}}})"}) {
        EXPECT_EQ(Receive(other, wrong), -1) << wrong;
    }
}
