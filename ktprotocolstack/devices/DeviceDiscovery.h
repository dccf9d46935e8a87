// Other devices that a device finds in its networks.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct DiscoveredDeviceInfo
{
    uint32_t dwSize = sizeof(DiscoveredDeviceInfo);
    char szMachineName[32];
    char szDeviceClass[32];
    char szDeviceType[32];
    char szSerialNo[32];
    char szVersion[32];
    char szMac[32];
    int32_t nVideoInputChannels;
    int32_t nRemoteVideoInputChannels;
    int32_t nVideoOutputChannels;
    int32_t nAlarmInputChannels;
    int32_t nAlarmOutputChannels;
    int32_t nAudioInputChannels;
    int32_t nPort;
    char szVendor[32];
    int32_t nInit;
    struct
    {
        char szIPAddress[32];
        char szSubnetMask[32];
        char szDefaultGateway[32];
        BOOL bDhcpEnable;
    } stuIPv4;
    struct
    {
        char szIPAddress[32];
        char szDefaultGateway[32];
        char szLinkLocalAddress[32];
        BOOL bDhcpEnable;
    } stuIPv6;
    char szProtocol[32];
};
void Fields(Io& io, DiscoveredDeviceInfo& r);

struct DiscoveredDevices
{
    int32_t nCount;                                // of the last notification
    std::vector<DiscoveredDeviceInfo> stuDevices;  // of all that this request has read: take a new one for a new search
};
void Fields(Io& io, DiscoveredDevices& r);

inline constexpr const char* kDiscoverySubClasses[] = {"", "Onvif", "UPnP"};
using DiscoverySubClass = Named<kDiscoverySubClasses, 0, ElseNothing>;

class CReqDeviceDiscoveryInstance : public Instance<"deviceDiscovery.factory.instance">
{
public:
    DiscoverySubClass emSubClass = 0;

protected:
    bool PackParams(Value& root) override;
};

using CReqDeviceDiscoveryAttach = Attach<"deviceDiscovery.attach", "", None, None, Proc::Session, AnyAnswer>;
using CReqDeviceDiscoveryNotify = Notification<"client.notifyDeviceInfo", DiscoveredDevices, KeepsOut>;
using CReqDeviceDiscoveryDetach = Request<"deviceDiscovery.detach">;
using CReqDeviceDiscoveryStart = Request<"deviceDiscovery.start", Member<"timeout", int32_t>, None, Answer::Result>;
using CReqDeviceDiscoveryStop = Request<"deviceDiscovery.stop">;
using CReqDeviceDiscoveryDestroy = Request<"deviceDiscovery.destroy">;

}  // namespace kt::devices
