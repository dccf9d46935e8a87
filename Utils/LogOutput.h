// Takes the lines of a log to its file, which it rotates by size, to standard output and to the callback. A thread of
// its own does it: a disk or a pipe that stands still holds up nobody who logs.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "Utils/LogDelivery.h"

namespace KTTools {

struct LogLimits
{
    int64_t fileSize = 5120 * 1024;
    int fileCount = 1;
    uint32_t tag = 0;  // in the prefix of a line that the output itself writes
};

class LogOutput
{
    struct Run;

public:
    // How a line goes out: the log's mode, which may be both, and whether the file alone gets it.
    static constexpr int kFile = 1;
    static constexpr int kStandardOutput = 2;
    static constexpr int kFileAlone = 4;

    // Waits at its end until the line is written. A place that stands still is waited for once, for a moment. Whoever
    // prints under a lock returns it, so that the wait comes after the lock.
    class Receipt
    {
    public:
        Receipt() = default;
        Receipt(Receipt&&) = default;
        Receipt& operator=(Receipt&&) = default;
        ~Receipt();
        explicit operator bool() const { return m_run != nullptr; }

    private:
        friend LogOutput;
        Receipt(std::shared_ptr<Run> run, uint64_t number) : m_run(std::move(run)), m_number(number) {}

        std::shared_ptr<Run> m_run;
        uint64_t m_number = 0;
    };

    // The path is that of the settings.
    LogOutput(const char* path, std::shared_ptr<LogDelivery> delivery) : m_path(path), m_delivery(std::move(delivery))
    {
    }
    ~LogOutput();
    LogOutput(const LogOutput&) = delete;
    LogOutput& operator=(const LogOutput&) = delete;

    // Lines that come too fast for their place are left out, and the log tells how many. Without a text it makes the
    // file when there is none yet. An empty receipt: there is no thread for the log.
    Receipt Write(int how, const LogLimits& limits, std::string_view line);

private:
    const std::string m_path;
    const std::shared_ptr<LogDelivery> m_delivery;
    std::shared_ptr<Run> m_run;
};

struct LogTime  // local; empty when it is unknown
{
    LogTime();
    char text[80] = "";
};

constexpr size_t kMaxLogPrefix = 258;

// "[time level Qorlix:tag process:thread file:line]" and a zero; its length, or 0 without a time or a file.
size_t FormatLinePrefix(char* prefix, int level, uint32_t tag, const char* file, int line);

}  // namespace KTTools
