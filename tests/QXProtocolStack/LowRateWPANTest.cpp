#include "QXProtocolStack/LowRateWPAN.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(LowRateWPAN, ChangesTheList)
{
    CReqLowRateWPANInstance instance;
    EXPECT_EQ(Sent(instance), "LowRateWPAN.factory.instance");
    CReqLowRateWPANDestroy destroy;
    EXPECT_EQ(Sent(destroy), "LowRateWPAN.destroy");
    CReqLowRateWPANRemoveAll removeAll;
    EXPECT_EQ(Sent(removeAll), "LowRateWPAN.removeAll");

    QX_WirelessDeviceParam device{sizeof(device), {sizeof(device.stuDevice), 0x100000002, QX_WIRELESS_DEVICE_DEFENCE}};
    device.stuDevice.bEnable = 1;
    device.stuDevice.nChannel = -3;
    device.stuDevice.emMode = QX_WIRELESS_MODE_POLLING;
    device.stuDevice.emSenseMethod = QX_WIRELESS_SENSE_GAS_SENSOR;
    device.stuDevice.nTaskID = 5;
    strcpy(device.stuDevice.szUser, "7");
    strcpy(device.stuDevice.szSN, "SN1");
    strcpy(device.stuDevice.szRoomNo, "101");
    memset(device.stuDevice.szName, 'n', sizeof(device.stuDevice.szName));
    CReqLowRateWPANAdd add;
    CReqLowRateWPANModify modify;
    CopyWirelessDeviceParam(&device, &add.in);
    CopyWirelessDeviceParam(&device, &modify.in);
    const std::string name(63, 'n');
    EXPECT_EQ(Sent(add), "LowRateWPAN.add { \"info\" : { \"Channel\" : -3, \"ID\" : 2, \"IDH\" : 1, \"Name\" : \"" +
                             name +
                             "\", \"RoomNo\" : \"101\", \"SN\" : \"SN1\", \"SenseMethod\" : \"GasSensor\", "
                             "\"TaskID\" : 5, \"Type\" : \"Defence\" } }");
    EXPECT_EQ(Sent(modify),
              "LowRateWPAN.modify { \"info\" : { \"Enable\" : true, \"ID\" : 2, \"IDH\" : 1, "
              "\"Mode\" : \"Polling\", \"Name\" : \"" +
                  name +
                  "\", \"RoomNo\" : \"101\", \"SN\" : \"SN1\", \"SenseMethod\" : \"GasSensor\", "
                  "\"TaskID\" : 5, \"Type\" : \"Defence\", \"User\" : \"7\" } }");
    EXPECT_EQ(Receive(add, "{}"), -1);

    modify.in.stuDevice.bEnable = 2;
    modify.in.stuDevice.emType = QX_WIRELESS_DEVICE_SMART_LOCK;
    EXPECT_NE(Sent(modify).find(R"("Enable" : false)"), std::string::npos);
    EXPECT_NE(Sent(modify).find(R"("Type" : "SmartLock")"), std::string::npos);
    // What it does not know, such as a newer detector, keeps what it is.
    modify.in.stuDevice.emType = modify.in.stuDevice.emSenseMethod = modify.in.stuDevice.emMode = 0;
    for (const char* member : {"Type", "SenseMethod", "Mode"})
        EXPECT_EQ(Sent(modify).find(member), std::string::npos) << Sent(modify);

    CReqLowRateWPANRemove remove;
    const QX_WirelessDeviceRemoveParam gone{sizeof(gone), 0x100000002, "SN1"};
    CopyWirelessDeviceRemoveParam(&gone, &remove.in);
    EXPECT_EQ(Sent(remove), "LowRateWPAN.remove { \"ID\" : 2, \"IDH\" : 1, \"SN\" : \"SN1\" }");
}

TEST(LowRateWPAN, CountsAccessories)
{
    CReqLowRateWPANCodeIDNum number;
    EXPECT_EQ(Sent(number), "LowRateWPAN.getCodeIDNum");
    EXPECT_EQ(Receive(number, R"({"result":true,"params":{"totalNum":6}})"), 0);
    EXPECT_EQ(number.out.nTotalNum, 6);
}

TEST(LowRateWPAN, ListsAccessories)
{
    EXPECT_TRUE(Echo::Of<QX_WirelessDeviceInfo>());
    CReqLowRateWPANCodeIDList list;
    list.in = {sizeof(list.in), 10, 3, 0, nullptr};
    EXPECT_EQ(Sent(list), "LowRateWPAN.getCodeIDList { \"num\" : 3, \"startIndex\" : 10 }");
    const std::string answer =
        R"({"result":true,"params":{"info":[{"ID":2,"IDH":1,"Type":"smartlock","Mode":"Polling","MaxPwd":4,)"
        R"("User":"12345678"},{"ID":2,"Type":5,"Mode":"normal"},{},{},{}]}})";
    EXPECT_EQ(Receive(list, answer), 0);
    EXPECT_EQ(list.in.nReturnedNum, 5);
    ASSERT_EQ(list.out.value.size(), 3u);
    const QX_WirelessDeviceInfo& lock = list.out.value[0];
    EXPECT_EQ(lock.dwSize, sizeof(lock));
    EXPECT_EQ(lock.nID, 0x100000002u);
    EXPECT_EQ(lock.emType, QX_WIRELESS_DEVICE_SMART_LOCK);
    EXPECT_EQ(lock.emMode, QX_WIRELESS_MODE_POLLING);
    EXPECT_EQ(lock.nMaxPasswords, 4u);
    EXPECT_STREQ(lock.szUser, "1234567");
    EXPECT_EQ(list.out.value[1].nID, 0u);
    EXPECT_EQ(list.out.value[1].emMode, 0);
    list.in.nWantedNum = -1;
    EXPECT_EQ(Receive(list, answer), 0);
    EXPECT_TRUE(list.out.value.empty());
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"info":"none"}})"), 0);
    EXPECT_TRUE(list.out.value.empty());
    ExpectSturdy<CReqLowRateWPANCodeIDList>(answer);
}

TEST(LowRateWPAN, ListsSignals)
{
    EXPECT_TRUE(Echo::Of<QX_WirelessDeviceSignalInfo>());
    CReqLowRateWPANGetWirelessDevSignal list;
    list.in.nWantedNum = 2;
    EXPECT_EQ(Sent(list), "LowRateWPAN.getWirelessDevSignal { \"num\" : 2, \"startIndex\" : 0 }");
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"info":[{"SN":"a","Signal":80},{"SN":"b","Signal":-5}]}})"), 0);
    ASSERT_EQ(list.out.value.size(), 2u);
    EXPECT_STREQ(list.out.value[0].szSN, "a");
    EXPECT_EQ(list.out.value[0].nSignal, 80u);
    EXPECT_EQ(list.out.value[1].nSignal, 0u);
}

TEST(LowRateWPAN, HearsOfChanges)
{
    EXPECT_TRUE(Echo::Of<WirelessNotice>());
    CReqLowRateWPANAttach attach;
    EXPECT_EQ(Sent(attach), "LowRateWPAN.attach");
    EXPECT_EQ(Receive(attach, R"({"result":false,"params":{"SID":5}})"), -1);
    EXPECT_EQ(Receive(attach, R"({"result":true})"), -1);
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.out.nSID, 7u);
    CReqLowRateWPANDetach detach;
    detach.in.value = 7;
    EXPECT_EQ(Sent(detach), "LowRateWPAN.detach { \"SID\" : 7 }");

    const struct
    {
        const char* params;
        int error;
        uint64_t id;
        int type, enable;
    } cases[] = {
        {R"({"SID":7,"error":"ALREADYexist","info":[{"IDH":1,"Type":"SmartLock"}]})", 1, 0x100000000, 0, 0},
        {R"({"SID":7,"error":"Other","info":[{"ID":3,"Type":"keyboard","Enable":true}]})", 2, 3, 1, 1},
        {R"({"SID":7,"error":"Fire"})", 0, 0, 0, 0},
    };
    for (const auto& test : cases) {
        CReqLowRateWPANAttach notice;
        EXPECT_EQ(Receive(notice, std::string(R"({"method":"client.notifyLowRateWPAN","params":)") + test.params + "}"),
                  0);
        EXPECT_EQ(notice.out.emError, test.error) << test.params;
        EXPECT_EQ(notice.out.stuDevice.dwSize, sizeof(notice.out.stuDevice));
        EXPECT_EQ(notice.out.stuDevice.nID, test.id) << test.params;
        EXPECT_EQ(notice.out.stuDevice.emType, test.type) << test.params;
        EXPECT_EQ(notice.out.stuDevice.bEnable, test.enable) << test.params;
    }
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyOther","params":{"SID":7}})"), -1);
}

TEST(LowRateWPAN, ReadsWhatSmartLocksHold)
{
    EXPECT_TRUE(Echo::Of<QX_WirelessCapsInfo>());
    CReqLowRateWPANGetCaps caps;
    EXPECT_EQ(Sent(caps), "LowRateWPAN.getCaps { \"ModuleType\" : \"SmartLock\" }");
    strcpy(caps.in.szSNs[0], "a");
    memset(caps.in.szSNs[2], 'c', sizeof(caps.in.szSNs[2]));
    EXPECT_EQ(Sent(caps), "LowRateWPAN.getCaps { \"ModuleSNList\" : [ \"a\", null, \"" + std::string(32, 'c') +
                              "\" ], \"ModuleType\" : \"SmartLock\" }");
    const std::string answer =
        R"({"result":true,"params":{"ModuleCaps":{"SmartLocker":[{"MaxFpAmount":1,"MaxPwdAmount":2,"MaxCardAmount":3}]}}})";
    EXPECT_EQ(Receive(caps, R"({"result":true})"), -1);
    EXPECT_EQ(Receive(caps, answer), 0);
    EXPECT_EQ(caps.out.nSmartLockerNum, 1);
    EXPECT_EQ(caps.out.stuSmartLockers[0].nMaxPasswords, 2u);

    CReqLowRateWPANGetCaps other;
    other.in.nModuleType = 1;
    EXPECT_EQ(Sent(other), "LowRateWPAN.getCaps");
    EXPECT_EQ(Receive(other, answer), 0);
    EXPECT_EQ(other.out.nSmartLockerNum, 0);
}

TEST(LowRateWPAN, AnAnswerWithoutAListLeavesTheNumber)
{
    CReqLowRateWPANCodeIDList request;
    request.in.nReturnedNum = 7;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"info":5}})"), 0);
    EXPECT_EQ(request.in.nReturnedNum, 7);
}
