// What the services of robots share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

// Whether a notification lacks the list without which it says nothing.
inline bool Lacks(Io& io, const char* key)
{
    return !io.Has(key, arrayValue);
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
