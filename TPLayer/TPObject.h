// What every socket has: descriptor, addresses, sizes, its place in the engine, and the listener it reports to.
#pragma once

#include <sys/types.h>

#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>

#include "TPLayer/IPAddress.h"
#include "TPLayer/TPEngine.h"

namespace NET_TOOL {

// What a socket calls on its owner, mostly on a network worker. Each call may close or delete the socket.
class ITPListener
{
public:
    // buf holds len bytes, first those kept by the last call. To keep some, move them to the start and return how many.
    virtual int OnData(long engineId, int connId, char* buf, int len) = 0;
    virtual int OnSendDone(long engineId, int connId, int sendId, int, int) = 0;
    virtual int OnDisconnect(long engineId, int connId) = 0;  // once per link
    virtual int OnReconnect(long engineId, int connId) = 0;
    virtual int OnExtraData(long engineId, int connId) = 0;  // never called

protected:
    ~ITPListener() = default;
};

enum SocketType
{
    SOCKET_TCP = 1,
    SOCKET_UDP = 2
};

// Every class derived from a socket calls Close() first in its own destructor: a worker may still be inside it.
class TPObject
{
public:
    explicit TPObject(TPEngine* engine);
    virtual ~TPObject() = default;
    TPObject(const TPObject&) = delete;
    TPObject& operator=(const TPObject&) = delete;

    int SetBufferSize(int type, int size);  // 1 send, 2 receive; for the next socket
    int GetBufferSize(int type) const;
    int SetAutoReconnect(int on);
    int SetDetectDisconnect(int on);
    int SetSendQueueLimit(int n);

    char* GetLocalAddress(char* host, int size);                         // unchanged while the socket is closed
    char* GetPeerAddress(char* host, int size, bool withScope = false);  // such as fe80::1%eth0
    int SetRemoteAddress(const char* ip, int port);
    int SetRemotePort(const char* ip, int port);
    int GetLocalEndpoint(char* buf, int size, int* port);
    static int GetHostAddress(char* buf, unsigned* size);

    int CreateSocket(int type);  // SocketType; 0 or -1
    int ResolveRemoteAddress();  // waits for the name server when the address is a name

protected:
    // A socket that has been taken from its object: whoever took it closes it, and nobody else.
    struct OpenSocket
    {
        int fd = -1;
        std::shared_ptr<TPMultiplexer> loop;
    };

    int MakeSocket(int type);                       // CreateSocket for an address that is resolved already
    int AdoptSocket(int fd);                        // closes it when one is open already
    int AttachToEngine(int fd, IIODriver* driver);  // only the socket that is open now
    int DetachFromEngine(int fd, IIODriver* driver);
    OpenSocket TakeSocket();                                               // m_lock held
    static void DetachSocket(const OpenSocket& taken, IIODriver* driver);  // waits for the driver: hold no lock
    void CloseSocket(const OpenSocket& taken, IIODriver* driver) const;
    // A forked child may hold the socket too: the peer hears of it all the same, but not when the child closes it.
    void CloseDescriptor(int fd) const;

    void SetLocalEndpoint(const char* ip, int port);  // null or below 0: unchanged
    void SetRemoteTexts(const char* ip, int port);
    bool ParseLocal(IPAddress* local) const;
    bool BindLocal(int fd, int type);
    static constexpr char kNoReceiveSize[] = "set socket SO_RCVBUF failed, Local socket:%d, return %d, errno = %d";
    void ApplyBufferSizes(int fd, const char* noReceiveSize = kNoReceiveSize) const;

    std::mutex m_lock;  // guards the open socket and its place in the engine; held only briefly
    std::atomic<int> m_socket{-1};
    std::shared_ptr<TPMultiplexer> m_multiplexer;
    TPEngine* const m_engine;
    const pid_t m_process;
    ITPListener* m_listener = nullptr;
    const long m_nEngineId;
    int m_nconnId = 0;

    char m_szLocalIp[128] = {};  // empty: any
    uint16_t m_localPort = 0;    // ports in network byte order
    uint16_t m_countedPort = 0;  // the local port, when it came from the counter
    bool m_sharesPort = false;   // with other UDP sockets, if its number was given
    char m_remoteIp[128] = {};   // as the owner gave it
    uint16_t m_remotePort = 0;
    char m_szIP[128] = {};  // what ResolveRemoteAddress parses, with m_portText
    char m_portText[16] = {};
    IPAddress m_remoteAddress;

    int m_receiveBufferSize = 0x20000;
    int m_sendBufferSize = 0x10000;
    std::atomic<int> m_disconnectArmed{1};  // 1: OnDisconnect may still be raised for this link
    std::atomic<int> m_autoReconnect{0};
    std::atomic<int> m_detectDisconnect{1};
    std::atomic<int> m_deadLinkSeconds{60};
    std::atomic<int> m_sendQueueLimit{10000};
};

int AllocateUdpPortPair();  // the even port of the next pair, host byte order
int NextAcceptedConnectionId();

}  // namespace NET_TOOL
