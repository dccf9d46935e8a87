// A Member whose versioned record has dwSize 0 unless the device has sent it, so that a copy takes nothing from it.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <Literal key, class T>
struct SentMember : Member<key, T>
{
    SentMember() { this->value.dwSize = 0; }
};

}  // namespace kt
