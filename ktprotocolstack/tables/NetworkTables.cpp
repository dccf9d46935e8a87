#include "ktprotocolstack/tables/NetworkTables.h"

#include <algorithm>
#include <cstring>
#include <span>

#include "Utils/Text.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

void StartLike(const CFG_NETWORK_LEGACY& record, CFG_NETWORK_LEGACY& fresh)
{
    fresh.nInterfaceCount = record.nInterfaceCount;
    for (size_t i = 0; i < std::size(fresh.stuInterfaces); ++i)
        std::memcpy(fresh.stuInterfaces[i].szName, record.stuInterfaces[i].szName,
                    sizeof record.stuInterfaces[i].szName);
}

// 0: the table does not say.
static uint8_t BondingMode(const Value& bond)
{
    if (bond["Bonding"].isNull()) return 0;
    if (!bond["Bonding"].asBool()) return 2;
    uint8_t mode = 0;
    Read(bond["Mode"], Names{mode, kLegacyBondingModes, 0, NoCase});
    return mode;
}

static void Network(Io& io, CFG_NETWORK_LEGACY& r)
{
    io.IfPresent("Hostname", r.szHostName);
    const uint8_t bonding = BondingMode(io.In()["bond0"]);
    std::string first = io.In()["DefaultInterface"].asString();
    const uint32_t count = std::min<uint32_t>(r.nInterfaceCount, uint32_t(std::size(r.stuInterfaces)));
    for (CFG_NETWORK_LEGACY_INTERFACE& net : std::span(r.stuInterfaces, count)) {
        const std::string name(net.szName, strnlen(net.szName, sizeof net.szName));
        if (io.reads && io.In()[name].isNull()) continue;
        Io at = io.At(name.c_str());
        at.IfPresent("IPAddress", net.szIPAddress).IfPresent("SubnetMask", net.szSubnetMask);
        at.IfPresent("DefaultGateway", net.szDefaultGateway);
        at.IfPresent("Enable", Bit{net.byFlags, 1}).IfPresent("DhcpEnable", Bit{net.byFlags, 2});
        if (io.reads) {
            if (bonding != 0) net.byBondingMode = bonding;  // every interface has that of the bond
            net.byDefaultInterface = CompareStringNoCase(name.c_str(), first.c_str()) == 0;
            continue;
        }
        if (net.byDefaultInterface != 0) first = name;
        if (CompareStringNoCase(name.c_str(), "bond0") != 0 || net.byBondingMode < 1 || net.byBondingMode > 3) continue;
        at.Out()["Bonding"] = net.byBondingMode != 2;
        at("Mode", net.byBondingMode);
    }
    if (!io.reads && !first.empty()) io.Out()["DefaultInterface"] = first;
}

static void DvripNet(Io& io, CFG_NETWORK_LEGACY& r)
{
    io.IfPresent("TCPPort", r.wTcpPort).IfPresent("SSLPort", r.wSslPort).IfPresent("UDPPort", r.wUdpPort);
    io.IfPresent("MaxConnections", r.wMaxConnections);
    io.IfPresent("MCASTEnable", FlagOne{r.stuMulticast.byEnable});
    io.IfPresent("MCASTAddress", r.stuMulticast.szAddress).IfPresent("MCASTPort", r.stuMulticast.wPort);
}

static void Web(Io& io, CFG_NETWORK_LEGACY& r)
{
    io.IfPresent("Port", Signed{r.wHttpPort});
}

static void Multicast(Io& io, CFG_NETWORK_LEGACY& r)
{
    Io groups = io.At("KTII");
    Io group = groups.Element(0);
    group.IfPresent("Enable", Flag{r.stuMulticast.byEnable}).IfPresent("MulticastAddr", r.stuMulticast.szAddress);
    group.IfPresent("Port", Signed{r.stuMulticast.wPort});
}

static void Pppoe(Io& io, CFG_NETWORK_LEGACY& r)
{
    io.IfPresent("Enable", FlagOne{r.stuPppoe.byEnable});
    io.IfPresent("UserName", r.stuPppoe.szUserName).IfPresent("Password", r.stuPppoe.szPassword);
}

static std::string DefaultInterface(const Value& table)
{
    return table["DefaultInterface"].isNull() ? "eth0" : table["DefaultInterface"].asString();
}

static void NetworkDns(Io& io, CFG_NETWORK_DNS_LEGACY& r, const ProtocolFixParam& param)
{
    if (!io.reads) {
        Value told;
        const bool known = param.szBaseAnswer && ReadBase(param, told);
        Io at = known ? io.At(DefaultInterface(told).c_str()) : io;
        Write(at.Out()["DnsServers"][0], r.szPrimaryDns);
        Write(at.Out()["DnsServers"][1], r.szSecondaryDns);
        return;
    }
    const Value& servers = io.In()[DefaultInterface(io.In())]["DnsServers"];
    if (servers[0].isString()) Read(servers[0], r.szPrimaryDns);
    if (servers[1].isString()) Read(servers[1], r.szSecondaryDns);
}

static bool Ipv6Interface(Io io, CFG_IPV6_LEGACY& r)
{
    if (io.reads)
        io.IfPresent("Prefix", Signed{r.nPrefix});
    else
        io("Prefix", r.nPrefix);
    io.IfPresent("LinkLocalAddress", r.szLinkLocalAddress).IfPresent("IPAddress", r.szIPAddress);
    io.IfPresent("DhcpEnable", FlagOne{r.dwDhcpEnable}).IfPresent("DefaultGateway", r.szDefaultGateway);
    BOOL servers = true;
    io("DnsServerEnable", servers);
    if (!servers || io.In()["DnsServers"].size() > std::size(r.szDnsServers)) return false;
    Io list = io.At("DnsServers");
    for (uint32_t i = 0; i < std::size(r.szDnsServers); ++i) {
        Io server = list.Element(i);
        if (server.Has()) Convert(server, r.szDnsServers[i]);
    }
    return true;
}

static bool Ipv6(Io& io, CFG_IPV6_LEGACY& r)
{
    BOOL enabled = true;
    io("Enable", enabled);
    if (!io.reads) return Ipv6Interface(io.At("eth0"), r);
    if (!enabled) return false;
    for (const std::string& name : io.In().getMemberNames()) {
        if (CompareStringNoCase(name.c_str(), "Enable") == 0) continue;
        if (CompareStringNoCase(name.c_str(), "eth0") != 0 || !Ipv6Interface(io.At(name.c_str()), r)) return false;
    }
    return true;
}

static void Wlan(Io& io, CFG_WLAN_LEGACY& r)
{
    Io at = io.At("wlan0");
    BOOL enabled = r.dwDisable == 0;
    at("Enable", enabled)("SSID", r.szSSID);
    at("LinkMode", r.nLinkMode);
    at("Encryption", r.nEncryption);
    at("KeyType", r.nKeyType);
    if (io.reads) {
        r.dwDisable = !enabled;
        std::memset(r.szKeys, 0, sizeof r.szKeys);
    }
    at("KeyID", r.nKeyID)("Keys", r.szKeys)("KeyFlag", Flag{r.dwKeyFlag});
}

static bool Rtsp(Io& io, CFG_RTSP_LEGACY& r)
{
    io.IfPresent("Port", Signed{r.wPort});
    return !io.reads || !io.In()["Port"].isNull();
}

static void AccessFilter(Io& io, CFG_ACCESSFILTER_LEGACY& r)
{
    io.IfPresent("Enable", FlagOne{r.dwEnable});
    io.IfPresent("Type", r.nListType);
    io("TrustList", List{r.nTrustCount, r.szTrustList, ArrayWhenEmpty});
    io("BannedList", List{r.nBannedCount, r.szBannedList, ArrayWhenEmpty});
}

void Fields(Io& io, CFG_DVRIP_REGISTER_LEGACY_SERVER& r)
{
    if (io.reads) r.byIsDomain = 1;
    if (io.reads)
        io("Port", Unsigned{r.nPort});
    else
        io("Port", r.nPort);
    if (r.byIsDomain == 1)
        io("Address", r.szDomain);
    else
        io("Address", r.szIP);
}

static void DvripRegister(Io& io, CFG_DVRIP_REGISTER_LEGACY& r)
{
    Io at = io.At("RegisterServer");
    at.IfPresent("Enable", FlagOne{r.byEnable}).IfPresent("DeviceID", r.szDeviceID);
    at("Servers", List{r.byServerCount, r.stuServers, ArrayWhenEmpty});
}

static constexpr TableRow kRows[] = {
    {"Network", Record<&Network>},     {"Network_DNS", Record<&NetworkDns>},
    {"RTSP", Record<&Rtsp>},           {"AccessFilter", Record<&AccessFilter>},
    {"DVRIP_NET", Record<&DvripNet>},  {"DVRIP_REGISTER", Record<&DvripRegister>},
    {"PPPoE", Record<&Pppoe>},         {"Web", Record<&Web>},
    {"Multicast", Record<&Multicast>}, {"IPv6", Record<&Ipv6>},
    {"WLan", Record<&Wlan>},
};

std::span<const TableRow> NetworkTables()
{
    return kRows;
}

}  // namespace kt::tables
