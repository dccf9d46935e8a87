// An event as the device sends it, and what its record holds.
#pragma once

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "ktprotocolstack/events/ListenEvent.h"
#include "tests/Json/Parse.h"

// The event's record; it goes with `item`.
template <class Record>
const Record& Decode(kt::ResultItem& item, const std::string& code, const std::string& data,
                     const char* action = "Start")
{
    const std::string text =
        R"({"Code":")" + code + R"(","Action":")" + action + R"(","Index":3,"Data":{)" + data + "}}";
    static const Record none{};
    if (!kt::events::CReqListenEvent::ParseEventItemText(text, &item, nullptr, 0) ||
        item.recordSize != sizeof(Record)) {
        ADD_FAILURE() << code << " brings another record";
        return none;
    }
    return *static_cast<const Record*>(item.record.get());
}

// The same, kept until the next one.
template <class Record>
const Record& Got(const char* code, const std::string& data, const char* action = "Start")
{
    static kt::ResultItem item;
    return Decode<Record>(item, code, data, action);
}

using Ints = std::vector<int64_t>;

template <class T, size_t N>
Ints First(size_t count, const T (&array)[N])
{
    return Ints(array, array + std::min(count, N));
}

// A row of a table: what the event's "Data" holds, and some of what the record's list then writes.
struct EventCase
{
    const char *code, *data, *expected;
    std::string (*take)(const EventCase& row);
};

template <class Record>
std::string Take(const EventCase& row)
{
    kt::ResultItem item;
    Qorlix::Json::Value written;
    Write(written, Decode<Record>(item, row.code, row.data));
    const Qorlix::Json::Value expected = Parse(std::string("{") + row.expected + "}");
    Qorlix::Json::Value found;
    for (const std::string& name : expected.getMemberNames()) found[name] = std::as_const(written)[name];
    return found == expected ? "" : found.toCompactString();
}

inline void ExpectAll(std::initializer_list<EventCase> cases)
{
    for (const EventCase& row : cases) EXPECT_EQ(row.take(row), "") << row.code << " " << row.data;
}
