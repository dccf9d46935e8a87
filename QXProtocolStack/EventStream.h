// The events that a device sends to a subscription.
#pragma once

#include <vector>

#include "Json/Reader.h"
#include "QXProtocolStack/Request.h"
#include "Utils/EventRow.h"
#include "api/QorlixEvents.h"

namespace QX_QORLIX {

// An event as the application's callback receives it. It owns what pData points to.
struct EventStreamRecord : QX_EventStreamRecord
{
    EventStreamRecord() : QX_EventStreamRecord{sizeof(QX_EventStreamRecord)} {}
    EventStreamRecord(EventStreamRecord&&) = default;
    ~EventStreamRecord() { Release(); }

    void Release();  // of the data

    AnyRecord data;
    uint32_t nNumber = 0;  // of an event that is known by its number
};

bool IsHandledEventCode(const char* code);

// Decodes the event's "Data" by the event's name, with the index and action that the record holds. False: the event is
// not known, there is no data, or no memory for its record.
bool ParseEventData(const char* code, const Value& data, EventStreamRecord* record, const char* binary, int binaryLen);

// Reads the message "client.notifyEventStream", one event after the other. The buffer must outlive it.
class EventReader
{
public:
    EventReader(const char* buffer, int jsonLen, int binaryLen);

    bool IsValid() const { return m_events != nullptr; }
    bool Next(EventStreamRecord& record);                  // false: there are no further ones
    const char* LastUnknown() const { return m_unknown; }  // an event that was left out; null: none

private:
    Document m_message;
    const Value* m_events = nullptr;
    unsigned m_next = 0;
    const char* m_unknown = nullptr;
    const char* m_binary = nullptr;
    const int m_binaryLen;
};

// The same message, which is only received, with all its events at once.
class CReqEventNotifyServerToClient : public IPDU
{
public:
    CReqEventNotifyServerToClient() : IPDU("client.notifyEventStream") {}

    char* Serialize(int* outLen) override;
    int DeserializeWithBinary(const char* buffer, int jsonLen, int binaryLen) override;

    std::vector<EventStreamRecord>& GetEventList() { return m_events; }  // in the device's order, to be moved out

private:
    std::vector<EventStreamRecord> m_events;
};

}  // namespace QX_QORLIX
