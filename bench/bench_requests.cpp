// What one request costs beside a plain exchange of the same bytes, and what a thousand sessions cost.
#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <thread>
#include <vector>

#include "QXProtocolStack/Packet.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Manager.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;
using Clock = std::chrono::steady_clock;

static constexpr int kRequests = 20000;
static constexpr int kTurns = 41;
static constexpr int kSessions = 1000;

[[noreturn]] static void Stop(const char* what)
{
    fprintf(stderr, "%s failed\n", what);
    _exit(1);
}

static double Seconds(Clock::time_point since)
{
    return std::chrono::duration<double>(Clock::now() - since).count();
}

static double Median(std::vector<double> values)
{
    std::ranges::nth_element(values, values.begin() + values.size() / 2);
    return values[values.size() / 2];
}

template <class Ask>
static double MedianMicroseconds(Ask&& ask, int requests = kRequests)
{
    std::vector<double> times;
    for (int i = 0; i < requests; ++i) {
        const auto start = Clock::now();
        ask();
        times.push_back(Seconds(start) * 1e6);
    }
    return Median(std::move(times));
}

static double PlainExchange(int port, int requests)
{
    const int fd = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(uint16_t(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    const int on = 1;
    setsockopt(fd, IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));
    if (connect(fd, reinterpret_cast<sockaddr*>(&address), sizeof(address)) != 0) Stop("connect");
    JsonReqRes request("global.getCurrentTime");
    const RequestInfo info{1, 1, 0};
    request.SetRequestInfo(&info);
    int length = 0;
    const std::unique_ptr<char[]> packet(BuildRequestPacket(request, &length));
    const double median = MedianMicroseconds(
        [&] {
            char answer[1024];
            if (send(fd, packet.get(), length, 0) != length || recv(fd, answer, sizeof(answer), 0) <= 0)
                Stop("the plain exchange");
        },
        requests);
    close(fd);
    return median;
}

static long ResidentKilobytes()
{
    long total = 0, resident = 0;
    FILE* file = fopen("/proc/self/statm", "r");
    if (!file || fscanf(file, "%ld %ld", &total, &resident) != 2) Stop("reading the memory");
    fclose(file);
    return resident * (sysconf(_SC_PAGESIZE) / 1024);
}

static double ProcessorSeconds()
{
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    const auto seconds = [](const timeval& time) { return double(time.tv_sec) + double(time.tv_usec) / 1e6; };
    return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}

int main()
{
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);

    // The device has a process of its own, so that only the library is measured.
    int pipes[2];
    if (pipe(pipes) != 0) return 1;
    const pid_t child = fork();
    if (child == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        StandInDevice device;
        device.SetOpen(true);
        device.Answer("global.getCurrentTime", R"({"time":"2024-01-05 03:04:05"})");
        const int port = device.Port();
        if (write(pipes[1], &port, sizeof(port)) != sizeof(port)) return 1;
        pause();
        return 0;
    }
    int port = 0;
    if (read(pipes[0], &port, sizeof(port)) != sizeof(port)) return 1;

    CManager& manager = CManager::Instance();
    CDeviceFunMdl& devices = *manager.GetDeviceFunMdl();
    manager.Startup(2);
    const QX_LoginParam param{sizeof(param), "127.0.0.1", port, "admin", "secret", TRUE, nullptr, 0, TRUE};
    const auto login = [&] {
        QX_LoginResult result{sizeof(result)};
        const QX_HANDLE session = devices.Login(&param, &result);
        if (session == 0) Stop("a login");
        return session;
    };
    const auto ask = [&](QX_HANDLE session) {
        const SessionCall call = devices.CheckDevice(session);
        const QX_SizeOnlyRecord in{sizeof(in)};
        QX_DeviceTimeParam out{sizeof(out), {sizeof(out.stuTime)}};
        if (manager.GetConfigFunMdl()->GetDeviceTime(call.Get(), &in, &out, 0) != QX_OK) Stop("a request");
    };

    // In short turns, so that both sides meet the same machine.
    const QX_HANDLE first = login();
    std::vector<double> plain, ours, ratios;
    for (int turn = 0; turn < kTurns; ++turn) {
        plain.push_back(PlainExchange(port, kRequests / 20));
        ours.push_back(MedianMicroseconds([&] { ask(first); }, kRequests / 20));
        ratios.push_back(ours.back() / plain.back());
    }
    const double library = Median(ours);
    printf("one request: %.1f us, plain exchange %.1f us, median ratio %.2f\n", library, Median(plain), Median(ratios));

    const long before = ResidentKilobytes();
    auto start = Clock::now();
    std::vector<QX_HANDLE> sessions(kSessions);
    std::vector<std::thread> threads;
    for (int i = 0; i < 8; ++i) {
        threads.emplace_back([&, i] {
            for (int j = i; j < kSessions; j += 8) sessions[j] = login();
        });
    }
    for (auto& thread : threads) thread.join();
    printf("%d logins: %.2f s\n", kSessions, Seconds(start));
    printf("an idle session: %.1f KB\n", double(ResidentKilobytes() - before) / kSessions);

    const double used = ProcessorSeconds();
    std::this_thread::sleep_for(std::chrono::seconds(12));  // with a keep-alive request of each
    printf("%d idle sessions: %.2f %% of a processor\n", kSessions, (ProcessorSeconds() - used) / 12 * 100);

    const double crowded = MedianMicroseconds([&] { ask(first); });
    printf("a request to one of them: %.1f us, %.2f times that of a single session\n", crowded, crowded / library);

    start = Clock::now();
    for (const QX_HANDLE session : sessions) ask(session);
    printf("a request to each in turn: %.1f us\n", Seconds(start) / kSessions * 1e6);
    start = Clock::now();
    manager.Cleanup();
    printf("clean-up: %.2f s\n", Seconds(start));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    return 0;
}
