// A listening TCP socket with a thread of its own that accepts connections.
#pragma once

#include "TPLayer/TPObject.h"
#include "Utils/Thread.h"

namespace NET_TOOL {

// A derived class calls Stop() first in its own destructor.
class TPTCPServer : public TPObject
{
public:
    TPTCPServer(TPEngine* engine, ITPListener* listener);
    ~TPTCPServer() override;

    int Listen(const char* ip, int port);  // 1 or -1
    int Stop();                            // OnAccept may stop or delete the server

    // On the server's thread. The descriptor belongs to the callee, who hands it to TPTCPClient::AttachSocket.
    virtual int OnAccept(long engineId, int fd, int connId, const char* host, int port);

private:
    struct Run  // one period of listening; the thread may outlive the server when OnAccept deletes it
    {
        WakePipe wake;
        std::atomic<bool> stopped{false};
        std::atomic<int> ended{0};
        std::atomic<unsigned long> thread{0};
    };

    static int ListenSocket(TPTCPServer* server, Run& run);
    void Accept(int listener, Run& run);
    void CloseListener();

    std::shared_ptr<Run> m_run;
};

}  // namespace NET_TOOL
