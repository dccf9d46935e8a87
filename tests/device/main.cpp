// standin [--port N] [--scenario FILE]: the stand-in device as a program of its own, until it is interrupted.
// A scenario (see demo.json) holds answers by method, an account, and events that are sent again and again.
#include <sys/resource.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <ctime>
#include <fstream>
#include <sstream>
#include <stdexcept>

#include "tests/device/StandInDevice.h"
#include "tests/device/StandInMedia.h"

namespace {

DeviceJson Read(const char* path)
{
    std::ifstream file(path);
    std::stringstream text;
    if (!(text << file.rdbuf())) throw std::runtime_error(std::string("cannot read ") + path);
    return text.str();
}

DeviceReply TellTime(const DeviceCall&)
{
    const time_t now = time(nullptr);
    tm local;
    char text[32];
    strftime(text, sizeof(text), "%Y-%m-%d %H:%M:%S", localtime_r(&now, &local));
    DeviceReply reply;
    reply.params["time"] = text;
    return reply;
}

}  // namespace

int main(int argc, char** argv)
try {
    int port = 9000;
    DeviceJson scenario;
    for (int i = 1; i < argc; i += 2) {
        if (i + 1 < argc && std::strcmp(argv[i], "--port") == 0) {
            port = std::atoi(argv[i + 1]);
        } else if (i + 1 < argc && std::strcmp(argv[i], "--scenario") == 0) {
            scenario = Read(argv[i + 1]);
        } else {
            std::fprintf(stderr, "usage: standin [--port N] [--scenario FILE]\n");
            return 2;
        }
    }
    rlimit files;
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);

    sigset_t ends;
    sigemptyset(&ends);
    sigaddset(&ends, SIGINT);
    sigaddset(&ends, SIGTERM);
    pthread_sigmask(SIG_BLOCK, &ends, nullptr);

    StandInDevice device(port);
    const Qorlix::Json::Value &given = scenario, &answers = given["answers"], &events = given["events"];
    if (given.isMember("user")) device.SetAccount(given["user"].asString(), given["password"].asString());
    device.On("global.getCurrentTime", TellTime);
    for (const std::string& method : answers.getMemberNames()) device.Answer(method, answers[method]);
    std::printf("listening on 127.0.0.1:%d, video at %s\n", device.Port(), device.Rtsp().Url().c_str());
    std::fflush(stdout);

    // 25 frames a second, and the events when their time has come.
    const timespec frame{0, 40'000'000};
    for (uint64_t frames = 1; sigtimedwait(&ends, nullptr, &frame) < 0; ++frames) {
        device.Rtsp().Push("frame " + std::to_string(frames));
        for (const auto& event : events) {
            const int seconds = event["seconds"].asInt();
            if (seconds > 0 && frames % (25 * uint64_t(seconds)) == 0)
                device.Event(event["Code"].asString(), event["Action"].asString(), event["Index"].asInt(),
                             event["Data"]);
        }
    }
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "standin: %s\n", error.what());
    return 1;
}
