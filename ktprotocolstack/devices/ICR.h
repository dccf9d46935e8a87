// The filter in front of a camera's sensor.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct ICRState
{
    uint32_t dwSize;
    int32_t nState;  // -1: not told
    int32_t emType;  // 1 "Normal", 2 "IR", 3 "CPL"
};
void Fields(Io& io, ICRState& state);

using CReqICRGetState = Request<"ICR.getState", None, ICRState>;

}  // namespace kt::devices
