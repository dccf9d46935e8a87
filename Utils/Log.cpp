#include "Utils/Log.h"

#include <algorithm>
#include <cstring>

#include "Utils/LogRegistry.h"
#include "Utils/LogWriter.h"

namespace KTTools {
namespace {

constexpr size_t kMaxName = 260;

// Returns the receipt of a line, whose destructor waits for it: without the lock.
template <class Call>
auto WithCurrentLog(Call call) -> decltype(call(*CurrentLog))
{
    if (!CurrentLog.load(std::memory_order_relaxed)) return decltype(call(*CurrentLog))();
    CMutexLock lock(&CurrentLogMutex);
    try {
        if (LogOne* log = CurrentLog) return call(*log);
    } catch (const std::exception&) {
        // Without memory the line is lost: whoever logs may be a destructor, or handling an exception.
    }
    return decltype(call(*CurrentLog))();
}

LogSettings Resolve(const LogSettings* settings)
{
    LogSettings s;
    s.nLevel = 2;
    if (settings) s = *settings;
    s.szLogPath[sizeof(s.szLogPath) - 1] = 0;
    if (!*s.szLogPath) strcpy(s.szLogPath, "./sdk_log/sdk_log.log");
    if (s.nFileSizeKB == 0) s.nFileSizeKB = 10240;
    if (s.nFileCount == 0) s.nFileCount = 10;
    if (s.nOutputMode != LogOne::kStandardOutput) s.nOutputMode = LogOne::kFile;
    if (s.nLevel < 0 || s.nLevel > 3) s.nLevel = 2;
    return s;
}

LogOne* MakeLog(const LogSettings& settings, LogOne::Receipt& made)
{
    auto writer = settings.nOutputMode == LogOne::kFile ? std::make_unique<LogOne>(settings.szLogPath, LogOne::kFile)
                                                        : std::make_unique<LogOne>(LogOne::kStandardOutput);
    LogRegistry& registry = GetLogRegistry();
    int id = registry.RegisterLog(MultiByteToWide(settings.szLogPath, kMaxName), std::move(writer));
    LogOne* log = registry.FindLogById(id);
    made = log->Start();
    if (!made) {
        registry.UnregisterLog(log).reset();
        return nullptr;
    }
    log->SetMaxFileSize(settings.nFileSizeKB);
    log->SetMaxFileCount(settings.nFileCount);
    log->SetLevel(settings.nLevel);
    log->SetMode(settings.nOutputMode);
    log->SetTag(settings.nTag);
    log->SetCategoryMask(settings.nCategoryMask);
    if (settings.pfnLogCallback) log->SetCallback(settings.pfnLogCallback, settings.pUserData);
    return log;
}

}  // namespace

int OpenSdkLog(const LogSettings* settings)
{
    if (!settings) return -1;
    if (OpenLog(settings)) return 0;
    return OpenLog(nullptr) ? -2 : -3;
}

int CloseSdkLog()
{
    CloseLog();
    return 0;
}

LogOne* OpenLog(const LogSettings* settings)
{
    LogSettings resolved = Resolve(settings);
    while (true) {
        CloseLog();
        LogOne::Receipt made;
        CMutexLock lock(&CurrentLogMutex);
        if (!IsLogAlive()) return nullptr;
        if (CurrentLog) continue;  // another thread was quicker
        return CurrentLog = MakeLog(resolved, made);
    }
}

void CloseLog()
{
    std::unique_ptr<LogOne> closing;
    CMutexLock lock(&CurrentLogMutex);
    closing = GetLogRegistry().UnregisterLog(CurrentLog);
}

void CloseLogByName(const char* path)
{
    if (path && *path) CloseLogByNameW(MultiByteToWide(path, kMaxName).c_str());
}

void CloseLogByNameW(const wchar_t* name)
{
    if (!name || !*name) return;
    std::unique_ptr<LogOne> closing;
    CMutexLock lock(&CurrentLogMutex);
    CurrentLog = nullptr;
    closing = GetLogRegistry().UnregisterLogByName(name);
}

void PrintLogMessageV(const char* format, va_list arguments)
{
    PrintLogMessageCategoryV(0, format, arguments);
}

void PrintLogMessageCategoryV(int category, const char* format, va_list arguments)
{
    WithCurrentLog([&](LogOne& log) {
        log.SetCategory(category);
        return log.PrintV(format, arguments);
    });
}

void PrintLogMessageWV(const wchar_t* format, va_list arguments)
{
    WithCurrentLog([&](LogOne& log) { return log.PrintWV(format, arguments); });
}

void PrintLogAtV(int level, const char* file, int line, const char* format, va_list arguments)
{
    WithCurrentLog([&](LogOne& log) { return log.PrintAtV(level, file, line, format, arguments); });
}

void PrintLogAtWV(int level, const char* file, int line, const wchar_t* format, va_list arguments)
{
    WithCurrentLog([&](LogOne& log) { return log.PrintAtWV(level, file, line, format, arguments); });
}

void SetLogFileSize(uint32_t sizeKB)
{
    WithCurrentLog([&](LogOne& log) { log.SetMaxFileSize(sizeKB); });
}

void SetLogFileCount(int count)
{
    WithCurrentLog([&](LogOne& log) { log.SetMaxFileCount(count); });
}

void SetLogLevel(int level)
{
    WithCurrentLog([&](LogOne& log) { log.SetLevel(level); });
}

void SetLogMode(int mode)
{
    WithCurrentLog([&](LogOne& log) { log.SetMode(mode); });
}

}  // namespace KTTools

using namespace KTTools;

void SetLogLocation(const char* file, int line, int level)
{
    WithCurrentLog([&](LogOne& log) { log.SetLocation(file, line, level); });
}

void PrintLogMessage(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    PrintLogMessageV(format, arguments);
    va_end(arguments);
}

void PrintLogMessageCategory(int category, const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    PrintLogMessageCategoryV(category, format, arguments);
    va_end(arguments);
}

void PrintLogHexDump(const unsigned char* data, int length)
{
    WithCurrentLog([&](LogOne& log) { return log.HexDump(data, length); });
}
