// Seconds since 1970 that may lie before it, or beyond 2106, where Utc of Time.h reads 32 unsigned bits.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt {

template <class Time>
struct WideUtc
{
    Time& time;  // zeroes outside the years 1 to 9999
};
template <class Time>
WideUtc(Time&) -> WideUtc<Time>;
template <class Time>
void Convert(Io& at, const WideUtc<Time>& utc)
{
    if (at.In().isNull())
        Convert(at, Utc{utc.time});
    else
        ConvertUtcToDateTime(&utc.time, at.In().asInt64());
}

}  // namespace kt
