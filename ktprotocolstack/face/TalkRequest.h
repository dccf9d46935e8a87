// What the services of calls share: notifications of a new state, and requests that say which session wants them.
#pragma once

#include "ktprotocolstack/base/Notification.h"

namespace kt::face {

template <class State>
struct TalkNotice
{
    State state;
};
template <class State>
bool Fields(Io& io, TalkNotice<State>& notice)  // false: it tells none
{
    notice.state = {};
    io.IfPresent("state", notice.state);
    return !io.reads || !io.In()["state"].isNull();
}

template <Literal method>
class SessionRequest : public Request<method>
{
protected:
    bool PackParams(Value& root) override
    {
        root["params"]["proc"] = this->GetSession();
        return true;
    }
};

}  // namespace kt::face
