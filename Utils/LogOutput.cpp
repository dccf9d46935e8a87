#include "Utils/LogOutput.h"

#include <fcntl.h>
#include <poll.h>
#include <sys/stat.h>
#include <sys/time.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <condition_variable>
#include <cstdio>
#include <cstring>
#include <ctime>
#include <mutex>
#include <optional>
#include <utility>

#include "Utils/LogPath.h"
#include "Utils/Thread.h"

namespace KTTools {
namespace {

constexpr std::chrono::milliseconds kMoment{100};
constexpr size_t kMostWaiting = 1 << 20;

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

bool WriteAll(int fd, std::string_view text)
{
    while (!text.empty()) {
        const ssize_t count = write(fd, text.data(), text.size());
        if (count > 0) {
            text.remove_prefix(count);
        } else if (count < 0 && errno == EAGAIN) {
            pollfd room{fd, POLLOUT, 0};
            poll(&room, 1, -1);
        } else if (count == 0 || errno != EINTR) {
            return false;
        }
    }
    return true;
}

class LogFile
{
public:
    explicit LogFile(LogPath path) : m_path(std::move(path)) {}
    explicit LogFile(const LogFile* parents);  // for a forked child
    ~LogFile() { Close(); }
    LogFile(const LogFile&) = delete;
    LogFile& operator=(const LogFile&) = delete;

    bool IsOpen() const { return m_fd != -1; }
    bool Write(std::string_view text) const { return WriteAll(m_fd, text); }
    void MakeFile();
    void PrepareFile(const LogLimits& limits) { IsOpen() ? RotateIfNeeded(limits) : OpenLogFile(); }

private:
    bool Close() { return !IsOpen() || close(std::exchange(m_fd, -1)) == 0; }
    void OpenFile();
    void OpenLogFile();
    void RotateIfNeeded(const LogLimits& limits);
    bool IsAt(const std::string& path) const;

    LogPath m_path;
    int m_fd = -1;
    struct stat m_opened = {};
    bool m_reopen = true;
    int m_rotationIndex = 0;
};

// The child may have closed the descriptor, whose number may now be another file's. But if it is still the log, it must
// be used: the child may no longer have the right to open the file.
LogFile::LogFile(const LogFile* parents) : m_path(parents->m_path), m_rotationIndex(parents->m_rotationIndex)
{
    struct stat now;
    if (!parents->IsOpen() || fstat(parents->m_fd, &now) != 0) return;
    if (now.st_dev == parents->m_opened.st_dev && now.st_ino == parents->m_opened.st_ino) m_fd = parents->m_fd;
    m_opened = now;
}

void LogFile::MakeFile()
{
    if (access((m_path.directory + m_path.name).c_str(), F_OK) == 0 || errno != ENOENT) return;
    Close();
    OpenFile();
}

void LogFile::OpenFile()
{
    const auto tryOpen = [this] {
        m_fd = open((m_path.directory + m_path.name).c_str(), O_RDWR | O_CREAT | O_APPEND | O_CLOEXEC, 0666);
        return IsOpen() && fstat(m_fd, &m_opened) == 0;
    };
    if (tryOpen()) return;
    m_path.name = "MyLog.log";
    tryOpen();
}

// Tried only once: if the file cannot be opened, nothing is written.
void LogFile::OpenLogFile()
{
    if (!m_reopen) return;
    OpenFile();
    m_reopen = false;
    if (IsOpen()) dprintf(m_fd, "Begin Time:%s\r\n", LogTime().text);
}

bool LogFile::IsAt(const std::string& path) const
{
    struct stat found;
    return stat(path.c_str(), &found) == 0 && found.st_dev == m_opened.st_dev && found.st_ino == m_opened.st_ino;
}

// Reports failures on standard output by the descriptor: `stdout` has a lock, for which `exit` would wait.
void LogFile::RotateIfNeeded(const LogLimits& limits)
{
    if (lseek(m_fd, 0, SEEK_END) < limits.fileSize) return;
    const int index = m_rotationIndex < limits.fileCount ? m_rotationIndex + 1 : 1;
    const std::string current = m_path.directory + m_path.name;
    const std::string numbered = m_path.directory + std::to_string(index) + "_" + m_path.name;
    // Other processes may write to the same file. One of them renames it, and the others go on in the new one.
    struct flock whole = {};
    whole.l_type = F_WRLCK;
    if (fcntl(m_fd, F_SETLK, &whole) != 0 && (errno == EAGAIN || errno == EACCES)) return;
    const bool renamed = !IsAt(current) || rename(current.c_str(), numbered.c_str()) == 0;
    const int error = errno;
    if (!Close()) dprintf(fileno(stdout), "fclose failed code[%d] string[%s]\n", errno, strerror(errno));
    m_reopen = true;
    m_rotationIndex = index;
    if (!renamed) {
        dprintf(fileno(stdout), "%s rename [%s] to [%s] failed code [%d] string [%s]\n", LogTime().text,
                current.c_str(), numbered.c_str(), error, strerror(error));
        // The file is emptied, or it would grow without limit.
        const int emptied = open(current.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0666);
        if (emptied != -1 && close(emptied) != 0)
            dprintf(fileno(stdout), "fclose faild code[%d] string[%s]\n", errno, strerror(errno));
    }
    OpenLogFile();
}

}  // namespace

// The thread and its data, which it shares with the log: it may be blocked for longer than the log is open.
struct LogOutput::Run
{
    Run(const std::string& path, std::shared_ptr<LogDelivery> delivery) : path(path), delivery(std::move(delivery))
    {
        // Now, so that a line about missing memory needs none.
        waiting.reserve(kMostWaiting);
        writing.reserve(kMostWaiting);
    }

    void Loop();
    void WriteWaiting();
    bool WriteLine(int how, std::string_view line);
    bool TellLost(int how);
    // Waits briefly for the condition. If it stays false, later calls do not wait until the thread goes on.
    template <class Condition>
    bool AwaitForAMoment(std::unique_lock<std::mutex>& lock, Condition&& condition)
    {
        if (!progress.wait_for(lock, kMoment, [&] { return late || condition(); })) {
            late = true;
            progress.notify_all();
        }
        return condition();
    }

    const std::string path;
    const std::shared_ptr<LogDelivery> delivery;
    const pid_t process = getpid();
    COSThread thread;

    std::mutex mutex;
    std::condition_variable work;      // for the thread
    std::condition_variable progress;  // for those who wait for it
    std::string waiting;               // lines: how each goes out, its text, and a zero
    uint64_t taken = 0;
    uint64_t written = 0;  // how many of `taken`
    size_t missing = 0;    // lines for which `waiting` had no room
    LogLimits limits;
    bool late = false;
    bool closing = false;
    bool ended = false;

    // Used only by the thread:
    std::string writing;
    LogLimits writingLimits;
    std::optional<LogFile> file;
    size_t lost = 0;
};

void LogOutput::Run::Loop()
{
    std::unique_lock lock(mutex);
    while (true) {
        work.wait(lock, [this] { return !waiting.empty() || closing; });
        if (waiting.empty()) break;
        writing.swap(waiting);
        writingLimits = limits;
        lost += std::exchange(missing, 0);
        const uint64_t last = taken;
        lock.unlock();
        WriteWaiting();
        writing.clear();
        lock.lock();
        written = last;
        late = false;
        progress.notify_all();
    }
    lock.unlock();
    file.reset();
    lock.lock();
    ended = true;
    progress.notify_all();
}

void LogOutput::Run::WriteWaiting()
{
    int how = 0;
    for (const char* next = writing.data(); next < writing.data() + writing.size();) {
        how = *next++;
        const std::string_view line(next);
        next += line.size() + 1;
        if (!WriteLine(how, line)) ++lost;
    }
    if (lost > 0 && TellLost(how)) lost = 0;
}

// False: the line is lost.
bool LogOutput::Run::WriteLine(int how, std::string_view line)
{
    bool written = false;
    try {
        if (!file) file.emplace(path.empty() ? LogPath() : SetupLogPath(path, GetModuleDirectory()));
        const bool toFile = (how & (kFile | kStandardOutput)) == kFile;
        if (line.empty()) {
            if (toFile) file->MakeFile();
            return true;
        }
        if (toFile) {
            file->PrepareFile(writingLimits);
            if (!file->IsOpen()) return true;  // and the callback gets nothing either
        }
        written = !(how & (kFile | kFileAlone)) || !file->IsOpen() || file->Write(line);
        if (how & kFileAlone) return written;
        if (how & kStandardOutput) written &= WriteAll(fileno(stdout), line);
        delivery->QueueCallbackEntry(line);
    } catch (const std::exception&) {
        // No memory: the file is not opened, or the callback does not get the line.
    }
    return written;
}

bool LogOutput::Run::TellLost(int how)
{
    char line[kMaxLogPrefix + 100];
    const size_t length = FormatLinePrefix(line, 1, writingLimits.tag, __FILE__, __LINE__);
    snprintf(line + length, sizeof(line) - length, "The log could not be written. Lines that are missing here: %zu\r\n",
             lost);
    return WriteLine(how, line);
}

LogOutput::Receipt::~Receipt()
{
    if (!m_run) return;
    std::unique_lock lock(m_run->mutex);
    m_run->AwaitForAMoment(lock, [this] { return m_run->written >= m_number; });
}

LogOutput::~LogOutput()
{
    // A forked child does not have the parent's thread.
    if (!m_run || m_run->process != getpid()) return;
    std::unique_lock lock(m_run->mutex);
    m_run->closing = true;
    m_run->work.notify_one();
    const bool ended = m_run->AwaitForAMoment(lock, [this] { return m_run->ended; });
    lock.unlock();
    if (ended) m_run->thread.Join();
}

LogOutput::Receipt LogOutput::Write(int how, const LogLimits& limits, std::string_view line)
{
    if (!m_run || m_run->process != getpid()) {
        const auto run = std::make_shared<Run>(m_path, m_delivery);
        if (m_run && m_run->file && m_run->written == m_run->taken) run->file.emplace(&*m_run->file);
        if (run->thread.Create([run] { run->Loop(); }) != 0) return {};
        m_run = run;
    }
    const std::lock_guard lock(m_run->mutex);
    m_run->limits = limits;
    if (m_run->missing > 0 || m_run->waiting.size() + line.size() + 2 > kMostWaiting) {
        ++m_run->missing;
    } else {
        m_run->waiting += char(how);
        m_run->waiting += line;
        m_run->waiting += '\0';
        ++m_run->taken;
        m_run->work.notify_one();
    }
    return {m_run, m_run->taken};
}

LogTime::LogTime()
{
    timeval now;
    tm local;
    gettimeofday(&now, nullptr);
    if (!localtime_r(&now.tv_sec, &local)) return;
    snprintf(text, sizeof(text), "%04d-%02d-%02dT%02d:%02d:%02d.%03d", local.tm_year + 1900, local.tm_mon + 1,
             local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec, static_cast<int>(now.tv_usec / 1000));
}

size_t FormatLinePrefix(char* prefix, int level, uint32_t tag, const char* file, int line)
{
    const LogTime time;
    const char* const name = BaseName(file);
    if (!*name || !*time.text) return 0;
    const int length = snprintf(prefix, kMaxLogPrefix + 1, "[%s %s Qorlix:%u %d:%d %s:%d]", time.text, LevelWord(level),
                                tag, getpid(), gettid(), name, line);
    return std::clamp<size_t>(length, 0, kMaxLogPrefix);
}

}  // namespace KTTools
