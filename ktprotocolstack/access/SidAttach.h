// The subscriptions of gates and doors. They send no "proc": their notifications find them by the SID.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

template <Literal method, Literal notification, class Notice, class In, auto... ways>
class SidAttach : public Attach<method, notification, Notice, In, Proc::None, ComparesSid, TakesSid, ways...>
{
public:
    int GetResultState() override { return 0; }  // see IsNotified for what the last packet was
};

}  // namespace kt::access
