// One talk with a device, or a device's part in the audio broadcast.
#pragma once

#include <atomic>
#include <list>
#include <memory>
#include <mutex>

#include "QXProtocolStack/VideoTalkPeer.h"
#include "frontend/Device.h"
#include "frontend/RTP/RTPUdpMediaTransmiter.h"

namespace QX_QORLIX {

class CVideoRender;

// Threads take turns, in the order in which they come.
class Turns
{
public:
    void Await()
    {
        const unsigned own = m_last++;
        for (unsigned now; (now = m_now) != own;) m_now.wait(now);
    }
    bool Try()  // false: it is another thread's turn
    {
        unsigned now = m_now;
        return m_last.compare_exchange_strong(now, now + 1);
    }
    void End()
    {
        ++m_now;
        m_now.notify_all();
    }

private:
    std::atomic<unsigned> m_last{0}, m_now{0};
};

class Talk : public Handled, public std::enable_shared_from_this<Talk>
{
public:
    using Media = CRTPUdpMediaTransmiter;
    using MediaList = std::list<std::shared_ptr<Media>>;  // lists are joined without allocating memory

    Talk(CDevice* device, TalkType type, std::shared_ptr<Media> media, QX_TalkDataCallback callback = nullptr,
         uint64_t user = 0);

    bool IsWith(const CDevice* device) const { return m_device.get() == device; }
    bool IsEnded() const;
    bool IsCurrent() const;  // the device has not forgotten it with a lost link

    // Calls the device, on one of its channels. Its answer opens the media of a talk.
    int Invite(int channel, const TalkInviteInfo& invite, int waitTime);
    void OnFrame(const char* frame, int length, bool isAudio);
    int SendAudio(const char* data, int length);

    bool SetPort(CVideoRender* port);  // false: it has ended
    void PlayAudio(const char* data, int length);

    // What the caller of End has to close, the media of a talk not inside a callback of the application.
    struct Remains
    {
        MediaList media;
        CVideoRender* port = nullptr;
    };
    // What the caller has to close when the device has ended the talk or was lost. The ports are free at once.
    MediaList TakeMediaIfOver();
    // Afterwards nothing is called, and the device has been told to hang up. A second call does nothing.
    Remains End();

private:
    struct Peer  // the device's side
    {
        unsigned object = 0;
        uint32_t proc = 0;  // marks its messages
        bool invited = false;
    };

    void HangUp(const Peer& peer);
    void OnState(const char* data, int length);
    void OnAnswer(const TalkStateInfo& state);
    void Call(int type, const char* data, int length);
    void TellChanges();
    void CallForChanges();

    const std::shared_ptr<CDevice> m_device;
    const unsigned m_login;
    const TalkType m_type;
    const QX_TalkDataCallback m_callback;
    const uint64_t m_user;
    Gate m_gate{handle, m_device->handle};
    Turns m_turns;                    // of the callback: sound, picture and state come on three threads
    std::atomic<int> m_changes{0};    // of the state, that the application has not heard of
    std::atomic<bool> m_over{false};  // the device has said so

    mutable std::mutex m_mutex;
    bool m_ended = false;
    Peer m_peer;
    Route m_route;
    MediaList m_media;  // one, until the talk ends
    bool m_answered = false;
    CVideoRender* m_port = nullptr;
};

}  // namespace QX_QORLIX
