#include "ktprotocolstack/settings/EncodeCaps.h"

#include "ktprotocolstack/settings/Intercom.h"
#include "ktprotocolstack/settings/Snapshots.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(EncodeCaps, AreRead)
{
    EXPECT_TRUE(Echo::Of<EncodeCapsInfo>());
    const auto info = MakeRecord<EncodeCapsInfo>();
    info->emMaskingVersion = 7;
    Value answer;
    for (int i = 0; i < 40; ++i) answer["caps"]["SvcEncodeTypes"][i] = "SVC-T";
    Read(answer, *info);
    EXPECT_EQ(info->nSvcTypeNum, 32);
    EXPECT_STREQ(info->SvcEncodeTypes[31], "SVC-T");
    EXPECT_EQ(info->emMaskingVersion, 7);
    Read(Parse(R"({"caps":{"PrivacyMasking":{"Version":"V4",)"
               R"("ColorMaskingCaps":{"SupportType":["Rect","Polygon","Circle"]}}}})"),
         *info);
    EXPECT_EQ(info->emMaskingVersion, 0);
    EXPECT_EQ(info->ColorMaskingCaps.nTypeNum, 3);
    EXPECT_EQ(info->ColorMaskingCaps.SupportType[1], 2);
    EXPECT_EQ(info->ColorMaskingCaps.SupportType[2], 0);
}

TEST(LinkLists, AreRead)
{
    EXPECT_TRUE(Echo::Of<LinkListInfo>());
    EXPECT_TRUE(Echo::Of<LinkListTable>());
    const auto table = MakeRecord<LinkListTable>();
    Value answer;
    answer["linkList"][69][0] = 1;
    answer["linkList"][0][599] = 1;
    answer["linkList"][63][1] = 8;
    Read(answer, *table);
    EXPECT_EQ(table->count, 64);
    EXPECT_EQ(table->lengths[0], 512);
    EXPECT_EQ(table->lengths[1], 0);
    EXPECT_EQ(table->lengths[63], 2);
    EXPECT_EQ(table->ids[63][1], 8);
    Read(Parse("{}"), *table);
    EXPECT_EQ(table->count, 0);
}

TEST(Intercoms, TellWhomTheyCall)
{
    EXPECT_TRUE(Echo::Of<IntercomSettingInfo>());
    EXPECT_TRUE(Echo::Of<CallForwardInfo>());
    IntercomSettingInfo station{};
    station.CallZRMEnable = {1, 8, 0, 0, 18, 30, 0};
    station.RoomRule = 3;
    Value value;
    Write(value, station);
    EXPECT_EQ(value["CallZRMEnable"]["TimeSection"].asString(), "1 08:00:00-18:30:00");
    EXPECT_EQ(value["RoomRule"].asString(), "");
    Read(Parse(R"({"CallZRMEnable":{"TimeSection":"2 9:15"},"RoomRule":"serial"})"), station);
    EXPECT_EQ(station.CallZRMEnable.nBeginMinute, 15);
    EXPECT_EQ(station.CallZRMEnable.nEndHour, 18);
    EXPECT_EQ(station.RoomRule, 0);
}

TEST(Snapshots, WantFourOfEach)
{
    EXPECT_TRUE(Echo::Of<LevelSettingInfo>());
    EXPECT_TRUE(Echo::Of<SnapUploadInfo>());
    EXPECT_TRUE(Echo::Of<PresetSnapRuleList>());
    const auto read = [](const Value& value, auto& record) {
        Io io = Io::Reader(value);
        return Fields(io, record);
    };
    LevelSettingInfo level{};
    level.LevelSeparate[0] = {0, 2, 5};
    Value value;
    Write(value, level);
    EXPECT_EQ(value["LevelSeparate"][0].toCompactString(), Json(R"({"Type":"","Time":"Night","Level":5})"));
    EXPECT_TRUE(read(value, level));
    EXPECT_FALSE(read(Parse(R"({"Mode":3,"LevelSeparate":[{},{},{}]})"), level));
    EXPECT_EQ(level.Mode, 3);
    EXPECT_EQ(level.LevelSeparate[0].Level, 5);

    const auto list = MakeRecord<PresetSnapRuleList>();
    const std::string whole =
        R"({"RuleType":"CrossLineDetection","SnapShotType":["Far","","",""],"SingleInterval":[1,2,3,4]})";
    EXPECT_TRUE(read(Parse(R"([{"PresetID":1,"SnapShotWithRule":[)" + whole + "]}]"), *list));
    EXPECT_EQ(list->presets[0].SnapShotWithRule[0].RuleType, 2);
    EXPECT_EQ(list->presets[0].SnapShotWithRule[0].SnapShotType[0], 2);
    EXPECT_FALSE(read(Parse(R"([{"SnapShotWithRule":[)" + whole + R"(,{"SnapShotType":["",""]}]}])"), *list));
    EXPECT_FALSE(read(Parse("{}"), *list));
    list->count = 40;
    list->presets[0].nRuleNum = 1;
    list->presets[0].SnapShotWithRule[0].RuleType = -5;
    Value written;
    Write(written, *list);
    EXPECT_EQ(written.size(), 32u);
    EXPECT_EQ(written[0]["SnapShotWithRule"][0]["RuleType"].asString(), "All");
}
