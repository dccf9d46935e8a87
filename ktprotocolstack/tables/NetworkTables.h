// The older records of a device's network: its interfaces and how others reach it.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::tables {

inline constexpr NamedNumber kLegacyBondingModes[] = {{"BalanceRR", 1},  {"BalanceXOR", 1},   {"BalanceTLB", 1},
                                                      {"BalanceALB", 1}, {"ActiveBackup", 3}, {"Broadcast", 3}};
using LegacyBondingMode = Named<kLegacyBondingModes, 0, ElseNothing>;

struct CFG_NETWORK_LEGACY_INTERFACE
{
    char szIPAddress[16];
    char szSubnetMask[16];
    char szDefaultGateway[16];
    uint8_t abyReserved1[2];
    uint8_t byFlags;  // bit 0: enabled, bit 1: DHCP
    uint8_t byDefaultInterface;
    uint8_t abyReserved2[40];
    LegacyBondingMode::Byte byBondingMode;
    uint8_t abyReserved3[31];
    char szName[64];
};
static_assert(sizeof(CFG_NETWORK_LEGACY_INTERFACE) == 188);

struct CFG_NETWORK_LEGACY_HOST
{
    uint8_t byEnable;
    uint8_t byReserved;
    uint16_t wPort;
    char szAddress[16];
    char szUserName[64];
    char szPassword[32];
};

struct CFG_NETWORK_LEGACY  // of "Network", "DVRIP_NET", "Web", "Multicast" and "PPPoE"
{
    uint32_t dwReserved;
    char szHostName[16];
    uint16_t wMaxConnections;
    uint16_t wTcpPort;
    uint16_t wUdpPort;
    uint16_t wHttpPort;
    uint16_t wReserved;
    uint16_t wSslPort;
    uint32_t nInterfaceCount;  // set by the caller, like the interfaces' names
    CFG_NETWORK_LEGACY_INTERFACE stuInterfaces[8];
    uint8_t abyReserved1[84];
    CFG_NETWORK_LEGACY_HOST stuMulticast;
    CFG_NETWORK_LEGACY_HOST stuReservedHost;
    CFG_NETWORK_LEGACY_HOST stuPppoe;
};
static_assert(offsetof(CFG_NETWORK_LEGACY, stuMulticast) - offsetof(CFG_NETWORK_LEGACY, stuInterfaces) == 1588);
void StartLike(const CFG_NETWORK_LEGACY& record, CFG_NETWORK_LEGACY& fresh);

struct CFG_NETWORK_DNS_LEGACY
{
    char szPrimaryDns[16];
    char szSecondaryDns[16];
};

struct CFG_IPV6_LEGACY
{
    char szLinkLocalAddress[44];
    char szIPAddress[40];
    uint32_t nPrefix;
    char szDefaultGateway[40];
    uint32_t dwDhcpEnable;
    char szDnsServers[2][40];
};

struct CFG_WLAN_LEGACY
{
    uint32_t dwDisable;
    char szSSID[36];
    LinkMode nLinkMode;
    WlanEncryption nEncryption;
    KeyType nKeyType;
    int32_t nKeyID;
    char szKeys[4][32];
    uint32_t dwKeyFlag;
};

struct CFG_RTSP_LEGACY
{
    uint16_t wPort;
};

inline constexpr const char* kAccessListTypes[] = {"TrustList", "BannedList"};
using AccessListType = Named<kAccessListTypes, 0, NoCase | ElseKeep | ElseNothing>;

struct CFG_ACCESSFILTER_LEGACY
{
    uint32_t dwReserved;
    uint32_t dwEnable;
    AccessListType nListType;  // the list in force
    uint32_t nBannedCount;
    char szBannedList[512][16];
    uint8_t abyReserved1[32];
    uint32_t nTrustCount;
    char szTrustList[512][16];
};

struct CFG_DVRIP_REGISTER_LEGACY_SERVER
{
    char szIP[32];
    int32_t nPort;
    uint8_t abyReserved1[3];
    uint8_t byIsDomain;  // 1: the address is in szDomain, as it always is when a table was read
    char szDomain[60];
};
void Fields(Io& io, CFG_DVRIP_REGISTER_LEGACY_SERVER& server);

struct CFG_DVRIP_REGISTER_LEGACY
{
    uint32_t dwReserved;
    uint8_t byServerCount;
    CFG_DVRIP_REGISTER_LEGACY_SERVER stuServers[10];
    uint8_t byEnable;
    char szDeviceID[32];
};

}  // namespace kt::tables
