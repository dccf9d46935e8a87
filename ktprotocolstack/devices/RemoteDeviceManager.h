// Other devices as a device sees them, and the numbers that it gives to their channels.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::devices {

bool PackRemoteDeviceSubClassId(const char* subClassId, Value& value);  // writes nothing for an empty one

class CReqRemoteDeviceManagerInstance : public Instance<"RemoteDeviceManager.factory.instance">
{
public:
    const char* pszSubClassID = nullptr;  // allocated by the caller; null: none

protected:
    bool PackParams(Value& root) override
    {
        if (pszSubClassID) root["subClassID"] = pszSubClassID;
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
void CopyRemoteDeviceQueryParam(const RemoteDeviceQueryParam* from, RemoteDeviceQueryParam* to);

struct RemoteDeviceQueryResult  // of an application, which fills it with ConvertRemoteDeviceToParam
{
    uint32_t dwSize = sizeof(RemoteDeviceQueryResult);
    storage::RemoteDeviceParam stuDevice;
};
void CopyRemoteDeviceQueryResult(const RemoteDeviceQueryResult* from, RemoteDeviceQueryResult* to);

using RemoteDeviceManagerProtocol = CameraProtocol;

struct RemoteDeviceManagerCaps
{
    uint32_t dwSize = sizeof(RemoteDeviceManagerCaps);
    int32_t nProtocolNum;
    RemoteDeviceManagerProtocol emProtocols[512];
};
void Fields(Io& io, RemoteDeviceManagerCaps& r);

struct VirtualChannelRange
{
    uint32_t nRangeStart;
    uint32_t nRangeEnd;
};
void Fields(Io& io, VirtualChannelRange& r);

using CReqRemoteDeviceManagerDestroy = Request<"RemoteDeviceManager.destroy">;
using CReqRemoteDeviceManagerGetDeviceInfo = Request<"RemoteDeviceManager.getDeviceInfo", RemoteDeviceQueryParam,
                                                     Member<"info", storage::KTRemoteDevice>, Answer::Always>;
using CReqGetVirtuanChannelRange = Request<"ChannelManager.getVirtualChannels", None, VirtualChannelRange>;

inline constexpr auto ParseRemoteDeviceManagerCaps = &ParseRecord<RemoteDeviceManagerCaps>;

}  // namespace kt::devices
