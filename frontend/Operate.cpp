#include "frontend/Operate.h"

#include <cerrno>
#include <utility>

namespace QX_QORLIX {

// The bytes that must arrive during each wait. With less, a slow device could hold its caller for ever.
static constexpr size_t kLeastProgress = 1024;
static constexpr auto kLateTime = std::chrono::minutes(5);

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

void COperate::TimeOut(Clock::time_point now)
{
    std::unique_lock lock(m_mutex);
    if (m_ended || !IsLate(now)) return;
    const Done done = std::exchange(m_done, nullptr);
    LeaveToLate();
    lock.unlock();
    Answer none;
    if (done) done(none);
}

// With the lock held: nobody else waits any more.
void COperate::LeaveToLate()
{
    m_done = std::exchange(m_late, nullptr);
    m_ended = !m_done;
    m_deadline = Clock::now() + kLateTime;
    m_message = CMessage(kLargestShortAnswer);  // a small one: many answers may be late
}

void COperate::Finish(std::unique_lock<std::mutex> lock, int status)
{
    m_answer.status = status;
    m_ended = true;
    const Done done = std::exchange(m_done, nullptr);
    lock.unlock();  // first, or the caller would wake only to wait for the lock
    sem_post(&m_finished.posts);
    if (done) done(m_answer);
}

void COperate::Semaphore::Wait(int milliseconds)
{
    using namespace std::chrono;
    const nanoseconds end = steady_clock::now().time_since_epoch() + std::chrono::milliseconds(milliseconds);
    const timespec until{end / seconds(1), (end % seconds(1)).count()};
    while (sem_clockwait(&posts, CLOCK_MONOTONIC, &until) != 0 && errno == EINTR) continue;
}

Answer COperate::Wait(int milliseconds, const Patience& goesOn, const Delivered& delivered)
{
    const auto sent = [&] { return delivered ? delivered() : 0; };
    std::unique_lock lock(m_mutex);
    while (!m_ended) {
        const size_t received = m_message.GetSize();
        lock.unlock();
        const uint64_t before = received + sent();
        m_finished.Wait(milliseconds);
        const uint64_t after = sent();
        lock.lock();
        if (m_ended || m_message.GetSize() + after < before + kLeastProgress || !goesOn || !goesOn()) break;
    }
    if (!m_ended) LeaveToLate();
    return std::move(m_answer);
}

}  // namespace QX_QORLIX
