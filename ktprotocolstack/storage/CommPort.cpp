#include "ktprotocolstack/storage/CommPort.h"
#include "Utils/ParamConvert.h"

namespace kt::storage {

void Fields(Io& io, DeviceCountParam& param)
{
    if (!io.reads && param.nDeviceType == kAlarmKeyboards) io.Out()["type"] = "AlarmKeyboard";
}

void Fields(Io& io, DeviceCountInfo& r)
{
    io("count", r.nCount);
}

void Fields(Io& io, CommPortEntry& port)
{
    io("Type", port.emType)("Count", port.nCount);
}

void Fields(Io& io, CommPortInfo& info)
{
    io("info", List{info.nPortNum, info.stuPorts});
}

void Fields(Io& io, DeviceTypeParam& param)
{
    io("type", param.emType);
}

void Fields(Io& io, DeviceIndexList& list)
{
    io("count", list.nCount)("index", list.nIndices);
}

void CopyDeviceCount(const DeviceCountInfo* from, DeviceCountInfo* to)
{
    CopyFields(from, to, &DeviceCountInfo::nCount);
}

}  // namespace kt::storage
