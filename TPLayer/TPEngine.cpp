#include "TPLayer/TPEngine.h"

#include <dlfcn.h>
#include <unistd.h>

#include <csignal>
#include <map>

#include "Utils/Guarded.h"
#include "Utils/Log.h"
#include "Utils/Thread.h"

namespace NET_TOOL {

// Threads may outlive a dlclose, or the engine: the code that they return to must not be unloaded any more.
static void StayLoaded()
{
    Dl_info self;
    if (dladdr(reinterpret_cast<void*>(&StayLoaded), &self) != 0)
        dlopen(self.dli_fname, RTLD_LAZY | RTLD_NOLOAD | RTLD_NODELETE);
}

int TPEngine::Start(int threads)
{
    StayLoaded();
    std::lock_guard lock(m_startStop);
    if (!m_threads.empty()) return 0;
    signal(SIGPIPE, SIG_IGN);
    if (threads < 1) threads = static_cast<int>(sysconf(_SC_NPROCESSORS_ONLN));

    std::vector<std::shared_ptr<TPMultiplexer>> loops;
    std::vector<KTTools::COSThread> workers;
    int started = 0;
    KTTools::Guarded("Starting the network workers", [&] {
        std::vector<KTTools::COSThread>(threads).swap(workers);
        for (auto& worker : workers) {
            const auto loop = std::make_shared<TPEpollMultiplexer>();
            if (!loop->IsReady()) return;
            loops.push_back(loop);
            if (worker.Create([loop] { loop->Run(); }) != 0) return;
            ++started;
        }
    });
    if (started < threads) {
        for (auto& loop : loops) loop->Stop();
        for (auto& worker : workers) worker.Join();
        return -1;
    }
    m_threads.swap(workers);
    std::lock_guard loopsLock(m_loopsMutex);
    m_loops = std::move(loops);
    return 0;
}

void TPEngine::Stop()
{
    std::lock_guard lock(m_startStop);
    std::vector<std::shared_ptr<TPMultiplexer>> loops;
    {
        std::lock_guard loopsLock(m_loopsMutex);
        loops.swap(m_loops);
    }
    for (auto& loop : loops) loop->Stop();
    for (auto& worker : m_threads) worker.Join();
    m_threads.clear();
}

std::shared_ptr<TPMultiplexer> TPEngine::GetLeastLoadedMultiplexer()
{
    std::lock_guard lock(m_loopsMutex);
    std::shared_ptr<TPMultiplexer> best;
    for (auto& loop : m_loops)
        if (!best || loop->Count() < best->Count()) best = loop;
    return best;
}

namespace {

struct Turns
{
    std::mutex mutex;
    std::map<std::pair<std::string, int>, unsigned> ofPorts;  // only of hosts with several addresses
};

Turns& GetTurns()
{
    static Turns* const turns = new Turns;
    return *turns;
}

unsigned GetTurn(const char* host, int port)
{
    Turns& turns = GetTurns();
    const std::lock_guard lock(turns.mutex);
    const auto found = turns.ofPorts.find({host, port});
    if (found != turns.ofPorts.end()) return found->second;
    // A new port begins like the host's port with the fewest failures: an address that never answers is known then.
    unsigned fewest = 0;
    for (const auto& [peer, turn] : turns.ofPorts)
        if (peer.first == host && (fewest == 0 || turn < fewest)) fewest = turn;
    if (fewest > 0) turns.ofPorts[{host, port}] = fewest;  // its own from now on, whatever becomes of the others
    return fewest;
}

}  // namespace

bool NameLookup::Skip()
{
    if (addresses.size() < 2) return false;
    Turns& turns = GetTurns();
    const std::lock_guard lock(turns.mutex);
    // Others may have failed with the same address.
    KTTools::Guarded("Skipping an address", [&] {
        if (unsigned& now = turns.ofPorts.try_emplace({host, port}, turn).first->second; now == turn) ++now;
    });
    ++turn;
    return ++skipped < addresses.size();
}

std::shared_ptr<NameLookup> TPEngine::LookUp(const char* host, int port)
{
    if (!GetLeastLoadedMultiplexer()) return nullptr;
    const std::shared_ptr<NameLookup> lookup(new NameLookup{host, port, GetTurn(host, port)});
    const auto find = [lookup] {
        KTTools::Guarded("A name lookup",
                         [&] { lookup->addresses = IPAddress::FindAll(lookup->host.c_str(), lookup->port); });
        lookup->done = true;
    };
    // Each on a thread of its own, which nobody waits for: a name server that does not answer holds up no other name.
    KTTools::COSThread thread;
    bool started = false;
    KTTools::Guarded("Starting a name lookup", [&] { started = thread.Create(find) == 0; });
    return started ? lookup : nullptr;
}

static std::atomic<uint32_t> g_ticks{0};

uint32_t GetCachedMillisecondTicks()
{
    return g_ticks.load(std::memory_order_relaxed);
}

void UpdateCachedMillisecondTicks()
{
    g_ticks.store(KTTools::GetMillisecondTicks(), std::memory_order_relaxed);
}

}  // namespace NET_TOOL
