#include "QXProtocolStack/Alarm.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

namespace {

const char* const kDigest = "754342A42ED7511A7907C84CB8359097";

template <class R>
std::unique_ptr<R> LoggedIn()
{
    auto request = std::make_unique<R>();
    request->SetLogin("admin", {"Login to X", "", ""});
    if constexpr (requires { request->in.pszPassword; })
        request->in.pszPassword = "pass1";
    else
        strcpy(request->in.szPassword, "pass1");
    return request;
}

std::string WithDigest(const std::string& method, const std::string& before, const std::string& after = "")
{
    return method + " { " + before + "\"pwd\" : \"" + kDigest + "\"" + after + " }";
}

}  // namespace

TEST(Alarm, CountsSlots)
{
    CReqAlarmGetInSlots inputs;
    EXPECT_EQ(Sent(inputs), "alarm.getInSlots");
    EXPECT_EQ(Receive(inputs, R"({"result":false,"params":{"inputs":4}})"), -1);
    EXPECT_EQ(inputs.out.value, 0);
    EXPECT_EQ(Receive(inputs, R"({"result":true,"params":{"inputs":16}})"), 0);
    EXPECT_EQ(inputs.out.value, 16);
    CReqAlarmGetOutSlots outputs;
    EXPECT_EQ(Sent(outputs), "alarm.getOutSlots");
    for (const char* text : {R"({"result":true})", R"({"result":true,"params":{"outputs":"8"}})"}) {
        EXPECT_EQ(Receive(outputs, text), 0);
        EXPECT_EQ(outputs.out.value, 0);
    }
}

TEST(Alarm, OpensAndCloses)
{
    CReqAlarmInstance instance;
    EXPECT_EQ(Sent(instance), "alarm.factory.instance");
    EXPECT_EQ(Receive(instance, R"({"result":-5})"), -1);
    EXPECT_EQ(Receive(instance, R"({"result":17})"), 0);
    EXPECT_EQ(instance.GetObject(), 17u);
    CReqAlarmDestroy destroy;
    EXPECT_EQ(Sent(destroy), "alarm.destroy");
}

TEST(Alarm, SwitchesOutputsAndBells)
{
    CReqSetAlarmOut output;
    for (const int action : {0, 1, 2, -1}) {
        output.in = {12, 2, action};
        EXPECT_EQ(Sent(output), std::string("alarm.setAlarmOut { \"action\" : \"") + (action == 1 ? "on" : "off") +
                                    "\", \"channel\" : 2 }");
    }
    EXPECT_EQ(Receive(output, "{}"), -1);
    CReqSilentAlarm silent;
    EXPECT_EQ(Sent(silent), "alarm.setSilentAlarm");
    CReqAlarmBellStart start;
    EXPECT_EQ(Sent(start), "alarm.startAlarmBell { \"channel\" : -1 }");
    CReqAlarmBellStop stop;
    stop.in.nChannel = 3;
    EXPECT_EQ(Sent(stop), "alarm.stopAlarmBell { \"channel\" : 3 }");
}

TEST(Alarm, ArmsThePanel)
{
    const auto arm = LoggedIn<CReqSetArmMode>();
    const std::pair<int, const char*> modes[] = {{QX_ARM_MODE_DISARM, "Disarming"},
                                                 {QX_ARM_MODE_ARM, "Arming"},
                                                 {QX_ARM_MODE_FORCE_ARM, "ForceArming"},
                                                 {3, ""}};
    for (const auto& [mode, text] : modes) {
        arm->in.emMode = mode;
        EXPECT_EQ(Sent(*arm), WithDigest("alarm.setArmMode", std::string("\"mode\" : \"") + text + "\", "));
    }
    EXPECT_EQ(Receive(*arm, R"({"result":false})"), -1);

    const auto profile = LoggedIn<CReqSetArmModeEx>();
    const std::pair<int, const char*> profiles[] = {{0, ""},
                                                    {QX_ARM_PROFILE_OUTDOOR, "Outdoor"},
                                                    {QX_ARM_PROFILE_AT_HOME, "AtHome"},
                                                    {QX_ARM_PROFILE_WHOLE, "Whole"},
                                                    {QX_ARM_PROFILE_RIGHT_NOW, "RightNow"}};
    for (const auto& [number, text] : profiles) {
        profile->in.emProfile = number;
        profile->in.emMode = QX_ARM_MODE_ARM;
        EXPECT_EQ(Sent(*profile), WithDigest("alarm.setArmMode",
                                             "\"mode\" : \"Arming\", \"profile\" : \"" + std::string(text) + "\", "));
    }
}

TEST(Alarm, ArmsPartsOfIt)
{
    const auto area = LoggedIn<CReqSetDefenceArmMode>();
    const auto subSystem = LoggedIn<CReqArmMode>();
    area->in.nChannel = subSystem->in.nSubSystem = 7;
    const std::pair<int, const char*> modes[] = {{QX_DEFENCE_ARM_MODE_UNKNOWN, ""},
                                                 {QX_DEFENCE_ARM_MODE_ARM, "\"mode\" : \"Arming\", "},
                                                 {QX_DEFENCE_ARM_MODE_DISARM, "\"mode\" : \"Disarming\", "},
                                                 {3, ""}};
    for (const auto& [mode, text] : modes) {
        area->in.emMode = subSystem->in.emMode = mode;
        const std::string before = std::string("\"channel\" : 7, ") + text;
        EXPECT_EQ(Sent(*area), WithDigest("alarm.setDefenceMode", before));
        EXPECT_EQ(Sent(*subSystem), WithDigest("alarmSubregion.setArmMode", before));
    }
    EXPECT_EQ(Receive(*area, R"({"result":false})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(*subSystem, R"({"result":false})"), -1);
}

TEST(Alarm, TellsWhatKeepsThePanelFromArming)
{
    EXPECT_TRUE(Echo::Of<QX_ArmModeDetailInfo>());
    const struct
    {
        const char* answer;
        int panel, subSystem, sources, links;
    } cases[] = {
        {R"({"result":true,"params":{"detail":{}}})", 0, 0, 0, 0},
        {R"({"result":true})", 0, 0, 0, 0},
        {R"({"result":false})", -1, -1, 0, 0},
        {R"({"result":true,"params":{"detail":{"AlarmSource":5}}})", 0, 0, 0, 0},
        {R"({"result":true,"params":{"detail":{"AlarmLink":[3]}}})", -1, 0, 0, 1},
        {R"({"result":false,"params":{"detail":{"AlarmSource":[1,2],"AlarmLink":[3]}}})", -1, -1, 2, 1},
    };
    for (const auto& test : cases) {
        CReqSetArmModeEx panel;
        CReqArmMode subSystem;
        EXPECT_EQ(Receive(panel, test.answer), test.panel) << test.answer;
        EXPECT_EQ(Receive(subSystem, test.answer), test.subSystem) << test.answer;
        EXPECT_EQ(panel.out.nAlarmSourceNum, test.sources) << test.answer;
        EXPECT_EQ(subSystem.out.nAlarmLinkNum, test.links) << test.answer;
    }
    ExpectSturdy<CReqArmMode>(R"({"result":true,"params":{"detail":{"AlarmSource":[1,2],"AlarmLink":[3]}}})");
}

TEST(Alarm, SetsBypassModes)
{
    const int32_t local[] = {4, -1}, extended[] = {9};
    const struct
    {
        int mode, locals, extendeds;
        const char* channels;
        const char* name;
    } cases[] = {
        {QX_BYPASS_MODE_BYPASS, 0, 0, "", "Bypass"},
        {QX_BYPASS_MODE_NORMAL, 2, 0, "\"channels\" : { \"Local\" : [ 4, -1 ] }, ", "Normal"},
        {QX_BYPASS_MODE_ISOLATED, 1, 1, "\"channels\" : { \"Extended\" : [ 9 ], \"Local\" : [ 4 ] }, ", "Isolated"},
        {QX_BYPASS_MODE_BYPASS, -1, 1, "\"channels\" : { \"Extended\" : [ 9 ] }, ", "Bypass"},
    };
    const auto bypass = LoggedIn<CReqAlarmSetBypassMode>();
    for (const auto& test : cases) {
        bypass->in = {48, "pass1", test.mode, test.locals, local, test.extendeds, extended};
        EXPECT_EQ(Sent(*bypass),
                  WithDigest("alarm.setBypassMode", std::string(test.channels) + "\"mode\" : \"" + test.name + "\", "));
    }
    for (const int mode : {0, 4, -1}) {
        bypass->in.emMode = mode;
        EXPECT_EQ(Sent(*bypass), "");
    }

    // A record that ends before its password.
    QX_SetBypassModeParam shortOne = bypass->in, copy{sizeof(copy)};
    shortOne.dwSize = 8;
    CopySetBypassModeParam(&shortOne, &copy);
    EXPECT_EQ(copy.pszPassword, nullptr);
}

TEST(Alarm, ReadsBypassModes)
{
    const int32_t local[] = {0, 3}, extended[] = {1};
    int32_t localModes[] = {9, 9}, extendedModes[] = {9};
    CReqAlarmGetBypassMode bypass;
    EXPECT_EQ(Sent(bypass), "alarm.getBypassMode");
    bypass.in = {48, 2, local, 1, extended, localModes, extendedModes};
    EXPECT_EQ(Sent(bypass), "alarm.getBypassMode { \"channels\" : { \"Extended\" : [ 1 ], \"Local\" : [ 0, 3 ] } }");

    const struct
    {
        const char* answer;
        int status, first, second, extended;
    } cases[] = {
        {R"({"result":false,"params":{"modes":{"Local":["Normal"]}}})", -1, 9, 9, 9},
        {R"({"result":true,"params":{"modes":{"Local":["Normal","Isolated","Normal"],"Extended":["Normal"]}}})", 0, 2,
         3, 2},
        {R"({"result":true,"params":{"modes":{"Local":["bypass"]}}})", 0, 1, 0, 0},  // of another panel
        {R"({"result":true,"params":{"modes":{"Local":"Bypass","Extended":[true]}}})", 0, 0, 0, 0},
        {R"({"result":true,"params":{"modes":{"Local":["Normal","Normal"]}}})", 0, 2, 2, 0},
        {R"({"result":true})", 0, 0, 0, 0},
    };
    for (const auto& test : cases) {
        EXPECT_EQ(Receive(bypass, test.answer), test.status) << test.answer;
        EXPECT_EQ(localModes[0], test.first) << test.answer;
        EXPECT_EQ(localModes[1], test.second) << test.answer;
        EXPECT_EQ(extendedModes[0], test.extended) << test.answer;
    }
}

TEST(Alarm, ReadsChannelStates)
{
    CReqAlarmGetChannelsState query;
    const char* const kinds[] = {"All", "AlarmIn", "AlarmOut", "AlarmBell", "ExAlarmIn", "ExAlarmOut"};
    for (int i = 0; i < 6; ++i) {
        query.in.emType = i;
        EXPECT_EQ(Sent(query),
                  std::string("alarm.getChannelsState { \"condition\" : { \"Type\" : \"") + kinds[i] + "\" } }");
    }
    for (const int type : {-1, 6}) {
        query.in.emType = type;
        EXPECT_EQ(Sent(query), "");
    }

    int32_t inputs[] = {9, 9, 9}, states[] = {9, 9}, channels[] = {9, 9};
    query.in = {sizeof(query.in), 0};
    query.in.nInputCapacity = 3;
    query.in.pInputStates = inputs;
    query.in.nBellNum = query.in.nExtendedOutputNum = 5;  // of another panel
    query.in.nOutputCapacity = 2;                         // but no array
    query.in.nExtendedInputCapacity = 1;
    query.in.pExtendedInputStates = states;
    query.in.pExtendedInputChannels = channels;
    EXPECT_EQ(Receive(query, R"({"result":false,"params":{"states":{"In":[true]}}})"), -1);
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{}})"), -1);
    EXPECT_EQ(inputs[0], 9);
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"states":{"In":[true,false,1,0,7],"Out":[true,true,true],)"
                             R"("ExIn":[null,true,null,false]}}})"),
              0);
    EXPECT_EQ(query.in.nInputNum, 5);
    EXPECT_EQ(std::vector<int>(inputs, inputs + 3), (std::vector<int>{1, 0, 1}));
    EXPECT_EQ(query.in.nOutputNum, 3);
    EXPECT_EQ(query.in.nBellNum, 0);
    EXPECT_EQ(query.in.nExtendedInputNum, 2);
    EXPECT_EQ(std::vector<int>(states, states + 2), (std::vector<int>{1, 9}));
    EXPECT_EQ(std::vector<int>(channels, channels + 2), (std::vector<int>{1, 9}));
    EXPECT_EQ(query.in.nExtendedOutputNum, 0);
    ExpectSturdy<CReqAlarmGetChannelsState>(
        R"({"result":true,"params":{"states":{"In":[true],"Bell":[false],"ExIn":[null,true]}}})");
}

TEST(Alarm, ReadsActivatedAreas)
{
    QX_ActivatedDefenceArea local[2]{{sizeof(local[0])}, {sizeof(local[0])}};
    QX_ActivateDefenceAreaInfo info{sizeof(info), 2, 0, local, 0, 4, nullptr};
    CReqAlarmGetActivateDefenceArea query;
    CopyActivateDefenceAreaInfo(&info, &query.in);
    EXPECT_EQ(Sent(query), "alarm.getActivateDefenceArea");
    const char* const answer =
        R"({"result":true,"params":{"defenceAreas":[{"Channel":5,"ActivationTime":2200000000},{},{"Channel":6}]}})";
    EXPECT_EQ(Receive(query, answer), 0);
    EXPECT_EQ(query.in.nLocalNum, 3);
    EXPECT_EQ(query.in.nExtendedNum, 0);  // what it told of another panel
    EXPECT_EQ(local[0].nChannel, 5);
    EXPECT_EQ(local[0].stuActivationTime.nYear, 2039);
    EXPECT_EQ(local[0].stuActivationTime.nSecond, 40);
    EXPECT_EQ(local[1].nChannel, 0);
    EXPECT_EQ(local[1].stuActivationTime.nYear, 1970);
    EXPECT_EQ(local[1].dwSize, sizeof(local[1]));

    // The room without the array.
    info.dwSize = 12;
    CReqAlarmGetActivateDefenceArea without;
    CopyActivateDefenceAreaInfo(&info, &without.in);
    EXPECT_EQ(without.in.nLocalCapacity, 2);
    EXPECT_EQ(Receive(without, answer), 0);
    EXPECT_EQ(without.in.nLocalNum, 3);
}

TEST(Alarm, ReadsSubSystemStates)
{
    EXPECT_TRUE(Echo::Of<QX_SubSystemStateInfo>());
    CReqAlarmSubSystemState query;
    EXPECT_EQ(Sent(query), "alarm.getSubSystem");
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"State":["Active","INACTIVE","undistributed","armed"]}})"), 0);
    EXPECT_EQ(query.out.nSubSystemNum, 4);
    const std::vector<int> states(query.out.emStates, query.out.emStates + 4);
    EXPECT_EQ(states, (std::vector<int>{1, 2, 3, 0}));
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"State":"Active"}})"), -1);
    EXPECT_EQ(Receive(query, R"({"result":false})"), -1);
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(query.out.nSubSystemNum, 0);
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"State":[1,2,3,4,5,6,7,8,9]}})"), 0);
    EXPECT_EQ(query.out.nSubSystemNum, 8);
}

TEST(Alarm, ReadsFaults)
{
    EXPECT_TRUE(Echo::Of<QX_FaultStateInfo>());
    CReqAlarmFaultState query;
    const char* const types[] = {"\"All\"",      "\"ConnectFault\"",   "\"BellFault\"",    "\"KBFault\"",
                                 "\"KBTamper\"", "\"SensorShortOut\"", "\"SensorTamper\"", "null"};
    for (int i = 0; i < 8; ++i) {
        query.in.emFaultType = i;
        EXPECT_EQ(Sent(query), std::string("alarm.getFaultState { \"type\" : [ ") + types[i] + " ] }");
    }
    EXPECT_EQ(Receive(query, "{}"), -1);
    EXPECT_EQ(Receive(query, R"({"result":true})"), 0);
    EXPECT_EQ(query.out.emConnectFault, QX_FAULT_UNKNOWN);
    EXPECT_EQ(
        Receive(query, R"({"result":true,"params":{"faultState":{"ConnectFault":false,"KbFault":[true,null,false],)"
                       R"("BellFault":[1,1,1,1,1,1]}}})"),
        0);
    EXPECT_EQ(query.out.emConnectFault, QX_FAULT_ABSENT);
    EXPECT_EQ(query.out.nKeyboardFaultNum, 3);
    EXPECT_EQ(query.out.emKeyboardFaults[0], QX_FAULT_PRESENT);
    EXPECT_EQ(query.out.emKeyboardFaults[1], QX_FAULT_UNKNOWN);
    EXPECT_EQ(query.out.emKeyboardFaults[2], QX_FAULT_ABSENT);
    EXPECT_EQ(query.out.nBellNum, 4);

    QX_FaultStateInfo older{1056};
    CopyFaultStateInfo(&query.out, &older);
    EXPECT_EQ(older.nKeyboardFaultNum, 3);
    EXPECT_EQ(older.emKeyboardFaults[2], QX_FAULT_ABSENT);
    query.out.nKeyboardTamperNum = 1;
    CopyFaultStateInfo(&query.out, &older);
    EXPECT_EQ(older.nKeyboardTamperNum, 0);
}

TEST(Alarm, ReadsDefenceStates)
{
    EXPECT_TRUE(Echo::Of<QX_DefenceStateInfo>());
    CReqAlarmDefenceStatus query;
    const std::pair<int, const char*> asked[] = {
        {-1, " { \"channel\" : [ -1 ] }"}, {0, ""}, {-2, ""}, {2, " { \"channel\" : [ 5, 0 ] }"}};
    query.in.nChannels[0] = 5;
    for (const auto& [count, params] : asked) {
        query.in.nChannelNum = count;
        EXPECT_EQ(Sent(query), std::string("alarm.getDefenceState") + params);
    }
    query.in.nChannelNum = 300;
    const std::string all = Sent(query);
    EXPECT_EQ(std::count(all.begin(), all.end(), ','), 255);

    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"state":["bypass","OPEN","Close","Alarming","Disarm"]}})"), 0);
    EXPECT_EQ(query.out.nChannelNum, 5);
    const std::vector<int> states(query.out.emStates, query.out.emStates + 5);
    EXPECT_EQ(states, (std::vector<int>{1, 2, 3, 4, 0}));
    for (const char* text : {"{}", R"({"result":true,"params":{}})", R"({"result":true,"params":{"state":"Open"}})"}) {
        EXPECT_EQ(Receive(query, text), -1);
    }
}

TEST(Alarm, ReadsCapabilities)
{
    EXPECT_TRUE(Echo::Of<AlarmCapsInfo>());
    CReqAlarmCaps caps;
    EXPECT_EQ(Sent(caps), "alarm.getAlarmCaps");
    EXPECT_EQ(
        Receive(caps, R"({"result":true,"params":{"caps":{"DefenceAreaTypes":["Intime","Burglary","Delay","intime"],)"
                      R"("MaxDelay":255.9,"MaxBackupAlarmServer":"3"}}})"),
        0);
    EXPECT_EQ(caps.out.nDefenceAreaTypeNum, 2);
    const std::vector<int> types(caps.out.emDefenceAreaTypes, caps.out.emDefenceAreaTypes + 4);
    EXPECT_EQ(types, (std::vector<int>{1, 0, 2, 0}));
    EXPECT_EQ(caps.out.nMaxDelay, 255);
    EXPECT_EQ(caps.out.nMaxBackupAlarmServer, 0);
    AlarmCapsInfo older{52};
    CopyAlarmCapsInfo(&caps.out, &older);
    EXPECT_EQ(older.emDefenceAreaTypes[2], 2);
    EXPECT_EQ(older.nMaxDelay, 0);
}

TEST(Alarm, CopiesWhatBothRecordsHold)
{
    const QX_AlarmOutParam from{8, 3, 1};
    QX_AlarmOutParam to{12, 0, 7};
    CopyAlarmOutParam(&from, &to);
    EXPECT_EQ(to.nChannel, 3);
    EXPECT_EQ(to.nAction, 7);

    const QX_SetArmModeExParam arm{16, QX_ARM_MODE_ARM, "x", 3, nullptr};
    QX_SetArmModeExParam current{sizeof(current)};
    CopySetArmModeExParam(&arm, &current);
    EXPECT_STREQ(current.pszPassword, "x");
    EXPECT_EQ(current.emProfile, 0);
}
