/*
 * Checks how a Fields function, which binds keys to members, turns JSON into a plain record and
 * back. One such list serves both directions, so a test reads a text into a record, writes a
 * record into a Value, or does both and compares. The records keep fixed arrays beside a count,
 * and much here concerns lists and texts longer than their room, counts out of range and values of
 * another type. Echo sends generated values through whole records; the other tests follow
 * particular texts and numbers.
 */
#include "Json/Fields.h"

#include <gtest/gtest.h>

#include "Json/Reader.h"
#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace Qorlix::Json;

namespace {

// The position is the number: "Disarming" is 2. An unknown text gives 0, the empty name, unless a
// flag or another default says otherwise.
constexpr const char* kModes[] = {"", "Arming", "Disarming"};
constexpr const char* kStates[] = {"Off", "On"};

struct Door
{
    int32_t nDoor;
    char szName[8];
};
void Fields(Io& io, Door& door)
{
    io("door", door.nDoor)("name", door.szName);
}

struct Arm
{
    int32_t emMode;
    int32_t nAreas;
    int32_t areas[4];
    uint32_t nDoors;
    Door stuDoors[3];
    int32_t nDelay;
    uint32_t nOperator;
    BOOL bForce;
    int32_t nModes;
    int32_t emModes[2];
    double dbLevel;
    uint16_t wPort;
    char szNames[2][4];
    int32_t nOwned;
    Owned<Door> owned;
};
void Fields(Io& io, Arm& arm)
{
    io("mode", Names{arm.emMode, kModes});
    io("areas", List{arm.nAreas, arm.areas});
    // NullWhenEmpty writes null when there are no doors; areas, without the flag, then leaves its
    // key out.
    io("doors", List{arm.nDoors, arm.stuDoors, NullWhenEmpty | NegativeIsNone});
    // An absent delay keeps the member as it was; one outside 0 to 9 sets it to -1, so 10 becomes
    // -1.
    io.IfPresent("delay", Range{arm.nDelay, 0, 9, -1});
    io.At("detail").At("options")("id", arm.nOperator);
    io("force", arm.bForce)("level", arm.dbLevel).IfSet("port", arm.wPort);
    io("modes", ListOf<Names>(arm.nModes, arm.emModes, kModes));
    io("names", arm.szNames);
    // The 2 does not limit reading: three elements give nOwned 3.
    io("owned", OwnedList<Door>{arm.nOwned, arm.owned, 2});
}

struct Choices
{
    int32_t nEye;
    int32_t emKept;
    uint32_t dwBits;
    uint32_t dwSkipping;
    int32_t bSupport;
    int32_t nModes;
    int32_t emModes[2];
};
void Fields(Io& io, Choices& r)
{
    // The member holds one more than the JSON number, so that 0 can mean absent: "eye":0 is read
    // as 1 and written as 0 again, while a member of 0 writes no key.
    io.Optional("eye", PlusOne{r.nEye})("kept", Names{r.emKept, kModes, 0, NoCase | ElseKeep});
    // Bit n stands for name n, so "Arming" and "Disarming" give 2 + 4 = 6. With ZeroIsEmpty the
    // empty first name takes no bit, and "Disarming" alone is 2.
    io("bits", NameBits{r.dwBits, kModes})("skipping", NameBits{r.dwSkipping, kModes, ZeroIsEmpty});
    io.IfBool("support", Flag{r.bSupport})("modes", ListOf<Names, NullWhenEmpty>(r.nModes, r.emModes, kModes));
}

struct Faulty
{
    int32_t nFirst, nSecond;
    int32_t numbers[2];
};
void Fields(Io& io, Faulty& record)
{
    // nFirst is bound twice, as a number and as the count of the list. The second binding shares
    // its bytes with the first, which Echo must report.
    io("first", record.nFirst)("numbers", List{record.nFirst, record.numbers});
}

}  // namespace

TEST(Fields, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<Arm>());
    EXPECT_TRUE(Echo::Of<Choices>());
    EXPECT_FALSE(Echo::Of<Faulty>());
}

TEST(Fields, ReadsWhatADeviceMaySend)
{
    Arm arm{};
    arm.nDelay = 5;
    // The fifth area finds no room and is dropped, the name is cut to seven characters and a zero,
    // and -1 for an unsigned member becomes 0.
    Read(Parse(R"({"mode":"Disarming","areas":[1,2,3,4,5],"doors":[{"door":7,"name":"longer than that"}],)"
               R"("detail":{"options":{"id":-1}},"force":true,"modes":["Arming","?"],"owned":[{},{"door":1},{}]})"),
         arm);
    EXPECT_EQ(arm.emMode, 2);
    EXPECT_EQ(arm.nAreas, 4);
    EXPECT_EQ(arm.areas[3], 4);
    EXPECT_EQ(arm.nDoors, 1u);
    EXPECT_STREQ(arm.stuDoors[0].szName, "longer ");
    EXPECT_EQ(arm.nDelay, 5);
    EXPECT_EQ(arm.nOperator, 0u);
    EXPECT_TRUE(arm.bForce);
    EXPECT_EQ(arm.emModes[0], 1);
    EXPECT_EQ(arm.emModes[1], 0);
    EXPECT_EQ(arm.nOwned, 3);
    EXPECT_EQ(arm.owned[1].nDoor, 1);

    // The same record is read again, so a value of the wrong type or range must replace what the
    // first text left, not keep it.
    Read(Parse(R"({"mode":5,"areas":{"0":1},"delay":10,"doors":"x","force":"","owned":null})"), arm);
    EXPECT_EQ(arm.emMode, 0);
    EXPECT_EQ(arm.nAreas, 0);
    EXPECT_EQ(arm.nDelay, -1);
    EXPECT_EQ(arm.nDoors, 0u);
    EXPECT_FALSE(arm.owned);
}

TEST(Fields, WritesNoMoreThanTheRecordHolds)
{
    Arm arm{};
    arm.emMode = 99;
    arm.nAreas = -1;
    arm.areas[2] = 3;
    // A count of -1 writes the four areas and no more. In an unsigned member the same bits are a
    // huge count, which NegativeIsNone does not take as negative, so all three doors are written.
    arm.nDoors = uint32_t(-1);
    arm.nOperator = uint32_t(-1);
    // Neither row has a terminating zero; the first text must end after its four bytes and not run
    // on into the second.
    std::memcpy(arm.szNames, "abcdefgh", 8);
    Value value;
    Write(value, arm);
    EXPECT_EQ(value["mode"].asString(), "");
    EXPECT_EQ(value["areas"].size(), 4u);
    EXPECT_EQ(value["doors"].size(), 3u);
    EXPECT_EQ(value["detail"]["options"]["id"].asUInt(), uint32_t(-1));
    EXPECT_EQ(value["names"][0u].asString(), "abcd");
    EXPECT_FALSE(value.isMember("modes"));
    EXPECT_FALSE(value.isMember("port"));

    arm.nAreas = arm.nDoors = 0;
    Value empty;
    Write(empty, arm);
    EXPECT_FALSE(empty.isMember("areas"));
    // Member names come sorted, so "delay" in front shows that no earlier key, such as "areas",
    // was written.
    EXPECT_EQ(empty.getMemberNames()[0], "delay");
    EXPECT_EQ(empty.toCompactString().find("\"doors\" : null") != std::string::npos, true);
}

TEST(Fields, KeepWhatTheDeviceDoesNotSay)
{
    Choices choices{0, 2, 5, 5, 1, 1, {1, 2}};
    // "?" leaves emKept at 2 because of ElseKeep, but in a list of bits it is passed over. The
    // number 0 is no boolean, so IfBool leaves bSupport at 1.
    Read(Parse(R"({"kept":"?","bits":["Disarming","?","Arming"],"skipping":["Disarming"],"support":0})"), choices);
    EXPECT_EQ(choices.nEye, 0);
    EXPECT_EQ(choices.emKept, 2);
    EXPECT_EQ(choices.dwBits, 6u);
    EXPECT_EQ(choices.dwSkipping, 2u);
    EXPECT_EQ(choices.bSupport, 1);
    Value value;
    Write(value, choices);
    EXPECT_FALSE(value.isMember("eye"));
    EXPECT_EQ(value["bits"], Parse(R"(["Arming","Disarming"])"));
    EXPECT_EQ(value["skipping"], Parse(R"(["Disarming"])"));
    EXPECT_TRUE(value.isMember("modes") && value["modes"].isNull());

    Value unnamed;
    // 9 lies beyond both names: ElseFirst writes the first name, ElseNothing omits the key.
    int32_t mode = 9;
    Io::Writer(unnamed)("first", Names{mode, kStates, 0, ElseFirst})("none", Names{mode, kStates, 0, ElseNothing});
    EXPECT_EQ(unnamed, Parse(R"({"first":"Off"})"));

    Read(Parse(R"({"eye":0,"kept":"arming","support":false})"), choices);
    EXPECT_EQ(choices.nEye, 1);
    EXPECT_EQ(choices.emKept, 1);
    EXPECT_EQ(choices.bSupport, 0);
    Value again;
    Write(again, choices);
    EXPECT_EQ(again["eye"].asInt(), 0);
}

namespace {

struct Flags
{
    int32_t bOne, bNumber, emNamed;
    uint32_t dwBits;
    int32_t nRoom;
    int32_t* pNumbers;
};
void Fields(Io& io, Flags& r)
{
    // IsOne reads 2 as 0, since only 1 counts; OneOrZero takes it as set and writes 1.
    io("one", IsOne{r.bOne})("number", OneOrZero{r.bNumber})("named", Names{r.emNamed, kModes, 0, ElseNothing});
    io("bits", NameBits{r.dwBits, kModes, NoCase})("numbers", Room{r.pNumbers, r.nRoom});
}

}  // namespace

TEST(Fields, LeaveNothingOfAnEarlierList)
{
    int32_t corners[2] = {7, 7}, count = 1, numbers[] = {5};
    // "[1]" must also clear the second corner, and null both; otherwise a 7 would remain.
    for (const char* text : {"[1]", "null"}) Read(Parse(text), corners);
    EXPECT_TRUE(corners[0] == 0 && corners[1] == 0);
    // The target already holds three elements, and writing one must remove the other two.
    Value document = Parse("[1,2,3]");
    Write(document, List{count, numbers, ArrayWhenEmpty});
    EXPECT_EQ(document, Parse("[5]"));
    count = 0;
    Write(document, List{count, numbers, ArrayWhenEmpty});
    EXPECT_EQ(document.toCompactString(), "[  ]\n");
}

TEST(Fields, FillTheCallersArrayAndNoMore)
{
    int32_t numbers[3] = {7, 7, 7};
    Flags flags{0, 0, 99, 0, 2, numbers};
    // A single text is taken as a list of one, so "ARMING" sets bit 1, which is 2. With room for
    // two numbers, the third keeps its 7.
    Read(Parse(R"({"one":2,"number":2,"bits":"ARMING","numbers":[1,2,3]})"), flags);
    EXPECT_EQ(flags.bOne, 0);
    EXPECT_EQ(flags.dwBits, 2u);
    EXPECT_EQ(numbers[1], 2);
    EXPECT_EQ(numbers[2], 7);
    flags.emNamed = 99;
    flags.nRoom = -1;
    Value value;
    Write(value, flags);
    EXPECT_EQ(value["number"], Value(1));
    EXPECT_FALSE(value.isMember("named") || value.isMember("numbers"));
}

namespace {
struct Huge
{
    // 16 MiB for each record: a thousand short elements would ask for nearly 16 GiB.
    char szText[16 << 20];
};
void Fields(Io& io, Huge& huge)
{
    io("text", huge.szText);
}
}  // namespace

TEST(Fields, TakeNoMoreMemoryThanAListDeserves)
{
    Value list;
    for (int i = 0; i < 1000; ++i) list[i]["text"] = "x";
    std::vector<Huge> records;
    EXPECT_THROW(Read(list, records), Allowance::UsedUp);
    EXPECT_TRUE(records.empty());
}

namespace {
constexpr const char* kLamps[] = {"", "Red", "Green"};
using Lamp = Named<kLamps, -1, NoCase>;
constexpr NamedNumber kGears[] = {{"Back", -3}, {"First", 10}};
using Gear = Named<kGears>;
// A Lamp has the size of an int32_t and is trivial, so it can take the place of one in a record
// that is copied as bytes.
static_assert(sizeof(Lamp) == 4 && sizeof(Lamp::Byte) == 1 && std::is_trivial_v<Lamp>);
static_assert(Lamp("Green") == 2 && Gear("Back") == -3);

// What `field` writes after it has read `text`.
template <class T>
std::string Through(const char* text, T&& field)
{
    Read(Parse(text), field);
    Value written;
    Write(written, field);
    const std::string all = written.toCompactString();
    // Drops the newline that ends every compact text.
    return all.substr(0, all.size() - 1);
}
}  // namespace

TEST(Fields, NameEnumerations)
{
    Lamp lamp = "Red";
    EXPECT_EQ(Through(R"("GREEN")", lamp), R"("Green")");
    EXPECT_TRUE(lamp.Is("Green"));
    EXPECT_EQ(Through(R"("Blue")", lamp), "null");
    EXPECT_EQ(lamp, -1);
    // Names brings its own default and does not take over NoCase from Lamp, so "GREEN" matches
    // nothing and gives 1, "Red".
    EXPECT_EQ(Through(R"("GREEN")", Names{lamp, 1}), R"("Red")");
    EXPECT_STREQ(Gear::FromName("First").Name(), "First");
    EXPECT_EQ(Gear::FromName(nullptr), 0);
}

TEST(Fields, TestNumbersStrictlyOrLeniently)
{
    int32_t number = 0;
    EXPECT_EQ(Through("2.5", Range{number, 1, 3, -1}), "null");
    EXPECT_EQ(number, -1);
    EXPECT_EQ(Through("2.5", Lenient{Range{number, 1, 3, -1}}), "2");
    // 9 is out of range even when lenient. The default -1 lies within -2 to 3 here, so it is
    // written as a number; with 1 to 3 above it became null.
    EXPECT_EQ(Through("9", Lenient{Range{number, -2, 3, -1}}), "-1");
    EXPECT_EQ(Through("-1", UnsignedPlusOne{number}), "0");
    const Value packet = Parse(R"({"a":true,"b":[1,2]})");
    Io io = Io::Reader(packet);
    // The assignment yields number itself, so the field is bound to it. True is no integer and "c"
    // is missing, so 7 stays.
    io.IfInt("a", number = 7).Also("c", number);
    EXPECT_EQ(number, 7);
    EXPECT_FALSE(io.Needs("c", number));
    EXPECT_TRUE(io.Has("a") && !io.Has("a", arrayValue) && io.HasElements("b", 2, 2) && !io.HasElements("b", 3));
}

TEST(Fields, CutATextBehindAWholeCharacter)
{
    const struct
    {
        const char *told, *kept;
    } cases[] = {
        {"abcde\xc3\xa9", "abcde\xc3\xa9"},
        {"abcdef\xc3\xa9", "abcdef"},
        {"abcd\xe4\xb8\xad", "abcd\xe4\xb8\xad"},
        {"abcde\xe4\xb8\xad", "abcde"},
        {"abcd\xf0\x9f\x94\x91", "abcd"},
        {"ab\xc3\xa9xyz12", "ab\xc3\xa9xyz"},
        {"abc\xe9", "abc\xe9"},  // not cut: as the device has it
    };
    for (const auto& c : cases) {
        // Seven bytes fit before the zero. "abcde" and a character of two bytes fill them; after
        // "abcdef" the same character would need eight, so it is dropped whole.
        char text[8];
        Read(Value(c.told), text);
        EXPECT_STREQ(text, c.kept);
    }
}

TEST(Fields, TakeAllOfAnAnswerAndSendWhatALimitAllows)
{
    std::vector<int32_t> numbers;
    // The limit holds for writing only: all four numbers are read, with null as 0 unless SkipsNull
    // drops it.
    Read(Parse("[1,null,3,4]"), AtMost{numbers, 2});
    EXPECT_EQ(numbers, (std::vector{1, 0, 3, 4}));
    Read(Parse("[null,1,null,3,4]"), AtMost{numbers, 2, SkipsNull});
    EXPECT_EQ(numbers, (std::vector{1, 3, 4}));
    std::vector<std::string> texts;
    Read(Parse(R"(["abcd","e","f"])"), TextsAtMost{texts, 2, 3});
    EXPECT_EQ(texts, (std::vector<std::string>{"abcd", "e", "f"}));
    Value written;
    // Two texts of at most three bytes: "abcd" loses its last letter and "f" is left out.
    Write(written, TextsAtMost{texts, 2, 3});
    EXPECT_EQ(written, Parse(R"(["abc","e"])"));
}
