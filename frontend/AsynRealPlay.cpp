#include "frontend/AsynRealPlay.h"

#include <algorithm>
#include <utility>

#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/LastError.h"
#include "frontend/RealPlayFunMdl.h"

namespace QX_QORLIX {

using Clock = std::chrono::steady_clock;
using std::chrono::milliseconds;

static constexpr milliseconds kFailedTime{100};  // before a failed view is tried again
static constexpr milliseconds kLongestFailedTime{8000};

CQXAsynRealPlayMgr::CQXAsynRealPlayMgr(CManager* manager, QX_HANDLE session, const QX_AsynRealPlayParam& param)
    : m_manager(manager),
      m_session(session),
      m_param(param),
      m_url(GetUrlText(param.pRealPlayURL)),
      m_failedTime(kFailedTime)
{
}

bool CQXAsynRealPlayMgr::Run()
{
    QX_HANDLE failed = 0;
    {
        const std::lock_guard lock(m_mutex);
        if (m_cancelled) return false;
        if (Clock::now() < m_due || !Step()) return true;
        if (m_result != QX_ASYN_PLAY_IN_PROGRESS && m_result != QX_ASYN_PLAY_DONE) failed = std::exchange(m_play, 0);
    }
    if (failed != 0) m_manager->GetRealPlayFunMdl()->StopRealPlay(failed);
    // Only this thread changes what is read here.
    const bool done = m_result == QX_ASYN_PLAY_DONE;
    if (done && m_param.cbPlayStarted) {
        m_gate.Call([this] {
            m_param.cbPlayStarted(m_param.lPlayStartedArg, m_play, m_param.cbRealDataCallBack, m_param.dwUser);
        });
    }
    m_gate.Call([this, done] {
        m_handedOver = done;
        m_param.cbAsynPlayCallBack(handle, m_play, m_session, m_param.nCallBackParam, m_result, m_param.dwAsynUser);
    });
    return !done;
}

int CQXAsynRealPlayMgr::Cancel()
{
    m_gate.Close();
    {
        const std::lock_guard lock(m_mutex);
        if (std::exchange(m_cancelled, true) || m_handedOver) return QX_ERROR_HANDLE;
        ClosePort();
    }
    const int status = m_play != 0 ? m_manager->GetRealPlayFunMdl()->StopRealPlay(m_play) : QX_OK;
    return status == QX_ERROR_FILE_WRITE ? status : QX_OK;
}

bool CQXAsynRealPlayMgr::Step()
{
    static constexpr const char* kNames[] = {"EM_QX_ASYN_REAL_PLAY_START",          "EM_QX_ASYN_REAL_PLAY_CHECK",
                                             "EM_QX_ASYN_REAL_PLAY_SET_UP_SESSION", "EM_QX_ASYN_REAL_PLAY_RENDER",
                                             "EM_QX_ASYN_REAL_PLAY_OPEN_CHANNEL",   "EM_QX_ASYN_REAL_PLAY_END"};
    const bool isConnecting = m_state == EM_QX_ASYN_REAL_PLAY_OPEN_CHANNEL && m_play != 0;
    if (!isConnecting) LOG_INFO("Enter %s", kNames[m_state]);
    if (m_state == EM_QX_ASYN_REAL_PLAY_START) {
        m_state = EM_QX_ASYN_REAL_PLAY_CHECK;
        return true;
    }
    if (m_state == EM_QX_ASYN_REAL_PLAY_END) {
        if (m_result != QX_ASYN_PLAY_IN_PROGRESS) {
            m_state = EM_QX_ASYN_REAL_PLAY_START;
            return true;
        }
        LOG_INFO("Success asyn real play.");
        m_result = QX_ASYN_PLAY_DONE;
        return true;
    }

    // Held for this step alone: a log-out waits for it.
    const SessionCall device = m_manager->GetDeviceFunMdl()->CheckDevice(m_session);
    if (!device) {
        CLastError::SetLastError(QX_ERROR_HANDLE);
        LOG_ERROR("invalid handle");
        return Fail(QX_ASYN_PLAY_UNKNOWN_DEVICE);
    }
    CRealPlayFunMdl& module = *m_manager->GetRealPlayFunMdl();
    if (m_state == EM_QX_ASYN_REAL_PLAY_RENDER && !module.OpenPort(m_param.hWnd, &m_port))
        return Fail(QX_ASYN_PLAY_RENDER_FAILED);
    if (m_state == EM_QX_ASYN_REAL_PLAY_OPEN_CHANNEL) {
        // This thread serves all tasks: none of them waits for its device.
        if (!isConnecting) {
            m_play = module.StartLive(device.Get(), m_url, m_param.cbRealData, m_param.dwUser, m_port, false);
            if (m_play == 0) return Fail(QX_ASYN_PLAY_STREAM_FAILED);
            m_port = nullptr;
        }
        const int connected = module.ConnectStep(m_play);
        if (connected == 0) return false;
        if (connected < 0) {
            CLastError::SetLastError(QX_ERROR_FAILED);
            return LOG_FAIL(Fail(QX_ASYN_PLAY_STREAM_FAILED), "start rtsp client error");
        }
    }
    m_state = State(m_state + 1);
    m_result = QX_ASYN_PLAY_IN_PROGRESS;
    return true;
}

bool CQXAsynRealPlayMgr::Fail(int result)
{
    ClosePort();
    m_state = EM_QX_ASYN_REAL_PLAY_END;
    m_result = result;
    m_due = Clock::now() + m_failedTime;
    m_failedTime = std::min(m_failedTime * 2, kLongestFailedTime);
    return true;
}

void CQXAsynRealPlayMgr::ClosePort()
{
    m_manager->GetRealPlayFunMdl()->ClosePort(m_port);
    m_port = nullptr;
}

}  // namespace QX_QORLIX
