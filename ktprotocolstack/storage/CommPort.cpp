#include "ktprotocolstack/storage/CommPort.h"

namespace kt::storage {

void Fields(Io& io, DeviceCountParam& param)
{
    if (!io.reads && param.nDeviceType == 340) io.Out()["type"] = "AlarmKeyboard";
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

}  // namespace kt::storage
