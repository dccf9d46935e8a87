/*
 * Checks the conversion of config tables between JSON text and fixed C records, in both
 * directions. ParseRecord writes a table into a record and returns 1 or -1. PackRecord turns the
 * record back into JSON, so most tests parse first and then compare the packed text. Records are
 * deliberately reused between steps, because fields that a table leaves out or gives in the wrong
 * type must keep their earlier value. PackText and ParseText do the same work between two JSON
 * layouts, and CReqConfig is tested as the request that carries tables, names and options.
 */
#include "ktprotocolstack/tables/GeneralTables.h"

#include "ktprotocolstack/tables/ConfigManager.h"
#include "ktprotocolstack/tables/RecordTables.h"
#include "ktprotocolstack/tables/ServerTables.h"
#include "tests/ktprotocolstack/tables/Tables.h"

namespace kt::tables {
namespace {

// One record passes through the rows in order, so their order matters: a row that gives only part
// of a table, or an unusable value, expects what an earlier row stored.
TEST(GeneralTables, ShareARecord)
{
    CFG_GENERAL_SETTINGS_LEGACY r{};
    ProtocolFixParam base{};
    base.nSubType = 1;
    // With subtype 1 the General table is built on a base answer, so packing fails until
    // szBaseAnswer is set.
    EXPECT_EQ(PackRecord("General", r, base), "failed null");
    base.szBaseAnswer = R"({"params":{"table":{"MachineName":"m","LocalNo":1}}})";
    const struct
    {
        const char *name, *read, *written;
        // Rows that name no param get a zeroed one; the General rows pass base, whose MachineName
        // shows up in their output.
        ProtocolFixParam param = {};
    } cases[] = {
        {"Language", R"("bosnian")", R"("Bosnian")"},
        {"Language", R"("Bosnia")", R"("Bosnian")"},
        {"AutoMaintain", R"({"AutoRebootDay":-1,"AutoRebootHour":3})", R"({"AutoRebootDay":-1,"AutoRebootHour":3})"},
        {"AutoMaintain", R"({"AutoRebootDay":7})", R"({"AutoRebootDay":7,"AutoRebootHour":3})"},
        {"AutoMaintain", R"({"AutoRebootDay":3})", R"({"AutoRebootDay":3,"AutoRebootHour":3})"},
        {"StorageGlobal", R"({"FileHoldTime":300})", R"({"FileHoldTime":44})"},
        {"MediaGlobal", R"({"PacketLength":9})", R"({"PacketLength":9})"},
        {"MediaGlobal", R"({"PacketLength":8.0})", R"({"PacketLength":9})"},
        {"StorageGroup", R"([{"OverWrite":true}])", R"([{"Name":"ReadWrite","OverWrite":true}])"},
        {"StorageGroup", R"({"OverWrite":0})", R"([{"Name":"ReadWrite","OverWrite":true}])"},
        {"General", R"({"LocalNo":70000})", R"({"LocalNo":4464,"MachineName":"m"})", base},
        {"General", R"({"LocalNo":0})", R"({"LocalNo":4464,"MachineName":"m"})", base},
        {"Locales", R"({"TimeFormat":"dd-MM-yyyy hh:mm:ss","DSTEnable":true})",
         R"({"DSTEnable":true,"TimeFormat":"dd-MM-yyyy hh:mm:ss"})"},
        {"Locales", R"({"TimeFormat":"dd/MM/yyyy HH:mm hh"})",
         R"({"DSTEnable":true,"TimeFormat":"dd-MM-yyyy HH:mm:ss"})"},
    };
    // Narrow fields wrap: FileHoldTime 300 comes back as 300 - 256 = 44 and LocalNo 70000 as 70000
    // - 65536 = 4464. The LocalNo of 0 that follows is not stored, so 4464 stays. PacketLength 8.0
    // is a real number, not an integer, and leaves the 9 before it.
    for (const auto& c : cases) {
        ASSERT_EQ(ParseRecord(c.name, c.read, r, c.param), 1) << c.read;
        EXPECT_EQ(PackRecord(c.name, r, c.param), c.written) << c.read;
    }
    // A language number without a name packs as null rather than as some default language.
    r.byLanguage = 38;
    EXPECT_EQ(PackRecord("Language", r), "null");
    base.nSubType = 2;
    EXPECT_EQ(ParseRecord("Locales", "{}", r, base), -1);
}

TEST(GeneralTables, ConvertsDaylightSavingAndNames)
{
    ProtocolFixParam param{};
    param.nSubType = 1;
    // The base answer supplies TimeFormat, which the DST record does not set but which must
    // survive into the packed table.
    param.szBaseAnswer = R"({"params":{"table":{"TimeFormat":"x"}}})";
    CFG_LOCALES_DST_LEGACY r{};
    // The year 2024 is stored, while 2024.0 is not an integer and leaves the end year at 0.
    ASSERT_EQ(ParseRecord("Locales", R"({"DSTStart":{"Year":2024,"Month":3},"DSTEnd":{"Year":2024.0}})", r, param), 1);
    EXPECT_EQ(r.stuDSTStart.nYear, 2024);
    EXPECT_EQ(r.stuDSTEnd.nYear, 0);
    // When a Week is given, the Year beside it is ignored, so the record keeps 2024. The packed
    // table then shows Week 2 with Year 0, not the stored year.
    ASSERT_EQ(ParseRecord("Locales", R"({"DSTStart":{"Week":2,"Year":1}})", r, param), 1);
    EXPECT_EQ(r.stuDSTStart.nYear, 2024);
    EXPECT_EQ(PackRecord("Locales", r, param),
              R"({"DSTStart":{"Day":0,"Hour":0,"Minute":0,"Month":3,"Week":2,"Year":0},"TimeFormat":"x"})");

    CFG_GENERAL_LEGACY machine{};
    ASSERT_EQ(ParseRecord("General", R"({"MachineName":"m"})", machine), 1);
    // A name of the wrong type is skipped without failing the parse, so "m" remains.
    ASSERT_EQ(ParseRecord("General", R"({"MachineName":1})", machine), 1);
    EXPECT_EQ(PackRecord("General", machine), R"({"MachineAddress":"","MachineName":"m"})");

    char title[4] = "old";
    EXPECT_EQ(PackRecord("ChannelTitle", title), R"({"Name":"old"})");
    // Four bytes hold three characters and the terminator, so "long" is cut to "lon".
    ASSERT_EQ(ParseRecord("ChannelTitle", R"({"Name":"long"})", title), 1);
    EXPECT_STREQ(title, "lon");
    CReqConfigProtocolFix fix;
    param.szTableName = "ChannelTitle";
    param.pOutput = title;
    // The output pointer is set here but no size for it, and the call must then succeed without
    // writing to title.
    fix.SetParam(&param);
    EXPECT_EQ(fix.Deserialize(R"({"Name":"x"})", 0), 1);  // no room
    EXPECT_STREQ(title, "lon");
}

TEST(SerialTables, ConvertsLines)
{
    const auto r = std::make_unique<CFG_COMM_LEGACY>();
    ProtocolFixParam param{};
    param.nChannel = 15;
    // Protocol names are looked up in the record's own list, ignoring case: "decoder" finds entry
    // 1 and is written back in the list's spelling.
    strcpy(r->stuPtz.szProtocolName[1], "DECODER");
    r->stuPtz.nProtocolNum = 1000;
    ASSERT_EQ(ParseRecord("Ptz", R"({"Address":1,"NumberInMatrixs":2,"Attribute":[9600,8,"Odd","1.5"],
        "ProtocolName":"decoder"})",
                          r->stuPtz, param),
              1);
    // Only the usable parts of Attribute replace the old ones: 7 data bits are taken, while "even"
    // and the empty stop bits leave "Odd" and "1.5". The rate 110 comes back as 115200.
    ASSERT_EQ(ParseRecord("Ptz", R"({"Attribute":[110,7,"even",""]})", r->stuPtz, param), 1);
    EXPECT_EQ(PackRecord("Ptz", r->stuPtz, param), R"({"Address":1,"Attribute":[115200,7,"Odd","1.5"],)"
                                                   R"("NumberInMatrixs":2,"ProtocolName":"DECODER"})");
    param.nChannel = 16;
    // Channel 15 was accepted above and 16 is refused for an object, yet an empty array succeeds
    // even with 16.
    EXPECT_EQ(ParseRecord("Ptz", "{}", r->stuPtz, param), -1);
    EXPECT_EQ(ParseRecord("Ptz", "[]", r->stuPtz, param), 1);

    EXPECT_EQ(PackRecord("Comm", *r), "null");
    r->nPortNum = 1;
    r->stuPort[0] = {3, 3, 9, 12, 200, 0, 0, 0};
    EXPECT_EQ(PackRecord("Comm", *r), R"([{"Attribute":[115200,8,"None"],"ProtocolName":""}])");
    ASSERT_EQ(ParseRecord("Comm", R"([{"Attribute":[]}])", *r), 1);
    // Data bits are stored less 5, so 8 is held as 3. An empty Attribute counts as 0 bits, and 0 -
    // 5 wraps to 251 in a byte.
    EXPECT_EQ(r->stuPort[0].byDataBits, 251);
    EXPECT_EQ(r->stuPort[0].byBaudRate, 9);

    // Each row holds a table name, a new table, an old text, the table packed from that text, and
    // the text after the new table is parsed into it. In the first row "B" matches the second
    // entry of DecProName, so ProName becomes 1, and 8 data bits become 3.
    ExpectTexts({
        {"Ptz", R"({"NumberInMatrixs":4,"Attribute":[300,8,"Mark","2"],"ProtocolName":"B"})",
         R"({"Ptz":{"DataBits":3,"DecProName":[{"name":"a"},{"name":"b"}],"MartixID":9,"ProName":0}})",
         R"({"Attribute":[null,8],"NumberInMatrixs":9,"ProtocolName":"a"})",
         R"({"Ptz":{"BaudBase":0,"DataBits":3,"DecProName":[{"name":"a"},{"name":"b"}],"MartixID":4,"Parity":3,)"
         R"("ProName":1,"StopBits":2}})"},
        {"Ptz", "{}", R"({"Ptz":{"ProName":0}})", R"({"ProtocolName":null})", R"({"Ptz":{"ProName":0}})"},
    });
    param.nChannel = -1;
    EXPECT_EQ(PackText("Ptz", "{}", param), "failed null");
    EXPECT_EQ(ParseText("Ptz", "{}", "{}", param), "failed");
}

TEST(RecordTables, ConvertsSchedules)
{
    const auto r = std::make_unique<CFG_RECORD_LEGACY>();
    ASSERT_EQ(ParseRecord("Record", R"({"PreRecord":300,"TimeSection":[[],["3 01:00:00-02:00:00"]]})", *r), 1);
    // The mask in the text and the record's flags order their bits differently: 3 (binary 011) is
    // stored as 5 (binary 101) and packed as 3 again.
    EXPECT_EQ(r->stuTimeSection[1][0].nFlags, 5);
    const Value table = Parse(PackRecord("Record", *r));
    EXPECT_EQ(table["PreRecord"].asInt(), 44);
    EXPECT_EQ(table["TimeSection"][1][0], Value("3 01:00:00-02:00:00"));
    // Days that the table left out are still written, with six sections each.
    EXPECT_EQ(table["TimeSection"][6].size(), 6u);
    ASSERT_EQ(ParseRecord("RecordSource", R"({"VideoStream":"extra2"})", *r), 1);
    // An unknown stream name is ignored, so the record keeps the extra2 read just before.
    ASSERT_EQ(ParseRecord("RecordSource", R"({"VideoStream":"x"})", *r), 1);
    EXPECT_EQ(PackRecord("RecordSource", *r), R"({"VideoStream":"Extra2"})");
    ExpectTexts({
        {"Record", R"({"PreRecord":4,"TimeSection":[["3 01:00:00-02:00:00"]]})",
         R"({"Record":{"PreRec":5,"TimeSection":[["5 01:00:00-02:00:00"]]}})",
         R"({"PreRecord":5,"TimeSection":[["3 01:00:00-02:00:00"]]})",
         R"({"Record":{"PreRec":4,"TimeSection":[["5 01:00:00-02:00:00"]]}})"},
        {"RecordSource", R"({"VideoStream":"MAIN"})", R"({"Record":{"Stream":3}})", R"({"VideoStream":"Extra3"})",
         R"({"Record":{"Stream":0}})"},
        {"RecordSource", "{}", R"({"Record":{"Stream":4}})", "null", R"({"Record":{"Stream":4}})"},
    });
}

TEST(RecordTables, ConvertsLimitsOfNetworkStorage)
{
    const auto r = std::make_unique<CFG_NAS_LEGACY>();
    auto& segment = r->stuSchedule[15][6][1];
    // Switches 1 and 3 together are written as mask 3. Packing must work this out without changing
    // nFlags in the record, which is checked below.
    segment.nSwitch1 = segment.nSwitch3 = 1;
    r->nInterval = 5;
    const std::string table = PackRecord("RemoteStorageLimit", *r);
    EXPECT_EQ(segment.stuTimeSection.nFlags, 0);
    EXPECT_EQ(Parse(table)[0]["Channels"][15]["TimeSchedule"][6][1], Value("3 00:00:00-00:00:00"));
    segment = {};
    ASSERT_EQ(ParseRecord("RemoteStorageLimit", table.c_str(), *r), 1);
    EXPECT_EQ(segment.nSwitch1 + segment.nSwitch3, 2);
    EXPECT_EQ(segment.nSwitch2, 0);
    EXPECT_EQ(ParseRecord("RemoteStorageLimit", "{}", *r), -1);

    const Value packed = Parse(PackText("RemoteStorageLimit", R"({"NAS":{"FileLen":1,"ChnTime":[null,[{"En0":6,
        "Time0":"08:00:00-12:00:00"}]]}})"));
    // The null first channel keeps its place, so the data lands at index 1, and the missing second
    // section is filled with an empty one. En0 is copied as it is: 6 stays 6, unlike the record's
    // remapped switches.
    EXPECT_EQ(packed[0]["Channels"][1]["TimeSchedule"][0], Parse(R"(["6 08:00:00-12:00:00","0 00:00:00-00:00:00"])"));
    ProtocolFixParam param{};
    param.nMode = 2;
    EXPECT_EQ(ParseText("RemoteStorageLimit", R"([{"Channels":[{"TimeSchedule":[["6 08:00:00-12:00:00"]]}],
        "Interval":2}])",
                        R"({"NAS":{"En":1}})", param),
              R"({"NAS":{"ChnTime":[[{"En0":6,"Time0":"08:00:00-12:00:00"}]],"En":1,"Interval":2}})");
    // A section without its leading mask makes the whole conversion fail.
    EXPECT_EQ(ParseText("RemoteStorageLimit", R"([{"Channels":[{"TimeSchedule":[["08:00:00-12:00:00"]]}]}])", "{}"),
              "failed");
}

TEST(ConfigManager, AsksForNamesAndReadsAnswers)
{
    CReqConfig request;
    int length = 1;
    request.requestType = CReqConfig::DeleteConfig;
    // Without a parameter, or with an empty name, there is no request to send: the result is null
    // and length is reset to 0.
    EXPECT_EQ(request.Serialize(&length), nullptr);
    EXPECT_EQ(length, 0);
    ConfigNameParam name{sizeof name, ""};
    request.m_pParam = &name;
    EXPECT_EQ(request.Serialize(&length), nullptr);
    name.szName = "Encode";
    // The caller owns the returned array, so a unique_ptr of char[] releases it.
    EXPECT_EQ(Tight(std::unique_ptr<char[]>(request.Serialize(&length)).get()),
              R"({"id":0,"method":"configManager.deleteConfig","object":0,"params":{"name":"Encode"},"session":0})");

    DeleteConfigInfo options{};
    request.m_pParam = &options;
    // Unreadable JSON returns 0. Readable JSON returns 1 even without a result, and GetResult then
    // tells a missing result (-1) from a false one (0).
    EXPECT_EQ(request.Deserialize("x", 1), 0);
    EXPECT_EQ(request.Deserialize("{}", 2), 1);
    EXPECT_EQ(request.GetResult(), -1);
    EXPECT_EQ(request.Deserialize(R"({"result":false,"params":{"options":["needrestart","ValidateFailed","x"]}})", 0),
              1);
    // Option names match without regard to case and combine as bits, 16 + 1 = 17; the unknown "x"
    // adds nothing.
    EXPECT_EQ(options.dwOptions, 17u);
    EXPECT_EQ(request.GetResult(), 0);

    char texts[3][8] = {"", "", "old"};
    // The buffers cover a full fit, a cut, a zero size and a null pointer. The length of the first
    // becomes 7, six letters and the terminator. The last two receive no text but still count, so
    // four of the five names are reported.
    ConfigNameBuffer buffers[] = {{0, texts[0], 8, 0}, {0, texts[1], 4, 0}, {0, texts[2], 0, 0}, {}};
    ConfigMemberNamesInfo names{sizeof names, {}, 4, 0, buffers};
    request.requestType = CReqConfig::GetMemberNames;
    request.m_pParam = &names;
    const char* const answer = R"({"result":true,"params":{"names":["Encode","Encode","Encode","a","b"]}})";
    EXPECT_EQ(request.Deserialize(answer, 0), 1);
    EXPECT_EQ(names.nRetCount, 4);
    EXPECT_STREQ(texts[0], "Encode");
    EXPECT_EQ(buffers[0].dwBufferLength, 7u);
    EXPECT_STREQ(texts[1], "Enc");
    EXPECT_STREQ(texts[2], "old");
    names.nMaxCount = -1;
    EXPECT_EQ(request.Deserialize(answer, 0), 1);
    EXPECT_EQ(names.nRetCount, 0);

    const auto casts = std::make_unique<CFG_MULTICASTS_INFO>();
    // The stale count must go: TS is an object and not a list, so it yields 0 entries.
    casts->stuTS.nCount = 9;
    request.requestType = CReqConfig::ReadMulticast;
    request.m_pParam = casts.get();
    EXPECT_EQ(request.Deserialize(R"({"result":true,"params":{"table":{"TS":{},"RTP":[{"Enable":true,"Port":5,
        "MulticastAddr":"a","LocalAddr":"b","Channel":2,"StreamType":"EXTRA2"}]}}})",
                                  0),
              1);
    EXPECT_EQ(casts->stuTS.nCount, 0u);
    EXPECT_EQ(casts->stuRTP.nCount, 1u);
    EXPECT_EQ(casts->stuRTP.stuMulticast[0].nStreamType, 2);
    EXPECT_STREQ(casts->stuRTP.stuMulticast[0].szLocalAddr, "b");
}

TEST(ConfigManager, HasNoMethodForOtherTypesAndReadsOnlySoManyOptions)
{
    CReqConfig request;
    int length = 0;
    request.requestType = CReqConfig::ReadMulticast;
    // A type without a method still serializes, but with no method member and null params.
    EXPECT_EQ(Tight(std::unique_ptr<char[]>(request.Serialize(&length)).get()),
              R"({"id":0,"object":0,"params":null,"session":0})");

    DeleteConfigInfo info{};
    request.requestType = CReqConfig::DeleteConfig;
    request.m_pParam = &info;
    Value answer = Parse(R"({"result":true})");
    // Indexes 0 to 31 are read, so the option at 31 sets bit value 2 and the one at 32 is dropped.
    answer["params"]["options"][31] = "NeedReboot";
    answer["params"]["options"][32] = "NeedRestart";
    EXPECT_EQ(request.Deserialize(answer.toCompactString().c_str(), 0), 1);
    EXPECT_EQ(info.dwOptions, 2u);
    // Options that are not a list clear the earlier flags instead of keeping them.
    EXPECT_EQ(request.Deserialize(R"({"result":true,"params":{"options":"ValidateFailed"}})", 0), 1);
    EXPECT_EQ(info.dwOptions, 0u);

    EXPECT_EQ(TextToStreamType("EXTRA2"), 2);
    EXPECT_EQ(TextToStreamType(nullptr), 0);
}

TEST(GeneralTables, KeepWhatTheyAreNotGiven)
{
    CFG_GENERAL_SETTINGS_LEGACY r{};
    r.byAutoRebootDay = 9;
    EXPECT_EQ(ParseRecord("AutoMaintain", "{}", r), 1);
    EXPECT_EQ(r.byAutoRebootDay, 9);

    EXPECT_EQ(PackTable({.szTableName = "ChannelTitle"}), "failed null");
}

}  // namespace
}  // namespace kt::tables
