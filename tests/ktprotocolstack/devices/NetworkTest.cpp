#include "ktprotocolstack/devices/DevRegServer.h"
#include "ktprotocolstack/devices/DeviceDiscovery.h"
#include "ktprotocolstack/devices/Nas.h"
#include "ktprotocolstack/devices/NetApp.h"
#include "ktprotocolstack/devices/NetworkSnifferManager.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(Network, ComesBack)
{
    Echo::ExpectAll<WifiWpsConnectParam, WifiWpsConnectResult, NetInterfaceList, PingStatusParam, PingStatusInfo,
                    NetResourceStatInfo, MobileRssiParam, MobileRssiInfo, DialInfoParam, DialInfo, WlanConfigEntry,
                    ServerCertificateConfig, WlanScanParam, WlanScanResult, PortMappingEntry, PortMappingConfig,
                    SnifferInfo, SnifferStartParam, SnifferIdParam, RegServerNetParam, RegServerNetInfo,
                    NasDirectoryInfo, NasFileFinderParam, NasFileFinderInfo, NasRepairStateInfo, NasFileTransferParam,
                    NasFileListParam, NasFileFinderCondition, NasRepairStateNotice, DiscoveredDeviceInfo>();
}

TEST(Network, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqNetAppInstance>, "netApp.factory.instance"},
        {Try<CReqNetAppDestroy>, "netApp.destroy"},
        {Try<CReqControlWifiConnectByWps>, "netApp.connectByWps",
         R"({"info":{"SSID":"s","ApPin":"1","WLanPin":"2","Type":3}})",
         R"({"info":{"WLanPin":"12345678901234567890"}})", R"({"info":{"WLanPin":"123456789012345"}})"},
        {Try<CReqNetInterfaces>, "netApp.getNetInterfaces", "null", R"({"netInterface":[]})", "{}"},
        {Try<CReqGetPingStatus>, "netApp.getPingStatus", R"({"info":{"Address":"host"}})",
         R"({"status":{"AveDelay":1.5,"LossRate":0.5}})"},
        {Try<CReqNetAppGetNetResourceStat>, "netApp.getNetResourceStat", "null",
         R"({"IPChanneIn":4,"NetRemain":3000000000})", R"({"IPChanneIn":4,"NetRemain":0})"},
        {Try<CReqNetAppGetMobileRSSI>, "netApp.getMobileRSSI", R"({"name":"3G2"})",
         R"({"info":{"WorkMode":"Auto","FDD-LTE":5}})"},
        {Try<CReqGetSnifferInfo>, "NetworkSnifferManager.getSnifferInfo", R"({"condition":{"NetworkCard":"eth0"}})",
         R"({"snifferInfos":[{"NetworkSnifferID":7,"Path":"a","PathEx":[{"Path":"b","FileSize":9}]}]})"},
        {Try<CReqStartSniffer>, "NetworkSnifferManager.start",
         R"({"currentFileSize":1,"saveType":"Remotecap","filterEx":{"CapType":0,"CapInfo":[
            {"SrcIP":"a","DstIP":"b","SrcPort":1,"DstPort":2,"Protocol":""}]}})",
         R"({"networkSnifferID":3})"},
        {Try<CReqStopSniffer>, "NetworkSnifferManager.stop", R"({"networkSnifferID":3})"},
        {Try<CReqSnifferAttach>, "NetworkSnifferManager.attachSnifferCall"},
        {Try<CReqSnifferDetach>, "NetworkSnifferManager.detachSnifferCall", R"({"SID":3})"},
        {Try<CReqDevRegServer>, "DevRegServer.queryNet", R"({"RegID":"r"})", R"({"info":{"Celluar":2}})",
         R"({"info":{"Celluar":null}})"},
        {Try<CReqNASDirectoryInstance>, "NASDirectory.factory.instance", R"({"name":"d"})"},
        {Try<CReqNASDirectoryInstance>, "NASDirectory.factory.instance"},
        {Try<CReqNASDirectoryDestroy>, "NASDirectory.destroy"},
        {Try<CReqNASDirectoryGetInfo>, "NASDirectory.getInfo", "null",
         R"({"info":{"TotalSpace":5,"State":"VgFailed"}})"},
        {Try<CReqDeviceDiscoveryDetach>, "deviceDiscovery.detach"},
        {Try<CReqDeviceDiscoveryStart>, "deviceDiscovery.start", R"({"timeout":-1})"},
        {Try<CReqDeviceDiscoveryStop>, "deviceDiscovery.stop"},
        {Try<CReqDeviceDiscoveryDestroy>, "deviceDiscovery.destroy"},
    });
    CReqStartSniffer start;
    start.in.pszNetworkCard = "";
    start.in.pszFilter = "port 80";
    start.in.emSaveType = 5;
    EXPECT_EQ(Parse(TextOf(start))["params"],
              Parse(R"({"saveType":"Wireshark/Tcpdump","filter":"port 80","currentFileSize":0})"));
    EXPECT_EQ(Receive(start, R"({"result":true,"params":{"networkSnifferID":0}})"), QX_ERROR_ANSWER);
    CReqDevRegServer server;
    EXPECT_EQ(Receive(server, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(server, R"({"result":true,"params":{"info":{"Celluar":true}}})"), 0);
    EXPECT_EQ(server.out.nCellular, 1);

    CReqNetInterfaces interfaces;
    interfaces.SetRequestInfo({1, 2, 9});
    EXPECT_EQ(Receive(interfaces, R"({"result":1})"), 0);
    EXPECT_EQ(interfaces.GetObject(), 9u);
    interfaces.SetRequestInfo({1, 2, 0});
    EXPECT_TRUE(Parse(TextOf(interfaces)).isMember("object"));
    Value seventy;
    for (int i = 0; i < 70; ++i) seventy["params"]["netInterface"][i]["DHCP"] = i ? "?" : "Success";
    seventy["result"] = true;
    EXPECT_EQ(Receive(interfaces, seventy.toCompactString()), 0);
    EXPECT_EQ(interfaces.out.nInterfaceNum, 64);
    EXPECT_EQ(interfaces.out.stuInterfaces[0].emDHCPState, 2);
    EXPECT_EQ(interfaces.out.stuInterfaces[63].emDHCPState, -1);
}

TEST(Network, KeepsWirelessSettingsByName)
{
    const auto config = MakeRecord<WlanConfig>();
    Value table;
    for (const char* name : {"j", "i", "h", "g", "f", "e", "d", "c", "b", "a"}) table[name]["SSID"] = name;
    table["a"]["LinkMode"] = "?";
    table["a"]["EAP"]["Method"] = "TLS";
    ParseWlanConfig(Parse(R"({"old":{"Keys":["1","2"],"Network":{"DnsServers":["3","4"]}}})"), config.get());
    table["a"]["Network"]["DnsServers"][0] = "5";
    EXPECT_TRUE(ParseWlanConfig(table, config.get()));
    EXPECT_FALSE(config->stuEntries[0].szKeys[1][0] || config->stuEntries[0].szDnsServers[1][0]);
    EXPECT_EQ(config->nEntryNum, 8u);
    EXPECT_STREQ(config->stuEntries[7].szSSID, "h");
    EXPECT_EQ(config->stuEntries[0].emLinkMode, 3);
    Value written;
    EXPECT_TRUE(PackWlanConfig(config.get(), written));
    EXPECT_EQ(written, table);
    strcpy(config->stuEntries[0].szIPAddress, "10.0.0.1");
    table["a"]["Network"]["IPAddress"] = "10.0.0.1";
    Value moved;
    EXPECT_TRUE(PackWlanConfig(config.get(), moved));
    EXPECT_EQ(moved, table);
    Read(Parse("[1,2]"), *config);
    EXPECT_EQ(config->nEntryNum, 0u);
}

TEST(Network, FillsTheCallersPortMappings)
{
    PortMappingEntry entries[3]{};
    PortMappingConfig config{};
    config.pstuEntries = entries;
    config.nMaxEntries = 2;
    Read(Parse(R"({"MapTable":[{"OuterPort":1},{"Protocol":"UDP"},{"OuterPort":3}]})"), config);
    EXPECT_EQ(config.nEntryNum, 2);
    EXPECT_EQ(config.emMode, -1);
    EXPECT_EQ(entries[1].emProtocol, 1);
    EXPECT_EQ(entries[2].nOuterPort, 0u);
    entries[0].nOuterPort = 8;
    Value changed;
    EXPECT_TRUE(PackPortMappingConfig(&config, changed));
    EXPECT_EQ(changed["MapTable"], Parse(R"([{"OuterPort":8},{"Protocol":"UDP"},{"OuterPort":3}])"));

    PortMappingEntry more[3]{entries[0], entries[1]};  // a larger array, for one more
    config.pstuEntries = more;
    config.nEntryNum = config.nMaxEntries = 3;
    EXPECT_TRUE(PackPortMappingConfig(&config, changed = Value()));
    EXPECT_EQ(changed["MapTable"].size(), 4u);
    EXPECT_EQ(changed["MapTable"][3], Parse(R"({"OuterPort":3})"));

    config = {.nMaxEntries = 2};
    const Value told = Parse(R"({"MapTable":[{},{},{}]})");
    EXPECT_TRUE(ParsePortMappingConfig(told, &config));
    EXPECT_EQ(config.nEntryNum, 2);
    Value written, none;
    EXPECT_TRUE(PackPortMappingConfig(&config, written));
    EXPECT_EQ(written, told);
    config = {};
    EXPECT_TRUE(PackPortMappingConfig(&config, none));
    EXPECT_EQ(none["MapTable"], Value(arrayValue));
}

TEST(Network, TakesItsOwnNotifications)
{
    CReqSnifferNotity capture;
    EXPECT_EQ(Receive(capture, R"({"method":"client.notifyPcapInfo","params":{"DataLen":9}})"), 0);
    EXPECT_EQ(Receive(capture, R"({"method":"client.notifyOther","params":{"DataLen":1}})"), 0);
    EXPECT_EQ(capture.out.value, 9);

    CReqNASFileFinder finder;
    finder.SetRequestInfo({1, 2, 3});
    EXPECT_EQ(Parse(TextOf(finder))["params"]["proc"].asInt(), 2);
    EXPECT_EQ(Receive(finder, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(finder, R"({"method":"client.notifyFileFinder","params":{"fileList":["a","b"],"finished":1}})"),
              0);
    EXPECT_EQ(finder.out.nFileNum, 2u);
    EXPECT_NE(Receive(finder, R"({"method":"client.notifyRepairState","params":{}})"), 0);
    CReqNASRepairState repair;
    EXPECT_EQ(Receive(repair, R"({"method":"client.notifyRepairState","params":{"status":2,"lvName":["a"]}})"), 0);
    EXPECT_EQ(repair.out.nStatus, -1);
    EXPECT_EQ(repair.out.nLvNameNum, 1);
}

TEST(Network, CollectsDiscoveredDevices)
{
    CReqDeviceDiscoveryInstance instance;
    EXPECT_EQ(Parse(TextOf(instance))["subClassID"].asString(), "");
    instance.emSubClass = 2;
    EXPECT_EQ(Parse(TextOf(instance))["subClassID"].asString(), "UPnP");
    instance.emSubClass = 3;
    EXPECT_FALSE(Parse(TextOf(instance)).isMember("subClassID"));
    CReqDeviceDiscoveryAttach attach;
    attach.SetRequestInfo({1, 2, 3});
    EXPECT_EQ(Parse(TextOf(attach))["params"]["proc"].asInt(), 1);

    CReqDeviceDiscoveryNotify notify;
    const char* const found = R"({"method":"client.notifyDeviceInfo","params":{"deviceInfo":[
        {"SerialNo":"1","IPv4Address":{"IPAddress":"10.0.0.1"}},null,{"SerialNo":"2"}]}})";
    EXPECT_EQ(Receive(notify, found), 0);
    EXPECT_EQ(Receive(notify, found), 0);
    EXPECT_NE(Receive(notify, R"({"params":{"deviceInfo":[]}})"), 0);
    EXPECT_EQ(notify.out.nCount, 3);
    ASSERT_EQ(notify.out.stuDevices.size(), 4u);
    EXPECT_STREQ(notify.out.stuDevices[2].stuIPv4.szIPAddress, "10.0.0.1");
}

TEST(Network, HasNamedCodecs)
{
    ExpectPacks(PackDialInfoParam, R"({"Name":"3G"})");
    ExpectPacks(PackWlanScanParam, "{}", R"({"Name":"eth2"})");
    ExpectParses(ParseDialInfo, R"({"DnsServers":["a","b"],"Network":"EVDO","State":"dialing"})");
    ExpectParses(ParseWlanScanResult, R"({"wlanDevice":[{"SSID":"s","Strength":5}]})");
    ExpectParses(ParseNetInterfaceList, R"({"netInterface":[{"Name":"eth0","DHCP":"Working"}]})");
    ExpectCodecs(
        ParseServerCertificateConfig, PackServerCertificateConfig,
        R"({"Enable":true,"Port":1,"RootCertificate":{"Path":"r"},"ServerCertificate":{"Country":"c","State":"s",
        "Locatity":"l","Organization":"o","OrganizationUnit":"u","CommonName":"n","Email":"e","Name":"m","Path":"p",
        "UsefulLife":2}})");
    ExpectPacks(PackNasFileTransferParam, R"({"ID":"i","srcList":["a"],"dstPath":"d","option":"f"})");
    ExpectPacks(PackNasFileListParam, R"({"ID":"i","fileName":["a"]})");
    ExpectPacks(PackNasFileFinderCondition, R"({"proc":-1,"key":"k","findPaths":["a"],"offset":1,"counts":2})");
    ExpectPacks(PackNasRepairStateProc, R"({"proc":-1})");
    ExpectParses(ParseNasRepairStateNotice, R"({"status":true,"lvName":["a"]})", R"({"status":1,"lvName":["a"]})");
    EXPECT_TRUE(ConvertDhcpStateText("Success") == 2 && ConvertDhcpStateText("success") == -1);
    EXPECT_EQ(ConvertSnifferSaveTypeToText(-1), "Wireshark/Tcpdump");
    EXPECT_EQ(ConvertTextToSnifferSaveType("Remotecap"), 1);
}

TEST(Network, CopiesBetweenVersions)
{
    ExpectCopies(CopyNetResourceStatInfo, CopySnifferCardParam, CopySnifferListParam, CopySnifferIdParam,
                 CopyRegServerNetParam, CopyRegServerNetInfo);

    const NetInterfaceInfo card{.nSpeed = 100, .szIMEI = "1", .szICCID = "2"};
    NetInterfaceInfo copy{};
    CopyNetInterfaceInfo(&card, &copy);
    EXPECT_TRUE(copy.nSpeed == 100 && copy.szIMEI[0] && !copy.szICCID[0]);

    const SnifferStartParam start{.pszFilter = "f", .nCaptureTime = 5};
    SnifferStartParam other{};
    CopySnifferStartParam(&start, &other);
    EXPECT_TRUE(other.pszFilter == start.pszFilter && other.nCaptureTime == 0);
}
