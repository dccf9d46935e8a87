#include "Utils/LogDelivery.h"

#include <condition_variable>
#include <deque>
#include <string>

#include "Utils/Thread.h"

namespace KTTools {
namespace {

constexpr size_t kMaxWaiting = 100;

struct LogCallbackEntry
{
    int sequence;
    std::string text;
};

}  // namespace

// One delivery thread with its lines. The thread shares it, because the callback may close the log it comes from.
struct LogDelivery::Run
{
    Run(LogCallback callback, void* user) : callback(callback), user(user) {}

    bool TakeCallbackEntry(LogCallbackEntry& entry)
    {
        std::unique_lock lock(mutex);
        changed.wait(lock, [this] { return stopped || !entries.empty(); });
        if (stopped) return false;
        entry = std::move(entries.front());
        entries.pop_front();
        return true;
    }

    void CallbackThreadLoop()
    {
        for (LogCallbackEntry entry; TakeCallbackEntry(entry);)
            callback(entry.sequence, entry.text.c_str(), static_cast<int>(entry.text.size()), user);
    }

    const LogCallback callback;
    void* const user;
    COSThread thread;
    std::mutex mutex;
    std::condition_variable changed;
    std::deque<LogCallbackEntry> entries;
    bool stopped = false;
};

bool LogDelivery::SetCallback(LogCallback callback, void* user)
{
    if (IsForked()) return false;
    StopCallback();
    if (!callback) return true;
    auto run = std::make_shared<Run>(callback, user);
    std::lock_guard lock(m_mutex);
    if (run->thread.Create([run] { run->CallbackThreadLoop(); }) != 0) return false;
    m_run = run;
    return true;
}

void LogDelivery::StopCallback()
{
    if (IsForked()) return;
    std::shared_ptr<Run> run;
    {
        std::lock_guard lock(m_mutex);
        run.swap(m_run);
    }
    if (!run) return;
    {
        std::lock_guard lock(run->mutex);
        run->stopped = true;
        run->changed.notify_all();
    }
    run->thread.Join();
}

void LogDelivery::QueueCallbackEntry(std::string_view text)
{
    if (IsForked()) return;
    std::lock_guard lock(m_mutex);
    if (!m_run) return;
    ++m_sequence;
    std::lock_guard queue(m_run->mutex);
    if (m_run->entries.size() >= kMaxWaiting) return;
    m_run->entries.push_back({m_sequence, std::string(text)});
    m_run->changed.notify_one();
}

}  // namespace KTTools
