#include "ktprotocolstack/system/StorageDeviceManager.h"

#include "Utils/ParamConvert.h"

namespace kt::system {

bool Fields(Io& io, StorageVolumeQuery& r)
{
    io("volume", r.emVolume);
    return r.emVolume >= 0 && r.emVolume < int32_t(std::size(kStorageVolumeKinds));
}

bool Fields(Io& io, StorageDeviceNameList& r)
{
    return io.Has("list", arrayValue) && io.Accepts("list", List{r.nCount, r.szNames});
}

bool Fields(Io& io, StorageDeviceInfoList& r)
{
    if (!io.reads) return io("device", r.devices), true;
    const Value& devices = io.In()["device"];

    r.devices = std::vector<storage::StorageDeviceInfo>(ListSize<storage::StorageDeviceInfo>(devices));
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

void CopyStorageDeviceNameList(const StorageDeviceNameList* from, StorageDeviceNameList* to)
{
    using T = StorageDeviceNameList;
    CopyFields(from, to, &T::nCount, &T::szNames);
}

void CopyStorageDeviceInfoList(const StorageDeviceInfoList* from, StorageDeviceInfoList* to)
{
    using T = StorageDeviceInfoList;
    CopyFields(from, to, &T::devices);
}

}  // namespace kt::system
