#include "ktprotocolstack/settings/Projects.h"

#include "ktprotocolstack/settings/PlaybackPlan.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(ProjectSettings, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<FaultCodeRange>());
    EXPECT_TRUE(Echo::Of<FaultCodeItem>());
    EXPECT_TRUE(Echo::Of<ContentText>());
    EXPECT_TRUE(Echo::Of<PasswordAuthParam>());
    EXPECT_TRUE(Echo::Of<TypeParam>());
    EXPECT_TRUE(Echo::Of<TypedPasswordAuthParam>());
    EXPECT_TRUE(Echo::Of<ProjectParam>());
    EXPECT_TRUE(Echo::Of<ProjectStateInfo>());
    EXPECT_TRUE(Echo::Of<ReportCaps>());
    EXPECT_TRUE(Echo::Of<DeduplicateCaps>());
    EXPECT_TRUE(Echo::Of<NameList>());
    EXPECT_TRUE(Echo::Of<PlaybackPlan>());
}

TEST(ProjectSettings, ReadsFaults)
{
    Value answer;
    answer["total"] = 20;
    for (int i = 0; i < 10; ++i) answer["items"][i]["FaultCode"] = i + 1;
    answer["items"][1]["Time"] = 61;
    const struct
    {
        int capacity, returned;
    } cases[] = {{4, 4}, {20, 10}, {-1, 0}};
    for (const auto& row : cases) {
        std::vector<FaultCodeItem> items(20);
        FaultCodeList list{0, 0, items.data(), row.capacity, 77};
        FaultCodeList counting{0, 0, nullptr, row.capacity, 77};
        EXPECT_TRUE(ParseFaultCodeList(answer, &list) && ParseFaultCodeList(answer, &counting));
        EXPECT_EQ(counting.returned, row.returned);
        EXPECT_EQ(list.total, 20u);
        EXPECT_EQ(list.returned, row.returned);
        EXPECT_EQ(items[9].FaultCode, row.returned == 10 ? 10u : 0u);
        if (row.returned == 0) continue;
        EXPECT_EQ(items[0].Time, (DateTime{1970, 1, 1, 0, 0, 0}));
        EXPECT_EQ(items[1].Time, (DateTime{1970, 1, 1, 0, 1, 1}));
    }
}

TEST(ProjectSettings, WritesPasswords)
{
    EXPECT_EQ(Written(TypedPasswordAuthParam{0, 2, "secret"}),
              Json(R"({"type":2,"authN":{"mode":"pwd","password":"secret"}})"));
}

TEST(ProjectSettings, ReadsStatesAndTables)
{
    const auto info = MakeRecord<ProjectStateInfo>();
    Read(Parse(R"({"state":[{"Running":true,"CurrentTimeSection":"1 08:00:00-18:00:00","TaskState":0}]})"), *info);
    EXPECT_EQ(info->states[0].Running, 1);
    EXPECT_EQ(info->states[0].CurrentTimeSection.nEndHour, 18);
    EXPECT_EQ(info->states[0].TaskState, 0);
    EXPECT_EQ(info->states[1].TaskState, -1);
    EXPECT_EQ(info->states[1].IncompleteCause, 4294967295);

    const auto table = MakeRecord<NameValueTable>();
    Value answer;
    for (int i = 0; i < 40; ++i) answer["table"][std::string(40, char('A' + i))] = i;
    answer["table"]["AB"] = "text";
    Read(answer, *table);
    EXPECT_EQ(table->count, 32);
    EXPECT_EQ(table->entries[0].name, std::string(31, 'A'));
    EXPECT_STREQ(table->entries[0].value, "");
    EXPECT_STREQ(table->entries[1].value, "text");
}

TEST(PlaybackPlans, AreReadAloneAndInLists)
{
    Value plan = Parse(R"({"Enable":true,"Mode":"Repeat","TimeSection":[["1 08:00:00-18:00:00"]],"Number":5})");
    for (int i = 0; i < 25; ++i) plan["FileList"][i]["URL"] = std::string(300, 'u');
    plan["FileList"][0]["FileType"] = "Audio";
    std::vector<PlaybackPlan> plans(3);
    PlaybackPlanList list{0, 3, 0, plans.data()};
    const auto read = [&](const Value& value) {
        Io io = Io::Reader(value);
        return Fields(io, list);
    };
    EXPECT_TRUE(read(plan));
    EXPECT_EQ(list.returned, 1);
    EXPECT_STREQ(plans[0].Mode, "Repeat");
    EXPECT_EQ(plans[0].ModeValue, 2);
    EXPECT_EQ(plans[0].Number, 5);
    EXPECT_EQ(plans[0].TimeSection.stuSections[0][0].nBeginHour, 8);
    EXPECT_EQ(plans[0].FileCount, 20);
    EXPECT_EQ(plans[0].FileCountEx, 20);
    EXPECT_EQ(plans[0].Files[0].FileType, 3);
    EXPECT_EQ(strlen(plans[0].Files[19].URL), 127u);
    EXPECT_EQ(strlen(plans[0].FilesEx[19].URLEx), 300u);

    EXPECT_TRUE(read(Parse(R"([{"Number":1},{"Number":2},{"Number":3},{"Number":4}])")));
    EXPECT_EQ(list.returned, 3);
    EXPECT_EQ(plans[2].Number, 3);
    EXPECT_FALSE(read(Value()));
    list.capacity = 0;
    EXPECT_FALSE(read(plan));
    list.plans = nullptr;
    EXPECT_FALSE(read(Parse("[]")));
}
