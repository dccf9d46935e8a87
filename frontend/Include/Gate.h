// Between the library and an application's callback: after a gate is closed nothing is called any more.
#pragma once

#include <atomic>

#include "Utils/Guarded.h"
#include "api/QorlixTypes.h"

namespace QX_QORLIX {

class Gate
{
public:
    // For the callbacks of `handle`; a log-out of `session` ends them.
    explicit Gate(QX_HANDLE handle, QX_HANDLE session = 0);
    ~Gate();

    // Runs `call` unless the gate is closed; false when it is. What `call` throws is logged and not passed on.
    template <class Function>
    bool Call(Function&& call)
    {
        if (!Enter()) return false;
        const Pass pass(*this);
        KTTools::Guarded("A callback", call);
        return true;
    }

    // Refuses further calls and waits for those in progress, also when it is called inside another callback. It does
    // not wait for its own thread, nor where two callbacks would wait for each other. Never call it with a lock held.
    void Close();

    // Waits in the same way for calls through the closed gates of a handle or a session. Needed because a handle that
    // was stopped inside a callback has left its list while that callback still runs.
    static void WaitFor(QX_HANDLE handle);

    bool IsClosed() const { return m_state & kClosed; }

    // For the end of the process: closes all gates, and waits for the calls in progress on other threads, but no longer
    // than that time.
    static void CloseAll(int milliseconds);

    // True on a thread that is running a callback of the application.
    static bool InCallback();

private:
    // A call in progress. Those of one thread form a chain, the innermost first.
    struct Pass
    {
        explicit Pass(Gate& gate);
        ~Pass();
        Gate& gate;
        const Pass* const outer;
    };
    struct Waiter;
    struct Waits;

    static constexpr unsigned kClosed = 1u << 31;

    bool Enter();
    void Leave();
    unsigned Calls() const { return m_state & ~kClosed; }

    static thread_local const Pass* t_passes;

    const QX_HANDLE m_handle;
    const QX_HANDLE m_session;
    std::atomic<unsigned> m_state{0};  // kClosed, and the number of calls in progress
    Gate* m_next = nullptr;            // in the list of all gates
    Gate* m_previous = nullptr;
    Gate* m_nextBusy = nullptr;
};

}  // namespace QX_QORLIX
