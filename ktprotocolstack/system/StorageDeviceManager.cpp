#include "ktprotocolstack/system/StorageDeviceManager.h"

#include <algorithm>

namespace kt::system {

bool Fields(Io& io, StorageVolumeQuery& r)
{
    io("volume", r.emVolume);
    return r.emVolume >= 0 && r.emVolume < int32_t(std::size(kStorageQueryVolumes));
}

bool Fields(Io& io, StorageDeviceNameList& r)
{
    io("list", List{r.nCount, r.szNames});
    return !io.reads || io.In()["list"].type() == arrayValue;
}

bool Fields(Io& io, StorageDeviceInfoList& r)
{
    constexpr uint32_t kMost = 128;
    if (!io.reads) return io("device", r.devices), true;
    const Value& devices = io.In()["device"];
    if (devices.type() != arrayValue) return true;
    r.devices = std::vector<storage::StorageDeviceInfo>(std::min(devices.size(), kMost));
    for (uint32_t i = 0; i < r.devices.size(); ++i) {
        if (!storage::ParseStorageDeviceInfo(devices[i], &r.devices[i])) return false;
    }
    return true;
}

void Fields(Io& io, StorageIostat& r)
{
    io("DeviceName", r.szDeviceName)("ReadIos", r.nReadIos)("ReadMerges", r.nReadMerges);
    io("ReadSectors", r.nReadSectors)("WriteIos", r.nWriteIos)("WriteMerges", r.nWriteMerges);
    io("WriteSectors", r.nWriteSectors)("Size", r.nSize)("Queue", r.nQueue)("Wait", r.nWait)("Svctm", r.nSvctm);
    io("Util", r.nUtil);
}

void Fields(Io& io, StorageIostatList& r)
{
    io("info", List{r.nCount, r.stuStats});
}

}  // namespace kt::system
