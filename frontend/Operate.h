// One exchange with a device: whoever sent the request waits here for its answer.
#pragma once

#include <chrono>
#include <condition_variable>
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
    bool sealed = false;  // came in the encrypted envelope
};

class COperate
{
public:
    using Clock = std::chrono::steady_clock;
    using Done = std::function<void(Answer& answer)>;

    COperate() = default;
    COperate(Done done, Clock::time_point deadline) : m_done(std::move(done)), m_deadline(deadline) {}

    bool OnPacket(const char* packet, int length);  // true: the exchange has ended
    void End(int status);                           // with an error, unless it has ended
    bool IsLate(Clock::time_point now) const { return now > m_deadline; }

    Answer Wait(int milliseconds);  // or longer, as long as the answer keeps coming in

private:
    void Finish(std::unique_lock<std::mutex> lock, int status);

    std::mutex m_mutex;
    std::condition_variable m_changed;
    CMessage m_message;
    Answer m_answer;
    bool m_ended = false;
    Done m_done;
    const Clock::time_point m_deadline = Clock::time_point::max();
};

}  // namespace QX_QORLIX
