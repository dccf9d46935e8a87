#include "frontend/Net/RtspTcpClient.h"

#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "tests/device/StandInMedia.h"

using namespace QX_QORLIX;
using std::string;

namespace {

string BlockHeader(size_t length)
{
    string block = {'$', 0};
    for (int shift = 24; shift >= 0; shift -= 8) block += char(length >> shift);
    return block;
}

string Block(size_t length, char fill = 'x')
{
    return BlockHeader(length) + string(length, fill);
}

class RtspTcpClient : public testing::Test, protected IRtspLink
{
protected:
    void SetUp() override
    {
        ASSERT_EQ(engine.Start(1), 0);
        ASSERT_EQ(client.ConnectHost("127.0.0.1", server.Port(), owner), 0);
        // Answered once the server has the connection.
        ASSERT_EQ(client.SendData("OPTIONS * RTSP/1.0\r\nCSeq: 1\r\n\r\n"), 0);
        ASSERT_EQ(Wait(1).size(), 1u);
        units.clear();
    }
    void TearDown() override { client.Close(); }

    void OnUnit(char* unit, int length) override
    {
        std::unique_lock lock(mutex);
        units.emplace_back(unit, length);
        changed.notify_all();
        changed.wait_for(lock, std::chrono::seconds(10), [this] { return !busy; });
    }
    void OnConnectionLost() override { ++losses; }
    void OnConnectionBack() override {}

    void SetBusy(bool on)
    {
        const std::lock_guard lock(mutex);
        busy = on;
        changed.notify_all();
    }
    std::vector<string> Wait(size_t count, int milliseconds = 60000)
    {
        std::unique_lock lock(mutex);
        changed.wait_for(lock, std::chrono::milliseconds(milliseconds), [&] { return units.size() >= count; });
        return units;
    }

    std::mutex mutex;
    std::condition_variable changed;
    std::vector<string> units;
    bool busy = false;  // OnUnit does not return
    std::atomic<int> losses{0};
    StandInRtsp server;
    NET_TOOL::TPEngine engine;
    const std::shared_ptr<int> owner = std::make_shared<int>();
    CRtspTcpClient client{&engine, *this};
};

}  // namespace

TEST_F(RtspTcpClient, CutsTextsAndBlocks)
{
    const std::vector<string> sent = {
        "RTSP/1.0 200 OK\r\nCSeq: 1\r\nContent-Length: 9\r\n\r\nv=0\r\n$ab\n",
        Block(300000, 'a'),
        Block(0),
        "rtsp/1.0 200 OK\r\n\r\n",
        Block(250000, 'b'),
        Block(1000000, 'c'),
        "GET_PARAMETER * RTSP/1.0\r\n\r\n",
        Block(kLargestRtspUnit - kRtspBlockHeader),
        Block(8),
    };
    string bytes = "\r\n";
    for (const string& unit : sent) bytes += unit;
    server.PushBytes(bytes);
    EXPECT_EQ(Wait(sent.size()), sent);
}

TEST_F(RtspTcpClient, WaitsForTheRest)
{
    server.PushBytes("RTSP/1.0 200 OK\r\nContent-Length: 5\r\n\r\nv=");
    EXPECT_EQ(Wait(1, 50).size(), 0u);
    // Seven bytes may still be the start of anything.
    server.PushBytes("0\r\n" + Block(7));
    EXPECT_EQ(Wait(2, 50).size(), 1u);
    server.PushBytes("$");
    EXPECT_EQ(Wait(2).size(), 2u);
}

// Whoever keeps the links alive does so for all: a busy application must not hold it up.
TEST_F(RtspTcpClient, GivesUpNoLinkDuringACall)
{
    NET_TOOL::UpdateCachedMillisecondTicks();
    client.SetHeartbeat("", 0, 3600, 0);  // any silence is too long
    SetBusy(true);
    server.PushBytes(Block(8));
    ASSERT_EQ(Wait(1).size(), 1u);
    for (int i = 0; i < 3; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        NET_TOOL::UpdateCachedMillisecondTicks();
        client.HeartbeatStep("");
    }
    EXPECT_EQ(losses, 0);
    SetBusy(false);
}

TEST(RtspUnit, TellsWhatWillNeverBeComplete)
{
    for (const string& bytes : {BlockHeader(kLargestRtspUnit - kRtspBlockHeader + 1) + "its payload", string(14, '?'),
                                string("RTSP/1.0 200 OK\r\nContent-Length: 4294967290\r\n\r\n"),
                                "RTSP/1.0 200 OK\r\n" + string(kRtspBuffer - 17, 'x')}) {
        int needed;
        EXPECT_EQ(MeasureRtspUnit(bytes.data(), int(bytes.size()), &needed), -1) << bytes.substr(0, 50);
    }
}
