// Laser range finders of a camera.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct LaserDistParam
{
    uint32_t dwSize = sizeof(LaserDistParam);
    int32_t channel;
};
void Fields(Io& io, LaserDistParam& r);

struct LaserDistResultInfo
{
    uint32_t dwSize = sizeof(LaserDistResultInfo);
    uint32_t distance;
    int32_t overTimeStatus;
    int32_t status;  // 0 to 7, -1: another
};
static_assert(sizeof(LaserDistResultInfo) == 16);
void Fields(Io& io, LaserDistResultInfo& r);

struct LaserDistBlendConfig
{
    BOOL encodeBlend;  // the distance is shown in the encoded video
    BOOL enable;
};
void Fields(Io& io, LaserDistBlendConfig& r);

using CReqGetDistanceRes =
    Request<"LaserDistMeasure.getDistanceRes", LaserDistParam, LaserDistResultInfo, Answer::Params>;

// The older exchange, with keys of its own.
void PackLaserDistQuery(Io& io, LaserDistParam& r);
using LaserDistInfo = Member<"distance", uint32_t>;

}  // namespace kt::site
