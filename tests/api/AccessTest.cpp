#include <memory>
#include <thread>

#include "tests/api/LoggedIn.h"

using std::string;

namespace {

QX_HANDLE Find(QX_HANDLE session, int type = QX_RECORD_SET_HOLIDAY, const void* condition = nullptr)
{
    const QX_FindRecordParam in{sizeof(in), type, condition};
    QX_SizeOnlyRecord out{sizeof(out)};
    return QX_FindRecordSet(session, &in, &out, 0);
}

const CallCase kCalls[] = {
    {"RecordFinder.startFind", "{}", "{ \"condition\" : { \"CardNo\" : \"8A3F\", ", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_FindCardCondition card{sizeof(card), "8A3F"};
         return BOOL(
             (good ? Find(session, QX_RECORD_SET_CARD, &card) : QX_FindRecordSet(session, nullptr, nullptr, 0)) != 0);
     }},
    {"RecordFinder.doFind", R"({"found":2,"records":[{"RecNo":3,"HolidayNo":"a"},{"RecNo":4}]})", "{ \"count\" : 2 }\n",
     QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         QX_HolidayInfo days[2]{{sizeof(*days)}, {sizeof(*days)}};
         const QX_FindNextRecordParam in{sizeof(in), 10};  // there is room for two
         QX_FindNextRecordResult out{sizeof(out), days, 2, 0};
         const BOOL result = QX_FindNextRecordSet(Find(session), &in, good ? &out : nullptr, 0);
         EXPECT_EQ(out.nReturnedCount, result ? 2 : 0);
         EXPECT_STREQ(days[0].szHolidayNo, result ? "a" : "");
         EXPECT_EQ(days[1].nRecNo, result ? 4 : 0);
         return result;
     }},
    {"RecordFinder.getQuerySize", R"({"count":42})", "null\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         QX_RecordSetSizeInfo out{sizeof(out)};
         const BOOL result = QX_QueryRecordSetSize(Find(session), nullptr, good ? &out : nullptr, 0);
         EXPECT_EQ(out.nCount, result ? 42 : 0);
         return result;
     }},
    {"RecordFinder.stopFind", "{}", "null\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) { return QX_FindCloseRecordSet(good ? Find(session) : 0); }},
    {"accessControlManager.clearRepeatEnter", "{}", "{ \"CardNo\" : \"\" }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) { return QX_ClearRepeatEnter(session, good ? "" : nullptr, 0); }},
    {"AccessCardManager.insertCards", R"({"recno":[7]})", "{ \"length\" : 0, \"record\" : [ { ", QX_ERROR_ANSWER,
     [](QX_HANDLE session, bool good) {
         const QX_AccessCardInfo cards[2]{{sizeof(*cards)}, {sizeof(*cards)}};
         int32_t numbers[2] = {-1, -1};
         const BOOL result = QX_InsertAccessControlCards(session, 2, good ? cards : nullptr, numbers, 0);
         EXPECT_EQ(numbers[0], result ? 7 : -1);
         EXPECT_EQ(numbers[1], result ? 0 : -1);  // the device has not told it
         return result;
     }},
    {"SmartLock.attach", "{}", "{ \"UUID\" : \"lock\", \"proc\" : ", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_SmartLockAttachParam in{sizeof(in), "lock"};
         QX_SizeOnlyRecord out{good ? 4u : 0u};
         return BOOL(QX_AttachSmartLockOfflineAuth(session, &in, &out, 0) != 0);
     }},
    {"SmartLock.ackOfflineAuth", "{}", "{ \"ACK\" : 1, \"SN\" : \"s1\", \"UUID\" : \"lock\" }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_AckOfflineAuthParam in{sizeof(in), "lock", "s1", 1};
         return QX_AckSmartLockOfflineAuth(session, good ? &in : nullptr, nullptr, 0);
     }},
};

class Access : public LoggedInTest
{
protected:
    void SetUp() override
    {
        LoggedInTest::SetUp();
        for (const CallCase& call : kCalls) device.Answer(call.method, call.answer);
    }
};

}  // namespace

TEST_F(Access, WorksAndFails)
{
    device.Answer("RecordFinder.factory.create", DeviceReply::Result(12));
    WorkAndFail(kCalls);
}

TEST_F(Access, SearchesCloseOnceAndForAll)
{
    device.Answer("RecordFinder.factory.create", DeviceReply::Result(12));
    const QX_HANDLE closed = Find(session), left = Find(session);
    EXPECT_EQ(device.LastCall("RecordFinder.startFind").object, 12u);
    EXPECT_TRUE(QX_FindCloseRecordSet(closed));
    EXPECT_TRUE(device.WaitForCall("RecordFinder.destroy"));
    EXPECT_EQ(ErrorOf(QX_FindCloseRecordSet(closed)), QX_ERROR_HANDLE);

    const QX_HANDLE other = Login(), kept = Find(other);
    QX_Logout(session);
    QX_RecordSetSizeInfo size{sizeof(size)};
    EXPECT_EQ(ErrorOf(QX_QueryRecordSetSize(left, nullptr, &size, 0)), QX_ERROR_HANDLE);
    EXPECT_TRUE(QX_QueryRecordSetSize(kept, nullptr, &size, 0));

    device.Answer("RecordFinder.factory.create", DeviceReply::Result(0));
    EXPECT_EQ(Find(other), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_FAILED);
}

TEST_F(Access, ASearchEndsWithALostAnswer)
{
    device.Answer("RecordFinder.factory.create", DeviceReply::Result(12));
    const QX_HANDLE find = Find(session);
    QX_HolidayInfo day{sizeof(day)};
    const QX_FindNextRecordParam in{sizeof(in), 1};
    QX_FindNextRecordResult out{sizeof(out), &day, 1};
    EXPECT_TRUE(QX_FindNextRecordSet(find, &in, &out, 0));
    device.Next(DeviceFault::Drop(), "RecordFinder.doFind");
    for (const int waitTime : {200, 0})
        EXPECT_EQ(ErrorOf(QX_FindNextRecordSet(find, &in, &out, waitTime)), QX_ERROR_TIMEOUT);
    EXPECT_EQ(device.CallCount("RecordFinder.doFind"), 2);
    EXPECT_TRUE(QX_FindCloseRecordSet(find));
}

// The device goes on behind what it has sent: what doesn't fit is never asked for.
TEST_F(Access, NoRecordOfASearchIsLost)
{
    device.Answer("RecordFinder.factory.create", DeviceReply::Result(12));
    int sent = 0;
    device.On("RecordFinder.doFind", [&sent](const DeviceCall& call) -> DeviceReply {
        Qorlix::Json::Value answer;
        answer["found"] = call.params["count"];
        answer["records"] = Qorlix::Json::Value(Qorlix::Json::arrayValue);
        for (int i = 0; i < call.params["count"].asInt(); ++i) answer["records"][i]["RecNo"] = ++sent;
        return answer;
    });
    const QX_HANDLE find = Find(session);
    const QX_FindNextRecordParam in{sizeof(in), 10};
    QX_HolidayInfo days[4]{{sizeof(*days)}, {sizeof(*days)}, {sizeof(*days)}, {sizeof(*days)}};
    struct Case
    {
        uint32_t size;
        QX_HolidayInfo* days;
        int room, returned, first;
    };
    for (const Case& c : {Case{24, days, 4, 4, 1}, Case{24, nullptr, 4, 0, 1}, Case{24, days, 0, 0, 1},
                          Case{16, days, 4, 77, 1}, Case{20, days, 3, 77, 5}, Case{24, days, 4, 4, 8}}) {
        QX_FindNextRecordResult out{c.size, c.days, c.room, 77};
        EXPECT_TRUE(QX_FindNextRecordSet(find, &in, &out, 0));
        EXPECT_EQ(out.nReturnedCount, c.returned);
        EXPECT_EQ(days[0].nRecNo, c.first);
    }
}

TEST_F(Access, CardsTakeTheirFingerprintsAlong)
{
    uint8_t prints[1000];
    std::fill(std::begin(prints), std::end(prints), 'f');
    const auto cards = std::make_unique<QX_AccessCardInfo[]>(2);
    cards[0].dwSize = cards[1].dwSize = sizeof(cards[0]);
    cards[0].bFingerprintEx = TRUE;
    cards[0].stuFingerprintEx = {500, 2, prints};
    int32_t numbers[2];
    EXPECT_TRUE(QX_InsertAccessControlCards(session, 2, cards.get(), numbers, 0));
    const DeviceCall call = device.LastCall("AccessCardManager.insertCards");
    EXPECT_EQ(call.params["length"].asInt(), 1000);
    EXPECT_EQ(call.params["record"][0u]["FingerprintPacket"]["Length"].asInt(), 500);
    EXPECT_EQ(call.binary, string(1000, 'f'));

    for (const QX_FingerprintDataBlock& wrong :
         {QX_FingerprintDataBlock{500, 2}, QX_FingerprintDataBlock{65536, 65536, prints}}) {
        cards[0].stuFingerprintEx = wrong;
        EXPECT_EQ(ErrorOf(QX_InsertAccessControlCards(session, 2, cards.get(), numbers, 0)), QX_ERROR_PARAMETER);
    }
    EXPECT_EQ(device.CallCount("AccessCardManager.insertCards"), 1);

    EXPECT_TRUE(QX_InsertAccessControlCards(session, 0, nullptr, nullptr, 0));
    EXPECT_EQ(device.LastCall("AccessCardManager.insertCards").params.toCompactString(), "{ \"length\" : 0 }\n");
}

TEST_F(Access, TakesTheCardsOfOlderCallers)
{
    constexpr size_t kOlder = 1744;
    const auto cards = std::make_unique<char[]>(2 * kOlder);
    for (int i = 0; i < 2; ++i) {
        auto* card = new (cards.get() + i * kOlder) char[kOlder]{};
        const uint32_t size = kOlder;
        memcpy(card, &size, sizeof(size));
        card[offsetof(QX_AccessCardInfo, szCardNo)] = char('A' + i);
    }
    int32_t numbers[2];
    EXPECT_TRUE(QX_InsertAccessControlCards(session, 2, reinterpret_cast<QX_AccessCardInfo*>(cards.get()), numbers, 0));
    const DeviceCall call = device.LastCall("AccessCardManager.insertCards");
    EXPECT_EQ(call.params["record"][0u]["CardNo"].asString(), "A");
    EXPECT_EQ(call.params["record"][1u]["CardNo"].asString(), "B");
}

// ---- Smart locks that ask ----

namespace {

struct Question
{
    QX_HANDLE session, attach;
    string serialNumber, holder;
    BOOL answered;
    bool operator==(const Question&) const = default;
};

class SmartLocks : public Access
{
protected:
    // Answers at once, as applications do.
    static void OnQuestion(QX_HANDLE session, QX_HANDLE attach, const QX_OfflineAuthInfo* info, uint64_t user)
    {
        QX_AckOfflineAuthParam answer{sizeof(answer), "lock", "", 1};
        memcpy(answer.szSN, info->szSN, sizeof(answer.szSN));
        const BOOL answered = QX_AckSmartLockOfflineAuth(session, &answer, nullptr, 0);
        reinterpret_cast<Reports<Question>*>(user)->Add(
            {session, attach, info->szSN, info->stuCredentialInfo.szCredentialHolder, answered});
    }
    QX_HANDLE Attach(QX_OfflineAuthCallback callback, void* user) const
    {
        const QX_SmartLockAttachParam in{sizeof(in), "lock", callback, reinterpret_cast<uint64_t>(user)};
        QX_SizeOnlyRecord out{sizeof(out)};
        return QX_AttachSmartLockOfflineAuth(session, &in, &out, 0);
    }
    uint32_t LastProc() const { return device.LastCall("SmartLock.attach").params["proc"].asUInt(); }
    void Ask(uint32_t proc, const string& serialNumber, const string& method = "client.notifyOfflineAuth")
    {
        device.NotifyCallback(proc, R"({"SN":")" + serialNumber + R"(","CredentialInfo":{"CredentialHolder":"anna"}})",
                              method);
    }

    Reports<Question> questions;
};

}  // namespace

TEST_F(SmartLocks, AskTheirOwnSubscription)
{
    Reports<Question> others;
    const QX_HANDLE first = Attach(OnQuestion, &questions);
    const uint32_t firstProc = LastProc();
    const QX_HANDLE second = Attach(OnQuestion, &others);
    const uint32_t secondProc = LastProc();
    ASSERT_TRUE(first && second);
    EXPECT_NE(Attach(nullptr, nullptr), 0);
    Ask(LastProc(), "nobody hears it");
    Ask(firstProc, "another message", "client.notifyOther");
    device.SetPacketSize(60);  // a question in several packets
    Ask(firstProc, "s1");
    Ask(secondProc, "s2");
    EXPECT_EQ(questions.Wait(1), (std::vector<Question>{{session, first, "s1", "anna", TRUE}}));
    EXPECT_EQ(others.Wait(1), (std::vector<Question>{{session, second, "s2", "anna", TRUE}}));

    EXPECT_TRUE(QX_DetachSmartLockOfflineAuth(first));
    EXPECT_EQ(ErrorOf(QX_DetachSmartLockOfflineAuth(first)), QX_ERROR_HANDLE);
    ASSERT_TRUE(device.WaitForCall("SmartLock.detach"));
    EXPECT_EQ(device.LastCall("SmartLock.detach").params["proc"].asUInt(), firstProc);
    EXPECT_EQ(device.LastCall("SmartLock.detach").params["UUID"].asString(), "lock");
    QX_Logout(session);
    EXPECT_EQ(ErrorOf(QX_DetachSmartLockOfflineAuth(second)), QX_ERROR_HANDLE);
    EXPECT_EQ(device.CallCount("SmartLock.detach"), 3);
}

TEST_F(SmartLocks, MayBeLeftInsideTheirCallback)
{
    struct User
    {
        Reports<BOOL> results;
        bool logsOut;
    };
    const auto callback = [](QX_HANDLE session, QX_HANDLE attach, const QX_OfflineAuthInfo*, uint64_t user) {
        User& self = *reinterpret_cast<User*>(user);
        if (self.logsOut) QX_Logout(session);
        self.results.Add(QX_DetachSmartLockOfflineAuth(attach));
    };
    for (const bool logsOut : {false, true}) {
        User user{{}, logsOut};
        ASSERT_NE(Attach(callback, &user), 0);
        for (int i = 0; i < 3; ++i) Ask(LastProc(), "s");
        EXPECT_EQ(user.results.Wait(1), std::vector<BOOL>{!logsOut});
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        EXPECT_EQ(user.results.Wait(0).size(), 1u);
    }
    EXPECT_TRUE(device.WaitForConnections(0));
}

TEST_F(SmartLocks, AreHeardAgainAfterALoss)
{
    QX_LoginParam login = Param();
    login.bAutoReconnect = TRUE;
    session = Login(login);
    const QX_HANDLE attach = Attach(OnQuestion, &questions);
    device.ResetLinks();
    ASSERT_TRUE(device.WaitForCall("SmartLock.attach", 2));
    Ask(LastProc(), "s1");
    EXPECT_EQ(questions.Wait(1), (std::vector<Question>{{session, attach, "s1", "anna", TRUE}}));
}
