#include "ktprotocolstack/analysis/CustomSnap.h"

namespace kt::analysis {

void Fields(Io& io, CustomSnapSubscribe& subscribe)
{
    io("Channel", subscribe.nChannel);
}

void Fields(Io& io, PigTemperInfo& pig)
{
    io("Rect", pig.stuRect)("ID", pig.nID)("Temper", pig.fTemper);
}

void Fields(Io& io, PigTemperDetail& detail)
{
    io("PigInfo", List{detail.nPigNum, detail.stuPigs});
}

void Fields(Io& io, CustomSnapData& data)
{
    io("Channel", data.nChannel)("Time", data.stuTime)("PicType", data.emPicType);
    if (data.emPicType.Is("PigTemper")) io("Detail", data.stuDetail);
}

void Fields(Io& io, CustomSnapDetachParam& param)
{
    io("SID", param.SID)("proc", param.proc)("Channel", param.nChannel);
}

}  // namespace kt::analysis
