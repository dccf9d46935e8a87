// The level of the water under a radar.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

using WaterRadarObjectInfo = Member<"WaterLevel", float>;

using WaterRadarCaps = Member<"Support", BOOL>;

using CReqGetWaterRadarCaps = Request<"WaterRadar.getCaps", None, WaterRadarCaps, Answer::Always>;
using CReqGetWaterRadarObjectInfo = Request<"WaterRadar.getObjectInfo", None, WaterRadarObjectInfo, Answer::Always>;

}  // namespace kt::devices
