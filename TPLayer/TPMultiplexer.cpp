#include "TPLayer/TPMultiplexer.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <new>

#include "Utils/Guarded.h"
#include "Utils/Log.h"

namespace NET_TOOL {

// What a worker thread is calling just now, so that a removal waits for that driver and for nothing else.
struct Worker
{
    std::atomic<const IIODriver*> driver{nullptr};
    std::atomic<uint32_t> call{0};  // odd during a call
    std::atomic<bool> taken{true};
    Worker* next = nullptr;

    // Guarded by g_waits: the call of another worker that this one's driver waits for.
    Worker* waitsFor = nullptr;
    uint32_t waitsForCall = 0;
};

namespace {

constexpr int kFirstEvents = 32;
constexpr int kMostEvents = 4096;
constexpr int kHighestFd = 5000000;

std::atomic<Worker*> g_workers{nullptr};  // records are used again, never freed: others may be reading them
std::mutex g_waits;
thread_local Worker* t_worker = nullptr;

Worker* TakeWorker()
{
    for (Worker* worker = g_workers; worker; worker = worker->next)
        if (!worker->taken.exchange(true)) return worker;
    auto* worker = new Worker;
    worker->next = g_workers;
    while (!g_workers.compare_exchange_weak(worker->next, worker)) {
    }
    return worker;
}

// Whether `other`, which is inside `call`, waits in the end for the driver that this thread is in.
bool WaitsForThisThread(const Worker* other)
{
    while (other->waitsFor && other->waitsFor->call == other->waitsForCall) {
        if (other->waitsFor == t_worker) return true;
        other = other->waitsFor;
    }
    return false;
}

void WaitForCall(Worker& other, uint32_t call)
{
    if (t_worker) {
        std::lock_guard lock(g_waits);
        // Two drivers that remove each other: the other one cannot go on before this one has returned.
        if (WaitsForThisThread(&other)) return;
        t_worker->waitsFor = &other;
        t_worker->waitsForCall = call;
    }
    other.call.wait(call);
    if (t_worker) {
        std::lock_guard lock(g_waits);
        t_worker->waitsFor = nullptr;
    }
}

}  // namespace

void WaitForDriver(const IIODriver* driver)
{
    for (Worker* worker = g_workers; worker; worker = worker->next) {
        if (worker == t_worker || worker->driver != driver) continue;
        const uint32_t call = worker->call;
        if (call % 2 && worker->driver == driver) WaitForCall(*worker, call);
    }
}

WakePipe::WakePipe()
{
    int ends[2];
    if (pipe2(ends, O_CLOEXEC) != 0) return;
    m_read = ends[0];
    m_write = ends[1];
}

WakePipe::~WakePipe()
{
    if (m_read != -1) close(m_read);
    if (m_write != -1) close(m_write);
}

void WakePipe::Notify()
{
    if (m_write != -1 && write(m_write, "0", 1) != 1) LOG_TRACE("wake pipe write failed, errno=%d", errno);
}

int WakePipe::Drain()
{
    if (m_read == -1) return 0;
    char bytes[1024];
    ssize_t count;
    do {
        count = read(m_read, bytes, sizeof(bytes));
    } while (count == sizeof(bytes));
    return count > 0 ? 1 : 0;
}

int FdDriverTable::Insert(int fd, IIODriver* driver)
{
    if (fd < 0 || !driver || fd > kHighestFd) return -1;
    if (static_cast<size_t>(fd) >= m_drivers.size()) {
        size_t size = m_drivers.empty() ? 32 : m_drivers.size();
        while (size <= static_cast<size_t>(fd)) size *= 2;
        m_drivers.resize(size);
    }
    if (m_drivers[fd]) return -1;
    m_drivers[fd] = driver;
    return 0;
}

int FdDriverTable::Erase(int fd)
{
    if (!Find(fd)) return -1;
    m_drivers[fd] = nullptr;
    return 0;
}

IIODriver* FdDriverTable::Find(int fd) const
{
    return fd >= 0 && static_cast<size_t>(fd) < m_drivers.size() ? m_drivers[fd] : nullptr;
}

TPEpollMultiplexer::TPEpollMultiplexer() : m_events(kFirstEvents), m_worker(TakeWorker())
{
    if (m_wake.GetReadFd() == -1) return;
    m_epoll = epoll_create1(EPOLL_CLOEXEC);
    if (m_epoll == -1) {
        LOG_TRACE("epoll create failed, errno:%d", errno);
        return;
    }
    if (Control(EPOLL_CTL_ADD, m_wake.GetReadFd(), EPOLLIN) != 0) {
        LOG_TRACE("epoll_ctl add fd:%d failed, errno:%d", m_wake.GetReadFd(), errno);
        close(m_epoll);
        m_epoll = -1;
        return;
    }
    m_count = 1;
    m_running = true;
}

TPEpollMultiplexer::~TPEpollMultiplexer()
{
    if (m_epoll != -1) close(m_epoll);
    m_worker->taken = false;
}

int TPEpollMultiplexer::Control(int operation, int fd, uint32_t events)
{
    epoll_event event{};
    event.events = events;
    event.data.fd = fd;
    return epoll_ctl(m_epoll, operation, fd, &event);
}

int TPEpollMultiplexer::Run()
{
    if (m_wake.GetReadFd() == -1) return -1;
    Worker& worker = *(t_worker = m_worker);
    while (m_running) {
        const int count = epoll_wait(m_epoll, m_events.data(), static_cast<int>(m_events.size()), -1);
        if (count < 0) LOG_TRACE("epoll_wait error, errno=%d", errno);
        for (int i = 0; i < count; ++i) {
            const int fd = m_events[i].data.fd;
            if (fd == m_wake.GetReadFd()) {
                m_wake.Drain();
                continue;
            }
            IIODriver* driver;
            {
                std::lock_guard lock(m_mutex);
                driver = m_drivers.Find(fd);
                if (driver) {
                    // Marked under the lock: whoever removes the driver afterwards sees the mark.
                    ++worker.call;
                    worker.driver = driver;
                }
            }
            if (!driver) {
                LOG_TRACE("fd:%d can not find driver", fd);
                continue;
            }
            KTTools::Guarded("A socket", [&] { driver->HandleEvent(&m_events[i]); });
            worker.driver = nullptr;
            ++worker.call;
            worker.call.notify_all();
        }
        if (count == static_cast<int>(m_events.size()) && count < kMostEvents)
            KTTools::Guarded("Growing the event list", [&] { m_events.resize(count * 2); });
    }
    t_worker = nullptr;
    return 0;
}

void TPEpollMultiplexer::Stop()
{
    m_running = false;
    m_wake.Notify();
}

int TPEpollMultiplexer::Add(int fd, IIODriver* driver)
{
    if (fd == -1 || !driver) return -1;
    std::lock_guard lock(m_mutex);
    // First, as it fails if the descriptor has a driver: that one's events may be off, and must not be turned on here.
    int inserted = -1;
    KTTools::Guarded("Watching a socket", [&] { inserted = m_drivers.Insert(fd, driver); });
    if (inserted != 0) return -1;
    if (Control(EPOLL_CTL_ADD, fd, EPOLLIN) != 0) {
        LOG_TRACE("add fd:%d failed, errno=%d", fd, errno);
        m_drivers.Erase(fd);
        return -1;
    }
    ++m_count;
    return 0;
}

int TPEpollMultiplexer::Remove(int fd, IIODriver*)
{
    if (fd == -1) return -1;
    IIODriver* driver;
    {
        std::lock_guard lock(m_mutex);
        if (Control(EPOLL_CTL_DEL, fd, 0) != 0) LOG_TRACE("epoll_ctl del fd:%d, errno=%d", fd, errno);
        driver = m_drivers.Find(fd);
        if (m_drivers.Erase(fd) != 0) return -1;
    }
    WaitForDriver(driver);
    return 0;
}

int TPEpollMultiplexer::Modify(int fd, int mask)
{
    if (fd == -1) return -1;
    std::lock_guard lock(m_mutex);
    if (!(mask & (EVENT_READ | EVENT_WRITE))) {
        const int result = Control(EPOLL_CTL_DEL, fd, 0);
        if (result != 0) LOG_TRACE("epoll_ctl del fd:%d, errno=%d", fd, errno);
        return result;
    }
    uint32_t events = 0;
    if (mask & EVENT_READ) events |= EPOLLIN;
    if (mask & EVENT_WRITE) events |= EPOLLOUT;
    if (Control(EPOLL_CTL_MOD, fd, events) == 0) return 0;
    LOG_TRACE("mod fd:%d failed, errno:%d", fd, errno);
    // A descriptor without a driver is not added: nobody would ever take its events.
    if (errno != ENOENT || !m_drivers.Find(fd)) return -1;
    const int result = Control(EPOLL_CTL_ADD, fd, events);
    if (result != 0) LOG_TRACE("add fd:%d failed, errno:%d", fd, errno);
    return result;
}

}  // namespace NET_TOOL
