// A class that only reads notifications:
//     using CReqFound = Notification<"client.notifyFound", FoundDevices>;
// Without a name every packet is one that has no "result". Attach reads those of its own subscription.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

enum class OtherPackets
{
    Refuse,
    Ignore,  // nothing is read, and it is no error
};

template <Literal method, class Notice, OtherPackets others = OtherPackets::Refuse>
class Notification : public Request<method, None, Notice, Answer::Always>
{
protected:
    bool ParseResult(const Value& packet) override
    {
        if (method.text[0] ? packet["method"].asString() != method.text : !packet["result"].isNull())
            return others == OtherPackets::Ignore;
        return Request<method, None, Notice, Answer::Always>::ParseResult(packet);
    }
};

// Subscribes, or ends the subscription, under the number of the session.
template <Literal method, class In = None>
class SessionRequest : public Request<method, In>
{
protected:
    bool PackParams(Value& root) override
    {
        root["params"]["proc"] = this->GetSession();
        return Request<method, In>::PackParams(root);
    }
};

}  // namespace kt
