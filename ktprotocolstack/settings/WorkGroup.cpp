#include "ktprotocolstack/settings/WorkGroup.h"

#include <algorithm>

namespace kt::settings {

void Fields(Io& io, WorkGroupInfo& group)
{
    Io info = io.At("info");
    info("State", group.State)("FreeSpace", group.FreeSpace)("TotalSpace", group.TotalSpace);
}

void Fields(Io& io, WorkGroupParam& param)
{
    io("name", param.name);
}

void Fields(Io& io, WorkGroupDeviceList& list)
{
    constexpr uint32_t kMost = 128;
    const Value& devices = io.In()["Devices"];
    list.found = devices.isArray() ? int32_t(std::min(devices.size(), kMost)) : 0;
    for (int i = 0; list.records && i < std::min(list.found, list.capacity); ++i) {
        list.records[i] = {};
        Read(devices[i], list.records[i]);
    }
}

}  // namespace kt::settings
