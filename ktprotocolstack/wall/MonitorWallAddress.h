// A request of the service "monitorWall" names its wall: by the instance that it goes to, else by `in.nChannel`.
//
//     using CReqMonitorWallLoadCollection = ForWall<Request<"monitorWall.loadCollection", …>>;
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::wall {

template <class Base>
class ForWall : public Base
{
protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        if (this->GetObject() == 0) root["params"]["channel"] = this->in.nChannel;
        return true;
    }
};

struct MonitorWallChannelParam  // of requests that say no more
{
    uint32_t dwSize = sizeof(MonitorWallChannelParam);
    int32_t nChannel;
};
inline void Fields(Io&, MonitorWallChannelParam&) {}
void CopyMonitorWallChannelParam(const MonitorWallChannelParam* from, MonitorWallChannelParam* to);

struct MonitorWallDetachParam
{
    int32_t nChannel;
    uint32_t nProc;
};
inline void Fields(Io& io, MonitorWallDetachParam& param)
{
    io("proc", param.nProc);
}

// A subscription; who ends it hands its GetProc to SetProc. Another class reads the notifications.
template <Literal method, class In = MonitorWallChannelParam>
using WallAttach = ForWall<Attach<method, "", None, In, Proc::IdXorSession, AnyAnswer>>;

template <Literal method>
class WallDetach : public ForWall<Request<method, MonitorWallDetachParam>>
{
public:
    void SetProc(uint32_t proc) { this->in.nProc = proc; }
};

// Only the result of Deserialize reports a notification: the result state stays 0.
template <Literal notification, class Notice, auto... ways>
class WallNotification : public Notification<notification, Notice, ways...>
{
public:
    int GetResultState() override { return 0; }
};

}  // namespace kt::wall
