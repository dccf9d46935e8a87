// The UDP socket of one RTP stream: cuts the packets out of what arrives.
#pragma once

#include <functional>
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

    // Both before the socket is open.
    int CreateRecvBuf(unsigned size);  // 1, or -1: there is one, or none can be had. Without it nothing is received
    void SetHandler(PacketHandler handler) { m_handler = std::move(handler); }

    using TPUDPClient::Send;
    int Send(const char* buf, int len) { return Send(-1, buf, len); }

    int OnData(long engineId, int connId, char* buf, int len) override;
    int OnSendDone(long, int, int, int, int) override { return 1; }
    int OnDisconnect(long, int) override { return 1; }
    int OnReconnect(long, int) override { return 1; }
    int OnExtraData(long, int) override { return 1; }

private:
    int FindPacketEnd(size_t begin, size_t from) const;

    PacketHandler m_handler;
    std::vector<unsigned char> m_buffer;
    size_t m_fill = 0;
};

}  // namespace QX_QORLIX
