// Live video of 200 KB frames from the stand-in device, to the application's callback and to a file, beside a plain
// loop that reads, or reads and writes; and what a byte costs with one and with 64 streams.
#include <arpa/inet.h>
#include <fcntl.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdio>
#include <memory>
#include <string>
#include <thread>
#include <vector>

#include "frontend/OperateStream.h"
#include "tests/device/StandInMedia.h"

using namespace QX_QORLIX;
using std::string;
using Clock = std::chrono::steady_clock;

static constexpr size_t kFrame = 200 * 1024;
static std::chrono::milliseconds g_time(300);

static double CpuSeconds()
{
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    const auto seconds = [](const timeval& time) { return time.tv_sec + time.tv_usec / 1e6; };
    return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}

struct Rates
{
    double gigabytes = 0;  // per second
    double cpu = 0;        // nanoseconds per byte, the device's share included
};

// The rates of what `bytes` counts while the device streams.
template <class Count>
static Rates Measure(StandInRtsp& device, Count&& bytes)
{
    device.Stream(string(kFrame, 'v'));
    std::this_thread::sleep_for(g_time / 5);
    const uint64_t before = bytes();
    const double cpu = CpuSeconds();
    const auto start = Clock::now();
    std::this_thread::sleep_for(g_time);
    const double count = double(bytes() - before);
    const double seconds = std::chrono::duration<double>(Clock::now() - start).count();
    const Rates rates{count / seconds / 1e9, (CpuSeconds() - cpu) / count * 1e9};
    device.Stream("");
    device.Reachable(true);  // it is, and has stopped when it says so
    return rates;
}

// Asks for the stream by hand and reads it, to a file if there is one.
static Rates Plain(StandInRtsp& device, const char* file = nullptr)
{
    const int fd = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(uint16_t(device.Port()));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (connect(fd, reinterpret_cast<sockaddr*>(&address), sizeof(address)) != 0) abort();
    std::vector<char> buffer(1 << 16);
    for (const string& request : {device.Url() + " RTSP/1.0\r\nTransport: RTP/AVP/TCP\r\n\r\n",
                                  device.Url() + " RTSP/1.0\r\nSession: 1185697017\r\n\r\n"}) {
        const string text = (request.find("Transport") != string::npos ? "SETUP " : "PLAY ") + request;
        if (send(fd, text.data(), text.size(), 0) < 0 || recv(fd, buffer.data(), 65536, 0) <= 0) abort();
    }
    if (!device.WaitForPlayers(1)) abort();
    std::atomic<uint64_t> bytes{0};
    const int out = file ? open(file, O_WRONLY | O_CREAT | O_TRUNC, 0600) : -1;
    std::thread reader([&] {
        ssize_t count;
        while ((count = recv(fd, buffer.data(), buffer.size(), 0)) > 0) {
            if (file && write(out, buffer.data(), count) != count) abort();
            bytes += count;
        }
    });
    const Rates rates = Measure(device, [&] { return bytes.load(); });
    shutdown(fd, SHUT_RDWR);
    reader.join();
    close(fd);
    if (file) close(out);
    device.WaitForPlayers(0);
    return rates;
}

static std::atomic<uint64_t> g_bytes, g_frames, g_broken;
static bool g_lost = false;

static int32_t OnFrame(QX_HANDLE, const char* data, int32_t length, int32_t, uint64_t)
{
    g_bytes += length;
    ++g_frames;
    if (length != kFrame || data[0] != 'v' || data[kFrame - 1] != 'v') ++g_broken;
    return 0;
}

static Rates Library(StandInRtsp& device, int streams, const char* file = nullptr)
{
    NET_TOOL::TPEngine engine;
    engine.Start(1);  // processor times of busy neighbours could not be compared
    std::vector<std::shared_ptr<COperateStream>> views;
    for (int i = 0; i < streams; ++i) {
        views.push_back(std::make_shared<COperateStream>(&engine, 1, OnFrame, 0, nullptr));
        if (views.back()->Start(device.Url(), "", "", true) != 1) abort();
        if (file && views.back()->StartSaving(file) != QX_OK) abort();
    }
    if (!device.WaitForPlayers(streams)) abort();
    g_frames = g_broken = 0;
    const uint64_t before = device.Streamed();
    const Rates rates = Measure(device, [] { return g_bytes.load(); });
    // Waits for what is still on its way.
    for (int i = 0; i < 3000 && g_frames != device.Streamed() - before; ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    if (g_broken > 0 || g_frames != device.Streamed() - before) {
        g_lost = true;
        std::printf("LOST: %zu of %zu frames came, %zu of them broken\n", size_t(g_frames),
                    size_t(device.Streamed() - before), size_t(g_broken));
    }
    for (const auto& view : views) {
        view->StopDelivery();
        view->Close();
    }
    device.WaitForPlayers(0);
    return rates;
}

int main(int argc, char** argv)
{
    const string file = string(argc > 1 ? argv[1] : "/dev/shm") + "/bench_live_" + std::to_string(getpid());
    StandInRtsp device;
    device.SetAccount("", "");
    // Taken in turn, and the middle one of each: others use the machine as well.
    std::vector<double> rates[4];
    for (int i = 0; i < 11; ++i) {
        rates[0].push_back(Plain(device).gigabytes);
        rates[1].push_back(Library(device, 1).gigabytes);
        rates[2].push_back(Plain(device, file.c_str()).gigabytes);
        rates[3].push_back(Library(device, 1, file.c_str()).gigabytes);
        unlink(file.c_str());
    }
    for (auto& rate : rates) std::nth_element(rate.begin(), rate.begin() + 5, rate.end());
    const double reads = rates[0][5], callback = rates[1][5], writes = rates[2][5], saved = rates[3][5];
    std::printf("GB/s: a loop that reads %.2f, callback %.2f; a loop that writes too %.2f, callback and file %.2f\n",
                reads, callback, writes, saved);
    g_time *= 8;  // streams take a while to get going
    const double one = Library(device, 1).cpu, many = Library(device, 64).cpu;
    std::printf(
        "to the callback %.0f %% (at least 80), to a file %.0f %% (at least 70; of the reading loop: %.0f %%)\n",
        100 * callback / reads, 100 * saved / writes, 100 * saved / reads);
    std::printf("a byte costs %.3f ns with one stream, %.3f ns with 64\n", one, many);
    return callback >= 0.8 * reads && saved >= 0.7 * writes && !g_lost ? 0 : 1;
}
