#include "ktprotocolstack/traffic/FinancialCabinetManager.h"
#include "ktprotocolstack/traffic/SecurityInspectorManager.h"
#include "ktprotocolstack/traffic/TrunkAccessManager.h"
#include "ktprotocolstack/traffic/UnpackingManager.h"
#include "ktprotocolstack/traffic/XRayKeyManager.h"
#include "ktprotocolstack/traffic/XRayManager.h"
#include "ktprotocolstack/traffic/XRayMultiLevelDetectConfig.h"
#include "ktprotocolstack/traffic/XRayPeripheral.h"
#include "ktprotocolstack/traffic/XRayWorkModeManager.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::traffic;

TEST(XRayMachine, Counts)
{
    Echo::ExpectAll<XRayStatisticsCondition, XRayPackInfoList>();
    ExpectRequests({
        {Try<CReqXRayAttachAlarmStatistics>, "XRayManager.attachStatistics", R"({"UUID":"u"})"},
        {Try<CReqXRayAckStatistics>, "XRayManager.ackStatistics", R"({"SID":1,"StatisticsInfoID":2,"UUID":"u"})"},
        {Try<CReqXRayDetachStatistics>, "XRayManager.detachStatistics", R"({"SID":1,"UUID":"u"})"},
        {Try<CReqAttachXRayMassStatistics>, "XRayManager.attachMassStatistics", R"({"Condition":{"UUID":"u"}})"},
        {Try<CReqAckXRayMassStatistics>, "XRayManager.ackMassStatistics",
         R"({"AckInfo":{"StatisticsInfoID":2,"UUID":"u"}})"},
        {Try<CReqDetachXRayMassStatistics>, "XRayManager.detachMassStatistics",
         R"({"SID":1,"Condition":{"UUID":"u"}})"},
    });

    CReqXRayAttachAlarmStatistics attach;
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.GetSID(), 7u);

    CReqNotifyXRayPackageStatistics packages;
    EXPECT_EQ(Receive(packages, R"({"params":{"UUID":"u","NeedAck":1,"StartTime":"2024-05-07 08:09:10.500",
        "StatisticsByGrade":[{"Grade":3,"Count":1}],"StatisticsByType":[{"Type":"Scooter"},{"Type":"Gun"}]}})"),
              0);
    EXPECT_EQ(packages.out.needAck, 1);
    EXPECT_EQ(packages.out.startTime.nMillisecond, 500);
    EXPECT_EQ(packages.out.grades[0].grade, -1);
    EXPECT_STREQ(packages.out.types[0].typeName, "Scooter");
    EXPECT_EQ(packages.out.types[1].objectType, 3);

    CReqNotifyMassPackageStatistics mass;
    EXPECT_EQ(Receive(mass, R"({"params":{"Info":{"UUID":"u","NeedAck":2,"StatiticsType":0,"StatisticsInfos":[
        {"StatisticsByType":[{"Type":"Gun"}]},{"TotalCount":5}]}}})"),
              0);
    EXPECT_EQ(mass.out.needAck, 0);
    EXPECT_EQ(mass.out.statisticsType, 1);
    ASSERT_EQ(mass.out.infos.size(), 2u);
    EXPECT_EQ(mass.out.infos[0].startTime.nYear, 0);
    EXPECT_STREQ(mass.out.infos[0].types[0].typeName, "");
    EXPECT_EQ(mass.out.infos[1].totalCount, 5u);

    // All windows, or nothing to acknowledge.
    const auto push = [&](int windows, int id) {
        Value packet = Parse(R"({"result":true})");
        packet["params"]["Info"]["StatisticsInfos"][windows - 1];
        packet["params"]["Info"]["StatisticsInfoID"] = id;
        return Receive(mass, packet.toCompactString());
    };
    EXPECT_EQ(push(1200, 1), 0);
    EXPECT_EQ(push(100000, 2), QX_ERROR_ANSWER);
    EXPECT_EQ(mass.out.infos.size(), 1200u);
    EXPECT_EQ(mass.out.statisticsInfoID, 1u);

    ExpectPacks(PackXRayStatisticsCondition,
                R"({"channels":[1],"condition":{"StartTime":"2024-05-07 08:09:10","EndTime":"2024-05-08 08:09:10"}})");
    ExpectParses(ParseXRayPackInfoList, R"({"packinfo":[{"GradePack":[1,2,3],"TypeNum":{"Ivory":4}}]})");
}

TEST(XRayMachine, DetectsAtLevels)
{
    EXPECT_TRUE(Echo::Of<XRayGroupEventHandler>());
    const std::string levels = R"({"CurrentLevel":3,"MultiLevelConfig":[{"Level":1,"DefaultReferenceLevel":2,"Name":"n",
        "ObjectGroups":[{"GroupType":"Scooter","GroupEnable":true,"GroupGrade":2,"GroupColor":7,
        "GroupEventHandler":{"AlarmOutChannels":[1,2],"AlarmOutEnable":true,"AlarmOutLatch":3,"MessageEnable":true,
        "VoiceEnable":false,"MoveStop":false,"BeepEnable":true,"Voice":{"AudioFileName":"a"}},
        "Objects":[{"Type":"Gun","DetectThreshold":5,"Enable":true}]}]}]})";
    std::vector<XRayDetectLevelCfg> room(1);
    CGetXRayMultiLevelDetectCfg get;
    get.out.levels = room.data();
    get.out.levelCount = 1;
    EXPECT_EQ(Sent(get), "XRayMultiLevelDetectConfig.getConfig null");
    EXPECT_EQ(Receive(get, R"({"result":true,"params":)" + levels + "}"), 0);
    CSetXRayMultiLevelDetectCfg set;
    set.in = get.out;
    EXPECT_EQ(Sent(set) + "\n", "XRayMultiLevelDetectConfig.setConfig " + Parse(levels).toCompactString());

    room.resize(4);  // the two that are not filled are no levels
    get.out.levels = room.data();
    get.out.levelCount = 4;
    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"MultiLevelConfig":[{"Level":1},{"Level":2,"New":5}]}})"), 0);
    set.in = get.out;
    std::snprintf(room[1].name, 8, "n");
    EXPECT_EQ(SentParams(set), Parse(R"({"MultiLevelConfig":[{"Level":1},{"Level":2,"New":5,"Name":"n"}]})"));

    set.in.levelCount = 1;  // to send
    EXPECT_EQ(SentParams(set), Parse(R"({"MultiLevelConfig":[{"Level":1}]})"));

    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"MultiLevelConfig":[{"Level":3}]}})"), 0);
    set.in = get.out;  // for another machine
    EXPECT_EQ(SentParams(set), Parse(R"({"MultiLevelConfig":[{"Level":3}]})"));

    for (const int32_t count : {1, -1}) {
        get.out.levelCount = count;
        EXPECT_EQ(Receive(get, R"({"result":true,"params":{"MultiLevelConfig":[1,2,3,4,5,6,7,8,9,10]}})"), 0);
        EXPECT_EQ(get.out.retLevelCount, 10);
    }
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"CurrentLevel":8}})"), 0);
    EXPECT_EQ(get.out.currentLevel, -1);
}

TEST(XRayMachine, IsChecked)
{
    Echo::ExpectAll<XRayUnpackingCheckInfo, XRayDiagnosisStateResult, TrunkAccessInfo, XRayPeripheralDeviceList>();
    ExpectRequests({
        {Try<CReqXRayAttachUnpackingResult>, "XRayCentralJudgementManager.attachUnpackingResult"},
        {Try<CReqXRayDetachUnpackingResult>, "XRayCentralJudgementManager.detachUnpackingResult", R"({"SID":-5})"},
        {Try<CReqXRayUploadUppackingCheck>, "UnpackingManager.uploadUnpackingCheckInfo",
         R"({"CheckInfo":{"UTC":1,"UTCMS":2,"PackageTag":"t","RelatedImage":[{"ImageType":1,"Offset":2,"Length":3}],
             "IdentityInfo":{"CitizenIDNo":"1","CitizenName":"n","Sex":"Female","Age":30},"ContrabandClass":["Gun",""],
             "ProcessMode":0,"Checker":"c","AlarmLocation":"l","AlarmTime":4,"PlaceOfDeparture":"p",
             "Destination":"d"}})"},
        {Try<CSecurityInspectorCheckOnJob>, "SecurityInspectorManager.checkOnJob", "null",
         R"({"CheckInfo":{"CheckID":5}})"},
        {Try<CReqGetDiagnosisState>, "XRayWorkModeManager.getDiagnosisState", "null",
         R"({"StateInfo":{"State":1,"Progress":2,"Report":{"Offset":3,"Length":4}}})"},
        {Try<CDetachDiagnosisState>, "XRayWorkModeManager.detachDiagnosisState", R"({"SID":-5})"},
        {Try<CSendXRayKeyManagerKey>, "XRayKeyManager.sendKey",
         R"({"KeyMessage":{"ClientType":1,"Key":2,"Action":3}})"},
        {Try<CGetXRayKeyManagerAllKeyFuncState>, "XRayKeyManager.getAllKeyFuncState", R"({"ScreenID":1})",
         R"({"States":[{"Key":1,"State":2,"Value":3}]})"},
        {Try<CDetachKeyFuncState>, "XRayKeyManager.detachKeyFuncState", R"({"SID":1,"ScreenID":2})"},
        {Try<CDetachTrunkAccessManager>, "TrunkAccessManager.detach", R"({"SID":1})"},
        {Try<CReplyRemoteApproval>, "FinancialCabinetManager.replyRemoteApproval",
         R"({"ApprovalNo":1,"ApprovalResult":true,"ApproverID":"i","ApproverName":"n"})"},
        {Try<CGetVaultDoorState>, "FinancialCabinetManager.getVaultDoorState", "null",
         R"({"LockState":"IsOpened","DoorState":"IsClosed"})"},
        {Try<CFinancialCabinetGetState>, "FinancialCabinetManager.getState", "null",
         R"({"Temperature":21.5,"Humidity":50.5})"},
        {Try<CReqXRayAttachPeripheralDevList>, "XRayPeripheral.attachDeviceList"},
        {Try<CReqXRayDetachPeripheralDevList>, "XRayPeripheral.detachDeviceList", R"({"SID":-5})"},
    });

    const auto check = std::make_unique<CReqXRayUploadUppackingCheck>();
    check->in.processMode = -1;
    EXPECT_TRUE(Parse(TextOf(*check))["params"]["CheckInfo"]["ProcessMode"].isNull());

    XRayUnpackingPackageInfo package{};
    package.mainViewCount = 100;
    package.slaveViewCount = -1;
    package.mainViewInside[0].grade = -1;
    Value written;
    EXPECT_TRUE(PackXRayPackageInfo(written, &package));
    EXPECT_EQ(written["MainViewInside"].size(), 32u);
    EXPECT_TRUE(written["SlaveViewInside"].isNull());
    EXPECT_FALSE(written["MainViewInside"][0].isMember("Grade"));
    package = {};
    EXPECT_TRUE(ParseXRayPackageInfo(written, &package));
    EXPECT_EQ(package.mainViewInside[0].grade, -1);
    ExpectPacks(PackXRayUnpackingContent, R"({"Content":{"PackageInfo":{"PackageTag":"t"}}})");
    ExpectParses(ParseXRayPeripheralDeviceList, R"({"DeviceList":[{"IP":"a","Type":2}]})");
}

TEST(XRayMachine, TellsWhatChanges)
{
    CAttachDiagnosisState diagnosis;
    EXPECT_EQ(Sent(diagnosis), "XRayWorkModeManager.attachDiagnosisState null");
    EXPECT_EQ(Receive(diagnosis, R"({"result":true,"params":{"SID":-5}})"), 0);
    EXPECT_EQ(diagnosis.GetSID(), -5);
    EXPECT_EQ(diagnosis.GetResultState(), 0);
    EXPECT_EQ(Receive(diagnosis, R"({"method":"client.notifyXRayDiagnosisState","params":{"SID":7,
                                     "StateInfo":{"Progress":5}}})"),
              0);
    EXPECT_EQ(diagnosis.out.progress, 5);
    EXPECT_EQ(diagnosis.out.state, -1);
    EXPECT_EQ(diagnosis.GetSID(), 7);
    EXPECT_EQ(diagnosis.GetResultState(), 1);
    EXPECT_EQ(Receive(diagnosis, R"({"method":"client.notifyXRayDiagnosisState"})"), 0);
    EXPECT_EQ(diagnosis.out.progress, 0);

    CAttachKeyFuncState keys;
    EXPECT_EQ(Sent(keys), R"(XRayKeyManager.attachKeyFuncState { "ScreenID" : 0 })");
    EXPECT_EQ(Receive(keys, R"({"method":"client.notifyXRayKeyManagerKeyFuncState","params":{
                                "StateInfo":[{"Key":1},{"Key":2}]}})"),
              0);
    EXPECT_EQ(keys.out.count, 2);
    EXPECT_EQ(keys.out.states[1].key, 2);

    CAttachTrunkAccessManager trunk;
    EXPECT_EQ(Sent(trunk), "TrunkAccessManager.attach null");
    EXPECT_EQ(Receive(trunk, R"({"method":"client.notifyTrunkAccessManager","params":{"Info":{"RFIDNo":"r"}}})"), 0);
    EXPECT_STREQ(trunk.out.RFIDNo, "r");
    EXPECT_NE(Receive(trunk, R"({"method":"client.notifyXRayDiagnosisState","params":{}})"), 0);
}
