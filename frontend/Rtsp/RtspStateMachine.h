// Which answers a RTSP session may take next.
#pragma once

#include "frontend/Rtsp/RtspReqParser.h"

namespace QX_QORLIX {

class CRtspStateMachine
{
public:
    enum State
    {
        STATE_INIT,  // up to the first SETUP's answer
        STATE_PLAY
    };

    State GetState() const { return m_state; }
    void ResetState() { m_state = STATE_INIT; }

    // Runs `handle(method)` when this answer may come now. False: it may not, the device refuses, or `handle` is false.
    template <class Handle>
    bool ProcessResponse(const RtspResponseInfo& info, Handle&& handle)
    {
        if (info.status > 200) ResetState();
        if (info.status >= 400) return false;
        if (info.method == RTSP_NO_METHOD) return true;  // to a heartbeat
        if (!IsExpected(info.method) || !handle(info.method)) return false;
        if (info.method == RTSP_SETUP) m_state = STATE_PLAY;
        return true;
    }

private:
    bool IsExpected(RtspMethod method) const
    {
        if (method == RTSP_SETUP) return true;
        return m_state == STATE_INIT ? method < RTSP_SETUP : method == RTSP_PLAY;
    }

    State m_state = STATE_INIT;
};

}  // namespace QX_QORLIX
