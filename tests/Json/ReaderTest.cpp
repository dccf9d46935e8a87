#include "Json/Reader.h"

#include <cmath>
#include <cstring>

#include "Parse.h"

using namespace Qorlix::Json;

TEST(Reader, ReadsNumbers)
{
    const std::pair<const char*, Value> cases[] = {
        {"123", 123},
        {"-0", 0},
        {"-", 0},
        {"007", 7},
        {"9223372036854775807", INT64_MAX},
        {"9223372036854775808", uint64_t{1} << 63},
        {"18446744073709551615", UINT64_MAX},
        {"18446744073709551616", 18446744073709551616.0},
        {"18446744073709551620", 18446744073709551620.0},
        {"99999999999999999999999999999999999999999", 1e41},
        {"-9223372036854775808", INT64_MIN},
        {"-9223372036854775809", -9223372036854775809.0},
        {"-9223372036854775810", -9223372036854775810.0},
        {"1.5", 1.5},
        {"1e3", 1000.0},
        {"2E+2", 200.0},
        {"-1.25e-2", -0.0125},
        {"1.2.3", 1.2},
        {"1-2", 1.0},
        {"1e", 1.0},
        {"1e999", HUGE_VAL},
        {"-1e-999", -0.0},
        {"0.1", 0.1},
    };
    for (const auto& [text, expected] : cases) {
        const Value value = Parse(text);
        EXPECT_EQ(value.type(), expected.type()) << text;
        EXPECT_EQ(value, expected) << text;
    }
}

TEST(Reader, ReadsTexts)
{
    const std::pair<std::string, std::string> cases[] = {
        {R"(\"\\\/\b\f\n\r\t)", "\"\\/\b\f\n\r\t"},
        {R"(x\u0041y)", "xAy"},
        {R"(\u00e9\u20AC)", "\xc3\xa9\xe2\x82\xac"},
        {R"(\ud83d\ude00)", "\xf0\x9f\x98\x80"},
        {R"(\ud83d!)", "\xef\xbf\xbd!"},
        {R"(\ud83d\u0041)",
         "\xef\xbf\xbd"
         "A"},
        {R"(\ude00)", "\xef\xbf\xbd"},
        {"a\tb\nc\x01\xff", "a\tb\nc\x01\xff"},
        {std::string("a\0b", 3), "a"},
        {R"(a\u0000b)", "a"},
        {std::string(15, 'a') + "\\n" + std::string(40, 'b'), std::string(15, 'a') + "\n" + std::string(40, 'b')},
    };
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(Parse('"' + text + '"').asString(), expected) << text;
        EXPECT_EQ(Parse("{\"" + text + "\":1}").getMemberNames(), Value::Members{expected});
    }
    for (size_t length = 0; length < 40; ++length) {
        const std::string text(length, 'x');
        EXPECT_EQ(Parse("[\"" + text + "\"]")[0].asString(), text);
    }
}

TEST(Reader, AcceptsMoreThanTheStandard)
{
    const std::pair<std::string, const char*> cases[] = {
        {"{} \n xyz", "{}"},
        {std::string("1\0,", 3), "1"},
        {R"({"b":1,"a":2})", R"({"a":2,"b":1})"},
        {R"({"a":1,"a":[2]})", R"({"a":[2]})"},
        {R"({"a":[1],"b":1,"a":[],"a":{"c":1},"a":{"d":2}})", R"({"a":{"d":2},"b":1})"},
        {R"({"a":[1],"a":[]})", R"({"a":null})"},
        {R"({"":1,})", R"({"":1})"},
        {"/* a */ // b\n [ /* c */ 1, // d\r 2 /* e */ ] ", nullptr},
        {"/* a */ // b\n [ /* c */ 1, // d\r 2]", "[1,2]"},
        {"{/**/\"a\": /***/ 1, // x\n/* y */\"b\":2}", R"({"a":1,"b":2})"},
    };
    for (const auto& [text, expected] : cases) {
        Value root;
        EXPECT_EQ(Reader().parse(text, root), expected != nullptr) << text;
        EXPECT_EQ(root, Parse(expected ? expected : "[1,2]")) << text;
    }
    // Many members, each twice: the later one is used.
    std::string text = "{";
    for (int i = 0; i < 2000; ++i) {
        text += (i ? ",\"member " : "\"member ") + std::to_string(i * 7919 % 1000) + "\":" + std::to_string(i);
    }
    const Value root = Parse(text + "}");
    EXPECT_EQ(root.size(), 1000u);
    for (int i = 1000; i < 2000; ++i) EXPECT_EQ(root["member " + std::to_string(i * 7919 % 1000)], Value(i));
}

TEST(Reader, SaysWhatIsWrong)
{
    const char* const kNoValue = "Syntax error: value, object or array expected.";
    const char* const kNoName = "Missing '}' or object member name";
    const char* const kNoComma = "Missing ',' or '}' in object declaration";
    const struct
    {
        std::string text;
        std::string message;
        int column;
        const char* left;  // what the root holds then
        int detail = 0;
    } cases[] = {
        {"", kNoValue, 1, "7"},
        {" \t ", kNoValue, 4, "7"},
        {"tru", kNoValue, 1, "7"},
        {"/* open", kNoValue, 1, "7"},
        {"\"open", kNoValue, 1, "7"},
        {"\"open\\\"", kNoValue, 1, "7"},
        {"--1", "'--1' is not a number.", 1, "7"},
        {"{\"a\":1,}", kNoName, 8, R"({"a":1})"},
        {"{\"a\":1,", kNoName, 8, R"({"a":1})"},
        {"{\"a\":1", kNoComma, 7, R"({"a":1})"},
        {"{\"a\":1 /**/}", kNoComma, 8, R"({"a":1})"},
        {"{\"a\" 1}", "Missing ':' after object member name", 6, "{}"},
        {"{\"a\" /**/ :1}", "Missing ':' after object member name", 6, "{}"},
        {"{a:1}", kNoName, 2, "{}"},
        {"{\"a\":1,\"a\":x}", kNoValue, 12, R"({"a":1})"},
        {"{\"a\":1,\"a\":[x}", kNoValue, 13, R"({"a":[null]})"},
        {"[1,]", kNoValue, 4, "[1,null]"},
        {"[1 2]", "Missing ',' or ']' in array declaration", 4, "[1]"},
        {"[", kNoValue, 2, "[null]"},
        {"[\"\\q\"]", "Bad escape sequence in string", 2, "[null]", 5},
        {"\"\\u00G1\"", "Bad unicode escape sequence in string: hexadecimal digit expected.", 1, "7", 7},
        {"\"\\u004\"", "Bad unicode escape sequence in string: four digits expected.", 1, "7"},
    };
    for (const auto& c : cases) {
        Value root(7);
        Reader reader;
        EXPECT_FALSE(reader.parse(c.text.data(), static_cast<int>(c.text.size()), root)) << c.text;
        std::string expected = "* Line 1, Column " + std::to_string(c.column) + "\n  " + c.message + "\n";
        if (c.detail) expected += "See Line 1, Column " + std::to_string(c.detail) + " for detail.\n";
        EXPECT_EQ(reader.getFormatedErrorMessages(), expected) << c.text;
        EXPECT_EQ(root, Parse(c.left)) << c.text;
    }
    Reader reader;
    Value root;
    EXPECT_FALSE(reader.parse("[1,\r\n2,\r3,\n  x]", root));
    EXPECT_TRUE(reader.getFormatedErrorMessages().starts_with("* Line 4, Column 3\n"));
    EXPECT_TRUE(reader.parse("1", root));
    EXPECT_EQ(reader.getFormatedErrorMessages(), "");
}

TEST(Reader, RefusesDeepNesting)
{
    const auto nested = [](int levels) { return std::string(levels, '[') + "1" + std::string(levels, ']'); };
    Value root;
    EXPECT_TRUE(Reader().parse(nested(500), root));
    EXPECT_FALSE(Reader().parse(nested(501), root));
    EXPECT_FALSE(Reader().parse(std::string(1000000, '['), root));
}

TEST(Reader, RefusesMoreValuesThanMemoryAllows)
{
    std::string digits = "[";
    for (int i = 0; i < 4'000'000; ++i) digits += "1,";
    digits.back() = ']';
    Value root;
    EXPECT_FALSE(Reader().parse(digits, root));
}

TEST(Document, HoldsWhatTheReaderReads)
{
    const auto members = [](int count) {
        std::string text = "{";
        for (int i = 0; i < count; ++i) text += (i ? ",\"member" : "\"member") + std::to_string(i) + "\":[{}]";
        return text + "}";
    };
    const std::string longer(100000, 'x');
    const std::string texts[] = {
        R"({"a":[1,-2.5,"text",true,null,{},[]],"b":{"c":"a text that is longer than 23 bytes"}} rest)",
        R"({"a name that is longer than 22 bytes":1,"a name that is longer than it":2})",
        R"({"twice":{"a":1,"b":2},"twice":{"b":3},"once":[]})",
        R"([{"twice":[1],"twice":[]}])",
        R"({"a":1,"b":)",
        "\"" + longer + "\"",
        "{\"" + longer + "\":[\"" + longer + "\"]}",
        members(16),
        members(17),
        members(33),
        members(5000),
        members(33).insert(1, R"("member7":0,)"),
        "",
    };
    for (const std::string& text : texts) {
        Value value;
        Document document, other;
        EXPECT_EQ(document.parse(text.data(), text.data() + text.size()), Reader().parse(text, value));
        other.parse(texts[0].data(), texts[0].data() + texts[0].size());
        EXPECT_EQ(document.root(), value) << text.substr(0, 100);
        EXPECT_EQ(Value(document.root()).toCompactString(), value.toCompactString());
        for (const auto& name : value.getMemberNames()) EXPECT_EQ(document.root()[name], value[name]) << name;
        EXPECT_EQ(&document.root()["member"], &Value::null);
    }
}

TEST(Reader, FillsTheRootInPlace)
{
    Value root = Parse("[1]");
    EXPECT_TRUE(Reader().parse("[]", root));
    EXPECT_TRUE(root.isNull());
    EXPECT_TRUE(Reader().parse("[]", root));
    EXPECT_EQ(root, Value(arrayValue));
    root = "[1, \"a text that lies in the root itself\"]";
    const char* text = root.asCString();
    EXPECT_TRUE(Reader().parse(text, text + strlen(text), root));
    EXPECT_EQ(root.size(), 2u);
}

TEST(Reader, CollectsComments)
{
    Value root;
    ASSERT_TRUE(
        Reader().parse("// first\n/* second */ [1, // one\n 2, /* three */ 3, {}\n] // last\n/* end */", root, true));
    EXPECT_EQ(root.getComment(commentBefore), "// first\n\n/* second */");
    EXPECT_EQ(root[0].getComment(commentAfterOnSameLine), "// one\n");
    EXPECT_EQ(root[1].getComment(commentAfterOnSameLine), "/* three */");
    EXPECT_FALSE(root[2].hasComment(commentBefore));
    EXPECT_EQ(root.getComment(commentAfterOnSameLine), "// last\n");
    EXPECT_EQ(root.getComment(commentAfter), "/* end */");
    ASSERT_TRUE(Reader().parse("[// one\n1]", root = Value()));
    EXPECT_FALSE(root[0].hasComment(commentBefore));
}
