/*
 * Parses texts and writes them back in compact and styled form, expecting equal values with sorted
 * members, and checks that references into a Value stay valid while it grows.
 */
#include <gtest/gtest.h>

#include "Json/Reader.h"
#include "Json/Writer.h"

using namespace Qorlix::Json;

static Value Parse(const std::string& text)
{
    Value root;
    Reader reader;
    EXPECT_TRUE(reader.parse(text, root)) << text << "\n" << reader.getFormatedErrorMessages();
    return root;
}

TEST(Json, RoundTrip)
{
    const Value root = Parse(R"({"b":1,"a":[true,null,{"x":"a/\"\t"}],"c":1.5,"d":{},"e":[]})");
    EXPECT_EQ(root.toCompactString(),
              "{ \"a\" : [ true, null, { \"x\" : \"a\\/\\\"\\t\" } ], \"b\" : 1, \"c\" : 1.500000000000000, "
              "\"d\" : {  }, \"e\" : [  ] }\n");
    EXPECT_EQ(root, Parse(root.toCompactString()));
    EXPECT_EQ(root, Parse(root.toStyledString()));
}

TEST(Json, ReferencesSurviveNewMembers)
{
    Value root;
    Value& params = root["params"];
    Value& first = root["list"][0];
    // 7919 and 300 share no factor, so the 300 names are distinct but arrive out of order; with
    // "params" and "list" that makes 302 members.
    for (int i = 0; i < 300; ++i) root["m" + std::to_string(i * 7919 % 300)] = root["list"][i] = i;
    params["channel"] = 3;
    first = "kept";
    EXPECT_EQ(std::as_const(root)["params"]["channel"].asInt(), 3);
    EXPECT_EQ(root["list"][0].asString(), "kept");
    EXPECT_EQ(root.size(), 302u);
}
