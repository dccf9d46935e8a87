#include "frontend/Include/Gate.h"

#include <atomic>

namespace QX_QORLIX {

namespace {
thread_local int t_callbacks = 0;
std::atomic<bool> s_allClosed{false};
}  // namespace

bool Gate::Enter()
{
    const std::lock_guard lock(m_mutex);
    if (m_closed || s_allClosed) return false;
    ++m_calls;
    ++t_callbacks;
    return true;
}

void Gate::Leave()
{
    --t_callbacks;
    const std::lock_guard lock(m_mutex);
    // Under the lock: whoever waits may destroy the gate as soon as it is released.
    if (--m_calls == 0) m_left.notify_all();
}

void Gate::Close()
{
    std::unique_lock lock(m_mutex);
    m_closed = true;
    if (!InCallback()) m_left.wait(lock, [this] { return m_calls == 0; });
}

bool Gate::IsClosed() const
{
    const std::lock_guard lock(m_mutex);
    return m_closed;
}

void Gate::CloseAll()
{
    s_allClosed = true;
}

bool Gate::InCallback()
{
    return t_callbacks > 0;
}

}  // namespace QX_QORLIX
