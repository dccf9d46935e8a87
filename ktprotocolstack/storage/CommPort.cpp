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

void Fields(Io& io, CommData& data)
{
    if (!io.reads) {
        io("content", data.content);
        return;
    }
    const Value& content = io.In()["content"];
    data.content.assign(content.isArray() ? content.size() : 0, 0);
    for (uint32_t i = 0; i < data.content.size(); ++i) data.content[i] = uint8_t(content[i].asInt());
}

bool Fields(Io& io, CommCollectInfo& info)
{
    io("channels", info.nChannels);
    return !io.reads || io.Probing() || !io.In()["channels"].isNull();
}

void Fields(Io& io, CommExternalDataParam& param)
{
    if (io.reads) return;
    Io info = io.At("info");
    info.Out()["data"];  // null when there are none
    info.Out()["length"] = int32_t(param.data.size());
    info("timeout", param.nTimeout)("data", param.data);
}

bool Fields(Io& io, CommExternalData& answer)
{
    io("data", answer.data);
    return !io.reads || io.Probing() || !io.In()["data"].isNull();
}

}  // namespace kt::storage
