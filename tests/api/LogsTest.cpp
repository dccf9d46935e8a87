#include <atomic>
#include <thread>

#include "tests/api/LoggedIn.h"

using std::string;

namespace {

QX_HANDLE Query(QX_HANDLE session, const char* type = "Login", int start = 5)
{
    QX_LogQueryCondition in{
        sizeof(in), {sizeof(QX_TimeInfo), 2024, 1, 2, 3, 4, 5}, {sizeof(QX_TimeInfo), 2024, 2, 3, 4, 5, 6}, "", start};
    string(type).copy(in.szType, sizeof(in.szType) - 1);
    return QX_QueryLog(session, &in, nullptr, 0);
}

const CallCase kCalls[] = {
    {"log.startFind", R"({"token":7})",
     R"({ "condition" : { "EndTime" : "2024-2-3 4:5:6", "StartNo" : 5, "StartTime" : "2024-1-2 3:4:5", )"
     R"("Translate" : true, "Types" : [ "Login" ] } })",
     QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         return BOOL(good ? Query(session) != 0 : QX_QueryLog(session, nullptr, nullptr, 0) != 0);
     }},
    {"log.doFind",
     R"({"items":[{"Time":"2024-01-02 03:04:05","User":"admin","Type":"Login","Detail":{"From":"web"}},{"User":"b"}]})",
     "{ \"count\" : 3, \"token\" : 7 }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_HANDLE query = Query(session);
         QX_LogItemInfo items[3]{};
         for (QX_LogItemInfo& item : items)
             item = {sizeof(item), {sizeof(QX_TimeInfo)}, "", "", {sizeof(QX_LogDetailInfo)}};
         const QX_LogNextParam in{sizeof(in), 3};
         QX_LogNextResult out{sizeof(out), good ? 3 : 2, items, 0};
         const BOOL result = QX_GetNextLog(query, &in, &out, 0);
         EXPECT_EQ(out.nReturnedNum, result ? 2 : 0);
         EXPECT_EQ(items[0].stuTime.nSecond, result ? 5 : 0);
         EXPECT_STREQ(items[0].szType, result ? "Login" : "");
         EXPECT_EQ(string(items[0].stuDetail.szDetail).find("\"web\"") != string::npos, bool(result));
         EXPECT_STREQ(items[1].szUser, result ? "b" : "");
         EXPECT_EQ(items[1].stuTime.nYear, 0);
         return result;
     }},
    {"log.getCount", R"({"count":42})", "{ \"token\" : 7 }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         QX_LogCountInfo out{sizeof(out)};
         const BOOL result = QX_QueryLogCount(Query(session), nullptr, good ? &out : nullptr, 0);
         EXPECT_EQ(out.nItemNum, result ? 42 : 0);
         return result;
     }},
    {"log.stopFind", "{}", "{ \"token\" : 7 }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) { return QX_StopQueryLog(good ? Query(session) : 0); }},
};

class Logs : public LoggedInTest
{
protected:
    void SetUp() override
    {
        LoggedInTest::SetUp();
        for (const CallCase& call : kCalls) device.Answer(call.method, call.answer);
    }
};

}  // namespace

TEST_F(Logs, WorkAndFail)
{
    WorkAndFail(kCalls);
}

TEST_F(Logs, AreQueriedForATypeOrForAll)
{
    struct Case
    {
        const char* type;
        int start;
        const char* sent;
    };
    for (const Case& c : {Case{"aLL", 0, R"("Translate" : true })"}, Case{"", 0, R"("Types" : [ "" ] })"}}) {
        EXPECT_NE(Query(session, c.type, c.start), 0);
        const string sent = device.LastCall("log.startFind").params.toCompactString();
        EXPECT_NE(sent.find(c.sent), string::npos) << sent;
        EXPECT_EQ(sent.find("StartNo"), string::npos) << sent;
    }
    const QX_LogQueryCondition older{36, {sizeof(QX_TimeInfo), 2024, 1, 1}, {sizeof(QX_TimeInfo), 9, 9, 9}};
    EXPECT_NE(QX_QueryLog(session, &older, nullptr, 0), 0);
    EXPECT_EQ(device.LastCall("log.startFind").params["condition"]["EndTime"].asString(), "0-0-0 0:0:0");
}

TEST_F(Logs, GoNoFurtherThanTheCallersRecords)
{
    const QX_HANDLE query = Query(session);
    std::vector<char> room(3 * 200, 'x');
    const auto size = [&](int i, uint32_t value) { memcpy(&room[i * 200], &value, sizeof(value)); };
    const QX_LogNextParam in{sizeof(in), 2};
    QX_LogNextResult out{sizeof(out), 2, reinterpret_cast<QX_LogItemInfo*>(room.data()), 0};
    size(0, 200);
    size(1, 0);
    EXPECT_EQ(ErrorOf(QX_GetNextLog(query, &in, &out, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.CallCount("log.doFind"), 0);
    size(1, sizeof(QX_LogItemInfo));  // a lie: it is as small as the first
    EXPECT_TRUE(QX_GetNextLog(query, &in, &out, 0));
    EXPECT_EQ(out.nReturnedNum, 2);
    EXPECT_EQ(string(&room[400], 200), string(200, 'x'));
}

TEST_F(Logs, AreClosedOnceAndForAll)
{
    const QX_HANDLE stopped = Query(session), left = Query(session);
    device.Answer("log.stopFind", DeviceReply::Nothing());
    SetTimes(100);
    EXPECT_EQ(ErrorOf(QX_StopQueryLog(stopped)), QX_ERROR_TIMEOUT);
    EXPECT_EQ(ErrorOf(QX_StopQueryLog(stopped)), QX_ERROR_HANDLE);
    EXPECT_TRUE(device.WaitForCall("log.destroy"));
    SetTimes();

    const QX_HANDLE other = Login(), kept = Query(other);
    QX_Logout(session);
    QX_LogCountInfo count{sizeof(count)};
    EXPECT_EQ(ErrorOf(QX_QueryLogCount(left, nullptr, &count, 0)), QX_ERROR_HANDLE);
    EXPECT_TRUE(QX_QueryLogCount(kept, nullptr, &count, 0));
}

// The device goes on behind the entries of a lost answer: they would be missing in the list.
TEST_F(Logs, EndWithALostAnswer)
{
    QX_LogItemInfo item{sizeof(item), {sizeof(QX_TimeInfo)}, "", "", {sizeof(QX_LogDetailInfo)}};
    const QX_LogNextParam in{sizeof(in), 1};
    QX_LogNextResult out{sizeof(out), 1, &item};
    const auto next = [&](QX_HANDLE query, int waitTime) { return ErrorOf(QX_GetNextLog(query, &in, &out, waitTime)); };
    const QX_HANDLE query = Query(session);
    device.Refuse("log.doFind");
    EXPECT_EQ(next(query, 0), QX_ERROR_FAILED);
    device.Answer("log.doFind", R"({"items":[{"User":"a"}]})");
    EXPECT_EQ(next(query, 0), QX_OK);
    for (const auto& [fault, error] :
         {std::pair(DeviceFault::Drop(), QX_ERROR_TIMEOUT), std::pair(DeviceFault::Corrupt(), QX_ERROR_ANSWER)}) {
        const QX_HANDLE broken = Query(session);
        device.Next(fault, "log.doFind");
        EXPECT_EQ(next(broken, error == QX_ERROR_TIMEOUT ? 200 : 0), error);
        const int asked = device.CallCount("log.doFind");
        EXPECT_EQ(next(broken, 0), error);
        EXPECT_EQ(device.CallCount("log.doFind"), asked);
        EXPECT_TRUE(QX_StopQueryLog(broken));
    }
    EXPECT_EQ(next(query, 0), QX_OK);
}

TEST_F(Logs, AreReadWhileOthersStopThemAndLogOut)
{
    std::atomic<int> counted{0};
    for (int round = 0; round < 20; ++round) {
        const QX_HANDLE query = Query(session);
        std::vector<std::thread> threads;
        for (int t = 0; t < 3; ++t) {
            threads.emplace_back([&] {
                QX_LogCountInfo count{sizeof(count)};
                while (QX_QueryLogCount(query, nullptr, &count, 0)) ++counted;
                EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
            });
        }
        for (const int before = counted; counted < before + 5;) std::this_thread::yield();
        const bool stops = round % 2 == 0;
        EXPECT_TRUE(!stops || QX_StopQueryLog(query));
        if (!stops) QX_Logout(session);
        for (auto& thread : threads) thread.join();
        if (!stops) session = Login();
    }
}

// After a loss the device knows nothing of the query, and gives its number to somebody else.
TEST_F(Logs, EndWithALostLink)
{
    QX_LoginParam login = Param();
    login.bAutoReconnect = TRUE;
    session = Login(login);
    const QX_HANDLE query = Query(session);
    device.ClearCalls();
    device.ResetLinks();
    while (Query(session) == 0) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    QX_LogCountInfo count{sizeof(count)};
    EXPECT_EQ(ErrorOf(QX_QueryLogCount(query, nullptr, &count, 0)), QX_ERROR_HANDLE);
    EXPECT_EQ(ErrorOf(QX_StopQueryLog(query)), QX_ERROR_HANDLE);
    EXPECT_EQ(device.CallCount("log.getCount"), 0);
    EXPECT_EQ(device.CallCount("log.destroy"), 0);
}
