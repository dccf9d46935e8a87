#include "ktprotocolstack/analysis/CustomSnap.h"

#include <algorithm>

namespace kt::analysis {

void Fields(Io& io, CustomSnapSubscribe& subscribe)
{
    io("Channel", subscribe.nChannel);
}

void Fields(Io& io, PigTemperInfo& pig)
{
    if (io.reads) std::ranges::fill(pig.fTemper, 0.0f);  // a device may send fewer than the last time
    io("Rect", pig.stuRect)("ID", pig.nID)("Temper", pig.fTemper);
}

void Fields(Io& io, CustomSnapData& data)
{
    io("Channel", data.nChannel)("Time", data.stuTime)("PicType", data.emPicType);
    if (data.emPicType == 1)
        io.At("Detail")("PigInfo", List{data.nPigNum, data.stuPigs});
    else if (io.reads)
        data.nPigNum = 0;
}

void Fields(Io& io, CustomSnapDetachParam& param)
{
    io("SID", param.SID)("proc", param.proc)("Channel", param.nChannel);
}

}  // namespace kt::analysis
