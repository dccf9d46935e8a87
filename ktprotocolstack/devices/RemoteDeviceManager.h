// Other devices as a device sees them, and the numbers that it gives to their channels.
#pragma once

#include "ktprotocolstack/storage/RemoteDevice.h"

namespace kt::devices {

class CReqRemoteDeviceManagerInstance : public Instance<"RemoteDeviceManager.factory.instance">
{
public:
    std::string strSubClassID;  // empty: none

protected:
    bool PackParams(Value& root) override
    {
        if (!strSubClassID.empty()) root["subClassID"] = strSubClassID;
        return true;
    }
};

struct RemoteDeviceQueryParam
{
    uint32_t dwSize = sizeof(RemoteDeviceQueryParam);
    char szDevice[128];
    char szIP[32];
    int32_t nPort;
    char szUsername[128];
    char szPassword[128];
    char szManufacturer[128];
};
void Fields(Io& io, RemoteDeviceQueryParam& r);

struct RemoteDeviceManagerCaps
{
    uint32_t dwSize = sizeof(RemoteDeviceManagerCaps);
    int32_t nProtocolNum;
    int32_t emProtocols[512];
};
void Fields(Io& io, RemoteDeviceManagerCaps& r);

using CReqRemoteDeviceManagerDestroy = Request<"RemoteDeviceManager.destroy">;
using CReqRemoteDeviceManagerGetDeviceInfo = Request<"RemoteDeviceManager.getDeviceInfo", RemoteDeviceQueryParam,
                                                     Member<"info", storage::KTRemoteDevice>, Answer::Always>;
using CReqGetVirtuanChannelRange =
    Request<"ChannelManager.getVirtualChannels", None, Member<"Channels", uint32_t[2]>>;  // the first and the last

}  // namespace kt::devices
