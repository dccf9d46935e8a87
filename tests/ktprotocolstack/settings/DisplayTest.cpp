#include "ktprotocolstack/settings/Display.h"

#include "ktprotocolstack/settings/ComposeChannel.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(DisplaySettings, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<ComposeChannelParam>());
    EXPECT_TRUE(Echo::Of<ComposeChannelWindowIds>());
    EXPECT_TRUE(Echo::Of<ComposeChannelLayout>());
    EXPECT_TRUE(Echo::Of<ComposeChannelLayoutInfo>());
    EXPECT_TRUE(Echo::Of<CameraSerialInfo>());
    EXPECT_TRUE(Echo::Of<kt::settings::ChannelParam>());
    EXPECT_TRUE(Echo::Of<DisplayControlSet>());
    EXPECT_TRUE(Echo::Of<DisplayControlInfo>());
    EXPECT_TRUE(Echo::Of<OsdBlendInfo>());
    EXPECT_TRUE(Echo::Of<TargetDisplayInfo>());
    EXPECT_TRUE(Echo::Of<ChannelModeInfo>());
    EXPECT_TRUE(Echo::Of<BallCameraLink>());
}

TEST(DisplaySettings, ComposesChannels)
{
    ComposeChannelLayout layout;
    layout.ComposeChannel = 2;
    layout.Split = 4001;
    layout.count = 1;
    layout.windows[0] = {3, 2, {1, 2, 3, 4}};
    EXPECT_EQ(Written(layout), Json(R"({"ComposeChannel":2,"Split":"Split4A",)"
                                    R"("Windows":[{"Channel":3,"Audio":true,"Position":[1,2,3,4]}]})"));
    ComposeChannelLayoutInfo info{};
    Read(Parse(R"({"Split":"PIP1","Windows":{}})"), info);
    EXPECT_EQ(info.Split, 1001);
    Read(Parse(R"({"Split":"Circle","Windows":[{"Channel":3,"Own":1},{"Channel":4}]})"), info);
    layout.Take(info);
    layout.ComposeChannel = 0;
    layout.windows[1].Channel = 5;
    EXPECT_EQ(Written(layout),
              Json(R"({"ComposeChannel":0,"Split":"Circle","Windows":[{"Channel":3,"Own":1},{"Channel":5}]})"));
    layout.count = 0;
    EXPECT_EQ(Written(layout), Json(R"({"ComposeChannel":0,"Split":"Circle","Windows":[]})"));
}

TEST(DisplaySettings, LimitsModes)
{
    const struct
    {
        const char* answer;
        int value, channel;
    } cases[] = {{R"({"Mode":2,"mode":2})", 2, 2},
                 {R"({"Mode":5,"mode":7})", -1, -1},
                 {R"({"Mode":-3,"mode":-3})", 0, -1},
                 {"{}", -1, 0}};
    for (const auto& row : cases) {
        int32_t value = 9;
        ChannelModeInfo channel{};
        ParseModeValue(Parse(row.answer), &value);
        ParseChannelMode(Parse(row.answer), &channel);
        EXPECT_EQ(value, row.value) << row.answer;
        EXPECT_EQ(channel.mode, row.channel) << row.answer;
    }
    EXPECT_EQ(Written(PackModeValue, 2), Json(R"({"Mode":2})"));
    EXPECT_EQ(Written(PackModeValue, 3), "refused");
    EXPECT_EQ(Written(PackModeValue, -1), "refused");
}

TEST(DisplaySettings, WritesSwitches)
{
    EXPECT_EQ(Written(DisplayControlSet{0, 9, 1, 1, 2, 0, 5}),
              Json(R"({"info":{"CmdType":1,"DisplayEnable":true,"DisplayBlack":false,"DisplayLock":false,)"
                   R"("ImageControl":5}})"));
    EXPECT_EQ(Written(TargetDisplayInfo{0, 3, 1, 2, 0}),
              Json(R"({"channel":3,"displayTargetBox":1,"displayTrackBox":0,"displayTargetNumber":0})"));
    OsdBlendInfo osd{};
    osd.BackColor.dwSize = 0;
    osd.Rect = {sizeof(osd.Rect), {1, 2, 3, 4}};
    osd.NetAbort = 1;
    Value value;
    Write(value, osd);
    EXPECT_TRUE(value.isMember("BackColor") && value["BackColor"].isNull());
    EXPECT_EQ(value["Rect"], Parse("[1,2,3,4]"));
    EXPECT_EQ(value["NetAbort"].asInt(), 1);
    ParseOsdBlendInfo(Parse(R"({"NetAbort":false,"SDFailure":true,"BackColor":[1,2,3,4],"FrontColor":[1,2,3,4]})"),
                      &osd);
    EXPECT_EQ(osd.NetAbort, 0);
    EXPECT_EQ(osd.SDFailure, 1);
    EXPECT_EQ(osd.FrontColor.stuColor.nAlpha, 4);
}

TEST(SplitCombinations, AreKeptInTheCallersArrays)
{
    int32_t values[2] = {1, 2};
    SplitCombination combinations[2] = {{2, 2, values}, {2, 2, nullptr}};
    SplitCombinationEntry entries[2] = {{4, 2, 2, combinations}, {1001, 0, 0, nullptr}};
    SplitCombinationList list{2, 2, entries};
    Value params;
    EXPECT_TRUE(PackSplitCombinations(&list, params));
    EXPECT_EQ(params.toCompactString(), Json(R"({"Split4":[{"Combination":[1,2]}]})"));
    entries[1].mode = -1;
    EXPECT_FALSE(PackSplitCombinations(&list, params));

    const Value answer =
        Parse(R"({"Split4":[{"Combination":[5]}],"PIP":[{"Combination":[7,8,9]},{"Combination":[1]},5]})");
    list.capacity = 1;
    EXPECT_TRUE(ParseSplitCombinations(answer, &list));
    EXPECT_EQ(list.count, 1);
    EXPECT_EQ(entries[0].mode, 1000);
    EXPECT_EQ(entries[0].count, 2);
    EXPECT_EQ(combinations[0].count, 2);
    EXPECT_EQ(values[1], 8);
    EXPECT_EQ(combinations[1].count, 0);  // no array

    EXPECT_TRUE(ParseSplitCombinations(Value(), &list));
    EXPECT_EQ(list.count, 0);
    EXPECT_FALSE(ParseSplitCombinations(Parse("[1]"), &list));
    list.capacity = -1;
    EXPECT_FALSE(ParseSplitCombinations(answer, &list));
}
