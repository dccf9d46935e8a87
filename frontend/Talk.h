// One talk with a device, or a device's part in the audio broadcast.
#pragma once

#include <list>
#include <memory>
#include <mutex>

#include "QXProtocolStack/VideoTalkPeer.h"
#include "frontend/Device.h"
#include "frontend/RTP/RTPUdpMediaTransmiter.h"

namespace QX_QORLIX {

class CVideoRender;

class Talk : public Handled, public std::enable_shared_from_this<Talk>
{
public:
    using Media = CRTPUdpMediaTransmiter;
    using MediaList = std::list<std::shared_ptr<Media>>;  // lists are joined without allocating memory

    Talk(CDevice* device, TalkType type, std::shared_ptr<Media> media, QX_TalkDataCallback callback = nullptr,
         uint64_t user = 0);

    bool IsWith(const CDevice* device) const { return m_device.get() == device; }
    bool IsEnded() const;

    // Calls the device, on one of its channels. Its answer opens the media of a talk.
    int Invite(int channel, const TalkInviteInfo& invite, int waitTime);
    void OnFrame(const char* frame, int length, bool isAudio);
    int SendAudio(const char* data, int length);

    bool SetPort(CVideoRender* port);  // false: it has ended
    void PlayAudio(const char* data, int length);

    // What the caller of End has to close, the media not inside a callback of the application.
    struct Remains
    {
        MediaList media;
        CVideoRender* port = nullptr;
    };
    // Afterwards nothing is called, and the device has been told to hang up. A second call does nothing.
    Remains End();

private:
    struct Peer  // the device's side
    {
        unsigned login = 0;
        unsigned object = 0;
        uint32_t proc = 0;  // marks its messages
        bool invited = false;
    };

    void HangUp(const Peer& peer);
    void OnState(const char* data, int length);
    void OnAnswer(const TalkStateInfo& state);
    void Tell(int type, const char* data, int length);

    const std::shared_ptr<CDevice> m_device;
    const TalkType m_type;
    const QX_TalkDataCallback m_callback;
    const uint64_t m_user;
    Gate m_gate{handle, m_device->handle};

    mutable std::mutex m_mutex;
    bool m_ended = false;
    Peer m_peer;
    Route m_route;
    MediaList m_media;  // one, until the talk ends
    bool m_answered = false;
    CVideoRender* m_port = nullptr;
};

}  // namespace QX_QORLIX
