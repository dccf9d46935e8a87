#include "Utils/SettingTexts.h"

#include <gtest/gtest.h>

#include <cstring>
#include <memory>
#include <string>

#include "api/QorlixErrors.h"

using namespace Qorlix::Utils;

namespace {

constexpr const char* kFull = "1&&2&&two&&three&&4&&five&&six&&seven&&eight&&9&&ten&&default&&twelve";

int Parse(const std::string& text, AmpersandRecord& record, int& flags)
{
    record = {};
    return ParseAmpersandRecord(text.data(), int(text.size()), &record, &flags);
}

TEST(SettingTexts, AmpersandRecordsThereAndBack)
{
    AmpersandRecord record;
    int flags = 0, length = 0;
    char out[900]{};
    ASSERT_EQ(Parse(kFull, record, flags), 0);
    EXPECT_EQ(flags, HasField9 | HasField10 | HasFields11And12);
    EXPECT_EQ(record.bField1, 1u);
    EXPECT_EQ(record.byField11, 1);
    EXPECT_STREQ(record.szField10, "ten");
    ASSERT_EQ(PackAmpersandRecord(&record, out, &length, flags), 0);
    EXPECT_EQ(std::string(out, size_t(length)),
              "1&&1&&two&&three&&4&&five&&six&&seven&&eight&&9&&ten&&Default&&twelve");
    record.dwField0 = 4000000000;
    ASSERT_EQ(PackAmpersandRecord(&record, out, &length, 0), 0);
    EXPECT_EQ(std::string(out, size_t(length)), "4000000000&&1&&two&&three&&4&&five&&six&&seven&&eight");

    // Only the fields 8, 9 and 12 can end a record.
    EXPECT_EQ(Parse("1&&1&&two&&three&&4&&five&&six&&seven&&eight&&9&&ten", record, flags), 0);
    EXPECT_EQ(flags, HasField9);
    EXPECT_STREQ(record.szField10, "");
    EXPECT_EQ(Parse("1&&1&&two&&three&&4&&five&&six&&seven&&" + std::string(40, '8'), record, flags), 0);
    EXPECT_EQ(strlen(record.szField8), 31u);

    for (const std::string& text : {std::string(), std::string(32, '1') + "&&", "1&&1&&" + std::string(32, '2') + "&&",
                                    "1&&1&&2&&" + std::string(256, '3') + "&&"}) {
        EXPECT_EQ(Parse(text, record, flags), -1) << text;
    }
}

TEST(SettingTexts, AmpersandRecordLists)
{
    auto list = std::make_unique<AmpersandRecordList>();
    const auto parse = [&](const std::string& text) {
        int flags = 64;
        const int result = ParseAmpersandRecordList(text.data(), int(text.size()), list.get(), &flags);
        EXPECT_TRUE(flags & 64);
        return result;
    };
    std::string text = kFull;
    for (int i = 0; i < 11; ++i) text += std::string("::") + kFull;
    EXPECT_EQ(parse(text), 0);
    EXPECT_EQ(list->nCount, 10);
    EXPECT_EQ(list->dwSize, 9448u);
    EXPECT_EQ(parse(std::string(kFull) + "::"), -1);
    EXPECT_EQ(list->nCount, 1);

    list->nCount = 2;
    list->stuRecords[1] = list->stuRecords[0];
    memset(list->stuRecords[0].szField3, '3', 256);
    memset(list->stuRecords[0].szField5, '5', 256);
    const std::string first =
        "1&&1&&two&&" + std::string(256, '3') + "&&4&&" + std::string(256, '5') + "&&six&&seven&&eight";
    const std::string both = first + "::1&&1&&two&&three&&4&&five&&six&&seven&&eight";
    const auto pack = [&](int room, int result) {
        std::string out(2000, '#');
        int length = room;
        EXPECT_EQ(PackAmpersandRecordList(list.get(), out.data(), &length, 0), result);
        EXPECT_LE(length, room);
        return out.substr(0, size_t(length));
    };
    EXPECT_EQ(pack(int(both.size()) + 2, 0), both);
    EXPECT_EQ(pack(int(both.size()) + 1, -1), first);
    EXPECT_EQ(pack(10, -1), "");
    list->nCount = 0;
    EXPECT_EQ(pack(0, 0), "");
    list->nCount = 11;
    int length = 2000;
    char out[1];
    EXPECT_EQ(PackAmpersandRecordList(list.get(), out, &length, 0), -1);
}

TEST(SettingTexts, ColonRecords)
{
    ColonRecord record{};
    const std::string text = "5::1::two::65535::4000::five::six::7::8::nine";
    ASSERT_EQ(ParseColonRecord(text.data(), int(text.size()), &record), 0);
    char out[400];
    int length = 0;
    ASSERT_EQ(PackColonRecord(&record, out, &length), 0);
    EXPECT_EQ(std::string(out, size_t(length)), "1::1::two::65535::4000::five::six::::::nine");
    EXPECT_EQ(PackColonRecord(&record, nullptr, &length), QX_ERROR_PARAMETER);

    record = {};
    EXPECT_EQ(ParseColonRecord("1::1::two::3::4::five::six", 26, &record), 0);
    EXPECT_STREQ(record.szField5, "five");
    EXPECT_STREQ(record.szField6, "");
    const std::string more = text + "::";
    EXPECT_EQ(ParseColonRecord(more.data(), int(more.size()), &record), -1);
    EXPECT_EQ(ParseColonRecord("1::1::1234567890123456::", 24, &record), -1);
}

TEST(SettingTexts, PriorityAndEnableRecords)
{
    const struct
    {
        const char* text;
        uint32_t enable;
        uint32_t priority;
        const char* back;
    } cases[] = {
        {"2::fluency-first", 1, 1, "1::Fluency-First"},
        {"0::Auto::more", 0, 2, "0::Auto"},
        {"1::none", 1, 7, "1::ImgQlty-First"},
        {"0", 9, 7, "1::ImgQlty-First"},
    };
    for (const auto& c : cases) {
        PriorityRecord record = {0, 9, 7};
        EXPECT_EQ(ParsePriorityRecord(c.text, int(strlen(c.text)), &record), 0);
        EXPECT_EQ(record.bEnable, c.enable) << c.text;
        EXPECT_EQ(record.dwPriority, c.priority) << c.text;
        char out[17]{};
        int length = 0;
        EXPECT_EQ(PackPriorityRecord(&record, out, &length), 0);
        EXPECT_STREQ(out, c.back);
    }
    EnableRecord record{};
    char out[2]{};
    int length = 0;
    EXPECT_EQ(ParseEnableRecord("3::x", 4, &record), 0);
    EXPECT_EQ(PackEnableRecord(&record, out, &length), 0);
    EXPECT_STREQ(out, "1");
    EXPECT_EQ(ParseEnableRecord(std::string(32, '1').c_str(), 32, &record), -1);
}

TEST(SettingTexts, ListsAndPairs)
{
    char slots[12];
    EXPECT_EQ(SplitDoubleAmpersandList("a&&b&&", 6, slots, 12, 4), 3);
    EXPECT_STREQ(slots, "a");
    EXPECT_STREQ(slots + 4, "b");
    EXPECT_STREQ(slots + 8, "");
    EXPECT_EQ(SplitDoubleAmpersandList("a&&b&&", 6, slots, 8, 4), 2);
    EXPECT_EQ(SplitDoubleAmpersandList("abcdef", 6, slots, 12, 4), 1);
    EXPECT_STREQ(slots, "abc");
    EXPECT_EQ(SplitDoubleAmpersandList("a", 1, slots, 12, 0), -1);

    const struct
    {
        const char* text;
        int result;
        int pair;
    } cases[] = {
        {"3.4", 0, 0x00030004},
        {"3.4.5", 0, 0x00030004},
        {"7", 0, 0},
        {"3.", 0, 0x00030000},
        {"", -1, 9},
        {"00000000000000000000000000000003.4", -1, 0},
    };
    for (const auto& c : cases) {
        int pair = 9;
        EXPECT_EQ(ParseDottedPair(c.text, int(strlen(c.text)), &pair), c.result) << c.text;
        EXPECT_EQ(pair, c.pair) << c.text;
    }
}

}  // namespace
