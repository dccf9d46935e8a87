// A subscription whose notifications are refused without a certain member of "params":
//     using CReqCANAttach = Required<"data", Attach<"CAN.attach", "client.notifyCANData", …>>;
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <Literal member, class Subscription>
class Required : public Subscription
{
protected:
    bool ParseResult(const Value& packet) override
    {
        if (packet["result"].isNull() && packet["params"][member.text].isNull()) return false;
        return Subscription::ParseResult(packet);
    }
};

}  // namespace kt
