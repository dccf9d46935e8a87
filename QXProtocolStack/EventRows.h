// The events of the stream, by the kind of device that sends them.
#pragma once

#include <span>

#include "Utils/EventRow.h"
#include "Utils/Time.h"
#include "api/QorlixEvents.h"

namespace QX_QORLIX {

using namespace Qorlix::Json;
using namespace Qorlix::Utils;

// Members that many events have. A row names those that its record has: Event<&ParseHangupInfo>("Hangup", kUtc).
enum SharedMember : unsigned
{
    kName = 1,      // szName
    kEventID = 2,   // dwEventID
    kPts = 4,       // dbPTS
    kIndex = 8,     // nIndex
    kAction = 16,   // emAction
    kUtc = 32,      // stuUTC
    kRealUtc = 64,  // bRealUTC and stuRealUTC
};

struct EventItem
{
    const Value& data;

    template <class Record>
    static constexpr unsigned SharedOf()
    {
        unsigned shared = 0;
        if constexpr (requires { &Record::szName; }) shared |= kName;
        if constexpr (requires { &Record::dwEventID; }) shared |= kEventID;
        if constexpr (requires { &Record::dbPTS; }) shared |= kPts;
        if constexpr (requires { &Record::nIndex; }) shared |= kIndex;
        if constexpr (requires { &Record::emAction; }) shared |= kAction;
        if constexpr (requires { &Record::stuUTC; }) shared |= kUtc;
        if constexpr (requires { &Record::bRealUTC; }) shared |= kRealUtc;
        return shared;
    }
    template <class Record>
    static constexpr bool Has(SharedMember member)
    {
        return SharedOf<Record>() & member;
    }

    template <class Record>
    void FillFromData(Record& record) const
    {
        if constexpr (Has<Record>(kName)) Read(data["Name"], record.szName);
        if constexpr (Has<Record>(kEventID)) Read(data["EventID"], record.dwEventID);
        if constexpr (Has<Record>(kPts)) Read(data["PTS"], record.dbPTS);
    }
};

// The event that is being read. A record's emAction is a QX_ALARM_ACTION_…
struct StreamItem : EventItem
{
    int32_t nIndex;
    int32_t emAction;  // QX_EVENT_ACTION_...
    const char* pBinary;
    int nBinaryLen;

    template <class Record>
    void Fill(Record& record) const
    {
        FillFromData(record);
        if constexpr (Has<Record>(kIndex)) record.nIndex = nIndex;
        if constexpr (Has<Record>(kAction)) record.emAction = GetAlarmAction();
        if constexpr (Has<Record>(kUtc)) FillTime(record.stuUTC);
        if constexpr (Has<Record>(kRealUtc)) record.bRealUTC = FillRealTime(record.stuRealUTC);
    }

    int GetAlarmAction() const
    {
        if (emAction == QX_EVENT_ACTION_START) return QX_ALARM_ACTION_START;
        return emAction == QX_EVENT_ACTION_STOP ? QX_ALARM_ACTION_STOP : QX_ALARM_ACTION_PULSE;
    }

    // Without a time a QX_TimeInfo is 1970, the others stay empty.
    void FillTime(QX_TimeInfo& time) const;
    void FillTime(QX_DateTimeEx& time) const;
    void FillTime(QX_NetTime& time) const;
    bool FillRealTime(QX_TimeInfo& time) const;
    bool FillRealTime(QX_DateTimeEx& time) const;
};

using EventRow = EventRowOf<StreamItem>;

extern const std::span<const EventRow> kDeviceEvents;
extern const std::span<const EventRow> kPanelEvents;
extern const std::span<const EventRow> kAccessEvents;
extern const std::span<const EventRow> kIntercomEvents;

constexpr const char* kTriggerModes[] = {"", "Net", "Keyboard", "RemoteControl"};

int32_t ReadEventIndex(const Value& index);  // 0 unless it is an integer

}  // namespace QX_QORLIX
