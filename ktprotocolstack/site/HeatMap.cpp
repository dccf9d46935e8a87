#include "ktprotocolstack/site/HeatMap.h"

namespace kt::site {

void Fields(Io& io, HeatMapPicParam& r)
{
    Io info = io.At("info");
    info("StartTime", TimeText{r.startTime, Standard})("EndTime", TimeText{r.endTime, Standard});
    info.IfSet("PlanId", r.planId)("PtzPresetId", r.ptzPresetId);
    if (io.reads || r.type.Is("Sourcedata")) io("Type", r.type);
}

void Fields(Io& io, HeatMapPicInfo& r)
{
    io("width", r.width)("height", r.height);
    Io data = io.At("dataInfo");
    data("Average", r.average)("PlanId", r.planId)("Type", r.type)("Max", r.max)("Min", r.min);
    data("PtzPresetId", r.ptzPresetId);
}

void Fields(Io& io, HeatMapCapsInfo& r)
{
    io.At("caps")("SupportSourcedata", r.supportSourcedata);
}

void Fields(Io& io, HeatMapChannelParam& r)
{
    io("channel", r.channel);
}

}  // namespace kt::site
