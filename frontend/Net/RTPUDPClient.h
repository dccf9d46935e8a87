// The UDP socket of one RTP stream: cuts the packets out of what arrives.
#pragma once

#include <functional>
#include <span>
#include <vector>

#include "TPLayer/TPUDPClient.h"

namespace QX_QORLIX {

class CRTPUDPClient : public NET_TOOL::TPUDPClient, public NET_TOOL::ITPListener
{
public:
    // On a network worker.
    using PacketHandler = std::function<void(const unsigned char* packet, int length)>;

    explicit CRTPUDPClient(NET_TOOL::TPEngine* engine);
    ~CRTPUDPClient() override { Close(); }

    // Call both before the socket is open.
    int CreateRecvBuf(unsigned size);  // 1, or -1: there is one already, or no memory. Needed to receive anything
    void SetCallbacks(PacketHandler primary, PacketHandler secondary = nullptr);  // the secondary one is called first

    using TPUDPClient::Send;
    int Send(const char* buf, int len) { return Send(-1, buf, len); }

    int OnData(long engineId, int connId, char* buf, int len) override;
    int OnSendDone(long, int, int, int, int) override { return 1; }
    int OnDisconnect(long, int) override { return 1; }
    int OnReconnect(long, int) override { return 1; }
    int OnExtraData(long, int) override { return 1; }

    // For derived classes whose OnData calls Append, and then this until it gives -1: copies one packet to `buffer`,
    // and delivers those that are due in the order of their numbers.
    int ReceiveOrdered(char* buffer, unsigned bufferLength);

protected:
    void Append(const char* datagram, int length);

private:
    using Packet = std::span<const unsigned char>;

    Packet Cut();  // empty: none is complete. Valid until the next Append
    void Empty()
    {
        m_read = m_searched = m_fill = m_other = 0;
        m_hasChanged = false;
    }
    void LookAtSource(size_t begin);
    void Deliver(const void* packet, size_t length) const;

    PacketHandler m_primary, m_secondary;
    std::vector<unsigned char> m_buffer;
    size_t m_read = 0;
    size_t m_searched = 0;  // no other packet begins before this position
    size_t m_fill = 0;
    size_t m_other = 0;  // where a packet of another source begins; 0: there is none
    bool m_hasChanged = false;
};

}  // namespace QX_QORLIX
