// What the services of calls share: notifications of a new state.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

template <class State>
struct TalkNotice
{
    State state;
};
template <class State>
bool Fields(Io& io, TalkNotice<State>& notice)  // false: it tells none
{
    if (io.reads) notice.state = {};
    io.IfPresent("state", notice.state);
    return !io.reads || !io.In()["state"].isNull();
}

}  // namespace kt::face
