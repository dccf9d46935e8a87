// The I/O core of the transport: a fixed pool of worker threads, each running one epoll loop.
#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "TPLayer/IPAddress.h"
#include "TPLayer/TPMultiplexer.h"
#include "Utils/Thread.h"

namespace NET_TOOL {

// A host name whose addresses are being looked for.
struct NameLookup
{
    const std::string host;
    const int port;  // network byte order
    unsigned turn;   // grows when an attempt to connect to this port has failed
    std::vector<IPAddress> addresses{};
    std::atomic<bool> done{false};  // `addresses` may be read from here on
    size_t skipped = 0;

    const IPAddress& GetAddress() const { return addresses[turn % addresses.size()]; }
    // From now on this gives the next address, as does the next lookup for this port, whoever asks. False: all have had
    // their turn.
    bool Skip();
};

class TPEngine
{
public:
    TPEngine() = default;
    ~TPEngine() { Stop(); }
    TPEngine(const TPEngine&) = delete;
    TPEngine& operator=(const TPEngine&) = delete;

    int Start(int threads);  // 0 or less: one per processor
    void Stop();             // not from a worker

    // Where a new socket belongs; null while the engine is stopped.
    // Sockets keep their loop alive, so that they can still be closed after the engine has stopped.
    std::shared_ptr<TPMultiplexer> GetLeastLoadedMultiplexer();

    // For threads that must not wait for a name server. Null while the engine is stopped.
    std::shared_ptr<NameLookup> LookUp(const char* host, int port);

private:
    std::mutex m_startStop;
    std::vector<KTTools::COSThread> m_threads;
    std::mutex m_loopsMutex;  // held only briefly: workers attach sockets while Stop waits for them
    std::vector<std::shared_ptr<TPMultiplexer>> m_loops;
};

// The clock of all heartbeat and dead-link timers; it wraps, so compare by subtraction.
uint32_t GetCachedMillisecondTicks();
void UpdateCachedMillisecondTicks();

}  // namespace NET_TOOL
