#include "ktprotocolstack/wall/Programme.h"

#include "ktprotocolstack/wall/DisplayScreen.h"
#include "ktprotocolstack/wall/ProgrammePlan.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

namespace {

// What is written from the record that the text was read into.
template <class T>
Value Again(bool (*parse)(const Value&, T*), bool (*pack)(const T*, Value&), const std::string& text)
{
    const auto record = MakeRecord<T>();
    Value written;
    EXPECT_TRUE(parse(Parse(text), record.get()) && pack(record.get(), written)) << text;
    return written;
}

template <class T>
void ExpectAgain(bool (*parse)(const Value&, T*), bool (*pack)(const T*, Value&), const char* text)
{
    const Value written = Again(parse, pack, text);
    EXPECT_TRUE(Holds(Parse(written.toCompactString()), Parse(text))) << text << written.toCompactString();
}

}  // namespace

TEST(Programme, HasElementsOfEachKind)
{
    Echo::ExpectAll<ProgrammeVideoElementInfo, ProgrammePictureElementInfo, ProgrammeTextElementInfo,
                    ProgrammeDeviceElementInfo, ProgrammePdfElementInfo, ProgrammeAudioElementInfo, ProgrammeLogoInfo,
                    ProgrammeBarInfo, CanvasLayoutInfo, ProgrammeInfo, ProgrammeBriefInfo>();
    ExpectAgain(ParseVideoElement, PackVideoElement, R"({"Type":0,"Video":{"Path":"p","PlayCount":3}})");
    ExpectAgain(ParsePictureElement, PackPictureElement, R"({"Type":1,"Picture":{"Diaphaneity":3,"PictureType":1}})");
    ExpectAgain(ParseTextElement, PackTextElement, R"({"Type":2,"Text":{"Content":"p","EnterStyle":4}})");
    ExpectAgain(ParseBlankElement, PackBlankElement, R"({"Type":3,"Name":"n","FillerState":true})");
    ExpectAgain(ParseDeviceElement, PackDeviceElement, R"({"Type":4,"DeviceInfo":{"IP":"p","OSD":{"Content":"c"}}})");
    ExpectAgain(ParsePdfElement, PackPdfElement, R"({"Type":5,"PDF":{"Path":"p","ExitStyle":2}})");
    ExpectAgain(ParseAudioElement, PackAudioElement, R"({"Type":6,"Audio":{"Path":"p"}})");
    ExpectAgain(ParseProgrammeNote, PackProgrammeNote, R"({"NoteRect":[1,2,3,4],"NoteInfo":{"FontSize":5}})");
    ExpectAgain(ParseProgrammeLogo, PackProgrammeLogo, R"({"Path":"p"})");
    ExpectAgain(ParseProgrammeBar, PackProgrammeBar, R"({"PlaySpeed":2})");

    Value text, picture;
    const ProgrammeTextInfo small{.nFontSize = -1};
    Write(text, small);
    Write(picture, ProgrammePictureElementInfo{});
    EXPECT_EQ(text["FontSize"].asInt64(), 4294967295);
    EXPECT_FALSE(text.isMember("TextHoriAlign"));
    EXPECT_FALSE(picture.isMember("Note") || picture["Picture"].isMember("PictureType"));
}

TEST(Programme, SendsBackWhatItDoesNotKnow)
{
    const Value told = Parse(R"({"ProgrammeName":"old","Ordinary":{"Windows":[{"WinID":"w","Elements":[)"
                             R"({"Type":0,"Video":{"Path":"v"}},{"Type":5,"PDF":{"Path":"p"}},)"
                             R"({"Type":6,"Audio":{"Path":"a"}},{"Type":9,"Hologram":[1]}]}]}})");
    const auto programme = MakeRecord<ProgrammeInfo>();
    ASSERT_TRUE(ParseProgramme(told, programme.get()));
    strcpy(programme->szProgrammeName, "new");
    Value renamed;
    EXPECT_TRUE(PackProgramme(programme.get(), renamed));
    EXPECT_EQ(renamed["Ordinary"], told["Ordinary"]);
    EXPECT_EQ(renamed["ProgrammeName"].asString(), "new");

    auto& elements = programme->stuLayout.stuWindows[0].elements;
    ASSERT_EQ(elements.size(), 4u);
    EXPECT_EQ(GetKind(elements[1]), NoElement);
    elements.erase(elements.begin());
    elements.push_back(ProgrammeBlankElementInfo{});
    Value changed;
    EXPECT_TRUE(PackProgramme(programme.get(), changed));
    const Value& sent = changed["Ordinary"]["Windows"][0]["Elements"];
    ASSERT_EQ(sent.size(), 4u);
    for (uint32_t i = 0; i < 3; ++i) EXPECT_EQ(sent[i], told["Ordinary"]["Windows"][0]["Elements"][i + 1]);
    EXPECT_EQ(sent[3]["Type"].asInt(), 3);
}

TEST(Programme, TravelsBothWays)
{
    const auto programme = MakeRecord<ProgrammeInfo>();
    programme->stuLayout.nWindowCount = 2;
    ProgrammeWindowInfo& first = programme->stuLayout.stuWindows[0];
    first.emTourPeriod = kTimedTourPeriod;
    first.nTourPeriodTime = 9;
    first.elements = {ProgrammeBlankElementInfo{}, ProgrammePdfElementInfo{}, ProgrammeBlankElementInfo{}};
    Value layout;
    EXPECT_TRUE(PackProgramme(programme.get(), layout));
    EXPECT_EQ(layout["ProgrammeType"], Value(0));
    const Value& window = layout["Ordinary"]["Windows"][0];
    EXPECT_EQ(window["TourPeriodTime"].asInt(), 9);
    EXPECT_TRUE(window["Elements"][1].isNull());
    EXPECT_EQ(window["Elements"].size(), 3u);
    EXPECT_EQ(layout["Ordinary"]["Windows"][1]["Elements"], Value(arrayValue));
    EXPECT_FALSE(layout["Ordinary"]["Windows"][1].isMember("TourPeriodTime"));

    for (const char* type :
         {R"({"ProgrammeType":1,"AD":{"Type":0,"Logo":{"Path":"p"}}})",
          R"({"ProgrammeType":1,"AD":{"Type":1,"Bar":{"Content":"p"}}})",
          R"({"ProgrammeType":0,"Ordinary":{"Canvas":{"Width":5},"Windows":[{"Elements":[{"Type":5}]}]}})"})
        ExpectAgain(ParseOrdinaryProgramme, PackOrdinaryProgramme, type);
    EXPECT_FALSE(Again(ParseCanvasLayout, PackCanvasLayout, R"({"Windows":[{}]})")["Windows"][0].isMember("Elements"));
    CanvasLayoutInfo canvas{.nCanvasWidth = 5, .nWindowCount = 2};
    EXPECT_TRUE(ParseCanvasLayout(Value(), &canvas));
    EXPECT_TRUE(canvas.nCanvasWidth == 0 && canvas.nWindowCount == 0);
}

TEST(Programme, IsAskedForAndListed)
{
    const char* answer = R"({"Programme":{"ProgrammeID":"7"}})";
    for (const Value& sent : {Again(ParseProgrammeAnswer, PackProgrammeAdd, answer),
                              Again(ParseOrdinaryProgrammeAnswer, PackOrdinaryProgrammeAdd, answer)})
        EXPECT_TRUE(sent.size() == 1 && sent["info"]["ProgrammeID"].asString() == "7");
    for (const Value& sent : {Again(ParseProgrammeAnswer, PackProgrammeModify, answer),
                              Again(ParseOrdinaryProgrammeAnswer, PackOrdinaryProgrammeModify, answer)})
        EXPECT_TRUE(Holds(sent, Parse(R"({"ProgrammeID":"7","Programme":{"ProgrammeID":"7"}})")));
    ExpectAgain(ParseProgrammeId, PackProgrammeId, R"({"ProgrammeID":"7"})");
    ProgrammeIdListParam ids{.nCount = 40};
    Value written;
    EXPECT_FALSE(PackProgrammeIdList(&ids, written));  // they are empty
    ids.szIDs[0][0] = 'i';
    EXPECT_TRUE(PackProgrammeIdList(&ids, written));
    EXPECT_EQ(written["ProgrammeIDList"].size(), 32u);

    Value given = Parse(R"({"infos":{"b":{"ProgrammeID":"2","ProgrammeType":1},"a":{}}})");
    for (int i = 0; i < 38; ++i) given["infos"]["c" + std::to_string(i)];
    ProgrammeBriefListInfo brief;
    ProgrammeListInfo all;
    OrdinaryProgrammeListInfo full;
    ASSERT_TRUE(ParseProgrammeBriefList(given, &brief) && ParseProgrammeList(given, &all) &&
                ParseOrdinaryProgrammeList(given, &full));
    ASSERT_EQ(brief.programmes.size(), 40u);
    EXPECT_STREQ(brief.programmes[0].szProgrammeID, "");
    EXPECT_EQ(brief.programmes[1].emProgrammeType, BriefAdvertisement);
    EXPECT_EQ(all.programmes.size(), 40u);
    EXPECT_STREQ(full.programmes.at(1).szProgrammeID, "2");
}

TEST(ProgrammePlan, TravelsBothWays)
{
    Echo::ExpectAll<ImmediatePlanInfo, TimerPlanProgrammeInfo>();
    ExpectAgain(ParseImmediatePlan, PackImmediatePlan, R"({"PlanID":"i","PlanType":0,"Immediately":{"PlayTime":5}})");
    const Value timer =
        Again(ParseTimerPlan, PackTimerPlan,
              R"({"Timer":{"PeriodType":3,"PlayDates":[1,2],"ReviewOpinion":"o","CustomPlayDate":)"
              R"({"PlayStartDate":"2024:05:31","PlayEndDate":"2024-06-01"},"Programmes":[{"StartTime":"01:02:03"}]}})");
    EXPECT_EQ(timer["ReviewOpinion"].asString(), "o");
    EXPECT_EQ(timer["Timer"]["PeriodType"].asInt(), 3);
    EXPECT_EQ(timer["Timer"]["CustomPlayDate"]["PlayStartDate"].asString(), "2024:05:31");
    EXPECT_EQ(timer["Timer"]["CustomPlayDate"]["PlayEndDate"].asString(), "2024-06-01");  // as it was
    EXPECT_EQ(timer["Timer"]["Programmes"][0]["StartTime"].asString(), "01:02:03");
    Value fresh;
    Write(fresh, TimerPlanInfo{});
    EXPECT_EQ(fresh["PlanType"].asInt(), 1);
    EXPECT_TRUE(fresh["Timer"].isMember("PlayDates") && fresh["Timer"]["PlayDates"].isNull());
}

TEST(ProgrammePlan, IsAskedForAndListed)
{
    ProgrammePlanListInfo list;
    EXPECT_TRUE(ParseProgrammePlanList(Parse(R"({"infos":{"b":{"PlanType":1},"a":{"PlanID":"i"},"c":{"PlanType":7}}})"),
                                       &list));
    ASSERT_TRUE(list.immediatePlans.size() == 1 && list.timerPlans.size() == 1);
    EXPECT_STREQ(list.timerPlans[0].szPlanID, "");
    ProgrammePlanInfo one{};
    EXPECT_TRUE(ParseProgrammePlanAnswer(Value(), &one));
    EXPECT_EQ(one.emKind, ImmediatePlan);
    EXPECT_TRUE(ParseProgrammePlanAnswer(Parse(R"({"ProgrammePlan":{"PlanType":1,"PlanID":"t"}})"), &one));
    EXPECT_EQ(one.emKind, TimerPlan);

    const ImmediatePlanRecordInfo immediate{.stuPlan = list.immediatePlans[0]};
    const TimerPlanRecordInfo timer{.stuPlan = one.stuTimer};
    const ProgrammePlanIdListParam ids{.nCount = 1, .szIDs = {"x"}};
    Value first, second;
    EXPECT_TRUE(PackImmediatePlanAdd(&immediate, first) && PackTimerPlanModify(&timer, first));
    EXPECT_TRUE(Holds(first, Parse(R"({"info":{"PlanID":"i"},"ProgrammePlanID":"t","ProgrammePlan":{"PlanType":1}})")));
    EXPECT_TRUE(PackTimerPlanAdd(&timer, second) && PackImmediatePlanModify(&immediate, second) &&
                PackProgrammePlanIdList(&ids, second));
    EXPECT_TRUE(Holds(second, Parse(R"({"info":{"PlanID":"t"},"ProgrammePlanID":"i","ProgrammePlanIDList":["x"]})")));
    ExpectAgain(ParseProgrammePlanId, PackProgrammePlanId, R"({"ProgrammePlanID":"7"})");
}

TEST(DisplayScreen, TravelsBothWays)
{
    Echo::ExpectAll<ScreenConfigInfo>();
    const Value screen = Again(ParseScreenConfigList, PackScreenConfigList,
                               R"({"infos":{"a":{"ID":"s","Status":1,"Time":[{},{},{},{},{},{},{},{},{"Enable":true}],)"
                               R"("AutoBright":{"Time":[{"Sunrise":5,"Sunset":19}]}},"t":{"ID":"t"}}})")["infos"];
    EXPECT_EQ(screen["s"]["Status"].asInt(), 1);
    EXPECT_EQ(screen["s"]["Time"].size(), 9u);
    EXPECT_EQ(screen["s"]["AutoBright"]["Time"], Parse(R"([{"Sunrise":5,"Sunset":19}])"));
    EXPECT_EQ(screen["t"], Parse(R"({"ID":"t"})"));
    Value fresh;
    Write(fresh, ScreenConfigInfo{});
    EXPECT_EQ(fresh["Time"], Value(arrayValue));
    EXPECT_EQ(fresh["AutoBright"]["Time"].size(), 12u);
    EXPECT_EQ(fresh["AutoBright"]["Time"][11]["Sunset"].asInt(), 18);
    EXPECT_FALSE(fresh.isMember("Status"));
    EXPECT_TRUE(fresh.isMember("SplitScreenList"));

    ScreenConfigRecordInfo record{};
    ScreenConfigInfo& config = record.stuConfig;
    EXPECT_TRUE(ParseScreenConfig(
        Parse(R"({"Bright":3,"Time":[{"Enable":true}],"AutoBright":{"Time":[{"Sunset":2}]}})"), &config));
    EXPECT_TRUE(ParseScreenConfigAnswer(Parse(R"({"DisplayScreenCfg":{"Time":[{}],"AutoBright":{}}})"), &record));
    EXPECT_EQ(config.nBright, 0);
    EXPECT_FALSE(config.stuOpenPeriods[0].bEnable);
    EXPECT_EQ(config.stuAutoBright.stuSunTimes[0].nSunset, 0);
    config.emStatus = 3;
    Value written;
    Write(written, config);
    EXPECT_FALSE(written.isMember("Status"));
    const ScreenIdParam id{.szScreenID = "s"};
    EXPECT_TRUE(PackScreenId(&id, written));
    EXPECT_EQ(written["ScreenID"].asString(), "s");

    const auto status = [](const ScreenStatusParam& param) {
        Value sent;
        EXPECT_TRUE(PackScreenStatus(&param, sent));
        return sent["Status"].asString() + " " + std::to_string(sent["GDNum"].asInt());
    };
    EXPECT_EQ(status({.nScreenCount = 3, .emStates = {0, 2, 1}}), "100001010 3");
    EXPECT_EQ(status({.nScreenCount = 3, .emStates = {0, 5, 1}}), "100 3");
    EXPECT_EQ(status({.nScreenCount = 200}).size(), 510u + 4);
}
