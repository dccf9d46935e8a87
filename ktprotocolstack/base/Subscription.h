// A subscription whose notifications another class reads; Attach reads its own.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <Literal method, class In = None>
class Subscription : public Request<method, In, Member<"SID", uint32_t>, Answer::Always>
{
public:
    uint32_t GetSID() const { return this->out.value; }
};

}  // namespace kt
