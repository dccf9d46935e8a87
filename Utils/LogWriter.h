// Makes the lines of one log, for its file or standard output and for the callback.
#pragma once

#include <string>
#include <vector>

#include "Utils/Log.h"
#include "Utils/LogOutput.h"

namespace KTTools {

class LogOne
{
public:
    static constexpr int kFile = LogOutput::kFile;
    static constexpr int kStandardOutput = LogOutput::kStandardOutput;

    using Receipt = LogOutput::Receipt;

    explicit LogOne(int mode);
    LogOne(const char* path, int mode);
    ~LogOne() { StopCallback(); }
    LogOne(const LogOne&) = delete;
    LogOne& operator=(const LogOne&) = delete;

    Receipt Start();  // makes the file when there is none yet; empty: there is no thread for the log
    void Stop();      // writes nothing until the next start

    // For the calling thread's next messages. The pointer is kept.
    void SetLocation(const char* file, int line, int level);
    void SetCategory(int category);

    Receipt Print(const char* format, ...) QORLIX_PRINTF(2, 3);
    Receipt PrintV(const char* format, va_list arguments) QORLIX_PRINTF(2, 0);
    Receipt PrintAt(int level, const char* file, int line, const char* format, ...) QORLIX_PRINTF(5, 6);
    Receipt PrintAtV(int level, const char* file, int line, const char* format, va_list arguments) QORLIX_PRINTF(5, 0);
    Receipt HexDump(const unsigned char* data, int length);

    // Wide messages and trace lines go to the file only.
    Receipt PrintW(const wchar_t* format, ...);
    Receipt PrintWV(const wchar_t* format, va_list arguments);
    Receipt PrintAtW(int level, const char* file, int line, const wchar_t* format, ...);
    Receipt PrintAtWV(int level, const char* file, int line, const wchar_t* format, va_list arguments);
    Receipt Trace(bool enter);
    Receipt TraceAt(const char* name, int line, bool enter);

    void SetMaxFileSize(uint32_t sizeKB);
    void SetMaxFileCount(int count);
    void SetLevel(int level);
    void SetMode(int mode);  // the file is opened only in mode 1
    void SetTag(uint32_t tag);
    void SetCategoryMask(int mask);
    bool SetCallback(LogCallback callback, void* user);
    void StopCallback();

private:
    struct LogLocation
    {
        uint64_t log = 0;
        const char* file = nullptr;
        int line = 0;
        int level = 2;
        int category = 0;
    };

    LogLocation& GetThreadLocation();
    bool LevelPasses(int level) const;
    bool LevelAndCategoryPass(int category, int level) const;
    size_t BuildLinePrefix(const char* file, int line, int level);
    size_t AppendToLine(size_t length, const char* text);
    Receipt Write(int how, size_t length);
    Receipt WriteTraceLine(const char* name, int line, int level, bool enter);

    const uint64_t m_id;  // so that a thread's location for an earlier log is not used for this one
    bool m_stopped = false;
    int m_level = 3;
    int m_categoryMask = 0;
    int m_mode;
    LogLimits m_limits;
    std::vector<char> m_line;
    const std::shared_ptr<LogDelivery> m_delivery = std::make_shared<LogDelivery>();
    LogOutput m_output;
};

// Marks the entry and the exit of a scope in a log of level 3.
class FunctionTrace
{
public:
    FunctionTrace(LogOne* const* log, const char* name, int line);
    ~FunctionTrace();
    FunctionTrace(const FunctionTrace&) = delete;
    FunctionTrace& operator=(const FunctionTrace&) = delete;

private:
    LogOne* const* m_log;
    std::string m_name;
    int m_line;
};

// At most limit characters, by the thread's locale, or by the environment's when that cannot convert the text.
std::wstring MultiByteToWide(const char* source, size_t limit);
std::string WideToMultiByte(const wchar_t* source, size_t limit);

}  // namespace KTTools
