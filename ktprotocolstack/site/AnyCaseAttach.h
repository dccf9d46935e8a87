// A subscription whose devices write the method of its notifications in letters of either case.
#pragma once

#include "Utils/Text.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::site {

template <Literal method, Literal notification, class Notice, Literal member = "", class In = None,
          Proc proc = Proc::Id>
class AnyCaseAttach : public Attach<method, notification, Notice, member, In, proc>
{
protected:
    bool ParseResult(const Value& packet) override
    {
        using Base = Attach<method, notification, Notice, member, In, proc>;
        const std::string received = packet["method"].asString();
        if (received == notification.text || CompareStringNoCase(received.c_str(), notification.text) != 0)
            return Base::ParseResult(packet);
        Value exact = packet;
        exact["method"] = notification.text;
        return Base::ParseResult(exact);
    }
};

}  // namespace kt::site
