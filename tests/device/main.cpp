// standin [--port N] [--scenario FILE]: the stand-in device as a program of its own, until it is interrupted.
// The scenario is a JSON object: {"answers": {"magicBox.getDeviceClass": {"type": "IPC"}, …}, "user": "…", "password":
// "…"}
#include <sys/resource.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <exception>
#include <fstream>
#include <sstream>

#include "tests/device/StandInDevice.h"

namespace {

void Play(StandInDevice& device, const char* path)
{
    std::ifstream file(path);
    std::stringstream text;
    if (!(text << file.rdbuf())) throw std::runtime_error(std::string("cannot read ") + path);
    const DeviceJson scenario(text.str());
    const Qorlix::Json::Value& answers = scenario["answers"];
    for (const std::string& method : answers.getMemberNames()) device.Answer(method, answers[method]);
    if (scenario.isMember("user")) device.SetAccount(scenario["user"].asString(), scenario["password"].asString());
}

}  // namespace

int main(int argc, char** argv)
try {
    int port = 9000;
    const char* scenario = nullptr;
    for (int i = 1; i < argc; i += 2) {
        if (i + 1 < argc && std::strcmp(argv[i], "--port") == 0) {
            port = std::atoi(argv[i + 1]);
        } else if (i + 1 < argc && std::strcmp(argv[i], "--scenario") == 0) {
            scenario = argv[i + 1];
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
    if (scenario != nullptr) Play(device, scenario);
    std::printf("listening on 127.0.0.1:%d, user admin\n", device.Port());
    std::fflush(stdout);
    int signal;
    sigwait(&ends, &signal);
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "standin: %s\n", error.what());
    return 1;
}
