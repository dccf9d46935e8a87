#include "ktprotocolstack/storage/AIOManager.h"
#include "ktprotocolstack/storage/BackupTask.h"
#include "ktprotocolstack/storage/CloudUpload.h"
#include "ktprotocolstack/storage/CommPort.h"
#include "ktprotocolstack/storage/ConfigManager.h"
#include "ktprotocolstack/storage/DevStorage.h"
#include "ktprotocolstack/storage/PeopleFlow.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(Storage, ComesBack)
{
    Echo::ExpectAll<RemoteChannelInfo, MediaEncryptConfig, StorageFormatPartitionAsynParam, StorageHotSpareParam,
                    DiskSmartValueList, EthBandInfoList, CommPortInfo, DeviceTypeParam, CloudUploadPictureParam,
                    CloudUploadPictureResult, CloudUploadVideoParam, CloudUploadStateInfo, CloudUploadCaps,
                    BackupTaskStateList, PeopleFlowCountCondition, PeopleFlowCountToken, PeopleFlowCountResult>();
}

TEST(ConfigManager, NamesItsTables)
{
    CReqConfigInstance instance;
    EXPECT_EQ(Sent(instance), "configManager.factory.instance");
    EXPECT_EQ(Receive(instance, R"({"result":12})"), 0);
    EXPECT_EQ(instance.GetObject(), 12u);
    CReqConfigDestroy destroy;
    EXPECT_TRUE(Parse(TextOf(destroy)).isMember("object"));
    CReqConfigInstanceNew instanceNew;
    EXPECT_EQ(Sent(instanceNew), "configManager.factory.instance null");
    CReqConfigDestroyNew destroyNew;
    EXPECT_EQ(Sent(destroyNew), "configManager.destroy null");

    CReqConfigRestore restore;
    EXPECT_EQ(TextOf(restore), "");
    restore.in.strNames = " a &&b&&";
    EXPECT_EQ(Parse(TextOf(restore))["params"]["names"], Parse(R"(["a","b",""])"));
    CReqConfigRestoreExcept except;
    except.in.strNames = "a";
    EXPECT_EQ(Parse(TextOf(except))["params"]["names"], Parse(R"(["a"])"));
    CReqConfigGetMemberNames names;
    names.in.value = "t";
    EXPECT_EQ(Sent(names), R"(configManager.getMemberNames { "name" : "t" })");
    EXPECT_EQ(Receive(names, R"({"result":true,"params":{"names":["a",5]}})"), 0);
    EXPECT_EQ(names.out.value, (std::vector<std::string>{"a", ""}));
}

TEST(ConfigManager, TellsOfChanges)
{
    ReqAttachConfigChange attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    attach.in.value = "t";
    EXPECT_EQ(Parse(TextOf(attach))["params"], Parse(R"({"name":"t","proc":6})"));
    const char* change = R"({"method":"client.notifyConfigChange","params":{"name":"t"}})";
    EXPECT_EQ(Receive(attach, change), 0);
    EXPECT_EQ(attach.out["name"].asString(), "t");
    ReqConfigChangeNotify notice;
    EXPECT_EQ(Receive(notice, change), 0);
    EXPECT_EQ(Receive(notice, "{}"), QX_ERROR_ANSWER);
    ReqDetachConfigChange detach;
    detach.in = {"t", 6};
    EXPECT_EQ(Parse(TextOf(detach))["params"], Parse(R"({"name":"t","proc":6})"));
}

TEST(ConfigManager, TakesPackages)
{
    CReqConfigPackExport request;
    EXPECT_EQ(Sent(request), "configManager.exportPackConfig null");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"length":2}})" + std::string("\1\2\0", 3)), 0);
    EXPECT_EQ(request.package, (ByteList{1, 2}));
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"length":2000}})"), QX_ERROR_ANSWER);
    CReqConfigPackImport import;
    import.in = {7, 1};
    EXPECT_EQ(Parse(TextOf(import))["params"], Parse(R"({"length":7,"Type":1})"));
}

TEST(ConfigManager, ReadsAndWritesTables)
{
    CReqConfigSetRemoteChannel set;
    EXPECT_EQ(Parse(TextOf(set))["params"], Parse(R"({"name":"RemoteChannel","table":null})"));
    set.in.stuChannels = {{1, "a", 2}, {1, "", 3}, {0, "b", 4}};
    EXPECT_EQ(Parse(TextOf(set))["params"]["table"],
              Parse(R"([{"Enable":true,"Device":"a","Channel":2},null,{"Enable":false,"Device":"b","Channel":4}])"));
    set.in.nChannel = 0;
    EXPECT_EQ(Parse(TextOf(set))["params"]["table"]["Device"].asString(), "a");
    CReqConfigRemoteChannel get;
    get.in.nChannel = 2;
    EXPECT_EQ(Parse(TextOf(get))["params"], Parse(R"({"name":"RemoteChannel","channel":2})"));
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"table":{"Device":"a"}}})"), 0);
    ASSERT_EQ(get.out.stuChannels.size(), 1u);
    EXPECT_STREQ(get.out.stuChannels[0].szDevice, "a");
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"table":[null,{"Device":"b"}]}})"), 0);
    ASSERT_EQ(get.out.stuChannels.size(), 2u);
    EXPECT_STREQ(get.out.stuChannels[1].szDevice, "b");

    CReqConfigRemoteDevice devices;
    EXPECT_EQ(Parse(TextOf(devices))["params"]["name"].asString(), "RemoteDevice");
    devices.in.strDeviceID = "x";
    EXPECT_EQ(Parse(TextOf(devices))["params"]["name"].asString(), "RemoteDevice.x");
    EXPECT_EQ(Receive(devices, R"({"result":true,"params":{"table":{"b":{"Port":5},"a":{"Port":6},"c":null}}})"), 0);
    ASSERT_EQ(devices.out.stuDevices.size(), 2u);
    EXPECT_STREQ(devices.out.stuDevices[0].szID, "a");
    EXPECT_EQ(devices.out.stuDevices[0].nPort, 6);

    CReqConfigMonitorWall walls;
    EXPECT_EQ(Parse(TextOf(walls))["params"], Parse(R"({"name":"MonitorWall"})"));
    EXPECT_EQ(Receive(walls, R"({"result":true,"params":{"table":[{"Enable":false,"Blocks":[{}]},)"
                             R"({"Name":"w","Blocks":[{"CompositeID":"1"},{"CompositeID":"2"}]}]}})"),
              0);
    ASSERT_EQ(walls.out.stuBlocks.size(), 2u);
    EXPECT_EQ(walls.out.stuBlocks[1].strWallName + walls.out.stuBlocks[1].strCompositeID, "w2");
    CReqGetMediaEncryptConfig media;
    EXPECT_EQ(Parse(TextOf(media))["params"], Parse(R"({"name":"MediaEncrypt"})"));
    EXPECT_EQ(Receive(media, R"({"result":true,"params":{"table":{"PrivateMediaEncrypt":{"KeyFrameEncrypt":)"
                             R"({"Algorithm":"SM4-OFB"}}}}})"),
              0);
    EXPECT_EQ(media.out.value.emAlgorithm, 2);
}

TEST(DevStorage, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqStorageDevCollect>, "devStorage.factory.getCollect", "null", R"({"list":["a","b"]})"},
        {Try<CReqStorageDevGetDeviceInfo>, "devStorage.getDeviceInfo", "null", R"({"device":{"Name":"n"}})"},
    });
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
    format.in = {"p", "", "secret"};
    EXPECT_EQ(Parse(TextOf(format))["params"], Parse(R"({"part":"p","authN":{"mode":"pwd","password":"secret"}})"));
    CDevStorageFormatPartitionAsyn formatLater;
    formatLater.in.emFileSystem = 9;
    EXPECT_EQ(Parse(TextOf(formatLater))["params"],
              Parse(R"({"part":"","formatInfo":{"FSType":"","VolumeLabel":""}})"));
    CReqStorageDevSetHotSpare spare;
    spare.in.bGlobal = 1;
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

template <class R>
void ExpectData(const char* method)
{
    R attach;
    const auto notify = [&](const char* data) {
        return std::string(R"({"method":")") + method + R"(","params":{"data":)" + data + "}}";
    };
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, notify(R"({"content":[1,255,256,-1]})")), 0);
    EXPECT_EQ(attach.out.content, (ByteList{1, 255, 0, 255}));
    EXPECT_EQ(Receive(attach, notify("null")), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(attach, notify("{}")), 0);
    EXPECT_TRUE(attach.out.content.empty());
    EXPECT_NE(Receive(attach, R"({"method":"client.notify","params":{"data":{}}})"), 0);
}

TEST(CommPort, PassesData)
{
    ExpectData<CReqCANAttach>("client.notifyCANData");
    ExpectData<CReqDevCommAttach>("client.notifyCommData");
    CReqGetDeviceCountInstance portInstance;
    EXPECT_EQ(Sent(portInstance), "commPort.factory.instance null");
    CReqGetDeviceCountDestroy portDestroy;
    EXPECT_EQ(Sent(portDestroy), "commPort.destroy null");
    CReqGetDeviceCount count;
    EXPECT_EQ(Sent(count), "commPort.getDeviceCount null");
    count.in.nDeviceType = 340;
    EXPECT_EQ(Sent(count), R"(commPort.getDeviceCount { "type" : "AlarmKeyboard" })");
    EXPECT_EQ(Receive(count, R"({"result":true,"params":{"count":3}})"), 0);
    EXPECT_EQ(count.out.value, 3);

    CReqCANInstance instance;
    instance.in.nChannel = 1;
    EXPECT_EQ(Sent(instance), R"(CAN.factory.instance { "channel" : 1 })");
    CReqCANDestroy destroy;
    EXPECT_EQ(Sent(destroy), "CAN.destroy null");
    CReqCANSendData send;
    send.in.value = 8;
    EXPECT_EQ(Sent(send), R"(CAN.sendData { "len" : 8 })");
    ExpectPlain<CReqCANDetach>("CAN.detach null", QX_ERROR_ANSWER);

    CReqDevCommGetCollect collect;
    EXPECT_EQ(Receive(collect, R"({"result":true,"params":{"channels":2}})"), 0);
    EXPECT_NE(Receive(collect, R"({"result":true,"params":{}})"), 0);
    CReqDevCommGetExternalData data;
    EXPECT_EQ(Parse(TextOf(data))["params"], Parse(R"({"info":{"timeout":0,"data":null,"length":0}})"));
    data.in = {5, {1, 255}};
    EXPECT_EQ(Parse(TextOf(data))["params"], Parse(R"({"info":{"timeout":5,"data":[1,255],"length":2}})"));
    EXPECT_EQ(Receive(data, R"({"result":true,"params":{"data":{"content":[7]}}})"), 0);
    EXPECT_EQ(data.out.data.content, ByteList{7});
    EXPECT_NE(Receive(data, R"({"result":true,"params":{}})"), 0);
    CReqCommDevice raw;
    EXPECT_EQ(Sent(raw), "devComm.getExternalData null");
    EXPECT_EQ(Receive(raw, R"({"result":true,"params":{"data":"d"}})"), 0);
    EXPECT_EQ(raw.out["data"].asString(), "d");
    CReqDevCommDetach detach;
    detach.in.SID = 7;
    EXPECT_EQ(Sent(detach), R"(devComm.detach { "SID" : 7 })");
}

TEST(CloudUpload, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqCloudUploadPicture>, "CloudUpload.UploadPicture",
         R"({"channel":1,"serverType":2,"type":3,"fileName":"f","accessKeyId":"i","accessKeySecret":"s",)"
         R"("bucketName":"b","fileKey":"k","endpoint":"e","fileLength":4294967295})",
         R"({"fileName":"f","url":"u"})"},
        {Try<CReqCloudUploadVideo>, "CloudUpload.UploadVideo",
         R"({"channel":1,"serverType":2,"action":3,"strategy":4,"accessKeyId":"i","accessKeySecret":"s",)"
         R"("bucketName":"b","fileKey":"k","endpoint":"e"})"},
    });
    const auto notify = [](const char* params) {
        return std::string(R"({"method":"client.notifyCloudUploadState","params":)") + params + "}";
    };
    CReqCloudUploadState state;
    state.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Sent(state), R"(CloudUpload.attachState { "proc" : 3 })");
    EXPECT_EQ(Receive(state, notify(R"({"snapPicInfo":{"fileName":"f","state":true}})")), 0);
    EXPECT_EQ(Receive(state, notify(R"({"videoInfo":{"channel":3,"state":true,"startTime":5}})")), 0);
    EXPECT_STREQ(state.out.szPictureName, "f");
    EXPECT_EQ(state.out.dwVideoChannel, 3u);
    EXPECT_EQ(state.out.bVideoState, 1);
}

TEST(AIOManager, SendsAndReads)
{
    CReqNotifyAIOFile notice;
    EXPECT_EQ(
        Receive(notice,
                R"({"method":"client.notifyAIOFile","params":{"info":{"status":"End","type":"upApp","length":5}}})"),
        0);
    EXPECT_EQ(notice.out.value.emStatus, 3);
    EXPECT_EQ(notice.out.value.emType, 2);
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifyAIOFile","params":{"info":{"status":"end"}}})"), 0);
    EXPECT_EQ(notice.out.value.emStatus, 3);
    EXPECT_NE(Receive(notice, R"({"method":"client.notify","params":{}})"), 0);

    CReqAIOManagerAttachFileproc attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Sent(attach), R"(AIOManager.attachFileproc { "proc" : 5 })");
    CReqAIOManagerDetachFileproc detach;
    EXPECT_EQ(Sent(detach), R"(AIOManager.detachFileproc { "proc" : 0 })");
    CReqAIOManagerControlAndroidAdb debug;
    debug.in.value = 5;
    EXPECT_EQ(Sent(debug), R"(AIOManager.androidAdb { "Enable" : true })");
    CReqAIOManagerScreen screen;
    EXPECT_EQ(Receive(screen, R"({"result":true,"params":{"name":"n"}})"), 0);
    EXPECT_EQ(screen.out.value, "n");
    CReqAIOManagersetAdvert advert;
    EXPECT_EQ(Sent(advert), R"(AIOManager.setAdvert { "speed" : 0 })");
    advert.in.emAction = advert.in.emPosition = 2;
    EXPECT_EQ(Parse(TextOf(advert))["params"], Parse(R"({"action":"stop","speed":0,"Position":"middle"})"));
    CReqAIOManagerUpload upload;
    EXPECT_EQ(TextOf(upload), "");
    upload.in = {"f", 7, 4, 1};
    EXPECT_EQ(Parse(TextOf(upload))["params"], Parse(R"({"length":7,"type":"upSystem"})"));
}

TEST(BackupTask, SendsAndReads)
{
    ExpectRequests({{Try<CStartBackupTask>, "BackupTask.start",
                     R"({"info":{"SourceMode":"Combin","TargetMode":"Turn","Source":[{"Type":"Local","Path":"p",)"
                     R"("Rename":"r"}],"Target":[{"Type":"Network","Path":"q","Rename":""}],"Format":"kmf",)"
                     R"("TakePlayer":true}})"}});
    CStartBackupTaskSessionInstance instance;
    instance.in.value = 3;
    EXPECT_EQ(Sent(instance), R"(BackupTask.factory.create { "group" : 3 })");
    CStopBackupTaskSessionDestroy destroy;
    EXPECT_EQ(Sent(destroy), "BackupTask.destroy null");
    CAttachBackupTaskState state;
    EXPECT_EQ(Receive(state, R"({"result":true,"params":{"SID":12}})"), 0);
    EXPECT_EQ(state.GetSID(), 12u);
    EXPECT_EQ(Receive(state, R"({"method":"client.notifyBackupState","params":{"States":[{"State":"Pause"},{}]}})"), 0);
    EXPECT_EQ(state.out.dwCount, 2u);
    EXPECT_EQ(state.out.stuStates[0].emState, 7);
    CDetachBackupTaskState detach;
    detach.in.SID = 12;
    EXPECT_EQ(Sent(detach), R"(BackupTask.detachState { "SID" : 12 })");
}
