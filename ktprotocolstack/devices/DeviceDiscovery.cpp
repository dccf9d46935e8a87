#include "ktprotocolstack/devices/DeviceDiscovery.h"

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
    if (!io.reads) return void(io("deviceInfo", r.stuDevices));
    const Value& devices = io.In()["deviceInfo"];
    r.nCount = int32_t(devices.size());
    const uint32_t count = ListSize<DiscoveredDeviceInfo>(devices);
    for (uint32_t i = 0; i < count; ++i) {
        if (!devices[i].isNull()) Read(devices[i], r.stuDevices.emplace_back());
    }
}

bool CReqDeviceDiscoveryInstance::PackParams(Value& root)
{
    static constexpr const char* kSubClasses[] = {"", "Onvif", "UPnP"};
    Io io = Io::Writer(root);
    io("subClassID", Names{emSubClass, kSubClasses, 0, ElseNothing});
    return true;
}

}  // namespace kt::devices
