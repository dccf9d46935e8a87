// The channel for which an instance of a service is opened, and channels that travel as texts.
#pragma once

#include <cstdlib>
#include <string>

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

struct ChannelText  // "7"; -1 when there is none
{
    int32_t& nChannel;
};
inline void Convert(Io& at, const ChannelText& channel)
{
    if (at.Sample(channel.nChannel, 0, INT32_MAX)) return;
    std::string text = std::to_string(channel.nChannel);
    Convert(at, text);
    if (at.reads) channel.nChannel = text.empty() ? -1 : atoi(text.c_str());
}

}  // namespace kt
