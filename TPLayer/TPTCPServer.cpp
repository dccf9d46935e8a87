#include "TPLayer/TPTCPServer.h"

#include <netdb.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>

#include "Utils/Guarded.h"
#include "Utils/Log.h"

namespace NET_TOOL {

static constexpr int kRetryMs = 100;

TPTCPServer::TPTCPServer(TPEngine* engine, ITPListener* listener) : TPObject(engine)
{
    m_listener = listener;
}

TPTCPServer::~TPTCPServer()
{
    Stop();
}

int TPTCPServer::Listen(const char* ip, int port)
{
    if (m_socket != -1) return -1;
    SetLocalEndpoint(ip, port);
    SetRemoteTexts(ip, port);  // chooses the family
    if (CreateSocket(SOCKET_TCP) != 0) return -1;
    auto run = std::make_shared<Run>();
    KTTools::COSThread thread;  // Stop waits for `ended`: several threads may stop at once
    if (run->wake.GetReadFd() != -1 && listen(m_socket, 5) == 0 && thread.Create([this, run] {
            run->thread = KTTools::CurrentThreadId();
            ListenSocket(this, *run);
            run->ended = 1;
            run->ended.notify_all();
        }) == 0) {
        std::lock_guard lock(m_lock);
        m_run = run;
        return 1;
    }
    CloseListener();
    return -1;
}

int TPTCPServer::Stop()
{
    std::shared_ptr<Run> run;
    {
        std::lock_guard lock(m_lock);
        run = m_run;
    }
    if (!run) return 0;
    run->stopped = true;
    run->wake.Notify();
    if (!KTTools::IsCurrentThread(run->thread)) run->ended.wait(0);
    CloseListener();
    return 0;
}

void TPTCPServer::CloseListener()
{
    OpenSocket taken;
    {
        std::lock_guard lock(m_lock);
        taken = TakeSocket();
    }
    CloseSocket(taken, nullptr);
}

int TPTCPServer::OnAccept(long, int fd, int, const char*, int)
{
    close(fd);
    return 0;
}

int TPTCPServer::ListenSocket(TPTCPServer* server, Run& run)
{
    const int listener = server->m_socket;
    pollfd waits[] = {{run.wake.GetReadFd(), POLLIN, 0}, {listener, POLLIN, 0}};
    while (!run.stopped) {
        if (poll(waits, 2, -1) < 0 && errno != EINTR)
            return LOG_FAIL(-1, "ListenSocket: select error, error is %s", strerror(errno));
        if (!run.stopped && waits[1].revents) KTTools::Guarded("Accepting", [&] { server->Accept(listener, run); });
    }
    return 1;
}

void TPTCPServer::Accept(int listener, Run& run)
{
    sockaddr_storage peer{};
    socklen_t length = sizeof(peer);
    const int fd = accept4(listener, reinterpret_cast<sockaddr*>(&peer), &length, SOCK_NONBLOCK | SOCK_CLOEXEC);
    if (fd == -1) {
        const int error = errno;
        LOG_ERROR("ListenSocket: accept error, error is %s", strerror(error));
        // With no descriptor left, the connection keeps waiting and the socket stays readable: pause.
        pollfd stop{run.wake.GetReadFd(), POLLIN, 0};
        if (error != EAGAIN && error != ECONNABORTED) poll(&stop, 1, kRetryMs);
        return;
    }
    const int on = 1;
    const linger reset{1, 0};
    setsockopt(fd, IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));
    setsockopt(fd, SOL_SOCKET, SO_LINGER, &reset, sizeof(reset));
    ApplyBufferSizes(fd);
    char host[64] = {}, service[64] = {};
    getnameinfo(reinterpret_cast<sockaddr*>(&peer), length, host, sizeof(host), service, sizeof(service),
                NI_NUMERICHOST | NI_NUMERICSERV);
    StripScopeSuffix(host, sizeof(host));
    OnAccept(m_nEngineId, fd, NextAcceptedConnectionId(), host, atoi(service));
}

}  // namespace NET_TOOL
