// The events of the catalogue's stream: one row per event, one file per family. To add one: docs/adding-a-service.md.
//
//     static constexpr EventRow kRows[] = {EventOf<LockModeEventInfo>("LockMode"),
//                                          EventOf<AlarmLocalEventInfo, &TakeHandler>("AlarmLocal")};
//     const std::span<const EventRow> kAccessEvents = kRows;
#pragma once

#include <span>

#include "Utils/EventNameTables.h"
#include "Utils/EventRow.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// The event that is being decoded.
struct StreamItem
{
    const Value& data;   // its "Data"
    const Value& event;  // all of it
    int32_t nCode;
    int32_t nIndex;
    EventAction emAction;
    const char* pBinary;
    int nBinaryLen;

    static constexpr uint32_t NumberOf(const char* name)
    {
        return EventNameTables::FindNumber(EventNameTables::kAlarmRows, name);
    }

    // Fills the bases of StreamEvent.h that the record has.
    template <class Record>
    void Fill(Record& record) const
    {
        FillBases<WithAction, WithActionByte, WithStarted, WithNotStarted, WithStopped, WithStartStop, WithIndex,
                  WithChannel, WithTime, WithDateTime, RealTime, WithEventID, WithSignedEventID, WithPts>(&record);
        FillName(&record);
    }

private:
    template <class... Bases, class Record>
    void FillBases(Record* record) const
    {
        (FillBase(static_cast<std::conditional_t<std::is_base_of_v<Bases, Record>, Bases, void>*>(record)), ...);
    }
    void FillBase(void*) const {}
    void FillBase(WithAction* base) const { base->nAction = emAction; }
    void FillBase(WithActionByte* base) const { base->nAction = uint8_t(emAction); }
    void FillBase(WithStarted* base) const { base->bStarted = emAction == Start; }
    void FillBase(WithNotStarted* base) const { base->bNotStarted = emAction != Start; }
    void FillBase(WithStopped* base) const { base->bStopped = emAction == Stop; }
    void FillBase(WithStartStop* base) const { base->nStartStop = emAction == Start ? 0 : emAction == Stop ? 1 : -1; }
    void FillBase(WithIndex* base) const { base->nIndex = nIndex; }
    void FillBase(WithChannel* base) const { base->nChannelID = -1; }
    void FillBase(WithTime* base) const { FillTime("UTC", base->stuUTC); }
    void FillBase(WithDateTime* base) const { FillTime("UTC", base->stuUTC); }
    void FillBase(RealTime* base) const;
    void FillBase(WithEventID* base) const { base->dwEventID = data["EventID"].asUInt(); }
    void FillBase(WithSignedEventID* base) const { base->dwEventID = data["EventID"].asInt(); }
    void FillBase(WithPts* base) const { base->dbPTS = data["PTS"].asDouble(); }

    void FillName(void*) const {}
    template <size_t size>
    void FillName(WithName<size>* base) const
    {
        Read(data["Name"], base->szName);
    }

    void FillTime(const char* key, const AnyTime& time) const;
};

using EventRow = EventRowOf<StreamItem>;

// Some events have records of several formats; this chooses the one to use. It can be called from any thread.
struct EventRecordFormat
{
    uint32_t dwSize = sizeof(EventRecordFormat);
    int32_t nCode;
    int32_t nFormat;
};
void SetEventRecordFormat(const EventRecordFormat& entry);
int32_t GetEventRecordFormat(int32_t code);  // 0: none was chosen

// The rows of each file. A new file must be named here and in ListenEvent.cpp.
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
