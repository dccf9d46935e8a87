// The serial ports of a device, its CAN bus, and the data that pass through them.
#pragma once

#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/Channel.h"
#include "ktprotocolstack/base/Required.h"

namespace kt::storage {

// ---- serial ports ----

struct DeviceCountParam
{
    int32_t nDeviceType;  // 340: alarm keyboards; others are not sent
};
void Fields(Io& io, DeviceCountParam& param);  // only sent

struct CommPortEntry
{
    int32_t emType;  // 1: RS-232, RS-485, RS-422, RS-485/422
    int32_t nCount;
};
void Fields(Io& io, CommPortEntry& port);

struct CommPortInfo
{
    uint32_t dwSize;
    int32_t nPortNum;
    CommPortEntry stuPorts[8];
};
void Fields(Io& io, CommPortInfo& info);

struct DeviceTypeParam
{
    uint32_t dwSize;
    int32_t emType;  // 1: PTZ, GPS, alarm keyboard, alarm extension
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

// ---- data; they travel as a list of numbers ----

struct CommData
{
    ByteList content;
};
void Fields(Io& io, CommData& data);

using CReqCANInstance = Instance<"CAN.factory.instance", ServiceChannel>;
using CReqCANDestroy = Request<"CAN.destroy">;
using CReqCANSendData = Request<"CAN.sendData", Member<"len", int32_t>>;
using CReqCANAttach =
    Required<"data", Attach<"CAN.attach", "client.notifyCANData", CommData, "data", None, Proc::None>>;
using CReqCANDetach = Request<"CAN.detach", None, None, Answer::Result, ObjectAlways>;

struct CommCollectInfo
{
    uint32_t dwSize;
    int32_t nChannels;
};
bool Fields(Io& io, CommCollectInfo& info);  // false: no number

struct CommExternalDataParam
{
    int32_t nTimeout;
    ByteList data;
};
void Fields(Io& io, CommExternalDataParam& param);  // only sent

struct CommExternalData
{
    CommData data;
};
bool Fields(Io& io, CommExternalData& answer);  // false: no data

using CReqDevCommGetCollect = Request<"devComm.factory.getCollect", None, CommCollectInfo>;
using CReqDevCommGetExternalData = Request<"devComm.getExternalData", CommExternalDataParam, CommExternalData>;
using CReqCommDevice = Request<"devComm.getExternalData", None, Value>;  // the answer as it is
using CReqDevCommAttach =
    Required<"data", Attach<"devComm.attach", "client.notifyCommData", CommData, "data", None, Proc::None>>;
using CReqDevCommDetach = Detach<"devComm.detach">;

}  // namespace kt::storage
