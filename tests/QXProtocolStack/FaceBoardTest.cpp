#include "QXProtocolStack/FaceBoard.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(FaceBoard, TellsPowerAndBatteries)
{
    EXPECT_TRUE(Echo::Of<QX_PowerInfo>());
    EXPECT_TRUE(Echo::Of<QX_BatteryInfo>());
    ExpectPlain<CReqFaceBoradInstance>("faceBoard.factory.instance");
    ExpectPlain<CReqFaceBoardDestroy>("faceBoard.destroy");

    const std::string good = R"({"result":true,"params":{"state":{"Power":[{"Switch":"on","CurrentState":"normal"},)"
                             R"({"Switch":"On","CurrentState":"OverCurrent "}],)"
                             R"("Battery":[{"Percent":80,"Charging":true,"BatExist":"missing","State":"Low"}]}}})";
    ExpectSturdy<CReqGetPowerState>(good);
    CReqGetPowerState request;
    EXPECT_EQ(Receive(request, good), 0);
    ASSERT_EQ(request.out.powers.size(), 2u);
    const QX_PowerInfo &first = request.out.powers[0], &second = request.out.powers[1];
    EXPECT_EQ(first.dwSize, sizeof(first));
    EXPECT_EQ(first.bSwitchOn, 0);
    EXPECT_EQ(first.emCurrentState, QX_POWER_CURRENT_NORMAL);
    EXPECT_EQ(second.bSwitchOn, 1);
    EXPECT_EQ(second.emCurrentState, QX_POWER_CURRENT_OVER_CURRENT);
    ASSERT_EQ(request.out.batteries.size(), 1u);
    EXPECT_EQ(request.out.batteries[0].emPresence, QX_BATTERY_PRESENCE_MISSING);
    EXPECT_EQ(request.out.batteries[0].emChargeState, QX_BATTERY_CHARGE_LOW);

    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"state":{"Power":[{}]}}})"), 0);
    EXPECT_EQ(request.out.powers.size(), 1u);
    EXPECT_TRUE(request.out.batteries.empty());
    EXPECT_EQ(Receive(request, R"({"result":false})"), -1);
}

TEST(FaceBoard, CopiesEntriesWholeOrNotAtAll)
{
    QX_PowerStateInfo from{sizeof(from)}, to{sizeof(to)}, older{200};  // the older record ends with the power supplies
    for (QX_PowerStateInfo* state : {&from, &to, &older}) {
        for (QX_PowerInfo& power : state->stuPowers) power.dwSize = sizeof(power);
        for (QX_BatteryInfo& battery : state->stuBatteries) battery.dwSize = sizeof(battery);
    }
    from.nPowerNum = from.nBatteryNum = 16;
    from.stuPowers[15].bSwitchOn = from.stuBatteries[15].nPercent = 1;
    CopyPowerStateInfo(&from, &to);
    EXPECT_EQ(memcmp(&from, &to, sizeof(from)), 0);
    CopyPowerStateInfo(&from, &older);
    EXPECT_EQ(older.stuPowers[15].bSwitchOn, 1);
    EXPECT_EQ(older.nBatteryNum, 0);
    EXPECT_EQ(older.stuBatteries[15].nPercent, 0);
}
