/*
 * Checks how a text is cut into tokens at a separator and how the tokens are read back, by index
 * or one after another. Cut sets up a fresh parser for one text, and the table compares the tokens
 * it collects with the expected ones. The second test keeps one parser through many calls, because
 * reads by index and relative reads share its cursor.
 */
#include "Utils/StrParse.h"

#include <gtest/gtest.h>

using namespace Qorlix::Utils;

namespace {

using Tokens = std::vector<std::string>;

Tokens Cut(const std::string& text, const std::string& separator, bool trim = true)
{
    CStrParse parser;
    parser.SetSeparator(separator);
    parser.SetTrim(trim);
    EXPECT_EQ(parser.Parse(text), !text.empty() && !separator.empty());
    Tokens tokens;
    // Index -1 asks for the token after the one read last, so this loop also shows that a new
    // parse starts before the first token.
    for (int i = 0; i < parser.Size(); ++i) tokens.push_back(parser.GetWord(-1));
    return tokens;
}

TEST(StrParse, CutsAtEverySeparator)
{
    const struct
    {
        const char* text;
        const char* separator;
        Tokens tokens;
    } cases[] = {
        {"a:b", ":", {"a", "b"}},
        {"a:b:", ":", {"a", "b", ""}},
        {":a", ":", {"", "a"}},
        {"a::b", ":", {"a", "", "b"}},
        {":", ":", {"", ""}},
        {"a", ":", {"a"}},
        {"a: ", ":", {"a", ""}},
        {" a\t:\r\n b c ", ":", {"a", "b c"}},
        {"1&&2&&&3", "&&", {"1", "2", "&3"}},
        {"1920x1080", "x", {"1920", "1080"}},
        {"1920X", "x", {"1920X", ""}},
        {"", ":", {}},
        {"a", "", {}},
    };
    for (const auto& c : cases) EXPECT_EQ(Cut(c.text, c.separator), c.tokens) << c.text;
    EXPECT_EQ(Cut(" a : b ", ":", false), (Tokens{" a ", " b "}));
}

TEST(StrParse, TheCursorFollowsTheReader)
{
    CStrParse parser;
    const std::string beyond = parser.GetWord(0);
    EXPECT_EQ(beyond.size(), 58u);
    parser.Parse("12abc::-3");
    EXPECT_EQ(parser.GetWord(1), "");
    // Reading index 1 has put the cursor there, so the relative read gives index 2.
    EXPECT_EQ(parser.GetWord(-1), "-3");
    EXPECT_EQ(parser.GetWord(-1), beyond);
    EXPECT_EQ(parser.GetWord(5), beyond);
    EXPECT_EQ(parser.GetWord(-1), beyond);
    EXPECT_EQ(parser.GetInt(0), 12);
    EXPECT_EQ(parser.GetInt(1), 0);
    EXPECT_EQ(parser.GetInt(2), -3);
    EXPECT_EQ(parser.GetInt(3), 0);
    parser.Parse(parser.GetWord(2));  // its own token
    EXPECT_EQ(parser.GetWord(-1), "-3");
    EXPECT_EQ(parser.Parse(""), 0);
    EXPECT_EQ(parser.Size(), 0);

    CStrParse list("a&&b", "&&");
    EXPECT_EQ(list.Size(), 2);
    EXPECT_EQ(list.GetWord(1), "b");
    EXPECT_EQ(list.GetWord(2), "");
}

}  // namespace
