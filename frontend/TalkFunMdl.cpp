#include "frontend/TalkFunMdl.h"

#include <utility>

#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Include/VideoRender.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"
#include "frontend/RenderManagerMdl.h"
#include "frontend/Talk.h"
#include "ktprotocolstack/face/RemoteTalkControl.h"

namespace QX_QORLIX {

static constexpr uint64_t kNoWindow = ~uint64_t{0};
static constexpr int kLargestAudioPort = 65534;  // video uses the next one
static constexpr int kBroadcastWaitTime = 1000;

int CTalkFunMdl::Init()
{
    Cleanup();
    m_port = m_manager->GetRenderManagerMdl()->OpenPort(kNoWindow);
    return QX_OK;
}

int CTalkFunMdl::Cleanup()
{
    for (const auto& [handle, talk] : m_talks.TakeAll()) EndTalk(*talk);
    for (const auto& [handle, member] : m_members.TakeAll()) member->End();
    CloseMedia();
    StopRecord();
    m_manager->GetRenderManagerMdl()->ClosePort(m_port.exchange(nullptr));
    return QX_OK;
}

int CTalkFunMdl::ReleaseDevice(CDevice* device)
{
    // Only the first one's handle ends with the session. The application stops the others, which are silent.
    bool isFirst = true;
    for (const auto& talk : m_talks.All()) {
        if (!talk->IsWith(device) || talk->IsEnded()) continue;
        EndTalk(*talk);
        if (std::exchange(isFirst, false)) m_talks.Take(talk->handle);
    }
    AudioBroadcastDelDev(device);
    return QX_OK;
}

// ---- Settings ----

int CTalkFunMdl::SetDeviceMode(CDevice* device, int emMode, const void* pRecord)
{
    if (!device) return QX_ERROR_PARAMETER;
    const bool hasRecord = emMode >= QX_DEVICE_MODE_TALK_AUDIO_FORMAT && emMode <= QX_DEVICE_MODE_BROADCAST_ADDRESS;
    if (hasRecord && (!pRecord || *static_cast<const int32_t*>(pRecord) <= 0)) return QX_ERROR_PARAMETER;

    const std::lock_guard lock(m_mutex);
    TalkSettings settings = device->GetTalkSettings();
    switch (emMode) {
        case QX_DEVICE_MODE_TALK_WITH_DECODER:
        case QX_DEVICE_MODE_TALK_DATA_ONLY:
            settings.mode = emMode;
            break;
        case QX_DEVICE_MODE_TALK_AUDIO_FORMAT: {
            using T = QX_TalkAudioFormat;
            settings.audio = {sizeof(T)};
            CopyFields(static_cast<const T*>(pRecord), &settings.audio, &T::emCompression, &T::nFrequency, &T::nDepth,
                       &T::nPacketPeriod, &T::nReserved);
            break;
        }
        case QX_DEVICE_MODE_TALK_VIDEO_FORMAT: {
            using T = QX_TalkVideoFormat;
            settings.video = {sizeof(T)};
            CopyFields(static_cast<const T*>(pRecord), &settings.video, &T::emCompression, &T::nFrequency);
            break;
        }
        case QX_DEVICE_MODE_BROADCAST_ADDRESS: {
            using T = QX_BroadcastAddressParam;
            CopyFields(static_cast<const T*>(pRecord), &m_broadcastAddress, &T::szMediaAddress, &T::nMediaPort,
                       &T::nLocalPort);
            break;
        }
    }
    device->SetTalkSettings(settings);
    return QX_OK;
}

void CTalkFunMdl::UseFormat(const QX_TalkAudioFormat& format)
{
    int encodeType = -1;
    switch (format.emCompression) {
        case QX_AUDIO_PCM:
            encodeType = format.nDepth == 16 ? 1 : kUnsignedSamples;
            break;
        case QX_AUDIO_ADPCM:
            encodeType = 1;
            break;
        case QX_AUDIO_G711A:
            encodeType = 2;
            break;
        case QX_AUDIO_G711MU:
            encodeType = 4;
            break;
        case QX_AUDIO_G726:
            encodeType = 5;
            break;
        case QX_AUDIO_AMR:
            encodeType = 3;
            break;
        case QX_AUDIO_AAC:
            encodeType = 8;
            break;
    }
    const std::lock_guard lock(m_mutex);
    if (encodeType >= 0) m_audio = {encodeType, format.nFrequency, format.nDepth};
    m_audio.nBlockSize =
        m_audio.nFrequency == 48000 ? 3840 : unsigned(m_audio.nFrequency) * unsigned(m_audio.nDepth) / 200;
}

// ---- Talk ----

QX_HANDLE CTalkFunMdl::StartTalk(CDevice* device, const QX_TalkStartParam* pIn, uint64_t dwFlag)
{
    QX_HANDLE talk = 0;
    const int status = StartTalk(device, pIn, dwFlag, &talk);
    if (status != QX_OK) CLastError::SetLastError(status);
    return talk;
}

int CTalkFunMdl::StartTalk(CDevice* device, const QX_TalkStartParam* pIn, uint64_t dwFlag, QX_HANDLE* hTalk)
{
    if (!device) return QX_ERROR_HANDLE;
    QX_TalkStartParam in{sizeof(in)};
    CopyTalkStartParam(pIn, &in);
    if (const int status = CheckOffered(device, CReqVideoTalkPeerInvite(), in.nWaitTime)) return status;
    if (!pIn || pIn->dwSize == 0 || dwFlag == 0) return QX_ERROR_PARAMETER;
    if (in.nAudioPort < 0 || in.nAudioPort > kLargestAudioPort) return QX_ERROR_PARAMETER;

    const TalkSettings settings = device->GetTalkSettings();
    UseFormat(settings.audio);
    if (settings.audio.emCompression != QX_AUDIO_PCM) return QX_ERROR_TYPE;
    const bool isDecoded = settings.mode != QX_DEVICE_MODE_TALK_DATA_ONLY;
    if (isDecoded) {
        CVideoRender* const port = m_port;
        if (!port) return QX_ERROR_NO_AUDIO_PORT;
        if (port->OpenDecoder(GetAudio().nEncodeType == kUnsignedSamples ? 1 : 2, 0) < 0) return QX_ERROR_SOUND_OPEN;
    }

    const auto media = std::make_shared<Media>(m_manager->GetEngine(), true, true);
    media->SetLocalPorts(in.nAudioPort, in.nAudioPort + 1);
    const auto talk = std::make_shared<Talk>(device, TalkTypeTalk, media, in.cbTalkData, in.dwUser);
    media->SetFrameCallback([weak = talk->weak_from_this()](const char* frame, int length, bool isAudio) {
        if (const auto self = weak.lock()) self->OnFrame(frame, length, isAudio);
    });
    // The device may answer before this returns, and the callback may stop the talk.
    if (!m_talks.Add(talk, device->GetGate())) {
        EndTalk(*talk);
        return QX_ERROR_HANDLE;
    }

    TalkInviteInfo invite{in.nChannel, in.nAudioPort};
    CopyStringToBuffer(*in.szMediaAddress ? in.szMediaAddress : device->GetLocalAddress(), invite.szMediaAddress,
                       sizeof(invite.szMediaAddress));
    invite.stuAudioFormat = settings.audio;
    invite.stuVideoFormat = settings.video;
    int status = QX_ERROR_MEMORY;
    KTTools::Guarded("Starting a talk", [&] {
        const int invited = talk->Invite(in.nChannel, invite, in.nWaitTime);
        status = invited == QX_OK && isDecoded ? OpenPort(*talk, in.hWnd) : invited;
    });
    if (status == QX_OK) {
        *hTalk = talk->handle;
        return QX_OK;
    }
    if (talk->IsEnded()) status = QX_ERROR_HANDLE;  // the session was logged out, or the talk stopped
    StopTalk(talk->handle);
    return status;
}

int CTalkFunMdl::OpenPort(Talk& talk, uint64_t window)
{
    CVideoRender* const port = m_manager->GetRenderManagerMdl()->OpenPort(window != 0 ? window : kNoWindow);
    if (!port) return QX_ERROR_RENDER_OPEN;
    int status = QX_ERROR_DECODER_OPEN;
    if (port->OpenDecoder(3, 0) >= 0) status = talk.SetPort(port) ? QX_OK : QX_ERROR_HANDLE;
    if (status != QX_OK) m_manager->GetRenderManagerMdl()->ClosePort(port);
    return status;
}

int CTalkFunMdl::SendTalkData(QX_HANDLE hTalk, const QX_TalkDataParam* pIn)
{
    if (hTalk == 0 || !pIn || pIn->dwSize == 0) return QX_ERROR_PARAMETER;
    const auto talk = m_talks.Find(hTalk);
    if (!talk) return QX_ERROR_HANDLE;
    QX_TalkDataParam in{sizeof(in)};
    CopyTalkDataParam(pIn, &in);
    return talk->SendAudio(in.pData, in.nLength);
}

int CTalkFunMdl::StopTalk(QX_HANDLE hTalk)
{
    if (const auto talk = m_talks.Find(hTalk)) EndTalk(*talk);
    Gate::WaitFor(hTalk);
    return m_talks.Take(hTalk) ? QX_OK : QX_ERROR_HANDLE;
}

void CTalkFunMdl::EndTalk(Talk& talk)
{
    Talk::Remains remains = talk.End();
    if (remains.port) {
        remains.port->CloseDecoder();
        m_manager->GetRenderManagerMdl()->ClosePort(remains.port);
    }
    if (CVideoRender* const port = m_port) {
        port->CloseSound();
        port->CloseDecoder();
    }
    // Closing media waits for callbacks, so it must not happen inside one.
    if (remains.media.empty() || !Gate::InCallback()) return;
    {
        const std::lock_guard lock(m_mutex);
        m_leftOver.splice(m_leftOver.end(), remains.media);
    }
    CloseLeftOver();
}

void CTalkFunMdl::CloseLeftOver()
{
    for (const auto& talk : m_talks.All()) {
        Talk::MediaList media = talk->TakeMediaIfOver();
        const std::lock_guard lock(m_mutex);
        m_leftOver.splice(m_leftOver.end(), media);
    }
    {
        const std::lock_guard lock(m_mutex);
        if (m_leftOver.empty()) return;
    }
    m_manager->GetCloser().TryPost([this] { CloseMedia(); });
}

void CTalkFunMdl::CloseMedia()
{
    std::list<std::shared_ptr<Media>> media;
    const std::lock_guard lock(m_mutex);
    media.swap(m_leftOver);
}

// ---- Local audio ----

CTalkFunMdl::LocalAudio CTalkFunMdl::GetAudio()
{
    const std::lock_guard lock(m_mutex);
    return m_audio;
}

int CTalkFunMdl::StartRecord()
{
    const LocalAudio audio = GetAudio();
    if (audio.nBlockSize == 0 || audio.nFrequency == 0 || audio.nDepth <= 0) return QX_ERROR_PARAMETER;
    if (m_recording) return QX_OK;
    CVideoRender* const port = m_port;
    if (!port || port->StartAudioCapture() == 0) return QX_ERROR_FAILED;
    m_recording = true;
    return QX_OK;
}

int CTalkFunMdl::StopRecord()
{
    CVideoRender* const port = m_port;
    if (!port || port->StopAudioCapture() == 0) return QX_ERROR_FAILED;
    m_recording = false;
    return QX_OK;
}

int CTalkFunMdl::AudioDec(char* pData, uint32_t nLength)
{
    if (!pData || nLength == 0) {
        CLastError::SetLastError(QX_ERROR_PARAMETER);
        return QX_ERROR_PARAMETER;
    }
    CVideoRender* const port = m_port;
    if (!port) return 0;
    if (GetAudio().nEncodeType == kUnsignedSamples)
        for (uint32_t i = 0; i < nLength; ++i) pData[i] = char(pData[i] ^ 0x80);  // signed from here on
    return port->InputData(pData, int(nLength));
}

int CTalkFunMdl::AudioDecEx(QX_HANDLE hTalk, char* pData, uint32_t nLength)
{
    if (!pData || nLength == 0) return QX_ERROR_PARAMETER;
    if (hTalk == 0) {
        AudioDec(pData, nLength);
        return QX_OK;
    }
    const auto talk = m_talks.Find(hTalk);
    if (!talk) return QX_ERROR_HANDLE;
    talk->PlayAudio(pData, int(nLength));
    return QX_OK;
}

// ---- Broadcast ----

std::shared_ptr<CTalkFunMdl::Media> CTalkFunMdl::ShareBroadcast()
{
    const std::lock_guard lock(m_mutex);
    std::shared_ptr<Media> media = m_broadcast.lock();
    if (!media) {
        media = std::make_shared<Media>(m_manager->GetEngine(), true, false);
        media->SetLocalPorts(m_broadcastAddress.nLocalPort, 0);
        media->SetRemote(m_broadcastAddress.szMediaAddress, m_broadcastAddress.nMediaPort, 0);
        m_broadcast = media;
    }
    return media;
}

int CTalkFunMdl::AudioBroadcastAddDev(CDevice* device)
{
    if (!device) return QX_ERROR_HANDLE;
    const std::shared_ptr<Media> media = ShareBroadcast();
    const auto member = std::make_shared<Talk>(device, TalkTypeBroadcast, media);
    std::shared_ptr<Talk> forgotten;
    TalkInviteInfo invite{};
    {
        const std::lock_guard lock(m_mutex);
        for (const auto& other : m_members.All()) {
            if (!other->IsWith(device)) continue;
            if (other->IsCurrent()) return QX_ERROR_ALREADY_MEMBER;
            forgotten = m_members.Take(other->handle);
        }
        if (!m_members.Add(member, device->GetGate())) return QX_ERROR_HANDLE;
        invite.nAudioPort = m_broadcastAddress.nMediaPort;
        CopyStringToBuffer(m_broadcastAddress.szMediaAddress, invite.szMediaAddress, sizeof(invite.szMediaAddress));
    }
    if (forgotten) forgotten->End();
    const TalkSettings settings = device->GetTalkSettings();
    UseFormat(settings.audio);
    invite.stuAudioFormat = settings.audio;
    invite.stuVideoFormat = settings.video;

    int status = QX_ERROR_MEMORY;
    KTTools::Guarded("Inviting to the broadcast", [&] {
        int invited = CheckOffered(device, CReqVideoTalkPeerInvite(), kBroadcastWaitTime);
        if (invited == QX_OK) invited = CheckOffered(device, CReqVideoTalkPeerAttachState(), kBroadcastWaitTime);
        if (invited == QX_OK) invited = member->Invite(0, invite, kBroadcastWaitTime);
        if (invited == QX_OK) media->Start();
        status = invited;
    });
    if (status != QX_OK) {
        member->End();
        m_members.Take(member->handle);
    }
    return status;
}

int CTalkFunMdl::AudioBroadcastDelDev(CDevice* device)
{
    if (!device) return QX_ERROR_HANDLE;
    for (const auto& member : m_members.All()) {
        if (!member->IsWith(device)) continue;
        member->End();
        return m_members.Take(member->handle) ? QX_OK : QX_ERROR_HANDLE;
    }
    return QX_ERROR_HANDLE;
}

// ---- Control ----

static int RunOnPeer(CDevice* device, int channel, IPDU& request, int waitTime)
{
    CReqVideoTalkPeerInstance open;
    open.in.nChannel = channel;
    const RemoteInstance instance(device, "VideoTalkPeer", open, waitTime);
    return instance ? RunRequest(device, request, waitTime, instance.Id()) : instance.Status();
}

int CTalkFunMdl::RefuseTalk(CDevice* device, const QX_TalkRefuseParam* pIn, int nWaitTime)
{
    if (!device) return QX_ERROR_HANDLE;
    if (!pIn) return QX_ERROR_PARAMETER;
    QX_TalkRefuseParam in{sizeof(in)};
    CopyTalkRefuseParam(pIn, &in);
    CReqVideoTalkPeerRefuse request;
    return RunOnPeer(device, in.nChannel, request, nWaitTime);
}

int CTalkFunMdl::RemoteTalkControl(CDevice* device, const QX_RemoteTalkControlParam* pIn, int nWaitTime)
{
    if (!device) return QX_ERROR_HANDLE;
    if (!pIn) return QX_ERROR_PARAMETER;
    QX_RemoteTalkControlParam in{};
    CopyRecord(pIn, &in);
    Value params;
    kt::face::PackRemoteTalkControl(params, in);
    JsonReqRes request("VideoTalkPeer.remoteTalkControl");
    request.SetParams(params);
    return RunOnPeer(device, 0, request, nWaitTime);
}

}  // namespace QX_QORLIX
