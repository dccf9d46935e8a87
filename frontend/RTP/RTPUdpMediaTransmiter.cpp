/*
 * Carries the media of one talk over two UDP clients, one for audio and one for video. Start opens
 * the wanted clients towards the remote address; what they receive goes through OnPacket into the
 * decoder for its payload type, and the frames go on to the callback. SendAudio wraps a block of
 * sound into one RTP packet for the audio client. Both clients may deliver at the same time, so
 * the decoders share a lock, while each stream has its own buffer for the frame it hands out.
 */
#include "frontend/RTP/RTPUdpMediaTransmiter.h"

#include <chrono>
#include <cstring>

#include "TPLayer/RTPPacket.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Log.h"

namespace QX_QORLIX {

static constexpr unsigned kReceiveBuffer = 204800;
static constexpr int kLargestBlock = 0x100000;
static constexpr int kAudioPayloadType = 97;
static constexpr int kVideoEncodeType = 2;

static int MakeSsrc()
{
    int ssrc = 0;
    const std::string random = Qorlix::Utils::MakeRandomBytes(sizeof(ssrc));
    random.copy(reinterpret_cast<char*>(&ssrc), sizeof(ssrc));
    return ssrc;
}

CRTPUdpMediaTransmiter::CRTPUdpMediaTransmiter(NET_TOOL::TPEngine* engine, bool audio, bool video)
    : m_hasAudio(audio), m_hasVideo(video), m_audio(engine), m_video(engine), m_ssrc(MakeSsrc())
{
    // The callbacks keep pointers to this object and its streams, so it must stay where it was
    // built.
    for (Stream* stream : {&m_audio, &m_video}) {
        stream->client.SetCallbacks([this, stream](const unsigned char* packet, int length) {  //
            OnPacket(*stream, packet, length);
        });
    }
}

CRTPUdpMediaTransmiter::~CRTPUdpMediaTransmiter()
{
    // Each of them feeds the other's decoder, too.
    m_audio.client.Close();
    m_video.client.Close();
}

void CRTPUdpMediaTransmiter::SetLocalPorts(int audioPort, int videoPort)
{
    m_audio.localPort = audioPort;
    m_video.localPort = videoPort;
}

void CRTPUdpMediaTransmiter::SetRemote(const std::string& address, int audioPort, int videoPort,
                                       const std::string& sender)
{
    m_remoteAddress = address;
    // Only a numeric address is taken. A host name is not looked up and leaves m_sender as it was.
    if (!sender.empty() && !NET_TOOL::IPAddress::IsName(sender.c_str()))
        NET_TOOL::IPAddress::tryParse(sender.c_str(), 0, &m_sender);
    m_audio.remotePort = audioPort;
    m_video.remotePort = videoPort;
}

int CRTPUdpMediaTransmiter::GetAudioEncodeType() const
{
    switch (m_audioFormat.emCompression) {
        case QX_AUDIO_G711A:
            return 14;
        case QX_AUDIO_G711MU:
            return 10;
        case QX_AUDIO_PCM:
            return m_audioFormat.nDepth == 16 ? 16 : 7;
        default:
            return 7;
    }
}

int CRTPUdpMediaTransmiter::Start()
{
    // Held for the whole start, so that a second thread waits and then finds the talk started
    // instead of opening the sockets again.
    const std::lock_guard lock(m_startMutex);
    if (m_started) return 0;
    m_audio.decoder.set_encode_info(GetAudioEncodeType(), m_audioFormat.nFrequency);
    m_video.decoder.set_encode_info(kVideoEncodeType, 0);
    if (m_hasAudio && StartStream(m_audio) != 0) return -1;
    return m_hasVideo ? StartStream(m_video) : 0;
}

int CRTPUdpMediaTransmiter::StartStream(Stream& stream)
{
    // The buffer and the accepted peer are set before the socket is opened, so that they hold from
    // the first packet on.
    stream.client.CreateRecvBuf(kReceiveBuffer);
    stream.client.HearOnlyPeer(m_sender);
    // A socket without a remote address would answer to whoever comes first.
    if (m_remoteAddress.empty() ||
        stream.client.CreateFrom(nullptr, stream.localPort, m_remoteAddress.c_str(), stream.remotePort) != 0)
        return LOG_FAIL(-1, "Failed to connect host, Remote ip:%s", m_remoteAddress.c_str());
    m_started = true;
    return 0;
}

void CRTPUdpMediaTransmiter::OnPacket(Stream& stream, const unsigned char* packet, int length)
{
    const bool isAudio = (packet[1] & 0x7f) == kAudioPayloadType;
    CRTPUdpDec& decoder = isAudio ? m_audio.decoder : m_video.decoder;
    // A cut frame makes a second round: audio queued for timestamp 1000 is handed out when a
    // packet with 1160 comes, and then that same packet is put again. After reset_packets nothing
    // is queued, so it cannot be cut a second time.
    for (auto put = CRTPUdpDec::PUT_FRAME_CUT; put == CRTPUdpDec::PUT_FRAME_CUT;) {
        {
            // Released before the callback runs, so that a slow callback does not hold up the
            // other stream.
            const std::lock_guard lock(m_decodersMutex);
            put = decoder.PutPacket(packet, length);
            if (put <= CRTPUdpDec::PUT_QUEUED) return;
            // Cleared first, so that a cut picture leaves the buffer empty and the callback is
            // skipped. The buffer is the receiving stream's, whichever decoder is used.
            stream.frame.clear();
            // A picture is of no use without its end; sound is.
            if (isAudio || put == CRTPUdpDec::PUT_FRAME) decoder.get_frame(&stream.frame);
            decoder.reset_packets();
        }
        if (m_callback && !stream.frame.empty()) m_callback(stream.frame.data(), int(stream.frame.size()), isAudio);
    }
}

int CRTPUdpMediaTransmiter::SendAudio(const char* data, int length)
{
    if (!data || length <= 0 || length > kLargestBlock) return -1;
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    NET_TOOL::CRTPPacket packet(NET_TOOL::CRTPPacket::kHeaderLength + length);
    packet.SetMarker(1);
    packet.SetPayloadType(kAudioPayloadType);
    // The 16-bit counter goes from 65535 back to 0, as RTP sequence numbers do; the first packet
    // has 1.
    packet.SetSequenceNumber(++m_sequence);
    // The conversion to int keeps only the low 32 bits of the milliseconds, which is the width of
    // an RTP timestamp.
    packet.SetTimestamp(int(std::chrono::duration_cast<std::chrono::milliseconds>(now).count()));
    packet.SetSSRC(m_ssrc);
    packet.SetPayload(data, length);
    return m_audio.client.Send(packet.GetPacket(), packet.GetPacketLength());
}

}  // namespace QX_QORLIX
