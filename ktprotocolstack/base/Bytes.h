// Binary data, which travels as Base64.
#pragma once

#include <cstdint>

#include "ktprotocolstack/base/Request.h"

namespace kt {

struct Bytes
{
    void* data;
    AnyInt length;
    int64_t room = INT32_MAX;  // of the data
};
bool Convert(Io& at, const Bytes& bytes);  // false: there are none, or more than the room; nothing is read then

}  // namespace kt
