#include "frontend/Device.h"

#include <algorithm>
#include <cstring>

#include "QXProtocolStack/Login.h"
#include "Utils/Guarded.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Subscription.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"
#include "frontend/TcpSocket.h"

namespace QX_QORLIX {

static constexpr size_t kLargestBody = 0x8000;
static constexpr size_t kPacketsAhead = 2;
static constexpr size_t kUnclaimedBytes = 1 << 20;
static constexpr size_t kMostUnclaimed = 1000;
static constexpr uint64_t kLargestMessage = 16 << 20;  // also of all together that have not ended yet
static constexpr size_t kMostIncoming = 64;
static constexpr size_t kWaitingBytes = 64 << 20;
static constexpr size_t kMessageCost = 512;    // besides its data
static constexpr size_t kTogether = 64 << 10;  // in one block
static constexpr int kEndingRefusals = 2;      // in a row
static constexpr auto kTurn = std::chrono::milliseconds(1);
static constexpr auto kUnclaimedTime = std::chrono::seconds(10);
static constexpr char kUnfinished[] = "A message of %s is lost: its packets do not fit together";

// Messages for one handler that have arrived together, in one block.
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
    std::shared_ptr<void> counted = nullptr;  // among what waits, until they are gone
    std::weak_ptr<const MessageHandler> route = {};
    size_t handled = 0;  // parts
};

// A message that nobody waits for yet: the device may send it before its answer to the subscription is understood.
struct CDevice::Unclaimed
{
    Messages messages;
    COperate::Clock::time_point time;
};

static uint64_t SizeOf(const KTIPHeader& header)
{
    return uint64_t{header.nJsonLength} + header.nBinaryLength;
}

struct CDevice::Incoming
{
    bool Shares(const KTIPHeader& header) const { return header.nRequestId == last.nRequestId; }
    bool GoesOnWith(const KTIPHeader& header) const
    {
        return header.nFragment == last.nFragment + 1 && header.nJsonLength == last.nJsonLength &&
               header.nBinaryLength == last.nBinaryLength;
    }

    KTIPHeader last;
    CMessage message;
    std::optional<RouteKey> key;  // may be unknown until the whole text is here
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
    return peer.empty() && !NET_TOOL::IPAddress::IsName(m_address.c_str()) ? m_address : peer;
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

std::string CDevice::GetPassword() const
{
    const std::lock_guard lock(m_stateMutex);
    return m_password;
}

void CDevice::SetPassword(const std::string& password)
{
    const std::lock_guard lock(m_stateMutex);
    m_password = password;
}

void CDevice::SetLogin(unsigned sessionId, const LoginChallenge& challenge)
{
    auto given = std::make_unique<LoginChallenge>(challenge);
    m_sessionId = sessionId;
    {
        // The numbers of the earlier login come again.
        const std::lock_guard lock(m_routesMutex);
        ++m_logins;
        m_routes.clear();
        m_incoming.clear();
        m_unclaimed.clear();
    }
    const std::lock_guard lock(m_stateMutex);
    m_names.clear();  // the device may have new firmware
    m_secureKeys = {};
    m_challenge = std::move(given);
}

void CDevice::SetKeepAliveId(unsigned requestId)
{
    m_refusedKeepAlives = -1;
    m_keepAliveId = requestId;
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

CDevice::Names CDevice::SetNames(const std::string& key, std::vector<std::string> names, unsigned login)
{
    auto shared = std::make_shared<const std::vector<std::string>>(std::move(names));
    const std::lock_guard lock(m_stateMutex);
    if (login == m_logins) m_names[key] = shared;
    return shared;
}

SecureKeyMaterial CDevice::GetSecureKeys()
{
    const std::lock_guard lock(m_stateMutex);
    // Made only now: a login that finds no memory for it would leave a session that cannot encrypt.
    if (m_secureKeys.sessionKey.empty()) MakeSessionKey();
    return m_secureKeys;
}

void CDevice::MakeSessionKey()
{
    m_secureKeys.sessionKey = MakeRandomBytes(32);
}

bool CDevice::SetSecureKeys(const SecureKeyMaterial& keys)
{
    const std::lock_guard lock(m_stateMutex);
    if (keys.sessionKey != m_secureKeys.sessionKey) return false;
    m_secureKeys = keys;
    return true;
}

std::atomic<uint64_t>& CDevice::LastInstance(const std::string& service)
{
    const std::lock_guard lock(m_stateMutex);
    return m_instances[service];
}

unsigned CDevice::TakeReceivedBytes()
{
    const unsigned received = m_received.exchange(0);
    return m_counting.exchange(true) ? received : 0;
}

// ---- Spare connections ----

std::unique_ptr<CTcpSocket> CDevice::OpenSubConnection(const ConnectParam* param)
{
    if (!param) return nullptr;
    std::unique_ptr<CTcpSocket> connection = param->refuseSpare ? nullptr : param->Open();
    if (connection)
        connection->SetSpare(weak_from_this());
    else
        CLastError::SetLastError(param->refuseSpare ? QX_ERROR_NOT_SUPPORTED : QX_ERROR_CONNECT);
    return connection;
}

void CDevice::ReturnSubConnection(int reserved, std::unique_ptr<CTcpSocket>&& connection, int kind)
{
    if (!connection || reserved != 0 || (kind != 0 && kind != 1)) return;
    connection->SetSpare({});
    {
        const std::lock_guard lock(m_stateMutex);
        m_spares.push_back(std::move(connection));
    }
    if (m_closed) CloseSubConnections();
}

void CDevice::CloseSubConnections()
{
    std::vector<std::unique_ptr<CTcpSocket>> spares;  // they close as they go, after the lock
    const std::lock_guard lock(m_stateMutex);
    spares.swap(m_spares);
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
    m_socket->EndLogin();
    const std::lock_guard lock(m_onlineMutex);
    // A link that falls from here on is reported by the connection.
    m_online = !m_closed && m_socket->IsConnected();
    if (!again) CountChange();
}

void CDevice::SetRestored()
{
    {
        const std::lock_guard lock(m_routesMutex);
        m_postedBeforeBack = m_postedCount;
    }
    {
        const std::lock_guard lock(m_onlineMutex);
        CountChange();
    }
    TellApplication();
}

void CDevice::Close()
{
    m_closed = true;
    m_socket->Close();
    CloseSubConnections();
    OnLost();
}

void CDevice::OnLost()
{
    bool wasOnline;
    {
        const std::lock_guard lock(m_onlineMutex);
        wasOnline = m_online.exchange(false) && !m_closed;
        if (wasOnline) CountChange();
    }
    if (wasOnline) TellApplication();
    std::unordered_map<unsigned, std::shared_ptr<COperate>> operates;
    {
        const std::lock_guard lock(m_operatesMutex);
        operates.swap(m_operates);
    }
    for (const auto& [id, operate] : operates) operate->End(QX_ERROR_TIMEOUT);
    if (wasOnline) CManager::Instance().GetDeviceFunMdl()->Reconnect(shared_from_this());
}

void CDevice::CountChange()
{
    const bool countedOnline = m_changes % 2 == 0;
    if (m_online != countedOnline) ++m_changes;
}

void CDevice::TellApplication()
{
    if (m_told == m_changes || m_telling.exchange(true)) return;
    const auto tell = [device = weak_from_this()] {
        if (const auto alive = device.lock()) alive->TellChanges();
    };
    if (!KTTools::Guarded("Telling of a link", [&] { CManager::Instance().GetDispatcher().Post(tell, true); }))
        m_telling = false;
}

// A loss is reported before the messages that wait. The return comes behind those from before it: whoever then asks for
// a state would take them for later news.
void CDevice::TellChanges()
{
    m_telling = false;
    CDeviceFunMdl& devices = *CManager::Instance().GetDeviceFunMdl();
    while (m_told != m_changes && devices.IsListed(handle)) {
        const bool back = m_told % 2 != 0;
        if (back && m_handledCount < m_postedBeforeBack) return;  // HandleMessages will come here
        ++m_told;
        devices.CallDisconnect(*this, back);
    }
}

int CDevice::Send(unsigned requestId, std::string_view text, std::string_view binary, const Patience& goesOn)
{
    const unsigned login = m_logins;
    char packet[sizeof(KTIPHeader) + kLargestBody];
    const size_t total = text.size() + binary.size();
    if (total == 0 || total > 0x7fffffff) return QX_ERROR_SEND;
    const bool isLong = total > kLargestBody;
    // What has left by then are whole packets: the stream stays in step.
    const auto giveUp = [&] {
        m_socket->Withdraw(int(requestId));
        return QX_ERROR_SEND;
    };
    KTIPHeader header;
    header.nSession = m_sessionId;
    header.nRequestId = requestId;
    header.nJsonLength = uint32_t(text.size());
    header.nBinaryLength = uint32_t(binary.size());
    for (size_t position = 0; position < total; ++header.nFragment) {
        // A file needn't fit into the queue, and several take turns.
        if (isLong && !m_socket->WaitForRoom(int(requestId), kPacketsAhead - 1, goesOn)) return giveUp();
        if (!m_online || m_logins != login) return giveUp();
        const size_t length = std::min(total - position, kLargestBody);
        const size_t fromText = position < text.size() ? std::min(length, text.size() - position) : 0;
        header.nBodyLength = uint32_t(length);
        std::memcpy(packet, &header, sizeof(header));
        if (fromText > 0) std::memcpy(packet + sizeof(header), text.data() + position, fromText);
        if (fromText < length) {
            std::memcpy(packet + sizeof(header) + fromText, binary.data() + (position + fromText - text.size()),
                        length - fromText);
        }
        const int size = int(sizeof(header) + length);
        // Short messages pass between the packets of long ones.
        const int sent =
            isLong ? m_socket->SendBehind(int(requestId), packet, size) : m_socket->Send(int(requestId), packet, size);
        if (sent < 0) return giveUp();
        position += length;
    }
    return QX_OK;
}

void CDevice::AddOperate(unsigned requestId, std::shared_ptr<COperate> operate)
{
    const std::lock_guard lock(m_operatesMutex);
    m_operates[requestId] = std::move(operate);
}

std::shared_ptr<COperate> CDevice::StartOperate(std::shared_ptr<COperate> operate, unsigned requestId,
                                                std::string_view text, std::string_view binary, const Patience& goesOn)
{
    AddOperate(requestId, operate);
    if (Send(requestId, text, binary, goesOn) == QX_OK) return operate;
    operate->End(QX_ERROR_SEND);
    EndOperate(requestId);
    return nullptr;
}

void CDevice::EndOperate(unsigned requestId)
{
    const std::lock_guard lock(m_operatesMutex);
    const auto found = m_operates.find(requestId);
    if (found != m_operates.end() && found->second->HasEnded()) m_operates.erase(found);
}

void CDevice::EndLateOperates()
{
    const auto now = COperate::Clock::now();
    std::vector<std::pair<unsigned, std::shared_ptr<COperate>>> late;
    {
        const std::lock_guard lock(m_operatesMutex);
        std::ranges::copy_if(m_operates, std::back_inserter(late),
                             [&](const auto& item) { return item.second->IsLate(now); });
    }
    for (const auto& [requestId, operate] : late) {
        m_socket->Withdraw(int(requestId));
        operate->TimeOut(now);
        EndOperate(requestId);
    }

    const std::lock_guard lock(m_routesMutex);
    while (!m_unclaimed.empty() && now - m_unclaimed.front().time > kUnclaimedTime) m_unclaimed.pop_front();
}

// ---- What the device sends ----

void CDevice::CountReceived(int bytes)
{
    if (m_counting) m_received += bytes;
}

void CDevice::OnPacket(const char* packet, int length)
{
    KTIPHeader header;
    if (!HeaderOf(packet, length, &header) || TakeMessage(header, packet, length)) return;

    std::shared_ptr<COperate> operate;
    {
        const std::lock_guard lock(m_operatesMutex);
        const auto found = m_operates.find(header.nRequestId);
        if (found != m_operates.end()) operate = found->second;
        m_awaitsMore = m_operates.size() > (operate ? 1 : 0);
    }
    if (operate && operate->OnPacket(packet, length)) EndOperate(header.nRequestId);
    if (header.nRequestId == m_keepAliveId)
        OnKeepAliveAnswer(packet + header.nHeaderLength, length - int(header.nHeaderLength));
}

void CDevice::OnAccepted()
{
    int refused = m_refusedKeepAlives;
    if (refused > 0) m_refusedKeepAlives.compare_exchange_strong(refused, 0);
}

// A device may end the session and keep the link. One that has accepted no keep-alive may not know them, and one that
// does what it is asked for in between is only busy.
void CDevice::OnKeepAliveAnswer(const char* text, int length)
{
    CReqKeepLive request;
    if (request.Deserialize(text, length) == QX_OK) m_refusedKeepAlives = 0;
    if (!request.IsRefused() || m_refusedKeepAlives < 0 || ++m_refusedKeepAlives < kEndingRefusals) return;
    LOG_ERROR("%s:%d has ended the session", m_address.c_str(), m_port);
    m_refusedKeepAlives = -1;  // a further refusal may be on its way
    m_socket->Disconnect();
    OnLost();
}

// Most answers contain neither word, and needn't be read twice.
static bool MayBeMessage(std::string_view text)
{
    return text.find("\"SID\"") != text.npos || text.find("\"callback\"") != text.npos;
}

// True: the packet belongs to a message that the device sends by itself.
bool CDevice::TakeMessage(const KTIPHeader& header, const char* packet, int length)
{
    std::list<Incoming> incoming;
    if (header.nFragment != 0) {
        incoming = TakeIncoming([&](const Incoming& begun) { return begun.Shares(header); });
        if (incoming.empty()) return false;
        if (!incoming.front().GoesOnWith(header)) return LOG_FAIL(false, kUnfinished, m_address.c_str());
    } else {
        const std::string_view body(packet + header.nHeaderLength, length - header.nHeaderLength);
        const std::string_view text = body.substr(0, header.nJsonLength);
        const bool wholeText = text.size() == header.nJsonLength;  // else the words may be in a later packet
        const bool mayBeMessage = MayBeMessage(text);
        if (wholeText && !mayBeMessage) return false;
        const std::optional<RouteKey> key = mayBeMessage ? FindRoute(text) : std::nullopt;
        if (!key) {
            const std::lock_guard lock(m_operatesMutex);
            if (wholeText || m_operates.contains(header.nRequestId)) return false;
        }
        const uint64_t size = SizeOf(header);
        const bool whole = key && body.size() == size;
        // A short message for somebody else may pass between the packets of a long one, also with its id.
        const auto isReplaced = [&](const Incoming& begun) {
            return begun.Shares(header) && (!whole || begun.key == key);
        };
        if (!TakeIncoming(isReplaced).empty()) LOG_ERROR(kUnfinished, m_address.c_str());
        if (whole) {
            Deliver(*key, int(text.size()), body);
            return true;
        }
        if (size > kLargestMessage) return LOG_FAIL(true, "The device announces a message that is too long");
        MakeRoomFor(size);
        incoming.push_back({header, CMessage(), key});
    }

    Incoming& begun = incoming.front();
    const int state = begun.message.Add(packet, length);
    if (state < 0) return LOG_FAIL(true, kUnfinished, m_address.c_str());
    if (state == 0) {
        begun.last = header;
        const std::lock_guard lock(m_routesMutex);
        m_incoming.splice(m_incoming.end(), incoming);
        return true;
    }
    if (!begun.key) begun.key = FindRoute(begun.message.GetJson());
    std::string data = begun.message.TakeData();
    if (begun.key) Deliver(*begun.key, int(header.nJsonLength), data, &data);
    return true;
}

// None or one.
template <class Test>
std::list<CDevice::Incoming> CDevice::TakeIncoming(Test&& wanted)
{
    std::list<Incoming> taken;
    const std::lock_guard lock(m_routesMutex);
    const auto found = std::ranges::find_if(m_incoming, wanted);
    if (found != m_incoming.end()) taken.splice(taken.end(), m_incoming, found);
    return taken;
}

// Gives up those that have waited longest for their next packet: it may never come.
void CDevice::MakeRoomFor(uint64_t size)
{
    const std::lock_guard lock(m_routesMutex);
    for (const Incoming& begun : m_incoming) size += SizeOf(begun.last);
    for (; size > kLargestMessage || m_incoming.size() >= kMostIncoming; m_incoming.pop_front()) {
        LOG_ERROR("A message of %s is lost: it does not end, and others have begun", m_address.c_str());
        size -= SizeOf(m_incoming.front().last);
    }
}

// With m_routesMutex locked.
void CDevice::Post(Messages&& messages, const std::weak_ptr<const MessageHandler>& route)
{
    std::list<Messages> posted;
    posted.push_back(std::move(messages));
    posted.back().route = route;
    const auto handle = [device = weak_from_this()] {
        if (const auto alive = device.lock()) alive->HandleMessages();
    };
    if (!m_hasTurn && !CManager::Instance().GetDispatcher().Post(handle)) return;
    m_hasTurn = true;
    m_posted.splice(m_posted.end(), posted);
    ++m_postedCount;
}

// For a short time: a device that sends too much holds up only itself.
void CDevice::HandleMessages()
{
    TaskThread& dispatcher = CManager::Instance().GetDispatcher();
    const auto end = COperate::Clock::now() + kTurn;
    do {
        if (m_handled.empty()) {
            const std::lock_guard lock(m_routesMutex);
            m_hasTurn = !m_posted.empty();
            if (!m_hasTurn) return;
            m_handled.swap(m_posted);
        }
        Messages& messages = m_handled.front();
        const Route handler = messages.route.lock();
        if (handler) {
            const Messages::Part& part = messages.parts[messages.handled++];
            KTTools::Guarded("A message of the device", [&] {
                (*handler)(messages.data.data() + part.start, part.jsonLength, part.binaryLength);
            });
        }
        if (!handler || messages.handled == messages.parts.size()) {
            m_handled.pop_front();
            ++m_handledCount;
            if (m_told != m_changes) TellChanges();
        }
    } while (dispatcher.RunUrgent() && COperate::Clock::now() < end);
    dispatcher.RunAgain();
}

// `whole`: where the data lies, when it may be taken from there.
void CDevice::Deliver(RouteKey key, int jsonLength, std::string_view data, std::string* whole)
{
    if (m_arrived.empty() || m_arrived.back().key != key || m_arrived.back().data.size() + data.size() > kTogether)
        m_arrived.push_back({key, {}, {}});
    Messages& messages = m_arrived.back();
    // Where there are several, there are mostly many: they are copied only once.
    if (messages.parts.size() == 2) messages.data.reserve(kTogether);
    const Messages::Part part{messages.data.size(), jsonLength, int(data.size()) - jsonLength};
    if (whole && messages.data.empty())
        messages.data = std::move(*whole);
    else
        messages.data.append(data);
    messages.data.push_back('\0');
    messages.parts.push_back(part);  // last: there may be no memory for the data
}

void CDevice::OnPacketsEnd()
{
    // A device with Nagle's algorithm sends the next answer only when this one is acknowledged. Where none is awaited,
    // the next request does that.
    if (std::exchange(m_awaitsMore, false)) m_socket->AcknowledgeNow();
    if (m_arrived.empty()) return;
    const std::lock_guard lock(m_routesMutex);
    for (Messages& messages : m_arrived)
        KTTools::Guarded("Messages of the device", [&] { Queue(std::move(messages)); });
    m_arrived.clear();
    TrimUnclaimed();
}

// For their handler, or until somebody claims them.
void CDevice::Queue(Messages&& messages)
{
    if (messages.parts.empty()) return;  // there was no memory for them
    // An application that is slower than the device must not run out of memory.
    if (*m_waitingBytes > kWaitingBytes) {
        if (m_lostMessages == 0) LOG_ERROR("Messages of %s are lost: too many are waiting", m_address.c_str());
        m_lostMessages += unsigned(messages.parts.size());
        return;
    }
    if (const unsigned lost = std::exchange(m_lostMessages, 0))
        LOG_ERROR("%u messages of %s were lost", lost, m_address.c_str());
    if (messages.data.capacity() > 2 * messages.data.size()) messages.data.shrink_to_fit();
    const size_t size = messages.data.size() + messages.parts.size() * kMessageCost;
    *m_waitingBytes += size;
    messages.counted = {nullptr, [size, waiting = m_waitingBytes](void*) { *waiting -= size; }};

    const auto found = m_routes.find(messages.key);
    if (found != m_routes.end() && !found->second.expired())
        Post(std::move(messages), found->second);
    else if (messages.data.size() > kUnclaimedBytes)
        LOG_ERROR("A message of %s that nobody has asked for is dropped: %zu bytes", m_address.c_str(),
                  messages.data.size());
    else
        m_unclaimed.push_back({std::move(messages), COperate::Clock::now()});
}

void CDevice::TrimUnclaimed()
{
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

bool CDevice::AddRoute(RouteKey key, const Route& route, unsigned login)
{
    const std::lock_guard lock(m_routesMutex);
    std::erase_if(m_routes, [](const auto& item) { return item.second.expired(); });
    if (!route || login != m_logins || !m_routes.emplace(key, route).second) return false;
    for (Unclaimed& unclaimed : m_unclaimed) {
        if (unclaimed.messages.key != key) continue;
        KTTools::Guarded("Messages of the device", [&] { Post(std::move(unclaimed.messages), route); });
    }
    std::erase_if(m_unclaimed, [&](const Unclaimed& unclaimed) { return unclaimed.messages.key == key; });
    return true;
}

bool CDevice::AddSubscription(uint32_t sid, const Route& route, unsigned login)
{
    return AddRoute({RouteKind::Sid, sid}, route, login);
}

bool CDevice::AddNotify(uint32_t callback, const Route& route, unsigned login)
{
    return AddRoute({RouteKind::Callback, callback}, route, login);
}

std::shared_ptr<AfterAttaching> CDevice::BeginAttaching()
{
    const std::lock_guard lock(m_routesMutex);
    auto attaching = m_attaching.lock();
    if (!attaching) m_attaching = attaching = std::make_shared<AfterAttaching>();
    return attaching;
}

void CDevice::RemoveRoute(const Route& route)
{
    const std::lock_guard lock(m_routesMutex);
    std::erase_if(m_routes, [&](const auto& item) {
        return !item.second.owner_before(route) && !route.owner_before(item.second);
    });
}

}  // namespace QX_QORLIX
