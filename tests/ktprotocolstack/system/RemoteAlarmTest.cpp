#include "ktprotocolstack/system/RemoteAlarm.h"

#include "ktprotocolstack/system/RemoteCollectDevInfo.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(RemoteAlarm, SendsAndReads)
{
    Echo::ExpectAll<RemoteAlarmInStates>();
    ExpectPacks(PackRemoteAlarmInStateQuery, R"({"Channel":[1,4294967295]})");
    ExpectParses(ParseRemoteAlarmInStates, R"({"States":[{"Channel":1,"AlarmInState":2}]})");
    ExpectRequests({
        {Try<CGetDevRemoteInChannelAlarmSlots>, "RemoteAlarm.getInSlots", R"({"Channel":[1,2]})",
         R"({"InSlots":[{"Channel":1,"Inputs":4}]})"},
        {Try<CGetRemoteAlarmConfig>, "RemoteAlarm.getConfig", R"({"Channel":3,"OnlyLocal":true})",
         R"({"AlarmConfig":[[{"Name":"a"},{"Name":"b"}],[{"Name":"c"}]]})"},
        {Try<CGetRemoteAlarmConfig>, "RemoteAlarm.getConfig",
         R"({"Channel":3,"OnlyLocal":false,"DeviceID":"d","AlarmChannel":5})",
         R"({"AlarmConfig":[{"Name":"a"},{"Name":"b"}]})", R"({"AlarmConfig":[[{"Name":"a"},{"Name":"b"}]]})"},
    });
}

TEST(RemoteCollectDevInfo, SendsAndReads)
{
    ExpectRequests({
        {Try<RemoteCollectDevInfo::GetCaps>, "RemoteCollectDevInfo.getCaps", R"({"channel":3})",
         R"({"SupportRemoteCollectSniffer":true,"SupportRemoteCollectLog":false})"},
        {Try<RemoteCollectDevInfo::GetInfo>, "RemoteCollectDevInfo.getInfo", R"({"channel":3})",
         R"({"info":[{"type":0,"status":1,"fileInfo":[{"path":"p","fileSize":5}]}]})"},
    });
    RemoteCollectDevInfo::GetInfo info;
    EXPECT_EQ(Receive(info, R"({"result":true,"params":{"info":[{"type":-1}]}})"), 0);
    EXPECT_EQ(info.out.stuInfos[0].nType, 1u);
    EXPECT_EQ(info.out.stuInfos[0].nStatus, 0u);
    EXPECT_EQ(Receive(info, R"({"result":true,"params":{"info":[{"status":1}]}})"), 0);
    EXPECT_EQ(info.out.stuInfos[0].nType, 0u);

    RemoteCollectDevInfo::StartCollectToFile start;
    start.in.nRuleCount = 3;
    start.in.stuRules[0] = {CollectPackets, 0, "eth0", {2, 2, {80, 443}}, {0, 1, {5}}};
    start.in.stuRules[1] = {CollectLog, 4, "", {}, {}};
    EXPECT_EQ(Parse(TextOf(start))["params"]["rule"],
              Parse(R"([{"type":0,"networkCard":"eth0","srcPort":[-80,-443]},{"type":1,"level":4},null])"));
    RemoteCollectDevInfo::StopCollectToFile stop;
    EXPECT_EQ(stop.GetMethod(), std::string("RemoteCollectDevInfo.stopCollectToFile"));
    Value rules;
    EXPECT_EQ(PackCollectRules(rules, nullptr, 1), QX_ERROR_PARAMETER);
}
