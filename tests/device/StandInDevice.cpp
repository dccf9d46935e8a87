#include "tests/device/StandInDevice.h"

#include <strings.h>

#include <algorithm>
#include <atomic>
#include <condition_variable>
#include <cstring>
#include <deque>
#include <map>
#include <mutex>
#include <set>
#include <stdexcept>
#include <unordered_map>

#include "Json/Reader.h"
#include "Json/Writer.h"
#include "Utils/Base64.h"
#include "Utils/Digest.h"
#include "tests/device/Envelope.h"
#include "tests/device/Loop.h"
#include "tests/device/StandInMedia.h"

using namespace Qorlix;
using Json::Value;
using std::string;

namespace {

constexpr size_t kHeaderSize = 32;
constexpr uint32_t kChallenge = 0x1003000F, kUnknownUser = 0x10030006, kWrongPassword = 0x10030007;
constexpr uint32_t kUnknownSession = 0x10030101;
constexpr size_t kKeptCalls = 20000, kKeptBytes = 64 << 20;

struct Header
{
    uint32_t length, magic, session, id, body, index, json, binary;
};
static_assert(sizeof(Header) == kHeaderSize);
constexpr uint32_t kMagic = 0x5049544B;  // "KTIP"

string Compact(const Value& value)
{
    string text;
    Json::CompactWriter(text).writeValue(value);
    return text;
}

bool EndsWith(const string& text, const char* end)
{
    const size_t length = std::strlen(end);
    return text.size() > length && text.compare(text.size() - length, length, end) == 0;
}

string Md5(const string& text)
{
    string digest(32, 0);
    Utils::Md5HexUpper(text.data(), text.size(), digest.data());
    return digest;
}

string Service(const string& method)
{
    return method.substr(0, method.find('.'));
}

// The part of an answer that does not depend on the request, up to the last comma.
string Compose(const DeviceReply& reply)
{
    string text = "{ ";
    if (reply.error != 0)
        text += "\"error\" : { \"code\" : " + std::to_string(reply.error) + ", \"message\" : \"refused\" }, ";
    if (!reply.params.isNull()) text += "\"params\" : " + Compact(reply.params) + ", ";
    return text + "\"result\" : " + Compact(reply.result) + ", ";
}

}  // namespace

DeviceJson::DeviceJson(const char* text)
{
    if (!Json::Reader().parse(string(text), *this)) throw std::invalid_argument("not JSON: " + string(text));
}

DeviceReply DeviceReply::Result(const Value& result)
{
    DeviceReply reply;
    reply.result = result;
    return reply;
}

DeviceReply DeviceReply::Error(uint32_t code)
{
    DeviceReply reply = Result(false);
    reply.error = code;
    return reply;
}

DeviceReply DeviceReply::Text(const string& text)
{
    DeviceReply reply;
    reply.text = text;
    return reply;
}

DeviceReply DeviceReply::Nothing()
{
    DeviceReply reply;
    reply.silent = true;
    return reply;
}

DeviceFault DeviceFault::Drop()
{
    return Change([](auto& packets) { packets.clear(); });
}

DeviceFault DeviceFault::Delay(int milliseconds)
{
    DeviceFault fault;
    fault.delay = milliseconds;
    return fault;
}

DeviceFault DeviceFault::Repeat(int times)
{
    return Change([times](auto& packets) {
        const auto once = packets;
        for (int i = 1; i < times; ++i) packets.insert(packets.end(), once.begin(), once.end());
    });
}

DeviceFault DeviceFault::Split(int bytes)
{
    DeviceFault fault;
    fault.split = bytes;
    return fault;
}

DeviceFault DeviceFault::Fragment(int bytes)
{
    DeviceFault fault;
    fault.fragment = bytes;
    return fault;
}

DeviceFault DeviceFault::Corrupt()
{
    return Change([](auto& packets) { packets.front()[kHeaderSize] = '~'; });
}

DeviceFault DeviceFault::Cut(int bytes)
{
    DeviceFault fault;
    fault.cut = bytes;
    return fault;
}

DeviceFault DeviceFault::Change(Edit edit)
{
    DeviceFault fault;
    fault.edit = std::move(edit);
    return fault;
}

struct StandInDevice::State
{
    class Connection;

    struct Prepared
    {
        DeviceReply reply;
        string start;
    };
    using Answer = std::shared_ptr<const Prepared>;
    struct Script
    {
        Answer always;
        std::deque<Answer> once;
        Handler handler;
    };
    struct Subscription
    {
        uint32_t sid;
        uint64_t connection;
        string service;
        std::set<string> codes;
    };

    static Answer Prepare(const DeviceReply& reply)
    {
        return std::make_shared<Prepared>(Prepared{reply, Compose(reply)});
    }

    bool Encrypts() const
    {
        std::lock_guard lock(mutex);
        return !ciphers.empty();
    }
    void Complain(const string& text);
    void Keep(std::shared_ptr<const DeviceCall> call);
    Answer Decide(Connection& connection, const DeviceCall& call);
    DeviceReply DoAlone(Connection& connection, const DeviceCall& call);
    DeviceReply Login(Connection& connection, const DeviceCall& call);
    DeviceReply ListMethods(const string& service);
    void Handle(Connection& connection, uint32_t id, std::string_view json, std::string_view binary);
    void Deliver(Connection& connection, const string& method, uint32_t id, const string& json, const string& binary);
    std::vector<string> Packets(const string& json, const string& binary, uint32_t session, uint32_t id, size_t size);
    void Push(uint64_t owner, const string& method, Value root, const string& binary);

    // Shared with the tests' threads.
    mutable std::mutex mutex;
    mutable std::condition_variable changed;
    std::map<string, Script> scripts;
    std::map<string, std::vector<string>> methods;
    std::map<string, std::deque<DeviceFault>> faults;
    std::deque<std::shared_ptr<const DeviceCall>> calls;
    size_t callBytes = 0;
    std::unordered_map<string, int> counts;
    int count = 0;
    std::vector<string> complaints;
    std::vector<Subscription> subscriptions;
    std::vector<string> ciphers;
    string user = "admin", password = "secret", authority = "Default";
    int stages = 2, redirect = -1, connected = 0;
    std::atomic<size_t> packetSize{0x8000};
    std::atomic<bool> silent{false}, open{false};

    // The device's thread only.
    std::unordered_map<uint64_t, Connection*> connections;
    std::unordered_map<uint32_t, uint64_t> sessions;
    uint32_t lastSession = 0x10000000, lastObject = 5000, lastSid = 9000;

    std::unique_ptr<StandInRtsp> rtsp;
    int port = 0;
    StandIn::Loop loop;  // ends before everything that it uses
};

class StandInDevice::State::Connection : public StandIn::Link
{
public:
    Connection(int fd, State& device) : Link(fd), m_device(device) {}

    // Sends after what is still being sent in pieces.
    void Put(std::string_view bytes)
    {
        if (m_pieces.empty())
            Send(bytes);
        else
            m_behind.append(bytes);
    }
    void PutInPieces(const string& bytes, size_t size)
    {
        if (!m_pieces.empty()) return Put(bytes);
        for (size_t at = 0; at < bytes.size(); at += size) m_pieces.push_back(bytes.substr(at, size));
        NextPiece();
    }

    uint32_t session = 0;
    bool loggedIn = false;
    string random;
    StandIn::Envelope envelope;

private:
    struct Message
    {
        uint32_t next = 0;
        string body;
    };

    void Added() override;
    size_t Received(std::string_view bytes) override;
    void TakePacket(const Header& header, std::string_view body);
    void TellPort();
    void NextPiece();
    void Closed() override;

    State& m_device;
    std::map<uint32_t, Message> m_messages;
    std::deque<string> m_pieces;
    string m_behind;
};

void StandInDevice::State::Connection::Added()
{
    m_device.connections[Id()] = this;
    std::lock_guard lock(m_device.mutex);
    ++m_device.connected;
    m_device.changed.notify_all();
}

size_t StandInDevice::State::Connection::Received(std::string_view bytes)
{
    const size_t size = bytes.size();
    while (bytes.size() >= kHeaderSize && !m_closed) {
        Header header;
        std::memcpy(&header, bytes.data(), sizeof(header));
        if (header.magic != kMagic) {
            if (uint8_t(bytes[0]) != 0xA0) {
                m_device.Complain("no packet begins like this: " + string(bytes.substr(0, 8)));
                Reset();
                break;
            }
            TellPort();
            bytes.remove_prefix(kHeaderSize);
            continue;
        }
        if (header.length != kHeaderSize || header.body > 0x8000 || header.body == 0) {
            m_device.Complain("header length " + std::to_string(header.length) + ", body " +
                              std::to_string(header.body));
            Reset();
            break;
        }
        if (bytes.size() < kHeaderSize + header.body) break;
        TakePacket(header, bytes.substr(kHeaderSize, header.body));
        bytes.remove_prefix(kHeaderSize + header.body);
    }
    return size - bytes.size();
}

void StandInDevice::State::Connection::TakePacket(const Header& header, std::string_view body)
{
    const uint64_t total = uint64_t(header.json) + header.binary;
    if (header.index == 0 && body.size() == total) {
        m_messages.erase(header.id);
        return m_device.Handle(*this, header.id, body.substr(0, header.json), body.substr(header.json));
    }
    Message& message = m_messages[header.id];
    if (header.index == 0) message = {};
    if (header.index != message.next || message.body.size() + body.size() > total) {
        m_device.Complain("packet " + std::to_string(header.index) + " of message " + std::to_string(header.id) +
                          " is out of order or too long");
        m_messages.erase(header.id);
        return;
    }
    ++message.next;
    message.body.append(body);
    if (message.body.size() < total) return;
    const string whole = std::move(message.body);
    m_messages.erase(header.id);
    m_device.Handle(*this, header.id, std::string_view(whole).substr(0, header.json),
                    std::string_view(whole).substr(header.json));
}

// The answer of old devices to the question where the session is to go on.
void StandInDevice::State::Connection::TellPort()
{
    int port;
    {
        std::lock_guard lock(m_device.mutex);
        port = m_device.redirect < 0 ? m_device.port : m_device.redirect;
    }
    if (m_device.silent) return;
    string answer(kHeaderSize, 0);
    answer[0] = char(0xB0);
    if (port != 0) {
        answer[8] = 1;
        answer[9] = 0x0A;
        answer[21] = char(port);
        answer[22] = char(port >> 8);
    }
    Put(answer);
}

void StandInDevice::State::Connection::NextPiece()
{
    Send(m_pieces.front());
    m_loop->After(1, [&loop = *m_loop, id = Id()] {
        const auto self = std::static_pointer_cast<Connection>(loop.Find(id));
        if (!self) return;
        self->m_pieces.pop_front();
        if (!self->m_pieces.empty()) return self->NextPiece();
        self->Send(std::exchange(self->m_behind, {}));
    });
}

void StandInDevice::State::Connection::Closed()
{
    if (loggedIn) m_device.sessions.erase(session);
    m_device.connections.erase(Id());
    std::lock_guard lock(m_device.mutex);
    std::erase_if(m_device.subscriptions, [&](const Subscription& held) { return held.connection == Id(); });
    --m_device.connected;
    m_device.changed.notify_all();
}

void StandInDevice::State::Complain(const string& text)
{
    std::lock_guard lock(mutex);
    complaints.push_back(text);
}

void StandInDevice::State::Keep(std::shared_ptr<const DeviceCall> call)
{
    const auto size = [](const DeviceCall& kept) { return 2 * kept.text.size() + kept.binary.size(); };
    std::lock_guard lock(mutex);
    ++count;
    ++counts[call->method];
    callBytes += size(*call);
    calls.push_back(std::move(call));
    while (calls.size() > kKeptCalls || (callBytes > kKeptBytes && calls.size() > 1)) {
        callBytes -= size(*calls.front());
        calls.pop_front();
    }
    changed.notify_all();
}

void StandInDevice::State::Handle(Connection& connection, uint32_t id, std::string_view json, std::string_view binary)
{
    auto call = std::make_shared<DeviceCall>();
    call->text = json;
    call->binary = binary;
    call->connection = connection.Id();
    if (!Json::Reader().parse(json.data(), json.data() + json.size(), call->root) || !call->root.isObject())
        return Complain("not JSON: " + call->text);
    call->method = call->root["method"].asString();
    string plain;
    if (Encrypts() && (call->method == "system.multiSec" || call->method == "system.binarySec")) {
        Value inner;
        if (!connection.envelope.Open(call->root["params"], &plain) || !Json::Reader().parse(plain, inner) ||
            inner.type() != Json::arrayValue)
            return Complain("an envelope that does not open: " + call->text);
        call->root = inner[0];
        call->method = call->root["method"].asString();
        call->text = plain;
        call->sealed = true;
    }
    const Value& root = call->root;
    call->id = root["id"].asUInt();
    call->object = root["object"].asUInt();
    call->session = root["session"].asUInt();
    if (root.isMember("params")) call->params = std::move(call->root["params"]);
    if (call->id != id)
        Complain(call->method + " has the id " + std::to_string(call->id) + " in packet " + std::to_string(id));
    Keep(call);
    if (silent) return;

    const Answer answer = Decide(connection, *call);
    const DeviceReply& reply = answer->reply;
    if (reply.silent) return;
    string text = reply.text;
    if (text.empty())
        text = answer->start + "\"id\" : " + std::to_string(call->id) +
               ", \"session\" : " + std::to_string(connection.session) + " }\n";
    if (call->sealed && reply.text.empty()) {
        Value envelope;
        envelope["id"] = call->id;
        envelope["params"]["content"] = connection.envelope.Seal("[" + text + "]");
        envelope["result"] = true;
        envelope["session"] = connection.session;
        text = envelope.toCompactString();
    }
    Deliver(connection, call->method, id, text, reply.binary);
}

StandInDevice::State::Answer StandInDevice::State::Decide(Connection& connection, const DeviceCall& call)
{
    Answer answer;
    const bool isLogin = call.method == "global.login";
    if (!isLogin && !open && sessions.count(call.session) == 0) return Prepare(DeviceReply::Error(kUnknownSession));

    Handler handler;
    {
        std::lock_guard lock(mutex);
        if (const auto script = scripts.find(call.method); script != scripts.end()) {
            auto& once = script->second.once;
            if (!once.empty()) {
                answer = once.front();
                once.pop_front();
            } else {
                answer = script->second.always;
                handler = script->second.handler;
            }
        }
    }
    try {
        if (!answer) answer = Prepare(handler ? handler(call) : DoAlone(connection, call));
    } catch (const std::exception& error) {
        Complain(call.method + ": " + error.what());
        answer = Prepare(DeviceReply::Error(kNotSupported));
    }
    const DeviceReply& reply = answer->reply;

    if (isLogin && reply.result.asBool() && !connection.loggedIn) {
        if (connection.session == 0) connection.session = ++lastSession;
        connection.loggedIn = true;
        sessions[connection.session] = connection.Id();
    }
    if (EndsWith(call.method, ".attach") && reply.result.asBool() && reply.params.isMember("SID")) {
        Subscription held{reply.params["SID"].asUInt(), connection.Id(), Service(call.method), {}};
        const Value& codes = call.params["codes"];
        for (Value::UInt i = 0; i < codes.size(); ++i) held.codes.insert(codes[i].asString());
        std::lock_guard lock(mutex);
        subscriptions.push_back(std::move(held));
    }
    return answer;
}

// What the device does without a script.
DeviceReply StandInDevice::State::DoAlone(Connection& connection, const DeviceCall& call)
{
    const string& method = call.method;
    if (method == "global.login") return Login(connection, call);
    if (method == "global.keepAlive") {
        DeviceReply reply;
        reply.params["timeout"] = call.params["timeout"];
        return reply;
    }
    if (method == "global.logout") {
        sessions.erase(call.session);
        connection.loggedIn = false;
        return {};
    }
    if (method == "Security.getEncryptInfo") {
        std::lock_guard lock(mutex);
        if (!ciphers.empty()) return StandIn::DescribeEncryption(ciphers);
    }
    if (EndsWith(method, ".listMethod")) return ListMethods(Service(method));
    if (EndsWith(method, ".factory.instance")) return DeviceReply::Result(++lastObject);
    if (EndsWith(method, ".destroy")) return {};
    if (EndsWith(method, ".attach")) {
        DeviceReply reply;
        reply.params["SID"] = ++lastSid;
        return reply;
    }
    if (EndsWith(method, ".detach")) {
        std::lock_guard lock(mutex);
        std::erase_if(subscriptions, [sid = call.params["SID"].asUInt()](const auto& held) { return held.sid == sid; });
        return {};
    }
    return DeviceReply::Error(kNotSupported);
}

DeviceReply StandInDevice::State::Login(Connection& connection, const DeviceCall& call)
{
    std::lock_guard lock(mutex);
    const string name = call.params["userName"].asString();
    if (stages == 1) return {};
    if (connection.random.empty() || call.session != connection.session) {
        if (connection.session == 0) connection.session = ++lastSession;
        connection.random = std::to_string(700000000 + connection.session % 1000003 * 97);
        DeviceReply reply = DeviceReply::Error(kChallenge);
        reply.params["encryption"] = authority;
        reply.params["mac"] = "001F55A1B2C3";
        reply.params["random"] = connection.random;
        reply.params["realm"] = "Login to 3F01A9PAZ00012";
        return reply;
    }

    const string random = std::exchange(connection.random, {});
    string expected;
    if (strcasecmp(authority.c_str(), "OldDigest") == 0) {
        char digest[9];
        Utils::MakeOldDigest(digest, password.c_str());
        expected = digest;
    } else if (strcasecmp(authority.c_str(), "Basic") == 0) {
        const string plain = user + ":" + password;
        expected.resize(Utils::Base64EncodedSize(int(plain.size())));
        expected.resize(Utils::Base64Encode(expected.data(), plain.data(), int(plain.size())) - 1);
    } else {
        expected = Md5(user + ":" + random + ":" + Md5(user + ":Login to 3F01A9PAZ00012:" + password));
    }
    if (call.params["authorityType"].asString() != authority) return DeviceReply::Error(kWrongPassword);
    if (name != user) return DeviceReply::Error(kUnknownUser);
    if (call.params["password"].asString() != expected) return DeviceReply::Error(kWrongPassword);
    DeviceReply reply;
    reply.params["keepAliveInterval"] = 60;
    return reply;
}

DeviceReply StandInDevice::State::ListMethods(const string& service)
{
    std::set<string> names;
    std::lock_guard lock(mutex);
    if (const auto given = methods.find(service); given != methods.end()) {
        names.insert(given->second.begin(), given->second.end());
    } else {
        for (const char* method : {".attach", ".destroy", ".detach", ".factory.instance", ".listMethod"})
            names.insert(service + method);
        if (!ciphers.empty() && service == "system") names.insert({"system.multiSec", "system.binarySec"});
        for (const auto& [method, script] : scripts) {
            if (Service(method) != service) continue;
            if (script.always && script.always->reply.error == kNotSupported)
                names.erase(method);
            else
                names.insert(method);
        }
    }
    DeviceReply reply;
    reply.params["method"] = Value(Json::arrayValue);
    for (const string& name : names) reply.params["method"].append(name);
    return reply;
}

std::vector<string> StandInDevice::State::Packets(const string& json, const string& binary, uint32_t session,
                                                  uint32_t id, size_t size)
{
    const string body = json + binary;
    std::vector<string> packets;
    for (size_t at = 0; at < body.size() || at == 0; at += size) {
        const size_t length = std::min(size, body.size() - at);
        const Header header{kHeaderSize,
                            kMagic,
                            session,
                            id,
                            uint32_t(length),
                            uint32_t(packets.size()),
                            uint32_t(json.size()),
                            uint32_t(binary.size())};
        string packet(reinterpret_cast<const char*>(&header), sizeof(header));
        packets.push_back(packet.append(body, at, length));
    }
    return packets;
}

void StandInDevice::State::Deliver(Connection& connection, const string& method, uint32_t id, const string& json,
                                   const string& binary)
{
    DeviceFault fault;
    {
        std::lock_guard lock(mutex);
        if (const auto next = faults.find(method); next != faults.end()) {
            fault = std::move(next->second.front());
            next->second.pop_front();
            if (next->second.empty()) faults.erase(next);
        }
    }
    auto packets =
        Packets(json, binary, connection.session, id, fault.fragment > 0 ? fault.fragment : packetSize.load());
    if (fault.edit) fault.edit(packets);
    if (fault.delay <= 0 && fault.split <= 0 && fault.cut < 0) {
        for (const string& packet : packets) connection.Put(packet);
        return;
    }
    string bytes;
    for (const string& packet : packets) bytes += packet;

    if (fault.delay > 0) {
        loop.After(fault.delay, [this, bytes, to = connection.Id()] {
            if (const auto later = loop.Find(to)) static_cast<Connection&>(*later).Put(bytes);
        });
    } else if (fault.split > 0) {
        connection.PutInPieces(bytes, fault.split);
    } else if (fault.cut >= 0) {
        connection.Put(std::string_view(bytes).substr(0, fault.cut));
        loop.After(fault.cut > 0 ? 5 : 0, [this, to = connection.Id()] {
            if (const auto later = loop.Find(to)) static_cast<Connection&>(*later).Reset();
        });
    }
}

void StandInDevice::State::Push(uint64_t owner, const string& method, Value root, const string& binary)
{
    root["method"] = method;
    loop.Post([this, owner, binary, root = std::move(root)]() mutable {
        if (silent) return;
        for (const auto& [id, connection] : connections) {
            if (owner != 0 && id != owner) continue;
            root["session"] = connection->session;
            for (const string& packet : Packets(root.toCompactString(), binary, connection->session, 0, packetSize))
                connection->Put(packet);
        }
    });
}

StandInDevice::StandInDevice(int port) : m_state(std::make_unique<State>())
{
    State& state = *m_state;
    const int listening =
        state.loop.Listen(port, [&state](int fd) { return std::make_shared<State::Connection>(fd, state); });
    std::lock_guard lock(state.mutex);
    state.port = listening;
}

StandInDevice::~StandInDevice() = default;

int StandInDevice::Port() const
{
    return m_state->port;
}

void StandInDevice::Answer(const string& method, const DeviceReply& reply)
{
    State::Script script;
    script.always = State::Prepare(reply);
    std::lock_guard lock(m_state->mutex);
    m_state->scripts[method] = std::move(script);
}

void StandInDevice::AnswerOnce(const string& method, const DeviceReply& reply)
{
    auto answer = State::Prepare(reply);
    std::lock_guard lock(m_state->mutex);
    m_state->scripts[method].once.push_back(std::move(answer));
}

void StandInDevice::Refuse(const string& method, uint32_t code)
{
    Answer(method, DeviceReply::Error(code));
}

void StandInDevice::On(const string& method, Handler handler)
{
    State::Script script;
    script.handler = std::move(handler);
    std::lock_guard lock(m_state->mutex);
    m_state->scripts[method] = std::move(script);
}

void StandInDevice::Forget(const string& method)
{
    std::lock_guard lock(m_state->mutex);
    m_state->scripts.erase(method);
}

void StandInDevice::Methods(const string& service, const std::vector<string>& methods)
{
    std::lock_guard lock(m_state->mutex);
    m_state->methods[service] = methods;
}

void StandInDevice::SetAccount(const string& user, const string& password)
{
    std::lock_guard lock(m_state->mutex);
    m_state->user = user;
    m_state->password = password;
    if (m_state->rtsp) m_state->rtsp->SetAccount(user, password);
}

void StandInDevice::SetAuthority(const string& type)
{
    std::lock_guard lock(m_state->mutex);
    m_state->authority = type;
}

void StandInDevice::SetStages(int stages)
{
    std::lock_guard lock(m_state->mutex);
    m_state->stages = stages;
}

void StandInDevice::SetRedirect(int port)
{
    std::lock_guard lock(m_state->mutex);
    m_state->redirect = port;
}

void StandInDevice::SetEncryption(const std::vector<string>& ciphers)
{
    std::lock_guard lock(m_state->mutex);
    m_state->ciphers = ciphers;
}

void StandInDevice::SetOpen(bool open)
{
    m_state->open = open;
}

std::vector<DeviceCall> StandInDevice::Calls(const string& method) const
{
    std::vector<std::shared_ptr<const DeviceCall>> found;
    {
        std::lock_guard lock(m_state->mutex);
        for (const auto& call : m_state->calls)
            if (method.empty() || call->method == method) found.push_back(call);
    }
    std::vector<DeviceCall> calls;
    for (const auto& call : found) calls.push_back(*call);
    return calls;
}

DeviceCall StandInDevice::LastCall(const string& method) const
{
    std::lock_guard lock(m_state->mutex);
    const auto& calls = m_state->calls;
    const auto last =
        std::find_if(calls.rbegin(), calls.rend(), [&](const auto& call) { return call->method == method; });
    if (last == calls.rend()) throw std::out_of_range("the device was never asked for " + method);
    return **last;
}

int StandInDevice::CallCount(const string& method) const
{
    std::lock_guard lock(m_state->mutex);
    const auto count = m_state->counts.find(method);
    return method.empty() ? m_state->count : count == m_state->counts.end() ? 0 : count->second;
}

bool StandInDevice::WaitForCall(const string& method, int count, int milliseconds) const
{
    std::unique_lock lock(m_state->mutex);
    return m_state->changed.wait_for(lock, std::chrono::milliseconds(milliseconds), [&] {
        const auto seen = m_state->counts.find(method);
        return (method.empty() ? m_state->count : seen == m_state->counts.end() ? 0 : seen->second) >= count;
    });
}

void StandInDevice::ClearCalls()
{
    std::lock_guard lock(m_state->mutex);
    m_state->calls.clear();
    m_state->counts.clear();
    m_state->callBytes = 0;
    m_state->count = 0;
}

std::vector<string> StandInDevice::Complaints() const
{
    std::lock_guard lock(m_state->mutex);
    return m_state->complaints;
}

void StandInDevice::Notify(uint32_t sid, const DeviceJson& params, const string& method, const string& binary)
{
    uint64_t owner = 0;
    {
        std::lock_guard lock(m_state->mutex);
        for (const State::Subscription& held : m_state->subscriptions)
            if (held.sid == sid) owner = held.connection;
    }
    Value root;
    root["params"] = params;
    root["params"]["SID"] = sid;
    m_state->Push(owner, method, std::move(root), binary);
}

void StandInDevice::NotifyCallback(uint32_t callback, const DeviceJson& params, const string& method,
                                   const string& binary)
{
    Value root;
    root["params"] = params;
    root["callback"] = callback;
    m_state->Push(0, method, std::move(root), binary);
}

void StandInDevice::Event(const string& code, const string& action, int index, const DeviceJson& data)
{
    Value event;
    event["Action"] = action;
    event["Code"] = code;
    event["Data"] = data;
    event["Index"] = index;
    Value params;
    params["eventList"].append(event);
    std::vector<uint32_t> sids;
    {
        std::lock_guard lock(m_state->mutex);
        for (const State::Subscription& held : m_state->subscriptions) {
            const bool wanted = held.codes.count(code) + held.codes.count("All") > 0;
            if (held.service == "eventManager" && wanted) sids.push_back(held.sid);
        }
    }
    for (const uint32_t sid : sids) Notify(sid, params);
}

std::vector<uint32_t> StandInDevice::Subscriptions(const string& service) const
{
    std::vector<uint32_t> sids;
    std::lock_guard lock(m_state->mutex);
    for (const State::Subscription& held : m_state->subscriptions)
        if (held.service == service) sids.push_back(held.sid);
    return sids;
}

StandInRtsp& StandInDevice::Rtsp()
{
    std::lock_guard lock(m_state->mutex);
    if (!m_state->rtsp) {
        m_state->rtsp = std::make_unique<StandInRtsp>();
        m_state->rtsp->SetAccount(m_state->user, m_state->password);
    }
    return *m_state->rtsp;
}

void StandInDevice::Next(const DeviceFault& fault, const string& method, int count)
{
    std::lock_guard lock(m_state->mutex);
    for (int i = 0; i < count; ++i) m_state->faults[method].push_back(fault);
}

void StandInDevice::SetPacketSize(int bytes)
{
    m_state->packetSize = bytes;
}

void StandInDevice::Silent(bool silent)
{
    m_state->silent = silent;
}

void StandInDevice::SetReadRate(int bytes)
{
    m_state->loop.Run([&] {
        for (const auto& [id, connection] : m_state->connections) connection->SetReadRate(bytes);
    });
}

void StandInDevice::SetNoDelay(bool on)
{
    m_state->loop.Run([&] {
        for (const auto& [id, connection] : m_state->connections) connection->SetNoDelay(on);
    });
}

void StandInDevice::Reachable(bool reachable)
{
    if (reachable) return m_state->loop.Resume(m_state->port);
    m_state->loop.Pause(m_state->port);
    ResetLinks();
}

void StandInDevice::ResetLinks()
{
    m_state->loop.Run([this] {
        const auto connections = m_state->connections;
        for (const auto& [id, connection] : connections) connection->Reset();
    });
}

int StandInDevice::Connections() const
{
    std::lock_guard lock(m_state->mutex);
    return m_state->connected;
}

bool StandInDevice::WaitForConnections(int count, int milliseconds) const
{
    std::unique_lock lock(m_state->mutex);
    return m_state->changed.wait_for(lock, std::chrono::milliseconds(milliseconds),
                                     [&] { return m_state->connected == count; });
}
