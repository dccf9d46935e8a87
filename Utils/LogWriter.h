// Writes the lines of one log: to its file, which it rotates by size, to standard output and to the callback.
#pragma once

#include <cstdio>
#include <string>
#include <vector>

#include "Utils/Log.h"
#include "Utils/LogDelivery.h"
#include "Utils/LogPath.h"

namespace KTTools {

class LogOne
{
public:
    static constexpr int kFile = 1;
    static constexpr int kStandardOutput = 2;

    explicit LogOne(int mode);
    LogOne(const char* path, int mode);
    ~LogOne();
    LogOne(const LogOne&) = delete;
    LogOne& operator=(const LogOne&) = delete;

    void Start();  // makes the file when there is none yet
    void Stop();   // writes nothing until the next start

    // For the calling thread's next messages. The pointer is kept.
    void SetLocation(const char* file, int line, int level);
    void SetCategory(int category);

    void Print(const char* format, ...) QORLIX_PRINTF(2, 3);
    void PrintV(const char* format, va_list arguments) QORLIX_PRINTF(2, 0);
    void PrintAt(int level, const char* file, int line, const char* format, ...) QORLIX_PRINTF(5, 6);
    void PrintAtV(int level, const char* file, int line, const char* format, va_list arguments) QORLIX_PRINTF(5, 0);
    void HexDump(const unsigned char* data, int length);

    // Wide messages and trace lines go to the file only.
    void PrintW(const wchar_t* format, ...);
    void PrintWV(const wchar_t* format, va_list arguments);
    void PrintAtW(int level, const char* file, int line, const wchar_t* format, ...);
    void PrintAtWV(int level, const char* file, int line, const wchar_t* format, va_list arguments);
    void Trace(bool enter);
    void TraceAt(const char* name, int line, bool enter);

    void SetMaxFileSize(uint32_t sizeKB);
    void SetMaxFileCount(int count);
    void SetLevel(int level);
    void SetMode(int mode);  // the file is opened in mode 1 alone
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
    void PrepareFile();
    void OpenFile();
    void OpenLogFile();
    void RotateIfNeeded();
    size_t BuildLinePrefix(const char* file, int line, int level);
    size_t AppendToLine(size_t length, const char* text);
    void WriteToFile(size_t length);
    void WriteTraceLine(const char* name, int line, int level, bool enter);

    const uint64_t m_id;  // tells the threads' locations of this log from those of an earlier one
    bool m_stopped = false;
    bool m_reopen = true;
    LogPath m_path;
    FILE* m_file = nullptr;
    int m_level = 3;
    int m_categoryMask = 0;
    int64_t m_maxFileSize = 5120 * 1024;
    int m_maxFileCount = 1;
    int m_rotationIndex = 0;
    int m_mode;
    uint32_t m_tag = 0;
    std::vector<char> m_line;
    LogDelivery m_delivery;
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
