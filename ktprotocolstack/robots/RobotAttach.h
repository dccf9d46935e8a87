// A subscription to what a robot reports. Notifications without parameters, and those that their list refuses, are no
// success.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

template <Literal method, Literal notification, class Notice, Proc proc = Proc::Id, class In = None>
class RobotAttach : public Attach<method, notification, Notice, "", In, proc>
{
public:
    bool IsNotified() const { return this->resultState == 2; }

protected:
    bool ParseResult(const Value& packet) override
    {
        using Base = Attach<method, notification, Notice, "", In, proc>;
        if (!packet["result"].isNull()) return Base::ParseResult(packet);  // which keeps the SID
        this->resultState = 2;
        return packet["method"].asString() == notification.text && !packet["params"].isNull() &&
               this->m_outRecord.Read(packet);
    }
};

// Whether a notification lacks the list without which it says nothing.
inline bool Lacks(Io& io, const char* key)
{
    return io.reads && !io.Probing() && io.In()[key].type() != arrayValue;
}

// Requests that say which they are, as subscriptions do.
template <class Base>
class WithProc : public Base
{
protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        root["params"]["proc"] = this->GetId();
        return true;
    }
};

}  // namespace kt::robots
