#include "ktprotocolstack/storage/DevStorage.h"

#include <strings.h>
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/PasswordAuth.h"

namespace kt::storage {

constexpr int32_t kTemperature = 194;  // its number among the values of a disk

void Convert(Io& at, StorageCollectItem& item)
{
    Convert(at, item.szName);
}

bool CReqStorageDevCollect::PackParams(Value& root)
{
    root["object"] = 0;  // whatever it was stamped with
    return true;
}

bool Fields(Io& io, DeviceName& device)
{
    if (io.reads && io.Has("name")) device.strName.emplace();
    if (device.strName) io("name", *device.strName);
    return device.strName.has_value();
}

bool Fields(Io& io, StorageFormatPatitionParam& param)
{
    if (io.reads) return true;
    if (param.strFileSystem) io("fs", *param.strFileSystem);
    if (!param.strPassword.empty()) io("authN", PasswordAuth{param.strPassword});
    return param.strPart && io.Targets("part", *param.strPart);
}

bool Fields(Io& io, StorageFormatPartitionAsynParam& param)
{
    Io format = io.At("formatInfo");
    format("FSType", param.emFileSystem)("VolumeLabel", param.szVolumeLabel);
    return io.Targets("part", param.szPart);
}

void Fields(Io& io, StorageHotSpareParam& param)
{
    if (io.reads) return;
    bool enable = strncasecmp(param.szEnable, "Enable", sizeof param.szEnable) == 0;
    bool global = strncasecmp(param.szGlobal, "Global", sizeof param.szGlobal) == 0;
    io("enable", enable)("global", global)("name", param.szName);
}

void Fields(Io& io, DiskSmartValue& value)
{
    io("ID", value.dwID)("Name", value.szName)("Current", value.dwCurrent)("Worst", value.dwWorst);
    io("Threshold", value.dwThreshold)("Raw", value.szRaw)("Predict", value.nPredict);
    io("Sync", Default{value.nSync, -1});
}

void Fields(Io& io, DiskSmartValueList& list)
{
    io("values", List{list.dwCount, list.stuValues});
}

bool Fields(Io& io, DiskTemperatureInfo& info)
{
    if (!io.reads) return true;
    const Value& values = io.In()["values"];
    if (values.type() != arrayValue) return false;
    for (uint32_t i = 0; i < values.size(); ++i) {
        if (values[i]["ID"].asInt() != kTemperature) continue;
        Io value = Io::Reader(values[i]);
        value("ID", info.nID)("Name", info.szName)("Current", info.nCurrent)("Worst", info.nWorst);
        value("Threshold", info.nThreshold)("Raw", info.szRaw)("Predict", info.nPredict)("Sync", info.nSync);
        return true;
    }
    return values.size() == 0;
}

void Fields(Io& io, EthBandInfo& band)
{
    io("EthName", band.szEthName)("ReceivedBytes", band.dbReceivedBytes);
    io("TransmittedBytes", band.dbTransmittedBytes);
}

void Fields(Io& io, EthBandInfoList& list)
{
    io("BandSpeedInfo", List{list.dwCount, list.stuBands});
}

void CopyStorageCollectItem(const StorageCollectItem* from, StorageCollectItem* to)
{
    CopyFields(from, to, &StorageCollectItem::szName);
}

void CopyStorageMediumParam(const StorageMediumParam* from, StorageMediumParam* to)
{
    CopyFields(from, to, &StorageMediumParam::strDevice);
}

void CopyStorageFormatPatitionParam(const StorageFormatPatitionParam* from, StorageFormatPatitionParam* to)
{
    using T = StorageFormatPatitionParam;
    CopyFields(from, to, &T::strDevice, &T::strPart, &T::strFileSystem, &T::strPassword);
}

void CopyDiskTemperatureInfo(const DiskTemperatureInfo* from, DiskTemperatureInfo* to)
{
    using T = DiskTemperatureInfo;
    CopyFields(from, to, &T::nID, &T::szName, &T::nCurrent, &T::nWorst, &T::nThreshold, &T::szRaw, &T::nPredict,
               &T::nSync);
}

}  // namespace kt::storage
