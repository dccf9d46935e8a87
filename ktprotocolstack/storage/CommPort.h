// The serial ports of a device and what is connected to them.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct DeviceCountParam
{
    int32_t nDeviceType;  // 340: alarm keyboards; others are not sent
};
void Fields(Io& io, DeviceCountParam& param);  // only sent

inline constexpr const char* kPortTypes[] = {"", "RS-232", "RS-485", "RS-422", "RS-485/422"};
using PortType = Named<kPortTypes>;

struct CommPortEntry
{
    PortType emType;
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

inline constexpr const char* kCommPortDeviceTypes[] = {"", "Ptz", "GPS", "AlarmKeyboard", "ExAlarmBox"};
using CommPortDeviceType = Named<kCommPortDeviceTypes>;

struct DeviceTypeParam
{
    uint32_t dwSize = sizeof(DeviceTypeParam);
    CommPortDeviceType emType;
};
void Fields(Io& io, DeviceTypeParam& param);

struct DeviceIndexList
{
    int32_t nCount;
    std::vector<int32_t> nIndices;
};
void Fields(Io& io, DeviceIndexList& list);

using CReqGetDeviceCountInstance = Instance<"commPort.factory.instance">;
using CReqGetDeviceCountDestroy = Request<"commPort.destroy">;
using CReqGetDeviceCount = Request<"commPort.getDeviceCount", DeviceCountParam, Member<"count", int32_t>>;

}  // namespace kt::storage
