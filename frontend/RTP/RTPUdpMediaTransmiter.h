// The media of one talk: local audio goes out, the device's audio and video come in as whole frames.
#pragma once

#include <atomic>
#include <functional>
#include <mutex>
#include <string>
#include <vector>

#include "api/QorlixTalk.h"
#include "frontend/Net/RTPUDPClient.h"
#include "frontend/RTP/RTPUdpDec.h"

namespace QX_QORLIX {

class CRTPUdpMediaTransmiter
{
public:
    // On a network worker, for audio and video at the same time.
    using FrameCallback = std::function<void(const char* frame, int length, bool isAudio)>;

    CRTPUdpMediaTransmiter(NET_TOOL::TPEngine* engine, bool audio, bool video);
    ~CRTPUdpMediaTransmiter();
    CRTPUdpMediaTransmiter(const CRTPUdpMediaTransmiter&) = delete;
    CRTPUdpMediaTransmiter& operator=(const CRTPUdpMediaTransmiter&) = delete;

    // Call the next four before Start.
    void SetLocalPorts(int audioPort, int videoPort);
    // Only media from `address` or `sender` is accepted: a device may give an address that only its own network knows.
    void SetRemote(const std::string& address, int audioPort, int videoPort, const std::string& sender = {});
    void SetAudioFormat(const QX_TalkAudioFormat& format) { m_audioFormat = format; }
    void SetFrameCallback(FrameCallback callback) { m_callback = std::move(callback); }

    int Start();      // 0 or -1; may be tried again while nothing is started
    void FreePorts()  // before it is destroyed, which may have to wait for the callback
    {
        m_audio.client.FreePort();
        m_video.client.FreePort();
    }
    bool IsStarted() const { return m_started; }
    int SendAudio(const char* data, int length);  // in one packet; 0 or -1

private:
    struct Stream
    {
        explicit Stream(NET_TOOL::TPEngine* engine) : client(engine) {}

        CRTPUDPClient client;
        CRTPUdpDec decoder;
        int localPort = 0;
        int remotePort = 0;
        std::vector<char> frame;
    };

    int StartStream(Stream& stream);
    void OnPacket(Stream& stream, const unsigned char* packet, int length);
    int GetAudioEncodeType() const;

    const bool m_hasAudio;
    const bool m_hasVideo;
    Stream m_audio;
    Stream m_video;
    std::mutex m_decodersMutex;  // a device may send both kinds to either port
    std::string m_remoteAddress;
    NET_TOOL::IPAddress m_sender;
    QX_TalkAudioFormat m_audioFormat{sizeof(QX_TalkAudioFormat)};
    FrameCallback m_callback;
    std::mutex m_startMutex;
    std::atomic<bool> m_started{false};
    const int m_ssrc;
    std::atomic<uint16_t> m_sequence{0};
};

}  // namespace QX_QORLIX
