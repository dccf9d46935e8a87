/*
 * Checks the network tables by parsing JSON into records and packing them again. Several tables
 * share one CFG_NETWORK_LEGACY, so a value read from one can appear in another. The tests pin down
 * how numbers wrap, how long lists and strings are cut, and which missing members keep old data or
 * make ParseRecord return -1.
 */
#include "ktprotocolstack/tables/NetworkTables.h"

#include "tests/ktprotocolstack/tables/Tables.h"

namespace kt::tables {
namespace {

TEST(NetworkTables, ConvertsInterfaces)
{
    CFG_NETWORK_LEGACY r{};
    EXPECT_EQ(PackRecord("Network", r), R"({"Hostname":""})");
    r.nInterfaceCount = 3;
    strcpy(r.stuInterfaces[0].szName, "BOND0");
    strcpy(r.stuInterfaces[1].szName, "eth1");
    strcpy(r.stuInterfaces[2].szName, "eth2");
    r.stuInterfaces[0].byBondingMode = 3;
    // Two interfaces are flagged as default, and the later one, eth1, is the one written.
    r.stuInterfaces[0].byDefaultInterface = r.stuInterfaces[1].byDefaultInterface = 1;
    r.stuInterfaces[2].byFlags = 0x82;
    const char* const table = R"({"Hostname":"a","DefaultInterface":"ETH2","bond0":{"Bonding":true,"Mode":"balancexor"},
        "eth2":{"IPAddress":"12345678901234567890","Enable":true,"DhcpEnable":false},"BOND0":{"DhcpEnable":null}})";
    const Value packed = Parse(PackRecord("Network", r));
    EXPECT_EQ(packed["DefaultInterface"], Value("eth1"));
    EXPECT_EQ(packed["BOND0"]["Mode"], Value("ActiveBackup"));
    EXPECT_FALSE(packed["eth1"].isMember("Bonding"));
    ASSERT_EQ(ParseRecord("Network", table, r), 1);
    // The address is cut to 15 characters, which leaves room for the terminator.
    EXPECT_STREQ(r.stuInterfaces[2].szIPAddress, "123456789012345");
    // Enable sets bit 0 and DhcpEnable false clears bit 1, while the unrelated high bit survives:
    // 0x82 becomes 0x81.
    EXPECT_EQ(r.stuInterfaces[2].byFlags, 0x81);
    EXPECT_EQ(r.stuInterfaces[2].byBondingMode, 1);
    // DefaultInterface matches without regard to case. The flag moves only among interfaces
    // present in the table, so BOND0 loses its flag.
    EXPECT_EQ(r.stuInterfaces[2].byDefaultInterface, 1);
    EXPECT_EQ(r.stuInterfaces[0].byDefaultInterface, 0);
    EXPECT_EQ(r.stuInterfaces[1].byDefaultInterface, 1);  // not in the table
    // A count far beyond the array must not make the parse fail.
    r.nInterfaceCount = 4000000000;
    EXPECT_EQ(ParseRecord("Network", "{}", r), 1);
}

TEST(NetworkTables, ShareARecord)
{
    CFG_NETWORK_LEGACY r{};
    ASSERT_EQ(ParseRecord("DVRIP_NET", R"({"TCPPort":70000,"UDPPort":-1,"MCASTEnable":true,"MCASTPort":9})", r), 1);
    // Ports wrap to 16 bits, 70000 - 65536 = 4464, but a UDPPort of -1 leaves 0 here, whereas the
    // Web table below turns -1 into 65535.
    EXPECT_EQ(r.wTcpPort, 4464);
    EXPECT_EQ(r.wUdpPort, 0);
    ASSERT_EQ(ParseRecord("Web", R"({"Port":-1})", r), 1);
    EXPECT_EQ(PackRecord("Web", r), R"({"Port":65535})");
    // This entry comes from the MCAST members that DVRIP_NET stored, as both tables use the same
    // multicast fields.
    EXPECT_EQ(PackRecord("Multicast", r), R"({"KTII":[{"Enable":true,"MulticastAddr":"","Port":9}]})");
    // A missing, wrongly typed or empty KTII succeeds and leaves port 9 alone.
    for (const char* none : {"{}", R"({"KTII":{"Port":1}})", R"({"KTII":[]})"})
        EXPECT_EQ(ParseRecord("Multicast", none, r), 1);
    EXPECT_EQ(r.stuMulticast.wPort, 9);
    ASSERT_EQ(ParseRecord("PPPoE", R"({"Enable":true,"UserName":"u","Password":"p"})", r), 1);
    EXPECT_EQ(PackRecord("PPPoE", r), R"({"Enable":true,"Password":"p","UserName":"u"})");
    EXPECT_EQ(PackRecord("DVRIP_NET", r), R"({"MCASTAddress":"","MCASTEnable":true,"MCASTPort":9,"MaxConnections":0,)"
                                          R"("SSLPort":0,"TCPPort":4464,"UDPPort":0})");
    EXPECT_EQ(PackText("Web", "{}"), "failed null");
}

TEST(NetworkTables, ConvertsAddresses)
{
    CFG_NETWORK_DNS_LEGACY dns{};
    // The servers come from the interface named by DefaultInterface, not from the top level or
    // eth0. The number 1 is no address, so the first slot stays empty and "b" keeps its second
    // place.
    ASSERT_EQ(ParseRecord("Network_DNS", R"({"DnsServers":["x"],"DefaultInterface":"eth1","eth0":{"DnsServers":["y"]},
        "eth1":{"DnsServers":[1,"b"]}})",
                          dns),
              1);
    EXPECT_EQ(PackRecord("Network_DNS", dns), R"({"DnsServers":["","b"]})");

    CFG_IPV6_LEGACY ip{};
    strcpy(ip.szLinkLocalAddress, "fe80::2");
    strcpy(ip.szIPAddress, "fe80::1");
    strcpy(ip.szDnsServers[1], "::2");
    ip.nPrefix = 64;
    const std::string table = PackRecord("IPv6", ip);
    CFG_IPV6_LEGACY read{};
    ASSERT_EQ(ParseRecord("IPv6", table.c_str(), read), 1);
    // Comparing raw bytes works because both records start zeroed, including the space behind each
    // string.
    EXPECT_EQ(memcmp(&ip, &read, sizeof ip), 0);
    EXPECT_EQ(ParseRecord("IPv6", "{}", read), -1);
    EXPECT_EQ(ParseRecord("IPv6", R"({"Enable":true,"eth1":{}})", read), -1);
    EXPECT_EQ(ParseRecord("IPv6", R"({"Enable":true,"eth0":{"Prefix":7,"DnsServerEnable":false}})", read), -1);
    // A failed parse is not rolled back: Prefix 7 was stored before the table was refused.
    EXPECT_EQ(read.nPrefix, 7u);
    EXPECT_EQ(ParseRecord("IPv6", R"({"Enable":true,"eth0":{"DnsServerEnable":true,"DnsServers":["","",""]}})", read),
              -1);

    CFG_WLAN_LEGACY wlan{};
    strcpy(wlan.szKeys[3], "old");
    // A shorter key list blanks the remaining slots, so "old" is gone from the packed table.
    ASSERT_EQ(ParseRecord("WLan", R"({"wlan0":{"Encryption":"WPA2-AES","Keys":["k"]}})", wlan), 1);
    EXPECT_EQ(PackRecord("WLan", wlan), R"({"wlan0":{"Enable":false,"Encryption":"WPA2-AES","KeyFlag":false,"KeyID":0,)"
                                        R"("KeyType":"","Keys":["k","","",""],"LinkMode":"","SSID":""}})");
    // Link mode 3 has no name, which is why LinkMode is written empty above.
    EXPECT_EQ(wlan.nLinkMode, 3);
}

TEST(NetworkTables, ConvertsAccess)
{
    CFG_RTSP_LEGACY rtsp{};
    EXPECT_EQ(ParseRecord("RTSP", "{}", rtsp), -1);
    ASSERT_EQ(ParseRecord("RTSP", R"({"Port":70000})", rtsp), 1);
    EXPECT_EQ(PackRecord("RTSP", rtsp), R"({"Port":4464})");

    const auto filter = std::make_unique<CFG_ACCESSFILTER_LEGACY>();
    std::string many = R"({"Type":"BANNEDLIST","TrustList":["10.0.0.1")";
    // This makes 600 entries, of which the record keeps 512.
    for (int i = 1; i < 600; ++i) many += R"(,"a")";
    ASSERT_EQ(ParseRecord("AccessFilter", (many + "]}").c_str(), *filter), 1);
    EXPECT_EQ(filter->nTrustCount, 512u);
    EXPECT_EQ(filter->nListType, 1u);
    filter->nTrustCount = 1;
    // List type 2 is written without a Type member.
    filter->nListType = 2;
    EXPECT_EQ(PackRecord("AccessFilter", *filter), R"({"BannedList":[],"Enable":false,"TrustList":["10.0.0.1"]})");

    CFG_DVRIP_REGISTER_LEGACY r{};
    r.byServerCount = 1;
    strcpy(r.stuServers[0].szIP, "10.0.0.1");
    const std::string table = PackRecord("DVRIP_REGISTER", r);
    EXPECT_EQ(table,
              R"({"RegisterServer":{"DeviceID":"","Enable":false,"Servers":[{"Address":"10.0.0.1","Port":0}]}})");
    ASSERT_EQ(ParseRecord("DVRIP_REGISTER", table.c_str(), r), 1);
    // Packing uses szIP when szDomain is empty, but parsing puts Address into szDomain, so the
    // round trip fills a different field.
    EXPECT_STREQ(r.stuServers[0].szDomain, "10.0.0.1");
    // Here a missing table does not keep old data: the server count drops to 0.
    ASSERT_EQ(ParseRecord("DVRIP_REGISTER", "{}", r), 1);
    EXPECT_EQ(r.byServerCount, 0);
}

TEST(NetworkTables, KeepsTheServersThatAnIpv6TableLeavesOut)
{
    CFG_IPV6_LEGACY r{.szDnsServers = {"a", "old"}};
    EXPECT_EQ(ParseRecord("IPv6",
                          R"({"Enable":true,"eth0":{"Prefix":-1,"DnsServerEnable":true,"DnsServers":[null,"b"]}})", r),
              1);
    // The null entry keeps the old server in its slot, while "b" replaces the second.
    EXPECT_STREQ(r.szDnsServers[0], "a");
    EXPECT_STREQ(r.szDnsServers[1], "b");
    // Prefix is not range checked, so -1 wraps to the largest 32-bit value.
    EXPECT_EQ(r.nPrefix, UINT32_MAX);
}

}  // namespace
}  // namespace kt::tables
