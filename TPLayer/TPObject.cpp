#include "TPLayer/TPObject.h"

#include <netdb.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <cstring>

#include "Utils/Log.h"
#include "Utils/Text.h"

namespace NET_TOOL {

using Qorlix::Utils::CopyTextToBuffer;

static constexpr int kBindAttempts = 10000;

static bool SetOption(int fd, int option, int value)
{
    return setsockopt(fd, SOL_SOCKET, option, &value, sizeof(value)) == 0;
}

TPObject::TPObject(TPEngine* engine)
    : m_engine(engine), m_process(getpid()), m_nEngineId(reinterpret_cast<long>(engine))
{
}

int TPObject::SetBufferSize(int type, int size)
{
    if (size < 0 || size > 0x100000) return LOG_FAIL(-2, "Invalid socket syze");
    if (type == 1)
        m_sendBufferSize = size;
    else if (type == 2)
        m_receiveBufferSize = size;
    else
        return LOG_FAIL(-1, "Invalid tp type:%d", type);
    return 0;
}

int TPObject::GetBufferSize(int type) const
{
    return type == 1 ? m_sendBufferSize : type == 2 ? m_receiveBufferSize : -1;
}

int TPObject::SetAutoReconnect(int on)
{
    m_autoReconnect = on;
    return 0;
}

int TPObject::SetDetectDisconnect(int on)
{
    m_detectDisconnect = on;
    return 0;
}

int TPObject::SetSendQueueLimit(int n)
{
    if (n < 1 || n > 65534) return -1;
    m_sendQueueLimit = n;
    return 0;
}

static char* NumericHost(int fd, decltype(getsockname)* ask, char* host, int size, bool withScope)
{
    sockaddr_storage address{};
    socklen_t length = sizeof(address);
    char service[32];
    if (fd == -1 || ask(fd, reinterpret_cast<sockaddr*>(&address), &length) != 0) return host;
    if (getnameinfo(reinterpret_cast<sockaddr*>(&address), length, host, size, service, sizeof(service),
                    NI_NUMERICHOST | NI_NUMERICSERV) == 0 &&
        !withScope)
        StripScopeSuffix(host, size);
    return host;
}

char* TPObject::GetLocalAddress(char* host, int size)
{
    std::lock_guard lock(m_lock);
    return NumericHost(m_socket, getsockname, host, size, false);
}

char* TPObject::GetPeerAddress(char* host, int size, bool withScope)
{
    std::lock_guard lock(m_lock);
    return NumericHost(m_socket, getpeername, host, size, withScope);
}

int TPObject::SetRemoteAddress(const char* ip, int port)
{
    SetRemotePort(ip, port);
    return 0;
}

int TPObject::SetRemotePort(const char* ip, int port)
{
    std::lock_guard lock(m_lock);
    if (ip) CopyTextToBuffer(ip, m_remoteIp, sizeof(m_remoteIp));
    return m_remotePort = htons(static_cast<uint16_t>(port));
}

void TPObject::SetRemoteTexts(const char* ip, int port)
{
    CopyTextToBuffer(ip ? ip : "", m_szIP, sizeof(m_szIP));
    SetRemotePort(ip ? ip : "", port);
    snprintf(m_portText, sizeof(m_portText), "%d", port);
}

void TPObject::SetLocalEndpoint(const char* ip, int port)
{
    if (ip) CopyTextToBuffer(ip, m_szLocalIp, sizeof(m_szLocalIp));
    if (port < 0) return;
    m_localPort = htons(static_cast<uint16_t>(port));
    m_countedPort = 0;
}

int TPObject::GetLocalEndpoint(char* buf, int size, int* port)
{
    if (!buf) return -1;
    if (size > 0 && !*buf) CopyTextToBuffer(m_szLocalIp, buf, size);
    *port = ntohs(m_localPort);
    return 0;
}

int TPObject::GetHostAddress(char* buf, unsigned* size)
{
    if (!buf) return -1;
    char name[228] = {};
    gethostname(name, sizeof(name) - 1);
    addrinfo hints{};
    hints.ai_family = AF_INET;
    addrinfo* found = nullptr;
    if (getaddrinfo(name, nullptr, &hints, &found) != 0 || !found) return -1;
    const auto& address = reinterpret_cast<const sockaddr_in*>(found->ai_addr)->sin_addr;
    FormatIPv4Address(reinterpret_cast<const unsigned char*>(&address), buf, size);
    freeaddrinfo(found);
    return 0;
}

int TPObject::ResolveRemoteAddress()
{
    const int port = htons(static_cast<uint16_t>(atoi(m_portText)));
    if (!IPAddress::tryParse(m_szIP, port, &m_remoteAddress))
        return LOG_FAIL(-1, "IPAddress::tryParse failed, m_szIP: %s", m_szIP);
    return 0;
}

bool TPObject::ParseLocal(IPAddress* local) const
{
    const char* any = m_remoteAddress.Family() == AF_INET6 ? "::" : "";
    return IPAddress::tryParse(*m_szLocalIp ? m_szLocalIp : any, m_localPort, local);
}

// UDP ports are bound without SO_REUSEADDR: with it, two sockets would share one, and the first would go deaf.
bool TPObject::BindLocal(int fd, int type)
{
    IPAddress local;
    const bool counted = m_localPort == m_countedPort;  // also when there is none yet
    if (type == SOCKET_TCP || (m_sharesPort && !counted)) SetOption(fd, SO_REUSEADDR, 1);
    if (!counted) {
        if (!ParseLocal(&local)) return LOG_FAIL(false, "IPAddress::tryParse failed, m_szLocalIp: %s", m_szLocalIp);
        if (bind(fd, local.GetAddress(), local.GetLength()) == 0) return true;
        return LOG_FAIL(false, "Err bind socket, err:%s", strerror(errno));
    }
    if (type == SOCKET_TCP) return true;
    if (!ParseLocal(&local))
        return LOG_FAIL(false, "Local IP Parse failed, local ip:%s, local port:%d", m_szLocalIp, ntohs(m_localPort));
    for (int attempt = 1;; ++attempt) {
        m_localPort = m_countedPort = htons(static_cast<uint16_t>(AllocateUdpPortPair()));
        if (bind(fd, local.SetPort(m_localPort), local.GetLength()) == 0) return true;
        if (errno != EADDRINUSE || attempt == kBindAttempts) return false;
    }
}

void TPObject::ApplyBufferSizes(int fd, const char* noReceiveSize) const
{
    if (m_receiveBufferSize && !SetOption(fd, SO_RCVBUF, m_receiveBufferSize)) LOG_ERROR(noReceiveSize, fd, -1, errno);
    if (m_sendBufferSize && !SetOption(fd, SO_SNDBUF, m_sendBufferSize))
        LOG_ERROR("set socket SO_SNDBUF failed, Local socket:%d, return %d, errno = %d", fd, -1, errno);
}

int TPObject::CreateSocket(int type)
{
    return m_socket == -1 && ResolveRemoteAddress() == 0 ? MakeSocket(type) : -1;
}

int TPObject::MakeSocket(int type)
{
    const int kind = type == SOCKET_TCP ? SOCK_STREAM : SOCK_DGRAM;
    const int fd = socket(m_remoteAddress.Family(), kind | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (fd == -1) return LOG_FAIL(-1, "connect failed: %s", strerror(errno));
    const linger reset{1, 0};  // closing resets the connection
    setsockopt(fd, SOL_SOCKET, SO_LINGER, &reset, sizeof(reset));
    if (!BindLocal(fd, type)) {
        close(fd);
        return -1;
    }
    ApplyBufferSizes(fd);
    return AdoptSocket(fd);
}

int TPObject::AdoptSocket(int fd)
{
    std::lock_guard lock(m_lock);
    if (m_socket != -1) {
        close(fd);
        return -1;
    }
    m_socket = fd;
    return 0;
}

int TPObject::AttachToEngine(int fd, IIODriver* driver)
{
    std::lock_guard lock(m_lock);
    if (fd == -1 || fd != m_socket || !driver || !m_engine) return -1;
    m_multiplexer = m_engine->GetLeastLoadedMultiplexer();
    return m_multiplexer ? m_multiplexer->Add(fd, driver) : -1;
}

int TPObject::DetachFromEngine(int fd, IIODriver* driver)
{
    if (!driver) return 0;
    std::shared_ptr<TPMultiplexer> loop;
    {
        std::lock_guard lock(m_lock);
        loop.swap(m_multiplexer);
    }
    if (loop) loop->Remove(fd, driver);
    return 0;
}

TPObject::OpenSocket TPObject::TakeSocket()
{
    return {m_socket.exchange(-1), std::move(m_multiplexer)};
}

void TPObject::DetachSocket(const OpenSocket& taken, IIODriver* driver)
{
    if (taken.loop) taken.loop->Remove(taken.fd, driver);
    // Also when another thread, or the driver itself, has taken the socket: that driver may still be running.
    if (driver) WaitForDriver(driver);
}

void TPObject::CloseSocket(const OpenSocket& taken, IIODriver* driver) const
{
    DetachSocket(taken, driver);
    CloseDescriptor(taken.fd);
}

void TPObject::CloseDescriptor(int fd) const
{
    if (fd == -1) return;
    if (m_process == getpid()) shutdown(fd, SHUT_RDWR);
    close(fd);
}

// Two numbers of the counter go at once; the first is handed out. Beyond the last one it starts again.
static int NextOfPair(std::atomic<int>& counter, int first, int last)
{
    int before = counter, number;
    do {
        number = before + 1 > last ? first : before + 1;
    } while (!counter.compare_exchange_weak(before, number + 1));
    return number;
}

static std::atomic<int> g_udpPort{9999};
static std::atomic<int> g_connectionId{0};

int AllocateUdpPortPair()
{
    return NextOfPair(g_udpPort, 10000, 19999);
}

int NextAcceptedConnectionId()
{
    return NextOfPair(g_connectionId, 0, 29999);
}

}  // namespace NET_TOOL
