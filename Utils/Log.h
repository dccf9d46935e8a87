// The process-wide log. Nothing is written while no log is open.
#pragma once

#include <cstdarg>

#define QORLIX_PRINTF(text, first) __attribute__((__format__(__printf__, text, first)))

void SetLogLocation(const char* file, int line, int level);  // keeps the pointer: literals only
void PrintLogMessage(const char* format, ...) QORLIX_PRINTF(1, 2);

#define QORLIX_LOG(level, ...) (SetLogLocation(__FILE__, __LINE__, level), PrintLogMessage(__VA_ARGS__))
#define LOG_ERROR(...) QORLIX_LOG(0, __VA_ARGS__)
#define LOG_WARN(...) QORLIX_LOG(1, __VA_ARGS__)
#define LOG_INFO(...) QORLIX_LOG(2, __VA_ARGS__)
#define LOG_TRACE(...) QORLIX_LOG(3, __VA_ARGS__)

// Logs the text and yields the code: return LOG_FAIL(QX_ERROR_PARAMETER, "Invalid params!");
#define LOG_FAIL(code, ...) (LOG_ERROR(__VA_ARGS__), (code))
