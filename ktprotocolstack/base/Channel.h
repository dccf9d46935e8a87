// The channel for which an instance of a service is opened.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

struct ServiceChannel
{
    int32_t nChannel = -1;
};
inline void Fields(Io& io, ServiceChannel& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt
