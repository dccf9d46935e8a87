#include <gtest/gtest.h>

#include <cstring>

#include "ktprotocolstack/settings/AccessControl.h"
#include "ktprotocolstack/settings/CabinLed.h"
#include "ktprotocolstack/settings/EventManager.h"
#include "ktprotocolstack/settings/RedundantPower.h"
#include "ktprotocolstack/settings/SmartLock.h"
#include "ktprotocolstack/settings/UserAuth.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(ExportedSettings, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<QX_CapsuleChannelParam>());
    EXPECT_TRUE(Echo::Of<QX_CapsuleLockState>());
    EXPECT_TRUE(Echo::Of<QX_CapsuleHumanNum>());
    EXPECT_TRUE(Echo::Of<QX_RedundantPowerState>());
    EXPECT_TRUE(Echo::Of<QX_SmartLockUserInfo>());
    EXPECT_TRUE(Echo::Of<QX_SmartLockRemoveInfo>());
    EXPECT_TRUE(Echo::Of<QX_SelectLockParam>());
    EXPECT_TRUE(Echo::Of<QX_CabinLedContentInfo>());
    EXPECT_TRUE(Echo::Of<QX_CabinLedEncodingInfo>());
}

TEST(ExportedSettings, TellsTheClassOfEachRight)
{
    const struct
    {
        const char* name;
        int32_t right, channel;
    } rights[] = {{"Monitor", QX_RIGHT_MONITOR, -1},
                  {"Monitor_3", QX_RIGHT_MONITOR_CHANNEL, 3},
                  {"Bypass_Partial", 40, -1},
                  {"PTZ_01", 58, 1},
                  {"PTZ_", 0, -1},
                  {"PTZ_1a", 0, -1},
                  {"PTZ_-1", 0, -1},
                  {"PTZ_4294967297", 0, -1},
                  {"Arming_1", 0, -1},
                  {"", 0, -1},
                  {"CourseRecord_Authority", QX_RIGHT_COURSE_RECORD_AUTHORITY, -1}};
    for (const auto& row : rights) {
        int32_t channel = 77;
        EXPECT_EQ(UserRightTables::GetRightCode(row.name, &channel), row.right) << row.name;
        EXPECT_EQ(channel, row.channel) << row.name;
    }

    const auto list = MakeRecord<QX_AuthClassifyList>();
    ParseAuthClassifyList(Parse(R"({"list":{"Replay_2":"AuthSysCfg","Other":5,"Talk":"AuthShutdown"}})"), list.get());
    ASSERT_EQ(list->nItemNum, 3);
    EXPECT_EQ(list->stuItems[0].emRight, 0);
    EXPECT_EQ(list->stuItems[0].emClass, 0);
    EXPECT_EQ(list->stuItems[1].emRight, QX_RIGHT_REPLAY_CHANNEL);
    EXPECT_EQ(list->stuItems[1].emClass, QX_AUTH_CLASS_SYSTEM_CONFIG);
    EXPECT_EQ(list->stuItems[1].nChannel, 2);
    EXPECT_EQ(list->stuItems[2].emClass, QX_AUTH_CLASS_SHUTDOWN);

    ParseAuthClassifyList(Parse("{}"), list.get());
    EXPECT_EQ(list->nItemNum, 0);
    Value many;
    for (int i = 0; i < 300; ++i) many["list"]["PTZ_" + std::to_string(i)] = "AuthPtzCtr";
    ParseAuthClassifyList(many, list.get());
    EXPECT_EQ(list->nItemNum, 256);
    ParseAuthClassifyList(Parse(R"({"list":[1]})"), list.get());
    EXPECT_EQ(list->nItemNum, 0);
}

TEST(ExportedSettings, ReadsCapsulesAndPowerSupplies)
{
    QX_CapsuleLockState lock{};
    ParseCapsuleLockStatus(Parse(R"({"status":"FakeLocked","onLineStatus":"OnLine"})"), &lock);
    EXPECT_EQ(lock.emLockState, 4);
    EXPECT_EQ(lock.emOnlineState, 1);
    QX_CapsuleHumanNum people{};
    ParseCapsuleHumanNum(Parse(R"({"number":-3})"), &people);
    EXPECT_EQ(people.nNumber, 0u);

    QX_RedundantPowerState power{};
    EXPECT_FALSE(ParseRedundantPowerState(Parse("{}"), &power));
    EXPECT_FALSE(ParseRedundantPowerState(Parse(R"({"state":{}})"), &power));
    EXPECT_TRUE(ParseRedundantPowerState(Parse(R"({"state":[{"Switch":"On"},{},null,{"Switch":"OnFault"}]})"), &power));
    EXPECT_EQ(power.nPowerNum, 4);
    EXPECT_EQ(power.emStates[0], QX_REDUNDANT_POWER_ON);
    EXPECT_EQ(power.emStates[1], QX_REDUNDANT_POWER_UNKNOWN);
    EXPECT_EQ(power.emStates[3], QX_REDUNDANT_POWER_ON_FAULT);
}

TEST(ExportedSettings, WritesUsersOfSmartLocks)
{
    const auto user = MakeRecord<QX_SmartLockUserInfo>();
    strcpy(user->szSN, "lock");
    user->stuValidDateStart = {2024, 1, 2, 3, 4, 5};
    user->nPasswordNum = 1;
    user->stuPasswords[0].nUseTime = 4294967295;
    user->nFingerprintNum = 3;
    user->stuFingerprints[0].pData = reinterpret_cast<const uint8_t*>("abc");
    user->stuFingerprints[0].nDataLen = 3;
    user->stuFingerprints[1].pData = user->stuFingerprints[0].pData;
    Value params;
    ASSERT_TRUE(PackSmartLockUpdateUserParams(user.get(), params));
    EXPECT_EQ(
        params.toCompactString(),
        Json(
            R"({"TaskID":0,"SN":"lock","CredentialInfo":{"CredentialHolder":"","Name":"",)"
            R"("ValidDateStart":"2024-01-02 03:04:05","ValidDateEnd":"0000-00-00 00:00:00"},)"
            R"("MethodInfo":{"CardInfo":null,)"
            R"("PwdInfo":[{"Type":0,"Index":0,"Password":"","UseTime":4294967295}],)"
            R"("FPInfo":[{"Type":0,"Index":0,"FingerprintData":"YWJj"},{"Type":0,"Index":0,"FingerprintData":""},{"Type":0,"Index":0}]}})"));

    user->stuFingerprints[1].nDataLen = -1;
    Value refused;
    EXPECT_FALSE(PackSmartLockUpdateUserParams(user.get(), refused));
    EXPECT_TRUE(refused.isNull());

    QX_SelectLockParam locks{sizeof(locks), 3, {5, 6, 7}};
    Value channels, none;
    PackSelectLockParams(&locks, channels);
    EXPECT_EQ(channels, Parse(R"({"channel":[5,6,7]})"));
    locks.nChannelNum = -1;
    PackSelectLockParams(&locks, none);
    EXPECT_TRUE(none.isNull());
}

TEST(ExportedSettings, ControlsCabinScreens)
{
    QX_CabinLedTimeScheduleParam schedule{sizeof(schedule), 2, {}};
    Value params;
    PackCabinLedTimeSchedule(&schedule, params);
    EXPECT_EQ(params, Parse(R"({"index":2,"TimeSection":[]})"));  // the last one is taken away
    schedule.stuSections[0] = {1, 8, 0, 0, 12, 30, 0};
    schedule.stuSections[2] = {-1, 8, 0, 0, 12, 30, 0};
    schedule.stuSections[3] = {1, 13, 0, 0, 18, 0, 0};
    PackCabinLedTimeSchedule(&schedule, params);
    EXPECT_EQ(params, Parse(R"({"index":2,"TimeSection":["1 08:00:00-12:30:00","1 13:00:00-18:00:00"]})"));

    QX_CabinLedTimeScheduleInfo info{};
    EXPECT_FALSE(ParseCabinLedTimeSchedule(Parse("{}"), &info));
    EXPECT_FALSE(ParseCabinLedTimeSchedule(Parse(R"({"timeSection":["1 08:00:00"]})"), &info));
    Value many;
    for (int i = 0; i < 10; ++i) many["timeSection"][i] = "1 13:00:00-18:00:00";
    EXPECT_TRUE(ParseCabinLedTimeSchedule(many, &info));
    EXPECT_EQ(info.stuSections[7].nEndHour, 18);

    const QX_CabinLedQueryParam query{sizeof(query), 7};
    Value message, screen;
    PackCabinLedMsgId(&query, message);
    PackCabinLedIndex(&query, screen);
    EXPECT_EQ(message, Parse(R"({"msgId":7})"));
    EXPECT_EQ(screen, Parse(R"({"index":7})"));

    const struct
    {
        int32_t action;
        const char* written;
    } actions[] = {{0, "null"}, {1, R"({"action":0})"}, {9, R"({"action":255})"}, {10, "null"}};
    for (const auto& row : actions) {
        QX_CabinLedPlayControlParam control{sizeof(control), row.action};
        EXPECT_EQ(Written(PackCabinLedPlayControl, control), Json(row.written)) << row.action;
    }
    QX_CabinLedContentParam content{sizeof(content), 1, 2, 3, 4, 5, "Hello"};
    EXPECT_EQ(Written(PackCabinLedContent, content),
              Json(R"({"content":{"Cmd":1,"MsgId":2,"Effect":3,"Speed":4,"Duration":5,"Text":"Hello"}})"));
}

TEST(ExportedSettings, TellsAboutPatrols)
{
    const QX_PatrolStatusParam patrol{sizeof(patrol), QX_PATROL_FAIL};
    Value params;
    PackPatrolStatusNotify(&patrol, params);
    EXPECT_EQ(params,
              Parse(R"({"code":"PatrolStatus","action":"Pulse","index":0,"param":null,"data":{"Status":"Fail"}})"));
}

TEST(ExportedSettings, SwitchesAreBareNumbers)
{
    EXPECT_EQ(Written(PackEnableDefenceArm, 2), Json(R"({"EnableDefenceArm":true})"));
    EXPECT_EQ(Written(PackCabinLedEnable, 0), Json(R"({"Enable":false})"));
    int32_t on = 7;
    EXPECT_TRUE(ParseCabinLedEnable(Parse(R"({"Enable":5})"), &on) && on == 1);
    EXPECT_TRUE(ParseEnableDefenceArm(Parse("{}"), &on) && on == 0);
    EXPECT_FALSE(ParseEnableDefenceArm(Parse("{}"), nullptr));
}
