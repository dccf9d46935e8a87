#include "ktprotocolstack/wall/MonitorWallManager.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

TEST(MonitorWallManager, SendsAndReads)
{
    Echo::ExpectAll<MonitorWallCompositeCapsInfo, MonitorWallManagerCapsInfo>();
    ExpectRequests({
        {Try<CReqMonitorWallManagerDestroy>, "monitorWallManager.destroy"},
        {Try<CReqMonitorWallIsNameExist>, "monitorWallManager.isNameExist", R"({"name":"n"})", R"({"exist":true})"},
        {Try<CReqMonitorWallReName>, "monitorWallManager.rename", R"({"channel":3,"newName":"n"})"},
        {Try<CReqMonitorWallManagerRemove>, "monitorWallManager.remove", R"({"names":["a","b"]})"},
        {Try<CReqMonitorWallManagerSetEnable>, "monitorWallManager.setEnable",
         R"({"enable":[true,false],"names":["a","b"]})"},
        {Try<CReqMonitorWallManagerGetEnable>, "monitorWallManager.getEnable", R"({"names":null})",
         R"({"enable":[true,false],"names":["a","b"]})"},
        {Try<CReqMonitorWallManagerGetEnable>, "monitorWallManager.getEnable", R"({"names":["a"]})"},
        {Try<CReqMonitorWallManagerGetCaps>, "monitorWallManager.getCaps", "null",
         R"({"caps":{"MonitorWallCount":3,"SupportMeetingMode":true}})"},
    });
    CReqMonitorWallManagerGetEnable uneven;
    EXPECT_EQ(Sent(uneven), "");
    EXPECT_EQ(Receive(uneven, R"({"result":true,"params":{"names":["A","B"],"enable":[true]}})"), 0);
    EXPECT_TRUE(uneven.out.entries.empty());
    CReqMonitorWallReName rename;
    EXPECT_EQ(Sent(rename), "");
    rename.in = {"n", -1};
    EXPECT_EQ(Sent(rename), R"(monitorWallManager.rename { "channel" : 4294967295, "newName" : "n" })");
    CReqMonitorWallManagerGetCompositeCaps caps;
    caps.in = {{1, 2}, {3, 0}};
    EXPECT_EQ(Sent(caps), "");
    caps.in.nLayout[1] = 2;
    EXPECT_EQ(Sent(caps), R"(monitorWallManager.getCompositeCaps { "channels" : [ 1, 2 ], "layout" : "3x2" })");
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"Modes":["Split4","PIP1","Other"]}}})"), 0);
    EXPECT_EQ(caps.out.value.emModes[1], 1001);
    EXPECT_EQ(caps.out.value.emModes[2], 1);
    CReqMonitorWallManagerAddMonitorWall add;
    EXPECT_TRUE(Parse(TextOf(add))["params"]["monitorWall"]["Enable"].asBool());
    EXPECT_EQ(Receive(add, R"({"result":true,"params":{"channel":4}})"), 0);
    EXPECT_EQ(add.out.value, 4);
    CReqMonitorWallManagerInstance open;
    EXPECT_EQ(Receive(open, R"({"result":12})"), 0);
    EXPECT_EQ(open.GetObject(), 12u);
}
