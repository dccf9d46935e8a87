// One RTP packet (RFC 3550). Set the header before the payload: the payload follows it.
#pragma once

#include <cstdint>
#include <memory>

namespace NET_TOOL {

class CRTPPacket
{
public:
    static constexpr int kHeaderLength = 12;

    explicit CRTPPacket(int size);  // without memory the packet stays empty
    CRTPPacket(const CRTPPacket&) = delete;
    CRTPPacket& operator=(const CRTPPacket&) = delete;

    // Fields that the packet does not hold are 0, and are not set.
    int GetVersion() const { return GetBits(0, 6, 2); }
    int GetPadding() const { return GetBits(0, 5, 1); }
    int GetExtension() const { return GetBits(0, 4, 1); }
    int GetCSRCCount() const { return GetBits(0, 0, 4); }
    int GetMarker() const { return GetBits(1, 7, 1); }
    int GetPayloadType() const { return GetBits(1, 0, 7); }
    int GetSequenceNumber() const { return Get(2, 2); }
    int GetTimestamp() const { return Get(4, 4); }
    int GetSSRC() const { return Get(8, 4); }
    int GetCSRC(int index) const { return HasCSRC(index) ? Get(kHeaderLength + 4 * index, 4) : 0; }

    void SetVersion(int value) { SetBits(0, 6, 2, value); }
    void SetPadding(int value) { SetBits(0, 5, 1, value); }
    void SetExtension(int value) { SetBits(0, 4, 1, value); }
    void SetCSRCCount(int value) { SetBits(0, 0, 4, value); }
    void SetMarker(int value) { SetBits(1, 7, 1, value); }
    void SetPayloadType(int value) { SetBits(1, 0, 7, value); }
    void SetSequenceNumber(int value) { Set(2, 2, value); }
    void SetTimestamp(int value) { Set(4, 4, value); }
    void SetSSRC(int value) { Set(8, 4, value); }
    void SetCSRC(int index, int value);

    int GetExtensionProfile() const { return GetExtension() ? Get(ExtensionOffset(), 2) : -1; }
    int GetExtensionLength() const { return GetExtension() ? Get(ExtensionOffset() + 2, 2) : 0; }  // in words
    const char* GetExtensionData() const;                                                          // null: none
    void SetExtensionProfile(int value);
    void SetExtensionLength(int value);
    void SetExtensionData(const char* data, int len);  // len: a multiple of 4

    int GetHeaderLength() const;
    int GetPacketLength() const { return m_length; }
    int GetPayloadLength() const;  // with the padding
    const char* GetPacket() const { return m_buffer.get(); }
    const char* GetPayload() const { return m_buffer.get() + GetHeaderLength(); }

    void SetPayload(const char* data, int len);      // null: only makes room. Nothing happens when it doesn't fit
    int SetPacket(const char* data, int len);        // 1, or 0: not a packet, or too long
    std::unique_ptr<char[]> DetachBuffer(int* len);  // the packet is empty then

private:
    uint32_t Get(int offset, int bytes) const;
    void Set(int offset, int bytes, uint32_t value);
    int GetBits(int offset, int shift, int count) const { return int(Get(offset, 1) >> shift & ((1u << count) - 1)); }
    void SetBits(int offset, int shift, int count, int value);
    bool HasCSRC(int index) const { return index >= 0 && index < GetCSRCCount(); }
    int ExtensionOffset() const { return kHeaderLength + 4 * GetCSRCCount(); }

    std::unique_ptr<char[]> m_buffer;
    int m_length = 0;
    int m_capacity = 0;
};

}  // namespace NET_TOOL
