#include "Utils/Log.h"

#include <fcntl.h>
#include <gtest/gtest.h>
#include <malloc.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <clocale>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <sstream>
#include <thread>

#include "Utils/LogPath.h"
#include "Utils/LogRegistry.h"
#include "Utils/LogWriter.h"

extern "C" size_t __sanitizer_get_current_allocated_bytes() __attribute__((weak));

using namespace KTTools;

namespace {

class LogTest : public testing::Test
{
protected:
    LogTest()
    {
        mkdtemp(m_directory);
        m_settings.nLevel = 3;
        SetPath("test.log");
    }
    ~LogTest() override
    {
        CloseSdkLog();
        std::filesystem::remove_all(m_directory);
    }

    void SetPath(const std::string& name) { strcpy(m_settings.szLogPath, Path(name).c_str()); }
    std::string Path(const std::string& name) const { return std::string(m_directory) + "/" + name; }

    std::string Text(const std::string& name = "test.log") const
    {
        std::ifstream file(Path(name), std::ios::binary);
        return {std::istreambuf_iterator<char>(file), {}};
    }

    // The messages alone, each in brackets.
    std::string Messages(const std::string& name = "test.log") const
    {
        std::istringstream lines(Text(name));
        std::string messages;
        for (std::string line; std::getline(lines, line);) {
            EXPECT_TRUE(line.ends_with('\r'));
            line.pop_back();
            bool begin = line.starts_with("Begin Time:");
            messages += "[" + (begin ? "Begin" : line.substr(line.find(']') + 1)) + "]";
        }
        return messages;
    }

    char m_directory[32] = "/tmp/qorlix-XXXXXX";
    LogSettings m_settings;
};

struct Received
{
    std::mutex mutex;
    std::vector<int> sequences;
    std::string last;

    static void Add(int sequence, const char* text, int length, void* user)
    {
        auto& self = *static_cast<Received*>(user);
        std::lock_guard lock(self.mutex);
        self.sequences.push_back(sequence);
        self.last.assign(text, length);
    }
    size_t Count()
    {
        std::lock_guard lock(mutex);
        return sequences.size();
    }
    void Await(size_t count)
    {
        for (int i = 0; i < 6000 && Count() < count; ++i) usleep(10000);
        EXPECT_EQ(count, Count());
    }
};

size_t AllocatedBytes()
{
    return __sanitizer_get_current_allocated_bytes ? __sanitizer_get_current_allocated_bytes() : mallinfo2().uordblks;
}

}  // namespace

TEST_F(LogTest, LineTellsWhereItComesFrom)
{
    m_settings.nTag = 7;
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    SetLogLocation("/home/build\\Utils/Some.cpp", 42, 1);
    PrintLogMessage("%s failed: %d", "this", -3);
    std::string text = Text();
    std::replace_if(text.begin(), text.begin() + 24, isdigit, '0');
    EXPECT_EQ("[0000-00-00T00:00:00.000 warn Qorlix:7 " + std::to_string(getpid()) + ":" + std::to_string(gettid()) +
                  " Some.cpp:42]this failed: -3\r\n",
              text);
    EXPECT_EQ(-5, LOG_FAIL(-5, "refused"));
    EXPECT_EQ("[this failed: -3][refused]", Messages());
}

TEST_F(LogTest, WritesNothingWithoutALogOrALocation)
{
    LOG_ERROR("before");
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    PrintLogMessage("the location was given to no log");
    EXPECT_EQ(-1, OpenSdkLog(nullptr));
    LOG_ERROR("open");
    std::thread([] { PrintLogMessage("another thread's location"); }).join();
    CloseSdkLog();
    LOG_ERROR("after");
    EXPECT_EQ("[open]", Messages());

    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    PrintLogMessage("the location was given to the log before");
    LOG_ERROR("again");
    EXPECT_EQ("[open][Begin][again]", Messages());
}

TEST_F(LogTest, FiltersByLevelAndCategory)
{
    const struct
    {
        int settingsLevel, mask, level, category;
        bool written;
    } kCases[] = {
        {0, 0, 0, 0, true},  {0, 0, 1, 0, false}, {0, 0, -1, 0, true}, {7, 0, 2, 0, true},  {-1, 0, 3, 0, false},
        {2, 4, 2, 0, false}, {2, 4, 2, 5, true},  {2, 4, 1, 0, true},  {2, 4, 3, 4, false},
    };
    for (size_t i = 0; i < std::size(kCases); ++i) {
        std::string name = std::to_string(i);
        SetPath(name);
        m_settings.nLevel = kCases[i].settingsLevel;
        m_settings.nCategoryMask = kCases[i].mask;
        ASSERT_EQ(0, OpenSdkLog(&m_settings));
        SetLogLocation("File", 1, kCases[i].level);
        PrintLogMessageCategory(kCases[i].category, "x");
        EXPECT_EQ(kCases[i].written ? "[x]" : "", Messages(name)) << i;
    }
}

TEST_F(LogTest, CutsLongMessagesAndDumps)
{
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("%s", std::string(60000, '~').c_str());
    std::string text = Text();
    EXPECT_EQ(51198, std::count(text.begin(), text.end(), '~'));

    std::vector<unsigned char> bytes(300, 0xAB);
    PrintLogHexDump(bytes.data(), 0);
    PrintLogHexDump(bytes.data(), 300);
    text = Text().substr(text.size());
    EXPECT_EQ(768u, text.size() - text.find(']') - 3);
    EXPECT_TRUE(text.ends_with("AB AB \r\n"));
}

TEST_F(LogTest, RotatesThroughNumberedFiles)
{
    m_settings.nFileSizeKB = 1;
    m_settings.nFileCount = 2;
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    for (int i = 1; i <= 5; ++i) LOG_ERROR("%d%s", i, std::string(1100, ' ').c_str());
    EXPECT_EQ('5', Messages()[8]);
    EXPECT_EQ('3', Messages("1_test.log")[8]);
    EXPECT_EQ('4', Messages("2_test.log")[8]);
    EXPECT_EQ(3, std::distance(std::filesystem::directory_iterator(m_directory), {}));
}

// Each of them as in a process of its own.
TEST_F(LogTest, SeveralProcessesMayShareAFile)
{
    LogOne first(m_settings.szLogPath, LogOne::kFile), second(m_settings.szLogPath, LogOne::kFile);
    for (LogOne* log : {&first, &second}) {
        log->SetMaxFileSize(2);
        log->SetMaxFileCount(2);
    }
    const auto print = [](LogOne& log, int number) {
        log.PrintAt(0, "File", 1, "%d%s", number, std::string(1100, ' ').c_str());
    };
    int number = 0;
    for (LogOne* log : {&first, &second, &first, &second, &second, &first}) print(*log, ++number);
    const auto numbers = [this](const std::string& name) {
        std::string found = Messages(name);
        std::erase_if(found, [](char c) { return !isdigit(c); });
        return found;
    };
    EXPECT_EQ("12", numbers("1_test.log"));
    EXPECT_EQ("34", numbers("2_test.log"));
    EXPECT_EQ("56", numbers("test.log"));
}

TEST_F(LogTest, TakesSizesBeyondFourGigabytes)
{
    m_settings.nFileSizeKB = 4194304;
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("1");
    LOG_ERROR("2");
    EXPECT_EQ("[1][2]", Messages());
}

TEST_F(LogTest, DefaultsFillTheGaps)
{
    m_settings = {};
    m_settings.nOutputMode = 3;
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    std::string directory = GetModuleDirectory() + "/sdk_log";
    EXPECT_TRUE(std::filesystem::exists(directory + "/sdk_log.log"));
    CloseSdkLog();
    std::filesystem::remove_all(directory);
}

TEST_F(LogTest, StandardOutputNeedsNoFile)
{
    m_settings.nOutputMode = 2;
    testing::internal::CaptureStdout();
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("shown");
    EXPECT_TRUE(testing::internal::GetCapturedStdout().ends_with("]shown\r\n"));
    EXPECT_TRUE(std::filesystem::is_empty(m_directory));
}

TEST_F(LogTest, FallsBackToAnotherName)
{
    std::filesystem::create_directory(Path("test.log"));
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("x");
    EXPECT_EQ("[Begin][x]", Messages("MyLog.log"));
}

TEST_F(LogTest, MarksScopesAndWritesWideText)
{
    LogOne* log = OpenLog(&m_settings);
    ASSERT_NE(nullptr, log);
    {
        FunctionTrace trace(&log, "DoIt", 9);
        LOG_INFO("inside");
    }
    PrintLogMessage("the scope is over");
    log->PrintAtW(0, "File", 1, L"%d wide", 1);
    EXPECT_EQ("[[Enter]][inside][[Leave]][1 wide]", Messages());
    EXPECT_NE(std::string::npos, Text().find("info Qorlix:0 "));
    EXPECT_NE(std::string::npos, Text().find(" DoIt:9][Enter]"));
}

TEST_F(LogTest, LeavesTheLocaleAlone)
{
    setenv("LC_ALL", "C.UTF-8", 1);
    std::string before = setlocale(LC_CTYPE, nullptr);
    std::atomic<bool> stop = false;
    std::thread watch([&] {
        while (!stop) EXPECT_EQ(before, setlocale(LC_CTYPE, nullptr));
    });
    SetPath("gr\xc3\xbc\xc3\x9f.log");
    for (int i = 0; i < 200; ++i) ASSERT_EQ(0, OpenSdkLog(&m_settings));
    stop = true;
    watch.join();
    EXPECT_EQ(L"gr\u00fc\u00df", MultiByteToWide("gr\xc3\xbc\xc3\x9f.log", 4));
    EXPECT_EQ("gr\xc3\xbc", WideToMultiByte(L"gr\u00fc\u00df", 4));
    unsetenv("LC_ALL");
}

TEST_F(LogTest, ThreadsLeaveNothingBehind)
{
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    auto run = [](int threads) {
        for (int i = 0; i < threads; ++i) std::thread([] { LOG_ERROR("x"); }).join();
        return AllocatedBytes();
    };
    size_t before = run(10);
    EXPECT_LT(run(1000), before + 10000);
}

TEST_F(LogTest, CallbackReceivesLinesAsWritten)
{
    Received received;
    m_settings.pfnLogCallback = &Received::Add;
    m_settings.pUserData = &received;
    m_settings.nLevel = 0;
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_WARN("not numbered");
    LOG_ERROR("1");
    LOG_ERROR("2");
    received.Await(2);
    CloseSdkLog();
    EXPECT_EQ((std::vector{1, 2}), received.sequences);
    EXPECT_TRUE(Text().ends_with(received.last));
    EXPECT_TRUE(received.last.ends_with("]2\r\n"));
}

TEST_F(LogTest, SlowCallbackLosesLinesBeyondAHundred)
{
    struct Slow : Received
    {
        std::mutex gate;
        std::atomic<bool> inside = false;
    } slow;
    m_settings.pfnLogCallback = [](int sequence, const char* text, int length, void* user) {
        auto& self = *static_cast<Slow*>(user);
        self.inside = true;
        std::lock_guard wait(self.gate);
        Received::Add(sequence, text, length, static_cast<Received*>(&self));
    };
    m_settings.pUserData = &slow;
    {
        std::lock_guard blocked(slow.gate);
        ASSERT_EQ(0, OpenSdkLog(&m_settings));
        LOG_ERROR("1");
        while (!slow.inside) usleep(1000);
        for (int i = 2; i <= 105; ++i) LOG_ERROR("%d", i);
    }
    slow.Await(101);
    LOG_ERROR("106");
    slow.Await(102);
    CloseSdkLog();  // waits for the callback
    EXPECT_EQ(101, slow.sequences[100]);
    EXPECT_EQ(106, slow.sequences[101]);
}

TEST_F(LogTest, CallbackMayLogAndClose)
{
    std::atomic<int> calls = 0;
    m_settings.pUserData = &calls;
    m_settings.pfnLogCallback = [](int, const char*, int, void* user) {
        ++*static_cast<std::atomic<int>*>(user);
        usleep(1000);
        LOG_ERROR("from the callback");
    };
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("x");
    while (calls < 3) usleep(1000);
    CloseSdkLog();
    int after = calls;
    usleep(20000);
    EXPECT_EQ(after, calls);

    m_settings.pfnLogCallback = [](int, const char*, int, void* user) {
        CloseSdkLog();
        *static_cast<std::atomic<int>*>(user) = -1;
    };
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("x");
    while (calls != -1) usleep(1000);
}

// A pipe that nobody reads from stands for a disk that does not answer.
TEST_F(LogTest, APlaceThatStandsStillHoldsUpNobody)
{
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    SetPath("pipe");
    ASSERT_EQ(0, mkfifo(m_settings.szLogPath, 0600));
    constexpr int kLines = 10000;
    const auto logMuch = [&] {
        OpenSdkLog(&m_settings);
        for (int i = 0; i < kLines; ++i) LOG_ERROR("%d%s", i, std::string(200, ' ').c_str());
    };
    const auto leave = [&] {
        logMuch();
        exit(7);
    };
    EXPECT_EXIT(leave(), testing::ExitedWithCode(7), "");

    const auto before = std::chrono::steady_clock::now();
    logMuch();
    SetPath("test.log");
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("elsewhere");
    EXPECT_EQ("[elsewhere]", Messages());
    EXPECT_LT(std::chrono::steady_clock::now() - before, std::chrono::seconds(10));  // not 100 ms each

    // When it goes on, nothing that has waited is lost, and the log says how many lines are missing.
    std::istringstream lines(Messages("pipe"));
    int next = 0, missing = 0;
    for (std::string line; std::getline(lines, line, ']');) {
        if (line == "[Begin") continue;
        if (const size_t told = line.find("missing here: "); told != std::string::npos) {
            missing += atoi(&line[told + 14]);
        } else {
            EXPECT_EQ(atoi(&line[1]), next++);
        }
    }
    EXPECT_GT(next, 1000);
    EXPECT_EQ(next + missing, kLines);
}

TEST_F(LogTest, ABusyLogIsWholeAgainOnceItsPlaceGoesOn)
{
    SetPath("pipe");
    ASSERT_EQ(0, mkfifo(m_settings.szLogPath, 0600));
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    std::atomic<int> logged = 0;
    std::atomic<bool> stop = false;
    std::thread busy([&] {
        for (const std::string text(50000, ' '); !stop; ++logged) LOG_ERROR("%s", text.c_str());
    });
    while (logged < 100) usleep(1000);  // more than can wait

    std::ifstream pipe(Path("pipe"));
    int whole = 0;  // lines since the last gap
    std::string line;
    for (int i = 0; i < 3000 && whole < 200 && std::getline(pipe, line); ++i) {
        whole = line.find("missing here") == std::string::npos ? whole + 1 : 0;
        usleep(300);  // slower than the lines come
    }
    EXPECT_EQ(200, whole);
    stop = true;
    busy.join();
    CloseSdkLog();
    while (std::getline(pipe, line)) continue;
}

TEST_F(LogTest, ALimitForFileSizesCostsLinesAlone)
{
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("1");
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    const rlimit small{Text().size(), usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    LOG_ERROR("2");
    LOG_ERROR("3");
    setrlimit(RLIMIT_FSIZE, &usual);
    LOG_ERROR("4");
    EXPECT_EQ("[1][4][The log could not be written. Lines that are missing here: 2]", Messages());
}

TEST_F(LogTest, AForkedChildLogsOn)
{
#ifdef __SANITIZE_THREAD__
    GTEST_SKIP() << "the thread sanitizer allows such a child no thread";
#endif
    m_settings.pfnLogCallback = [](int, const char*, int, void*) {};
    ASSERT_EQ(0, OpenSdkLog(&m_settings));
    LOG_ERROR("parent");
    for (bool closes : {false, true}) {
        const pid_t child = fork();
        if (child == 0) {
            alarm(10);
            // As daemons do; the first file that is opened then has the log's descriptor.
            if (closes) close_range(3, ~0u, 0);
            const int other = open(Path("other").c_str(), O_RDWR | O_CREAT, 0600);
            LOG_ERROR("child");
            CloseSdkLog();
            _exit(lseek(other, 0, SEEK_END) == 0 ? 7 : 1);
        }
        int status = 0;
        waitpid(child, &status, 0);
        EXPECT_EQ(7, WEXITSTATUS(status));
    }
    LOG_ERROR("parent");
    EXPECT_EQ("[parent][child][Begin][child][parent]", Messages());
}

TEST_F(LogTest, OpensAndClosesWhileOthersWrite)
{
    std::atomic<bool> stop = false;
    std::vector<std::thread> threads;
    for (int i = 0; i < 3; ++i) {
        threads.emplace_back([&] {
            while (!stop) LOG_ERROR("%s", "x");
        });
    }
    threads.emplace_back([&] {
        while (!stop) OpenSdkLog(&m_settings);
    });
    for (int i = 0; i < 50; ++i) {
        OpenSdkLog(&m_settings);
        usleep(100);
        CloseSdkLog();
    }
    stop = true;
    for (auto& thread : threads) thread.join();
}

TEST_F(LogTest, NumbersAreNeverUsedAgain)
{
    LogRegistry& registry = GetLogRegistry();
    int first, second;
    OpenLog(&m_settings);
    std::wstring name = MultiByteToWide(m_settings.szLogPath, 260);
    EXPECT_NE(nullptr, registry.FindLogByName(name, &first));
    LogOne* log = OpenLog(&m_settings);
    EXPECT_EQ(log, registry.FindLogByName(name, &second));
    EXPECT_EQ(first + 1, second);
    EXPECT_EQ(nullptr, registry.FindLogById(first));

    EXPECT_EQ(second, registry.RegisterLog(name, std::make_unique<LogOne>(LogOne::kStandardOutput)));
    registry.SelectLogById(second);
    EXPECT_EQ(log, registry.GetSelectedLog());

    CloseLogByName("unknown");
    LOG_ERROR("no log is open");
    EXPECT_EQ("", Messages());
    EXPECT_TRUE(registry.IsLogRegistered(name));
    CloseLogByName(m_settings.szLogPath);
    EXPECT_FALSE(registry.IsLogRegistered(name));
    EXPECT_EQ(nullptr, registry.GetSelectedLog());
}

TEST_F(LogTest, ProgramMayEndWhileThreadsLog)
{
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    auto end = [&] {
        m_settings.pfnLogCallback = [](int, const char*, int, void*) { LOG_ERROR("from the callback"); };
        OpenSdkLog(&m_settings);
        for (int i = 0; i < 4; ++i) {
            std::thread([] {
                while (true) LOG_ERROR("x");
            }).detach();
        }
        usleep(20000);
        std::filesystem::remove_all(m_directory);
        exit(0);
    };
    EXPECT_EXIT(end(), testing::ExitedWithCode(0), "");
}

TEST_F(LogTest, NothingHappensAfterUnloading)
{
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    auto unload = [&] {
        OpenSdkLog(&m_settings);
        DestroyLogRegistry();
        LOG_ERROR("x");
        bool silent = OpenSdkLog(&m_settings) == -3 && Text().empty();
        std::filesystem::remove_all(m_directory);
        exit(silent ? 0 : 1);
    };
    EXPECT_EXIT(unload(), testing::ExitedWithCode(0), "");
}
