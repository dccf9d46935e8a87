// Live video.
#pragma once

#include <memory>
#include <string>

#include "api/Qorlix.h"
#include "frontend/AsynRealPlay.h"
#include "frontend/FunMdl.h"
#include "frontend/OperateStream.h"

namespace QX_QORLIX {

std::string GetUrlText(const QX_RealPlayUrl* url);  // "" for null

class CRealPlayFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    int QueryRealPlayURL(CDevice* device, const QX_RealPlayUrlQuery* pIn, QX_RealPlayUrl* pOut);
    QX_HANDLE RealPlay(CDevice* device, const QX_RealPlayParam* pIn);
    int StopRealPlay(QX_HANDLE hPlay);
    int StopAsynRealPlay(QX_HANDLE hTask);
    QX_HANDLE AsynRealPlay(CDevice* device, const QX_AsynRealPlayParam* pIn, QX_SizeOnlyRecord* pOut);
    int SaveRealData(QX_HANDLE hPlay, const QX_SaveRealDataParam* pIn);
    int StopSaveRealData(QX_HANDLE hPlay);
    int CapturePicture(QX_HANDLE hPlay, const QX_CapturePictureParam* pIn);
    int AdjustFluency(QX_HANDLE hPlay, const QX_FluencyParam* pIn);
    int ClientSetVideoEffect(QX_HANDLE hPlay, const QX_VideoEffectParam* pIn);
    int ClientGetVideoEffect(QX_HANDLE hPlay, QX_VideoEffectParam* pOut);
    int OpenSound(QX_HANDLE hPlay);
    int CloseSound();
    int SetVolume(QX_HANDLE hPlay, int nVolume);

    void KeepAliveAll();  // once a second: the sessions of all live views
    // One step of every queued task, every 10 ms. False: none is left; CManager::WakePlayThread starts the steps again.
    bool RunAsyncTasks();
    unsigned GetStatiscFlux(CDevice* device, QX_HANDLE hPlay);

    int Cleanup() override;
    int ReleaseDevice(CDevice* device) override;
    void SetPassword(const CDevice& device);  // the session has another one
    void EndRecordings();                     // when the process ends: writes to the disk what has arrived

    // Shared by the tasks and RealPlay. Give a port back with ClosePort, unless a live view has been started with it.
    bool OpenPort(uint64_t window, CVideoRender** port);  // false with the last error set
    void ClosePort(CVideoRender* port);                   // which may be null
    // 0 with the last error set. Without `waits`, ConnectStep makes the connection.
    QX_HANDLE StartLive(CDevice* device, const std::string& url, QX_RealDataCallback callback, uint64_t user,
                        CVideoRender* port, bool waits);
    int ConnectStep(QX_HANDLE hPlay);  // 1 connected, 0 not yet, -1 failed

private:
    int Close(const std::shared_ptr<COperateStream>& view);
    int CloseViews(const CDevice* device);  // null: of all sessions

    // Runs `run` on a live view's render port, and returns `refused` when that gives 0.
    template <class Run>
    int OnPort(QX_HANDLE hPlay, int refused, Run&& run);

    bool LeaveToCloser(const std::shared_ptr<COperateStream>& view);

    HandleList<COperateStream> m_views;
    HandleList<COperateStream> m_unclosed;  // stopped inside a callback, when there was no memory to close them
    HandleList<CQXAsynRealPlayMgr> m_tasks;
};

}  // namespace QX_QORLIX
