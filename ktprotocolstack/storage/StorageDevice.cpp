#include "ktprotocolstack/storage/StorageDevice.h"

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
    static constexpr const char* kStates[] = {"Active",     "Inactive",  "Clean",     "Failed",   "Degraded",
                                              "Recovering", "Resyncing", "Reshaping", "Checking", "NotStarted"};
    io.IfArray("State", NameBits{raid.dwState, kStates})("Level", raid.nLevel)("Members",
                                                                               List{raid.nMemberNum, raid.szMembers});
    io("RecoverPercent", raid.fRecoverPercent)("RecoverMBps", raid.fRecoverMBps);
    io("RecoverTimeRemain", raid.fRecoverTimeRemain)("MemberInfos", raid.stuMemberInfos);
    io("RaidDevices", raid.nRaidDevices)("TotalDevices", raid.nTotalDevices)("ActiveDevices", raid.nActiveDevices);
    io("WorkingDevices", raid.nWorkingDevices)("FailedDevices", raid.nFailedDevices);
    io("SpareDevices", raid.nSpareDevices)("AliasName", raid.szAliasName)("AliasName", raid.szAliasNameEx);
}

void Fields(Io& io, StorageTankInfo& tank)
{
    io("Level", tank.nLevel)("TankNo", tank.nTankNo)("Slot", tank.nSlot);
}

void Fields(Io& io, StorageDeviceInfo& device)
{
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

    if (!target.In().isNull()) device.stuISCSI.dwSize = sizeof(device.stuISCSI);
    device.bTank = !io.In()["Tank"].isNull();
    uint64_t free = 0;
    for (uint32_t i = 0; i < device.nPartitionNum; ++i) free += uint64_t(device.stuPartitions[i].nRemain);
    device.nFreeSpace = int64_t(free);
}

bool ParseStorageDeviceInfo(const Value& device, StorageDeviceInfo* out)
{
    if (device.isNull()) return false;
    *out = {};
    Read(device, *out);
    return true;
}

}  // namespace kt::storage
