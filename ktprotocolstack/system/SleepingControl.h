// Whether a channel can sleep.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct SleepingControlCaps
{
    uint32_t dwSize = sizeof(SleepingControlCaps);
    BOOL bSupport;
    int32_t nSleepingControlStrategy;
};
void Fields(Io& io, SleepingControlCaps& caps);

struct SleepingControlCapsInput
{
    uint32_t dwSize = sizeof(SleepingControlCapsInput);
    int32_t nChannel;
};
void Fields(Io& io, SleepingControlCapsInput& r);

using CSleepingControlGetCaps =
    Request<"SleepingControl.getCaps", SleepingControlCapsInput, SleepingControlCaps, Answer::Always>;

}  // namespace kt::system
