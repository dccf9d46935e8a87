// The serial ports of a device and what is connected to them.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

inline constexpr int32_t kAlarmKeyboards = 340;

struct DeviceCountParam
{
    int32_t nDeviceType;  // only kAlarmKeyboards is sent
};
void Fields(Io& io, DeviceCountParam& param);  // only sent

struct DeviceCountInfo
{
    uint32_t dwSize = sizeof(DeviceCountInfo);
    int32_t nCount;
};
void Fields(Io& io, DeviceCountInfo& r);
void CopyDeviceCount(const DeviceCountInfo* from, DeviceCountInfo* to);

inline constexpr const char* kCommPortTypes[] = {"", "RS-232", "RS-485", "RS-422", "RS-485/422"};
using CommPortType = Named<kCommPortTypes>;

struct CommPortEntry
{
    CommPortType emType;
    int32_t nCount;
};
void Fields(Io& io, CommPortEntry& port);

struct CommPortInfo
{
    uint32_t dwSize = sizeof(CommPortInfo);
    int32_t nPortNum;
    CommPortEntry stuPorts[8];
};
void Fields(Io& io, CommPortInfo& info);
inline constexpr auto ParseCommPortInfo = &ParseRecord<CommPortInfo>;

inline constexpr const char* kCommPortDeviceTypes[] = {"", "Ptz", "GPS", "AlarmKeyboard", "ExAlarmBox"};
using CommPortDeviceType = Named<kCommPortDeviceTypes>;

struct DeviceTypeParam
{
    uint32_t dwSize = sizeof(DeviceTypeParam);
    CommPortDeviceType emType;
};
void Fields(Io& io, DeviceTypeParam& param);
inline constexpr auto PackCommPortDeviceType = &PackRecord<DeviceTypeParam>;

struct DeviceIndexList
{
    uint32_t dwSize = sizeof(DeviceIndexList);
    int32_t nCount;
    std::vector<int32_t> nIndices;
};
void Fields(Io& io, DeviceIndexList& list);
inline constexpr auto ParseDeviceIndexList = &ParseRecord<DeviceIndexList>;

using CReqGetDeviceCountInstance = Instance<"commPort.factory.instance">;
using CReqGetDeviceCountDestroy = Request<"commPort.destroy">;
using CReqGetDeviceCount = Request<"commPort.getDeviceCount", DeviceCountParam, DeviceCountInfo>;

}  // namespace kt::storage
