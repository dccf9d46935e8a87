#include "ktprotocolstack/devices/Cluster.h"
#include "ktprotocolstack/devices/DebugInfo.h"
#include "ktprotocolstack/devices/DevAudioDetect.h"
#include "ktprotocolstack/devices/OnlineUpgrade.h"
#include "ktprotocolstack/devices/OrganizationManager.h"
#include "ktprotocolstack/devices/PasswdFind.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(Management, ComesBack)
{
    Echo::ExpectAll<ClusterStateInfo, ResetContactParam, PasswordResetEnable, UpgradeProxyParam,
                    OnlineUpgradePackageInfo, OnlineUpgradeParam, OnlineUpgradeState, OnlineUpgradeFlag,
                    DebugInfoAttachParam, PrepareExportParam, PrepareExportResult, ExportDebugFilesParam,
                    ExportDebugFilesResult, DebugExportStreamData, DebugInfoState, DebugInfoCaps, AudioDetectCaps,
                    AttachSoundDataParam, SoundDataInfo, OrganizationDirectory, AddOrganizationNodeResult>();
}

TEST(Management, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqClusterInstance>, "cluster.factory.instance"},
        {Try<CReqClusterDestroy>, "cluster.destroy"},
        {Try<CReqClusterGetState>, "cluster.getState", "null", R"({"states":{"Current":"slave"}})"},
        {Try<CReqSetContactForResetPasswd>, "PasswdFind.setContact", R"({"mode":1,"contact":"a@b"})"},
        {Try<CReqDebugInfoAttach>, "DebugInfo.attach", R"({"Filter":{"Level":4}})"},
        {Try<CReqDebugInfoDetach>, "DebugInfo.detach", R"({"SID":4})"},
        {Try<CReqPrepareExport>, "DebugInfo.prepareExport", R"({"Info":{"FileInfo":[{"Path":"a"},{"Path":"b"}]}})",
         R"({"Token":5})"},
        {Try<CReqExportEncrypedDebugFiles>, "DebugInfo.exportEncrypedDebugFiles",
         R"({"Token":5,"Condition":{"RequestLength":6}})", R"({"Info":{"DataLength":7}})"},
        {Try<CDetachDebugInfoStopStreamData>, "DebugInfo.detachStopStreamData", R"({"SID":4})"},
        {Try<CReqDevAudioDetectInstance>, "devAudioDetect.factory.instance", R"({"channel":4})"},
        {Try<CReqDevAudioDetectDestroy>, "devAudioDetect.destroy"},
        {Try<CReqDevAudioDetect>, "devAudioDetect.getCaps", "null",
         R"({"caps":{"AnomalySensitiveRange":[10,60,90],"SmartSoundDetect":{"Support":true,
            "Types":["AudioScream","?"],"Conflict":{"Intelli":["a"]}}}})",
         R"({"caps":{"AnomalySensitiveRange":[10,60],"SmartSoundDetect":{"Support":true,
            "Types":["AudioScream",""],"Conflict":{"Intelli":["a"]}}}})"},
        {Try<CDetachSoundData>, "devAudioDetect.detachSoundData", R"({"SID":4})"},
        {Try<CReqOrganizationInstance>, "OrganizationManager.factory.instance"},
        {Try<CReqOrganizationDestroy>, "OrganizationManager.destroy"},
        {Try<CReqOrganizationAddNodes>, "OrganizationManager.addNodes",
         R"({"path":"/","nodes":[{"nodeType":"Directory","position":1,"directory":{"name":"d","controlID":"c"}}]})",
         R"({"nodes":[{"result":1,"path":"/d"}]})"},
        {Try<CReqOrganizationGetNodes>, "OrganizationManager.getNodes", R"({"path":"","level":2})", "{}"},
        {Try<CReqOrganizationSetNode>, "OrganizationManager.setNode",
         R"({"node":{"path":"/d","nodeType":"Directory","directory":{"name":"d","controlID":"c"}}})"},
        {Try<CReqOrganizationDeleteNodes>, "OrganizationManager.deleteNodes", R"({"nodes":["/d","/e"]})"},
    });
    CReqOrganizationDeleteNodes none;
    EXPECT_EQ(TextOf(none), "");
    CReqOrganizationAddNodes nowhere;
    EXPECT_EQ(TextOf(nowhere), "");
    CReqOrganizationGetNodes nodes;
    EXPECT_EQ(Receive(nodes, R"({"result":true,"params":{"nodes":[
        {"nodeType":"LogicObject","logicObject":{"ID":"i","channel":3}},null,
        {"nodeType":"logicobject","directory":{"name":"d"}}]}})"),
              0);
    ASSERT_EQ(nodes.out.stuNodes.size(), 2u);
    EXPECT_EQ(nodes.out.stuNodes[0].stuLogicObject.nChannel, 3);
    EXPECT_STREQ(nodes.out.stuNodes[1].stuDirectory.szName, "d");
    EXPECT_EQ(Receive(nodes, R"({"result":true,"params":{"nodes":[{}]}})"), 0);
    EXPECT_EQ(nodes.out.stuNodes.size(), 1u);  // what was deleted since is gone
    CReqOrganizationSetNode set;
    set.in.stuNode.emNodeType = 2;
    EXPECT_EQ(SentParams(set)["node"]["nodeType"].asString(), "Directory");

    CReqDevAudioDetectInstance instance;
    EXPECT_EQ(Sent(instance), R"(devAudioDetect.factory.instance { "channel" : -1 })");
}

TEST(Management, ReadsStreams)
{
    CAttachDebugInfoStartStreamData stream;
    EXPECT_EQ(Receive(stream, R"({"result":true,"params":{"SID":6}})"), 0);
    EXPECT_EQ(stream.GetSID(), 6u);
    EXPECT_EQ(Receive(stream, R"({"method":"client.notifyExportStreamData","params":
        {"SID":6,"FileInfo":{"DestFile":"f","Index":1},"EOF":true,"Progress":100}})"),
              0);
    EXPECT_TRUE(stream.out.bEOF && stream.out.nIndex == 1 && stream.out.nProgress == 100);
    EXPECT_NE(Receive(stream, R"({"method":"client.notifyDebugInfo","params":{}})"), 0);

    CReqDebugInfoNotity debug;
    EXPECT_EQ(Receive(debug, R"({"method":"client.notifyDebugInfo","params":{"DataLen":8}})"), 0);
    EXPECT_EQ(debug.out.value, 8);

    CAttachSoundData sound;
    EXPECT_EQ(Sent(sound), R"(devAudioDetect.attachSoundData { "Source" : "" })");
    for (const char* data : {R"({"Channel":5})", R"({"Source":"mic","SoundVolume":2})"}) {
        EXPECT_EQ(Receive(sound,
                          std::string(R"({"method":"devAudioDetect.notifySoundData","params":{"Data":)") + data + "}}"),
                  0);
    }
    EXPECT_TRUE(sound.out.nChannel == 0 && sound.out.nSoundVolume == 2 && sound.out.szSource[0] == 'm');
}

TEST(Management, HasNamedCodecs)
{
    ExpectCodecs(ParsePasswordResetEnable, PackPasswordResetEnable, R"({"Enable":true})");
    ExpectCodecs(ParseOnlineUpgradeFlag, PackOnlineUpgradeFlag, R"({"flag":true})");
    ExpectPacks(PackUpgradeProxyParam, R"({"way":1,"proxy":{"IP":"i","Port":2}})");
    ExpectPacks(PackOnlineUpgradeParam, R"({"NewVersion":"v","way":1,"proxy":{"IP":"i","Port":2},
        "info":{"PackageUrl":"u","PackageId":"p","CheckSum":"c"}})");
    ExpectParses(ParseOnlineUpgradePackageInfo, R"({"info":{"State":"Regular","PackageType":"ptz_heater"}})");
    ExpectParses(ParseOnlineUpgradeState, R"({"State":"Succeeded","Progress":100})");
    ExpectParses(ParseDebugInfoState, R"({"Info":{"Status":"RedirProc","FileInfo":[{"Path":"p","FileSize":1}]}})");
    ExpectParses(ParseDebugInfoCaps, R"({"Caps":{"SupportDebugInfoRedir":true}})");
    EXPECT_TRUE(ConvertClusterStateText("slave") == 3 && ConvertClusterStateText("Master") == 0);
}

TEST(Management, CopiesBetweenVersions)
{
    ExpectCopies(CopyClusterStateInfo, CopyAudioDetectCaps, CopyAudioDetectParam, CopyOrganizationLogicObject,
                 CopyOrganizationDirectory, CopyOrganizationNode, CopyAddOrganizationNodeInfo,
                 CopyAddOrganizationNodesParam, CopyAddOrganizationNodeResult, CopyAddOrganizationNodesResult,
                 CopyGetOrganizationNodesParam, CopyGetOrganizationNodesResult, CopySetOrganizationNodeParam,
                 CopyOrganizationNodePath, CopyDeleteOrganizationNodesParam);
}
