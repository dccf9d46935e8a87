// The readers and writers that have names of their own.
#include <gtest/gtest.h>

#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Storage.h"
#include "ktprotocolstack/base/Traffic.h"
#include "ktprotocolstack/base/TrafficFlow.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;

TEST(Readers, OfRecords)
{
    // The text names the same three members for six image records, so one literal covers their
    // readers.
    const char* const image = R"({"Length":2,"Width":3,"Height":4})";
    ExpectParses(ParsePersonImageInfo, image);
    ExpectParses(ParsePersonImageInfoEx, image);
    ExpectParses(ParseSceneImageInfo, image);
    ExpectParses(ParseFaceImageInfo, image);
    ExpectParses(ParseObjectImageInfo, image);
    ExpectParses(ParseHumanImageInfo, image);
    ExpectParses(ParseNonMotorInfo, R"({"UID":"u","Helmet":1})");
    ExpectParses(ParseDiskHealthItem, R"({"ID":5,"Sync":0})");
    ExpectParses(ParseIntRangeCaps, R"({"MaxN":-4,"Step":2})");
    // Lists of fixed size are cut or filled with zeros. BelongBox holds four pairs, so [4,5,6]
    // loses its 6, [7] becomes [7,0] and two rows of [0,0] are added; Point keeps two of its three
    // numbers.
    ExpectParses(ParseBelongBox, R"({"BelongBox":[[4,5,6],[7]],"Point":[1,2,3]})",
                 R"({"BelongBox":[[4,5],[7,0],[0,0],[0,0]],"Point":[1,2]})");
    ExpectParses(ParseEventFaceAttributes, R"({"Center":[5]})", R"({"Center":[5,0]})");
    ExpectCodecs(ParseFloatRangeCaps, PackFloatRangeCaps, R"({"Max":10.5,"Min":0.5})");
    ExpectCodecs(GetJsonSerialAttribute, SetJsonSerialAttribute, R"([115200,8,"Even","2"])");

    // "Unknown" goes out as empty text instead of being left out, so the array still has
    // nCategoryNum entries and "Bus" keeps its place.
    TrafficCarAttribute attribute{.nCategoryNum = 2, .emCategories = {"Unknown", "Bus"}};
    Value value;
    PackTrafficCarAttribute(value, &attribute);
    EXPECT_EQ(value["CategoryArray"], Parse(R"(["","Bus"])"));
}

// These readers return 0 even for an empty object, so the status tells nothing about which members
// came. They clear the record first, and -1 is kept for a null record.
TEST(Readers, SomeGiveZeroAndBeginAfresh)
{
    const auto car = std::make_unique<TrafficCarInfo>();
    EXPECT_EQ(ParseTrafficCar(Parse(R"({"Weight":9})"), car.get()), 0);
    // The 9 read just before must be gone, though this text doesn't mention Weight.
    EXPECT_EQ(ParseTrafficCar(Parse("{}"), car.get()), 0);
    EXPECT_EQ(car->nWeight, 0);
    KT_MSG_OBJECT object{};
    // Seconds are signed here: -1 is the last second before 1970 and so falls in 1969.
    EXPECT_EQ(ParseEventObject(Parse(R"({"EndTimeStamp":{"UTC":-1}})"), &object), 0);
    EXPECT_EQ(object.stuEndTimeStamp.nYear, 1969);
    TrafficFlowInfoEx flow{};
    EXPECT_EQ(ParseTrafficFlowStatEx(Parse(R"({"Rank":"Trunk"})"), &flow), 0);
    EXPECT_TRUE(flow.emRank.Is("Trunk"));
    for (const int status : {ParseTrafficCar({}, nullptr), ParseTrafficFlowStat({}, nullptr),
                             ParseEventObject({}, nullptr), ParseEventObjectWithPerson({}, nullptr)})
        EXPECT_EQ(status, -1);
}

// Covers null values, members that are missing from the text, and records that are used twice.
TEST(Readers, SomeLeaveWhatIsNotSent)
{
    FoundFaceAttributes face{};
    ParseFaceAttributes(Value(), &face);
    EXPECT_EQ(face.nEmotion, 0);

    const auto all = std::make_unique<PersonInfoWithCar>();
    PersonInfoEx& person = all->stuPerson;
    ParsePersonInfoEx(Parse(R"({"Name":"Bob","City":"b","Age":7})"), &person);
    // A second read into the same record must not mix two people: Bob's City is cleared though
    // Ada's text has none.
    ParsePersonInfoEx(Parse(R"({"Name":"Ada","Sex":"Female","Type":"Thief","Image":[{}]})"), &person);
    EXPECT_STREQ(person.szCity, "") << "of another person";
    EXPECT_EQ(person.nFrequencyAlarmType, 0);
    Value value;
    EXPECT_EQ(PackPersonInfoEx(value, &person, 0), 1);
    EXPECT_TRUE(Holds(value, Parse(R"({"Name":"Ada","Sex":"Female","Type":"Thief"})")));
    // The image object was empty, yet it still counts as one entry when written.
    EXPECT_EQ(value["Image"].size(), 1u);
    all->bPerson = 1;
    // The Type that went out as "Thief" above goes out as "ArgXT" through this writer with a last
    // argument of 1. The value is reused, so the new text has to replace the old one.
    EXPECT_EQ(PackPersonInfoWithCar(value, all.get(), 1), 1);
    EXPECT_EQ(value["Type"].asString(), "ArgXT");
    EXPECT_EQ(PackPersonInfo(value, nullptr, 0), 0);

    MobileNetworkInfo network{};
    // Null and an empty object differ: null leaves the zeroed record as it was, while {} gives
    // n3GFluxTactic its default of 1.
    ParseMobileNetworkInfo(Value(), &network);
    EXPECT_EQ(network.emAPN, 0);
    ParseMobileNetworkInfo(Parse("{}"), &network);
    EXPECT_EQ(network.n3GFluxTactic, 1);
    // A negative tactic is written as 0, not as -4.
    network = {.n3GFluxTactic = -4};
    EXPECT_TRUE(PackMobileNetworkInfo(&network, value));
    EXPECT_EQ(value["3GFluxTactic"], Value(0));
}

TEST(Readers, OfTimes)
{
    Value value;
    TimeOfDay begin{}, end{};
    // Seconds are required, so hours and minutes alone are refused.
    EXPECT_FALSE(GetJsonTimeOfDay("07:08", &begin));
    EXPECT_TRUE(GetJsonTimeRange("08:00:00-17:30:05", &begin, &end));
    SetJsonTimeOfDay(value[0], end);
    SetJsonTimeRange(value[1], begin, end);
    SetJsonTimeDashed(value[2], DateTime{2023, 6, 1, 2, 3, 4});
    // The packed form holds the year without its century from bit 26, the month from bit 22 and
    // the day from bit 17. The lower bits are for the time and are zero here, hence 00:00:00.
    SetJsonPackedTime(value[3], 23u << 26 | 6 << 22 | 1 << 17);
    EXPECT_EQ(value, Parse(R"(["17:30:05","08:00:00-17:30:05","2023-06-01-02-03-04","23-06-01 00:00:00"])"));

    // The hour is written "008" to show that extra zeros are read as a plain 8 and go out again
    // with two digits. Only one section is sent for two places, so the second comes back as the
    // zero section.
    const Value sections = Parse(R"(["1 008:00:00-18:00:00"])");
    const Value two = Parse(R"(["1 08:00:00-18:00:00","0 00:00:00-00:00:00"])");
    QX_TimeSection list[2]{};
    TimeSectionEntry table[2]{};
    Value listed, tabled;
    EXPECT_TRUE(GetJsonTimeSectionList(sections, list, 2) && SetJsonTimeSectionList(listed, list, 2));
    EXPECT_TRUE(GetJsonTimeSectionTable(sections, table, 2) && SetJsonTimeSectionTable(tabled, table, 2));
    EXPECT_EQ(listed, two);
    EXPECT_EQ(tabled, two);
    // No room for a section counts as failure, even though the text is good.
    EXPECT_FALSE(GetJsonTimeSectionList(sections, list, 0));
}

TEST(Readers, OfPointsAndColors)
{
    ShortPoint points[4]{};
    int count = 0;
    // The limit of 4 counts entries of the JSON, not points stored. [3] and null are passed over
    // without leaving a gap, so points[1] is [5,6]; [7,8] is the fifth entry and isn't read,
    // although two places are still free.
    EXPECT_TRUE(GetJsonShortPointList(Parse("[[1,2],[3],null,[5,6],[7,8]]"), 4, points, &count));
    EXPECT_EQ(count, 2);
    IntTriple triple{};
    GetJsonIntTriple(Parse("[1,2,3]"), &triple);
    uint32_t color = 0;
    // The first number is the lowest byte: 48, 32, 16, 255 are 0x30, 0x20, 0x10, 0xFF and make
    // 0xFF102030.
    EXPECT_TRUE(GetJsonColorBytes(Parse("[48,32,16,255]"), &color));
    EXPECT_EQ(color, 0xFF102030);
    // Starts with three numbers in the first entry, so a writer that only set the first two would
    // leave a 9 behind.
    Value value = Parse("[[9,9,9]]");
    SetJsonShortPoint(value[0], points[1]);
    SetJsonShortPointUnsigned(value[1], {65535, 1});
    SetJsonIntTriple(value[2], triple);
    SetJsonColorBytes(value[3], color);
    EXPECT_EQ(value, Parse("[[5,6],[65535,1],[1,2,3],[48,32,16,255]]"));
}

TEST(Readers, OfWords)
{
    int32_t number = 7;
    // An unknown word fails and leaves the number alone.
    EXPECT_FALSE(GetJsonFaceDbType("none", &number));
    EXPECT_EQ(number, 7);
    // Case is ignored in reading, but the writer below gives the one spelling "AlarmDB".
    EXPECT_TRUE(GetJsonFaceDbType("alarmdb", &number));
    Value value;
    EXPECT_FALSE(SetJsonFaceDbType(value[0], 0));
    EXPECT_TRUE(SetJsonFaceDbType(value[1], number));
    // The number still stands for "AlarmDB", which this writer doesn't take, so the entry stays
    // null; 3 is written as it is.
    SetJsonIndexUpTo3(value[2], &number);
    GetJsonIndexUpTo3(3, &number);
    SetJsonIndexUpTo3(value[3], &number);
    // The size bounds the text, not the terminator: two characters of "abcd" are taken.
    SetJsonStringFromBuffer(value[4], "abcd", 2);
    EXPECT_EQ(value, Parse(R"([null,"AlarmDB",null,3,"ab"])"));
    GetJsonIndexUpTo3(Value(), &number);
    EXPECT_EQ(number, -1);
    EXPECT_TRUE(ParseYesNo("no", &number) && number == 2);
    // Unlike the reader of "none" above, a failure here does change the number: it becomes 0,
    // which is neither yes nor no.
    EXPECT_TRUE(!ParseYesNo("maybe", &number) && number == 0);
    uint8_t state = 0;
    EXPECT_TRUE(ParseOpenStrobeState("manual", &state) && state == 3);
    EXPECT_TRUE(ParseSafeBeltState("withsafebelt", &state) && state == 1);

    const Value object =
        Parse(R"({"DataType":"history","Caller":"Leader","Category":"a","EventLongID":"b","AdditionalCode":"c"})");
    ParseDataType(object, &number);
    EXPECT_EQ(number, 2);
    CallerRoleInfo caller{};
    ParseCallerRole(object, &caller);
    EXPECT_TRUE(caller.emRole.Is("Leader"));
    // The last two buffers start uninitialised, so the readers must end the text themselves for
    // the sum below to be "abc".
    char category[64]{}, id[52], code[36];
    ParseCategory(object, category);
    ParseEventLongId(object, id);
    ParseAdditionalCode(object, code);
    EXPECT_EQ(std::string(category) + id + code, "abc");
}
