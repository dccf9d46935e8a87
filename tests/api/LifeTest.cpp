// The library in its process: stops that meet running callbacks, exceptions, exit, fork and dlclose.
#include <dlfcn.h>
#include <fcntl.h>
#include <pthread.h>
#include <sys/wait.h>

#include <atomic>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <future>
#include <set>
#include <thread>

#include "tests/Ports.h"
#include "tests/api/Session.h"
#include "tests/device/StandInMedia.h"

using namespace std::chrono_literals;
using std::string;

namespace {

// Whatever kind of callback: it tells the handle that it belongs to, where its parameters have one.
using Heard = std::function<void(QX_HANDLE handle)>;

void Tell(uint64_t user, QX_HANDLE handle)
{
    (*reinterpret_cast<Heard*>(user))(handle);
}

uint64_t User(Heard& heard)
{
    return reinterpret_cast<uint64_t>(&heard);
}

string TempFile(const char* name)
{
    return testing::TempDir() + name + std::to_string(getpid());
}

QX_HANDLE Subscribe(QX_HANDLE session, Heard& heard)
{
    QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}, nullptr, User(heard)};
    param.cbEvent = [](QX_HANDLE, const char*, const QX_EventStreamRecord*, uint64_t user) { Tell(user, 0); };
    return QX_Subscribe(session, &param, nullptr, 0);
}

int32_t OnMedia(QX_HANDLE play, const char*, int32_t, int32_t, uint64_t user)
{
    Tell(user, play);
    return 0;
}

QX_RealPlayUrl UrlOf(StandInDevice& device)
{
    QX_RealPlayUrl url{sizeof(url)};
    device.Rtsp().Url().copy(url.szUrl, sizeof(url.szUrl) - 1);
    return url;
}

QX_HANDLE Play(StandInDevice& device, QX_HANDLE session, Heard& heard)
{
    const QX_RealPlayUrl url = UrlOf(device);
    const QX_RealPlayParam param{sizeof(param), &url, OnMedia, User(heard)};
    const QX_HANDLE play = QX_RealPlay(session, &param, nullptr);
    EXPECT_TRUE(device.Rtsp().WaitForPlayers(1));
    return play;
}

// Calls back on this thread.
QX_HANDLE Upload(StandInDevice& device, QX_HANDLE session, Heard& heard)
{
    device.Answer("FileManager.uploadFile");
    QX_UploadFileParam file{sizeof(file), "up", 1, "x", nullptr, User(heard)};
    file.cbProgress = [](QX_HANDLE transfer, int64_t, int64_t, int32_t, uint64_t user) { Tell(user, transfer); };
    return QX_StartUpLoadFile(session, &file, nullptr, 0);
}

// A kind of handle.
struct Kind
{
    const char* name;
    // Makes one, which calls back.
    QX_HANDLE (*start)(StandInDevice& device, QX_HANDLE session, Heard& heard);
    void (*stop)(QX_HANDLE handle);
    bool endsWithSession = true;
    const char* awaited = nullptr;  // the method that the device answers last before the handle is there
};
void PrintTo(const Kind& kind, std::ostream* out)
{
    *out << kind.name;
}

const Kind kKinds[] = {
    {"Subscription",
     [](StandInDevice& device, QX_HANDLE session, Heard& heard) {
         const QX_HANDLE subscription = Subscribe(session, heard);
         device.Event("AlarmLocal", "Start");
         return subscription;
     },
     [](QX_HANDLE handle) { QX_StopSubscribe(handle); }, true, "eventManager.attach"},
    {"LiveView",
     [](StandInDevice& device, QX_HANDLE session, Heard& heard) {
         const QX_HANDLE play = Play(device, session, heard);
         device.Rtsp().Push("one frame");
         return play;
     },
     [](QX_HANDLE handle) { QX_StopRealPlay(handle); }},
    {"LiveTask",
     [](StandInDevice& device, QX_HANDLE session, Heard& heard) {
         const QX_RealPlayUrl url = UrlOf(device);
         QX_AsynRealPlayParam param{.dwSize = sizeof(param), .pRealPlayURL = &url, .cbRealDataCallBack = OnMedia};
         param.cbAsynPlayCallBack = [](QX_HANDLE task, QX_HANDLE, QX_HANDLE, int32_t, int32_t, uint64_t user) {
             Tell(user, task);
         };
         param.dwAsynUser = User(heard);
         QX_SizeOnlyRecord out{sizeof(out)};
         return QX_AsynRealPlay(session, &param, &out, 0);
     },
     [](QX_HANDLE handle) { QX_StopAsynRealPlay(handle); }, false},
    {"Talk",
     [](StandInDevice& device, QX_HANDLE session, Heard& heard) {
         device.Answer("VideoTalkPeer.invite");
         device.Answer("VideoTalkPeer.attachState");
         QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_DATA_ONLY, nullptr);
         QX_TalkStartParam param{.dwSize = sizeof(param), .nAudioPort = FreePortPair(), .dwUser = User(heard)};
         param.cbTalkData = [](QX_HANDLE talk, int32_t, const char*, int32_t, int32_t, uint64_t user) {
             Tell(user, talk);
         };
         const QX_HANDLE talk = QX_StartTalk(session, &param, 1);
         if (talk == 0) return talk;
         device.NotifyCallback(device.LastCall("VideoTalkPeer.attachState").params["proc"].asUInt(),
                               R"({"state":{"State":"Ringing"}})", "client.notifyTalkState");
         return talk;
     },
     [](QX_HANDLE handle) { QX_StopTalk(handle); }, true, "VideoTalkPeer.listMethod"},
    {"Login",
     [](StandInDevice& device, QX_HANDLE, Heard& heard) {
         QX_StartLoginParam param{sizeof(param), "127.0.0.1", device.Port(), "admin", "secret"};
         param.cbLoginResult = [](QX_HANDLE session, const char*, int32_t, BOOL, const QX_LoginResult*, uint64_t user) {
             Tell(user, session);
         };
         param.dwLoginResultUser = User(heard);
         QX_SizeOnlyRecord out{sizeof(out)};
         return QX_StartLogin(&param, &out);
     },
     [](QX_HANDLE handle) { QX_StopLogin(handle); }, false},
    {"Upload", Upload, [](QX_HANDLE handle) { QX_StopUpLoadFile(handle, nullptr); }, true, "FileManager.uploadFile"},
    {"Download",
     [](StandInDevice& device, QX_HANDLE session, Heard& heard) {
         device.Answer("FileManager.downloadFile", {DeviceJson(R"({"fileLength":4})"), "data"});
         QX_DownloadFileParam file{.dwSize = sizeof(file), .szFileName = "down", .dwDataUser = User(heard)};
         file.cbData = [](QX_HANDLE transfer, const char*, int32_t, int32_t, uint64_t user) { Tell(user, transfer); };
         return QX_StartDownLoadFile(session, &file, nullptr, 0);
     },
     [](QX_HANDLE handle) { QX_StopDownLoadFile(handle, nullptr); }, true, "FileManager.downloadFile"},
    {"Upgrade",
     [](StandInDevice& device, QX_HANDLE session, Heard& heard) {
         for (const char* method : {"prepare", "appendData", "execute"}) device.Answer(string("upgrader.") + method);
         QX_StartUpgradeParam param{sizeof(param), nullptr, nullptr, User(heard)};
         static const struct Firmware
         {
             Firmware() { std::ofstream(path) << "firmware"; }
             ~Firmware() { std::filesystem::remove(path); }
             const string path = TempFile("firmware_");
         } firmware;
         param.pszFileName = firmware.path.c_str();
         param.cbProgress = [](QX_HANDLE, const QX_UpgradeProgressInfo* progress, uint64_t user) {
             if (progress->emState == QX_UPGRADE_SUCCEEDED) Tell(user, progress->hUpgrade);
         };
         const QX_HANDLE upgrade = QX_StartUpgrade(session, &param, nullptr, 0);
         if (upgrade != 0) QX_ExecuteUpgrade(upgrade);
         return upgrade;
     },
     [](QX_HANDLE handle) { QX_StopUpgrade(handle); }, true, "upgrader.prepare"},
};

class Life : public SessionTest
{
protected:
    // Runs `work` inside a callback of the library, on this thread.
    void InACallback(Heard work)
    {
        const QX_HANDLE other = Login();
        Upload(device, other, work);
        QX_Logout(other);
    }
};

class EachHandle : public Life, public testing::WithParamInterface<Kind>
{
protected:
    using Stop = std::function<void(QX_HANDLE session, QX_HANDLE handle)>;

    // The handle's callback does `inside` and then stays for a while; meanwhile `outside` must not return.
    void ExpectToWait(const Stop& inside, const Stop& outside)
    {
        const QX_HANDLE session = Login();
        std::promise<QX_HANDLE> started, entered;
        std::promise<void> stopping;
        std::atomic<bool> called = false, returned = false;
        Heard heard = [&](QX_HANDLE handle) {
            if (called.exchange(true)) return;
            if (handle == 0) handle = started.get_future().get();
            if (inside) inside(session, handle);
            entered.set_value(handle);
            stopping.get_future().wait();
            std::this_thread::sleep_for(50ms);
            returned = true;
        };
        std::jthread starter([&] { started.set_value(GetParam().start(device, session, heard)); });
        const QX_HANDLE handle = entered.get_future().get();
        stopping.set_value();
        outside(session, handle);
        EXPECT_TRUE(returned);
        starter.join();
        QX_Logout(session);
        EXPECT_TRUE(device.Rtsp().WaitForPlayers(0));
    }

    const Stop stop = [](QX_HANDLE, QX_HANDLE handle) { GetParam().stop(handle); };
    const Stop logOut = [](QX_HANDLE session, QX_HANDLE) { QX_Logout(session); };
    Stop InAnotherCallback(const Stop& end)
    {
        return
            [=, this](QX_HANDLE session, QX_HANDLE handle) { InACallback([&](QX_HANDLE) { end(session, handle); }); };
    }
};

}  // namespace

TEST_P(EachHandle, AStopInsideAnotherCallbackWaits)
{
    ExpectToWait(nullptr, InAnotherCallback(stop));
    if (GetParam().endsWithSession) ExpectToWait(nullptr, InAnotherCallback(logOut));
}

TEST_P(EachHandle, AStopWaitsForTheCallbackThatHasStoppedItself)
{
    ExpectToWait(stop, stop);
    if (!GetParam().endsWithSession) return;
    ExpectToWait(stop, logOut);
    ExpectToWait(logOut, stop);
    ExpectToWait(logOut, InAnotherCallback(logOut));
}

TEST_P(EachHandle, ALogoutInsideACallbackRefusesWhatIsBeingMade)
{
    const char* const awaited = GetParam().awaited;
    if (!awaited) return;
    const QX_HANDLE session = Login();
    std::atomic<int> calls = 0;
    Heard heard = [&](QX_HANDLE) { ++calls; };
    std::promise<void> loggedOut;
    std::jthread starter;
    InACallback([&](QX_HANDLE) {
        const int before = device.CallCount(awaited);
        device.Next(DeviceFault::Change([&](auto&) { loggedOut.get_future().wait(); }), awaited);
        starter = std::jthread([&] {
            EXPECT_EQ(GetParam().start(device, session, heard), 0);
            EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
        });
        EXPECT_TRUE(device.WaitForCall(awaited, before + 1));
        QX_Logout(session);
        loggedOut.set_value();
    });
    starter.join();
    QX_Logout(session);  // waits for the end of the other one
    EXPECT_EQ(calls, 0);
}

TEST_P(EachHandle, ACallbackMayThrow)
{
    const QX_HANDLE session = Login();
    Reports<int> calls;
    Heard heard = [&](QX_HANDLE) {
        calls.Add(0);
        throw std::bad_alloc();
    };
    const QX_HANDLE handle = GetParam().start(device, session, heard);
    EXPECT_NE(handle, 0);
    EXPECT_FALSE(calls.Wait(1).empty());
    GetParam().stop(handle);
    EXPECT_EQ(QX_Cleanup(), QX_OK);
}

INSTANTIATE_TEST_SUITE_P(, EachHandle, testing::ValuesIn(kKinds), testing::PrintToStringParamName());

TEST_F(Life, ALogoutBesideACleanupWaitsForItsSession)
{
    const QX_HANDLE busy = Login(), playing = Login();
    std::atomic<int> frames = 0;
    Heard heard = [&](QX_HANDLE) { ++frames; };
    Play(device, playing, heard);
    device.Rtsp().Stream("one frame after the other");

    std::promise<void> calling, loggingOut;
    Heard call = [&](QX_HANDLE) {
        calling.set_value();
        loggingOut.get_future().wait();
        std::this_thread::sleep_for(100ms);
    };
    std::jthread caller([&] { Upload(device, busy, call); });
    calling.get_future().wait();
    std::jthread cleaner(QX_Cleanup);
    while (QX_GetStatiscFlux(playing, 0) != 0xFFFFFFFF) std::this_thread::sleep_for(1ms);
    loggingOut.set_value();
    QX_Logout(playing);
    const int before = frames;
    cleaner.join();
    EXPECT_EQ(frames, before);
}

TEST_F(Life, ALogoutInsideACallbackEndsTheSessionAtOnce)
{
    const QX_HANDLE session = Login();
    Reports<bool> ended;
    Heard heard = [&](QX_HANDLE) {
        QX_Logout(session);
        ended.Add(device.WaitForCall("global.logout", 1, 10000) && device.WaitForConnections(0, 10000));
    };
    Subscribe(session, heard);
    device.Event("AlarmLocal", "Start");
    EXPECT_EQ(ended.Wait(1), std::vector{true});
}

TEST_F(Life, AThreadThatIsCancelledInACallFinishesIt)
{
    const QX_HANDLE session = Login();
    device.Answer("test.ask");
    std::promise<void> cancelled;
    device.Next(DeviceFault::Change([&](auto&) { cancelled.get_future().wait(); }), "test.ask");
    string answer;
    int after = PTHREAD_CANCEL_DISABLE;
    std::thread caller([&] {
        answer = Transmit(session, R"({"method":"test.ask"})");
        pthread_setcancelstate(PTHREAD_CANCEL_DISABLE, &after);
    });
    EXPECT_TRUE(device.WaitForCall("test.ask"));
    pthread_cancel(caller.native_handle());
    cancelled.set_value();
    caller.join();
    EXPECT_NE(answer, "");
    EXPECT_EQ(after, PTHREAD_CANCEL_ENABLE);
}

TEST_F(Life, ACallFailsWhenNoThreadCanBeMade)
{
    Heard heard = [](QX_HANDLE) {};
    const QX_HANDLE play = Play(device, Login(), heard);
    const QX_SaveRealDataParam param{sizeof(param), "/dev/null"};
    pthread_attr_t usual, huge;
    pthread_getattr_default_np(&usual);
    pthread_attr_init(&huge);
    pthread_attr_setstacksize(&huge, size_t{1} << 50);
    pthread_setattr_default_np(&huge);
    EXPECT_FALSE(QX_SaveRealData(play, &param));
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_MEMORY);
    pthread_setattr_default_np(&usual);
    EXPECT_TRUE(QX_SaveRealData(play, &param));
}

// What the library adds to the process while it does everything at once.
TEST_F(Life, TheApplicationKeepsItsSignalsAndItsDescriptors)
{
    const auto names = [](const char* folder) {
        std::set<string> found;
        for (const auto& entry : std::filesystem::directory_iterator(folder)) found.insert(entry.path().filename());
        return found;
    };
    ASSERT_EQ(QX_Cleanup(), QX_OK);
    device.Rtsp();
    const auto threads = names("/proc/self/task"), descriptors = names("/proc/self/fd");
    ASSERT_TRUE(QX_Startup(2));
    SetTimes();
    QX_LogSettings log{sizeof(log), 1};
    TempFile("life_log_").copy(log.szFilePath, sizeof(log.szFilePath) - 1);
    ASSERT_TRUE(QX_LogOpen(&log));

    const QX_HANDLE session = Login();
    Heard heard = [](QX_HANDLE) {};
    const QX_SaveRealDataParam recording{sizeof(recording), "/dev/null"};
    EXPECT_TRUE(QX_SaveRealData(Play(device, session, heard), &recording));
    std::promise<void> sending, looked;
    device.Next(DeviceFault::Change([&](auto&) {
                    sending.set_value();
                    looked.get_future().wait();
                }),
                "upgrader.appendData");
    for (const Kind& kind : kKinds) kind.start(device, session, heard);
    sending.get_future().wait();

    int seen = 0;
    for (const string& thread : names("/proc/self/task")) {
        std::ifstream status("/proc/self/task/" + thread + "/status");
        string line;
        while (std::getline(status, line) && !line.starts_with("SigBlk:")) {
        }
        if (threads.contains(thread) || line.empty()) continue;
        const uint64_t blocked = std::stoull(line.substr(7), nullptr, 16);
        for (int signal : {SIGTERM, SIGINT, SIGCHLD, SIGXFSZ}) EXPECT_TRUE(blocked >> (signal - 1) & 1) << signal;
        for (int signal : {SIGSEGV, SIGABRT, SIGPROF}) EXPECT_FALSE(blocked >> (signal - 1) & 1) << signal;
        ++seen;
    }
    EXPECT_GT(seen, 10);
    for (const string& descriptor : names("/proc/self/fd")) {
        if (descriptors.contains(descriptor)) continue;
        std::error_code gone;
        const auto file = std::filesystem::read_symlink("/proc/self/fd/" + descriptor, gone);
        EXPECT_NE(fcntl(std::stoi(descriptor), F_GETFD), 0) << "a program that is started gets " << file;
    }
    looked.set_value();
    EXPECT_EQ(QX_Cleanup(), QX_OK);  // before what the callbacks use is gone
    EXPECT_TRUE(QX_LogClose());
    std::filesystem::remove(log.szFilePath);
}

// ---- The end of a process. Each runs in a process of its own. ----

namespace {

struct Process
{
    Process()
    {
        QX_Startup(2);
        const QX_NetworkParam times{sizeof(times), 60000, 60000, 1, 60000, 0};
        QX_SetNetworkParam(&times);
        const QX_LoginParam param{.dwSize = sizeof(param),
                                  .pszAddress = "127.0.0.1",
                                  .nPort = device.Port(),
                                  .pszUserName = "admin",
                                  .pszPassword = "secret"};
        QX_LoginResult result{sizeof(result)};
        session = QX_Login(&param, &result);
    }

    bool HearsAnEvent()
    {
        const size_t before = calls.Wait(0).size();
        device.Event("AlarmLocal", "Start");
        return calls.Wait(before + 1).size() > before;
    }

    StandInDevice device;
    QX_HANDLE session;
    Reports<int> calls;
    Heard heard = [this](QX_HANDLE) { calls.Add(0); };
};
Process* process;  // stays until the very end

void ExitWhileEventsArrive()
{
    process = new Process;
    // Runs when all that the first event has made is destroyed, and the library not yet stopped.
    atexit([] {
        if (!process->HearsAnEvent()) _exit(1);
    });
    Subscribe(process->session, process->heard);
    exit(process->HearsAnEvent() ? 7 : 2);
}

// A global object's destructor or an exit handler from before the start-up comes after what the library does at exit.
void UseTheSessionInAnOldExitHandler()
{
    static std::promise<void> entered, cleaningUp;
    static std::atomic<bool> returned = false;
    atexit([] {
        if (Upload(process->device, process->session, process->heard) == 0) _exit(1);
        cleaningUp.set_value();
        if (QX_Cleanup() != QX_OK || !returned) _exit(2);
        if (process->device.CallCount("global.logout") != 1) _exit(3);
        _exit(process->calls.Wait(1).size() == 1 ? 7 : 4);  // the upload has called nobody
    });
    process = new Process;
    process->heard = [](QX_HANDLE) {
        process->calls.Add(0);
        entered.set_value();
        cleaningUp.get_future().wait();
        std::this_thread::sleep_for(50ms);
        returned = true;
    };
    Subscribe(process->session, process->heard);
    process->device.Event("AlarmLocal", "Start");
    entered.get_future().wait();
    exit(5);
}

void ForkAndExit()
{
    static pid_t child = -1;
    // After the library's turn, and before the sanitizers miss the parent's threads.
    atexit([] {
        if (child == 0) _exit(7);
    });
    process = new Process;
    Subscribe(process->session, process->heard);
    if ((child = fork()) == 0) {
        QX_Logout(process->session);
        if (QX_Cleanup() != QX_ERROR_STARTUP) _exit(1);
        exit(0);
    }
    int status = 0;
    waitpid(child, &status, 0);
    exit(WIFEXITED(status) && process->HearsAnEvent() ? WEXITSTATUS(status) : 2);
}

void UnloadWhileRunning()
{
    // The library that this program is linked with would stay in any case.
    Dl_info linked;
    dladdr(reinterpret_cast<void*>(&QX_Startup), &linked);
    const string path = TempFile("library_");
    std::filesystem::copy_file(linked.dli_fname, path);
    void* const library = dlopen(path.c_str(), RTLD_NOW);
    reinterpret_cast<decltype(&QX_Startup)>(dlsym(library, "QX_Startup"))(1);
    dlclose(library);
    const bool stays = dlopen(path.c_str(), RTLD_NOW | RTLD_NOLOAD);
    std::filesystem::remove(path);
    exit(stays ? 7 : 1);
}

}  // namespace

TEST(LifeDeathTest, ExitForkAndUnloadHarmNobody)
{
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    EXPECT_EXIT(ExitWhileEventsArrive(), testing::ExitedWithCode(7), "^$");
    EXPECT_EXIT(UseTheSessionInAnOldExitHandler(), testing::ExitedWithCode(7), "^$");
    EXPECT_EXIT(ForkAndExit(), testing::ExitedWithCode(7), "^$");
    EXPECT_EXIT(UnloadWhileRunning(), testing::ExitedWithCode(7), "^$");
}
