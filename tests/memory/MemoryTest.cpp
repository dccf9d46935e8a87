// A moment without memory costs the call or the message that it meets, and no more. Of what a scenario allocates, the
// first fails, then the second … the n-th: alone, and with all that follow for a while. Then everything works again.
// An ordinary run takes steps of a dozen; EVERY_ALLOCATION=1 test_memory leaves none out, and takes some minutes.
#include <atomic>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <list>
#include <new>
#include <thread>

#include "Json/Reader.h"
#include "tests/Ports.h"
#include "tests/api/Session.h"
#include "tests/device/StandInMedia.h"

using namespace std::chrono_literals;
using std::string;

namespace {

using Clock = std::chrono::steady_clock;

// Threads that were there before the library are the test's and the stand-in device's: they always get their memory.
std::atomic<bool> g_libraryStarts{false};
// A thread is Unknown until its first allocation, which settles its side for good, unless an As
// changes it for a while.
enum class Side
{
    Unknown,
    Test,
    Library
};
thread_local Side t_side = Side::Unknown;

constexpr long kNone = 0;
std::atomic<long> g_failing{kNone};   // the number of the allocation that fails
// Counts only what the library's side allocates while a failure is set.
std::atomic<long> g_made{0};          // since Fail
std::atomic<Clock::duration> g_time;  // for which those that follow fail as well
std::atomic<Clock::time_point> g_end;

// Say Fail(3, 100ms) was called: the library's allocations 1 and 2 succeed, the third returns null
// and sets the end of the shortage, and those from the fourth on return null until 100 ms have
// passed. With 0ms the end has passed at once, so the third fails alone. The numbers run across
// all threads of the library together.
void* Allocate(size_t size) noexcept
{
    if (t_side == Side::Unknown) t_side = g_libraryStarts ? Side::Library : Side::Test;
    if (const long failing = t_side == Side::Library ? g_failing.load() : kNone) {
        const long number = ++g_made;
        if (number == failing) g_end = Clock::now() + g_time.load();
        if (number == failing || (number > failing && Clock::now() < g_end.load())) return nullptr;
    }
    // malloc(0) may return null, which the callers would take for a failure.
    return std::malloc(size ? size : 1);
}

void* AllocateOrThrow(size_t size)
{
    if (void* const memory = Allocate(size)) return memory;
    throw std::bad_alloc();
}

// The number is stored last because it switches the counting on: by then the count is back at zero
// and the time is in place.
void Fail(long number, Clock::duration time)
{
    g_made = 0;
    g_time = time;
    g_failing = number;
}
// The count stays as it is until the next Fail. So a scenario may end the shortage early, and the
// test that calls this once more still learns how many allocations there were.
long EndFailures()
{
    g_failing = kNone;
    return g_made;
}

// Where the test's code runs on a thread of the library, or the other way round.
struct As
{
    // Keeps the side that the thread had, so that nested changes unwind in reverse order, also
    // when an exception passes through.
    explicit As(Side side) : before(std::exchange(t_side, side)) {}
    ~As() { t_side = before; }
    const Side before;
};

// The test's thread counts as the library's while the call runs, or else the allocations that the
// library makes on the caller's thread would never fail.
template <class Call>
auto InLibrary(Call&& call)
{
    const As library(Side::Library);
    return call();
}

// Only the presence of the variable counts: an empty value or 0 switches it on as well.
const bool kEach = std::getenv("EVERY_ALLOCATION") != nullptr;

}  // namespace

// Replaces the operator for the whole program, so containers and strings of the test pass through
// Allocate too; only the side of the thread tells them apart.
void* operator new(size_t size)
{
    return AllocateOrThrow(size);
}
void* operator new[](size_t size)
{
    return AllocateOrThrow(size);
}
// Reports a shortage by null where the plain form throws, so both ways of asking for memory are
// tried.
void* operator new(size_t size, const std::nothrow_t&) noexcept
{
    return Allocate(size);
}
void* operator new[](size_t size, const std::nothrow_t&) noexcept
{
    return Allocate(size);
}
// Each form of new here takes its memory from malloc, so each form of delete has to give it back
// with free.
void operator delete(void* memory) noexcept
{
    std::free(memory);
}
void operator delete[](void* memory) noexcept
{
    std::free(memory);
}
void operator delete(void* memory, size_t) noexcept
{
    std::free(memory);
}
void operator delete[](void* memory, size_t) noexcept
{
    std::free(memory);
}

namespace {

const string kAsk = R"({"method":"test.ask","params":{"text":"a text that is too long to stand inside its value"}})";
const string kSecret = R"({"method":"RecordUpdater.get","params":{"recno":7}})";

// Declared ahead because the two need each other: the fixture takes Scenario as its parameter, and
// Scenario points to the fixture's members.
struct Scenario;

// Each scenario is run with a failure already set. It makes its calls through InLibrary, accepts
// that they fail, and checks what has to hold nevertheless. The scenarios are public because the
// table outside the class takes their addresses.
class Memory : public SessionTest, public testing::WithParamInterface<Scenario>
{
public:
    // The scenarios. What fails in them must fail cleanly, and what they stop has to stop.

    void LogIn()
    {
        const QX_HANDLE other = InLibrary([&] { return Login(Watched()); });
        // The login may have failed, but a session that did come about has to work once there is
        // memory again.
        EndFailures();
        ExpectWorkingSession(other);
    }
    void LogInBehind()
    {
        Reports<BOOL> results;
        QX_StartLoginParam param{sizeof(param), "127.0.0.1", device.Port(), "admin", "secret", TRUE};
        param.dwLoginResultUser = reinterpret_cast<uint64_t>(&results);
        param.cbLoginResult = [](QX_HANDLE, const char*, int32_t, BOOL success, const QX_LoginResult*, uint64_t user) {
            // The callback may come on a thread of the library, and what the test stores there
            // must not fail or be counted.
            const As test(Side::Test);
            reinterpret_cast<Reports<BOOL>*>(user)->Add(success);
        };
        QX_SizeOnlyRecord out{sizeof(out)};
        const QX_HANDLE other = InLibrary([&] { return QX_StartLogin(&param, &out); });
        // Without a handle no result is awaited. With one, exactly one result has to come, even if
        // the login itself then fails.
        if (other == 0) return;
        // Waits before the shortage ends, so that it can also strike the part of the login that
        // runs in the background.
        const auto told = results.Wait(1);
        EndFailures();
        ASSERT_EQ(told.size(), 1u);
        ExpectWorkingSession(told[0] ? other : 0);
    }
    void Ask()
    {
        // Either request may fail here, so the results are dropped; that the session has survived
        // is checked after the scenario.
        InLibrary([&] { return Asks(session, kAsk, 2000); });
        InLibrary([&] { return Asks(session, kSecret, 2000); });
    }
    void Subscribe()
    {
        device.Answer("eventManager.attach", R"({"SID":900})");
        device.Notify(900, "{}");  // waits for its subscription
        QX_HANDLE other = InLibrary([&] { return Listen(); });
        if (other == 0) {
            // Subscribes again with memory at hand, since the notification above still waits for a
            // subscription with this SID.
            EndFailures();
            other = Listen();
        }
        device.Event("AlarmLocal", "Start");
        // Stopping has to succeed even if the shortage still lasts.
        EXPECT_TRUE(InLibrary([&] { return QX_StopSubscribe(other); }));
    }
    void Watch()
    {
        const QX_HANDLE other = InLibrary([&] { return Play(session); });
        device.Rtsp().Push("frame");
        // The view may fail to start, but one that has started must stop without an error, short
        // of memory or not.
        EXPECT_TRUE(other == 0 || InLibrary([&] { return QX_StopRealPlay(other); }) == QX_OK);
    }
    void Talk()
    {
        const QX_TalkStartParam param{.dwSize = sizeof(param), .nAudioPort = audioPort};
        const QX_HANDLE talk = InLibrary([&] { return QX_StartTalk(session, &param, 1); });
        EXPECT_TRUE(talk == 0 || InLibrary([&] { return QX_StopTalk(talk); }) == QX_OK);
    }
    void Broadcast()
    {
        const bool added = InLibrary([&] { return QX_AudioBroadcastAddDev(session); });
        EndFailures();
        // Removing succeeds exactly if adding did: an addition that failed must not leave the
        // session in the broadcast.
        EXPECT_EQ(QX_AudioBroadcastDelDev(session), added);
    }
    void Upgrade()
    {
        Reports<int> ends;
        QX_StartUpgradeParam param{sizeof(param), firmware.c_str(), nullptr, reinterpret_cast<uint64_t>(&ends)};
        param.cbProgress = [](QX_HANDLE, const QX_UpgradeProgressInfo* progress, uint64_t user) {
            const As test(Side::Test);
            // Only states other than these two count as an end, and an upgrade that runs has to
            // report exactly one.
            if (progress->emState != QX_UPGRADE_PREPARING && progress->emState != QX_UPGRADE_DOWNLOADING)
                reinterpret_cast<Reports<int>*>(user)->Add(progress->emState);
        };
        const QX_HANDLE upgrade = InLibrary([&] { return QX_StartUpgrade(session, &param, nullptr, 0); });
        if (upgrade == 0) return;
        const bool runs = InLibrary([&] { return QX_ExecuteUpgrade(upgrade); });
        EXPECT_TRUE(!runs || ends.Wait(1).size() == 1);
        // The callback holds the address of the local list, so the upgrade is stopped before that
        // goes out of scope.
        InLibrary([&] { return QX_StopUpgrade(upgrade); });
    }
    void LoseLink()
    {
        // The list grows through the whole test, so the new entries are found by position: with 2
        // before, entry 2 has to tell of the loss and entry 3 of the new connection.
        const size_t before = changes.Wait(0).size();
        device.ResetLinks();
        const auto told = changes.Wait(before + 2);
        ASSERT_EQ(told.size(), before + 2);
        EXPECT_FALSE(told[before]);
        EXPECT_TRUE(told[before + 1]);
        ExpectEvents();
    }
    void LogOutInside()
    {
        // The preparations need their memory, so the failure is put off: its number is read before
        // EndFailures clears it, and Fail then starts the count anew. The time needs no copy, as
        // EndFailures leaves it alone.
        const long failing = g_failing;
        EndFailures();
        const QX_HANDLE other = Login(), play = Play(other);
        Fail(failing, g_time);
        RunInside([=] {
            QX_StopRealPlay(play);
            QX_Logout(other);
        });
        QX_Logout(other);  // waits for the other one
        EXPECT_TRUE(device.WaitForConnections(1));
    }
    void StopInside()
    {
        const long failing = g_failing;
        EndFailures();
        const QX_HANDLE play = Play(session);
        EXPECT_TRUE(QX_AudioBroadcastAddDev(session));
        // One player is the view from Begin, the other the one just started; after the stop only
        // the first may remain.
        EXPECT_TRUE(device.Rtsp().WaitForPlayers(2));
        EXPECT_EQ(FindPortPair(audioPort), 0);
        Fail(failing, g_time);
        RunInside([=, this] {
            EXPECT_EQ(QX_StopRealPlay(play), QX_OK);
            EXPECT_TRUE(QX_AudioBroadcastDelDev(session));
        });
        EXPECT_TRUE(device.Rtsp().WaitForPlayers(1));
        // The port may come free a little later, so this only polls and has nothing to repeat.
        ExpectSoon("a free port", [&] { return FindPortPair(audioPort) != 0; }, [] {});
    }
    void CleanUp()
    {
        EXPECT_EQ(InLibrary([&] { return QX_Cleanup(); }), QX_OK);
        EndFailures();
        // The cleanup has ended the session too, so the library is started again and Begin opens a
        // new one for the checks that follow.
        ASSERT_TRUE(QX_Startup(2));
        Begin();
    }

protected:
    void SetUp() override
    {
        firmware = testing::TempDir() + "memory_" + std::to_string(getpid());
        std::ofstream(firmware) << string(40000, 'f');
        device.Answer("test.ask", R"({"text":"an answer that is too long to stand inside its value"})");
        device.Answer("RecordUpdater.get", R"({"recno":7})");
        device.SetEncryption({"AES"});
        for (const char* method : {"upgrader.prepare", "upgrader.appendData", "upgrader.execute", "upgrader.cancel",
                                   "VideoTalkPeer.invite", "VideoTalkPeer.attachState"})
            device.Answer(method);
        // copy writes no terminator. The rest of the structure is zero from its initialisation,
        // and one character less than the size keeps the last zero.
        device.Rtsp().Url().copy(url.szUrl, sizeof(url.szUrl) - 1);
        // Has to come before the library starts: threads that first allocate from here on count as
        // the library's.
        g_libraryStarts = true;
        SessionTest::SetUp();
        Begin();
    }
    void TearDown() override
    {
        SessionTest::TearDown();
        g_libraryStarts = false;
        std::filesystem::remove(firmware);
    }

    // A session that is used before and after each shortage.
    void Begin()
    {
        session = Login(Watched());
        ASSERT_NE(session, 0);
        QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_DATA_ONLY, nullptr);
        const QX_BroadcastAddressParam address{sizeof(address), "127.0.0.1", audioPort, audioPort};
        QX_SetDeviceMode(session, QX_DEVICE_MODE_BROADCAST_ADDRESS, &address);
        // These handles are not kept, but ExpectAllWorks depends on both: its events arrive
        // through the subscription and its frames through the view.
        ASSERT_NE(Listen(), 0);
        ASSERT_NE(Play(session), 0);
        ExpectAllWorks();
    }

    QX_LoginParam Watched()
    {
        QX_LoginParam param = Param();
        param.bAutoReconnect = TRUE;
        param.dwUser = reinterpret_cast<uint64_t>(this);
        param.cbDisconnect = [](QX_HANDLE, BOOL connected, const char*, int32_t, uint64_t user) {
            const As test(Side::Test);
            reinterpret_cast<Memory*>(user)->changes.Add(connected);
        };
        return param;
    }
    QX_HANDLE Listen()
    {
        QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}};
        param.dwUser = reinterpret_cast<uint64_t>(this);
        param.cbEvent = [](QX_HANDLE, const char*, const QX_EventStreamRecord* event, uint64_t user) {
            Memory& test = *reinterpret_cast<Memory*>(user);
            // The exchange takes the function out, so it runs once even though ExpectEvents may
            // send its event many times.
            if (const auto* const run = test.runInside.exchange(nullptr)) (*run)();
            // Set only after the function has returned, so whoever waits for this number waits for
            // the function as well.
            test.lastEvent = event->nIndex;
        };
        return QX_Subscribe(session, &param, nullptr, 2000);
    }
    QX_HANDLE Play(QX_HANDLE on)
    {
        const auto frame = [](QX_HANDLE, const char*, int32_t, int32_t, uint64_t user) {
            ++reinterpret_cast<Memory*>(user)->frames;
            return 0;
        };
        const QX_RealPlayParam param{sizeof(param), &url, frame, reinterpret_cast<uint64_t>(this)};
        return QX_RealPlay(on, &param, nullptr);
    }
    static bool Asks(QX_HANDLE on, const string& request, int waitTime)
    {
        char answer[4096];
        const QX_TransmitInParam in{sizeof(in), request.data(), int(request.size()), nullptr, 0, TRUE};
        QX_TransmitOutParam out{sizeof(out), answer, sizeof(answer)};
        return QX_TransmitInfo(on, &in, &out, waitTime);
    }

    // 0: it has failed.
    static void ExpectWorkingSession(QX_HANDLE other)
    {
        if (other == 0) return;
        EXPECT_TRUE(Asks(other, kSecret, 0)) << std::hex << QX_GetLastError();
        QX_Logout(other);
    }
    template <class Done, class Again>
    static void ExpectSoon(const char* what, Done&& done, Again&& again)
    {
        const auto end = Clock::now() + 60s;
        // Repeats the action every 2 ms for up to a minute, since a single event or frame may be
        // lost to the shortage.
        for (; !done() && Clock::now() < end; std::this_thread::sleep_for(2ms)) again();
        EXPECT_TRUE(done()) << what;
    }
    void ExpectEvents()
    {
        // A new number for each call, so that a late repeat of an earlier event does not pass for
        // this one.
        ++event;
        ExpectSoon("an event", [&] { return lastEvent == event; }, [&] { device.Event("AlarmLocal", "Start", event); });
    }
    // In the callback of an event.
    void RunInside(const std::function<void()>& run)
    {
        // Only the address is stored, so the function has to live until ExpectEvents returns. The
        // failures end after that, so they can strike inside the callback.
        runInside = &run;
        ExpectEvents();
        EndFailures();
    }
    // To be called after EndFailures, because the library's own threads take part in all of this.
    void ExpectAllWorks()
    {
        EXPECT_TRUE(Asks(session, kAsk, 0)) << std::hex << QX_GetLastError();
        EXPECT_TRUE(Asks(session, kSecret, 0)) << std::hex << QX_GetLastError();
        ExpectEvents();
        ExpectSoon(
            "a frame", [&, before = int(frames)] { return frames != before; }, [&] { device.Rtsp().Push("frame"); });
    }

    QX_HANDLE session = 0;
    string firmware;
    QX_RealPlayUrl url{sizeof(url)};
    const int audioPort = FreePortPair();
    int event = 0;
    std::atomic<const std::function<void()>*> runInside{nullptr};
    std::atomic<int> lastEvent{0}, frames{0};
    Reports<BOOL> changes;
};

struct Scenario
{
    const char* name;
    void (Memory::*run)();
    // The distance between the allocations that are tried: 13 tries 1, 14, 27 and so on, while 1
    // leaves none out.
    int step = 13;
};
// The name also becomes part of the test's name, so it has to be unique and made of letters,
// digits or underscores.
void PrintTo(const Scenario& scenario, std::ostream* out)
{
    *out << scenario.name;
}

const Scenario kScenarios[] = {
    {"Login", &Memory::LogIn},
    {"BackgroundLogin", &Memory::LogInBehind},
    {"Request", &Memory::Ask},
    {"Subscription", &Memory::Subscribe, 1},
    {"LiveView", &Memory::Watch, 4},
    {"Talk", &Memory::Talk},
    {"Broadcast", &Memory::Broadcast, 3},
    {"Upgrade", &Memory::Upgrade},
    {"LostLink", &Memory::LoseLink, 23},  // a second or two each
    {"StopInside", &Memory::StopInside, 3},
    {"LogOutInside", &Memory::LogOutInside, 3},
    {"Cleanup", &Memory::CleanUp, 5},
};

}  // namespace

TEST_P(Memory, MayBeShortForAMoment)
{
    for (const auto time : {0ms, 100ms}) {
        bool met = true;  // else the scenario allocates no more than that
        for (long failing = 1; met && !HasFailure(); failing += kEach ? 1 : GetParam().step) {
            SCOPED_TRACE("allocation " + std::to_string(failing) + (time > 0ms ? " and those that follow" : ""));
            Fail(failing, time);
            (this->*GetParam().run)();
            // A scenario with 30 allocations and a step of 13 meets 1, 14 and 27; at 40 nothing
            // has failed, and the round ends.
            met = EndFailures() >= failing;
            ExpectAllWorks();
        }
    }
}

INSTANTIATE_TEST_SUITE_P(, Memory, testing::ValuesIn(kScenarios), testing::PrintToStringParamName());

TEST(Documents, LoseOnlyWhatTheyReadWithoutMemory)
{
    string text = "[0";
    // With the leading 0 this makes the 3001 elements that read expects.
    for (int i = 0; i < 3000; ++i) text += ",\"" + string(40, 'a') + "\"";  // several blocks of memory
    text += "]";
    const auto read = [&] {
        Qorlix::Json::Document document;
        return document.parse(text.data(), text.data() + text.size()) && document.root().size() == 3001;
    };
    std::list<Qorlix::Json::Document> others;
    for (long failing = 1, made = 1; made >= failing; ++failing) {
        others.emplace_back();  // takes the memory that was kept
        Fail(failing, 0ms);
        bool thrown = false;
        try {
            InLibrary(read);
        } catch (const std::bad_alloc&) {
            thrown = true;
        }
        made = EndFailures();
        // The exception has to come exactly if the failing allocation was reached: a failure may
        // be neither swallowed nor invented. The last pass reaches none and ends the loop.
        EXPECT_EQ(thrown, made >= failing);
        // The same text has to be readable right after the failure.
        ASSERT_TRUE(read());
    }
    ASSERT_TRUE(read());
    // By now there is enough for one like it.
    Fail(1000, 0ms);
    InLibrary(read);
    // The number given to Fail only switches the counting on; zero means that the library's side
    // did not ask for memory even once.
    EXPECT_EQ(EndFailures(), 0);
}
