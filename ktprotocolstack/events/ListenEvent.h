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

    // Without `codesGiven` all events come; no more than 64 codes count.
    void SetListenInfo(const RequestInfo* info, int codesGiven, const int* codes, unsigned count);

    virtual const char* GetAttachMethod() const { return "eventManager.attach"; }
    char* Serialize(int* length) override;
    // 1: understood, 0: not. Without `jsonLength` the text goes on to its terminating 0. What events carry besides
    // their text follows it. When there is no memory for all events of a packet, none of them is taken.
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
