// The network interfaces of a device, their settings and how well they are connected.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct WifiWpsConnectParam
{
    int32_t nType;
    char szSSID[36];
    char szApPin[16];
    char szWLanPin[16];
};
void Fields(Io& io, WifiWpsConnectParam& r);

struct WifiWpsConnectResult
{
    char szWLanPin[16];
};
void Fields(Io& io, WifiWpsConnectResult& r);

struct NetInterfaceInfo
{
    uint32_t dwSize;
    BOOL bValid;
    BOOL bVirtual;
    int32_t nSpeed;
    int32_t emDHCPState;  // -1: not known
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

struct NetInterfaceList
{
    uint32_t dwSize;
    int32_t nInterfaceNum;
    NetInterfaceInfo stuInterfaces[64];
};
void Fields(Io& io, NetInterfaceList& r);

struct PingStatusParam
{
    uint32_t dwSize;
    char szAddress[640];
};
void Fields(Io& io, PingStatusParam& r);

struct PingStatusInfo
{
    uint32_t dwSize;
    float fAveDelay;
    float fLossRate;
    uint8_t byReserved[512];
};
void Fields(Io& io, PingStatusInfo& r);

struct NetResourceStatInfo
{
    uint32_t dwSize;
    int32_t nIPChannelIn;
    int32_t nNetRemain;
    int32_t nNetCapability;
    int32_t nRemotePreview;
    int32_t nRemotePlayAndDownload;
    int32_t nRemoteSendRemain;
    int32_t nRemoteSendCapability;
};
void Fields(Io& io, NetResourceStatInfo& r);

struct MobileRssiParam
{
    uint32_t dwSize;
    int32_t emInterface;
};
void Fields(Io& io, MobileRssiParam& r);

struct MobileRssiInfo
{
    uint32_t dwSize;
    int32_t emWorkMode;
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

struct DialInfoParam
{
    uint32_t dwSize;
    int32_t emInterface;
};
void Fields(Io& io, DialInfoParam& r);

struct DialInfo
{
    uint32_t dwSize;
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
    int32_t emNetwork;
    int32_t emState;
};
void Fields(Io& io, DialInfo& r);

struct WlanConfigEntry
{
    char szName[32];  // of its member in the table
    BOOL bEnable;
    char szSSID[36];
    BOOL bConnectEnable;
    BOOL bLinkEnable;
    int32_t emLinkMode;
    int32_t emEncryption;
    int32_t emAuthentication;
    int32_t emDataEncryption;
    int32_t emKeyType;
    int32_t nKeyID;
    char szKeys[4][128];
    BOOL bKeyFlag;
    int32_t emEapMethod;
    int32_t emEapAuthType;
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
};
void Fields(Io& io, WlanConfigEntry& r);

struct WlanConfig
{
    uint32_t nEntryNum;
    WlanConfigEntry stuEntries[8];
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
};
void Fields(Io& io, ServerCertificateConfig& r);

struct WlanScanParam
{
    uint32_t dwSize;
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
    uint32_t dwSize;
    int32_t nDeviceNum;
    WlanDeviceInfo stuDevices[128];
};
void Fields(Io& io, WlanScanResult& r);

struct PortMappingEntry
{
    BOOL bEnable;
    char szServiceName[64];
    int32_t emServiceType;  // -1: not known, as the next
    int32_t emProtocol;
    uint32_t nInnerPort;
    uint32_t nOuterPort;
};
void Fields(Io& io, PortMappingEntry& r);

struct PortMappingConfig
{
    BOOL bEnable;
    BOOL bStartDeviceDiscover;
    int32_t emMode;  // -1: not known
    int32_t nMaxEntries;
    int32_t nEntryNum;
    PortMappingEntry* pstuEntries;  // the caller's
};
void Fields(Io& io, PortMappingConfig& r);

using CReqNetAppInstance = Instance<"netApp.factory.instance">;
using CReqNetAppDestroy = Request<"netApp.destroy">;
using CReqControlWifiConnectByWps =
    Request<"netApp.connectByWps", WifiWpsConnectParam, WifiWpsConnectResult, Answer::Result, ObjectAlways>;
using CReqNetInterfaces = Request<"netApp.getNetInterfaces", None, NetInterfaceList, Answer::Result, ObjectAlways>;
using CReqGetPingStatus = Request<"netApp.getPingStatus", PingStatusParam, PingStatusInfo, Answer::Params>;
using CReqNetAppGetNetResourceStat = Request<"netApp.getNetResourceStat", None, NetResourceStatInfo>;
using CReqNetAppGetMobileRSSI = Request<"netApp.getMobileRSSI", MobileRssiParam, MobileRssiInfo, Answer::Always>;

}  // namespace kt::devices
