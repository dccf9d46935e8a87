#include "Utils/LogRegistry.h"

#include <unistd.h>

#include <algorithm>

namespace KTTools {
namespace {

std::atomic<bool> g_alive{true};
std::atomic<pid_t> g_process{0};  // that has opened a log

struct Loaded
{
    Loaded()
    {
        // A forked child may log. It has none of the parent's threads, so none of them may hold a lock during the fork.
        const auto lock = [] {
            LockMutex(&CurrentLogMutex);
            LockMutex(&LoggerMutex);
        };
        const auto unlock = [] {
            UnlockMutex(&LoggerMutex);
            UnlockMutex(&CurrentLogMutex);
        };
        const auto renew = [] {
            InitRecursiveMutex(&LoggerMutex);
            InitRecursiveMutex(&CurrentLogMutex);
        };
        pthread_atfork(lock, unlock, renew);
    }
    ~Loaded()
    {
        // Closing would wait for those threads.
        if (g_process == 0 || g_process == getpid()) DestroyLogRegistry();
    }
} g_loaded;

}  // namespace

pthread_mutex_t CurrentLogMutex = PTHREAD_RECURSIVE_MUTEX_INITIALIZER_NP;
pthread_mutex_t LoggerMutex = PTHREAD_RECURSIVE_MUTEX_INITIALIZER_NP;
std::atomic<LogOne*> CurrentLog{nullptr};

bool IsLogAlive()
{
    return g_alive;
}

int LogRegistry::RegisterLog(const std::wstring& name, std::unique_ptr<LogOne> log)
{
    CMutexLock lock(&LoggerMutex);
    int id;
    if (FindLogByName(name, &id)) return id;
    g_process = getpid();
    m_entries.push_back({++m_lastId, std::move(log), name});
    return m_lastId;
}

std::unique_ptr<LogOne> LogRegistry::UnregisterLog(LogOne* log)
{
    CMutexLock current(&CurrentLogMutex);
    CMutexLock lock(&LoggerMutex);
    m_selected = nullptr;
    auto entry = std::find_if(m_entries.begin(), m_entries.end(), [&](auto& e) { return e.log.get() == log; });
    if (entry == m_entries.end()) return nullptr;
    if (CurrentLog == log) CurrentLog = nullptr;
    std::unique_ptr<LogOne> taken = std::move(entry->log);
    m_entries.erase(entry);
    return taken;
}

std::unique_ptr<LogOne> LogRegistry::UnregisterLogByName(const std::wstring& name)
{
    CMutexLock current(&CurrentLogMutex);
    return UnregisterLog(FindLogByName(name));
}

std::unique_ptr<LogOne> LogRegistry::UnregisterLogById(int id)
{
    CMutexLock current(&CurrentLogMutex);
    return UnregisterLog(FindLogById(id));
}

std::vector<std::unique_ptr<LogOne>> LogRegistry::UnregisterAll()
{
    std::vector<std::unique_ptr<LogOne>> logs;
    CMutexLock current(&CurrentLogMutex);
    CMutexLock lock(&LoggerMutex);
    while (!m_entries.empty()) logs.push_back(UnregisterLog(m_entries.front().log.get()));
    return logs;
}

LogOne* LogRegistry::FindLogByName(const std::wstring& name, int* id)
{
    CMutexLock lock(&LoggerMutex);
    auto entry = std::find_if(m_entries.begin(), m_entries.end(), [&](auto& e) { return e.name == name; });
    bool found = entry != m_entries.end();
    if (id) *id = found ? entry->id : -1;
    return found ? entry->log.get() : nullptr;
}

LogOne* LogRegistry::FindLogById(int id)
{
    CMutexLock lock(&LoggerMutex);
    auto entry = std::find_if(m_entries.begin(), m_entries.end(), [&](auto& e) { return e.id == id; });
    return entry != m_entries.end() ? entry->log.get() : nullptr;
}

bool LogRegistry::IsLogRegistered(const std::wstring& name)
{
    return FindLogByName(name) != nullptr;
}

void LogRegistry::SelectLogById(int id)
{
    SetSelectedLog(FindLogById(id));
}

void LogRegistry::SetSelectedLog(LogOne* log)
{
    CMutexLock lock(&LoggerMutex);
    m_selected = log;
}

LogOne* LogRegistry::GetSelectedLog()
{
    CMutexLock lock(&LoggerMutex);
    return m_selected;
}

LogRegistry& GetLogRegistry()
{
    static LogRegistry& registry = *new LogRegistry;
    return registry;
}

void DestroyLogRegistry()
{
    std::vector<std::unique_ptr<LogOne>> closing;  // closed after the lock is released
    CMutexLock lock(&CurrentLogMutex);
    g_alive = false;
    closing = GetLogRegistry().UnregisterAll();
}

}  // namespace KTTools
