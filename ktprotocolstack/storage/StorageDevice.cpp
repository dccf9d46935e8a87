#include "ktprotocolstack/storage/StorageDevice.h"

namespace kt::storage {

void Fields(Io& io, StoragePartitionInfo& partition)
{
    static constexpr const char* kStates[] = {"LvNotAvailable", "LvAvailable"};
    io("Name", partition.szName)("Total", partition.nTotal)("Remain", partition.nRemain);
    io("MountOn", partition.szMountOn)("FileSystem", partition.szFileSystem);
    io("Status", Names{partition.emStatus, kStates})("IsSupportFs", partition.bIsSupportFs);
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
    static constexpr const char* kMedia[] = {"DISK", "CDROM", "FLASH"};
    static constexpr const char* kBuses[] = {"ATA", "SATA", "USB", "SDIO", "SCSI"};
    static constexpr const char* kVolumes[] = {
        "PhysicalVolume",         "RaidVolume",        "VolumeGroup", "iSCSI",
        "InvidualPhysicalVolume", "GlobalSpareVolume", "NAS",         "InvidualRaidVolume"};
    static constexpr const char* kStates[] = {"Offline",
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
    static constexpr const char* kPowerModes[] = {"", "None", "Active", "StandBy", "Idle"};
    static constexpr const char* kCheckResults[] = {"",     "Good", "Warn",    "Error",    "Willfail",
                                                    "Fail", "None", "Becheck", "Checkfail"};
    io("Name", device.szName)("Capacity", device.nCapacity);
    io("Media", Names{device.byMedia, kMedia})("BUS", Names{device.byBus, kBuses});
    io("Volume", Names{device.byVolume, kVolumes})("State", Names{device.byState, kStates});
    io("PhysicNo", device.nPhysicNo)("LogicNo", device.nLogicNo)("Parent", device.szParent)("Module", device.szModule);
    io("SerialNo", device.szSerialNo)("Firmware", device.szFirmware);
    io("PowerMode", Names{device.emPowerMode, kPowerModes});
    io("PreDiskCheck", Names{device.emPreDiskCheck, kCheckResults})("OpState", device.nOpState);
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
