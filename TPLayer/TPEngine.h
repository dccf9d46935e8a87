// The I/O core of the transport: a fixed pool of worker threads, each running one epoll loop.
#pragma once

#include <cstdint>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "TPLayer/TPMultiplexer.h"

namespace NET_TOOL {

class TPEngine
{
public:
    TPEngine() = default;
    ~TPEngine() { Stop(); }
    TPEngine(const TPEngine&) = delete;
    TPEngine& operator=(const TPEngine&) = delete;

    int Start(int threads);  // below 1: one for each processor
    void Stop();             // not from a worker

    // Where a new socket belongs; null while the engine is stopped.
    // Sockets keep their loop alive, so that they can still be closed after the engine has stopped.
    std::shared_ptr<TPMultiplexer> GetLeastLoadedMultiplexer();

private:
    std::mutex m_startStop;
    std::vector<std::thread> m_threads;
    std::mutex m_loopsMutex;  // short: workers attach sockets while Stop waits for them
    std::vector<std::shared_ptr<TPMultiplexer>> m_loops;
};

// The clock of all heartbeat and dead-link timers; it wraps, so compare by subtraction.
uint32_t GetCachedMillisecondTicks();
void UpdateCachedMillisecondTicks();

}  // namespace NET_TOOL
