#include "ktprotocolstack/system/Storage.h"

#include "ktprotocolstack/system/StorageAssistant.h"
#include "ktprotocolstack/system/StorageDeviceManager.h"
#include "ktprotocolstack/system/WorkDirectory.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(Storage, SendsAndReads)
{
    Echo::ExpectAll<StorageDeviceAllInfo, StorageTankInfo, StorageBoundTimeEntry, StorageCaps, StorageDiskList,
                    StorageDiskTimes, StorageDeviceCounts, StorageNameList, RecordFileInfo>();
    const char* target = R"({"targets":[{"Name":"n","Port":3260,"Status":"Connect Timeout"},{"Status":"connected"}]})";
    const char* known = R"({"targets":[{"Name":"n","Port":3260,"Status":"Connect Timeout"},{"Status":""}]})";
    ExpectRequests({
        {Try<CReqStorageMgrInstance>, "storage.factory.instance"},
        {Try<CReqStorageInstance>, "storage.factory.instance"},
        {Try<CReqStorageMgrDestroy>, "storage.destroy"},
        {Try<CReqStorageDestroy>, "storage.destroy"},
        {Try<CReqGetDeviceAllInfo>, "storage.getDeviceAllInfo", "null",
         R"({"info":[{"Name":"n","LifePercent ":0.5,"LockState":3,"State":"Success","Detail":[{"Type":"Generic"}]}]})",
         R"({"info":[{"Name":"n","LifePercent ":0.5,"LockState":null,"State":"Success","Detail":[{"Type":"Generic"}]}]})"},
        {Try<CReqGetStorageTankInfo>, "storage.getTankInfo", "null", R"({"tank":[{"SlotNum":3}]})"},
        {Try<CGetStorageBoundTime>, "storage.getBoundTime", R"({"channelList":[1,2]})",
         R"({"time":[{"Channel":1,"StartTime":"2024-02-03 04:05:06"}]})"},
        {Try<CReqGetBitmap>, "storage.getBitmap",
         R"({"accuracy":"Day","startTime":"0000-00-00 00:00:00","endTime":"0000-00-00 00:00:00"})",
         R"({"bitmapInfos":[{"Channel":3,"Bitmap":"1x1"},null]})", R"({"bitmapInfos":[{"Channel":3,"Bitmap":"101"}]})"},
        {Try<CReqStorageGetISCSITargets>, "storage.getiSCSITargets",
         R"({"Address":"a","Port":3260,"UserName":"","Password":""})", target,
         R"({"targets":[{"Name":"n","Port":3260,"Status":null},{}]})"},
        {Try<CReqStorageGetISCSITargetsAll>, "storage.getiSCSITargetsAll", "null", target, known},
        {Try<CReqStorageMgrDetachFileState>, "storage.detachAddFileInfoState"},
        {Try<CGetStorageAssistantGroupInfos>, "StorageAssistant.getGroupInfos", "null",
         R"({"GroupInfos":[{"Group":"g","FreeSpace":10000000000000000000}]})"},
        {Try<CReqGetIFrameDataFromStorageVideo>, "StorageAssistant.getIFrameData",
         R"({"Infos":{"Channel":3,"Time":"2024-02-03 04:05:06"}})"},
    });
    ExpectParses(ParseStorageCaps, R"({"caps":{"NeedRebootAfterFormat":2,"IsGeneralRecord":true}})");
    ExpectPacks(PackStorageDiskList, R"({"DiskList":[1,-2]})");
    ExpectParses(ParseStorageDiskTimes, R"({"time":[{"Disk":1,"EndTime":"2024-02-03 04:05:06.7"}]})");
    ExpectParses(ParseStorageNameList, R"({"list":["a"]})");
    StorageDeviceCounts counts{};
    EXPECT_TRUE(ParseStorageDeviceCounts(Parse(R"({"info":{"USB3.0":2}})"), &counts));
    EXPECT_EQ(counts.nUSB3, 2u);
    EXPECT_FALSE(ParseStorageDeviceCounts(Parse("{}"), &counts));
    CReqStorageGetISCSITargets nowhere;
    EXPECT_EQ(TextOf(nowhere), "");
    CReqStorageMgrInstance opened;
    opened.SetRequestInfo({1, 2, 5});
    EXPECT_EQ(Sent(opened), "storage.factory.instance");
    EXPECT_NE(Receive(opened, R"({"error":{"code":1}})"), 0);
}

TEST(Storage, AsksForBitmaps)
{
    CReqGetBitmap request;
    request.in.emTimeKind = BitmapTimeKind(2);
    request.in.emAccuracy = 3;
    request.in.nChannels[0] = 1;
    request.in.nChannels[1] = 2;
    request.in.nChannels[3] = 5;
    EXPECT_EQ(Sent(request), R"(storage.getBitmap { "accuracy" : "", "channelList" : [ 1, 2 ] })");
    request.in.emTimeKind = BitmapUtcTimes;
    EXPECT_TRUE(Parse(TextOf(request))["params"].isMember("startTimeRealUTC"));
    EXPECT_EQ(Receive(request,
                      R"({"result":true,"params":{"bitmapInfos":[{"Bitmap":")" + std::string(3000, '1') + R"("}]}})"),
              0);
    EXPECT_EQ(request.out.infos[0].nBitCount, 3000);
    EXPECT_EQ(request.out.infos[0].byBits.at(374), 0xff);
    EXPECT_NE(Receive(request, R"({"result":false})"), 0);
    EXPECT_TRUE(request.out.infos.empty());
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
    EXPECT_EQ(Receive(added, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
    EXPECT_TRUE(Parse(TextOf(added)).isMember("object"));

    const std::string inherited = R"({"state":")" + std::string(1 << 20, 's') + "\"}";
    EXPECT_EQ(Receive(added, notice + R"({"files":)" + Repeated("{}", 5000, inherited) + "}}"), QX_ERROR_ANSWER);
    EXPECT_EQ(added.out.files.size(), 2u);
}

TEST(Storage, QueuesRecordNotifications)
{
    CReqStorageAttachRecordInfo request;
    request.in = {.nInterval = 5, .nDelay = 6, .nWord1 = 3, .nWord2 = 4};
    request.nContext1 = 1;
    request.nContext2 = 2;
    EXPECT_EQ(Sent(request), R"(storage.attachRecordInfo { "Delay" : 6, "Interval" : 5 })");
    const auto expect = [&](const std::string& packet, int status, int errorCode) {
        EXPECT_EQ(Receive(request, packet), status) << packet;
        EXPECT_EQ(request.GetErrorCode(), errorCode) << packet;
        EXPECT_EQ(request.GetResultState(), 1) << packet;
    };
    const std::string notice = R"({"method":"client.notifyRecordInfo","params":{)";
    const std::string files = notice + R"("info":[{"State":"Deleted","Channel":3},{"State":"deleted"}]}})";
    expect(R"({"result":false,"error":{"code":285409281}})", QX_ERROR_PARAMETER, QX_ERROR_ANSWER);
    expect(R"({"result":true})", 0, 0);
    expect(files, QX_ERROR_ANSWER, -1);

    std::list<std::unique_ptr<RecordInfoNotify>> queued;
    pthread_mutex_t mutex = PTHREAD_MUTEX_INITIALIZER;
    KTTools::COSEvent event;
    event.Create(false, false);
    request.SetNotifyQueue({&queued, &mutex, &event});
    expect(files, 0, 0);
    EXPECT_EQ(event.Wait(0), 0);
    expect(notice + "}}", QX_ERROR_ANSWER, 0);
    expect(notice + R"("info":[]}})", QX_ERROR_ANSWER, 0);
    expect(R"({"method":"client.notifyOther","params":{"info":[{}]}})", QX_ERROR_ANSWER, QX_ERROR_ANSWER);
    Allowance::SetSize(sizeof(RecordFileInfo));
    EXPECT_EQ(Receive(request, files), QX_ERROR_ANSWER);
    Allowance::SetSize(Allowance::kUsual);
    EXPECT_EQ(request.GetErrorCode(), QX_ERROR_MEMORY);
    ASSERT_EQ(queued.size(), 1u);
    const RecordInfoNotify& first = *queued.front();
    EXPECT_TRUE(first.nContext1 == 1 && first.nContext2 == 2 && first.nWord1 == 3 && first.nWord2 == 4);
    ASSERT_EQ(first.files.size(), 2u);
    EXPECT_TRUE(first.files[0].bDeleted && first.files[0].nChannel == 3 && !first.files[1].bDeleted);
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
    EXPECT_EQ(Receive(infos, R"({"result":true,"params":{"device":[{"Name":"n"}]}})"), 0);
    EXPECT_EQ(Receive(infos, R"({"result":true,"params":{"device":[{"Name":"m"},null]}})"), QX_ERROR_ANSWER);
    ExpectCopies(CopyStorageDeviceNameList, CopyStorageDeviceInfoList, CopyISCSITargetQuery);
    StorageDeviceInfoList copy;
    CopyStorageDeviceInfoList(&infos.out, &copy);
    ASSERT_EQ(copy.devices.size(), 1u);
    EXPECT_STREQ(copy.devices[0].szName, "n");
}

TEST(WorkDirectory, SendsAndReads)
{
    Echo::ExpectAll<WorkDirectoryBitmapQuery, KindChannelList>();
    ExpectPacks(PackKindChannelList, R"({"kind":1,"channel":[2,3]})");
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
