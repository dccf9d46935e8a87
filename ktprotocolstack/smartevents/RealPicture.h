// The notifications of events with pictures: a text, and behind it the pictures, which may be encrypted. One object
// decodes one notification after another; whoever owns it takes the events with TakeResults.
#pragma once

#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

constexpr uint32_t kRealPicture = 0xB0002;  // requestType

// Where the pictures of an event lie; every item that the decoder queues has one, in `pictures`.
struct PictureSource
{
    PictureEncryptInfo stuEncryption;  // all 0 when the notification has none
    bool bDecrypted;                   // offsets address `decrypted`; false: the binary part of the notification
    std::string decrypted;
};

class CReqRealPicture : public CRequest
{
public:
    CReqRealPicture();

    char* Serialize(int*) override { return nullptr; }  // devices send these unasked
    // Reads an answer with events that have no pictures, or only its events. 0 and false: nothing is queued.
    int ParseEventAnswer(const char* text, int length);
    bool ParseEvents(const Value& events);

    static bool IsEventWithoutData(uint32_t code);  // it may come without "Data"

    // The record of an event that a device was asked for: 0 or an error code. Some types only.
    static uint32_t ParseLastEvent(const Value& event, uint32_t requestedType, AnyRecord* record);

    // The pictures. The data must stay valid while the notification is decoded. Those that lie outside have length 0;
    // when no length is set, compare their places with it.
    void SetBinaryLength(int32_t length) { m_binaryLength = length; }
    void SetBinaryData(const uint8_t* data) { m_binary = data; }
    // The pictures of the last notification when it was encrypted, else nothing.
    const std::string& GetDecryptedData() const { return m_pictures->decrypted; }

    // From the last notification.
    int32_t nChannel = -1;
    TransferMode emTransfer = -1;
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
    void DropPicturesOutside(Whole& whole, Value& events) const;
    void DecryptPictures(Whole& whole, Value& events);
    void DispatchEvents(const Value& events, const Whole& whole);

    int32_t m_binaryLength = 0;
    const uint8_t* m_binary = nullptr;
    std::shared_ptr<const PictureSource> m_pictures = std::make_shared<PictureSource>();
};

// Chooses the record of an event that has several. Only face recognition does: with variant 1 its candidates are on the
// heap. It can be called from any thread.
struct EventRecordVariant
{
    int32_t nCode;
    int32_t nVariant;
};
void SetEventRecordVariant(const EventRecordVariant& entry);
int32_t GetEventRecordVariant(int32_t code);  // 0: none was chosen

}  // namespace kt::smartevents
