// Which channels reach their devices through a gateway, and the versions of the devices there.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct GatewayChannel
{
    uint32_t dwSize = sizeof(GatewayChannel);
    int32_t nChannel;
};
void Fields(Io& io, GatewayChannel& channel);

struct GatewayChannelList
{
    uint32_t dwSize = sizeof(GatewayChannelList);
    int32_t nCount;
    int32_t nChannels[128];
};
void Fields(Io& io, GatewayChannelList& list);

struct GatewayChannelCaps
{
    BOOL bIsSupportGetWay;
};
void Fields(Io& io, GatewayChannelCaps& caps);

inline constexpr const char* kGatewayReturnCodes[] = {"", "Ok", "Failed", "Timeout"};
using GatewayReturnCode = Named<kGatewayReturnCodes>;

struct GatewayCaps
{
    uint32_t dwSize = sizeof(GatewayCaps);
    int32_t nCapsCount;
    GatewayChannelCaps stuCaps[128];
    int32_t nReturnCodeCount;
    GatewayReturnCode emReturnCodes[128];
};
void Fields(Io& io, GatewayCaps& caps);

struct DeviceUuid
{
    uint32_t dwSize = sizeof(DeviceUuid);
    char szUuid[128];
};
void Fields(Io& io, DeviceUuid& r);

struct VersionInfo
{
    uint32_t dwSize = sizeof(VersionInfo);
    char szVersion[32];
    DateTime stuBuildDate;
    char szWebVersion[16];
    char szSecurityBaseLineVersion[8];
};
void Fields(Io& io, VersionInfo& info);

inline constexpr auto PackGatewayChannel = &PackRecord<GatewayChannel>;
inline constexpr auto PackGatewayChannels = &PackRecord<GatewayChannelList>;
inline constexpr auto ParseGatewayCaps = &ParseRecord<GatewayCaps>;
inline constexpr auto PackDeviceUuid = &PackRecord<DeviceUuid>;
inline constexpr auto ParseVersionInfo = &ParseRecord<VersionInfo>;

}  // namespace kt::system
