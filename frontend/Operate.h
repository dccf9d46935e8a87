// One exchange with a device: whoever sent the request waits here for its answer.
#pragma once

#include <semaphore.h>

#include <atomic>
#include <chrono>
#include <functional>
#include <mutex>
#include <string>

#include "frontend/Message.h"

namespace QX_QORLIX {

struct Answer
{
    int status = QX_ERROR_TIMEOUT;
    std::string data;  // the JSON text, then the binary part
    int jsonLength = 0;
    int binaryLength = 0;
};

// Asked while an exchange waits for a slow device: whether to wait on.
using Patience = std::function<bool()>;
// How much of a request has reached the device.
using Delivered = std::function<uint64_t()>;

class COperate
{
public:
    using Clock = std::chrono::steady_clock;
    using Done = std::function<void(Answer& answer)>;

    static constexpr size_t kLargestAnswer = 64 << 20;  // unless it brings a file
    static constexpr size_t kLargestShortAnswer = 64 << 10;

    explicit COperate(size_t largest = kLargestAnswer) : m_message(largest) {}
    // `done` runs on a thread that serves many devices: a long answer is refused.
    COperate(Done done, Clock::time_point deadline)
        : m_message(kLargestShortAnswer), m_done(std::move(done)), m_deadline(deadline)
    {
    }

    // `late` takes an answer that comes after the time-out. To be set before the request is sent.
    void WhenLate(Done late) { m_late = std::move(late); }

    bool OnPacket(const char* packet, int length);  // true: the exchange has ended
    void End(int status);                           // with an error, unless it has ended
    void TimeOut(Clock::time_point now);            // unless it has time left; a late answer is still taken
    bool HasEnded() const { return m_ended; }
    bool IsLate(Clock::time_point now) const { return now > m_deadline.load(); }

    // While `goesOn` allows it, waits that long again whenever part of the request or the answer has arrived meanwhile.
    Answer Wait(int milliseconds, const Patience& goesOn = nullptr, const Delivered& delivered = nullptr);

private:
    void Finish(std::unique_lock<std::mutex> lock, int status);
    void LeaveToLate();

    std::mutex m_mutex;
    // A condition variable would cost every request one more call of the kernel.
    struct Semaphore
    {
        Semaphore() { sem_init(&posts, 0, 0); }
        ~Semaphore() { sem_destroy(&posts); }
        void Wait(int milliseconds);

        sem_t posts;
    } m_finished;
    CMessage m_message;
    Answer m_answer;
    std::atomic<bool> m_ended{false};
    Done m_done;
    Done m_late;
    std::atomic<Clock::time_point> m_deadline{Clock::time_point::max()};
};

}  // namespace QX_QORLIX
