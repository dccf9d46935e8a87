#include "ktprotocolstack/storage/StorageDevice.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::storage;

TEST(StorageDevice, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<StorageDeviceInfo>());
}

TEST(StorageDevice, IsRead)
{
    const auto device = MakeRecord<StorageDeviceInfo>();
    device->nOpState = 7;
    EXPECT_FALSE(ParseStorageDeviceInfo(Value(), device.get()));
    EXPECT_EQ(device->nOpState, 7);
    EXPECT_TRUE(ParseStorageDeviceInfo(Parse("{}"), device.get()));
    EXPECT_EQ(device->dwSize, sizeof(*device));
    EXPECT_EQ(device->nOpState, 0);
    EXPECT_EQ(device->stuRaid.dwSize, 0u);
    EXPECT_EQ(device->stuISCSI.dwSize, 0u);

    Value answer = Parse(R"({"Media":"FLASH","State":"Odd","Capacity":5e9,"Tank":{"Slot":3},"ISCSI":{"Name":"target"},)"
                         R"("PowerMode":"Idle","Raid":{"State":["Active","Odd","Degraded"],"AliasName":"a name"}})");
    for (int i = 0; i < 40; ++i) {
        answer["Partitions"][i]["Remain"] = 10.5;
        answer["Raid"]["Members"][i] = "disk";
        answer["Raid"]["MemberInfos"][i]["ID"] = i;
    }
    answer["Partitions"][1]["Status"] = "LvAvailable";
    EXPECT_TRUE(ParseStorageDeviceInfo(answer, device.get()));
    EXPECT_EQ(device->byMedia, 2);
    EXPECT_EQ(device->byState, 20);  // not "Offline"
    EXPECT_EQ(device->nCapacity, 5000000000);
    EXPECT_EQ(device->nPartitionNum, 32u);
    EXPECT_EQ(device->nFreeSpace, 320);
    EXPECT_EQ(device->stuPartitions[31].dwSize, 240u);
    EXPECT_EQ(device->stuPartitions[1].emStatus, 1);
    EXPECT_EQ(device->stuRaid.dwSize, 4588u);
    EXPECT_EQ(device->stuRaid.dwState, 0x11u);
    EXPECT_EQ(device->stuRaid.nMemberNum, 32u);
    EXPECT_EQ(device->stuRaid.stuMemberInfos[31].nID, 31u);
    EXPECT_STREQ(device->stuRaid.szAliasNameEx, "a name");
    EXPECT_EQ(device->bTank, 1);
    EXPECT_EQ(device->stuTank.nSlot, 3);
    EXPECT_STREQ(device->stuISCSI.szName, "target");
    EXPECT_EQ(device->emPowerMode, 4);

    const auto copy = MakeRecord<StorageDeviceInfo>();
    CopyStorageDeviceInfo(device.get(), copy.get());
    EXPECT_EQ(copy->nFreeSpace, 320);
    EXPECT_EQ(copy->stuPartitions[31].nRemain, 10);
    EXPECT_EQ(copy->stuRaid.dwState, StorageRaidActive | StorageRaidDegraded);
    EXPECT_EQ(copy->stuRaid.stuMemberInfos[31].nID, 31u);
    EXPECT_TRUE(ParseStorageDeviceInfo(Parse(R"({"Raid":{"MemberInfos":[{"ID":5}]}})"), device.get()));
    EXPECT_EQ(device->stuRaid.stuMemberInfos[0].dwSize, 12u);
    EXPECT_EQ(device->stuRaid.stuMemberInfos[1].dwSize, 0u);  // not in use
    EXPECT_TRUE(ParseStorageDeviceInfo(Parse("{}"), device.get()));
    EXPECT_EQ(device->stuPartitions[0].dwSize + device->stuTank.dwSize, 0u);
    CopyStorageDeviceInfo(device.get(), copy.get());
    EXPECT_EQ(copy->nPartitionNum, 0u);
    EXPECT_EQ(copy->stuPartitions[31].nRemain, 10);  // what is absent is not copied
}

TEST(StorageDevice, CopiesBetweenVersions)
{
    ExpectCopies(CopyStoragePartitionInfo, CopyStorageRaidMemberInfo, CopyStorageRaidInfo, CopyStorageTankInfo,
                 CopyISCSITargetInfo, CopyStorageDeviceInfo);
}
