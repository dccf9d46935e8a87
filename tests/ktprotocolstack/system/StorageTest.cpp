#include "ktprotocolstack/system/Storage.h"

#include "ktprotocolstack/system/StorageAssistant.h"
#include "ktprotocolstack/system/StorageDeviceManager.h"
#include "ktprotocolstack/system/WorkDirectory.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(Storage, SendsAndReads)
{
    Echo::ExpectAll<StorageDeviceAllInfo, StorageTankList, StorageBoundTimeEntry, StorageCaps, StorageDiskList,
                    StorageDiskTimes, StorageDeviceCounts, StorageNameList, RecordFileInfo, storage::ISCSITargetInfo>();
    const char* target = R"({"targets":[{"Name":"n","Port":3260,"Status":"Connect Timeout"},{"Status":"connected"}]})";
    const char* known = R"({"targets":[{"Name":"n","Port":3260,"Status":"Connect Timeout"},{"Status":""}]})";
    ExpectRequests({
        {Try<CReqStorageMgrInstance>, "storage.factory.instance"},
        {Try<CReqStorageInstance>, "storage.factory.instance"},
        {Try<CReqStorageMgrDestroy>, "storage.destroy"},
        {Try<CReqStorageDestroy>, "storage.destroy"},
        {Try<CReqGetDeviceAllInfo>, "storage.getDeviceAllInfo", "null",
         R"({"info":[{"Name":"n","LifePercent ":0.5,"LockState":3,"State":"Success","Detail":[{"Type":"Generic"}]}]})",
         R"({"info":[{"Name":"n","LifePercent ":0.5,"LockState":-1,"State":"Success","Detail":[{"Type":"Generic"}]}]})"},
        {Try<CReqGetStorageTankInfo>, "storage.getTankInfo", "null", R"({"tank":[{"SlotNum":3}]})"},
        {Try<CGetStorageBoundTime>, "storage.getBoundTime", R"({"channelList":[1,2]})",
         R"({"time":[{"Channel":1,"StartTime":"2024-02-03 04:05:06"}]})"},
        {Try<CReqGetBitmap>, "storage.getBitmap",
         R"({"accuracy":"Day","startTime":"0000-00-00 00:00:00","endTime":"0000-00-00 00:00:00"})",
         R"({"bitmapInfos":[{"Channel":3,"Bitmap":"1x1"},null]})", R"({"bitmapInfos":[{"Channel":3,"Bitmap":"101"}]})"},
        {Try<CReqStorageGetISCSITargets>, "storage.getiSCSITargets",
         R"({"Address":"a","Port":3260,"UserName":"","Password":""})", target, known},
        {Try<CReqStorageGetISCSITargetsAll>, "storage.getiSCSITargetsAll", "null", target, known},
        {Try<CReqStorageMgrDetachFileState>, "storage.detachAddFileInfoState"},
        {Try<CGetStorageAssistantGroupInfos>, "StorageAssistant.getGroupInfos", "null",
         R"({"GroupInfos":[{"Group":"g","FreeSpace":10000000000000000000}]})"},
        {Try<CReqGetIFrameDataFromStorageVideo>, "StorageAssistant.getIFrameData",
         R"({"Infos":{"Channel":3,"Time":"2024-02-03 04:05:06"}})"},
    });
    CReqStorageGetISCSITargets nowhere;
    EXPECT_EQ(TextOf(nowhere), "");
    CReqStorageMgrInstance opened;
    opened.SetRequestInfo({1, 2, 5});
    EXPECT_NE(Receive(opened, R"({"error":{"code":1}})"), 0);
}

TEST(Storage, AsksForBitmaps)
{
    CReqGetBitmap request;
    request.in.emTimeKind = 2;
    request.in.emAccuracy = 3;
    request.in.nChannels[0] = 1;
    request.in.nChannels[1] = 2;
    request.in.nChannels[3] = 5;
    EXPECT_EQ(Sent(request), R"(storage.getBitmap { "accuracy" : "", "channelList" : [ 1, 2 ] })");
    request.in.emTimeKind = 1;
    EXPECT_TRUE(Parse(TextOf(request))["params"].isMember("startTimeRealUTC"));
    EXPECT_EQ(Receive(request,
                      R"({"result":true,"params":{"bitmapInfos":[{"Bitmap":")" + std::string(3000, '1') + R"("}]}})"),
              0);
    EXPECT_EQ(request.out.infos[0].nBitCount, 2048);
}

TEST(Storage, ReportsFiles)
{
    CReqStorageMgrAttachFileState added;
    EXPECT_EQ(Receive(added, R"({"result":true})"), 0);
    const std::string notice = R"({"method":"client.notifyAddFileInfoState","params":)";
    EXPECT_EQ(Receive(added, notice + R"({"files":[{"fileName":"a","state":"s"},{"fileName":"b"}]}})"), 0);
    ASSERT_EQ(added.out.files.size(), 2u);
    EXPECT_EQ(added.out.files[1].fileName, "b");
    EXPECT_EQ(added.out.files[1].state, "s");
    EXPECT_EQ(Receive(added, notice + "{}}"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(added, R"({"result":false})"), QX_ERROR_ANSWER);

    CReqStorageAttachRecordInfo records;
    records.in = {0, 5, 6};
    EXPECT_EQ(Sent(records), R"(storage.attachRecordInfo { "Delay" : 6, "Interval" : 5 })");
    const std::string info = R"({"method":"client.notifyRecordInfo","params":{"info":)";
    EXPECT_EQ(Receive(records, info + R"([{"State":"Deleted","Channel":3},{"State":"deleted"}]}})"), 0);
    ASSERT_EQ(records.out.value.size(), 2u);
    EXPECT_TRUE(records.out.value[0].bDeleted);
    EXPECT_FALSE(records.out.value[1].bDeleted);
    EXPECT_EQ(Receive(records, info + "[]}}"), QX_ERROR_ANSWER);
}

TEST(StorageDeviceManager, SendsAndReads)
{
    Echo::ExpectAll<StorageDeviceNameList, StorageIostatList>();
    ExpectRequests({
        {Try<CReqStorageDevMgrInstance>, "StorageDeviceManager.factory.instance"},
        {Try<CReqStorageDevMgrDestroy>, "StorageDeviceManager.destroy"},
        {Try<CReqStorageDevMgrGetDevNames>, "StorageDeviceManager.getDeviceList", R"({"volume":"NAS"})",
         R"({"list":["a","b"]})"},
        {Try<CReqStorageDevMgrGetDevInfos>, "StorageDeviceManager.getDeviceInfos", R"({"volume":""})",
         R"({"device":[{"Name":"n"}]})"},
        {Try<CReqStorageDeviceIostats>, "StorageDeviceManager.getDeviceIostats", "null",
         R"({"info":[{"DeviceName":"n","ReadSectors":10000000000000000000}]})"},
    });
    CReqStorageDevMgrGetDevInfos infos;
    infos.in.emVolume = 9;
    EXPECT_EQ(TextOf(infos), "");
    EXPECT_EQ(Receive(infos, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(Receive(infos, R"({"result":true,"params":{"device":[{"Name":"n"},null]}})"), QX_ERROR_ANSWER);
    EXPECT_STREQ(infos.out.devices[0].szName, "n");
}

TEST(WorkDirectory, SendsAndReads)
{
    Echo::ExpectAll<WorkDirectoryBitmapQuery, KindChannelList>();
    ExpectRequests({
        {Try<CWorkDirectoryDestroy>, "workDirectory.destroy"},
        {Try<CSetWorkDirectoryGoup>, "workDirectory.setGroup", R"({"group":"g"})"},
        {Try<CGetWorkDirectoryBitmapEx>, "workDirectory.getBitmapEx",
         R"({"condition":{"Year":2024,"Month":2,"Channel":1,"Types":["zov","mp4"],"Events":["*",""]}})",
         R"({"bitmap":5})"},
        {Try<CGetWorkDirectoryBitmapEx>, "workDirectory.getBitmapEx",
         R"({"condition":{"Year":2024,"Month":2,"Channel":1,"Types":null}})"},
    });
    CGetWorkDirectoryBitmapEx all;
    all.in.nTypeCount = -1;
    EXPECT_FALSE(Parse(TextOf(all))["params"]["condition"].isMember("Types"));
    CWorkDirectoryInstance open;
    strcpy(open.in.value, "name");
    strcpy(open.szSubClassID, "sub");
    const Value sent = Parse(TextOf(open));
    EXPECT_EQ(sent["params"]["name"].asString(), "name");
    EXPECT_EQ(sent["subClassID"].asString(), "sub");
}
