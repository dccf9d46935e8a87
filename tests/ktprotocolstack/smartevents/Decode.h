// An event as a device sends it, and what its record holds.
#pragma once

#include <gtest/gtest.h>

#include <string>

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/EventRows.h"
#include "tests/ktprotocolstack/EventCases.h"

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
        m_record = row->Decode({m_data, m_data, group, notice, 7, byAction, resolution, dwFlags});
        return *static_cast<Record*>(m_record.get());
    }

private:
    Value m_data;
    AnyRecord m_record;
};

template <class Record>
std::string Take(const EventCase& row)
{
    Notified notification;
    Value written;
    Write(written, notification.Take<Record>(row.code, row.data));
    return Difference(row, written);
}

}  // namespace kt::smartevents
