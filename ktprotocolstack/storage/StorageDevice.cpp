#include "ktprotocolstack/storage/StorageDevice.h"
#include "Utils/ParamConvert.h"

namespace kt::storage {

void Fields(Io& io, StoragePartitionInfo& partition)
{
    io("Name", partition.szName)("Total", partition.nTotal)("Remain", partition.nRemain);
    io("MountOn", partition.szMountOn)("FileSystem", partition.szFileSystem);
    io("Status", partition.emStatus)("IsSupportFs", partition.bIsSupportFs);
}

void Fields(Io& io, StorageRaidMemberInfo& member)
{
    io("ID", member.nID)("Spare", member.nSpare);
}

void Fields(Io& io, StorageRaidInfo& raid)
{
    io.IfArray("State", NameBits{raid.dwState, kStorageRaidStates})("Level", raid.nLevel);
    io("Members", List{raid.nMemberNum, raid.szMembers});
    io("RecoverPercent", raid.fRecoverPercent)("RecoverMBps", raid.fRecoverMBps);
    io("RecoverTimeRemain", raid.fRecoverTimeRemain);
    io("MemberInfos", Room{raid.stuMemberInfos, std::ssize(raid.stuMemberInfos)});  // the others have no dwSize
    io("RaidDevices", raid.nRaidDevices)("TotalDevices", raid.nTotalDevices)("ActiveDevices", raid.nActiveDevices);
    io("WorkingDevices", raid.nWorkingDevices)("FailedDevices", raid.nFailedDevices);
    io("SpareDevices", raid.nSpareDevices)("AliasName", raid.szAliasName)("AliasName", raid.szAliasNameEx);
}

void Fields(Io& io, StorageTankInfo& tank)
{
    io("Level", tank.nLevel)("TankNo", tank.nTankNo)("Slot", tank.nSlot);
}

// Reading gives its size back to each part that the device sends.
static void MarkPartsAbsent(StorageDeviceInfo& device)
{
    for (StoragePartitionInfo& partition : device.stuPartitions) partition.dwSize = 0;
    for (StorageRaidMemberInfo& member : device.stuRaid.stuMemberInfos) member.dwSize = 0;
    device.stuRaid.dwSize = device.stuISCSI.dwSize = device.stuTank.dwSize = 0;
}

void Fields(Io& io, StorageDeviceInfo& device)
{
    if (io.reads) MarkPartsAbsent(device);
    io("Name", device.szName)("Capacity", device.nCapacity);
    io("Media", device.byMedia)("BUS", device.byBus);
    io("Volume", device.byVolume)("State", device.byState);
    io("PhysicNo", device.nPhysicNo)("LogicNo", device.nLogicNo)("Parent", device.szParent)("Module", device.szModule);
    io("SerialNo", device.szSerialNo)("Firmware", device.szFirmware);
    io("PowerMode", device.emPowerMode);
    io("PreDiskCheck", device.emPreDiskCheck)("OpState", device.nOpState);
    io("Partitions", List{device.nPartitionNum, device.stuPartitions});
    io.IfPresent("Raid", device.stuRaid).IfPresent("Tank", device.stuTank);
    Io target = io.At("ISCSI");
    target("Name", device.stuISCSI.szName);
    if (!io.reads) return;

    if (target.Has()) device.stuISCSI.dwSize = sizeof(device.stuISCSI);
    device.bTank = io.Has("Tank");
    uint64_t free = 0;
    for (uint32_t i = 0; i < device.nPartitionNum; ++i) free += uint64_t(device.stuPartitions[i].nRemain);
    device.nFreeSpace = int64_t(free);
}

bool ParseStorageDeviceInfo(const Value& device, StorageDeviceInfo* out)
{
    return !device.isNull() && ParseFreshRecord(device, out);
}

// ---- copies ----

void CopyStoragePartitionInfo(const StoragePartitionInfo* from, StoragePartitionInfo* to)
{
    using T = StoragePartitionInfo;
    CopyFields(from, to, &T::szName, &T::nTotal, &T::nRemain, &T::szMountOn, &T::szFileSystem, &T::emStatus,
               &T::bIsSupportFs);
}

void CopyStorageRaidMemberInfo(const StorageRaidMemberInfo* from, StorageRaidMemberInfo* to)
{
    using T = StorageRaidMemberInfo;
    CopyFields(from, to, &T::nID, &T::nSpare);
}

void CopyStorageRaidInfo(const StorageRaidInfo* from, StorageRaidInfo* to)
{
    using T = StorageRaidInfo;
    CopyFields(from, to, &T::nLevel, &T::dwState, &T::nMemberNum, &T::szMembers, &T::fRecoverPercent, &T::fRecoverMBps,
               &T::fRecoverTimeRemain, Entries(&T::stuMemberInfos, CopyStorageRaidMemberInfo), &T::nRaidDevices,
               &T::nTotalDevices, &T::nActiveDevices, &T::nWorkingDevices, &T::nFailedDevices, &T::nSpareDevices,
               &T::szAliasName, &T::szAliasNameEx);
}

void CopyStorageTankInfo(const StorageTankInfo* from, StorageTankInfo* to)
{
    using T = StorageTankInfo;
    CopyFields(from, to, &T::nLevel, &T::nTankNo, &T::nSlot);
}

void CopyISCSITargetInfo(const ISCSITargetInfo* from, ISCSITargetInfo* to)
{
    using T = ISCSITargetInfo;
    CopyFields(from, to, &T::szName, &T::szAddress, &T::szUserName, &T::nPort, &T::emStatus);
}

void CopyStorageDeviceInfo(const StorageDeviceInfo* from, StorageDeviceInfo* to)
{
    using T = StorageDeviceInfo;
    CopyFields(from, to, &T::szName, &T::nCapacity, &T::nFreeSpace, &T::byMedia, &T::byBus, &T::byVolume, &T::byState,
               &T::nPhysicNo, &T::nLogicNo, &T::szParent, &T::szModule, &T::szSerialNo, &T::szFirmware,
               &T::nPartitionNum, Entries(&T::stuPartitions, CopyStoragePartitionInfo),
               Nested(&T::stuRaid, CopyStorageRaidInfo), Nested(&T::stuISCSI, CopyISCSITargetInfo), &T::bTank,
               Nested(&T::stuTank, CopyStorageTankInfo), &T::emPowerMode, &T::emPreDiskCheck, &T::nOpState);
}

}  // namespace kt::storage
