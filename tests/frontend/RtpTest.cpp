// From datagrams to media frames.
#include <gtest/gtest.h>

#include <algorithm>
#include <atomic>
#include <fstream>
#include <future>
#include <iterator>
#include <thread>

#include "frontend/RTP/RTPUdpMediaTransmiter.h"
#include "tests/Ports.h"
#include "tests/device/StandInMedia.h"

using namespace QX_QORLIX;
using std::string;
using Strings = std::vector<string>;

namespace {

const string kCode("\0\0\0\1", 4);

string Rtp(const string& payload, int timestamp, bool marker, int type = 96, const string& ssrc = "SSRC")
{
    string packet("\x80\0\0\0\0\0\0\0", 8);
    packet[1] = char(type | (marker ? 0x80 : 0));
    packet[7] = char(timestamp);
    return packet + ssrc + payload;
}

// "I", "P" or "A", then the payload.
string Describe(const char* frame, size_t size)
{
    EXPECT_GE(size, 40u);
    EXPECT_EQ(string(frame, 4) + string(frame + size - 8, 4), "KTAVktav");
    const size_t begin = 24 + static_cast<uint8_t>(frame[22]);
    const char type = frame[4] == '\xfd' ? 'I' : frame[4] == '\xfc' ? 'P' : frame[4] == '\xf0' ? 'A' : '?';
    return type + string(frame + begin, size - 8 - begin);
}

// What comes of the packets, as the transmitter handles them.
Strings Decode(CRTPUdpDec& decoder, const Strings& packets)
{
    Strings frames;
    for (const string& packet : packets) {
        for (int put = CRTPUdpDec::PUT_FRAME_CUT; put == CRTPUdpDec::PUT_FRAME_CUT;) {
            put = decoder.PutPacket(reinterpret_cast<const unsigned char*>(packet.data()), int(packet.size()));
            std::vector<char> frame;
            if (put == CRTPUdpDec::PUT_FRAME) {
                decoder.get_frame(&frame);
                frames.push_back(Describe(frame.data(), frame.size()));
            }
            if (put > 0) decoder.reset_packets();
            if (put == CRTPUdpDec::PUT_FAILED) frames.push_back("failed");
        }
    }
    return frames;
}

}  // namespace

TEST(CRTPUdpDec, PutsPacketsTogether)
{
    const string idr =
                     "\x65"
                     "idr",
                 slice =
                     "\x41\x9a"
                     "pic",
                 sps =
                     "\x67"
                     "set",
                 pps =
                     "\x68"
                     "p";
    const struct
    {
        Strings packets, frames;
    } cases[] = {
        {{Rtp("a", 1, false, 97), Rtp("b", 1, false, 97), Rtp("c", 1, true, 97)}, {"Aabc"}},
        {{Rtp(idr, 1, true)}, {"I" + kCode + idr}},
        {{Rtp(slice, 1, true)}, {"P" + kCode + slice}},
        // A picture without parameter sets gets those of an earlier one.
        {{Rtp(sps, 1, false), Rtp(pps, 1, false),
          Rtp("\x7c\x85"
              "i",
              1, false),
          Rtp("\x7c\x05"
              "d",
              1, false),
          Rtp("\x7c\x45"
              "r",
              1, true),
          Rtp(idr, 2, true), Rtp(slice, 3, true)},
         {"I" + kCode + sps + kCode + pps + kCode + idr, "I" + kCode + sps + kCode + pps + kCode + idr,
          "P" + kCode + slice}},
        {{Rtp(string("\x18\0\4", 3) + sps + string("\0\2", 2) + pps + string("\0\4", 2) + idr + "\x7f\xff??", 1, true),
          Rtp(idr, 2, true)},
         {"I" + kCode + sps + kCode + pps + kCode + idr, "I" + kCode + sps + kCode + pps + kCode + idr}},
        // An I slice makes a picture of its own only outside an aggregate.
        {{Rtp("\x41\xb8", 1, true), Rtp(string("\x18\0\2\x41\xb8", 5), 2, true)},
         {"I" + kCode + "\x41\xb8", "P" + kCode + "\x41\xb8"}},
        // Several units cut like one, the first with a short start code.
        {{Rtp("\x7c\x80" + kCode.substr(1) + sps + kCode + pps + kCode +
                  "\x65"
                  "i",
              1, false),
          Rtp("\x7c\x40"
              "dr",
              1, true),
          Rtp(idr, 2, true)},
         {"I" + kCode + sps + kCode + pps + kCode + idr, "I" + kCode + sps + kCode + pps + kCode + idr}},
        {{Rtp(string("\0x", 2), 1, false), Rtp(idr, 1, true)}, {"I" + kCode + string("\0x", 2) + kCode + idr}},
        {{Rtp("\x06sei", 1, true), Rtp(idr, 2, true)}, {"I" + kCode + idr}},  // no picture
        {{Rtp("\x41" + string(9, 0), 1, true)}, {}},
        {{Rtp("\x1ex", 1, true), Rtp(idr, 2, true)}, {"failed", "I" + kCode + idr}},
        {{Rtp("\x1ex", 1, false), Rtp(idr, 2, true)}, {"I" + kCode + idr}},
        {{Rtp(idr, 1, false), Rtp(slice, 2, true)}, {"P" + kCode + slice}},  // a marker packet is missing
        {{Rtp("x", 1, true, 98), Rtp("", 1, true)}, {"failed", "failed"}},
        {{"\x9f\x60" + string(11, 'x')}, {"failed"}},
        {{"\xb2\xe1" + string(18, 'x') + string("xx\0\1ext.payload\3\3\3", 18)}, {"Apayload"}},
        {{"\xa0\xe1" + string(10, 'x') + "\2\2", "\xa0\xe1" + string(10, 'x') + "\2\3"}, {"failed", "failed"}},
    };
    for (const auto& c : cases) {
        CRTPUdpDec decoder;
        EXPECT_EQ(Decode(decoder, c.packets), c.frames) << &c - cases;
    }
}

TEST(CRTPUdpDec, DropsAFrameThatIsTooLong)
{
    CRTPUdpDec decoder;
    Strings packets;
    for (int i = 0; i < 600; ++i) packets.push_back(Rtp(string(1000, 'a'), 1, i == 599, 97));
    packets.push_back(Rtp("b", 2, true, 97));
    const Strings frames = Decode(decoder, packets);
    EXPECT_EQ(frames.front(), "failed");
    EXPECT_EQ(frames.back(), "Ab");
    EXPECT_EQ(std::count(frames.begin(), frames.end(), "failed"), int(frames.size()) - 1);
}

TEST(CRTPUdpDec, TellsAboutThePicture)
{
    std::ifstream file(TEST_DATA "/1366x768_baseline.h264", std::ios::binary);
    const string stream{std::istreambuf_iterator<char>(file), {}};
    CRTPUdpDec decoder;
    decoder.set_encode_info(2, 0);
    // Behind the first start code; the units in it keep theirs.
    const size_t begin = stream.find(string("\0\0\1", 3)) + 3;
    const string head = "\x7c\x80" + kCode.substr(1), rest = stream.substr(begin);
    const string first = Rtp(head + rest.substr(0, 1000), 1, false),
                 last = Rtp("\x7c\x40" + rest.substr(1000), 1, true);
    const auto put = [&](const string& packet) {
        return decoder.PutPacket(reinterpret_cast<const unsigned char*>(packet.data()), int(packet.size()));
    };
    EXPECT_EQ(put(first), CRTPUdpDec::PUT_QUEUED);
    ASSERT_EQ(put(last), CRTPUdpDec::PUT_FRAME);
    std::vector<char> frame;
    decoder.get_frame(&frame);
    EXPECT_EQ(Describe(frame.data(), frame.size()), "I" + kCode + rest);
    // Type, rate, width and height.
    EXPECT_EQ(string(&frame[24], 12), string("\x81\0\2\x19\x82\0\0\0\x56\x05\0\3", 12));
}

TEST(CRTPUDPClient, CutsPackets)
{
    const string a = Rtp("audio", 1, true, 97), b = Rtp("b", 2, false), c = Rtp("c", 3, true);
    const string foreign = Rtp("foreign", 1, true, 96, "ssrc"), odd = "\x90" + a.substr(1),
                 telephone = Rtp("x", 1, true, 8);
    const struct
    {
        Strings datagrams, packets;
    } cases[] = {
        {{a}, {}},
        {{a, b}, {a}},
        {{a + b}, {a}},
        {{a, "short", b, c}, {a, b}},
        {{a, foreign, b, c}, {a + foreign, b}},
        {{a, foreign, foreign, foreign, c, b, c}, {a, foreign, foreign, foreign, c, b}},  // another source goes on
        {{a, b.substr(0, 13), b.substr(13) + c}, {a, b}},
        {{odd, a, b}, {a}},
        {{telephone, a, b}, {a}},
        {{a, telephone, a, b}, {a, a}},  // ends it, and what came with it
        {{a, string(51200, 'x'), b, a, b}, {a}},
        {{a, string(60000, 'x'), string(60000, 'x'), a, b}, {a}},
    };
    for (const auto& d : cases) {
        Strings packets;
        CRTPUDPClient client(nullptr);
        client.SetCallbacks([&](const unsigned char* packet, int length) {
            packets.emplace_back(reinterpret_cast<const char*>(packet), length);
        });
        string lost = a + b;
        client.OnData(0, 0, lost.data(), int(lost.size()));
        EXPECT_EQ(client.CreateRecvBuf(204800), 1);
        EXPECT_EQ(client.CreateRecvBuf(204800), -1);
        for (string datagram : d.datagrams) EXPECT_EQ(client.OnData(0, 0, datagram.data(), int(datagram.size())), 0);
        EXPECT_EQ(packets, d.packets) << &d - cases;
    }
    CRTPUDPClient small(nullptr);
    EXPECT_EQ(small.CreateRecvBuf(0), -1);
    EXPECT_EQ(small.CreateRecvBuf(1000), 1);
    string large(1400, '\x80');
    small.OnData(0, 0, large.data(), int(large.size()));
}

namespace {

class Transmitter : public testing::Test
{
protected:
    void SetUp() override { ASSERT_EQ(engine.Start(2), 0); }

    std::unique_ptr<CRTPUdpMediaTransmiter> Make(bool video = true)
    {
        auto made = std::make_unique<CRTPUdpMediaTransmiter>(&engine, true, video);
        made->SetLocalPorts(port, port + 1);
        made->SetRemote("127.0.0.1", audio.Port(), this->video.Port());
        return made;
    }

    NET_TOOL::TPEngine engine;
    StandInRtp audio, video;
    const int port = FreePortPair();
};

}  // namespace

TEST_F(Transmitter, SendsAudio)
{
    const auto first = Make(), second = Make(false);
    EXPECT_EQ(first->SendAudio("x", 1), -1);
    second->SetRemote("", 0, 0);
    EXPECT_EQ(second->Start(), -1);
    EXPECT_FALSE(second->IsStarted());
    second->SetLocalPorts(FreePortPair(), 0);
    second->SetRemote("127.0.0.1", audio.Port(), 0);
    ASSERT_EQ(first->Start() + second->Start() + second->Start(), 0);
    EXPECT_TRUE(second->IsStarted());
    const string block(320, 'a');
    EXPECT_EQ(first->SendAudio(block.data(), 320), 0);
    EXPECT_EQ(second->SendAudio("b", 1), 0);
    EXPECT_EQ(first->SendAudio("c", 0), -1);
    EXPECT_EQ(first->SendAudio(nullptr, 1), -1);
    EXPECT_EQ(first->SendAudio("d", 1), 0);
    const string tooLong(0x100000, 'x');  // for a datagram
    EXPECT_EQ(first->SendAudio(tooLong.data(), int(tooLong.size())), -1);
    ASSERT_TRUE(audio.WaitForPackets(3));
    const auto packets = audio.Received();
    EXPECT_EQ(packets[0].payload + packets[1].payload + packets[2].payload, block + "bd");
    EXPECT_EQ(packets[0].payloadType, 97);
    EXPECT_TRUE(packets[0].marker);
    EXPECT_EQ(packets[2].sequence, uint16_t(packets[0].sequence + 1));  // a gap would be a loss
    EXPECT_EQ(packets[0].ssrc, packets[2].ssrc);
    EXPECT_NE(packets[0].ssrc, packets[1].ssrc);
}

TEST_F(Transmitter, DeliversFrames)
{
    std::mutex mutex;
    Strings frames;
    const auto transmitter = Make();
    transmitter->SetFrameCallback([&](const char* frame, int length, bool isAudio) {
        const std::lock_guard lock(mutex);
        frames.push_back((isAudio ? "audio " : "video ") + Describe(frame, length));
    });
    ASSERT_EQ(transmitter->Start(), 0);
    // The last packet of a frame is lost: what came of the sound is heard, the picture is dropped.
    for (int timestamp = 1; timestamp < 5; ++timestamp) {
        audio.Send(port, 97, "sound" + std::to_string(timestamp), timestamp, timestamp != 2);
        video.Send(port + 1, 96, "\x65" + std::to_string(timestamp), timestamp, timestamp != 2);
    }
    const Strings expected = {"audio Asound1", "audio Asound2", "audio Asound3", "video I" + kCode + "e1",
                              "video I" + kCode + "e3"};
    for (int i = 0; i < 12000; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
        const std::lock_guard lock(mutex);
        if (frames.size() >= expected.size()) break;
    }
    const std::lock_guard lock(mutex);
    std::sort(frames.begin(), frames.end());
    EXPECT_EQ(frames, expected);
}

TEST_F(Transmitter, HearsItsPeerAlone)
{
    std::promise<string> heard;
    StandInRtp behindRouter(0, "127.0.0.2"), stranger(0, "127.0.0.3");
    const auto transmitter = Make();
    transmitter->SetRemote("127.0.0.1", audio.Port(), video.Port(), "127.0.0.2");
    transmitter->SetFrameCallback([&, first = true](const char* frame, int length, bool) mutable {
        if (std::exchange(first, false)) heard.set_value(Describe(frame, length));
    });
    ASSERT_EQ(transmitter->Start(), 0);
    for (int timestamp = 1; timestamp < 4; ++timestamp) stranger.Send(port, 97, "noise", timestamp);
    audio.Send(port, 97, "sound", 4, false);
    for (int timestamp = 4; timestamp < 6; ++timestamp) behindRouter.Send(port, 97, " and more", timestamp);
    EXPECT_EQ(heard.get_future().get(), "Asound and more");
}

TEST_F(Transmitter, GoesWhileFramesArrive)
{
    std::atomic<bool> stop{false};
    std::thread load([&] {
        for (int timestamp = 0; !stop; ++timestamp) {
            for (const int to : {port, port + 1}) {  // either kind to either port
                audio.Send(to, 97, "sound", timestamp);
                video.Send(to, 96, "\x65picture", timestamp);
            }
        }
    });
    for (int round = 0; round < 30; ++round) {
        std::atomic<int> frames{0};
        auto transmitter = Make();
        transmitter->SetFrameCallback([&](const char*, int, bool) { ++frames; });
        ASSERT_EQ(transmitter->Start(), 0);
        while (frames < 20) std::this_thread::yield();
        transmitter.reset();
    }
    stop = true;
    load.join();
}

TEST(CRTPUDPClient, DeliversInOrderWhenAsked)
{
    struct Ordered : CRTPUDPClient
    {
        using CRTPUDPClient::Append, CRTPUDPClient::CRTPUDPClient;
    } client(nullptr);
    char buffer[20];
    EXPECT_EQ(client.ReceiveOrdered(buffer, sizeof(buffer)), -1);
    client.CreateRecvBuf(1000);
    string heard;
    client.SetCallbacks([&](const unsigned char* packet, int) { heard += char(packet[12]); },
                        [&](const unsigned char*, int) { heard += '.'; });
    const auto receive = [&](int sequence, const string& payload) {
        string packet = Rtp(payload, 1, true);
        packet[2] = char(sequence >> 8), packet[3] = char(sequence);
        client.Append(packet.data(), int(packet.size()));
        return client.ReceiveOrdered(buffer, sizeof(buffer));
    };
    EXPECT_EQ(receive(65534, "a"), -1);  // its end is not known yet
    EXPECT_EQ(receive(0, "c"), 0);
    EXPECT_EQ(receive(0, "c"), 0);
    EXPECT_EQ(receive(65535, "b"), 0);
    EXPECT_EQ(heard, ".a");
    EXPECT_EQ(receive(1, "too long"), 0);
    EXPECT_EQ(receive(2, "e"), -1);
    EXPECT_EQ(heard, ".a.b.c");
}
