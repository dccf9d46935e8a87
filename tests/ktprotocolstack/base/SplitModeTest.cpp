/*
 * Checks that names of split modes turn into numbers and back. The way back need not give the same
 * text, because case is ignored and several names share a number.
 */
#include "ktprotocolstack/base/SplitMode.h"

#include <gtest/gtest.h>

using namespace kt;

TEST(SplitMode, HasTexts)
{
    const struct
    {
        const char* text;
        int mode;
        const char* back;
    } cases[] = {
        {"Split3", 10, "Split3"},
        {"Split3B", 11, "Split3B"},
        {"Split4A", 4001, "Split4A"},
        {"split3", 3, "Split3"},
        {"Split10", 10, "Split3"},
        {"Split", 0, "Split"},
        {"PIP", 1000, "PIP"},
        {"pip2", 1002, "PIP2"},
        {"Free", 2000, "Free"},
        {"CompositeSplit", 3000, "CompositeSplit"},
        {"CompositeSplit1000", 4000, "CompositeSplit1000"},
        {"Unknown", 1, "Split1"},
        {"", 1, "Split1"},
        {"PIP2147483647", 1, "Split1"},
        {"Split-1", -1, ""},
    };
    for (const auto& row : cases) {
        EXPECT_EQ(ConvertStringToSplitMode(row.text), row.mode) << row.text;
        EXPECT_EQ(ConvertSplitModeToString(row.mode), row.back) << row.text;
    }
    std::string name;
    EXPECT_FALSE(GetSplitModeName(-1, name));
    int mode = 5;
    // A null name fails and leaves the mode alone.
    EXPECT_FALSE(ParseSplitModeName(nullptr, &mode));
    EXPECT_EQ(mode, 5);
}
