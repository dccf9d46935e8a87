#include "Utils/JsonText.h"

#include <gtest/gtest.h>

#include <cstring>

#include "Utils/EnumText.h"

using namespace Qorlix::Utils;
using Qorlix::Json::Value;

TEST(JsonText, ReadsIntoAField)
{
    const struct
    {
        Value value;
        bool isText;
        const char *text, *ifPresent;
    } cases[] = {
        {"abcd", true, "abcd", "abcd"}, {"abcde", true, "abcd", "abcd"}, {"", true, "", ""}, {5, false, "", ""},
        {true, false, "", ""},          {Value(), false, "", "old"},
    };
    for (const auto& c : cases) {
        char field[5] = {1, 1, 1, 1, 1}, kept[5] = "old";
        EXPECT_EQ(GetJsonString(c.value, field), c.isText);
        EXPECT_STREQ(field, c.text);
        EXPECT_EQ(field[4], 0);
        GetJsonStringIfPresent(c.value, kept);
        EXPECT_STREQ(kept, c.ifPresent);
    }
    char one[] = {1};
    EXPECT_TRUE(GetJsonString("x", one));
    EXPECT_EQ(one[0], 0);
}

TEST(JsonText, WritesNoMoreThanTheField)
{
    struct Login
    {
        char szName[4];
        char szPassword[8];
    };
    const Login login = {{'n', 'a', 'm', 'e'}, "secret"};
    Value value;
    value["was"] = 1;
    const char* none = nullptr;
    EXPECT_FALSE(SetJsonString(value, none));
    EXPECT_TRUE(value.isMember("was"));
    EXPECT_TRUE(SetJsonString(value, login.szName));
    EXPECT_EQ(value.asString(), "name");
    SetJsonStringSized(value, login.szPassword, 2);
    EXPECT_EQ(value.asString(), "se");
    const char* text = login.szPassword;
    SetJsonString(value, text);
    EXPECT_EQ(value.asString(), "secret");
}

TEST(JsonText, CarriesBinaryData)
{
    Value value;
    EXPECT_TRUE(SetJsonBase64Data(value, "\xff", 1));
    EXPECT_EQ(value.asString(), "/w==");
    EXPECT_FALSE(SetJsonBase64Data(value, nullptr, 1));
    EXPECT_FALSE(SetJsonBase64Data(value, "", 0));
    SetJsonBase64Data(value, "abcd", 4);
    char buf[6] = "#####";
    int len = -1;
    EXPECT_FALSE(GetJsonBase64Data(value, buf, 3, &len));
    EXPECT_FALSE(GetJsonBase64Data(5, buf, 4, &len));
    EXPECT_EQ(len, -1);
    EXPECT_TRUE(GetJsonBase64Data(value, buf, 4, &len));
    EXPECT_EQ(len, 4);
    EXPECT_STREQ(buf, "abcd#");
}

TEST(JsonText, Compacts)
{
    EXPECT_EQ(CompactJsonText("{\n\"a\":1}"), "{ \"a\" : 1 }\n");
    EXPECT_EQ(CompactJsonText("[1,2]"), "1\n");
    EXPECT_EQ(CompactJsonText("[]"), "null\n");
    EXPECT_EQ(CompactJsonText("{"), "");
}

TEST(EnumText, FindsPositions)
{
    constexpr const char* kStates[] = {"", "on", "true", "on"};
    const struct
    {
        Value value;
        int orZero, orSize, orDefault;
    } cases[] = {{"on", 1, 1, 1}, {"ON", 0, 4, -1}, {Value(), 0, 0, 0}, {1, 0, 0, 0}, {true, 2, 2, 2}};
    for (const auto& c : cases) {
        EXPECT_EQ(ConvertStringToEnum(c.value, kStates), c.orZero);
        EXPECT_EQ(ConvertStringToEnum(c.value, kStates, false), c.orSize);
        EXPECT_EQ(ConvertJsonToEnumOrDefault(c.value, kStates, -1), c.orDefault);
    }
    EXPECT_EQ(ConvertStringToEnum("on", {}, false), 0);

    constexpr int kNumbers[] = {1, 0, 2};
    EXPECT_EQ(ConvertNumberToEnum(Value(), kNumbers), 1);
    EXPECT_EQ(ConvertNumberToEnum(2.9, kNumbers), 2);
    EXPECT_EQ(ConvertNumberToEnum(7, kNumbers), 0);
    EXPECT_EQ(ConvertNumberToEnum(7, kNumbers, false), 3);
}

TEST(EnumText, NamesPositions)
{
    constexpr const char* kColors[] = {"Grey", "Orange"};
    EXPECT_EQ(ConvertEnumToString(0, kColors), "Grey");
    EXPECT_EQ(ConvertEnumToString(0, kColors, true), "");
    EXPECT_EQ(ConvertEnumToString(1, kColors, true), "Orange");
    EXPECT_EQ(ConvertEnumToString(-1, kColors), "");
    EXPECT_EQ(ConvertEnumToString(2, kColors), "");
}

TEST(EnumText, IntegersInRange)
{
    const struct
    {
        Value value;
        int result;
    } cases[] = {{0, 0}, {4, 4}, {5, -1}, {-1, -1}, {2.0, -1}, {"2", -1}, {true, -1}, {Value(), -1}};
    for (const auto& c : cases) EXPECT_EQ(GetJsonIntInRange(c.value, 0, 4, -1), c.result);
}
