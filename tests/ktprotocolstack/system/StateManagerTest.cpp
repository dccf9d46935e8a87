#include "ktprotocolstack/system/StateManager.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(StateManager, ReadsAndSetsTheStateOfACase)
{
    Echo::ExpectAll<CaseAbnormalStateInfo, CaseRunningStateInfo>();
    CReqSetStateManager set;
    strcpy(set.in.stuAbnormal.szAc24v1, "24");
    Value params = Parse(TextOf(set))["params"];
    EXPECT_EQ(params["path"].asString(), "CaseAbnormalState");
    EXPECT_EQ(params["state"]["outV"]["ac24v1"].asString(), "24");
    set.in.emState = 1;
    set.in.stuRunning.nPoeCount = 6;
    params = Parse(TextOf(set))["params"];
    EXPECT_EQ(params["path"].asString(), "CaseRunningState");
    EXPECT_EQ(params["state"]["poe_w"].size(), 4u);
    EXPECT_TRUE(params["state"].isMember("comm") && params["state"]["comm"].isNull());
    set.in.emState = 2;
    EXPECT_EQ(TextOf(set), "");

    CReqGetStateManager get;
    get.in.emState = 2;
    EXPECT_EQ(TextOf(get), "");
    get.in.emState = 1;
    EXPECT_EQ(Sent(get), R"(StateManager.get { "path" : "CaseRunningState" })");
    EXPECT_EQ(
        Receive(
            get,
            R"({"result":true,"params":{"path":"CaseAbnormalState","state":{"lon":"5","airSwitch":[{"sn":"s"}]}}})"),
        0);
    EXPECT_STREQ(get.out.stuRunning.szLon, "5");
    EXPECT_STREQ(get.out.stuRunning.stuAirSwitches[0].szSn, "s");
}

TEST(StateManager, ReportsTemperatures)
{
    CStateManagerAttach attach;
    attach.SetRequestInfo({0x10, 0x3, 0});
    attach.in.emPath = 1;
    EXPECT_EQ(Sent(attach), R"(StateManager.attach { "path" : "SerialDataUpLoadState", "proc" : 19 })");
    EXPECT_EQ(attach.GetProc(), 19u);
    const std::string notice = R"({"method":"client.notifyStateChange","params":{"path":")";
    EXPECT_EQ(Receive(attach, notice + R"(SerialDataUpLoadState","state":{"Temperature":21.5,"Humidity":40,)"
                                       R"("TempAlarmStatus":1,"HumAlarmStatus":7,"UTC":0}}})"),
              0);
    EXPECT_EQ(attach.out.dbTemperature, 21.5);
    EXPECT_EQ(attach.out.nTempAlarmStatus, 1);
    EXPECT_EQ(attach.out.nHumAlarmStatus, -1);
    EXPECT_EQ(attach.out.stuTime.nYear, 1970);
    EXPECT_EQ(Receive(attach, notice + R"(Other"}})"), 0);
    EXPECT_EQ(attach.out.emPath, 0);
    EXPECT_EQ(attach.out.dbTemperature, 0);
    ExpectRequests({{Try<CStateManagerDetach>, "StateManager.detach", R"({"proc":19})"}});
}
