#include "Json/Writer.h"

#include <cstring>
#include <random>

#include "Json/Fields.h"
#include "Parse.h"
#include "tests/Locale.h"

using namespace Qorlix::Json;

TEST(CompactWriter, WritesOneLine)
{
    const std::pair<Value, const char*> cases[] = {
        {Value(), "null"},
        {Parse("{}"), "{  }"},
        {Parse("[[]]"), "[ [  ] ]"},
        {Parse(R"({"b":1,"a":[true,null]})"), R"({ "a" : [ true, null ], "b" : 1 })"},
        {INT64_MIN, "-9223372036854775808"},
        {UINT64_MAX, "18446744073709551615"},
        {0, "0"},
        {"/\"\\\b\f\n\r\t\v\x01\xc3\xa9", "\"\\/\\\"\\\\\\b\\f\\n\\r\\t\v\x01\xc3\xa9\""},
    };
    std::string text = "old";
    CompactWriter writer(text);
    for (const auto& [value, expected] : cases) {
        EXPECT_TRUE(writer.write(value));
        EXPECT_EQ(text, std::string(expected) + "\n");
    }
    Value holes;
    holes[2] = 7;
    holes[5] = Value(stringValue);
    EXPECT_EQ(holes.toCompactString(), "[ null, null, 7, null, null, \"\" ]\n");
}

TEST(CompactWriter, EscapesAtEveryPosition)
{
    for (const size_t length : {1, 15, 16, 17, 40, 1023, 1024, 1025, 3000}) {
        for (size_t at = 0; at < length; at += length > 100 ? 97 : 1) {
            std::string text(length, 'x'), expected(length, 'x');
            text[at] = '/';
            expected.insert(at, "\\");
            expected[at + 1] = '/';
            std::string written = "kept ";
            valueToQuotedString(written, text.c_str());
            ASSERT_EQ(written, "kept \"" + expected + "\"");
            text.assign(length, '"');
            ASSERT_EQ(Value(text).toCompactString().size(), 2 * length + 3);
        }
    }
}

TEST(CompactWriter, WritesDoublesLikePrintf)
{
    std::vector<double> values{0.0,
                               -0.0,
                               0.1,
                               1.5,
                               100.0,
                               1e20,
                               9.95,
                               1e-4,
                               9.9999999999999999e-5,
                               9.999999999999999e-5,
                               1e15,
                               1e16,
                               9999999999999998.0,
                               9007199254740993.0,
                               0.5,
                               4.9e-324,
                               1.7976931348623157e308,
                               HUGE_VAL,
                               -HUGE_VAL,
                               std::nan(""),
                               1234567890.12345678,
                               999999999999999.9,
                               0.3,
                               2.5e-5};
    std::mt19937_64 random(1);
    for (int i = 0; i < 20000; ++i) {
        double value;
        const uint64_t bits = random();
        memcpy(&value, &bits, sizeof(value));
        values.push_back(value);
        values.push_back(std::ldexp(static_cast<double>(bits >> 11), static_cast<int>(random() % 70) - 70));
        values.push_back(static_cast<double>(random() % 1000000) / 1000);
        values.push_back(static_cast<double>(random() % 1000000) / 1024);  // ties
        values.push_back(
            std::nextafter(std::pow(10, static_cast<int>(random() % 24) - 6), random() % 2 ? 0 : HUGE_VAL));
    }
    for (const double value : values) {
        char expected[64];
        snprintf(expected, sizeof(expected), "%#.16g", value);
        std::string text;
        valueToString(text, value);
        ASSERT_EQ(text, expected);
    }
}

TEST(CompactWriter, IgnoresTheLocale)
{
    const TurkishLocale turkish;
    if (!turkish) GTEST_SKIP() << "tools/setup.sh installs the locales";
    char text[8];
    snprintf(text, sizeof(text), "%.1f", 1.5);
    EXPECT_STREQ(text, "1,5");
    EXPECT_EQ(Value(1.5).toCompactString(), "1.500000000000000\n");
    EXPECT_EQ(Value(1e-300).toCompactString(), "1.000000000000000e-300\n");
    EXPECT_EQ(Parse("1.5"), Value(1.5));
    EXPECT_EQ(Parse("1.5e999"), Value(HUGE_VAL));
    static constexpr const char* kNames[] = {"", "Wired", "Wireless"};
    int32_t type = 0;
    Read(Parse("\"WIRELESS\""), Names{type, kNames, 0, NoCase});
    EXPECT_EQ(type, 2);
}

TEST(StyledWriter, IndentsMembers)
{
    const auto list = [](int count) {
        std::string text = "[ 1";
        for (int i = 1; i < count; ++i) text += ", 1";
        return text + " ]";
    };
    std::string lines = "[\n";
    for (int i = 0; i < 23; ++i) lines += "   1,\n";
    lines += "   1\n]";
    const std::pair<std::string, std::string> cases[] = {
        {"null", "null"},
        {"{}", "{}"},
        {"[]", "[]"},
        {R"({"a":1,"b":[1,2],"c":{"d":"x"},"e":[],"f":{}})",
         "{\n   \"a\" : 1,\n   \"b\" : [ 1, 2 ],\n   \"c\" : {\n      \"d\" : \"x\"\n   },\n   \"e\" : [],\n   \"f\" : "
         "{}\n}"},
        {R"([{"a":1},{"b":2}])", "[\n   {\n      \"a\" : 1\n   },\n   {\n      \"b\" : 2\n   }\n]"},
        {list(23), list(23)},
        {list(24), lines},
        {R"(["a long text of the first element", "a long text of the second element"])",
         "[\n   \"a long text of the first element\",\n   \"a long text of the second element\"\n]"},
        {"[[],{}]", "[ [], {} ]"},
    };
    for (const auto& [text, expected] : cases) EXPECT_EQ(Parse(text).toStyledString(), expected + "\n");

    std::string deep(400, '[');
    for (int i = 0; i < 1000; ++i) deep += "[1],";
    deep += "1" + std::string(400, ']');
    EXPECT_LT(Parse(deep).toStyledString().size(), 200000u);
}

TEST(StyledWriter, WritesComments)
{
    Value root;
    ASSERT_TRUE(
        Reader().parse("// top\r\n{\"a\":1, // one\n /* two\rlines */ \"b\":{\"c\":2}}\n/* end */", root, true));
    EXPECT_EQ(
        root.toStyledString(),
        "// top\n\n{\n   \"a\" : 1, // one\n/* two\nlines */\n   \"b\" : {\n      \"c\" : 2\n   }\n}\n/* end */\n\n");
}
