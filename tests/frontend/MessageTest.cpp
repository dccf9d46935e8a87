#include "frontend/Message.h"

#include <gtest/gtest.h>

#include <atomic>
#include <cstring>
#include <thread>

#include "frontend/Operate.h"

using namespace QX_QORLIX;
using std::string;

static string Packet(uint32_t fragment, const string& body, uint32_t jsonLength, uint32_t binaryLength = 0)
{
    KTIPHeader header;
    header.nFragment = fragment;
    header.nBodyLength = uint32_t(body.size());
    header.nJsonLength = jsonLength;
    header.nBinaryLength = binaryLength;
    return string(reinterpret_cast<const char*>(&header), sizeof(header)) + body;
}

static string Header(size_t offset, uint32_t value)
{
    string packet = Packet(0, "", 0);
    std::memcpy(packet.data() + offset, &value, sizeof(value));
    return packet;
}

TEST(Packets, AreCutFromTheStream)
{
    const string body(100, 'x'), whole = Packet(0, body, 100);
    string block(32, 0);
    block[0] = char(0xB0);
    string packetLikeABlock = whole;
    packetLikeABlock[0] = char(0xB0);
    const struct
    {
        string stream;
        int length;
    } cases[] = {
        {"", 0},
        {whole.substr(0, 31), 0},
        {whole.substr(0, 131), 0},
        {whole, 132},
        {whole + whole, 132},
        {block, 32},
        {block + whole, 32},
        {packetLikeABlock, 132},
        {Header(16, 51167), 0},
        {Header(16, 51168), -1},
        {Header(16, 0xFFFFFFE0), -1},
        {Header(16, 0xFFFFFFFF), -1},
    };
    for (const auto& one : cases) EXPECT_EQ(CutPacket(one.stream.data(), int(one.stream.size())), one.length);
}

TEST(Messages, ArePutTogether)
{
    struct Step
    {
        string packet;
        int state;
    };
    const string a = Packet(0, "aa", 4, 2), b = Packet(1, "bb", 4, 2), c = Packet(2, "cc", 4, 2);
    const struct
    {
        const char* name;
        std::vector<Step> steps;
        string data;
    } cases[] = {
        {"one packet", {{Packet(0, "{}", 2), 1}}, "{}"},
        {"three packets", {{a, 0}, {b, 0}, {c, 1}}, "aabbcc"},
        {"begun again", {{a, 0}, {b, 0}, {a, 0}, {b, 0}, {c, 1}}, "aabbcc"},
        {"one is missing", {{a, 0}, {c, QX_ERROR_ANSWER}, {b, 0}, {a, 0}, {b, 0}, {c, 1}}, "aabbcc"},
        {"no beginning", {{b, 0}, {c, 0}, {Packet(0, "{}", 2), 1}}, "{}"},
        {"more than announced", {{Packet(0, "abc", 2), QX_ERROR_ANSWER}}, ""},
        {"more in the end", {{a, 0}, {Packet(1, "bbbbbb", 4, 2), QX_ERROR_ANSWER}}, ""},
        {"more than announced, without a beginning", {{Packet(1, "abc", 2), QX_ERROR_ANSWER}}, ""},
        {"a number below 0", {{Packet(0x80000000, "a", 2), QX_ERROR_ANSWER}}, ""},
        {"4 GB", {{Packet(0, "abc", 0xFFFFFFFF), QX_ERROR_MEMORY}}, ""},
        {"a text that nobody could read", {{Packet(0, "abc", 100 << 20), QX_ERROR_MEMORY}}, ""},
        {"a sum beyond 32 bits", {{Packet(0, "abc", 0xFFFFFFFF, 4), QX_ERROR_MEMORY}}, ""},
        {"a header behind the packet", {{Header(0, 5000), QX_ERROR_ANSWER}}, ""},
    };
    for (const auto& one : cases) {
        CMessage message;
        for (const Step& step : one.steps)
            EXPECT_EQ(message.Add(step.packet.data(), int(step.packet.size())), step.state) << one.name;
        if (one.data.empty()) continue;
        EXPECT_EQ(message.TakeData(), one.data) << one.name;
    }
}

TEST(Messages, AreToldFromAnswers)
{
    const RouteKey sid(RouteKind::Sid, 5), callback(RouteKind::Callback, 7);
    string zeros;  // more than any document takes
    for (int i = 0; i < 4'100'000; ++i) zeros += "0,";
    const std::pair<string, std::optional<RouteKey>> cases[] = {
        {R"({"params":{"SID":5}})", sid},
        {R"({"callback":7,"params":{"a":{"SID":3},"b":["}\"",{}],"SID":5},"result":null})", sid},
        {"/* a */ { // b\n\"params\" : { \"SID\" : 5.0 } }", sid},
        {R"({"method":"client.notifyEventStream","params":{"SID":5,"eventList":[{"Co)", sid},
        {R"({"params":{"SID":null},"callback":7})", callback},
        {R"({"params":[{"SID":5}],"callback":7})", callback},
        {R"({"x":[)" + zeros + R"(0],"callback":7})", callback},
        {R"({"params":{"SID":5},"result":false})", {}},
        {R"({"params":{"callback":7},"SID":5})", {}},
        {R"({"method":"client.notifyEventStream","params":{"SID":5)", {}},  // or 51
        {R"({"callback":7,"x":"\)", {}},
        {R"({"callback":7,"x":[/*)", {}},
        {R"({"callback":})", {}},
        {"", {}},
    };
    for (const auto& [text, route] : cases) {
        const std::vector<char> exact(text.begin(), text.end());  // reading on is found
        EXPECT_EQ(FindRoute({exact.data(), exact.size()}), route) << text.substr(0, 100);
    }
}

TEST(COperate, IsNotHeldByATrickle)
{
    COperate operate;
    std::atomic<bool> done{false};
    std::thread device([&] {
        for (uint32_t i = 0; !done; ++i) {
            const string packet = Packet(i, "x", 1 << 20);
            operate.OnPacket(packet.data(), int(packet.size()));
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    });
    EXPECT_EQ(operate.Wait(50, [] { return true; }).status, QX_ERROR_TIMEOUT);
    done = true;
    device.join();
}
