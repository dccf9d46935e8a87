// Seconds since 1970 that may lie before it, or beyond 2106, where Utc of Time.h reads 32 unsigned bits.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt {

struct WideUtc
{
    DateTime& time;  // zeroes outside the years 1 to 9999
};
inline void Convert(Io& at, const WideUtc& utc)
{
    if (at.In().isNull())
        Convert(at, Utc{utc.time});
    else
        ConvertUtcToDateTime(&utc.time, at.In().asInt64());
}

}  // namespace kt
