#include "tests/device/StandInDevice.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <sys/time.h>
#include <unistd.h>

#include <chrono>
#include <cstring>

#include "Utils/Crypto.h"
#include "Utils/Digest.h"
#include "tests/device/StandInMedia.h"

using Qorlix::Json::Value;
using std::string;

namespace {

class Client
{
public:
    explicit Client(int port) : m_fd(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_port = htons(uint16_t(port));
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        connected = connect(m_fd, reinterpret_cast<sockaddr*>(&address), sizeof(address)) == 0;
        SetPatience(10000);
    }
    ~Client() { close(m_fd); }
    Client(const Client&) = delete;

    void SetPatience(int milliseconds)
    {
        const timeval limit{milliseconds / 1000, milliseconds % 1000 * 1000};
        setsockopt(m_fd, SOL_SOCKET, SO_RCVTIMEO, &limit, sizeof(limit));
    }

    void Write(const string& bytes)
    {
        EXPECT_EQ(send(m_fd, bytes.data(), bytes.size(), MSG_NOSIGNAL), ssize_t(bytes.size()));
    }
    string Read(size_t size)
    {
        string bytes(size, 0);
        size_t got = 0;
        while (got < size) {
            const ssize_t count = recv(m_fd, bytes.data() + got, size - got, 0);
            if (count <= 0) break;
            got += count;
        }
        bytes.resize(got);
        return bytes;
    }

    void Send(uint32_t id, const string& json, const string& binary = {}, size_t size = 0x8000)
    {
        const string body = json + binary;
        uint32_t index = 0;
        for (size_t at = 0; at < body.size(); at += size) {
            const string part = body.substr(at, size);
            const uint32_t header[] = {32,
                                       0x5049544B,
                                       session,
                                       id,
                                       uint32_t(part.size()),
                                       index++,
                                       uint32_t(json.size()),
                                       uint32_t(binary.size())};
            Write(string(reinterpret_cast<const char*>(header), 32) + part);
        }
    }
    struct Message
    {
        Value json;
        string binary;
        uint32_t id = 0, packets = 0;
    };
    Message Receive()
    {
        Message message;
        string body;
        uint32_t header[8];
        do {
            const string bytes = Read(32);
            if (bytes.size() < 32) return {};
            std::memcpy(header, bytes.data(), 32);
            EXPECT_EQ(header[5], message.packets++);
            body += Read(header[4]);
        } while (body.size() < header[6] + header[7]);
        message.id = header[3];
        if (body[0] == '{') message.json = DeviceJson(body.substr(0, header[6]));
        message.binary = body.substr(header[6]);
        return message;
    }
    Value Ask(const string& method, const string& params = "null", const string& more = {})
    {
        const string id = std::to_string(++m_lastId);
        Send(m_lastId, R"({"method":")" + method + R"(","params":)" + params + R"(,"id":)" + id + R"(,"session":)" +
                           std::to_string(session) + more + "}");
        return Receive().json;
    }
    bool Login(const string& password = "secret")
    {
        const Value challenge = Ask("global.login", R"({"userName":"admin","password":""})");
        if (challenge["result"].asBool()) {
            session = challenge["session"].asUInt();
            return true;
        }
        EXPECT_EQ(challenge["error"]["code"].asUInt(), 0x1003000Fu);
        session = challenge["session"].asUInt();
        const Value& asked = challenge["params"];
        const auto md5 = [](const string& text) {
            string digest(32, 0);
            Qorlix::Utils::Md5HexUpper(text.data(), text.size(), digest.data());
            return digest;
        };
        const string first = md5("admin:" + asked["realm"].asString() + ":" + password);
        const string answer = md5("admin:" + asked["random"].asString() + ":" + first);
        return Ask("global.login",
                   R"({"userName":"admin","authorityType":"Default","password":")" + answer + "\"}")["result"]
            .asBool();
    }

    bool connected;
    uint32_t session = 0;

private:
    int m_fd;
    uint32_t m_lastId = 0;
};

TEST(StandInDevice, LogsInWithTheRightPasswordOnly)
{
    StandInDevice device;
    Client client(device.Port()), thief(device.Port());
    EXPECT_FALSE(thief.Login("guessed"));
    EXPECT_FALSE(thief.Ask("a.destroy")["result"].asBool());
    EXPECT_TRUE(client.Login());
    EXPECT_NE(client.session, thief.session);
    EXPECT_EQ(client.Ask("global.keepAlive", R"({"timeout":10})")["params"]["timeout"].asInt(), 10);
    EXPECT_TRUE(client.Ask("global.logout")["result"].asBool());
    EXPECT_FALSE(client.Ask("a.destroy")["result"].asBool());

    device.SetStages(1);
    Client late(device.Port());
    EXPECT_TRUE(late.Login());
    EXPECT_EQ(device.CallCount("global.login"), 5);
    EXPECT_TRUE(device.Complaints().empty());
}

TEST(StandInDevice, AnswersByScript)
{
    StandInDevice device;
    Client client(device.Port());
    ASSERT_TRUE(client.Login());
    device.Answer("log.get", R"({"count":3})");
    device.AnswerOnce("log.get", R"({"count":1})");
    device.On("log.echo", [](const DeviceCall& call) -> DeviceReply { return {call.params, call.binary + "!"}; });
    device.Refuse("log.clear", 0x11020402);

    EXPECT_EQ(client.Ask("log.get")["params"]["count"].asInt(), 1);
    EXPECT_EQ(client.Ask("log.get")["params"]["count"].asInt(), 3);
    EXPECT_EQ(client.Ask("log.clear")["error"]["code"].asUInt(), 0x11020402u);
    EXPECT_EQ(client.Ask("log.other")["error"]["code"].asUInt(), StandInDevice::kNotSupported);
    const uint32_t object = client.Ask("log.factory.instance")["result"].asUInt();
    EXPECT_NE(object, client.Ask("log.factory.instance")["result"].asUInt());
    EXPECT_TRUE(client.Ask("log.destroy", "null", ",\"object\":" + std::to_string(object))["result"].asBool());
    EXPECT_EQ(device.LastCall("log.destroy").object, object);

    const Value list = client.Ask("log.listMethod")["params"]["method"];
    EXPECT_NE(list.toCompactString().find("\"log.echo\""), string::npos);
    EXPECT_EQ(list.toCompactString().find("\"log.other\""), string::npos);

    // In several packets both ways.
    const string text(50000, 'x'), binary(40000, 'y');
    client.Send(77,
                R"({"method":"log.echo","id":77,"session":)" + std::to_string(client.session) + R"(,"params":{"t":")" +
                    text + "\"}}",
                binary);
    const Client::Message echo = client.Receive();
    EXPECT_EQ(echo.id, 77u);
    EXPECT_EQ(echo.packets, 3u);
    EXPECT_EQ(echo.json["params"]["t"].asString(), text);
    EXPECT_EQ(echo.binary, binary + "!");
    EXPECT_EQ(device.LastCall("log.echo").binary, binary);
    EXPECT_TRUE(device.Complaints().empty());
}

TEST(StandInDevice, NotifiesWhoSubscribed)
{
    StandInDevice device;
    Client all(device.Port()), motion(device.Port());
    ASSERT_TRUE(all.Login() && motion.Login());
    const uint32_t sid = all.Ask("eventManager.attach", R"({"codes":["All"]})")["params"]["SID"].asUInt();
    const uint32_t other = motion.Ask("eventManager.attach", R"({"codes":["VideoMotion"]})")["params"]["SID"].asUInt();
    EXPECT_EQ(device.Subscriptions(), (std::vector<uint32_t>{sid, other}));

    device.Event("AlarmLocal", "Start", 2);
    device.Event("VideoMotion", "Stop", 1, R"({"Name":"door"})");
    const Value alarm = all.Receive().json, stop = motion.Receive().json;
    EXPECT_EQ(alarm["params"]["SID"].asUInt(), sid);
    EXPECT_EQ(alarm["params"]["eventList"][0]["Code"].asString(), "AlarmLocal");
    EXPECT_EQ(stop["method"].asString(), "client.notifyEventStream");
    EXPECT_EQ(stop["params"]["eventList"][0]["Data"]["Name"].asString(), "door");
    EXPECT_FALSE(stop.isMember("result"));

    device.NotifyCallback(9, R"({"state":"Up"})", "client.notifyLift", "raw");
    const Client::Message lift = motion.Receive();
    EXPECT_EQ(lift.json["callback"].asInt(), 9);
    EXPECT_EQ(lift.binary, "raw");
}

TEST(StandInDevice, SpoilsAnswers)
{
    StandInDevice device;
    Client client(device.Port());
    ASSERT_TRUE(client.Login());
    device.Answer("a.b", R"({"text":"0123456789"})");

    device.Next(DeviceFault::Drop(), "a.b");
    device.Next(DeviceFault::Delay(50), "a.b");
    client.Send(1, R"({"method":"a.b","id":1,"session":)" + std::to_string(client.session) + "}");
    client.Send(2, R"({"method":"a.b","id":2,"session":)" + std::to_string(client.session) + "}");
    client.Send(3, R"({"method":"a.b","id":3,"session":)" + std::to_string(client.session) + "}");
    EXPECT_EQ(client.Receive().id, 3u);
    EXPECT_EQ(client.Receive().id, 2u);

    device.Next(DeviceFault::Repeat(), "a.b");
    device.Next(DeviceFault::Split(7), "a.b");
    device.Next(DeviceFault::Fragment(10), "a.b");
    device.Next(DeviceFault::Corrupt(), "a.b");
    EXPECT_TRUE(client.Ask("a.b")["result"].asBool());
    EXPECT_TRUE(client.Receive().json["result"].asBool());
    EXPECT_TRUE(client.Ask("a.b")["result"].asBool());
    EXPECT_TRUE(client.Ask("a.b")["result"].asBool());
    EXPECT_TRUE(client.Ask("a.b").isNull());
    EXPECT_TRUE(client.Ask("a.b")["result"].asBool());

    device.Silent(true);
    client.SetPatience(50);
    EXPECT_TRUE(client.Ask("a.b").isNull());
    EXPECT_TRUE(device.WaitForCall("a.b", 9));
    device.Silent(false);
    device.Next(DeviceFault::Cut(20), "a.b");
    client.SetPatience(10000);
    EXPECT_TRUE(client.Ask("a.b").isNull());
    EXPECT_TRUE(device.WaitForConnections(0));

    device.Reachable(false);
    EXPECT_FALSE(Client(device.Port()).connected);
    device.Reachable(true);
    Client back(device.Port());
    EXPECT_TRUE(back.Login());
    device.ResetLinks();
    EXPECT_EQ(device.Connections(), 0);
}

TEST(StandInDevice, OpensSealedRequests)
{
    using namespace Qorlix::Utils;
    StandInDevice device;
    device.Answer("RecordUpdater.get", R"({"card":"1234"})");
    Client client(device.Port());
    ASSERT_TRUE(client.Login());
    EXPECT_FALSE(client.Ask("Security.getEncryptInfo")["result"].asBool());

    struct
    {
        const char* cipher;
        int flags;
        size_t keySize;
    } const cases[] = {{"AES", 1, 16}, {"RPAC", 2, 24}, {"ROAE", 4, 32}};
    for (const auto& [name, flags, keySize] : cases) {
        device.SetEncryption({name});
        EXPECT_NE(client.Ask("system.listMethod").toCompactString().find("system.multiSec"), string::npos);
        const Value info = client.Ask("Security.getEncryptInfo")["params"];
        const string key = info["pub"].asString();
        const size_t comma = key.find(',');

        CCryptoUtilAES cipher(flags);
        cipher.SetKey(string(keySize, 'k'));
        EncryptResult sealed;
        const string request =
            R"([{"method":"RecordUpdater.get","id":90,"session":)" + std::to_string(client.session) + "}]";
        ASSERT_TRUE(cipher.Encrypt(request, key.substr(2, comma - 2), key.substr(comma + 3), &sealed));
        Value envelope;
        envelope["method"] = "system.multiSec";
        envelope["id"] = 90;
        envelope["params"]["salt"] = sealed.strSalt;
        envelope["params"]["cipher"] = sealed.strCipher;
        envelope["params"]["content"] = sealed.strContent;
        client.Send(90, envelope.toCompactString());
        string answer;
        ASSERT_TRUE(cipher.Decrypt(client.Receive().json["params"]["content"].asString(), &answer)) << name;
        EXPECT_EQ(DeviceJson(answer)[0]["params"]["card"].asString(), "1234");
        EXPECT_TRUE(device.LastCall("RecordUpdater.get").sealed);
    }
    EXPECT_TRUE(device.Complaints().empty());
}

TEST(StandInDevice, TellsOldClientsWhereToGo)
{
    StandInDevice device;
    Client client(device.Port());
    string query(32, 0);
    query[0] = char(0xA0);
    query[24] = 5;
    client.Write(query);
    const string answer = client.Read(32);
    ASSERT_EQ(answer.size(), 32u);
    EXPECT_EQ(answer.substr(8, 2), "\x01\x0A");
    EXPECT_EQ(uint8_t(answer[21]) + 256 * uint8_t(answer[22]), device.Port());
}

TEST(StandInRtsp, PlaysForWhoKnowsThePassword)
{
    StandInDevice device;
    StandInRtsp& rtsp = device.Rtsp();
    Client client(rtsp.Port());
    int sequence = 0;
    const auto ask = [&](const string& method, const string& headers) {
        client.Write(method + " " + rtsp.Url() + " RTSP/1.0\r\nCSeq: " + std::to_string(++sequence) + "\r\n" + headers +
                     "\r\n");
        string answer;
        while (answer.find("\r\n\r\n") == string::npos) {
            const string next = client.Read(1);
            if (next.empty()) break;
            answer += next;
        }
        EXPECT_NE(answer.find("CSeq: " + std::to_string(sequence) + "\r\n"), string::npos);
        if (const size_t length = answer.find("Content-Length: "); length != string::npos)
            answer += client.Read(std::stoi(answer.substr(length + 16)));
        return answer;
    };
    const string right = "Authorization: Basic YWRtaW46c2VjcmV0\r\n";
    EXPECT_NE(ask("OPTIONS", "").find("200 OK"), string::npos);
    EXPECT_NE(ask("DESCRIBE", "").find("401 "), string::npos);
    EXPECT_NE(ask("DESCRIBE", right).find("a=control:trackID=1\r\n"), string::npos);
    const string setup = ask("SETUP", right + "Transport: KT/AVP/TCP;unicast;interleaved=0-1\r\n");
    EXPECT_NE(setup.find("Transport: KT/AVP/TCP;unicast;interleaved=0-1"), string::npos);
    EXPECT_NE(ask("PLAY", right).find("454 "), string::npos);
    const size_t session = setup.find("Session: ");
    const string both = right + setup.substr(session, setup.find(';', session) - session) + "\r\n";
    EXPECT_NE(ask("PLAY", both).find("200 OK"), string::npos);

    ASSERT_TRUE(rtsp.WaitForPlayers(1));
    rtsp.Push("frame", 2);
    EXPECT_EQ(client.Read(11), string("$\x02\0\0\0\x05"
                                      "frame",
                                      11));
    const string block(100000, 'v');
    rtsp.Stream(block);
    for (int i = 0; i < 500; ++i) {
        ASSERT_EQ(client.Read(6), string("$\0\0\x01\x86\xA0", 6));
        ASSERT_EQ(client.Read(block.size()), block);
    }
    EXPECT_GE(rtsp.Streamed(), 499u);  // the last one may not be counted yet
    EXPECT_EQ(rtsp.Requests("DESCRIBE").size(), 2u);
    rtsp.ResetLinks();
    EXPECT_TRUE(rtsp.WaitForPlayers(0));
}

TEST(StandInRtp, SendsAndReceives)
{
    StandInRtp device, peer;
    device.Send(peer.Port(), 97, "first", 5000, false);
    device.Send(peer.Port(), 97, "last", 5160);
    ASSERT_TRUE(peer.WaitForPackets(2));
    const auto packets = peer.Received();
    EXPECT_EQ(packets[0].payload + packets[1].payload, "firstlast");
    EXPECT_EQ(packets[1].sequence - packets[0].sequence, 1);
    EXPECT_EQ(packets[1].timestamp, 5160u);
    EXPECT_EQ(packets[1].payloadType, 97);
    EXPECT_TRUE(packets[1].marker && !packets[0].marker);
    EXPECT_EQ(packets[0].ssrc, packets[1].ssrc);
}

TEST(StandInDevice, ServesManyConnections)
{
    rlimit files;
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = std::min<rlim_t>(files.rlim_max, 8192);
    setrlimit(RLIMIT_NOFILE, &files);
    const int count = files.rlim_cur >= 4200 ? 2000 : 400;

    StandInDevice device;
    std::vector<std::unique_ptr<Client>> clients;
    for (int i = 0; i < count; ++i) clients.push_back(std::make_unique<Client>(device.Port()));
    for (const auto& client : clients) ASSERT_TRUE(client->Login());
    EXPECT_EQ(device.Connections(), count);
    for (const auto& client : clients) EXPECT_TRUE(client->Ask("a.destroy")["result"].asBool());
}

}  // namespace
