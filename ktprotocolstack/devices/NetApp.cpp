#include "ktprotocolstack/devices/NetApp.h"

#include <iterator>

#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

void Fields(Io& io, WifiWpsConnectParam& r)
{
    io.At("info")("SSID", r.szSSID)("ApPin", r.szApPin)("WLanPin", r.szWLanPin)("Type", r.nType);
}

void Fields(Io& io, WifiWpsConnectResult& r)
{
    io.At("info").IfPresent("WLanPin", r.szWLanPin);
}

void Fields(Io& io, NetInterfaceInfo& r)
{
    io("Name", r.szName)("Valid", r.bValid)("Type", r.szType)("Virtual", r.bVirtual)("Speed", r.nSpeed);
    io("PhysicalAddress", r.szPhysicalAddress)("ApSSID", r.szApSSID)("ConnStatus", r.szConnStatus);
    io.IfPresent("DHCP", r.emDHCPState);
    if (io.Has("SupportedModes", arrayValue)) io("SupportedModes", List{r.nSupportedModeNum, r.szSupportedModes});
    io("SupportLongPoE", r.bSupportLongPoE);
    io("NetCardName", r.szNetCardName)("ModuleName", r.szModuleName)("IMEI", r.szIMEI)("ICCID", r.szICCID);
}

void Fields(Io& io, NetInterfaceList& r)
{
    if (io.HasElements("netInterface", 1)) io("netInterface", List{r.nInterfaceNum, r.stuInterfaces});
}

void Fields(Io& io, PingStatusParam& r)
{
    io.At("info")("Address", r.szAddress);
}

void Fields(Io& io, PingStatusInfo& r)
{
    io.At("status")("AveDelay", r.fAveDelay)("LossRate", r.fLossRate);
}

void Fields(Io& io, NetResourceStatInfo& r)
{
    const auto counter = [&](const char* key, int32_t& count) {
        const Value& value = io.In()[key];  // what is too large for the record is left out
        if (value.asInt64() == value.asInt()) io.IfInt(key, count);
    };
    counter("IPChanneIn", r.nIPChannelIn);
    counter("NetRemain", r.nNetRemain);
    counter("NetCapability", r.nNetCapability);
    counter("RemotePreview", r.nRemotePreview);
    counter("RemotePlayAndDownload", r.nRemotePlayAndDownload);
    counter("RemoteSendRemain", r.nRemoteSendRemain);
    counter("RemoteSendCapability", r.nRemoteSendCapability);
}

void Fields(Io& io, MobileRssiParam& r)
{
    io("name", r.emInterface);
}

void Fields(Io& io, MobileRssiInfo& r)
{
    Io info = io.At("info");
    info("WorkMode", r.emWorkMode)("TD-SCDMA", r.nTDSCDMA)("WCDMA", r.nWCDMA);
    info("CDMA1x", r.nCDMA1x)("EDGE", r.nEDGE)("EVDO", r.nEVDO)("TD-LTE", r.nTDLTE)("FDD-LTE", r.nFDDLTE)("NR", r.nNR);
}

void Fields(Io& io, DialInfoParam& r)
{
    io("Name", r.emInterface);
}

void Fields(Io& io, DialInfo& r)
{
    io("IPAddress", r.szIPAddress)("SubnetMask", r.szSubnetMask)("DefaultGateway", r.szDefaultGateway);
    io("DnsServers", r.szDnsServers)("IPv6Address", r.szIPv6Address)("IPv6DefaultGateway", r.szIPv6DefaultGateway);
    io("IPv6Prefix", r.nIPv6Prefix)("IPv6DnsServers", r.szIPv6DnsServers);
    io("IPv6LinkLocalAddress", r.szIPv6LinkLocalAddress)("Vendor", r.szVendor);
    io("Network", r.emNetwork)("State", r.emState);
}

void Fields(Io& io, WlanConfigEntry& r)
{
    io("Enable", r.bEnable)("SSID", r.szSSID)("ConnectEnable", r.bConnectEnable)("LinkEnable", r.bLinkEnable);
    io("LinkMode", r.emLinkMode);
    io("Encryption", r.emEncryption);
    io("Authentication", r.emAuthentication);
    io("DataEncryption", Names{r.emDataEncryption, 0, ZeroIsEmpty});
    io("KeyType", r.emKeyType)("KeyID", r.nKeyID)("KeyFlag", r.bKeyFlag)("Keys", r.szKeys);
    if (io.Has("EAP")) {
        Io eap = io.At("EAP");
        eap("Method", r.emEapMethod)("AuthType", r.emEapAuthType);
        eap("Identity", r.szIdentity)("AnonymousID", r.szAnonymousID)("Password", r.szPassword);
        eap("CaCert", r.szCaCert)("UserCert", r.szUserCert);
    }
    if (io.Has("Network")) {
        Io network = io.At("Network");
        network("IPAddress", r.szIPAddress)("SubnetMask", r.szSubnetMask)("DefaultGateway", r.szDefaultGateway);
        network("DhcpEnable", r.bDhcpEnable)("DnsServers", r.szDnsServers);
    }
}

void Fields(Io& io, WlanConfig& r)
{
    if (!io.reads) {
        for (uint32_t i = 0; i < r.nEntryNum && i < std::size(r.stuEntries); ++i) {
            const std::string name(FieldText(r.stuEntries[i].szName));
            io(name.c_str(), r.stuEntries[i]);
        }
        return;
    }
    r.nEntryNum = 0;
    if (!io.In().isObject()) return;
    for (const std::string& name : io.In().getMemberNames()) {
        if (r.nEntryNum == std::size(r.stuEntries)) break;
        WlanConfigEntry& entry = r.stuEntries[r.nEntryNum++];
        io(name.c_str(), entry);
        StoreText(name, entry.szName);
    }
}

void Fields(Io& io, ServerCertificateConfig& r)
{
    io("Enable", r.bEnable)("Port", r.nPort).At("RootCertificate")("Path", r.szRootCertificatePath);
    Io server = io.At("ServerCertificate");
    server("Country", r.szCountry)("State", r.szState)("Locatity", r.szLocality)("Organization", r.szOrganization);
    server("OrganizationUnit", r.szOrganizationUnit)("CommonName", r.szCommonName)("Email", r.szEmail);
    server("Name", r.szName)("Path", r.szPath)("UsefulLife", r.nUsefulLife);
}

void Fields(Io& io, WlanScanParam& r)
{
    io.IfSet("SSID", r.szSSID)("Name", r.szName);
    if (!io.reads && !r.szName[0]) io.Out()["Name"] = "eth2";
}

void Fields(Io& io, WlanDeviceInfo& r)
{
    io("SSID", r.szSSID)("Strength", r.nStrength)("AuthMode", r.nAuthMode)("EncrAlgr", r.nEncrAlgr);
}

void Fields(Io& io, WlanScanResult& r)
{
    io("wlanDevice", List{r.nDeviceNum, r.stuDevices});
}

void Fields(Io& io, PortMappingEntry& r)
{
    io.IfPresent("Enable", r.bEnable).IfPresent("ServiceName", r.szServiceName);
    io.IfPresent("ServiceType", r.emServiceType);
    io.IfPresent("Protocol", r.emProtocol);
    io.IfPresent("InnerPort", r.nInnerPort).IfPresent("OuterPort", r.nOuterPort);
}

void Fields(Io& io, PortMappingConfig& r)
{
    io("Enable", r.bEnable)("StartDeviceDiscover", r.bStartDeviceDiscover)("Mode", r.emMode);
    if (!r.pstuEntries && io.IsWhole()) return;  // they were only counted
    io("MapTable", List{r.nEntryNum, r.pstuEntries, io.reads ? r.nMaxEntries : r.nEntryNum,
                        ArrayWhenEmpty | NegativeIsNone | CountsNull});
}

void CopyNetInterfaceInfo(const NetInterfaceInfo* from, NetInterfaceInfo* to)
{
    using T = NetInterfaceInfo;
    CopyFields(from, to, &T::bValid, &T::bVirtual, &T::nSpeed, &T::emDHCPState, &T::szName, &T::szType,
               &T::szPhysicalAddress, &T::szApSSID, &T::szConnStatus, &T::nSupportedModeNum, &T::szSupportedModes,
               &T::bSupportLongPoE, &T::szNetCardName, &T::szModuleName, &T::szIMEI);
}

void CopyNetResourceStatInfo(const NetResourceStatInfo* from, NetResourceStatInfo* to)
{
    using T = NetResourceStatInfo;
    CopyFields(from, to, &T::nIPChannelIn, &T::nNetRemain, &T::nNetCapability, &T::nRemotePreview,
               &T::nRemotePlayAndDownload, &T::nRemoteSendRemain, &T::nRemoteSendCapability);
}

}  // namespace kt::devices
