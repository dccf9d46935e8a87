#include <signal.h>
#include <sys/wait.h>

#include <algorithm>

#include "TPLayer/TPTCPClient.h"
#include "tests/TPLayer/Peers.h"
#include "tests/Utils/OpensslFixture.h"

using namespace NET_TOOL;

namespace {

// Against "openssl s_server", which sends each line back reversed.
class TlsClientTest : public OpensslProgram
{
protected:
    void SetUp() override
    {
        OpensslProgram::SetUp();
        if (IsSkipped() || HasFatalFailure()) return;
        Run("req -x509 -newkey rsa:2048 -nodes -keyout key.pem -out cert.pem -subj /CN=device"
            " -addext subjectAltName=IP:127.0.0.1");
        trust.strCaFile = PathOf("cert.pem");
        {
            PlainServer free;
            port = free.port;
        }
        const std::string address = "127.0.0.1:" + std::to_string(port);
        server = fork();
        if (server == 0) {
            if (chdir(m_folder.c_str()) != 0 || !freopen("server.txt", "w", stdout) || dup2(1, 2) != 2) _exit(1);
            execlp("openssl", "openssl", "s_server", "-accept", address.c_str(), "-key", "key.pem", "-cert", "cert.pem",
                   "-rev", nullptr);
            _exit(1);
        }
        ASSERT_EQ(engine.Start(2), 0);
        listener.onData = [this](char* buf, int len) {
            std::lock_guard lock(mutex);
            answer.append(buf, len);
            return 0;
        };
    }
    void TearDown() override
    {
        engine.Stop();
        if (server > 0) {
            kill(server, SIGKILL);
            waitpid(server, nullptr, 0);
        }
        OpensslProgram::TearDown();
    }

    bool Answered(const std::string& text)
    {
        return Eventually([&] {
            std::lock_guard lock(mutex);
            return answer == text;
        });
    }

    pid_t server = -1;
    int port = 0;
    Qorlix::Utils::TlsTrust trust;
    TPEngine engine;
    Listener listener;
    std::mutex mutex;
    std::string answer;
};

}  // namespace

TEST_F(TlsClientTest, TalksToAServerItTrusts)
{
    TPTCPClient client(&engine, 102400, &listener);
    client.SetTLS(true, trust);
    ASSERT_TRUE(Eventually([&] { return client.Connect("127.0.0.1", port, 2000) == 0; }));
    EXPECT_EQ(client.ConnectTLS(), 1);  // is up already
    std::string lines, reversed;
    for (int i = 0; i < 3000; ++i) {
        std::string line = std::to_string(i) + std::string(i % 900, 'a');
        lines += line + "\n";
        std::reverse(line.begin(), line.end());
        reversed += line + "\n";
    }
    EXPECT_EQ(client.Send(1, lines.data(), static_cast<int>(lines.size())), 0);
    EXPECT_TRUE(Answered(reversed));
    EXPECT_TRUE(Eventually([&] { return listener.sent == 1; }));

    // In clear first, with the session of the earlier connection afterwards.
    const auto earlier = client.GetOpensslData();
    TPTCPClient second(&engine, 102400, &listener);
    ASSERT_EQ(second.Connect("127.0.0.1", port, 2000), 0);
    EXPECT_EQ(second.ConnectTLS(), 0);  // TLS is off
    second.SetTLS(true, trust);
    client.Close();
    answer.clear();
    EXPECT_EQ(second.ConnectTLS(earlier), 1);
    EXPECT_EQ(second.Send(2, "abc\n", 4), 0);
    EXPECT_TRUE(Answered("cba\n"));
    kill(server, SIGKILL);
    EXPECT_TRUE(Eventually([&] { return listener.disconnects == 1; }));
    EXPECT_EQ(second.Send(3, "x", 1), -2);
}

TEST_F(TlsClientTest, SendsNothingInClearAfterAFailedHandshake)
{
    TPTCPClient client(&engine, 102400, &listener);
    ASSERT_TRUE(Eventually([&] { return client.Connect("127.0.0.1", port, 2000) == 0; }));
    client.SetTLS(true);  // does not know the server's certificate
    EXPECT_EQ(client.ConnectTLS(), 0);
    EXPECT_EQ(client.Send(1, "secret", 6), -2);

    PlainServer plain;
    std::thread peer([&] {
        for (int i = 0; i < 2; ++i) {
            const int fd = plain.Accept();
            WriteAll(fd, "I speak in clear only\n");
            EXPECT_EQ(ReadExactly(fd, 1 << 20).find("secret"), std::string::npos);
            close(fd);
        }
    });
    EXPECT_EQ(client.Connect("127.0.0.1", plain.port, 2000), -1);
    EXPECT_EQ(client.Send(1, "secret", 6), -2);
    client.SetTLS(false);
    ASSERT_EQ(client.Connect("127.0.0.1", plain.port, 2000), 0);
    client.SetTLS(true, trust);
    EXPECT_EQ(client.ConnectTLS(), 0);
    EXPECT_EQ(client.Send(1, "secret", 6), -2);
    peer.join();
}
