// The device's clock.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct EmptyText  // in place of parameters
{
};
void Convert(Io& at, EmptyText& text);

struct UtcTimeInfo
{
    uint32_t nUtc;
    uint32_t nTolerance;  // a smaller error of the clock is not corrected
};
void Fields(Io& io, UtcTimeInfo& info);

struct CurrentTime
{
    QX_DateTimeEx stuTime;  // local, with the seconds of UTC if the device gives them
    UtcTimeInfo stuUtc;     // the seconds of UTC, if the device gives them
};
bool Fields(Io& io, CurrentTime& time);

struct UtcCaps
{
    BOOL bSupportUTC;
};
bool Fields(Io& io, UtcCaps& caps);

struct WordPair
{
    uint32_t nFirst;
    uint32_t nSecond;
};

// These records have no versions.
template <class T>
void CopyWhole(const T* from, T* to)
{
    if (from && to) *to = *from;
}
inline constexpr auto CopyDateTimeEx = &CopyWhole<QX_DateTimeEx>;
inline constexpr auto CopyUtcTimeInfo = &CopyWhole<UtcTimeInfo>;
inline constexpr auto CopyWordPair = &CopyWhole<WordPair>;

using CReqGetCurrentTime = Request<"global.getCurrentTime", EmptyText, CurrentTime, Answer::Params>;
using CReqGetUtcCaps = Request<"global.getCaps", EmptyText, UtcCaps, Answer::Params>;
using CReqSetCurrentUTC = Request<"global.setCurrentUTC", UtcTimeInfo, None, Answer::Result>;

}  // namespace kt::system
