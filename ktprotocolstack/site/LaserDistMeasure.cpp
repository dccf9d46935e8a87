#include "ktprotocolstack/site/LaserDistMeasure.h"

namespace kt::site {

void Fields(Io& io, LaserDistParam& r)
{
    io("Channel", Unsigned{r.channel});
}

void PackLaserDistQuery(Io& io, LaserDistParam& r)
{
    io("channel", Unsigned{r.channel});
}

void Fields(Io& io, LaserDistResultInfo& r)
{
    io("Distance", r.distance)("OverTimeStatus", r.overTimeStatus)("Status", Range{r.status, 0, 7, -1});
}

void Fields(Io& io, LaserDistBlendConfig& r)
{
    io("Enable", r.enable)("EncodeBlend", r.encodeBlend);
}

}  // namespace kt::site
