// Hands the lines of a log to the application on a thread of its own, so that a slow callback never holds up a writer.
#pragma once

#include <unistd.h>

#include <memory>
#include <mutex>
#include <string_view>

#include "Utils/Log.h"

namespace KTTools {

class LogDelivery
{
public:
    LogDelivery() = default;
    ~LogDelivery() { StopCallback(); }
    LogDelivery(const LogDelivery&) = delete;
    LogDelivery& operator=(const LogDelivery&) = delete;

    bool SetCallback(LogCallback callback, void* user);  // replaces the one that runs
    // Drops the lines that wait, and waits for the callback, but not inside it. Afterwards it is not called again.
    void StopCallback();
    // At most 100 lines wait; one more is dropped, and the gap shows in the sequence numbers.
    void QueueCallbackEntry(std::string_view text);

private:
    struct Run;

    // The thread is missing in a forked child, and may have held the locks there: nothing is delivered.
    bool IsForked() const { return m_process != getpid(); }

    const pid_t m_process = getpid();
    std::mutex m_mutex;
    std::shared_ptr<Run> m_run;
    int m_sequence = 0;
};

}  // namespace KTTools
