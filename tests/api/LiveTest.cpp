#include <fcntl.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <csignal>

#include <atomic>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <thread>

#include "tests/NameServer.h"
#include "tests/api/Session.h"
#include "tests/device/StandInMedia.h"

using namespace std::chrono_literals;
using std::string;

namespace {

class Live : public SessionTest
{
protected:
    struct Media
    {
        QX_HANDLE play;
        string data;
    };
    using OnMedia = std::function<void(QX_HANDLE play)>;

    void SetUp() override
    {
        SessionTest::SetUp();
        session = Login();
        ASSERT_NE(session, 0);
    }
    void TearDown() override
    {
        SessionTest::TearDown();
        EXPECT_TRUE(rtsp().WaitForPlayers(0));
    }

    StandInRtsp& rtsp() { return device.Rtsp(); }

    QX_RealPlayUrl Url()
    {
        QX_RealPlayUrl url{sizeof(url)};
        rtsp().Url().copy(url.szUrl, sizeof(url.szUrl) - 1);
        return url;
    }
    QX_HANDLE Play(uint64_t window = 0)
    {
        const QX_RealPlayUrl url = Url();
        const QX_RealPlayParam param{sizeof(param), &url, OnData, reinterpret_cast<uint64_t>(this), window};
        const QX_HANDLE play = QX_RealPlay(session, &param, nullptr);
        EXPECT_NE(play, 0);
        return play;
    }
    static int32_t OnData(QX_HANDLE play, const char* data, int32_t length, int32_t, uint64_t user)
    {
        Live& test = *reinterpret_cast<Live*>(user);
        test.media.Add({play, string(data, length)});
        if (test.onMedia) test.onMedia(play);
        return 0;
    }

    QX_HANDLE session = 0;
    Reports<Media> media;
    OnMedia onMedia;
};

}  // namespace

TEST_F(Live, PlaysAndCountsBytes)
{
    const QX_RealPlayUrlQuery query{sizeof(query), 0, 0, 1};
    QX_RealPlayUrl url{sizeof(url)};
    EXPECT_TRUE(QX_QueryRealPlayURL(session, &query, &url));
    EXPECT_STREQ(url.szUrl, "rtsp://127.0.0.1/cam/realmonitor?channel=1&subtype=1");

    const QX_HANDLE play = Play();
    ASSERT_TRUE(rtsp().WaitForPlayers(1));
    EXPECT_EQ(rtsp().Requests("SETUP").size(), 2u);
    EXPECT_EQ(QX_GetStatiscFlux(session, play), 0u);
    rtsp().Push(string(300000, 'v'));
    rtsp().Push("12345678", 2);
    const auto seen = media.Wait(2);
    ASSERT_EQ(seen.size(), 2u);
    EXPECT_EQ(seen[0].data, string(300000, 'v'));
    EXPECT_EQ(seen[1].data, "12345678");
    EXPECT_EQ(seen[1].play, play);
    EXPECT_EQ(QX_GetStatiscFlux(session, play), 300008u);
    EXPECT_EQ(QX_GetStatiscFlux(session, play), 0u);
    EXPECT_EQ(QX_StopRealPlay(play), QX_OK);
    EXPECT_EQ(QX_StopRealPlay(play), QX_ERROR_HANDLE);
    EXPECT_EQ(QX_GetStatiscFlux(session, play), 0xFFFFFFFF);
}

TEST_F(Live, RefusesWhatCannotStart)
{
    QX_RealPlayParam param{sizeof(param)};
    EXPECT_EQ(QX_RealPlay(session, &param, nullptr), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_PARAMETER);
    const QX_RealPlayUrl url{sizeof(url), "rtsp://127.0.0.1:1/x"};
    param.pUrl = &url;
    EXPECT_EQ(QX_RealPlay(session, &param, nullptr), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_FAILED);
    EXPECT_EQ(QX_RealPlay(12345, &param, nullptr), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
}

TEST_F(Live, WaitsForASlowLineAsLongAsItMay)
{
    NameServer::silent = true;
    std::thread slow([] {
        std::this_thread::sleep_for(1800ms);  // the shortest time is 1.5 s
        NameServer::silent = false;
    });
    const QX_NetworkParam param{.dwSize = sizeof(param), .nConnectTime = 60000};
    QX_SetNetworkParam(&param);
    QX_RealPlayUrl url{sizeof(url)};
    rtsp().Url().replace(7, 9, "slow.test").copy(url.szUrl, sizeof(url.szUrl) - 1);
    const QX_RealPlayParam view{sizeof(view), &url, OnData, reinterpret_cast<uint64_t>(this)};
    EXPECT_NE(QX_RealPlay(session, &view, nullptr), 0);
    slow.join();
}

// The device is away for a while, then breaks off and refuses before it plays again.
TEST_F(Live, ComesBackAfterALostLink)
{
    Play();
    ASSERT_TRUE(rtsp().WaitForPlayers(1));
    std::atomic<bool> refused{false};
    rtsp().On("DESCRIBE", [&](const StandInRtsp::Request& request, const string& answer) {
        if (refused.exchange(true)) return answer;
        return "RTSP/1.0 503 Service Unavailable\r\nCSeq: " + request.Header("CSeq") + "\r\n\r\n";
    });
    rtsp().Break("OPTIONS");
    rtsp().ResetLinks();
    ASSERT_TRUE(rtsp().WaitForPlayers(0));
    ASSERT_TRUE(rtsp().WaitForPlayers(1, 20000));
    EXPECT_TRUE(refused);
    EXPECT_EQ(rtsp().Requests("OPTIONS").back().Header("Session"), "");
    rtsp().Push("back again");
    EXPECT_EQ(media.Wait(1).size(), 1u);
}

TEST_F(Live, FindsItsStepAgain)
{
    Play();
    ASSERT_TRUE(rtsp().WaitForPlayers(1));
    rtsp().PushBytes("REDIRECT rtsp://elsewhere/ RTSP/1.0\r\nCSeq: 1\r\n\r\n");
    rtsp().Push("behind a request");
    ASSERT_EQ(media.Wait(1).size(), 1u);
    const int plays = int(rtsp().Requests("PLAY").size());
    rtsp().PushBytes("neither a text nor a block");
    ASSERT_TRUE(rtsp().WaitForRequest("PLAY", plays + 1));
    rtsp().Stream("on a new connection");
    EXPECT_EQ(media.Wait(2).back().data, "on a new connection");
}

// Each further attempt would bring the account closer to being locked. But the device may end the view before it
// answers that the session has changed the password.
TEST_F(Live, GivesUpUntilItHasTheNewPassword)
{
    Play();
    ASSERT_TRUE(rtsp().WaitForPlayers(1));
    const int before = int(rtsp().Requests("DESCRIBE").size());
    rtsp().SetAccount("admin", "changed");
    rtsp().ResetLinks();
    ASSERT_TRUE(rtsp().WaitForRequest("DESCRIBE", before + 2));
    EXPECT_FALSE(rtsp().WaitForRequest("DESCRIBE", before + 3, 2500));

    device.Answer("userManager.modifyPassword");
    QX_ModifyPasswordParam data{sizeof(data), "admin", "secret", "changed"};
    const QX_OperateUserParam change{sizeof(change), QX_USER_MODIFY_PASSWORD, &data};
    EXPECT_TRUE(QX_OperateUser(session, &change, nullptr));
    EXPECT_TRUE(rtsp().WaitForPlayers(1));
}

TEST_F(Live, StopsInItsOwnCallback)
{
    std::atomic<int> stopped{-1};
    onMedia = [&](QX_HANDLE play) {
        stopped = QX_StopRealPlay(play);
        EXPECT_EQ(QX_StopRealPlay(play), QX_ERROR_HANDLE);
    };
    const QX_HANDLE play = Play();
    rtsp().Stream(string(1000, 'x'));
    media.Wait(1);
    EXPECT_TRUE(rtsp().WaitForPlayers(0));
    EXPECT_EQ(QX_StopRealPlay(play), QX_ERROR_HANDLE);  // waits for the callback
    EXPECT_EQ(stopped, QX_OK);
    EXPECT_EQ(media.Wait(2, 50).size(), 1u);
}

TEST_F(Live, TwoCallbacksStopEachOther)
{
    std::mutex mutex;
    std::map<QX_HANDLE, QX_HANDLE> other;
    std::atomic<int> inside{0};
    onMedia = [&](QX_HANDLE play) {
        QX_HANDLE victim;
        {
            const std::lock_guard lock(mutex);
            victim = other[play];
        }
        ++inside;
        for (int i = 0; i < 60000 && inside < 2; ++i) std::this_thread::sleep_for(1ms);
        QX_StopRealPlay(victim);
    };
    {
        const std::lock_guard lock(mutex);
        const QX_HANDLE a = Play(), b = Play();
        other = {{a, b}, {b, a}};
    }
    ASSERT_TRUE(rtsp().WaitForPlayers(2));
    rtsp().Push("both of you");
    EXPECT_TRUE(rtsp().WaitForPlayers(0));
    EXPECT_EQ(media.Wait(2).size(), 2u);
}

TEST_F(Live, CallbackMayCallWhileAnotherThreadStops)
{
    std::atomic<int> calls{0};
    std::atomic<bool> inside{false};
    onMedia = [&](QX_HANDLE play) {
        inside = true;
        ++calls;
        for (int i = 0; i < 20; ++i) {
            QX_GetStatiscFlux(session, play);
            std::this_thread::sleep_for(1ms);
        }
        inside = false;
    };
    for (int round = 0; round < 3; ++round) {
        const QX_HANDLE play = Play();
        rtsp().Stream(string(1000, 'x'));
        media.Wait(3 * round + 3);
        // Two threads may do so at once: one of them is told that there is nothing to stop.
        std::atomic<int> stopped{0};
        const auto stop = [&] {
            if (QX_StopRealPlay(play) == QX_OK) ++stopped;
            EXPECT_FALSE(inside);
        };
        std::thread other(stop);
        stop();
        other.join();
        EXPECT_EQ(stopped, 1);
        const int before = calls;
        std::this_thread::sleep_for(30ms);
        EXPECT_EQ(calls, before);
    }
}

TEST_F(Live, SavesToAFile)
{
    const string path = testing::TempDir() + "live_" + std::to_string(getpid());
    const auto saved = [&] {
        std::ifstream file(path, std::ios::binary);
        return string(std::istreambuf_iterator<char>(file), {});
    };
    const QX_HANDLE play = Play();
    ASSERT_TRUE(rtsp().WaitForPlayers(1));
    QX_SaveRealDataParam param{sizeof(param)};
    const auto fails = [](BOOL done) { return done ? 0 : QX_GetLastError(); };
    EXPECT_EQ(fails(QX_StopSaveRealData(play)), QX_ERROR_NOT_SAVING);
    EXPECT_EQ(fails(QX_SaveRealData(play, &param)), QX_ERROR_FILE_EMPTY);
    param.pszFileName = "/no/such/folder/file";
    EXPECT_EQ(fails(QX_SaveRealData(play, &param)), QX_ERROR_FILE_OPEN);
    param.pszFileName = path.c_str();
    ASSERT_EQ(mkfifo(path.c_str(), 0600), 0);
    EXPECT_EQ(fails(QX_SaveRealData(play, &param)), QX_ERROR_FILE_OPEN);  // nobody reads from it
    std::filesystem::remove(path);
    EXPECT_TRUE(QX_SaveRealData(play, &param));
    EXPECT_EQ(fails(QX_SaveRealData(play, &param)), QX_ERROR_ALREADY_SAVING);

    string sent;
    for (int i = 0; i < 50; ++i) {
        const string frame = "frame " + std::to_string(i) + string(i * 2000, 'x');
        rtsp().Push(frame);
        sent += frame;
    }
    media.Wait(50);
    rtsp().Push("is called after the last frame has been saved");
    media.Wait(51);
    EXPECT_TRUE(QX_StopSaveRealData(play));
    EXPECT_EQ(saved().substr(0, sent.size()), sent);
    std::filesystem::remove(path);

    // A disk that takes only the beginning of the last frame.
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    const rlimit small{1000, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    EXPECT_TRUE(QX_SaveRealData(play, &param));
    rtsp().Push(string(5000, 'p'));
    for (int i = 0; i < 30000 && saved().size() < 1000; ++i) std::this_thread::sleep_for(1ms);
    const int cut = fails(QX_StopSaveRealData(play));
    setrlimit(RLIMIT_FSIZE, &usual);
    EXPECT_EQ(cut, QX_ERROR_FILE_WRITE);
    std::filesystem::remove(path);

    param.pszFileName = "/dev/full";
    EXPECT_TRUE(QX_SaveRealData(play, &param));
    for (int i = 0; i < 10; ++i) rtsp().Push(string(600000, 'f'));
    media.Wait(62);
    EXPECT_EQ(fails(QX_StopSaveRealData(play)), QX_ERROR_FILE_WRITE);
}

TEST_F(Live, WhateverEndsARecordingTellsAFullDisk)
{
    const auto record = [&] {
        EXPECT_TRUE(rtsp().WaitForPlayers(0));
        const QX_HANDLE play = Play();
        const QX_SaveRealDataParam param{.dwSize = sizeof(param), .pszFileName = "/dev/full"};
        EXPECT_TRUE(QX_SaveRealData(play, &param));
        EXPECT_TRUE(rtsp().WaitForPlayers(1));
        const size_t before = media.Wait(0).size();
        for (int i = 0; i < 2; ++i) rtsp().Push("the first is saved when the second is told");
        media.Wait(before + 2);
        return play;
    };
    EXPECT_EQ(QX_StopRealPlay(record()), QX_ERROR_FILE_WRITE);
    record();
    QX_Logout(session);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_CLEANUP);
    session = Login();
    record();
    EXPECT_EQ(QX_Cleanup(), QX_ERROR_CLEANUP);
}

// A pipe that nobody reads from stands for the disk, and both views share one worker.
TEST_F(Live, ADiskThatStandsStillHoldsUpNoOtherView)
{
    ASSERT_EQ(QX_Cleanup(), QX_OK);
    ASSERT_TRUE(QX_Startup(1));
    SetTimes();
    session = Login();
    const string path = testing::TempDir() + "still_" + std::to_string(getpid());
    ASSERT_EQ(mkfifo(path.c_str(), 0600), 0);
    const int disk = open(path.c_str(), O_RDONLY | O_NONBLOCK);

    std::atomic<QX_HANDLE> saved{0};
    std::atomic<int> savedFrames{0}, otherFrames{0};
    onMedia = [&](QX_HANDLE play) { ++(play == saved ? savedFrames : otherFrames); };
    saved = Play();
    Play();
    ASSERT_TRUE(rtsp().WaitForPlayers(2));
    const QX_SaveRealDataParam param{.dwSize = sizeof(param), .pszFileName = path.c_str()};
    ASSERT_TRUE(QX_SaveRealData(saved, &param));
    const auto push = [&](char fill) {
        const int before = otherFrames;
        for (int i = 0; i < 100; ++i) rtsp().Push(string(200000, fill));
        for (int i = 0; i < 30000 && otherFrames < before + 100; ++i) std::this_thread::sleep_for(1ms);
        EXPECT_EQ(otherFrames, before + 100);
    };
    push('a');
    EXPECT_LT(savedFrames, 100);  // its own device has to wait
    string written, part(1 << 20, 0);
    for (int i = 0; i < 30000 && savedFrames < 100; ++i) {  // until the disk goes on
        const ssize_t count = read(disk, part.data(), part.size());
        if (count > 0) written.append(part, 0, count);
        if (count <= 0) std::this_thread::sleep_for(1ms);
    }
    EXPECT_EQ(savedFrames, 100);
    push('a');

    // Whoever ends the recording waits for the disk, and nobody else.
    std::atomic<int> ended{-1};
    std::thread end([&] { ended = QX_StopRealPlay(saved); });
    push('b');
    EXPECT_EQ(ended, -1);

    fcntl(disk, F_SETFL, 0);
    for (ssize_t count; (count = read(disk, part.data(), part.size())) > 0;) written.append(part, 0, count);
    end.join();
    EXPECT_EQ(ended, QX_OK);
    EXPECT_TRUE(written == string(size_t(savedFrames) * 200000, 'a')) << written.size();
    close(disk);
    std::filesystem::remove(path);
}

TEST_F(Live, RenderPort)
{
    QX_SetDecCallBack([](QX_HANDLE, QX_HANDLE, uint64_t, uint64_t) { ADD_FAILURE() << "decoded"; }, 1, 2);
    QX_RigisterDrawFun([](QX_HANDLE, QX_HANDLE, uint64_t) { ADD_FAILURE() << "drawn"; }, 1);
    const QX_HANDLE blind = Play();
    const QX_HANDLE first = Play(7), second = Play(7);
    ASSERT_TRUE(rtsp().WaitForPlayers(3));
    rtsp().Push("neither decoded nor drawn");
    EXPECT_EQ(media.Wait(3).size(), 3u);
    const QX_FluencyParam fluency{sizeof(fluency), 3}, tooFluent{sizeof(fluency), 7};
    QX_VideoEffectParam effect{sizeof(effect), {1, 2, 3, 4}};
    const QX_CapturePictureParam picture{sizeof(picture), "picture.jpg"};
    const auto error = [](BOOL done) { return done ? 0 : QX_GetLastError(); };
    const struct
    {
        QX_HANDLE play;
        int others, picture, fluent;
    } cases[] = {{blind, QX_ERROR_MEMORY, QX_ERROR_MEMORY, QX_ERROR_MEMORY},
                 {first, 0, QX_ERROR_CAPTURE_PICTURE, QX_ERROR_FAILED},
                 {second, 0, QX_ERROR_CAPTURE_PICTURE, QX_ERROR_FAILED},
                 {1, QX_ERROR_HANDLE, QX_ERROR_HANDLE, QX_ERROR_HANDLE}};
    EXPECT_EQ(error(QX_CloseSound()), QX_ERROR_MEMORY);
    for (const auto& c : cases) {
        EXPECT_EQ(error(QX_OpenSound(c.play)), c.others);
        EXPECT_EQ(error(QX_SetVolume(c.play, 5)), c.others);
        EXPECT_EQ(error(QX_ClientSetVideoEffect(c.play, &effect)), c.others);
        EXPECT_EQ(error(QX_ClientGetVideoEffect(c.play, &effect)), c.others);
        EXPECT_EQ(error(QX_CapturePicture(c.play, &picture)), c.picture);
        EXPECT_EQ(error(QX_AdjustFluency(c.play, &fluency)), c.fluent);
        EXPECT_EQ(error(QX_AdjustFluency(c.play, &tooFluent)), QX_ERROR_FAILED);
    }
    EXPECT_TRUE(QX_CloseSound());
    EXPECT_TRUE(QX_CloseSound());
    EXPECT_EQ(QX_StopRealPlay(blind), QX_OK);
    EXPECT_EQ(error(QX_CloseSound()), QX_ERROR_NO_SOUND);
}

TEST_F(Live, EndsWithItsSession)
{
    const QX_HANDLE staying = session;
    std::atomic<QX_HANDLE> leaving{0};
    onMedia = [&](QX_HANDLE) { QX_Logout(leaving); };
    for (const bool inCallback : {false, true}) {
        leaving = session = Login();
        const QX_HANDLE views[] = {Play(), Play()};
        session = staying;
        ASSERT_TRUE(rtsp().WaitForPlayers(2));
        if (inCallback)
            rtsp().Push("log out inside the callback");
        else
            QX_Logout(leaving);
        EXPECT_TRUE(rtsp().WaitForPlayers(0));
        EXPECT_TRUE(device.WaitForConnections(1));
        for (const QX_HANDLE view : views) EXPECT_EQ(QX_StopRealPlay(view), QX_ERROR_HANDLE);
    }
    // Those of other sessions go on.
    const QX_HANDLE view = Play();
    QX_Logout(Login());
    EXPECT_TRUE(rtsp().WaitForPlayers(1));
    EXPECT_EQ(QX_StopRealPlay(view), QX_OK);
}

TEST_F(Live, CleanupWhileMediaArrives)
{
    for (int i = 0; i < 4; ++i) Play();
    rtsp().Stream(string(10000, 'x'));
    media.Wait(20);
}

namespace {

struct Step
{
    QX_HANDLE task, play;
    int result;
};

class AsynLive : public Live
{
protected:
    QX_HANDLE Start(uint64_t window = 0, const char* host = "127.0.0.1")
    {
        QX_RealPlayUrl url{sizeof(url)};
        rtsp().Url().replace(7, 9, host).copy(url.szUrl, sizeof(url.szUrl) - 1);
        QX_AsynRealPlayParam param{sizeof(param), 5, &url, OnData, reinterpret_cast<uint64_t>(this), 9, window};
        param.cbRealDataCallBack = OnData;
        param.cbPlayStarted = [](int64_t argument, QX_HANDLE play, QX_RealDataCallback callback, uint64_t user) {
            EXPECT_EQ(argument, 5);
            EXPECT_EQ(callback, OnData);
            reinterpret_cast<AsynLive*>(user)->started = play;
        };
        param.cbAsynPlayCallBack = [](QX_HANDLE task, QX_HANDLE play, QX_HANDLE session, int32_t number, int32_t result,
                                      uint64_t user) {
            AsynLive& test = *reinterpret_cast<AsynLive*>(user);
            EXPECT_EQ(session, test.session);
            EXPECT_EQ(number, 9);
            EXPECT_TRUE(result != QX_ASYN_PLAY_STREAM_FAILED || QX_GetLastError() == QX_ERROR_FAILED);
            if (test.onStep) test.onStep({task, play, result});
            test.steps.Add({task, play, result});  // last, for the test may end now
        };
        param.dwAsynUser = reinterpret_cast<uint64_t>(this);
        QX_SizeOnlyRecord out{sizeof(out)};
        return QX_AsynRealPlay(session, &param, &out, 0);
    }

    Reports<Step> steps;
    std::function<void(const Step&)> onStep;
    std::atomic<QX_HANDLE> started{0};
};

}  // namespace

TEST_F(AsynLive, ReportsEveryStep)
{
    const QX_HANDLE task = Start();
    ASSERT_NE(task, 0);
    const auto seen = steps.Wait(6);
    ASSERT_EQ(seen.size(), 6u);
    for (int i = 0; i < 6; ++i) {
        EXPECT_EQ(seen[i].task, task);
        EXPECT_EQ(seen[i].result, i == 5 ? QX_ASYN_PLAY_DONE : QX_ASYN_PLAY_IN_PROGRESS);
    }
    const QX_HANDLE play = seen[5].play;
    EXPECT_EQ(started, play);
    ASSERT_TRUE(rtsp().WaitForPlayers(1));
    rtsp().Push("12345678");
    EXPECT_EQ(media.Wait(1).size(), 1u);
    EXPECT_EQ(steps.Wait(7, 50).size(), 6u);
    EXPECT_EQ(QX_StopAsynRealPlay(task), QX_ERROR_HANDLE);
    EXPECT_EQ(QX_StopRealPlay(play), QX_OK);
}

TEST_F(AsynLive, TriesAgainAfterFailures)
{
    rtsp().Reachable(false);
    Start();
    while (steps.Wait(1).back().result != QX_ASYN_PLAY_STREAM_FAILED) std::this_thread::sleep_for(1ms);
    EXPECT_EQ(steps.Wait(1).back().play, 0);
    rtsp().Reachable(true);
    EXPECT_TRUE(rtsp().WaitForPlayers(1));
}

// Such an attempt fails at once: without a pause, it would be made 16 times a second.
TEST_F(AsynLive, TriesMoreAndMoreSlowly)
{
    const auto start = std::chrono::steady_clock::now();
    std::atomic<int> failed{0};
    onStep = [&, last = int(QX_ASYN_PLAY_IN_PROGRESS)](const Step& step) mutable {
        if (step.result != last && step.result == QX_ASYN_PLAY_STREAM_FAILED) ++failed;
        last = step.result;
    };
    Start(0, "user:password@127.0.0.1");
    for (int i = 0; i < 60000 && failed < 5; ++i) std::this_thread::sleep_for(1ms);
    EXPECT_EQ(failed, 5);
    EXPECT_GE(std::chrono::steady_clock::now() - start, 1500ms);
}

TEST_F(AsynLive, WaitsForNoOtherDevice)
{
    NameServer::silent = true;
    const QX_HANDLE slow = Start(0, "slow.test"), quick = Start(0, "quick.test");
    const auto seen = steps.Wait(4 + 6);
    EXPECT_EQ(seen.back().task, quick);
    EXPECT_EQ(seen.back().result, QX_ASYN_PLAY_DONE);
    EXPECT_TRUE(rtsp().WaitForPlayers(1));
    EXPECT_EQ(QX_StopAsynRealPlay(slow), QX_OK);
    NameServer::silent = false;
}

TEST_F(AsynLive, LogoutBetweenSteps)
{
    std::atomic<int> unknown{0};
    onStep = [&](const Step& step) {
        if (step.result == QX_ASYN_PLAY_IN_PROGRESS) QX_Logout(session);
        // Three calls an attempt.
        if (step.result == QX_ASYN_PLAY_UNKNOWN_DEVICE && ++unknown == 4) {
            EXPECT_EQ(QX_StopAsynRealPlay(step.task), QX_OK);
            EXPECT_EQ(QX_StopAsynRealPlay(step.task), QX_ERROR_HANDLE);
        }
    };
    Start();
    EXPECT_EQ(steps.Wait(5).size(), 5u);
    EXPECT_EQ(steps.Wait(6, 50).size(), 5u);
}

TEST_F(AsynLive, CancelsAtEveryStep)
{
    size_t before = 0;
    for (int step = 1; step <= 6; ++step) {
        const bool isDone = step == 6;
        std::atomic<int> count{0};
        std::atomic<QX_HANDLE> play{0};
        onStep = [&](const Step& now) {
            if (++count != step) return;
            const int expected = isDone ? QX_ERROR_HANDLE : QX_OK;
            play = now.play;
            EXPECT_EQ(QX_StopAsynRealPlay(now.task), expected);
        };
        Start(3);
        steps.Wait(before += step);
        std::this_thread::sleep_for(30ms);
        EXPECT_EQ(count, step);
        // Only then the view is the application's.
        EXPECT_EQ(QX_StopRealPlay(play), isDone ? QX_OK : QX_ERROR_HANDLE);
    }
}

TEST_F(AsynLive, RefusesMissingParameters)
{
    const QX_RealPlayUrl url = Url();
    QX_SizeOnlyRecord out{sizeof(out)}, empty{};
    QX_AsynRealPlayParam whole{sizeof(whole)};
    whole.pRealPlayURL = &url;
    whole.cbRealDataCallBack = OnData;
    whole.cbAsynPlayCallBack = [](QX_HANDLE, QX_HANDLE, QX_HANDLE, int32_t, int32_t, uint64_t) {};
    const auto refused = [&](auto change, QX_SizeOnlyRecord* to) {
        QX_AsynRealPlayParam param = whole;
        change(param);
        return QX_AsynRealPlay(session, &param, to, 0) == 0 && QX_GetLastError() == QX_ERROR_PARAMETER;
    };
    const auto same = [](auto&) {};
    EXPECT_TRUE(refused(same, nullptr));
    EXPECT_TRUE(refused(same, &empty));
    EXPECT_TRUE(refused([](auto& param) { param.dwSize = 0; }, &out));
    EXPECT_TRUE(refused([](auto& param) { param.cbAsynPlayCallBack = nullptr; }, &out));
    EXPECT_TRUE(refused([](auto& param) { param.cbRealDataCallBack = nullptr; }, &out));
    EXPECT_TRUE(refused([](auto& param) { param.pRealPlayURL = nullptr; }, &out));
    EXPECT_EQ(QX_AsynRealPlay(session, nullptr, &out, 0), 0);
}
