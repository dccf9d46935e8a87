// The filter in front of a camera's sensor.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kICRFilters[] = {"", "Normal", "IR", "CPL"};
using ICRFilter = Named<kICRFilters>;

struct ICRState
{
    uint32_t dwSize = sizeof(ICRState);
    int32_t nState;  // -1: not given
    ICRFilter emType;
};
void Fields(Io& io, ICRState& state);

using CReqICRGetState = Request<"ICR.getState", None, ICRState>;

}  // namespace kt::devices
