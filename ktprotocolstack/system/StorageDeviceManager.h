// The storage devices of a kind of volume, and how busy they are.
#pragma once

#include <vector>

#include "ktprotocolstack/storage/StorageDevice.h"

namespace kt::system {

inline constexpr const char* kStorageVolumeKinds[] = {
    "",    "PhysicalVolume",    "RaidVolume", "VolumeGroup", "iSCSI", "InvidualPhysicalVolume", "GlobalSpareVolume",
    "NAS", "InvidualRaidVolume"};
using StorageVolumeKind = Named<kStorageVolumeKinds>;

struct StorageVolumeQuery
{
    uint32_t dwSize = sizeof(StorageVolumeQuery);
    StorageVolumeKind emVolume;
};
bool Fields(Io& io, StorageVolumeQuery& query);

struct StorageDeviceNameList
{
    uint32_t dwSize = sizeof(StorageDeviceNameList);
    int32_t nCount;
    char szNames[128][128];
};
bool Fields(Io& io, StorageDeviceNameList& list);
void CopyStorageDeviceNameList(const StorageDeviceNameList* from, StorageDeviceNameList* to);

struct StorageDeviceInfoList
{
    uint32_t dwSize = sizeof(StorageDeviceInfoList);
    std::vector<storage::StorageDeviceInfo> devices;
};
bool Fields(Io& io, StorageDeviceInfoList& list);
void CopyStorageDeviceInfoList(const StorageDeviceInfoList* from, StorageDeviceInfoList* to);

struct StorageIostat
{
    char szDeviceName[32];
    uint32_t nReadIos;
    uint32_t nReadMerges;
    uint64_t nReadSectors;
    uint32_t nWriteIos;
    uint32_t nWriteMerges;
    uint64_t nWriteSectors;
    uint32_t nSize;
    uint32_t nQueue;
    uint32_t nWait;
    uint32_t nSvctm;
    uint32_t nUtil;
};
void Fields(Io& io, StorageIostat& stat);

struct StorageIostatList
{
    uint32_t dwSize = sizeof(StorageIostatList);
    int32_t nCount;
    StorageIostat stuStats[512];
};
void Fields(Io& io, StorageIostatList& list);

using CReqStorageDevMgrInstance = Instance<"StorageDeviceManager.factory.instance">;
using CReqStorageDevMgrDestroy = Request<"StorageDeviceManager.destroy">;
using CReqStorageDevMgrGetDevNames =
    Request<"StorageDeviceManager.getDeviceList", StorageVolumeQuery, StorageDeviceNameList>;
using CReqStorageDevMgrGetDevInfos =
    Request<"StorageDeviceManager.getDeviceInfos", StorageVolumeQuery, StorageDeviceInfoList>;
using CReqStorageDeviceIostats = Request<"StorageDeviceManager.getDeviceIostats", None, StorageIostatList>;

}  // namespace kt::system
