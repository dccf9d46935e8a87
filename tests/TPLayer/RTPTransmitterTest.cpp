#include "TPLayer/RTPTransmitter.h"

#include "tests/TPLayer/Peers.h"

using namespace NET_TOOL;
using std::string;

namespace {

struct Packet
{
    int seq;
    int timestamp;
    string payload;
    bool marker = false;
    int type = 96;
};

string Bytes(const Packet& in)
{
    CRTPPacket packet(CSortRTPPacket::kPacketSize);
    packet.SetPayloadType(in.type);
    packet.SetMarker(in.marker);
    packet.SetSequenceNumber(in.seq);
    packet.SetTimestamp(in.timestamp);
    packet.SetPayload(in.payload.data(), int(in.payload.size()));
    return {packet.GetPacket(), size_t(packet.GetPacketLength())};
}

// Delivered packets as "seq:payload index/packets size", with the prefix as "+n".
class Sorter
{
public:
    explicit Sorter(bool genericMode) : m_transmitter(&m_engine, genericMode)
    {
        // The callback is silent while no socket is open.
        EXPECT_EQ(m_engine.Start(1), 0);
        EXPECT_EQ(m_transmitter.Create("127.0.0.1", 9), 0);
        m_transmitter.SetCallback([this](const CRTPPacket&, const RTPFrameInfo& info) {
            delivered.push_back(std::to_string(info.seq) + ":" + string(info.payload, info.payloadLength).substr(0, 4) +
                                " " + std::to_string(info.index) + "/" + std::to_string(info.framePackets) + " " +
                                std::to_string(info.frameSize) +
                                (info.prefixLength ? "+" + std::to_string(info.prefixLength) : ""));
        });
    }
    ~Sorter() { m_transmitter.Stop(); }

    void Put(const Packet& packet) { Put(Bytes(packet)); }
    void Put(string bytes) { m_transmitter.OnData(0, 0, bytes.data(), int(bytes.size())); }

    std::vector<string> delivered;

private:
    TPEngine m_engine;
    CRTPTransmitter m_transmitter;
};

const string kStart = "\x7c\x85", kMiddle = "\x7c\x05", kEnd = "\x7c\x45";

}  // namespace

TEST(CRTPPacket, HoldsItsFields)
{
    CRTPPacket packet(60);
    packet.SetCSRCCount(2);
    packet.SetExtension(1);
    packet.SetPayloadType(97);
    packet.SetMarker(1);
    packet.SetSequenceNumber(0xfffe);
    packet.SetTimestamp(0x12345678);
    packet.SetSSRC(-2);
    packet.SetCSRC(1, 7);
    packet.SetCSRC(2, 8);
    packet.SetExtensionProfile(0xbede);
    packet.SetExtensionData("12345678", 8);
    packet.SetPayload("payload", 7);
    EXPECT_EQ(packet.GetVersion(), 2);
    EXPECT_EQ(packet.GetPadding(), 0);
    EXPECT_EQ(packet.GetMarker(), 1);
    EXPECT_EQ(packet.GetPayloadType(), 97);
    EXPECT_EQ(packet.GetSequenceNumber(), 0xfffe);
    EXPECT_EQ(packet.GetTimestamp(), 0x12345678);
    EXPECT_EQ(packet.GetSSRC(), -2);
    EXPECT_EQ(packet.GetCSRC(1), 7);
    EXPECT_EQ(packet.GetCSRC(2), 0);
    EXPECT_EQ(packet.GetExtensionProfile(), 0xbede);
    EXPECT_EQ(packet.GetExtensionLength(), 2);
    EXPECT_EQ(string(packet.GetExtensionData(), 8), "12345678");
    EXPECT_EQ(packet.GetHeaderLength(), 12 + 8 + 4 + 8);
    EXPECT_EQ(string(packet.GetPacket(), 12), string("\x92\xe1\xff\xfe\x12\x34\x56\x78\xff\xff\xff\xfe", 12));

    packet.SetPayload(nullptr, 29);  // one byte too many
    packet.SetExtensionData("123456789012345678901234567890123456789012", 40);
    EXPECT_EQ(packet.GetPayloadLength(), 7);
    EXPECT_EQ(string(packet.GetPayload(), 7), "payload");

    int length = 0;
    const auto buffer = packet.DetachBuffer(&length);
    EXPECT_EQ(length, 39);
    packet.SetSSRC(1);
    packet.SetPayload("x", 1);
    EXPECT_EQ(packet.GetPacketLength() + packet.GetSSRC() + packet.SetPacket(buffer.get(), length), 0);
}

TEST(CRTPPacket, RefusesWhatHasNoWholeHeader)
{
    const struct
    {
        string bytes;
        int taken;
    } cases[] = {
        {string("\x80\x60\0\0\0\0\0\0\0\0\0", 11), 0},
        {string("\x80\x60\0\0\0\0\0\0\0\0\0\0", 12), 1},
        {string("\x90\x60\0\0\0\0\0\0\0\0\0\0", 12), 0},                    // an extension
        {string("\x90\x60\0\0\0\0\0\0\0\0\0\0\xbe\xde\0\1\0\0\0", 19), 0},  // that is longer than the packet
        {string("\x90\x60\0\0\0\0\0\0\0\0\0\0\xbe\xde\0\1\0\0\0\0", 20), 1},
        {string("\x8f\x60\0\0\0\0\0\0\0\0\0\0\0\0\0\0", 16), 0},  // 15 sources
        {string(41, '\x80'), 0},
    };
    CRTPPacket packet(40);
    for (const auto& c : cases) EXPECT_EQ(packet.SetPacket(c.bytes.data(), int(c.bytes.size())), c.taken) << &c - cases;
}

TEST(CSortRTPPacket, DeliversFramesInOrder)
{
    using Strings = std::vector<string>;
    const struct
    {
        bool genericMode;
        std::vector<Packet> packets;
        Strings delivered;
    } cases[] = {
        {true,
         {{3, 9, "c", true}, {1, 9, "a"}, {2, 9, "b"}, {2, 9, "b"}, {4, 10, "d", true}, {4, 10, "d", true}},
         {"1:a 0/3 3", "2:b 1/3 3", "3:c 2/3 3"}},
        {true, {{65535, 9, "a"}, {0, 9, "b", true}, {1, 10, "c"}}, {"65535:a 0/2 2", "0:b 1/2 2"}},
        {true, {{0, 9, "b", true}, {65535, 9, "a"}, {1, 10, "c"}}, {"65535:a 0/2 2", "0:b 1/2 2"}},
        {true, {{1, 9, "a"}, {3, 9, "c", true}, {4, 10, "d", true}, {5, 11, "e"}}, {}},  // one is missing
        {true, {{1, 9, "a", true, 0}, {2, 10, "b", true, 0}, {1, 9, "v", true}}, {"1:a 0/1 1"}},
        {false,
         {{1, 9, "\x67sp"}, {2, 9, kStart + "xyz"}, {3, 9, kMiddle + "m"}, {4, 9, kEnd + "e"}, {5, 10, "\x41p"}},
         {"1:gsp 0/4 17+4", "2:xyz 1/4 17+5", "3:m 2/4 17", "4:e 3/4 17"}},
        {false, {{1, 9, "\x18tapA"}, {2, 10, "\x41p"}}, {"1:\x18tap 0/1 5"}},
        {false, {{1, 9, kStart + "xyz"}, {2, 9, "\x41p"}, {3, 9, kEnd + "e"}, {4, 10, "\x41p"}}, {}},
        {false, {{1, 9, kMiddle + "m"}, {2, 9, kEnd + "e"}, {3, 10, "\x41p"}}, {}},
        {false, {{1, 9, "\x41p"}, {2, 9, ""}, {3, 9, "\x7c"}, {4, 10, "\x41p"}}, {"1:Ap 0/1 6+4"}},  // no NAL units
    };
    for (const auto& c : cases) {
        Sorter sorter(c.genericMode);
        for (const Packet& packet : c.packets) sorter.Put(packet);
        EXPECT_EQ(sorter.delivered, c.delivered) << &c - cases;
    }
}

TEST(CSortRTPPacket, GivesAnIncompleteFrameUp)
{
    Sorter sorter(false);
    sorter.Put({1, 1, kStart + "a"});
    sorter.Put({3, 1, kEnd + "c"});
    for (int i = 0; i < 16; ++i) sorter.Put({4 + i, 2 + i, "\x41p"});
    EXPECT_TRUE(sorter.delivered.empty());
    sorter.Put({20, 18, "\x41p"});
    EXPECT_EQ(sorter.delivered.size(), 16u);
    EXPECT_EQ(sorter.delivered.front(), "4:Ap 0/1 6+4");
}

// Neither list may block when it is full of packets of a frame that will never be complete.
TEST(CSortRTPPacket, FullListsGoOn)
{
    Sorter sorter(true);
    int audio = 0, video = 0;
    const auto frame = [&](int type, int& seq, int timestamp, int packets, bool gap) {
        for (int i = 0; i < packets; ++i, ++seq)
            if (!gap || i != 1) sorter.Put({seq, timestamp, "x", i == packets - 1, type});
    };
    frame(8, audio, 1, 17, true);
    frame(96, video, 1, 290, true);
    for (int timestamp = 2; timestamp < 5; ++timestamp) {
        frame(96, video, timestamp, 10, false);
        frame(8, audio, timestamp, 4, false);
    }
    EXPECT_EQ(sorter.delivered.size(), 2 * 10 + 2 * 4u);
    frame(96, video, 5, 400, false);
    frame(96, video, 6, 1, false);
    frame(96, video, 7, 1, false);
    EXPECT_EQ(sorter.delivered.back(), std::to_string(video - 2) + ":x 0/1 1");
}

TEST(CRTPTransmitter, DropsPacketsWhenThePoolIsEmpty)
{
    CSortRTPPacket sorter(true);
    std::vector<CRTPPacket*> taken;
    while (CRTPPacket* packet = sorter.GetFreePacket()) taken.push_back(packet);
    EXPECT_GE(taken.size(), 320u);
    sorter.ReleasePacket(taken[5]);
    sorter.ReleasePacket(taken[5]);
    EXPECT_EQ(sorter.InsertPacket(taken[5]), -1);  // not one that is used
    EXPECT_EQ(sorter.GetFreePacket(), taken[5]);
    EXPECT_EQ(sorter.GetFreePacket(), nullptr);
}

TEST(CRTPTransmitter, CutsFramesIntoPackets)
{
    TPEngine engine;
    const CRTPTransmitter h264(&engine, false), generic(&engine, true);
    const string startCode("\0\0\0\1", 4);
    const struct
    {
        const CRTPTransmitter& transmitter;
        int type;
        string data;
        int result;
        std::vector<string> packets;  // the first two bytes and the length of each payload
    } cases[] = {
        {h264, 0, startCode + "\x65" + string(2999, 'x'), 0, {"\x7c\x85 1400", "\x7c\x05 1400", "\x7c\x45 205"}},
        {h264, 0, startCode + "\x65" + string(1399, 'x'), 0, {"\x65x 1400"}},
        {h264, 0, "\x65" + string(2999, 'x'), -1, {}},
        {h264, 0, startCode, -1, {}},
        {h264, 1, string(1401, 'a'), 0, {"aa 1400", string("a\0 1", 4)}},
        {generic, 0, string(10, 'v'), 0, {"vv 10"}},
        {generic, 0, "", -1, {}},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(&c - cases);
        std::deque<std::unique_ptr<CRTPPacket>> out;
        EXPECT_EQ(c.transmitter.Packetize(c.type, c.data.data(), int(c.data.size()), &out), c.result);
        std::vector<string> packets;
        for (const auto& packet : out) {
            packets.push_back(string(packet->GetPayload(), 2) + " " + std::to_string(packet->GetPayloadLength()));
            EXPECT_EQ(packet->GetPayloadType(), c.type == 1 ? 8 : 96);
            EXPECT_EQ(packet->GetMarker(), packet == out.back());
        }
        EXPECT_EQ(packets, c.packets);
    }
}

TEST(CRTPTransmitter, TalksToAnother)
{
    TPEngine engine;
    ASSERT_EQ(engine.Start(2), 0);
    std::atomic<int> packets{0};
    CRTPTransmitter receiver(&engine, true);
    receiver.SetCallback([&](const CRTPPacket&, const RTPFrameInfo& info) { packets += info.payloadLength == 1400; });
    ASSERT_EQ(receiver.CreateFromWithProbe(nullptr, 0, nullptr, 0), 0);
    char host[64] = {};
    int port = 0;
    receiver.GetLocalEndpoint(host, sizeof(host), &port);

    auto sender = std::make_unique<CRTPTransmitter>(&engine, true);
    ASSERT_EQ(sender->CreateFromWithProbe(nullptr, 0, "127.0.0.1", port), 0);
    std::atomic<bool> stop{false};
    std::thread load([&] {
        const string frame(2800, 'x');
        for (int seq = 0, timestamp = 1; !stop; ++timestamp) {
            std::deque<std::unique_ptr<CRTPPacket>> out;
            sender->Packetize(0, frame.data(), int(frame.size()), &out);
            for (const auto& packet : out) {
                packet->SetTimestamp(timestamp);
                packet->SetSequenceNumber(seq++);
                sender->Send(-1, packet->GetPacket(), packet->GetPacketLength());
            }
        }
    });
    EXPECT_TRUE(Eventually([&] { return packets > 100; }));
    receiver.Stop();
    const int stopped = packets;
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    EXPECT_EQ(packets, stopped);
    stop = true;
    load.join();
}
