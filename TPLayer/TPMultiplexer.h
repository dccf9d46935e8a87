// One epoll loop: which driver belongs to which descriptor, and the calls of those drivers.
#pragma once

#include <sys/epoll.h>

#include <atomic>
#include <mutex>
#include <vector>

namespace NET_TOOL {

// What a loop calls on its worker thread when a descriptor is ready.
// The driver may remove, close or delete any socket from inside the call, its own included.
class IIODriver
{
public:
    virtual void Notify(int, void*, void*) {}
    virtual int HandleEvent(const epoll_event* ev) = 0;

protected:
    ~IIODriver() = default;
};

enum EventMask
{
    EVENT_READ = 1,
    EVENT_WRITE = 2
};

class TPMultiplexer
{
public:
    virtual ~TPMultiplexer() = default;
    virtual int Run() = 0;  // returns after Stop
    virtual void Stop() = 0;
    virtual int Add(int fd, IIODriver* driver) = 0;     // for reading
    virtual int Remove(int fd, IIODriver* driver) = 0;  // afterwards the driver is not called for this descriptor again
    virtual int Modify(int fd, int mask) = 0;           // EventMask bits
    virtual int Count() = 0;                            // registrations so far
};

// Waits until no other worker is inside this driver. It does not wait for the worker that it is called on.
void WaitForDriver(const IIODriver* driver);

class WakePipe
{
public:
    WakePipe();
    ~WakePipe();
    WakePipe(const WakePipe&) = delete;
    WakePipe& operator=(const WakePipe&) = delete;

    void Notify();
    int Drain();
    int GetReadFd() const { return m_read; }

private:
    int m_read = -1;
    int m_write = -1;
};

class FdDriverTable
{
public:
    int Insert(int fd, IIODriver* driver);
    int Erase(int fd);
    IIODriver* Find(int fd) const;

private:
    std::vector<IIODriver*> m_drivers;  // by descriptor
};

struct Worker;

class TPEpollMultiplexer : public TPMultiplexer
{
public:
    TPEpollMultiplexer();
    ~TPEpollMultiplexer() override;
    TPEpollMultiplexer(const TPEpollMultiplexer&) = delete;
    TPEpollMultiplexer& operator=(const TPEpollMultiplexer&) = delete;

    bool IsReady() const { return m_epoll != -1; }

    int Run() override;
    void Stop() override;
    int Add(int fd, IIODriver* driver) override;
    int Remove(int fd, IIODriver* driver) override;
    int Modify(int fd, int mask) override;
    int Count() override { return m_count; }

private:
    int Control(int operation, int fd, uint32_t events);

    WakePipe m_wake;
    std::vector<epoll_event> m_events;
    Worker* const m_worker;
    int m_epoll = -1;
    std::atomic<bool> m_running{false};
    std::atomic<int> m_count{0};
    std::mutex m_mutex;  // the table and the epoll set; never held while a driver is called
    FdDriverTable m_drivers;
};

}  // namespace NET_TOOL
