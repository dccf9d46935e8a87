#include <thread>

#include "tests/api/LoggedIn.h"

using namespace std::chrono_literals;
using std::string;

namespace {

struct Notice
{
    QX_HANDLE session, attach;
    uint64_t id;
    string serialNumber;
    int error;
    bool operator==(const Notice&) const = default;
};

class Wireless : public LoggedInTest
{
protected:
    static void Report(QX_HANDLE session, QX_HANDLE attach, const QX_WirelessDeviceInfo* info, int32_t error,
                       uint64_t user)
    {
        reinterpret_cast<Reports<Notice>*>(user)->Add({session, attach, info->nID, info->szSN, error});
    }
    QX_HANDLE Attach(QX_WpanNotifyCallback callback, void* user, int waitTime = 0) const
    {
        const QX_WpanAttachParam in{sizeof(in), callback, reinterpret_cast<uint64_t>(user)};
        QX_SizeOnlyRecord out{sizeof(out)};
        return QX_AttachLowRateWPAN(session, &in, &out, waitTime);
    }
    void Notify(const string& params)
    {
        for (const uint32_t sid : device.Subscriptions("LowRateWPAN"))
            device.Notify(sid, params, "client.notifyLowRateWPAN");
    }
    int Query(int type, void* buffer, int size)
    {
        const QX_StateQueryParam in{sizeof(in), type};
        QX_StateQueryInfo out{sizeof(out), buffer, size};
        return ErrorOf(QX_QueryState(session, &in, &out, 0));
    }

    Reports<Notice> notices;
};

}  // namespace

TEST_F(Wireless, Notifies)
{
    const QX_HANDLE attach = Attach(Report, &notices);
    ASSERT_NE(attach, 0);
    Notify(R"({"info":[{"ID":5,"IDH":1,"SN":"A1"}],"error":"AlreadyExist"})");
    device.SetPacketSize(90);
    Notify(R"({"info":[{"ID":6,"SN":"A2"}]})");
    const std::vector<Notice> expected = {{session, attach, (uint64_t{1} << 32) + 5, "A1", 1},
                                          {session, attach, 6, "A2", 0}};
    EXPECT_EQ(notices.Wait(2), expected);

    const uint32_t sid = device.Subscriptions("LowRateWPAN").at(0);
    EXPECT_TRUE(QX_DetachLowRateWPAN(attach));
    ASSERT_TRUE(device.WaitForCall("LowRateWPAN.destroy"));
    EXPECT_EQ(device.LastCall("LowRateWPAN.detach").params["SID"].asUInt(), sid);
    EXPECT_EQ(device.LastCall("LowRateWPAN.detach").object, 0u);
    EXPECT_EQ(device.LastCall("LowRateWPAN.destroy").object, device.LastCall("LowRateWPAN.attach").object);
    EXPECT_EQ(ErrorOf(QX_DetachLowRateWPAN(attach)), QX_ERROR_HANDLE);
}

TEST_F(Wireless, SaysWhyItDoesNotAttach)
{
    const QX_WpanAttachParam in{sizeof(in), Report};
    const QX_WpanAttachParam empty{};
    QX_SizeOnlyRecord out{sizeof(out)}, nothing{0};
    for (const auto& [given, result] : {std::pair{&in, &nothing}, std::pair{&empty, &out},
                                        std::pair<const QX_WpanAttachParam*, QX_SizeOnlyRecord*>{nullptr, &out},
                                        std::pair<const QX_WpanAttachParam*, QX_SizeOnlyRecord*>{&in, nullptr}}) {
        EXPECT_EQ(QX_AttachLowRateWPAN(session, given, result, 0), 0);
        EXPECT_EQ(QX_GetLastError(), QX_ERROR_PARAMETER);
    }
    EXPECT_EQ(device.Calls().size(), 0u);

    const std::pair<DeviceReply, int> cases[] = {{DeviceReply::Error(1), QX_ERROR_FAILED},
                                                 {R"({"SID":0})", QX_ERROR_NOT_SUPPORTED},
                                                 {DeviceReply::Nothing(), QX_ERROR_TIMEOUT}};
    for (const auto& [reply, error] : cases) {
        device.Answer("LowRateWPAN.attach", reply);
        EXPECT_EQ(Attach(Report, &notices, error == QX_ERROR_TIMEOUT ? 300 : 0), 0);
        EXPECT_EQ(QX_GetLastError(), error);
        EXPECT_TRUE(device.WaitForCall("LowRateWPAN.destroy", device.CallCount("LowRateWPAN.attach")));
    }
    // A number that is taken: the first one goes on.
    device.Answer("LowRateWPAN.attach", R"({"SID":77})");
    EXPECT_NE(Attach(Report, &notices), 0);
    EXPECT_EQ(Attach(Report, &notices), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_SEND);
    EXPECT_EQ(device.CallCount("LowRateWPAN.detach"), 0);
    device.Notify(77, R"({"info":[{"SN":"A1"}]})", "client.notifyLowRateWPAN");
    EXPECT_EQ(notices.Wait(1).size(), 1u);
}

TEST_F(Wireless, CallbacksMayCallEverything)
{
    const auto callback = [](QX_HANDLE session, QX_HANDLE attach, const QX_WirelessDeviceInfo* info, int32_t,
                             uint64_t user) {
        const QX_WirelessDeviceRemoveParam param{sizeof(param), info->nID};
        const QX_ControlDeviceParam in{sizeof(in), QX_CONTROL_REMOVE_WIRELESS_DEVICE,
                                       const_cast<void*>(static_cast<const void*>(&param))};
        const BOOL removed = QX_ControlDevice(session, &in, nullptr, 0);
        if (info->nID == 2) QX_Logout(session);
        const BOOL detached = QX_DetachLowRateWPAN(attach);
        reinterpret_cast<Reports<std::pair<BOOL, BOOL>>*>(user)->Add({removed, detached});
    };
    device.Answer("LowRateWPAN.remove");
    for (const char* id : {"1", "2"}) {
        Reports<std::pair<BOOL, BOOL>> results;
        ASSERT_NE(Attach(callback, &results), 0);
        const string params = string(R"({"info":[{"ID":)") + id + "}]}";
        Notify(params);
        Notify(params);
        EXPECT_EQ(results.Wait(1), (std::vector{std::pair<BOOL, BOOL>{TRUE, *id == '1'}}));
        std::this_thread::sleep_for(50ms);
        EXPECT_EQ(results.Wait(0).size(), 1u);
    }
}

TEST_F(Wireless, NotifiesAgainAfterALoss)
{
    QX_LoginParam login = Param();
    login.bAutoReconnect = TRUE;
    session = Login(login);
    const QX_HANDLE attach = Attach(Report, &notices);
    ASSERT_NE(attach, 0);
    device.ClearCalls();
    device.ResetLinks();
    ASSERT_TRUE(device.WaitForCall("LowRateWPAN.attach"));
    while (device.Subscriptions("LowRateWPAN").empty()) std::this_thread::sleep_for(1ms);
    Notify(R"({"info":[{"ID":5,"SN":"A1"}]})");
    EXPECT_EQ(notices.Wait(1), (std::vector<Notice>{{session, attach, 5, "A1", 0}}));
}

TEST_F(Wireless, AddsAccessoriesOfOlderVersions)
{
    device.Answer("LowRateWPAN.add");
    for (const auto& [outer, inner, error] : {std::tuple{108, 100, QX_OK},
                                              {356, 348, QX_OK},
                                              {104, 100, QX_ERROR_PARAMETER},
                                              {360, 4, QX_ERROR_PARAMETER}}) {
        const QX_WirelessDeviceParam param{uint32_t(outer), {uint32_t(inner), uint64_t(outer)}};
        const auto cut = CutShort(param);
        const QX_ControlDeviceParam in{sizeof(in), QX_CONTROL_ADD_WIRELESS_DEVICE, cut.get()};
        EXPECT_EQ(ErrorOf(QX_ControlDevice(session, &in, nullptr, 0)), error) << outer;
        EXPECT_EQ(device.LastCall("LowRateWPAN.add").params["info"]["ID"].asInt() == outer, error == QX_OK) << outer;
    }
}

TEST_F(Wireless, States)
{
    device.Answer("LowRateWPAN.getCodeIDNum", R"({"totalNum":9})");
    QX_WirelessCodeIDNumInfo number{sizeof(number)};
    EXPECT_EQ(Query(QX_STATE_WIRELESS_CODE_ID_NUM, &number, sizeof(number)), QX_OK);
    EXPECT_EQ(number.nTotalNum, 9);

    device.Answer("LowRateWPAN.getCodeIDList", R"({"info":[{"SN":"A"},{"SN":"B"},{"SN":"C"}]})");
    device.Answer("LowRateWPAN.getWirelessDevSignal", R"({"info":[{"Signal":1},{"Signal":2},{"Signal":3}]})");
    for (const int wanted : {10, 2, 0, -1}) {
        const int filled = std::clamp(wanted, 0, 3);
        QX_WirelessDeviceInfo devices[4];
        QX_WirelessDeviceSignalInfo signals[4];
        for (int i = 0; i < 4; ++i) devices[i] = {sizeof(devices[0])}, signals[i] = {sizeof(signals[0])};
        QX_WirelessDeviceListParam page{sizeof(page), 5, wanted, 0, devices};
        EXPECT_EQ(Query(QX_STATE_WIRELESS_CODE_IDS, &page, sizeof(page)), QX_OK);
        EXPECT_EQ(page.nReturnedNum, 3);
        EXPECT_EQ(page.pRecords, devices);
        page.pRecords = signals;
        EXPECT_EQ(Query(QX_STATE_WIRELESS_DEVICE_SIGNALS, &page, sizeof(page)), QX_OK);
        EXPECT_EQ(page.nReturnedNum, 3);
        for (int i = 0; i < 4; ++i) {
            EXPECT_EQ(devices[i].szSN[0], i < filled ? 'A' + i : 0) << wanted;
            EXPECT_EQ(signals[i].nSignal, i < filled ? uint32_t(i) + 1 : 0) << wanted;
        }
    }
    EXPECT_EQ(device.LastCall("LowRateWPAN.getCodeIDList").params["startIndex"].asInt(), 5);

    for (const auto& [type, method] :
         {std::pair{QX_STATE_WIRELESS_CODE_ID_NUM, "LowRateWPAN.getCodeIDNum"},
          std::pair{QX_STATE_WIRELESS_CODE_IDS, "LowRateWPAN.getCodeIDList"},
          std::pair{QX_STATE_WIRELESS_DEVICE_SIGNALS, "LowRateWPAN.getWirelessDevSignal"}}) {
        QX_WirelessDeviceInfo device0{sizeof(device0)};
        QX_WirelessDeviceListParam page{sizeof(page), 0, 1, 0, &device0};
        device.Refuse(method);
        EXPECT_EQ(Query(type, &page, sizeof(page)), QX_ERROR_FAILED);
        page.dwSize = 0;
        EXPECT_EQ(Query(type, &page, sizeof(page)), QX_ERROR_PARAMETER);
        page.dwSize = 16;  // without an array
        EXPECT_EQ(Query(type, &page, sizeof(page)),
                  type == QX_STATE_WIRELESS_CODE_ID_NUM ? QX_ERROR_FAILED : QX_ERROR_PARAMETER);
    }
    EXPECT_TRUE(device.WaitForCall("LowRateWPAN.destroy", device.CallCount("LowRateWPAN.factory.instance")));
}

TEST_F(Wireless, WorkModes)
{
    const auto query = [&](void* buffer, int size, int type = 0, const char* serialNumber = "L1") {
        return ErrorOf(QX_QueryWPANConfig(session, type, serialNumber, buffer, size, 0, nullptr));
    };
    device.Answer("LowRateWPANConfig.getconfig", R"({"table":[{"Mode":"Clean"},{"Mode":"Outstanding"},{"Mode":"x"}]})");
    QX_AccessWorkModeConfig modes[4] = {{8, 1}, {8, 1}, {8, 1}, {8, 1}};
    EXPECT_EQ(query(modes, sizeof(modes)), QX_OK);
    EXPECT_EQ(device.LastCall("LowRateWPANConfig.getconfig").params.toCompactString(),
              "{ \"SN\" : \"L1\", \"name\" : \"AccessWorkMode\" }\n");
    for (int i = 0; i < 4; ++i) EXPECT_EQ(modes[i].emMode, (std::array{2, 5, 0, 0})[i]);
    // Elements of a later version.
    int32_t wide[9] = {12, 1, 1, 12, 1, 1, 12, 1, 1};
    EXPECT_EQ(query(wide, sizeof(wide)), QX_OK);
    EXPECT_EQ(std::vector<int32_t>(wide, wide + 9), (std::vector{12, 2, 1, 12, 5, 1, 12, 0, 1}));
    EXPECT_EQ(query(modes, 16), QX_ERROR_PARAMETER);  // too few
    device.Refuse("LowRateWPANConfig.getconfig");
    EXPECT_EQ(query(modes, sizeof(modes)), QX_ERROR_ANSWER);

    device.ClearCalls();
    uint32_t small[2] = {4};
    EXPECT_EQ(query(small, sizeof(small)), QX_ERROR_PARAMETER);
    for (const int size : {-1, 0, 3, 7}) EXPECT_EQ(query(modes, size), QX_ERROR_PARAMETER);
    EXPECT_EQ(query(nullptr, 8), QX_ERROR_PARAMETER);
    EXPECT_EQ(query(modes, 8, 1), QX_ERROR_PARAMETER);
    EXPECT_EQ(query(modes, 8, 0, nullptr), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);

    const QX_AccessWorkModeConfig wanted[] = {{8, 1}, {8, 0}, {8, 9}};
    int32_t options = -1;
    device.Answer("LowRateWPANConfig.setconfig", R"({"options":["NeedReboot"]})");
    EXPECT_TRUE(QX_SetupWPANConfig(session, 0, "L1", wanted, sizeof(wanted), 0, &options, nullptr));
    EXPECT_EQ(options, 2);
    EXPECT_EQ(device.LastCall("LowRateWPANConfig.setconfig").params["table"].toCompactString(),
              "[ { \"Mode\" : \"Normal\" }, {  }, {  } ]\n");
    device.Refuse("LowRateWPANConfig.setconfig");
    EXPECT_EQ(ErrorOf(QX_SetupWPANConfig(session, 0, "L1", wanted, sizeof(wanted), 0, &options, nullptr)),
              QX_ERROR_ANSWER);
    EXPECT_EQ(options, 0);
    EXPECT_EQ(ErrorOf(QX_SetupWPANConfig(session, 0, "L1", nullptr, 8, 0, nullptr, nullptr)), QX_ERROR_PARAMETER);
}

TEST_F(Wireless, SmartLockCaps)
{
    string locks = R"({"MaxFpAmount":3,"MaxPwdAmount":4,"MaxCardAmount":5})";
    for (int i = 1; i < 20; ++i) locks += ",{}";
    device.Answer("LowRateWPAN.getCaps", R"({"ModuleCaps":{"SmartLocker":[)" + locks + "]}}");
    const QX_WirelessCapsParam in{sizeof(in), 0, 0, {"L1", "", "L3"}};
    QX_WirelessCapsInfo out{sizeof(out)};
    QX_DevCapsParam param{sizeof(param), QX_DEV_CAPS_SMART_LOCK, &in, &out, 300};
    EXPECT_TRUE(QX_GetDevCaps(session, &param));
    EXPECT_EQ(out.nSmartLockerNum, 16);
    EXPECT_EQ(out.stuSmartLockers[0].nMaxCards, 5u);
    EXPECT_EQ(device.LastCall("LowRateWPAN.getCaps").params["ModuleSNList"].toCompactString(),
              "[ \"L1\", null, \"L3\" ]\n");
    // Nothing that was in the caller's record before is taken for the answer.
    const QX_WirelessCapsParam other{sizeof(other), 0, 1};
    param.pInParam = &other;
    EXPECT_TRUE(QX_GetDevCaps(session, &param));
    EXPECT_EQ(out.nSmartLockerNum, 0);
    param.pInParam = &in;
    // An older record takes what it has room for.
    QX_WirelessCapsInfo older{12};
    param.pOutParam = &older;
    EXPECT_TRUE(QX_GetDevCaps(session, &param));
    EXPECT_EQ(older.stuSmartLockers[0].nMaxPasswords, 4u);
    EXPECT_EQ(older.stuSmartLockers[0].nMaxCards, 0u);

    device.Answer("LowRateWPAN.getCaps", DeviceReply::Nothing());
    EXPECT_EQ(ErrorOf(QX_GetDevCaps(session, &param)), QX_ERROR_TIMEOUT);
    EXPECT_TRUE(device.WaitForCall("LowRateWPAN.destroy", 4));
    device.ClearCalls();
    older.dwSize = 0;
    EXPECT_EQ(ErrorOf(QX_GetDevCaps(session, &param)), QX_ERROR_PARAMETER);
    param.pOutParam = nullptr;
    EXPECT_EQ(ErrorOf(QX_GetDevCaps(session, &param)), QX_ERROR_PARAMETER);
    param.emType = 2;
    EXPECT_EQ(ErrorOf(QX_GetDevCaps(session, &param)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_GetDevCaps(session, nullptr)), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);
}
