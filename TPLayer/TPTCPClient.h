// A non-blocking TCP connection: received bytes go to the listener, messages that the kernel does not take are queued.
#pragma once

#include <deque>

#include "TPLayer/TPObject.h"
#include "Utils/Refer.h"
#include "Utils/Tls.h"

namespace NET_TOOL {

class TPTCPClient : public TPObject, public IIODriver
{
public:
    // The receive buffer starts at 1024 bytes and grows once, to min(maxRecvBuf, 51200).
    TPTCPClient(TPEngine* engine, int maxRecvBuf, ITPListener* listener);
    ~TPTCPClient() override;

    // Any thread may close, also inside a call of the listener. On another thread it waits until that call has
    // returned.
    virtual int Close();
    virtual int Connect(const char* ip, int port, int timeoutMs);  // 0 or -1; closing ends it
    virtual int ConnectFrom(const char* localIp, int localPort, const char* ip, int port, int timeoutMs);
    virtual int AttachSocket(int fd, int connId, const char* remoteIp,
                             int remotePort);  // takes over an accepted socket
    // 0 sent or queued, -1 no memory, -2 not connected, -3 too many messages queued.
    // sendId -1: goes right after a message being written, is never refused and raises no OnSendDone.
    virtual int Send(int sendId, const char* buf, int len);
    // The same for the parts of something long: what Send queues goes first.
    int SendBehind(int sendId, const char* buf, int len);
    // Takes back the queued messages with this id, except one that is half written. True: there were some.
    bool Withdraw(int sendId);
    virtual int SetHeartbeat(const char* packet, int len, int intervalSec, int timeoutSec);
    virtual void Disconnect();  // treats the link as lost; StepLink connects again
    int HandleEvent(const epoll_event* ev) override;

    bool IsConnected() const { return m_connected; }
    void SetConnected(bool connected) { m_connected = connected; }
    size_t CountQueued(int sendId);  // messages with this id that wait for the kernel

    // Bytes since the first connection: how many the peer's host has confirmed, and how many are still on their way.
    struct Progress
    {
        uint64_t delivered;
        uint64_t pending;
    };
    Progress GetProgress();
    int SetServerAddress(const char* ip, int port);
    void SetConnectTime(int milliseconds) { m_connectTime = milliseconds; }  // for StepLink, which takes at least 3000
    int SetNoDelay(bool on);
    void AcknowledgeNow();          // what has arrived, instead of with the next message sent
    int SetUnsentLimit(int bytes);  // how much the kernel takes beyond what it can send at once
    int EnableReceive(bool on);
    void TouchReceiveTime() { m_lastReceive = GetCachedMillisecondTicks(); }
    bool CheckDeadLink();  // true: not connected (any more). Silence is that of the peer, not of a busy worker.

    // From now on every new connection starts with a TLS handshake; without strPeer the address must be the peer's.
    void SetTLS(bool on, const Qorlix::Utils::TlsTrust& trust = {});
    // The handshake on a connection that was not encrypted so far. 1, or 0 with the connection closed.
    int ConnectTLS(const KTTools::CRefHolder<Qorlix::Utils::OpensslData>& earlier = nullptr);
    KTTools::CRefHolder<Qorlix::Utils::OpensslData> GetOpensslData();  // null: not encrypted

protected:
    // For listeners that keep long messages until they are whole: the receive buffer has at least this size from the
    // next read on.
    void SetRecvCapacity(int size) { m_recvCapacity = size; }

    enum ReconnectState
    {
        LINK_IDLE,
        LINK_RESET,
        LINK_CREATE,
        LINK_LOOKUP,
        LINK_START,
        LINK_WAIT
    };

    // For owners that keep their link alive: one step a second. It sends the keep-alive text when that is due, reports
    // a silent link as lost, and with auto-reconnect on makes a lost one again (OnReconnect).
    void StepLink(const char* keepAlive, int length);
    void StepLink();  // with the packet of SetHeartbeat

    // Its two halves, for owners that make a lost link again on another thread: no two threads may do that at once.
    bool KeepLink();  // false: not connected
    void MakeLink();

    // An attempt of StepLink has failed in this state: no socket, refused at once (with errno), or not made in time.
    virtual void LogConnectFault(ReconnectState state, int error);

    // The same in single steps, for owners that connect without waiting.
    int StartConnect();    // after CreateSocket; 0: in progress
    int CheckConnected();  // 1 or 0
    int FinishConnect();   // attaches the connected socket and raises OnReconnect; 0 or -1
    int ResetConnection();

    std::atomic<int> m_reconnectState{LINK_IDLE};
    std::atomic<uint32_t> m_connectStart{0};  // GetMillisecondTicks
    std::atomic<uint32_t> m_lastReceive;      // cached ticks; 0: never
    std::atomic<uint32_t> m_lastHeartbeat{0};
    std::atomic<int> m_heartbeatSeconds{10};

private:
    // What the worker needs of one connection. It shares this during a call, in which the socket may be closed,
    // connected anew or deleted.
    struct Link
    {
        KTTools::CRefHolder<Qorlix::Utils::OpensslData> tls;
        std::unique_ptr<char[]> buffer;
        int capacity = 0;
        int fill = 0;
        std::atomic<bool> closed{false};
    };

    struct SendItem
    {
        int id;
        KTTools::CRefHolder<KTTools::CAutoBuffer> data;
        int sent;
        bool behind;
    };

    struct TakenLink
    {
        OpenSocket socket;
        KTTools::CRefHolder<Qorlix::Utils::OpensslData> tls;
        uint32_t number = 0;
    };

    bool KeepLink(const char* keepAlive, int length);

    int AttachLink();
    TakenLink TakeLink();
    void DropLink();
    bool SecureSocket(Qorlix::Utils::OpensslData* earlier);
    void RaiseDisconnect();
    int FindPeer();
    bool SkipAddress();
    bool TryLink();

    bool IsSilent() const;
    bool HasUnread();

    int OnReadable(Link& link, int fd);
    int ReadSocket(Link& link, int fd, bool* lost);
    void Deliver(Link& link, int count);
    void OnReadFailed(Link& link);
    void GrowRecvBuffer(Link& link, int capacity);

    int WriteSocket(const char* buf, int len);  // m_sendLock held; 0: the socket is full, -1: it has failed
    int SendOrQueue(int sendId, const char* buf, int len, bool behind);
    int QueueSend(int sendId, const char* buf, int len, int sent, bool behind);
    std::deque<SendItem>::iterator FirstUntouched();
    void FlushSendQueue(Link& link);

    int SetEvents(int set, int clear);

    std::atomic<bool> m_connected{false};
    std::mutex m_sendLock;  // the queue and every write; taken before m_lock
    std::deque<SendItem> m_sendQueue;
    uint64_t m_written = 0;        // bytes, under m_sendLock
    std::shared_ptr<Link> m_link;  // under m_lock, as is m_nFdEvent
    int m_nFdEvent = EVENT_READ;
    KTTools::CRefHolder<Qorlix::Utils::OpensslData> m_tls;  // of the open socket; changes under both locks
    std::atomic<uint32_t> m_linksTaken{0};
    std::atomic<bool> m_tlsOn{false};
    Qorlix::Utils::TlsTrust m_tlsTrust;
    const int m_maxRecvBuf;
    std::atomic<int> m_recvCapacity{1024};
    std::shared_ptr<NameLookup> m_lookup;  // in progress, or with an address to try next; under m_lock
    std::shared_ptr<NameLookup> m_found;   // that m_remoteAddress comes from; likewise
    std::atomic<int> m_connectTime{0};
    std::mutex m_heartbeatLock;
    KTTools::CRefHolder<KTTools::CAutoBuffer> m_heartbeatPacket;
};

}  // namespace NET_TOOL
