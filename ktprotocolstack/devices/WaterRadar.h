// The level of the water under a radar.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

using CReqGetWaterRadarCaps = Request<"WaterRadar.getCaps", None, Member<"Support", BOOL>, Answer::Always>;
using CReqGetWaterRadarObjectInfo =
    Request<"WaterRadar.getObjectInfo", None, Member<"WaterLevel", float>, Answer::Always>;

}  // namespace kt::devices
