#pragma once

#include <cstdint>

namespace Qorlix::Utils {

// The three numbers that every request has.
struct RequestInfo
{
    uint32_t session;
    uint32_t id;
    uint32_t object;  // the remote instance, 0 for none
};

}  // namespace Qorlix::Utils
