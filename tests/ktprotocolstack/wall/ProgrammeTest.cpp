#include "ktprotocolstack/wall/Programme.h"

#include "ktprotocolstack/wall/DisplayScreen.h"
#include "ktprotocolstack/wall/ProgrammePlan.h"
#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::wall;

namespace {

template <class T>
Value Again(const std::string& text)
{
    T record{};
    Read(Parse(text), record);
    Value written;
    Write(written, record);
    return written;
}

}  // namespace

TEST(Programme, HasElementsOfEachKind)
{
    Echo::ExpectAll<ProgrammeTextInfo, ProgrammeNoteInfo, ProgrammeOsdInfo, ProgrammeStreamInfo, ProgrammeLogoInfo,
                    ProgrammeBarInfo, FreeWindowInfo, ProgrammeWindowInfo, ProgrammeBriefInfo>();
    const struct
    {
        const char* element;
        const char *key, *member;
    } rows[] = {
        {R"({"Type":0,"Video":{"Path":"p","PlayCount":3}})", "Video", "Path"},
        {R"({"Type":1,"Picture":{"Path":"p","Diaphaneity":3,"PictureType":1}})", "Picture", "PictureType"},
        {R"({"Type":2,"Text":{"Content":"p","EnterStyle":4}})", "Text", "EnterStyle"},
        {R"({"Type":4,"DeviceInfo":{"IP":"p","OSD":{"Content":"c"}}})", "DeviceInfo", "OSD"},
        {R"({"Type":5,"PDF":{"Path":"p","ExitStyle":2}})", "PDF", "ExitStyle"},
        {R"({"Type":6,"Audio":{"Path":"p"}})", "Audio", "Path"},
    };
    for (const auto& row : rows) {
        const Value given = Parse(row.element), written = Again<ProgrammeElementInfo>(row.element);
        const Value &expected = given[row.key][row.member], &found = written[row.key][row.member];
        EXPECT_EQ(written["Type"], given["Type"]);
        EXPECT_EQ(expected.isObject() ? expected["Content"] : expected, expected.isObject() ? found["Content"] : found)
            << row.element;
        EXPECT_FALSE(written.isMember("Note"));
        EXPECT_EQ(Again<TemplateElementInfo>(row.element).isNull(), given["Type"].asInt() > 4) << row.element;
    }
    EXPECT_EQ(Again<ProgrammeElementInfo>(R"({"Type":3,"Note":[{},{},{},{},{},{}]})")["Note"].size(), 4u);
    EXPECT_TRUE(Again<ProgrammeElementInfo>(R"({"Type":7})").isNull());
    EXPECT_TRUE(Again<ProgrammeElementInfo>("{}").isMember("Video"));
    EXPECT_FALSE(Again<ProgrammeElementInfo>(R"({"Type":1})")["Picture"].isMember("PictureType"));
    Value text;
    Write(text, ProgrammeTextInfo{});
    EXPECT_FALSE(text.isMember("TextHoriAlign"));
}

TEST(Programme, TravelsBothWays)
{
    const Value layout = Again<ProgrammeInfo>(
        R"({"ProgrammeID":"i","Ordinary":{"Windows":[{"WinID":"w","TourPeriod":2,"TourPeriodTime":9,)"
        R"("Elements":[{"Type":3},{"Type":5},{"Type":3}]},{}]}})");
    EXPECT_EQ(layout["ProgrammeType"].asInt(), 0);
    const Value& window = layout["Ordinary"]["Windows"][0];
    EXPECT_EQ(window["TourPeriodTime"].asInt(), 9);
    EXPECT_TRUE(window["Elements"][1].isNull());
    EXPECT_EQ(window["Elements"].size(), 3u);
    EXPECT_TRUE(layout["Ordinary"]["Windows"][1].isMember("Elements"));
    EXPECT_FALSE(layout["Ordinary"]["Windows"][1].isMember("TourPeriodTime"));

    for (const char* type :
         {R"({"ProgrammeType":1,"AD":{"Type":0,"Logo":{"Path":"p"}}})",
          R"({"ProgrammeType":1,"AD":{"Type":1,"Bar":{"Content":"p"}}})",
          R"({"ProgrammeType":0,"Ordinary":{"Canvas":{"Width":5},"Windows":[{"AutoPlay":true}]}})"}) {
        const Value given = Parse(type), written = Again<OrdinaryProgrammeInfo>(type);
        EXPECT_EQ(written["ProgrammeType"], given["ProgrammeType"]);
        EXPECT_EQ(written["AD"]["Type"], given["AD"]["Type"]);
        EXPECT_EQ(written["AD"]["Logo"]["Path"], given["AD"]["Logo"]["Path"]);
        EXPECT_EQ(written["AD"]["Bar"]["Content"], given["AD"]["Bar"]["Content"]);
        EXPECT_EQ(written["Ordinary"]["Canvas"]["Width"], given["Ordinary"]["Canvas"]["Width"]);
    }

    ProgrammeList<ProgrammeBriefInfo> list;
    Read(Parse(R"({"infos":{"b":{"ProgrammeID":"2","ProgrammeType":1},"a":{"ProgrammeID":"1"}}})"), list);
    ASSERT_EQ(list.programmes.size(), 2u);
    EXPECT_STREQ(list.programmes[0].szProgrammeID, "1");
    EXPECT_EQ(list.programmes[1].emProgrammeType, 2);
    auto change = std::make_unique<ProgrammeChange<ProgrammeInfo>>();
    strcpy(change->stuProgramme.szProgrammeID, "7");
    Value written;
    Write(written, *change);
    EXPECT_EQ(written["ProgrammeID"].asString(), "7");
    EXPECT_EQ(written["Programme"]["ProgrammeID"].asString(), "7");
}

TEST(ProgrammePlan, TravelsBothWays)
{
    Echo::ExpectAll<ImmediatePlanInfo, TimerPlanProgrammeInfo>();
    const Value timer = Again<ProgrammePlanInfo>(
        R"({"PlanType":1,"Timer":{"PeriodType":3,"PlayDates":[1,2],"ReviewOpinion":"o","CustomPlayDate":)"
        R"({"PlayStartDate":"2024:05:31","PlayEndDate":"2024-06-01"},"Programmes":[{"StartTime":"01:02:03"}]}})");
    EXPECT_EQ(timer["PlanType"].asInt(), 1);
    EXPECT_EQ(timer["ReviewOpinion"].asString(), "o");
    EXPECT_EQ(timer["Timer"]["PeriodType"].asInt(), 3);
    EXPECT_EQ(timer["Timer"]["CustomPlayDate"]["PlayStartDate"].asString(), "2024:05:31");
    EXPECT_EQ(timer["Timer"]["CustomPlayDate"]["PlayEndDate"].asString(), "2024:00:00");
    EXPECT_EQ(timer["Timer"]["Programmes"][0]["StartTime"].asString(), "01:02:03");
    const Value empty = Again<ProgrammePlanInfo>(R"({"PlanType":1})");
    EXPECT_TRUE(empty["Timer"].isMember("PlayDates") && empty["Timer"]["PlayDates"].isNull());
    ProgrammePlanList list;
    Read(Parse(R"({"infos":{"b":{"PlanType":1},"a":{"Immediately":{"PlayTime":5}},"c":{"PlanType":4}}})"), list);
    ASSERT_EQ(list.plans.size(), 3u);
    EXPECT_EQ(list.plans[0].stuImmediate.nPlayTime, 5u);
    EXPECT_EQ(list.plans[1].emKind, 2);
    EXPECT_EQ(list.plans[2].emKind, 0);
}

TEST(DisplayScreen, TravelsBothWays)
{
    Echo::ExpectAll<ScreenConfigInfo, ScreenOpenPeriodInfo, ChildScreenInfo, AutoBrightInfo>();
    const Value screen = Again<ScreenConfigList>(
        R"({"infos":{"s":{"ID":"s","Status":1,"Time":[{},{},{},{},{},{},{},{},{"Enable":true}],)"
        R"("AutoBright":{"Time":[{"Sunrise":5,"Sunset":19}]}},"t":{"ID":"t"}}})")["infos"];
    EXPECT_EQ(screen["s"]["Status"].asInt(), 1);
    EXPECT_EQ(screen["s"]["Time"].size(), 8u);
    EXPECT_EQ(screen["s"]["AutoBright"]["Time"].size(), 12u);
    EXPECT_EQ(screen["s"]["AutoBright"]["Time"][0]["Sunset"].asInt(), 19);
    EXPECT_EQ(screen["s"]["AutoBright"]["Time"][11]["Sunset"].asInt(), 18);
    EXPECT_FALSE(screen["t"].isMember("Status"));
    EXPECT_TRUE(screen["t"].isMember("SplitScreenList"));

    const auto status = [](std::vector<int32_t> states) {
        ScreenStatusParam param{"s", std::move(states)};
        Value written;
        Write(written, param);
        return written["Status"].asString() + " " + std::to_string(written["GDNum"].asInt());
    };
    EXPECT_EQ(status({0, 2, 1}), "100001010 3");
    EXPECT_EQ(status({0, 5, 1}), "100 3");
    EXPECT_EQ(status(std::vector<int32_t>(200)).size(), 510u + 4);
}
