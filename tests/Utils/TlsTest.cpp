/*
 * Runs the TLS client against a real "openssl s_server" in a child process, with a certificate
 * made for the run. The fixture starts the server, learns its port from the log and stops it
 * afterwards; ConnectTo opens the socket and the tests hand it to an OpensslData. They cover the
 * handshake and a resumed session, writes that a full socket refuses, the check of the peer and a
 * peer that never answers. The sockets stay the property of the tests, which close them
 * themselves.
 */
#include "Utils/Tls.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <thread>

#include "OpensslFixture.h"

using namespace Qorlix::Utils;
using KTTools::CRefHolder;

namespace {

int ConnectTo(int port)
{
    const int fd = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(uint16_t(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    EXPECT_EQ(0, connect(fd, reinterpret_cast<sockaddr*>(&address), sizeof address));
    // Set only after connect, which therefore still waits until the connection stands.
    fcntl(fd, F_SETFL, O_NONBLOCK);
    return fd;
}

// Against "openssl s_server", which sends each line back reversed.
class Tls : public OpensslProgram
{
protected:
    void SetUp() override
    {
        OpensslProgram::SetUp();
        // A skip or failure in the base class only leaves the base function, so it has to be asked
        // for here.
        if (IsSkipped() || HasFatalFailure()) return;
        // Writing to a connection that the killed server has dropped would otherwise end the whole
        // test program.
        signal(SIGPIPE, SIG_IGN);
        // The certificate is signed with its own key, so the same file also serves as the CA to
        // check it with. The alternative names are what the peer's name is compared with later.
        Run("req -x509 -newkey rsa:2048 -nodes -keyout key.pem -out cert.pem -subj /CN=device"
            " -addext subjectAltName=IP:127.0.0.1,DNS:localhost");
        m_trust = {"127.0.0.1", PathOf("cert.pem")};

        const std::string log = PathOf("server.txt");
        m_server = fork();
        if (m_server == 0) {
            // In the child: the parent finds the port in this log. Leaving with _exit keeps the
            // child from running the cleanup that belongs to the parent.
            if (chdir(m_folder.c_str()) != 0 || !freopen(log.c_str(), "w", stdout) ||
                !freopen("/dev/null", "w", stderr))
                _exit(1);
            // Port 0 lets the system choose a free one, so runs side by side do not collide.
            execlp("openssl", "openssl", "s_server", "-accept", "127.0.0.1:0", "-key", "key.pem", "-cert", "cert.pem",
                   "-rev", nullptr);
            _exit(1);
        }
        for (int i = 0; i < 3000 && m_port == 0; ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(20));
            std::ifstream file(log);
            std::stringstream text;
            text << file.rdbuf();
            const size_t at = text.str().find("ACCEPT 127.0.0.1:");
            // The line has to be complete, or a port caught halfway through writing would be read
            // as a shorter number. The prefix is 17 characters long. The loop gives up after 3000
            // tries of 20 ms, about a minute.
            if (at != std::string::npos && text.str().find('\n', at) != std::string::npos)
                m_port = std::stoi(text.str().substr(at + 17));
        }
        ASSERT_NE(0, m_port);
    }
    void TearDown() override
    {
        if (m_server > 0) {
            // SIGKILL also ends a server that a test has left stopped.
            kill(m_server, SIGKILL);
            waitpid(m_server, nullptr, 0);
        }
        OpensslProgram::TearDown();
    }

    static std::string ReadUntil(OpensslData& tls, int fd, size_t size)
    {
        std::string text;
        bool closed = false;
        while (text.size() < size && !closed) {
            pollfd wait{fd, POLLIN, 0};
            // HasMore comes first, because data already taken from the socket and decrypted is
            // invisible to poll, which would then wait in vain.
            if (!tls.HasMore() && poll(&wait, 1, 5000) < 1) break;
            char buffer[1000];
            // The result is used as a length right away, so a read that finds nothing must give 0
            // and not a negative number.
            text.append(buffer, tls.Read(buffer, sizeof buffer, &closed));
        }
        return text;
    }

    pid_t m_server = -1;
    int m_port = 0;
    TlsTrust m_trust;
};

}  // namespace

TEST_F(Tls, ShakesHandsAndTakesUpTheSessionAgain)
{
    CRefHolder<OpensslData> first(new OpensslData), second(new OpensslData);
    int fd = ConnectTo(m_port);
    ASSERT_TRUE(first->Connect(fd, m_trust));
    EXPECT_EQ(6, first->Write("hello\n", 6));
    EXPECT_EQ("olleh\n", ReadUntil(*first.Get(), fd, 6));
    // Starts as true to show that the read resets it: having no data yet is not the same as a
    // closed connection.
    bool closed = true;
    char byte;
    EXPECT_EQ(0, first->Read(&byte, 1, &closed));
    EXPECT_FALSE(closed);
    shutdown(fd, SHUT_RDWR);  // the server serves one connection at a time

    const int fd2 = ConnectTo(m_port);
    // The first connection is passed along as the source of the session, so it must still exist,
    // although its socket is already shut down.
    ASSERT_TRUE(second->Connect(fd2, m_trust, first.Get()));
    EXPECT_EQ(1, OpensslMgr::Instance()->SSL_session_reused(second->GetSSL()));
    EXPECT_EQ(4, second->Write("abc\n", 4));
    EXPECT_EQ("cba\n", ReadUntil(*second.Get(), fd2, 4));

    kill(m_server, SIGKILL);
    // Reads until the close is noticed, since the connection does not learn of the killed server
    // before that.
    ReadUntil(*second.Get(), fd2, 1);
    EXPECT_FALSE(second->IsConnected());
    EXPECT_EQ(-1, second->Write("x", 1));
    close(fd);
    close(fd2);
}

TEST_F(Tls, ResumesWhatAFullSocketRefused)
{
    const int fd = ConnectTo(m_port);
    OpensslData tls;
    ASSERT_TRUE(tls.Connect(fd, m_trust));

    std::string sent, expected;
    for (int i = 0; i < 2000; ++i) {
        // The number in front makes the lines differ, so a lost, repeated or swapped one shows up.
        // The letters alone would repeat after 26 lines.
        std::string line = std::to_string(i) + std::string(4000, char('a' + i % 26));
        sent += line + '\n';
        std::reverse(line.begin(), line.end());
        expected += line + '\n';
    }
    // A stopped process no longer reads, so the roughly 8 MB cannot all go out and Write has to
    // refuse at some point.
    kill(m_server, SIGSTOP);  // until the socket is full
    std::string received;
    bool wasFull = false, closed = false;
    for (size_t at = 0; at < sent.size() && !closed;) {
        // By default OpenSSL wants a refused write repeated from the same buffer, so Write has to
        // cope with the same bytes at another address.
        const std::string rest = sent.substr(at, 100000);  // a new buffer each time
        const int taken = tls.Write(rest.data(), int(rest.size()));
        // 0 means that the socket is full and the bytes must be offered again; a negative result
        // is an error.
        ASSERT_GE(taken, 0);
        at += taken;
        if (taken > 0) continue;
        wasFull = true;
        kill(m_server, SIGCONT);
        pollfd wait{fd, POLLIN | POLLOUT, 0};
        ASSERT_EQ(1, poll(&wait, 1, 5000));
        char buffer[50000];
        // Answers have to be taken in while sending: the server sends each line back and would get
        // stuck itself if nobody read them.
        received.append(buffer, tls.Read(buffer, sizeof buffer, &closed));
    }
    received += ReadUntil(tls, fd, expected.size() - received.size());
    EXPECT_TRUE(wasFull);
    // Compared inside EXPECT_TRUE so that a failure does not print megabytes of text.
    EXPECT_TRUE(received == expected);
    tls.Clear();
    close(fd);
}

TEST_F(Tls, RefusesPeersThatItCannotTrust)
{
    const TlsTrust byName{"localhost", m_trust.strCaFile}, otherName{"example.org", m_trust.strCaFile},
        otherAddress{"127.0.0.2", m_trust.strCaFile}, systemStore{"127.0.0.1"}, noName{"", m_trust.strCaFile},
        anyone{"", "", false};
    const std::pair<const TlsTrust*, bool> cases[] = {{&byName, true},        {&otherName, false},
                                                      {&otherAddress, false}, {&systemStore, false},
                                                      {&noName, false},       {&anyone, true}};
    for (const auto& [trust, accepted] : cases) {
        const int fd = ConnectTo(m_port);
        OpensslData tls;
        EXPECT_EQ(accepted, tls.Connect(fd, *trust)) << trust->strPeer << ' ' << trust->strCaFile;
        EXPECT_EQ(accepted, tls.IsConnected());
        tls.Clear();
        close(fd);
    }
}

TEST_F(Tls, GivesUpOnASilentPeerWhileOthersGoOn)
{
    const int listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    ASSERT_EQ(0, bind(listener, reinterpret_cast<sockaddr*>(&address), size));
    // Nobody accepts here, but the system completes the connection by itself. The client gets
    // connected and then hears nothing.
    ASSERT_EQ(0, listen(listener, 1));
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);

    const int silent = ConnectTo(ntohs(address.sin_port));
    fcntl(silent, F_SETFL, 0);  // blocks inside the handshake
    std::thread waiting([&] { EXPECT_FALSE(OpensslData().Connect(silent, m_trust)); });

    const int fd = ConnectTo(m_port);
    OpensslData tls, timeout;
    // Succeeds while the other thread sits in its handshake, so no lock shared by the connections
    // may be held during one.
    EXPECT_TRUE(tls.Connect(fd, m_trust));
    // Ends the blocking read in the other thread, which lets its Connect fail and the join return.
    shutdown(silent, SHUT_RDWR);
    waiting.join();

    const int silent2 = ConnectTo(ntohs(address.sin_port));
    // This socket stays nonblocking, so the limit of 100 can end the handshake without any help
    // from outside.
    EXPECT_FALSE(timeout.Connect(silent2, m_trust, nullptr, 100));
    for (const int socket : {listener, silent, silent2}) close(socket);
    tls.Clear();
    close(fd);
}
