#include "QXProtocolStack/EventStream.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <fstream>
#include <set>

#include "Json/Reader.h"
#include "QXProtocolStack/EventRows.h"
#include "Utils/EventNames.h"

using namespace QX_QORLIX;

namespace {

std::string Notification(const std::string& events)
{
    return R"({"method":"client.notifyEventStream","params":{"eventList":[)" + events + "]}}";
}

std::vector<EventStreamRecord> Receive(const std::string& text, const std::string& binary = "", int expected = 0)
{
    const std::string all = text + binary;
    const std::vector<char> exact(all.begin(), all.end());  // reading on is found
    CReqEventNotifyServerToClient request;
    EXPECT_EQ(request.DeserializeWithBinary(exact.data(), int(text.size()), int(binary.size())), expected) << text;
    return std::move(request.GetEventList());
}

std::vector<EventStreamRecord> ReceiveOne(const std::string& code, const std::string& data, const char* action)
{
    return Receive(
        Notification(R"({"Code":")" + code + R"(","Action":")" + action + R"(","Index":3,"Data":{)" + data + "}}"));
}

// One member of the record of an event.
template <class Record, class Member>
Member Get(const char* code, const char* data, Member Record::* member, const char* action = "Start")
{
    const auto events = ReceiveOne(code, data, action);
    if (events.size() != 1 || events[0].nDataSize != int(sizeof(Record))) {
        ADD_FAILURE() << code << " brings another record";
        return {};
    }
    return static_cast<const Record*>(events[0].pData)->*member;
}

constexpr const char* kCommon =
    R"("UTC":1719828000,"UTCMS":5,"RealUTC":1719828001,"EventID":9,"Name":"Gate","PTS":1.5)";
constexpr QX_TimeInfo kTime{32, 2024, 7, 1, 10, 0, 0, 5}, kReal{32, 2024, 7, 1, 10, 0, 1, 5}, kEpoch{32, 1970, 1, 1};
constexpr QX_DateTimeEx kTimeEx{2024, 7, 1, 10, 0, 0, 0, 1719828000}, kRealEx{2024, 7, 1, 10, 0, 1, 5, 1719828001};
constexpr QX_NetTime kNetTime{2024, 7, 1, 10};

struct Case
{
    template <class Record>
    Case(const char* code, const char* data, const Record& record)
        : code(code), data(data), record(reinterpret_cast<const char*>(&record), sizeof(record))
    {
    }
    Case(const char* code) : code(code), data("") {}

    std::string code, data, record;
};

// Records without gaps: they are compared byte by byte.
const std::vector<Case>& Cases()
{
    static const std::vector<Case> cases{
        {"VideoMotion"},
        {"VideoLoss"},
        {"VideoBlind"},
        {"RecordFailure"},
        {"AlarmExtended", "", QX_EventTimeInfo{36, kTime}},
        {"Emergency", "", QX_EventTimeInfo{36, kTime}},
        {"BatteryLowPower", "", QX_EventTimeInfo{36, kTime}},
        {"IPConflict", "", QX_EventTimeInfo{36, kTime}},
        {"MacConflict", "", QX_EventTimeInfo{36, kTime}},
        {"AlarmInputSourceSignal", "", QX_EventTimeInfo{36, kTime}},
        {"AlarmClear", "", QX_EventTimeInfo{36, kTime}},
        {"BellStatus", "", QX_EventTimeInfo{36, kTime}},
        {"PSTNBreakLine", "", QX_EventTimeInfo{36, kTime}},
        {"OpenDoorGroup", "", QX_EventTimeInfo{36, kTime}},
        {"HumanTumbleInside", "", kTime},
        {"DisableLockIn", "", kTime},
        {"DisableLockOut", "", kTime},
        {"AlarmLocal", R"("SenseMethod":"PassiveInfrared")", QX_AlarmLocalInfo{44, kTime, 1, 9}},
        {"StorageNotExist", R"("Group":"a")", QX_StorageNotExistInfo{100, "a", kTime}},
        {"StorageFailure", R"("Group":"a","Device":"b","Path":"c","Error":"RaidDegraded")",
         QX_StorageFailureInfo{428, "a", "b", "c", 6, kTime}},
        {"TemperatureAlarm", R"("Current":21.5,"Range":[20.5,45])",
         QX_TemperatureAlarmInfo{112, "Gate", 21.5, 20.5, 45, kTime}},
        {"FanSpeedAlarm", R"("Current":900,"Range":[1000,4000])",
         QX_FanSpeedAlarmInfo{112, "Gate", 900, 1000, 4000, kTime}},
        {"NetAbort", "", QX_NetAbortInfo{40, 3, kTime}},
        {"PowerFault", R"("PowerType":"backup","Fault":"Lost")", QX_PowerFaultInfo{44, 1, 0, kTime}},
        {"BatteryPower", R"("Percent":80,"Voltage":11.5,"Charging":true)", QX_BatteryPowerInfo{48, kTime, 80, 11.5, 1}},
        {"HumanInside", R"("Number":4)", QX_HumanInsideInfo{4, kTime}},
        {"AutoInspection", R"("StartTime":"2024-1-5 3:4:5","CheckResult":true)",
         QX_AutoInspectionInfo{72, kTime, {32, 2024, 1, 5, 3, 4, 5}, 1}},
        {"RadarHighSpeed", R"("Speed":120.5,"Plate":"AB 1")",
         QX_RadarHighSpeedInfo{kTimeEx, 120.5, "AB 1", 1, kRealEx}},
        {"PollingAlarm", "", QX_PollingAlarmInfo{kTimeEx, 1, kRealEx}},
        {"Upgrade", R"("State":"Downloading","Progress":7,"File":"f")", QX_UpgradeStateInfo{4, 7, "f"}},
        {"ArmModeChange", R"("Mode":"partarming","ID":5,"TriggerMode":"keyboard","UserCode":6)",
         QX_ArmModeChangeInfo{52, kTime, 3, 5, 2, 6}},
        {"BypassModeChange", R"("Extended":true,"Mode":"Isolated","ID":5,"TriggerMode":"Net")",
         QX_BypassModeChangeInfo{52, kTime, 1, 3, 5, 1}},
        {"DefenceStatusChange", R"("Status":"alarming")", QX_DefenceStatusChangeInfo{40, kTime, 4}},
        {"CIDEvent", R"("CID":"1130")", QX_CIDEventInfo{68, kTime, "1130"}},
        {"RCEmergencyCall", R"("AlarmType":"medical","Mode":"WirelessControl","ID":5)",
         QX_RCEmergencyCallInfo{48, 4, kTime, 2, 5}},
        {"ProfileAlarmTransmit",
         R"("SenseMethod":"PassiveInfrared","UserID":"u","DevSrcType":"SmartLock","AlarmType":"Duress")",
         QX_ProfileAlarmTransmitInfo{212, kTime, 1, "u", 3, 4, 1, kReal}},
        {"ModuleLost", R"("Type":"can","Addr":[7,8],"DevType":"t","Online":true,"SN":"s")",
         QX_ModuleLostInfo{1172, kTime, 3, 3, 2, {7, 8}, "t", 1, "s"}},
        {"WireLessDevLowPower", R"("LowPower":true,"ID":5,"Type":"AlarmBell","SN":"s","Percent":12.5)",
         QX_WirelessDevLowPowerInfo{1, kNetTime, 5, 5, "s", 12.5}},
        {"DefenceArmModeChange", R"("Mode":"Disarming")", QX_DefenceArmModeChangeInfo{2, 3, kTimeEx}},
        {"AlarmSubSystemStatus", R"("Status":"partarming","TriggerMode":"RemoteControl")",
         QX_SubSystemStatusInfo{6, kTimeEx, "Gate", 3, 3}},
        {"SensorAbnormal", R"("Status":"Offline","SenseMethod":"PassiveInfrared")",
         QX_SensorAbnormalInfo{0, 3, kTimeEx, 6, 1}},
        {"AlarmCutLine", "", QX_CutLineInfo{3, 1, kTimeEx}},
        {"WirelessLogInfo", R"("Type":2,"BinaryData":"b","LogInfo":"l")",
         QX_WirelessLogEventInfo{-1, 3, kTimeEx, 2, "b", "l"}},
        {"AccessControl",
         R"("Type":"exit","Status":1,"CardType":2,"Method":4,"CardNo":"c","Password":"p","ReaderID":"r","SnapURL":"u",
            "ErrorCode":16,"RecNo":17,"CardStatus":8,"SN":"s","UserID":"i","QRCode":"q","CallLiftFloor":"f",
            "CompanionCards":["1","2"],"CitizenIDNo":"n","CitizenName":"m","FaceCheck":21,"Section":"a","WorkClass":"w",
            "TestItems":3,"TestResult":{"HandValue":31,"LeftFootValue":32,"RightFootValue":33,"ESDResult":6})",
         QX_AccessControlInfo{2184, "Gate", kTime,      2, 1,   2,   5, "c",   "p", "r", "u", 16, 17, 1,  8,  "s", "i",
                              "q",  "f",    {"1", "2"}, 2, "n", "m", 1, kReal, 21,  "a", "w", 3,  31, 32, 33, 6}},
        {"AccessSnap", R"("Type":"Face","CardNo":"c","Password":"p","FtpUrl":"u","Numbers":2)",
         QX_AccessSnapInfo{436, 8, "c", "p", "u", 2, kTime}},
        {"AccessControlCardOperate",
         R"("ActionType":"remove","CardNo":"c","Result":0,"CredentialHolder":"h","UserType":4,"SN":"s","Index":5,
            "TaskID":6,"ErrorCode":17)",
         QX_CardOperateInfo{108, 3, "c", 0, "h", 4, "s", 5, 6, 17}},
        {"IDCardInfoCheck",
         R"("CitizenID":"c","IssueAuthority":"i","CitizenAddress":"a","BirthDay":"1980-02-03",
            "BeginValidTime":"2010-01-02","EndValidTime":"2030-01-02","LatestAddress":"l","ArgFS":4,"Sex":1)",
         QX_IDCardCheckInfo{
             1680, {}, kTime, "c", "Gate", "i", "a", {0, 1980, 2, 3}, {0, 2010, 1, 2}, {0, 2030, 1, 2}, "l", 4, 1}},
        {"LiftControlRequest", R"("Method":2,"UserID":"u","SrcAddr":"a")",
         QX_LiftControlRequestInfo{144, {}, kTime, 3, "u", "a"}},
        {"ChassisIntruded", R"("ReaderID":"r","SN":"s")", QX_ChassisIntrudedInfo{140, kTime, "r", 9, "s", 1, kReal}},
        {"DoorNotClosed", "", QX_DoorNotClosedInfo{204, "Gate", kTime, 9, 1, kReal}},
        {"BreakIn", "", QX_DoorNotClosedInfo{204, "Gate", kTime, 9}},
        {"RepeatEnter", R"("CardNo":"c")", QX_RepeatEnterInfo{200, "Gate", kTime, "c", 9}},
        {"Duress", R"("CardNo":"c","SN":"s","UserID":"u")",
         QX_DuressInfo{300, "Gate", "c", kTime, 9, "s", "u", 1, kReal}},
        {"DoorStatus", R"("Status":"openalways","SN":"s")", QX_DoorStatusEventInfo{332, kTime, 6, "s", 1, kReal}},
        {"LockStatus", R"("Status":"FakeLocked")", QX_LockStatusInfo{40, kTime, 4}},
        {"MaliciousAccessControl", R"("Method":"PWD","SN":"s")",
         QX_MaliciousAccessInfo{1, kTimeEx, 2, "s", 3, 1, kRealEx}},
        {"AccessControlBlacklist", R"("UserID":"u","CardNo":"c","CitizenIDNo":"n")",
         QX_BlocklistAccessInfo{3, "Gate", "u", "c", "n", kTimeEx, 1, kRealEx}},
        {"UnAuthorizedMaliciousSwip", R"("UserID":"u","CardNo":"c")",
         QX_UnauthorizedSwipeInfo{3, "Gate", "u", "c", kTimeEx}},
        {"QRCodeCheck", R"("QRCode":"q")", QX_QRCodeCheckInfo{9, kTimeEx, 1.5, "q"}},
        {"LockMode", R"("SN":"s","Mode":1)", QX_LockModeInfo{9, kTimeEx, 1.5, "s", 1}},
        {"LockRoomNumBind", R"("SN":"s","TaskID":5,"RoomNo":"r")",
         QX_LockRoomBindInfo{9, kTimeEx, 1.5, "s", "Gate", 5, "r"}},
        {"DoorClosedManually", "", QX_DoorClosedInfo{0, 9, 1.5, kTimeEx, 0, "Gate"}},
        {"DoorNotClosedLongTime", "", QX_DoorClosedInfo{0, 9, 1.5, kTimeEx, 0, "Gate"}},
        {"CallNoAnswered", R"("CallID":"c")", QX_CallNoAnsweredInfo{kTimeEx, "c", 1, 3}},
        {"Invite",
         R"("Caller":"Leader","Level":4,"RemoteDevice":{"Address":"a","Port":5,"ProtocolType":"hikvision",
            "UserName":"u","Password":"p"})",
         QX_InviteInfo{1496, 2, kTime, 4, "a", 5, 1, "u", "p", {}, 1, kReal}},
        {"IgnoreInvite", "", QX_IgnoreInviteInfo{72}},
        {"Hangup", R"("RoomNo":"r")", QX_HangupInfo{200, kTime, "r"}},
        {"VTStateUpdate", R"("State":"Busy","LongNumber":"l")", QX_StationStateInfo{64, kTime, 1, "l"}},
    };
    return cases;
}

}  // namespace

TEST(EventStream, DecodesEveryEvent)
{
    std::set<std::string> names;
    std::set<uint32_t> numbers{0x320B};  // no name leads to it
    for (const Case& test : Cases()) {
        names.insert(test.code);
        numbers.insert(uint32_t(CEventNameRegistry::Instance()->GetAlarmCode(test.code.c_str())));
        const auto events = ReceiveOne(test.code, kCommon + (test.data.empty() ? "" : "," + test.data), "Start");
        ASSERT_EQ(events.size(), 1u) << test.code;
        EXPECT_STREQ(events[0].szCode, test.code.c_str());
        EXPECT_EQ(events[0].dwSize, 64u);
        EXPECT_EQ(events[0].nIndex, 3);
        EXPECT_EQ(events[0].emAction, QX_EVENT_ACTION_START);
        ASSERT_EQ(events[0].nDataSize, int(test.record.size())) << test.code;
        EXPECT_EQ(events[0].pData != nullptr, test.record.size() > 0) << test.code;
        const char* bytes = static_cast<const char*>(events[0].pData);
        const size_t same = size_t(std::mismatch(test.record.begin(), test.record.end(), bytes).second - bytes);
        EXPECT_EQ(same, test.record.size()) << test.code << " differs at this byte";
    }
    names.insert({"StorageLowSpace", "Fingerprint"});  // below
    for (const auto rows : {kDeviceEvents, kPanelEvents, kAccessEvents, kIntercomEvents}) {
        for (const EventRow& row : rows) {
            EXPECT_TRUE(row.szName ? names.contains(row.szName) : numbers.contains(row.nNumber))
                << (row.szName ? row.szName : std::to_string(row.nNumber)) << " is not tested";
        }
    }
}

TEST(EventStream, ReadsWhatDevicesLeaveOutOrSendOtherwise)
{
    using Low = QX_StorageLowSpaceInfo;
    EXPECT_EQ(Get("StorageLowSpace", R"("Total":1.5e12)", &Low::nTotal), 1500000000000u);
    EXPECT_EQ(Get("StorageLowSpace", R"("Total":-1)", &Low::nTotal), 0u);
    EXPECT_EQ(Get("StorageLowSpace", R"("Free":1e30)", &Low::nFree), UINT64_MAX);
    EXPECT_EQ(Get("StorageLowSpace", R"("Percent":90)", &Low::nPercent), 90);
    EXPECT_EQ(Get("StorageLowSpace", "", &Low::stuUTC).nYear, 1970);

    EXPECT_EQ(Get("AlarmLocal", "", &QX_AlarmLocalInfo::emSenseMethod), 0);
    EXPECT_EQ(Get("AlarmLocal", R"("SenseMethod":"x")", &QX_AlarmLocalInfo::emSenseMethod), -1);
    EXPECT_EQ(Get("AlarmLocal", R"("SenseMethod":5)", &QX_AlarmLocalInfo::emSenseMethod), -1);
    EXPECT_EQ(Get("ProfileAlarmTransmit", R"("SenseMethod":5)", &QX_ProfileAlarmTransmitInfo::emSenseMethod), 0);
    EXPECT_EQ(Get("SensorAbnormal", "", &QX_SensorAbnormalInfo::emSenseMethod), -1);
    EXPECT_EQ(Get("SensorAbnormal", "", &QX_SensorAbnormalInfo::nState, "Pulse"), 1);
    EXPECT_EQ(Get("StorageFailure", R"("Error":"raiddegraded")", &QX_StorageFailureInfo::emError), 0);
    EXPECT_EQ(Get("Upgrade", R"("State":"downloading")", &QX_UpgradeStateInfo::emState), 0);
    EXPECT_EQ(Get("AutoInspection", R"("CheckResult":"yes")", &QX_AutoInspectionInfo::bCheckResult), 0);
    EXPECT_EQ(Get("AutoInspection", R"("StartTime":5)", &QX_AutoInspectionInfo::stuStartTime).dwSize, 0u);
    EXPECT_EQ(Get("AutoInspection", R"("StartTime":"soon")", &QX_AutoInspectionInfo::stuStartTime).dwSize, 32u);

    EXPECT_EQ(Get("ArmModeChange", "", &QX_ArmModeChangeInfo::emMode), -1);
    EXPECT_EQ(Get("WireLessDevLowPower", "", &QX_WirelessDevLowPowerInfo::nLowPower), 0);
    EXPECT_EQ(Get("WireLessDevLowPower", R"("LowPower":"FALSE")", &QX_WirelessDevLowPowerInfo::nLowPower), 0);
    EXPECT_EQ(Get("WireLessDevLowPower", R"("LowPower":1)", &QX_WirelessDevLowPowerInfo::nLowPower), 2);
    EXPECT_EQ(Get("WireLessDevLowPower", "", &QX_WirelessDevLowPowerInfo::stuUTC).nYear, 0u);
    EXPECT_EQ(Get("AlarmSubSystemStatus", R"("Status":5)", &QX_SubSystemStatusInfo::emStatus), 0);
    EXPECT_EQ(Get("AlarmCutLine", "", &QX_CutLineInfo::emAction, "Stop"), 2);
    EXPECT_EQ(Get("AlarmCutLine", "", &QX_CutLineInfo::emAction, "Pulse"), 0);
    EXPECT_EQ(Get("WirelessLogInfo", "", &QX_WirelessLogEventInfo::nAction, "Pulse"), 0);
    EXPECT_EQ(Get("WirelessLogInfo", R"("Type":3)", &QX_WirelessLogEventInfo::nType), 0);
    std::string addresses = R"("Addr":[0)";
    for (int i = 1; i < 300; ++i) addresses += ",1";
    EXPECT_EQ(Get("ModuleLost", (addresses + "]").c_str(), &QX_ModuleLostInfo::nAddressNum), 256);
    EXPECT_EQ(Get("ModuleLost", R"("Addr":7)", &QX_ModuleLostInfo::nAddressNum), 0);

    using Access = QX_AccessControlInfo;
    const int methods[][2] = {{0, 1}, {7, 8}, {8, 10}, {9, 11}, {10, 11}, {11, 12}, {INT32_MAX, INT32_MIN}};
    for (const auto& [sent, read] : methods) {
        const std::string data = "\"Method\":" + std::to_string(sent);
        EXPECT_EQ(Get("AccessControl", data.c_str(), &Access::emOpenMethod), read);
    }
    EXPECT_EQ(Get("LiftControlRequest", R"("Method":2147483647)", &QX_LiftControlRequestInfo::nMethod), INT32_MIN);
    EXPECT_EQ(Get("AccessControl", "", &Access::emOpenMethod), 0);
    EXPECT_EQ(Get("AccessControl", "", &Access::bStatus), 1);
    EXPECT_EQ(Get("AccessControl", R"("Status":2)", &Access::bStatus), 0);
    EXPECT_EQ(Get("AccessControl", "", &Access::emCardType), -1);
    EXPECT_EQ(Get("AccessControl", "", &Access::nNumbers), 0);
    EXPECT_EQ(Get("AccessControl", R"("SnapURL":"u","Numbers":5)", &Access::nNumbers), 5);
    EXPECT_EQ(Get("AccessControl", "", &Access::nTestItems), 0);
    EXPECT_EQ(Get("AccessControl", R"("TestItems":5)", &Access::nTestItems), -1);
    EXPECT_EQ(Get("AccessControl", R"("TestResult":{"ESDResult":7})", &Access::nESDResult), -1);
    EXPECT_EQ(Get("AccessControl", R"("CompanionCards":[1,2,3,4,5,6,7,8])", &Access::nCompanionCardNum), 6);
    EXPECT_EQ(Get("AccessSnap", R"("Type":"face")", &QX_AccessSnapInfo::emSnapType), 0);
    EXPECT_EQ(Get("AccessControlCardOperate", "", &QX_CardOperateInfo::nResult), 2);
    EXPECT_EQ(Get("AccessControlCardOperate", R"("Result":7)", &QX_CardOperateInfo::nResult), 2);
    EXPECT_EQ(Get("AccessControlCardOperate", R"("Result":1,"ErrorCode":17)", &QX_CardOperateInfo::nErrorCode), 0);
    EXPECT_EQ(Get("MaliciousAccessControl", R"("Method":"pwd")", &QX_MaliciousAccessInfo::emMethod), 0);
    EXPECT_EQ(Get("UnAuthorizedMaliciousSwip", "", &QX_UnauthorizedSwipeInfo::stuUTC).nYear, 0);
    EXPECT_EQ(Get("LockMode", "", &QX_LockModeInfo::stuUTC).nYear, 1970);
    EXPECT_EQ(Get("LockMode", R"("Mode":7)", &QX_LockModeInfo::nMode), 2);
    EXPECT_EQ(Get("Invite", R"("Caller":"leader")", &QX_InviteInfo::emCaller), 0);
    EXPECT_EQ(Get("CallNoAnswered", "", &QX_CallNoAnsweredInfo::emCallState, "Pulse"), 0);
}

TEST(EventStream, ReadsTimesBefore1970AndAfter2038)
{
    const QX_DateTimeEx late{2039, 9, 18, 23, 6, 40, 0, int32_t(2200000000u)}, early{1969, 12, 31, 23, 59, 59, 0, -1};
    const auto expect = [](const QX_DateTimeEx& a, const QX_DateTimeEx& b) { EXPECT_EQ(memcmp(&a, &b, sizeof(a)), 0); };
    expect(Get("RadarHighSpeed", R"("UTC":2200000000)", &QX_RadarHighSpeedInfo::stuUTC), late);
    expect(Get("PollingAlarm", R"("UTC":-1)", &QX_PollingAlarmInfo::stuUTC), early);
    expect(Get("MaliciousAccessControl", R"("RealUTC":2200000000)", &QX_MaliciousAccessInfo::stuRealUTC), late);
    expect(Get("AccessControlBlacklist", R"("RealUTC":-1)", &QX_BlocklistAccessInfo::stuRealUTC), early);
    EXPECT_EQ(Get("AccessControlBlacklist", R"("UTC":-1)", &QX_BlocklistAccessInfo::stuUTC).nYear, 1970);
    EXPECT_EQ(Get("Duress", R"("UTC":2200000000)", &QX_DuressInfo::stuUTC).nYear, 2039);
    EXPECT_EQ(Get("Duress", R"("UTC":-1)", &QX_DuressInfo::stuUTC).nYear, 2106);
}

TEST(EventStream, KeepsTheFingerprintsBinaryPart)
{
    const std::string event = R"({"Code":"Fingerprint","Data":{"ReaderID":"r","FingerprintPacket":{"Length":500,
        "Count":2},"CollectResult":true,"CardNo":"c","UserID":"u"}})";
    const auto events = Receive(Notification(event), std::string(1000, 'f'));
    ASSERT_EQ(events.size(), 1u);
    ASSERT_EQ(events[0].nDataSize, 160);
    const auto& print = *static_cast<const QX_FingerprintInfo*>(events[0].pData);
    EXPECT_EQ(std::string(reinterpret_cast<char*>(print.pPacketData), 1000), std::string(1000, 'f'));
    EXPECT_EQ(print.nPacketLen, 500);
    EXPECT_EQ(print.nPacketNum, 2);
    EXPECT_EQ(print.bCollectResult, 1);
    EXPECT_STREQ(print.szReaderID, "r");
    EXPECT_STREQ(print.szCardNo, "c");
    EXPECT_STREQ(print.szUserID, "u");
    EXPECT_EQ(memcmp(&print.stuUTC, &kEpoch, sizeof(kEpoch)), 0);
    const auto without = Receive(Notification(event));
    EXPECT_EQ(static_cast<const QX_FingerprintInfo*>(without.at(0).pData)->pPacketData, nullptr);
}

TEST(EventStream, TakesWhatItKnowsFromAList)
{
    const auto events = Receive(Notification(
        R"({"Code":"videomotion","Action":"pulse","Index":-5},{"Code":"Unheard"},{"Code":7},5,null,
           {"Code":"alarmcutline"},{"Code":"Duress","Action":"Now","Index":3.0,"Data":[1]},{"Code":"Upgrade","Index":4294967295})"));
    ASSERT_EQ(events.size(), 3u);
    EXPECT_STREQ(events[0].szCode, "videomotion");
    EXPECT_EQ(events[0].emAction, QX_EVENT_ACTION_PULSE);
    EXPECT_EQ(events[0].nIndex, -5);
    EXPECT_EQ(events[1].emAction, QX_EVENT_ACTION_UNKNOWN);
    EXPECT_EQ(events[1].nIndex, 0);
    EXPECT_EQ(events[1].pData, nullptr);
    EXPECT_EQ(events[1].nDataSize, 0);
    EXPECT_EQ(events[2].nIndex, -1);

    EXPECT_TRUE(Receive(R"({"method":"CLIENT.NOTIFYEVENTSTREAM"})").empty());
    EXPECT_TRUE(Receive(Notification("")).empty());
    Receive(R"({"method":"client.notifyEventStream","params":{"eventList":{}}})", "", QX_ERROR_ANSWER);
    Receive(R"({"method":"client.notify"})", "", QX_ERROR_ANSWER);
    Receive(R"({"params":{}})", "", QX_ERROR_ANSWER);
    Receive("", "", QX_ERROR_ANSWER);
    CReqEventNotifyServerToClient request;
    EXPECT_EQ(request.DeserializeWithBinary("{}", -1, 0), QX_ERROR_ANSWER);
    EXPECT_EQ(request.DeserializeWithBinary("{}", 2, -1), QX_ERROR_ANSWER);

    EXPECT_TRUE(IsHandledEventCode("alarmlocal"));
    EXPECT_TRUE(IsHandledEventCode("AlarmCutLine"));
    EXPECT_FALSE(IsHandledEventCode("alarmcutline"));
    EXPECT_FALSE(IsHandledEventCode("AlarmIPC"));
    EXPECT_FALSE(IsHandledEventCode(nullptr));
}

TEST(EventStream, SurvivesHostileTexts)
{
    for (const Case& test : Cases()) {
        const std::string data = "{" + std::string(kCommon) + (test.data.empty() ? "" : "," + test.data) + "}";
        const std::string text = Notification(R"({"Code":")" + test.code + R"(","Data":)" + data + "}");
        for (size_t length = 0; length < text.size(); length += 7) {
            EXPECT_TRUE(Receive(text.substr(0, length), "", QX_ERROR_ANSWER).empty());
        }
        Value all;
        ASSERT_TRUE(Reader().parse(data, all)) << data;
        Value longList;
        for (int i = 0; i < 300; ++i) longList[i] = i;
        for (const Value& other : {Value(), Value(-1), Value(1e300), Value(UINT64_MAX), Value(true), Value(objectValue),
                                   Value(std::string(5000, 'x')), longList}) {
            for (const std::string& name : all.getMemberNames()) all[name] = other;
            const auto events =
                Receive(Notification(R"({"Code":")" + test.code + R"(","Data":)" + all.toCompactString() + "}"));
            EXPECT_EQ(events.size(), 1u) << test.code;
        }
    }
}

TEST(EventStream, LogsWhenTheDataOfSomeEventsGoes)
{
    const std::string path = testing::TempDir() + "events_" + std::to_string(getpid()) + ".log";
    KTTools::LogSettings log;
    path.copy(log.szLogPath, sizeof(log.szLogPath) - 1);
    log.nLevel = 2;
    ASSERT_EQ(KTTools::OpenSdkLog(&log), 0);
    Receive(Notification(R"({"Code":"LockMode","Data":{}},{"Code":"PollingAlarm","Data":{}},{"Code":"Upgrade"})"));
    KTTools::CloseSdkLog();
    std::ifstream file(path);
    const std::string text(std::istreambuf_iterator<char>(file), {});
    EXPECT_NE(text.find("DELETE KT_ALARM_ACCESS_CTL_LOCK_MODE  DATA"), text.npos) << text;
    EXPECT_EQ(text.find("DELETE"), text.rfind("DELETE")) << text;
    std::remove(path.c_str());
}
