#include "ktprotocolstack/access/Alarm.h"

#include "Utils/Digest.h"
#include "ktprotocolstack/access/AnalogAlarm.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

TEST(Alarm, ComesBack)
{
    Echo::ExpectAll<ArmModeDetailInfo, DefenceStateListParam, DefenceStateListInfo, AlarmConnectionStatusInfo,
                    AlarmSlotsInfo, AlarmInChannelInfo, ExAlarmBoxCapsExInfo, ExModuleDetailInfo, ExModuleListInfo,
                    AnalogAlarmSensorListInfo, AnalogAlarmInChannelInfo, AlarmInChannelSlotInfo>();
}

TEST(Alarm, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqAlarmInstance>, "alarm.factory.instance"},
        {Try<CReqSetArmModeInstance>, "alarm.factory.instance"},
        {Try<CReqAlarmDestroy>, "alarm.destroy"},
        {Try<CReqSetArmModeDestroy>, "alarm.destroy"},
        {Try<CReqAlarmGetInState>, "alarm.getInState", "null", R"({"state":5})"},
        {Try<CReqGetDefenceState>, "alarm.getDefenceState", R"({"channel":[3,4]})",
         R"({"State":["Intruded","Leakage"]})", R"({"State":["Intruded",""]})"},
        {Try<ReqGetAlarmModuleStatus>, "alarm.getConnectionStatus", "null", R"({"state":[1,0]})"},
        {Try<CReqAlarmGetAllInSlots>, "alarm.getAllInSlots", "null", R"({"inputs":{"Local":1,"Remote":2}})"},
        {Try<CReqAlarmGetAllOutSlots>, "alarm.getAllOutSlots", "null", R"({"outputs":{"Local":1,"Remote":2}})"},
        {Try<CReqGetAlarmInChannels>, "alarm.getAlarmInChannels", "null",
         R"({"channels":[{"Channel":1,"Device":"d","Name":"n"},null]})",
         R"({"channels":[{"Channel":1,"Device":"d","Name":"n"},{"Channel":0,"Device":"","Name":""}]})"},
        {Try<CReqGetExAlarmBoxCaps>, "alarm.getExAlarmBoxCaps", R"({"channel":1})",
         R"({"caps":{"AlarmIn":1,"AlarmOut":2,"Remote":3}})"},
        {Try<CReqGetExModuleDetail>, "alarm.getExModuleDetail", R"({"slot":1,"addr":2})",
         R"({"detail":{"AlarmInChannel":[1],"AlarmOutChannel":[2]}})"},
        {Try<CReqAnalogAlarmInstance>, "AnalogAlarm.factory.instance"},
        {Try<CReqAnalogAlarmDestroy>, "AnalogAlarm.destroy"},
        {Try<CReqAnalogAlarmGetSensorList>, "AnalogAlarm.getSensorList", "null", R"({"sensorList":["a","b"]})"},
        {Try<CReqAnalogAlarmInChannels>, "AnalogAlarm.getAnalogAlarmInChannels", R"({"videoChannel":1})",
         R"({"channels":[]})"},
        {Try<CReqAlarmInChannels>, "alarm.getAlarmInChannels", "null", R"({"channels":[]})"},
        {Try<CReqGetAnalogAlarmData>, "AnalogAlarm.getInfo", R"({"index":[4]})",
         R"({"info":[{"index":4,"status":"UPPER2","unit":"Fahrenheit","value":1.5}]})",
         R"({"info":{"index":4,"status":"upper2","unit":"Fahrenheit","value":1.5}})"},
        {Try<CReqAnalogAlarmDetach>, "AnalogAlarm.detach", R"({"proc":-2147483648})"},
    });
    CReqAlarmBell bell("alarm.startBell");
    bell.nChannel = 2;
    EXPECT_EQ(Sent(bell), R"(alarm.startBell { "channel" : 2 })");
    CReqAlarmSetAlarmOut output;
    output.in.nAction = 2;
    EXPECT_EQ(Sent(output), R"(alarm.setAlarmOut { "action" : "off", "channel" : 0 })");
    ReqGetAlarmModuleStatus status;
    EXPECT_EQ(Receive(status, R"({"result":1,"params":{"state":[1]}})"), QX_ERROR_ANSWER);
    CReqGetDefenceState defence;
    defence.in.nCount = 600;
    EXPECT_EQ(Parse(TextOf(defence))["params"]["channel"].size(), 512u);
    AlarmInStateFlags flags{};
    flags.nFlags[1] = 7;
    EXPECT_TRUE(ParseAlarmInStateFlags(Parse(R"({"state":2147483649})"), &flags));
    EXPECT_EQ(flags.nFlags[0] + flags.nFlags[31], 2);
    EXPECT_EQ(flags.nFlags[1], 0);
}

TEST(Alarm, SendsPasswords)
{
    CReqSetArmMode arm;
    EXPECT_EQ(TextOf(arm), "") << "without a mode";
    arm.in = {2, "pass", 3, nullptr};
    arm.bPlainPassword = 1;
    EXPECT_EQ(Parse(TextOf(arm))["params"], Parse(R"({"pwd":"pass","mode":"ForceArming","profile":""})"));
    EXPECT_FALSE(Parse(TextOf(arm)).isMember("target"));
    arm.bSendTarget = 1;
    arm.bPlainPassword = 0;
    const Value sent = Parse(TextOf(arm));
    EXPECT_TRUE(sent.isMember("target") && sent["target"].isNull());
    char digest[9]{};
    MakeOldDigest(digest, "pass");
    EXPECT_EQ(sent["params"]["pwd"].asString(), Md5HexUpper(std::string(digest)));
    arm.in.szPassword = nullptr;
    EXPECT_EQ(Parse(TextOf(arm))["params"]["pwd"].asString(), Md5HexUpper(std::string()));
    arm.in.szPassword = "";
    EXPECT_NE(Parse(TextOf(arm))["params"]["pwd"].asString(), Md5HexUpper(std::string()));

    CReqSetDefenceArmMode defence;
    memset(defence.in.szPassword, 'x', sizeof defence.in.szPassword);
    defence.bPlainPassword = 1;
    EXPECT_EQ(TextOf(defence), "");
    defence.in.emMode = 2;
    const Value params = Parse(TextOf(defence))["params"];
    EXPECT_EQ(params["pwd"].asString(), std::string(64, 'x'));
    EXPECT_EQ(params["mode"].asString(), "Disarming");
}

TEST(Alarm, TellsWhatKeepsThePanelFromArming)
{
    const char* const answer = R"({"result":true,"params":{"detail":{"AlarmSource":[3,5]}}})";
    CReqSetArmModeEx arm;
    arm.in.emProfile = 5;
    for (const int32_t none : {arm.in.emMode, 7}) {
        arm.in.emMode = none;
        EXPECT_EQ(TextOf(arm), "");
    }
    arm.in.emMode = 0;
    arm.in.pszTarget = "t";
    arm.bSendTarget = 1;
    const Value sent = Parse(TextOf(arm));
    EXPECT_EQ(sent["target"].asString(), "t");
    EXPECT_EQ(sent["params"]["profile"].asString(), "Sleeping");
    EXPECT_EQ(sent["params"]["mode"].asString(), "Disarming");
    EXPECT_EQ(Receive(arm, answer), QX_ERROR_ANSWER);
    EXPECT_EQ(arm.out.nAlarmSourceNum, 2);
    EXPECT_EQ(arm.out.nAlarmSources[1], 5);
    EXPECT_EQ(Receive(arm, R"({"result":true})"), 0);
    EXPECT_STREQ(CReqSetArmModeEx::GetModeText(2), "ForceArming");
    EXPECT_STREQ(CReqSetArmModeEx::GetProfileText(6), "Custom");
    EXPECT_STREQ(CReqSetArmModeEx::GetProfileText(7), "");
    CReqSetSubsystemArmMode subsystem;
    EXPECT_EQ(Receive(subsystem, answer), 0);
    EXPECT_EQ(subsystem.out.nAlarmSourceNum, 2);
}

TEST(Alarm, BypassesChannels)
{
    int32_t channels[] = {1, 2, 3}, modes[] = {9, 9, 9};
    CReqAlarmSetBypassMode set;
    set.bPlainPassword = 1;
    set.in.nLocalNum = 2;
    set.in.pLocalChannels = channels;
    set.in.emMode = 4;
    EXPECT_EQ(TextOf(set), "");
    set.in.emMode = 3;
    EXPECT_EQ(Parse(TextOf(set))["params"], Parse(R"({"pwd":"","mode":"Isolated","channels":{"Local":[1,2]}})"));
    set.in.nLocalNum = 0;
    EXPECT_EQ(TextOf(set), "") << "all channels would be bypassed";

    CReqAlarmGetBypassMode get;
    get.in.nLocalNum = 3;
    get.in.pLocalChannels = channels;
    get.in.pLocalModes = modes;
    EXPECT_EQ(Parse(TextOf(get))["params"], Parse(R"({"channels":{"Local":[1,2,3]}})"));
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(modes[0], 9);
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"modes":{"Local":["Bypass","Isolated"]}}})"), 0);
    EXPECT_EQ(modes[0] * 100 + modes[1] * 10 + modes[2], 130);
}

TEST(Alarm, FillsTheCallersArrays)
{
    int32_t inputs[4]{}, extended[2]{}, numbers[2]{};
    CReqAlarmGetChannelsState states;
    states.in.emType = 6;
    EXPECT_EQ(TextOf(states), "");
    states.in.emType = 3;
    EXPECT_EQ(Parse(TextOf(states))["params"], Parse(R"({"condition":{"Type":"AlarmBell"}})"));
    states.out.nInputCapacity = 4;
    states.out.pInputStates = inputs;
    states.out.nExtendedInputCapacity = 2;
    states.out.pExtendedInputStates = extended;
    states.out.pExtendedInputChannels = numbers;
    states.out.nOutputNum = 7;
    EXPECT_EQ(Receive(states, R"({"result":true,"params":{"states":{"In":[0,0,0,1,1,1],"ExIn":[1,null,0,1]}}})"), 0);
    EXPECT_EQ(states.out.nInputNum, 6);
    EXPECT_EQ(inputs[3], 1);
    EXPECT_EQ(states.out.nOutputNum, 0);
    EXPECT_EQ(states.out.nExtendedInputNum, 3);
    EXPECT_EQ(extended[0] * 10 + extended[1], 10);
    EXPECT_EQ(numbers[1], 2);

    QX_ExAlarmChannelItem item{};
    CReqExAlarmChannels channels;
    EXPECT_EQ(Sent(channels), R"(alarm.getExAlarmChannels { "inCount" : 0, "outCount" : 0 })");
    channels.out.nInputCapacity = 1;
    channels.out.pInputs = &item;
    EXPECT_EQ(Receive(channels, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(channels, R"({"result":true,"params":{"in":[null,{"ExAlarmBox":2}]}})"), 0);
    EXPECT_EQ(channels.out.nInputNum, 2);
    EXPECT_EQ(item.nAlarmBox, -1);
    EXPECT_STREQ(item.szName, "NULL");

    DefenceAreaActivation areas[2]{};
    CReqAlarmGetActivateDefenceArea active;
    active.out.nMaxLocal = 2;
    active.out.pstuLocal = areas;
    active.out.nRetExtended = 5;
    EXPECT_EQ(Receive(active, R"({"result":true,"params":{"defenceAreas":[{"Channel":3,"ActivationTime":28799},)"
                              R"({"ActivationTime":86428800},{}]}})"),
              0);
    EXPECT_EQ(active.out.nRetLocal, 3);
    EXPECT_EQ(active.out.nRetExtended, 0);
    EXPECT_EQ(areas[0].nChannel, 3);
    EXPECT_EQ(areas[0].stuActivationTime.nYear, 0u);
    EXPECT_EQ(areas[1].stuActivationTime.nYear, 1972u);
}

TEST(AnalogAlarm, ReadsWhatIsMeasured)
{
    CReqAnalogAlarmInChannels channels;
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(channels, R"({"result":true,"params":{"channels":[{"Level1":5,"IsNull":-1}]}})"), 0);
    }
    ASSERT_EQ(channels.found.size(), 1u) << "the same channels again";
    EXPECT_EQ(channels.found[0].nLevel1, 5);
    EXPECT_EQ(channels.found[0].nLevel2, -1);
    EXPECT_EQ(channels.found[0].byIsNull, 255);
    EXPECT_EQ(Receive(channels, R"({"result":true,"params":{"channels":{}}})"), QX_ERROR_ANSWER);

    CReqAnalogAlarmAttach attach;
    attach.SetRequestInfo({6, 3, 8});
    attach.in.value[0] = 2;
    EXPECT_EQ(Sent(attach), R"(AnalogAlarm.attach { "index" : [ 2 ], "proc" : 5 })");
    EXPECT_STREQ(attach.GetNotifyMethodName(), "client.notifyAnalogAlarm");
    EXPECT_EQ(Receive(attach, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    for (const char* foreign : {R"({"method":"client.notifyOther"})", "no JSON"}) {
        EXPECT_EQ(Receive(attach, foreign), QX_ERROR_ANSWER);
        EXPECT_EQ(attach.GetResultState(), 1);
    }
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyAnalogAlarm","params":{"channel":3,"content":)"
                              R"([{"status":"upper5","time":0},{"type":"unheard of","unit":"Kelvin"}]}})"),
              0);
    ASSERT_EQ(attach.out.stuData.size(), 2u);
    EXPECT_EQ(attach.out.stuData[1].nChannel, 3);
    EXPECT_EQ(attach.out.stuData[0].emStatus, -1);
    EXPECT_EQ(attach.out.stuData[0].stuTime.nYear, 1970u);
    EXPECT_EQ(attach.out.stuData[1].emSensorType, -1);
    EXPECT_EQ(attach.out.stuData[1].emUnit, 0);

    CReqAnalogAlarmDetach detach;
    EXPECT_EQ(Receive(detach, "{}"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(detach, R"({"result":0,"error":{"code":285409281}})"), QX_ERROR_PARAMETER);

    CReqGetAnalogAlarmData data;
    data.in.value[0] = 3;
    EXPECT_EQ(Receive(data, R"({"result":true,"params":{"info":{"index":4}}})"), 0);
    EXPECT_EQ(data.out.nIndex, 3);
    EXPECT_EQ(data.out.stuData.nIndex, 4);
    EXPECT_EQ(data.out.stuData.emSensorType, -1);
}

TEST(Alarm, HasCopiesAndReaders)
{
    ExpectCopies(CopySetArmModeExControl, CopySubsystemArmModeParam, CopyDefenceArmModeParam,
                 CopyDefenceAreaActivationInfo, CopyAlarmInChannelInfo, CopyAlarmBellParam,
                 CopyAnalogAlarmSensorListInfo, CopyAnalogAlarmInChannelInfo, CopyAlarmInChannelSlotInfo,
                 CopyAnalogAlarmInChannelsInfo, CopyAlarmInChannelSlotsInfo, CopyAnalogAlarmData,
                 CopyAnalogAlarmDataInfo);
    SetArmModeExControl from{}, to{};
    from.stuIn.pszTarget = "t";
    from.stuOut.nAlarmLinks[255] = 7;
    CopySetArmModeExControl(&from, &to);
    EXPECT_STREQ(to.stuIn.pszTarget, "t");
    EXPECT_EQ(to.stuOut.nAlarmLinks[255], 7);

    ExpectParses(ParseExModuleList, R"({"exModule":[{"Type":"RS-485","Channel":1,"Addr":[2,3]}]})");
}
