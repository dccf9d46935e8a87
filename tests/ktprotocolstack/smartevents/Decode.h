// An event as a device sends it, and what its record holds.
#pragma once

#include <gtest/gtest.h>

#include <string>

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/EventRows.h"
#include "tests/Json/Parse.h"

namespace kt::smartevents {

// One notification, event by event. What the test wants to say of it stands in `notice` and in the item's own members.
class Notified
{
    std::unique_ptr<RealPictureNotifyInfo> m_notice = std::make_unique<RealPictureNotifyInfo>();

public:
    EventGroupInfo group{};
    RealPictureNotifyInfo& notice = *m_notice;
    uint8_t byAction = 1;
    Resolution resolution{};
    uint32_t dwFlags = 0;

    // The event's record; it lives until the next one. `data` is what "Data" holds.
    template <class Record>
    Record& Take(const char* code, const std::string& data)
    {
        const EventRow* row = FindEvent(GetRuleTypeByName(code));
        static Record none{};
        if (!row || row->nRecordSize != sizeof(Record)) {
            ADD_FAILURE() << code << " brings another record";
            return none;
        }
        m_data = Parse("{" + data + "}");
        m_record = row->decode({m_data, m_data, group, notice, 7, byAction, resolution, dwFlags});
        return *static_cast<Record*>(m_record.get());
    }

private:
    Value m_data;
    AnyRecord m_record;
};

// A row of a table: what the event's "Data" holds, and some of what the record's list then writes.
struct EventCase
{
    const char *code, *data, *expected;
    std::string (*take)(const EventCase& row);
};

template <class Record>
std::string Take(const EventCase& row)
{
    Notified notification;
    Value written, found;
    Write(written, notification.Take<Record>(row.code, row.data));
    const Value expected = Parse(std::string("{") + row.expected + "}");
    for (const std::string& name : expected.getMemberNames()) found[name] = std::as_const(written)[name];
    return found == expected ? "" : found.toCompactString();
}

inline void ExpectAll(std::initializer_list<EventCase> cases)
{
    for (const EventCase& row : cases) EXPECT_EQ(row.take(row), "") << row.code << " " << row.data;
}

}  // namespace kt::smartevents
