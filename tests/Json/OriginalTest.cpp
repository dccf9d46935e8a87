/*
 * Checks that a record which was read, changed and written again gives the told JSON plus the
 * changes, with the members and elements it has no field for still in place. Reading leaves the
 * told Value in the record's Original, copies of the record carry it along, and writing compares
 * the fields with it. Most tests run a table of cases: read a text, apply a change, write, and
 * compare compact texts. An Original also remembers what was sent, so the order of sends matters
 * among records that share one.
 */
#include "Json/Original.h"

#include <gtest/gtest.h>

#include "Json/Fields.h"
#include "tests/Json/Parse.h"

using namespace Qorlix::Json;

namespace {

constexpr const char* kColours[] = {"", "Red", "Green"};

struct Camera
{
    char name[8];
    int32_t port;
    std::vector<std::string> urls;
    Original original;
};
void Fields(Io& io, Camera& r)
{
    io("Name", r.name)("Port", r.port)("Urls", r.urls);
}

struct Wall
{
    char name[8], password[8];
    std::string longName;
    int32_t id, level;
    int32_t doorNum;
    int32_t doors[3];
    int32_t limits[2];  // the first is not always told
    Named<kColours> colour;
    int32_t colourNum;
    Named<kColours> colours[4];
    uint32_t days;
    std::vector<int32_t> rules;
    int32_t cameraNum;
    Camera cameras[3];
    std::vector<Camera> others;
    Original original;
};
void Fields(Io& io, Wall& r)
{
    // One key fills both the short and the long text. Only one may be written, so Prefers picks
    // between them by what was changed; a new short name must not be hidden by the old long one.
    if (io.reads)
        io("Name", r.name)("Name", r.longName)("id", r.id);
    else if (!r.longName.empty() && io.Prefers(r.longName, r.name))
        io("Name", r.longName)("ID", r.id);
    else
        io("Name", r.name)("ID", r.id);
    // The number is read as "id" but sent as "ID". Expects ties the two together, so that the told
    // "id" is not sent along as an unknown member. IfSet omits a Level of 0, yet a told Level that
    // is changed to 0 is still sent.
    io.Expects("ID", "id").IfSet("Level", r.level)("Doors", List{r.doorNum, r.doors})("Colour", r.colour);
    // Only the second limit has a member. The first comes from the Original, so a change to 70
    // turns [60,60] into [60,70].
    Io limits = io.At("Limits"), upper = limits.Element(1);
    Convert(upper, r.limits[1]);
    io("Colours", List{r.colourNum, r.colours})("Days", NameBits{r.days, kColours, ZeroIsEmpty});
    io("Cameras", List{r.cameraNum, r.cameras})("Others", r.others);
    io("Password", r.password).At("Rule")("Ids", r.rules);
}

// Holds more than a Wall can: a fourth door and camera, colours without a number, members called
// "New", and two others with the same name.
constexpr char kTold[] = R"({"Name":"Entrance","id":0,"Level":2,"Doors":[1,5,9,12],"Limits":[60,60],"Colour":"Blue",
    "Colours":["Blue","Red","Black"],"Days":["Green","Blue","Red"],"New":{"a":[1]},"Rule":{"Ids":[7]},
    "Cameras":[{"Name":"A","New":1},{"Name":"B","New":2,"Urls":["rtsp://b"]},{"Name":"C","New":3},{"Name":"D","New":4}],
    "Others":[{"Name":"A","New":1},{"Name":"A","New":2}]})";

struct Card
{
    int32_t doorNum, doorExNum;
    int32_t doors[2], doorsEx[4];  // of the same doors
    int32_t unitNum;
    int32_t units[2];
    Original original;
};
void Fields(Io& io, Card& r)
{
    // Both lists are read from "Doors", but only one can be written: the one that was changed. If
    // doorsEx was emptied and doors was changed too, doors wins.
    const bool usesEx = io.Prefers(std::tie(r.doorExNum, r.doorsEx), std::tie(r.doorNum, r.doors));
    if (io.reads || !usesEx) io("Doors", List{r.doorNum, r.doors});
    if (io.reads || usesEx) io("Doors", List{r.doorExNum, r.doorsEx});
    io.At("Bus")("Units", List{r.unitNum, r.units});
}

struct Label
{
    char text[8];
    int32_t size;
};
void Fields(Io& io, Label& r)
{
    io("Text", r.text)("Size", r.size);
}

struct Gate
{
    static constexpr auto Callers() { return std::tuple{&Gate::label}; }

    Camera camera;
    Label* label;
    Original original;
};
void Fields(Io& io, Gate& r)
{
    io("Camera", r.camera);
    // Without a label its fields are not bound, and whatever was told for them has to come from
    // the Original.
    if (r.label) Fields(io, *r.label);
    // Written past the field list and not compared on reading, so a told "Door" is accepted and
    // "Gate" is sent. Expects makes the key known, or the told value could count as an unknown
    // member to be kept.
    if (!io.reads) io.Out()["Type"] = "Gate";
    io.Expects("Type");
}

template <class T>
std::string Sent(const T& record)
{
    // The copy shares the Original with its source, so what this send leaves there also affects
    // later sends of the source.
    const T copy = record;  // as for a request
    Value sent;
    Write(sent, copy);
    return sent.toCompactString();
}

}  // namespace

TEST(Original, SendsAlsoWhatIsTakenBack)
{
    Wall wall{};
    Read(Parse(R"({"Name":"Entrance","Colours":["Red","Green","Blue","Black","White"]})"), wall);
    // Shares its Original with wall. Once wall has been sent, the device has the new values, so
    // sending old must name Level, Colour, Doors and Rule again to take them back, though none of
    // them was told at first.
    const Wall old = wall;
    // The record holds four of the five colours. Cutting its count to one removes the three it
    // knew of, but "White", which it never held, stays.
    wall.level = 2, wall.colour = "Red", wall.doorNum = 1, wall.colourNum = 1, wall.rules = {7};
    strcpy(wall.password, "new");
    EXPECT_EQ(Sent(wall),
              Parse(R"({"Name":"Entrance","Password":"new","Level":2,"Colour":"Red","Doors":[0],"Rule":{"Ids":[7]},
                                    "Colours":["Red","White"]})")
                  .toCompactString());
    EXPECT_EQ(Sent(old), Parse(R"({"Name":"Entrance","Level":0,"Colour":"","Doors":[],"Rule":{"Ids":[]},
                                   "Colours":["Red","Green","Blue","Black","White"]})")
                             .toCompactString())
        << "but for a password: devices do not tell theirs";
    // An emptied list is sent as [], which removes "White" too. The next send must build on that
    // and not bring it back.
    wall.colourNum = 0;
    Sent(wall);
    wall.colourNum = 1, wall.colours[0] = "Green";
    EXPECT_EQ(Parse(Sent(wall))["Colours"], Parse(R"(["Green"])")) << "White was removed with the others";
}

TEST(Original, IsComparedWhereTheRecordStands)
{
    // The gate is read without a label, so Text and Size are known only to the Original.
    const Value told = Parse(R"({"Type":"Door","Text":"old","Size":5,"Camera":{"Name":"A","Port":80,"New":1}})");
    const struct
    {
        const char* what;
        void (*change)(Gate& r, const Camera& other);
        const char* sent;
    } cases[] = {
        {"a constant is no value that was read", [](Gate&, const Camera&) {},
         R"({"Type":"Gate","Text":"old","Size":5,"Camera":{"Name":"A","Port":80,"New":1}})"},
        {"another device's camera has nothing of this one", [](Gate& r, const Camera& other) { r.camera = other; },
         R"({"Type":"Gate","Text":"old","Size":5,"Camera":{"Name":"B","Port":0,"New":2}})"},
        {"nor has a new one", [](Gate& r, const Camera&) { r.camera = {.name = "C"}; },
         R"({"Type":"Gate","Text":"old","Size":5,"Camera":{"Name":"C","Port":0}})"},
        {"a block that was not read changes only what it holds",
         [](Gate& r, const Camera&) {
             // Static, because the gate keeps the pointer after this function returns. Its size is
             // 0 and was never read, so the told 5 is sent.
             static Label label{.text = "new"};
             r.label = &label;
         },
         R"({"Type":"Gate","Text":"new","Size":5,"Camera":{"Name":"A","Port":80,"New":1}})"},
    };
    for (const auto& test : cases) {
        Gate gate{}, other{};
        Read(told, gate);
        Read(Parse(R"({"Camera":{"Name":"B","New":2}})"), other);
        test.change(gate, other.camera);
        EXPECT_EQ(Sent(gate), Parse(test.sent).toCompactString()) << test.what;
    }
}

TEST(Original, KeepsWhatWasReadIntoABlockThatIsGone)
{
    Label label{};
    Gate gate{.label = &label};
    Read(Parse(R"({"Type":"Gate","Text":"old","Size":5,"Camera":{"Name":"A","Port":80}})"), gate);
    // The fields read through the label are no longer bound, but setting the pointer to null is
    // not a change to them: Text and Size are sent as told.
    gate.label = nullptr;
    gate.camera.port = 81;
    EXPECT_EQ(Sent(gate),
              Parse(R"({"Type":"Gate","Text":"old","Size":5,"Camera":{"Name":"A","Port":81}})").toCompactString());
}

TEST(Original, SendsTheListThatWasChanged)
{
    const struct
    {
        void (*change)(Card& r);
        const char* sent;
    } cases[] = {
        {[](Card& r) { r.doors[0] = 2, r.doorNum = 1; }, R"({"Bus":{"New":5,"Units":[7]},"Doors":[2,3,4,5]})"},
        {[](Card& r) { r.doorsEx[3] = 9; }, R"({"Bus":{"New":5,"Units":[7]},"Doors":[1,2,3,9,5]})"},
        {[](Card& r) { r.doorExNum = 0; }, R"({"Bus":{"New":5,"Units":[7]},"Doors":[]})"},
        {[](Card& r) { r.doorNum = 0; }, R"({"Bus":{"New":5,"Units":[7]},"Doors":[]})"},
        {[](Card& r) { r.doorExNum = 0, r.doors[1] = 9; }, R"({"Bus":{"New":5,"Units":[7]},"Doors":[1,9,3,4,5]})"},
        {[](Card& r) { r.unitNum = 0; }, R"({"Bus":{"New":5,"Units":[]},"Doors":[1,2,3,4,5]})"},
    };
    for (const auto& test : cases) {
        Card card{};
        Read(Parse(R"({"Doors":[1,2,3,4,5],"Bus":{"Units":[7],"New":5}})"), card);
        test.change(card);
        Value sent;
        Write(sent, card);
        EXPECT_EQ(sent.toCompactString(), Parse(test.sent).toCompactString());
    }
}

TEST(Original, IsSentAgainWithTheChanges)
{
    const struct
    {
        const char* what;
        void (*change)(Wall& r);
        const char* members;  // that differ from what was told
    } cases[] = {
        {"nothing", [](Wall&) {}, R"({})"},
        {"the short one of two texts", [](Wall& r) { strcpy(r.name, "Exit"); }, R"({"Name":"Exit"})"},
        {"the long one", [](Wall& r) { r.longName = "Main exit"; }, R"({"Name":"Main exit"})"},
        {"a number to nothing", [](Wall& r) { r.level = 0; }, R"({"Level":0})"},
        {"a member that is sent under another name", [](Wall& r) { r.id = 8; }, R"({"ID":8})"},
        {"an unknown name", [](Wall& r) { r.colour = "Red"; }, R"({"Colour":"Red"})"},
        {"one of two equal limits", [](Wall& r) { r.limits[1] = 70; }, R"({"Limits":[60,70]})"},
        {"one door", [](Wall& r) { r.doors[1] = 6; }, R"({"Doors":[1,6,9,12]})"},
        {"one door less", [](Wall& r) { r.doors[0] = 5, r.doors[1] = 9, r.doorNum = 2; }, R"({"Doors":[5,9,12]})"},
        {"no doors", [](Wall& r) { r.doorNum = 0; }, R"({"Doors":[]})"},
        {"the only list of a record within", [](Wall& r) { r.rules.clear(); }, R"({"Rule":{"Ids":[]}})"},
        {"one name between unknown ones", [](Wall& r) { r.colours[1] = "Green"; },
         R"({"Colours":["Blue","Green","Black"]})"},
        {"one name less", [](Wall& r) { r.colours[1] = {}, r.colourNum = 2; }, R"({"Colours":["Blue","Black"]})"},
        {"names in an order of their own", [](Wall& r) { r.days = 1; }, R"({"Days":["Blue","Red"]})"},
        {"one camera", [](Wall& r) { r.cameras[1].port = 80; },
         R"({"Cameras":[{"Name":"A","New":1},{"Name":"B","New":2,"Urls":["rtsp://b"],"Port":80},{"Name":"C","New":3},
             {"Name":"D","New":4}]})"},
        {"a camera's list", [](Wall& r) { r.cameras[1].urls.clear(); },
         R"({"Cameras":[{"Name":"A","New":1},{"Name":"B","New":2,"Urls":[]},{"Name":"C","New":3},
             {"Name":"D","New":4}]})"},
        {"two cameras at once",
         [](Wall& r) {
             // The second camera moves with its Original and keeps "New":2. The one put in its
             // place has none and is sent with its own fields only, while the fourth, beyond the
             // array, stays last.
             r.cameras[0] = r.cameras[1];
             r.cameras[1] = {.name = "New", .port = 1, .urls = {"x"}};
             r.cameras[2].port = 2;
         },
         R"({"Cameras":[{"Name":"B","New":2,"Urls":["rtsp://b"]},{"Name":"New","Port":1,"Urls":["x"]},
             {"Name":"C","New":3,"Port":2},{"Name":"D","New":4}]})"},
        {"equal cameras", [](Wall& r) { r.others.erase(r.others.begin()); }, R"({"Others":[{"Name":"A","New":2}]})"},
        {"all cameras", [](Wall& r) { r.others.clear(), r.cameraNum = 0; }, R"({"Cameras":[],"Others":[]})"},
    };
    const Value told = Parse(kTold);
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        Wall read{};
        Read(told, read);
        Wall copy = read;
        // The copy has to keep the told Value alive by itself after its source is cleared.
        read = {};
        test.change(copy);
        Value expected, sent;
        const Value members = Parse(test.members);
        // Starts from what was told and replaces the members that the case lists. Only told names
        // are visited, so a case that expects an additional member would need more than its text.
        for (const std::string& name : told.getMemberNames()) {
            const char* const sentAs = name == "id" ? "ID" : name.c_str();
            expected[sentAs] = members.isMember(sentAs) ? members[sentAs] : told[name];
        }
        Write(sent, copy);
        EXPECT_EQ(sent.toCompactString(), expected.toCompactString());
    }
}

TEST(Original, IsNotInNewRecords)
{
    Wall wall{};
    Read(Parse(R"({"Cameras":[{"Name":"A"}]})"), wall);
    EXPECT_EQ(*wall.original, Parse(R"({"Cameras":[{"Name":"A"}]})"));
    // A camera's Original points into the document of the wall and is not a Value of its own.
    EXPECT_EQ(wall.cameras[0].original.get(), &(*wall.original)["Cameras"][0]) << "copied";
    // Clearing the wall drops its Original, so nothing told remains: a camera is written with its
    // empty name and port 0, and the empty Doors are left out.
    wall = {};
    wall.cameraNum = 1;
    Value sent;
    Write(sent, wall);
    EXPECT_EQ(sent["Cameras"], Parse(R"([{"Name":"","Port":0}])"));
    EXPECT_EQ(sent["Colour"], Value(""));
    EXPECT_FALSE(sent.isMember("Doors"));
}

TEST(Original, NeedNotBeInTheRecord)
{
    const struct
    {
        const char *told, *before, *now, *sent;
    } cases[] = {
        {R"({"Links":[["New",3],["Tour",5]]})", R"({"Links":[["Tour",5]]})", R"({"Links":[["Tour",6]]})",
         R"({"Links":[["New",3],["Tour",6]]})"},
        {"{}", R"({"Speeds":[0,0],"Mode":"None"})", R"({"Speeds":[0,0],"Mode":"None"})", "{}"},
        {"{}", R"({"Speeds":[0,0],"Mode":"None"})", R"({"Speeds":[0,7],"Mode":"None"})", R"({"Speeds":[0,7]})"},
        {R"({"List":[{}]})", R"({"List":[{"Mode":"None","Port":0}]})", R"({"List":[{"Mode":"None","Port":1}]})",
         R"({"List":[{"Port":1}]})"},
    };
    for (const auto& test : cases) {
        const Value told = Parse(test.told), before = Parse(test.before);
        // Compares what the record gave before with what it gives now and applies the difference
        // to what was told. In the first case ["New",3] is missing from both, so it is kept and
        // only the 5 becomes 6. Defaults that did not change, such as "Mode":"None", are not sent.
        const Value sent = *Changed({.told = &told, .before = &before}, Parse(test.now));
        EXPECT_EQ(sent.toCompactString(), Parse(test.sent).toCompactString());
    }
}
