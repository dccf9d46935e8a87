/*
 * Cuts outgoing frames into RTP packets and puts incoming ones together again. A received datagram
 * is copied into a packet from the sorter's pool and inserted there; then whatever frames have
 * become complete go to the callback, packet by packet. Packetize touches no state of the object
 * and sends nothing itself.
 */
#include "TPLayer/RTPTransmitter.h"

#include <algorithm>
#include <cstring>

namespace NET_TOOL {

static constexpr int kLargestPayload = 1400;
static constexpr int kAudioPayloadType = 8;
// CSortRTPPacket treats types from 96 up as video and lower ones as other media, so the two
// constants must stay on their sides of 96.
static constexpr int kVideoPayloadType = 96;

CRTPTransmitter::CRTPTransmitter(TPEngine* engine, bool genericMode)
    : TPUDPClient(engine, CSortRTPPacket::kPacketSize, this), m_genericMode(genericMode), m_sorter(genericMode)
{
}

CRTPTransmitter::~CRTPTransmitter()
{
    // Not left to the base class: when its destructor runs, the sorter and callback that OnData
    // uses are gone.
    Close();
}

int CRTPTransmitter::CreateFromWithProbe(const char* localIp, int localPort, const char* remoteIp, int remotePort)
{
    const bool hasPeer = remoteIp && *remoteIp;
    if (hasPeer) HearOnlyPeer();
    const int result = CreateFrom(localIp, localPort, remoteIp, remotePort);
    // The probe is a bare header of 12 bytes. Whether it could be sent does not change the result.
    if (result >= 0 && hasPeer && remotePort > 0) {
        const CRTPPacket probe(CRTPPacket::kHeaderLength);
        Send(0, probe.GetPacket(), probe.GetPacketLength());
    }
    return result;
}

int CRTPTransmitter::OnData(long, int, char* buf, int len)
{
    CRTPPacket* received = m_sorter.GetFreePacket();
    if (!received) return 0;
    // A refused packet still belongs to this method and must go back, or the pool would run dry.
    if (!received->SetPacket(buf, len) || m_sorter.InsertPacket(received) < 0) {
        m_sorter.ReleasePacket(received);
        return 0;
    }
    RTPFrameInfo info;
    while (const CRTPPacket* packet = m_sorter.PopPacket(&info)) {
        // Tested for each packet, since the callback may close the socket. The rest are still
        // popped and released.
        if (m_callback && m_socket != -1) m_callback(*packet, info);
        m_sorter.ReleasePacket(packet);
    }
    return 0;
}

int CRTPTransmitter::Packetize(int type, const char* data, int len, std::deque<std::unique_ptr<CRTPPacket>>* out) const
{
    if (!data || len < 1) return -1;
    char head[2] = {};
    int headLength = 0;
    if (!m_genericMode && type == MEDIA_VIDEO) {
        static constexpr char kStartCode[] = {0, 0, 0, 1};
        if (len <= 4 || std::memcmp(data, kStartCode, 4) != 0) return -1;
        data += 4;
        len -= 4;
        if (len > kLargestPayload) {  // in fragments, whose two header bytes replace the NAL unit's first byte
            // An NAL byte of 0x65 gives 0x7c and 0x05; the second becomes 0x85 in the first
            // fragment and 0x45 in the last.
            head[0] = char((*data & 0x60) | 28);
            head[1] = char(*data & 0x1f);
            headLength = 2;
            ++data;
            --len;
        }
    }
    for (int done = 0; done < len;) {
        // Fragments carry up to 1398 bytes: an NAL unit of 3000 loses its first byte and goes out
        // as 1398, 1398 and 203.
        const int length = std::min(len - done, kLargestPayload - headLength);
        const bool last = done + length == len;
        char payload[kLargestPayload];
        // Without fragments headLength is 0, and the data overwrites these two bytes or they lie
        // beyond the length sent.
        payload[0] = head[0];
        payload[1] = char(head[1] | (done == 0 ? 0x80 : last ? 0x40 : 0));
        std::memcpy(payload + headLength, data + done, length);
        done += length;

        auto packet = std::make_unique<CRTPPacket>(CSortRTPPacket::kPacketSize);
        packet->SetPayloadType(type == MEDIA_AUDIO ? kAudioPayloadType : kVideoPayloadType);
        // The receiver needs the mark to see that a frame outside H.264 is complete.
        packet->SetMarker(last);
        packet->SetPayload(payload, headLength + length);
        out->push_back(std::move(packet));
    }
    return 0;
}

}  // namespace NET_TOOL
