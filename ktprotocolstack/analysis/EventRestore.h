// Makes the device send again the events that a client has missed.
#pragma once

#include "ktprotocolstack/events/ListenEvent.h"

namespace kt::analysis {

struct EventRestoreAckInput
{
    char szUUID[36];
    uint32_t nACK;
};
void Fields(Io& io, EventRestoreAckInput& input);

struct EventRestoreAttachInput
{
    uint32_t dwSize = sizeof(EventRestoreAttachInput);
    char szUUID[36];
};
void Fields(Io& io, EventRestoreAttachInput& input);

// TakeResults gives the events, like those that come live.
class CReqEventRestoreAttach : public events::CReqListenEvent
{
public:
    static constexpr int kNoMemory = int(0x90000002);

    CReqEventRestoreAttach() { noMemoryStatus = kNoMemory; }

    EventRestoreAttachInput in{};

    uint32_t GetSID() const { return m_sid; }
    const char* GetAttachMethod() const override { return "EventRestore.attach"; }
    static const char* GetNotifyMethod() { return "client.notifyEventRestore"; }

    char* Serialize(int* length) override;
    // 0 or an error code, unlike the base. An event that is not known is no error.
    int DeserializeWithBinary(const char* text, int jsonLength, int binaryLength) override;

private:
    int TakePacket(const Value& packet, const char* binary, int binaryLength);

    uint32_t m_sid = 0;
};

class CReqEventRestoreDetach
    : public Request<"EventRestore.detach", EventRestoreAttachInput, None, Answer::Result, ObjectNever>
{
protected:
    bool PackParams(Value& root) override;
};

using CReqEventRestoreAck = Request<"EventRestore.ackEvent", EventRestoreAckInput, None, Answer::Result>;

}  // namespace kt::analysis
