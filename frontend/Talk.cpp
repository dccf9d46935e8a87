#include "frontend/Talk.h"

#include <utility>

#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Include/VideoRender.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

Talk::Talk(CDevice* device, TalkType type, std::shared_ptr<Media> media, QX_TalkDataCallback callback, uint64_t user)
    : m_device(device->Share()), m_type(type), m_callback(callback), m_user(user), m_media(1, std::move(media))
{
}

bool Talk::IsEnded() const
{
    const std::lock_guard lock(m_mutex);
    return m_ended;
}

int Talk::Invite(int channel, const TalkInviteInfo& invite, int waitTime)
{
    CDevice* const device = m_device.get();
    CReqVideoTalkPeerInstance open;
    open.in.nChannel = channel;
    const unsigned login = device->GetLoginCount();
    RemoteInstance instance(device, "VideoTalkPeer", open, waitTime);
    if (!instance) return m_type == TalkTypeTalk ? QX_ERROR_INSTANCE : instance.Status();

    CReqVideoTalkPeerAttachState attach;
    Stamp(device, attach, instance.Id());
    attach.in.value = attach.GetId();
    Route route = MakeRoute([weak = weak_from_this()](const char* data, int length, int) {
        if (const auto self = weak.lock()) self->OnState(data, length);
    });
    if (!device->AddNotify(attach.in.value, route, login)) return QX_ERROR_SEND;
    int status = CManager::Instance().GetDeviceFunMdl()->SendAndWait(device, attach, waitTime);
    if (status != QX_OK) return status;

    CReqVideoTalkPeerInvite request;
    request.in = invite;
    request.in.emTalkType = m_type;
    status = RunRequest(device, request, waitTime, instance.Id());
    const Peer peer{login, instance.Keep(), attach.in.value, status == QX_OK};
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
    if (peer.object == 0 || peer.login != m_device->GetLoginCount()) return;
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
    m_gate.Close();
    Peer peer;
    Remains remains;
    {
        const std::lock_guard lock(m_mutex);
        m_ended = true;
        m_route.reset();
        std::swap(peer, m_peer);
        remains.media.swap(m_media);
        remains.port = std::exchange(m_port, nullptr);
    }
    KTTools::Guarded("Ending a talk", [&] { HangUp(peer); });
    return remains;
}

void Talk::OnState(const char* data, int length)
{
    CReqVideoTalkPeerNotifyState message;
    if (m_type == TalkTypeBroadcast || message.Deserialize(data, length) != QX_OK) return;
    if (message.out.emState == TalkStateAnswer) OnAnswer(message.out);
    static constexpr int32_t kChanged = 1;
    Tell(QX_TALK_DATA_STATE, reinterpret_cast<const char*>(&kChanged), sizeof(kChanged));
}

void Talk::OnAnswer(const TalkStateInfo& state)
{
    const std::lock_guard lock(m_mutex);
    if (m_media.empty() || m_media.front()->IsStarted()) return;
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
    Tell(isAudio ? QX_TALK_DATA_AUDIO : QX_TALK_DATA_VIDEO, frame, length);
}

void Talk::Tell(int type, const char* data, int length)
{
    if (m_callback) m_gate.Call([&] { m_callback(handle, type, data, length, 0, m_user); });
}

int Talk::SendAudio(const char* data, int length)
{
    const std::lock_guard lock(m_mutex);
    if (m_media.empty()) return QX_ERROR_HANDLE;
    Media& media = *m_media.front();
    // Answered but not started: the local ports were in use.
    if (!media.IsStarted()) return m_answered ? QX_ERROR_SEND : QX_ERROR_NOT_ANSWERED;
    if (data && length == 0) return QX_OK;  // there is nothing to send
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
