// The level of the water under a radar.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct WaterRadarObjectInfo
{
    uint32_t dwSize = sizeof(WaterRadarObjectInfo);
    float fWaterLevel;
};
void Fields(Io& io, WaterRadarObjectInfo& r);

struct WaterRadarCaps
{
    uint32_t dwSize = sizeof(WaterRadarCaps);
    BOOL bSupport;
};
void Fields(Io& io, WaterRadarCaps& r);

using CReqGetWaterRadarCaps = Request<"WaterRadar.getCaps", None, WaterRadarCaps, Answer::Always>;
using CReqGetWaterRadarObjectInfo = Request<"WaterRadar.getObjectInfo", None, WaterRadarObjectInfo, Answer::Always>;

}  // namespace kt::devices
