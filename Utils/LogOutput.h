// Writes the lines of a log to its file, which it rotates by size, to standard output and to the callback. It has a
// thread for that, so that a blocked disk or pipe delays nobody who logs.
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
    // Where a line goes: the log's mode, which may be both, and whether only the file gets it.
    static constexpr int kFile = 1;
    static constexpr int kStandardOutput = 2;
    static constexpr int kFileAlone = 4;

    // Its destructor waits until the line is written, but only once and briefly if the disk or pipe is blocked.
    // Functions that log under a lock return it, so that the wait comes after the unlock.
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

    // The path as it is in the log's settings.
    LogOutput(const char* path, std::shared_ptr<LogDelivery> delivery) : m_path(path), m_delivery(std::move(delivery))
    {
    }
    ~LogOutput();
    LogOutput(const LogOutput&) = delete;
    LogOutput& operator=(const LogOutput&) = delete;

    // Lines that come faster than they can be written are left out, and the log says how many. An empty line only
    // creates the file if there is none yet. An empty receipt: there is no thread for the log.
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
