#include "TPLayer/TPTCPClient.h"

#include <sys/wait.h>
#include <csignal>
#include <cstring>
#include <future>
#include <random>

#include "tests/NameServer.h"
#include "tests/TPLayer/Peers.h"

using namespace NET_TOOL;

namespace {

struct Client : TPTCPClient
{
    Client(TPEngine& engine, ITPListener* listener, int maxRecvBuf = 102400)
        : TPTCPClient(&engine, maxRecvBuf, listener)
    {
    }
    ~Client() override { Close(); }
    using TPTCPClient::ResetConnection;
    using TPTCPClient::StepLink;
    int Descriptor() const { return m_socket; }
    bool IsConnecting() const { return m_reconnectState == LINK_WAIT; }
    int Open(const PlainServer& server) { return Connect("127.0.0.1", server.port, 2000); }
};

class TPTCPClientTest : public testing::Test
{
protected:
    void SetUp() override { ASSERT_EQ(engine.Start(3), 0); }

    TPEngine engine;
    PlainServer server;
    Listener listener;
};

const std::string kBlock(1 << 20, 'q');  // more than the kernel takes at once

}  // namespace

TEST_F(TPTCPClientTest, ReceivesWhatTheListenerKeepsInFront)
{
    std::string seen;
    std::atomic<size_t> done{0};
    int largest = 0;
    listener.onData = [&](char* buf, int len) {  // takes whole hundreds only
        largest = std::max(largest, len);
        const int taken = len / 100 * 100;
        seen.append(buf, taken);
        memmove(buf, buf + taken, len - taken);
        done = seen.size();
        return len - taken;
    };
    Client client(engine, &listener);
    ASSERT_EQ(client.Open(server), 0);
    const int peer = server.Accept();
    std::string text(300000, 0);
    for (size_t i = 0; i < text.size(); ++i) text[i] = static_cast<char>(i * 31 + i / 100);
    ASSERT_TRUE(WriteAll(peer, text));
    EXPECT_TRUE(Eventually([&] { return done == text.size(); }));
    EXPECT_EQ(seen, text);
    EXPECT_GT(largest, 1024);
    EXPECT_LE(largest, 51200);
    char host[64] = "";
    EXPECT_STREQ(client.GetPeerAddress(host, sizeof(host)), "127.0.0.1");
    client.Close();
    strcpy(host, "old");
    EXPECT_STREQ(client.GetPeerAddress(host, sizeof(host)), "old");
    close(peer);
}

TEST_F(TPTCPClientTest, RefusedConnections)
{
    const PlainServer refuses(false);
    Client client(engine, &listener);
    EXPECT_EQ(client.Open(refuses), -1);
    EXPECT_EQ(client.Connect("no such host", server.port, 2000), -1);
    EXPECT_EQ(client.Send(1, "x", 1), -2);
    EXPECT_EQ(client.Descriptor(), -1);

    TPEngine stopped;
    Client unattached(stopped, &listener);
    EXPECT_EQ(unattached.Open(server), -1);
    EXPECT_EQ(unattached.Descriptor(), -1);
    EXPECT_FALSE(unattached.IsConnected());
    EXPECT_EQ(listener.disconnects, 0);
}

TEST_F(TPTCPClientTest, QueuesWhatThePeerDoesNotRead)
{
    std::vector<int> order;
    listener.onSendDone = [&](int id) { order.push_back(id); };
    Client client(engine, &listener);
    ASSERT_EQ(client.Open(server), 0);
    const int peer = server.Accept();
    ASSERT_EQ(client.SetSendQueueLimit(0), -1);
    ASSERT_EQ(client.SetSendQueueLimit(65535), -1);
    ASSERT_EQ(client.SetSendQueueLimit(2), 0);
    EXPECT_EQ(client.Send(1, "first", 5), 0);
    EXPECT_EQ(order, std::vector<int>{1});
    std::string big(16 << 20, 'q');
    EXPECT_EQ(client.Send(2, big.data(), static_cast<int>(big.size())), 0);
    EXPECT_EQ(client.Send(3, "third", 5), 0);
    EXPECT_EQ(client.Send(4, "fourth", 6), 0);
    EXPECT_EQ(client.Send(5, "x", 1), -3);
    EXPECT_EQ(client.Send(-1, "alive", 5), 0);  // behind the message being written
    ASSERT_EQ(client.SetSendQueueLimit(10), 0);
    EXPECT_EQ(client.SendBehind(7, "last", 4), 0);
    EXPECT_EQ(client.Send(8, "fifth", 5), 0);
    EXPECT_EQ(client.Send(9, "never", 5), 0);
    EXPECT_EQ(client.CountQueued(9), 1u);
    EXPECT_TRUE(client.Withdraw(9));
    EXPECT_FALSE(client.Withdraw(9));
    EXPECT_FALSE(client.Withdraw(2));  // half written
    EXPECT_EQ(client.Send(6, "x", -1), -1);
    EXPECT_TRUE(ComesToRest());  // waits for the peer without spinning
    EXPECT_EQ(ReadExactly(peer, 5 + big.size() + 25), "first" + big + "alivethirdfourthfifthlast");
    EXPECT_TRUE(Eventually([&] { return listener.sent == 6; }));
    client.Close();
    EXPECT_EQ(order, (std::vector<int>{1, 2, 3, 4, 8, 7}));
    close(peer);
}

TEST_F(TPTCPClientTest, LostPeerIsReportedOnceAndLeavesTheProcessIdle)
{
    for (const bool queued : {false, true}) {
        SCOPED_TRACE(queued);
        listener.disconnects = 0;
        Client client(engine, &listener);
        ASSERT_EQ(client.Open(server), 0);
        const int peer = server.Accept();
        for (int i = 0; queued && i < 20; ++i) EXPECT_EQ(client.Send(i, kBlock.data(), 1 << 20), 0);
        CloseWithReset(peer);
        EXPECT_TRUE(Eventually([&] { return listener.disconnects == 1; }));
        EXPECT_EQ(client.Send(1, "x", 1), -2);
        EXPECT_TRUE(ComesToRest());
        EXPECT_EQ(listener.disconnects, 1);

        // The same object connects anew; a full queue must not switch reading off.
        client.Close();
        ASSERT_EQ(client.Open(server), 0);
        const int next = server.Accept();
        for (int i = 0; i < 20; ++i) EXPECT_EQ(client.Send(i, kBlock.data(), 1 << 20), 0);
        listener.bytes = 0;
        ASSERT_TRUE(WriteAll(next, "answer"));
        EXPECT_TRUE(Eventually([&] { return listener.bytes == 6; }));
        CloseWithReset(next);
        EXPECT_TRUE(Eventually([&] { return listener.disconnects == 2; }));
    }
}

TEST_F(TPTCPClientTest, ResetWhileReadingIsOff)
{
    Client client(engine, &listener);
    ASSERT_EQ(client.Open(server), 0);
    const int peer = server.Accept();
    EXPECT_EQ(client.EnableReceive(false), 0);
    EXPECT_EQ(client.Send(1, kBlock.data(), 1 << 20), 0);
    EXPECT_EQ(client.Send(2, kBlock.data(), 1 << 20), 0);
    CloseWithReset(peer);
    EXPECT_TRUE(ComesToRest());
    EXPECT_EQ(listener.disconnects, 0);
    EXPECT_EQ(client.EnableReceive(true), 0);
    EXPECT_TRUE(Eventually([&] { return listener.disconnects == 1; }));
}

TEST_F(TPTCPClientTest, StepsKeepTheLinkAndMakeItAgain)
{
    Client client(engine, &listener);
    UpdateCachedMillisecondTicks();
    EXPECT_EQ(client.SetHeartbeat(nullptr, 5, 0, 0), -1);
    EXPECT_EQ(client.SetHeartbeat("alive", 5, 0, 3600), 0);
    client.SetAutoReconnect(1);
    ASSERT_EQ(client.Open(server), 0);
    int peer = server.Accept();
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    UpdateCachedMillisecondTicks();
    client.StepLink();
    client.StepLink();  // nothing is due yet
    ASSERT_TRUE(WriteAll(peer, "x"));
    ASSERT_TRUE(Eventually([&] { return listener.bytes == 1; }));

    const auto reconnected = [&](int times) {
        return Eventually([&] {
            UpdateCachedMillisecondTicks();
            client.StepLink();
            return listener.reconnects == times;
        });
    };
    EXPECT_EQ(ReadExactly(peer, 5), "alive");
    // Silence for more than a second.
    client.SetHeartbeat("alive", 5, 0, 1);
    std::this_thread::sleep_for(std::chrono::milliseconds(1100));
    UpdateCachedMillisecondTicks();
    client.StepLink();
    EXPECT_EQ(listener.disconnects, 1);
    EXPECT_FALSE(client.IsConnected());
    client.SetHeartbeat("alive", 5, 0, 3600);
    EXPECT_TRUE(reconnected(1));
    close(peer);
    peer = server.Accept();
    client.StepLink();
    EXPECT_EQ(listener.disconnects, 1);

    CloseWithReset(peer);
    EXPECT_TRUE(Eventually([&] { return listener.disconnects == 2; }));
    EXPECT_TRUE(reconnected(2));
    close(server.Accept());

    // Without an engine the link stays lost and is tried again.
    EXPECT_TRUE(Eventually([&] { return listener.disconnects == 3; }));
    engine.Stop();
    for (int i = 0; i < 100; ++i) client.StepLink();
    EXPECT_EQ(listener.reconnects, 2);
    ASSERT_EQ(engine.Start(1), 0);
    EXPECT_TRUE(reconnected(3));

    client.Disconnect();
    client.Close();
    client.StepLink();
    EXPECT_EQ(client.Descriptor(), -1);
}

// As it is for all sockets of a worker that one call holds up.
TEST_F(TPTCPClientTest, UnreadBytesKeepALinkAlive)
{
    UpdateCachedMillisecondTicks();
    Client client(engine, &listener);
    ASSERT_EQ(client.Open(server), 0);
    const int peer = server.Accept();
    client.EnableReceive(false);
    ASSERT_TRUE(WriteAll(peer, "unread"));
    client.SetHeartbeat("alive", 5, 3600, 0);  // any silence is too long
    const auto step = [&] {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        UpdateCachedMillisecondTicks();
        client.StepLink();
    };
    for (int i = 0; i < 3; ++i) step();
    EXPECT_TRUE(client.IsConnected());
    client.EnableReceive(true);
    EXPECT_TRUE(Eventually([&] { return listener.bytes == 6; }));
    EXPECT_EQ(listener.disconnects, 0);
    step();
    EXPECT_EQ(listener.disconnects, 1);
    close(peer);
}

TEST_F(TPTCPClientTest, OnlyTheProcessThatConnectedEndsTheConnection)
{
    Client client(engine, &listener), other(engine, &listener);
    ASSERT_EQ(client.Open(server), 0);
    pollfd peer{server.Accept(), POLLIN, 0};
    ASSERT_EQ(other.Open(server), 0);
    pollfd otherPeer{server.Accept(), POLLIN, 0};
    int closed[2];
    ASSERT_EQ(pipe(closed), 0);
    const pid_t child = fork();
    if (child == 0) {
        other.Close();
        if (write(closed[1], "x", 1) != 1) _exit(1);
        while (true) pause();
    }
    char byte;
    ASSERT_EQ(read(closed[0], &byte, 1), 1);
    EXPECT_EQ(poll(&otherPeer, 1, 20), 0);
    client.Close();  // the child still has it
    EXPECT_EQ(poll(&peer, 1, 10000), 1);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    for (const int fd : {peer.fd, otherPeer.fd, closed[0], closed[1]}) close(fd);
}

TEST_F(TPTCPClientTest, ConnectingEndsInTimeAndWhenItIsClosed)
{
    Client first(engine, &listener), client(engine, &listener);
    listen(server.Fd(), 0);  // one fits into the queue; the next is neither taken nor refused
    ASSERT_EQ(first.Open(server), 0);
    for (const char* host : {"127.0.0.1", "slow.test"}) {
        for (const bool closes : {false, true}) {
            NameServer::silent = true;
            auto connecting =
                std::async(std::launch::async, [&] { return client.Connect(host, server.port, closes ? 20000 : 50); });
            const auto hasEnded = [&] {
                if (closes) client.Close();
                return connecting.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
            };
            EXPECT_TRUE(Eventually(hasEnded, 10)) << host << closes;
            NameServer::silent = false;
            EXPECT_EQ(connecting.get(), -1);
        }
    }
    listen(server.Fd(), 4096);
    EXPECT_EQ(client.Connect("quick.test", server.port, 20000), 0);
}

TEST_F(TPTCPClientTest, StepsWaitForNoNameServer)
{
    Listener other;
    Client slow(engine, &listener), quick(engine, &other), unknown(engine, nullptr);
    slow.SetServerAddress("slow.test", server.port);
    quick.SetServerAddress("quick.test", server.port);
    unknown.SetServerAddress("no such host", server.port);
    NameServer::silent = true;
    for (Client* client : {&slow, &unknown, &quick}) {
        client->SetAutoReconnect(1);
        client->Disconnect();
        client->StepLink();
    }
    const auto connects = [](Client& client, const Listener& told) {
        return Eventually([&] {
            client.StepLink();
            return told.reconnects == 1;
        });
    };
    EXPECT_TRUE(connects(quick, other));
    unknown.StepLink();
    EXPECT_EQ(slow.Descriptor(), -1);
    EXPECT_EQ(unknown.Descriptor(), -1);

    engine.Stop();  // does not wait either
    EXPECT_EQ(engine.LookUp("quick.test", 0), nullptr);
    ASSERT_EQ(engine.Start(1), 0);
    NameServer::silent = false;
    EXPECT_TRUE(connects(slow, listener));
    const int asked = NameServer::asked;  // the next connection may have to go elsewhere
    listener.reconnects = 0;
    slow.Disconnect();
    EXPECT_TRUE(connects(slow, listener));
    EXPECT_EQ(NameServer::asked, asked + 1);
    for (int i = 0; i < 2; ++i) close(server.Accept());
}

// At the first one nobody listens.
TEST_F(TPTCPClientTest, AnAttemptThatIsRefusedTakesTheNextAddressOfTheName)
{
    const PlainServer refuses(false);
    Client client(engine, &listener), stepping(engine, &listener);
    EXPECT_EQ(client.Connect("two.test", refuses.port, 60000), -1);  // each is asked only once
    EXPECT_EQ(client.Connect("two-others.test", server.port, 60000), 0);

    const auto start = std::chrono::steady_clock::now();
    stepping.SetServerAddress("two-more.test", server.port);
    stepping.SetAutoReconnect(1);
    stepping.Disconnect();
    EXPECT_TRUE(Eventually([&] {
        stepping.StepLink();
        return stepping.IsConnected();
    }));
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(3));  // after which the first is given up
}

// As when several devices share the name, each with a port of its own.
TEST_F(TPTCPClientTest, APortThatRefusesLeavesTheOthersTheirAddress)
{
    const auto lookUp = [&](int port) {
        const auto lookup = engine.LookUp("two-devices.test", port);
        EXPECT_TRUE(Eventually([&] { return lookup->done.load(); }));
        return lookup;
    };
    lookUp(1)->Skip();  // the first address never answers: the others need not find that out again
    const unsigned answers = lookUp(1)->turn;
    const auto refused = lookUp(3);
    for (int attempt = 0; attempt < 3; ++attempt) {
        refused->Skip();
        for (const int port : {1, 2, 4}) EXPECT_EQ(lookUp(port)->turn, answers) << port;
    }
    EXPECT_EQ(lookUp(3)->turn, refused->turn);
    lookUp(1)->Skip();  // this device is switched off now
    EXPECT_EQ(lookUp(2)->turn, answers) << "it has never failed";
}

TEST_F(TPTCPClientTest, AnAttemptMayTakeLongOnASlowLine)
{
    const PlainServer refuses(false);
    Client first(engine, &listener), usual(engine, &listener), patient(engine, &listener), refused(engine, &listener);
    listen(server.Fd(), 0);  // one fits into the queue; the next is neither taken nor refused
    ASSERT_EQ(first.Open(server), 0);
    for (Client* client : {&usual, &patient, &refused}) {
        client->SetConnectTime(client == &usual ? 1 : 60000);
        client->SetServerAddress("127.0.0.1", client == &refused ? refuses.port : server.port);
        client->SetAutoReconnect(1);
        client->Disconnect();
        client->StepLink();
        EXPECT_TRUE(client->IsConnecting());
    }
    std::this_thread::sleep_for(std::chrono::milliseconds(3050));
    for (Client* client : {&usual, &patient, &refused}) client->StepLink();
    EXPECT_FALSE(usual.IsConnecting());
    EXPECT_TRUE(patient.IsConnecting());
    EXPECT_FALSE(refused.IsConnecting());
}

TEST_F(TPTCPClientTest, ListenerClosesOrDeletesItsOwnSocket)
{
    enum Deed
    {
        CLOSE,
        RESET,
        DELETE,
        CONNECT,
        DEEDS
    };
    for (int deed = 0; deed < DEEDS; ++deed) {
        for (const char* where : {"data", "disconnect", "sent"}) {
            SCOPED_TRACE(std::to_string(deed) + where);
            Listener own;
            auto* client = new Client(engine, &own);
            std::atomic<bool> once{false}, done{false};
            const auto act = [&] {
                if (once.exchange(true)) return;
                if (deed == CLOSE) client->Close();
                if (deed == RESET) client->ResetConnection();
                if (deed == DELETE) delete client;
                if (deed == CONNECT) {
                    client->Close();
                    EXPECT_EQ(client->Open(server), 0);
                }
                done = true;
            };
            if (*where == 'd' && where[1] == 'a')
                own.onData = [&](char* buf, int len) {
                    act();
                    memset(buf, 0, len);  // still the listener's until it returns
                    return len;
                };
            if (*where == 'd' && where[1] == 'i') own.onDisconnect = act;
            if (*where == 's') own.onSendDone = [&](int) { act(); };
            ASSERT_EQ(client->Open(server), 0);
            const int peer = server.Accept();
            if (*where == 's') {
                EXPECT_EQ(client->Send(1, kBlock.data(), 1 << 20), 0);
                ReadExactly(peer, 1 << 20);
            } else {
                WriteAll(peer, std::string(5000, 'x'));
                CloseWithReset(peer);
            }
            EXPECT_TRUE(Eventually([&] { return done.load(); }));
            if (deed != DELETE) delete client;
            if (*where == 's') close(peer);
            if (deed == CONNECT) close(server.Accept());
        }
    }
}

// Handlers on every worker and two threads outside close, connect, delete and send while the peers keep sending.
TEST_F(TPTCPClientTest, EverybodyClosesEverybody)
{
    constexpr int kSlots = 6, kChanges = 60000;
    struct Slot
    {
        std::mutex mutex;  // which client there is; never held during a call
        std::shared_ptr<Client> client;
    };
    struct Owner : Listener  // outlives its clients
    {
    };
    Slot slots[kSlots];
    Owner owner;
    std::atomic<bool> stop{false};
    std::atomic<int> changes{0};

    const auto get = [&](int i) {
        std::lock_guard lock(slots[i].mutex);
        return slots[i].client;
    };
    const auto disturb = [&](unsigned random) {
        const int i = random % kSlots;
        const auto client = get(i);
        switch (random / kSlots % 6) {
            case 0:
                if (client) client->Close();
                break;
            case 1:
                if (client) client->Disconnect();
                break;
            case 2: {  // the last holder deletes it, perhaps inside its own call
                std::shared_ptr<Client> old;
                std::lock_guard lock(slots[i].mutex);
                old.swap(slots[i].client);
                break;
            }
            default:
                if (client) client->Send(random % 100, "hello", 5);
        }
        ++changes;
    };
    owner.onData = [&](char*, int len) {
        thread_local std::minstd_rand random(static_cast<unsigned>(reinterpret_cast<uintptr_t>(&random)));
        if (random() % 4 == 0) disturb(random());
        return len % 2;
    };

    std::thread peers([&] {
        std::vector<int> open;
        const std::string text(3000, 'x');
        while (!stop) {
            for (const int fd : open) send(fd, text.data(), text.size(), MSG_DONTWAIT | MSG_NOSIGNAL);
            pollfd none{-1, 0, 0};
            poll(&none, 1, 1);
            while (true) {
                pollfd waiting{server.Fd(), POLLIN, 0};
                if (poll(&waiting, 1, 0) != 1) break;
                open.push_back(server.Accept());
            }
            while (open.size() > 50) {
                close(open.front());
                open.erase(open.begin());
            }
        }
        for (const int fd : open) close(fd);
    });
    std::thread others[2];
    for (int t = 0; t < 2; ++t)
        others[t] = std::thread([&, t] {
            std::minstd_rand random(t + 1);
            while (!stop) {
                const int i = random() % kSlots;
                if (!get(i)) {
                    auto client = std::make_shared<Client>(engine, &owner);
                    if (client->Open(server) == 0) {
                        std::lock_guard lock(slots[i].mutex);
                        slots[i].client.swap(client);
                    }
                } else {
                    disturb(random());
                }
            }
        });
    EXPECT_TRUE(Eventually([&] { return changes > kChanges; }, 300));
    stop = true;
    for (auto& thread : others) thread.join();
    for (auto& slot : slots) {
        std::shared_ptr<Client> old;
        std::lock_guard lock(slot.mutex);
        old.swap(slot.client);
    }
    peers.join();
    engine.Stop();
}

TEST_F(TPTCPClientTest, NoBytesReachSomebodyElsesSocket)
{
    Client client(engine, &listener);
    std::atomic<bool> stop{false};
    std::thread sender([&] {
        while (!stop) client.Send(1, "secret", 6);
    });
    std::thread opener([&] {
        while (!stop) {
            int ends[2];
            if (socketpair(AF_UNIX, SOCK_STREAM, 0, ends) != 0) continue;
            std::this_thread::yield();
            for (const int end : ends) {
                char byte;
                EXPECT_EQ(recv(end, &byte, 1, MSG_DONTWAIT), -1);
            }
            close(ends[0]);
            close(ends[1]);
        }
    });
    for (int i = 0; i < 1000; ++i) {
        ASSERT_EQ(client.Open(server), 0);
        const int peer = server.Accept();
        client.ResetConnection();
        close(peer);
    }
    stop = true;
    sender.join();
    opener.join();
}

TEST(TPObject, SettingsAndNumbers)
{
    TPTCPClient client(nullptr, 1024, nullptr);
    const struct
    {
        int type, size, result;
    } sizes[] = {{3, -5, -2}, {1, 0x100001, -2}, {3, 100, -1}, {2, 0x100000, 0}, {1, 0, 0}};
    for (const auto& c : sizes) EXPECT_EQ(client.SetBufferSize(c.type, c.size), c.result) << c.type << " " << c.size;
    EXPECT_EQ(client.GetBufferSize(2), 0x100000);
    EXPECT_EQ(client.GetBufferSize(3), -1);

    // Whole rounds of both counters, wherever earlier tests have left them.
    int port = AllocateUdpPortPair();
    for (int i = 0; i < 5000; ++i) {
        const int next = AllocateUdpPortPair();
        EXPECT_EQ(next, port == 19998 ? 10000 : port + 2);
        port = next;
    }
    int id = NextAcceptedConnectionId();
    for (int i = 0; i < 31000; ++i) {
        const int next = NextAcceptedConnectionId();
        EXPECT_EQ(next, id >= 29998 ? 0 : id + 2);
        id = next;
    }
}
