// The disks of a device: opening one, formatting it, and how healthy it is.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "ktprotocolstack/storage/StorageDevice.h"

namespace kt::storage {

struct StorageCollectItem
{
    uint32_t dwSize = sizeof(StorageCollectItem);
    char szName[128];
};
void Convert(Io& at, StorageCollectItem& item);
void CopyStorageCollectItem(const StorageCollectItem* from, StorageCollectItem* to);

struct DeviceName
{
    std::optional<std::string> strName;
};
bool Fields(Io& io, DeviceName& device);  // false: no name

struct StorageMediumParam  // for ejecting and loading
{
    uint32_t dwSize = sizeof(StorageMediumParam);
    std::string strDevice;  // not sent: the instance was opened for it
};
inline void Fields(Io&, StorageMediumParam&) {}
void CopyStorageMediumParam(const StorageMediumParam* from, StorageMediumParam* to);

struct StorageFormatPatitionParam
{
    uint32_t dwSize = sizeof(StorageFormatPatitionParam);
    std::string strDevice;               // likewise
    std::optional<std::string> strPart;  // without one the device would format the whole disk
    std::optional<std::string> strFileSystem;
    std::string strPassword;  // empty: not sent
};
bool Fields(Io& io, StorageFormatPatitionParam& param);  // false: it names no partition; only sent
void CopyStorageFormatPatitionParam(const StorageFormatPatitionParam* from, StorageFormatPatitionParam* to);

inline constexpr const char* kStorageFileSystemTypes[] = {"", "EXT3", "EXT4", "XFS", "VFAT", "KTFS", "PLFS", "NTFS"};
using StorageFileSystemType = Named<kStorageFileSystemTypes>;

struct StorageFormatPartitionAsynParam
{
    uint32_t dwSize = sizeof(StorageFormatPartitionAsynParam);
    int32_t nReserved;  // not sent
    char szPart[32];
    StorageFileSystemType emFileSystem;
    char szVolumeLabel[32];
};
bool Fields(Io& io, StorageFormatPartitionAsynParam& param);  // false: it names no partition

struct StorageHotSpareParam
{
    char szEnable[16];  // "Enable" in any letter case; all else is false
    char szGlobal[16];  // "Global", likewise
    char szName[160];
};
void Fields(Io& io, StorageHotSpareParam& param);  // only sent

struct DiskSmartValue
{
    uint32_t dwID;
    char szName[32];
    uint32_t dwCurrent;
    uint32_t dwWorst;
    uint32_t dwThreshold;
    char szRaw[32];
    int32_t nPredict;
    int32_t nSync;  // -1: not given
    uint8_t byReserved[256];
};
void Fields(Io& io, DiskSmartValue& value);

struct DiskSmartValueList
{
    uint32_t dwSize = sizeof(DiskSmartValueList);
    uint32_t dwCount;
    DiskSmartValue stuValues[64];
};
static_assert(sizeof(DiskSmartValueList) == 22024);
void Fields(Io& io, DiskSmartValueList& list);

struct DiskTemperatureInfo
{
    uint32_t dwSize = sizeof(DiskTemperatureInfo);
    int32_t nID;
    char szName[64];
    int32_t nCurrent;
    int32_t nWorst;
    int32_t nThreshold;
    char szRaw[32];
    int32_t nPredict;
    int32_t nSync;
};
static_assert(sizeof(DiskTemperatureInfo) == 124);
bool Fields(Io& io, DiskTemperatureInfo& info);  // false: no temperature among the values; only read
void CopyDiskTemperatureInfo(const DiskTemperatureInfo* from, DiskTemperatureInfo* to);

struct EthBandInfo
{
    char szEthName[16];
    double dbReceivedBytes;
    double dbTransmittedBytes;
    uint8_t byReserved[512];
};
void Fields(Io& io, EthBandInfo& band);

struct EthBandInfoList
{
    uint32_t dwSize = sizeof(EthBandInfoList);
    uint32_t dwCount;
    EthBandInfo stuBands[10];
};
static_assert(sizeof(EthBandInfoList) == 5448);
void Fields(Io& io, EthBandInfoList& list);

class CReqStorageDevCollect
    : public Request<"devStorage.factory.getCollect", None, Member<"list", std::vector<StorageCollectItem>>,
                     Answer::Result, ObjectNever | ClearsOut>
{
protected:
    bool PackParams(Value& root) override;
};
using CReqStorageDevGetDeviceInfo =
    Request<"devStorage.getDeviceInfo", None, Member<"device", StorageDeviceInfo, SizedWhenSent>, Answer::Result,
            ObjectAlways>;
using CReqStorageDevInstance = Instance<"devStorage.factory.instance", DeviceName>;
using CReqStorageDevDestroy = Request<"devStorage.destroy">;
using CReqStorageDevEject = Request<"devStorage.eject", StorageMediumParam>;
using CReqStorageDevLoad = Request<"devStorage.load", StorageMediumParam>;
using CReqStorageDevFormatPatition = Request<"devStorage.formatPatition", StorageFormatPatitionParam>;
using CDevStorageFormatPartitionAsyn = Request<"devStorage.formatPartitionAsynEx", StorageFormatPartitionAsynParam>;
using CReqStorageDevSetHotSpare = Request<"devStorage.setAsHotSpare", StorageHotSpareParam>;
using CReqGetHarddiskTemperature = Request<"devStorage.getSmartValue", None, DiskTemperatureInfo>;
using CReqGetDevStorageSmartValue = Request<"devStorage.getSmartValue", None, DiskSmartValueList, Answer::Always>;
using CReqGetDeviceEthBandInfo =
    Request<"LogicDeviceManager.getDeviceEthBandInfo", None, EthBandInfoList, Answer::Always>;

}  // namespace kt::storage
