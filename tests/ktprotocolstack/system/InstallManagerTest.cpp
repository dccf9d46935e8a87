#include "ktprotocolstack/system/InstallManager.h"

#include "ktprotocolstack/system/PortMapping.h"
#include "ktprotocolstack/system/ReceiptEventHandler.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(InstallManager, SendsAndReads)
{
    Echo::ExpectAll<InstalledAppList, AppUpgradeCustomData, AppPlatformInfo, InstallAppCapsList,
                    InstallManagerSupport>();
    const char* app = R"({"appid":5,"appname":"a"})";
    ExpectRequests({
        {Try<CReqGetInstalledAppInfo>, "installManager.getInstallProcInfo", "null",
         R"({"ListInfo":[{"RunState":"stop","DebugState":"disable","Caps":{"ShowDebug":true}},{"AppName":"a"}]})"},
        {Try<CReqStartApp>, "installManager.start", app},
        {Try<CReqStopApp>, "installManager.stop", app},
        {Try<CReqRemoveApp>, "installManager.remove", app},
        {Try<CReqSendCmdToApp>, "installManager.sendCmd2App", R"({"Type":"UpgradeCustom","Uuid":"u"})",
         R"({"Type":"UpgradeCustom"})"},
    });
    ExpectParses(ParseInstallManagerSupport, R"({"Support":true})");
    ExpectParses(ParseAppPlatformInfo,
                 R"({"Network":{"Type":"LTE","Spec":100},"Memory":{"Intelli":{"Free":10000000000000000000}}})");
    ExpectParses(ParseInstallAppCapsList, R"({"ListCap":[{"AppName":"a","Class":["b","c"]}]})");
    CReqRemoveApp nothing;
    EXPECT_EQ(TextOf(nothing), "");
    CReqSendCmdToApp command;
    AppUpgradeCustomData data{"app", "uri", "1", "md5"};
    command.in.emType = 1;
    command.in.pData = &data;
    EXPECT_EQ(Parse(TextOf(command))["params"]["Data"],
              Parse(R"({"AppName":"app","Uri":"uri","Version":"1","Md5Sum":"md5"})"));
    EXPECT_EQ(Receive(command, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
}

TEST(ReceiptEventHandler, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqReceiptEventHandlerCaps>, "ReceiptEventHandler.getCaps", "null", R"({"SupportReceiptEx":true})"},
        {Try<CReqReceiptEventHandlerReceiptEx>, "ReceiptEventHandler.receiptEx",
         R"({"EventID":12,"Data":{"Result":"Success"}})"},
        {Try<CReqReceiptEventHandlerReceiptEx>, "ReceiptEventHandler.receiptEx", R"({"EventID":12,"Data":null})"},
    });
}

TEST(PortMapping, ReadsItsStatus)
{
    Echo::ExpectAll<PortMappingStatus>();
    PortMappingStatus status;
    ParsePortMappingStatus(Parse(R"({"status":{"Working":"no","Status":"Error","PortMapStatus":["Failed","x"]}})"),
                           &status);
    EXPECT_TRUE(status.bWorking);
    EXPECT_EQ(status.emStatus, 2);
    ASSERT_EQ(status.states.size(), 2u);
    EXPECT_EQ(status.states[0], 2);
    EXPECT_EQ(status.states[1], 0);
    ParsePortMappingStatus(Parse("{}"), &status);
    EXPECT_TRUE(status.states.empty() && !status.bWorking);
}
