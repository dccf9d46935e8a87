// Takes pictures as if an event of analysis had happened.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::analysis {

inline constexpr const char* kManualSnapEventCodes[] = {"ShopSignAbnormal", "ChangeDetection"};
using ManualSnapEventCode = Named<kManualSnapEventCodes>;

struct ManualSnapInput
{
    uint32_t dwSize = sizeof(ManualSnapInput);
    uint32_t nChannel;
    uint32_t nPresetID;
    ManualSnapEventCode emEventCode;
    uint32_t nTimes;
};
void Fields(Io& io, ManualSnapInput& input);

using CReqManualSnapByEvent = Request<"IntelliSnapshot.manualSnapByEvent", ManualSnapInput, None, Answer::Result>;

}  // namespace kt::analysis
