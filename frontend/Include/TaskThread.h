// A thread that runs what it is given, in order.
#pragma once

#include <atomic>
#include <condition_variable>
#include <functional>
#include <list>
#include <mutex>

#include "Utils/Guarded.h"
#include "Utils/Thread.h"

namespace QX_QORLIX {

class TaskThread
{
public:
    using Task = std::function<void()>;

    bool Start();
    // Runs the urgent tasks that are waiting and forgets the others. Called by one of them, it doesn't wait for it.
    void Stop();

    // Urgent tasks go before the others. False: the thread does not run.
    bool Post(Task task, bool urgent = false);
    // An urgent task of a stop, which must not fail with it. False: it cannot be left to this thread.
    template <class Function>
    bool TryPost(const Function& task)
    {
        bool posted = false;
        KTTools::Guarded("Leaving work to a thread", [&] { posted = Post(task, true); });
        return posted;
    }

    // For a task that does its work in steps and is not urgent: it runs once more, behind the others that wait. This
    // takes no memory.
    void RunAgain() { m_again = true; }
    // Between the steps of a long task: runs the urgent ones that have come meanwhile. False: it is to end.
    bool RunUrgent();
    bool IsHurried() const { return m_hurry; }  // RunUrgent may have something to do

private:
    void Run();
    bool Next(std::list<Task>& task);

    std::mutex m_mutex;
    std::condition_variable m_changed;
    std::list<Task> m_urgent;
    std::list<Task> m_tasks;
    std::atomic<bool> m_hurry{false};  // there are urgent tasks, or it is to end
    bool m_running = false;
    bool m_again = false;  // only on the thread itself
    KTTools::COSThread m_thread;
};

}  // namespace QX_QORLIX
