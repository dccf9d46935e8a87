// Starts a live view in the background, step by step, and again after each failure.
#pragma once

#include <atomic>
#include <chrono>
#include <mutex>
#include <string>

#include "api/Qorlix.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/HandleList.h"
#include "frontend/Include/VideoRender.h"

namespace QX_QORLIX {

class CQXAsynRealPlayMgr : public Handled
{
public:
    CQXAsynRealPlayMgr(CManager* manager, QX_HANDLE session, const QX_AsynRealPlayParam& param);

    // A step when it is due, and the application's call about it; false: the live view is up.
    bool Run();
    // Nothing is called afterwards, nor for the live view, which ends too. QX_ERROR_HANDLE: it was cancelled before, or
    // the application has heard that the live view is up and ends that itself.
    int Cancel();

private:
    enum State
    {
        EM_QX_ASYN_REAL_PLAY_START,
        EM_QX_ASYN_REAL_PLAY_CHECK,
        EM_QX_ASYN_REAL_PLAY_SET_UP_SESSION,
        EM_QX_ASYN_REAL_PLAY_RENDER,
        EM_QX_ASYN_REAL_PLAY_OPEN_CHANNEL,
        EM_QX_ASYN_REAL_PLAY_END
    };

    bool Step();  // true: it must be reported to the application
    bool Fail(int result);
    void ClosePort();

    CManager* const m_manager;
    const QX_HANDLE m_session;
    const QX_AsynRealPlayParam m_param;
    const std::string m_url;
    Gate m_gate{handle};  // a task outlives its session

    std::mutex m_mutex;  // held during a step
    bool m_cancelled = false;
    State m_state = EM_QX_ASYN_REAL_PLAY_START;
    std::chrono::steady_clock::time_point m_due;  // when the next step is
    std::chrono::milliseconds m_failedTime;       // before the next attempt, if this one fails
    int m_result = QX_ASYN_PLAY_IN_PROGRESS;
    CVideoRender* m_port = nullptr;  // until a live view takes it over
    QX_HANDLE m_play = 0;
    std::atomic<bool> m_handedOver{false};  // m_play is the application's
};

}  // namespace QX_QORLIX
