#include "Utils/LogWriter.h"

#include <locale.h>
#include <sys/time.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <cstring>
#include <ctime>
#include <cwchar>

#include "Utils/LogRegistry.h"

namespace KTTools {
namespace {

constexpr size_t kMaxPrefix = 258;
constexpr size_t kMaxMessage = 51198;
constexpr char kLineEnd[] = "\r\n";

uint64_t NextLogId()
{
    static std::atomic<uint64_t> last{0};
    return ++last;
}

const char* LevelWord(int level)
{
    static constexpr const char* kWords[] = {"error", "warn", "info", "trace"};
    return level >= 0 && level < 4 ? kWords[level] : "";
}

const char* BaseName(const char* path)
{
    const char* name = path;
    for (; *path; ++path) {
        if (*path == '/' || *path == '\\') name = path + 1;
    }
    return name;
}

// Empty when the local time is unknown.
struct LogTime
{
    LogTime()
    {
        timeval now;
        tm local;
        gettimeofday(&now, nullptr);
        if (!localtime_r(&now.tv_sec, &local)) return;
        snprintf(text, sizeof(text), "%04d-%02d-%02dT%02d:%02d:%02d.%03d", local.tm_year + 1900, local.tm_mon + 1,
                 local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec, static_cast<int>(now.tv_usec / 1000));
    }
    char text[80] = "";
};

template <class To, class From>
std::basic_string<To> ConvertText(size_t (*convert)(To*, const From**, size_t, mbstate_t*), const From* source,
                                  size_t limit)
{
    if (!source) return {};
    std::basic_string<To> text;
    auto converted = [&] {
        text.assign(limit, To());
        const From* next = source;
        mbstate_t state = {};
        return convert(text.data(), &next, limit, &state) != static_cast<size_t>(-1);
    };
    if (!converted()) {
        if (locale_t environment = newlocale(LC_CTYPE_MASK, "", nullptr)) {
            locale_t previous = uselocale(environment);
            converted();
            uselocale(previous);
            freelocale(environment);
        }
    }
    text.resize(std::min(text.find(To()), text.size()));
    return text;
}

}  // namespace

LogOne::LogOne(int mode) : m_id(NextLogId()), m_mode(mode), m_line(kMaxPrefix + kMaxMessage + sizeof(kLineEnd)) {}

LogOne::LogOne(const char* path, int mode) : LogOne(mode)
{
    m_path = SetupLogPath(path, GetModuleDirectory());
}

LogOne::~LogOne()
{
    StopCallback();
    if (m_file) fclose(m_file);
}

void LogOne::Start()
{
    CMutexLock lock(&LoggerMutex);
    if (m_mode == kFile && access((m_path.directory + m_path.name).c_str(), F_OK) != 0 && errno == ENOENT) {
        if (m_file) fclose(m_file);
        OpenFile();
    }
    m_stopped = false;
}

void LogOne::Stop()
{
    CMutexLock lock(&LoggerMutex);
    m_stopped = true;
}

void LogOne::SetLocation(const char* file, int line, int level)
{
    LogLocation& location = GetThreadLocation();
    location.file = file;
    location.line = line;
    location.level = level;
}

void LogOne::SetCategory(int category)
{
    GetThreadLocation().category = category;
}

LogOne::LogLocation& LogOne::GetThreadLocation()
{
    thread_local LogLocation location;
    if (location.log != m_id) {
        location = {};
        location.log = m_id;
    }
    return location;
}

void LogOne::Print(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    PrintV(format, arguments);
    va_end(arguments);
}

void LogOne::PrintV(const char* format, va_list arguments)
{
    const LogLocation& at = GetThreadLocation();
    CMutexLock lock(&LoggerMutex);
    if (!format || m_stopped || !IsLogAlive() || !LevelAndCategoryPass(at.category, at.level)) return;
    PrepareFile();
    size_t length = BuildLinePrefix(at.file, at.line, at.level);
    if (length == 0) return;
    vsnprintf(&m_line[length], kMaxMessage + 1, format, arguments);
    length = AppendToLine(length + strlen(&m_line[length]), kLineEnd);
    if (m_mode & kFile) WriteToFile(length);
    if (m_mode & kStandardOutput) fwrite(m_line.data(), 1, length, stdout);
    m_delivery.QueueCallbackEntry({m_line.data(), length});
}

void LogOne::PrintAt(int level, const char* file, int line, const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    PrintAtV(level, file, line, format, arguments);
    va_end(arguments);
}

void LogOne::PrintAtV(int level, const char* file, int line, const char* format, va_list arguments)
{
    SetLocation(file, line, level);
    PrintV(format, arguments);
}

void LogOne::HexDump(const unsigned char* data, int length)
{
    if (!data || length <= 0) return;
    std::string text;
    for (int i = 0; i < std::min(length, 256); ++i) {
        char digits[4];
        snprintf(digits, sizeof(digits), "%02X ", data[i]);
        text += digits;
    }
    Print("%s", text.c_str());
}

void LogOne::PrintW(const wchar_t* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    PrintWV(format, arguments);
    va_end(arguments);
}

void LogOne::PrintWV(const wchar_t* format, va_list arguments)
{
    const LogLocation& at = GetThreadLocation();
    CMutexLock lock(&LoggerMutex);
    if (!format || m_stopped || !IsLogAlive() || !LevelPasses(at.level)) return;
    PrepareFile();
    size_t length = BuildLinePrefix(at.file, at.line, at.level);
    if (length == 0) return;
    std::vector<wchar_t> message(kMaxMessage + 2);
    vswprintf(message.data(), kMaxMessage + 1, format, arguments);
    length = AppendToLine(length, WideToMultiByte(message.data(), kMaxMessage).c_str());
    WriteToFile(AppendToLine(length, kLineEnd));
}

void LogOne::PrintAtW(int level, const char* file, int line, const wchar_t* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    PrintAtWV(level, file, line, format, arguments);
    va_end(arguments);
}

void LogOne::PrintAtWV(int level, const char* file, int line, const wchar_t* format, va_list arguments)
{
    SetLocation(file, line, level);
    PrintWV(format, arguments);
}

void LogOne::Trace(bool enter)
{
    const LogLocation& at = GetThreadLocation();
    WriteTraceLine(at.file, at.line, at.level, enter);
}

void LogOne::TraceAt(const char* name, int line, bool enter)
{
    if (name && *name) WriteTraceLine(name, line, GetThreadLocation().level, enter);
}

void LogOne::WriteTraceLine(const char* name, int line, int level, bool enter)
{
    CMutexLock lock(&LoggerMutex);
    if (m_stopped || m_level < 3) return;
    PrepareFile();
    size_t length = BuildLinePrefix(name, line, level);
    if (length > 0 && (m_mode & kFile)) WriteToFile(AppendToLine(length, enter ? "[Enter]\r\n" : "[Leave]\r\n"));
}

void LogOne::SetMaxFileSize(uint32_t sizeKB)
{
    m_maxFileSize = static_cast<int64_t>(sizeKB) * 1024;
}

void LogOne::SetMaxFileCount(int count)
{
    if (count > 0) m_maxFileCount = count;
}

void LogOne::SetLevel(int level)
{
    m_level = level;
}

void LogOne::SetMode(int mode)
{
    m_mode = mode;
}

void LogOne::SetTag(uint32_t tag)
{
    m_tag = tag;
}

void LogOne::SetCategoryMask(int mask)
{
    m_categoryMask = mask;
}

bool LogOne::SetCallback(LogCallback callback, void* user)
{
    return m_delivery.SetCallback(callback, user);
}

void LogOne::StopCallback()
{
    m_delivery.StopCallback();
}

bool LogOne::LevelPasses(int level) const
{
    return level <= m_level;
}

bool LogOne::LevelAndCategoryPass(int category, int level) const
{
    return LevelPasses(level) && (m_categoryMask == 0 || (category & m_categoryMask) != 0 || level < m_level);
}

void LogOne::PrepareFile()
{
    if (m_mode != kFile) return;
    m_file ? RotateIfNeeded() : OpenLogFile();
}

void LogOne::OpenFile()
{
    m_file = fopen((m_path.directory + m_path.name).c_str(), "ab+");
    if (m_file) return;
    m_path.name = "MyLog.log";
    m_file = fopen((m_path.directory + m_path.name).c_str(), "ab+");
}

// Tried once: a log without a place to write to stays silent.
void LogOne::OpenLogFile()
{
    if (!m_reopen) return;
    m_reopen = false;
    OpenFile();
    if (!m_file) return;
    fprintf(m_file, "Begin Time:%s%s", LogTime().text, kLineEnd);
    fflush(m_file);
}

void LogOne::RotateIfNeeded()
{
    fseeko(m_file, 0, SEEK_END);
    if (ftello(m_file) < m_maxFileSize) return;
    if (fclose(m_file) != 0) printf("fclose failed code[%d] string[%s]\n", errno, strerror(errno));
    m_file = nullptr;
    if (++m_rotationIndex > m_maxFileCount) m_rotationIndex = 1;
    std::string current = m_path.directory + m_path.name;
    std::string numbered = m_path.directory + std::to_string(m_rotationIndex) + "_" + m_path.name;
    if (rename(current.c_str(), numbered.c_str()) != 0) {
        printf("%s rename [%s] to [%s] failed code [%d] string [%s]\n", LogTime().text, current.c_str(),
               numbered.c_str(), errno, strerror(errno));
        // Emptied, or it would grow without limit.
        FILE* const emptied = fopen(current.c_str(), "w");
        if (emptied && fclose(emptied) != 0) printf("fclose faild code[%d] string[%s]\n", errno, strerror(errno));
    }
    m_reopen = true;
    OpenLogFile();
}

// Starts the line. 0: the message has no location, or the log nowhere to write to.
size_t LogOne::BuildLinePrefix(const char* file, int line, int level)
{
    if (!file || !(((m_mode & kFile) && m_file) || (m_mode & kStandardOutput))) return 0;
    LogTime time;
    const char* name = BaseName(file);
    if (!*name || !*time.text) return 0;
    int length = snprintf(m_line.data(), kMaxPrefix + 1, "[%s %s Qorlix:%u %d:%d %s:%d]", time.text, LevelWord(level),
                          m_tag, getpid(), gettid(), name, line);
    return std::clamp<size_t>(length, 0, kMaxPrefix);
}

size_t LogOne::AppendToLine(size_t length, const char* text)
{
    size_t added = std::min(strlen(text), m_line.size() - length);
    memcpy(&m_line[length], text, added);
    return length + added;
}

void LogOne::WriteToFile(size_t length)
{
    if (!m_file) return;
    fwrite(m_line.data(), 1, length, m_file);
    fflush(m_file);
}

FunctionTrace::FunctionTrace(LogOne* const* log, const char* name, int line)
    : m_log(log), m_name(name ? name : ""), m_line(line)
{
    if (!*m_log || !IsLogAlive()) return;
    (*m_log)->SetLocation(m_name.c_str(), m_line, 2);
    (*m_log)->Trace(true);
}

FunctionTrace::~FunctionTrace()
{
    if (!*m_log || !IsLogAlive()) return;
    (*m_log)->SetLocation(m_name.c_str(), m_line, 2);
    (*m_log)->Trace(false);
    (*m_log)->SetLocation(nullptr, 0, 2);
}

std::wstring MultiByteToWide(const char* source, size_t limit)
{
    return ConvertText(&mbsrtowcs, source, limit);
}

std::string WideToMultiByte(const wchar_t* source, size_t limit)
{
    return ConvertText(&wcsrtombs, source, limit);
}

}  // namespace KTTools
