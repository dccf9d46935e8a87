/*
 * Reads and writes the fields of an RTP packet in place, in one buffer of fixed capacity. The
 * accessors go through Get and Set, which check the capacity and convert from and to network byte
 * order. The payload's place is worked out from the CSRC count and the extension each time, so a
 * change to either moves it.
 */
#include "TPLayer/RTPPacket.h"

#include <algorithm>
#include <cstring>
#include <new>
#include <utility>

namespace NET_TOOL {

CRTPPacket::CRTPPacket(int size)
{
    if (size < kHeaderLength) return;
    // Zeroed, so the fields that nobody sets read as 0.
    m_buffer.reset(new (std::nothrow) char[size]());
    if (!m_buffer) return;
    m_capacity = size;
    m_length = kHeaderLength;
    SetVersion(2);
}

uint32_t CRTPPacket::Get(int offset, int bytes) const
{
    if (offset + bytes > m_capacity) return 0;
    uint32_t value = 0;
    // Most significant byte first: 0x12, 0x34 gives 0x1234. The cast stops bytes from 0x80 up from
    // being sign-extended.
    for (int i = 0; i < bytes; ++i) value = value << 8 | static_cast<unsigned char>(m_buffer[offset + i]);
    return value;
}

void CRTPPacket::Set(int offset, int bytes, uint32_t value)
{
    if (offset + bytes > m_capacity) return;
    for (int i = bytes; i-- > 0; value >>= 8) m_buffer[offset + i] = static_cast<char>(value);
}

void CRTPPacket::SetBits(int offset, int shift, int count, int value)
{
    // Version 2 at shift 6 has the mask 0xc0 and becomes 0x80. Bits of a value that is too large
    // are cut off and don't reach the neighbouring fields.
    const uint32_t mask = ((1u << count) - 1) << shift;
    Set(offset, 1, (Get(offset, 1) & ~mask) | (uint32_t(value) << shift & mask));
}

void CRTPPacket::SetCSRC(int index, int value)
{
    // SetCSRCCount must come first, as an index beyond the count is ignored.
    if (HasCSRC(index)) Set(kHeaderLength + 4 * index, 4, value);
}

const char* CRTPPacket::GetExtensionData() const
{
    return GetExtension() ? m_buffer.get() + ExtensionOffset() + 4 : nullptr;
}

void CRTPPacket::SetExtensionProfile(int value)
{
    if (GetExtension()) Set(ExtensionOffset(), 2, value);
}

void CRTPPacket::SetExtensionLength(int value)
{
    if (GetExtension()) Set(ExtensionOffset() + 2, 2, value);
}

void CRTPPacket::SetExtensionData(const char* data, int len)
{
    const int offset = ExtensionOffset() + 4;
    if (!GetExtension() || !data || len < 0 || len % 4 != 0 || len > m_capacity - offset) return;
    std::memcpy(m_buffer.get() + offset, data, len);
    // Counted in words of four bytes: 8 bytes are stored as 2.
    SetExtensionLength(len / 4);
}

int CRTPPacket::GetHeaderLength() const
{
    // Two CSRCs and an extension of three words give 12 + 8 + 4 + 12 = 36.
    return ExtensionOffset() + (GetExtension() ? 4 + 4 * GetExtensionLength() : 0);
}

int CRTPPacket::GetPayloadLength() const
{
    return std::max(0, m_length - GetHeaderLength());
}

void CRTPPacket::SetPayload(const char* data, int len)
{
    const int header = GetHeaderLength();
    if (len < 0 || len > m_capacity - header) return;
    if (data) std::memcpy(m_buffer.get() + header, data, len);
    m_length = header + len;
}

// The bytes are copied before they are judged, so after a 0 from the last check the packet holds
// the refused data. 12 bytes that announce one CSRC are refused, since the header would need 16.
int CRTPPacket::SetPacket(const char* data, int len)
{
    if (!data || len < kHeaderLength || len > m_capacity) return 0;
    std::memcpy(m_buffer.get(), data, len);
    m_length = len;
    // First: is the extension's length field inside this packet? Behind it stand bytes of an earlier one.
    return ExtensionOffset() + 4 * GetExtension() <= len && GetHeaderLength() <= len;
}

std::unique_ptr<char[]> CRTPPacket::DetachBuffer(int* len)
{
    *len = std::exchange(m_length, 0);
    // With no capacity, Get returns 0 and Set does nothing, so the accessors don't touch the
    // missing buffer.
    m_capacity = 0;
    return std::move(m_buffer);
}

}  // namespace NET_TOOL
