// Tables that are read into an older record or text, changed there, and packed over what the device had.
#include "ktprotocolstack/tables/AlarmTables.h"
#include "ktprotocolstack/tables/EncodeTable.h"
#include "ktprotocolstack/tables/GeneralTables.h"
#include "ktprotocolstack/tables/NetworkTables.h"
#include "ktprotocolstack/tables/ServerTables.h"
#include "tests/ktprotocolstack/tables/Tables.h"

namespace kt::tables {
namespace {

std::string AnswerWith(const std::string& table)
{
    return R"({"result":true,"params":{"table":)" + table + "}}";
}

template <class T>
void ExpectChange(const char* name, const std::string& table, T& record, void (*change)(T& record),
                  const std::string& changed)
{
    SCOPED_TRACE(name);
    ASSERT_EQ(ParseRecord(name, table.c_str(), record), 1);
    const std::string answer = AnswerWith(table);
    ProtocolFixParam param{};
    param.szBaseAnswer = answer.c_str();
    EXPECT_EQ(Parse(PackRecord(name, record, param)).toCompactString(), Parse(table).toCompactString());
    change(record);
    EXPECT_EQ(Parse(PackRecord(name, record, param)).toCompactString(), Parse(changed).toCompactString());
}

TEST(BaseAnswer, KeepsWhatARecordCannotHold)
{
    const auto alarm = std::make_unique<CFG_ALARM_LEGACY>();
    ExpectChange<CFG_ALARM_LEGACY>(
        "Alarm", R"({"SensorType":"Delayed","Own":1,"EventHandler":{"RecordChannels":[0,40],"AlarmOutChannels":[2],
            "SnapshotPeriod":300,"PtzLink":[["Scan",1,0,0,3],["Preset",3,0,0,5]],"TimeSection":[["1 8:00:00-9:00:00"]]}})",
        *alarm,
        [](CFG_ALARM_LEGACY& r) {
            r.stuEventHandler.abyRecord[1] = 1;
            r.stuEventHandler.abyAlarmOut[2] = 0;
            r.stuEventHandler.stuPtzLink[5].nValue = 4;
        },
        R"({"SensorType":"Delayed","Own":1,"EventHandler":{"RecordChannels":[0,1,40],"AlarmOutChannels":[],
            "SnapshotPeriod":300,"PtzLink":[["Preset",4,0,0,5],["Scan",1,0,0,3]],"TimeSection":[["1 8:00:00-9:00:00"]]}})");

    const auto filter = std::make_unique<CFG_ACCESSFILTER_LEGACY>();
    ExpectChange<CFG_ACCESSFILTER_LEGACY>(
        "AccessFilter", R"({"Enable":false,"Type":"TrustList","TrustList":["2001:db8::a00:27ff:fe4e:66a1"]})", *filter,
        [](CFG_ACCESSFILTER_LEGACY& r) { r.dwEnable = 1; },
        R"({"Enable":true,"Type":"TrustList","TrustList":["2001:db8::a00:27ff:fe4e:66a1"]})");

    CFG_NETWORK_LEGACY network{};
    network.nInterfaceCount = 1;
    strcpy(network.stuInterfaces[0].szName, "eth0");
    ExpectChange<CFG_NETWORK_LEGACY>(
        "Network",
        R"({"Hostname":"the-camera-at-the-gate","DefaultInterface":"wlan0","eth0":{"IPAddress":"10.0.0.1"}})", network,
        [](CFG_NETWORK_LEGACY& r) { strcpy(r.stuInterfaces[0].szIPAddress, "10.0.0.2"); },
        R"({"Hostname":"the-camera-at-the-gate","DefaultInterface":"wlan0","eth0":{"IPAddress":"10.0.0.2"}})");
    CFG_NETWORK_DNS_LEGACY dns{};
    ExpectChange<CFG_NETWORK_DNS_LEGACY>(
        "Network_DNS", R"({"DefaultInterface":"eth1","eth1":{"DnsServers":["10.0.0.1","10.0.0.2","10.0.0.3"]}})", dns,
        [](CFG_NETWORK_DNS_LEGACY& r) { strcpy(r.szPrimaryDns, "10.0.0.9"); },
        R"({"DefaultInterface":"eth1","eth1":{"DnsServers":["10.0.0.9","10.0.0.2","10.0.0.3"]}})");

    CFG_EMAIL_LEGACY mail{};
    ExpectChange<CFG_EMAIL_LEGACY>(
        "Email", R"({"Port":25,"Receivers":["a"],"Own":[]})", mail,
        [](CFG_EMAIL_LEGACY& r) { r.szReceivers[0][0] = 0; }, R"({"Port":25,"Receivers":[],"Own":[]})");

    const auto nas = std::make_unique<CFG_NAS_LEGACY>(), groups = std::make_unique<CFG_NAS_LEGACY>();
    ExpectChange<CFG_NAS_LEGACY>(
        "NAS", R"({"Enable":true,"Protocol":"SFTP","Port":22,"Address":"files.example.com"})", *nas,
        [](CFG_NAS_LEGACY& r) { r.wPort = 2222; },
        R"({"Enable":true,"Protocol":"SFTP","Port":2222,"Address":"files.example.com"})");
    ExpectChange<CFG_NAS_LEGACY>(
        "NAS", R"([{"Protocol":"SFTP"},{"Protocol":"FTP"}])", *groups, [](CFG_NAS_LEGACY& r) { r.byProtocol = 1; },
        R"([{"Protocol":"SMB"},{"Protocol":"FTP"}])");

    CFG_ENCODE_LEGACY encode{};
    ExpectChange<CFG_ENCODE_LEGACY>(
        "Encode", R"({"MainFormat":[{"Video":{"Width":3840,"Height":2160,"GOP":300,"FPS":25,"Compression":"H.266"}}]})",
        encode, [](CFG_ENCODE_LEGACY& r) { r.stuMainStream[0].byFrameRate = 10; },
        R"({"MainFormat":[{"Video":{"Width":3840,"Height":2160,"GOP":300,"FPS":10,"Compression":"H.266"}}]})");

    CFG_GENERAL_SETTINGS_LEGACY general{};
    ExpectChange<CFG_GENERAL_SETTINGS_LEGACY>(
        "StorageGroup", R"([{"Name":"Events","OverWrite":false},{"Name":"ReadWrite","OverWrite":false}])", general,
        [](CFG_GENERAL_SETTINGS_LEGACY& r) { r.byOverWrite = 1; },
        R"([{"Name":"Events","OverWrite":true},{"Name":"ReadWrite","OverWrite":false}])");
}

TEST(BaseAnswer, KeepsALongTitle)
{
    const std::string answer = AnswerWith(R"({"Name":"Entrance","Own":1})");
    ProtocolFixParam param{};
    param.szBaseAnswer = answer.c_str();
    EXPECT_EQ(PackRecord("ChannelTitle", "Entr", param), R"({"Name":"Entrance","Own":1})");
    EXPECT_EQ(PackRecord("ChannelTitle", "Exit", param), R"({"Name":"Exit","Own":1})");
}

TEST(BaseAnswer, KeepsWhatATextCannotHold)
{
    const std::string table = R"({"Enable":true,"Own":1,"EventHandler":{"RecordChannels":[0,9],"AlarmOutChannels":[1],
        "SnapshotEnable":true,"PtzLink":[["Preset",3,0,0,1]],"Dejitter":5}})";
    const std::string answer = AnswerWith(table);
    const auto packed = [&](const char* legacy) {
        ProtocolFixParam param{};
        param.szBaseAnswer = answer.c_str();
        return Parse(PackText("NetAbort", legacy, param)).toCompactString();
    };
    EXPECT_EQ(packed(R"({"NetAbort":{"En":1,"EventHandler":{"Record":[{"En":1},{"En":0}],"AlarmOut":[{"En":0},{"En":1}],
        "SnapshotEn":1,"PtzLink":[{"Type":"None","Value":0},{"Type":"Preset","Value":3}],"EventLatch":5}}})"),
              Parse(table).toCompactString());
    EXPECT_EQ(packed(R"({"NetAbort":{"En":0,"EventHandler":{"Record":[{"En":0},{"En":1}],"AlarmOut":[{"En":0},{"En":0}],
        "SnapshotEn":1,"PtzLink":[{"Type":"None","Value":0},{"Type":"None","Value":0}],"EventLatch":5}}})"),
              Parse(R"({"Enable":false,"Own":1,"EventHandler":{"RecordChannels":[1,9],"AlarmOutChannels":[],
                  "SnapshotEnable":true,"PtzLink":[],"Dejitter":5}})")
                  .toCompactString());
}

TEST(BaseAnswer, MustBeAnAnswer)
{
    CFG_NETABORT_LEGACY abort{};
    ProtocolFixParam param{};
    param.szBaseAnswer = "{";
    EXPECT_EQ(PackRecord("NetAbort", abort, param), "failed null");
    param.szBaseAnswer = "{}";
    abort.bEnable = 1;
    EXPECT_EQ(Parse(PackRecord("NetAbort", abort, param))["Enable"], Value(true));
}

}  // namespace
}  // namespace kt::tables
