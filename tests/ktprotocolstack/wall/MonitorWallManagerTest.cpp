#include "ktprotocolstack/wall/MonitorWallManager.h"

#include "tests/Copies.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

TEST(MonitorWallManager, SendsAndReads)
{
    Echo::ExpectAll<MonitorWallCompositeCapsInfo, MonitorWallManagerCapsInfo>();
    ExpectCopies(CopyMonitorWallNameExistParam, CopyMonitorWallNameExistInfo, CopyMonitorWallAddParam,
                 CopyMonitorWallAddInfo, CopyMonitorWallRemoveParam, CopyMonitorWallEnableEntry,
                 CopyMonitorWallSetEnableParam, CopyMonitorWallGetEnableParam, CopyMonitorWallGetEnableInfo,
                 CopyMonitorWallCompositeCapsParam, CopyMonitorWallCompositeCapsInfo, CopyMonitorWallManagerCapsInfo);
    ExpectRequests({
        {Try<CReqMonitorWallManagerDestroy>, "monitorWallManager.destroy"},
        {Try<CReqMonitorWallIsNameExist>, "monitorWallManager.isNameExist", R"({"name":"n"})", R"({"exist":true})"},
        {Try<CReqMonitorWallReName>, "monitorWallManager.rename", R"({"channel":3,"newName":"n"})"},
        {Try<CReqMonitorWallManagerRemove>, "monitorWallManager.remove", R"({"names":["a","b"]})"},
        {Try<CReqMonitorWallManagerSetEnable>, "monitorWallManager.setEnable",
         R"({"enable":[true,false],"names":["a","b"]})"},
        {Try<CReqMonitorWallManagerGetEnable>, "monitorWallManager.getEnable", R"({"names":["a"]})",
         R"({"enable":[true,false],"names":["a","b"]})"},
        {Try<CReqMonitorWallManagerGetCaps>, "monitorWallManager.getCaps", "null",
         R"({"caps":{"MonitorWallCount":3,"SupportMeetingMode":true}})"},
    });
    CReqMonitorWallManagerGetEnable uneven;
    EXPECT_EQ(Sent(uneven), "");
    EXPECT_EQ(Receive(uneven, R"({"result":true,"params":{"names":["A","B"],"enable":[true]}})"), 0);
    EXPECT_EQ(uneven.out.nCount, 0u);
    EXPECT_EQ(Receive(uneven, R"({"result":true,"params":{"names":["A"],"enable":[5]}})"), 0);
    EXPECT_EQ(uneven.out.stuEntries[0].nEnable, 5);
    uneven.in.nCount = -1;
    EXPECT_EQ(Sent(uneven), R"(monitorWallManager.getEnable { "names" : null })");
    uneven.in.nCount = 40;
    EXPECT_EQ(SentParams(uneven)["names"].size(), 32u);
    CReqMonitorWallManagerRemove remove;
    EXPECT_EQ(Sent(remove), "");
    remove.in.nCount = -1;  // 32 empty names
    EXPECT_EQ(Sent(remove), "");
    CReqMonitorWallReName rename;
    EXPECT_EQ(Sent(rename), "");
    rename.in = {"n", -1};
    EXPECT_EQ(Sent(rename), R"(monitorWallManager.rename { "channel" : 4294967295, "newName" : "n" })");
    CReqMonitorWallManagerGetCompositeCaps caps;
    caps.in = {.nCount = 2, .nChannels = {1, 2}, .nLayoutFirst = 3};
    EXPECT_EQ(Sent(caps), "");
    caps.in.nLayoutSecond = 2;
    EXPECT_EQ(Sent(caps), R"(monitorWallManager.getCompositeCaps { "channels" : [ 1, 2 ], "layout" : "3x2" })");
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"Modes":["Split4","PIP1","Other"]}}})"), 0);
    EXPECT_EQ(caps.out.emModes[1], 1001);
    EXPECT_EQ(caps.out.emModes[2], 1);
    CReqMonitorWallManagerAddMonitorWall add;
    EXPECT_TRUE(Parse(TextOf(add))["params"]["monitorWall"]["Enable"].asBool());
    EXPECT_EQ(Receive(add, R"({"result":true,"params":{"channel":4}})"), 0);
    EXPECT_EQ(add.out.nChannel, 4);
    CReqMonitorWallManagerInstance open;
    EXPECT_EQ(Receive(open, R"({"result":12})"), 0);
    EXPECT_EQ(open.GetObject(), 12u);
}
