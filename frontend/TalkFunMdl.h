// Talk and audio broadcast.
#pragma once

#include <atomic>
#include <list>
#include <memory>
#include <mutex>

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"
#include "frontend/Include/HandleList.h"

namespace QX_QORLIX {

class CRTPUdpMediaTransmiter;
class CVideoRender;
class Talk;

class CTalkFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    int SetDeviceMode(CDevice* device, int emMode, const void* pRecord);
    QX_HANDLE StartTalk(CDevice* device, const QX_TalkStartParam* pIn, uint64_t dwFlag);
    int SendTalkData(QX_HANDLE hTalk, const QX_TalkDataParam* pIn);
    int StopTalk(QX_HANDLE hTalk);
    int StartRecord();
    int StopRecord();
    int AudioDec(char* pData, uint32_t nLength);
    int AudioDecEx(QX_HANDLE hTalk, char* pData, uint32_t nLength);
    int AudioBroadcastAddDev(CDevice* device);
    int AudioBroadcastDelDev(CDevice* device);

    // For QX_ControlDevice
    int RefuseTalk(CDevice* device, const QX_TalkRefuseParam* pIn, int nWaitTime);
    int RemoteTalkControl(CDevice* device, const QX_RemoteTalkControlParam* pIn, int nWaitTime);

    // Media of talks that are over. Also once a second: a link may have been lost, or the closer had no memory.
    void CloseLeftOver();

    int Init() override;
    int Cleanup() override;
    int ReleaseDevice(CDevice* device) override;

private:
    using Media = CRTPUdpMediaTransmiter;

    static constexpr int kUnsignedSamples = 0;
    struct LocalAudio
    {
        int nEncodeType = -1;
        int nFrequency = 8000;
        int nDepth = 16;
        unsigned nBlockSize = 640;
    };

    void UseFormat(const QX_TalkAudioFormat& format);
    LocalAudio GetAudio();

    int StartTalk(CDevice* device, const QX_TalkStartParam* pIn, uint64_t dwFlag, QX_HANDLE* hTalk);
    int OpenPort(Talk& talk, uint64_t window);
    void EndTalk(Talk& talk);
    void CloseMedia();
    std::shared_ptr<Media> ShareBroadcast();

    HandleList<Talk> m_talks;
    HandleList<Talk> m_members;                  // of the broadcast
    std::atomic<CVideoRender*> m_port{nullptr};  // of the local decoder
    std::atomic<bool> m_recording{false};

    std::mutex m_mutex;  // held only briefly
    LocalAudio m_audio;
    QX_BroadcastAddressParam m_broadcastAddress{sizeof(QX_BroadcastAddressParam)};
    std::weak_ptr<Media> m_broadcast;              // its members hold it
    std::list<std::shared_ptr<Media>> m_leftOver;  // of talks that were stopped inside a callback
};

}  // namespace QX_QORLIX
