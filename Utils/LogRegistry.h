// The logs of the process by name and number, and the locks of the logger.
#pragma once

#include <atomic>
#include <memory>
#include <string>
#include <vector>

#include "Utils/LogWriter.h"
#include "Utils/Thread.h"

namespace KTTools {

// Recursive, taken in this order, and never destroyed: threads may log until the process is gone.
extern pthread_mutex_t CurrentLogMutex;  // guards CurrentLog; held by every call that writes to it
extern pthread_mutex_t LoggerMutex;      // the registry and the writing of lines

extern std::atomic<LogOne*> CurrentLog;

bool IsLogAlive();  // false once the library is being unloaded

class LogRegistry
{
public:
    // The log's number, which is never used again. A log that has this name already stays, and its number is returned.
    int RegisterLog(const std::wstring& name, std::unique_ptr<LogOne> log);
    // Takes the log out; the result closes it, for which no lock may be held: its callback may be waiting for one.
    [[nodiscard]] std::unique_ptr<LogOne> UnregisterLog(LogOne* log);
    [[nodiscard]] std::unique_ptr<LogOne> UnregisterLogByName(const std::wstring& name);
    [[nodiscard]] std::unique_ptr<LogOne> UnregisterLogById(int id);
    [[nodiscard]] std::vector<std::unique_ptr<LogOne>> UnregisterAll();

    LogOne* FindLogByName(const std::wstring& name, int* id = nullptr);  // sets id to -1 when there is none
    LogOne* FindLogById(int id);
    bool IsLogRegistered(const std::wstring& name);

    void SelectLogById(int id);
    void SetSelectedLog(LogOne* log);
    LogOne* GetSelectedLog();

private:
    struct LogRegistryEntry
    {
        int id;
        std::unique_ptr<LogOne> log;
        std::wstring name;
    };

    std::vector<LogRegistryEntry> m_entries;
    LogOne* m_selected = nullptr;
    int m_lastId = 0;
};

LogRegistry& GetLogRegistry();

void DestroyLogRegistry();  // what unloading does: closes every log, and no call has an effect any more

}  // namespace KTTools
