// The network interfaces of a device, their settings and how well they are connected.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/devices/Names.h"

namespace kt::devices {

struct WifiWpsConnectParam
{
    int32_t nType;
    char szSSID[36];
    char szApPin[16];
    char szWLanPin[16];
    uint32_t dwReserved[3];
};
void Fields(Io& io, WifiWpsConnectParam& r);

struct WifiWpsConnectResult
{
    char szWLanPin[16];
};
void Fields(Io& io, WifiWpsConnectResult& r);

inline constexpr const char* kDhcpStates[] = {"Disable", "Working", "Success"};
using DhcpState = Named<kDhcpStates, -1>;
inline DhcpState ConvertDhcpStateText(const std::string& text)
{
    return DhcpState::FromName(text);
}

struct NetInterfaceInfo
{
    uint32_t dwSize = sizeof(NetInterfaceInfo);
    BOOL bValid;
    BOOL bVirtual;
    int32_t nSpeed;
    DhcpState emDHCPState;
    char szName[260];
    char szType[260];
    char szPhysicalAddress[40];
    char szApSSID[36];
    char szConnStatus[260];
    int32_t nSupportedModeNum;
    char szSupportedModes[64][64];
    BOOL bSupportLongPoE;
    char szNetCardName[8];
    char szModuleName[32];
    char szIMEI[16];
    char szICCID[24];
};
void Fields(Io& io, NetInterfaceInfo& r);
void CopyNetInterfaceInfo(const NetInterfaceInfo* from, NetInterfaceInfo* to);  // all but szICCID

struct NetInterfaceList
{
    uint32_t dwSize = sizeof(NetInterfaceList);
    int32_t nInterfaceNum;
    NetInterfaceInfo stuInterfaces[64];
};
void Fields(Io& io, NetInterfaceList& r);

struct PingStatusParam
{
    uint32_t dwSize = sizeof(PingStatusParam);
    char szAddress[640];
};
void Fields(Io& io, PingStatusParam& r);

struct PingStatusInfo
{
    uint32_t dwSize = sizeof(PingStatusInfo);
    float fAveDelay;
    float fLossRate;
    uint8_t byReserved[512];
};
void Fields(Io& io, PingStatusInfo& r);

struct NetResourceStatInfo
{
    uint32_t dwSize = sizeof(NetResourceStatInfo);
    int32_t nIPChannelIn;
    int32_t nNetRemain;
    int32_t nNetCapability;
    int32_t nRemotePreview;
    int32_t nRemotePlayAndDownload;
    int32_t nRemoteSendRemain;
    int32_t nRemoteSendCapability;
};
void Fields(Io& io, NetResourceStatInfo& r);
void CopyNetResourceStatInfo(const NetResourceStatInfo* from, NetResourceStatInfo* to);

struct MobileRssiParam
{
    uint32_t dwSize = sizeof(MobileRssiParam);
    MobileRssiInterface emInterface;
};
void Fields(Io& io, MobileRssiParam& r);

struct MobileRssiInfo
{
    uint32_t dwSize = sizeof(MobileRssiInfo);
    MobileMode emWorkMode;
    uint32_t nTDSCDMA;
    uint32_t nWCDMA;
    uint32_t nCDMA1x;
    uint32_t nEDGE;
    uint32_t nEVDO;
    uint32_t nTDLTE;
    uint32_t nFDDLTE;
    uint32_t nNR;
};
void Fields(Io& io, MobileRssiInfo& r);

inline constexpr const char* kDialInterfaces[] = {"", "eth0", "eth2", "3G"};
using DialInterface = Named<kDialInterfaces>;

struct DialInfoParam
{
    uint32_t dwSize = sizeof(DialInfoParam);
    DialInterface emInterface;
};
void Fields(Io& io, DialInfoParam& r);

inline constexpr const char* kDialStates[] = {"", "success", "dialing", "failed"};
using DialState = Named<kDialStates>;

struct DialInfo
{
    uint32_t dwSize = sizeof(DialInfo);
    char szIPAddress[48];
    char szSubnetMask[40];
    char szDefaultGateway[40];
    char szDnsServers[2][40];
    char szIPv6Address[48];
    char szIPv6DefaultGateway[40];
    uint32_t nIPv6Prefix;
    char szIPv6DnsServers[2][40];
    char szIPv6LinkLocalAddress[48];
    char szVendor[64];
    NetworkType emNetwork;
    DialState emState;
};
void Fields(Io& io, DialInfo& r);

inline constexpr const char* kEapMethods[] = {"", "PEAP", "TLS", "TTLS"};
using EapMethod = Named<kEapMethods>;

inline constexpr const char* kEapAuthTypes[] = {"", "NONE", "PAP", "MSCHAP", "MSCHAPV2", "GTC"};
using EapAuthType = Named<kEapAuthTypes>;

struct WlanConfigEntry
{
    char szName[32];  // of its member in the table
    BOOL bEnable;
    char szSSID[36];
    BOOL bConnectEnable;
    BOOL bLinkEnable;
    LinkMode emLinkMode;
    WlanEncryption emEncryption;
    WlanAuthentication emAuthentication;
    WlanCipher emDataEncryption;
    KeyType emKeyType;
    int32_t nKeyID;
    char szKeys[4][128];
    BOOL bKeyFlag;
    EapMethod emEapMethod;
    EapAuthType emEapAuthType;
    char szIdentity[64];
    char szAnonymousID[64];
    char szPassword[64];
    char szCaCert[512];
    char szUserCert[512];
    char szIPAddress[40];
    char szSubnetMask[40];
    char szDefaultGateway[40];
    BOOL bDhcpEnable;
    char szDnsServers[2][40];
    Original original;
};
void Fields(Io& io, WlanConfigEntry& r);

struct WlanConfig
{
    uint32_t nEntryNum;
    WlanConfigEntry stuEntries[8];
    Original original;
};
void Fields(Io& io, WlanConfig& r);

struct ServerCertificateConfig
{
    BOOL bEnable;
    int32_t nPort;
    char szRootCertificatePath[128];
    char szCountry[8];
    char szState[64];
    char szLocality[64];
    char szOrganization[64];
    char szOrganizationUnit[64];
    char szCommonName[128];
    char szEmail[128];
    char szName[128];
    char szPath[128];
    int32_t nUsefulLife;
    Original original;
};
void Fields(Io& io, ServerCertificateConfig& r);

struct WlanScanParam
{
    uint32_t dwSize = sizeof(WlanScanParam);
    char szSSID[36];
    char szName[32];  // empty: "eth2"
};
void Fields(Io& io, WlanScanParam& r);

struct WlanDeviceInfo
{
    char szSSID[36];
    int32_t nStrength;
    int32_t nAuthMode;
    int32_t nEncrAlgr;
};
void Fields(Io& io, WlanDeviceInfo& r);

struct WlanScanResult
{
    uint32_t dwSize = sizeof(WlanScanResult);
    int32_t nDeviceNum;
    WlanDeviceInfo stuDevices[128];
};
void Fields(Io& io, WlanScanResult& r);

inline constexpr const char* kPortMappingServiceTypes[] = {"WebService", "PrivService", "RTSPService", "HTTPSService",
                                                           "SNMPService"};
using PortMappingServiceType = Named<kPortMappingServiceTypes, -1>;

inline constexpr const char* kPortMappingProtocols[] = {"TCP", "UDP"};
using PortMappingProtocol = Named<kPortMappingProtocols, -1>;

struct PortMappingEntry
{
    BOOL bEnable;
    char szServiceName[64];
    PortMappingServiceType emServiceType;
    PortMappingProtocol emProtocol;
    uint32_t nInnerPort;
    uint32_t nOuterPort;
    Original original;
};
void Fields(Io& io, PortMappingEntry& r);

inline constexpr const char* kPortMappingModes[] = {"Manual", "Auto"};
using PortMappingMode = Named<kPortMappingModes, -1>;

struct PortMappingConfig
{
    static constexpr auto Callers()
    {
        return std::tuple{&PortMappingConfig::pstuEntries, &PortMappingConfig::nMaxEntries};
    }

    BOOL bEnable;
    BOOL bStartDeviceDiscover;
    PortMappingMode emMode;
    int32_t nMaxEntries;
    int32_t nEntryNum;
    PortMappingEntry* pstuEntries;  // allocated by the caller
    Original original;
};
void Fields(Io& io, PortMappingConfig& r);

using CReqNetAppInstance = Instance<"netApp.factory.instance">;
using CReqNetAppDestroy = Request<"netApp.destroy">;
using CReqControlWifiConnectByWps =
    Request<"netApp.connectByWps", WifiWpsConnectParam, WifiWpsConnectResult, Answer::Result, ObjectAlways>;
using CReqNetInterfaces = Request<"netApp.getNetInterfaces", None, NetInterfaceList, Answer::Result, ObjectAlways>;
using CReqGetPingStatus = Request<"netApp.getPingStatus", PingStatusParam, PingStatusInfo, Answer::Params>;
using CReqNetAppGetNetResourceStat = Request<"netApp.getNetResourceStat", None, NetResourceStatInfo, Answer::Result>;
using CReqNetAppGetMobileRSSI = Request<"netApp.getMobileRSSI", MobileRssiParam, MobileRssiInfo, Answer::Always>;

inline constexpr auto ParseNetInterfaceList = &ParseRecord<NetInterfaceList>;
inline constexpr auto PackDialInfoParam = &PackRecord<DialInfoParam>;
inline constexpr auto ParseDialInfo = &ParseRecord<DialInfo>;
inline constexpr auto PackWlanConfig = &PackRecord<WlanConfig>;
inline constexpr auto ParseWlanConfig = &ParseRecord<WlanConfig>;
inline constexpr auto PackServerCertificateConfig = &PackRecord<ServerCertificateConfig>;
inline constexpr auto ParseServerCertificateConfig = &ParseRecord<ServerCertificateConfig>;
inline constexpr auto PackWlanScanParam = &PackRecord<WlanScanParam>;
inline constexpr auto ParseWlanScanResult = &ParseRecord<WlanScanResult>;
inline constexpr auto PackPortMappingConfig = &PackRecord<PortMappingConfig>;
inline constexpr auto ParsePortMappingConfig = &ParseRecord<PortMappingConfig>;

}  // namespace kt::devices
