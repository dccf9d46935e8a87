#include "QXProtocolStack/Log.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(LogRequests, OpenASearch)
{
    ExpectPlain<CReqLogInstance>("log.factory.instance");
    ExpectPlain<CReqLogDestroy>("log.destroy");
    ExpectPlain<CReqLogClear>("log.clear");

    struct Case
    {
        const char* type;
        int startNo;
        std::string sent;
    } const cases[] = {{"aLL", 0, ""}, {"Login", 5, R"("StartNo" : 5, )"}, {"", -1, ""}};
    for (const auto& [type, startNo, sentNo] : cases) {
        CReqQueryLogStart start;
        const QX_TimeInfo from{sizeof(from), 2020, 1, 5, 8, 9, 10, 0};
        QX_LogQueryCondition condition{sizeof(condition), from, from, {}, startNo};
        strcpy(condition.szType, type);
        CopyLogQueryCondition(&condition, &start.in);
        const std::string types = type == std::string("aLL") ? "" : R"(, "Types" : [ ")" + std::string(type) + R"(" ])";
        EXPECT_EQ(Sent(start), R"(log.startFind { "condition" : { "EndTime" : "2020-1-5 8:9:10", )" + sentNo +
                                   R"("StartTime" : "2020-1-5 8:9:10", "Translate" : true)" + types + " } }");
        EXPECT_EQ(Receive(start, R"({"result":true,"params":{"token":4000000000}})"), 0);
        EXPECT_EQ(start.out.value, 4000000000u);
    }
}

TEST(LogRequests, ReadEntries)
{
    CReqQueryLog query;
    query.in = {4000000000, 10};
    EXPECT_EQ(Sent(query), R"(log.doFind { "count" : 10, "token" : 4000000000 })");
    const std::string good = R"({"result":true,"params":{"items":[null,{"User":"admin"},)"
                             R"({"Time":"2024-01-02 03:04:05","Type":"Login","Detail":"text"}]}})";
    ExpectSturdy<CReqQueryLog>(good);
    EXPECT_EQ(Receive(query, good), 0);
    ASSERT_EQ(query.out.items.size(), 2u);
    const QX_LogItemInfo &first = query.out.items[0], &second = query.out.items[1];
    EXPECT_STREQ(first.szUser, "admin");
    EXPECT_STREQ(first.stuDetail.szDetail, "null\n");
    EXPECT_STREQ(second.stuDetail.szDetail, "\"text\"\n");
    EXPECT_EQ(second.stuTime.nSecond, 5);

    // An older caller's record ends before the detail; the time has been given no size.
    QX_LogItemInfo caller{};
    caller.dwSize = 200;
    CopyLogItemInfo(&second, &caller);
    EXPECT_STREQ(caller.szType, "Login");
    EXPECT_EQ(caller.stuTime.nYear, 0);
    EXPECT_STREQ(caller.stuDetail.szDetail, "");
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{}})"), 0);
    EXPECT_TRUE(query.out.items.empty());
}

TEST(LogRequests, CountAndLimits)
{
    CReqLogGetCount count;
    count.in.value = 5;
    EXPECT_EQ(Sent(count), R"(log.getCount { "token" : 5 })");
    EXPECT_EQ(Receive(count, R"({"result":true,"params":{"count":9}})"), 0);
    EXPECT_EQ(count.out.nItemNum, 9);
    CReqQueryLogStop stop;
    stop.in.value = 5;
    EXPECT_EQ(Sent(stop), R"(log.stopFind { "token" : 5 })");
    CReqLogCap caps;
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"MaxPageSize":100,"SupportStartNo":true}}})"), 0);
    EXPECT_EQ(caps.out.nMaxPageSize, 100);
    EXPECT_TRUE(caps.out.bSupportStartNo);
    EXPECT_EQ(caps.out.nMaxSize, 0);
}

TEST(LogRequests, PassOverNullEntriesAlone)
{
    CReqQueryLog request;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"items":[null,5,{"User":"a"}]}})"), 0);
    ASSERT_EQ(request.out.items.size(), 2u);
    EXPECT_STREQ(request.out.items[1].szUser, "a");
}
