#pragma once

#include <string>

#include "tests/Json/Parse.h"

// A row of a table: what an event's "Data" holds, and some of what its record's list then writes.
struct EventCase
{
    const char *code, *data, *expected;
    std::string (*take)(const EventCase& row);
};

// Empty when `written` has all that is expected, else what it has instead.
inline std::string Difference(const EventCase& row, const Qorlix::Json::Value& written)
{
    const Qorlix::Json::Value expected = Parse(std::string("{") + row.expected + "}");
    Qorlix::Json::Value found;
    for (const std::string& name : expected.getMemberNames()) found[name] = written[name];
    return found == expected ? "" : found.toCompactString();
}

inline void ExpectAll(std::initializer_list<EventCase> cases)
{
    for (const EventCase& row : cases) EXPECT_EQ(row.take(row), "") << row.code << " " << row.data;
}
