#include "frontend/Rtsp/RtspClient.h"

#include <gtest/gtest.h>

#include <condition_variable>
#include <cstdio>
#include <functional>
#include <thread>

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include "frontend/OperateStream.h"
#include "tests/device/StandInMedia.h"
#include "tests/ktprotocolstack/Logged.h"

using namespace QX_QORLIX;
using std::string;

namespace {

// Has a stream and counts its blocks.
class Viewer final : public CRtspData
{
public:
    explicit Viewer(NET_TOOL::TPEngine& engine) : client(&engine, *this) {}

    void OnRtspData(const char* block, int length) override
    {
        const std::lock_guard lock(m_mutex);
        m_blocks.emplace_back(block, length);
        m_changed.notify_all();
    }
    bool WaitForBlocks(size_t count)
    {
        std::unique_lock lock(m_mutex);
        return m_changed.wait_for(lock, std::chrono::seconds(60), [&] { return m_blocks.size() >= count; });
    }
    size_t Count()
    {
        const std::lock_guard lock(m_mutex);
        return m_blocks.size();
    }

    CRtspClient client;

private:
    std::mutex m_mutex;
    std::condition_variable m_changed;
    std::vector<string> m_blocks;
};

class RtspClient : public testing::Test
{
protected:
    void SetUp() override { ASSERT_EQ(engine.Start(2), 0); }
    void TearDown() override { viewer->client.Stop(); }

    int Start(const string& url)
    {
        viewer->client.SetUserPass("admin", "secret");
        return viewer->client.Start(url, viewer);
    }
    // As the keep-alive thread does each second.
    void KeepAliveUntil(const std::function<bool()>& done)
    {
        for (int i = 0; i < 6000 && !done(); ++i) {
            NET_TOOL::UpdateCachedMillisecondTicks();
            viewer->client.KeepAlive();
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        }
    }

    NET_TOOL::TPEngine engine;
    std::shared_ptr<Viewer> viewer = std::make_shared<Viewer>(engine);
};

}  // namespace

TEST_F(RtspClient, SetsUpWhatTheDescriptionOffers)
{
    StandInRtsp server;
    server.SetDescription(
        "v=0\r\nm=application 0 RTP/AVP 107\r\na=control:trackID=5\r\nm=video 0 RTP/AVP 96\r\na=control:trackID=0\r\n"
        "m=video 0 RTP/AVP 97\r\nm=audio 0 RTP/AVP 8\r\na=control:trackID=1\r\n");
    ASSERT_EQ(Start(server.Url()), 1);
    ASSERT_TRUE(server.WaitForPlayers(1));
    const auto setups = server.Requests("SETUP");
    ASSERT_EQ(setups.size(), 2u);
    EXPECT_EQ(setups[0].url, server.Url() + "/trackID=0");
    EXPECT_EQ(setups[0].Header("Transport"), "RTP/AVP/TCP;unicast;interleaved=0-1");
    EXPECT_EQ(setups[1].url, server.Url() + "/trackID=1");
    EXPECT_EQ(setups[1].Header("Transport"), "RTP/AVP/TCP;unicast;interleaved=2-3");
    server.PushBytes("GET_PARAMETER * RTSP/1.0\r\nCSeq: 1\r\n\r\n");  // a question is no media
    server.Push("payload");
    server.Push("payload2");
    EXPECT_TRUE(viewer->WaitForBlocks(2));
    EXPECT_EQ(viewer->Count(), 2u);
    NET_TOOL::UpdateCachedMillisecondTicks();
    viewer->client.KeepAlive();
    EXPECT_TRUE(server.WaitForRequest("OPTIONS", 2, 5000));
}

TEST_F(RtspClient, AnswersChallengesTwice)
{
    StandInRtsp server;
    server.ChallengeOptions(true);
    ASSERT_EQ(Start(server.Url()), 1);
    EXPECT_TRUE(server.WaitForPlayers(1));
    viewer->client.Stop();

    server.SetAccount("admin", "other");
    viewer = std::make_shared<Viewer>(engine);
    ASSERT_EQ(Start(server.Url()), 1);
    ASSERT_TRUE(server.WaitForRequest("OPTIONS", 2 + 3));
    EXPECT_FALSE(server.WaitForRequest("OPTIONS", 2 + 4, 100));
    viewer->client.SetUserPass("admin", "other");  // the session hears of it only now
    KeepAliveUntil([&] { return server.WaitForPlayers(1, 0); });
    EXPECT_TRUE(server.WaitForPlayers(1, 0));
}

// Some devices refuse every heartbeat, and may have nothing to show for a while. Others have forgotten the session:
// they have accepted heartbeats before.
TEST_F(RtspClient, BeginsAnewWhenTheSessionIsForgotten)
{
    StandInRtsp refusing, forgetting;
    std::atomic<int> accepted{1};
    for (StandInRtsp* server : {&refusing, &forgetting}) {
        server->On("OPTIONS", [&, server](const StandInRtsp::Request& request, const string& answer) {
            if (request.Header("Session").empty() || (server == &forgetting && accepted-- > 0)) return answer;
            return "RTSP/1.0 454 Session Not Found\r\nCSeq: " + request.Header("CSeq") + "\r\n\r\n";
        });
    }
    ASSERT_EQ(Start(refusing.Url()), 1);
    const auto other = std::exchange(viewer, std::make_shared<Viewer>(engine));
    ASSERT_EQ(Start(forgetting.Url()), 1);
    ASSERT_TRUE(refusing.WaitForPlayers(1) && forgetting.WaitForPlayers(1));
    KeepAliveUntil([&] {
        other->client.KeepAlive();
        return forgetting.WaitForRequest("PLAY", 2, 0);
    });
    EXPECT_TRUE(forgetting.WaitForRequest("PLAY", 2, 0));
    EXPECT_TRUE(refusing.WaitForRequest("OPTIONS", 3, 0));
    EXPECT_EQ(refusing.Requests("PLAY").size(), 1u);
    other->client.Stop();
}

TEST_F(RtspClient, TriesAgainMoreSlowlyWhileAnswersAreOutOfStep)
{
    StandInRtsp server;
    ASSERT_EQ(Start(server.Url()), 1);
    ASSERT_TRUE(server.WaitForPlayers(1));
    std::atomic<int> wrong{5};
    server.On("PLAY", [&](const StandInRtsp::Request&, const string& answer) {
        return wrong-- > 0 ? "RTSP/1.0 200 OK\r\nCSeq: 4711\r\n\r\n" : answer;
    });
    server.ResetLinks();
    int seconds = 0;
    KeepAliveUntil([&] {
        ++seconds;
        server.Push("one of many");
        return viewer->Count() > 0;
    });
    EXPECT_GT(viewer->Count(), 0u);
    EXPECT_GE(seconds, 6 * 2 + 1 + 2 + 3 + 4);
}

TEST(WithoutAccount, LeavesNoPasswordInAUrl)
{
    const struct
    {
        const char *url, *logged;
    } cases[] = {
        {"", ""},
        {"rtsp://10.0.0.1:554/cam/realmonitor", "rtsp://10.0.0.1:554/cam/realmonitor"},
        {"rtsp://u:secret@h/x", "rtsp://***@h/x"},
        {"RTSP://u:sec//ret@h/x?a=1", "RTSP://***@h/x?***"},
        {"u:secret@h/x", "***@h/x"},
        {"u:sec//ret@h/x", "***@h/x"},
        {"rtsp://h/x?user=u&password=secret", "rtsp://h/x?***"},
        {"h/x?user=u&password=secret", "h/x?***"},
        {"rtsp://h/user=u&password=secret&channel=1.sdp", "rtsp://h/user=***"},
        {"rtsp://h/x;password=secret", "rtsp://h/x;***"},
        // Where the account ends and the query begins is anybody's guess.
        {"rtsp://h/x?password=sec@ret", "rtsp://***"},
        {"rtsp://u:sec?ret@h/x", "rtsp://***"},
    };
    for (const auto& c : cases) EXPECT_EQ(WithoutAccount(c.url), c.logged);
}

TEST_F(RtspClient, RefusesUrlsWithoutTellingPasswords)
{
    const string log = Logged([&] {
        for (const char* url :
             {"", "http://127.0.0.1/x", "rtsp://", "rtsp:///x", "rtsp://127.0.0.1:x/", "rtsp://127.0.0.1:0/",
              "rtsp://[::1/x", "rtsp://127.0.0.1:1/monitor/1", "rtsp://u:secret@127.0.0.1:1/x",
              "rtsp://u:secret@127.0.0.1:1/monitor/x", "rtsp://u:secret@127.0.0.1/x"})
            EXPECT_EQ(Start(url), -1) << url;
        const auto view = std::make_shared<COperateStream>(&engine, 0, nullptr, 0, nullptr);
        EXPECT_EQ(view->Start("rtsp://u:secret@127.0.0.1:1/x", "", "", true), -1);
    });
    EXPECT_NE(log.find("rtsp://***@127.0.0.1:1/monitor/x"), string::npos) << log;
    EXPECT_EQ(log.find("secret"), string::npos) << log;
}

TEST_F(RtspClient, KnowsTheUsualPort)
{
    const int server = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{AF_INET, htons(554), {htonl(INADDR_LOOPBACK)}, {}};
    if (bind(server, reinterpret_cast<sockaddr*>(&address), sizeof(address)) != 0)
        GTEST_SKIP() << "port 554 is not ours";
    listen(server, 1);
    EXPECT_EQ(Start("rtsp://127.0.0.1/x"), 1);
    close(server);
}

TEST_F(RtspClient, PlaysWithoutTellingPasswords)
{
    StandInRtsp server;
    const string log = Logged(
        [&] {
            ASSERT_EQ(Start(server.Url("/x?user=admin&password=secret")), 1);
            ASSERT_TRUE(server.WaitForPlayers(1));
            server.ResetLinks();
            viewer->client.Stop();
        },
        3);
    EXPECT_EQ(log.find("secret"), string::npos) << log;
    EXPECT_EQ(log.find("YWRtaW46c2VjcmV0"), string::npos) << log;  // admin:secret
}

// A server of another make. Its media comes in blocks with a shorter header, which no device sends: it is not read.
TEST_F(RtspClient, PlaysFromGStreamer)
{
    const std::unique_ptr<FILE, int (*)(FILE*)> server(popen("/usr/bin/python3 " TEST_DATA "/rtsp_server.py", "r"),
                                                       pclose);
    int port = 0;
    ASSERT_EQ(fscanf(server.get(), "%d", &port), 1) << "tools/setup.sh installs the server";
    ASSERT_EQ(Start("rtsp://127.0.0.1:" + std::to_string(port) + "/live"), 1);
    const auto next = [&] {
        char word[16] = "";
        return fscanf(server.get(), "%15s", word) == 1 ? string(word) : "";
    };
    for (const char* request : {"options", "describe", "setup", "setup", "play"}) ASSERT_EQ(next(), request);

    // Only a session that has played sends heartbeats, or begins anew when those blocks have put it out of step.
    std::atomic<bool> heard{false};
    std::thread heartbeat([&] {
        while (!heard) {
            NET_TOOL::UpdateCachedMillisecondTicks();
            viewer->client.KeepAlive();
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        }
    });
    EXPECT_EQ(next(), "options");
    heard = true;
    heartbeat.join();
}
