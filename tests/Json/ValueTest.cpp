#include "Json/Value.h"

#include <climits>
#include <cmath>
#include <map>
#include <random>

#include "Parse.h"

using namespace Qorlix::Json;

// On one line, without the final line feed.
static std::string Text(const Value& value)
{
    std::string text = value.toCompactString();
    text.pop_back();
    return text;
}

TEST(Value, ConvertsWithoutFailing)
{
    const struct
    {
        Value value;
        Value::Int asInt;
        Value::UInt asUInt;
        Value::Int64 asInt64;
        Value::UInt64 asUInt64;
        double asDouble;
        bool asBool;
        std::string asString;
    } cases[] = {
        {Value(), 0, 0, 0, 0, 0.0, false, ""},
        {12, 12, 12, 12, 12, 12.0, true, ""},
        {-1, -1, 0, -1, 0, -1.0, true, ""},
        {Value::Int64{4294967301}, 5, 5, 4294967301, 4294967301, 4294967301.0, true, ""},
        {Value::Int64{2147483648}, INT_MIN, 2147483648u, 2147483648, 2147483648, 2147483648.0, true, ""},
        {2147483647u, 2147483647, 2147483647u, 2147483647, 2147483647, 2147483647.0, true, ""},
        {2147483648u, 0, 2147483648u, 2147483648, 2147483648, 2147483648.0, true, ""},
        {UINT64_MAX, 0, UINT_MAX, -1, UINT64_MAX, 18446744073709551616.0, true, ""},
        {2147483647.9, 2147483647, 2147483647u, 2147483647, 2147483647, 2147483647.9, true, ""},
        {2147483648.0, 0, 2147483648u, 2147483648, 2147483648, 2147483648.0, true, ""},
        {4294967296.0, 0, 0, 4294967296, 4294967296, 4294967296.0, true, ""},
        {-3.9, -3, 0, -3, 0, -3.9, true, ""},
        {1e19, 0, 0, 0, 10000000000000000000u, 1e19, true, ""},
        {-1e300, 0, 0, 0, 0, -1e300, true, ""},
        {0.0, 0, 0, 0, 0, 0.0, false, ""},
        {true, 1, 1, 1, 1, 1.0, true, "true"},
        {false, 0, 0, 0, 0, 0.0, false, "false"},
        {"12", 0, 0, 0, 0, 0.0, true, "12"},
        {"0", 0, 0, 0, 0, 0.0, true, "0"},
        {"", 0, 0, 0, 0, 0.0, false, ""},
        {Value(stringValue), 0, 0, 0, 0, 0.0, false, ""},
        {Parse("[0]"), 0, 0, 0, 0, 0.0, true, ""},
        {Value(objectValue), 0, 0, 0, 0, 0.0, false, ""},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(Text(c.value));
        EXPECT_EQ(c.value.asInt(), c.asInt);
        EXPECT_EQ(c.value.asUInt(), c.asUInt);
        EXPECT_EQ(c.value.asInt64(), c.asInt64);
        EXPECT_EQ(c.value.asUInt64(), c.asUInt64);
        EXPECT_EQ(c.value.asDouble(), c.asDouble);
        EXPECT_EQ(c.value.asBool(), c.asBool);
        EXPECT_EQ(c.value.asString(), c.asString);
    }
    const Value nan(std::nan(""));
    EXPECT_EQ(nan.asInt() + nan.asUInt() + nan.asInt64() + nan.asUInt64(), 0u);
    EXPECT_TRUE(nan.asBool());
}

TEST(Value, TellsWhatItConvertsTo)
{
    // For each value one letter a type, in the order of their numbers.
    const std::pair<Value, const char*> cases[] = {
        {Value(), "yyyyyyyy"},
        {0, "yyyyyynn"},
        {-1, "nynyyynn"},
        {1u, "nyyyyynn"},
        {2147483648u, "nnyyyynn"},
        {0.0, "yyyyyynn"},
        {2147483647.5, "nnyyyynn"},
        {-1.0, "nynyyynn"},
        {5e9, "nnnyyynn"},
        {false, "yyyyyynn"},
        {true, "nyyyyynn"},
        {"", "ynnnynnn"},
        {"a", "nnnnynnn"},
        {Value(arrayValue), "ynnnnnyn"},
        {Parse("[1]"), "nnnnnnyn"},
        {Value(objectValue), "ynnnnnny"},
        {Parse("{\"a\":1}"), "nnnnnnny"},
    };
    for (const auto& [value, expected] : cases) {
        std::string found;
        for (int type = nullValue; type <= objectValue; ++type) {
            found += value.isConvertibleTo(static_cast<ValueType>(type)) ? 'y' : 'n';
        }
        EXPECT_EQ(found, expected) << Text(value);
    }
    EXPECT_TRUE(Value().isArray() && Value().isObject());
}

TEST(Value, KeepsTextsOfEveryLength)
{
    for (size_t length = 0; length < 70; ++length) {
        const std::string text(length, 'x');
        const Value value(text);
        Value copy(value);
        EXPECT_EQ(copy, value);
        EXPECT_STREQ(copy.asCString(), text.c_str());
        copy.setComment("// c", commentBefore);
        EXPECT_EQ(copy.asString(), text);
        for (size_t other = 0; other < 70; other += 5) {
            Value target(std::string(other, 'y'));
            target.setComment("// t", commentAfter);
            target = value;
            EXPECT_EQ(target.asString(), text);
            target.swap(copy);
            EXPECT_EQ(target.asString() + copy.asString(), text + text);
            EXPECT_EQ(target.getComment(commentAfter) + copy.getComment(commentBefore), "// t// c");
        }
    }
    static const char kBorrowed[] = "borrowed";
    const Value borrowed{StaticString(kBorrowed)};
    EXPECT_EQ(borrowed.asCString(), kBorrowed);
    EXPECT_NE(Value(borrowed).asCString(), kBorrowed);
    EXPECT_EQ(Value(std::string("a\0b", 3)), Value("a"));  // a text ends at its first NUL
    EXPECT_EQ(Value(static_cast<const char*>(nullptr)).asCString(), nullptr);
    EXPECT_EQ(Text(Value(stringValue)), "\"\"");
}

TEST(Value, WritingAccessCreatesContainers)
{
    Value value(5);
    value["a"];
    EXPECT_EQ(Text(value), "{ \"a\" : null }");
    value[2] = true;
    EXPECT_EQ(Text(value), "[ null, null, true ]");
    const Value& read = value;
    EXPECT_EQ(&read[0], &Value::null);
    EXPECT_EQ(&read[3], &Value::null);
    EXPECT_EQ(&read[-1], &Value::null);
    EXPECT_EQ(&read["a"], &Value::null);
    EXPECT_TRUE(value.isValidIndex(2) && !value.isValidIndex(3));
    value[-1] = 7;
    EXPECT_TRUE(value[-1].isNull());
    EXPECT_EQ(value.append(4), Value(4));
    value.append(value);
    EXPECT_EQ(Text(value), "[ null, null, true, 4, [ null, null, true, 4 ] ]");
    EXPECT_EQ(value.get("a", 5), Value(5));
    EXPECT_EQ(value.get(3u, 5), Value(4));
    EXPECT_TRUE(value.getMemberNames().empty());
    value["b"]["c"] = 1;
    EXPECT_TRUE(value.isMember("b") && !value.isMember(std::string("c")));
    EXPECT_EQ(value.get("b", 0)["c"], Value(1));
}

TEST(Value, ReferencesSurviveNewEntries)
{
    Value root;
    Value& params = root["params"];
    Value& first = root["list"][0];
    for (int i = 0; i < 300; ++i) {
        root["m" + std::to_string(i * 7919 % 300)] = i;
        root["list"][i + 1] = i;
    }
    params["channel"] = 3;
    first = "kept";
    EXPECT_EQ(Text(root["params"]), "{ \"channel\" : 3 }");
    EXPECT_EQ(root["list"][0].asString(), "kept");
    EXPECT_EQ(root["m" + std::to_string(7919 % 300)].asInt(), 1);
    EXPECT_EQ(root.size(), 302u);
}

// Names that share their first bytes, differ beyond them, are prefixes of each other or hold bytes above 127.
TEST(Value, OrdersMembersByTheirBytes)
{
    std::mt19937 random(1);
    std::map<std::string, int> expected;
    Value value;
    for (int i = 0; i < 3000; ++i) {
        std::string name(random() % 30, 'a');
        for (size_t at = 0; at < name.size(); ++at) {
            if (random() % 8 == 0) name[at] = "b\xe9"[random() % 2];
        }
        expected[name] = i;
        value[name] = i;
    }
    ASSERT_EQ(value.size(), expected.size());
    const Value parsed = Parse(value.toCompactString());
    auto member = value.begin();
    for (const auto& [name, number] : expected) {
        ASSERT_EQ(member.memberName(), name);
        EXPECT_EQ(member.key(), Value(name));
        EXPECT_EQ((member++)->asInt(), number);
        EXPECT_EQ(parsed[name].asInt(), number);
    }
    EXPECT_EQ(member, value.end());
    EXPECT_EQ(value.getMemberNames(), parsed.getMemberNames());
    EXPECT_EQ(value, parsed);
}

TEST(Value, AssignsInPlace)
{
    const struct
    {
        const char* target;
        const char* source;
        const char* result;
    } cases[] = {
        {R"({"a":1,"b":2})", R"({"b":3,"c":4})", R"({ "b" : 3, "c" : 4 })"},
        {R"({"a":1,"b":2})", "{}", "{  }"},
        {R"({"a":{"x":1,"y":[1,2]}})", R"({"a":{"y":[3]}})", R"({ "a" : { "y" : [ 3 ] } })"},
        {"[1,2]", "[]", "null"},
        {"[]", "[]", "null"},
        {"null", "[]", "[  ]"},
        {"{}", "[]", "[  ]"},
        {"[1,2]", "[7]", "[ 7 ]"},
        {"[1]", "[7,[8],9]", "[ 7, [ 8 ], 9 ]"},
        {"[1,2]", R"({"a":"text"})", R"({ "a" : "text" })"},
        {"\"a text beyond what fits inside\"", "7", "7"},
    };
    for (const auto& c : cases) {
        Value target = Parse(c.target);
        target = Parse(c.source);
        EXPECT_EQ(Text(target), c.result) << c.target << " = " << c.source;
        target = Parse(c.target);
        const Value source = Parse(c.source);
        target = source;
        EXPECT_EQ(Text(target), c.result);
        EXPECT_EQ(source, Parse(c.source));
    }

    Value target = Parse(R"({"a":{"x":1},"b":[1,2]})");
    Value& x = target["a"]["x"];
    Value& element = target["b"][0];
    target = Parse(R"({"0":0,"a":{"w":0,"x":"new"},"b":[5],"c":1})");
    EXPECT_EQ(x.asString(), "new");
    EXPECT_EQ(element.asInt(), 5);

    Value holes;
    holes[2] = 1;
    target = Value(arrayValue);
    target = holes;
    EXPECT_EQ(std::distance(target.begin(), target.end()), 3);  // holes arrive as null elements
    EXPECT_EQ(std::distance(holes.begin(), holes.end()), 1);
}

TEST(Value, AssignsFromWithinItself)
{
    Value value = Parse(R"({"a":{"b":1}})");
    value = value["a"];
    EXPECT_EQ(Text(value), R"({ "b" : 1 })");
    value["b"] = value;
    EXPECT_EQ(Text(value), R"({ "b" : { "b" : 1 } })");
    value["b"]["c"] = value;
    EXPECT_EQ(Text(value), R"({ "b" : { "b" : 1, "c" : { "b" : { "b" : 1, "c" : null } } } })");
    value = std::move(value["b"]["c"]);
    EXPECT_EQ(Text(value), R"({ "b" : { "b" : 1, "c" : null } })");
    value = Parse("[[1,2],3]");
    value = value[0];
    EXPECT_EQ(Text(value), "[ 1, 2 ]");
    value = value[1];
    EXPECT_EQ(Text(value), "2");
}

TEST(Value, Resizes)
{
    Value value = Parse("[1,2]");
    value.resize(1);
    EXPECT_EQ(Text(value), "[ 1 ]");
    value.resize(0);
    EXPECT_TRUE(value.isNull());
    value.resize(2);
    EXPECT_EQ(value.size(), 2u);
    EXPECT_EQ(std::distance(value.begin(), value.end()), 1);
    value = Value();
    value[5] = 1;
    value.resize(1);
    EXPECT_EQ(value.size(), 1u);
    EXPECT_EQ(Text(value), "[ null ]");
    for (int i = 0; i < 100; ++i) value[i % 10] = i, value.resize(i % 10 + 1);  // places are used again
    EXPECT_EQ(value.size(), 10u);
    value = "text";
    value.resize(3);
    EXPECT_EQ(value.asString(), "text");
}

TEST(Value, Compares)
{
    EXPECT_EQ(Value(1), Value(1u));
    EXPECT_EQ(Value(2147483647u), Value(2147483647));
    EXPECT_NE(Value(Value::Int64{3000000000}), Value(3000000000u));
    EXPECT_NE(Value(1), Value(1.0));
    EXPECT_NE(Value(-1), Value(UINT64_MAX));
    EXPECT_NE(Value(""), Value(stringValue));
    EXPECT_NE(Value(std::nan("")), Value(std::nan("")));
    EXPECT_NE(Parse("[1,[2]]"), Parse("[1,[3]]"));

    const char* const ascending[] = {
        "null",
        "-2",
        "5",
        "9999999999999999999",
        "-1.5",
        "2.5",
        "\"\"",
        "\"a\"",
        "\"b\"",
        "false",
        "true",
        "[9]",
        "[1,2]",
        "[1,3]",
        "{}",
        "{\"b\":1}",
        "{\"c\":0}",
        "{\"a\":1,\"b\":1}",
        "{\"a\":1,\"long name 1\":1}",
        "{\"a\":1,\"long name 2\":0}",
    };
    for (size_t i = 0; i < std::size(ascending); ++i) {
        for (size_t j = 0; j < std::size(ascending); ++j) {
            const Value a = Parse(ascending[i]), b = Parse(ascending[j]);
            EXPECT_EQ(a < b, i < j) << ascending[i] << " < " << ascending[j];
            EXPECT_EQ(a == b, i == j);
            EXPECT_EQ(a >= b, i >= j);
        }
    }
    EXPECT_LT(Value(stringValue), Value(""));
}

TEST(Value, KeepsComments)
{
    Value value("a text of twenty one.");
    value.setComment("// before", commentBefore);
    EXPECT_EQ(value.asString(), "a text of twenty one.");
    EXPECT_TRUE(value.hasComment(commentBefore) && !value.hasComment(commentAfter));
    value = 5;
    EXPECT_EQ(value.getComment(commentBefore), "// before");
    Value other(6);
    value = other;
    EXPECT_TRUE(value.hasComment(commentBefore));
    other.setComment("/* after */", commentAfter);
    value = "other type";
    value = other;
    EXPECT_FALSE(value.hasComment(commentAfter));  // taken over between values of one type only
    value = other;
    EXPECT_TRUE(value.hasComment(commentAfter) && !value.hasComment(commentBefore));
    EXPECT_EQ(Value(value).getComment(commentAfter), "/* after */");
}

TEST(Value, FollowsPaths)
{
    Value root = Parse(R"({"a":{"b":[1,2]},"c":[{"d":3}]})");
    EXPECT_EQ(Path("a.b[1]").resolve(root), Value(2));
    EXPECT_EQ(Path(".c[%].%", 0, "d").resolve(root), Value(3));
    EXPECT_EQ(Path("[%].%", "a").resolve(root), root["a"]);  // an argument of the wrong kind adds no step
    EXPECT_EQ(&Path("a.x.y").resolve(root), &Value::null);
    EXPECT_EQ(Path("a.b[5]").resolve(root, "none"), Value("none"));
    EXPECT_EQ(Path("a.b.c").resolve(root, "none"), Value("none"));
    EXPECT_EQ(Path("a.b[0]").resolve(root, "none"), Value(1));
    Path("a.b[3].e").make(root) = true;
    EXPECT_EQ(Text(root["a"]), R"({ "b" : [ 1, 2, null, { "e" : true } ] })");
}
