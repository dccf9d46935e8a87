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

bool TaskThread::Next(Task& task)
{
    std::unique_lock lock(m_mutex);
    m_changed.wait(lock, [this] { return !m_urgent.empty() || !m_tasks.empty() || !m_running; });
    auto& queue = m_urgent.empty() && m_running ? m_tasks : m_urgent;
    if (queue.empty()) return false;
    task = std::move(queue.front());
    queue.pop_front();
    return true;
}

void TaskThread::Run()
{
    // The task goes before the next one is awaited: it may hold a session.
    for (Task task; Next(task); task = nullptr) KTTools::Guarded("A task", task);
}

}  // namespace QX_QORLIX
