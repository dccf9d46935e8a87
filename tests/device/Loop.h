// One thread that serves sockets, timers and posted tasks. Everything that belongs to it is touched on that thread
// only.
#pragma once

#include <atomic>
#include <chrono>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <unordered_map>
#include <vector>

namespace StandIn {

class Loop;

class Source
{
public:
    explicit Source(int fd) : m_fd(fd) {}
    virtual ~Source();
    Source(const Source&) = delete;
    Source& operator=(const Source&) = delete;

    virtual void Added() {}  // from now on it has its id
    virtual void Ready(uint32_t events) = 0;

    int Fd() const { return m_fd; }
    uint64_t Id() const { return m_id; }

protected:
    friend class Loop;
    Loop* m_loop = nullptr;
    int m_fd;
    uint64_t m_id = 0;
    bool m_closed = false;
};

// A connection.
class Link : public Source
{
public:
    using Source::Source;

    virtual size_t Received(std::string_view bytes) = 0;  // how many of them are done with
    virtual void Sent() {}                                // nothing waits to be sent any more
    virtual void Closed() {}

    void Send(std::string_view bytes);
    size_t Unsent() const { return m_out.size() - m_outStart; }
    void Close();
    void Reset();                 // the other side finds its connection broken, not ended
    void SetReadRate(int bytes);  // a second; 0: reads nothing, below 0: all that comes
    void SetNoDelay(bool on);

private:
    void Ready(uint32_t events) final;
    void Read();
    void Write();
    void WaitForRoom(bool wait);
    void Rest(bool rest);
    void Watch();

    std::string m_in, m_out;
    size_t m_outStart = 0;
    bool m_reading = false;  // the answers to what came together go together
    bool m_waiting = false;
    bool m_resting = false;  // from reading
    int m_readRate = -1;
};

class Loop
{
public:
    Loop();
    ~Loop();  // closes everything

    using MakeLink = std::function<std::shared_ptr<Link>(int fd)>;
    // Listens on loopback and returns the port; 0 takes a free one. Throws when the port is taken.
    int Listen(int port, MakeLink makeLink);
    // The port stays reserved while nobody can connect to it.
    void Pause(int port);
    void Resume(int port);

    void Post(std::function<void()> task);
    void Run(const std::function<void()>& task);  // waits for it
    void After(int milliseconds, std::function<void()> task);

    void Add(std::shared_ptr<Source> source, uint32_t events);
    void Want(Source& source, uint32_t events);
    void Remove(Source& source);  // it lives until its handler has returned
    std::shared_ptr<Source> Find(uint64_t id) const;

    std::string& Buffer() { return m_buffer; }

private:
    struct Port
    {
        int reserved;  // bound, never listening
        MakeLink makeLink;
        uint64_t listener = 0;
    };
    void Serve();
    void Wake() const;

    int m_epoll, m_wake;
    std::atomic<bool> m_stop{false};
    std::mutex m_mutex;
    std::vector<std::function<void()>> m_tasks;

    std::unordered_map<uint64_t, std::shared_ptr<Source>> m_sources;
    std::vector<std::shared_ptr<Source>> m_removed;
    std::multimap<std::chrono::steady_clock::time_point, std::function<void()>> m_timers;
    std::map<int, Port> m_ports;
    uint64_t m_lastId = 0;
    std::string m_buffer;
    std::thread m_thread;
};

}  // namespace StandIn
