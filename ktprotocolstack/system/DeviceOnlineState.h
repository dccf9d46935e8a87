// The power, networks and SIM cards of mobile devices, and the names of devices and groups.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct DeviceSimInfo
{
    NodeState emStatus;
    uint8_t nIndex;
};
void Fields(Io& io, DeviceSimInfo& info);

inline constexpr const char* kLinkStates[] = {"", "Connect", "Disconnect"};
using LinkState = Named<kLinkStates>;

struct DeviceOnlineState
{
    uint32_t dwSize = sizeof(DeviceOnlineState);
    uint32_t nBatteryPercent;
    int32_t nPowerType;  // 0 to 2, -1: not known
    uint32_t nWifiIntensity;
    uint32_t nWifiSignal;
    uint32_t nCellulSignal;
    uint32_t nCellulIntensity;
    LinkState emEthState;
    uint32_t n3Gflux;
    uint32_t n3GfluxByTime;
    LinkState emWifiState;
    LinkState emCellularState;
    int32_t nSimCount;
    DeviceSimInfo stuSims[8];
    char szVersion[32];
    int32_t nTamper;  // 0 or 1, -1: not known
};
bool Fields(Io& io, DeviceOnlineState& state);

struct DeviceName
{
    uint32_t dwSize = sizeof(DeviceName);
    char szName[256];
};
void Fields(Io& io, DeviceName& r);

struct GroupName
{
    uint32_t dwSize = sizeof(GroupName);
    char szGroupName[256];
};
void Fields(Io& io, GroupName& r);

struct GroupQuery
{
    uint32_t dwSize = sizeof(GroupQuery);
    char szGroup[256];
};
void Fields(Io& io, GroupQuery& r);

inline constexpr auto ParseDeviceStateResult = &ParseRecord<DeviceOnlineState>;
inline constexpr auto PackNameParams = &PackRecord<DeviceName>;
inline constexpr auto ParseGroupNameResult = &ParseRecord<GroupName>;
inline constexpr auto PackGroupParams = &PackRecord<GroupQuery>;

}  // namespace kt::system
