// The events of the catalogue's stream. One row an event, one file a family; how to add one: docs/adding-a-service.md.
//
//     static constexpr EventRow kRows[] = {EventOf<LockModeEventInfo>("LockMode"),
//                                          EventOf<AlarmLocalEventInfo, &TakeHandler>("AlarmLocal")};
//     const std::span<const EventRow> kAccessEvents = kRows;
#pragma once

#include <span>

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::events {

enum EventAction : uint8_t
{
    Pulse,
    Start,
    Stop,
    State,
};

// The event in hand. Besides szName, dwEventID and dbPTS it fills these members where a record has them:
//     nChannelID   -1                             nAction      EventAction
//     nIndex       the event's "Index"            bStarted     1 for "Start", else 0
//     stuUTC       any time record                bNotStarted  0 for "Start", else 1
//     bRealUTC     1 when there is a stuRealUTC   nStartStop   0 for "Start", 1 for "Stop", else -1
struct StreamItem
{
    const Value& data;   // its "Data"
    const Value& event;  // all of it
    int32_t nCode;
    int32_t nIndex;
    EventAction emAction;
    const char* pBinary;
    int nBinaryLen;

    template <class Record>
    void Fill(Record& record) const
    {
        if constexpr (requires { record.nChannelID; }) record.nChannelID = -1;
        if constexpr (requires { record.nIndex; }) record.nIndex = nIndex;
        if constexpr (requires { record.nAction; }) record.nAction = emAction;
        if constexpr (requires { record.bStarted; }) record.bStarted = emAction == Start;
        if constexpr (requires { record.bNotStarted; }) record.bNotStarted = emAction != Start;
        if constexpr (requires { record.nStartStop; })
            record.nStartStop = emAction == Start ? 0 : emAction == Stop ? 1 : -1;
        if constexpr (requires { record.stuUTC; }) FillTime("UTC", record.stuUTC);
        if constexpr (requires { record.bRealUTC; }) record.bRealUTC = !data["RealUTC"].isNull();
        if constexpr (requires { record.stuRealUTC; }) {
            if (!data["RealUTC"].isNull()) FillTime("RealUTC", record.stuRealUTC);
        }
    }

    void FillTime(const char* key, const AnyTime& time) const;
};

using EventRow = EventRowOf<StreamItem>;

// Some events have records of several formats; the one in use is chosen here, from any thread.
struct EventRecordFormat
{
    uint32_t dwSize = sizeof(EventRecordFormat);
    int32_t nCode;
    int32_t nFormat;
};
void SetEventRecordFormat(const EventRecordFormat& entry);
int32_t GetEventRecordFormat(int32_t code);  // 0: none was chosen

// Each file of events; named here and in ListenEvent.cpp.
extern const std::span<const EventRow> kAccessEvents;
extern const std::span<const EventRow> kArmingEvents;
extern const std::span<const EventRow> kDetectionEvents;
extern const std::span<const EventRow> kDeviceStateEvents;
extern const std::span<const EventRow> kDoorEvents;
extern const std::span<const EventRow> kFireEvents;
extern const std::span<const EventRow> kInspectionEvents;
extern const std::span<const EventRow> kJunctionEvents;
extern const std::span<const EventRow> kNetworkEvents;
extern const std::span<const EventRow> kPanelEvents;
extern const std::span<const EventRow> kPeopleEvents;
extern const std::span<const EventRow> kPeripheralEvents;
extern const std::span<const EventRow> kRoadEvents;
extern const std::span<const EventRow> kRobotEvents;
extern const std::span<const EventRow> kSecurityEvents;
extern const std::span<const EventRow> kSensorEvents;
extern const std::span<const EventRow> kSignalEvents;
extern const std::span<const EventRow> kSiteEvents;
extern const std::span<const EventRow> kStorageEvents;
extern const std::span<const EventRow> kSystemEvents;
extern const std::span<const EventRow> kTrafficEvents;
extern const std::span<const EventRow> kTrafficFlowEvents;
extern const std::span<const EventRow> kTransitEvents;
extern const std::span<const EventRow> kVehicleEvents;
extern const std::span<const EventRow> kWifiEvents;

std::span<const std::span<const EventRow>> AllEvents();

}  // namespace kt::events
