// Bytes received through the engine beside a plain epoll loop with the same buffer, and what one message costs
// with 10 and with 2,000 connections attached.
#include <arpa/inet.h>
#include <sys/epoll.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdio>
#include <memory>
#include <thread>
#include <vector>

#include "TPLayer/TPTCPClient.h"

using namespace NET_TOOL;
using Clock = std::chrono::steady_clock;

static constexpr size_t kBytes = size_t{512} << 20;
static constexpr int kBuffer = 51200;

struct Listener : ITPListener
{
    std::atomic<size_t> bytes{0};
    TPTCPClient* answers = nullptr;

    int OnData(long, int, char* buf, int len) override
    {
        if (answers) answers->Send(-1, buf, len);
        bytes += len;
        return 0;
    }
    int OnSendDone(long, int, int, int, int) override { return 0; }
    int OnDisconnect(long, int) override { return 0; }
    int OnReconnect(long, int) override { return 0; }
    int OnExtraData(long, int) override { return 0; }
};

class Server
{
public:
    Server() : m_fd(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t length = sizeof(address);
        if (bind(m_fd, reinterpret_cast<sockaddr*>(&address), length) != 0 || listen(m_fd, 4096) != 0) abort();
        getsockname(m_fd, reinterpret_cast<sockaddr*>(&address), &length);
        port = ntohs(address.sin_port);
    }
    ~Server() { close(m_fd); }

    int Accept() const { return accept(m_fd, nullptr, nullptr); }
    int port;

private:
    int m_fd;
};

static void SendAll(int fd)
{
    const std::vector<char> block(1 << 18);
    for (size_t sent = 0; sent < kBytes;) {
        const ssize_t count = send(fd, block.data(), std::min(block.size(), kBytes - sent), 0);
        if (count <= 0) return;
        sent += count;
    }
}

static double GigabytesPerSecond(Clock::time_point start)
{
    return kBytes / 1e9 / std::chrono::duration<double>(Clock::now() - start).count();
}

// Both connect the same way, so that the kernel's buffers are the same too.
static double Engine(TPEngine& engine, const Server& server)
{
    Listener listener;
    TPTCPClient client(&engine, kBuffer, &listener);
    if (client.Connect("127.0.0.1", server.port, 1000) != 0) abort();
    const int peer = server.Accept();
    const auto start = Clock::now();
    std::thread sender(SendAll, peer);
    while (listener.bytes < kBytes) std::this_thread::sleep_for(std::chrono::microseconds(200));
    const double speed = GigabytesPerSecond(start);
    sender.join();
    close(peer);
    return speed;
}

struct PlainSocket : TPObject
{
    PlainSocket(const Server& server) : TPObject(nullptr)
    {
        SetRemoteTexts("127.0.0.1", server.port);
        if (CreateSocket(SOCKET_TCP) != 0) abort();
        connect(m_socket, m_remoteAddress.GetAddress(), m_remoteAddress.GetLength());
    }
    ~PlainSocket() override { close(m_socket); }
    int Fd() const { return m_socket; }
};

static double Plain(const Server& server)
{
    const PlainSocket client(server);
    const int peer = server.Accept(), epoll = epoll_create1(0);
    epoll_event event{};
    event.events = EPOLLIN;
    epoll_ctl(epoll, EPOLL_CTL_ADD, client.Fd(), &event);
    const std::unique_ptr<char[]> buffer(new char[kBuffer]);
    const auto start = Clock::now();
    std::thread sender(SendAll, peer);
    std::atomic<size_t> bytes{0};
    std::thread receiver([&] {
        while (bytes < kBytes)
            if (epoll_wait(epoll, &event, 1, -1) == 1)
                bytes += std::max<ssize_t>(0, recv(client.Fd(), buffer.get(), kBuffer, 0));
    });
    receiver.join();
    const double speed = GigabytesPerSecond(start);
    sender.join();
    close(peer);
    close(epoll);
    return speed;
}

// Nanoseconds for a message to one of the connections and its answer.
static double RoundTrip(TPEngine& engine, const Server& server, int connections)
{
    Listener listener, idle;
    std::vector<std::unique_ptr<TPTCPClient>> clients;
    std::vector<int> peers;
    for (int i = 0; i < connections; ++i) {
        clients.push_back(std::make_unique<TPTCPClient>(&engine, kBuffer, i ? &idle : &listener));
        if (clients.back()->Connect("127.0.0.1", server.port, 1000) != 0) abort();
        peers.push_back(server.Accept());
    }
    listener.answers = clients[0].get();
    constexpr int kMessages = 10000;
    char message[32] = {};
    auto start = Clock::now();
    for (int i = -kMessages; i < kMessages; ++i) {
        if (i == 0) start = Clock::now();  // by then the threads have found their places
        if (send(peers[0], message, sizeof(message), 0) != sizeof(message) ||
            recv(peers[0], message, sizeof(message), MSG_WAITALL) != sizeof(message))
            abort();
    }
    const double time = std::chrono::duration<double, std::nano>(Clock::now() - start).count() / kMessages;
    clients.clear();
    for (const int peer : peers) close(peer);
    return time;
}

static double Median(std::vector<double> values)
{
    std::nth_element(values.begin(), values.begin() + values.size() / 2, values.end());
    return values[values.size() / 2];
}

int main()
{
    rlimit descriptors;
    getrlimit(RLIMIT_NOFILE, &descriptors);
    descriptors.rlim_cur = descriptors.rlim_max;
    setrlimit(RLIMIT_NOFILE, &descriptors);

    TPEngine engine;
    if (engine.Start(2) != 0) return 1;
    const Server server;
    // Short and alternating: where the system puts the threads changes a single run by half.
    std::vector<double> ours, plain, few, many;
    for (int round = 0; round < 25; ++round) {
        plain.push_back(Plain(server));
        ours.push_back(Engine(engine, server));
    }
    for (int round = 0; round < 15; ++round) {
        few.push_back(RoundTrip(engine, server, 10));
        many.push_back(RoundTrip(engine, server, 2000));
    }
    printf("receiving: engine %.2f GB/s, plain epoll loop %.2f GB/s: %.0f %%\n", Median(ours), Median(plain),
           100 * Median(ours) / Median(plain));
    printf("message and answer: %.0f ns with 10 connections, %.0f ns with 2000: %.2f times\n", Median(few),
           Median(many), Median(many) / Median(few));
}
