// What subscriptions to measured values of channels, and the settings of such channels, have in common.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct ChannelFilter
{
    int32_t channel;
    uint8_t byReserved[252];
};
void Fields(Io& io, ChannelFilter& r);

struct ChannelFilterParam
{
    uint32_t dwSize = sizeof(ChannelFilterParam);
    uint64_t qwReserved[2];
    int32_t filterCount;
    ChannelFilter filters[256];
};
static_assert(sizeof(ChannelFilterParam) == 65568);
void Fields(Io& io, ChannelFilterParam& r);

struct Limits
{
    int32_t lower;
    int32_t upper;
};
bool Convert(Io& at, Limits& limits);

}  // namespace kt::site
