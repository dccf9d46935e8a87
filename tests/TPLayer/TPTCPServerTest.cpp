#include "TPLayer/TPTCPServer.h"

#include <dirent.h>

#include <memory>

#include "TPLayer/TPTCPClient.h"
#include "tests/TPLayer/Peers.h"

using namespace NET_TOOL;

namespace {

int OpenDescriptors()
{
    int count = 0;
    DIR* dir = opendir("/proc/self/fd");
    while (readdir(dir)) ++count;
    closedir(dir);
    return count;
}

int Connect(int port)
{
    const int fd = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<uint16_t>(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    // A server that closes at once may be quicker than this call.
    if (connect(fd, reinterpret_cast<sockaddr*>(&address), sizeof(address)) != 0) {
        EXPECT_EQ(errno, ECONNRESET);
    }
    return fd;
}

// On a port that was free just now; another process may be quicker.
int Listen(TPTCPServer& server)
{
    for (int attempt = 0; attempt < 100; ++attempt) {
        const int port = PlainServer(false).port;
        if (server.Listen("127.0.0.1", port) == 1) return port;
    }
    ADD_FAILURE() << "no port is free";
    return -1;
}

struct EchoServer : TPTCPServer  // its clients answer with what they get
{
    EchoServer(TPEngine& engine) : TPTCPServer(&engine, nullptr), engine(engine) {}
    ~EchoServer() override { Stop(); }

    int OnAccept(long, int fd, int connId, const char* host, int port) override
    {
        ids.push_back(connId);
        from = host;
        auto& listener = listeners.emplace_back(std::make_unique<Listener>());
        auto* client = clients.emplace_back(std::make_unique<TPTCPClient>(&engine, 5000, listener.get())).get();
        listener->onData = [client](char* buf, int len) { return client->Send(1, buf, len); };
        return client->AttachSocket(fd, connId, host, port);
    }

    TPEngine& engine;
    std::vector<int> ids;
    std::string from;
    std::vector<std::unique_ptr<Listener>> listeners;
    std::vector<std::unique_ptr<TPTCPClient>> clients;
};

}  // namespace

TEST(TPTCPServer, HandsConnectionsOver)
{
    TPEngine engine;
    ASSERT_EQ(engine.Start(2), 0);
    EchoServer server(engine);
    const int port = Listen(server);
    EXPECT_EQ(server.Listen("127.0.0.1", port), -1);
    EchoServer second(engine);
    EXPECT_EQ(second.Listen("127.0.0.1", port), -1);
    for (int i = 0; i < 3; ++i) {
        const int fd = Connect(port);
        EXPECT_TRUE(WriteAll(fd, "hello"));
        EXPECT_EQ(ReadExactly(fd, 5), "hello");
        close(fd);
    }
    EXPECT_TRUE(ComesToRest());
    server.Stop();
    ASSERT_EQ(server.ids.size(), 3u);
    EXPECT_EQ(server.ids[2] - server.ids[0], 4);
    EXPECT_EQ(server.from, "127.0.0.1");
    close(Connect(Listen(server)));  // once more
}

TEST(TPTCPServer, LeavesNoDescriptorsOpen)
{
    const int before = OpenDescriptors();
    {
        TPTCPServer server(nullptr, nullptr);
        const int port = Listen(server);
        for (int i = 0; i < 2000; ++i) {
            const int fd = Connect(port);
            char byte;
            EXPECT_LE(recv(fd, &byte, 1, 0), 0);  // closed by the server
            close(fd);
        }
        EXPECT_EQ(server.Stop(), 0);
    }
    EXPECT_EQ(OpenDescriptors(), before);
}

TEST(TPTCPServer, WaitsQuietlyForDescriptors)
{
    TPTCPServer server(nullptr, nullptr);
    const int port = Listen(server);
    const int fd = socket(AF_INET, SOCK_STREAM, 0);
    rlimit before;
    getrlimit(RLIMIT_NOFILE, &before);
    rlimit none = before;
    none.rlim_cur = fd + 1;
    setrlimit(RLIMIT_NOFILE, &none);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<uint16_t>(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    EXPECT_EQ(connect(fd, reinterpret_cast<sockaddr*>(&address), sizeof(address)), 0);
    EXPECT_TRUE(ComesToRest());
    TPTCPClient client(nullptr, 1024, nullptr);
    EXPECT_EQ(client.Connect("127.0.0.1", port, 1000), -1);
    setrlimit(RLIMIT_NOFILE, &before);
    char byte;
    EXPECT_LE(recv(fd, &byte, 1, 0), 0);  // accepted after all
    close(fd);
}

TEST(TPTCPServer, IsDeletedByItsOwnCall)
{
    struct Server : TPTCPServer
    {
        explicit Server(std::atomic<bool>& done) : TPTCPServer(nullptr, nullptr), done(done) {}
        int OnAccept(long, int fd, int, const char*, int) override
        {
            close(fd);
            auto& flag = done;
            delete this;
            flag = true;
            return 0;
        }
        std::atomic<bool>& done;
    };
    std::atomic<bool> done{false};
    close(Connect(Listen(*new Server(done))));
    EXPECT_TRUE(Eventually([&] { return done.load(); }));
}
