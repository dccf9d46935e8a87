#include "Utils/LogWriter.h"

#include <locale.h>

#include <algorithm>
#include <atomic>
#include <cstring>
#include <cwchar>

#include "Utils/LogRegistry.h"

namespace KTTools {
namespace {

constexpr size_t kMaxMessage = 51198;
constexpr char kLineEnd[] = "\r\n";

uint64_t NextLogId()
{
    static std::atomic<uint64_t> last{0};
    return ++last;
}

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

LogOne::LogOne(int mode) : LogOne("", mode) {}

LogOne::LogOne(const char* path, int mode)
    : m_id(NextLogId()),
      m_mode(mode),
      m_line(kMaxLogPrefix + kMaxMessage + sizeof(kLineEnd)),
      m_output(path, m_delivery)
{
}

LogOne::Receipt LogOne::Start()
{
    CMutexLock lock(&LoggerMutex);
    m_stopped = false;
    return Write(m_mode, 0);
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

LogOne::Receipt LogOne::Print(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    Receipt receipt = PrintV(format, arguments);
    va_end(arguments);
    return receipt;
}

LogOne::Receipt LogOne::PrintV(const char* format, va_list arguments)
{
    const LogLocation& at = GetThreadLocation();
    CMutexLock lock(&LoggerMutex);
    if (!format || m_stopped || !IsLogAlive() || !LevelAndCategoryPass(at.category, at.level)) return {};
    size_t length = BuildLinePrefix(at.file, at.line, at.level);
    if (length == 0) return {};
    vsnprintf(&m_line[length], kMaxMessage + 1, format, arguments);
    length = AppendToLine(length + strlen(&m_line[length]), kLineEnd);
    return Write(m_mode, length);
}

LogOne::Receipt LogOne::PrintAt(int level, const char* file, int line, const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    Receipt receipt = PrintAtV(level, file, line, format, arguments);
    va_end(arguments);
    return receipt;
}

LogOne::Receipt LogOne::PrintAtV(int level, const char* file, int line, const char* format, va_list arguments)
{
    SetLocation(file, line, level);
    return PrintV(format, arguments);
}

LogOne::Receipt LogOne::HexDump(const unsigned char* data, int length)
{
    if (!data || length <= 0) return {};
    std::string text;
    for (int i = 0; i < std::min(length, 256); ++i) {
        char digits[4];
        snprintf(digits, sizeof(digits), "%02X ", data[i]);
        text += digits;
    }
    return Print("%s", text.c_str());
}

LogOne::Receipt LogOne::PrintW(const wchar_t* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    Receipt receipt = PrintWV(format, arguments);
    va_end(arguments);
    return receipt;
}

LogOne::Receipt LogOne::PrintWV(const wchar_t* format, va_list arguments)
{
    const LogLocation& at = GetThreadLocation();
    CMutexLock lock(&LoggerMutex);
    if (!format || m_stopped || !IsLogAlive() || !LevelPasses(at.level)) return {};
    size_t length = BuildLinePrefix(at.file, at.line, at.level);
    if (length == 0) return {};
    std::vector<wchar_t> message(kMaxMessage + 2);
    vswprintf(message.data(), kMaxMessage + 1, format, arguments);
    length = AppendToLine(length, WideToMultiByte(message.data(), kMaxMessage).c_str());
    return Write(m_mode | LogOutput::kFileAlone, AppendToLine(length, kLineEnd));
}

LogOne::Receipt LogOne::PrintAtW(int level, const char* file, int line, const wchar_t* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    Receipt receipt = PrintAtWV(level, file, line, format, arguments);
    va_end(arguments);
    return receipt;
}

LogOne::Receipt LogOne::PrintAtWV(int level, const char* file, int line, const wchar_t* format, va_list arguments)
{
    SetLocation(file, line, level);
    return PrintWV(format, arguments);
}

LogOne::Receipt LogOne::Trace(bool enter)
{
    const LogLocation& at = GetThreadLocation();
    return WriteTraceLine(at.file, at.line, at.level, enter);
}

LogOne::Receipt LogOne::TraceAt(const char* name, int line, bool enter)
{
    return WriteTraceLine(name, line, GetThreadLocation().level, enter);
}

LogOne::Receipt LogOne::WriteTraceLine(const char* name, int line, int level, bool enter)
{
    CMutexLock lock(&LoggerMutex);
    if (m_stopped || m_level < 3 || !(m_mode & kFile)) return {};
    size_t length = BuildLinePrefix(name, line, level);
    if (length == 0) return {};
    return Write(m_mode | LogOutput::kFileAlone, AppendToLine(length, enter ? "[Enter]\r\n" : "[Leave]\r\n"));
}

void LogOne::SetMaxFileSize(uint32_t sizeKB)
{
    m_limits.fileSize = static_cast<int64_t>(sizeKB) * 1024;
}

void LogOne::SetMaxFileCount(int count)
{
    if (count > 0) m_limits.fileCount = count;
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
    m_limits.tag = tag;
}

void LogOne::SetCategoryMask(int mask)
{
    m_categoryMask = mask;
}

bool LogOne::SetCallback(LogCallback callback, void* user)
{
    return m_delivery->SetCallback(callback, user);
}

void LogOne::StopCallback()
{
    m_delivery->StopCallback();
}

bool LogOne::LevelPasses(int level) const
{
    return level <= m_level;
}

bool LogOne::LevelAndCategoryPass(int category, int level) const
{
    return LevelPasses(level) && (m_categoryMask == 0 || (category & m_categoryMask) != 0 || level < m_level);
}

// Starts the line. 0: the message has no location.
size_t LogOne::BuildLinePrefix(const char* file, int line, int level)
{
    return file ? FormatLinePrefix(m_line.data(), level, m_limits.tag, file, line) : 0;
}

size_t LogOne::AppendToLine(size_t length, const char* text)
{
    size_t added = std::min(strlen(text), m_line.size() - length);
    memcpy(&m_line[length], text, added);
    return length + added;
}

LogOne::Receipt LogOne::Write(int how, size_t length)
{
    return m_output.Write(how, m_limits, {m_line.data(), length});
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
