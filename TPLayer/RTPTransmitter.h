// Sends and receives media frames as RTP packets over UDP.
#pragma once

#include <deque>
#include <functional>
#include <memory>

#include "TPLayer/SortRTPPacket.h"
#include "TPLayer/TPUDPClient.h"

namespace NET_TOOL {

class CRTPTransmitter : public TPUDPClient, public ITPListener
{
public:
    // On a network worker, for each packet of each complete frame. It may stop the transmitter, but not delete it.
    using Callback = std::function<void(const CRTPPacket& packet, const RTPFrameInfo& info)>;

    CRTPTransmitter(TPEngine* engine, bool genericMode);
    ~CRTPTransmitter() override;

    void SetCallback(Callback callback) { m_callback = std::move(callback); }  // before the socket is open
    // Also sends an empty packet, which opens the way back through a firewall.
    int CreateFromWithProbe(const char* localIp, int localPort, const char* remoteIp, int remotePort);
    void Stop() { Close(); }

    enum MediaType
    {
        MEDIA_VIDEO = 0,  // H.264 unless in generic mode: one NAL unit after its start code 00 00 00 01
        MEDIA_AUDIO = 1
    };
    // Cuts a frame into packets; the caller numbers them. 0 or -1.
    int Packetize(int type, const char* data, int len, std::deque<std::unique_ptr<CRTPPacket>>* out) const;

    int OnData(long engineId, int connId, char* buf, int len) override;
    int OnSendDone(long, int, int, int, int) override { return 0; }
    int OnDisconnect(long, int) override { return 0; }
    int OnReconnect(long, int) override { return 0; }
    int OnExtraData(long, int) override { return 0; }

private:
    const bool m_genericMode;
    CSortRTPPacket m_sorter;
    Callback m_callback;
};

}  // namespace NET_TOOL
