#include "tests/device/Loop.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <future>
#include <system_error>

namespace StandIn {
namespace {

constexpr int kReadsPerSecond = 100;

int BindTcp(int port)
{
    const int fd = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int on = 1;
    setsockopt(fd, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on));
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<uint16_t>(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (bind(fd, reinterpret_cast<sockaddr*>(&address), sizeof(address)) != 0) {
        const int error = errno;
        close(fd);
        throw std::system_error(error, std::generic_category(), "port " + std::to_string(port));
    }
    return fd;
}

class Listener : public Source
{
public:
    Listener(int fd, const Loop::MakeLink& makeLink) : Source(fd), m_makeLink(makeLink) {}

    void Ready(uint32_t) override
    {
        for (;;) {
            const int fd = accept4(m_fd, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
            if (fd < 0) {
                if (errno == EMFILE || errno == ENFILE) std::this_thread::sleep_for(std::chrono::milliseconds(1));
                return;
            }
            const std::shared_ptr<Link> link = m_makeLink(fd);
            link->SetNoDelay(true);
            m_loop->Add(link, EPOLLIN);
        }
    }

private:
    const Loop::MakeLink& m_makeLink;
};

}  // namespace

Source::~Source()
{
    if (m_fd >= 0) close(m_fd);
}

void Link::Ready(uint32_t events)
{
    if (events & EPOLLOUT) Write();
    if (!m_closed && events & (EPOLLIN | EPOLLERR | EPOLLHUP)) Read();
}

void Link::Read()
{
    std::string& buffer = m_loop->Buffer();
    const size_t room = m_readRate < 0 ? buffer.size() : m_readRate / kReadsPerSecond + 1;
    const ssize_t count = recv(m_fd, buffer.data(), room, 0);
    if (count < 0 && (errno == EAGAIN || errno == EINTR)) return;
    if (count <= 0) return Close();
    if (m_readRate > 0) {
        Rest(true);
        m_loop->After(1000 / kReadsPerSecond, [&loop = *m_loop, id = m_id] {
            const auto self = std::static_pointer_cast<Link>(loop.Find(id));
            if (self && self->m_readRate != 0) self->Rest(false);
        });
    }

    std::string_view bytes(buffer.data(), count);
    if (!m_in.empty()) {
        m_in.append(bytes);
        bytes = m_in;
    }
    m_reading = true;
    const size_t done = Received(bytes);
    m_reading = false;
    if (m_in.empty())
        m_in.assign(bytes.substr(done));
    else
        m_in.erase(0, done);
    if (!m_closed && Unsent() > 0 && !m_waiting) Write();
}

void Link::Send(std::string_view bytes)
{
    if (m_closed) return;
    if (Unsent() == 0 && !m_reading) {
        const ssize_t count = send(m_fd, bytes.data(), bytes.size(), MSG_NOSIGNAL);
        if (count > 0) bytes.remove_prefix(count);
        if (bytes.empty()) return;
        WaitForRoom(true);
    }
    m_out.append(bytes);
}

void Link::Write()
{
    const ssize_t count = send(m_fd, m_out.data() + m_outStart, Unsent(), MSG_NOSIGNAL);
    if (count < 0 && errno != EAGAIN && errno != EINTR) return Close();
    if (count > 0) m_outStart += count;
    if (Unsent() > 0) return WaitForRoom(true);
    m_out.clear();
    m_outStart = 0;
    WaitForRoom(false);
    Sent();
}

void Link::WaitForRoom(bool wait)
{
    if (wait == m_waiting) return;
    m_waiting = wait;
    Watch();
}

void Link::Rest(bool rest)
{
    m_resting = rest;
    Watch();
}

void Link::Watch()
{
    m_loop->Want(*this, (m_resting ? 0u : EPOLLIN) | (m_waiting ? EPOLLOUT : 0u));
}

void Link::SetReadRate(int bytes)
{
    m_readRate = bytes;
    // What the kernel takes in meanwhile would hide how slow the reader is.
    const int window = bytes < 0 ? 1 << 20 : 1 << 16;
    setsockopt(m_fd, IPPROTO_TCP, TCP_WINDOW_CLAMP, &window, sizeof(window));
    Rest(bytes == 0);
}

void Link::SetNoDelay(bool on)
{
    const int value = on;
    setsockopt(m_fd, IPPROTO_TCP, TCP_NODELAY, &value, sizeof(value));
}

void Link::Close()
{
    if (m_closed) return;
    m_loop->Remove(*this);
    Closed();
}

void Link::Reset()
{
    const linger reset{1, 0};
    setsockopt(m_fd, SOL_SOCKET, SO_LINGER, &reset, sizeof(reset));
    Close();
}

Loop::Loop()
    : m_epoll(epoll_create1(EPOLL_CLOEXEC)), m_wake(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC)), m_buffer(256 * 1024, 0)
{
    epoll_event event{};
    event.events = EPOLLIN;
    if (m_epoll < 0 || m_wake < 0 || epoll_ctl(m_epoll, EPOLL_CTL_ADD, m_wake, &event) != 0)
        throw std::system_error(errno, std::generic_category(), "event loop");
    m_thread = std::thread([this] { Serve(); });
}

Loop::~Loop()
{
    m_stop = true;
    Wake();
    m_thread.join();
    m_sources.clear();
    for (const auto& [port, state] : m_ports) close(state.reserved);
    close(m_wake);
    close(m_epoll);
}

int Loop::Listen(int port, MakeLink makeLink)
{
    const int fd = BindTcp(port);
    sockaddr_in address{};
    socklen_t length = sizeof(address);
    getsockname(fd, reinterpret_cast<sockaddr*>(&address), &length);
    port = ntohs(address.sin_port);
    Run([&] { m_ports[port] = {fd, std::move(makeLink)}; });
    Resume(port);
    return port;
}

void Loop::Pause(int port)
{
    Run([&] {
        Port& state = m_ports.at(port);
        if (const auto listener = Find(state.listener)) Remove(*listener);
        state.listener = 0;
    });
}

void Loop::Resume(int port)
{
    Run([&] {
        Port& state = m_ports.at(port);
        if (state.listener != 0) return;
        const auto listener = std::make_shared<Listener>(BindTcp(port), state.makeLink);
        if (listen(listener->Fd(), 4096) != 0)
            throw std::system_error(errno, std::generic_category(), "port " + std::to_string(port));
        Add(listener, EPOLLIN);
        state.listener = listener->Id();
    });
}

void Loop::Post(std::function<void()> task)
{
    {
        std::lock_guard lock(m_mutex);
        m_tasks.push_back(std::move(task));
        if (m_tasks.size() > 1) return;  // already awake
    }
    Wake();
}

void Loop::Run(const std::function<void()>& task)
{
    if (std::this_thread::get_id() == m_thread.get_id()) return task();
    const auto packed = std::make_shared<std::packaged_task<void()>>(task);
    auto done = packed->get_future();
    Post([packed] { (*packed)(); });
    done.get();
}

void Loop::After(int milliseconds, std::function<void()> task)
{
    m_timers.emplace(std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds), std::move(task));
}

void Loop::Add(std::shared_ptr<Source> source, uint32_t events)
{
    source->m_loop = this;
    source->m_id = ++m_lastId;
    epoll_event event{};
    event.events = events;
    event.data.ptr = source.get();
    epoll_ctl(m_epoll, EPOLL_CTL_ADD, source->m_fd, &event);
    m_sources[source->m_id] = source;
    source->Added();
}

void Loop::Want(Source& source, uint32_t events)
{
    epoll_event event{};
    event.events = events;
    event.data.ptr = &source;
    epoll_ctl(m_epoll, EPOLL_CTL_MOD, source.m_fd, &event);
}

void Loop::Remove(Source& source)
{
    source.m_closed = true;
    const auto entry = m_sources.find(source.m_id);
    m_removed.push_back(std::move(entry->second));
    m_sources.erase(entry);
    // A child that was forked meanwhile keeps the socket open, and its events would still come here.
    epoll_ctl(m_epoll, EPOLL_CTL_DEL, source.m_fd, nullptr);
    // At once, not when the object goes: who resets links may look for the effect right away.
    close(source.m_fd);
    source.m_fd = -1;
}

std::shared_ptr<Source> Loop::Find(uint64_t id) const
{
    const auto entry = m_sources.find(id);
    return entry == m_sources.end() ? nullptr : entry->second;
}

void Loop::Serve()
{
    epoll_event events[256];
    std::vector<std::function<void()>> tasks;
    while (!m_stop) {
        int wait = -1;
        if (!m_timers.empty()) {
            const auto rest = m_timers.begin()->first - std::chrono::steady_clock::now();
            wait = static_cast<int>(std::max<int64_t>(0, std::chrono::ceil<std::chrono::milliseconds>(rest).count()));
        }
        const int count = epoll_wait(m_epoll, events, 256, wait);
        for (int i = 0; i < count; ++i) {
            if (events[i].data.ptr == nullptr) {
                uint64_t wakes;
                if (read(m_wake, &wakes, sizeof(wakes)) < 0) continue;
                continue;
            }
            Source& source = *static_cast<Source*>(events[i].data.ptr);
            if (!source.m_closed) source.Ready(events[i].events);
        }
        {
            std::lock_guard lock(m_mutex);
            tasks.swap(m_tasks);
        }
        for (const auto& task : tasks) task();
        tasks.clear();
        while (!m_timers.empty() && m_timers.begin()->first <= std::chrono::steady_clock::now()) {
            const auto task = std::move(m_timers.begin()->second);
            m_timers.erase(m_timers.begin());
            task();
        }
        m_removed.clear();
    }
}

void Loop::Wake() const
{
    const uint64_t one = 1;
    [[maybe_unused]] const ssize_t written = write(m_wake, &one, sizeof(one));
}

}  // namespace StandIn
