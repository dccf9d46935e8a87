#include "frontend/Net/RTPUDPClient.h"

#include <algorithm>
#include <cstring>

#include "Utils/Log.h"

namespace QX_QORLIX {

static constexpr unsigned kReceiveSize = 102400;
static constexpr int kHeaderLength = 12;
static constexpr int kLargestPacket = 51200;

CRTPUDPClient::CRTPUDPClient(NET_TOOL::TPEngine* engine) : TPUDPClient(engine, kReceiveSize, this) {}

int CRTPUDPClient::CreateRecvBuf(unsigned size)
{
    if (size == 0 || !m_buffer.empty()) return -1;
    m_buffer.resize(std::min(size, kReceiveSize));
    return 1;
}

int CRTPUDPClient::OnData(long, int, char* buf, int len)
{
    if (len <= kHeaderLength || m_buffer.empty()) return 0;
    if (m_fill + len > m_buffer.size()) {
        LOG_ERROR("Insuffient memory to save buffer, write:%d, Read:%d, bodylen:%d, BufferSize:%d", int(m_fill), 0, len,
                  int(m_buffer.size()));
        m_fill = 0;  // the stream that the first packet belongs to has ended
        return 0;
    }
    const size_t searched = m_fill - std::min(m_fill, size_t{kHeaderLength});
    std::memcpy(m_buffer.data() + m_fill, buf, len);
    m_fill += len;

    size_t begin = 0;
    for (int end; (end = FindPacketEnd(begin, std::max(begin + 1, searched))) != 0; begin = end) {
        if (end < 0) {
            m_fill = 0;
            return 0;
        }
        if (m_handler) m_handler(m_buffer.data() + begin, int(end - begin));
    }
    std::memmove(m_buffer.data(), m_buffer.data() + begin, m_fill - begin);
    m_fill -= begin;
    return 0;
}

// A packet ends where the next one of the same source begins. 0: that has not arrived; -1: this is no packet.
int CRTPUDPClient::FindPacketEnd(size_t begin, size_t from) const
{
    if (m_fill - begin < kHeaderLength) return 0;
    const unsigned char* const packet = m_buffer.data() + begin;
    const int type = packet[1] & 0x7f;
    if (packet[0] != 0x80 || (type != 96 && type != 97)) return LOG_FAIL(-1, "Receive packet is not RTP packet");
    for (size_t next = from; next + kHeaderLength < m_fill; ++next) {
        if (m_buffer[next] != 0x80 || std::memcmp(&m_buffer[next + 8], packet + 8, 4) != 0) continue;
        const int length = int(next - begin);
        if (length < kLargestPacket) return int(next);
        return LOG_FAIL(-1, "Receive packet length[%d]is longer than max packet size[%d]", length, kLargestPacket);
    }
    return 0;
}

}  // namespace QX_QORLIX
