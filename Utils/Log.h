// The process-wide log. Nothing is written while no log is open.
#pragma once

#include <cstdarg>
#include <cstdint>

#define QORLIX_PRINTF(text, first) __attribute__((__format__(__printf__, text, first)))

// Global, like the macros that call them. A message belongs to the location that its thread gave last.
void SetLogLocation(const char* file, int line, int level);  // keeps the pointer: literals only
void PrintLogMessage(const char* format, ...) QORLIX_PRINTF(1, 2);
void PrintLogMessageCategory(int category, const char* format, ...) QORLIX_PRINTF(2, 3);
void PrintLogHexDump(const unsigned char* data, int length);  // the first 256 bytes

#define QORLIX_LOG(level, ...) (SetLogLocation(__FILE__, __LINE__, level), PrintLogMessage(__VA_ARGS__))
#define LOG_ERROR(...) QORLIX_LOG(0, __VA_ARGS__)
#define LOG_WARN(...) QORLIX_LOG(1, __VA_ARGS__)
#define LOG_INFO(...) QORLIX_LOG(2, __VA_ARGS__)
#define LOG_TRACE(...) QORLIX_LOG(3, __VA_ARGS__)

// Logs the text and yields the code: return LOG_FAIL(QX_ERROR_PARAMETER, "Invalid params!");
#define LOG_FAIL(code, ...) (LOG_ERROR(__VA_ARGS__), (code))

namespace KTTools {

class LogOne;

// Receives every line as written, one at a time, on a thread of the log. It may log, and may close the log.
using LogCallback = void (*)(int sequence, const char* text, int length, void* user);

struct LogSettings
{
    char szLogPath[260] = {};  // empty: ./sdk_log/sdk_log.log beside the executable
    int32_t nFileSizeKB = 0;   // 0: 10240; read as unsigned
    int32_t nFileCount = 0;    // numbered files that rotation keeps; 0: 10
    int32_t nOutputMode = 0;   // 2: standard output, otherwise the file
    uint32_t nTag = 0;         // written in every line
    LogCallback pfnLogCallback = nullptr;
    void* pUserData = nullptr;
    int32_t nLevel = 0;         // most verbose level written; out of 0 to 3: 2
    int32_t nCategoryMask = 0;  // 0: all; otherwise lines of exactly nLevel need one of these categories
};

int OpenSdkLog(const LogSettings* settings);  // 0, -1: no settings, -2: opened with the defaults instead, -3: no log
int CloseSdkLog();

LogOne* OpenLog(const LogSettings* settings);  // replaces the open log; null settings: defaults with level 2
void CloseLog();
void CloseLogByName(const char* path);  // as given in the settings; leaves no log open, found or not
void CloseLogByNameW(const wchar_t* name);

// On the open log:
void PrintLogMessageV(const char* format, va_list arguments) QORLIX_PRINTF(1, 0);
void PrintLogMessageCategoryV(int category, const char* format, va_list arguments) QORLIX_PRINTF(2, 0);
void PrintLogMessageWV(const wchar_t* format, va_list arguments);
void PrintLogAtV(int level, const char* file, int line, const char* format, va_list arguments) QORLIX_PRINTF(4, 0);
void PrintLogAtWV(int level, const char* file, int line, const wchar_t* format, va_list arguments);
void SetLogFileSize(uint32_t sizeKB);
void SetLogFileCount(int count);
void SetLogLevel(int level);
void SetLogMode(int mode);

}  // namespace KTTools
