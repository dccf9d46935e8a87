#include "ktprotocolstack/traffic/ScrapsteelDetect.h"

namespace kt::traffic {

void Fields(Io& io, ScrapsteelStatistics& r)
{
    io("Type", r.type)("SubType", r.subType)("Num", r.num)("NumRatio", r.numRatio)("AreaRatio", r.areaRatio);
    io("Area", r.area);
}

void Fields(Io& io, ScrapsteelLayerDetectInfo& r)
{
    io("ScrapsteelState", r.scrapsteelState)("ConsistConfidence", r.consistConfidence)("Similarity", r.similarity);
    io("ScrapsteelType", r.scrapsteelType)("Statistics", List{r.statisticsCount, r.statistics});
}

void Fields(Io& io, ScrapsteelPunishParam& r)
{
    io("LayerDetectInfos", List{r.layerCount, r.layers, 512, NegativeIsNone});
    io("NetWeight", r.netWeight)("PlateNum", r.plateNum)("GrossWeight", r.grossWeight);
}

void Fields(Io& io, ScrapsteelPunishResult& r)
{
    io("PunishResult", r.punishResult)("PunishResultRatio", r.punishResultRatio)("PunishPrice", r.punishPrice);
}

}  // namespace kt::traffic
