#include "frontend/Net/RTPUDPClient.h"

#include <algorithm>
#include <cstring>
#include <utility>

#include "Utils/Log.h"

namespace QX_QORLIX {

static constexpr unsigned kReceiveSize = 102400;
static constexpr int kHeaderLength = 12;
static constexpr int kLargestPacket = 51200;

static bool BeginsPacket(const unsigned char* bytes)
{
    const int type = bytes[1] & 0x7f;
    return bytes[0] == 0x80 && (type == 96 || type == 97);
}

static bool IsSameSource(const unsigned char* packet, const unsigned char* other)
{
    return std::memcmp(packet + 8, other + 8, 4) == 0;
}

CRTPUDPClient::CRTPUDPClient(NET_TOOL::TPEngine* engine) : TPUDPClient(engine, kReceiveSize, this) {}

int CRTPUDPClient::CreateRecvBuf(unsigned size)
{
    if (size == 0 || !m_buffer.empty()) return -1;
    m_buffer.resize(std::min(size, kReceiveSize));
    return 1;
}

void CRTPUDPClient::SetCallbacks(PacketHandler primary, PacketHandler secondary)
{
    m_primary = std::move(primary);
    m_secondary = std::move(secondary);
}

int CRTPUDPClient::OnData(long, int, char* buf, int len)
{
    Append(buf, len);
    for (Packet packet; !(packet = Cut()).empty();) Deliver(packet.data(), packet.size());
    return 0;
}

int CRTPUDPClient::ReceiveOrdered(char* buffer, unsigned bufferLength)
{
    const Packet packet = Cut();
    if (packet.empty()) return -1;
    if (packet.size() >= bufferLength) {
        Empty();
        return LOG_FAIL(-1, "Receive packet length[%u]is longer than SDK buffer length[%u]", unsigned(packet.size()),
                        bufferLength);
    }
    std::memcpy(buffer, packet.data(), packet.size());
    const auto sequence = uint16_t(packet[2] << 8 | packet[3]);
    InsertReorderPacket(std::make_unique<NET_TOOL::CUdpRecvPacket>(buffer, packet.size(), sequence), m_reorder);
    if (sequence != m_reorder.expected)
        LOG_ERROR("error packet index. recvIndex=%d, needIndex=%d", sequence, m_reorder.expected);
    while (const auto due = PopOrderedPacket(m_reorder)) Deliver(due->data.data(), due->data.size());
    return 0;
}

void CRTPUDPClient::Deliver(const void* packet, size_t length) const
{
    for (const PacketHandler* handler : {&m_secondary, &m_primary})
        if (*handler) (*handler)(static_cast<const unsigned char*>(packet), int(length));
}

void CRTPUDPClient::Append(const char* datagram, int length)
{
    if (length <= kHeaderLength || m_buffer.empty()) return;
    if (m_fill - m_read + length > m_buffer.size()) {
        LOG_ERROR("Insuffient memory to save buffer, write:%d, Read:%d, bodylen:%d, BufferSize:%d", int(m_fill),
                  int(m_read), length, int(m_buffer.size()));
        return Empty();  // the stream that the first packet belongs to has ended
    }
    if (m_fill + length > m_buffer.size()) {
        std::memmove(m_buffer.data(), m_buffer.data() + m_read, m_fill - m_read);
        m_fill -= m_read;
        if (m_other != 0) m_other -= m_read;
        m_searched -= std::exchange(m_read, 0);
    }
    std::memcpy(m_buffer.data() + m_fill, datagram, length);
    LookAtSource(m_fill);
    m_fill += length;
}

// Other packets may come in between; two in a row mean that the source has changed.
void CRTPUDPClient::LookAtSource(size_t begin)
{
    const unsigned char* const packet = m_buffer.data() + begin;
    if (begin == m_read || m_hasChanged || !BeginsPacket(packet)) return;
    if (IsSameSource(packet, m_buffer.data() + m_read))
        m_other = 0;
    else if (m_other != 0 && IsSameSource(packet, m_buffer.data() + m_other))
        m_hasChanged = true;
    else
        m_other = begin;
}

// A packet ends where the next one of the same source begins, or where another source takes over.
CRTPUDPClient::Packet CRTPUDPClient::Cut()
{
    if (m_fill - m_read < kHeaderLength) return {};
    const unsigned char* const packet = m_buffer.data() + m_read;
    if (!BeginsPacket(packet)) {
        Empty();
        return LOG_FAIL(Packet(), "Receive packet is not RTP packet");
    }
    m_searched = std::max(m_searched, m_read + kHeaderLength);
    const auto isNext = [&](size_t at) { return m_buffer[at] == 0x80 && IsSameSource(&m_buffer[at], packet); };
    while (m_searched + kHeaderLength < m_fill && !isNext(m_searched)) ++m_searched;
    if (m_searched + kHeaderLength >= m_fill) {
        if (!m_hasChanged) return {};
        m_searched = m_other;
    }
    if (m_other <= m_searched) {
        m_other = 0;
        m_hasChanged = false;
    }
    const int length = int(m_searched - std::exchange(m_read, m_searched));
    if (length < kLargestPacket) return {packet, size_t(length)};
    Empty();
    return LOG_FAIL(Packet(), "Receive packet length[%d]is longer than max packet size[%d]", length, kLargestPacket);
}

}  // namespace QX_QORLIX
