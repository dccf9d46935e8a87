#include "TPLayer/TPUDPClient.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <ifaddrs.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <string>

#include "Utils/Log.h"

namespace NET_TOOL {

TPUDPClient::TPUDPClient(TPEngine* engine, int recvBufSize, ITPListener* listener)
    : TPObject(engine), m_recvBufSize(std::max(0, recvBufSize))
{
    m_listener = listener;
}

TPUDPClient::~TPUDPClient()
{
    TPUDPClient::Close();
}

int TPUDPClient::Close()
{
    OpenSocket taken;
    std::shared_ptr<Inbox> inbox;
    {
        std::lock_guard sendLock(m_sendLock);
        std::lock_guard lock(m_lock);
        taken = TakeSocket();
        inbox.swap(m_inbox);
    }
    CloseSocket(taken, this);
    return 0;
}

void TPUDPClient::FreePort()
{
    // It takes the descriptor of the open one, which a worker may still be reading from. Where there is no descriptor
    // left for it, the port is free only after Close.
    const int unbound = socket(AF_INET, SOCK_DGRAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (unbound == -1) return;
    {
        std::lock_guard lock(m_lock);
        if (m_multiplexer) m_multiplexer->Modify(m_socket, 0);
        if (m_socket != -1) dup3(unbound, m_socket, O_CLOEXEC);
    }
    close(unbound);
}

int TPUDPClient::StartReceiving()
{
    auto inbox = std::make_shared<Inbox>();
    inbox->buffer.resize(m_recvBufSize);
    {
        std::lock_guard lock(m_lock);
        m_inbox = std::move(inbox);
    }
    if (AttachToEngine(m_socket, this) == 0) return 0;
    TPUDPClient::Close();
    return -1;
}

int TPUDPClient::Create(const char* remoteIp, int remotePort)
{
    SetRemoteTexts(remoteIp, remotePort);
    if (CreateSocket(SOCKET_UDP) != 0) return -1;
    if (IPAddress::IsName(m_szIP)) {  // a name is looked up once, not for every datagram
        std::lock_guard lock(m_lock);
        SetPeer(m_remoteAddress.GetAddress());
    }
    return StartReceiving();
}

int TPUDPClient::CreateFrom(const char* localIp, int localPort, const char* remoteIp, int remotePort)
{
    SetLocalEndpoint(localIp, localPort > 0 ? localPort : -1);
    return Create(remoteIp, remotePort);
}

int TPUDPClient::Send(int sendId, const char* buf, int len)
{
    std::string ip;
    uint16_t port;
    {
        std::lock_guard lock(m_lock);  // the first datagram may be setting them
        ip = m_remoteIp;
        port = m_remotePort;
    }
    return SendTo(sendId, buf, len, ip.c_str(), port);
}

int TPUDPClient::SendTo(int sendId, const char* buf, int len, const char* ip, uint16_t port)
{
    if (len < 0 || (len > 0 && !buf)) return -1;
    IPAddress to;
    if (!IPAddress::tryParse(ip, port, &to))
        return LOG_FAIL(-1, "IPAddress::tryParse failed, remoteIp: %s", ip ? ip : "");
    {
        std::lock_guard lock(m_sendLock);
        if (m_socket == -1 || sendto(m_socket, buf, len, MSG_NOSIGNAL, to.GetAddress(), to.GetLength()) != len)
            return -1;
    }
    if (sendId != -1 && m_listener) m_listener->OnSendDone(m_nEngineId, m_nconnId, sendId, 0, 0);
    return 0;
}

int TPUDPClient::HandleEvent(const epoll_event* ev)
{
    std::shared_ptr<Inbox> inbox;
    int fd;
    {
        std::lock_guard lock(m_lock);
        inbox = m_inbox;
        fd = m_socket;
    }
    // Reading also takes a pending error away, which would be reported for ever.
    return inbox && fd != -1 && ev->events & (EPOLLIN | EPOLLERR) ? Receive(*inbox, fd) : 0;
}

void TPUDPClient::HearOnlyPeer(const IPAddress& more)
{
    m_peerOnly = true;
    m_moreSenders = more;
}

void TPUDPClient::SetPeer(const sockaddr* address)
{
    const auto* v4 = reinterpret_cast<const sockaddr_in*>(address);
    const auto* v6 = reinterpret_cast<const sockaddr_in6*>(address);
    const bool isV6 = address->sa_family == AF_INET6;
    const void* ip = isV6 ? static_cast<const void*>(&v6->sin6_addr) : &v4->sin_addr;
    inet_ntop(address->sa_family, ip, m_remoteIp, sizeof(m_remoteIp));
    m_remotePort = isV6 ? v6->sin6_port : v4->sin_port;
}

int TPUDPClient::Receive(Inbox& inbox, int fd)
{
    sockaddr_storage storage{};
    socklen_t length = sizeof(storage);
    auto* const from = reinterpret_cast<sockaddr*>(&storage);
    const auto count = static_cast<int>(
        recvfrom(fd, inbox.buffer.data() + inbox.fill, inbox.buffer.size() - inbox.fill, 0, from, &length));
    if (count <= 0) return 0;
    if (m_peerOnly && !m_remoteAddress.IsHostOf(from) && !m_moreSenders.IsHostOf(from)) return 0;
    {
        std::lock_guard lock(m_lock);
        if (!*m_remoteIp) SetPeer(from);
    }
    if (m_listener) {
        const int filled = inbox.fill + count;
        inbox.fill = std::clamp(m_listener->OnData(m_nEngineId, fd, inbox.buffer.data(), filled), 0, filled);
    }
    return 1;
}

int TPUDPClient::InsertReorderPacket(std::unique_ptr<CUdpRecvPacket>&& packet, ReorderState& state)
{
    const int seq = packet->seq, last = state.last;
    if (!state.started) {
        state.started = true;
        state.expected = packet->seq;
    } else if (seq == last) {
        return -1;
    } else if (seq > last ? seq - last > 8191 : last - seq <= 8191) {
        // Late: after the nearest earlier number, where 0 follows 65535.
        auto place = state.packets.end();
        while (place != state.packets.begin()) {
            const auto ahead = static_cast<uint16_t>(seq - (*std::prev(place))->seq);
            if (ahead > 0 && ahead <= 8190) break;
            --place;
        }
        if (state.packets.empty()) state.last = packet->seq;
        state.packets.insert(place, std::move(packet));
        return 0;
    }
    state.last = packet->seq;
    state.packets.push_back(std::move(packet));
    return 1;
}

std::unique_ptr<CUdpRecvPacket> TPUDPClient::PopOrderedPacket(ReorderState& state)
{
    while (!state.packets.empty()) {
        const int seq = state.packets.front()->seq, expected = state.expected;
        if (seq == expected) {
            auto packet = std::move(state.packets.front());
            state.packets.pop_front();
            ++state.expected;
            return packet;
        }
        const bool passed = expected > seq ? expected - seq <= 8190 : seq - expected > 8190;
        if (!passed) {
            if (state.packets.size() >= 30) state.expected = state.packets.front()->seq;
            return nullptr;
        }
        state.packets.pop_front();
    }
    return nullptr;
}

// The name of the interface that carries this address.
static std::string FindInterface(const char* text)
{
    IPAddress wanted;
    ifaddrs* all = nullptr;
    std::string name = "eth0";
    if (!IPAddress::tryParse(text, 0, &wanted) || getifaddrs(&all) != 0) return name;
    for (const ifaddrs* entry = all; entry; entry = entry->ifa_next) {
        if (!entry->ifa_addr || entry->ifa_addr->sa_family != wanted.Family()) continue;
        const bool isV6 = wanted.Family() == AF_INET6;
        const size_t offset = isV6 ? offsetof(sockaddr_in6, sin6_addr) : offsetof(sockaddr_in, sin_addr);
        if (memcmp(reinterpret_cast<const char*>(entry->ifa_addr) + offset,
                   reinterpret_cast<const char*>(wanted.GetAddress()) + offset, isV6 ? 16 : 4) == 0) {
            name = entry->ifa_name;
            break;
        }
    }
    freeifaddrs(all);
    return name;
}

int TPUDPClient::OpenOnDevice(int family, uint16_t port, const OpenTexts& texts)
{
    if (m_socket != -1) return LOG_FAIL(-1, texts.isOpen, m_socket.load());
    const int fd = socket(family, SOCK_DGRAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (fd == -1) return LOG_FAIL(-1, "%s", texts.noSocket);
    const int on = 1;
    if (setsockopt(fd, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on)) != 0)
        LOG_ERROR("set socket SO_REUSEADDR failed, Local socket:%d, return %d, errno = %d", fd, -1, errno);
    if (*m_szLocalIp) {
        const std::string name = FindInterface(m_szLocalIp).substr(0, 15);
        LOG_INFO(texts.interface, name.c_str());
        if (setsockopt(fd, SOL_SOCKET, SO_BINDTODEVICE, name.c_str(), socklen_t(name.size() + 1)) != 0)
            LOG_ERROR("set socket SO_BINDTODEVICE failed, Local socket:%d, return %d, errno = %d", fd, -1, errno);
    }
    IPAddress any;
    IPAddress::tryParse(family == AF_INET6 ? "::" : "", port, &any);
    if (bind(fd, any.GetAddress(), any.GetLength()) != 0) {
        LOG_ERROR(texts.notBound, fd);
        close(fd);
        return -1;
    }
    ApplyBufferSizes(fd, texts.noReceiveSize);
    return AdoptSocket(fd);
}

}  // namespace NET_TOOL
