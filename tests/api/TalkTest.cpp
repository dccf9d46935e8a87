#include <atomic>
#include <cstring>
#include <thread>

#include "tests/Ports.h"
#include "tests/api/LoggedIn.h"
#include "tests/device/StandInMedia.h"

using namespace std::chrono_literals;
using std::string;
using Strings = std::vector<string>;

namespace {

class TalkTest : public LoggedInTest
{
protected:
    void SetUp() override
    {
        // Scripted before the base logs in, so that the device already has these methods when the
        // session begins.
        for (const char* method : {"invite", "attachState", "detachState", "hangup"}) device.Answer(Method(method));
        LoggedInTest::SetUp();
        UsePcm();
    }
    // Format and mode belong to the session, so after a new login the tests call this again before
    // they start a talk that is to succeed.
    void UsePcm(int mode = QX_DEVICE_MODE_TALK_DATA_ONLY)
    {
        const QX_TalkAudioFormat pcm{sizeof(pcm), QX_AUDIO_PCM, 8000, 16, 40};
        EXPECT_TRUE(QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_AUDIO_FORMAT, &pcm));
        EXPECT_TRUE(QX_SetDeviceMode(session, mode, nullptr));
    }

    static string Method(const string& name) { return "VideoTalkPeer." + name; }

    // What the device has heard since the last invitation, when it has heard so many "destroy".
    Strings Farewell(int destroyed = 1)
    {
        // The goodbye may still be on its way when the stop has returned, so this waits for the
        // last call of it.
        EXPECT_TRUE(device.WaitForCall(Method("destroy"), destroyed));
        Strings heard;
        for (const DeviceCall& call : device.Calls()) {
            if (call.method.starts_with(Method(""))) heard.push_back(call.method.substr(Method("").size()));
            // Comes after the push, so the invitation itself and what preceded it, such as the
            // making of the instance, are dropped together.
            if (call.method == Method("invite")) heard.clear();
        }
        return heard;
    }

    QX_TalkStartParam Param(QX_TalkDataCallback callback = nullptr, void* user = nullptr)
    {
        QX_TalkStartParam param{sizeof(param), 3};
        // The sound is received on this port and the pictures on the next one.
        param.nAudioPort = port;
        param.cbTalkData = callback;
        // The callback has no other way to its object, so the pointer travels as a number and is
        // cast back there.
        param.dwUser = reinterpret_cast<uint64_t>(user);
        return param;
    }
    QX_HANDLE Start(QX_TalkDataCallback callback = nullptr, void* user = nullptr)
    {
        const QX_TalkStartParam param = Param(callback, user);
        // The last argument must be 1 here; FailedStartsLeaveNothing shows that 0 is refused.
        return QX_StartTalk(session, &param, 1);
    }

    // Tells the host that started the last talk, or an earlier one.
    void State(const string& state, int talk = -1)
    {
        // Each talk attaches once, so the calls of attachState stand in the order of the talks,
        // and the "proc" of a call addresses that talk. At least one talk must have attached
        // before.
        const auto calls = device.Calls(Method("attachState"));
        const auto& call = talk < 0 ? calls.back() : calls.at(talk);
        device.NotifyCallback(call.params["proc"].asUInt(),
                              R"({"state":{"State":")" + state + R"(","Talkback":{"MediaAddr":"127.0.0.1",)" +
                                  R"("Audio":{"AudioPort":)" + std::to_string(rtp.Port()) +
                                  R"(,"Format":[{"Compression":"PCM","Frequency":8000,"Depth":16}]},)" +
                                  R"("Video":{"VideoPort":)" + std::to_string(rtp.Port()) + "}}}}",
                              "client.notifyTalkState");
    }
    // Frames without end, both kinds to both ports, while it lives.
    class Load
    {
    public:
        explicit Load(TalkTest& test)
            : m_thread([this, &test] {
                  // Runs without a pause, and the rising timestamp makes each packet the start of
                  // a new frame.
                  for (int timestamp = 0; !m_stop; ++timestamp) {
                      // Each port also gets the kind that belongs to the other.
                      for (const int to : {test.port, test.port + 1}) {
                          test.rtp.Send(to, 97, "sound", timestamp);
                          test.rtp.Send(to, 96, "\x65picture", timestamp);
                      }
                  }
              })
        {
        }
        ~Load()
        {
            // Must come before the join, which would otherwise wait for a loop that does not end.
            m_stop = true;
            m_thread.join();
        }

    private:
        // Declared before the thread: members are initialised in this order, and the thread reads
        // the flag as soon as it starts.
        std::atomic<bool> m_stop{false};
        std::thread m_thread;
    };

    // Stops or logs out, and then expects no further call.
    struct Watch
    {
        // What a test wants done inside the callback; by default nothing. It must be set before
        // the talk starts, since it is read without a lock.
        std::function<void(QX_HANDLE talk, int type)> act = [](QX_HANDLE, int) {};
        // Counted before and after `act`, so the two differ while a callback is still running.
        std::atomic<int> calls{0}, returned{0};
        std::atomic<bool> isOver{false};

        static void OnData(QX_HANDLE talk, int32_t type, const char*, int32_t, int32_t, uint64_t user)
        {
            auto* watch = reinterpret_cast<Watch*>(user);
            // A test sets isOver when the library has promised silence; a call that arrives later
            // fails here.
            EXPECT_FALSE(watch->isOver);
            ++watch->calls;
            watch->act(talk, type);
            ++watch->returned;
        }
        // Until so many calls have returned.
        bool WaitFor(int count) const
        {
            // Gives up after 30000 waits of 2 ms, about a minute, so that a slow machine does not
            // fail the test.
            for (int i = 0; i < 30000 && returned < count; ++i) std::this_thread::sleep_for(2ms);
            return returned >= count;
        }
    };

    StandInRtp rtp;
    // One pair for the whole test, so talks that are open together compete for it.
    const int port = FreePortPair();
};

void KeepData(QX_HANDLE, int32_t type, const char* data, int32_t length, int32_t, uint64_t user)
{
    // The type goes in front as a digit and the bytes follow by length, so zeros within them are
    // kept.
    reinterpret_cast<Reports<string>*>(user)->Add(std::to_string(type) + string(data, length));
}

}  // namespace

TEST_F(TalkTest, BothSidesAreHeard)
{
    Reports<string> data;
    const QX_HANDLE talk = Start(KeepData, &data);
    ASSERT_NE(talk, 0);
    const Qorlix::Json::Value invite = device.LastCall(Method("invite")).params;
    EXPECT_EQ(invite["Number"].asString(), "3");
    EXPECT_EQ(invite["Talkback"]["Type"].asString(), "Talk");
    EXPECT_EQ(invite["Talkback"]["MediaAddr"].asString(), "127.0.0.1");
    EXPECT_EQ(invite["Talkback"]["Audio"]["AudioPort"].asInt(), port);
    EXPECT_EQ(invite["Talkback"]["Audio"]["Format"][0u]["Frequency"].asInt(), 8000);

    State("Ringing");
    // Type 0, a state, followed by the bytes 1 0 0 0. The length is given because the text would
    // otherwise end at the first zero. "Ringing" and "Answer" bring the same bytes, so the data
    // does not tell which state it is.
    const string changed("0\1\0\0\0", 5);
    EXPECT_EQ(data.Wait(1), Strings{changed});
    // 320 bytes are 160 samples of 16 bits, 20 ms at 8000 Hz.
    const string sound(320, 's');
    const QX_TalkDataParam block{sizeof(block), sound.data(), int(sound.size())};
    // While it rings the talk exists but has nobody to send to, which is a different error from a
    // talk that has ended.
    EXPECT_EQ(ErrorOf(QX_SendTalkData(talk, &block)), QX_ERROR_NOT_ANSWERED);
    State("Answer");
    EXPECT_EQ(data.Wait(2).back(), changed);
    // A block of length 0 is accepted with or without a pointer and sends no packet: the first
    // packet received below is the full block.
    for (const char* from : {sound.data(), static_cast<const char*>(nullptr)}) {
        const QX_TalkDataParam empty{sizeof(empty), from, 0};
        EXPECT_TRUE(QX_SendTalkData(talk, &empty));
    }
    EXPECT_TRUE(QX_SendTalkData(talk, &block));
    // Without data but with a length it is an error.
    const QX_TalkDataParam none{sizeof(none), nullptr, 320};
    EXPECT_EQ(ErrorOf(QX_SendTalkData(talk, &none)), QX_ERROR_SEND);
    ASSERT_TRUE(rtp.WaitForPackets(1));
    EXPECT_EQ(rtp.Received()[0].payload, sound);

    // A frame is handed over when a packet with another timestamp follows, so two packets make one
    // report.
    for (int timestamp = 0; timestamp < 2; ++timestamp) rtp.Send(port, 97, "sound", timestamp);
    EXPECT_NE(data.Wait(3).back().find("sound"), string::npos);
    // The digit 2 is the type, sound, and the data of a frame begins with KTAV; pictures come as
    // type 3.
    EXPECT_EQ(data.Wait(3).back().substr(0, 5), "2KTAV");
    for (int timestamp = 0; timestamp < 2; ++timestamp) rtp.Send(port + 1, 96, "\x65picture", timestamp);
    EXPECT_EQ(data.Wait(4).back().substr(0, 5), "3KTAV");

    EXPECT_EQ(QX_StopTalk(talk), QX_OK);
    EXPECT_EQ(QX_StopTalk(talk), QX_ERROR_HANDLE);
    EXPECT_EQ(ErrorOf(QX_SendTalkData(talk, &block)), QX_ERROR_HANDLE);
    // The goodbye has to reach the very instance that was invited.
    const uint32_t peer = device.LastCall(Method("invite")).object;
    // A talk hangs up before it detaches; a broadcast, tested further down, does it the other way
    // round.
    ASSERT_EQ(Farewell(), (Strings{"hangup", "detachState", "destroy"}));
    for (const char* method : {"hangup", "detachState", "destroy"}) {
        EXPECT_EQ(device.LastCall(Method(method)).object, peer) << method;
    }
}

TEST_F(TalkTest, SendsNothingOnceTheOtherSideHasEndedIt)
{
    const QX_TalkDataParam block{sizeof(block), "sound", 5};
    for (const char* end : {"Refuse", "Hangup", "Busying", "Cancel"}) {
        // Each ending is tried on a talk that was answered and on one that was still ringing,
        // eight talks in all.
        for (const bool answers : {false, true}) {
            Reports<string> data;
            const QX_HANDLE talk = Start(KeepData, &data);
            State(answers ? "Answer" : "Ringing");
            data.Wait(1);
            EXPECT_EQ(ErrorOf(QX_SendTalkData(talk, &block)), answers ? QX_OK : QX_ERROR_NOT_ANSWERED);
            State(end);
            data.Wait(2);
            // Sending fails as if the handle were gone, but the handle still has to be given back:
            // stopping succeeds once more.
            EXPECT_EQ(ErrorOf(QX_SendTalkData(talk, &block)), QX_ERROR_HANDLE) << end;
            EXPECT_EQ(QX_StopTalk(talk), QX_OK);
        }
    }
}

TEST_F(TalkTest, TalksAndBroadcastsEndWithTheLink)
{
    // The login of the fixture is replaced by one that reconnects by itself and reports the link.
    QX_Logout(session);
    Reports<BOOL> links;
    QX_LoginParam login = SessionTest::Param();
    login.bAutoReconnect = TRUE;
    // A lambda that captures nothing converts to the plain function pointer asked for, so `links`
    // has to come through `user`.
    login.cbDisconnect = [](QX_HANDLE, BOOL connected, const char*, int32_t, uint64_t user) {
        reinterpret_cast<Reports<BOOL>*>(user)->Add(connected);
    };
    login.dwUser = reinterpret_cast<uint64_t>(&links);
    session = Login(login);
    UsePcm();
    Reports<string> data;
    const QX_HANDLE talk = Start(KeepData, &data);
    State("Answer");
    data.Wait(1);
    const QX_TalkDataParam block{sizeof(block), "sound", 5};
    EXPECT_TRUE(QX_SendTalkData(talk, &block));
    EXPECT_TRUE(QX_AudioBroadcastAddDev(session));

    // The broadcast joined above and the talk are both open when the link goes.
    device.Reachable(false);
    EXPECT_EQ(links.Wait(1), std::vector<BOOL>{FALSE});
    EXPECT_EQ(ErrorOf(QX_SendTalkData(talk, &block)), QX_ERROR_HANDLE);
    device.Reachable(true);
    EXPECT_EQ(links.Wait(2).back(), TRUE);
    // The session comes back under the same handle, the talk does not.
    EXPECT_EQ(ErrorOf(QX_SendTalkData(talk, &block)), QX_ERROR_HANDLE);
    // The new session knows nothing of the invitation.
    const int before = device.CallCount(Method("invite"));
    EXPECT_TRUE(QX_AudioBroadcastAddDev(session));
    // Membership ended with the link, so joining is not refused as a repetition but sends a new
    // invitation.
    EXPECT_EQ(device.CallCount(Method("invite")), before + 1);
    EXPECT_EQ(ErrorOf(QX_AudioBroadcastAddDev(session)), QX_ERROR_ALREADY_MEMBER);
    EXPECT_TRUE(QX_AudioBroadcastDelDev(session));
    EXPECT_EQ(ErrorOf(QX_AudioBroadcastDelDev(session)), QX_ERROR_HANDLE);
    QX_Logout(session);  // before `links` goes
}

TEST_F(TalkTest, CallsBackForOneThingAtATime)
{
    Watch watch;
    std::atomic<int> inside{0}, counts[4] = {};
    watch.act = [&](QX_HANDLE, int type) {
        // A second callback at the same time would make this 2.
        EXPECT_EQ(++inside, 1);
        // Stays inside for a while, so that calls that may overlap would do so.
        std::this_thread::sleep_for(1ms);
        ++counts[type];
        --inside;
    };
    // Declared after the counters and `watch`, so the flood ends before they go.
    const Load load(*this);
    const QX_HANDLE talk = Start(Watch::OnData, &watch);
    State("Answer");
    // One "Answer" and 49 times "Ringing" make the 50 states counted at the end.
    for (int i = 1; i < 50; ++i) {
        State("Ringing");
        std::this_thread::sleep_for(1ms);
    }
    const auto enough = [&] {
        return counts[QX_TALK_DATA_STATE] >= 50 && counts[QX_TALK_DATA_AUDIO] >= 50 && counts[QX_TALK_DATA_VIDEO] >= 50;
    };
    for (int i = 0; i < 30000 && !enough(); ++i) std::this_thread::sleep_for(2ms);
    EXPECT_TRUE(enough());
    EXPECT_EQ(QX_StopTalk(talk), QX_OK);
    // Exactly 50: under the flood no state is lost and none comes twice.
    EXPECT_EQ(counts[QX_TALK_DATA_STATE], 50);
}

TEST_F(TalkTest, TellsThatItsLocalPortIsTaken)
{
    Reports<string> first, second;
    const QX_HANDLE talk = Start(KeepData, &first);
    State("Answer");
    first.Wait(1);
    const QX_HANDLE late = Start(KeepData, &second);
    // The port is not taken at the start but with "Answer", so the second talk starts without an
    // error and fails when it sends.
    ASSERT_NE(late, 0);
    State("Answer");
    second.Wait(1);
    const QX_TalkDataParam block{sizeof(block), "sound", 5};
    EXPECT_EQ(ErrorOf(QX_SendTalkData(late, &block)), QX_ERROR_SEND);
    // The first talk keeps its port and goes on in both directions.
    EXPECT_TRUE(QX_SendTalkData(talk, &block));
    for (int timestamp = 0; timestamp < 2; ++timestamp) rtp.Send(port, 97, "sound", timestamp);
    EXPECT_EQ(first.Wait(2).size(), 2u);
    EXPECT_EQ(QX_StopTalk(late), QX_OK);
    EXPECT_EQ(QX_StopTalk(talk), QX_OK);
}

// Whatever stops a talk, the next one has its port at once, also while a callback of the first is still running.
TEST_F(TalkTest, PortsAreFreeOnceATalkIsStopped)
{
    const QX_TalkDataParam block{sizeof(block), "sound", 5};
    for (const bool inCallback : {true, false}) {
        SCOPED_TRACE(inCallback);
        Watch watch;
        Reports<string> next;
        std::atomic<bool> inside{false}, goOn{false};
        // Holds the callback of the first sound frame until goOn is set, in one round after
        // stopping the talk from inside.
        watch.act = [&](QX_HANDLE talk, int type) {
            if (type != QX_TALK_DATA_AUDIO) return;
            if (inCallback) QX_StopTalk(talk);
            inside = true;
            while (!goOn) std::this_thread::sleep_for(1ms);
        };
        const QX_HANDLE talk = Start(Watch::OnData, &watch);
        State("Answer");
        // The state callback must be through before the frame is sent that will be held.
        EXPECT_TRUE(watch.WaitFor(1));
        for (int timestamp = 0; timestamp < 2; ++timestamp) rtp.Send(port, 97, "sound", timestamp);
        while (!inside) std::this_thread::sleep_for(1ms);
        // A stop from outside may have to wait for the held callback, so it has its own thread.
        // When the callback has already stopped the talk, this one finds no handle.
        std::thread stops([&] { EXPECT_EQ(QX_StopTalk(talk), inCallback ? QX_ERROR_HANDLE : QX_OK); });
        // Waits until the pair can be found free again, while goOn is still false, so the ports
        // are given back before the callback ends.
        for (int i = 0; i < 5000 && FindPortPair(port) == 0; ++i) std::this_thread::sleep_for(1ms);

        const QX_HANDLE other = Start(KeepData, &next);
        State("Answer");
        next.Wait(1);
        EXPECT_TRUE(QX_SendTalkData(other, &block));
        goOn = true;  // both may share a worker
        for (int timestamp = 0; timestamp < 2; ++timestamp) rtp.Send(port, 97, "sound", timestamp);
        EXPECT_EQ(next.Wait(2).size(), 2u);
        // After goOn, or a stop that waits for the callback would not return.
        stops.join();
        EXPECT_EQ(QX_StopTalk(other), QX_OK);
    }
}

// Also when the application neither stops it nor hears of it.
TEST_F(TalkTest, PortsAreFreeOnceATalkIsOver)
{
    // `ask` has no bytes, so it tests whether the talk still takes sound without putting a packet
    // on the wire.
    const QX_TalkDataParam block{sizeof(block), "sound", 5}, ask{sizeof(ask), "", 0};
    Reports<string> data[3];
    QX_HANDLE talks[3];
    const auto hearsAndIsHeard = [&](int i) {
        SCOPED_TRACE(i);
        talks[i] = Start(KeepData, &data[i]);
        State("Answer");
        data[i].Wait(1);
        EXPECT_TRUE(QX_SendTalkData(talks[i], &block));
        EXPECT_TRUE(rtp.WaitForPackets(i + 1, 5000));
        for (int timestamp = 0; timestamp < 2; ++timestamp) rtp.Send(port, 97, "sound", timestamp);
        EXPECT_EQ(data[i].Wait(2, 5000).size(), 2u);
    };
    hearsAndIsHeard(0);
    for (const char* state : {"Hangup", "Answer"}) State(state);  // it does not begin again
    // Four reports: the first "Answer", the sound frame, "Hangup" and the late "Answer". That last
    // one is reported but does not open the media again.
    data[0].Wait(4);
    EXPECT_EQ(ErrorOf(QX_SendTalkData(talks[0], &ask)), QX_ERROR_HANDLE);

    // The first talk has not been stopped, and still the second gets the same port.
    hearsAndIsHeard(1);
    // The link breaks and nobody tells the application, so the loop below asks until the talk
    // refuses.
    device.ResetLinks();
    while (QX_SendTalkData(talks[1], &ask)) std::this_thread::sleep_for(1ms);
    session = Login();
    UsePcm();
    hearsAndIsHeard(2);
    // All three can still be stopped, also the two that had ended by themselves and the one whose
    // session lost its link.
    for (const QX_HANDLE talk : talks) EXPECT_EQ(QX_StopTalk(talk), QX_OK);
}

TEST_F(TalkTest, FailedStartsLeaveNothing)
{
    QX_TalkStartParam param = Param();
    // Every failed start must return 0 and leave its reason as the last error.
    const auto errorOf = [&](const QX_TalkStartParam* in, uint64_t flag = 1) {
        const QX_HANDLE talk = QX_StartTalk(session, in, flag);
        EXPECT_EQ(talk, 0);
        return QX_GetLastError();
    };
    EXPECT_EQ(errorOf(nullptr), QX_ERROR_PARAMETER);
    EXPECT_EQ(errorOf(&param, 0), QX_ERROR_PARAMETER);
    // Far beyond any port number.
    param.nAudioPort = 0x7fffffff;
    EXPECT_EQ(errorOf(&param), QX_ERROR_PARAMETER);
    param = Param();
    const QX_TalkAudioFormat g711{sizeof(g711), QX_AUDIO_G711A};
    EXPECT_TRUE(QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_AUDIO_FORMAT, &g711));
    EXPECT_EQ(errorOf(&param), QX_ERROR_TYPE);
    // Back to PCM, or the starts below would fail for the format again.
    UsePcm(QX_DEVICE_MODE_TALK_WITH_DECODER);
    // What went wrong so far was found without making an instance on the device.
    EXPECT_EQ(device.CallCount(Method("factory.instance")), 0);

    // From here the steps of a start fail one after another, instance, attachState, invite, and
    // each failure must undo just the steps before it.
    device.Refuse(Method("factory.instance"));
    EXPECT_EQ(errorOf(&param), QX_ERROR_INSTANCE);
    device.Forget(Method("factory.instance"));
    device.Refuse(Method("attachState"));
    EXPECT_EQ(errorOf(&param), QX_ERROR_ANSWER);
    EXPECT_TRUE(device.WaitForCall(Method("destroy"), 1));
    // The attachment was refused, so there is nothing to detach, but the instance is destroyed.
    EXPECT_EQ(device.CallCount(Method("detachState")), 0);
    device.Answer(Method("attachState"));
    device.Refuse(Method("invite"));
    EXPECT_EQ(errorOf(&param), QX_ERROR_FAILED);
    // The second destroy belongs to this start. Nobody was invited, so there is no hangup.
    EXPECT_EQ(Farewell(2), (Strings{"detachState", "destroy"}));

    device.Forget(Method("invite"));
    QX_Logout(session);
    session = Login();
    // A refused invitation failed above; a device that lacks the method is reported as not
    // supporting talks.
    EXPECT_EQ(errorOf(&param), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(QX_StartTalk(0, &param, 1), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
}

TEST_F(TalkTest, StopsWhileFramesArrive)
{
    // Outlives every round, so frames go on arriving after each stop.
    const Load load(*this);
    for (int round = 0; round < 10; ++round) {
        Watch watch;
        const QX_HANDLE talk = Start(Watch::OnData, &watch);
        State("Answer");
        EXPECT_TRUE(watch.WaitFor(20));
        EXPECT_EQ(QX_StopTalk(talk), QX_OK);
        // The stop has returned, so no callback may follow; `watch` is about to be destroyed and a
        // late call would touch it.
        watch.isOver = true;
    }
}

TEST_F(TalkTest, StopsInsideItsCallback)
{
    const Load load(*this);
    for (const int type : {QX_TALK_DATA_STATE, QX_TALK_DATA_AUDIO, QX_TALK_DATA_VIDEO}) {
        Watch watch;
        std::atomic<int> stops{0}, refusals{0};
        std::atomic<bool> answered{false};
        // Each kind of data gets a turn to stop the talk from within its own callback, where a
        // stop that waited for the callback would wait for itself.
        watch.act = [&](QX_HANDLE talk, int what) {
            if (what == QX_TALK_DATA_STATE) answered = true;
            if (what != type || !answered) return;
            // Stops twice: the first must succeed and the second find the handle gone.
            for (int i = 0; i < 2; ++i) ++(QX_StopTalk(talk) == QX_OK ? stops : refusals);
        };
        ASSERT_NE(Start(Watch::OnData, &watch), 0);
        State("Answer");
        for (int i = 0; i < 30000 && refusals == 0; ++i) std::this_thread::sleep_for(2ms);
        while (watch.returned != watch.calls) std::this_thread::sleep_for(1ms);
        // Exactly one stop succeeded, so no further callback came in to try again.
        EXPECT_EQ(stops, 1);
        watch.isOver = true;
        // Leaves time for a late call to show itself while `watch` still exists.
        std::this_thread::sleep_for(20ms);
    }
}

TEST_F(TalkTest, CleanUpWhileFramesArrive)
{
    const Load load(*this);
    Watch watch;
    ASSERT_NE(Start(Watch::OnData, &watch), 0);
    State("Answer");
    EXPECT_TRUE(watch.WaitFor(20));
    // The talk is neither stopped nor logged out; the cleanup must end it and its callbacks before
    // it returns.
    EXPECT_EQ(QX_Cleanup(), QX_OK);
    watch.isOver = true;
    // Undoes the cleanup, which would otherwise outlast the body of this test.
    EXPECT_TRUE(QX_Startup(2));
}

TEST_F(TalkTest, EndsWithItsSession)
{
    const Load load(*this);
    Watch watch;
    const QX_HANDLE first = Start(Watch::OnData, &watch);
    State("Answer");
    EXPECT_TRUE(watch.WaitFor(20));
    // The logout meets two talks: the first answered and receiving, the second just invited.
    const QX_HANDLE second = Start(Watch::OnData, &watch);
    ASSERT_NE(second, 0);
    QX_Logout(session);
    watch.isOver = true;
    EXPECT_TRUE(device.WaitForCall(Method("destroy"), 2));
    // Cleared so that the count below covers just the two stops, which must not hang up again.
    device.ClearCalls();
    EXPECT_EQ(QX_StopTalk(first), QX_ERROR_HANDLE);
    EXPECT_EQ(QX_StopTalk(second), QX_OK);
    EXPECT_EQ(device.CallCount(Method("hangup")), 0);
}

TEST_F(TalkTest, LogOutDuringTheStart)
{
    Watch watch;
    watch.act = [&](QX_HANDLE, int) { QX_Logout(session); };
    // Holds back the answer to the invitation, so that the start is still waiting when the
    // callback logs out.
    device.Next(DeviceFault::Delay(2000), Method("invite"));  // until the callback has logged out
    device.On(Method("invite"), [&](const DeviceCall&) -> DeviceReply {
        // Works because the talk attaches before it invites: the attachment that State looks for
        // is already there.
        State("Ringing");
        return {};
    });
    // The session vanishes under the start, which must give up with the error of a missing handle
    // and not return a talk.
    EXPECT_EQ(Start(Watch::OnData, &watch), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
    EXPECT_EQ(watch.calls, 1);
}

TEST_F(TalkTest, LocalAudio)
{
    UsePcm(QX_DEVICE_MODE_TALK_WITH_DECODER);
    // Replaces the 16 bits of UsePcm, since the conversion below is that of 8-bit samples.
    const QX_TalkAudioFormat eightBits{sizeof(eightBits), QX_AUDIO_PCM, 8000, 8};
    EXPECT_TRUE(QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_AUDIO_FORMAT, &eightBits));
    const QX_HANDLE talk = Start();
    ASSERT_NE(talk, 0);
    // Three bytes with the closing zero, which serves as the third sample.
    char samples[] = "\x80\x7f";
    // The top bit of each sample is turned: 0x80 becomes 0, 0x7f becomes 0xff and 0 becomes 0x80.
    EXPECT_EQ(QX_AudioDec(samples, 3), 1);
    EXPECT_EQ(string(samples, 3), string("\0\xff\x80", 3));
    // With the handle of the talk the samples stay as they are; with 0, next, they are turned
    // again, which brings back the first values.
    EXPECT_TRUE(QX_AudioDecEx(talk, samples, 3));
    EXPECT_EQ(string(samples, 3), string("\0\xff\x80", 3));
    EXPECT_TRUE(QX_AudioDecEx(0, samples, 3));
    EXPECT_EQ(string(samples, 3), string("\x80\x7f\0", 3));
    // The handle must be that of a talk; a session is refused.
    EXPECT_EQ(ErrorOf(QX_AudioDecEx(session, samples, 3)), QX_ERROR_HANDLE);
    EXPECT_EQ(ErrorOf(QX_AudioDecEx(talk, samples, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(QX_AudioDec(nullptr, 3), QX_ERROR_PARAMETER);
    // Nothing captures sound yet.
    EXPECT_EQ(ErrorOf(QX_StartRecord()), QX_ERROR_FAILED);
    EXPECT_EQ(QX_StopRecord(), QX_ERROR_FAILED);
    EXPECT_EQ(QX_StopTalk(talk), QX_OK);

    // Stands for a format whose dwSize is 0.
    const uint32_t empty = 0;
    EXPECT_EQ(ErrorOf(QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_AUDIO_FORMAT, &empty)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_VIDEO_FORMAT, nullptr)), QX_ERROR_PARAMETER);
    EXPECT_TRUE(QX_SetDeviceMode(session, 9, nullptr));
}

TEST_F(TalkTest, Broadcast)
{
    QX_BroadcastAddressParam address{sizeof(address), "127.0.0.1", rtp.Port(), port};
    EXPECT_TRUE(QX_SetDeviceMode(session, QX_DEVICE_MODE_BROADCAST_ADDRESS, &address));
    EXPECT_TRUE(QX_AudioBroadcastAddDev(session));
    const Qorlix::Json::Value talkback = device.LastCall(Method("invite")).params["Talkback"];
    EXPECT_EQ(talkback["Type"].asString(), "Broadcast");
    EXPECT_EQ(talkback["MediaAddr"].asString(), "127.0.0.1");
    EXPECT_EQ(talkback["Audio"]["AudioPort"].asInt(), rtp.Port());

    device.ClearCalls();
    EXPECT_EQ(ErrorOf(QX_AudioBroadcastAddDev(session)), QX_ERROR_ALREADY_MEMBER);
    // The repeated joining was refused without asking the device.
    EXPECT_TRUE(device.Calls().empty());
    EXPECT_TRUE(QX_AudioBroadcastDelDev(session));
    EXPECT_EQ(Farewell(), (Strings{"detachState", "hangup", "destroy"}));
    EXPECT_EQ(ErrorOf(QX_AudioBroadcastDelDev(session)), QX_ERROR_HANDLE);

    device.Refuse(Method("invite"));
    EXPECT_EQ(ErrorOf(QX_AudioBroadcastAddDev(session)), QX_ERROR_FAILED);
    // A refused invitation leaves no member behind, so there is nobody to remove.
    EXPECT_EQ(ErrorOf(QX_AudioBroadcastDelDev(session)), QX_ERROR_HANDLE);
    device.Answer(Method("invite"));

    // One device comes while the other, the only member, goes.
    const QX_HANDLE other = Login();
    // Both threads join and leave twenty times, so one often arrives as the last member goes. Each
    // joining and leaving must succeed whatever the order.
    std::thread comesAndGoes([&] {
        for (int i = 0; i < 20; ++i) {
            EXPECT_TRUE(QX_AudioBroadcastAddDev(other));
            EXPECT_TRUE(QX_AudioBroadcastDelDev(other));
        }
    });
    for (int i = 0; i < 20; ++i) {
        EXPECT_TRUE(QX_AudioBroadcastAddDev(session));
        EXPECT_TRUE(QX_AudioBroadcastDelDev(session));
    }
    comesAndGoes.join();
    EXPECT_TRUE(QX_AudioBroadcastAddDev(session));
    EXPECT_TRUE(QX_AudioBroadcastAddDev(other));
    // Leaves without being removed first: the logout has to take it out, or the port would still
    // be held below.
    QX_Logout(other);
    Watch watch;
    // Removes the last member from within the callback of a talk. That talk is just ringing and
    // holds no port yet, so a free pair shows that the broadcast gave up its own.
    watch.act = [&](QX_HANDLE, int) {
        EXPECT_TRUE(QX_AudioBroadcastDelDev(session));
        EXPECT_NE(FindPortPair(port), 0);
    };
    ASSERT_NE(Start(Watch::OnData, &watch), 0);
    State("Ringing");
    EXPECT_TRUE(watch.WaitFor(1));
}
