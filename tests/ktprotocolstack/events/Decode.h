// An event as the device sends it, and what its record holds.
#pragma once

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "ktprotocolstack/events/ListenEvent.h"
#include "tests/ktprotocolstack/EventCases.h"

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

template <class Record>
std::string Take(const EventCase& row)
{
    kt::ResultItem item;
    Qorlix::Json::Value written;
    Write(written, Decode<Record>(item, row.code, row.data));
    return Difference(row, written);
}
