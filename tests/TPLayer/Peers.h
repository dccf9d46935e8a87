// The other side of a connection, made of plain system calls, and a listener whose answers a test can choose.
#pragma once

#include <arpa/inet.h>
#include <fcntl.h>
#include <gtest/gtest.h>
#include <poll.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <functional>
#include <string>
#include <thread>

#include "TPLayer/TPObject.h"

inline bool Eventually(const std::function<bool()>& condition, int seconds = 60)
{
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds);
    while (!condition()) {
        if (std::chrono::steady_clock::now() > end) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    return true;
}

// Whether this process soon leaves the processor alone; a thread that spins never does, however busy the machine is.
inline bool ComesToRest()
{
    const auto used = [] {
        rusage usage;
        getrusage(RUSAGE_SELF, &usage);
        return std::chrono::seconds(usage.ru_utime.tv_sec + usage.ru_stime.tv_sec) +
               std::chrono::microseconds(usage.ru_utime.tv_usec + usage.ru_stime.tv_usec);
    };
    return Eventually([&] {
        const auto before = used();
        const auto start = std::chrono::steady_clock::now();
        std::this_thread::sleep_for(std::chrono::milliseconds(200));
        return (used() - before) * 20 < std::chrono::steady_clock::now() - start;
    });
}

class PlainServer
{
public:
    // One that does not listen refuses connections, and keeps its port from others.
    explicit PlainServer(bool listens = true) : m_fd(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t length = sizeof(address);
        EXPECT_EQ(bind(m_fd, reinterpret_cast<sockaddr*>(&address), length), 0);
        EXPECT_TRUE(!listens || listen(m_fd, 4096) == 0);
        getsockname(m_fd, reinterpret_cast<sockaddr*>(&address), &length);
        port = ntohs(address.sin_port);
    }
    ~PlainServer() { close(m_fd); }

    int Accept() const { return accept(m_fd, nullptr, nullptr); }

    int Fd() const { return m_fd; }

    int port;

private:
    int m_fd;
};

inline void CloseWithReset(int fd)
{
    const linger reset{1, 0};
    setsockopt(fd, SOL_SOCKET, SO_LINGER, &reset, sizeof(reset));
    close(fd);
}

inline bool WriteAll(int fd, const std::string& text)
{
    for (size_t sent = 0; sent < text.size();) {
        const ssize_t count = send(fd, text.data() + sent, text.size() - sent, MSG_NOSIGNAL);
        if (count <= 0) return false;
        sent += count;
    }
    return true;
}

inline std::string ReadExactly(int fd, size_t size)
{
    std::string text(size, 0);
    size_t got = 0;
    while (got < size) {
        const ssize_t count = recv(fd, text.data() + got, size - got, 0);
        if (count <= 0) break;
        got += count;
    }
    text.resize(got);
    return text;
}

struct Listener : NET_TOOL::ITPListener
{
    virtual ~Listener() = default;

    std::function<int(char*, int)> onData = [](char*, int) { return 0; };
    std::function<void()> onDisconnect = [] {};
    std::function<void(int)> onSendDone = [](int) {};
    std::atomic<int> bytes{0}, disconnects{0}, reconnects{0}, sent{0};

    int OnData(long, int, char* buf, int len) override
    {
        bytes += len;
        return onData(buf, len);
    }
    int OnSendDone(long, int, int sendId, int, int) override
    {
        ++sent;
        onSendDone(sendId);
        return 0;
    }
    int OnDisconnect(long, int) override
    {
        ++disconnects;
        onDisconnect();
        return 0;
    }
    int OnReconnect(long, int) override { return ++reconnects; }
    int OnExtraData(long, int) override { return 0; }
};
