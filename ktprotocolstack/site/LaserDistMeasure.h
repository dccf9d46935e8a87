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
    Original original;
};
void Fields(Io& io, LaserDistBlendConfig& r);

using CReqGetDistanceRes =
    Request<"LaserDistMeasure.getDistanceRes", LaserDistParam, LaserDistResultInfo, Answer::Params>;

// The older exchange, with keys of its own.
bool PackLaserDistQuery(const LaserDistParam* query, Value& params);

struct LaserDistInfo
{
    uint32_t dwSize = sizeof(LaserDistInfo);
    uint32_t distance;
};
void Fields(Io& io, LaserDistInfo& r);

inline constexpr auto ParseLaserDist = &ParseRecord<LaserDistInfo>;
inline constexpr auto PackLaserDistBlend = &PackRecord<LaserDistBlendConfig>;
inline constexpr auto ParseLaserDistBlend = &ParseRecord<LaserDistBlendConfig>;

}  // namespace kt::site
