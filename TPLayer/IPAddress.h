// A socket address made from text: an IPv4 or IPv6 literal, or a host name. Ports are in network byte order.
#pragma once

#include <netinet/in.h>

#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

namespace NET_TOOL {

class IPAddress
{
public:
    static bool tryParse(const char* ip, int port, IPAddress* out);     // a host name blocks until it is resolved
    static std::vector<IPAddress> FindAll(const char* name, int port);  // likewise; the best one first
    static bool IsName(const char* text);                               // whether tryParse would have to resolve it
    static bool IsIPv6Text(const char* text);
    // An address that `peer` has given. Where it is link-local it gets the scope of `peer`: the other host's own scopes
    // mean nothing here.
    static std::string WithScopeOf(const std::string& peer, const std::string& given);
    static int Classify(const char* text, int port);  // 1 IPv4 text, 2 IPv6 text, 0 neither; resolves no names

    void SetIPv4(const sockaddr_in* sa);
    void SetIPv6(const sockaddr_in6* sa, int scopeId);

    // -1 or null while empty.
    int Family() const;
    int GetLength() const;
    int GetScopeId() const;
    bool IsHostOf(const sockaddr* other) const;  // whatever the ports are
    const sockaddr* GetAddress() const;
    const sockaddr* GetAnyAddress();  // the wildcard address with the same port
    const sockaddr* SetPort(unsigned short port);

private:
    union Storage
    {
        sockaddr generic;
        sockaddr_in v4;
        sockaddr_in6 v6;
    };

    bool ParseLiteral(const char* text, int port);

    Storage m_address{.v6 = {}};  // family 0: empty
    Storage m_any{.v6 = {}};
    int m_scopeId = 0;
};

char* FormatIPv4Address(const unsigned char* addr4, char* buf, unsigned* size);  // null when *size is below 64
void StripScopeSuffix(char* host, int size);                                     // cuts at the percent sign
void LoadIPv4Word(const unsigned char* bytes, uint32_t* out);                    // least significant byte first
void StoreIPv4Word(const uint32_t* in, unsigned char* out);

}  // namespace NET_TOOL
