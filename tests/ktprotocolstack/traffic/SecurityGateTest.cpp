/*
 * Checks the messages of security gates and of X-ray package searches, in both directions. Tables
 * cover requests whose answer follows at once, and Notify covers what the device pushes to an
 * attached object. The remaining cases look at limits: lists longer than the caller's array, lists
 * too long to be stored, texts that are cut, and values outside the known range. Output objects
 * are reused throughout, so that a value left over from an earlier message would fail a check.
 */
#include "ktprotocolstack/traffic/SecurityGateAcoustoOpticAlarm.h"
#include "ktprotocolstack/traffic/SecurityGateAlarmManager.h"
#include "ktprotocolstack/traffic/SecurityGateInfraredManager.h"
#include "ktprotocolstack/traffic/SecurityGateKeyManager.h"
#include "ktprotocolstack/traffic/SecurityGateManager.h"
#include "ktprotocolstack/traffic/SecurityGatePopulationStatistics.h"
#include "ktprotocolstack/traffic/SecurityGateSenvitityManager.h"
#include "ktprotocolstack/traffic/SecurityGateStatisticsFind.h"
#include "ktprotocolstack/traffic/SecurityGateSystemManager.h"
#include "ktprotocolstack/traffic/SecurityInspectorManager.h"
#include "ktprotocolstack/traffic/XRayObjectManager.h"
#include "ktprotocolstack/traffic/XRayPackageFind.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::traffic;

TEST(SecurityGate, ComesBack)
{
    Echo::ExpectAll<SecurityGateSensitivityConfig, SecurityGateSensitivityCaps, SecurityGateSystemConfig,
                    SecurityGateSystemCaps, SecurityGateSensorDataInfo, SecurityGateSensorLevelResult,
                    SecurityGateKeyCodeInfo, SecurityGatePeripheralPowerParam, SecurityGatePeripheralInfo,
                    SecurityGateStatisticsFindParam, SecurityGateStatisticsNextResult, SecurityGateAlarmStatisticsInfo,
                    SecurityGateAlarmMassStatisticsInfo, SecurityGatePopulationInfo,
                    SecurityGateAcoustoOpticAlarmConfig, SecurityGateAcoustoOpticAlarmCaps,
                    SecurityGateAuditionBellParam, SecurityInspectorCheckResultInfo>();
}

TEST(SecurityGate, SendsAndReads)
{
    // The method text decides which service is meant, not the type's name:
    // CSecurityGateSenvitityManagerGetConfig and its Set counterpart speak to
    // SecurityGateSystemManager. Where a row has two answers, the second is what is left after
    // reading; an electrical level sent as the text "1" is not taken as a number and comes back as
    // null. The two alarm statistics share detachStatistics and differ in that the mass variant
    // wraps its parameters in "Condition". SIDs and tokens of 3000000000 need an unsigned 32-bit
    // field at least.
    ExpectRequests({
        {Try<CDetachSecurityGateSenvitityManager>, "SecurityGateSenvitityManager.detachConfig", R"({"SID":3})"},
        {Try<CGetSecurityGateSenvitityManagerConfig>, "SecurityGateSenvitityManager.getConfig", R"({"Timeout":5})",
         R"({"Scence":101,"SecurityLevel":2,"Sensitivity":[1,2],"RateType":2})"},
        {Try<CSetSecurityGateSenvitityManagerConfig>, "SecurityGateSenvitityManager.setConfig",
         R"({"Scence":1,"SecurityLevel":2,"Sensitivity":[1,2],"RateType":1,"ExcludeSmallMetal":2})"},
        {Try<CSecurityGateSenvitityManagerGetSensitivityCaps>, "SecurityGateSenvitityManager.getSensitivityCaps",
         "null", R"({"SensitivityMaxValue":2,"SupportRecurityLevel":true,"SensitivityMode":[1,2]})"},
        {Try<CDetachSecurityGateSystemManager>, "SecurityGateSystemManager.detach", R"({"SID":3})"},
        {Try<CSecurityGateSenvitityManagerGetConfig>, "SecurityGateSystemManager.getConfig", R"({"Timeout":5})",
         R"({"Frequency":7,"InfraredMode":3})"},
        {Try<CSecurityGateSenvitityManagerSetConfig>, "SecurityGateSystemManager.setConfig",
         R"({"Frequency":1,"DetectType":2,"CountType":2,"InfraredTriggerEnable":1,"AutoSetFreqEnable":1,
             "InfraredMode":3,"DigitalFilterType":3})"},
        {Try<CSecurityGateSystemManagerGetCaps>, "SecurityGateSystemManager.getCaps", R"({"Timeout":5})",
         R"({"FrequencyMax":9,"SupportAutoSearchFreq":true})"},
        {Try<CSecurityGateSystemManagerStartAutoSearchFreq>, "SecurityGateSystemManager.startAutoSearchFreq", "null",
         R"({"Frequency":9})"},
        {Try<CDetachSecurityGateSensorData>, "SecurityGateInfraredManager.detachSensorData", R"({"SID":3})"},
        {Try<CGetSecurityGateSensorData>, "SecurityGateInfraredManager.getSensorData", R"({"Channel":1})",
         R"({"ElectricalLevel":"1"})", R"({"ElectricalLevel":null})"},
        {Try<CDetachSecurityGateKeyCode>, "SecurityGateKeyManager.detachKeyCode", R"({"SID":3})"},
        {Try<CReqSecurityGateSwitchPeripheralPower>, "SecurityGateManager.switchPeripheralPower",
         R"({"PeripheralType":1,"SwitchPower":1})"},
        {Try<CDetachSecurityGateManager>, "SecurityGateManager.detachPeripheralInfo", R"({"SID":3})"},
        {Try<CGetSecurityGateManagerInfo>, "SecurityGateManager.getPeripheralInfo", R"({"Timeout":5})",
         R"({"TrafficLightState":3})"},
        {Try<CReqStartFindSecurityGateStatistics>, "SecurityGateStatisticsFind.startFind",
         R"({"Condition":{"StartTime":"2023-01-01 03:04:05","EndTime":"2023-01-02 03:04:05","Granularity":1}})",
         R"({"Token":3,"Total":4})"},
        {Try<CReqFindNextSecurityGateStatistics>, "SecurityGateStatisticsFind.findNext",
         R"({"Token":3000000000,"Count":2})",
         R"({"Found":1,"StatisticsList":[{"InAlarmCount":3,"ClassifyResultStatistics":[{"OutCount":2}]}]})"},
        {Try<CReqStopFindSecurityGateStatistics>, "SecurityGateStatisticsFind.stopFind", R"({"Token":3000000000})"},
        {Try<CReqSecurityGateAttachAlarmStatistics>, "SecurityGateAlarmManager.attachStatistics", R"({"UUID":"u"})",
         R"({"SID":7})"},
        {Try<CReqSecurityGateAckAlarmStatistics>, "SecurityGateAlarmManager.ackStatistics",
         R"({"UUID":"u","StatisticsInfoID":1,"SID":7})"},
        {Try<CReqSecurityGateDetachAlarmStatistics>, "SecurityGateAlarmManager.detachStatistics",
         R"({"UUID":"u","SID":3000000000})"},
        {Try<CReqAttachSecurityGateAlarmMassStatistics>, "SecurityGateAlarmManager.attachMassStatistics",
         R"({"Condition":{"UUID":"u"}})", R"({"SID":7})"},
        {Try<CReqAckSecurityGateAlarmMassStatistics>, "SecurityGateAlarmManager.ackMassStatistics",
         R"({"AckInfo":{"UUID":"u","StatisticsInfoID":1}})"},
        {Try<CReqDetachSecurityGateAlarmMassStatistics>, "SecurityGateAlarmManager.detachStatistics",
         R"({"Condition":{"UUID":"abc","SID":7}})"},
        {Try<CDetachPopulationStatistics>, "SecurityGatePopulationStatistics.detach", R"({"SID":3})"},
        {Try<CGetPopulationStatistics>, "SecurityGatePopulationStatistics.getPopulationStatistics", "null",
         R"({"PassPopulation":3})"},
        {Try<CStartPopulationOverrunAlarm>, "SecurityGatePopulationStatistics.startPopulationOverrunAlarm",
         R"({"OverrunAlarmInfo":{"MaxPopulation":50}})"},
        {Try<CResetPopulationStatistics>, "SecurityGatePopulationStatistics.resetPopulationStatistics"},
        {Try<CDetachSecurityGateAcoustoOpticAlarm>, "SecurityGateAcoustoOpticAlarm.detachConfig", R"({"SID":3})"},
        {Try<CGetSecurityGateAcoustoOpticAlarmConfig>, "SecurityGateAcoustoOpticAlarm.getConfig", R"({"Timeout":5})",
         R"({"BellType":10,"BellMode":2,"DoorRegion":18})"},
        {Try<CSetSecurityGateAcoustoOpticAlarmConfig>, "SecurityGateAcoustoOpticAlarm.setConfig",
         R"({"DoorRegion":1,"AlarmTime":2,"BellMode":1,"BellType":3,"SetVolume":4,"AlarmRegion":2})"},
        {Try<CSecurityGateAcoustoOpticAlarmGetCaps>, "SecurityGateAcoustoOpticAlarm.getCaps", R"({"Timeout":5})",
         R"({"VolumeMax":9,"SupportAuditionBell":true})"},
        {Try<CSecurityGateAcoustoOpticAlarmAuditionBell>, "SecurityGateAcoustoOpticAlarm.auditionBell",
         R"({"BellMode":1,"BellType":3,"Volume":4})"},
        {Try<CDetachSecurityInspectorCheckResult>, "SecurityInspectorManager.detachCheckResult", R"({"SID":3})"},
    });
}

// The notification's method and parameters, as the device sends them.
template <class Attached>
static void Notify(Attached& attach, const std::string& method, const std::string& params)
{
    // params is pasted in unquoted, so it has to be a complete JSON value. The method is printed
    // on failure because many notifications pass through this one line.
    EXPECT_EQ(Receive(attach, R"({"method":")" + method + R"(","params":)" + params + "}"), 0) << method;
}

TEST(SecurityGate, ReportsWhatChanges)
{
    CAttachSecurityGateSenvitityManager sensitivity;
    // The payload sits below a member that differs by service, such as "Config", "Data" or
    // "KeyMessage". Reading it from the wrong level would leave the output at its defaults.
    Notify(sensitivity, "client.notifySecurityGateSenvitityManager", R"({"Config":{"Sensitivity":[5]}})");
    EXPECT_EQ(sensitivity.out.sensitivities[0], 5u);
    CAttachSecurityGateSystemManager system;
    Notify(system, "client.notifySecurityGateSystemManager", R"({"Config":{"Frequency":5}})");
    EXPECT_EQ(system.out.frequency, 5u);
    CAttachSecurityGateSensorData sensor;
    Notify(sensor, "client.notifySecurityGateInfraredManager", R"({"Data":{"Channel":2,"ElectricalLevel":1}})");
    EXPECT_EQ(sensor.out.electricalLevel, 1);
    CAttachSecurityGateKeyCode key;
    Notify(key, "client.notifySecurityGateKeyManager", R"({"KeyMessage":{"KeyCode":9}})");
    EXPECT_EQ(key.out.keyCode, 9);
    CAttachSecurityGateManager gate;
    // The same state is sent twice, first directly in the parameters and then inside
    // "PeripheralInfo". The first is accepted but not read and leaves -1, the value for an unknown
    // state; only the second gives 3. The answer to getPeripheralInfo, in contrast, has the state
    // at the top.
    Notify(gate, "client.notifySecurityGateManagerPeripheralInfo", R"({"TrafficLightState":3})");
    EXPECT_EQ(gate.out.trafficLightState, -1);
    Notify(gate, "client.notifySecurityGateManagerPeripheralInfo", R"({"PeripheralInfo":{"TrafficLightState":3}})");
    EXPECT_EQ(gate.out.trafficLightState, 3);
    CAttachPopulationStatisticsProc people;
    // This count is above 4294967295, the largest unsigned 32-bit number, so the field has to be
    // 64 bits wide.
    Notify(people, "client.notifySecurityGatePopulationStatistics", R"({"TempNormalPopulation":5000000000})");
    EXPECT_EQ(people.out.tempNormalPopulation, 5000000000u);
    CAttachSecurityGateAcoustoOpticAlarm alarm;
    // The alarm's configuration lies directly in the parameters, with no "Config" around it.
    Notify(alarm, "client.notifySecurityGateAcoustoOpticAlarm", R"({"SetVolume":5})");
    EXPECT_EQ(alarm.out.setVolume, 5u);
    CAttachSecurityInspectorCheckResultProc inspector;
    Notify(inspector, "client.notifySecurityInspectorOnJobResult", R"({"CheckResult":{"User":"u","State":2}})");
    EXPECT_EQ(inspector.out.state, 2);
    // An attached object takes only its own notification: the name of the key manager has to be
    // rejected by the inspector.
    EXPECT_NE(Receive(inspector, R"({"method":"client.notifySecurityGateKeyManager"})"), 0);

    CReqSecurityGateNotifyAlarmStatistics statistics;
    // The UUID is longer than its field. Of the 40 characters 35 stay, and the text must still end
    // properly, since it is compared as a C string.
    Notify(statistics, "", R"({"UUID":")" + std::string(40, 'u') + R"(","NeedAck":1,"StartTime":"2023-01-02 03:04:05.6",
                               "ClassifyResultStatistics":[{"InCount":2}]})");
    EXPECT_EQ(std::string(statistics.out.uuid), std::string(35, 'u'));
    EXPECT_TRUE(statistics.out.needAck);
    EXPECT_EQ(statistics.out.classes[0].inCount, 2u);
    // NeedAck is a number and not a flag: 1 asks for an acknowledgement and 2 does not, so a plain
    // test for non-zero would be wrong. The same object is used again to show that the earlier
    // true is replaced.
    Notify(statistics, "", R"({"NeedAck":2})");
    EXPECT_FALSE(statistics.out.needAck);
    CReqNotifyMassGateAlarmStatistics mass;
    // The type is stored one higher than it was sent, so 0 becomes 1. The key is spelled
    // "StatiticsType" on the wire and has to stay that way.
    Notify(mass, "", R"({"Info":{"StatiticsType":0,"StatisticsInfos":[{"InAlarmCount":3},{"OutAlarmCount":4}]}})");
    EXPECT_EQ(mass.out.statisticsType, 1u);
    // Stops the test if there are fewer items, since items[1] is read next.
    ASSERT_EQ(mass.out.count, 2);
    EXPECT_EQ(mass.out.items[1].counts.outAlarmCount, 4u);
    // An empty list must also reset the count, or the two items from before would still seem
    // valid.
    Notify(mass, "", R"({"Info":{"StatisticsInfos":[]}})");
    EXPECT_EQ(mass.out.count, 0);
}

// When nothing was stored, the record must not ask for an acknowledgement either. Otherwise the
// device would be told that statistics had arrived which the caller never got to see.
TEST(SecurityGate, WantsNoAcknowledgementOfWhatWasNotTaken)
{
    CReqNotifyMassGateAlarmStatistics mass;
    const auto entries = [](int count) {
        // The list starts with one entry and the loop adds the others, so a count of 3 gives
        // {},{},{}. The count must be at least 1: starting from 0, the decrement gives -1 and the
        // loop would not end there.
        std::string list = "{}";
        while (--count) list += ",{}";
        return R"({"params":{"Info":{"UUID":"u","NeedAck":1,"StatisticsInfos":[)" + list + "]}}}";
    };
    for (const std::string& next : {std::string("{}"), entries(50000)}) {  // no "Info"; more than there is memory for
        // The record is filled anew in each round, so that the zero count and empty UUID below are
        // the work of the second message and not a state it began with.
        EXPECT_EQ(Receive(mass, entries(5000)), 0);
        EXPECT_EQ(mass.out.count, 5000);
        // Compares two truths in one line. The message without "Info" has to be accepted and the
        // one with 50000 entries rejected, yet the record must end up empty in both cases.
        EXPECT_EQ(Receive(mass, next) == 0, next == "{}");
        EXPECT_EQ(mass.out.count, 0);
        EXPECT_FALSE(mass.out.needAck);
        EXPECT_STREQ(mass.out.uuid, "");
    }
}

TEST(XRayPackages, ComeBack)
{
    Echo::ExpectAll<XRayPackageViewInfo, XRayPackageStatisticsCondition, XRayPackageStatisticsInfo, XRayPackageCapsInfo,
                    XRayObjectManagerCaps>();
}

TEST(XRayPackages, AreSearchedAndCounted)
{
    // An object type that is not known keeps its place in the list as an empty text: "?" comes
    // back as "" between "Gun" and "SquareKnife", so the positions of the others do not shift.
    ExpectRequests({
        {Try<CReqSetFindXRayPkgOffset>, "XRayPackageFind.setFindOffset", R"({"Token":3,"Offset":4})"},
        {Try<CReqStopFindXRayPkg>, "XRayPackageFind.stopFind", R"({"Token":3})"},
        {Try<CReqStartFindXRayPackageStatistics>, "XRayPackageStatisticsFind.startFind",
         R"({"Condition":{"StartTime":"2023-01-01 03:04:05","EndTime":"2023-01-02 03:04:05","Granularity":1}})",
         R"({"Token":3,"Total":4})"},
        {Try<CReqStopFindXRayPackageStatistics>, "XRayPackageStatisticsFind.stopFind", R"({"Token":3})"},
        {Try<CReqXRayPackageManagerGetCaps>, "XRayPackageManager.getCaps", "null",
         R"({"Caps":{"ObjectTypes":["Gun","?","SquareKnife"]}})",
         R"({"Caps":{"ObjectTypes":["Gun","","SquareKnife"]}})"},
        {Try<CReqGetXRayObjectManagerCaps>, "XRayObjectManager.getCaps", "null",
         R"({"Objects":[{"Type":"t","Model":1}],"SupportXRayCustomItem":1})"},
    });
    CReqStartFindXRayPkg start;
    // The order is sent one lower than it is stored, so 2 becomes 1.
    start.in.timeOrder = 2;
    start.in.startTime = {2023, 6, 1};
    // The value does not fit a byte and is sent as 300 - 256 = 44, next to an upper bound of 80
    // that does fit.
    start.in.similarityRange[0] = 300;
    start.in.similarityRange[1] = 80;
    // Both types are written although the first was never set: type 0 becomes an empty text and
    // type 3 becomes "Gun". The custom names follow in the same list, which gives three entries.
    start.in.objectTypeCount = 2;
    start.in.objectTypes[1] = 3;
    start.in.customTypeCount = 1;
    std::strcpy(start.in.customTypes[0], "mine");
    // The end time was not set and is therefore missing from the condition. The start has only a
    // date and is sent with midnight as its time.
    EXPECT_EQ(Parse(TextOf(start))["params"]["Condition"].toCompactString(),
              Parse(R"({"StartTime":"2023-06-01 00:00:00","TimeOrder":1,"SimilarityRange":[44,80],
                        "ObjectType":["","Gun","mine"]})")
                  .toCompactString());
    // A range of 0 to 0 means that no range was chosen, and the member is left out.
    start.in.similarityRange[0] = start.in.similarityRange[1] = 0;
    // Start and end may be the same moment; the period is still sent.
    start.in.endTime = start.in.startTime;
    EXPECT_FALSE(SentParams(start)["Condition"].isMember("SimilarityRange"));
    EXPECT_TRUE(Parse(TextOf(start))["params"]["Condition"].isMember("StartTime"));

    CReqDoFindXRayPkg find;
    // Three slots exist but only two are offered below, so the third package of the answer must be
    // dropped although there would be memory for it.
    const auto packages = std::make_unique<XRayPackageInfo[]>(3);
    const std::string answer = R"({"result":true,"params":{"Items":[{"User":"u","ViewInfo":[{"ViewType":5,"Object":[
        {"Type":"Knife","Grade":2},{"Type":"Spoon","Grade":3}]}]},{},{}]}})";
    // No array has been lent yet. The answer is still a success, with a count of 0, and nothing is
    // written through the null pointer.
    EXPECT_EQ(Receive(find, answer), 0);
    EXPECT_EQ(find.out.count, 0u);
    find.out.items = packages.get();
    find.out.capacity = 2;
    // The request is cut to the space available: 50 wanted and a capacity of 2 send a "Count" of
    // 2. The capacity has to be set before the request is written.
    find.in.count = 50;
    EXPECT_EQ(Sent(find), R"(XRayPackageFind.findNext { "Count" : 2, "Token" : 0 })");
    EXPECT_EQ(Receive(find, answer), 0);
    EXPECT_EQ(find.out.count, 2u);
    // This is a reference into the caller's array and not a copy, so after the next answer it
    // shows what has become of the reused slot.
    const XRayPackageViewInfo& view = packages[0].views[0];
    // Values outside the known range turn into the default of their field: view type 5 gives 0 and
    // grade 3 gives -1. A type name that is not in the table, like "Spoon", is kept as text so
    // that the caller can still show it.
    EXPECT_EQ(view.viewType, 0);
    EXPECT_EQ(view.objects[0].objectType, 1);
    EXPECT_STREQ(view.objects[1].typeName, "Spoon");
    EXPECT_EQ(view.objects[1].grade, -1);
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{"Items":[{"User":"v"}]}})"), 0);
    EXPECT_EQ(view.objectCount, 0);  // nothing stays of the package that was here before

    CReqFindNextXRayPackageStatistics count;
    const auto periods = std::make_unique<XRayPackageStatisticsInfo>();
    count.out.items = periods.get();
    // The answer has two periods and there is room for one, so the count must be 1 and the second
    // period must not be written behind the array.
    count.out.capacity = 1;
    EXPECT_EQ(Receive(count, R"({"result":true,"params":{"ResultList":[{"TotalCount":5,"StatisticsByGrade":[
                      {"Grade":1,"Count":2}],"StatisticsByType":[{"Type":"Spoon","Count":3}]},{}]}})"),
              0);
    EXPECT_EQ(count.out.count, 1u);
    EXPECT_EQ(periods->grades[0].count, 2u);
    EXPECT_STREQ(periods->types[0].typeName, "Spoon");
}
