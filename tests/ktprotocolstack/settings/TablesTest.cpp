#include "ktprotocolstack/settings/AlarmServers.h"
#include "ktprotocolstack/settings/ChannelGroups.h"
#include "ktprotocolstack/settings/InstallDiagnosticStat.h"
#include "ktprotocolstack/settings/PirDetect.h"
#include "ktprotocolstack/settings/ZrnRemoteIpcInfo.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Edited.h"
#include "tests/ktprotocolstack/Requests.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

namespace {

// What a record has of a table by itself.
template <class Record>
std::string Held(const Record& record)
{
    Value written;
    Pass forgets{.way = Pass::Way::Forgets};
    Io out = Io::Writer(written, &forgets);
    Convert(out, const_cast<Record&>(record));
    return written.toCompactString();
}
template <class Record>
std::string Held(const char* table)
{
    const auto record = std::make_unique<Record>();
    EXPECT_TRUE(ParseRecord(Parse(table), record.get())) << table;
    return Held(*record);
}

TEST(Tables, EveryMemberComesBack)
{
    Echo::ExpectAll<CFG_EVENT_LINK_INFO, CFG_SERVER_LIST_INFO, CFG_PERIODIC_REPORT_INFO, CFG_CODE_LIST_INFO,
                    CFG_TRUST_LIST_INFO, CFG_SERVER_ACCESS_INFO>();
    Echo::ExpectAll<CFG_COMBINATION_INFO, CFG_PITCH_INFO, CFG_MOSAIC_REGION_INFO, CFG_PTZ_AUTO_TRACK_INFO>();
    Echo::ExpectAll<CFG_ZRN_REMOTE_IPC_INFO, CFG_ZRN_IPC_ACCESS_INFO, PirDetectGetParam, PirDetectGetInfo,
                    PirDetectSetParam>();
    EXPECT_EQ(ParseRecord<CFG_PITCH_INFO>(Value(), nullptr), 0);
}

TEST(Tables, AlarmServers)
{
    EXPECT_EQ(Held<CFG_EVENT_LINK_INFO>(R"({"EventLink":{"MMSEnable":true,"AlarmOutChannels":[4],
                  "PSTNAlarmServer":{"Destination":[300,1,2,3,4,5,6,7,8,9]}}})"),
              Json(R"({"EventLink":{"AlarmOutChannels":[4],"MMSEnable":true,"PersonAlarmEnable":false,
                  "VoiceEnable":false,"PSTNAlarmServer":{"NeedReport":false,"Destination":[44,1,2,3,4,5,6,7]}}})"));
    CFG_EVENT_LINK_INFO link{};
    link.nDestinationNum = link.nAlarmOutChannelNum = -1;
    Value value;
    PackEventLinkConfig(&link, value);
    EXPECT_EQ(value["EventLink"]["PSTNAlarmServer"]["Destination"].size(), 8u);
    EXPECT_FALSE(value["EventLink"].isMember("AlarmOutChannels"));

    EXPECT_EQ(Written(CFG_PERIODIC_REPORT_INFO{}), Json(R"({"Enable":false,"Period":0,"AlarmServer":null})"));
    EXPECT_EQ(Written(*std::make_unique<CFG_TRUST_LIST_INFO>()),
              Json(R"({"Enable":false,"Type":"TrustList","TrustList":[]})"));
    const auto trusted = std::make_unique<CFG_TRUST_LIST_INFO>();
    trusted->nTrustListNum = 1;
    strcpy(trusted->szTrustList[0], "10.0.0.1");
    Value old = Parse(R"({"TrustList":["10.0.0.9","10.0.0.8"]})");
    PackTrustListConfig(trusted.get(), old);
    EXPECT_EQ(old["TrustList"], Parse(R"(["10.0.0.1"])"));
    trusted->nTrustListNum = 0;
    PackTrustListConfig(trusted.get(), old);
    EXPECT_EQ(old["TrustList"], Value(arrayValue));

    CFG_CODE_LIST_INFO codes{};
    EXPECT_EQ(Written(codes), Json(R"({"Enable":false,"Code":[]})"));
    EXPECT_TRUE(ParseCodeListConfig(Parse(R"({"Enable":true,"Code":["a"],"Own":1})"), &codes));
    codes.nCodeNum = 0;
    EXPECT_EQ(Written(codes), Json(R"({"Enable":true,"Code":[],"Own":1})"));

    EXPECT_EQ(Held<CFG_SERVER_ACCESS_INFO>(R"({"ServerIP":5,"ServerPort":null,"DeviceID":"x"})"),
              Json(R"({"Enable":false,"ServerIP":"","ServerPort":0,"DeviceID":"x","UserName":""})"));

    int32_t enable = 5;
    EXPECT_EQ(PackEnableConfig(&enable, value["on"]), 1);
    EXPECT_EQ(ParseEnableConfig(value["on"], &enable), 1);
    EXPECT_EQ(enable, 1);
}

TEST(Tables, ChannelGroups)
{
    EXPECT_EQ(Held<CFG_COMBINATION_INFO>(R"([{"Combination":[1,2]},{"Combination":[]},{"Combination":[3]},{}])"),
              Json(R"([{"Combination":[1,2]},null,{"Combination":[3]}])"));
    CFG_COMBINATION_INFO groups{};
    EXPECT_EQ(ParseCombinationConfig(Parse("{}"), &groups), 0);

    EXPECT_EQ(Held<CFG_PITCH_INFO>(R"({"Enable":true,"Info":[null,{"Pitch":12},{"Pitch":51},{"Pitch":-50}]})"),
              Json(R"({"Enable":true,"Info":[null,{"Pitch":12},null,{"Pitch":-50}]})"));
    CFG_PITCH_INFO pitch{};
    EXPECT_EQ(ParsePitchInfoConfig(Parse(R"({"Enable":true})"), &pitch), 0);
    EXPECT_EQ(pitch.bEnable, 1);
    pitch = {};
    pitch.nInfoNum = 1;
    pitch.nPitch[0] = -999;
    Value old = Parse(R"({"Info":[{"Pitch":12}]})");
    PackPitchInfoConfig(&pitch, old);
    EXPECT_TRUE(old["Info"][0].isNull());

    EXPECT_EQ(Held<CFG_MOSAIC_REGION_INFO>(R"({"Mosaic":3,"Regions":[[1,2],[5,6,7,8]]})"),
              Json(R"({"Enable":false,"Mosaic":3,"Regions":[[1,2,0,0],[5,6,7,8]]})"));
    CFG_MOSAIC_REGION_INFO mosaic{};
    EXPECT_EQ(ParseMosaicRegionConfig(Parse(R"({"Mosaic":3})"), &mosaic), 0);

    EXPECT_EQ(Held<CFG_PTZ_AUTO_TRACK_INFO>(R"({"AutoTrackTime":[5],"PriorityArea":[[1,2,3,4],[1,2,3]]})"),
              Json(R"({"Enable":false,"AutoTrack":false,"AutoTrackTime":[5,0],"LocateUnlockTime":0,
                       "PriorityArea":[[1,2,3,4],[0,0,0,0]],"TrackZoomScale":0})"));

    CFG_LANE_GROUPS_INFO lanes{};
    EXPECT_EQ(ParseLaneGroupsConfig(Parse(R"([{"Enable":true,"Lanes":[1,2,0]}])"), &lanes), 1);
    EXPECT_EQ(lanes.stuLaneGroups[0].nLanes[1], -1);
    EXPECT_EQ(Held(lanes), Json(R"([{"Enable":1,"AcceptNetCtrl":0,"Lanes":[1,0,0]}])"));
    EXPECT_EQ(ParseLaneGroupsConfig(Parse("5"), &lanes), 0);
}

TEST(Tables, RemoteCamerasKeepTheirNumbers)
{
    const auto monitor = std::make_unique<CFG_ZRN_REMOTE_IPC_INFO>();
    EXPECT_TRUE(ParseZrnRemoteIpcInfo(Parse(R"({"Ipc01":{"Address":"a","ProtocolType":"kelto3","IpcRely":"ipc"},
                  "Ipc05":{"Address":"b","ProtocolType":"Onvif"},"Ipc64":{}})"),
                                      monitor.get()));
    EXPECT_EQ(monitor->nRemoteIPCNum, 6);
    monitor->stuRemoteIPC[5].nPort = 80;
    EXPECT_EQ(Written(*monitor), Json(R"({"Ipc01":{"Address":"a","ProtocolType":"kelto3","IpcRely":"ipc"},
                  "Ipc05":{"Address":"b","ProtocolType":"Onvif","Port":80},"Ipc64":{}})"));
    monitor->nRemoteIPCNum = 0;
    EXPECT_EQ(Written(*monitor), Json(R"({"Ipc64":{}})"));
    const auto fresh = std::make_unique<CFG_ZRN_REMOTE_IPC_INFO>();
    Value table;
    EXPECT_FALSE(PackZrnRemoteIpcInfo(fresh.get(), table));
    fresh->nRemoteIPCNum = 70;
    EXPECT_TRUE(PackZrnRemoteIpcInfo(fresh.get(), table));
    EXPECT_EQ(table.size(), 64u);

    RemoteIpcProtocolType protocol = 0;
    RemoteIpcStreamType stream = 1;
    ParseRemoteIpcProtocolType(Value("KELTO3"), &protocol);
    ParseRemoteIpcStreamType(Value(), &stream);
    Value entry;
    PackRemoteIpcProtocolType(&protocol, entry);
    PackRemoteIpcStreamType(&stream, entry);
    EXPECT_EQ(entry, Parse(R"({"ProtocolType":"Kelto3"})"));

    CFG_ZRN_IPC_ACCESS_INFO camera{};
    ParseZrnIpcAccess(Parse(R"({"ProtocolType":"ONVIF"})"), &camera);
    EXPECT_EQ(camera.emProtocolType, 1);
    EXPECT_EQ(camera.emStreamType, 1);
    camera.original = nullptr;
    camera.emProtocolType = 5;
    camera.emStreamType = 0;
    Value access;
    PackZrnIpcAccess(&camera, access);
    EXPECT_EQ(access["ProtocolType"].asString() + access["StreamType"].asString(), "Kelto3Main");
}

TEST(Tables, WarmthIsFeltInRegions)
{
    const auto config = std::make_unique<CFG_PIR_DETECT_INFO>();
    ParsePirDetectConfig(Parse(R"({"DetectWindow":[{"Id":1,"Region":[2097153,2]}]})"), config.get());
    const CFG_PIR_DETECT_WINDOW& window = config->stuDetectWindow[0];
    EXPECT_EQ(window.nRegionCol, 22);
    EXPECT_TRUE(window.byRegion[0][0] && window.byRegion[0][21] && window.byRegion[1][20] && !window.byRegion[1][0]);
    ParsePirDetectConfig(
        Parse(
            R"({"DetectWindow":[{"Id":1,"Region":[2097153,2]}],"PirLink":{"AlarmOutChannels":[3,5],"LightingLink":{"LightLinkType":"Filcker",
        "WhiteLightTimeSection":[["1 08:00:00-18:00:00"]]}}})"),
        config.get());
    const Value value = Parse(Held(*config));
    EXPECT_EQ(value["DetectWindow"][0]["Region"], Parse("[2097153,2]"));
    EXPECT_EQ(value["PirLink"]["AlarmOutChannels"], Parse("[3,5]"));
    EXPECT_EQ(value["PirLink"]["Dejitter"].asInt(), 0);
    const Value& light = value["PirLink"]["LightingLink"];
    EXPECT_EQ(light["LightLinkType"].asString(), "Filcker");
    EXPECT_EQ(light["WhiteLightTimeSection"].size(), 8u);
    EXPECT_EQ(light["WhiteLightTimeSection"][0][0].asString(), "1 08:00:00-18:00:00");
    config->stuDetectWindow[0].nRegionRow = 0;
    EXPECT_EQ(Parse(Written(*config))["DetectWindow"][0]["Region"], Value(arrayValue));

    const auto info = std::make_unique<PirDetectGetInfo>();
    EXPECT_EQ(ParsePirDetectGetResult(Parse(R"({"configEx":[1,2,3,4,5,6,7,8,9,10,11,12]})"), info.get()), 1);
    EXPECT_EQ(info->nConfigExNum, 10);
}

TEST(InstallDiagnosticStat, TellsHowCamerasAreMounted)
{
    ExpectRequests({{Try<CReqGetInstallDiagnosticStatCaps>, "installDiagnosticStat.getCaps", "null",
                     R"({"Caps":[{"Channel":1,"Events":["SignalLightNotBrightEnoughDetection"]}]})"}});
    CReqInstallDiagnosticStat stat;
    EXPECT_EQ(Parse(TextOf(stat))["params"], Value());
    stat.in.nChannelNum = 1;
    stat.in.nEventNum = 40;
    stat.in.nEvents[0] = 0x41A;
    const Value sent = Parse(TextOf(stat))["params"]["Filter"];
    EXPECT_EQ(sent["Channels"], Parse("[0]"));
    EXPECT_EQ(sent["Events"].size(), 32u);
    EXPECT_EQ(sent["Events"][0].asString(), "SignalLightNotBrightEnoughDetection");
    EXPECT_EQ(sent["Events"][1].asString(), "All");

    EXPECT_NE(Receive(stat, R"({"result":false,"params":{"SID":9}})"), 0);
    EXPECT_EQ(stat.GetSID(), 0);
    EXPECT_EQ(Receive(stat, R"({"result":true,"params":{"SID":-5}})"), 0);
    EXPECT_EQ(stat.GetSID(), -5);
    EXPECT_NE(Receive(stat, R"({"method":"client.NotifyInstallDiagnosticInfo","params":{"SID":7}})"), 0);
    EXPECT_EQ(Receive(stat, R"({"method":"client.notifyInstallDiagnosticInfo","params":{"SID":7,"Channel":2,
                  "Result":[{"Code":"CrossLineDetection","DiagnosticDataList":[{"PitchAngle":-3,"Hight":9}]}]}})"),
              0);
    EXPECT_EQ(stat.out.nChannel, 2);
    ASSERT_EQ(stat.out.nResultNum, 1);
    EXPECT_EQ(stat.out.stuResults[0].nCode, 0x2188);
    EXPECT_EQ(stat.out.stuResults[0].stuData[0].nPitchAngle, -3);
    EXPECT_EQ(stat.out.stuResults[0].stuData[0].nHight, 9);

    Value params;
    const InstallDiagnosticSidParam sid{sizeof sid, 7};
    EXPECT_EQ(PackInstallDiagnosticSid(&sid, params), 1);
    EXPECT_EQ(params, Parse(R"({"SID":7})"));
}

}  // namespace

TEST(Tables, LetInOnlyThoseThatAreTrusted)
{
    ExpectSent<CFG_TRUST_LIST_INFO>(
        R"({"Enable":false,"Type":"BannedList","BannedList":["10.0.0.9"]})",
        [](CFG_TRUST_LIST_INFO& r) {
            r.bEnable = r.nTrustListNum = 1;
            strcpy(r.szTrustList[0], "10.0.0.1");
        },
        R"({"Enable":true,"Type":"TrustList","TrustList":["10.0.0.1"],"BannedList":["10.0.0.9"]})");
}

// Else they would let in nobody.
TEST(Tables, LeaveDevicesThatBanAddressesAsTheyAre)
{
    constexpr char kBans[] = R"({"Enable":true,"Type":"BannedList","BannedList":["10.0.0.9"],"TrustList":[]})";
    ExpectSent<CFG_TRUST_LIST_INFO>(kBans, [](CFG_TRUST_LIST_INFO&) {}, kBans);
    ExpectSent<CFG_TRUST_LIST_INFO>(
        kBans, [](CFG_TRUST_LIST_INFO& r) { r.bEnable = 0; },
        R"({"Enable":false,"Type":"BannedList","BannedList":["10.0.0.9"],"TrustList":[]})");
    constexpr char kTrusts[] = R"({"Enable":true,"Type":"BannedList","TrustList":["10.0.0.1"]})";
    ExpectSent<CFG_TRUST_LIST_INFO>(kTrusts, [](CFG_TRUST_LIST_INFO&) {}, kTrusts);
}
