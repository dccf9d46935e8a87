#include "frontend/TcpSocket.h"

#include <algorithm>
#include <chrono>
#include <cstring>
#include <thread>

#include "Utils/Log.h"
#include "frontend/Device.h"

namespace QX_QORLIX {

static constexpr int kLargestReceiveBuffer = 102400;
static constexpr int kLargestSocketBuffer = 0x100000;
static constexpr uint32_t kReconnectTime = 1000;
static constexpr int kUnsentBytes = 16 << 10;
static constexpr std::chrono::milliseconds kNextAttemptTime{10};

bool IsAddress(const char* address, int port)
{
    return address && *address && strnlen(address, 128) < 128 && port > 0 && port <= 0xffff;
}

std::unique_ptr<CTcpSocket> ConnectParam::Open() const
{
    if (!engine) return nullptr;
    auto socket = std::make_unique<CTcpSocket>(engine, packetBufferSize);
    return Connect(*socket) ? std::move(socket) : nullptr;
}

bool ConnectParam::Connect(CTcpSocket& socket, const Patience& goesOn) const
{
    if (!IsAddress(address.c_str(), port)) return false;
    for (int attempt = 0; attempt < attempts; ++attempt) {
        // A closed port refuses at once: give the device some time.
        if (attempt > 0) std::this_thread::sleep_for(kNextAttemptTime);
        const bool connected = socket.Connect(address.c_str(), port, connectTime) >= 0;
        if (goesOn && !goesOn()) return false;
        if (connected) return true;
    }
    return false;
}

// The kernel has the packet buffer: it takes memory only while there is data in it.
CTcpSocket::CTcpSocket(NET_TOOL::TPEngine* engine, int packetBufferSize)
    : TPTCPClient(engine, kLargestReceiveBuffer, this)
{
    SetBufferSize(2, std::min(packetBufferSize, kLargestSocketBuffer));
}

int CTcpSocket::Connect(const char* ip, int port, int timeoutMs)
{
    {
        const std::lock_guard lock(m_mutex);
        m_lost = false;
    }
    const int result = TPTCPClient::Connect(ip, port, timeoutMs);
    if (result == 0) Tune();
    return result;
}

// Requests are short, and each waits for its answer. So the kernel must not queue much of a file before them.
void CTcpSocket::Tune()
{
    SetNoDelay(true);
    SetUnsentLimit(kUnsentBytes);
}

int CTcpSocket::Close()
{
    {
        const std::lock_guard lock(m_mutex);
        m_lost = true;
        m_answered.notify_all();
    }
    return TPTCPClient::Close();
}

void CTcpSocket::SetDevice(std::weak_ptr<CDevice> device)
{
    const std::lock_guard lock(m_mutex);
    m_device = std::move(device);
}

void CTcpSocket::SetSpare(std::weak_ptr<CDevice> device)
{
    m_spare = true;
    SetDevice(std::move(device));
    EndLogin();
}

std::shared_ptr<CDevice> CTcpSocket::GetDevice()
{
    const std::lock_guard lock(m_mutex);
    return m_device.lock();
}

void CTcpSocket::ExpectAnswer()
{
    const std::lock_guard lock(m_mutex);
    m_login = true;
    m_hasAnswer = false;
    m_message = CMessage(COperate::kLargestShortAnswer);
}

CTcpSocket::Wait CTcpSocket::WaitForAnswer(int milliseconds, std::string* answer)
{
    std::unique_lock lock(m_mutex);
    m_answered.wait_for(lock, std::chrono::milliseconds(milliseconds), [this] { return m_hasAnswer || m_lost; });
    if (!m_hasAnswer) return m_lost ? Wait::Lost : Wait::Nothing;
    m_hasAnswer = false;
    answer->swap(m_answer);
    return Wait::Answer;
}

void CTcpSocket::EndLogin()
{
    const std::lock_guard lock(m_mutex);
    m_login = false;
    m_answer = {};
    m_message = CMessage(COperate::kLargestShortAnswer);
}

bool CTcpSocket::StoreAnswer(const char* packet, int length)
{
    const std::lock_guard lock(m_mutex);
    if (!m_login) return false;
    KTIPHeader header;
    if (HeaderOf(packet, length, &header)) {
        const int state = m_message.Add(packet, length);
        // A message that is refused at its first packet is an unreadable answer; its further packets are ignored.
        if (state == 0 || (state < 0 && header.nFragment != 0)) return true;
        m_answer = state == 1 ? m_message.TakeData() : std::string();
    } else {
        m_answer.assign(packet, length);
    }
    m_hasAnswer = true;
    m_answered.notify_all();
    return true;
}

int CTcpSocket::OnData(long, int, char* buf, int len)
{
    // What the session is given may log it out, which would destroy this object: keep it until the end.
    std::shared_ptr<CDevice> device;
    int position = 0, size;
    for (; (size = CutPacket(buf + position, len - position)) > 0; position += size) {
        if (StoreAnswer(buf + position, size) || (!device && !(device = GetDevice()))) continue;
        device->CountReceived(size);
        if (!m_spare) KTTools::Guarded("A message of the device", [&] { device->OnPacket(buf + position, size); });
    }
    if (device && !m_spare) device->OnPacketsEnd();
    if (size < 0) return LOG_FAIL(0, "SDK: TCP received error packets!!!\n");
    std::memmove(buf, buf + position, len - position);
    return len - position;
}

int CTcpSocket::OnDisconnect(long, int)
{
    {
        const std::lock_guard lock(m_mutex);
        m_lost = true;
        m_answered.notify_all();
    }
    if (const auto device = m_spare ? nullptr : GetDevice()) device->OnLost();
    return 1;
}

int CTcpSocket::OnReconnect(long, int)
{
    Tune();
    m_firstConnect = false;
    {
        const std::lock_guard lock(m_mutex);
        m_login = true;
        m_lost = false;
        m_hasAnswer = false;
        m_message = CMessage(COperate::kLargestShortAnswer);
    }
    return 1;
}

bool CTcpSocket::WaitForRoom(int sendId, size_t waiting, const Patience& goesOn)
{
    using Clock = std::chrono::steady_clock;
    uint64_t delivered = UINT64_MAX;
    Clock::time_point progress;
    while (IsConnected()) {
        if (CountQueued(sendId) <= waiting) return true;
        if (goesOn && !goesOn()) return LOG_FAIL(false, "The device takes a message too slowly");
        const uint64_t before = std::exchange(delivered, GetProgress().delivered);
        if (delivered != before) {
            progress = Clock::now();
        } else if (!goesOn && Clock::now() - progress > std::chrono::seconds(m_deadLinkSeconds)) {
            // KeepLink does not find this, because the device still sends.
            return LOG_FAIL(false, "The device takes nothing any more");
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return false;
}

int CTcpSocket::Step()
{
    // A device that drops every link at once is not asked for the next one over and over.
    if (m_reconnectState <= LINK_CREATE) {
        const uint32_t since = KTTools::GetMillisecondTicks() - m_connectStart;
        if (since < kReconnectTime) return int(kReconnectTime - since);
    }
    MakeLink();
    return m_reconnectState == LINK_WAIT || m_reconnectState == LINK_LOOKUP ? 50 : 1000;
}

void CTcpSocket::PrepareConnect(const char* ip, int port)
{
    SetServerAddress(ip, port);
    SetAutoReconnect(1);
    m_reconnectState = LINK_CREATE;
    m_firstConnect = true;
}

void CTcpSocket::Redirect(int port)
{
    SetServerAddress(std::string(m_szIP).c_str(), port);
    Disconnect();
    m_connectStart = KTTools::GetMillisecondTicks() - kReconnectTime;
}

void CTcpSocket::LogConnectFault(ReconnectState state, int error)
{
    if (!m_firstConnect) return TPTCPClient::LogConnectFault(state, error);
    if (state == LINK_CREATE) return LOG_ERROR("Failed to create tcp socket");
    if (state == LINK_START)
        LOG_ERROR("Connect failed, IP:%s, Port:%s, return %d, errno = %d", m_szIP, m_portText, -1, error);
    LOG_ERROR("Connect failed, socket:%p, IP:%s, Port:%s", static_cast<void*>(this), m_szIP, m_portText);
}

std::string CTcpSocket::GetPeerText()
{
    char host[128] = "";
    return GetPeerAddress(host, sizeof(host), true);
}

std::string CTcpSocket::GetLocalText()
{
    char host[128] = "";
    return GetLocalAddress(host, sizeof(host));
}

}  // namespace QX_QORLIX
