#include "frontend/Operate.h"

#include <utility>

namespace QX_QORLIX {

bool COperate::OnPacket(const char* packet, int length)
{
    std::unique_lock lock(m_mutex);
    if (m_ended) return true;
    ++m_packets;
    const int state = m_message.Add(packet, length);
    if (state == 0) return false;
    if (state > 0) {
        m_answer.jsonLength = m_message.GetJsonLength();
        m_answer.binaryLength = m_message.GetBinaryLength();
        m_answer.data = m_message.TakeData();
    }
    const bool empty = state > 0 && m_answer.data.empty();
    Finish(std::move(lock), empty ? QX_ERROR_ANSWER : state > 0 ? QX_OK : state);
    return true;
}

void COperate::End(int status)
{
    std::unique_lock lock(m_mutex);
    if (!m_ended) Finish(std::move(lock), status);
}

void COperate::Finish(std::unique_lock<std::mutex> lock, int status)
{
    m_answer.status = status;
    m_ended = true;
    m_changed.notify_all();
    if (!m_done) return;
    const Done done = std::exchange(m_done, nullptr);
    lock.unlock();
    done(m_answer);
}

Answer COperate::Wait(int milliseconds)
{
    std::unique_lock lock(m_mutex);
    unsigned packets;
    do {
        packets = m_packets;
    } while (!m_changed.wait_for(lock, std::chrono::milliseconds(milliseconds), [this] { return m_ended; }) &&
             m_packets != packets);
    m_ended = true;  // nobody takes a later answer
    return std::move(m_answer);
}

}  // namespace QX_QORLIX
