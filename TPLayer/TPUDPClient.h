// A UDP socket, and the list that brings received RTP packets back into their order.
#pragma once

#include <list>
#include <vector>

#include "TPLayer/TPObject.h"

namespace NET_TOOL {

struct CUdpRecvPacket
{
    CUdpRecvPacket(const char* data, size_t size, uint16_t seq) : data(data, data + size), seq(seq) {}

    std::vector<char> data;
    uint16_t seq;
};

// Packets that wait for earlier ones; given up when 30 are waiting.
struct ReorderState
{
    bool started = false;
    uint16_t last = 0;      // filed as newest
    uint16_t expected = 0;  // delivered next
    std::list<std::unique_ptr<CUdpRecvPacket>> packets;
};

class TPUDPClient : public TPObject, public IIODriver
{
public:
    TPUDPClient(TPEngine* engine, int recvBufSize, ITPListener* listener);
    ~TPUDPClient() override;

    // Any thread may close, also inside a call of the listener. On another thread it waits until that call has
    // returned.
    virtual int Close();
    // For a stop that must leave closing to another thread: nothing more is received, and the port is free at once.
    void FreePort();
    // Without a remote address the sender of the first datagram becomes the peer.
    virtual int Create(const char* remoteIp, int remotePort);
    virtual int CreateFrom(const char* localIp, int localPort, const char* remoteIp, int remotePort);
    virtual int Send(int sendId, const char* buf, int len);  // 0 when all was sent, else -1
    virtual int SendTo(int sendId, const char* buf, int len, const char* ip, uint16_t port);  // port in network order
    int HandleEvent(const epoll_event* ev) override;

    // From the next socket on: what other hosts than the peer and `more` send is dropped.
    void HearOnlyPeer(const IPAddress& more = {});

    // 1 filed as newest, 0 filed as late, -1 duplicate: the packet stays with the caller.
    static int InsertReorderPacket(std::unique_ptr<CUdpRecvPacket>&& packet, ReorderState& state);
    static std::unique_ptr<CUdpRecvPacket> PopOrderedPacket(ReorderState& state);  // null: none is due

protected:
    int StartReceiving();  // on the open socket; closes it when that fails
    // The words in which each kind of socket logs the steps of OpenOnDevice.
    struct OpenTexts
    {
        const char* isOpen;  // may take the socket
        const char* noSocket;
        const char* interface;  // takes its name
        const char* notBound;   // takes the socket
        const char* noReceiveSize = kNoReceiveSize;
    };
    // A socket on the device that carries the local address, bound to every address with this port.
    int OpenOnDevice(int family, uint16_t port, const OpenTexts& texts);

    ReorderState m_reorder;

private:
    struct Inbox  // the worker shares it during a call, in which the socket may be closed or deleted
    {
        std::vector<char> buffer;
        int fill = 0;
    };

    int Receive(Inbox& inbox, int fd);
    void SetPeer(const sockaddr* address);  // m_lock held

    std::mutex m_sendLock;  // every write; taken before m_lock
    std::shared_ptr<Inbox> m_inbox;
    const int m_recvBufSize;
    bool m_peerOnly = false;
    IPAddress m_moreSenders;
};

}  // namespace NET_TOOL
