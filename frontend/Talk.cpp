#include "frontend/Talk.h"

#include <utility>

#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Include/VideoRender.h"
#include "frontend/Manager.h"
#include "frontend/TalkFunMdl.h"

namespace QX_QORLIX {

Talk::Talk(CDevice* device, TalkType type, std::shared_ptr<Media> media, QX_TalkDataCallback callback, uint64_t user)
    : m_device(device->Share()),
      m_login(device->GetLoginCount()),
      m_type(type),
      m_callback(callback),
      m_user(user),
      m_media(1, std::move(media))
{
}

bool Talk::IsEnded() const
{
    const std::lock_guard lock(m_mutex);
    return m_ended;
}

bool Talk::IsCurrent() const
{
    return m_device->IsConnected() && m_device->GetLoginCount() == m_login;
}

int Talk::Invite(int channel, const TalkInviteInfo& invite, int waitTime)
{
    CDevice* const device = m_device.get();
    CReqVideoTalkPeerInstance open;
    open.in.nChannel = channel;
    RemoteInstance instance(device, "VideoTalkPeer", open, waitTime);
    if (!instance) return m_type == TalkTypeTalk ? instance.Failure() : instance.Status();

    CReqVideoTalkPeerAttachState attach;
    Stamp(device, attach, instance.Id());
    attach.in.value = attach.GetId();
    Route route = MakeRoute([weak = weak_from_this()](const char* data, int length, int) {
        if (const auto self = weak.lock()) self->OnState(data, length);
    });
    if (!device->AddNotify(attach.in.value, route, m_login)) return QX_ERROR_SEND;
    int status = CManager::Instance().GetDeviceFunMdl()->SendAndWait(device, attach, waitTime);
    if (status != QX_OK) return status;

    CReqVideoTalkPeerInvite request;
    request.in = invite;
    request.in.emTalkType = m_type;
    status = RunRequest(device, request, waitTime, instance.Id());
    const Peer peer{instance.Keep(), attach.in.value, status == QX_OK};
    if (status == QX_OK) {
        const std::lock_guard lock(m_mutex);
        if (!m_ended) {
            m_peer = peer;
            m_route = std::move(route);
            return QX_OK;
        }
        status = QX_ERROR_HANDLE;
    }
    HangUp(peer);
    return status;
}

void Talk::HangUp(const Peer& peer)
{
    // After a new login the numbers may belong to others.
    if (peer.object == 0 || m_login != m_device->GetLoginCount()) return;
    CReqVideoTalkPeerHangup hangup;
    CReqVideoTalkPeerDetachState detach;
    detach.in.value = peer.proc;
    CReqVideoTalkPeerDestroy destroy;
    const auto send = [&](IPDU& request) {
        Stamp(m_device.get(), request, peer.object);
        CManager::Instance().GetDeviceFunMdl()->SendOnly(m_device.get(), request);
    };
    if (peer.invited && m_type == TalkTypeTalk) send(hangup);
    send(detach);
    if (peer.invited && m_type == TalkTypeBroadcast) send(hangup);
    send(destroy);
}

Talk::Remains Talk::End()
{
    Peer peer;
    Remains remains;
    {
        const std::lock_guard lock(m_mutex);
        remains.media.swap(m_media);
    }
    // At once: the next talk may want them while a callback of this one is still running. The broadcast's are shared.
    if (m_type == TalkTypeTalk)
        for (const auto& media : remains.media) media->FreePorts();
    m_gate.Close();
    {
        const std::lock_guard lock(m_mutex);
        m_ended = true;
        m_route.reset();
        std::swap(peer, m_peer);
        remains.port = std::exchange(m_port, nullptr);
    }
    KTTools::Guarded("Ending a talk", [&] { HangUp(peer); });
    return remains;
}

Talk::MediaList Talk::TakeMediaIfOver()
{
    MediaList media;
    const std::lock_guard lock(m_mutex);
    // One that has not started holds no port, and the device may still answer it.
    if (m_media.empty() || !m_media.front()->IsStarted() || (!m_over && IsCurrent())) return media;
    m_media.front()->FreePorts();  // under the lock: whoever finds no media finds the ports free
    media.swap(m_media);
    return media;
}

void Talk::OnState(const char* data, int length)
{
    CReqVideoTalkPeerNotifyState message;
    if (m_type == TalkTypeBroadcast || message.Deserialize(data, length) != QX_OK) return;
    const TalkState state = message.out.emState;
    if (state >= TalkStateAnswer) {
        m_over = state != TalkStateAnswer;  // refused, hung up, busy or cancelled
        // Frees the ports of this talk, or those of one whose link was lost: this talk may need them now.
        CManager::Instance().GetTalkFunMdl()->CloseLeftOver();
    }
    if (state == TalkStateAnswer) OnAnswer(message.out);
    ++m_changes;
    TellChanges();
}

void Talk::OnAnswer(const TalkStateInfo& state)
{
    const std::lock_guard lock(m_mutex);
    if (m_media.empty() || m_media.front()->IsStarted() || !IsCurrent()) return;
    Media& media = *m_media.front();
    media.SetAudioFormat(state.stuAudioFormat);
    // Devices send numeric addresses; to look up a name would block the thread that serves all devices.
    const std::string own = m_device->GetAddress();
    const std::string given = NET_TOOL::IPAddress::WithScopeOf(own, state.szMediaAddress);
    const bool isName = NET_TOOL::IPAddress::IsName(given.c_str());
    media.SetRemote(isName ? own : given, state.nAudioPort, state.nVideoPort, own);
    m_answered = true;
    media.Start();
}

void Talk::OnFrame(const char* frame, int length, bool isAudio)
{
    m_turns.Await();  // before the gate: a stop inside the callback does not wait for those who wait here
    CallForChanges();
    Call(isAudio ? QX_TALK_DATA_AUDIO : QX_TALK_DATA_VIDEO, frame, length);
    m_turns.End();
    TellChanges();
}

// Waits for no other call: it runs on the thread that serves all devices. The thread of that call will report them.
void Talk::TellChanges()
{
    while (m_changes > 0 && m_turns.Try()) {
        CallForChanges();
        m_turns.End();
    }
}

void Talk::CallForChanges()
{
    static constexpr int32_t kChanged = 1;
    for (; m_changes > 0; --m_changes)
        Call(QX_TALK_DATA_STATE, reinterpret_cast<const char*>(&kChanged), sizeof(kChanged));
}

void Talk::Call(int type, const char* data, int length)
{
    if (m_callback) m_gate.Call([&] { m_callback(handle, type, data, length, 0, m_user); });
}

int Talk::SendAudio(const char* data, int length)
{
    const std::lock_guard lock(m_mutex);
    if (m_media.empty() || m_over || !IsCurrent()) return QX_ERROR_HANDLE;
    Media& media = *m_media.front();
    // Answered but not started: the local ports were in use.
    if (!media.IsStarted()) return m_answered ? QX_ERROR_SEND : QX_ERROR_NOT_ANSWERED;
    if (length == 0) return QX_OK;  // there is nothing to send
    return media.SendAudio(data, length) == 0 ? QX_OK : QX_ERROR_SEND;
}

bool Talk::SetPort(CVideoRender* port)
{
    const std::lock_guard lock(m_mutex);
    if (!m_ended) m_port = port;
    return !m_ended;
}

void Talk::PlayAudio(const char* data, int length)
{
    const std::lock_guard lock(m_mutex);
    if (m_port) m_port->InputData(data, length);
}

}  // namespace QX_QORLIX
