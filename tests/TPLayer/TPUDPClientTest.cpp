#include "TPLayer/TPUDPClient.h"

#include "TPLayer/TPMulticastClient.h"
#include "tests/Ports.h"
#include "tests/TPLayer/Peers.h"

using namespace NET_TOOL;

namespace {

class TPUDPClientTest : public testing::Test
{
protected:
    void SetUp() override { ASSERT_EQ(engine.Start(2), 0); }

    static int Port(TPObject& socket)
    {
        char host[64] = "x";
        int port = 0;
        socket.GetLocalEndpoint(host, sizeof(host), &port);
        return port;
    }

    TPEngine engine;
    Listener listener;
};

}  // namespace

TEST_F(TPUDPClientTest, AnswersTheFirstSender)
{
    for (const char* ip : {"127.0.0.1", "::1"}) {
        SCOPED_TRACE(ip);
        Listener asker, answerer;
        std::string question, answer;
        TPUDPClient server(&engine, 2000, &answerer), client(&engine, 2000, &asker);
        answerer.onData = [&](char* buf, int len) {
            question.assign(buf, len);
            EXPECT_EQ(server.Send(7, "pong", 4), 0);
            return 0;
        };
        asker.onData = [&](char* buf, int len) {
            answer.assign(buf, len);
            return 0;
        };
        ASSERT_EQ(server.CreateFrom(ip, 0, *ip == ':' ? "::" : nullptr, 0), 0);
        EXPECT_EQ(server.Create(nullptr, 0), -1);  // open already
        const int port = Port(server);
        EXPECT_EQ(port % 2, 0);
        EXPECT_TRUE(port >= 10000 && port <= 19998) << port;
        if (*ip == ':') server.SetRemoteAddress("", 0);
        ASSERT_EQ(client.Create(ip, port), 0);
        EXPECT_EQ(client.Send(1, "ping", 4), 0);
        EXPECT_TRUE(Eventually([&] { return asker.bytes == 4; }));
        EXPECT_EQ(client.SendTo(2, "x", 1, "no such host", htons(1)), -1);
        server.Close();
        client.Close();
        EXPECT_EQ(client.Send(3, "x", 1), -1);
        EXPECT_EQ(question + answer, "pingpong");
        EXPECT_EQ(asker.sent, 1);
        EXPECT_EQ(answerer.sent, 1);
    }
}

TEST_F(TPUDPClientTest, PortsAreNotShared)
{
    TPUDPClient first(&engine, 100, nullptr), second(&engine, 100, nullptr);
    ASSERT_EQ(first.Create("127.0.0.1", 9), 0);
    const int taken = Port(first);
    for (int port = 0; port != (taken == 10000 ? 19998 : taken - 2); port = AllocateUdpPortPair()) {
    }  // the next one offered is the taken one, as to another process
    ASSERT_EQ(second.Create("127.0.0.1", 9), 0);
    EXPECT_NE(Port(second), taken);
    EXPECT_TRUE(taken == 19998 || Port(second) > taken);

    TPUDPClient nowhere(&engine, 100, nullptr);
    EXPECT_EQ(nowhere.CreateFrom("192.0.2.1", 0, "127.0.0.1", 9), -1);  // not an address of this machine

    for (const char* ip : {"127.0.0.1", "::1"}) EXPECT_EQ(nowhere.CreateFrom("", taken, ip, 9), -1) << ip;
}

TEST_F(TPUDPClientTest, ListenerDeletesItsOwnSocket)
{
    TPUDPClient sender(&engine, 100, nullptr);
    ASSERT_EQ(sender.Create("127.0.0.1", 9), 0);
    for (int round = 0; round < 100; ++round) {
        auto* client = new TPUDPClient(&engine, 2000, &listener);
        std::atomic<bool> ready{false}, done{false};
        listener.onData = [&](char* buf, int len) {
            if (ready) delete client;
            buf[0] = 1;
            done = true;
            return len;
        };
        ASSERT_EQ(client->Create(nullptr, 0), 0);
        const auto port = htons(static_cast<uint16_t>(Port(*client)));
        ready = true;
        for (int i = 0; i < 3; ++i) EXPECT_EQ(sender.SendTo(i, "hello", 5, "127.0.0.1", port), 0);
        ASSERT_TRUE(Eventually([&] { return done.load(); }));
    }
}

TEST(ReorderState, DeliversInOrder)
{
    // "0" in `files` means: file it and pop until nothing is due.
    const struct
    {
        std::vector<uint16_t> files, delivered;
    } cases[] = {
        {{10, 12, 11}, {10, 11, 12}},
        {{65534, 65535, 0, 1}, {65534, 65535, 0, 1}},
        {{65533, 1, 65535, 0, 65534}, {65533, 65534, 65535, 0, 1}},
        {{10, 10, 9, 11, 11, 12, 5}, {10, 11, 12}},
        {{0, 0, 1}, {0, 1}},
    };
    for (const auto& c : cases) {
        ReorderState state;
        std::vector<uint16_t> delivered;
        for (const uint16_t seq : c.files) {
            TPUDPClient::InsertReorderPacket(std::make_unique<CUdpRecvPacket>("x", 1, seq), state);
            while (const auto packet = TPUDPClient::PopOrderedPacket(state)) delivered.push_back(packet->seq);
        }
        EXPECT_EQ(delivered, c.delivered);
    }
}

TEST(ReorderState, GivesALostPacketUp)
{
    ReorderState state;
    const auto file = [&](uint16_t seq) {
        return TPUDPClient::InsertReorderPacket(std::make_unique<CUdpRecvPacket>("x", 1, seq), state);
    };
    EXPECT_EQ(file(10), 1);
    EXPECT_EQ(file(10), -1);
    EXPECT_EQ(TPUDPClient::PopOrderedPacket(state)->seq, 10);
    for (uint16_t seq = 12; seq < 42; ++seq) {
        EXPECT_EQ(file(seq), 1);
        EXPECT_EQ(TPUDPClient::PopOrderedPacket(state), nullptr) << seq;
    }
    for (uint16_t seq = 12; seq < 42; ++seq) EXPECT_EQ(TPUDPClient::PopOrderedPacket(state)->seq, seq);
    EXPECT_EQ(file(11), 0);
    EXPECT_EQ(TPUDPClient::PopOrderedPacket(state), nullptr);
    EXPECT_TRUE(state.packets.empty());
}

TEST_F(TPUDPClientTest, MulticastReachesTheOtherMembers)
{
    // A number of its own: whoever else is on the port hears the group, too.
    const PlainServer keeper(false);
    const int port = keeper.port;
    Listener own;
    TPMulticastClient member(&engine, 2000, &listener), sender(&engine, 2000, &own);
    ASSERT_EQ(member.CreateFrom("127.0.0.1", 0, "239.1.2.3", port), 0);
    EXPECT_EQ(Port(member), port);
    TPMulticastClient wrong(&engine, 2000, &own);
    EXPECT_EQ(wrong.CreateFrom("127.0.0.1", 0, "10.0.0.1", port), -1);  // no group
    EXPECT_EQ(wrong.Send(1, "x", 1), -1);

    // Looping back is off for members, so a plain socket of this machine sends.
    const int plain = socket(AF_INET, SOCK_DGRAM, 0);
    const in_addr lo{htonl(INADDR_LOOPBACK)};
    setsockopt(plain, IPPROTO_IP, IP_MULTICAST_IF, &lo, sizeof(lo));
    sockaddr_in group{};
    group.sin_family = AF_INET;
    group.sin_port = htons(uint16_t(port));
    group.sin_addr.s_addr = inet_addr("239.1.2.3");
    const auto send = [&] { return sendto(plain, "group", 5, 0, reinterpret_cast<sockaddr*>(&group), sizeof(group)); };
    EXPECT_EQ(send(), 5);
    EXPECT_TRUE(Eventually([&] { return listener.bytes == 5; }));
    member.Close();
    EXPECT_EQ(send(), 5);
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_EQ(listener.bytes, 5);
    close(plain);
}

TEST_F(TPUDPClientTest, Broadcast)
{
    TPBroadcast none(&listener, &engine);
    EXPECT_EQ(none.CreateFrom("::1", 0, nullptr, 5000), 1);
    EXPECT_EQ(none.Send(1, "x", 1), -1);

    TPUDPClient receiver(&engine, 2000, &listener);
    ASSERT_EQ(receiver.Create(nullptr, 0), 0);
    TPBroadcast sender(nullptr, &engine);
    ASSERT_EQ(sender.Create("127.255.255.255", Port(receiver)), 1);
    EXPECT_EQ(sender.Send(1, "everybody", 9), 0);
    EXPECT_TRUE(Eventually([&] { return listener.bytes == 9; }));

    TPBroadcast hears(&listener, &engine), hearsToo(&listener, &engine);
    const int port = FreePortPair();
    for (TPBroadcast* one : {&hears, &hearsToo}) ASSERT_EQ(one->CreateFrom(nullptr, port, nullptr, port), 1);
    EXPECT_EQ(sender.SendTo(1, "both", 4, "127.255.255.255", htons(uint16_t(port))), 0);
    EXPECT_TRUE(Eventually([&] { return listener.bytes == 9 + 2 * 4; }));

    TPEngine stopped;
    TPBroadcast unattached(&listener, &stopped);
    EXPECT_EQ(unattached.Create(nullptr, 5000), -1);
    EXPECT_EQ(unattached.CreateBoundSocket(), 0);
    EXPECT_EQ(unattached.CreateBoundSocket(), -1);
}
