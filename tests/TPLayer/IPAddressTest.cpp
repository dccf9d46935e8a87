#include "TPLayer/IPAddress.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <net/if.h>

#include <cstring>
#include <string>

using namespace NET_TOOL;

TEST(IPAddress, Texts)
{
    const int lo = static_cast<int>(if_nametoindex("lo"));
    std::string long_text(62, '0');  // the first 63 characters are the number 7
    long_text += "7.0.0.1";
    const struct
    {
        const char* text;
        int family;
        const char* address;
        int scope;
        int kind;
    } cases[] = {
        {nullptr, AF_INET, "0.0.0.0", 0, 1},
        {"", AF_INET, "0.0.0.0", 0, 1},
        {"192.168.1.10", AF_INET, "192.168.1.10", 0, 1},
        {"10.1", AF_INET, "10.0.0.1", 0, 1},
        {long_text.c_str(), AF_INET, "0.0.0.7", 0, 1},
        {"::1", AF_INET6, "::1", 0, 2},
        {"fe80::1%lo", AF_INET6, "fe80::1", lo, 2},
        {"[fe80::1%lo]", AF_INET6, "fe80::1", lo, 2},
        {"[::1]", -1, "", -1, 0},
        {"fe80::1%nosuchcard", -1, "", -1, 0},
        {"no such host", -1, "", -1, 0},
    };
    const int port = htons(5000);
    for (const auto& c : cases) {
        SCOPED_TRACE(c.text ? c.text : "(null)");
        IPAddress address;
        EXPECT_EQ(IPAddress::tryParse(c.text, port, &address), c.family != -1);
        EXPECT_EQ(IPAddress::Classify(c.text, port), c.kind);
        EXPECT_EQ(address.Family(), c.family);
        EXPECT_EQ(address.GetScopeId(), c.scope);
        if (c.family == -1) {
            EXPECT_EQ(address.GetAddress(), nullptr);
            EXPECT_EQ(address.GetLength(), -1);
            continue;
        }
        const auto text = [&](const sockaddr* sa) {
            char buf[64];
            const void* ip = c.family == AF_INET
                                 ? static_cast<const void*>(&reinterpret_cast<const sockaddr_in*>(sa)->sin_addr)
                                 : &reinterpret_cast<const sockaddr_in6*>(sa)->sin6_addr;
            return std::string(inet_ntop(c.family, ip, buf, sizeof(buf)));
        };
        // Family and port stand at the same place in both kinds.
        const auto portOf = [](const sockaddr* sa) { return reinterpret_cast<const sockaddr_in*>(sa)->sin_port; };
        EXPECT_EQ(address.GetLength(), c.family == AF_INET ? 16 : 28);
        EXPECT_EQ(text(address.GetAddress()), c.address);
        EXPECT_EQ(portOf(address.GetAddress()), port);
        EXPECT_EQ(text(address.GetAnyAddress()), c.family == AF_INET ? "0.0.0.0" : "::");
        EXPECT_EQ(portOf(address.GetAnyAddress()), port);
        EXPECT_EQ(portOf(address.SetPort(htons(6000))), htons(6000));
    }
    EXPECT_FALSE(IPAddress::tryParse("1.2.3.4", port, nullptr));
    EXPECT_TRUE(IPAddress::IsIPv6Text("::1"));
    EXPECT_FALSE(IPAddress::IsIPv6Text("127.0.0.1"));
    EXPECT_FALSE(IPAddress::IsIPv6Text(nullptr));
}

TEST(IPAddress, HostNames)
{
    IPAddress address;
    ASSERT_TRUE(IPAddress::tryParse("localhost", htons(5000), &address));
    EXPECT_EQ(reinterpret_cast<const sockaddr_in*>(address.GetAddress())->sin_port, htons(5000));
    EXPECT_FALSE(IPAddress::tryParse("no such host", htons(6000), &address));
    EXPECT_EQ(reinterpret_cast<const sockaddr_in*>(address.GetAddress())->sin_port, htons(5000));
}

TEST(IPAddress, LinkLocalAddressesKeepTheScopeOfTheirPeer)
{
    const struct
    {
        const char *peer, *given, *reached;
    } cases[] = {
        {"fe80::1%lo", "fe80::2", "fe80::2%lo"},        {"fe80::1%lo", "fe80::2%itsown", "fe80::2%lo"},
        {"fe80::1%lo", "fd00::2", "fd00::2"},           {"fe80::1%lo", "1.2.3.4", "1.2.3.4"},
        {"fe80::1%lo", "no such host", "no such host"}, {"1.2.3.4", "fe80::2", "fe80::2"},
    };
    for (const auto& c : cases) EXPECT_EQ(IPAddress::WithScopeOf(c.peer, c.given), c.reached);
}

TEST(IPAddress, Helpers)
{
    const unsigned char bytes[] = {192, 168, 1, 250};
    char buf[64] = "old";
    unsigned size = 63;
    EXPECT_EQ(FormatIPv4Address(bytes, buf, &size), nullptr);
    EXPECT_STREQ(buf, "old");
    size = 64;
    EXPECT_STREQ(FormatIPv4Address(bytes, buf, &size), "192.168.1.250");
    StripScopeSuffix(buf, sizeof(buf));
    EXPECT_STREQ(buf, "192.168.1.250");
    strcpy(buf, "fe80::1%eth0");
    StripScopeSuffix(buf, sizeof(buf));
    EXPECT_STREQ(buf, "fe80::1");
    StripScopeSuffix(nullptr, 5);

    uint32_t word;
    unsigned char back[4];
    LoadIPv4Word(bytes, &word);
    EXPECT_EQ(word, 0xFA01A8C0u);
    StoreIPv4Word(&word, back);
    EXPECT_EQ(memcmp(back, bytes, 4), 0);
}
