// Gates, lanes and attendance.
#include "ktprotocolstack/access/ASGManager.h"
#include "ktprotocolstack/access/Attendance.h"
#include "ktprotocolstack/access/CentraMultiDoorCtrl.h"
#include "ktprotocolstack/access/EASAlarmInfo.h"
#include "ktprotocolstack/access/EASEnvMonitorData.h"
#include "ktprotocolstack/access/EASManager.h"
#include "ktprotocolstack/access/EASPhaseManager.h"
#include "ktprotocolstack/access/EASSystemStatus.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

TEST(Gates, ComesBack)
{
    Echo::ExpectAll<EASDeviceChannelInfo, EASSystemStatusInfo, EASAlarmInfo, EASChannelOriginalData, EASPhaseConfigInfo,
                    EASDeviceCapsInfo, EASChannelNotifyInfo, EASEnvMonitorNotifyInfo, EASAlarmNotifyInfo,
                    EASAlarmInfoParam, EASPhaseSyncParam>();
    Echo::ExpectAll<ASGConfigInfo, ASGConfigCapsInfo, CentraCheckNotifyInfo, CentraCheckResultParam,
                    AntiSubmarineRuleParam, InterLockRuleParam, AttendanceUserInfo, AttendanceStateInfo,
                    AttendanceOvertimeResult>();
}

TEST(Gates, SendsAndReads)
{
    ExpectRequests({
        {Try<CGetEASCaps>, "EASManager.getCaps", "null", R"({"SupportEASManager":true})"},
        {Try<CGetDeviceChannelInfo>, "EASManager.getDeviceChannelnfo", R"({"Info":[{"DeviceChannel":1}]})",
         R"({"Info":[{"DeviceChannel":1,"SN":"s","DetectChannelInfo":[{"Name":"n","DetectChannel":2}]}]})", "{}"},
        {Try<CGetDeviceCaps>, "EASManager.getDeviceCaps", "null",
         R"({"Info":[{"DeviceChannel":1,"Caps":{"SupportLedColor":true,"AlarmInfoCaps":["AlarmCount"],)"
         R"("SoundCaps":{"ToneNum":3,"VolumeMin":1,"VolumeMax":2}}}]})"},
        {Try<CGetEASSystemStatus>, "EASSystemStatus.getSystemStatus", R"({"Info":[{"DeviceChannel":1}]})",
         R"({"Info":[{"DeviceChannel":1,"PowerFrequency":50,"PowerVoltage":230}]})"},
        {Try<CGetEASDevAlarmInfo>, "EASAlarmInfo.getAlarmInfo", R"({"Info":[{"DeviceChannel":1,"Type":["a","b"]}]})",
         R"({"Info":[{"Type":"a","AlarmData":{"AlarmCount":3,"FalseAlarmCount":[1,2]}}]})", "{}"},
        {Try<CStartPhaseSync>, "EASPhaseManager.startPhaseSync", R"({"Info":[{"DeviceChannel":1,"SyncMode":2}]})"},
        {Try<CSetPhaseConfig>, "EASPhaseManager.setPhaseConfig", R"({"Info":[{"DeviceChannel":1,"PhaseValue":2}]})"},
        {Try<CGetPhaseConfig>, "EASPhaseManager.getPhaseConfig", "null",
         R"({"Info":[{"DeviceChannel":1,"PhaseValue":2,"SyncMode":3,"SequenceSection":[{"Start":1,"Length":2}]}]})"},
        {Try<CDetachEASManager>, "EASManager.detachDeviceChannelInfo", R"({"SID":7})"},
        {Try<CDetachEASEnvMonitorData>, "EASEnvMonitorData.detachEnvMonitorData", R"({"SID":7})"},
        {Try<CDetachEASDevAlarmInfo>, "EASAlarmInfo.detachAlarmInfo", R"({"SID":7})"},
        {Try<CDetachEASPhaseConfig>, "EASPhaseManager.detachPhaseConfig", R"({"SID":7})"},
        {Try<CASGManagerGetConfig>, "ASGManager.getConfig", "null",
         R"({"MainBoard":{"PassMode":9,"GateType":23,"ChannelWidth":4,"VoiceList":[{"VoiceID":3}]}})"},
        {Try<CASGManagerClearStatistics>, "ASGManager.clearStatistics", R"({"ClearPassNum":true})"},
        {Try<CASGManagerGetConfigCaps>, "ASGManager.getConfigCaps", "null",
         R"({"SupportVoiceList":true,"SupportGateMaterial":true})"},
        {Try<CDetachCheckCentraMultiDoorCtrl>, "CentraMultiDoorCtrl.detachCheck", R"({"SID":7})"},
        {Try<CSetCheckResultByCentra>, "CentraMultiDoorCtrl.setCheckResultByCentra",
         R"({"CentraCheckResp":{"Action":1,"TransID":"t","AntiSumarine":{"Result":2},"InterLock":{"Result":3}}})",
         R"({"ErrorCode":5})"},
        {Try<CSetAntiSubmarineRuleCfg>, "CentraMultiDoorCtrl.setAntiSubmarineRuleCfg",
         R"({"Rule":{"ForceExec":{"ReaderIDs":[]},"WeakExec":{"ReaderIDs":["a","b"]}}})"},
        {Try<CSetInterLockRule>, "CentraMultiDoorCtrl.setInterLockRule",
         R"({"NetInterLockRule":{"ForceExec":{"DoorChannels":[1]},"WeakExec":{"DoorChannels":[2]}}})"},
        {Try<CSetInterLockRule>, "CentraMultiDoorCtrl.setInterLockRule",
         R"({"NetInterLockRule":{"ForceExec":{"DoorChannels":[]},"WeakExec":{"DoorChannels":[]}}})"},
        {Try<CReqAttendanceAddUser>, "Attendance.addUser",
         R"({"userInfo":{"UserID":"u","UserName":"","CardNo":"","Authority":0,"Password":"","PhotoLength":0,)"
         R"("ClassNumber":"","PhoneNumber":"","CardType":1}})"},
        {Try<CReqAttendanceDelUser>, "Attendance.delUser", R"({"UserID":"u"})"},
        {Try<CReqAttendanceGetUser>, "Attendance.getUser", R"({"UserID":"u"})", R"({"userInfo":{"UserName":"n"}})"},
        {Try<CReqAttendanceFindUser>, "Attendance.findUser", R"({"offset":1,"count":2})",
         R"({"total":57,"userInfo":[]})", R"({"total":57})"},
    });
    ExpectParses(ParseAttendanceState, R"({"state":2})");
    ExpectPacks(PackAttendanceOvertimeResult,
                R"({"Type":1,"UserID":"u","UserName":"n","RemainingOvertimeLimit":1.5,"Result":true})");

    CReqAttendanceModifyUser modify;
    modify.in.stuUserInfo.nCardType = 4294967295u;
    EXPECT_EQ(Parse(TextOf(modify))["params"]["userInfo"]["CardType"].asInt(), -1);
    CASGManagerSetConfig gate;
    gate.in.emPassMode = gate.in.emWorkMode = gate.in.stuVoiceList[0].nVoiceID = -1;
    gate.in.nVoiceListNum = 1;
    for (const int type : {21, 22, -1}) {
        gate.in.emGateType = type;
        const Value board = Parse(TextOf(gate))["params"]["MainBoard"];
        EXPECT_EQ(board.isMember("GateType"), type == 21);
        EXPECT_FALSE(board.isMember("PassMode"));
        EXPECT_FALSE(board.isMember("WorkMode"));
        EXPECT_EQ(board["VoiceList"], Parse(R"([{"DirectionIndication":0}])"));
    }
}

TEST(Gates, FillsTheCallersArrays)
{
    std::vector<AttendanceUserInfo> users(2);
    CReqAttendanceFindUser find;
    find.out.nMaxUserCount = 2;
    find.out.pstuUserInfo = users.data();
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{"userInfo":[{"UserID":"1"},{"UserID":"2"},{}]}})"), 0);
    EXPECT_EQ(find.out.nRetUserCount, 2);
    EXPECT_STREQ(users[1].szUserID, "2");
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{"userInfo":{}}})"), QX_ERROR_ANSWER);

    std::vector<EASChannelOriginalData> channels(2);
    channels[1].nOriginalDataNum = 9;
    EASOriginalDataChannel asked[] = {{1, 2, {}}};
    CGetEASChannelOriginalData data;
    data.in.nChannelNum = 1;
    EXPECT_EQ(TextOf(data), "");
    data.in.pstuChannel = asked;
    EXPECT_EQ(Parse(TextOf(data))["params"], Parse(R"({"Info":[{"DeviceChannel":1,"DetectChannel":2}]})"));
    data.out = {sizeof data.out, 2, channels.data(), 0};
    EXPECT_EQ(Receive(data, R"({"result":true,"params":{"Info":[{"OriginalData":[{"Data":[5,6]}]}]}})"), 0);
    EXPECT_EQ(data.out.nRetChannelNum, 1);
    EXPECT_EQ(channels[0].stuOriginalData[0].nData[1], 6);
    EXPECT_EQ(channels[1].nOriginalDataNum, 0);

    EASSequenceSection section{3, 4, {}};
    CSetPhaseConfig phase;
    phase.in.nChannelNum = -1;
    phase.in.stuChannel[0].pstuSequenceSection = phase.in.stuChannel[1].pstuSequenceSection = &section;
    phase.in.stuChannel[0].nSequenceSectionNum = 1;
    const Value info = Parse(TextOf(phase))["params"]["Info"];
    EXPECT_EQ(info.size(), 64u);
    EXPECT_EQ(info[0]["SequenceSection"], Parse(R"([{"Start":3,"Length":4}])"));
    EXPECT_EQ(info[1]["SequenceSection"], Value(arrayValue));
    EXPECT_FALSE(info[2].isMember("SequenceSection"));
}

// Notifications of other subscriptions do not count.
TEST(Gates, WatchesOneSubscription)
{
    CAttachCheckCentraMultiDoorCtrl doors;
    doors.in.nAction = 2;
    EXPECT_EQ(Sent(doors), R"(CentraMultiDoorCtrl.attachCheck { "Filter" : { "Action" : 2 } })");
    const std::string notice = R"({"method":"client.notifyCentraMultiDoorCtrlCheck","params":{"SID":7,"Req":)"
                               R"({"Action":1,"TransID":"t","InterLock":{"DoorChannel":3}}}})";
    EXPECT_EQ(Receive(doors, notice), 0);
    EXPECT_EQ(doors.GetSID(), 7u);
    EXPECT_TRUE(doors.IsNotified());
    EXPECT_EQ(doors.GetResultState(), 0);
    EXPECT_EQ(doors.out.nDoorChannel, 3u);
    EXPECT_EQ(Receive(doors, R"({"result":true,"params":{"SID":9}})"), 0);
    doors.out.nDoorChannel = 0;
    EXPECT_EQ(Receive(doors, notice), QX_ERROR_ANSWER);
    EXPECT_NE(Receive(doors, R"({"result":false,"params":{"SID":7}})"), 0);
    EXPECT_EQ(doors.GetSID(), 9u);
    EXPECT_EQ(doors.out.nDoorChannel, 0u);

    CAttachEASPhaseConfig phase;
    const std::string start = R"({"method":"client.notifyEASPhaseManager","params":{"Info":[)";
    EXPECT_EQ(Receive(phase, start + R"({},{"SequenceSection":[{"Start":1},{"Start":2}]}]}})"), 0);
    ASSERT_EQ(phase.out.stuPhase[1].nSequenceSectionNum, 2);
    EXPECT_EQ(phase.out.stuPhase[1].pstuSequenceSection[1].nStart, 2u);
    EXPECT_EQ(Receive(phase, start + "{}]}}"), 0);
    EXPECT_FALSE(phase.out.stuPhase[1].pstuSequenceSection);

    CAttachEASDevAlarmInfo alarms;
    alarms.in.nChannelNum = alarms.in.stuChannel[0].nTypeNum = 1;
    EXPECT_EQ(Parse(TextOf(alarms))["params"], Parse(R"({"Info":[{"DeviceChannel":0,"Type":[""]}]})"));
    EXPECT_EQ(Receive(alarms, start + "{}]}}"), QX_ERROR_ANSWER);
    const std::string alarm = R"({"method":"client.notifyEASAlarmInfo","params":{"Info":[{"AlarmData":)";
    EXPECT_EQ(Receive(alarms, alarm + R"({"AlarmCount":4}}]}})"), 0);
    EXPECT_EQ(Receive(alarms, alarm + "{}}]}}"), 0);
    EXPECT_EQ(alarms.out.stuAlarm[0].nAlarmCount, 0u);
    CAttachEASEnvMonitorData environment;
    EXPECT_EQ(Receive(environment, R"({"method":"client.notifyEASEnvMonitorData","params":{"Info":[)"
                                   R"({"EnvMonitorData":[{"Signal":[1,2],"Std":[3]}]}]}})"),
              0);
    EXPECT_EQ(environment.out.stuChannel.at(0).stuEnvMonitorData.at(0).nDataNum, 2);
    EXPECT_EQ(environment.out.stuChannel[0].stuEnvMonitorData[0].nStd[0], 3u);
    CAttachDeviceChannelInfo channels;
    EXPECT_EQ(Receive(channels, R"({"method":"client.notifyEASDeviceChannelInfo","params":{"Info":[{"SN":"s"}]}})"), 0);
    EXPECT_STREQ(channels.out.stuChannelInfo.at(0).szSN, "s");
}
