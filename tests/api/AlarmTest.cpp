#include <unistd.h>

#include <atomic>
#include <chrono>
#include <cstdio>
#include <fstream>
#include <thread>

#include "tests/api/LoggedIn.h"

using namespace std::chrono_literals;
using std::string;

namespace {

struct Event
{
    QX_HANDLE session;
    string code;
    int action, index;
    bool operator==(const Event&) const = default;
};

class Subscriptions : public SessionTest
{
protected:
    void SetUp() override
    {
        SessionTest::SetUp();
        session = Login();
    }

    static QX_SubscribeParam Filter(const string& codes, QX_EventCallback callback, void* user)
    {
        QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter)}, callback, reinterpret_cast<uint64_t>(user)};
        codes.copy(param.stuFilter.szCodes, sizeof(param.stuFilter.szCodes) - 1);
        return param;
    }
    static void Report(QX_HANDLE session, const char* code, const QX_EventStreamRecord* event, uint64_t user)
    {
        EXPECT_STREQ(code, event->szCode);
        reinterpret_cast<Reports<Event>*>(user)->Add({session, code, event->emAction, event->nIndex});
    }
    QX_HANDLE Subscribe(const string& codes, Reports<Event>& events)
    {
        const QX_SubscribeParam param = Filter(codes, Report, &events);
        return QX_Subscribe(session, &param, nullptr, 0);
    }

    static string EventList(const std::vector<string>& codes)
    {
        string list;
        for (const string& code : codes)
            list +=
                (list.empty() ? "" : ",") + string(R"({"Action":"Pulse","Index":1,"Data":{},"Code":")") + code + "\"}";
        // The subscription's own number comes behind another one.
        return R"({"Other":{"SID":3},"eventList":[)" + list + "]}";
    }

    QX_HANDLE session = 0;
    Reports<Event> events;
};

}  // namespace

TEST_F(Subscriptions, DeliverEventsInOrder)
{
    ASSERT_NE(Subscribe("DoorStatus&&AlarmLocal", events), 0);
    EXPECT_EQ(device.LastCall("eventManager.attach").params.toCompactString(),
              "{ \"codes\" : [ \"DoorStatus\", \"AlarmLocal\" ] }\n");
    constexpr int kCount = 2000;
    for (int i = 0; i < kCount; ++i) device.Event(i % 2 ? "AlarmLocal" : "DoorStatus", i % 2 ? "Start" : "Pulse", i);
    const auto heard = events.Wait(kCount);
    ASSERT_EQ(heard.size(), size_t(kCount));
    for (int i = 0; i < kCount; ++i) {
        const Event expected = i % 2 ? Event{session, "AlarmLocal", QX_EVENT_ACTION_START, i}
                                     : Event{session, "DoorStatus", QX_EVENT_ACTION_PULSE, i};
        ASSERT_EQ(heard[i], expected);
    }
}

TEST_F(Subscriptions, BringTheRecordOfTheEvent)
{
    struct Seen
    {
        int size;
        string packet;
    };
    Reports<Seen> seen;
    const auto callback = [](QX_HANDLE, const char*, const QX_EventStreamRecord* event, uint64_t user) {
        const auto* data = static_cast<const QX_FingerprintInfo*>(event->pData);
        reinterpret_cast<Reports<Seen>*>(user)->Add(
            {event->nDataSize, string(data->pPacketData, data->pPacketData + data->nPacketLen)});
    };
    const QX_SubscribeParam param = Filter("All", callback, &seen);
    ASSERT_NE(QX_Subscribe(session, &param, nullptr, 0), 0);
    // In many packets, and larger than one.
    device.SetPacketSize(100);
    const string packet(50000, 'f');
    device.Notify(
        device.Subscriptions().at(0),
        R"({"eventList":[{"Code":"Fingerprint","Action":"Pulse","Index":0,"Data":{"FingerprintPacket":{"Length":50000,"Count":1}}}]})",
        "client.notifyEventStream", packet);
    const auto heard = seen.Wait(1);
    ASSERT_EQ(heard.size(), 1u);
    EXPECT_EQ(heard[0].size, int(sizeof(QX_FingerprintInfo)));
    EXPECT_EQ(heard[0].packet, packet);
}

TEST_F(Subscriptions, FilterWholeNames)
{
    Reports<Event> all;
    ASSERT_NE(Subscribe("IgnoreInvite && DoorStatus", events), 0);
    ASSERT_NE(Subscribe("aLL", all), 0);
    const string list = EventList({"Invite", "IgnoreInvite", "NoSuchEvent", "AccessControl", "DoorStatus"});
    for (const uint32_t sid : device.Subscriptions()) device.Notify(sid, list);
    EXPECT_EQ(all.Wait(4).size(), 4u);
    const auto heard = events.Wait(2);
    ASSERT_EQ(heard.size(), 2u);
    EXPECT_EQ(heard[0].code, "IgnoreInvite");
    EXPECT_EQ(heard[1].code, "DoorStatus");
}

TEST_F(Subscriptions, LogOnceThatEventsAreLeftOut)
{
    QX_LogSettings log{sizeof(log), TRUE};
    const string path = testing::TempDir() + "left_out_" + std::to_string(getpid());
    path.copy(log.szFilePath, sizeof(log.szFilePath) - 1);
    ASSERT_TRUE(QX_LogOpen(&log));
    ASSERT_NE(Subscribe("All", events), 0);
    for (int i = 0; i < 3; ++i) device.Event("NoSuchEvent", "Pulse", i);
    device.Event("DoorStatus", "Pulse", 0);
    EXPECT_EQ(events.Wait(1).size(), 1u);
    size_t line = string::npos;
    string text;
    for (int i = 0; i < 500 && line == string::npos; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        std::ifstream file(path);
        text.assign(std::istreambuf_iterator<char>(file), {});
        line = text.find("sends events that are not delivered, such as NoSuchEvent");
    }
    EXPECT_TRUE(QX_LogClose());
    std::remove(path.c_str());
    EXPECT_NE(line, string::npos);
    EXPECT_EQ(text.find("not delivered", line + 40), string::npos);
}

TEST_F(Subscriptions, SayWhyTheyFail)
{
    QX_SubscribeParam param = Filter("All", Report, &events);
    const auto expect = [&](const QX_SubscribeParam* given, int error) {
        EXPECT_EQ(QX_Subscribe(session, given, nullptr, error == QX_ERROR_TIMEOUT ? 300 : 0), 0);
        EXPECT_EQ(QX_GetLastError(), error);
        // What was opened is closed again.
        EXPECT_TRUE(device.WaitForCall("eventManager.destroy", device.CallCount("eventManager.factory.instance")));
    };
    expect(nullptr, QX_ERROR_HANDLE);
    param.dwSize = 0;
    expect(&param, QX_ERROR_HANDLE);
    param.dwSize = 1028;  // without a filter
    expect(&param, QX_ERROR_FAILED);
    param.dwSize = sizeof(param);
    device.Refuse("eventManager.attach");
    expect(&param, QX_ERROR_FAILED);
    device.Answer("eventManager.attach", R"({"SID":0})");
    expect(&param, QX_ERROR_NOT_SUPPORTED);
    device.Answer("eventManager.attach", DeviceReply::Nothing());
    expect(&param, QX_ERROR_TIMEOUT);

    device.Answer("eventManager.attach", R"({"SID":77})");
    const QX_HANDLE first = QX_Subscribe(session, &param, nullptr, 0);
    EXPECT_NE(first, 0);
    EXPECT_EQ(QX_Subscribe(session, &param, nullptr, 0), 0);  // the number is taken
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_SEND);
    device.Notify(77, EventList({"Invite"}));
    EXPECT_EQ(events.Wait(1).size(), 1u);

    EXPECT_TRUE(QX_StopSubscribe(first));
    for (const QX_HANDLE unknown : {first, QX_HANDLE{0}, session}) {
        EXPECT_FALSE(QX_StopSubscribe(unknown));
        EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
    }
}

TEST_F(Subscriptions, AreSilentOnceTheyAreStopped)
{
    struct User
    {
        std::atomic<int> calls{0};
        std::atomic<bool> isEnding{false};
    };
    const auto callback = [](QX_HANDLE, const char*, const QX_EventStreamRecord*, uint64_t user) {
        User& self = *reinterpret_cast<User*>(user);
        ++self.calls;
        do std::this_thread::sleep_for(50ms);
        while (!self.isEnding);
    };
    for (const char* end : {"stop", "logout"}) {
        auto user = std::make_unique<User>();
        const QX_SubscribeParam param = Filter("All", callback, user.get());
        const QX_HANDLE subscription = QX_Subscribe(session, &param, nullptr, 0);
        ASSERT_NE(subscription, 0);
        for (int i = 0; i < 1000; ++i) device.Event("DoorStatus", "Pulse", i);
        while (user->calls == 0) std::this_thread::yield();
        user->isEnding = true;
        if (*end == 's')
            EXPECT_TRUE(QX_StopSubscribe(subscription));
        else
            QX_Logout(session);
        EXPECT_LT(user->calls, 1000);  // the rest would take most of a minute
        user.reset();
        std::this_thread::sleep_for(20ms);
    }
    EXPECT_EQ(device.CallCount("eventManager.detach"), 2);
    EXPECT_EQ(device.CallCount("eventManager.destroy"), 2);
}

TEST_F(Subscriptions, CallbacksMayCallEverything)
{
    struct User
    {
        Reports<int> results;
        std::atomic<QX_HANDLE> subscription{0};
    };
    const auto callback = [](QX_HANDLE session, const char* code, const QX_EventStreamRecord*, uint64_t user) {
        User& self = *reinterpret_cast<User*>(user);
        while (self.subscription == 0) std::this_thread::yield();
        self.results.Add(Transmit(session, R"({"method":"test.ask"})").empty());
        const bool stops = code == string("DoorStatus");
        if (!stops) QX_Logout(session);
        self.results.Add(!stops || QX_StopSubscribe(self.subscription));
    };
    device.Answer("test.ask");
    for (const char* code : {"DoorStatus", "AlarmLocal"}) {
        User user;
        const QX_SubscribeParam param = Filter("All", callback, &user);
        user.subscription = QX_Subscribe(session, &param, nullptr, 0);
        device.Notify(device.Subscriptions().at(0), EventList({code, code, code}));
        EXPECT_EQ(user.results.Wait(2), (std::vector{0, 1})) << code;
        std::this_thread::sleep_for(50ms);
        EXPECT_EQ(user.results.Wait(0).size(), 2u) << code;
    }
    EXPECT_TRUE(device.WaitForConnections(0));
}

TEST_F(Subscriptions, HearAgainAfterALoss)
{
    QX_LoginParam login = Param();
    login.bAutoReconnect = TRUE;
    session = Login(login);
    Reports<Event> doors, alarms, stopped;
    ASSERT_NE(Subscribe("DoorStatus", doors), 0);
    ASSERT_NE(Subscribe("AlarmLocal", alarms), 0);
    const QX_HANDLE last = Subscribe("All", stopped);
    ASSERT_NE(last, 0);
    EXPECT_TRUE(QX_StopSubscribe(last));

    for (size_t round = 1; round <= 2; ++round) {
        // The numbers begin anew, and the first requests fail.
        device.ClearCalls();
        device.AnswerOnce("eventManager.attach", DeviceReply::Error(1));
        device.AnswerOnce("eventManager.attach", R"({"SID":1})");
        device.AnswerOnce("eventManager.attach", R"({"SID":2})");
        device.ResetLinks();
        ASSERT_TRUE(device.WaitForCall("eventManager.attach", 3));
        while (device.Subscriptions().size() < 2) std::this_thread::sleep_for(1ms);
        device.Event("DoorStatus", "Pulse", int(round));
        device.Event("AlarmLocal", "Start", int(round));
        EXPECT_EQ(doors.Wait(round).size(), round);
        EXPECT_EQ(alarms.Wait(round).size(), round);
    }
    for (const Event& event : doors.Wait(2)) EXPECT_EQ(event.code, "DoorStatus");
    for (const Event& event : alarms.Wait(2)) EXPECT_EQ(event.code, "AlarmLocal");
    EXPECT_EQ(stopped.Wait(0).size(), 0u);
}

TEST_F(Subscriptions, WhatHasArrivedOutlastsALoss)
{
    QX_LoginParam login = Param();
    login.bAutoReconnect = TRUE;
    session = Login(login);
    static std::atomic<bool> held;
    held = true;
    const auto slow = [](QX_HANDLE from, const char* code, const QX_EventStreamRecord* event, uint64_t user) {
        held.wait(true);
        Report(from, code, event, user);
    };
    const QX_SubscribeParam param = Filter("All", slow, &events);
    ASSERT_NE(QX_Subscribe(session, &param, nullptr, 0), 0);
    constexpr int kCount = 200;
    for (int i = 0; i < kCount; ++i) device.Event("DoorStatus", "Pulse", i);
    Transmit(session, R"({"method":"test.ask"})");  // its answer comes behind them
    device.ResetLinks();
    EXPECT_TRUE(device.WaitForCall("eventManager.attach", 2));
    while (device.Subscriptions().empty()) std::this_thread::sleep_for(1ms);
    device.Event("DoorStatus", "Pulse", kCount);
    held = false;
    held.notify_all();
    const auto heard = events.Wait(kCount + 1, 20000);
    ASSERT_EQ(heard.size(), size_t(kCount + 1));
    for (int i = 0; i <= kCount; ++i) ASSERT_EQ(heard[i].index, i);
}

TEST_F(Subscriptions, GiveASlowDeviceTimeToAttachAgain)
{
    QX_LoginParam login = Param();
    login.bAutoReconnect = TRUE;
    session = Login(login);
    ASSERT_NE(Subscribe("All", events), 0);
    SetTimes(500);
    device.Next(DeviceFault::Delay(2000), "eventManager.attach", 100);
    device.ResetLinks();
    ASSERT_TRUE(device.WaitForCall("eventManager.attach", 2));
    while (device.Subscriptions().empty()) std::this_thread::sleep_for(1ms);
    device.Event("DoorStatus", "Pulse");
    EXPECT_EQ(events.Wait(1, 30000).size(), 1u);
}

TEST_F(Subscriptions, KeepTheirNumberFromOtherKinds)
{
    device.Answer("eventManager.attach", R"({"SID":77})");
    device.Answer("LowRateWPAN.attach", R"({"SID":77})");
    ASSERT_NE(Subscribe("All", events), 0);
    const QX_WpanAttachParam wireless{sizeof(wireless)};
    QX_SizeOnlyRecord out{sizeof(out)};
    ASSERT_EQ(QX_AttachLowRateWPAN(session, &wireless, &out, 0), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_SEND);
    EXPECT_TRUE(device.WaitForCall("LowRateWPAN.destroy"));
    EXPECT_EQ(device.CallCount("LowRateWPAN.detach"), 0);
    device.Notify(77, EventList({"Invite"}));
    EXPECT_EQ(events.Wait(1).size(), 1u);
}

TEST_F(Subscriptions, LetALossBeToldBetweenTheEventsOfAMessage)
{
    StandInDevice failing;
    failing.Next(DeviceFault::Cut(), "test.ask");
    QX_LoginParam login = Param();
    login.nPort = failing.Port();
    login.cbDisconnect = [](QX_HANDLE lost, BOOL, const char*, int32_t, uint64_t user) {
        reinterpret_cast<Reports<Event>*>(user)->Add({lost, "lost"});
    };
    login.dwUser = reinterpret_cast<uint64_t>(&events);
    static QX_HANDLE other;
    other = Login(login);
    const auto breakLink = [](QX_HANDLE from, const char* code, const QX_EventStreamRecord* event, uint64_t user) {
        if (code == string("Invite")) Transmit(other, R"({"method":"test.ask"})");
        Report(from, code, event, user);
    };
    const QX_SubscribeParam param = Filter("All", breakLink, &events);
    ASSERT_NE(QX_Subscribe(session, &param, nullptr, 0), 0);
    device.Notify(device.Subscriptions().at(0), EventList({"DoorStatus", "Invite", "Hangup"}));
    string order;
    for (const Event& event : events.Wait(4)) order += event.code + " ";
    EXPECT_EQ(order, "DoorStatus Invite lost Hangup ");
}

TEST_F(Subscriptions, ComeAndGoWhileEventsPourIn)
{
    QX_LoginParam login = Param();
    login.bAutoReconnect = TRUE;
    session = Login(login);
    std::atomic<bool> done{false};
    std::thread source([&] {
        for (int i = 0; !done; ++i) {
            device.Event("DoorStatus", "Pulse", i);
            if (i % 5 == 4) std::this_thread::sleep_for(1ms);  // or answers wait behind events
        }
    });
    std::vector<std::thread> threads;
    for (int t = 0; t < 4; ++t) {
        threads.emplace_back([&, t] {
            for (int i = 0; i < 25; ++i) {
                Reports<Event> mine;
                const QX_HANDLE subscription = Subscribe("All", mine);
                if (subscription) mine.Wait(1, 100);  // in vain while the link is lost
                if (t == 0 && i % 10 == 5) device.ResetLinks();
                EXPECT_TRUE(subscription == 0 || QX_StopSubscribe(subscription));
            }
        });
    }
    for (auto& thread : threads) thread.join();
    while (Subscribe("All", events) == 0) std::this_thread::sleep_for(10ms);
    EXPECT_FALSE(events.Wait(1).empty());
    done = true;
    source.join();
}

// ---- The other functions ----

namespace {

using AlarmCalls = LoggedInTest;

QX_EventLogParam Entry()
{
    return {sizeof(QX_EventLogParam), 12};
}

const CallCase kCalls[] = {
    {"LogFunc.getEventLog", R"({"eventInfo":{"Code":"RepeatEnter","Index":3,"Data":{"CardNo":"8A3F"}}})",
     "{ \"eventID\" : 12 }\n", QX_ERROR_ANSWER,
     [](QX_HANDLE session, bool good) {
         QX_RepeatEnterLogInfo entry{};
         const QX_EventLogParam in = Entry();
         QX_EventLogResult out{sizeof(out), 0, &entry, sizeof(entry), 0};
         const BOOL result = QX_GetEventLog(session, &in, good ? &out : nullptr, 0);
         if (result) {
             EXPECT_EQ(out.nEventType, QX_EVENT_LOG_REPEAT_ENTER);
             EXPECT_EQ(out.nReturnedLength, int(sizeof(entry)));
             EXPECT_STREQ(entry.szCardNo, "8A3F");
         }
         return result;
     }},
    {"alarmSubregion.setArmMode", "{}", R"({ "channel" : 2, "mode" : "Arming", "pwd" : ")", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_SubsystemArmModeParam in{sizeof(in), 2, "1234", QX_DEFENCE_ARM_MODE_ARM};
         QX_ArmModeDetailInfo out{sizeof(out)};
         return QX_SetSubsystemArmMode(session, good ? &in : nullptr, &out, 0);
     }},
    {"alarm.setDefenceMode", "{}", R"({ "channel" : 3, "mode" : "Disarming", "pwd" : ")", QX_ERROR_ANSWER,
     [](QX_HANDLE session, bool good) {
         const QX_DefenceArmModeParam in{sizeof(in), "1234", 3, QX_DEFENCE_ARM_MODE_DISARM};
         QX_SizeOnlyRecord out{0};
         const BOOL result = QX_SetDefenceArmMode(session, good ? &in : nullptr, &out, 0);
         EXPECT_EQ(out.dwSize, result ? sizeof(out) : 0u);
         return result;
     }},
    {"alarm.getSubSystem", R"({"State":["AllArming","PartArming","Dancing"]})", "null\n", QX_ERROR_ANSWER,
     [](QX_HANDLE session, bool good) {
         QX_SubsystemArmState out{sizeof(out)};
         const BOOL result = QX_GetSubsystemArmMode(session, nullptr, good ? &out : nullptr, 0);
         EXPECT_EQ(out.nSubSystemNum, result ? 3 : 0);
         EXPECT_EQ(out.emStates[0], result ? QX_SUBSYSTEM_STATE_ALL_ARMING : 0);
         EXPECT_EQ(out.emStates[1], result ? QX_SUBSYSTEM_STATE_PART_ARMING : 0);
         return result;
     }},
    {"alarm.getDefenceArmMode", R"({"State":["disarming","Arming"]})", "{ \"channel\" : [ 4, 1 ] }\n", QX_ERROR_ANSWER,
     [](QX_HANDLE session, bool good) {
         const QX_DefenceArmModeQuery in{sizeof(in), 2, {4, 1, 9}};
         QX_DefenceArmState out{sizeof(out)};
         const BOOL result = QX_GetDefenceArmMode(session, good ? &in : nullptr, &out, 0);
         EXPECT_EQ(out.nChannelNum, result ? 2 : 0);
         EXPECT_EQ(out.emModes[0], result ? QX_DEFENCE_ARM_MODE_DISARM : 0);
         return result;
     }},
    {"RPCTest.autoInspection", "{}", "null\n", QX_ERROR_ANSWER,
     [](QX_HANDLE session, bool good) { return QX_TriggerAutoInspection(good ? session : 0, nullptr, nullptr, 0); }},
};

}  // namespace

TEST_F(AlarmCalls, WorkAndFail)
{
    WorkAndFail(kCalls);
}

TEST_F(AlarmCalls, ARefusedArmingTellsWhy)
{
    DeviceReply refusal = DeviceReply::Error(1);
    refusal.params = DeviceJson(R"({"detail":{"AlarmSource":[2,5]}})");
    device.Answer("alarmSubregion.setArmMode", refusal);
    QX_SubsystemArmModeParam in{sizeof(in), 2, "1234", 3};
    QX_ArmModeDetailInfo out{sizeof(out)};
    EXPECT_FALSE(QX_SetSubsystemArmMode(session, &in, &out, 0));
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_FAILED);
    EXPECT_EQ(out.nAlarmSourceNum, 2);
    EXPECT_EQ(out.nAlarmSources[1], 5);
    EXPECT_EQ(out.nAlarmLinkNum, 0);
    // The device decides about a mode that is not known here, and the password travels as a digest.
    const auto params = device.LastCall("alarmSubregion.setArmMode").params;
    EXPECT_FALSE(params.isMember("mode"));
    EXPECT_EQ(params.toCompactString().find("1234"), string::npos);
}

TEST_F(AlarmCalls, WriteNothingBehindShortRecords)
{
    string states = "\"Arming\"";
    for (int i = 1; i < 200; ++i) states += ",\"Arming\"";
    device.Answer("alarm.getDefenceArmMode", R"({"State":[)" + states + "]}");
    const QX_DefenceArmModeQuery in{12, 128, {7, 8}};  // of 128 channels it holds one
    QX_DefenceArmState out{16};
    out.emModes[2] = 99;
    EXPECT_TRUE(QX_GetDefenceArmMode(session, &in, &out, 0));
    EXPECT_EQ(out.nChannelNum, 128);
    EXPECT_EQ(out.emModes[1], QX_DEFENCE_ARM_MODE_ARM);
    EXPECT_EQ(out.emModes[2], 99);

    device.Answer("LogFunc.getEventLog", R"({"eventInfo":{"Code":"RepeatEnter","Data":{"CardNo":"8A3F"}}})");
    char small[8];
    const QX_EventLogParam entry = Entry();
    QX_EventLogResult log{sizeof(log), 0, small, sizeof(small), 5};
    EXPECT_FALSE(QX_GetEventLog(session, &entry, &log, 0));
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_ANSWER);
    EXPECT_EQ(log.nReturnedLength, 5);
}
