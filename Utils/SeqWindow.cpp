#include "Utils/SeqWindow.h"

#include <algorithm>

namespace KTTools {

bool CSeqNum::IsWrapped(CSeqNum other) const
{
    auto [smaller, larger] = std::minmax(m_value, other.m_value);
    return larger - smaller > MAX_SEQ - WRAP_WINDOW;
}

uint32_t CSeqNum::Distance(CSeqNum other) const
{
    auto [smaller, larger] = std::minmax(m_value, other.m_value);
    return IsWrapped(other) ? MAX_SEQ + 1 - (larger - smaller) : larger - smaller;
}

CSeqNum& CSeqNum::operator++()
{
    return *this = *this + 1;
}

CSeqNum& CSeqNum::operator--()
{
    return *this = *this - 1;
}

CSeqNum CSeqNum::operator+(int n) const
{
    uint32_t sum = m_value + n;
    return static_cast<uint32_t>(n) > MAX_SEQ - m_value ? sum - (MAX_SEQ + 1) : sum;
}

CSeqNum CSeqNum::operator-(int n) const
{
    uint32_t difference = m_value - n;
    return m_value < static_cast<uint32_t>(n) ? difference + MAX_SEQ + 1 : difference;
}

void CSeqRangeList::Add(CSeqNum number)
{
    if (number.IsInvalid()) return;
    if (!m_ends.empty() && m_ends.back() + 1 == number) {
        m_ends.back() = number;
    } else {
        m_ends.insert(m_ends.end(), 2, number);
    }
}

bool CSeqPacketQueue::Insert(std::unique_ptr<CSeqPacket>&& packet)
{
    if (!packet || !packet->IsValid() || packet->seq.IsInvalid()) return false;
    std::lock_guard lock(m_mutex);
    auto place = m_packets.end();
    if (m_last.IsInvalid() || packet->seq > m_last) {
        m_last = packet->seq;
    } else {
        for (; place != m_packets.begin(); --place) {
            CSeqNum older = (*std::prev(place))->seq;
            if (packet->seq == older) return false;
            if (packet->seq > older) break;
        }
    }
    m_packets.insert(place, std::move(packet));
    return true;
}

std::unique_ptr<CSeqPacket> CSeqPacketQueue::PopFront()
{
    std::lock_guard lock(m_mutex);
    if (m_packets.empty()) return nullptr;
    std::unique_ptr<CSeqPacket> packet = std::move(m_packets.front());
    m_packets.pop_front();
    return packet;
}

void CSeqPacketQueue::RemoveUpTo(CSeqNum number)
{
    std::lock_guard lock(m_mutex);
    if (number.IsInvalid()) return;
    while (!m_packets.empty() && m_packets.front()->seq <= number) m_packets.pop_front();
}

void CSeqPacketQueue::Acknowledge(CSeqNum number)
{
    std::lock_guard lock(m_mutex);
    SetLastSeq(number);
    RemoveUpTo(number);
}

void CSeqPacketQueue::Clear()
{
    std::lock_guard lock(m_mutex);
    m_packets.clear();
    m_last = {};
}

CSeqNum CSeqPacketQueue::GetFrontSeq() const
{
    std::lock_guard lock(m_mutex);
    return m_packets.empty() ? CSeqNum() : m_packets.front()->seq;
}

CSeqNum CSeqPacketQueue::GetLastSeq() const
{
    std::lock_guard lock(m_mutex);
    return m_last;
}

void CSeqPacketQueue::SetLastSeq(CSeqNum number)
{
    std::lock_guard lock(m_mutex);
    if (!number.IsInvalid() && (m_last.IsInvalid() || number > m_last)) m_last = number;
}

size_t CSeqPacketQueue::GetCount() const
{
    std::lock_guard lock(m_mutex);
    return m_packets.size();
}

bool CSeqWindow::Insert(std::unique_ptr<CSeqPacket>&& packet)
{
    if (!packet || !packet->IsValid() || packet->seq.IsInvalid()) return false;
    std::lock_guard lock(m_mutex);
    CSeqNum number = packet->seq;
    if (!m_expected.IsInvalid() && number < m_expected) return false;
    CSeqNum last = m_queue.GetLastSeq();
    if (!last.IsInvalid() && number > last && static_cast<int>(number.Distance(last)) > m_limits.nMaxJump) {
        m_queue.Clear();
        m_expected = number;
    }
    return m_queue.Insert(std::move(packet));
}

std::unique_ptr<CSeqPacket> CSeqWindow::Pop()
{
    std::lock_guard lock(m_mutex);
    if (!m_expected.IsInvalid()) m_queue.RemoveUpTo(m_expected - 1);
    bool enough = static_cast<int>(m_queue.GetCount()) >= m_limits.nMaxWaiting;
    if (!enough && m_queue.GetFrontSeq() != m_expected) return nullptr;
    std::unique_ptr<CSeqPacket> packet = m_queue.PopFront();
    if (packet) m_expected = packet->seq + 1;
    return packet;
}

bool CSeqWindow::Accept(CSeqNum number)
{
    std::lock_guard lock(m_mutex);
    bool fresh = m_queue.GetLastSeq().IsInvalid() && m_expected.IsInvalid();
    if (number.IsInvalid() || (!fresh && number != m_expected)) return false;
    m_expected = number + 1;
    m_queue.Acknowledge(number);
    return true;
}

}  // namespace KTTools
