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
    char name[8];
    std::string longName;
    int32_t id, level;
    int32_t doorNum;
    int32_t doors[3];
    int32_t limits[2];  // the first is not always told
    Named<kColours> colour;
    int32_t colourNum;
    Named<kColours> colours[4];
    uint32_t days;
    int32_t cameraNum;
    Camera cameras[3];
    std::vector<Camera> others;
    Original original;
};
void Fields(Io& io, Wall& r)
{
    if (io.reads)
        io("Name", r.name)("Name", r.longName)("id", r.id);
    else if (!r.longName.empty() && io.Prefers(r.longName, r.name))
        io("Name", r.longName)("ID", r.id);
    else
        io("Name", r.name)("ID", r.id);
    io.IfSet("Level", r.level)("Doors", List{r.doorNum, r.doors})("Colour", r.colour);
    Io limits = io.At("Limits"), upper = limits.Element(1);
    Convert(upper, r.limits[1]);
    io("Colours", List{r.colourNum, r.colours})("Days", NameBits{r.days, kColours, ZeroIsEmpty});
    io("Cameras", List{r.cameraNum, r.cameras})("Others", r.others);
}

constexpr char kTold[] = R"({"Name":"Entrance","id":0,"Level":2,"Doors":[1,5,9,12],"Limits":[60,60],"Colour":"Blue",
    "Colours":["Blue","Red","Black"],"Days":["Green","Blue","Red"],"New":{"a":[1]},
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
    const bool usesEx = io.Prefers(std::tie(r.doorExNum, r.doorsEx), std::tie(r.doorNum, r.doors));
    if (io.reads || !usesEx) io("Doors", List{r.doorNum, r.doors});
    if (io.reads || usesEx) io("Doors", List{r.doorExNum, r.doorsEx});
    io.At("Bus")("Units", List{r.unitNum, r.units});
}

}  // namespace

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
        read = {};
        test.change(copy);
        Value expected, sent;
        const Value members = Parse(test.members);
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
    EXPECT_EQ(wall.cameras[0].original.get(), &(*wall.original)["Cameras"][0]) << "copied";
    wall = {};
    wall.cameraNum = 1;
    Value sent;
    Write(sent, wall);
    EXPECT_EQ(sent["Cameras"], Parse(R"([{"Name":"","Port":0}])"));
    EXPECT_EQ(sent["Colour"], Value(""));
    EXPECT_FALSE(sent.isMember("Doors"));
}
