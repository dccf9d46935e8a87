#include "ktprotocolstack/site/LaserDistMeasure.h"

namespace kt::site {

void Fields(Io& io, LaserDistParam& r)
{
    io("Channel", Unsigned{r.channel});
}

bool PackLaserDistQuery(const LaserDistParam* query, Value& params)
{
    if (query) params["channel"] = uint32_t(query->channel);
    return query;
}

void Fields(Io& io, LaserDistResultInfo& r)
{
    io("Distance", r.distance)("OverTimeStatus", r.overTimeStatus)("Status", Range{r.status, 0, 7, -1});
}

void Fields(Io& io, LaserDistBlendConfig& r)
{
    io("Enable", r.enable)("EncodeBlend", r.encodeBlend);
}

void Fields(Io& io, LaserDistInfo& r)
{
    io("distance", r.distance);
}

}  // namespace kt::site
