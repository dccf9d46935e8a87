// The events of the stream, by the kind of device that sends them.
#pragma once

#include <span>

#include "Utils/EventRow.h"
#include "Utils/Time.h"
#include "api/QorlixEvents.h"

namespace QX_QORLIX {

using namespace Qorlix::Json;
using namespace Qorlix::Utils;

// The event in hand. Its Fill sets nIndex, emAction (QX_ALARM_ACTION_...), stuUTC, bRealUTC and stuRealUTC.
struct StreamItem
{
    const Value& data;
    int32_t nIndex;
    int32_t emAction;  // QX_EVENT_ACTION_...
    const char* pBinary;
    int nBinaryLen;

    template <class Record>
    void Fill(Record& record) const
    {
        if constexpr (requires { record.nIndex; }) record.nIndex = nIndex;
        if constexpr (requires { record.emAction; }) record.emAction = GetAlarmAction();
        if constexpr (requires { record.stuUTC; }) FillTime(record.stuUTC);
        if constexpr (requires { record.bRealUTC; }) record.bRealUTC = FillRealTime(record.stuRealUTC);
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
