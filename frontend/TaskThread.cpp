#include "frontend/Include/TaskThread.h"

#include "Utils/Guarded.h"

namespace QX_QORLIX {

bool TaskThread::Start()
{
    const std::lock_guard lock(m_mutex);
    m_running = m_thread.Create([this] { Run(); }) == 0;
    return m_running;
}

void TaskThread::Stop()
{
    {
        const std::lock_guard lock(m_mutex);
        m_running = false;
        m_hurry = true;
        m_changed.notify_all();
    }
    m_thread.Join();
    m_thread.Close();
    m_tasks.clear();  // nobody looks at them any more
}

bool TaskThread::Post(Task task, bool urgent)
{
    const std::lock_guard lock(m_mutex);
    if (!m_running) return false;
    (urgent ? m_urgent : m_tasks).push_back(std::move(task));
    if (urgent) m_hurry = true;
    m_changed.notify_one();
    return true;
}

bool TaskThread::RunUrgent()
{
    for (Task task; m_hurry; KTTools::Guarded("A task", task), task = nullptr) {
        const std::lock_guard lock(m_mutex);
        if (!m_running) return false;
        if (m_urgent.empty()) {
            m_hurry = false;
            return true;
        }
        task = std::move(m_urgent.front());
        m_urgent.pop_front();
    }
    return true;
}

// Puts the task back that is to run again, and takes the next one.
bool TaskThread::Next(std::list<Task>& task)
{
    std::unique_lock lock(m_mutex);
    m_tasks.splice(m_tasks.end(), task);
    m_changed.wait(lock, [this] { return !m_urgent.empty() || !m_tasks.empty() || !m_running; });
    auto& queue = m_urgent.empty() && m_running ? m_tasks : m_urgent;
    if (queue.empty()) return false;
    task.splice(task.end(), queue, queue.begin());
    return true;
}

void TaskThread::Run()
{
    for (std::list<Task> task; Next(task);) {
        m_again = false;
        KTTools::Guarded("A task", task.front());
        if (!m_again) task.clear();  // before the next one is awaited: it may hold a session
    }
}

}  // namespace QX_QORLIX
