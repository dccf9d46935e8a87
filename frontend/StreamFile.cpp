#include "frontend/StreamFile.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <system_error>
#include <utility>

#include "Utils/Guarded.h"
#include "Utils/Log.h"

namespace QX_QORLIX {

static constexpr size_t kMostWaiting = 4 << 20;

std::unique_ptr<StreamFile> StreamFile::Create(const char* name, Flow flow)
{
    std::unique_ptr<StreamFile> file(new StreamFile);
    file->m_flow = std::move(flow);
    // The thread comes first: without one, a file of that name stays as it is.
    if (file->m_thread.Create([self = file.get()] { self->Run(); }) != 0)
        throw std::system_error(EAGAIN, std::generic_category(), "No thread for the recording");
    const std::lock_guard lock(file->m_mutex);
    // A pipe that nobody reads from is refused at once; to one that is read, writing waits as to a disk.
    file->m_fd = open(name, O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC | O_NONBLOCK, 0666);
    if (file->m_fd == -1 || fcntl(file->m_fd, F_SETFL, 0) == -1)
        return LOG_FAIL(nullptr, "The file %s cannot be written: %s", name, strerror(errno));
    return file;
}

void StreamFile::Write(const char* data, size_t length)
{
    const std::lock_guard lock(m_mutex);
    if (m_failed) return;
    m_failed =
        !KTTools::Guarded("Saving the live view", [&] { m_waiting.insert(m_waiting.end(), data, data + length); });
    // Each time: the source may have a new connection.
    if (!m_failed && m_waiting.size() >= kMostWaiting) {
        m_held = true;
        m_flow(false);
    }
    m_changed.notify_all();
}

void StreamFile::Resume()
{
    if (std::exchange(m_held, false)) m_flow(true);
}

bool StreamFile::Close()
{
    {
        const std::lock_guard lock(m_mutex);
        m_closing = true;
        Resume();
        m_changed.notify_all();
    }
    m_thread.Join();
    return !m_failed;
}

void StreamFile::Run()
{
    std::vector<char> bytes;
    std::unique_lock lock(m_mutex);
    while (true) {
        m_changed.wait(lock, [this] { return !m_waiting.empty() || m_closing; });
        if (m_waiting.empty()) break;
        bytes.clear();
        bytes.swap(m_waiting);
        Resume();
        lock.unlock();
        const bool written = WriteAll(bytes);
        lock.lock();
        if (written) continue;
        // Nothing more is written: a recording with a gap would look like a good one.
        m_failed = true;
        Resume();
        break;
    }
    lock.unlock();
    const bool closed = m_fd == -1 || close(m_fd) == 0;  // a network drive may report an error only now
    lock.lock();
    if (!closed) m_failed = true;
}

bool StreamFile::WriteAll(const std::vector<char>& bytes)
{
    for (size_t done = 0; done < bytes.size();) {
        const ssize_t count = write(m_fd, bytes.data() + done, bytes.size() - done);
        if (count < 0 && errno != EINTR)
            return LOG_FAIL(false, "The live view is saved no further: %s", strerror(errno));
        if (count > 0) done += count;
    }
    return true;
}

}  // namespace QX_QORLIX
