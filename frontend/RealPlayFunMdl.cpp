/*
 * Runs the live views of the devices. A view gets a render port if there is one for its window, is
 * listed in m_views and is then started; its handle finds it there for saving, pictures and sound.
 * To close a view a thread has to take its entry from the list, and only the thread that gets it
 * does the rest. Views that are stopped inside a callback are left to the closer, or wait in
 * m_unclosed until it has room. Asynchronous plays are listed in m_tasks and moved on by
 * RunAsyncTasks.
 */
#include "frontend/RealPlayFunMdl.h"

#include <cstdio>
#include <cstring>

#include "QXProtocolStack/System.h"
#include "Utils/Log.h"
#include "frontend/Device.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "frontend/RenderManagerMdl.h"

namespace QX_QORLIX {

std::string GetUrlText(const QX_RealPlayUrl* url)
{
    // Null gives an empty text. The length is limited because the caller's text may lack its final
    // zero.
    QX_RealPlayUrl own{};
    if (url) CopyRecord(url, &own);
    return std::string(own.szUrl, strnlen(own.szUrl, sizeof(own.szUrl) - 1));
}

int CRealPlayFunMdl::QueryRealPlayURL(CDevice* device, const QX_RealPlayUrlQuery* pIn, QX_RealPlayUrl* pOut)
{
    if (!pIn || !pOut) return QX_ERROR_HANDLE;
    QX_RealPlayUrlQuery in{};
    CopyRecord(pIn, &in);
    QX_RealPlayUrl out{};
    // Channels count from 0 for the caller and from 1 in the URL, so channel 0 becomes channel=1.
    // Adding 1u makes the sum unsigned, which cannot overflow as a signed one could.
    snprintf(out.szUrl, sizeof(out.szUrl) - 1, "rtsp://%s/cam/realmonitor?channel=%d&subtype=%d",
             device->GetIp().c_str(), int(in.nChannel + 1u), in.nSubType);
    CopyRecord(&out, pOut);
    return QX_OK;
}

bool CRealPlayFunMdl::OpenPort(uint64_t window, CVideoRender** port)
{
    *port = m_manager->GetRenderManagerMdl()->OpenPort(window);
    // No port at all counts as success, too: the view then runs without a picture and passes its
    // media to the callback only.
    if (!*port || (*port)->OpenDecoder(0, 0) >= 0) return true;
    // The caller's pointer is set to null along with the closing, so that the closed port is not
    // used again.
    ClosePort(std::exchange(*port, nullptr));
    return LOG_FAIL(NoHandle(QX_ERROR_DECODER_OPEN), "Decode Open error");
}

void CRealPlayFunMdl::ClosePort(CVideoRender* port)
{
    if (!port) return;
    port->CloseDecoder();
    // The hooks are removed before the port is given back, as they carry the handles of this
    // device and view.
    port->SetDrawCallback({}, 0, 0);
    port->SetDecodeCallback({}, 0, 0);
    m_manager->GetRenderManagerMdl()->ClosePort(port);
}

QX_HANDLE CRealPlayFunMdl::StartLive(CDevice* device, const std::string& url, QX_RealDataCallback callback,
                                     uint64_t user, CVideoRender* port, bool waits)
{
    const auto view = std::make_shared<COperateStream>(m_manager->GetEngine(), device->handle, callback, user, port);
    // Hooked up before the start, so that the first picture already reaches the hooks.
    if (port) {
        port->SetDrawCallback(m_manager->GetDrawHook(), device->handle, view->handle);
        port->SetDecodeCallback(m_manager->GetDecodeHook(), device->handle, view->handle);
    }
    // Listed before it starts: the first media may come at once, and its callback may stop the view.
    if (!m_views.Add(view, device->GetGate())) return 0;
    // Stays negative unless Start returns a result; only a positive one counts as started.
    int started = -1;
    view->SetConnectTime(m_manager->GetDeviceFunMdl()->GetNetworkParam().nConnectTime);
    KTTools::Guarded("Starting a live view",
                     [&] { started = view->Start(url, device->GetUserName(), device->GetPassword(), waits); });
    if (started > 0) return view->handle;
    const int error = m_views.Take(view->handle) ? QX_ERROR_FAILED : QX_ERROR_HANDLE;  // the log-out has ended it
    view->Close();
    return LOG_FAIL(NoHandle(error), "start rtsp client error");
}

QX_HANDLE CRealPlayFunMdl::RealPlay(CDevice* device, const QX_RealPlayParam* pIn)
{
    QX_RealPlayParam param{sizeof(param)};
    CopyRealPlayParam(pIn, &param);
    if (!param.pUrl) return LOG_FAIL(NoHandle(QX_ERROR_PARAMETER), "The live view has no URL");
    CVideoRender* port;
    if (!OpenPort(param.hWnd, &port)) return 0;
    const QX_HANDLE play = StartLive(device, GetUrlText(param.pUrl), param.cbRealData, param.dwUser, port, true);
    if (play == 0) ClosePort(port);
    return play;
}

int CRealPlayFunMdl::ConnectStep(QX_HANDLE hPlay)
{
    const auto view = m_views.Find(hPlay);
    return view ? view->ConnectStep() : -1;
}

bool CRealPlayFunMdl::LeaveToCloser(const std::shared_ptr<COperateStream>& view)
{
    // The lambda holds its own reference, so the view lives until the closer has closed it, even
    // after it has left the lists.
    return m_manager->GetCloser().TryPost([view] { view->Close(); });
}

// QX_ERROR_HANDLE: another thread has already closed it.
int CRealPlayFunMdl::Close(const std::shared_ptr<COperateStream>& view)
{
    // Delivery stops before the view leaves the list. The status of this step is the one returned,
    // whichever way the view is closed below.
    const int status = view->StopDelivery();
    // Two threads may arrive here with the same view. Only one gets the entry, so the port is
    // closed just once.
    auto entry = m_views.TakeEntry(view->handle);
    if (!entry) return QX_ERROR_HANDLE;
    ClosePort(view->GetPort());
    // Inside a callback the view is not closed on the spot but handed to the closer. If that
    // refuses, the entry is kept in m_unclosed for KeepAliveAll or Cleanup.
    if (!Gate::InCallback())
        view->Close();
    else if (!LeaveToCloser(view))
        m_unclosed.PutBack(std::move(entry));
    return status;
}

// Null stands for the views of all devices. A recording that could not be written is remembered in
// the status, but the remaining views are closed all the same.
int CRealPlayFunMdl::CloseViews(const CDevice* device)
{
    int status = QX_OK;
    for (const auto& view : m_views.All()) {
        if (device && view->GetSession() != device->handle) continue;
        if (Close(view) == QX_ERROR_FILE_WRITE) status = QX_ERROR_FILE_WRITE;
    }
    return status;
}

int CRealPlayFunMdl::StopRealPlay(QX_HANDLE hPlay)
{
    const auto view = m_views.Find(hPlay);
    const int status = view ? Close(view) : QX_ERROR_HANDLE;
    // Both an unknown handle and a view that another thread took first come to this point.
    // Gate::WaitFor is called before the error is returned, as that other thread may still be busy
    // with the view.
    if (status != QX_ERROR_HANDLE) return status;
    Gate::WaitFor(hPlay);
    return LOG_FAIL(status, "stop real play error: invalid handle");
}

int CRealPlayFunMdl::Cleanup()
{
    int status = QX_OK;
    // Tasks are stopped before the views, so that none is left to start a view after the list has
    // been emptied.
    for (const auto& task : m_tasks.All())
        if (StopAsynRealPlay(task->handle) == QX_ERROR_FILE_WRITE) status = QX_ERROR_FILE_WRITE;
    for (const auto& [handle, view] : m_unclosed.TakeAll()) view->Close();
    // A write error from either the tasks or the views decides the result.
    return CloseViews(nullptr) == QX_OK ? status : QX_ERROR_FILE_WRITE;
}

int CRealPlayFunMdl::ReleaseDevice(CDevice* device)
{
    return CloseViews(device);
}

void CRealPlayFunMdl::SetPassword(const CDevice& device)
{
    // The views got the account when they were started, so a change has to be passed to those of
    // this session.
    for (const auto& view : m_views.All())
        if (view->GetSession() == device.handle) view->SetAccount(device.GetUserName(), device.GetPassword());
}

void CRealPlayFunMdl::EndRecordings()
{
    for (const auto& view : m_views.All()) view->StopSaving();
}

void CRealPlayFunMdl::KeepAliveAll()
{
    // Tries again to pass on the views that the closer refused. An entry is taken out only after
    // the closer has accepted it; otherwise it waits for the next call.
    for (const auto& view : m_unclosed.All())
        if (LeaveToCloser(view)) m_unclosed.Take(view->handle);
    for (const auto& view : m_views.All()) view->KeepAlive();
}

unsigned CRealPlayFunMdl::GetStatiscFlux(CDevice*, QX_HANDLE hPlay)
{
    const auto view = m_views.Find(hPlay);
    // The largest value marks an unknown handle, as 0 can be a real amount.
    return view ? view->TakeFlux() : 0xFFFFFFFF;
}

// Saving

int CRealPlayFunMdl::SaveRealData(QX_HANDLE hPlay, const QX_SaveRealDataParam* pIn)
{
    if (!pIn) return QX_ERROR_HANDLE;
    QX_SaveRealDataParam param{sizeof(param)};
    if (!ParamConvert(pIn, &param) || !param.pszFileName) return QX_ERROR_FILE_EMPTY;
    const auto view = m_views.Find(hPlay);
    return view ? view->StartSaving(param.pszFileName) : QX_ERROR_HANDLE;
}

int CRealPlayFunMdl::StopSaveRealData(QX_HANDLE hPlay)
{
    const auto view = m_views.Find(hPlay);
    return view ? view->StopSaving() : QX_ERROR_HANDLE;
}

// The render port

template <class Run>
int CRealPlayFunMdl::OnPort(QX_HANDLE hPlay, int refused, Run&& run)
{
    // Looks up the view and its port for the methods below and runs their action on it. An unknown
    // handle gives QX_ERROR_HANDLE, a view without a port QX_ERROR_MEMORY, and an action that
    // returns false the code in `refused`.
    const auto view = m_views.Find(hPlay);
    if (!view) return QX_ERROR_HANDLE;
    if (!view->GetPort()) return QX_ERROR_MEMORY;
    return run(*view->GetPort(), *view) ? QX_OK : refused;
}

int CRealPlayFunMdl::CapturePicture(QX_HANDLE hPlay, const QX_CapturePictureParam* pIn)
{
    if (!pIn) return QX_ERROR_HANDLE;
    QX_CapturePictureParam param{sizeof(param)};
    ParamConvert(pIn, &param);
    return OnPort(hPlay, QX_ERROR_CAPTURE_PICTURE,
                  [&](CVideoRender& port, auto&) { return port.CapturePicture(param.pszFileName); });
}

int CRealPlayFunMdl::AdjustFluency(QX_HANDLE hPlay, const QX_FluencyParam* pIn)
{
    if (!pIn) return QX_ERROR_FAILED;
    QX_FluencyParam param{sizeof(param)};
    ParamConvert(pIn, &param);
    // Levels run from 0 to 6; 7 is refused before the view is looked up.
    if (param.nLevel < 0 || param.nLevel > 6) return QX_ERROR_FAILED;
    return OnPort(hPlay, QX_ERROR_FAILED, [&](CVideoRender& port, auto&) { return port.AdjustFluency(param.nLevel); });
}

int CRealPlayFunMdl::ClientSetVideoEffect(QX_HANDLE hPlay, const QX_VideoEffectParam* pIn)
{
    if (!pIn) return QX_ERROR_HANDLE;
    QX_VideoEffectParam param{sizeof(param)};
    ParamConvert(pIn, &param);
    return OnPort(hPlay, QX_ERROR_VIDEO_EFFECT,
                  [&](CVideoRender& port, auto&) { return port.SetVideoEffect(param.byValues); });
}

int CRealPlayFunMdl::ClientGetVideoEffect(QX_HANDLE hPlay, QX_VideoEffectParam* pOut)
{
    // The values are written straight into the caller's record, so a record shorter than the
    // current structure is refused.
    if (!pOut || pOut->dwSize < sizeof(QX_VideoEffectParam)) return QX_ERROR_HANDLE;
    return OnPort(hPlay, QX_OK, [&](CVideoRender& port, auto&) { return port.GetVideoEffect(pOut->byValues); });
}

int CRealPlayFunMdl::OpenSound(QX_HANDLE hPlay)
{
    return OnPort(hPlay, QX_ERROR_SOUND_OPEN, [](CVideoRender& port, COperateStream& view) {
        const bool opened = port.OpenSound();
        // CloseSound gets no handle and finds the view by this mark, so it is set only when the
        // sound is really open.
        if (opened) view.sounding = true;
        return opened;
    });
}

// Closes the sound of the first marked view that allows it. If one fails, it keeps its mark for
// another try and the search goes on. Without any success the last obstacle met is returned, or
// QX_ERROR_NO_SOUND when there was none.
int CRealPlayFunMdl::CloseSound()
{
    int status = QX_ERROR_NO_SOUND;
    for (const auto& view : m_views.All()) {
        if (!view->GetPort()) {
            status = QX_ERROR_MEMORY;
        } else if (view->sounding) {
            if (view->GetPort()->CloseSound()) {
                view->sounding = false;
                return QX_OK;
            }
            status = QX_ERROR_SOUND_CLOSE;
        }
    }
    return status;
}

int CRealPlayFunMdl::SetVolume(QX_HANDLE hPlay, int nVolume)
{
    return OnPort(hPlay, QX_ERROR_VOLUME, [=](CVideoRender& port, auto&) { return port.SetVolume(nVolume); });
}

// In the background

QX_HANDLE CRealPlayFunMdl::AsynRealPlay(CDevice* device, const QX_AsynRealPlayParam* pIn, QX_SizeOnlyRecord* pOut)
{
    if (!pIn || !pOut)
        return LOG_FAIL(NoHandle(QX_ERROR_PARAMETER), "Parameter is null, pInParam:%p, pOutParam:%p",
                        static_cast<const void*>(pIn), static_cast<void*>(pOut));
    QX_AsynRealPlayParam param{sizeof(param)};
    if (pOut->dwSize == 0 || !ParamConvert(pIn, &param))
        return LOG_FAIL(NoHandle(QX_ERROR_PARAMETER), "invalid dwSize!!! pInParam->dwSize:%u, pOutParam->dwSize:%u",
                        pIn->dwSize, pOut->dwSize);
    if (!param.cbAsynPlayCallBack)
        return LOG_FAIL(NoHandle(QX_ERROR_PARAMETER),
                        "Input cbAsynPlayCallBack is invalid, cbAsynPlayCallBack is null");
    // One of the two is needed, or the media would have nowhere to go.
    if (!param.cbRealDataCallBack && param.hWnd == 0)
        return LOG_FAIL(NoHandle(QX_ERROR_PARAMETER),
                        "Input cbRealDataCallBack is invalid, cbRealDataCallBack is null");
    if (!param.pRealPlayURL) return LOG_FAIL(NoHandle(QX_ERROR_PARAMETER), "The live view has no URL");
    // The task is given the handle of the session, not the pointer to the device.
    const QX_HANDLE task = m_tasks.AddUnbound(std::make_shared<CQXAsynRealPlayMgr>(m_manager, device->handle, param));
    // Woken after the task is listed; the other way round the thread could find nothing to do and
    // miss it.
    m_manager->WakePlayThread();
    return task;
}

int CRealPlayFunMdl::StopAsynRealPlay(QX_HANDLE hTask)
{
    const auto task = m_tasks.Find(hTask);
    const int status = task ? task->Cancel() : QX_ERROR_HANDLE;
    // Reached for an unknown handle and also when Cancel itself answers with this error. The task
    // is then not taken off the list here.
    if (status == QX_ERROR_HANDLE) {
        Gate::WaitFor(hTask);
        return LOG_FAIL(QX_ERROR_HANDLE, "lAsyncTaskHandle:%#llx is invalid.", (unsigned long long)hTask);
    }
    m_tasks.Take(hTask);
    return status;
}

bool CRealPlayFunMdl::RunAsyncTasks()
{
    for (const auto& task : m_tasks.All()) {
        // Run returns false when the task needs no further step, and its handle ends here.
        if (!task->Run()) m_tasks.Take(task->handle);
    }
    // The list is read again, since tasks may have come or gone during the loop. True tells the
    // caller that there is more to run.
    return !m_tasks.All().empty();
}

}  // namespace QX_QORLIX
