// A request that goes to the device itself, whatever target it was given.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

template <class Base>
class Untargeted : public Base
{
public:
    char* Serialize(int* outLen) override
    {
        this->SetTarget("");
        return Base::Serialize(outLen);
    }
};

}  // namespace kt::traffic
