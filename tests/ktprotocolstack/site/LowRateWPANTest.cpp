#include "ktprotocolstack/site/LowRateWPAN.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::site;

TEST(LowRateWPAN, ComesBack)
{
    Echo::ExpectAll<AccessoryDetailInfo, AccessoryPowerParam, AccessoryStatusParam, AccessoryStatusInfo,
                    AccessoryDetailQuery, WirelessSignalListInfo>();
}

TEST(LowRateWPAN, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqLowRateWPANInstance>, "LowRateWPAN.factory.instance"},
        {Try<CReqLowRateWPANDestroy>, "LowRateWPAN.destroy"},
        {Try<CReqLowRateWPANCodeIDList>, "LowRateWPAN.getCodeIDList", R"({"startIndex":0,"num":1})",
         R"({"info":[{"ID":7,"IDH":5,"Type":"SmartLock","SenseMethod":"ThreeMethod","User":"1234567890"},{}]})"},
        {Try<CReqLowRateWPANCodeIDNum>, "LowRateWPAN.getCodeIDNum", "null", R"({"totalNum":4})"},
        {Try<CReqLowRateWPANAdd>, "LowRateWPAN.add",
         R"({"info":{"ID":7,"IDH":5,"Name":"n","Channel":3,"SN":"s","Type":"","SenseMethod":"GasSensor","TaskID":2,
             "RoomNo":"r"}})"},
        {Try<CReqLowRateWPANModify>, "LowRateWPAN.modify",
         R"({"info":{"ID":7,"IDH":5,"Name":"n","User":"u","Enable":true,"SN":"s","Mode":"Polling","SenseMethod":"",
             "TaskID":2,"RoomNo":"r"}})"},
        {Try<CReqLowRateWPANRemove>, "LowRateWPAN.remove", R"({"ID":7,"IDH":5,"SN":"s"})"},
        {Try<CReqLowRateWPANRemoveAll>, "LowRateWPAN.removeAll"},
        {Try<CReqLowRateWPANAccessoryStatus>, "LowRateWPAN.getAccessoryStatus", R"({"SN":["a","b"]})",
         R"({"Status":[{"Tamper":"off","Online":5,"AlarmState":2}]})",
         R"({"Status":[{"Tamper":"off","Online":0,"AlarmState":null}]})"},
        {Try<CReqLowRateWPANSetWorkMode>, "LowRateWPAN.setWorkMode", R"({"mode":2})"},
        {Try<CReqSetLowRateWPANPower>, "LowRateWPAN.setPower", R"({"power":2,"SN":"s"})"},
        {Try<CReqLowRateWPANDetach>, "LowRateWPAN.detach", R"({"SID":-12,"proc":0})"},
    });
    for (const char* answer :
         {R"({"result":true,"params":{}})", R"({"result":true,"params":{"Info":5,"Status":{}}})"}) {
        CReqLowRateWPANGetAccessoryInfo details;
        AccessoryDetailInfo one{};
        details.out.accessories = &one;
        EXPECT_NE(Receive(details, answer), 0);
        CReqLowRateWPANAccessoryStatus status;
        EXPECT_NE(Receive(status, answer), 0);
    }
}

TEST(LowRateWPAN, ChangesOneAccessory)
{
    CReqLowRateWPANSetAccessoryParam request;
    EXPECT_EQ(TextOf(request), "");
    AccessoryDetailInfo& info = request.in.info;
    Read(Parse("{}"), info);
    for (const int32_t unknown :
         std::initializer_list<int32_t>{info.state, info.powerRegulation, info.alarmType, info.sensorType}) {
        EXPECT_EQ(unknown, -1);
    }
    EXPECT_EQ(info.externalPowerState, 2);
    EXPECT_EQ(info.relay.enableState, 0);
    info.original = nullptr;
    std::memset(info.serialNumber, 'x', sizeof info.serialNumber);  // without a terminator
    info.sensorType = 0;
    info.buttonCount = 20;
    info.imageSettings.resolutionType = 255;
    const Value params = Parse(TextOf(request))["params"];
    EXPECT_EQ(params["Condition"]["SN"].asString(), std::string(32, 'x'));
    const Value& sent = params["Info"];
    EXPECT_EQ(sent["Type"].asString(), "DoorMagnetism");
    EXPECT_EQ(sent["Button"].size(), 16u);
    EXPECT_TRUE(sent["Button"][0].isMember("SirenLinkage"));
    EXPECT_EQ(sent["ImageInfo"]["ResolutionName"].asString(), "Original");
    for (const char* absent : {"State", "BeepVolume", "AreaNumber"}) EXPECT_FALSE(sent.isMember(absent)) << absent;
    EXPECT_TRUE(sent.isMember("Online"));
}

TEST(LowRateWPAN, ReportsAccessories)
{
    CReqLowRateWPANAttach attach;
    attach.SetRequestInfo({77, 2, 0});
    EXPECT_EQ(Sent(attach), R"(LowRateWPAN.attach { "proc" : 77 })");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":12}})"), 0);
    EXPECT_EQ(attach.GetSID(), 12u);
    CReqLowRateWPANDetach detach;
    detach.SetRequestInfo({77, 3, 0});
    detach.in.SID = 12;
    EXPECT_EQ(Sent(detach), R"(LowRateWPAN.detach { "SID" : 12, "proc" : 77 })");
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyLowRateWPAN","result":true,"params":{"SID":13}})"), 0);
    EXPECT_EQ(attach.GetSID(), 12u);

    CReqLowRateWPANNotify notice;
    const auto notify = [&](const std::string& params) {
        const int status = Receive(notice, R"({"method":"client.notifyLowRateWPAN","params":)" + params + "}");
        EXPECT_EQ(status == 0, notice.out.error == kAccessoryRead) << params;
        return notice.out.error;
    };
    EXPECT_EQ(notify(R"({"error":"Existed","info":[{"ID":1}]})"), kAccessoryExisted);
    EXPECT_EQ(notify(R"({"error":"Other"})"), kAccessoryOther);
    EXPECT_EQ(notify(R"({"info":{"ID":1}})"), kAccessoryOther);
    EXPECT_EQ(notify(R"({"error":"?","info":[{"ID":1,"Type":"AlarmBell"}]})"), kAccessoryRead);
    EXPECT_NE(Receive(notice, R"({"method":"other","params":{"info":[{}]}})"), 0);
    EXPECT_EQ(notice.out.error, kAccessoryOther);
    EXPECT_EQ(notice.out.accessory.emType, WirelessDeviceType("AlarmBell"));

    WirelessSignalListInfo signals{};
    EXPECT_TRUE(ParseWirelessSignalList(Parse(R"({"info":{"SN":"s","Signal":4}})"), &signals));
    EXPECT_EQ(signals.count, 1);
    EXPECT_EQ(signals.items[0].signal, 4u);
    EXPECT_TRUE(ParseWirelessSignalList(Parse("{}"), &signals));
    EXPECT_EQ(signals.count, 0);
}

TEST(LowRateWPAN, ListsAccessoriesPageByPage)
{
    CReqLowRateWPANCodeIDList list;
    list.in.num = 2;
    for (const int start : {0, 0, 3}) {
        list.in.startIndex = start;
        EXPECT_EQ(Receive(list, R"({"result":true,"params":{"info":[{},null,{}]}})"), 0);
    }
    EXPECT_EQ(list.in.total, 3);
    ASSERT_EQ(list.out.value.size(), 6u);
    EXPECT_EQ(list.out.value[3].dwSize, sizeof(ListedAccessory));
    ExpectPacks(PackWirelessSignalQuery, R"({"startIndex":1,"num":2})");

    QX_WirelessDeviceInfo accessory{};
    EXPECT_TRUE(ParseWirelessDeviceInfo(Parse(R"({"IDH":1,"User":true,"Name":12})"), &accessory));
    EXPECT_FALSE(ParseWirelessDeviceInfo(Value(), &accessory));
    EXPECT_EQ(accessory.nID, MakeUInt64(1, 0));
    EXPECT_STREQ(accessory.szUser, "true");
    EXPECT_STREQ(accessory.szName, "");

    const int type = WirelessDeviceTypeFromText("WirelessRepeater"), mode = WirelessDeviceModeFromText("Polling");
    std::string text;
    WirelessDeviceTypeToText(&type, &text);
    WirelessDeviceModeToText(&type, &text);  // no mode has that number
    EXPECT_EQ(text, "WirelessRepeater");
    WirelessDeviceModeToText(&mode, &text);
    EXPECT_EQ(text, "Polling");
}

TEST(LowRateWPAN, ChangesAnAccessoryAsItWasListed)
{
    CReqLowRateWPANCodeIDList list;
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"info":[{"ID":7,"User":"somebody","SenseMethod":"GlassSensor",
                      "Type":"SmartLock","Own":1}]}})"),
              0);
    CReqLowRateWPANModify modify;
    modify.in.stuDevice = list.out.value[0];
    std::strcpy(modify.in.stuDevice.szName, "door");
    EXPECT_EQ(SentParams(modify)["info"], Parse(R"({"ID":7,"User":"somebody","SenseMethod":"GlassSensor",
                                                     "Type":"SmartLock","Own":1,"Name":"door"})"));
    EXPECT_EQ(TextOf(*std::make_unique<CReqLowRateWPANRemove>()), "");  // it names none
}

TEST(LowRateWPAN, FillsTheCallersDetails)
{
    CReqLowRateWPANGetAccessoryInfo request;
    EXPECT_EQ(Sent(request), R"(LowRateWPAN.getAccessoryInfo { "Condition" : { "SN" : null } })");
    const std::string answer = R"({"result":true,"params":{"Info":[{"RecordEnable":true,"SN":"a"},
                                   {"ExternalAlarmEnable":true,"ArmingWithoutPassword":true},{},{}]}})";
    EXPECT_NE(Receive(request, answer), 0);

    alignas(AccessoryDetailInfo) uint32_t older[12] = {16, 0, 0, 0, 9999};  // three entries of 16 bytes
    request.out.accessories = reinterpret_cast<AccessoryDetailInfo*>(older);
    request.out.capacity = 2;
    EXPECT_EQ(Receive(request, answer), 0);
    EXPECT_EQ(request.out.count, 2u);
    EXPECT_EQ(std::vector(older, older + 12), (std::vector<uint32_t>{16, 1, 0, 0, 16, 0, 1, 1, 0, 0, 0, 0}));
    older[0] = 0;
    EXPECT_NE(Receive(request, answer), 0);
    EXPECT_EQ(request.out.count, 0u);

    ExpectParses(ParseAccessoryDetail, R"({"Type":"CasePreventRemove","AreaNumber":[1,2],"Tamper":"ON"})");
}

TEST(LowRateWPAN, CopiesItsRecords)
{
    ExpectCopies(CopyAccessoryDetailInfo, CopyWirelessCodeIdListParam, CopyWirelessCodeIdNumInfo,
                 CopyWirelessWorkModeParam, CopyAccessoryStatusInfo, CopyAccessoryDetailListInfo,
                 CopyAccessoryDetailParam, CopyWirelessDeviceParam, CopyWirelessAttachRecord);
    AddedAccessory from, to;
    std::strcpy(from.stuDevice.szRoomNo, "r");
    from.stuDevice.nMaxCards = 5;
    CopyWirelessDeviceParam(&from, &to);
    EXPECT_STREQ(to.stuDevice.szRoomNo, "r");
    EXPECT_EQ(to.stuDevice.nMaxCards, 0u);
}
