// Live video.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"

namespace QX_QORLIX {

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
};

}  // namespace QX_QORLIX
