#include "tests/NameServer.h"
#include "tests/api/Session.h"
#include "tests/device/StandInMedia.h"

#include <sys/resource.h>
#include <unistd.h>

#include <atomic>
#include <cstdio>
#include <future>
#include <thread>

using namespace std::chrono_literals;
using std::string;

namespace {

// The device returns the parameters of this request as its answer, so any text but "" shows that
// the session works in both directions.
const string kAsk = R"({"method":"test.ask","params":{"a":1}})";

// One call of the disconnect callback. The address is copied into a string, so it can be compared
// after the callback has returned, and whole sequences can be compared as vectors.
struct Change
{
    QX_HANDLE session;
    BOOL connected;
    string address;
    int port;
    bool operator==(const Change&) const = default;
};

// Expects the user word to be the address of a Reports<Change> that lives as long as callbacks can
// come.
void OnChange(QX_HANDLE session, BOOL connected, const char* address, int32_t port, uint64_t user)
{
    reinterpret_cast<Reports<Change>*>(user)->Add({session, connected, address, port});
}

// Its first packet announces a binary part that never comes.
DeviceFault Announce(uint32_t bytes)
{
    // The number is captured by value because the change is applied later, when the device answers
    // and this function has long returned.
    return DeviceFault::Change([=](std::vector<string>& packets) { memcpy(&packets[0][28], &bytes, sizeof(bytes)); });
}

class Sessions : public SessionTest
{
protected:
    void SetUp() override
    {
        // The base class starts the library and sets generous times; a derived fixture has to keep
        // this call first.
        SessionTest::SetUp();
        device.On("test.ask", [](const DeviceCall& call) -> DeviceReply { return call.params; });
    }
    // The callback writes into a member of the fixture. TearDown cleans the library up before
    // members are destroyed, so the pointer holds until the end.
    QX_LoginParam Watched()
    {
        QX_LoginParam param = Param();
        param.bAutoReconnect = TRUE;
        param.cbDisconnect = OnChange;
        param.dwUser = reinterpret_cast<uint64_t>(&changes);
        return param;
    }

    Reports<Change> changes;
};

}  // namespace

TEST_F(Sessions, LogInWithEveryKindOfPassword)
{
    for (const char* authority : {"Default", "OldDigest", "Basic"}) {
        device.SetAuthority(authority);
        const QX_HANDLE session = Login();
        EXPECT_NE(session, 0) << authority;
        QX_Logout(session);
        // Waiting for the old connection to close keeps one round's logout from mixing with the
        // next round's login.
        EXPECT_TRUE(device.WaitForConnections(0));
    }
    EXPECT_EQ(device.CallCount("global.logout"), 3);
    device.SetStages(1);
    EXPECT_NE(Login(), 0);
    // An answer of any length.
    device.Next(DeviceFault::Change([](std::vector<string>& packets) {
                    // Spaces after the JSON text do not change its meaning, only its length. The
                    // packet has a header of 32 bytes that names the length in two places, and
                    // both have to agree with the new size: 232 bytes become 2232, so 2200 is
                    // written.
                    packets[0].append(2000, ' ');
                    const uint32_t length = uint32_t(packets[0].size() - 32);
                    for (const size_t place : {16, 24}) memcpy(&packets[0][place], &length, sizeof(length));
                }),
                "global.login");
    EXPECT_NE(Login(), 0);
}

TEST_F(Sessions, LoginTellsAboutTheDevice)
{
    // The login itself asks these questions, so the answers must be in place before it starts.
    device.Answer("devVideoInput.factory.getCollect", R"({"channels":4})");
    device.Answer("magicBox.getDeviceClass", R"({"type":"NVR"})");
    device.Answer("magicBox.getDeviceType", R"({"type":"Recorder 4"})");
    device.Answer("alarm.getInSlots", R"({"inputs":2})");
    device.Answer("alarm.getOutSlots", R"({"outputs":1})");
    QX_LoginResult result{sizeof(result)};
    ASSERT_NE(Login(Param(), &result), 0);
    EXPECT_EQ(result.emReason, QX_LOGIN_OK);
    EXPECT_EQ(result.emDeviceClass, QX_DEVICE_CLASS_NVR);
    EXPECT_STREQ(result.szDeviceType, "Recorder 4");
    EXPECT_TRUE(result.bVideoInputNum);
    EXPECT_EQ(result.nVideoInputNum, 4);
    EXPECT_EQ(result.nAlarmInputNum, 2);
    EXPECT_EQ(result.nAlarmOutputNum, 1);
    EXPECT_STREQ(result.szLocalAddress, "127.0.0.1");
    // Requests outside "global." must have no "params" member at all, and those inside it must
    // have one.
    for (const DeviceCall& call : device.Calls())
        EXPECT_EQ(call.root.isMember("params"), call.method.starts_with("global.")) << call.text;
}

TEST_F(Sessions, ACleanupEndsLoginsThatHaveBegun)
{
    // The limits are twice the ten seconds granted below, so a login that ends in time was ended
    // by the cleanup and not by its own timeout.
    const QX_NetworkParam times{sizeof(times), 20000, 20000, 1000000, 20000, 0};
    QX_SetNetworkParam(&times);
    QX_LoginParam param = Param();
    // Runs one login in another thread, lets `begun` return once that login has reached the wanted
    // point, and then cleans up. The login must fail as not connected. The library is started
    // again afterwards, for the next case and for TearDown, which expects a running one.
    const auto expect = [&](const char* where, const std::function<void()>& begun) {
        SCOPED_TRACE(where);
        auto login = std::async(std::launch::async, [&] {
            QX_LoginResult result{sizeof(result)};
            EXPECT_EQ(Login(param, &result), 0);
            EXPECT_EQ(QX_GetLastError(), QX_ERROR_CONNECT);
            EXPECT_EQ(result.emReason, QX_LOGIN_NOT_CONNECTED);
        });
        begun();
        EXPECT_EQ(QX_Cleanup(), QX_OK);
        EXPECT_TRUE(QX_Startup(2));
        EXPECT_EQ(login.wait_for(10s), std::future_status::ready);
        // Both switches are put back here, since each case sets only the one it needs.
        NameServer::silent = false;
        device.Reachable(true);
    };
    device.Answer("alarm.getOutSlots", DeviceReply::Nothing());
    expect("last question", [&] { EXPECT_TRUE(device.WaitForCall("alarm.getOutSlots")); });
    device.Next(DeviceFault::Drop(), "global.login");
    // The count is taken before the login starts, because earlier cases have already logged in on
    // the same device.
    const int logins = device.CallCount("global.login");
    expect("password", [&] { EXPECT_TRUE(device.WaitForCall("global.login", logins + 1)); });
    device.Reachable(false);
    // Nothing reports that a connection was refused, so the test can only give the login some time
    // to get there.
    expect("closed port", [] { std::this_thread::sleep_for(50ms); });
    NameServer::silent = true;
    param.pszAddress = "slow.test";
    // The counter goes on through the whole process, so only a change of it shows that this name
    // has been asked for.
    const int asked = NameServer::asked;
    expect("name", [=] {
        while (NameServer::asked == asked) std::this_thread::sleep_for(1ms);
    });
    EXPECT_TRUE(device.WaitForConnections(0, 10000));
}

TEST_F(Sessions, DevicesTestThemselves)
{
    const QX_HANDLE session = Login();
    device.Answer("AccessAppHelper.devSelfTest", R"({"selfTestResult":5})");
    const QX_DevSelfTestParam in{sizeof(in), 3};
    QX_DevSelfTestResult out{sizeof(out)};
    EXPECT_TRUE(QX_GetDevSelfTest(session, &in, &out, 0));
    EXPECT_EQ(device.LastCall("AccessAppHelper.devSelfTest").params["selfTestItem"].asInt(), 3);
    device.Refuse("AccessAppHelper.devSelfTest");
    EXPECT_FALSE(QX_GetDevSelfTest(session, &in, &out, 0));
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_ANSWER);
    // The refused call has left the output of the successful one as it was.
    EXPECT_EQ(out.nSelfTestResult, 5u);
}

TEST_F(Sessions, LoginSaysWhyItFails)
{
    const auto expect = [&](const QX_LoginParam& param, int error, int reason) {
        QX_LoginResult result{sizeof(result)};
        EXPECT_EQ(Login(param, &result), 0);
        EXPECT_EQ(QX_GetLastError(), error);
        EXPECT_EQ(result.emReason, reason);
    };
    QX_LoginParam param = Param();
    param.pszPassword = "wrong";
    QX_LoginResult result{sizeof(result)};
    EXPECT_EQ(Login(param, &result), 0);
    EXPECT_EQ(result.emReason, QX_LOGIN_WRONG_PASSWORD);
    // For a refused password the last error is the login reason itself, not one of the general
    // errors that the cases below expect.
    EXPECT_EQ(QX_GetLastError(), QX_LOGIN_WRONG_PASSWORD);

    param = Param();
    param.pszAddress = nullptr;
    expect(param, QX_ERROR_CONNECT, QX_LOGIN_NOT_CONNECTED);

    param = Param();
    // The lower 16 bits still name the device's real port. A port that was silently cut to 16 bits
    // would connect, so this login has to fail.
    param.nPort += 65536;
    expect(param, QX_ERROR_CONNECT, QX_LOGIN_NOT_CONNECTED);

    param = Param();
    param.bSkipRedirect = FALSE;
    // A redirect of 0 makes the login fail, while -1 lets the same parameters succeed.
    device.SetRedirect(0);
    expect(param, QX_ERROR_REDIRECT, QX_LOGIN_NOT_REDIRECTED);
    device.SetRedirect(-1);
    EXPECT_NE(Login(param), 0);

    device.Silent(true);
    // The device will not answer, so the time is shortened to reach the timeout soon. It is set
    // back right after, because the next cases expect their errors from answers and not from the
    // clock.
    SetTimes(200);
    expect(Param(), QX_ERROR_LOGIN_TIMEOUT, QX_LOGIN_NO_ANSWER);
    SetTimes();
    device.Silent(false);
    device.Next(DeviceFault::Corrupt(), "global.login");
    expect(Param(), QX_ERROR_ANSWER, QX_LOGIN_BAD_ANSWER);
    device.Next(Announce(1 << 20), "global.login");
    expect(Param(), QX_ERROR_ANSWER, QX_LOGIN_BAD_ANSWER);
    device.Reachable(false);
    expect(Param(), QX_ERROR_CONNECT, QX_LOGIN_NOT_CONNECTED);
    EXPECT_EQ(QX_Login(nullptr, &result), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_PARAMETER);
}

TEST_F(Sessions, HandlesOfNobodyAreRefused)
{
    const QX_HANDLE session = Login();
    EXPECT_NE(Transmit(session, kAsk), "");
    QX_Logout(session);
    // A handle that was valid a moment ago is refused in the same way as ones that never existed.
    for (const QX_HANDLE unknown : {session, QX_HANDLE{0}, QX_HANDLE{-1}, QX_HANDLE{0x7fff12345678}}) {
        EXPECT_EQ(Transmit(unknown, kAsk), "");
        EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
        // A counter has no room for an error code, so the highest value reports the failure.
        EXPECT_EQ(QX_GetStatiscFlux(unknown, 0), 0xFFFFFFFF);
        QX_UserInfo* const users = nullptr;
        EXPECT_EQ(QX_GetUserList(unknown, 0, users, 0), 0);
    }
    // The last error belongs to a thread: a new one starts with 0 although this thread has just
    // failed several times.
    std::thread([] { EXPECT_EQ(QX_GetLastError(), 0); }).join();
}

TEST_F(Sessions, AnswersArriveHoweverTheyTravel)
{
    const QX_HANDLE session = Login();
    // The text is long enough to be split and put together again in each of the ways below, and
    // comparing all of it finds a piece that is missing or doubled.
    const string big(100000, 'x');
    const string ask = R"({"method":"test.ask","params":{"a":")" + big + "\"}}";
    const auto expect = [&](const char* how) {
        const string answer = Transmit(session, ask, 0, false, "binary");
        Qorlix::Json::Value root;
        EXPECT_TRUE(Qorlix::Json::Reader().parse(answer, root)) << how;
        EXPECT_EQ(std::as_const(root)["params"]["a"].asString(), big) << how;
    };
    expect("whole");
    EXPECT_EQ(device.LastCall("test.ask").binary, "binary");
    device.Next(DeviceFault::Split(7000), "test.ask");
    expect("split");
    device.Next(DeviceFault::Fragment(1000), "test.ask");
    expect("in fragments");
    // Each of twenty answers comes several times. A copy left over from one request must not be
    // taken as the answer to the next.
    device.Next(DeviceFault::Repeat(3), "test.ask", 20);
    for (int i = 0; i < 20; ++i) expect("repeated");
    // The length is given because the bytes begin with a zero, at which a plain literal would end.
    device.Answer("test.bytes", {"{}", string("\0\1\2", 3)});
    // Transmit returns the JSON text with the binary part behind it, so the last three characters
    // are the bytes. The inner request only serves to find where they start.
    EXPECT_EQ(Transmit(session, R"({"method":"test.bytes"})")
                  .substr(Transmit(session, R"({"method":"test.bytes"})").size() - 3),
              string("\0\1\2", 3));
}

TEST_F(Sessions, BadAnswersHurtNobody)
{
    const QX_HANDLE session = Login();
    device.Next(DeviceFault::Drop(), "test.ask");
    EXPECT_EQ(Transmit(session, kAsk, 50), "");
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_TIMEOUT);

    // Fragments out of order, against callers that give up at any moment.
    device.Next(DeviceFault::Change([](std::vector<string>& packets) {
                    // Five copies make six packets, numbered 0, 2, 4, 6, 8 and 10, so that each
                    // number in between is missing.
                    for (int i = 0; i < 5; ++i) packets.push_back(packets[0]);
                    for (size_t i = 0; i < packets.size(); ++i) packets[i][20] = char(i * 2);  // the fragment's number
                    packets[0][24] = 127;                                                      // more is to come
                }),
                "test.ask", 200);
    // The waiting time runs from 1 to 10 milliseconds, so callers leave before, during and after
    // the arrival of fragments.
    for (int i = 0; i < 200; ++i) Transmit(session, kAsk, 1 + i % 10);

    // A message that announces 4 GB.
    device.Next(
        DeviceFault::Change([](std::vector<string>& packets) { packets[0].replace(24, 4, "\xff\xff\xff\xff"); }),
        "test.ask");
    EXPECT_EQ(Transmit(session, kAsk), "");
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_MEMORY);
    // The refused message must not have cost the session its connection.
    EXPECT_NE(Transmit(session, kAsk), "");
}

TEST_F(Sessions, AnAnswerThatTricklesHoldsNobody)
{
    const QX_HANDLE session = Login();
    // 2000 shifted by 20 is 2,097,152,000 bytes, just below the limit of a signed 32-bit number.
    // The request has to fail for its size and not wait for data that never comes.
    device.Next(Announce(2000 << 20), "test.ask");
    EXPECT_EQ(Transmit(session, kAsk, 20000), "");
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_MEMORY);

    device.Answer("test.ask", {"{}", string(500000, 'x')});
    device.SetPacketSize(500);
    device.Next(DeviceFault::Split(100), "test.ask");  // for more than five seconds
    // Bytes keep coming in for much longer than the 500 milliseconds allowed. The time counts from
    // the request and is not prolonged by each piece that arrives.
    EXPECT_EQ(Transmit(session, kAsk, 500).size(), 0u);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_TIMEOUT);
}

TEST_F(Sessions, CountReceivedBytes)
{
    const QX_HANDLE session = Login();
    // Reading the counter sets it back, so this call drops what the login has received.
    QX_GetStatiscFlux(session, 0);
    const string answer = Transmit(session, kAsk);
    // A packet has a header of 32 bytes before its content. The second reading may find stray
    // bytes, but fewer than one header.
    EXPECT_GE(QX_GetStatiscFlux(session, 0), answer.size() + 32);
    EXPECT_LT(QX_GetStatiscFlux(session, 0), 32u);
}

TEST_F(Sessions, ComeBackAfterALoss)
{
    const QX_HANDLE session = Login(Watched());
    const Change lost{session, FALSE, "127.0.0.1", device.Port()}, back{session, TRUE, "127.0.0.1", device.Port()};
    device.ResetLinks();
    EXPECT_EQ(changes.Wait(2), (std::vector{lost, back}));
    EXPECT_NE(Transmit(session, kAsk), "");

    // One login answer is swallowed, then the password is refused once.
    SetTimes(500);
    device.Next(DeviceFault::Drop(), "global.login");
    device.ResetLinks();
    changes.Wait(4);
    device.SetAccount("admin", "other");
    device.ResetLinks();
    changes.Wait(5);
    // Long enough for a login to meet the changed password while the session is down.
    std::this_thread::sleep_for(500ms);
    EXPECT_EQ(Transmit(session, kAsk), "");
    device.SetAccount("admin", "secret");
    EXPECT_EQ(changes.Wait(6), (std::vector{lost, back, lost, back, lost, back}));
    // The waiting time is given explicitly, because the general one has been cut to 500
    // milliseconds.
    EXPECT_NE(Transmit(session, kAsk, 60000), "");
}

TEST_F(Sessions, ComeBackWhileOtherDevicesRefuse)
{
    StandInDevice refusing, starting;
    QX_LoginParam param = Watched();
    for (const StandInDevice* other : {&refusing, &starting}) {
        // Both other devices get a normal session first. They begin to refuse only afterwards, so
        // what is tested is the return and not the login.
        param.nPort = other->Port();
        ASSERT_NE(Login(param), 0);
    }
    const QX_HANDLE session = Login(Watched());
    refusing.SetAccount("admin", "other");
    starting.Refuse("global.login");
    const auto start = std::chrono::steady_clock::now();
    refusing.ResetLinks();
    starting.ResetLinks();
    ASSERT_TRUE(refusing.WaitForCall("global.login", 3));
    SetTimes(500);
    device.Next(DeviceFault::Drop(), "global.login");
    device.ResetLinks();
    // Four changes are three losses and one return. Only this session's device accepts it, so its
    // return comes last.
    const auto told = changes.Wait(4);
    ASSERT_EQ(told.size(), 4u);
    EXPECT_EQ(told.back(), (Change{session, TRUE, "127.0.0.1", device.Port()}));

    // Each 4 seconds; but where the account is refused after 4 and 8, then less and less often.
    ASSERT_TRUE(starting.WaitForCall("global.login", 2 + 3));
    EXPECT_LT(std::chrono::steady_clock::now() - start, 12s);
    // This device refuses only the second request, the one with the password, so three attempts
    // add six. The gaps of 4 and 8 seconds put the third attempt at 12 seconds or later.
    ASSERT_TRUE(refusing.WaitForCall("global.login", 2 + 3 * 2));
    EXPECT_GE(std::chrono::steady_clock::now() - start, 12s);
    EXPECT_EQ(changes.Wait(0).size(), 4u);  // the quiet session has stayed
}

TEST_F(Sessions, ComeBackAfterTheNewsFromBeforeTheLoss)
{
    Reports<string> told;
    QX_LoginParam login = Watched();
    // Events and changes go into the same list, which is what makes their order comparable.
    login.dwUser = reinterpret_cast<uint64_t>(&told);
    login.cbDisconnect = [](QX_HANDLE, BOOL connected, const char*, int32_t, uint64_t user) {
        reinterpret_cast<Reports<string>*>(user)->Add(connected ? "back" : "lost");
    };
    const QX_HANDLE session = Login(login);
    QX_SubscribeParam events{sizeof(events), {sizeof(events.stuFilter), "All"}};
    events.dwUser = login.dwUser;
    events.cbEvent = [](QX_HANDLE, const char*, const QX_EventStreamRecord* event, uint64_t user) {
        // Forty events at 50 milliseconds keep the callback busy for two seconds, far beyond the
        // loss of the link.
        std::this_thread::sleep_for(50ms);
        reinterpret_cast<Reports<string>*>(user)->Add(std::to_string(event->nIndex));
    };
    ASSERT_NE(QX_Subscribe(session, &events, nullptr, 0), 0);
    for (int i = 0; i < 40; ++i) device.Event("AlarmLocal", "Stop", i);
    // The answers travel behind the events on the same connection. Once they are here, the events
    // have been received, though most have not been told yet.
    for (int i = 0; i < 2; ++i) Transmit(session, kAsk);  // the events are here
    device.ResetLinks();
    // Forty events, one loss and one return.
    const auto all = told.Wait(42);
    ASSERT_EQ(all.size(), 42u);
    EXPECT_EQ(all.back(), "back");
    // The loss overtakes the events that are still waiting, while the return has to come after all
    // of them.
    EXPECT_LT(std::find(all.begin(), all.end(), "lost") - all.begin(), 20);
}

// A device that is still starting may take the login and refuse what follows.
TEST_F(Sessions, AreBackWhenTheirSubscriptionsStand)
{
    const QX_HANDLE session = Login(Watched());
    Reports<int> heard;
    QX_SubscribeParam events{sizeof(events), {sizeof(events.stuFilter), "All"}};
    events.dwUser = reinterpret_cast<uint64_t>(&heard);
    events.cbEvent = [](QX_HANDLE, const char*, const QX_EventStreamRecord* event, uint64_t user) {
        reinterpret_cast<Reports<int>*>(user)->Add(event->nIndex);
    };
    ASSERT_NE(QX_Subscribe(session, &events, nullptr, 0), 0);
    // The first subscription has already been counted, so the attempts below are measured from
    // here.
    const int attached = device.CallCount("eventManager.attach");
    device.Refuse("eventManager.attach");
    device.ResetLinks();
    ASSERT_TRUE(device.WaitForCall("eventManager.attach", attached + 6, 25000));  // nearly every second at first
    EXPECT_NE(Transmit(session, kAsk), "");
    device.ResetLinks();  // once more before it is told
    ASSERT_TRUE(device.WaitForCall("eventManager.attach", attached + 7));
    // The link works again and answers requests, yet only the loss has been told, because the
    // subscription is still refused.
    EXPECT_EQ(changes.Wait(0).size(), 1u);
    device.Forget("eventManager.attach");
    ASSERT_EQ(changes.Wait(2).size(), 2u);
    EXPECT_TRUE(changes.Wait(2)[1].connected);
    device.Event("AlarmLocal", "Start", 7);
    // The event comes through the renewed subscription, so the session was told to be back only
    // when this worked.
    EXPECT_EQ(heard.Wait(1), std::vector{7});
}

TEST_F(Sessions, FindADeviceThatHasMovedToAnotherPort)
{
    StandInDevice before, after;
    device.SetRedirect(before.Port());
    QX_LoginParam param = Watched();
    param.bSkipRedirect = FALSE;
    const QX_HANDLE session = Login(param);
    // The login was carried out by the device it was sent to, which saw both of its requests.
    ASSERT_TRUE(before.WaitForCall("global.login", 2));
    device.SetRedirect(0);  // not yet
    before.Reachable(false);
    EXPECT_EQ(changes.Wait(1).size(), 1u);
    // Gives the session time to try while nobody names a new port.
    std::this_thread::sleep_for(500ms);
    device.SetRedirect(after.Port());
    // The callback names the port that the caller logged in with, not that of the device which
    // serves the session.
    const Change lost{session, FALSE, "127.0.0.1", device.Port()}, back{session, TRUE, "127.0.0.1", device.Port()};
    EXPECT_EQ(changes.Wait(2, 20000), (std::vector{lost, back}));
    // Only the fixture's own device was taught this request in SetUp.
    after.Answer("test.ask");
    EXPECT_NE(Transmit(session, kAsk), "");
}

TEST_F(Sessions, GoOnWithTheirNewPassword)
{
    const QX_HANDLE session = Login(Watched());
    QX_RealPlayUrl url{sizeof(url)};
    device.Rtsp().Url().copy(url.szUrl, sizeof(url.szUrl) - 1);
    const QX_RealPlayParam view{sizeof(view), &url};
    ASSERT_NE(QX_RealPlay(session, &view, nullptr), 0);
    ASSERT_TRUE(device.Rtsp().WaitForPlayers(1));

    const auto change = [&](const char* name, const char* from, const char* to, int waitTime) {
        device.On("userManager.modifyPassword", [this, to](const DeviceCall& call) -> DeviceReply {
            if (call.params["name"].asString() == "admin") device.SetAccount("admin", to);
            return {};
        });
        QX_ModifyPasswordParam data{sizeof(data), name, from, to};
        const QX_OperateUserParam param{sizeof(param), QX_USER_MODIFY_PASSWORD, &data, waitTime};
        return QX_OperateUser(session, &param, nullptr);
    };
    const auto expectNoRefusal = [&](const char* when) {
        SCOPED_TRACE(when);
        const size_t told = changes.Wait(0).size();
        const int logins = device.CallCount("global.login");
        device.ResetLinks();
        device.Rtsp().ResetLinks();
        EXPECT_EQ(changes.Wait(told + 2).size(), told + 2);
        // Exactly one login of two requests may follow the loss. A first try with the old password
        // would add more.
        EXPECT_EQ(device.CallCount("global.login"), logins + 2);
        EXPECT_TRUE(device.Rtsp().WaitForPlayers(1, 10000));
    };
    // Changing somebody else's password must not replace the one that this session reconnects
    // with.
    EXPECT_TRUE(change("other", "x", "not the password of this session", 0));
    EXPECT_TRUE(change("admin", "secret", "second", 0));
    expectNoRefusal("changed");
    device.Next(DeviceFault::Delay(600), "userManager.modifyPassword");
    // The call gives up after 300 milliseconds, but the device has changed the password all the
    // same and says so after 600. The session must still take over the new one.
    EXPECT_FALSE(change("admin", "second", "third", 300));
    std::this_thread::sleep_for(600ms);
    expectNoRefusal("answered too late");
    // A view opened now must also use the latest password, not only those that are restored.
    const QX_HANDLE another = QX_RealPlay(session, &view, nullptr);
    EXPECT_TRUE(device.Rtsp().WaitForPlayers(2, 10000));
    EXPECT_EQ(QX_StopRealPlay(another), QX_OK);
}

TEST_F(Sessions, ALossEndsWaitingCalls)
{
    const QX_HANDLE session = Login(Watched());
    device.Next(DeviceFault::Cut(10), "test.ask");
    const auto start = std::chrono::steady_clock::now();
    // The caller would wait two minutes. It has to be released by the loss, which the limit of one
    // minute proves.
    EXPECT_EQ(Transmit(session, kAsk, 120000), "");
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_TIMEOUT);
    EXPECT_LT(std::chrono::steady_clock::now() - start, 60s);
}

TEST_F(Sessions, LogoutWaitsForRunningCalls)
{
    const QX_HANDLE session = Login();
    device.Next(DeviceFault::Delay(300), "test.ask");
    std::thread caller([&] { EXPECT_NE(Transmit(session, kAsk), ""); });
    // The logout must not begin before the request has reached the device, or there would be no
    // running call to wait for.
    device.WaitForCall("test.ask");
    QX_Logout(session);
    caller.join();
}

TEST_F(Sessions, CallbacksMayCallEverything)
{
    struct Seen
    {
        string answer;
        int cleanup;
    };
    // The callback captures nothing so that it fits the library's function pointer; it finds the
    // test's list through this static pointer.
    static Reports<Seen>* seen;
    Reports<Seen> reports;
    seen = &reports;
    QX_LoginParam param = Watched();
    param.cbDisconnect = [](QX_HANDLE session, BOOL connected, const char*, int32_t, uint64_t) {
        // While the link is down a request could only fail, so everything is tried on the return.
        if (!connected) return;
        // The request is made before the cleanup, as braces evaluate from left to right. A cleanup
        // from inside a callback is refused, because it would have to wait for the very callback
        // that asks for it.
        seen->Add({Transmit(session, kAsk), QX_Cleanup()});
        // For the same reason a logout from its own callback must return without waiting for that
        // callback.
        QX_Logout(session);
    };
    const QX_HANDLE session = Login(param);
    device.ResetLinks();
    const auto what = reports.Wait(1);
    ASSERT_EQ(what.size(), 1u);
    EXPECT_NE(what[0].answer, "");
    EXPECT_EQ(what[0].cleanup, QX_ERROR_CLEANUP);
    EXPECT_TRUE(device.WaitForConnections(0));
    EXPECT_EQ(Transmit(session, kAsk), "");
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
}

TEST_F(Sessions, NobodyIsCalledAfterEitherOfTwoLogouts)
{
    static std::atomic<bool> inside;
    QX_LoginParam param = Watched();
    param.cbDisconnect = [](QX_HANDLE, BOOL, const char*, int32_t, uint64_t) {
        inside = true;
        std::this_thread::sleep_for(200ms);
        inside = false;
    };
    const QX_HANDLE session = Login(param);
    device.ResetLinks();
    while (!inside) std::this_thread::sleep_for(1ms);
    // Both threads log the same session out while its callback sleeps. Neither may return before
    // the callback has ended, even the one that comes second.
    const auto logout = [=] {
        QX_Logout(session);
        EXPECT_FALSE(inside);
    };
    std::thread other(logout);
    logout();
    other.join();
}

TEST_F(Sessions, EverythingAtOnce)
{
    std::vector<std::thread> threads;
    std::atomic<int> answers{0};
    for (int i = 0; i < 8; ++i) {
        threads.emplace_back([&, i] {
            for (int round = 0; round < 5; ++round) {
                const QX_HANDLE session = Login(Watched());
                std::thread other([&] {
                    // The session may be logged out while this loop still runs. Requests that come
                    // too late return "" and simply do not count.
                    for (int j = 0; j < 20; ++j) answers += Transmit(session, kAsk) != "";
                });
                for (int j = 0; j < 5; ++j) answers += Transmit(session, kAsk) != "";
                // One thread alone breaks the links, and it hits the sessions of all eight.
                if (i == 0) device.ResetLinks();
                QX_Logout(session);
                other.join();
            }
        });
    }
    for (auto& thread : threads) thread.join();
    // Eight threads with five rounds of 25 requests send 1000. Losses and logouts make the exact
    // number unpredictable, so only a low bound is checked.
    EXPECT_GT(answers, 100);
    EXPECT_TRUE(device.WaitForConnections(0));
}

// ---- Encryption ----

TEST_F(Sessions, SecretsTravelEncrypted)
{
    device.On("RecordUpdater.get", [](const DeviceCall& call) -> DeviceReply { return call.params; });
    const string ask = R"({"method":"RecordUpdater.get","params":{"recno":7}})";
    device.SetEncryption({"AES", "RPAC", "ROAE"});
    const QX_HANDLE session = Login();
    // The request must be answered and must have reached the device in an envelope; one without
    // the other is not enough.
    const auto expectSealed = [&] {
        EXPECT_NE(Transmit(session, ask, 0, true).find("recno"), string::npos);
        EXPECT_TRUE(device.LastCall("RecordUpdater.get").sealed);
    };
    // Not in clear as long as nobody knows whether the device can open it.
    device.Next(DeviceFault::Drop(), "system.listMethod");
    EXPECT_EQ(Transmit(session, ask, 100, true), "");
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_ENCRYPT);
    device.Next(DeviceFault::Corrupt(), "system.listMethod");
    EXPECT_EQ(Transmit(session, ask, 0, true), "");
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_ENCRYPT);
    // An error, a plain false and an empty reply all leave open whether the device can decrypt.
    // The request must then fail rather than go out in clear.
    for (const DeviceReply& noList : {DeviceReply::Error(0x10030101), DeviceReply::Result(false), DeviceReply()}) {
        device.AnswerOnce("system.listMethod", noList);
        EXPECT_EQ(Transmit(session, ask, 0, true), "");
        EXPECT_EQ(QX_GetLastError(), QX_ERROR_ENCRYPT);
    }
    // Five attempts have failed so far, and none of them may have reached the device.
    EXPECT_EQ(device.CallCount("RecordUpdater.get"), 0);
    expectSealed();
    expectSealed();
    // Two sealed requests share one question for the key.
    EXPECT_EQ(device.CallCount("Security.getEncryptInfo"), 1);
    // For each of these methods the request has to be sealed when the caller asks for it.
    for (const char* method :
         {"RecordUpdater.insert", "RecordUpdater.update", "RecordUpdater.insertEx", "RecordUpdater.updateEx",
          "RecordUpdater.getEx", "RecordUpdater.remove", "RecordUpdater.clear", "RecordFinder.startFind",
          "RecordFinder.doFind", "RecordFinder.stopFind", "accessControlManager.setQRCodeDecodeInfo",
          "SmartLock.updateUser"}) {
        device.Answer(method);
        EXPECT_NE(Transmit(session, R"({"method":")" + string(method) + "\"}", 0, true), "");
        EXPECT_TRUE(device.LastCall(method).sealed) << method;
    }
    for (const int length : {QX_SECURE_KEY_256, QX_SECURE_KEY_192, QX_SECURE_KEY_128}) {
        const QX_SecureKeyLengthParam key{sizeof(key), length};
        QX_SizeOnlyRecord out{sizeof(out)};
        EXPECT_TRUE(QX_SetSecureTransmitKeyLength(&key, &out));
        expectSealed();
    }
    const QX_SecureKeyLengthParam bad{sizeof(bad), 4};
    QX_SizeOnlyRecord out{sizeof(out)};
    EXPECT_FALSE(QX_SetSecureTransmitKeyLength(&bad, &out));
    // The record's size covers only the size field, so the 4 behind it is not read and the call
    // succeeds, unlike the one before.
    const QX_SecureKeyLengthParam older{sizeof(older.dwSize), 4};
    EXPECT_TRUE(QX_SetSecureTransmitKeyLength(&older, &out));

    // A device whose list shows no encryption gets the request in clear. The list was read
    // successfully, so this is known and not guessed.
    device.SetEncryption({});
    QX_Logout(session);
    const QX_HANDLE old = Login();
    EXPECT_NE(Transmit(old, ask, 0, true), "");
    EXPECT_FALSE(device.LastCall("RecordUpdater.get").sealed);
    // Being told that the method does not exist also settles the question, in contrast to the
    // failures above.
    device.Refuse("system.listMethod");  // there is no such method
    EXPECT_NE(Transmit(Login(), ask, 0, true), "");
}

TEST_F(Sessions, ComeBackWithNothingKnown)
{
    device.Answer("RecordUpdater.get");
    const QX_HANDLE session = Login(Watched());
    size_t told = 0;
    int keys = 0;
    for (const bool seals : {false, true, true, false}) {  // the device's firmware changes
        // The first request of a round makes the session learn the device's present state, which
        // then changes. After the loss that knowledge must be gone.
        EXPECT_NE(Transmit(session, R"({"method":"RecordUpdater.get"})", 0, true), "");
        device.SetEncryption(seals ? std::vector<string>{"AES"} : std::vector<string>{});
        device.ResetLinks();
        ASSERT_EQ(changes.Wait(told += 2).size(), told);
        EXPECT_NE(Transmit(session, R"({"method":"RecordUpdater.get"})", 0, true), "");
        EXPECT_EQ(device.LastCall("RecordUpdater.get").sealed, seals);
        // The key is asked for again after each loss, but only where the device can use it. The
        // count runs 0, 1, 2, 2 through the four rounds.
        EXPECT_EQ(device.CallCount("Security.getEncryptInfo"), keys += seals);
    }
}

TEST_F(Sessions, TellBothChangesToASlowCallback)
{
    // The callback for the loss does not return until a request succeeds, which happens only when
    // the session is back. The return thus occurs while the loss is still being told, and both
    // have to arrive.
    QX_LoginParam param = Watched();
    param.cbDisconnect = [](QX_HANDLE session, BOOL connected, const char* address, int32_t port, uint64_t user) {
        while (!connected && Transmit(session, kAsk).empty()) std::this_thread::sleep_for(1ms);
        OnChange(session, connected, address, port, user);
    };
    ASSERT_NE(Login(param), 0);
    device.ResetLinks();
    EXPECT_EQ(changes.Wait(2, 10000).size(), 2u);
}

// The login ends when the process has no descriptor left, and so does the first request that has to be sealed.
TEST_F(Sessions, SecretsAreSealedWithoutADescriptor)
{
    device.Answer("RecordUpdater.get", R"({"recno":7})");
    device.SetEncryption({"AES"});
    device.SetStages(1);
    const string ask = R"({"method":"RecordUpdater.get","params":{"recno":7}})";
    EXPECT_NE(Transmit(Login(), ask, 0, true), "");  // the sanitizer needs descriptors for each type that it meets
    rlimit usual;
    getrlimit(RLIMIT_NOFILE, &usual);
    device.Next(DeviceFault::Change([&](auto&) {
                    // The device runs in this same process, so its answer can lower the limit for
                    // everybody in the middle of the login. With 3, only the numbers 0 to 2 could
                    // still be given out.
                    const rlimit none{3, usual.rlim_max};
                    setrlimit(RLIMIT_NOFILE, &none);
                }),
                "global.login");
    const QX_HANDLE session = Login();
    const string answer = Transmit(session, ask, 0, true);
    // The limit goes back before anything is checked, since reporting a failure may need a
    // descriptor too.
    setrlimit(RLIMIT_NOFILE, &usual);
    EXPECT_NE(answer, "") << std::hex << QX_GetLastError();
    EXPECT_TRUE(device.LastCall("RecordUpdater.get").sealed);
}

TEST_F(Sessions, OldDoorStationsGetEnvelopesThatTheyDoNotList)
{
    device.SetEncryption({"AES"});
    // The list names no encryption at all. The device type and the build date have to tell that
    // this one opens envelopes nevertheless.
    device.Methods("system", {"system.listMethod"});
    device.Answer("magicBox.getDeviceType", R"({"type":"ZRQ-1"})");
    device.Answer("magicBox.getSoftwareVersion", R"({"version":{"BuildDate":"2015-07-31"}})");
    device.Answer("RecordUpdater.get");
    const string ask = R"({"method":"RecordUpdater.get"})";
    EXPECT_NE(Transmit(Login(), ask, 0, true), "");
    EXPECT_TRUE(device.LastCall("RecordUpdater.get").sealed);
}

// ---- Login in the background ----

namespace {

// What one result callback was given, copied out so that the test can look at it after the
// callback has returned.
struct Outcome
{
    QX_HANDLE session;
    BOOL success;
    int reason;
    string deviceType;
    string answer;  // of a request inside the callback
};

// Logins here return a handle at once and report the outcome later through OnLogin.
class BackgroundLogins : public Sessions
{
protected:
    static void OnLogin(QX_HANDLE session, const char*, int32_t, BOOL success, const QX_LoginResult* result,
                        uint64_t user)
    {
        // The request is sent from inside the callback, which shows whether the session is already
        // usable at the moment its success is told.
        reinterpret_cast<Reports<Outcome>*>(user)->Add(
            {session, success, result->emReason, result->szDeviceType, Transmit(session, kAsk)});
    }
    QX_StartLoginParam StartParam(int taskId = 0)
    {
        QX_StartLoginParam param{sizeof(param), "127.0.0.1", device.Port(), "admin", "secret", TRUE};
        param.cbLoginResult = OnLogin;
        param.dwLoginResultUser = reinterpret_cast<uint64_t>(&outcomes);
        // Logins with the same number can be cancelled by it without their handles.
        param.nTaskID = taskId;
        return param;
    }
    static QX_HANDLE Start(const QX_StartLoginParam& param)
    {
        QX_SizeOnlyRecord out{sizeof(out)};
        return QX_StartLogin(&param, &out);
    }

    Reports<Outcome> outcomes;
};

}  // namespace

TEST_F(BackgroundLogins, Succeed)
{
    device.Answer("magicBox.getDeviceType", R"({"type":"Camera"})");
    const QX_HANDLE session = Start(StartParam());
    EXPECT_NE(session, 0);
    const auto result = outcomes.Wait(1);
    ASSERT_EQ(result.size(), 1u);
    EXPECT_EQ(result[0].session, session);
    EXPECT_TRUE(result[0].success);
    EXPECT_EQ(result[0].deviceType, "Camera");
    EXPECT_NE(result[0].answer, "");
    EXPECT_NE(Transmit(session, kAsk), "");
    // A finished login is a session and no longer a task, so there is nothing left to stop.
    EXPECT_FALSE(QX_StopLogin(session));
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
}

TEST_F(BackgroundLogins, WaitForNoOtherNameThanTheirOwn)
{
    NameServer::silent = true;
    QX_StartLoginParam param = StartParam();
    param.pszAddress = "slow.test";
    const QX_HANDLE slow = Start(param);
    param.pszAddress = "quick.test";
    const QX_HANDLE quick = Start(param);
    const Outcome first = outcomes.Wait(1).at(0);
    // The later login has to finish first, as the earlier one is still waiting for its name.
    EXPECT_EQ(first.session, quick);
    EXPECT_TRUE(first.success);
    EXPECT_TRUE(QX_StopLogin(slow));
    NameServer::silent = false;
}

TEST_F(BackgroundLogins, SayWhyTheyFail)
{
    QX_StartLoginParam param = StartParam();
    param.pszPassword = "wrong";
    // The handle exists at once, but a request on it fails until the login is complete.
    EXPECT_EQ(Transmit(Start(param), kAsk), "");  // not yet
    EXPECT_GT(outcomes.Wait(1).at(0).reason, 0);

    StandInDevice silent, gone;
    silent.Silent(true);
    gone.Reachable(false);
    param.nPort = silent.Port();
    const QX_HANDLE unanswered = Start(param);
    param.nPort = gone.Port();
    const QX_HANDLE unconnected = Start(param);
    const auto result = outcomes.Wait(3);
    ASSERT_EQ(result.size(), 3u);
    for (const Outcome& outcome : result) EXPECT_FALSE(outcome.success);
    // The two may fail in either order, so each outcome is recognised by its handle.
    for (const Outcome& outcome : {result[1], result[2]}) {
        EXPECT_TRUE(outcome.session == unanswered || outcome.session == unconnected);
        EXPECT_EQ(outcome.reason, outcome.session == unanswered ? QX_LOGIN_NO_ANSWER : QX_LOGIN_CONNECT_TIMEOUT);
    }
}

TEST_F(BackgroundLogins, FailWhenAQuestionStaysUnanswered)
{
    device.Answer("magicBox.getDeviceType", R"({"type":"Camera"})");
    device.Answer("alarm.getOutSlots", DeviceReply::Nothing());
    Start(StartParam());
    const auto result = outcomes.Wait(1, 30000);
    ASSERT_EQ(result.size(), 1u);
    EXPECT_FALSE(result[0].success);
    EXPECT_EQ(result[0].reason, QX_LOGIN_NO_ANSWER);
    // The device has told its type before the login failed, but a failed login does not pass on
    // what it gathered.
    EXPECT_EQ(result[0].deviceType, "");
    EXPECT_FALSE(device.LastCall("alarm.getOutSlots").root.isMember("params"));

    device.Next(DeviceFault::Cut(), "magicBox.getDeviceType");
    Start(StartParam());
    // A cut connection gives another reason than a question that merely stays unanswered.
    EXPECT_EQ(outcomes.Wait(2).at(1).reason, QX_LOGIN_NOT_CONNECTED);
}

TEST_F(BackgroundLogins, KeepTheSessionThatOnlyTheFirstAnswerNames)
{
    const auto hideSession = [](std::vector<string>& packets) {
        // Renames the member "session" by its first letter, and only in answers that also carry
        // the keep-alive interval. The number then has to be kept from the answer before.
        if (packets[0].find("keepAliveInterval") != string::npos) packets[0][packets[0].find("session")] = 'x';
    };
    device.Next(DeviceFault::Change(hideSession), "global.login", 100);
    EXPECT_NE(Transmit(Login(), kAsk), "");
    QX_StartLoginParam param = StartParam();
    param.cbDisconnect = OnChange;
    param.dwUser = reinterpret_cast<uint64_t>(&changes);
    const QX_HANDLE session = Start(param);
    EXPECT_NE(outcomes.Wait(1).at(0).answer, "");
    device.ResetLinks();
    ASSERT_EQ(changes.Wait(3).size(), 3u);  // both are lost, this one is back
    EXPECT_NE(Transmit(session, kAsk), "");
}

TEST_F(BackgroundLogins, GoOnDuringACallback)
{
    StandInDevice flaky;
    QX_LoginParam watched = Watched();
    watched.nPort = flaky.Port();
    ASSERT_NE(Login(watched), 0);
    static std::atomic<int> stage;
    stage = 0;
    QX_StartLoginParam param = StartParam();
    // Holds the library's callback until the test sets the stage to 2, so all that follows happens
    // during a callback.
    param.cbLoginResult = [](QX_HANDLE, const char*, int32_t, BOOL, const QX_LoginResult*, uint64_t) {
        stage = 1;
        while (stage == 1) std::this_thread::sleep_for(1ms);
    };
    Start(param);
    while (stage == 0) std::this_thread::sleep_for(1ms);

    const QX_HANDLE stopped = Start(StartParam()), told = Start(StartParam());
    flaky.ResetLinks();
    // One question comes from the login that is being told and two from those started since. These
    // have gone on to their last question although a callback is blocked.
    EXPECT_TRUE(device.WaitForCall("alarm.getOutSlots", 3, 20000));
    // Two requests for the first login and two for the return: reconnecting does not wait for the
    // callback either.
    EXPECT_TRUE(flaky.WaitForCall("global.login", 4, 20000));
    EXPECT_TRUE(QX_StopLogin(stopped));  // its result has to wait, so it is not too late
    // Only now can results be told, and the one that comes is of the login that was not stopped.
    stage = 2;
    const Outcome outcome = outcomes.Wait(1).at(0);
    EXPECT_EQ(outcome.session, told);
    EXPECT_TRUE(outcome.success);
}

TEST_F(BackgroundLogins, CanBeStopped)
{
    device.Silent(true);
    const QX_HANDLE stopped = Start(StartParam());
    const QX_HANDLE first = Start(StartParam(7)), second = Start(StartParam(7));
    EXPECT_TRUE(QX_StopLogin(stopped));
    // A cancellation ends one login with that number, the first one. The second is still there to
    // be stopped by its handle, and after that the number is unknown.
    EXPECT_TRUE(QX_CancelLoginTask(7));
    EXPECT_FALSE(QX_StopLogin(first));
    EXPECT_TRUE(QX_StopLogin(second));
    EXPECT_FALSE(QX_CancelLoginTask(7));
    // One more is waiting when the library is stopped.
    Start(StartParam());
    EXPECT_EQ(QX_Cleanup(), QX_OK);
    ASSERT_TRUE(QX_Startup(2));
    device.Silent(false);
    Start(StartParam());
    // The logins that were stopped, cancelled or ended by the cleanup report nothing, so the one
    // started last is the only outcome.
    EXPECT_EQ(outcomes.Wait(1).size(), 1u);
}

TEST_F(BackgroundLogins, EndWithALogout)
{
    device.Next(DeviceFault::Drop(), "alarm.getOutSlots");
    const QX_HANDLE session = Start(StartParam());
    ASSERT_TRUE(device.WaitForCall("alarm.getOutSlots"));
    // A logout also ends a login that is still waiting for an answer, and it closes its
    // connection.
    QX_Logout(session);
    EXPECT_TRUE(device.WaitForConnections(0, 1000));
    EXPECT_FALSE(QX_StopLogin(session));

    // While its result is told, and when it is.
    static std::atomic<int> stage;
    stage = 0;
    QX_StartLoginParam param = StartParam();
    param.cbLoginResult = [](QX_HANDLE, const char*, int32_t, BOOL, const QX_LoginResult*, uint64_t) {
        stage = 1;
        std::this_thread::sleep_for(100ms);
        stage = 2;
    };
    const QX_HANDLE late = Start(param);
    while (stage == 0) std::this_thread::sleep_for(1ms);
    QX_Logout(late);
    // The logout came while the callback slept and may return only after it has finished.
    EXPECT_EQ(stage, 2);
    EXPECT_TRUE(device.WaitForConnections(0, 1000));
    // The login that was ended in progress has reported nothing. The other one had a callback of
    // its own.
    EXPECT_TRUE(outcomes.Wait(0).empty());
}

TEST_F(BackgroundLogins, CallbacksMayStartAndStopOthers)
{
    static QX_StartLoginParam good;
    static QX_HANDLE waiting;
    good = StartParam();
    StandInDevice silent;
    silent.Silent(true);
    QX_StartLoginParam param = StartParam();
    param.nPort = silent.Port();
    waiting = Start(param);
    param = StartParam();
    param.pszPassword = "wrong";
    // The callback both stops a login that is under way and starts a new one, so the library must
    // hold nothing during it that these calls need.
    param.cbLoginResult = [](QX_HANDLE, const char*, int32_t, BOOL success, const QX_LoginResult*, uint64_t) {
        EXPECT_FALSE(success);
        EXPECT_TRUE(QX_StopLogin(waiting));
        EXPECT_NE(Start(good), 0);
    };
    Start(param);
    const auto result = outcomes.Wait(1);
    ASSERT_EQ(result.size(), 1u);
    EXPECT_TRUE(result[0].success);
    EXPECT_FALSE(QX_StopLogin(waiting));
}

TEST_F(BackgroundLogins, ResultIsToldBeforeAStopFails)
{
    static std::atomic<int> stage;
    stage = 0;
    QX_StartLoginParam param = StartParam();
    param.cbLoginResult = [](QX_HANDLE, const char*, int32_t, BOOL, const QX_LoginResult*, uint64_t) {
        stage = 1;
        std::this_thread::sleep_for(100ms);
        stage = 2;
    };
    const QX_HANDLE session = Start(param);
    while (stage == 0) std::this_thread::sleep_for(1ms);
    // It is too late to stop this login, but the failing call still waits for the callback. The
    // caller may then free what the callback uses.
    EXPECT_FALSE(QX_StopLogin(session));
    EXPECT_EQ(stage, 2);
}

// ---- The library ----

TEST(Library, StartsAndStopsAsOftenAsItIsAsked)
{
    EXPECT_EQ(QX_GetSDKVersion(), 0x03040000u);
    // A cleanup without a start is no error.
    EXPECT_EQ(QX_Cleanup(), QX_OK);
    StandInDevice device;
    QX_LoginParam param{sizeof(param), "127.0.0.1", device.Port(), "admin", "secret"};
    QX_LoginResult result{sizeof(result)};
    EXPECT_EQ(QX_Login(&param, &result), 0);
    for (int round = 0; round < 3; ++round) {
        EXPECT_TRUE(QX_Startup(1));
        // Starts are counted: after two of them the first cleanup leaves the library running, so a
        // login still works, and the second one ends it.
        EXPECT_TRUE(QX_Startup(1));
        EXPECT_EQ(QX_Cleanup(), QX_OK);
        EXPECT_NE(QX_Login(&param, &result), 0);
        EXPECT_EQ(QX_Cleanup(), QX_OK);
        EXPECT_EQ(QX_Login(&param, &result), 0);
    }
}

static void LogInAndExit(bool inCallback)
{
    // The device is never deleted, so that no destructor of it runs while the process exits with
    // its threads still at work.
    static StandInDevice* device = new StandInDevice;
    QX_Startup(2);
    QX_LoginParam param{sizeof(param), "127.0.0.1", device->Port(), "admin", "secret", TRUE};
    param.cbDisconnect = [](QX_HANDLE, BOOL, const char*, int32_t, uint64_t) { exit(7); };
    QX_LoginResult result{sizeof(result)};
    // Different codes tell the ends apart: 1 when the login fails, 2 when the callback never
    // comes, and 7 for the expected exit.
    if (QX_Login(&param, &result) == 0) exit(1);
    if (!inCallback) exit(7);
    device->ResetLinks();
    std::this_thread::sleep_for(60s);
    exit(2);
}

TEST(LibraryDeathTest, TheProcessMayEndAtAnyMoment)
{
    // In this style the child process runs the test program anew instead of continuing a copy of a
    // process that may already have threads.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    // The pattern demands that nothing at all was written to the error output, so a crash report
    // or a complaint on exit fails the test as well.
    EXPECT_EXIT(LogInAndExit(false), testing::ExitedWithCode(7), "^$");
    EXPECT_EXIT(LogInAndExit(true), testing::ExitedWithCode(7), "^$");
}

TEST(Library, AFailedStartLeavesNothingBehind)
{
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    // Twelve descriptors are too few for a start with 32. It has to fail cleanly enough for a
    // normal start to succeed once the limit is back.
    const rlimit few{12, files.rlim_max};
    setrlimit(RLIMIT_NOFILE, &few);
    EXPECT_FALSE(QX_Startup(32));
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_STARTUP);
    setrlimit(RLIMIT_NOFILE, &files);
    EXPECT_TRUE(QX_Startup(1));
    EXPECT_EQ(QX_Cleanup(), QX_OK);
}

TEST(Library, OpensALogWithSoundSettingsOnly)
{
    // The process number keeps test runs that share the directory from using the same file.
    const string path = testing::TempDir() + "session_" + std::to_string(getpid()) + ".log";
    // Begins with settings that are accepted and lets the caller spoil one of them, so a refusal
    // can only come from that change.
    const auto open = [&](auto&& change) {
        QX_LogSettings settings{sizeof(settings)};
        settings.bFilePath = TRUE;
        path.copy(settings.szFilePath, sizeof(settings.szFilePath) - 1);
        change(settings);
        return QX_LogOpen(&settings);
    };
    EXPECT_TRUE(open([](QX_LogSettings&) {}));
    // Each call fails on the handle 0 and gives the library something to log. The file must then
    // exist, and no second one with a number in front of it.
    for (int i = 0; i < 500; ++i) QX_StopRealPlay(0);
    EXPECT_NE(access(path.c_str(), F_OK), -1);
    EXPECT_EQ(access((testing::TempDir() + "1_session_" + std::to_string(getpid()) + ".log").c_str(), F_OK), -1);
    EXPECT_FALSE(open([](QX_LogSettings& settings) { settings.dwSize = 291; }));
    EXPECT_FALSE(open([](QX_LogSettings& settings) { settings.szFilePath[0] = 0; }));
    // The flag says that the number of files is set while the number itself is still 0. The next
    // line does the same with the file size.
    EXPECT_FALSE(open([](QX_LogSettings& settings) { settings.bFileNum = TRUE; }));
    EXPECT_FALSE(open([](QX_LogSettings& settings) { settings.bFileSize = TRUE; }));
    EXPECT_FALSE(open([](QX_LogSettings& settings) { settings.bOutput = TRUE, settings.emOutput = 2; }));
    EXPECT_FALSE(QX_LogOpen(nullptr));
    EXPECT_TRUE(QX_LogClose());
    std::remove(path.c_str());
}
