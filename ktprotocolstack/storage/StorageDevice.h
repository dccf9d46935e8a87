// A storage device of a recorder: a disk, or a volume made of disks.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

inline constexpr const char* kStoragePartitionStates[] = {"LvNotAvailable", "LvAvailable"};
using StoragePartitionState = Named<kStoragePartitionStates>;

struct StoragePartitionInfo
{
    uint32_t dwSize = sizeof(StoragePartitionInfo);  // 0: not used
    char szName[128];
    int64_t nTotal;
    int64_t nRemain;
    char szMountOn[64];
    char szFileSystem[16];
    StoragePartitionState emStatus;
    BOOL bIsSupportFs;
};
static_assert(sizeof(StoragePartitionInfo) == 240);
void Fields(Io& io, StoragePartitionInfo& partition);
void CopyStoragePartitionInfo(const StoragePartitionInfo* from, StoragePartitionInfo* to);

struct StorageRaidMemberInfo
{
    uint32_t dwSize = sizeof(StorageRaidMemberInfo);  // 0: not used
    uint32_t nID;
    int32_t nSpare;
};
static_assert(sizeof(StorageRaidMemberInfo) == 12);
void Fields(Io& io, StorageRaidMemberInfo& member);
void CopyStorageRaidMemberInfo(const StorageRaidMemberInfo* from, StorageRaidMemberInfo* to);

inline constexpr const char* kStorageRaidStates[] = {"Active",     "Inactive",  "Clean",     "Failed",   "Degraded",
                                                     "Recovering", "Resyncing", "Reshaping", "Checking", "NotStarted"};
enum StorageRaidStateFlag : uint32_t  // their bits
{
    StorageRaidActive = 0x1,
    StorageRaidInactive = 0x2,
    StorageRaidClean = 0x4,
    StorageRaidFailed = 0x8,
    StorageRaidDegraded = 0x10,
    StorageRaidRecovering = 0x20,
    StorageRaidResyncing = 0x40,
    StorageRaidReshaping = 0x80,
    StorageRaidChecking = 0x100,
    StorageRaidNotStarted = 0x200,
};

struct StorageRaidInfo
{
    uint32_t dwSize = sizeof(StorageRaidInfo);  // 0: no RAID
    int32_t nLevel;
    uint32_t dwState;  // StorageRaidStateFlag
    uint32_t nMemberNum;
    char szMembers[32][128];
    float fRecoverPercent;
    float fRecoverMBps;
    float fRecoverTimeRemain;
    StorageRaidMemberInfo stuMemberInfos[32];
    int32_t nRaidDevices;
    int32_t nTotalDevices;
    int32_t nActiveDevices;
    int32_t nWorkingDevices;
    int32_t nFailedDevices;
    int32_t nSpareDevices;
    char szAliasName[24];
    char szAliasNameEx[32];  // the same, with more room
};
static_assert(sizeof(StorageRaidInfo) == 4588);
void Fields(Io& io, StorageRaidInfo& raid);
void CopyStorageRaidInfo(const StorageRaidInfo* from, StorageRaidInfo* to);

struct StorageTankInfo
{
    uint32_t dwSize = sizeof(StorageTankInfo);
    int32_t nLevel;
    int32_t nTankNo;
    int32_t nSlot;
};
static_assert(sizeof(StorageTankInfo) == 16);
void Fields(Io& io, StorageTankInfo& tank);
void CopyStorageTankInfo(const StorageTankInfo* from, StorageTankInfo* to);

struct ISCSITargetInfo
{
    uint32_t dwSize = sizeof(ISCSITargetInfo);
    char szName[128];
    char szAddress[64];
    char szUserName[128];
    int32_t nPort;
    ISCSIState emStatus;
};
static_assert(sizeof(ISCSITargetInfo) == 332);
void CopyISCSITargetInfo(const ISCSITargetInfo* from, ISCSITargetInfo* to);

inline constexpr const char* kStorageMediaTypes[] = {"DISK", "CDROM", "FLASH"};
using StorageMediaType = Named<kStorageMediaTypes>;

inline constexpr const char* kStorageBusTypes[] = {"ATA", "SATA", "USB", "SDIO", "SCSI"};
using StorageBusType = Named<kStorageBusTypes>;

inline constexpr const char* kStorageVolumeTypes[] = {
    "PhysicalVolume",         "RaidVolume",        "VolumeGroup", "iSCSI",
    "InvidualPhysicalVolume", "GlobalSpareVolume", "NAS",         "InvidualRaidVolume"};
using StorageVolumeType = Named<kStorageVolumeTypes>;

inline constexpr const char* kStorageDeviceStates[] = {"Offline",
                                                       "Running",
                                                       "Active",
                                                       "Sync",
                                                       "Spare",
                                                       "Faulty",
                                                       "Rebuilding",
                                                       "Removed",
                                                       "WriteError",
                                                       "WantReplacement",
                                                       "Replacement",
                                                       "GlobalSpare",
                                                       "Error",
                                                       "RaidSub",
                                                       "Fatal",
                                                       "SnapshotParent",
                                                       "SnapshotChild",
                                                       "VolumeCloneParent",
                                                       "VolumeCloneChild",
                                                       "Unformatted"};
using StorageDeviceState = Named<kStorageDeviceStates, 0, ElseSize>;  // 20: another state

inline constexpr const char* kStoragePowerModes[] = {"", "None", "Active", "StandBy", "Idle"};
using StoragePowerMode = Named<kStoragePowerModes>;

inline constexpr const char* kStorageDiskCheckResults[] = {"",     "Good", "Warn",    "Error",    "Willfail",
                                                           "Fail", "None", "Becheck", "Checkfail"};
using StorageDiskCheckResult = Named<kStorageDiskCheckResults>;

struct StorageDeviceInfo
{
    uint32_t dwSize = sizeof(StorageDeviceInfo);
    char szName[128];
    int64_t nCapacity;
    int64_t nFreeSpace;  // of all partitions
    StorageMediaType::Byte byMedia;
    StorageBusType::Byte byBus;
    StorageVolumeType::Byte byVolume;
    StorageDeviceState::Byte byState;
    int32_t nPhysicNo;
    int32_t nLogicNo;
    char szParent[128];
    char szModule[128];
    char szSerialNo[48];
    char szFirmware[64];
    uint32_t nPartitionNum;
    StoragePartitionInfo stuPartitions[32];
    StorageRaidInfo stuRaid;
    ISCSITargetInfo stuISCSI;  // only its name
    BOOL bTank;
    StorageTankInfo stuTank;
    StoragePowerMode emPowerMode;
    StorageDiskCheckResult emPreDiskCheck;
    int32_t nOpState;
};
static_assert(sizeof(StorageDeviceInfo) == 13168);
void Fields(Io& io, StorageDeviceInfo& device);
void CopyStorageDeviceInfo(const StorageDeviceInfo* from, StorageDeviceInfo* to);

bool ParseStorageDeviceInfo(const Value& device, StorageDeviceInfo* out);  // false for null

}  // namespace kt::storage
