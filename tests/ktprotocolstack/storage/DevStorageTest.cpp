#include "ktprotocolstack/storage/DevStorage.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(DevStorage, ComesBack)
{
    Echo::ExpectAll<StorageFormatPartitionAsynParam, DiskSmartValueList, EthBandInfoList>();
}

TEST(DevStorage, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqStorageDevCollect>, "devStorage.factory.getCollect", "null", R"({"list":["a","b"]})"},
        {Try<CReqStorageDevGetDeviceInfo>, "devStorage.getDeviceInfo", "null", R"({"device":{"Name":"n"}})"},
    });
    CReqStorageDevCollect collect;
    collect.SetRequestInfo(RequestInfo{1, 2, 7});
    EXPECT_EQ(Parse(TextOf(collect))["object"], Value(0));
    EXPECT_EQ(Receive(collect, R"({"result":true,"params":{"list":[5]}})"), 0);
    EXPECT_EQ(collect.out.value.size(), 1u);
    EXPECT_NE(Receive(collect, R"({"result":false})"), 0);
    EXPECT_TRUE(collect.out.value.empty());

    CReqStorageDevGetDeviceInfo info;
    EXPECT_EQ(info.out.value.dwSize, 0u);
    EXPECT_EQ(Receive(info, R"({"result":true,"params":{"device":{"Raid":{"Level":5}}}})"), 0);
    EXPECT_EQ(info.out.value.stuRaid.dwSize, sizeof(StorageRaidInfo));
    EXPECT_EQ(Receive(info, R"({"result":true,"params":{"device":{"Name":"disk"}}})"), 0);
    EXPECT_EQ(info.out.value.dwSize, sizeof(StorageDeviceInfo));
    EXPECT_EQ(info.out.value.stuRaid.dwSize + uint32_t(info.out.value.stuRaid.nLevel), 0u);

    CReqStorageDevInstance instance;
    EXPECT_EQ(TextOf(instance), "");
    instance.in.strName = "sda";
    EXPECT_EQ(Sent(instance), R"(devStorage.factory.instance { "name" : "sda" })");
    CReqStorageDevDestroy destroy;
    EXPECT_EQ(Sent(destroy), "devStorage.destroy null");
    CReqStorageDevEject eject;
    EXPECT_EQ(Sent(eject), "devStorage.eject null");
    CReqStorageDevLoad load;
    EXPECT_EQ(Sent(load), "devStorage.load null");

    CReqStorageDevFormatPatition format;
    EXPECT_EQ(Sent(format), "");
    format.in = {.strPart = "", .strPassword = "secret"};
    EXPECT_EQ(Sent(format), "");
    format.in.strPart = "sda1";
    EXPECT_EQ(Parse(TextOf(format))["params"], Parse(R"({"part":"sda1","authN":{"mode":"pwd","password":"secret"}})"));
    CDevStorageFormatPartitionAsyn formatLater;
    EXPECT_EQ(Sent(formatLater), "");
    strcpy(formatLater.in.szPart, "sda1");
    formatLater.in.emFileSystem = 9;
    EXPECT_EQ(Parse(TextOf(formatLater))["params"],
              Parse(R"({"part":"sda1","formatInfo":{"FSType":"","VolumeLabel":""}})"));
    CReqStorageDevSetHotSpare spare;
    spare.in = {"Enabled", "GLOBAL"};
    EXPECT_EQ(Parse(TextOf(spare))["params"], Parse(R"({"enable":false,"global":true,"name":""})"));

    CReqGetHarddiskTemperature heat;
    EXPECT_EQ(Receive(heat, R"({"result":true,"params":{"values":[{"ID":1},{"ID":194,"Current":40}]}})"), 0);
    EXPECT_EQ(heat.out.nCurrent, 40);
    EXPECT_NE(Receive(heat, R"({"result":true,"params":{"values":[{"ID":1}]}})"), 0);
    EXPECT_NE(Receive(heat, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(heat, R"({"result":true,"params":{"values":[]}})"), 0);
    CReqGetDevStorageSmartValue smart;
    EXPECT_EQ(Receive(smart, R"({"result":true,"params":{"values":[{"Name":"n"},{"Sync":3}]}})"), 0);
    EXPECT_EQ(smart.out.stuValues[0].nSync, -1);
    EXPECT_EQ(smart.out.stuValues[1].nSync, 3);
    CReqGetDeviceEthBandInfo bands;
    EXPECT_EQ(Receive(bands, R"({"result":true,"params":{"BandSpeedInfo":[{"ReceivedBytes":1.5}]}})"), 0);
    EXPECT_EQ(bands.out.stuBands[0].dbReceivedBytes, 1.5);
}

TEST(DevStorage, CopiesBetweenVersions)
{
    ExpectCopies(CopyStorageCollectItem, CopyStorageMediumParam, CopyStorageFormatPatitionParam,
                 CopyDiskTemperatureInfo);
}
