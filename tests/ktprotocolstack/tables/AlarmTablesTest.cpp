/*
 * Checks the conversion between a device's JSON tables and two older forms, fixed records and JSON
 * texts with other member names. ParseRecord and ParseText go from the table to the older form,
 * PackRecord and PackText go back. Parsing works on top of what the record or text already holds,
 * so several tests parse a second, smaller table to see what is replaced and what stays. A parse
 * returns 1 when it converted something, 0 when there was nothing it could convert, and -1 when
 * the conversion failed; a failed pack shows as "failed null".
 */
#include "ktprotocolstack/tables/AlarmTables.h"

#include "tests/ktprotocolstack/tables/Tables.h"

namespace kt::tables {
namespace {

TEST(ProtocolFix, FindsTablesInAnyCaseAndTellsWhatItCannotConvert)
{
    CReqConfigProtocolFix fix;
    int length = 0;
    // Without parameters there is nothing to convert, so the table is null and the result false.
    // The text comes as a new array that the caller has to free, hence the unique_ptr.
    EXPECT_EQ(Tight(std::unique_ptr<char[]>(fix.Serialize(&length)).get()),
              R"({"channel":0,"id":0,"params":{"table":null},"result":false})");
    EXPECT_EQ(fix.Deserialize("{}", 2), 0);
    CFG_NETABORT_LEGACY abort{};
    // Upper and lower case do not matter in a table name, but a space does: "Net Abort" is not
    // found. An unknown name and malformed JSON both give 0, not an error.
    EXPECT_EQ(ParseRecord("netABORT", R"({"Enable":true})", abort), 1);
    EXPECT_EQ(abort.bEnable, 1);
    EXPECT_EQ(ParseRecord("Net Abort", "{}", abort), 0);
    EXPECT_EQ(ParseRecord("NetAbort", "{", abort), 0);
    EXPECT_EQ(fix.Deserialize(nullptr, 0), 0);
    ProtocolFixParam other{};
    // Mode 0 means a record and mode 1 a text; any other value has to fail in both directions.
    other.nMode = 2;
    EXPECT_EQ(ParseRecord("NetAbort", "{}", abort, other), -1);
    EXPECT_EQ(PackRecord("NetAbort", abort, other), "failed null");
    ProtocolFixParam none{};
    // A table name without an input leaves nothing to pack.
    none.szTableName = "NetAbort";
    EXPECT_EQ(PackTable(none), "failed null");
}

TEST(ProtocolFix, KeepsATextThatHasNoRoom)
{
    const char* const merged = R"({"Alarm":{"En":1}})";
    ProtocolFixParam param{};
    param.nOutputLength =
        uint32_t(Parse(merged).toCompactString().size());  // the line's end gives way to the terminator
    EXPECT_EQ(ParseText("Alarm", R"({"Enable":true})", R"({ "Alarm": {} })", param), merged);
    // With one byte less the terminator no longer fits, and the conversion fails as a whole
    // instead of handing out a cut text.
    --param.nOutputLength;
    EXPECT_EQ(ParseText("Alarm", R"({"Enable":true})", R"({ "Alarm": {} })", param), "failed");
}

TEST(AlarmTables, ConvertsHandlers)
{
    const auto r = std::make_unique<CFG_ALARM_LEGACY>();
    // Mixes good values with ones the record has no place for. Channels 32 and -1 lie outside the
    // 32 it keeps, as does the Tour link for channel 40. The 7 and the null are no time sections,
    // "1 08:00" is only half of one, and AlarmOutEnable is the number 1 where a boolean is
    // expected, so it comes back as false.
    const char* const table = R"({"Enable":true,"SensorType":"no","EventHandler":{
        "TimeSection":[["1 8:00:00-18:30:00",7],null,["1 08:00"]],
        "RecordEnable":true,"RecordChannels":[0,5,31,32,-1],"RecordLatch":10,"Dejitter":3,
        "AlarmOutEnable":1,"AlarmOutChannels":[2],"AlarmOutLatch":11,
        "PtzLinkEnable":true,"PtzLink":[["Preset",3,0,0,5],["Tour",1,0,0,40]],
        "SnapshotEnable":true,"SnapshotChannels":[3,21],"SnapshotPeriod":300,"TipEnable":true,"MailEnable":true,
        "MailDetail":{"AttachmentType":"VIDEO","MaxSize":512500,"MaxTimeLength":600},
        "MessageEnable":true,"BeepEnable":true,"VoiceEnable":true,"LogEnable":true,"MMSEnable":true,
        "MatrixEnable":true,"MonitorTour":[{"Enable":true,"Channels":[1]}]}})";
    ASSERT_EQ(ParseRecord("Alarm", table, *r), 1);
    // The word is found in any case and is written back in its fixed spelling, "NO".
    EXPECT_EQ(r->bySensorType, 1);
    EXPECT_EQ(r->stuTimeSection[0][0].nEndMinute, 30);
    EXPECT_EQ(r->stuTimeSection[2][0].nBeginHour, 8);
    EXPECT_EQ(r->stuEventHandler.dwActionFlag, 0x2u | 0x4 | 0x8 | 0x10 | 0x20 | 0x100 | 0x200 | 0x400);
    const Value packed = Parse(PackRecord("Alarm", *r));
    EXPECT_EQ(packed["Enable"], Value(true));
    EXPECT_EQ(packed["SensorType"], Value("NO"));
    Value handler = packed["EventHandler"];
    // All seven days are written, although the table gave three. They are then blanked so that the
    // rest can be compared in one go.
    EXPECT_EQ(handler["TimeSection"].size(), 7u);
    EXPECT_EQ(handler["TimeSection"][0][0], Value("1 08:00:00-18:30:00"));
    handler["TimeSection"] = Value();
    EXPECT_EQ(handler, Parse(R"({"TimeSection":null,"RecordEnable":true,"RecordChannels":[0,5,31],"RecordLatch":10,
        "Dejitter":3,"AlarmOutEnable":false,"AlarmOutChannels":[2],"AlarmOutLatch":11,"PtzLinkEnable":true,
        "PtzLink":[["Preset",3,0,0,5]],"SnapshotEnable":true,"SnapshotChannels":[3,21],"SnapshotPeriod":300,
        "TipEnable":true,"MailEnable":true,
        "MailDetail":{"AttachmentType":"video","MaxSize":512500,"MaxTimeLength":600},
        "MessageEnable":true,"BeepEnable":true,"VoiceEnable":true,"LogEnable":true,"MMSEnable":true,
        "MatrixEnable":true,"MonitorTour":[{"Enable":true,"Channels":[1]}]})"))
        << handler.toCompactString();

    // The bytes of older programs are sent once they are changed, and the shorter record keeps as much.
    CFG_EVENT_HANDLER_LEGACY_SHORT shorter{};
    EventHandlerToShort(&r->stuEventHandler, &shorter);
    // Only the two bytes changed here have an effect on the way back. MaxSize was not touched and
    // is still 512500, although it passed through the shorter record.
    shorter.bySnapshotPeriod = 2;
    shorter.byMailMaxTimeLength = 0;
    EventHandlerFromShort(&shorter, &r->stuEventHandler);
    handler = Parse(PackRecord("Alarm", *r))["EventHandler"];
    EXPECT_EQ(handler["SnapshotPeriod"].asInt(), 2);
    EXPECT_EQ(handler["MailDetail"], Parse(R"({"AttachmentType":"video","MaxSize":512500,"MaxTimeLength":0})"));

    // What a link does must be known; an empty handler unlinks the channels and keeps the rest.
    r->stuEventHandler.stuPtzLink[6] = {7, 1};
    EXPECT_EQ(Parse(PackRecord("Alarm", *r))["EventHandler"]["PtzLink"].size(), 1u);
    const uint32_t actions = r->stuEventHandler.dwActionFlag;
    // Missing RecordChannels clear abyRecord, while the action flags and the latch of 10 stay as
    // they were. The {} for MonitorTour does not clear abyTour either.
    ASSERT_EQ(ParseRecord("Alarm", R"({"Enable":false,"EventHandler":{"MonitorTour":{}}})", *r), 1);
    EXPECT_EQ(r->bEnable, 0);
    EXPECT_EQ(r->stuEventHandler.dwActionFlag, actions);
    EXPECT_EQ(r->stuEventHandler.abyRecord[5], 0);
    EXPECT_EQ(r->stuEventHandler.abyTour[1], 1);
    EXPECT_EQ(r->stuEventHandler.nRecordLatch, 10);
}

TEST(AlarmTables, HasTheMembersOfEachTable)
{
    const auto net = std::make_unique<CFG_NETALARM_LEGACY>();
    net->bEnable = 1;
    net->bySensorType = 2;
    const Value alarm = Parse(PackRecord("NetAlarm", *net));
    // This table sends Enable as a number instead of a boolean, and it has no SensorType even when
    // the record holds one.
    EXPECT_TRUE(alarm["Enable"].isInt());
    EXPECT_FALSE(alarm.isMember("SensorType"));

    // Three tables share this record, and each fills only its own part, so parsing one must not
    // switch on the others.
    const auto storage = std::make_unique<CFG_STORAGE_ALARM_LEGACY>();
    ASSERT_EQ(ParseRecord("StorageLowSpace", R"({"Enable":true,"LowerLimit":300})", *storage), 1);
    // The limit is kept in one byte: 300 - 256 = 44.
    EXPECT_EQ(storage->stuLowSpace.byLowerLimit, 44);
    EXPECT_EQ(storage->stuNotExist.bEnable + storage->stuFailure.bEnable, 0);
    ASSERT_EQ(ParseRecord("StorageNotExist", R"({"Enable":true})", *storage), 1);
    ASSERT_EQ(ParseRecord("StorageFailure", R"({"Enable":true})", *storage), 1);
    EXPECT_EQ(storage->stuNotExist.bEnable + storage->stuFailure.bEnable, 2);

    const auto blind = std::make_unique<CFG_BLINDDETECT_LEGACY>();
    ASSERT_EQ(ParseRecord("BlindDetect", R"({"Level":3})", *blind), 1);
    EXPECT_EQ(Parse(PackRecord("BlindDetect", *blind))["Level"].asInt(), 3);
    const auto loss = std::make_unique<CFG_LOSSDETECT_LEGACY>();
    ASSERT_EQ(ParseRecord("LossDetect", R"({"Enable":true})", *loss), 1);
    EXPECT_EQ(loss->bEnable, 1);
}

TEST(AlarmTables, KeepsSixteenChannelsOfConflicts)
{
    for (const char* name : {"IPConflict", "MacConflict"}) {
        CFG_IPCONFLICT_LEGACY r{};
        // The record has sixteen channels, so 20 is dropped while 0 and 15 stay. PtzLinkEnable
        // sets flag 4, but there is no room for the links themselves, which is why no PtzLink is
        // packed below.
        ASSERT_EQ(ParseRecord(name, R"({"Enable":true,"EventHandler":{"RecordChannels":[0,15,20],"PtzLinkEnable":true,
            "PtzLink":[["Tour",1,0,0,2]]}})",
                              r),
                  1);
        EXPECT_EQ(r.stuEventHandler.dwActionFlag, 4u);
        // A table without an EventHandler leaves the stored handler alone, so channels 0 and 15
        // are still there afterwards.
        ASSERT_EQ(ParseRecord(name, R"({"Enable":false})", r), 1);
        EXPECT_EQ(r.bEnable, 0);
        const Value handler = Parse(PackRecord(name, r))["EventHandler"];
        EXPECT_EQ(handler["RecordChannels"], Parse("[0,15]"));
        EXPECT_FALSE(handler.isMember("PtzLink"));
        EXPECT_FALSE(handler.isMember("TimeSection"));
    }
}

TEST(AlarmTables, ConvertsRegions)
{
    const auto r = std::make_unique<CFG_MOTIONDETECT_LEGACY>();
    // Each number in Region is one row, with bit n for column n: 5 sets columns 0 and 2, and
    // -2147483648 sets only column 31. Col is limited to 32, the bits in such a number. The third
    // row has no number and is packed as 0.
    ASSERT_EQ(ParseRecord("MotionDetect", R"({"Row":3,"Col":40,"Level":2,"Region":[5,-2147483648]})", *r), 1);
    EXPECT_EQ(r->wCol, 32);
    EXPECT_EQ(r->abyRegion[0][2], 1);
    EXPECT_EQ(r->abyRegion[1][31], 1);
    EXPECT_EQ(Parse(PackRecord("MotionDetect", *r))["Region"], Parse("[5,-2147483648,0]"));
    // The value is cut to 16 bits before the limit of 32 applies, so 65537 becomes 1 and not 32.
    ASSERT_EQ(ParseRecord("MotionDetect", R"({"Col":65537})", *r), 1);
    EXPECT_EQ(r->wCol, 1);
    // A caller can leave any size in the record, so packing has to stop at the 32 rows that exist.
    r->wRow = r->wCol = 1000;
    ASSERT_EQ(ParseRecord("MotionDetect", R"({"Region":[]})", *r), 1);
    EXPECT_EQ(Parse(PackRecord("MotionDetect", *r))["Region"].size(), 32u);

    // A row in the older text has one digit for each column, and its length is limited to 127
    // whatever Col says.
    const std::string row = ParseText("MotionDetect", R"({"Col":2000000000,"Region":[1]})", "{}");
    EXPECT_EQ(Parse(row)["MotionDetect"]["Region"][0]["En"].asString().size(), 127u);
    // Digits run from the highest column down: 13 is 8 + 4 + 1, or "1101". A row that is no
    // number, "abc", is read as 0, but it stays in the text because the table has no second row to
    // replace it. Without a Col all 32 digits are written.
    ExpectTexts({
        {"MotionDetect", R"({"Col":4,"Region":[13]})", R"({"MotionDetect":{"Region":[{"En":"1101"},{"En":"abc"}]}})",
         R"({"Region":[13,0]})", R"({"MotionDetect":{"Col":4,"Region":[{"En":"1101"},{"En":"abc"}]}})"},
        {"MotionDetect", R"({"Region":[-2147483647]})", "{}", "null",
         R"({"MotionDetect":{"Region":[{"En":"10000000000000000000000000000001"}]}})"},
    });
}

TEST(AlarmTables, ConvertsOlderTexts)
{
    // Each row gives the table name, a table, an older text, the table packed from that text, and
    // the text after the table was merged into it. Members the table lacks keep their old value,
    // and a table that is no object, such as [], changes nothing.
    ExpectTexts({
        {"Alarm", "{}", R"({"Alarm":{"En":1}})", R"({"Enable":true,"Name":null,"SensorType":null})",
         R"({"Alarm":{"En":1}})"},
        {"NetAlarm", R"({"Enable":false,"Name":"a"})", "{}", R"({"Name":null,"SensorType":null})",
         R"({"NetAlarm":{"En":0,"Name":"a"}})"},
        {"LossDetect", "[]", "{}", "null", "{}"},
        {"BlindDetect", R"({"Level":2})", R"({"BlindDetect":{"Level":1}})", R"({"Level":1})",
         R"({"BlindDetect":{"Level":2}})"},
        {"StorageLowSpace", R"({"LowerLimit":2})", R"({"StorageLowSpace":{"LowerLimit":1}})", R"({"LowerLimit":1})",
         R"({"StorageLowSpace":{"LowerLimit":2}})"},
        {"NetAbort", "{}", "no JSON", "failed null", "failed"},
    });

    // Lists of switches turn into lists of channel numbers: only the second AlarmOut is on, which
    // gives [1], and a list with none on gives an empty array, not null. A link takes its channel
    // from its position, so the Tour at index 2 ends in 2, and an empty entry keeps its place as
    // null.
    const Value handler = Parse(PackText("NetAbort", R"({"NetAbort":{"EventHandler":{"RecordEn":1,
        "Record":[{"En":0},{"En":0}],"AlarmOut":[{"En":0},{"En":1}],"Snapshot":[{"En":0}],"EventLatch":4,"TourEn":1,
        "PtzLink":[{"Type":"None","Value":3},{},{"Type":"Tour","Value":5}],"Tour":[{"En":1}]}}})"))["EventHandler"];
    EXPECT_EQ(handler["RecordEnable"], Value(true));
    EXPECT_EQ(handler["RecordChannels"], Value(arrayValue));
    EXPECT_EQ(handler["AlarmOutChannels"], Parse("[1]"));
    EXPECT_EQ(handler["SnapshotChannels"], Value(arrayValue));
    EXPECT_EQ(handler["PtzLink"], Parse(R"([["None",0],null,["Tour",5,0,0,2]])"));
    EXPECT_EQ(handler["Dejitter"].asInt(), 4);
    EXPECT_EQ(handler["MonitorTour"], Parse(R"([{"Enable":true,"Channels":[0]}])"));

    // The older text decides how many channels there are: its Record has two entries, so channel 7
    // is dropped, channel 1 is switched on and channel 0 off. The Tour link names no channel and
    // is dropped, which resets entry 0 to None. Own is unknown to the conversion and has to
    // survive.
    const Value merged =
        Parse(ParseText("NetAbort", R"({"EventHandler":{"RecordEnable":true,"RecordChannels":[7,1],
        "PtzLink":[["Tour"],["Preset",2,0,0,1]],"Dejitter":5,"MonitorTour":[{"Enable":true,"Channels":[0]}]}})",
                        R"({"NetAbort":{"EventHandler":{"Record":[{"En":1},{"En":0}],"PtzLink":[{"Type":"Tour"},{}],
        "Tour":[{"En":0}],"Own":1}}})"))["NetAbort"]["EventHandler"];
    EXPECT_EQ(merged["Record"], Parse(R"([{"En":0},{"En":1}])"));
    EXPECT_EQ(merged["PtzLink"], Parse(R"([{"Type":"None","Value":0},{"Type":"Preset","Value":2}])"));
    EXPECT_EQ(merged["EventLatch"].asInt(), 5);
    EXPECT_EQ(merged["TourEn"].asInt() + merged["Tour"][0]["En"].asInt() + merged["Own"].asInt(), 3);
    EXPECT_TRUE(merged.isMember("AlarmOut") && merged["AlarmOut"].isNull());
}

TEST(TimeSections, HaveTheirFlagsInAnotherOrder)
{
    CFG_TIME_SECTION_LEGACY section{};
    // Flags 1 and 4 become 1 + 2 = 3 in the text; the bit 0x20 has no counterpart there and is
    // left out.
    section.nFlags = 0x25;
    Value text;
    Io io = Io::Writer(text);
    Convert(io, Remapped{section});
    EXPECT_EQ(text, Value("3 00:00:00-00:00:00"));
    // The sections are read one after another into the same record. The incomplete "1 09" sets the
    // hour but not the flags, so the 0 left by "8" is still there.
    for (const auto& [source, flags] : {std::pair("3 01:00:00-23:59:59", 5), {"8 01:00:00-23:59:59", 0}, {"1 09", 0}}) {
        const Value value(source);
        Io reader = Io::Reader(value);
        Convert(reader, Remapped{section});
        EXPECT_EQ(int(section.nFlags), flags) << source;
    }
    EXPECT_EQ(section.nBeginHour, 9);
}

TEST(TimeSection, HasThreeTexts)
{
    const struct
    {
        bool (*parse)(CFG_TIME_SECTION_LEGACY*, const char*);
        bool (*pack)(const CFG_TIME_SECTION_LEGACY*, Value&);
        const char* text;
        // What parse has to return: false when the text is incomplete or null, even though the
        // parts that were found are kept.
        bool whole;
        int flags;
        const char* packed;
    } cases[] = {
        {ParseTimeSection, PackTimeSection, "3 8:00:00-18:30:00", true, 3, "3 08:00:00-18:30:00"},
        {ParseTimeSection, PackTimeSection, "1 08:05", false, 1, "1 08:05:00-00:00:00"},
        {ParseTimeSectionRemapped, PackTimeSectionRemapped, "11 00:00:00-23:59:59", true, 5, "3 00:00:00-23:59:59"},
        {ParseTimeSectionRemapped, PackTimeSectionRemapped, "1 08:05", false, 8, "16 08:05:00-00:00:00"},
        {ParseTimeSectionTimes, PackTimeSectionTimes, "01:02:03-04:05:06", true, 8, "01:02:03-04:05:06"},
        {ParseTimeSectionTimes, PackTimeSectionTimes, nullptr, false, 8, "00:00:00-00:00:00"},
    };
    for (const auto& row : cases) {
        // The flags start at 8 to show which parser touches them. The plain one sets them even
        // from an incomplete text, the remapped one only from a whole text, and the one for times
        // never, as its text has no flags.
        CFG_TIME_SECTION_LEGACY section{8};
        Value text;
        EXPECT_EQ(row.parse(&section, row.text), row.whole) << row.packed;
        EXPECT_EQ(section.nFlags, row.flags) << row.packed;
        EXPECT_TRUE(row.pack(&section, text));
        EXPECT_EQ(text.asString(), row.packed);
    }
}

TEST(EventHandler, IsConvertedByItself)
{
    CFG_EVENT_HANDLER_LEGACY handler{};
    const Value table = Parse(R"({"PtzLink":[["Preset",3,0,0,5]]})");
    ParseEventHandler(table, &handler);
    EXPECT_TRUE(handler.stuPtzLink[5].nType.Is("Preset"));
    Value packed;
    // A null handler is allowed and leaves the target as it was.
    PackEventHandler(packed, nullptr);
    EXPECT_TRUE(packed.isNull());
    PackEventHandler(packed, &handler);
    EXPECT_EQ(packed["PtzLink"], table["PtzLink"]);
}

}  // namespace
}  // namespace kt::tables
