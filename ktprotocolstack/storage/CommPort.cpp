#include "ktprotocolstack/storage/CommPort.h"

namespace kt::storage {

constexpr const char* kPortTypes[] = {"", "RS-232", "RS-485", "RS-422", "RS-485/422"};
constexpr const char* kDeviceTypes[] = {"", "Ptz", "GPS", "AlarmKeyboard", "ExAlarmBox"};

void Fields(Io& io, DeviceCountParam& param)
{
    if (!io.reads && param.nDeviceType == 340) io.Out()["type"] = "AlarmKeyboard";
}

void Fields(Io& io, CommPortEntry& port)
{
    io("Type", Names{port.emType, kPortTypes})("Count", port.nCount);
}

void Fields(Io& io, CommPortInfo& info)
{
    io("info", List{info.nPortNum, info.stuPorts});
}

void Fields(Io& io, DeviceTypeParam& param)
{
    io("type", Names{param.emType, kDeviceTypes});
}

void Fields(Io& io, DeviceIndexList& list)
{
    io("count", list.nCount)("index", list.nIndices);
}

}  // namespace kt::storage
