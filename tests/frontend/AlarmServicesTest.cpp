#include <gtest/gtest.h>

#include "QXProtocolStack/AccessControlManager.h"
#include "QXProtocolStack/AnalogAlarm.h"
#include "QXProtocolStack/DevComm.h"
#include "QXProtocolStack/ExAlarm.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Manager.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;

namespace {

class AlarmServices : public testing::Test
{
protected:
    void SetUp() override
    {
        ASSERT_EQ(manager.Startup(2), QX_OK);
        const QX_LoginParam in{sizeof(in), "127.0.0.1", device.Port(), "admin", "secret"};
        QX_LoginResult out{sizeof(out)};
        handle = manager.GetDeviceFunMdl()->Login(&in, &out);
    }
    void TearDown() override { EXPECT_EQ(manager.Cleanup(), QX_OK); }

    CManager& manager = CManager::Instance();
    StandInDevice device;
    QX_HANDLE handle = 0;
};

enum How
{
    Good,
    Without,  // a record, or what it has to hold
};

struct Operation
{
    const char* method;
    const char* answer;
    const char* sent;  // what the parameters begin with
    int incomplete;    // the error for what is missing
    int (*run)(CAlarmFunMdl& alarm, CDevice* device, How how);
};

const Operation kOperations[] = {
    {"alarm.getChannelsState", R"({"states":{"In":[true,false,true]}})", R"({ "condition" : { "Type" : "AlarmIn" } })",
     QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         int32_t states[2]{};
         QX_ChannelsStateInfo info{sizeof(info), QX_ALARM_CHANNELS_ALARM_IN, 2, 0, how == Good ? states : nullptr};
         const int status = alarm.GetChannelsState(device, &info, 0);
         EXPECT_EQ(info.nInputNum, status == QX_OK ? 3 : 0);
         EXPECT_EQ(states[0], status == QX_OK);
         return status;
     }},
    {"alarm.getExAlarmChannels", R"({"in":[]})", "", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         QX_ExAlarmChannelItem inputs[1]{{sizeof(inputs[0])}};
         QX_ExAlarmChannelsInfo info{sizeof(info), 1, 0, how == Good ? inputs : nullptr};
         return alarm.GetExAlarmChannels(device, &info, 0);
     }},
    {"alarm.getBypassMode", R"({"modes":{"Local":["Normal","Bypass"]}})", R"({ "channels" : { "Local" : [ 3, 4 ] } })",
     QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const int32_t channels[] = {3, 4};
         int32_t modes[2]{};
         QX_BypassModeInfo info{sizeof(info), 2, channels, 0, nullptr, how == Good ? modes : nullptr};
         const int status = alarm.GetBypassMode(device, &info, 0);
         EXPECT_EQ(modes[1], status == QX_OK ? QX_BYPASS_MODE_BYPASS : 0);
         return status;
     }},
    {"alarm.getActivateDefenceArea", R"({"defenceAreas":[{"Channel":7,"ActivationTime":1}]})", "", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         QX_ActivatedDefenceArea areas[1]{{sizeof(areas[0])}};
         QX_ActivateDefenceAreaInfo info{sizeof(info), 1, 0, how == Good ? areas : nullptr};
         const int status = alarm.GetActivateDefenceArea(device, &info, 0);
         EXPECT_EQ(areas[0].nChannel, status == QX_OK ? 7 : 0);
         return status;
     }},
    {"commPort.getDeviceCount", R"({"count":6})", R"({ "type" : "AlarmKeyboard" })", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         QX_DeviceCountInfo info{how == Good ? unsigned(sizeof(info)) : 0};
         const int status = alarm.GetDeviceCount(device, &info, QX_STATE_ALARM_KEYBOARD_NUM, 0);
         EXPECT_EQ(info.nDeviceNum, status == QX_OK ? 6 : 0);
         return status;
     }},
    {"alarmSubSystem.getActiveStatus", R"({"active":true})", "", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         QX_SubSystemActiveParam info{sizeof(info), 3};
         const int status = alarm.GetSubSystemActiveStatus(device, how == Good ? &info : nullptr, 0);
         EXPECT_EQ(info.bActive, status == QX_OK);
         return status;
     }},
    {"alarm.getSubSystem", R"({"State":["active"]})", "", QX_ERROR_HANDLE,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         QX_SubSystemStateInfo info{sizeof(info)};
         const int status = alarm.GetSubSystemState(device, how == Good ? &info : nullptr, 0);
         EXPECT_EQ(info.emStates[0], status == QX_OK);
         return status;
     }},
    {"alarm.getFaultState", R"({"faultState":{"ConnectFault":true}})", R"({ "type" : [ "BellFault" ] })",
     QX_ERROR_HANDLE,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const QX_FaultStateParam in{sizeof(in), QX_FAULT_TYPE_BELL_FAULT};
         QX_FaultStateInfo out{sizeof(out)};
         const int status = alarm.GetFaultState(device, how == Good ? &in : nullptr, &out, 0);
         EXPECT_EQ(out.emConnectFault, status == QX_OK ? QX_FAULT_PRESENT : QX_FAULT_UNKNOWN);
         return status;
     }},
    {"alarm.getDefenceState", R"({"state":["Open"]})", R"({ "channel" : [ -1 ] })", QX_ERROR_HANDLE,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const QX_DefenceStateParam in{sizeof(in), -1};
         QX_DefenceStateInfo out{sizeof(out)};
         const int status = alarm.GetDefenceState(device, &in, how == Good ? &out : nullptr, 0);
         EXPECT_EQ(out.emStates[0], status == QX_OK ? QX_DEFENCE_STATE_OPEN : 0);
         return status;
     }},
    {"alarm.startAlarmBell", "{}", R"({ "channel" : 2 })", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const QX_AlarmBellParam in{sizeof(in), 2};
         return alarm.StartAlarmBell(device, how == Good ? &in : nullptr, 0);
     }},
    {"alarm.stopAlarmBell", "{}", R"({ "channel" : 2 })", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const QX_AlarmBellParam in{sizeof(in), 2};
         return alarm.StopAlarmBell(device, how == Good ? &in : nullptr, 0);
     }},
    {"alarm.setArmMode", "{}", R"({ "mode" : "Arming", "pwd" : ")", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const QX_SetArmModeParam in{sizeof(in), how == Good ? "1234" : nullptr, QX_ARM_MODE_ARM};
         EXPECT_EQ(alarm.SetArmMode(device, nullptr, 0), QX_ERROR_HANDLE);
         return alarm.SetArmMode(device, &in, 0);
     }},
    {"alarm.setBypassMode", "{}", R"({ "channels" : { "Extended" : [ 9 ] }, "mode" : "Isolated", "pwd" : ")",
     QX_ERROR_HANDLE,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const int32_t channels[] = {9};
         const QX_SetBypassModeParam in{sizeof(in), "1234", QX_BYPASS_MODE_ISOLATED,         0,
                                        nullptr,    1,      how == Good ? channels : nullptr};
         EXPECT_EQ(alarm.SetBypassMode(device, nullptr, 0), QX_ERROR_HANDLE);
         return alarm.SetBypassMode(device, &in, 0);
     }},
    {"alarmSubSystem.setActive", "{}", R"({ "active" : true })", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const QX_SubSystemActiveParam in{sizeof(in), 3, TRUE};
         return alarm.SetSubSystemActive(device, how == Good ? &in : nullptr, 0);
     }},
    {"alarm.setAlarmOut", "{}", R"({ "action" : "on", "channel" : 1 })", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         const QX_AlarmOutParam in{sizeof(in), 1, 1};
         return alarm.SetAlarmOut(device, how == Good ? &in : nullptr, 0);
     }},
    {"alarm.getAlarmCaps", R"({"caps":{"MaxDelay":50}})", "", QX_ERROR_PARAMETER,
     [](CAlarmFunMdl& alarm, CDevice* device, How how) {
         AlarmCapsInfo caps{sizeof(caps)};
         const int status = alarm.GetAlarmCaps(device, how == Good ? &caps : nullptr, 0);
         EXPECT_EQ(caps.nMaxDelay, status == QX_OK ? 50 : 0);
         return status;
     }},
};

}  // namespace

TEST_F(AlarmServices, WorkAndFail)
{
    CAlarmFunMdl& alarm = *manager.GetAlarmFunMdl();
    for (const Operation& operation : kOperations) device.Answer(operation.method, operation.answer);
    {
        const SessionCall session = manager.GetDeviceFunMdl()->CheckDevice(handle);
        for (const Operation& operation : kOperations) {
            SCOPED_TRACE(operation.method);
            device.ClearCalls();
            EXPECT_EQ(operation.run(alarm, session.Get(), Without), operation.incomplete);
            EXPECT_EQ(device.CallCount(operation.method), 0);
            EXPECT_EQ(operation.run(alarm, session.Get(), Good), QX_OK);
            const DeviceCall call = device.LastCall(operation.method);
            EXPECT_NE(call.object, 0u);
            if (*operation.sent) {
                EXPECT_TRUE(call.params.toCompactString().starts_with(operation.sent)) << call.text;
            }
            device.Refuse(operation.method, 1);
            EXPECT_NE(operation.run(alarm, session.Get(), Good), QX_OK);
            // The instance is closed on every path.
            const std::string service =
                std::string(operation.method).substr(0, std::string(operation.method).find('.'));
            EXPECT_TRUE(device.WaitForCall(service + ".destroy", 2));
        }
    }
    // A device that offers none of them.
    for (const Operation& operation : kOperations) device.Forget(operation.method);
    const QX_LoginParam in{sizeof(in), "127.0.0.1", device.Port(), "admin", "secret"};
    QX_LoginResult out{sizeof(out)};
    const SessionCall session = manager.GetDeviceFunMdl()->CheckDevice(manager.GetDeviceFunMdl()->Login(&in, &out));
    device.ClearCalls();
    for (const Operation& operation : kOperations)
        EXPECT_EQ(operation.run(alarm, session.Get(), Good), QX_ERROR_NOT_SUPPORTED) << operation.method;
    EXPECT_EQ(alarm.SetSilentAlarm(session.Get(), 0), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(alarm.GetExAlarmBoxCaps(session.Get(), 0, nullptr, 0), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(alarm.GetExAlarmCaps(session.Get(), nullptr, 0), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(alarm.GetAccessControlCaps(session.Get(), nullptr, 0), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(device.CallCount("alarm.factory.instance"), 0);
}

TEST_F(AlarmServices, ARefusedArmingTellsWhy)
{
    DeviceReply refusal = DeviceReply::Error(1);
    refusal.params = DeviceJson(R"({"detail":{"AlarmLink":[8]}})");
    device.Answer("alarm.setArmMode", refusal);
    const SessionCall session = manager.GetDeviceFunMdl()->CheckDevice(handle);
    const QX_SetArmModeExParam in{sizeof(in), QX_ARM_MODE_ARM, "1234", QX_ARM_PROFILE_AT_HOME};
    QX_ControlDeviceResult out{sizeof(out), "old", 5, {sizeof(out.stuArmDetail)}};
    EXPECT_EQ(manager.GetAlarmFunMdl()->SetArmModeEx(session.Get(), &in, &out, 0), QX_ERROR_FAILED);
    EXPECT_STREQ(out.szText, "");
    EXPECT_EQ(out.stuArmDetail.nAlarmLinkNum, 1);
    EXPECT_EQ(out.stuArmDetail.nAlarmLinks[0], 8);
    EXPECT_EQ(device.LastCall("alarm.setArmMode").params["profile"].asString(), "AtHome");
}

TEST_F(AlarmServices, RecordsThatEndBeforeTheirArraysLearnTheCount)
{
    device.Answer("alarm.getExAlarmChannels", R"({"in":[{},{},{},{},{}]})");
    device.Answer("alarm.getActivateDefenceArea", R"({"defenceAreas":[{},{},{}]})");
    const SessionCall session = manager.GetDeviceFunMdl()->CheckDevice(handle);
    QX_ExAlarmChannelsInfo channels{12, 2};
    EXPECT_EQ(manager.GetAlarmFunMdl()->GetExAlarmChannels(session.Get(), &channels, 0), QX_OK);
    EXPECT_EQ(channels.nInputNum, 5);
    QX_ActivateDefenceAreaInfo areas{12, 2};
    EXPECT_EQ(manager.GetAlarmFunMdl()->GetActivateDefenceArea(session.Get(), &areas, 0), QX_OK);
    EXPECT_EQ(areas.nLocalNum, 3);
}

TEST_F(AlarmServices, TellWhatTheyCanDo)
{
    device.Answer("alarm.getExAlarmBoxCaps", R"({"caps":{"AlarmIn":4}})");
    device.Answer("alarm.getExAlarmCaps");
    device.Answer("AnalogAlarm.getCaps");
    device.Answer("commPort.getNumberOfPorts", R"({"ports":2})");
    device.Answer("accessControlManager.getCaps", R"({"caps":{"AccessControlChannels":2,"SupportESD":true}})");
    device.Answer("devComm.getCaps", R"({"caps":{"Bus":"USB"}})");
    CAlarmFunMdl& alarm = *manager.GetAlarmFunMdl();
    const SessionCall session = manager.GetDeviceFunMdl()->CheckDevice(handle);
    ExAlarmBoxCapsInfo box{sizeof(box)};
    EXPECT_EQ(alarm.GetExAlarmBoxCaps(session.Get(), 5, &box, 0), QX_OK);
    EXPECT_EQ(device.LastCall("alarm.getExAlarmBoxCaps").params["channel"].asInt(), 5);
    EXPECT_EQ(box.nAlarmInNum, 4);
    const auto caps = MakeRecord<ExAlarmCapsInfo>();
    EXPECT_EQ(alarm.GetExAlarmCaps(session.Get(), caps.get(), 0), QX_OK);
    AnalogAlarmCapsInfo analog{sizeof(analog)};
    EXPECT_EQ(alarm.GetAnalogAlarmCaps(session.Get(), &analog, 0), QX_OK);
    int32_t ports = 0;
    EXPECT_EQ(alarm.GetCommPortCount(session.Get(), &ports, 0), QX_OK);
    EXPECT_EQ(ports, 2);
    EXPECT_EQ(alarm.GetCommPortCount(session.Get(), nullptr, 0), QX_ERROR_PARAMETER);
    AccessControlCapsInfo access{8};
    EXPECT_EQ(alarm.GetAccessControlCaps(session.Get(), &access, 0), QX_OK);
    EXPECT_EQ(std::pair(access.nChannelNum, access.bSupportESD), std::pair(2, 0));
    EXPECT_EQ(alarm.GetAccessControlCaps(session.Get(), nullptr, 0), QX_OK);
    EXPECT_EQ(alarm.GetDevCommCaps(session.Get(), 3, nullptr, 0), QX_ERROR_PARAMETER);
    DevCommCapsInfo module{};
    EXPECT_EQ(alarm.GetDevCommCaps(session.Get(), 3, &module, 0), QX_OK);
    EXPECT_STREQ(module.szBus, "USB");
    EXPECT_EQ(device.LastCall("devComm.factory.instance").params["channel"].asInt(), 3);
}
