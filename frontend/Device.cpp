#include "frontend/Device.h"

#include <algorithm>
#include <charconv>
#include <cstring>

#include "Json/Reader.h"
#include "QXProtocolStack/Login.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Manager.h"
#include "frontend/Operate.h"
#include "frontend/TcpSocket.h"

namespace QX_QORLIX {

static constexpr size_t kLargestBody = 0x8000;
static constexpr uint32_t kPacketsAhead = 32;
static constexpr size_t kUnclaimedBytes = 1 << 20;
static constexpr size_t kMostUnclaimed = 1000;
static constexpr uint64_t kLargestMessage = 16 << 20;
static constexpr size_t kWaitingBytes = 64 << 20;
static constexpr size_t kMessageCost = 512;    // besides its data
static constexpr size_t kTogether = 64 << 10;  // in one block
static constexpr auto kUnclaimedTime = std::chrono::seconds(10);

// Messages for one handler that have arrived together: they lie in one block and go to the dispatcher as one task.
struct CDevice::Messages
{
    struct Part
    {
        size_t start;
        int jsonLength;
        int binaryLength;
    };

    RouteKey key;
    std::string data;  // a zero lies behind each
    std::vector<Part> parts;
    std::shared_ptr<void> counted;  // among what waits, until they are gone
};

// A message that nobody waits for yet: the device may send it before its answer to the subscription is understood.
struct CDevice::Unclaimed
{
    Messages messages;
    COperate::Clock::time_point time;
};

struct CDevice::Incoming
{
    uint32_t requestId;
    uint32_t next;
    CMessage message;
    std::optional<RouteKey> key;  // unknown until the whole text is here
};

CDevice::CDevice(std::unique_ptr<CTcpSocket> socket, const char* address, int port, const char* user,
                 const char* password)
    : m_address(address ? address : ""),
      m_port(port),
      m_user(user ? user : ""),
      m_password(password ? password : ""),
      m_socket(std::move(socket)),
      m_challenge(std::make_unique<LoginChallenge>())
{
}

CDevice::~CDevice()
{
    m_socket->Close();
}

std::string CDevice::GetAddress() const
{
    const std::string peer = m_socket->GetPeerText();
    return peer.empty() ? m_address : peer;
}

std::string CDevice::GetLocalAddress() const
{
    return m_socket->GetLocalText();
}

LoginChallenge CDevice::GetChallenge() const
{
    const std::lock_guard lock(m_stateMutex);
    return *m_challenge;
}

void CDevice::SetLogin(unsigned sessionId, const LoginChallenge& challenge)
{
    m_sessionId = sessionId;
    ++m_logins;
    const std::lock_guard lock(m_stateMutex);
    *m_challenge = challenge;
}

QX_LoginResult CDevice::GetLoginResult() const
{
    const std::lock_guard lock(m_stateMutex);
    return m_result;
}

void CDevice::SetLoginResult(const QX_LoginResult& result)
{
    const std::lock_guard lock(m_stateMutex);
    m_result = result;
}

TalkSettings CDevice::GetTalkSettings() const
{
    const std::lock_guard lock(m_stateMutex);
    return m_talk;
}

void CDevice::SetTalkSettings(const TalkSettings& settings)
{
    const std::lock_guard lock(m_stateMutex);
    m_talk = settings;
}

CDevice::Names CDevice::GetNames(const std::string& key) const
{
    const std::lock_guard lock(m_stateMutex);
    const auto found = m_names.find(key);
    return found == m_names.end() ? nullptr : found->second;
}

void CDevice::SetNames(const std::string& key, std::vector<std::string> names)
{
    auto shared = std::make_shared<const std::vector<std::string>>(std::move(names));
    const std::lock_guard lock(m_stateMutex);
    m_names[key] = std::move(shared);
}

SecureKeys CDevice::GetSecureKeys() const
{
    const std::lock_guard lock(m_stateMutex);
    return m_secureKeys;
}

bool CDevice::SetSecureKeys(const SecureKeys& keys)
{
    const std::lock_guard lock(m_stateMutex);
    if (keys.sessionKey != m_secureKeys.sessionKey) return false;
    m_secureKeys = keys;
    return true;
}

void CDevice::MakeSessionKey()
{
    SecureKeys keys;
    keys.sessionKey = MakeRandomBytes(32);
    if (keys.sessionKey.empty()) return;
    const std::lock_guard lock(m_stateMutex);
    m_secureKeys = std::move(keys);
}

unsigned CDevice::TakeReceivedBytes()
{
    const unsigned received = m_received.exchange(0);
    return m_counting.exchange(true) ? received : 0;
}

// ---- Calls ----

void CDevice::BeginCall()
{
    const std::lock_guard lock(m_callsMutex);
    ++m_calls;
}

void CDevice::EndCall()
{
    std::function<void()> then;
    {
        const std::lock_guard lock(m_callsMutex);
        if (--m_calls > 0) return;
        then.swap(m_afterCalls);
        m_callsChanged.notify_all();
    }
    if (then) then();
}

void CDevice::WaitForCalls()
{
    std::unique_lock lock(m_callsMutex);
    m_callsChanged.wait(lock, [this] { return m_calls == 0; });
}

void CDevice::WhenCallsEnded(std::function<void()> then)
{
    {
        const std::lock_guard lock(m_callsMutex);
        if (m_calls > 0) {
            m_afterCalls = std::move(then);
            return;
        }
    }
    then();
}

// ---- Requests ----

void CDevice::SetOnline(bool again)
{
    {
        const std::lock_guard lock(m_routesMutex);
        m_incoming.reset();
        m_unclaimed.clear();
    }
    m_socket->EndLogin();
    const std::lock_guard lock(m_onlineMutex);
    // A link that falls from here on is reported by the connection.
    m_online = !m_closed && m_socket->IsConnected();
    if (again && m_online) Notify(true);
}

void CDevice::Close()
{
    m_closed = true;
    m_socket->Close();
    OnLost();
}

void CDevice::OnLost()
{
    bool wasOnline;
    {
        const std::lock_guard lock(m_onlineMutex);
        wasOnline = m_online.exchange(false) && !m_closed;
        if (wasOnline) Notify(false);
    }
    std::unordered_map<unsigned, std::shared_ptr<COperate>> operates;
    {
        const std::lock_guard lock(m_operatesMutex);
        operates.swap(m_operates);
    }
    for (const auto& [id, operate] : operates) operate->End(QX_ERROR_TIMEOUT);
    if (wasOnline) CManager::Instance().GetDeviceFunMdl()->Reconnect(shared_from_this());
}

void CDevice::TellApplication()
{
    const std::lock_guard lock(m_onlineMutex);
    Notify(m_online);
}

void CDevice::Notify(bool online)
{
    CManager& manager = CManager::Instance();
    manager.GetDispatcher().Post(
        [this, &manager, online, device = weak_from_this()] {
            const auto alive = device.lock();
            if (!alive || !manager.GetDeviceFunMdl()->IsListed(handle) || m_toldOnline == online) return;
            m_toldOnline = online;
            manager.GetDeviceFunMdl()->CallDisconnect(*this, online);
        },
        true);
}

int CDevice::Send(unsigned requestId, std::string_view text, std::string_view binary)
{
    const unsigned login = m_logins;
    char packet[sizeof(KTIPHeader) + kLargestBody];
    const size_t total = text.size() + binary.size();
    if (total == 0 || total > 0x7fffffff) return QX_ERROR_SEND;
    KTIPHeader header;
    header.nSession = m_sessionId;
    header.nRequestId = requestId;
    header.nJsonLength = uint32_t(text.size());
    header.nBinaryLength = uint32_t(binary.size());
    for (size_t position = 0; position < total; ++header.nFragment) {
        // A file needn't fit into the queue, and the time for its answer doesn't run while it is on its way.
        if (header.nFragment >= kPacketsAhead && !m_socket->WaitForRoom(kPacketsAhead)) return QX_ERROR_SEND;
        if (!m_online || m_logins != login) return QX_ERROR_SEND;
        const size_t length = std::min(total - position, kLargestBody);
        const size_t fromText = position < text.size() ? std::min(length, text.size() - position) : 0;
        header.nBodyLength = uint32_t(length);
        std::memcpy(packet, &header, sizeof(header));
        if (fromText > 0) std::memcpy(packet + sizeof(header), text.data() + position, fromText);
        if (fromText < length) {
            std::memcpy(packet + sizeof(header) + fromText, binary.data() + (position + fromText - text.size()),
                        length - fromText);
        }
        if (m_socket->Send(0, packet, int(sizeof(header) + length)) < 0) return QX_ERROR_SEND;
        position += length;
    }
    if (header.nFragment > kPacketsAhead && !m_socket->WaitForRoom(0)) return QX_ERROR_SEND;
    return QX_OK;
}

void CDevice::AddOperate(unsigned requestId, std::shared_ptr<COperate> operate)
{
    const std::lock_guard lock(m_operatesMutex);
    m_operates[requestId] = std::move(operate);
}

std::shared_ptr<COperate> CDevice::StartOperate(std::shared_ptr<COperate> operate, unsigned requestId,
                                                std::string_view text, std::string_view binary)
{
    AddOperate(requestId, operate);
    if (Send(requestId, text, binary) == QX_OK) return operate;
    EndOperate(requestId);
    return nullptr;
}

void CDevice::EndOperate(unsigned requestId)
{
    const std::lock_guard lock(m_operatesMutex);
    m_operates.erase(requestId);
}

void CDevice::EndLateOperates()
{
    const auto now = COperate::Clock::now();
    std::vector<std::shared_ptr<COperate>> late;
    {
        const std::lock_guard lock(m_operatesMutex);
        for (auto operate = m_operates.begin(); operate != m_operates.end();) {
            if (operate->second->IsLate(now)) {
                late.push_back(std::move(operate->second));
                operate = m_operates.erase(operate);
            } else {
                ++operate;
            }
        }
    }
    for (const auto& operate : late) operate->End(QX_ERROR_TIMEOUT);

    const std::lock_guard lock(m_routesMutex);
    while (!m_unclaimed.empty() && now - m_unclaimed.front().time > kUnclaimedTime) m_unclaimed.pop_front();
}

// ---- What the device sends ----

void CDevice::OnPacket(const char* packet, int length)
{
    if (m_counting) m_received += length;
    KTIPHeader header;
    if (!HeaderOf(packet, length, &header) || TakeMessage(packet, length)) return;

    std::shared_ptr<COperate> operate;
    {
        const std::lock_guard lock(m_operatesMutex);
        const auto found = m_operates.find(header.nRequestId);
        if (found != m_operates.end()) operate = found->second;
    }
    if (operate && operate->OnPacket(packet, length)) EndOperate(header.nRequestId);
}

// Most answers contain neither word, and needn't be parsed twice.
static bool MayBeMessage(std::string_view text)
{
    return text.find("\"SID\"") != text.npos || text.find("\"callback\"") != text.npos;
}

namespace {

// Reads a document's first members, as far as they are plain.
struct Head
{
    std::string_view text;

    void SkipBlanks() { text.remove_prefix(std::min(text.find_first_not_of(" \t\r\n"), text.size())); }
    bool Take(char wanted)
    {
        SkipBlanks();
        if (!text.starts_with(wanted)) return false;
        text.remove_prefix(1);
        return true;
    }
    std::string_view Until(const char* ends)
    {
        const std::string_view found = text.substr(0, text.find_first_of(ends));
        text.remove_prefix(found.size());
        return found;
    }
    std::string_view Name()
    {
        const std::string_view name = Take('"') ? Until("\"\\") : std::string_view();
        return Take('"') && Take(':') ? name : std::string_view();
    }
};

}  // namespace

// { "method" : "client.notify…", "params" : { "SID" : 5, …: events are many, and begin like this. 0: parse the text.
static uint32_t ReadSid(std::string_view text)
{
    Head head{text};
    bool notifies = false;
    if (!head.Take('{')) return 0;
    for (;;) {
        const std::string_view name = head.Name();
        if (name.empty()) return 0;
        if (name == "params") break;
        const std::string_view value = head.Take('"') ? head.Until("\"\\") : head.Until(",{[");
        if (name == "method") notifies = value.starts_with("client.notify");
        head.Take('"');
        if (!head.Take(',')) return 0;
    }
    if (!notifies || !head.Take('{') || head.Name() != "SID") return 0;
    head.SkipBlanks();
    uint32_t sid = 0;
    std::from_chars(head.text.data(), head.text.data() + head.text.size(), sid);
    return sid;
}

std::optional<CDevice::RouteKey> CDevice::FindRoute(std::string_view text)
{
    if (const uint32_t sid = ReadSid(text)) return RouteKey(RouteKind::Sid, sid);
    Value parsed;
    if (!Reader().parse(text.data(), text.data() + text.size(), parsed)) return {};
    const Value &root = parsed, &sid = root["params"]["SID"], &callback = root["callback"];
    if (!root["result"].isNull() || (sid.isNull() && callback.isNull())) return {};
    return sid.isNull() ? RouteKey(RouteKind::Callback, callback.asUInt()) : RouteKey(RouteKind::Sid, sid.asUInt());
}

// True: the packet belongs to a message that the device sends by itself.
bool CDevice::TakeMessage(const char* packet, int length)
{
    KTIPHeader header;
    HeaderOf(packet, length, &header);
    std::unique_ptr<Incoming> incoming;
    {
        const std::lock_guard lock(m_routesMutex);
        if (m_incoming && m_incoming->requestId == header.nRequestId && m_incoming->next == header.nFragment)
            incoming = std::move(m_incoming);
    }
    if (!incoming) {
        if (header.nFragment != 0) return false;
        const std::string_view body(packet + header.nHeaderLength, length - header.nHeaderLength);
        const std::string_view text = body.substr(0, header.nJsonLength);
        if (!MayBeMessage(text)) return false;
        std::optional<RouteKey> key;
        if (text.size() == header.nJsonLength) {
            key = FindRoute(text);
            if (!key) return false;
            if (body.size() == uint64_t{header.nJsonLength} + header.nBinaryLength) {
                Deliver(*key, int(text.size()), body);
                return true;
            }
        } else {
            const std::lock_guard lock(m_operatesMutex);
            if (m_operates.contains(header.nRequestId)) return false;
        }
        if (uint64_t{header.nJsonLength} + header.nBinaryLength > kLargestMessage)
            return LOG_FAIL(true, "The device announces a message that is too long");
        incoming.reset(new Incoming{header.nRequestId, 0, {}, key});
    }
    const int state = incoming->message.Add(packet, length);
    if (state == 1) {
        if (!incoming->key) incoming->key = FindRoute(incoming->message.GetJson());
        const int jsonLength = incoming->message.GetJsonLength();
        std::string data = incoming->message.TakeData();
        if (incoming->key) Deliver(*incoming->key, jsonLength, data, &data);
    } else if (state == 0) {
        incoming->next = header.nFragment + 1;
        const std::lock_guard lock(m_routesMutex);
        m_incoming = std::move(incoming);
    }
    return true;
}

void CDevice::Post(Messages&& arrived, const std::weak_ptr<const MessageHandler>& route)
{
    TaskThread& dispatcher = CManager::Instance().GetDispatcher();
    dispatcher.Post([&dispatcher, route, messages = std::make_shared<const Messages>(std::move(arrived))] {
        for (const auto& [start, jsonLength, binaryLength] : messages->parts) {
            const Route handler = route.lock();
            if (!handler) return;
            (*handler)(messages->data.data() + start, jsonLength, binaryLength);
            if (!dispatcher.RunUrgent()) return;
        }
    });
}

// `whole`: where the data lies, when it may be taken from there.
void CDevice::Deliver(RouteKey key, int jsonLength, std::string_view data, std::string* whole)
{
    if (m_arrived.empty() || m_arrived.back().key != key || m_arrived.back().data.size() + data.size() > kTogether)
        m_arrived.push_back({key, {}, {}, nullptr});
    Messages& messages = m_arrived.back();
    messages.parts.push_back({messages.data.size(), jsonLength, int(data.size()) - jsonLength});
    if (whole && messages.data.empty())
        messages.data = std::move(*whole);
    else
        messages.data.append(data);
    messages.data.push_back('\0');
}

void CDevice::OnPacketsEnd()
{
    const std::lock_guard lock(m_routesMutex);
    for (Messages& messages : m_arrived) {
        // An application that is slower than the device must not run out of memory.
        if (*m_waitingBytes > kWaitingBytes) {
            if (m_lostMessages == 0) LOG_ERROR("Messages of %s are lost: too many are waiting", m_address.c_str());
            m_lostMessages += unsigned(messages.parts.size());
            continue;
        }
        if (const unsigned lost = std::exchange(m_lostMessages, 0))
            LOG_ERROR("%u messages of %s were lost", lost, m_address.c_str());
        const size_t size = messages.data.size() + messages.parts.size() * kMessageCost;
        *m_waitingBytes += size;
        messages.counted = {nullptr, [size, waiting = m_waitingBytes](void*) { *waiting -= size; }};

        const auto found = m_routes.find(messages.key);
        if (found != m_routes.end() && !found->second.expired()) {
            Post(std::move(messages), found->second);
            continue;
        }
        if (found != m_routes.end()) m_routes.erase(found);
        m_unclaimed.push_back({std::move(messages), COperate::Clock::now()});
    }
    m_arrived.clear();
    size_t bytes = 0, count = 0;
    for (const auto& [messages, time] : m_unclaimed) {
        bytes += messages.data.size();
        count += messages.parts.size();
    }
    while (bytes > kUnclaimedBytes || count > kMostUnclaimed) {
        bytes -= m_unclaimed.front().messages.data.size();
        count -= m_unclaimed.front().messages.parts.size();
        m_unclaimed.pop_front();
    }
}

Route CDevice::AddRoute(RouteKey key, MessageHandler handler)
{
    const Route route = std::make_shared<const MessageHandler>(std::move(handler));
    const std::lock_guard lock(m_routesMutex);
    std::erase_if(m_routes, [](const auto& item) { return item.second.expired(); });
    m_routes[key] = route;
    for (Unclaimed& unclaimed : m_unclaimed)
        if (unclaimed.messages.key == key) Post(std::move(unclaimed.messages), route);
    std::erase_if(m_unclaimed, [&](const Unclaimed& unclaimed) { return unclaimed.messages.key == key; });
    return route;
}

Route CDevice::AddSubscription(uint32_t sid, MessageHandler handler)
{
    return AddRoute({RouteKind::Sid, sid}, std::move(handler));
}

Route CDevice::AddNotify(uint32_t callback, MessageHandler handler)
{
    return AddRoute({RouteKind::Callback, callback}, std::move(handler));
}

}  // namespace QX_QORLIX
