#include "TPLayer/TPMulticastClient.h"

#include <sys/socket.h>

#include <cerrno>

#include "Utils/Log.h"
#include "Utils/Text.h"

namespace NET_TOOL {

bool TPMulticastClient::Join(const IPAddress& group, const IPAddress& local)
{
    const int fd = m_socket, hops = 8, loop = 0;
    const auto set = [fd](int level, int option, const auto& value, const char* name) {
        if (setsockopt(fd, level, option, &value, sizeof(value)) == 0) return true;
        return LOG_FAIL(false, "Set socket %s failed. Local socket:%d", name, fd);
    };
    if (group.Family() == AF_INET6) {
        ipv6_mreq member{};
        member.ipv6mr_multiaddr = reinterpret_cast<const sockaddr_in6*>(group.GetAddress())->sin6_addr;
        member.ipv6mr_interface = local.GetScopeId();
        return set(IPPROTO_IPV6, IPV6_JOIN_GROUP, member, "IPV6_JOIN_GROUP") &&
               set(IPPROTO_IPV6, IPV6_MULTICAST_HOPS, hops, "IPV6_MULTICAST_HOPS") &&
               set(IPPROTO_IPV6, IPV6_MULTICAST_LOOP, loop, "IPV6_MULTICAST_LOOP");
    }
    ip_mreq member{};
    member.imr_multiaddr = reinterpret_cast<const sockaddr_in*>(group.GetAddress())->sin_addr;
    member.imr_interface = reinterpret_cast<const sockaddr_in*>(local.GetAddress())->sin_addr;
    return set(IPPROTO_IP, IP_ADD_MEMBERSHIP, member, "IP_ADD_MEMBERSHIP") &&
           set(IPPROTO_IP, IP_MULTICAST_TTL, hops, "IP_MULTICAST_TTL") &&
           set(IPPROTO_IP, IP_MULTICAST_LOOP, loop, "IP_MULTICAST_LOOP");
}

int TPMulticastClient::Create(const char* groupIp, int port)
{
    SetRemotePort(groupIp, port);
    IPAddress local, group;
    if (!IPAddress::tryParse(m_szLocalIp, m_localPort, &local))
        return LOG_FAIL(-1, "Local IP Parse failed, Local ip:%s, Local port:%d", m_szLocalIp, ntohs(m_localPort));
    const bool isV6 = local.Family() == AF_INET6;
    if (isV6) SetRemotePort("FF02::B", port);
    if (!IPAddress::tryParse(m_remoteIp, m_remotePort, &group) || group.Family() != local.Family())
        return LOG_FAIL(-1, "Remote IP Parse failed, Remote ip:%s, Remote port:%d", m_remoteIp, port);
    static constexpr OpenTexts kTexts = {"Create udp socket failed, local is not null", "Create udp socket failed",
                                         "network card name %s for muticast bind",
                                         "Bind socket failed. Local socket:%d"};
    if (OpenOnDevice(local.Family(), m_localPort ? m_localPort : m_remotePort, kTexts) != 0)
        return LOG_FAIL(-1, isV6 ? "CreateIpv6 udp socket failed" : "Create udp socket failed");
    if (!Join(group, local)) {
        Close();
        return -1;
    }
    const int fd = m_socket;
    return StartReceiving() == 0 ? 0 : LOG_FAIL(-1, "Add Socket To Thread failed. Local socket:%d", fd);
}

int TPMulticastClient::CreateFrom(const char* localIp, int localPort, const char* groupIp, int groupPort)
{
    SetLocalEndpoint(localIp, localPort ? localPort : groupPort);
    return Create(groupIp, groupPort);
}

int TPBroadcast::Create(const char* ip, int port)
{
    SetRemoteTexts(ip ? ip : "255.255.255.255", port);
    if (CreateSocket(SOCKET_UDP) != 0) return LOG_FAIL(-1, "Create udp socket failed");
    const int on = 1;
    if (setsockopt(m_socket, SOL_SOCKET, SO_BROADCAST, &on, sizeof(on)) != 0)
        LOG_ERROR("set socket SO_BROADCAST failed, Local socket:%d, return %d, errno = %d", m_socket.load(), -1, errno);
    return StartReceiving() == 0 ? 1 : LOG_FAIL(-1, "Add Socket To Thread failed");
}

int TPBroadcast::CreateFrom(const char* localIp, int localPort, const char* ip, int port)
{
    SetLocalEndpoint(localIp, localPort);
    if (*m_szLocalIp) {
        IPAddress local;
        if (!IPAddress::tryParse(m_szLocalIp, m_localPort, &local))
            return LOG_FAIL(-1, "Local IP Parse failed, Local ip:%s, Local port:%d", m_szLocalIp, localPort);
        if (local.Family() == AF_INET6) {
            LOG_INFO("IPv6 not support broadcast");
            return 1;
        }
    }
    return Create(ip, port);
}

int TPBroadcast::CreateBoundSocket()
{
    static constexpr OpenTexts kTexts = {"Create socket failed. Local socket:%d", "Create socket failed",
                                         "CBroadcastSocket::SendDataEth:%s", "Bind socket failed. socket:%d",
                                         "set socket SO_RCVBUF failed, Local socket:%d, return:%d, errno:%d"};
    return OpenOnDevice(AF_INET, m_localPort, kTexts);
}

}  // namespace NET_TOOL
