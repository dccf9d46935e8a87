// Between the library and an application's callback: after a gate is closed nothing is called any more.
#pragma once

#include <condition_variable>
#include <mutex>

namespace QX_QORLIX {

class Gate
{
public:
    // Runs `call` unless the gate is closed; false when it is.
    template <class Function>
    bool Call(Function&& call)
    {
        if (!Enter()) return false;
        const Pass pass(*this);
        call();
        return true;
    }

    // Refuses further calls and waits for those in progress. Inside any callback of the library it does not
    // wait: two callbacks that close each other's gates would hang. Never call it with a lock held.
    void Close();

    bool IsClosed() const;

    // For the end of the process: nothing is called any more, by any gate. Does not wait.
    static void CloseAll();

    // True on a thread that is running a callback of the application.
    static bool InCallback();

private:
    struct Pass
    {
        explicit Pass(Gate& gate) : gate(gate) {}
        ~Pass() { gate.Leave(); }
        Gate& gate;
    };

    bool Enter();
    void Leave();

    mutable std::mutex m_mutex;
    std::condition_variable m_left;
    int m_calls = 0;
    bool m_closed = false;
};

}  // namespace QX_QORLIX
