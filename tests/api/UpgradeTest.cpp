#include <atomic>
#include <filesystem>
#include <fstream>
#include <thread>

#include "tests/api/LoggedIn.h"

using namespace std::chrono_literals;
using std::string;

namespace {

constexpr int kPiece = 16384;

struct Progress
{
    int state, percent;
    uint32_t sent;
    bool operator==(const Progress&) const = default;
};
void PrintTo(const Progress& progress, std::ostream* out)
{
    *out << "state " << progress.state << ", " << progress.percent << "%, " << progress.sent << " bytes";
}

class Upgrade : public LoggedInTest
{
protected:
    void SetUp() override
    {
        LoggedInTest::SetUp();
        for (const char* method : {"prepare", "appendData", "execute", "cancel"})
            device.Answer(string("upgrader.") + method);
        // A long path, which must reach the sender whole.
        const string name = "upgrade_" + std::to_string(getpid());
        folder = std::filesystem::path(testing::TempDir()) / name / string(150, 'a') / string(150, 'b');
        std::filesystem::create_directories(folder);
        path = folder / "firmware";
        MakeFile(3 * kPiece);
    }
    void TearDown() override
    {
        LoggedInTest::TearDown();
        std::filesystem::remove_all(folder.parent_path().parent_path());
    }

    void MakeFile(int size)
    {
        firmware.resize(size);
        for (int i = 0; i < size; ++i) firmware[i] = char(i * 7 + i / 251);
        std::ofstream(path, std::ios::binary) << firmware;
    }

    static void Report(QX_HANDLE, const QX_UpgradeProgressInfo* progress, uint64_t user)
    {
        EXPECT_STREQ(progress->szFileName, "");
        EXPECT_NE(progress->hUpgrade, 0);
        EXPECT_NE(progress->nTotalSize, 0u);
        reinterpret_cast<Reports<Progress>*>(user)->Add({progress->emState, progress->nPercent, progress->nSentSize});
    }
    QX_HANDLE Start(QX_UpgradeProgressCallback callback, void* user, int waitTime = 0) const
    {
        const QX_StartUpgradeParam param{sizeof(param), path.c_str(), callback, reinterpret_cast<uint64_t>(user)};
        return QX_StartUpgrade(session, &param, nullptr, waitTime);
    }
    QX_HANDLE Start() { return Start(Report, &reports); }

    string Received() const
    {
        string received;
        for (const DeviceCall& call : device.Calls("upgrader.appendData")) received += call.binary;
        return received;
    }

    std::filesystem::path folder, path;
    string firmware;
    Reports<Progress> reports;
};

const Progress kPrepared{QX_UPGRADE_PREPARING, 0, 0};

}  // namespace

TEST_F(Upgrade, SendsTheWholeFile)
{
    const QX_HANDLE upgrade = Start();
    ASSERT_NE(upgrade, 0);
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    const std::vector<Progress> expected = {kPrepared,
                                            {QX_UPGRADE_DOWNLOADING, 33, kPiece},
                                            {QX_UPGRADE_DOWNLOADING, 66, 2 * kPiece},
                                            {QX_UPGRADE_DOWNLOADING, 99, 3 * kPiece},
                                            {QX_UPGRADE_SUCCEEDED, 100, 3 * kPiece}};
    EXPECT_EQ(reports.Wait(5), expected);
    EXPECT_EQ(Received(), firmware);
    const DeviceCall last = device.LastCall("upgrader.appendData");
    EXPECT_EQ(last.params["length"].asInt(), kPiece);
    EXPECT_EQ(last.params["totalLength"].asInt(), 3 * kPiece);
    EXPECT_EQ(last.object, device.LastCall("upgrader.execute").object);

    EXPECT_EQ(ErrorOf(QX_StopUpgrade(upgrade)), QX_ERROR_FAILED);  // nothing to cancel
    EXPECT_TRUE(device.WaitForCall("upgrader.destroy"));
    EXPECT_EQ(device.CallCount("upgrader.cancel"), 0);
    EXPECT_EQ(ErrorOf(QX_ExecuteUpgrade(upgrade)), QX_ERROR_FAILED);
    for (const QX_HANDLE unknown : {QX_HANDLE{0}, session}) {
        EXPECT_EQ(ErrorOf(QX_ExecuteUpgrade(unknown)), QX_ERROR_HANDLE);
        EXPECT_EQ(ErrorOf(QX_StopUpgrade(unknown)), QX_ERROR_HANDLE);
    }
}

TEST_F(Upgrade, SaysThatItHasFailed)
{
    struct Case
    {
        const char* name;
        std::function<void()> breakIt;
        Progress last;
    };
    const Progress nothingSent{QX_UPGRADE_FAILED, 0, 0};
    const Case cases[] = {
        {"piece refused",
         [&] {
             device.AnswerOnce("upgrader.appendData", {});
             device.AnswerOnce("upgrader.appendData", DeviceReply::Error(1));
         },
         {QX_UPGRADE_FAILED, 33, kPiece}},
        {"link lost", [&] { device.Next(DeviceFault::Cut(), "upgrader.appendData"); }, nothingSent},
        {"file cut short",
         [&] { std::filesystem::resize_file(path, 2 * kPiece); },
         {QX_UPGRADE_FAILED, 66, 2 * kPiece}},
        {"file grown",
         [&] { std::filesystem::resize_file(path, 3 * kPiece + 1); },
         {QX_UPGRADE_FAILED, 99, 3 * kPiece}},
        {"file gone", [&] { std::filesystem::remove(path); }, nothingSent},
        {"firmware refused",
         [&] { device.AnswerOnce("upgrader.execute", DeviceReply::Error(1)); },
         {QX_UPGRADE_INVALID, 0, 3 * kPiece}},
        // The device may be installing it.
        {"order unanswered",
         [&] { device.Next(DeviceFault::Cut(), "upgrader.execute"); },
         {QX_UPGRADE_UPGRADING, 99, 3 * kPiece}},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        MakeFile(3 * kPiece);
        session = Login();
        device.ClearCalls();
        Reports<Progress> mine;
        const QX_HANDLE upgrade = Start(Report, &mine);
        c.breakIt();
        EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
        const size_t count = 2 + c.last.sent / kPiece;
        const auto heard = mine.Wait(count);
        ASSERT_EQ(heard.size(), count);
        EXPECT_EQ(heard.back(), c.last);
        EXPECT_EQ(device.CallCount("upgrader.execute"), c.last.state != QX_UPGRADE_FAILED);
        QX_Logout(session);
        EXPECT_EQ(mine.Wait(0).size(), count);
    }
}

TEST_F(Upgrade, BeginsAnewAfterAFailure)
{
    device.AnswerOnce("upgrader.appendData", {});
    device.AnswerOnce("upgrader.appendData", DeviceReply::Error(1));
    const QX_HANDLE upgrade = Start();
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    ASSERT_EQ(reports.Wait(3).back().state, QX_UPGRADE_FAILED);
    device.ClearCalls();
    while (!QX_ExecuteUpgrade(upgrade)) std::this_thread::yield();  // the first sender may still be ending
    EXPECT_EQ(reports.Wait(7).back(), (Progress{QX_UPGRADE_SUCCEEDED, 100, 3 * kPiece}));
    EXPECT_EQ(device.CallCount("upgrader.prepare"), 1);
    EXPECT_EQ(Received(), firmware);
}

TEST_F(Upgrade, WaitsForEachAnswerAsItsStartSays)
{
    SetTimes(50);
    device.Next(DeviceFault::Delay(300), "upgrader.appendData");  // the device erases its memory
    QX_HANDLE upgrade = Start(Report, &reports, 60000);
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    EXPECT_EQ(reports.Wait(5).back().state, QX_UPGRADE_SUCCEEDED);

    SetTimes();
    device.Next(DeviceFault::Drop(), "upgrader.execute");
    upgrade = Start(Report, &reports, 500);
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    EXPECT_EQ(reports.Wait(10, 30000).back().state, QX_UPGRADE_UPGRADING);
}

TEST_F(Upgrade, EndsWithALostLink)
{
    for (const BOOL reconnects : {FALSE, TRUE}) {
        QX_Logout(session);  // one callback hears of all sessions
        Reports<BOOL> links;
        QX_LoginParam login = Param();
        login.bAutoReconnect = reconnects;
        login.cbDisconnect = [](QX_HANDLE, BOOL connected, const char*, int32_t, uint64_t user) {
            reinterpret_cast<Reports<BOOL>*>(user)->Add(connected);
        };
        login.dwUser = reinterpret_cast<uint64_t>(&links);
        session = Login(login);
        const QX_HANDLE upgrade = Start();
        const size_t heard = reports.Wait(0).size();
        device.ResetLinks();
        EXPECT_EQ(links.Wait(1 + reconnects).back(), reconnects);
        EXPECT_EQ(ErrorOf(QX_ExecuteUpgrade(upgrade)), QX_ERROR_HANDLE);
        EXPECT_FALSE(QX_StopUpgrade(upgrade));
        EXPECT_EQ(reports.Wait(0).size(), heard);
    }
}

TEST_F(Upgrade, DoesNotStart)
{
    const auto expect = [&](const QX_StartUpgradeParam* param, int error, int instances) {
        EXPECT_EQ(QX_StartUpgrade(session, param, nullptr, error == QX_ERROR_TIMEOUT ? 300 : 0), 0);
        EXPECT_EQ(QX_GetLastError(), error);
        EXPECT_EQ(device.CallCount("upgrader.factory.instance"), instances);
    };
    const auto file = [&](const char* name) {
        return QX_StartUpgradeParam{sizeof(QX_StartUpgradeParam), name, Report, reinterpret_cast<uint64_t>(&reports)};
    };
    QX_StartUpgradeParam param = file(path.c_str());
    param.dwSize = 8;  // without a path
    expect(nullptr, QX_ERROR_PARAMETER, 0);
    expect(&param, QX_ERROR_PARAMETER, 0);
    param = file("/no/such/file");
    expect(&param, QX_ERROR_FILE_OPEN, 0);
    param = file(folder.c_str());
    expect(&param, QX_ERROR_FILE_OPEN, 0);
    param = file(path.c_str());
    MakeFile(0);
    expect(&param, QX_ERROR_FILE_EMPTY, 0);
    MakeFile(10);
    device.AnswerOnce("upgrader.factory.instance", DeviceReply::Error(1));
    expect(&param, QX_ERROR_FAILED, 1);
    device.AnswerOnce("upgrader.prepare", DeviceReply::Nothing());
    expect(&param, QX_ERROR_TIMEOUT, 2);
    EXPECT_TRUE(device.WaitForCall("upgrader.destroy"));
    EXPECT_EQ(reports.Wait(0).size(), 0u);
}

TEST_F(Upgrade, Stops)
{
    QX_HANDLE upgrade = Start();
    EXPECT_EQ(ErrorOf(QX_StopUpgrade(upgrade)), QX_ERROR_FAILED);
    EXPECT_TRUE(device.WaitForCall("upgrader.destroy"));
    EXPECT_EQ(device.CallCount("upgrader.cancel"), 0);

    // The second piece is on its way.
    MakeFile(100 * kPiece);
    device.On("upgrader.appendData", [this](const DeviceCall&) -> DeviceReply {
        device.Next(DeviceFault::Delay(100), "upgrader.appendData");
        return {};
    });
    upgrade = Start();
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    EXPECT_EQ(ErrorOf(QX_ExecuteUpgrade(upgrade)), QX_ERROR_FAILED);
    EXPECT_TRUE(device.WaitForCall("upgrader.appendData", 2));
    EXPECT_TRUE(QX_StopUpgrade(upgrade));
    const auto heard = reports.Wait(0);
    EXPECT_EQ(heard.back(), (Progress{QX_UPGRADE_CANCELLED, 0, 0}));
    EXPECT_TRUE(device.WaitForCall("upgrader.destroy", 2));
    const string received = Received();
    EXPECT_EQ(received, firmware.substr(0, received.size()));
    EXPECT_EQ(device.CallCount("upgrader.execute"), 0);
    EXPECT_EQ(ErrorOf(QX_StopUpgrade(upgrade)), QX_ERROR_FAILED);
    std::this_thread::sleep_for(50ms);
    EXPECT_EQ(reports.Wait(0).size(), heard.size());

    // The device does not take it back.
    device.Refuse("upgrader.cancel");
    upgrade = Start();
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    EXPECT_EQ(ErrorOf(QX_StopUpgrade(upgrade)), QX_ERROR_FAILED);
    EXPECT_NE(reports.Wait(0).back().state, QX_UPGRADE_CANCELLED);
}

TEST_F(Upgrade, TellsThatItIsCancelledAlsoWhenStoppedTwice)
{
    MakeFile(1000 * kPiece);
    device.Next(DeviceFault::Delay(200), "upgrader.cancel");
    const QX_HANDLE upgrade = Start();
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    std::thread first([&] { EXPECT_TRUE(QX_StopUpgrade(upgrade)); });
    EXPECT_TRUE(device.WaitForCall("upgrader.cancel"));
    EXPECT_EQ(ErrorOf(QX_StopUpgrade(upgrade)), QX_ERROR_FAILED);
    EXPECT_EQ(reports.Wait(0).back().state, QX_UPGRADE_CANCELLED);
    first.join();
}

TEST_F(Upgrade, CallbacksMayCallEverything)
{
    enum End
    {
        Stop,
        Logout
    };
    struct User
    {
        End end;
        int atState;
        Reports<int> states;
        Reports<BOOL> ended;
    };
    const auto callback = [](QX_HANDLE session, const QX_UpgradeProgressInfo* progress, uint64_t word) {
        User& user = *reinterpret_cast<User*>(word);
        user.states.Add(progress->emState);
        EXPECT_FALSE(progress->emState == QX_UPGRADE_CANCELLED && QX_ExecuteUpgrade(progress->hUpgrade));
        if (progress->emState != user.atState) return;
        EXPECT_FALSE(Transmit(session, R"({"method":"test.ask"})").empty());
        if (user.end == Logout) QX_Logout(session);
        user.ended.Add(user.end == Logout || QX_StopUpgrade(progress->hUpgrade));
    };
    device.Answer("test.ask");
    const std::vector<int> whole = {0, 1, 1, 1, 5}, broken = {0, 1, 6};
    struct Case
    {
        End end;
        int atState;
        std::vector<int> states;
        BOOL ended;
    };
    for (const Case& c :
         {Case{Stop, QX_UPGRADE_PREPARING, {0}, FALSE}, Case{Stop, QX_UPGRADE_DOWNLOADING, broken, TRUE},
          Case{Stop, QX_UPGRADE_SUCCEEDED, whole, FALSE}, Case{Logout, QX_UPGRADE_PREPARING, {0}, TRUE},
          Case{Logout, QX_UPGRADE_DOWNLOADING, broken, TRUE}, Case{Logout, QX_UPGRADE_SUCCEEDED, whole, TRUE}}) {
        session = Login();
        User user{c.end, c.atState, {}, {}};
        const QX_HANDLE upgrade = Start(callback, &user);
        ASSERT_NE(upgrade, 0);
        EXPECT_EQ(QX_ExecuteUpgrade(upgrade), c.atState != QX_UPGRADE_PREPARING);
        EXPECT_EQ(user.ended.Wait(1), std::vector{c.ended});
        EXPECT_EQ(user.states.Wait(c.states.size()), c.states);
        QX_Logout(session);
    }
}

TEST_F(Upgrade, AStopGivesTheStackBack)
{
    const auto mapped = [] {
        size_t pages = 0;
        std::ifstream("/proc/self/statm") >> pages;
        return pages * size_t(sysconf(_SC_PAGESIZE));
    };
    constexpr size_t kStack = 64 << 20;
    pthread_attr_t usual, large;
    pthread_getattr_default_np(&usual);
    pthread_attr_init(&large);
    pthread_attr_setstacksize(&large, kStack);
    pthread_setattr_default_np(&large);
    const size_t before = mapped();
    const auto stopAtEnd = [](QX_HANDLE, const QX_UpgradeProgressInfo* progress, uint64_t user) {
        if (progress->emState == QX_UPGRADE_SUCCEEDED) QX_StopUpgrade(progress->hUpgrade);
        Report(0, progress, user);
    };
    for (size_t i = 1; i <= 20; ++i) {
        const QX_HANDLE upgrade = Start(i % 2 ? Report : stopAtEnd, &reports);
        EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
        EXPECT_EQ(reports.Wait(5 * i).back().state, QX_UPGRADE_SUCCEEDED);
        if (i % 2) QX_StopUpgrade(upgrade);
    }
    for (int i = 0; i < 5000 && mapped() > before + 5 * kStack; ++i) std::this_thread::sleep_for(1ms);
    EXPECT_LT(mapped(), before + 5 * kStack);
    pthread_setattr_default_np(&usual);
}

TEST_F(Upgrade, ALogoutEndsIt)
{
    MakeFile(1000 * kPiece);
    device.Next(DeviceFault::Delay(50), "upgrader.appendData", 1000);
    StandInDevice other;
    other.Answer("upgrader.prepare");
    QX_LoginParam param = Param();
    param.nPort = other.Port();

    // Its callback waits for another device meanwhile.
    struct User
    {
        QX_HANDLE other;
        const char* path;
        std::atomic<int> started{0};
        Reports<int> states;
    } user{Login(param), path.c_str()};
    const auto callback = [](QX_HANDLE, const QX_UpgradeProgressInfo* progress, uint64_t word) {
        User& user = *reinterpret_cast<User*>(word);
        const QX_StartUpgradeParam param{sizeof(param), user.path};
        user.started += QX_StartUpgrade(user.other, &param, nullptr, 0) != 0;
        user.states.Add(progress->emState);
    };
    const QX_HANDLE upgrade = Start(callback, &user);
    EXPECT_TRUE(QX_ExecuteUpgrade(upgrade));
    EXPECT_TRUE(device.WaitForCall("upgrader.appendData"));
    QX_Logout(session);
    const auto states = user.states.Wait(0);
    EXPECT_EQ(states.back(), QX_UPGRADE_CANCELLED);
    EXPECT_EQ(user.started, int(states.size()));
    EXPECT_EQ(device.CallCount("upgrader.cancel"), 1);
    EXPECT_EQ(device.CallCount("upgrader.execute"), 0);
    EXPECT_EQ(ErrorOf(QX_StopUpgrade(upgrade)), QX_ERROR_HANDLE);
    QX_Logout(user.other);
}

TEST_F(Upgrade, ComeAndGoOnManyThreads)
{
    MakeFile(5 * kPiece);
    std::atomic<bool> done{false};
    std::atomic<QX_HANDLE> shared{0};
    std::thread stranger([&] {
        while (!done) {
            QX_StopUpgrade(shared);
            QX_ExecuteUpgrade(shared);
            std::this_thread::sleep_for(1ms);
        }
    });
    std::vector<std::thread> threads;
    for (int t = 0; t < 4; ++t) {
        threads.emplace_back([&, t] {
            for (int i = 0; i < 10; ++i) {
                Reports<Progress> mine;
                const QX_HANDLE own = t == 0 ? Login() : session;
                const QX_StartUpgradeParam param{sizeof(param), path.c_str(), Report,
                                                 reinterpret_cast<uint64_t>(&mine)};
                const QX_HANDLE upgrade = QX_StartUpgrade(own, &param, nullptr, 0);
                EXPECT_NE(upgrade, 0);
                if (t == 1) shared = upgrade;
                QX_ExecuteUpgrade(upgrade);
                EXPECT_TRUE(t < 2 || mine.Wait(7).back().state == QX_UPGRADE_SUCCEEDED);
                if (t == 0) QX_Logout(own);
                QX_StopUpgrade(upgrade);
            }
        });
    }
    for (auto& thread : threads) thread.join();
    done = true;
    stranger.join();
}
