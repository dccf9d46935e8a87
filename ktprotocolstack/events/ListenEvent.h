// The subscription to a device's events. The same object opens the event manager, attaches, and decodes what then
// comes.
#pragma once

#include "ktprotocolstack/base/CRequest.h"

namespace kt::events {

constexpr uint32_t kOpenEventManager = 0x30002;  // requestType
constexpr uint32_t kAttachEvents = 0x30003;

class CReqListenEvent : public CRequest
{
public:
    CReqListenEvent();

    // With codesGiven 0 all events are subscribed to, else those of the first 64 codes.
    void SetListenInfo(const RequestInfo* info, int codesGiven, const int* codes, unsigned count);

    virtual const char* GetAttachMethod() const { return "eventManager.attach"; }
    char* Serialize(int* length) override;
    // 1: understood, 0: not. With jsonLength 0 the text ends at its terminating 0. The binary part of the events
    // follows the text. When there is no memory for all events of a packet, none of them is queued.
    virtual int DeserializeWithBinary(const char* buffer, int jsonLength, int binaryLength);

    // False when the event is not known, or wrong; `out` then has no record.
    static bool ParseEventItem(const Value& item, ResultItem* out, const char* binary, int binaryLength);
    static bool ParseEventItemText(const std::string& itemText, ResultItem* out, const char* binary, int binaryLength);

protected:
    int OnPacket(const char* text, int length) override;

private:
    bool TakePacket(const char* buffer, int jsonLength, int binaryLength);
    bool TakeNotification(const Value& message, const char* binary, int binaryLength);

    int32_t codesGiven = 0;
    int32_t codes[64]{};
    uint32_t codeCount = 0;
};

}  // namespace kt::events
