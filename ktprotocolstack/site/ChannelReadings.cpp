#include "ktprotocolstack/site/ChannelReadings.h"

#include "ktprotocolstack/base/Geometry.h"

namespace kt::site {

void Fields(Io& io, ChannelFilter& r)
{
    io("Channel", r.channel);
}

void Fields(Io& io, ChannelFilterParam& r)
{
    io("Filter", List{r.filterCount, r.filters});
}

bool Convert(Io& at, Limits& limits)
{
    return ConvertTuple(at, {&limits, 2, sizeof(int32_t), false, 0});
}

}  // namespace kt::site
