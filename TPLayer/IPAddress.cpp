/*
 * Turns text into socket addresses and compares, edits or copies them. Text goes to ParseLiteral
 * first, which asks no resolver; when it refuses, tryParse goes on to FindAll, which may block in
 * getaddrinfo. Both store their result through SetIPv4 or SetIPv6 in a union whose family field, 0
 * while empty, tells which member is valid, so the getters test it before they read. Ports stay in
 * network byte order throughout, and pointers from the getters lead into the object itself.
 */
#include "TPLayer/IPAddress.h"

#include <arpa/inet.h>
#include <net/if.h>
#include <netdb.h>

#include <cstdio>
#include <cstring>
#include <memory>
#include <string>

#include "Utils/Log.h"

namespace NET_TOOL {

// Null becomes empty text, and text beyond 63 bytes is cut.
static std::string AddressText(const char* ip)
{
    return ip ? std::string(ip, strnlen(ip, 63)) : std::string();
}

bool IPAddress::ParseLiteral(const char* text, int port)
{
    sockaddr_in v4{};
    v4.sin_family = AF_INET;
    v4.sin_port = static_cast<in_port_t>(port);
    if (!*text || inet_aton(text, &v4.sin_addr)) {
        SetIPv4(&v4);
        return true;
    }

    sockaddr_in6 v6{};
    v6.sin6_family = AF_INET6;
    v6.sin6_port = static_cast<in_port_t>(port);
    std::string address = text;
    // "[fe80::1%eth0]" splits into "[fe80::1" and "eth0]"; the bracket at either end then goes.
    // inet_pton knows neither scopes nor brackets.
    if (const size_t percent = address.find('%'); percent != std::string::npos) {
        std::string interface = address.substr(percent + 1);
        address.resize(percent);
        if (address.starts_with('[')) {
            address.erase(0, 1);
            if (!interface.empty()) interface.pop_back();
        }
        v6.sin6_scope_id = if_nametoindex(interface.c_str());
        // Index 0 means that this host has no such interface.
        if (v6.sin6_scope_id == 0) return false;
    }
    if (inet_pton(AF_INET6, address.c_str(), &v6.sin6_addr) != 1) return false;
    SetIPv6(&v6, static_cast<int>(v6.sin6_scope_id));
    return true;
}

std::vector<IPAddress> IPAddress::FindAll(const char* name, int port)
{
    addrinfo hints{};
    hints.ai_socktype = SOCK_STREAM;  // else each comes once for every kind of socket
    // getaddrinfo takes the port as decimal text in host order. Port 80 arrives here as 20480 on a
    // little-endian machine and is turned back into "80".
    const std::string service = std::to_string(ntohs(static_cast<uint16_t>(port)));
    addrinfo* found = nullptr;
    // After a failure the pointer has no defined value; null skips the loop and gives the owner
    // nothing to free.
    if (getaddrinfo(name, service.c_str(), &hints, &found) != 0) found = nullptr;
    // Keeps the head of the list, since the loop moves `found` along.
    const std::unique_ptr<addrinfo, decltype(&freeaddrinfo)> owner(found, freeaddrinfo);
    std::vector<IPAddress> all;
    for (; found; found = found->ai_next) {
        IPAddress address;
        if (found->ai_family == AF_INET) {
            address.SetIPv4(reinterpret_cast<const sockaddr_in*>(found->ai_addr));
        } else if (found->ai_family == AF_INET6) {
            const auto* v6 = reinterpret_cast<const sockaddr_in6*>(found->ai_addr);
            address.SetIPv6(v6, static_cast<int>(v6->sin6_scope_id));
        }
        // An entry of another family has set nothing, so the address is still empty.
        if (address.Family() != -1) all.push_back(address);
    }
    if (all.empty()) LOG_ERROR("ipaddress is tryParse failed, ip:%s,port%d", AddressText(name).c_str(), port);
    return all;
}

bool IPAddress::tryParse(const char* ip, int port, IPAddress* out)
{
    if (!out) return LOG_FAIL(false, "ipaddress is NULL");
    // Parsed into a local, so *out keeps its old value on failure.
    IPAddress parsed;
    if (!parsed.ParseLiteral(AddressText(ip).c_str(), port)) {
        // From `ip`: a name that was cut off would be another host's.
        const std::vector<IPAddress> all = FindAll(ip, port);
        if (all.empty()) return false;
        parsed = all.front();
    }
    *out = parsed;
    return true;
}

bool IPAddress::IsIPv6Text(const char* text)
{
    IPAddress parsed;
    // Goes through tryParse, so a host name is resolved too and counts when its first address is
    // IPv6.
    return text && tryParse(text, 0, &parsed) && parsed.Family() == AF_INET6;
}

int IPAddress::Classify(const char* text, int port)
{
    const std::string copy = AddressText(text);
    IPAddress parsed;
    // Empty text gives 1, because ParseLiteral takes it for 0.0.0.0.
    if (parsed.ParseLiteral(copy.c_str(), port)) return parsed.Family() == AF_INET ? 1 : 2;
    return LOG_FAIL(0, "ipaddress is not IPV4 or IPV6, ip:%s,port%d", copy.c_str(), port);
}

// True for whatever ParseLiteral refuses, a literal with an unknown interface included.
bool IPAddress::IsName(const char* text)
{
    IPAddress parsed;
    return !parsed.ParseLiteral(AddressText(text).c_str(), 0);
}

// With peer "fe80::1%eth0", given "fe80::2%en5" becomes "fe80::2%eth0". The given scope is cut off
// before parsing, as its interface may not exist here and the parse would fail. In the other cases
// `given` comes back unchanged.
std::string IPAddress::WithScopeOf(const std::string& peer, const std::string& given)
{
    const size_t scope = peer.find('%');
    const std::string address = given.substr(0, given.find('%'));
    IPAddress parsed;
    if (scope == peer.npos || !parsed.ParseLiteral(address.c_str(), 0) || parsed.Family() != AF_INET6 ||
        !IN6_IS_ADDR_LINKLOCAL(&parsed.m_address.v6.sin6_addr))
        return given;
    return address + peer.substr(scope);
}

void IPAddress::SetIPv4(const sockaddr_in* sa)
{
    m_address.v4 = *sa;
    // The object may have held a scoped IPv6 address before.
    m_scopeId = 0;
}

void IPAddress::SetIPv6(const sockaddr_in6* sa, int scopeId)
{
    m_address.v6 = *sa;
    m_scopeId = scopeId;
}

int IPAddress::Family() const
{
    return m_address.generic.sa_family ? m_address.generic.sa_family : -1;
}

int IPAddress::GetLength() const
{
    if (Family() == -1) return -1;
    return Family() == AF_INET ? sizeof(sockaddr_in) : sizeof(sockaddr_in6);
}

int IPAddress::GetScopeId() const
{
    return Family() == -1 ? -1 : m_scopeId;
}

// A socket for IPv4 and IPv6 reports 1.2.3.4 as ::ffff:1.2.3.4.
static in6_addr HostOf(const sockaddr* address)
{
    if (address->sa_family == AF_INET6) return reinterpret_cast<const sockaddr_in6*>(address)->sin6_addr;
    in6_addr host{};
    host.s6_addr[10] = host.s6_addr[11] = 0xff;
    // sin_addr is in network order already, so its bytes are copied as they stand.
    memcpy(&host.s6_addr[12], &reinterpret_cast<const sockaddr_in*>(address)->sin_addr, 4);
    return host;
}

bool IPAddress::IsHostOf(const sockaddr* other) const
{
    if (Family() == -1) return false;
    const in6_addr own = HostOf(&m_address.generic), its = HostOf(other);
    return IN6_ARE_ADDR_EQUAL(&own, &its);
}

const sockaddr* IPAddress::GetAddress() const
{
    return Family() == -1 ? nullptr : &m_address.generic;
}

// The result points to m_any, which the next call overwrites; m_address stays as it is.
const sockaddr* IPAddress::GetAnyAddress()
{
    if (Family() == -1) return nullptr;
    m_any = m_address;
    if (Family() == AF_INET)
        m_any.v4.sin_addr.s_addr = INADDR_ANY;
    else
        m_any.v6.sin6_addr = in6addr_any;
    return &m_any.generic;
}

const sockaddr* IPAddress::SetPort(unsigned short port)
{
    if (Family() == -1) return nullptr;
    if (Family() == AF_INET)
        m_address.v4.sin_port = port;
    else
        m_address.v6.sin6_port = port;
    return &m_address.generic;
}

char* FormatIPv4Address(const unsigned char* addr4, char* buf, unsigned* size)
{
    // `size` is read as soon as there is a buffer, so it must not be null then.
    if (!buf || *size < 64) return nullptr;
    snprintf(buf, *size, "%d.%d.%d.%d", addr4[0], addr4[1], addr4[2], addr4[3]);
    return buf;
}

void StripScopeSuffix(char* host, int size)
{
    if (!host || size <= 0) return;
    // The host may fill its array without a terminator, hence the bounded searches. "fe80::1%eth0"
    // becomes "fe80::1", with zeros over the rest of the old text.
    if (auto* percent = static_cast<char*>(memchr(host, '%', strnlen(host, size))))
        memset(percent, 0, strnlen(percent, host + size - percent));
}

// Bytes 1, 2, 3, 4 give 0x04030201 on any machine. The last byte is widened to unsigned first,
// since from 128 up it would reach the sign bit of an int.
void LoadIPv4Word(const unsigned char* bytes, uint32_t* out)
{
    *out = bytes[0] | bytes[1] << 8 | bytes[2] << 16 | static_cast<uint32_t>(bytes[3]) << 24;
}

void StoreIPv4Word(const uint32_t* in, unsigned char* out)
{
    for (int i = 0; i < 4; ++i) out[i] = static_cast<unsigned char>(*in >> 8 * i);
}

}  // namespace NET_TOOL
