#include "frontend/Include/Gate.h"

#include <chrono>
#include <condition_variable>
#include <mutex>
#include <new>
#include <utility>

namespace QX_QORLIX {

static std::atomic<bool> s_allClosed{false};

thread_local const Gate::Pass* Gate::t_passes = nullptr;

// A thread that waits at the closed gates of a handle.
struct Gate::Waiter
{
    bool Awaits(const Gate& gate) const
    {
        return gate.IsClosed() && (gate.m_handle == handle || gate.m_session == handle);
    }
    bool Awaits(const Waiter& other) const
    {
        for (const Pass* pass = other.passes; pass; pass = pass->outer)
            if (Awaits(pass->gate)) return true;
        return false;
    }

    const QX_HANDLE handle;
    const Pass* const passes;  // the thread's own calls, which cannot end meanwhile
    Waiter* next;
    bool held = false;  // see MarkHeldBy
};

// All threads that wait at gates, to find those that wait for each other. Calls through open gates never come here.
struct Gate::Waits
{
    static Waits& Instance()
    {
        // Never destroyed: threads may outlast exit. Not from the heap: a stop must work without memory.
        alignas(Waits) static char place[sizeof(Waits)];
        static Waits& waits = *new (place) Waits;
        return waits;
    }

    // Marks `self`, and those who cannot go on before it does.
    void MarkHeldBy(Waiter& self)
    {
        self.held = true;
        for (Waiter* other = waiters; other; other = other->next)
            if (!other->held && other->Awaits(self)) MarkHeldBy(*other);
    }

    unsigned HeldCalls(const Gate& gate) const
    {
        unsigned calls = 0;
        for (const Waiter* waiter = waiters; waiter; waiter = waiter->next)
            for (const Pass* pass = waiter->passes; pass; pass = pass->outer)
                calls += waiter->held && &pass->gate == &gate;
        return calls;
    }

    bool MayGoOn(Waiter& self)
    {
        for (Waiter* waiter = waiters; waiter; waiter = waiter->next) waiter->held = false;
        MarkHeldBy(self);
        for (const Gate* gate = busy; gate; gate = gate->m_nextBusy)
            if (self.Awaits(*gate) && gate->Calls() > HeldCalls(*gate)) return false;
        return true;
    }

    int Calls() const
    {
        int calls = 0;
        for (const Gate* gate = gates; gate; gate = gate->m_next) calls += int(gate->Calls());
        return calls;
    }

    std::mutex mutex;
    std::condition_variable changed;
    Gate* gates = nullptr;
    Gate* busy = nullptr;  // closed, with calls in progress
    Waiter* waiters = nullptr;
};

template <class Node>
static void Unlink(Node*& first, Node* Node::* next, const Node& node)
{
    Node** link = &first;
    while (*link != &node) link = &((*link)->*next);
    *link = node.*next;
}

Gate::Gate(QX_HANDLE handle, QX_HANDLE session) : m_handle(handle), m_session(session)
{
    Waits& waits = Waits::Instance();
    const std::lock_guard lock(waits.mutex);
    m_next = std::exchange(waits.gates, this);
    if (m_next) m_next->m_previous = this;
}

Gate::~Gate()
{
    Waits& waits = Waits::Instance();
    const std::lock_guard lock(waits.mutex);
    (m_previous ? m_previous->m_next : waits.gates) = m_next;
    if (m_next) m_next->m_previous = m_previous;
}

Gate::Pass::Pass(Gate& gate) : gate(gate), outer(t_passes)
{
    t_passes = this;
}

Gate::Pass::~Pass()
{
    t_passes = outer;
    gate.Leave();
}

bool Gate::Enter()
{
    for (unsigned state = m_state; !(state & kClosed);) {
        if (!m_state.compare_exchange_weak(state, state + 1)) continue;
        if (!s_allClosed) return true;  // read after the call was counted: CloseAll sees the call, or is seen here
        Leave();
        return false;
    }
    return false;
}

void Gate::Leave()
{
    for (unsigned state = m_state; !(state & kClosed);)
        if (m_state.compare_exchange_weak(state, state - 1)) return;
    // Under the lock: whoever waits may destroy the gate as soon as it is released.
    Waits& waits = Waits::Instance();
    const std::lock_guard lock(waits.mutex);
    if (--m_state == kClosed) Unlink(waits.busy, &Gate::m_nextBusy, *this);
    waits.changed.notify_all();
}

void Gate::Close()
{
    {
        Waits& waits = Waits::Instance();
        const std::lock_guard lock(waits.mutex);
        const unsigned before = m_state.fetch_or(kClosed);
        if (before != 0 && !(before & kClosed)) {
            m_nextBusy = std::exchange(waits.busy, this);
            waits.changed.notify_all();  // threads that wait for its session may now wait for each other
        }
    }
    WaitFor(m_handle);
}

void Gate::WaitFor(QX_HANDLE handle)
{
    if (handle == 0) return;
    Waits& waits = Waits::Instance();
    std::unique_lock lock(waits.mutex);
    Waiter self{handle, t_passes, waits.waiters};
    waits.waiters = &self;
    waits.changed.wait(lock, [&] { return waits.MayGoOn(self); });
    Unlink(waits.waiters, &Waiter::next, self);
}

void Gate::CloseAll(int milliseconds)
{
    s_allClosed = true;
    int own = 0;
    for (const Pass* pass = t_passes; pass; pass = pass->outer) ++own;
    Waits& waits = Waits::Instance();
    std::unique_lock lock(waits.mutex);
    const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds);
    // Calls through open gates notify nobody when they end.
    while (waits.Calls() > own && std::chrono::steady_clock::now() < end)
        waits.changed.wait_for(lock, std::chrono::milliseconds(10));
}

bool Gate::InCallback()
{
    return t_passes != nullptr;
}

}  // namespace QX_QORLIX
