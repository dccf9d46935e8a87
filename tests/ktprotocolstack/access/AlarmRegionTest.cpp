#include "ktprotocolstack/access/AlarmRegion.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

TEST(AlarmRegion, ComesBack)
{
    Echo::ExpectAll<AlarmRegionCapsInfo, AlarmRegionArmModeInfo, AlarmRegionSetArmModeParam, AlarmRegionArmResultInfo,
                    AlarmRegionArmDetailEx, AlarmRegionZoneListParam, AlarmRegionSetBypassModeParam,
                    AlarmRegionBypassModeInfo, AlarmRegionAreaListParam, AlarmRegionAreaZones, AlarmRegionAreaZonesEx,
                    AlarmRegionZoneInfo, AlarmRegionOutputTypeParam, AlarmRegionOutputStateInfo,
                    AlarmRegionSetOutputStateParam, AlarmRegionSlotsInfo, AlarmRegionZoneConnectionInfo,
                    AlarmRegionAreasStatusParam, AlarmRegionAreasStatusInfo, AlarmRegionChannelsStateParam,
                    AlarmRegionChannelsStateInfo, AlarmRegionZonesTroubleInfo, AlarmRegionAccessoryParam,
                    AlarmRegionAccessory>();
}

TEST(AlarmRegion, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqGetAlarmCapsOfAlarmRegion>, "AlarmRegion.getCaps", "null",
         R"({"caps":{"Siren":1,"AreaArmMode":{"OutDoor":true,"PartialArm":[{"Enable":true,"Index":2}]},)"
         R"("ZoneMode":["Test","Off"],"SupportMultiSIMCards":[{"Index":3,"Enable":true}]}})"},
        {Try<CReqGetArmModeOfAlarmRegion>, "AlarmRegion.getArmMode", "null",
         R"({"armMode":[{"Mode":"t"},{"Mode":"T"}]})"},
        {Try<CReqSetArmModeOfAlarmRegion>, "AlarmRegion.setArmMode",
         R"({"pwd":"p","mode":"D","areas":[1,2],"detail":{"armOptions":{"profile":"Sleeping","triggerMode":"QUIM",)"
         R"("id":4,"name":"n","clientAddress":"a"}}})",
         R"({"armResult":2,"detail":[{"Area":1,"AlarmSource":[5,6]}],"DeviceFault":[{"Name":"n","Reason":"r"}]})"},
        {Try<CReqSetBypassModeOfAlarmRegion>, "AlarmRegion.setBypassMode",
         R"({"pwd":"","mode":"Isolated","zones":[7]})"},
        {Try<CReqGetBypassModeOfAlarmRegion>, "AlarmRegion.getBypassMode", R"({"zones":[7]})",
         R"({"modes":["Bypassed","no mode"]})", R"({"modes":["Bypassed",""]})"},
        {Try<CReqGetOutputStateOfAlarmRegion>, "AlarmRegion.getOutputState", R"({"type":"Siren"})",
         R"({"status":{"state":[true,false]}})"},
        {Try<CReqSetOutputStateOfAlarmRegion>, "AlarmRegion.setOutputState",
         R"({"type":"AlarmOut","channel":2,"action":1})"},
        {Try<CReqGetAreaZonesOfAlarmRegion>, "AlarmRegion.getAreaZones", R"({"areas":[1]})",
         R"({"info":[{"Area":1,"Zones":[4,5]}]})", "{}"},
        {Try<CReqGetAllInSlotsOfAlarmRegion>, "AlarmRegion.getAllInSlots", "null",
         R"({"inputs":{"Local":1,"Wired":2,"Wireless":3}})"},
        {Try<CReqGetAllOutSlotsOfAlarmRegion>, "AlarmRegion.getAllOutSlots", "null",
         R"({"outputs":{"Local":1,"Wired":2,"Wireless":3}})"},
        {Try<CReqGetAreasStatusOfAlarmRegion>, "AlarmRegion.getAreasStatus", R"({"type":"Open"})",
         R"({"areas":[{"Area":1,"Zones":[{"Index":2,"Status":"Mask"}]}]})"},
        {Try<CReqGetChannelsStateOfAlarmRegion>, "AlarmRegion.getChannelsState", R"({"Condition":{"Type":"All"}})",
         R"({"States":[{"Type":"AlarmOut","OutputState":1,"OnlineState":"1"},{"Type":"AlarmIn","AlarmState":"Mask"}]})",
         "{}"},
        {Try<CReqGetZonesTroubleOfAlarmRegion>, "AlarmRegion.getZonesTrouble", "null",
         R"({"zones":[{"Index":2,"Type":"Alarm"}]})"},
    });
}

// Panels take an order without a list for all areas or zones. A failed call's -1 would name area and zone 0.
TEST(AlarmRegion, ActsOnlyOnWhatIsNamed)
{
    for (auto count : {&AlarmRegionSetArmModeParam::nAreaNum, &AlarmRegionSetArmModeParam::nAreaExNum}) {
        CReqSetArmModeOfAlarmRegion arm;
        for (const int32_t named : {0, -1, 1}) {
            arm.in.emMode = "D";
            arm.in.*count = named;
            EXPECT_EQ(TextOf(arm).empty(), named != 1);
            arm.in.emMode = 0;
            EXPECT_EQ(TextOf(arm), "") << "without a mode";
        }
    }
    for (auto count : {&AlarmRegionSetBypassModeParam::nZoneNum, &AlarmRegionSetBypassModeParam::nZoneExNum}) {
        CReqSetBypassModeOfAlarmRegion bypass;
        bypass.in.emMode = "Bypassed";
        for (const int32_t named : {0, -1, 1}) {
            bypass.in.*count = named;
            EXPECT_EQ(TextOf(bypass).empty(), named != 1);
        }
    }
}

// The list with more room wins where both have entries.
TEST(AlarmRegion, ListsStandTwice)
{
    CReqSetArmModeOfAlarmRegion arm;
    const int32_t areas[] = {1, 2, 3};
    std::copy_n(areas, arm.in.nAreaNum = 3, arm.in.nAreas);
    arm.in.nAreasEx[0] = arm.in.nAreaExNum = 1;
    arm.in.nAreasEx[0] = 9;
    arm.in.emMode = "D";
    const Value params = Parse(TextOf(arm))["params"];
    EXPECT_EQ(params["areas"], Parse("[9,2,3]"));

    CReqGetOutputStateOfAlarmRegion outputs;
    Value answer = Parse(R"({"result":true})");
    for (int i = 0; i < 100; ++i) answer["params"]["status"]["state"][i] = true;
    EXPECT_EQ(Receive(outputs, answer.toCompactString()), 0);
    EXPECT_EQ(outputs.out.nStateNum, 82);
    EXPECT_EQ(outputs.out.nStateExNum, 100);
}

TEST(AlarmRegion, FillsTheCallersDetails)
{
    const std::string five = R"({"result":true,"params":{"detail":[{"Area":1},{"Area":2},{"Area":3},{},{}]}})";
    std::vector<AlarmRegionArmDetailEx> details(3);
    CReqSetArmModeOfAlarmRegion arm;
    for (const int32_t room : {2, -1}) {
        arm.out.pstuDetailsEx = details.data();
        arm.out.nDetailExNum = room;
        EXPECT_EQ(Receive(arm, five), 0);
        EXPECT_EQ(arm.out.nDetailExNum, std::max(room, 0));
        EXPECT_EQ(arm.out.nDetailNum, 5);
    }
    EXPECT_EQ(details[1].nArea, 2);
    EXPECT_EQ(details[2].nArea, 0);

    std::vector<AlarmRegionAccessory> accessories(2);
    CReqGetAccessoryInfoOfAlarmRegion list;
    Value answer = Parse(
        R"({"result":true,"params":{"AccessoryInfo":[{},{"AlarmInCount":20,"Caps":{"SupportSensitivity":"0"}},{}]}})");
    for (int i = 0; i < 20; ++i) answer["params"]["AccessoryInfo"][1]["AlarmInChannels"][i] = i;
    EXPECT_EQ(Receive(list, answer.toCompactString()), QX_ERROR_ANSWER);
    list.in.emType = 1;
    EXPECT_EQ(Sent(list), R"(AlarmRegion.getAccessoryInfo { "AccessoryType" : "Keypad" })");
    list.out.pstuAccessories = accessories.data();
    list.out.nMaxNum = 2;
    EXPECT_EQ(Receive(list, answer.toCompactString()), 0);
    EXPECT_EQ(list.out.nRetNum, 2u);
    EXPECT_EQ(accessories[1].nAlarmInCount, 20u);
    EXPECT_EQ(accessories[1].bySupportSensitivity, 0);
    EXPECT_EQ(accessories[1].nAlarmInChannels[15], 15);
    answer["params"]["AccessoryInfo"][1]["AlarmInChannels"] = Value();
    EXPECT_EQ(Receive(list, answer.toCompactString()), 0);
    EXPECT_EQ(accessories[1].nAlarmInChannels[15], 0);
}

TEST(AlarmRegion, ReadsStates)
{
    CReqGetZoneConnectionStatusOfAlarmRegion zones;
    EXPECT_EQ(Receive(zones, R"({"result":true,"params":{"state":[1,2,0,true]}})"), 0);
    const int32_t one[] = {1, 0, 0, 1}, any[] = {1, 1, 0, 1};
    for (int i = 0; i < 4; ++i) {
        EXPECT_EQ(zones.out.byConnected[i], one[i]) << i;
        EXPECT_EQ(zones.out.bConnectedEx[i], any[i]) << i;
    }
    CReqGetChannelsStateOfAlarmRegion channels;
    EXPECT_EQ(Receive(channels, R"({"result":true,"params":{"States":[{"Type":"AlarmOut","OutputState":1,)"
                                R"("OnlineState":"1","AlarmState":"Mask"},{"Type":"AlarmIn","OutputState":1}]}})"),
              0);
    EXPECT_EQ(channels.out.stuChannels.at(0).nOutputState, 1);
    EXPECT_EQ(channels.out.stuChannels[0].nOnlineState, -1);
    EXPECT_EQ(channels.out.stuChannels[0].emAlarmState, 0);
    EXPECT_EQ(channels.out.stuChannels[1].nOutputState, -1);

    CReqGetAreaZonesOfAlarmRegion areas;
    EXPECT_EQ(Receive(areas, R"({"result":true,"params":{"info":[{"Zones":[4,5,6],"AreaName":"Hall",)"
                             R"("ZonesInfo":[{"Index":1},{"Index":2},{"Index":3},{"Index":4},{"Index":5}]}]}})"),
              0);
    ASSERT_EQ(areas.out.stuDetails.at(0).stuZones.size(), 3u);
    EXPECT_EQ(areas.out.stuDetails[0].stuZones[2].nIndex, 3);
    EXPECT_STREQ(areas.out.stuDetails[0].szAreaName, "Hall");
}

TEST(AlarmRegion, AnAnswerCostsWhatItBrings)
{
    static_assert(sizeof(AlarmRegionAreasStatusInfo) < 100 && sizeof(AlarmRegionAreaZonesInfo) < 100);
    CReqGetAreasStatusOfAlarmRegion status;
    Value answer = Parse(R"({"result":true})");
    answer["params"]["areas"][69]["Area"] = 1;
    answer["params"]["areas"][0]["Zones"][299]["Index"] = 1;
    EXPECT_EQ(Receive(status, answer.toCompactString()), 0);
    ASSERT_EQ(status.out.stuAreas.size(), 70u);
    ASSERT_EQ(status.out.stuAreasEx.size(), 70u);
    EXPECT_EQ(status.out.stuAreas[0].stuZones.size(), 300u);

    Allowance::SetSize(64 << 10);
    EXPECT_EQ(Receive(status, answer.toCompactString()), QX_ERROR_ANSWER);
    EXPECT_EQ(status.out.stuAreasEx.size(), 70u);
    EXPECT_EQ(Receive(status, R"({"result":true,"params":{"areas":[{"Zones":[{}]}]}})"), 0);
    EXPECT_EQ(status.out.stuAreasEx.size(), 1u);
    Allowance::SetSize(Allowance::kUsual);

    CReqGetAllInSlotsOfAlarmRegion slots;
    EXPECT_EQ(slots.out.value.dwSize, sizeof(AlarmRegionSlotsInfo));
    EXPECT_EQ(Receive(slots, R"({"result":true,"params":{"inputs":{"Wired":2}}})"), 0);
    EXPECT_EQ(Receive(slots, R"({"result":true})"), 0);
    EXPECT_EQ(slots.out.value.nWired, 0);
}
