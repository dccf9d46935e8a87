#include <gtest/gtest.h>

#include <atomic>
#include <climits>
#include <future>
#include <thread>

#include "QXProtocolStack/FileManager.h"
#include "QXProtocolStack/Log.h"
#include "QXProtocolStack/Login.h"
#include "QXProtocolStack/Speak.h"
#include "Utils/OpensslLoader.h"
#include "frontend/AccessFunMdl.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/FileManagerMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"
#include "frontend/QueryLogFunMdl.h"
#include "frontend/TcpSocket.h"
#include "tests/TPLayer/Peers.h"
#include "tests/device/StandInDevice.h"
#include "tests/ktprotocolstack/Logged.h"

using namespace QX_QORLIX;
using namespace std::chrono_literals;

namespace {

class DeviceTest : public testing::Test
{
protected:
    void SetUp() override
    {
        ASSERT_EQ(manager.Startup(2), QX_OK);
        // Time enough for answers on a busy machine.
        const QX_NetworkParam param{sizeof(param), 60000, 2000, 1, 60000, 0};
        // Many calls below pass a wait time of 0 and still get their answers, so 0 does not mean
        // giving up at once.
        modules.SetNetworkParam(&param);
    }
    void TearDown() override
    {
        // The module belongs to the manager singleton and outlives the fixture. Tests that shorten
        // the keep-alive times would otherwise pass them on to the next test.
        modules.SetKeepAlive(10, 60);
        EXPECT_EQ(manager.Cleanup(), QX_OK);
        // Checked after Cleanup, so that whatever the device objects to while sessions are being
        // ended counts too. A test can fail here even when its return codes were right.
        EXPECT_EQ(device.Complaints(), std::vector<std::string>());
    }
    SessionCall Login() { return Login(device); }
    SessionCall Login(const StandInDevice& to)
    {
        const QX_LoginParam in{sizeof(in), "127.0.0.1", to.Port(), "admin", "secret", TRUE};
        QX_LoginResult out{sizeof(out)};
        return modules.CheckDevice(modules.Login(&in, &out));
    }
    // The caller has to keep the returned route, because dropping it ends the delivery to its
    // handler. The login count ties the subscription to the current login; a stale count is
    // refused. The result of AddSubscription is not passed on, so a number that is taken shows up
    // only as missing messages.
    static Route Listen(const SessionCall& session, uint32_t sid, MessageHandler handler)
    {
        const Route route = MakeRoute(std::move(handler));
        session->AddSubscription(sid, route, session->GetLoginCount());
        return route;
    }
    // The device sends it on `sid`; what the handler gets is kept.
    MessageHandler Keep()
    {
        // A handler gets one block with the JSON text first and the binary part right behind it.
        // With a text of 20 bytes and a binary part of 3, bytes 20 to 22 are kept.
        return [this](const char* data, int jsonLength, int binaryLength) {
            const std::lock_guard lock(m_mutex);
            m_messages.emplace_back(data + jsonLength, binaryLength);
            m_changed.notify_all();
        };
    }
    // Waits until at least `count` messages have come since the test began, not since the last
    // call. After 60 seconds it returns what there is, so a lost message appears as a failed
    // comparison rather than a hang. The copy is made while the lock is still held.
    std::vector<std::string> Messages(size_t count)
    {
        std::unique_lock lock(m_mutex);
        m_changed.wait_for(lock, 60s, [&] { return m_messages.size() >= count; });
        return m_messages;
    }

    CManager& manager = CManager::Instance();
    // Bound when the fixture is constructed, before SetUp has called Startup, and used again after
    // tests that run Cleanup and Startup themselves. The module object therefore has to exist
    // independently of both.
    CDeviceFunMdl& modules = *manager.GetDeviceFunMdl();
    StandInDevice device;

private:
    std::mutex m_mutex;
    std::condition_variable m_changed;
    std::vector<std::string> m_messages;
};

}  // namespace

TEST_F(DeviceTest, MessagesReachTheirHandler)
{
    using Strings = std::vector<std::string>;
    const SessionCall session = Login();
    // These come before anybody could take them.
    device.Notify(5, R"({"n":1})", "client.notify", "1");
    device.Notify(5, R"({"n":2})", "client.notify", "2");
    device.Notify(6, R"({"n":3})", "client.notify", "never heard");
    device.Notify(7, "{}", "client.notify", std::string(2 << 20, 'x'));  // too long to be kept, it displaces nothing
    // The answer comes behind the notifications on the same link. Once it is here, they have come
    // in while 5 still had no handler, which is the case to be tested.
    JsonReqRes ask("global.getCurrentTime");
    RunRequest(session.Get(), ask, 0);
    Route route = Listen(session, 5, Keep());
    device.Notify(5, R"({"n":4})", "client.notify", "3");
    EXPECT_EQ(Messages(3), (Strings{"1", "2", "3"}));

    const Route callback = MakeRoute(Keep());
    // Callback numbers are addressed by NotifyCallback instead of a subscription's SID, but lead
    // to the same kind of route.
    EXPECT_TRUE(session->AddNotify(77, callback, session->GetLoginCount()));
    device.NotifyCallback(77, "{}", "client.notify", "4");
    Messages(4);
    // In many packets, the JSON text cut as well.
    device.SetPacketSize(50);
    // At 50 bytes a packet, 10000 bytes of binary data need at least 200 packets, which have to be
    // joined again into a single message.
    const std::string big(10000, 'x');
    device.Notify(5, R"({"text":"long enough to take two packets by itself"})", "client.notify", big);
    EXPECT_EQ(Messages(5), (Strings{"1", "2", "3", "4", big}));
    device.Notify(5, R"({"A":"so long that the number behind it is in a later packet"})", "client.notify", "5");
    device.Notify(5, "{}", "client.notify", "6");
    EXPECT_EQ(Messages(7), (Strings{"1", "2", "3", "4", big, "5", "6"}));

    // Dropping the route is enough to unsubscribe. The message for 77 follows the unwanted one on
    // the same link, so if the unwanted one were delivered it would be the eighth and "7" would
    // not be.
    route.reset();
    device.Notify(5, "{}", "client.notify", "not any more");
    device.NotifyCallback(77, "{}", "client.notify", "7");
    EXPECT_EQ(Messages(8).back(), "7");
}

TEST_F(DeviceTest, MessagesThatArriveTogetherKeepTheirOrder)
{
    using Strings = std::vector<std::string>;
    const SessionCall session = Login();
    Strings told;
    std::promise<void> done;
    const auto handler = [&](const char* data, int jsonLength, int) {
        // The string is built from a pointer without a length, so this relies on a zero byte
        // behind the binary part. The list has no lock: handlers and posted work are expected to
        // run one after the other, even for different numbers.
        told.emplace_back(data + jsonLength);
        // Posted from within the first handler, while the other messages of the batch may already
        // be queued. The second argument puts the work ahead of them, hence "urgent" between "1"
        // and "2".
        if (told.size() == 1) manager.GetDispatcher().Post([&] { told.emplace_back("urgent"); }, true);
        if (told.back() == "last") done.set_value();
    };
    const Route five = Listen(session, 5, handler), six = Listen(session, 6, handler);
    device.Answer("test.start");
    // Appends five messages to the packets that answer test.start, so they reach the library in
    // one burst. Nobody listens on 7, and its message must neither be delivered nor disturb its
    // neighbours.
    const auto together = DeviceFault::Change([](Strings& packets) {
        for (const auto& [sid, binary] :
             {std::pair("5", "1"), {"5", "2"}, {"6", "3"}, {"7", "nobody's"}, {"5", "last"}}) {
            const std::string text = R"({"method":"client.notify","params":{"SID":)" + std::string(sid) + "}}";
            KTIPHeader header;
            header.nJsonLength = uint32_t(text.size());
            header.nBinaryLength = uint32_t(strlen(binary));
            // A message in one packet has a body as long as both parts together. For SID 5 and
            // "last" that is 45 + 4 = 49 bytes.
            header.nBodyLength = header.nJsonLength + header.nBinaryLength;
            packets.push_back(std::string(reinterpret_cast<const char*>(&header), sizeof(header)) + text + binary);
        }
    });
    device.Next(together, "test.start");
    JsonReqRes start("test.start");
    EXPECT_EQ(RunRequest(session.Get(), start, 0), QX_OK);
    ASSERT_EQ(done.get_future().wait_for(10s), std::future_status::ready);
    EXPECT_EQ(told, (Strings{"1", "urgent", "2", "3", "last"}));
}

TEST_F(DeviceTest, SessionsTakeTurns)
{
    using Strings = std::vector<std::string>;
    const SessionCall one = Login(), other = Login();
    std::promise<void> busy;
    // Holds up the first delivery until both sessions have their messages queued; otherwise the
    // order would depend on timing. The future is shared because the handler is copied into two
    // routes.
    const auto keep = [keep = Keep(), free = busy.get_future().share()](const char* data, int jsonLength, int length) {
        free.wait();
        std::this_thread::sleep_for(2ms);  // longer than a turn
        keep(data, jsonLength, length);
    };
    const Route five = Listen(one, 5, keep), six = Listen(other, 6, keep);
    const auto send = [&](const SessionCall& session, uint32_t sid, const Strings& messages) {
        for (const auto& message : messages) device.Notify(sid, "{}", "client.notify", message);
        // The second answer follows when all that came before the first one has been queued.
        for (int i = 0; i < 2; ++i) {
            JsonReqRes ask("global.getCurrentTime");
            RunRequest(session.Get(), ask, 0);
        }
    };
    send(one, 5, {"1", "2", "3", "4"});
    send(other, 6, {"a", "b"});
    busy.set_value();
    // "1" is held in its handler while the rest queue up. Since a handler outlasts a turn, the
    // sessions then alternate message by message until the second one has none left, and "3" and
    // "4" follow each other.
    EXPECT_EQ(Messages(6), (Strings{"1", "a", "2", "b", "3", "4"}));
}

TEST_F(DeviceTest, PiecesOfTwoMessagesMakeNone)
{
    using Strings = std::vector<std::string>;
    const SessionCall session = Login();
    const Route five = Listen(session, 5, Keep()), six = Listen(session, 6, Keep());
    // A letter and the number of a packet: that packet of a message whose binary part is three such letters.
    const auto send = [](Strings& packets) {
        // Message a lacks its packet 1 and b its beginning, so neither may be delivered or lend
        // pieces to another. Message c is complete although a whole message for 6, with no binary
        // part, comes between its packets. That one is finished first, so the result is an empty
        // string and then "ccc".
        for (const char* piece : {"a0", "a2", "a3", "b1", "b2", "b3", "c0", "c1", "-0", "c2", "c3"}) {
            const bool other = piece[0] == '-';
            const std::string text = other ? R"({"params":{"SID":6}})" : R"({"params":{"SID":5}})";
            const std::string body = piece[1] == '0' ? text : std::string(1, piece[0]);
            // nBodyLength describes this packet alone, while the JSON and binary lengths describe
            // the whole message and are repeated in its packets. Packet c1 has a body of 1 byte
            // but announces 20 and 3.
            const KTIPHeader header{.nBodyLength = uint32_t(body.size()),
                                    .nFragment = uint32_t(piece[1] - '0'),
                                    .nJsonLength = uint32_t(text.size()),
                                    .nBinaryLength = other ? 0u : 3u};
            packets.push_back(std::string(reinterpret_cast<const char*>(&header), sizeof(header)) + body);
        }
    };
    device.Next(DeviceFault::Change(send), "test.start");
    JsonReqRes start("test.start");
    RunRequest(session.Get(), start, 0);
    EXPECT_EQ(Messages(2), (Strings{"", "ccc"}));
}

TEST_F(DeviceTest, PacketsOfSeveralMessagesTakeTurns)
{
    using Strings = std::vector<std::string>;
    const SessionCall session = Login();
    const Route route = Listen(session, 5, Keep());
    // The beginning or the end of a message with this id.
    const auto piece = [](uint32_t id, uint32_t number, uint32_t size = 1) {
        // Packet 0 carries the JSON text and a later one a single byte equal to the id, so the
        // binary part that arrives tells which message was completed. A larger `size` announces
        // more than is ever sent.
        const std::string text = R"({"params":{"SID":5}})", body = number == 0 ? text : std::string(1, char(id));
        const KTIPHeader header{.nRequestId = id,
                                .nBodyLength = uint32_t(body.size()),
                                .nFragment = number,
                                .nJsonLength = uint32_t(text.size()),
                                .nBinaryLength = size};
        return std::string(reinterpret_cast<const char*>(&header), sizeof(header)) + body;
    };
    const auto send = [&](const Strings& packets) {
        // The packets go in front of the answer, unlike in the tests above, so they have been
        // received by the time RunRequest returns.
        device.Next(DeviceFault::Change(
                        [packets](Strings& answer) { answer.insert(answer.begin(), packets.begin(), packets.end()); }),
                    "test.start");
        JsonReqRes start("test.start");
        RunRequest(session.Get(), start, 0);
    };
    // The request id keeps the two messages apart while their packets alternate. They are
    // delivered in the order in which they are completed, so b comes before a.
    send({piece('a', 0), piece('b', 0), piece('b', 1), piece('a', 1)});
    EXPECT_EQ(Messages(2), (Strings{"b", "a"}));
    // One that has begun gives way to one of the largest size, and the oldest to too many.
    send({piece('c', 0), piece('d', 0, (16 << 20) - 20), piece('c', 1), piece('e', 0), piece('e', 1)});
    EXPECT_EQ(Messages(3).back(), "e");
    Strings many;
    // First come 65 beginnings, then 65 ends. At most 64 messages may be unfinished, so the
    // beginning of 65 pushes out 1, the oldest. The first to be completed is therefore 2, which
    // stands at index 3 behind "b", "a" and "e".
    for (uint32_t number = 0; number < 2; ++number)
        for (uint32_t id = 1; id <= 65; ++id) many.push_back(piece(id, number));
    send(many);
    EXPECT_EQ(Messages(3 + 64).at(3), "\2");
}

TEST_F(DeviceTest, ANumberHasOneRouteInEachLogin)
{
    const SessionCall session = Login();
    const unsigned login = session->GetLoginCount();
    const Route first = MakeRoute(Keep()), second = MakeRoute(Keep());
    EXPECT_TRUE(session->AddSubscription(5, first, login));
    // The number is taken as long as the first route holds it. RemoveRoute frees it although the
    // route object itself lives on.
    EXPECT_FALSE(session->AddSubscription(5, second, login));
    session->RemoveRoute(first);
    EXPECT_TRUE(session->AddSubscription(5, second, login));
    device.ResetLinks();
    ASSERT_TRUE(Eventually([&] { return session->GetLoginCount() != login; }));
    // Number 6 is free, but the count belongs to the login before the links were reset. Without
    // this check a slow caller could attach a number from an old login to the new one.
    EXPECT_FALSE(session->AddSubscription(6, first, login));
    // The new login starts with free numbers, even though `second` still exists and held 5 before.
    EXPECT_TRUE(session->AddSubscription(5, first, session->GetLoginCount()));
}

TEST_F(DeviceTest, SpareConnections)
{
    const SessionCall session = Login();
    const PlainServer server, nobody(false);
    // The first port is one where connecting fails. Later the same structure is pointed at a
    // server that accepts, so the refusal after that comes from `refuseSpare` and not from the
    // network.
    ConnectParam param{"127.0.0.1", nobody.port, 1000, 20000, 1, manager.GetSessionEngine()};
    EXPECT_FALSE(session->OpenSubConnection(nullptr));
    EXPECT_FALSE(session->OpenSubConnection(&param));
    EXPECT_EQ(CLastError::GetLastError(), QX_ERROR_CONNECT);
    param.port = server.port;
    param.refuseSpare = true;
    EXPECT_FALSE(session->OpenSubConnection(&param));
    EXPECT_EQ(CLastError::GetLastError(), QX_ERROR_NOT_SUPPORTED);
    param.refuseSpare = false;

    // What it receives is counted, not delivered, and its loss is not the session's.
    auto spare = session->OpenSubConnection(&param);
    ASSERT_TRUE(spare);
    const Route route = Listen(session, 5, Keep());
    int length = 0;
    const std::unique_ptr<char[]> packet(BuildPacket(0, 0, R"({"params":{"SID":5}})", &length));
    // Taking the count also resets it, so bytes from the login cannot make up for bytes missing
    // from the spare connection.
    session->TakeReceivedBytes();
    const int peer = server.Accept();
    ASSERT_EQ(write(peer, packet.get(), length), length);
    close(peer);
    EXPECT_TRUE(Eventually([&] { return !spare->IsConnected(); }));
    spare.reset();
    // At least, not exactly: the session's own link adds to the same count and may have received
    // something meanwhile.
    EXPECT_GE(session->TakeReceivedBytes(), unsigned(length));
    EXPECT_TRUE(session->IsConnected());
    // Had the spare connection's message been delivered as well, its empty binary part would be
    // the first entry.
    device.Notify(5, "{}", "client.notify", "the first");
    EXPECT_EQ(Messages(1).at(0), "the first");

    param.port = device.Port();
    for (const bool posted : {true, false}) {
        spare = session->OpenSubConnection(&param);
        // ReturnSubConnection decides for itself whether to take the connection. With 2 it leaves
        // it with the caller in spite of std::move; with 1 it takes it over.
        session->ReturnSubConnection(0, std::move(spare), 2);
        ASSERT_TRUE(spare);
        session->ReturnSubConnection(0, std::move(spare), 1);
        EXPECT_TRUE(device.WaitForConnections(2));
        if (posted)
            modules.PostCloseDevice(&session->GetSocket(), 0, session.Get());
        else
            session->Close();
        // The posted close leaves one connection, from which the second round starts again. Close
        // leaves none, so it has to be the last round.
        EXPECT_TRUE(device.WaitForConnections(posted ? 1 : 0));
    }
}

TEST_F(DeviceTest, EnvelopesLeaveTheBinaryPartOutside)
{
    // Keeps the binary part of the answer and passes the JSON on to the usual parsing, so that
    // both halves can be checked.
    struct Get : JsonReqRes
    {
        Get() : JsonReqRes("RecordUpdater.get") {}
        int ParseResultWithBinary(Value& root, const char* bin, int binLen) override
        {
            binary.assign(bin, size_t(binLen));
            return ParseResult(root);
        }
        std::string binary;
    } request;
    // Set before the login, so that the new session already meets a device that offers encryption.
    device.SetEncryption({"AES"});
    device.Answer("RecordUpdater.get", {R"({"n":1})", "finger"});
    const SessionCall session = Login();
    EXPECT_EQ(RunRequest(session.Get(), request, 0), QX_OK);
    EXPECT_EQ(request.binary, "finger");

    SecureKeyMaterial keys;
    const auto cipher = modules.PrepareCipher(session.Get(), &keys, 0);
    ASSERT_TRUE(cipher);
    // Here the envelope is built by hand instead of by RunRequest. The id 9 has to be the same in
    // the inner request, in the envelope and in Send. Only the head of the envelope is compared,
    // as what follows depends on the keys.
    const std::string envelope = modules.PackSecureEnvelope(session.Get(), 9, R"({"method":"test.take","id":9})", keys,
                                                            *cipher, EnvelopeKind::Binary, 3);
    EXPECT_TRUE(envelope.starts_with(R"({ "binFlag" : 3, "id" : 9, "method" : "system.binarySec")")) << envelope;
    EXPECT_EQ(session->Send(9, envelope, "picture"), QX_OK);
    ASSERT_TRUE(device.WaitForCall("test.take"));
    // The device saw an encrypted request and yet received the picture as it was given: the binary
    // part travels beside the envelope, not in it.
    EXPECT_TRUE(device.LastCall("test.take").sealed);
    EXPECT_EQ(device.LastCall("test.take").binary, "picture");
}

TEST_F(DeviceTest, MethodListsAreFetchedEveryTime)
{
    const SessionCall session = Login();
    CConfigFunMdl& config = *manager.GetConfigFunMdl();
    // Starts with a stale entry, to show that ListMethods replaces the contents instead of adding
    // to them.
    std::vector<std::string> names{"old"};
    for (const char* method : {"system.a", "system.b"}) {
        device.Methods("system", {method});
        EXPECT_EQ(modules.ListMethods(session.Get(), &names, "system.listMethod", 0), QX_OK);
        EXPECT_EQ(names, std::vector<std::string>{method});
        // False in the first round and true in the second. A list remembered from the first round
        // would give the wrong answer here.
        EXPECT_EQ(config.HasMethod(session.Get(), "system.b", 0), names[0] == "system.b");
    }
    device.Refuse("system.listMethod");
    EXPECT_FALSE(config.HasMethod(session.Get(), "system.b", 0));
    EXPECT_FALSE(config.HasMethod(nullptr, "system.b", 0));
    EXPECT_EQ(modules.ListMethods(session.Get(), &names, "system.listMethod", 0), QX_ERROR_FAILED);
    // A failed fetch must not leave the previous list behind, which a caller could take for the
    // current one.
    EXPECT_TRUE(names.empty());
    EXPECT_EQ(modules.ListMethods(session.Get(), &names, nullptr, 0), QX_ERROR_PARAMETER);
}

TEST_F(DeviceTest, DevicesTellWhatTheyAre)
{
    const SessionCall session = Login();
    CConfigFunMdl& config = *manager.GetConfigFunMdl();
    device.Answer("magicBox.getDeviceType", R"({"type":"A long name"})");
    // Filled without a terminating zero, so that the string comparison below works only if the
    // call writes one. Of "A long name" four characters fit in front of it.
    char type[5] = {'x', 'x', 'x', 'x', 'x'};
    int32_t deviceClass = -5, inputs = -5, outputs = -5;
    // The device answers only the question about the type, so the call as a whole fails. The part
    // that was answered is filled in all the same, and the class keeps the value it had, here -5.
    EXPECT_EQ(config.GetDeviceClassAndType(session.Get(), &deviceClass, type, sizeof(type), 0), QX_ERROR_FAILED);
    EXPECT_EQ(deviceClass, -5);
    EXPECT_STREQ(type, "A lo");

    device.Answer("alarm.getOutSlots", R"({"outputs":4})");
    // One of the two counts is enough for success. A caller who has to know whether `inputs` was
    // answered must preset it, as is done here.
    EXPECT_TRUE(manager.GetAlarmFunMdl()->GetAlarmSlotCounts(session.Get(), &inputs, &outputs));
    EXPECT_EQ(std::pair(inputs, outputs), std::pair(-5, 4));

    device.Answer("magicBox.getProductDefinition");
    EXPECT_EQ(config.GetProductDefinition(session.Get(), 0), QX_OK);
    const DeviceCall call = device.LastCall("magicBox.getProductDefinition");
    EXPECT_NE(call.object, 0u);
    EXPECT_EQ(call.params.toCompactString(), "{ \"name\" : \"\" }\n");
    // Failing to open the remote service has its own error code, different from that of a refused
    // call on a service already opened.
    device.Refuse("magicBox.factory.instance");
    EXPECT_EQ(config.GetProductDefinition(session.Get(), 0), QX_ERROR_INSTANCE);
}

TEST_F(DeviceTest, RoutesComeAndGoUnderAStreamOfMessages)
{
    const SessionCall session = Login();
    std::atomic<bool> stop{false};
    std::thread sender([&] {
        while (!stop) device.Notify(5, "{}");
    });
    for (int i = 0; i < 2000; ++i) {
        auto text = std::make_shared<std::string>("alive");
        // The route ends with each round while the sender keeps writing to the same number, so
        // deliveries race with removal. The handler shares ownership of the string; a call into a
        // handler that has already been destroyed would be likely to find something other than
        // "alive".
        const Route route = Listen(session, 5, [text](const char*, int, int) { EXPECT_EQ(*text, "alive"); });
    }
    stop = true;
    sender.join();
}

TEST_F(DeviceTest, ASilentLinkIsMadeAnew)
{
    modules.SetKeepAlive(1, 3);
    const SessionCall session = Login();
    EXPECT_TRUE(device.WaitForCall("global.keepAlive", 2));
    EXPECT_EQ(device.LastCall("global.keepAlive").params["timeout"].asInt(), 1);
    const unsigned id = session->GetSessionId();
    // The connection stays open but nothing is answered, so the loss can be noticed only through
    // the keep-alives. The new session id proves a fresh login rather than a link that recovered.
    device.Silent(true);
    EXPECT_TRUE(Eventually([&] { return !session->IsConnected(); }));
    device.Silent(false);
    EXPECT_TRUE(Eventually([&] { return session->IsConnected(); }));
    EXPECT_NE(session->GetSessionId(), id);
}

TEST_F(DeviceTest, ASessionThatTheDeviceHasEndedIsMadeAnew)
{
    modules.SetKeepAlive(0, 60);  // one a second
    StandInDevice old;
    // This device refuses keep-alives from the beginning. Such refusals say nothing about the
    // session, so even after four of them it must still be in its first login.
    old.Refuse("global.keepAlive");
    const SessionCall session = Login(), other = Login(old);
    // A refusal counts as the end of a session only if the device has accepted a keep-alive
    // before. The test therefore waits for one before it ends the session behind the library's
    // back.
    ASSERT_TRUE(device.WaitForCall("global.keepAlive"));
    JsonReqRes end("global.logout");  // which the library does not know of
    EXPECT_EQ(RunRequest(session.Get(), end, 0), QX_OK);
    EXPECT_TRUE(Eventually([&] { return session->GetLoginCount() == 2 && session->IsConnected(); }));
    EXPECT_TRUE(old.WaitForCall("global.keepAlive", 4));
    EXPECT_EQ(other->GetLoginCount(), 1u);
    EXPECT_TRUE(other->IsConnected());
}

TEST_F(DeviceTest, ASessionThatWorksIsNotOverWhenKeepAlivesAreRefused)
{
    modules.SetKeepAlive(0, 60);
    const SessionCall session = Login();
    device.Answer("test.take");
    ASSERT_TRUE(device.WaitForCall("global.keepAlive", 2));  // the first one has been accepted
    device.Refuse("global.keepAlive");
    const int before = device.CallCount("global.keepAlive");
    // While other requests still succeed, four more refused keep-alives must not lead to a new
    // login. When the loop stops, the requests stop too, and further refusals are then taken as
    // the end of the session.
    while (device.CallCount("global.keepAlive") < before + 4) {
        JsonReqRes take("test.take");
        ASSERT_EQ(RunRequest(session.Get(), take, 0), QX_OK);
        std::this_thread::sleep_for(10ms);
    }
    EXPECT_EQ(session->GetLoginCount(), 1u);
    EXPECT_TRUE(Eventually([&] { return session->GetLoginCount() == 2; }));
}

TEST_F(DeviceTest, OnlyALoginMakesALostLinkAgain)
{
    const SessionCall session = Login();
    session->GetSocket().Disconnect();  // a step of the keep-alive thread may come before the loss is reported
    ASSERT_TRUE(device.WaitForConnections(0));
    // The link is down but the loss has not been reported to the session. A keep-alive round alone
    // must not connect again, which is watched for 300 ms; the report through OnLost starts the
    // login.
    modules.HeartbeatAll();
    EXPECT_FALSE(device.WaitForConnections(1, 300));
    session->OnLost();
    EXPECT_TRUE(Eventually([&] { return session->GetLoginCount() == 2 && session->IsConnected(); }));
}

TEST_F(DeviceTest, CallsOnADeadLinkHoldUpNoLogout)
{
    modules.SetKeepAlive(1, 2);
    // Only the handles are kept. The temporary session objects are released at once, so that they
    // do not count as calls in progress when the logouts begin.
    const QX_HANDLE sessions[] = {Login()->handle, Login()->handle, Login()->handle};
    device.Silent(true);
    std::vector<std::future<int>> ends;
    const auto run = [&](std::function<int()> work) {
        // The futures have to be stored: the destructor of one returned by std::async waits for
        // its task, so a discarded future would make the tasks run one after another.
        ends.push_back(std::async(std::launch::async, std::move(work)));
    };
    for (const QX_HANDLE handle : sessions) {
        run([=, this] {
            const SessionCall session = modules.CheckDevice(handle);
            JsonReqRes ask("test.ask");
            // Although the call may wait almost without limit, the dead link has to end it with a
            // timeout. That is the wanted result, so it is mapped to QX_OK and the futures can be
            // checked alike.
            return RunRequest(session.Get(), ask, INT_MAX) == QX_ERROR_TIMEOUT ? QX_OK : QX_ERROR_FAILED;
        });
    }
    EXPECT_TRUE(device.WaitForCall("test.ask", 3));
    Gate(0).Call([&] { modules.Logout(sessions[0]); });  // a callback: the last call does the rest
    run([&] { return modules.Logout(sessions[1]); });
    run([this] { return manager.Cleanup(); });
    // One deadline for the whole group, not 30 seconds for each task.
    const auto late = std::chrono::steady_clock::now() + 30s;
    for (auto& end : ends) EXPECT_EQ(end.wait_until(late), std::future_status::ready);
    // If a task is still stuck, breaking the links should free it, so that get() below reports a
    // failure instead of hanging the test run.
    device.ResetLinks();
    for (auto& end : ends) EXPECT_EQ(end.get(), QX_OK);
    // Cleanup has already run as part of the test, and TearDown expects to clean up a started
    // manager.
    EXPECT_EQ(manager.Startup(2), QX_OK);
}

TEST_F(DeviceTest, SilentDevicesShareTheTimeOfACleanup)
{
    for (int i = 0; i < 60; ++i) ASSERT_TRUE(Login());
    device.Silent(true);
    const auto start = std::chrono::steady_clock::now();
    EXPECT_EQ(manager.Cleanup(), QX_OK);
    // Waiting for the 60 devices in turn would take 60 times 50 ms. Staying below 2 seconds shows
    // that the waits overlap, and the count that follows shows that no logout was left out to save
    // time.
    EXPECT_LT(std::chrono::steady_clock::now() - start, 2s);  // each by itself: 3 s
    EXPECT_TRUE(device.WaitForCall("global.logout", 60));
    EXPECT_EQ(manager.Startup(2), QX_OK);
}

TEST_F(DeviceTest, RequestsInTheBackground)
{
    const SessionCall session = Login();
    const auto ask = [&](int waitTime) {
        // The promise is shared between this function and the callback. A plain promise cannot be
        // copied and so would not fit into a callback that may be.
        auto status = std::make_shared<std::promise<int>>();
        auto request = std::make_unique<JsonReqRes>("test.ask");
        // Requests given directly to SendWithCallback or SendAndWait are stamped by the caller
        // first; those that go through RunRequest are not.
        Stamp(session.Get(), *request);
        modules.SendWithCallback(
            session.Get(), std::move(request), waitTime, [status](int result, IPDU&) { status->set_value(result); },
            "bytes", 5);
        return status->get_future().get();
    };
    device.Answer("test.ask", "{}");
    EXPECT_EQ(ask(0), QX_OK);
    EXPECT_EQ(device.LastCall("test.ask").binary, "bytes");
    device.Refuse("test.ask");
    // In the background a refusal is reported as QX_ERROR_ANSWER, which differs from a dropped
    // answer, where the waiting time of 100 ms runs out.
    EXPECT_EQ(ask(0), QX_ERROR_ANSWER);
    device.Next(DeviceFault::Drop(), "test.ask");
    EXPECT_EQ(ask(100), QX_ERROR_TIMEOUT);
    // The thread that reads it serves other devices, too.
    device.Answer("test.ask", {"{}", std::string(100000, 'x')});
    EXPECT_EQ(ask(0), QX_ERROR_MEMORY);
}

TEST_F(DeviceTest, ARefusalIsLoggedOnceWithItsReason)
{
    device.SetEncryption({"AES"});
    const SessionCall session = Login();
    const auto ask = [&](const char* method) {
        JsonReqRes request(method);
        request.SetParams(DeviceJson(R"({"password":"secret"})"));
        return RunRequest(session.Get(), request, 0);
    };
    // Each entry sends its request by a different path through the library, and each of these
    // paths could forget the log line or write it twice.
    const struct
    {
        const char* method;
        std::function<int()> run;
    } cases[] = {
        {"test.own", [&] { return ask("test.own"); }},
        {"RecordUpdater.insert", [&] { return ask("RecordUpdater.insert"); }},  // encrypted
        {"test.plain",
         [&] {
             IPDU request("test.plain");
             return RunRequest(session.Get(), request, 0);
         }},
        {"test.transmitted",
         [&] {
             const std::string text = R"({"method":"test.transmitted","params":{"password":"secret"}})";
             char answer[1000];
             const QX_TransmitInParam in{sizeof(in), text.data(), int(text.size())};
             QX_TransmitOutParam out{sizeof(out), answer, sizeof(answer)};
             return modules.TransmitInfo(session.Get(), &in, &out, 0);
         }},
        {"test.listMethod",
         [&] {
             std::vector<std::string> names;
             return modules.ListMethods(session.Get(), &names, "test.listMethod", 0);
         }},
        {"test.inTheBackground",
         [&] {
             std::promise<int> status;
             auto request = std::make_unique<IPDU>("test.inTheBackground");
             Stamp(session.Get(), *request);
             modules.SendWithCallback(session.Get(), std::move(request), 0,
                                      [&](int result, IPDU&) { status.set_value(result); });
             return status.get_future().get();
         }},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.method);
        // The empty list is there for the ListMethods case, which needs it to succeed; the other
        // cases accept it as well. A success must log nothing.
        device.Answer(c.method, R"({"method":[]})");
        EXPECT_EQ(Logged([&] { EXPECT_EQ(c.run(), QX_OK); }), "");
        device.Refuse(c.method, 0x11020402);
        const std::string log = Logged([&] { EXPECT_NE(c.run(), QX_OK); });
        EXPECT_NE(log.find(c.method), std::string::npos) << log;
        EXPECT_NE(log.find("0x11020402"), std::string::npos) << log;
        EXPECT_NE(log.find("127.0.0.1:" + std::to_string(device.Port())), std::string::npos) << log;
        // One line break means one line, so a path that reports the refusal at two levels fails
        // here. The line has to name the method, the code and the device, but none of the
        // request's parameters.
        EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), 1) << log;
        EXPECT_EQ(log.find("secret"), std::string::npos) << log;
    }
}

TEST_F(DeviceTest, MethodsAreAskedUntilTheDeviceAnswers)
{
    const SessionCall session = Login();
    device.Methods("some", {"some.thing"});
    device.Next(DeviceFault::Drop(), "some.listMethod");
    // The dropped answer leaves the question open. It must not be remembered as a missing method,
    // so the next call asks again.
    EXPECT_EQ(modules.CheckMethod(session.Get(), "some.thing", 50), QX_ERROR_TIMEOUT);
    EXPECT_TRUE(modules.IsMethodSupported(session.Get(), "some.thing", 0));
    EXPECT_TRUE(modules.IsMethodSupported(session.Get(), "some.thing", 0));
    EXPECT_EQ(modules.CheckMethod(session.Get(), "some.other", 0), QX_ERROR_NOT_SUPPORTED);
    // One request was dropped and one was answered. The repeated question and the one about
    // some.other were settled from the remembered list.
    EXPECT_EQ(device.CallCount("some.listMethod"), 2);

    device.Answer("configManager.getMemberNames", R"({"names":["General","Network"]})");
    device.Next(DeviceFault::Drop(), "configManager.getMemberNames");
    EXPECT_EQ(manager.CheckConfig(session.Get(), "Network", 100), QX_ERROR_TIMEOUT);
    // Starts the count afresh after the dropped request. The two checks that follow then need one
    // fetch between them, and the second shows that names are compared with regard to case.
    device.ClearCalls();
    EXPECT_EQ(manager.CheckConfig(session.Get(), "Network", 0), QX_OK);
    EXPECT_EQ(manager.CheckConfig(session.Get(), "network", 0), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(device.CallCount("configManager.getMemberNames"), 1);
}

// Only the device's own "no such method", or a list without it, says that it does not support something.
TEST_F(DeviceTest, ARefusalIsNotTakenForAMissingMethod)
{
    const SessionCall session = Login();
    device.Methods("some", {"some.thing"});
    // The general failure comes first: if it were remembered as "not supported", the second round
    // could not be told apart from it.
    for (const auto& [code, error] : {std::pair(1u, QX_ERROR_FAILED),  // such as: the session has ended
                                      std::pair(StandInDevice::kNotSupported, QX_ERROR_NOT_SUPPORTED)}) {
        device.Refuse("some.listMethod", code);
        EXPECT_EQ(modules.CheckMethod(session.Get(), "some.thing", 0), error);
        device.Refuse("configManager.getMemberNames", code);
        EXPECT_EQ(manager.CheckConfig(session.Get(), "Network", 0), error);
    }
    device.Forget("some.listMethod");
    device.Answer("magicBox.getDeviceType", R"({"type":"VTO-ZRQ-1"})");
    const SessionCall station = Login();
    // For a door station without a method list, the type and the software version are also needed.
    // If either answer is missing, the result has to stay a timeout; only when neither is dropped
    // may the method be called unsupported.
    for (const char* question : {"magicBox.getDeviceType", "magicBox.getSoftwareVersion"}) {
        device.Next(DeviceFault::Drop(), question);
        EXPECT_EQ(modules.CheckMethod(station.Get(), "some.other", 100), QX_ERROR_TIMEOUT) << question;
    }
    EXPECT_EQ(modules.CheckMethod(station.Get(), "some.other", 0), QX_ERROR_NOT_SUPPORTED);
}

TEST_F(DeviceTest, OldDoorStationsKnowMoreThanTheyList)
{
    // The two build dates are neighbouring days on either side of the limit. Up to the first, a
    // method that is not listed counts as supported; from the second on, the missing list entry
    // decides. Each round logs in anew because the device's answers have changed.
    for (const auto& [date, supported] : {std::pair("2015-08-01", true), std::pair("2015-08-02", false)}) {
        device.Answer("magicBox.getDeviceType", R"({"type":"VTO-ZRQ-1"})");
        device.Answer("magicBox.getSoftwareVersion", std::string(R"({"version":{"BuildDate":")") + date + "\"}}");
        const SessionCall session = Login();
        EXPECT_EQ(modules.IsMethodSupported(session.Get(), "some.thing", 0), supported);
    }
}

TEST_F(DeviceTest, AnAddressIsNoName)
{
    const auto addressOf = [&](const char* given) {
        // The device object takes over a socket that was never connected, so its address can come
        // only from the text it was given.
        return CDevice(std::make_unique<CTcpSocket>(manager.GetSessionEngine(), 0), given, 1, "", "").GetAddress();
    };
    EXPECT_EQ(Login()->GetAddress(), "127.0.0.1");
    EXPECT_EQ(addressOf("127.0.0.1"), "127.0.0.1");
    EXPECT_EQ(addressOf("camera.test"), "");  // whoever connects to it would wait for the name server
}

TEST_F(DeviceTest, ServicesAreClosedOnEveryPath)
{
    const SessionCall session = Login();
    {
        // The constructor opens the remote service and the destructor asks the device to destroy
        // it, so leaving the block is what triggers the call awaited below.
        const RemoteInstance instance(session.Get(), "some", 0);
        EXPECT_TRUE(instance);
        EXPECT_EQ(device.CallCount("some.destroy"), 0);
    }
    EXPECT_TRUE(device.WaitForCall("some.destroy"));
    device.Refuse("other.factory.instance");
    // Nothing was opened, so there is nothing to destroy. The temporary object ends with this
    // statement, before the count is taken.
    EXPECT_FALSE(RemoteInstance(session.Get(), "other", 0));
    EXPECT_EQ(device.CallCount("other.destroy"), 0);
}

TEST_F(DeviceTest, CiphersAreThere)
{
    auto& openssl = *Qorlix::Utils::OpensslMgr::Instance();
    // The SHA-256 digest of "abc" is a published test value that begins with ba 78 16. A match
    // shows that the library was loaded and its functions were found.
    EXPECT_EQ(openssl.Digest(openssl.EVP_sha256(), "abc").substr(0, 3), "\xba\x78\x16");
}

TEST(Manager, RequestIdsStartAgain)
{
    CManager& manager = CManager::Instance();
    const int first = manager.GetNextRequestId();
    EXPECT_EQ(manager.GetNextRequestId(), first + 1);
    // 0x7ffffff0 is the last number given out before the count returns to 1. Ids thus stay
    // positive in a signed 32-bit integer, and 0 is left out.
    manager.SetLastRequestId(0x7fffffef);
    EXPECT_EQ(manager.GetNextRequestId(), 0x7ffffff0);
    EXPECT_EQ(manager.GetNextRequestId(), 1);
}

TEST_F(DeviceTest, AMessageNeedNotFitIntoTheQueue)
{
    const SessionCall session = Login();
    session->GetSocket().SetSendQueueLimit(40);
    device.Answer("test.take");
    const std::string binary(8 << 20, 'x');  // six times what the queue takes
    JsonReqRes request("test.take");
    Stamp(session.Get(), request);
    // The queue fills up long before the whole message is in it. The sender has to wait for room
    // and go on, instead of reporting a full queue as an error.
    EXPECT_EQ(modules.SendAndWait(session.Get(), request, 0, binary.data(), int(binary.size())), QX_OK);
    // Compared inside EXPECT_TRUE because EXPECT_EQ would print both values of 8 MiB on a
    // mismatch.
    EXPECT_TRUE(device.LastCall("test.take").binary == binary);
}

TEST_F(DeviceTest, AFileHoldsNobodyUp)
{
    const SessionCall session = Login();
    device.Answer("FileManager.uploadFile");
    device.Answer("test.open");
    const auto upload = [&](size_t size, int waitTime) {
        const std::string file(size, 'x');
        JsonReqRes request("FileManager.uploadFile");
        Stamp(session.Get(), request);
        return modules.SendAndWait(session.Get(), request, waitTime, file.data(), int(size));
    };
    device.SetReadRate(400000);
    // Takes longer than its answer may.
    auto large = std::async(std::launch::async, upload, 900000, 1000);
    // Makes sure that the large file is on its way; otherwise the next two requests might simply
    // be sent before it.
    ASSERT_TRUE(Eventually([&] { return session->GetSocket().GetProgress().pending > 0x8000; }));
    JsonReqRes open("test.open");
    EXPECT_EQ(RunRequest(session.Get(), open, 0), QX_OK);
    EXPECT_EQ(upload(100000, 0), QX_OK);
    // The device has received one upload in full, the small one, although it was started later.
    // The two files share the link instead of queueing behind each other.
    EXPECT_EQ(device.CallCount("FileManager.uploadFile"), 1);
    EXPECT_EQ(large.get(), QX_OK);
}

TEST_F(DeviceTest, AFileThatDoesNotMoveIsGivenUpInTime)
{
    const SessionCall session = Login();
    device.SetReadRate(0);
    const std::string file(8 << 20, 'x');
    JsonReqRes request("FileManager.uploadFile");
    Stamp(session.Get(), request);
    const auto start = std::chrono::steady_clock::now();
    // The device reads nothing and the file is too large to vanish in the network buffers. The
    // error is that of sending, not a timeout, because no answer was due yet.
    EXPECT_EQ(modules.SendAndWait(session.Get(), request, 500, file.data(), int(file.size())), QX_ERROR_SEND);
    EXPECT_LT(std::chrono::steady_clock::now() - start, 30s);
    // Lets the device read again, so that the session can be ended in TearDown.
    device.SetReadRate(-1);
}

TEST_F(DeviceTest, WhatHasNotLeftInTimeIsNotCarriedOut)
{
    const SessionCall session = Login();
    device.Answer("test.take");
    device.Answer("test.open");
    device.SetReadRate(0);
    const std::string data(1 << 20, 'x');
    JsonReqRes take("test.take");
    Stamp(session.Get(), take);
    auto large = std::async(std::launch::async,
                            [&] { return modules.SendAndWait(session.Get(), take, 0, data.data(), int(data.size())); });
    CTcpSocket& socket = session->GetSocket();
    // Waits for a link that is really stuck: part of the large message is still queued, and
    // nothing more was delivered during 100 ms. Before that, a small request might still slip
    // through.
    ASSERT_TRUE(Eventually([&] {
        const uint64_t delivered = socket.GetProgress().delivered;
        std::this_thread::sleep_for(100ms);
        return socket.CountQueued(int(take.GetId())) > 0 && socket.GetProgress().delivered == delivered;
    }));
    JsonReqRes open("test.open");
    // Withdrawn from the queue after 50 ms. The background request that follows meets the same
    // fate but reports it as a timeout.
    EXPECT_EQ(RunRequest(session.Get(), open, 50), QX_ERROR_SEND);
    std::promise<int> status;
    auto request = std::make_unique<JsonReqRes>("test.open");
    Stamp(session.Get(), *request);
    modules.SendWithCallback(session.Get(), std::move(request), 50,
                             [&](int result, IPDU&) { status.set_value(result); });
    EXPECT_EQ(status.get_future().get(), QX_ERROR_TIMEOUT);
    device.SetReadRate(-1);
    EXPECT_EQ(large.get(), QX_OK);
    // Checked once the large message is through and the link moves again. A request reported as
    // failed must not be carried out later, since the caller may already have repeated it.
    EXPECT_EQ(device.CallCount("test.open"), 0);
}

// A device with Nagle's algorithm sends an answer only when the one before has been acknowledged.
TEST_F(DeviceTest, AnswersDoNotWaitForAnAcknowledgement)
{
    const SessionCall session = Login();
    device.SetNoDelay(false);
    // In each round the answer to the previous destroy comes after 5 ms and the one to the new
    // instance about 5 ms later. If the library did not acknowledge the first at once, the device
    // would hold back the second.
    device.Next(DeviceFault::Delay(5), "some.destroy", 1000);
    device.Next(DeviceFault::Delay(10), "some.factory.instance", 1000);  // comes right behind it
    int quick = 0;
    for (int i = 0; i < 20; ++i) {
        const auto start = COperate::Clock::now();
        EXPECT_EQ(RemoteInstance(session.Get(), "some", 0).Status(), QX_OK);
        // The comparison adds 1 for a quick round and 0 for a slow one.
        quick += COperate::Clock::now() - start < 40ms;  // the time after which the kernel acknowledges by itself
    }
    EXPECT_GE(quick, 5);  // the first ones are quick in any case
}

TEST_F(DeviceTest, WhatALateAnswerOpensIsClosed)
{
    const SessionCall session = Login();
    device.Answer("some.factory.instance", DeviceReply::Result(77));
    device.Next(DeviceFault::Delay(1000), "some.factory.instance");
    EXPECT_EQ(RemoteInstance(session.Get(), "some", 20).Status(), QX_ERROR_TIMEOUT);
    // The caller gave up after 20 ms and has no object to close. When the answer arrives about a
    // second later, the library itself has to destroy object 77, or it would stay open on the
    // device.
    EXPECT_TRUE(device.WaitForCall("some.destroy", 1, 10000));
    EXPECT_EQ(device.LastCall("some.destroy").object, 77u);

    device.Next(DeviceFault::Delay(1500), "eventManager.attach");
    const QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}};
    // 0 means that there is no subscription. The device has nevertheless set one up, which the
    // library must detach when the late answer tells its number.
    EXPECT_EQ(manager.GetAlarmFunMdl()->Subscribe(session.Get(), &param, 500), 0);
    EXPECT_TRUE(device.WaitForCall("eventManager.detach", 1, 10000));
    EXPECT_TRUE(Eventually([&] { return device.Subscriptions().empty(); }, 10));
}

// Some devices have one number for all subscriptions of a session.
TEST_F(DeviceTest, ALateAnswerSilencesNoOtherSubscription)
{
    const QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}};
    CAlarmFunMdl& alarms = *manager.GetAlarmFunMdl();
    device.Answer("eventManager.attach", R"({"SID":900})");
    // The other subscription either exists before the late answer or is still being requested when
    // it comes. In both cases number 900 is in use, and detaching it would silence the wrong one.
    for (const bool otherIsThere : {true, false}) {
        SCOPED_TRACE(otherIsThere);
        const SessionCall session = Login();
        device.ClearCalls();
        QX_HANDLE other = 0;
        if (otherIsThere) other = alarms.Subscribe(session.Get(), &param, 0);
        device.Next(DeviceFault::Delay(600), "eventManager.attach");
        EXPECT_EQ(alarms.Subscribe(session.Get(), &param, 300), 0);
        if (!otherIsThere) {
            // Under way when the late answer comes.
            device.Next(DeviceFault::Delay(900), "eventManager.attach");
            other = alarms.Subscribe(session.Get(), &param, 0);
        }
        EXPECT_NE(other, 0);
        EXPECT_FALSE(device.WaitForCall("eventManager.detach", 1, 1000));
        // Once the last user of the number has stopped, the detach has to be sent after all.
        EXPECT_EQ(alarms.StopSubscribe(other), QX_OK);
        EXPECT_TRUE(device.WaitForCall("eventManager.detach"));
    }
}

// As after a login that has failed for lack of memory.
TEST_F(DeviceTest, ALateAnswerHoldsNoSession)
{
    const PlainServer server;
    auto socket = std::make_unique<CTcpSocket>(manager.GetSessionEngine(), 0);
    ASSERT_EQ(socket->Connect("127.0.0.1", server.port, 2000), 0);
    auto session = std::make_shared<CDevice>(std::move(socket), "127.0.0.1", server.port, "admin", "secret");
    session->SetOnline(false);
    // The server does not answer, so the library still expects a late answer when this returns.
    // What it remembers for that purpose must not own the session; the weak pointer shows that the
    // last owner was this test.
    EXPECT_EQ(RemoteInstance(session.get(), "some", 20).Status(), QX_ERROR_TIMEOUT);
    const std::weak_ptr<CDevice> left = session;
    session.reset();
    EXPECT_TRUE(left.expired());
}

TEST_F(DeviceTest, WhoeverReadsNothingIsGivenUp)
{
    const PlainServer server;
    CTcpSocket socket(manager.GetSessionEngine(), 0);
    socket.SetHeartbeat("alive", 5, 10, 1);
    ASSERT_EQ(socket.Connect("127.0.0.1", server.port, 2000), 0);
    const std::string data(32768, 'x');
    while (socket.CountQueued(7) < 10) ASSERT_EQ(socket.Send(7, data.data(), int(data.size())), 0);
    EXPECT_TRUE(socket.WaitForRoom(7, 100));
    EXPECT_TRUE(socket.WaitForRoom(8, 0));  // which has nothing queued
    int asked = 0;
    // The callback is asked whether to go on waiting and says no the first time. Without a
    // callback, as below, the socket gives up by itself when the queue does not move.
    EXPECT_FALSE(socket.WaitForRoom(7, 2, [&] { return ++asked < 1; }));
    EXPECT_EQ(asked, 1);
    EXPECT_FALSE(socket.WaitForRoom(7, 2));
    // Giving up on a message is the caller's affair; the connection itself is kept.
    EXPECT_TRUE(socket.IsConnected());
}

TEST_F(DeviceTest, MoreMessagesThanAnybodyTakes)
{
    const SessionCall session = Login();
    std::promise<void> busy;
    std::shared_future<void> free = busy.get_future().share();
    std::atomic<int> handled{0};
    const Route route = Listen(session, 5, [&, free](const char*, int, int) {
        free.wait();
        ++handled;
    });
    const Route last = Listen(session, 6, Keep());
    session->TakeReceivedBytes();
    // One is longer than any message, twelve are more than may wait.
    for (size_t size = 17 << 20, count = 0; count < 13; size = 8 << 20, ++count) {
        // The handler is blocked, so the messages pile up: 17 MiB is above the limit for one
        // message, and twelve of 8 MiB make 96 MiB. The inner loop waits until each has been
        // received, so that the library and not the network has to decide what to drop.
        device.Notify(5, "{}", "client.notify", std::string(size, 'x'));
        for (size_t received = 0; received < size; std::this_thread::sleep_for(1ms))
            received += session->TakeReceivedBytes();
    }
    busy.set_value();
    while (handled < 8) std::this_thread::sleep_for(1ms);
    device.Notify(6, "{}", "client.notify", "heard again");
    EXPECT_EQ(Messages(1).size(), 1u);
    // Fewer than twelve means that some were dropped. That the message for 6 was heard shows that
    // dropping stops once the queue has emptied.
    EXPECT_LT(handled, 12);
}

TEST_F(DeviceTest, ARefusedServiceDoesNotEndTheSession)
{
    modules.SetKeepAlive(1, 3);
    const SessionCall session = Login();
    QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}};
    ASSERT_NE(manager.GetAlarmFunMdl()->Subscribe(session.Get(), &param, 0), 0);
    device.Refuse("eventManager.factory.instance");
    // Taken before the links are reset. One call more means that the new login has tried to
    // restore the subscription and was refused.
    const int refused = device.CallCount("eventManager.factory.instance");
    device.ResetLinks();
    ASSERT_TRUE(device.WaitForCall("eventManager.factory.instance", refused + 1));
    // Two further keep-alives show that the session goes on without its subscription. When the
    // refusal is lifted, the library restores it without being asked.
    EXPECT_TRUE(device.WaitForCall("global.keepAlive", device.CallCount("global.keepAlive") + 2));
    device.Forget("eventManager.factory.instance");
    EXPECT_TRUE(Eventually([&] { return device.Subscriptions().size() == 1; }));
}

TEST_F(DeviceTest, ALinkThatNeverHoldsIsMadeOnceASecond)
{
    const auto start = std::chrono::steady_clock::now();
    const SessionCall session = Login();
    const int before = device.CallCount("global.login");
    // Dividing by 1s gives whole seconds, rounded down.
    const auto seconds = [&] { return (std::chrono::steady_clock::now() - start) / 1s; };
    while (seconds() < 1) {
        device.ResetLinks();
        std::this_thread::sleep_for(5ms);
    }
    const int logins = device.CallCount("global.login") - before;
    // After one full second, two logins with two requests each are allowed, 2 * (1 + 1) = 4,
    // although the link was broken about every 5 ms.
    EXPECT_LE(logins, 2 * (seconds() + 1));  // each in two stages
    EXPECT_TRUE(Eventually([&] { return session->IsConnected(); }));
}

TEST_F(DeviceTest, AnswersAreCopiedOut)
{
    const SessionCall session = Login();
    device.Answer("test.bytes", {"{}", "binary"});
    const auto copy = [&](int size) {
        char buffer[] = "----------";
        int copied = -1;
        JsonReqRes request("test.bytes");
        Stamp(session.Get(), request);
        EXPECT_EQ(modules.SendAndCopyBinary(session.Get(), request, size ? buffer : nullptr, size, &copied, 0), QX_OK);
        return std::pair(copied, std::string(buffer, 10));
    };
    // Six bytes are copied and the rest of the stated size is filled with zeros; the two bytes
    // beyond size 8 stay untouched. With size 3 the data is cut off and no zero is added. Size 0
    // goes with a null buffer and is still a success.
    EXPECT_EQ(copy(8), std::pair(6, std::string("binary\0\0--", 10)));
    EXPECT_EQ(copy(3), std::pair(3, std::string("bin-------")));
    EXPECT_EQ(copy(0), std::pair(0, std::string("----------")));
}

TEST_F(DeviceTest, ServicesTellWhatTheyCanDo)
{
    device.Answer("log.getCaps", R"({"caps":{"MaxPageSize":100}})");
    // More than 32 bits can hold, so a narrower field or conversion on the way would change the
    // value.
    device.Answer("FileManager.getCaps", R"({"caps":{"MaxUploadFileSize":5000000000}})");
    device.Answer("speak.getCaps", R"({"caps":{"SupportedAudioFormat":[{"Format":"PCM"}]}})");
    const SessionCall session = Login();
    LogCapsInfo log{};
    FileManagerCapsInfo files{};
    const auto speak = MakeRecord<SpeakCapsInfo>();
    EXPECT_EQ(manager.GetModule<CQueryLogFunMdl>()->GetLogCaps(session.Get(), &log, 0), QX_OK);
    EXPECT_EQ(manager.GetModule<CFileManagerMdl>()->GetCaps(session.Get(), &files, 0), QX_OK);
    EXPECT_EQ(manager.GetModule<CAccessFunMdl>()->GetSpeakCaps(session.Get(), speak.get(), 0), QX_OK);
    EXPECT_EQ(log.nMaxPageSize, 100);
    EXPECT_EQ(files.nMaxUploadFileSize, 5000000000);
    EXPECT_EQ(speak->nFormatNum, 1);
    for (const char* destroy : {"log.destroy", "FileManager.destroy", "speak.destroy"})
        EXPECT_TRUE(device.WaitForCall(destroy)) << destroy;
}
