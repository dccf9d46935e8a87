#include "ktprotocolstack/devices/DeviceDiscovery.h"

#include "ktprotocolstack/base/AddsRecords.h"

namespace kt::devices {

void Fields(Io& io, DiscoveredDeviceInfo& r)
{
    io("MachineName", r.szMachineName)("DeviceClass", r.szDeviceClass)("DeviceType", r.szDeviceType);
    io("SerialNo", r.szSerialNo)("Version", r.szVersion)("Mac", r.szMac)("VideoInputChannels", r.nVideoInputChannels);
    io("RemoteVideoInputChannels", r.nRemoteVideoInputChannels)("VideoOutputChannels", r.nVideoOutputChannels);
    io("AlarmInputChannels", r.nAlarmInputChannels)("AlarmOutputChannels", r.nAlarmOutputChannels);
    io("AudioInputChannels", r.nAudioInputChannels)("Port", r.nPort)("Vendor", r.szVendor)("Init", r.nInit);
    Io v4 = io.At("IPv4Address");
    v4("IPAddress", r.stuIPv4.szIPAddress)("SubnetMask", r.stuIPv4.szSubnetMask);
    v4("DefaultGateway", r.stuIPv4.szDefaultGateway)("DhcpEnable", r.stuIPv4.bDhcpEnable);
    Io v6 = io.At("IPv6Address");
    v6("IPAddress", r.stuIPv6.szIPAddress)("DefaultGateway", r.stuIPv6.szDefaultGateway);
    v6("LinkLocalAddress", r.stuIPv6.szLinkLocalAddress)("DhcpEnable", r.stuIPv6.bDhcpEnable);
    io("Protocol", r.szProtocol);
}

void Fields(Io& io, DiscoveredDevices& r)
{
    io("deviceInfo", AddedTo{r.stuDevices, UINT32_MAX, SkipsNull});
    if (io.reads) r.nCount = int32_t(io.In()["deviceInfo"].size());
}

bool CReqDeviceDiscoveryInstance::PackParams(Value& root)
{
    Io::Writer(root)("subClassID", emSubClass);
    return true;
}

}  // namespace kt::devices
