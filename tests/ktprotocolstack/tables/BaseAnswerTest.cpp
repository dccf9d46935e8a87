// Tables that are read into an older record or text, changed there, and packed over what the device had.
#include "ktprotocolstack/tables/AlarmTables.h"
#include "ktprotocolstack/tables/EncodeTable.h"
#include "ktprotocolstack/tables/GeneralTables.h"
#include "ktprotocolstack/tables/NetworkTables.h"
#include "ktprotocolstack/tables/RecordTables.h"
#include "ktprotocolstack/tables/ServerTables.h"
#include "ktprotocolstack/tables/VideoTables.h"
#include "ktprotocolstack/tables/VideoWidget.h"
#include "tests/ktprotocolstack/tables/Tables.h"

namespace kt::tables {
namespace {

// Wraps a table the way a device answers, which is the form szBaseAnswer expects. The table is
// pasted in as text, so it has to be valid JSON.
std::string AnswerWith(const std::string& table)
{
    return R"({"result":true,"params":{"table":)" + table + "}}";
}

// Parses the table into the record, packs it unchanged over the device's answer and expects the
// very same table, then applies one change and expects only that to differ. The record comes from
// the caller because some tables need it prepared before parsing. Both sides are parsed again and
// printed compactly, so spacing in the test texts does not matter.
template <class T>
void ExpectChange(const char* name, const std::string& table, T& record, void (*change)(T& record),
                  const std::string& changed)
{
    SCOPED_TRACE(name);
    ASSERT_EQ(ParseRecord(name, table.c_str(), record), 1);
    const std::string answer = AnswerWith(table);
    ProtocolFixParam param{};
    // Only a pointer is stored, so answer has to live until the last pack.
    param.szBaseAnswer = answer.c_str();
    EXPECT_EQ(Parse(PackRecord(name, record, param)).toCompactString(), Parse(table).toCompactString());
    change(record);
    EXPECT_EQ(Parse(PackRecord(name, record, param)).toCompactString(), Parse(changed).toCompactString());
}

// Like ExpectChange without the change: whatever the record could not hold has to come from the
// base answer. The base is set only after parsing, so the record is filled without its help. The
// parameters are a copy, which lets a caller choose a sub type.
template <class T>
void ExpectKept(const char* name, const std::string& table, ProtocolFixParam param = {})
{
    SCOPED_TRACE(name);
    const auto record = std::make_unique<T>();
    EXPECT_EQ(ParseRecord(name, table.c_str(), *record, param), 1);
    const std::string answer = AnswerWith(table);
    param.szBaseAnswer = answer.c_str();
    EXPECT_EQ(Parse(PackRecord(name, *record, param)).toCompactString(), Parse(table).toCompactString());
}

TEST(BaseAnswer, KeepsWhatWasNotChanged)
{
    // Long enough to test what happens when a text does not fit into its field.
    const std::string text(300, 'x');
    ExpectKept<CFG_NETALARM_LEGACY>("NetAlarm", R"({"Enable":true,"SensorType":"New"})");
    // The record keeps 300 as the byte 44. Packing must see that 44 is still what 300 turns into
    // and send 300 again, not 44.
    ExpectKept<CFG_STORAGE_ALARM_LEGACY>("StorageLowSpace", R"({"Enable":true,"LowerLimit":300,"EventHandler":{}})");
    ExpectKept<CFG_IPCONFLICT_LEGACY>("IPConflict", R"({"EventHandler":{"RecordChannels":[1,20],"PtzLink":[["Tour",1]],
        "MailDetail":{"AttachmentType":"gif"},"MonitorTour":[{"Enable":true,"Channels":[40]},{}]}})");
    ExpectKept<CFG_MOTIONDETECT_LEGACY>("MotionDetect", R"({"Row":2,"Col":40,"Region":[5,7],"Level":70000})");
    ExpectKept<CFG_GENERAL_SETTINGS_LEGACY>("Locales", R"({"TimeFormat":"dd/MM HH:mm"})");
    ExpectKept<CFG_GENERAL_SETTINGS_LEGACY>("Language", R"("Klingon")");
    ExpectKept<CFG_GENERAL_SETTINGS_LEGACY>("AutoMaintain", R"({"AutoRebootDay":3,"AutoRebootMinute":30})");
    // The name Locales stands for two records; sub type 1 selects the one for daylight saving
    // time.
    ExpectKept<CFG_LOCALES_DST_LEGACY>("Locales", R"({"DSTStart":{"Week":2,"Month":3},"DSTEnable":true})",
                                       {.nSubType = 1});
    ExpectKept<CFG_NETWORK_LEGACY>("DVRIP_NET", R"({"TCPPort":70000,"MCASTAddress":"239.255.42.42.example"})");
    ExpectKept<CFG_NETWORK_LEGACY>("Multicast", R"({"KTII":[{"Port":1},{"Port":2}],"RTP":[]})");
    ExpectKept<CFG_IPV6_LEGACY>(
        "IPv6", R"({"Enable":true,"eth0":{"Prefix":64,"DnsServerEnable":true,"DnsServers":[")" + text + "\"]}}");
    ExpectKept<CFG_WLAN_LEGACY>("WLan", R"({"wlan0":{"Encryption":"WPA3","SSID":")" + text + "\"}}");
    ExpectKept<CFG_DVRIP_REGISTER_LEGACY>(
        "DVRIP_REGISTER", R"({"RegisterServer":{"Servers":[{"Address":")" + text + R"(","Own":1},{"Port":5}]}})");
    ExpectKept<CFG_DDNS_LEGACY>("DDNS", R"([{"Protocol":"Kelto DDNS","KeepAlive":5,"Own":1},{"DefaultHostName":{}}])");
    ExpectKept<CFG_ALARMSERVER_LEGACY>("AlarmServer", R"({"ReportTime":"10:30:00","ReportWeekDay":9})");
    ExpectKept<CFG_NTP_LEGACY>("NTP", R"({"Address":")" + text + R"(","TimeZone":13})");
    ExpectKept<CFG_REMOTEDEVICE_LEGACY>("RemoteDevice", R"({"uuid:7":{"Port":70000,"ProtocolType":"New","Own":1}})");
    ExpectKept<CFG_PTZ_LEGACY>("Ptz", R"({"ProtocolName":"New","Attribute":[14400,8,"Odd","1"]})");
    ExpectKept<CFG_RECORD_LEGACY>("Record", R"({"PreRecord":300,"TimeSection":[["3 1:00:00-2:00:00"],["5"]]})");
    ExpectKept<CFG_RECORD_LEGACY>("RecordSource", R"({"VideoStream":"New"})");
    ExpectKept<CFG_NAS_LEGACY>("RemoteStorageLimit", R"([{"Interval":5,"Channels":[{"TimeSchedule":[]}]},{}])");
    // A table may be one object or an array of them, and packing has to return the form the device
    // used.
    ExpectKept<CFG_VIDEOCOLOR_LEGACY>("VideoColor", R"([{"Hue":300},{"Hue":1},{"Hue":2}])");
    ExpectKept<CFG_VIDEOCOLOR_LEGACY>("VideoColor", R"({"Hue":300})");
    ExpectKept<CFG_VIDEOSTANDARD_LEGACY>("VideoStandard", R"("New")");
    ExpectKept<CFG_DVRIP_TRANS_LEGACY>("DVRIP_TRANS", R"({"StreamPolicy":"New"})");
    ExpectKept<CFG_VIDEOINOPTIONS_LEGACY>("VideoInOptions", R"({"WhiteBalance":"New","NightOptions":{"Gain":300}})");
    ExpectKept<CFG_VIDEOWIDGET_OSD_LEGACY>("VideoWidget_OSD", R"({"CustomTitle":[{"Text":"a","Own":1}],"Own":1})");
    ExpectKept<CFG_VIDEOWIDGET_COVER_LEGACY>("VideoWidget_COVER", R"({"Covers":[{"Rect":[1,2,3,4]}]})");
    ExpectKept<CFG_VIDEOWIDGET_CHANNEL_LEGACY>("VideoWidget_CHANNEL", R"({"TimeTitle":{"Rect":[1,2]}})");
    ExpectKept<CFG_VIDEOWATERMARK_LEGACY>("VideoWaterMark", R"([{"Enable":true},{"Own":1}])");
}

TEST(BaseAnswer, KeepsWhatARecordCannotHold)
{
    const auto alarm = std::make_unique<CFG_ALARM_LEGACY>();
    // The record has no place for channel 40, yet switching on channel 1 must give [0,1,40] and
    // not lose it. Switching off the only alarm output leaves an empty list. The hour stays "8"
    // instead of becoming "08", because an unchanged time section keeps the device's own spelling.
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
            "SnapshotPeriod":300,"PtzLink":[["Scan",1,0,0,3],["Preset",4,0,0,5]],"TimeSection":[["1 8:00:00-9:00:00"]]}})");

    const auto filter = std::make_unique<CFG_ACCESSFILTER_LEGACY>();
    ExpectChange<CFG_ACCESSFILTER_LEGACY>(
        "AccessFilter", R"({"Enable":false,"Type":"TrustList","TrustList":["2001:db8::a00:27ff:fe4e:66a1"]})", *filter,
        [](CFG_ACCESSFILTER_LEGACY& r) { r.dwEnable = 1; },
        R"({"Enable":true,"Type":"TrustList","TrustList":["2001:db8::a00:27ff:fe4e:66a1"]})");

    CFG_NETWORK_LEGACY network{};
    // The interfaces are named in the record before parsing, so that the member eth0 of the table
    // has an entry to go to.
    network.nInterfaceCount = 1;
    strcpy(network.stuInterfaces[0].szName, "eth0");
    ExpectChange<CFG_NETWORK_LEGACY>(
        "Network",
        R"({"Hostname":"the-camera-at-the-gate","DefaultInterface":"wlan0","eth0":{"IPAddress":"10.0.0.1"}})", network,
        [](CFG_NETWORK_LEGACY& r) { strcpy(r.stuInterfaces[0].szIPAddress, "10.0.0.2"); },
        R"({"Hostname":"the-camera-at-the-gate","DefaultInterface":"wlan0","eth0":{"IPAddress":"10.0.0.2"}})");
    CFG_NETWORK_DNS_LEGACY dns{};
    // Changing the primary server replaces only the first address; the third has to stay in the
    // list although only the first was touched.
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
    // With several groups the change belongs to the first one; value 1 is sent as "SMB" and the
    // second group keeps its own protocol.
    ExpectChange<CFG_NAS_LEGACY>(
        "NAS", R"([{"Protocol":"SFTP"},{"Protocol":"FTP"}])", *groups, [](CFG_NAS_LEGACY& r) { r.byProtocol = 1; },
        R"([{"Protocol":"SMB"},{"Protocol":"FTP"}])");

    CFG_ENCODE_LEGACY encode{};
    // Only the frame rate changes. Size, GOP and the unknown compression "H.266" have to come back
    // as the device gave them, even where the record holds something else.
    ExpectChange<CFG_ENCODE_LEGACY>(
        "Encode", R"({"MainFormat":[{"Video":{"Width":3840,"Height":2160,"GOP":300,"FPS":25,"Compression":"H.266"}}]})",
        encode, [](CFG_ENCODE_LEGACY& r) { r.stuMainStream[0].byFrameRate = 10; },
        R"({"MainFormat":[{"Video":{"Width":3840,"Height":2160,"GOP":300,"FPS":10,"Compression":"H.266"}}]})");

    const auto devices = std::make_unique<CFG_REMOTEDEVICE_LEGACY>();
    ExpectChange<CFG_REMOTEDEVICE_LEGACY>(
        "RemoteDevice", R"({"a":{"Port":1,"Own":1},"b":{"Port":2,"Own":2}})", *devices,
        [](CFG_REMOTEDEVICE_LEGACY& r) {
            r.stuDevice[0] = r.stuDevice[1];
            r.stuDevice[0].wPort = 3;
            r.nCount = 1;
        },
        R"({"b":{"Port":3,"Own":2}})");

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
    // "Entr" is the beginning of the device's title, so it counts as that title cut short and the
    // full one is kept. "Exit" is no such beginning and replaces it.
    EXPECT_EQ(PackRecord("ChannelTitle", "Entr", param), R"({"Name":"Entrance","Own":1})");
    EXPECT_EQ(PackRecord("ChannelTitle", "Exit", param), R"({"Name":"Exit","Own":1})");
}

TEST(BaseAnswer, KeepsWhatATextDoesNotChange)
{
    const struct
    {
        // The legacy text is what the table is merged into first; its shape decides how much of
        // the table can be held at all.
        const char *name, *table, *legacy;
    } cases[] = {
        {"Encode", R"({"MainFormat":[{"Video":{"GOP":300,"Own":1,"FPS":12.5},"Audio":{"Compression":"G.711A"}}]})",
         "{}"},
        {"NAS", R"([{"Protocol":"SFTP","Port":22,"Own":1},{"Port":5}])", "{}"},
        {"MotionDetect", R"({"Col":4,"Region":[13],"Level":2,"EventHandler":{"PtzLink":[["Tour",1,0,0,9]]}})",
         R"({"MotionDetect":{"EventHandler":{"PtzLink":[{"Type":"None"}]}}})"},
        {"Record", R"({"PreRecord":4,"TimeSection":[["3 1:00:00-02:00:00"]],"Own":1})", "{}"},
        {"Ptz", R"({"ProtocolName":"New","Attribute":[14400,8,"Odd","1"]})",
         R"({"Ptz":{"DecProName":[{"name":"a"}]}})"},
        {"VideoColor", R"({"Hue":5,"Own":1})", "{}"},
        {"VideoWidget", R"({"Covers":[{"Rect":[1,2,3,4],"Own":1}],"Own":1})", "{}"},
        {"VideoWaterMark", R"([{"Enable":true,"Own":1},{}])", R"({"WaterMark":{}})"},
        {"HealthMail", R"({"HealthReport":{"Enable":true,"Interval":90},"Own":1})", "{}"},
        {"RemoteStorageLimit", R"([{"Interval":5,"Own":1}])", "{}"},
    };
    // Each table goes into the older text and straight back over the device's answer. Nothing was
    // edited in between, so the result has to equal the table, including members and values the
    // text has no place for, such as an FPS of 12.5 or the link for channel 9.
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        const std::string legacy = ParseText(c.name, c.table, c.legacy), answer = AnswerWith(c.table);
        ProtocolFixParam param{};
        param.szBaseAnswer = answer.c_str();
        EXPECT_EQ(Parse(PackText(c.name, legacy.c_str(), param)).toCompactString(), Parse(c.table).toCompactString());
    }
}

TEST(BaseAnswer, KeepsWhatATextCannotHold)
{
    const std::string table = R"({"Enable":true,"Own":1,"EventHandler":{"RecordChannels":[0,9],"AlarmOutChannels":[1],
        "SnapshotEnable":true,"PtzLink":[["Preset",3,0,0,1]],"Dejitter":5}})";
    const std::string answer = AnswerWith(table);
    // Packs an older text over the same answer each time, so the two calls below differ only in
    // what the user is taken to have changed.
    const auto packed = [&](const char* legacy) {
        ProtocolFixParam param{};
        param.szBaseAnswer = answer.c_str();
        return Parse(PackText("NetAbort", legacy, param)).toCompactString();
    };
    // The text says the same as the table as far as it reaches. Channel 9 lies beyond its two
    // Record entries, so its absence is no change.
    EXPECT_EQ(packed(R"({"NetAbort":{"En":1,"EventHandler":{"Record":[{"En":1},{"En":0}],"AlarmOut":[{"En":0},{"En":1}],
        "SnapshotEn":1,"PtzLink":[{"Type":"None","Value":0},{"Type":"Preset","Value":3}],"EventLatch":5}}})"),
              Parse(table).toCompactString());
    // Now channel 0 is off and channel 1 on, which gives [1,9]: the entries the text has are
    // followed, and channel 9 is still kept. The removed output and link leave empty lists.
    EXPECT_EQ(packed(R"({"NetAbort":{"En":0,"EventHandler":{"Record":[{"En":0},{"En":1}],"AlarmOut":[{"En":0},{"En":0}],
        "SnapshotEn":1,"PtzLink":[{"Type":"None","Value":0},{"Type":"None","Value":0}],"EventLatch":5}}})"),
              Parse(R"({"Enable":false,"Own":1,"EventHandler":{"RecordChannels":[1,9],"AlarmOutChannels":[],
                  "SnapshotEnable":true,"PtzLink":[],"Dejitter":5}})")
                  .toCompactString());
}

// An application that gives the answer in place of its table must not switch off what it has not read.
TEST(BaseAnswer, IsNoTable)
{
    const std::string table = R"({"Enable":true,"EventHandler":{"MailEnable":true}})", answer = AnswerWith(table);
    const std::string kept = Parse(table).toCompactString();
    char text[1000] = "{}";
    CFG_NETABORT_LEGACY record{}, other{};
    // The flag doubles as nMode, where 0 is a record and 1 a text. Input and output are the same
    // memory, as in a program that reads, edits and writes back.
    for (const bool asText : {false, true}) {
        void* const legacy = asText ? static_cast<void*>(text) : &record;
        ProtocolFixParam param{.nMode = asText, .szTableName = "NetAbort", .pInput = legacy, .pOutput = legacy};
        param.nOutputLength = sizeof text;
        CReqConfigProtocolFix fix;
        for (const char* base : {static_cast<const char*>(nullptr), answer.c_str()}) {
            param.szBaseAnswer = base;
            fix.SetParam(&param);
            // The whole answer is refused as a table, and the refusal is remembered, so the pack
            // that follows fails too instead of sending a record that was never filled. This holds
            // with and without a base answer.
            EXPECT_EQ(fix.Deserialize(answer.c_str(), 0), -1);
            EXPECT_EQ(PackTable(fix), "failed null");
        }
        // The length passed is 0 and the table is read all the same, so the text's own end is what
        // counts. A proper table also lifts the earlier refusal.
        EXPECT_EQ(fix.Deserialize(table.c_str(), 0), 1);
        EXPECT_EQ(Parse(PackTable(fix)).toCompactString(), kept);
        EXPECT_EQ(fix.Deserialize(answer.c_str(), 0), -1);
        // Setting parameters with another record lets packing go on after the refusal. That record
        // is all zero, so Enable is sent as false.
        param = {.szTableName = "NetAbort", .pInput = &other};
        fix.SetParam(&param);
        EXPECT_EQ(Parse(PackTable(fix))["Enable"], Value(false));
    }
}

TEST(BaseAnswer, IsNotNeededForANewSetting)
{
    CFG_RTSP_LEGACY record{};
    const ProtocolFixParam param{.szTableName = "RTSP", .pInput = &record, .pOutput = &record};
    CReqConfigProtocolFix fix;
    fix.SetParam(&param);
    for (const char* told : {static_cast<const char*>(nullptr), "", "null", "{}"}) {
        // A missing setting is not the same as a refused answer: the parse does not return 1, but
        // packing stays possible, so a first value can be sent to a device that has none.
        EXPECT_NE(fix.Deserialize(told, 0), 1);  // the device has none
        record.wPort = 554;
        EXPECT_EQ(PackTable(fix), R"({"Port":554})");
    }
}

TEST(BaseAnswer, MustBeAnAnswer)
{
    CFG_NETABORT_LEGACY abort{};
    ProtocolFixParam param{};
    // A base that cannot be parsed stops the pack, since values might otherwise be lost without
    // notice. An empty object is accepted, and the record is then packed with nothing to keep.
    param.szBaseAnswer = "{";
    EXPECT_EQ(PackRecord("NetAbort", abort, param), "failed null");
    param.szBaseAnswer = "{}";
    abort.bEnable = 1;
    EXPECT_EQ(Parse(PackRecord("NetAbort", abort, param))["Enable"], Value(true));
}

}  // namespace
}  // namespace kt::tables
