// The notifications of events with pictures: a text, and behind it the pictures, which may be encrypted. One object
// decodes one notification after another; whoever owns it takes the events with TakeResults.
#pragma once

#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

constexpr uint32_t kRealPicture = 0xB0002;  // requestType

class CReqRealPicture : public CRequest
{
public:
    CReqRealPicture();

    char* Serialize(int*) override { return nullptr; }   // devices send these unasked
    int ParseEventAnswer(const char* text, int length);  // an answer that brings events without pictures
    void ParseEvents(const Value& events);               // the events of such an answer

    // The record of an event that a device was asked for: 0 or an error code. Some types only.
    static uint32_t ParseLastEvent(const Value& event, uint32_t requestedType, AnyRecord* record);

    // The pictures; they must stay while the notification is decoded.
    void SetBinaryLength(int32_t length) { m_binaryLength = length; }
    void SetBinaryData(const uint8_t* data) { m_binary = data; }
    // Of encrypted notifications: where the offsets of their pictures lie.
    const std::string& GetDecryptedData() const { return m_decrypted; }

    // What the last notification said of itself.
    int32_t nChannel = -1;
    int32_t emTransfer = -1;  // 0: live, 1: kept while offline, 2: the last of these, 3: broken off
    UIntPair stuPicID{};
    BOOL bAck = 0;
    char szEventUUID[40]{};
    bool bWholeText = false;  // set it when the notification is not wrapped in "params"

protected:
    // 1: understood, 0: not. The text ends after `length` bytes, or where there is a 0.
    int OnPacket(const char* text, int length) override;

private:
    struct Whole;

    bool ReadText(const char* text, int length, Value* root) const;
    void ParseNotification(const Value& info);
    void DecryptPictures(Whole& whole, const PictureEncryptInfo& encryption);
    void DispatchEvents(const Value& events, const Whole& whole);

    int32_t m_binaryLength = 0;
    const uint8_t* m_binary = nullptr;
    std::string m_decrypted;
};

// Events may have records of several formats; only face recognition does: 1 stands for the one with its candidates on
// the heap. From any thread.
struct EventRecordVariant
{
    int32_t nCode;
    int32_t nVariant;
};
void SetEventRecordVariant(const EventRecordVariant& entry);
int32_t GetEventRecordVariant(int32_t code);  // 0: none was chosen

}  // namespace kt::smartevents
