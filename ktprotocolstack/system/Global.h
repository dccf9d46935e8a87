// The device's clock.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct EmptyText  // in place of parameters
{
};
void Convert(Io& at, EmptyText& text);

struct CurrentTime
{
    QX_DateTimeEx stuTime;  // local, with the seconds of UTC when the device tells them
};
bool Fields(Io& io, CurrentTime& time);

struct UtcCaps
{
    BOOL bSupportUTC;
};
bool Fields(Io& io, UtcCaps& caps);

struct UtcTimeInfo
{
    uint32_t nUtc;
    uint32_t nTolerance;  // the clock is left alone when it is no further off
};
void Fields(Io& io, UtcTimeInfo& info);

using CReqGetCurrentTime = Request<"global.getCurrentTime", EmptyText, CurrentTime, Answer::Params>;
using CReqGetUtcCaps = Request<"global.getCaps", EmptyText, UtcCaps, Answer::Params>;
using CReqSetCurrentUTC = Request<"global.setCurrentUTC", UtcTimeInfo, None, Answer::Result>;

}  // namespace kt::system
