#include "frontend/Operate.h"

#include <utility>

namespace QX_QORLIX {

// What has to arrive in the time of one wait. A device that sends less would hold its caller for ever.
static constexpr size_t kLeastProgress = 1024;

bool COperate::OnPacket(const char* packet, int length)
{
    std::unique_lock lock(m_mutex);
    if (m_ended) return true;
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

Answer COperate::Wait(int milliseconds, const Patience& goesOn)
{
    std::unique_lock lock(m_mutex);
    size_t size;
    do {
        size = m_message.GetSize();
    } while (!m_changed.wait_for(lock, std::chrono::milliseconds(milliseconds), [this] { return m_ended; }) &&
             m_message.GetSize() >= size + kLeastProgress && goesOn && goesOn());
    m_ended = true;  // nobody takes a later answer
    return std::move(m_answer);
}

}  // namespace QX_QORLIX
